// The atlas of battles: parts of cards, buttons and signs. Stages are in stages.mjs.
import {CLASSES, classIcon, sleeve} from '../goods.mjs';
import {atlasOf} from '../ui.mjs';

import {counterSprites} from './counters.mjs';
import {emoteSprites} from './emotes.mjs';
import {fightSprites} from './fights.mjs';
import {cardSprites} from './frames.mjs';
import {cardInfoSprites, hudSprites} from './hud.mjs';
import {leaderSprites} from './leaders.mjs';
import {logSprites} from './log.mjs';
import {standSprites} from './stands.mjs';

const BATTLE = 'Ui/TextureAtlas/BattleTextureAtlas/Battle';
const classIcons = () =>
  Object.fromEntries(CLASSES.map((_, i) => [`icon_class_color_0${i + 1}`, {picture: classIcon(i + 1)}]));

/** Atlases as in art/index.mjs. */
const atlas = (path, make) => [
  path,
  () => {
    const {picture, sprites} = atlasOf(make());
    return {png: picture.png(), index: {texture: `${path.replace(/^app\//, '')}_image`, scale: 2, sprites}};
  },
];
export const ATLASES = Object.fromEntries([
  atlas(BATTLE, () => ({
    ...cardSprites(),
    ...standSprites(),
    ...fightSprites(),
    ...leaderSprites(),
    ...hudSprites(),
    ...emoteSprites(),
    ...logSprites(),
    ...counterSprites(),
    ...classIcons(),
    card_back: {picture: sleeve(0)},
  })),
  atlas('app/Atlas/CardInfo', cardInfoSprites),
]);
