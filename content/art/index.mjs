// Every picture the sample draws for itself, besides its cards: path and how to draw it.
// Paths under "app/" ship inside the application, the others go into bundles.
import { stadium, stepSprites } from './arena.mjs';
import { CARD_MENUS, cardMenu } from './card_menu.mjs';
import { cardArt } from './cards.mjs';
import { CLASSES, classButton, classIcon, deckPlate, degree, emblem, flag, home, item, leader, leaderHeader, rankIcon, sleeve } from './goods.mjs';
import { homeSprites } from './home.mjs';
import { arenaSprites, campaignSprites, rankingSprites } from './matches.mjs';
import { STORY_PAGES, night, shade, storyPage } from './loading.mjs';
import { logo, titleScene } from './scenery.mjs';
import { PREVIEWS } from './table/stages.mjs';
import { SHOP_PICTURES } from './series.mjs';
import { PACKS, packPicture, stall } from './shop.mjs';
import { SCALE, atlasOf, cardFrames, sprites } from './ui.mjs';

export const PICTURES = {
  'app/Ui/Title/bg_title.png': () => titleScene(),
  'app/Ui/Title/logo.png': () => logo(),
  'app/Images/Loading/bg_night.png': () => night(),
  'app/Images/Loading/shade.png': () => shade(),
};
const two = (n) => String(n).padStart(2, '0');
const add = (name, make) => { PICTURES[`${name}.png`] = make; };

CLASSES.forEach((_, i) => {
  const clan = i + 1;
  add(`Ui/ClassChar/Textures/Base/class_${two(clan)}_base`, () => leader(clan, clan));
  add(`app/Images/Loading/class_${two(clan)}_base${clan === 3 ? '_0' : ''}`, () => leader(clan, clan));
  add(`Card/CardFrame/ClassIcon/class_card_${two(clan)}`, () => classIcon(clan));
  add(`Ui/ClassChar/Textures/Icon/class_${two(clan)}_level`, () => classIcon(clan, 128));
  add(`Ui/ClassChar/Textures/Profile/class_${two(clan)}_profile`, () => leader(clan, clan, 400, 500));
  add(`Ui/ClassChar/Textures/SkinThumbnail/class_skin_${two(clan)}`, () => leader(clan, clan, 240, 300));
  add(`Ui/ClassChar/Textures/Header/log_class_${two(clan)}`, () => leaderHeader(clan, clan));
  add(`Ui/ClassChar/Textures/Button/class_select_thumbnail_${two(clan)}`, () => classButton(clan, clan));
  add(`Ui/TextureAtlas/DeckListTextureAtlas/btn_deck_${two(clan)}`, () => deckPlate(clan, clan));
});
// who only meets the player in lessons
for (const [id, clan] of [[500002, 2], [500010, 6]]) {
  add(`Ui/ClassChar/Textures/Base/class_${id}_base`, () => leader(id, clan));
  add(`Ui/ClassChar/Textures/Header/log_class_${id}`, () => leaderHeader(id, clan));
}
// further looks for a class
const LOOKS = [[500008, 7], [500011, 3], [500021, 1], [500022, 2], [500024, 4], [500025, 5], [500026, 6], [500028, 8]];
for (const [id, clan] of LOOKS) {
  add(`Ui/ClassChar/Textures/Base/class_${id}_base`, () => leader(id, clan));
  add(`Ui/ClassChar/Textures/Profile/class_${id}_profile`, () => leader(id, clan, 400, 500));
  add(`Ui/ClassChar/Textures/SkinThumbnail/class_skin_${id}`, () => leader(id, clan, 240, 300));
  add(`Ui/ClassChar/Textures/Header/log_class_${id}`, () => leaderHeader(id, clan));
  add(`Ui/ClassChar/Textures/Button/class_select_thumbnail_${id}`, () => classButton(id, clan));
  add(`Ui/TextureAtlas/DeckListTextureAtlas/btn_deck_${id}`, () => deckPlate(id, clan));
}
// whose stories are told
for (const [id, clan] of [...CLASSES.map((_, i) => [i + 1, i + 1]), [500008, 7]]) add(`Ui/ClassChar/Textures/Story/class_${two(id)}_story`, () => deckPlate(id, clan, 760, 300).part(0, 116, 760, 150));
// how a battle ends for them
const WON = { body: { dy: -8 }, head: { turn: -0.1 }, arm: { turn: -1.1 }, hand: { turn: 0.75 }, free: { turn: 2.25 }, palm: { turn: 0.2 } };
const LOST = { body: { turn: 0.05, dy: 12 }, head: { turn: 0.2, dx: 4, dy: 8 }, free: { turn: -0.5 }, arm: { turn: 0.2 }, hand: { turn: -0.04 } };
for (const [id, clan] of [...CLASSES.map((_, i) => [i + 1, i + 1]), [500002, 2], ...LOOKS]) {
  add(`Ui/ClassChar/Textures/Base/class_${id}_base_win`, () => leader(id, clan, 512, 640, 'skin_07', WON));
  add(`Ui/ClassChar/Textures/Base/class_${id}_base_lose`, () => leader(id, clan, 512, 640, 'skin_10', LOST));
}
for (const group of [1, 2]) add(`Ui/Puzzle/Thumbnail/puzzle_thumbnail_${two(group)}`, PREVIEWS[`Ui/BattleStage/BattleStage_${two(group)}.png`]);  // a group of puzzles each
// cards shown while the first download runs: those named in loadtext.json
[[101041010, 0, 'whale'], [101241010, 2, 'person crown sword'], [101341010, 3, 'person crown staff'], [101741010, 7, 'person wings sword']].forEach(([id, clan, art], i) =>
  add(`app/Images/Loading/pre_000${i + 1}_1`, () => cardArt({ id, clan, art })));

