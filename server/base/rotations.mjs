// The cards that each format allows, and the rotations that players can choose themselves, with bonuses for the
// leaders.
import {textIn} from './languages.mjs';
import {releaseOf} from './release.mjs';

const say = (Eng, Jpn) => ({Eng, Jpn});

export const MY_ROTATION = 5; // the format's number in requests
export const ROTATIONS = [
  {id: '1', sets: [10000, 10001], abilities: ['1'], limits: {}, reprints: []},
  {id: '2', sets: [10000, 10001, 10002], abilities: ['2'], limits: {101041010: 1}, reprints: []},
  {id: '3', sets: [10000, 10002, 10007], abilities: ['2', '3'], limits: {}, reprints: [101011010, 101021010]},
];
const BONUSES = [
  {
    id: '1',
    life: 5,
    text: say('Your leader begins with 5 more defense.', '自分のリーダーの体力が、はじめから5多くなります。'),
  },
  {
    id: '2',
    turns: 2,
    amount: 1,
    text: say(
      'On the first 2 turns you can evolve, your maximum play points grow by 1 more.',
      '進化できるようになってからの最初の2ターン、PPの最大値がもう1増えます。',
    ),
  },
  {
    id: '3',
    skill:
      '(skill:damage)(timing:self_turn_end)(condition:character=me)(target:character=op&target=inplay&card_type=class)(option:damage=1)(preprocess:remove_after_action=(count=3))',
    text: say(
      'The first 3 times your turn ends, deal 1 damage to the enemy leader.',
      '自分のターン終了時、相手のリーダーに1ダメージ（3回まで）。',
    ),
  },
];
const COPIES = 3;
const TOKENS = 90000; // TOKENS: the set of cards that only skills create
/** A bonus in the game's format. The referee of battles uses the same. */
const bonusOf = ({id, skill = '', life = 0, turns = 0, amount = 0, text}, language) => ({
  ability_id: id,
  ability: skill,
  add_start_pp: 0,
  add_start_life: life,
  increase_add_pptotal_turn: turns,
  increase_add_pptotal_amount: amount,
  ability_desc: textIn(text, language),
});

export const rotationOf = (id) => ROTATIONS.find((one) => one.id === String(id));
export const bonusesOf = (id) =>
  BONUSES.filter((one) => rotationOf(id)?.abilities.includes(one.id)).map((one) => bonusOf(one, 'Eng'));
/** False if the deck has cards of other sets, or more copies of a card than its limit. */
export function isAllowed({about}, {sets, reprints, limits = {}}, deck) {
  const copies = new Map();
  return deck.every((id) => {
    const {set, base} = about.get(id) ?? {};
    copies.set(base, (copies.get(base) ?? 0) + 1);
    return (sets.includes(set) || reprints.includes(base)) && copies.get(base) <= (limits[base] ?? COPIES);
  });
}
/** The id of a rotation that allows this deck: `wished`, if that one does. */
export function rotationFor(cards, deck, wished) {
  const taking = ROTATIONS.filter((one) => isAllowed(cards, one, deck)).map(({id}) => id);
  return taking.includes(wished) ? wished : taking[0];
}
/** The cards that a format allows, by its number. Some formats include the latest set before its release. */
export function takenBy(server, format, rotationId) {
  const {everySet, reprinted: reprints, sets: coming} = server.cards();
  const {isEarly, latest, sets} = releaseOf(server);
  const all = everySet.filter((set) => set !== TOKENS && (!isEarly || set !== latest));
  const ofFormat = {1: sets, 2: all, 3: coming, 4: coming};
  return format === MY_ROTATION ? rotationOf(rotationId) : {sets: ofFormat[format] ?? all, reprints};
}

/** The format with chosen rotations is always open, unless an admin request changes that. */
export function periodOf({clock, store}) {
  const {begin = 0, end = clock.now() + 28 * 86400} = store.get('shop', 'my_rotation') ?? {};
  return {begin, end, isOpen: begin < clock.now() && clock.now() < end};
}
export const describeRotations = (server, language) => {
  const {begin, end} = periodOf(server);
  const time = {begin_time: server.clock.text(begin), end_time: server.clock.text(end)};
  const by = (what) => Object.fromEntries(ROTATIONS.map((one) => [one.id, one[what]]));
  return {
    setting: Object.fromEntries(
      ROTATIONS.map(({id, sets, abilities}) => [
        id,
        {rotation_id: id, card_set_ids: sets.join('|'), abilities: abilities.join('|')},
      ]),
    ),
    restricted_base_card_id_list: by('limits'),
    reprinted_base_card_ids: by('reprints'),
    abilities: Object.fromEntries(BONUSES.map((one) => [one.id, bonusOf(one, language)])),
    schedules: {free_battle: time, gathering: time},
  };
};
