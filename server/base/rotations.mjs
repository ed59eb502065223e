// The cards that each format allows, and the rotations that players can choose themselves, with bonuses for the
// leaders.
import {MOST_COPIES} from './cards.mjs';
import {FORMATS} from './formats.mjs';
import {say, textIn} from './languages.mjs';
import {releaseOf} from './release.mjs';
import {DAY} from './time.mjs';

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

export const rotationOf = (id) => ROTATIONS.find((rotation) => rotation.id === String(id));
export const bonusesOf = (id) =>
  BONUSES.filter((bonus) => rotationOf(id)?.abilities.includes(bonus.id)).map((bonus) => bonusOf(bonus, 'Eng'));
/** False if the deck has cards of other sets, or more copies of a card than its limit. */
export function isAllowed({about}, {sets, reprints, limits = {}}, deck) {
  const copies = new Map();
  return deck.every((id) => {
    const {set, base} = about.get(id) ?? {};
    copies.set(base, (copies.get(base) ?? 0) + 1);
    return (sets.includes(set) || reprints.includes(base)) && copies.get(base) <= (limits[base] ?? MOST_COPIES);
  });
}
/** The id of a rotation that allows this deck: `wished`, if that one does. */
export function rotationFor(cards, deck, wished) {
  const fitting = ROTATIONS.filter((rotation) => isAllowed(cards, rotation, deck)).map(({id}) => id);
  return fitting.includes(wished) ? wished : fitting[0];
}
/**
 * The cards that a format allows: {sets, reprints, limits}. Some formats include the latest set before its release.
 * Undefined if there is no such rotation.
 */
export function allowedIn(server, format, rotationId) {
  if (format === FORMATS.my_rotation) return rotationOf(rotationId);
  const {playableSets, reprinted: reprints, sets: coming} = server.cards();
  const {isEarly, latest, sets: rotation} = releaseOf(server);
  const unlimited = playableSets.filter((set) => !isEarly || set !== latest);
  const setsOf = {[FORMATS.rotation]: rotation, [FORMATS.pre_rotation]: coming, [FORMATS.crossover]: coming};
  return {sets: setsOf[format] ?? unlimited, reprints};
}

/** The format with chosen rotations is always open, unless an admin request changes that. */
export function periodOf({clock, store}) {
  const {begin = 0, end = clock.now() + 28 * DAY} = store.get('shop', 'my_rotation') ?? {};
  return {begin, end, isOpen: begin < clock.now() && clock.now() < end};
}
export const describeRotations = (server, language) => {
  const {begin, end} = periodOf(server);
  const time = {begin_time: server.clock.text(begin), end_time: server.clock.text(end)};
  const by = (what) => Object.fromEntries(ROTATIONS.map((rotation) => [rotation.id, rotation[what]]));
  return {
    setting: Object.fromEntries(
      ROTATIONS.map(({id, sets, abilities}) => [
        id,
        {rotation_id: id, card_set_ids: sets.join('|'), abilities: abilities.join('|')},
      ]),
    ),
    restricted_base_card_id_list: by('limits'),
    reprinted_base_card_ids: by('reprints'),
    abilities: Object.fromEntries(BONUSES.map((bonus) => [bonus.id, bonusOf(bonus, language)])),
    schedules: {free_battle: time, gathering: time},
  };
};