for (let page = 1; page <= STORY_PAGES; page++) add(`app/Images/Loading/bg_story_section_${page}`, () => storyPage(page));

[0, 1, 2, ...Array.from({ length: 10 }, (_, i) => i + 5)].forEach((look, i) => add(`Sleeve/Textures/sleeve_${3000011 + i}`, () => sleeve(look)));
['sleeve_deckout', 'sleeve_deckout_win'].forEach((name, i) => add(`Ui/TextureAtlas/BattleTextureAtlas/${name}`, () => sleeve(3 + i)));  // the last card of a deck
Array.from({ length: 8 }, (_, i) => 100000000 + i).forEach((id, i) => {
  add(`Ui/Emblem/S/emblem_${id}_s`, () => emblem(i, 64));
  add(`Ui/Emblem/M/emblem_${id}_m`, () => emblem(i, 160));
});
Object.entries({ 300001: '#5f7a5a', 300003: '#3b5f9a', 300004: '#9a4a3b', 400001: '#6a4a9a' }).forEach(([id, color]) => {
  add(`Uilang/Degree/S/degree_${id}_s`, () => degree(color, 192, 40));
  add(`Uilang/Degree/M/degree_${id}_m`, () => degree(color, 384, 80));
});
for (let rank = 1; rank <= 26; rank++) {
  add(`Uilang/RankIcon/S/icon_rank_${two(rank)}_s`, () => rankIcon(rank, 64));
  add(`Uilang/RankIcon/L/icon_rank_${two(rank)}_l`, () => rankIcon(rank, 192));
}
for (const country of ['JPN', 'DEU', 'FRA', 'ITA', 'NLD', 'POL']) {
  add(`Ui/Country/S/country_${country}_s`, () => flag(country, 48));
  add(`Ui/Country/M/country_${country}_m`, () => flag(country, 96));
}
for (const id of [1, 2, 1000, 1001, 10001, 10002, 10007, 60001, 70001, 90001]) add(`Ui/Item/item_${id}`, () => item(id));
for (const [path, make] of Object.entries(SHOP_PICTURES)) add(path, make);
for (const goods of ['rupy', 'crystal', 'liquid', 'card', 'emblem', 'title', 'leader', 'spotpoint', 'mypage_custom_bg']) add(`Ui/Item/thumbnail_${goods}`, () => item(`thumbnail_${goods}`));
for (const time of ['morning', 'day', 'night']) add(`Ui/Background/bg_mypage_${time}`, () => home(time));
for (const name of CARD_MENUS) add(name.startsWith('card') ? `Ui/CardMenu/${name}` : `UiDownload/${name}`, () => cardMenu(name));
add('Ui/Background/bg_shop', () => stall());
add('Ui/Background/bg_arena', () => stadium());
add('Ui/Background/bg_competition', () => stadium(1280, 720, { palette: { sky: ['#0c1c3a', '#2c4f86', '#e0b87a'], light: '#fff0d0' }, moon: [0.5, 0.24, 0.17], seed: 21 }));
for (const [name, seed, sky, moon] of [['colosseum_01', 11, ['#161a46', '#5a3a70', '#d08a72'], [0.3, 0.24, 0.15]], ['colosseum_02', 12, ['#1c0f30', '#7a3050', '#f0b060'], [0.5, 0.26, 0.2]],
  ['gp_special_01', 13, ['#06202e', '#1c5a6a', '#8ac0a4'], [0.7, 0.24, 0.16]], ['gp_special_02', 14, ['#1a0a26', '#6a1c48', '#e07a58'], [0.5, 0.3, 0.23]]]) {
  add(`Ui/Background/bg_${name}`, () => stadium(1280, 720, { palette: { sky, light: '#fff0d0' }, moon, seed }));
}
for (const id of Object.keys(PACKS)) for (const [part, height] of [['poster', 640], ['logo_01', 420], ['logo_02', 240]]) add(`Uilang/Shop/CardPack/card_pack_${id}_${part}`, () => packPicture(id, height));
add('Ui/MyPageBackGround/bg_mypage_1', () => titleScene(1280, 720));

