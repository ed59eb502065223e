// Decks that are drafted in a room, each for the next battle.
import {draftSleeve} from '../api/challenge.mjs';
import {CLASSES, leaderOf} from '../api/classes.mjs';
import {CHAOS, CHAOS_INFO, draftsOf, threeOf} from '../base/drafts.mjs';
import {Refused} from '../base/refused.mjs';

import {DECKS_CHANGED, isDrafted, needRoom, opponentOf} from './room.mjs';

/** "two_pick_type" */
const TYPE = {backdraft: 2, cube: 3, chaos: 4};
const PATHS = ['', '_multiple', '_backdraft', '_cube', '_chaos'].map((kind) => `open_room_two_pick${kind}_battle`);

/** The player who plays with a player's draft: in a backdraft, the opponent. */
const userOf = (room, id) => (room.two_pick_type === TYPE.backdraft ? opponentOf(room, id) : id);

/** "class_info": the classes that the player can choose from, or in a chaos draft the leaders, and the choice. */
const classInfo = ({classes, class_id = 0, chaos_id = 0, leader_skin_id = 0}, isChaos) =>
  isChaos
    ? {
        ...Object.fromEntries(CHAOS.map((leader, i) => [`chaos_id_${i + 1}`, leader.chaos_id])),
        chaos_info: CHAOS_INFO,
        selected_class_id: class_id,
        selected_chaos_id: chaos_id,
        selected_leader_skin_id: leader_skin_id,
      }
    : {class_id_1: classes[0], class_id_2: classes[1], class_id_3: classes[2], selected_class_id: class_id};

export const roomDrafts = (server, {matching}) => {
  const drafts = draftsOf(server);
  const draftOf = (player) => {
    const room = needRoom(server, player);
    const person = room.people[player.viewer_id];
    if (!isDrafted(room)) throw new Refused();
    return {room, person, draft: person.draft ?? {}, isChaos: room.two_pick_type === TYPE.chaos};
  };
  const steps = {
    reset_deck: (player) => {
      const {room, person} = draftOf(player);
      Object.assign(person, {draft: undefined, isUsed: undefined});
      delete room.people[userOf(room, player.viewer_id)]?.deck;
    },
    begin_create_deck: (player) => {
      const {person, isChaos} = draftOf(player);
      person.draft ??= {id: 1, classes: threeOf(CLASSES), cards: []};
      return isChaos
        ? {candidate_chaos_ids: CHAOS.map(({chaos_id: id}) => id), chaos_info: CHAOS_INFO}
        : {candidate_class_ids: person.draft.classes};
    },
    select_class: (player, request) => {
      const {draft, isChaos} = draftOf(player);
      if (!draft.classes) throw new Refused(DECKS_CHANGED);
      drafts.chooseClass(draft, request, isChaos);
      return {...(isChaos && {class_info: classInfo(draft, true)}), candidate_card_list: draft.offer};
    },
    select_card_set: (player, {card_set_id: id}) => {
      const {room, draft} = draftOf(player);
      if (!draft.class_id) throw new Refused(DECKS_CHANGED);
      drafts.choosePair(draft, id);
      const userId = userOf(room, player.viewer_id);
      if (drafts.isComplete(draft) && room.people[userId]) {
        const user = server.players.get(userId);
        room.people[userId].deck = {
          class_id: draft.class_id,
          cards: draft.cards,
          sleeve_id: draftSleeve(user),
          leader_skin_id: leaderOf(user, draft),
          chaos_id: draft.chaos_id,
        };
      }
      return drafts.describe(draft);
    },
    do_matching: matching,
  };
  return {
    /** The drafts that home offers for rooms, besides the usual ones. */
    offered: () => [TYPE.cube, TYPE.chaos].map((type) => ({two_pick_type: type})),
    requests: {
      ...Object.fromEntries(
        PATHS.flatMap((path) => Object.entries(steps).map(([step, work]) => [`${path}/${step}`, work])),
      ),
      ...Object.fromEntries(PATHS.map((path) => [`${path}/finish`, server.battles.finish({kind: 'room'})])),
      'open_room_two_pick_multiple_battle/battle_result_list': (player) => {
        const {room, person} = draftOf(player);
        const opponent = room.people[opponentOf(room, player.viewer_id)];
        return Object.fromEntries(
          person.results.map(({class_id: id, battle_result: result, cards, leader_skin_id: skin}, i) => [
            i + 1,
            {
              entry_no: i + 1,
              card_id_list: cards,
              class_id: id,
              chara_id: skin || id,
              opponent_class_id: opponent?.results[i]?.class_id ?? 0,
              battle_result: result,
            },
          ]),
        );
      },
    },
    /** For a device whose program was restarted. */
    recovered: (room, id) => {
      const {draft, deck, isUsed} = room.people[id] ?? {};
      const opponent = room.people[opponentOf(room, id)];
      if (!isDrafted(room)) return {};
      return {
        used_deck: Number(Boolean(isUsed)),
        opponent_card_count: opponent?.draft?.cards.length ?? 0,
        ...(draft && {class_info: classInfo(draft, room.two_pick_type === TYPE.chaos)}),
        ...(draft?.class_id && drafts.describe(draft)),
        ...(room.two_pick_type === TYPE.backdraft &&
          deck && {self_deck_info: {class_id: deck.class_id, selected_card_ids: deck.cards, is_select_completed: 1}}),
      };
    },
  };
};
