// The chat of a gathering. chat/index.mjs says what its members do.
import {KINDS, STAMPS} from '../base/chats.mjs';

import {chatOf, CODE, GATHERING_BATTLE, memberOf} from './gathering.mjs';

export const gatheringChat = ({players}, {matches, timeline}) => ({
  notInOne: CODE.notInOne,
  roomOf: (player) => (timeline.gatheringOf(player) ? chatOf(timeline.gatheringOf(player)) : undefined),
  /** Without former members who have joined another gathering since the end. */
  peopleIn: (player) => {
    const {id, owner, members} = timeline.need(player);
    const all = new Set([owner, ...members.map((member) => member.viewer_id)]);
    return [...all].filter((viewerId) => players.get(viewerId).gatherings.id === id);
  },
  stampsOf: () => STAMPS,
  mayDelete: (player) => timeline.need(player).owner === player.viewer_id,
  /**
   * The match that waits for the player. The chat shows it, so a player who opens the chat knows that it is ready.
   */
  tell: (player, isOpening) => {
    const gathering = timeline.gatheringOf(player);
    const member = gathering?.bracket && memberOf(gathering, player.viewer_id);
    if (isOpening && member?.match) member.isTold = true;
    return gathering?.bracket ? {matched_room_id: String(matches.ownMatch(player)?.id ?? 0)} : {};
  },
  /** For messages about a match: its players, and the way into its room until it is decided. */
  describe: (player, {type, match}) => {
    if (type !== KINDS.matchRoom) return {};
    const {
      bracket: {matches},
      deck_format,
      battle_rule,
    } = timeline.need(player);
    const {
      players: [viewer_id1, viewer_id2],
      winner,
    } = matches[match - 1];
    const rules = {
      room_id: String(match),
      battle_type: GATHERING_BATTLE,
      deck_format,
      battle_rule,
      two_pick_type: 0,
      is_deck_confirmable: 0,
      is_watch_enabled: 0,
    };
    return {viewer_id1, viewer_id2, room: winner === null ? rules : null};
  },
});