/** Atlases give two files: the list of sprites and, with "_image" behind its name, the texture. */
const atlas = (path, make) => [path, () => {
  const { picture, sprites: index } = atlasOf(make());
  return { png: picture.png(), index: { texture: `${path.replace(/^app\//, '')}_image`, scale: SCALE, sprites: index } };
}];
const SCREENS = { MyPageSubTextureAtlas: 'MypageComon', RoomMatchAtlas: 'RoomMatch', AreaSelectTextureAtlas: 'AreaSelect', DeckEditTextureAtlas: 'DeckEdit', ArenaTextureAtlas: 'Arena', GachaTextureAtlas: 'Gacha', Profile: 'Profile', Ranking: 'Ranking', Friend: 'Friend', Tournament: 'Tournament', Quest: 'Quest', Scenario: 'Scenario', BingoTextureAtlas: 'Bingo', PopularityVote: 'NeutralPopularityVote', BossRush: 'BossRush' };
const classIcons = () => Object.fromEntries(CLASSES.map((_, i) => [`icon_class_color_${two(i + 1)}`, { picture: classIcon(i + 1) }]));
/** Windows and buttons for special events: whatever is blue becomes crimson, gold stays gold. */
const crimson = (sprites) => Object.fromEntries(Object.entries(sprites).filter(([name]) => /^(window|panel|btn|bar|pill|step|orb)/.test(name)).map(([name, sprite]) => {
  const { data } = sprite.picture;
  for (let i = 0; i < data.length; i += 4) if (data[i + 2] > data[i]) [data[i], data[i + 1], data[i + 2]] = [data[i + 2], data[i + 1] * 0.55, data[i]];
  return [name, sprite];
}));
export const ATLASES = Object.fromEntries([
  atlas('app/Atlas/Common', () => ({ ...sprites(), ...classIcons() })),
  atlas('app/Atlas/Home', () => ({ ...homeSprites(), ...campaignSprites() })),
  atlas('app/Atlas/Arena', () => ({ ...arenaSprites(), ...stepSprites() })),
  atlas('app/Atlas/Ranking', rankingSprites),
  atlas('Ui/TextureAtlas/GrandPrixSpecial/GrandPrixSpecial', () => crimson({ ...sprites(), ...arenaSprites(), ...stepSprites() })),
  atlas('Ui/TextureAtlas/CardFrame/CardFrame', () => cardFrames('')),
  atlas('Ui/TextureAtlas/CardFramePhantom/CardFramePhantom', () => cardFrames('_phantom')),
  atlas('Uilang/TextureAtlas/BattleLangTextureAtlas/BattleLang', classIcons),
  ...Object.entries(SCREENS).map(([folder, name]) => atlas(`Ui/TextureAtlas/${folder}/${name}`, classIcons)),
]);
