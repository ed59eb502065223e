// The request of a player whose program was restarted while in a room. The device gets all that the server knows of the
// room, and begins a new line.
import {eventInfo, profile, roomAddress, roomRules, seriesHistory} from './describe.mjs';
import {isComing} from './presence.mjs';
import {isOpen, opponentOf, roomOf, wins} from './room.mjs';

const ROOM_GONE = 1; // `result_reason`

const numbered = (decks, describe) => Object.fromEntries(decks.map((deck, i) => [`deck${i + 1}`, describe(deck)]));
/** A deck that the opponent has shown. */
const shownDeck =
  (room) =>
  ({sleeve_id, class_id, leader_skin_id, sub_class_id, rotation_id, cards}) => ({
    sleeve_id,
    class_id,
    leader_skin_id,
    sub_class_id,
    ...(rotation_id && {rotation_id}),
    ...(isOpen(room) && {card_id_array: cards}),
  });
/** Lists and bans. opponent: a member of room.people, if anybody is there. */
const choices = (room, person, opponent) => ({
  ...(opponent && person.list && {selfDeck: numbered(person.list.decks, ({deck_no}) => ({deck_no}))}),
  ...(opponent?.list?.isTold && {oppoDeckList: numbered(opponent.list.decks, shownDeck(room))}),
  ...(person.ban && {ban_deck: {entry_num: person.ban.place}}),
  ...(opponent?.ban?.isTold && {oppo_ban_deck: {entry_num: opponent.ban.place}}),
});

export function roomRecovery(server, {drafts, leave, ofGatherings, presence}) {
  const {battles, players} = server;
  /** The opponent, the score and an invitation. */
  const company = (player, room, opponentId) => {
    const opponent =
      room.people[opponentId] && !isComing(room.people[opponentId]) ? players.get(opponentId) : undefined;
    const invited = !opponent && room.invited ? players.get(room.invited) : undefined;
    return {
      is_rematch: Number(Boolean(opponent) && room.isRematchAsked), // without the opponent, it was for a former one
      is_friend: Number(player.friends.ids.includes(opponentId)),
      guild_id: player.guild.id,
      ...(opponent && {oppo_guild_id: opponent.guild.id, oppo_info: profile(opponent, room)}),
      ...(invited && {invite_info: {...profile(invited), is_friend: 1}}),
      owner_win: wins(room, room.owner),
      guest_win: wins(room, room.visitor),
      battle_result: seriesHistory(room, player.viewer_id),
    };
  };
  return (player, _, client) => {
    const room = roomOf(server, player);
    if (!room) return {result_reason: ROOM_GONE};
    const result = battles.last(player).settle();
    const lastBattle = result === undefined ? {} : {is_win: result};
    if (ofGatherings.settled(room).is_settled) {
      leave(player);
      return {result_reason: ROOM_GONE, ...lastBattle, ...ofGatherings.tell(room, player)};
    }
    const id = player.viewer_id;
    const opponentId = opponentOf(room, id);
    const {[id]: person, [opponentId]: opponent} = room.people;
    if (room.sentOut) room.sentOut = 0; // the visitor was told to leave, but no request has followed
    if (person.isReady) presence.tell(room, opponentId, {uri: 'SetupCancel'});
    person.isReady = false;
    presence.expect(room, id);
    return {
      result_reason: 0,
      ...lastBattle,
      ...roomAddress(server, player, room, client),
      ...roomRules(server, room, player),
      ownerId: room.owner,
      turn_select: room.turn,
      seq: 0,
      ...company(player, room, opponentId),
      ...eventInfo(server, room, client),
      ...ofGatherings.tell(room, player),
      ...choices(room, person, opponent && isComing(opponent) ? undefined : opponent), // one on the way may never come
      ...drafts.recovered(room, id),
    };
  };
}
