// The latest card set. An admin request can move its release into the future. Until then, its packs are sold early and
// in limited numbers.
import {isOpenTo} from './events.mjs';

export function releaseOf({cards, clock, store}) {
  const {sets} = cards();
  const latest = Math.max(...sets);
  const end = store.get('shop', 'release')?.end ?? 0;
  const isEarly = clock.now() < end;
  return {latest, end, isEarly, sets: isEarly ? sets.filter((set) => set !== latest) : sets};
}
/** Members for the answer of `load` before the release. */
export function earlyAnswer(server) {
  const {latest, end, isEarly} = releaseOf(server);
  const {clock, cards} = server;
  return isEarly
    ? {
        pre_release_info: {
          pre_release_status: 1,
          end_time: clock.text(end),
          display_end_time: clock.text(end),
          rotation_card_set_id_list: cards().sets,
          reprinted_base_card_ids: cards().reprinted,
          latest_reprinted_base_card_ids: [],
          next_card_set_id: latest,
          card_master_id: 'Default',
          is_pre_rotation_free_match_term: 1,
        },
      }
    : {};
}

/**
 * The time in which decks of two classes can be played: {begin, end, isOpen}. An event of the calendar or an admin
 * request opens it. If a player is given, `isOpen` is only true if the event is open to that player.
 */
export function crossoverOf({clock, store}, player) {
  const event = store.get('shop', 'crossover') ?? {begin: 0, end: 0};
  const {begin, end} = event;
  const isOn = begin <= clock.now() && clock.now() <= end;
  return {begin, end, isOpen: isOn && (!player || isOpenTo(player, event))};
}
