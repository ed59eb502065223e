// What devices show of a room and its players.
import {placeIn} from '../base/person.mjs';
import {formatFor} from '../decks/own.mjs';
import {mayInvite} from '../guild/guild.mjs';

import {isDrafted, opponentOf} from './room.mjs';

/** A player as the others in the room see it. */
export const profile = ({account, ranks, viewer_id: id}, room = {}) => {
  const {rank, battle_point: points} = placeIn(ranks, !isDrafted(room) && room.deck_format);
  const {rank: best} = placeIn(ranks);
  return {
    userName: account.name,
    country_code: account.country_code,
    countryCode: account.country_code,
    emblemId: account.emblem_id,
    degreeId: account.degree_id,
    rank,
    max_rank: best,
    maxRank: best,
    battlePoint: points,
    oppoId: id,
    isOfficial: 0,
  };
};
/** What a device shows of another player besides the profile. */
export const friendship = (player, other) => ({
  is_friend: Number(player.friends.ids.includes(other.viewer_id)),
  guild_id: player.guild.id,
  oppo_guild_id: other.guild.id,
});

/** The games of this series, as the player's device shows them. */
export const seriesHistory = (room, id) => {
  const opponent = opponentOf(room, id);
  const games = (viewerId) =>
    (room.people[viewerId]?.results ?? []).map(({class_id, battle_result}) => ({class_id, battle_result}));
  return {my_battle_result: {[opponent]: games(id)}, opponent_battle_result: {[id]: games(opponent)}};
};

export const roomRules = (
  server,
  {battle_type, deck_format: format, battle_rule, two_pick_type, is_deck_confirmable},
  player,
) => ({battle_type, deck_format: formatFor(server, player, format), battle_rule, two_pick_type, is_deck_confirmable});
/** Where the room can be reached. */
export const roomAddress = ({store}, player, room, client) => ({
  room_id: room.id,
  display_room_id: room.id,
  battle_id: room.id,
  node_server_url: client.host,
  is_invitation_user: mayInvite(store, player),
  is_enabled_all_card: false,
});
/** The official event to which the room belongs. */
export const eventInfo = ({rows}, room, client) =>
  room.event ? {tournament: rows('officialEvents').describe(room.event, client)} : {};
