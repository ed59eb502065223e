// A gathering and its members as devices read them.
import {describe} from '../base/person.mjs';

import {GATHERING_BATTLE, isTournament, stateOf} from './gathering.mjs';

/** Another player as `player` sees them. */
export const describeFor = ({players}, player, id) =>
  describe(players.get(id), {
    ...(id !== player.viewer_id && {
      is_friend: player.friends.ids.includes(id),
      is_friend_apply: player.friends.asked.includes(id),
    }),
  });
export function describeGathering(server, gathering, player) {
  const {clock} = server;
  const {
    id,
    owner,
    type,
    members,
    limit,
    isOwnerPlaying,
    watch,
    description,
    deck_format,
    battle_rule,
    begins,
    ends,
    isDeckEntry,
    format,
    isReset,
    isOver,
  } = gathering;
  return {
    gathering: {
      id,
      status: stateOf(gathering),
      master_viewer_id: owner,
      master_user: describeFor(server, player, owner),
      join_member_count: members.length,
      join_member_limit: limit,
      is_master_joined: Number(isOwnerPlaying),
      watch_type: watch,
      gathering_type: type,
      battle_type: GATHERING_BATTLE,
      deck_format,
      battle_rule,
      two_pick_type: 0,
      is_deck_confirmable: 0,
      battle_begin_time: clock.text(begins),
      ...(ends && {battle_end_time: clock.text(ends)}),
      is_battle_finished: Number(Boolean(isOver)),
      description,
    },
    gathering_config: {
      is_deck_entry: Number(isDeckEntry),
      ...(isTournament(gathering) && {format, is_reset: Number(isReset)}),
    },
    members: members.map((member) => describeFor(server, player, member.viewer_id)),
  };
}
/** The members by their wins. */
export function describeRanking(server, player, {members}) {
  const list = [...members].sort((a, b) => b.wins - a.wins);
  return {
    ranking: list.map(({viewer_id: id, wins}) => ({
      user: describeFor(server, player, id),
      rank: 1 + list.findIndex((member) => member.wins === wins),
      score: wins,
    })),
  };
}
