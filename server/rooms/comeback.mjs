// The request of a player whose program was restarted while in a room. The device gets all that the server knows of the
// room, and begins a new line.
import {isComing} from './presence.mjs';
import {isOpen, others, wins} from './room.mjs';

const GONE = 1;

export function comeback(
  {battles, players},
  {address, drafts, history, isFriend, leave, ofGatherings, presence, profile, roomOf, rules, tellEvent},
) {
  return (player, _, client) => {
    const room = roomOf(player);
    const id = player.viewer_id;
    if (!room) return {result_reason: GONE};
    const result = battles.last(player).settle();
    const left = result === undefined ? {} : {is_win: result};
    if (ofGatherings.settled(room).is_settled) {
      leave(player);
      return {result_reason: GONE, ...left, ...ofGatherings.tell(room, player)};
    }
    const own = room.people[id];
    const otherId = others(room, id);
    const {[otherId]: seated} = room.people;
    const other = seated && isComing(seated) ? undefined : seated; // an opponent on the way in may never come
    if (room.sentOut) room.sentOut = 0; // no request has followed, so the visitor stays
    if (own.isReady) presence.tell(room, otherId, {uri: 'SetupCancel'});
    own.isReady = false;
    presence.expect(room, id);
    const numbered = (decks, describe) => Object.fromEntries(decks.map((deck, i) => [`deck${i + 1}`, describe(deck)]));
    return {
      result_reason: 0,
      ...left,
      ...address(player, room, client),
      ...rules(room, player),
      ownerId: room.owner,
      is_rematch: Number(Boolean(other) && room.isRematchAsked), // else the rematch was for a former opponent
      turn_select: room.turn,
      seq: 0,
      is_friend: isFriend(player, otherId),
      guild_id: player.guild.id,
      ...(other && {oppo_guild_id: players.get(otherId).guild.id}),
      owner_win: wins(room, room.owner),
      guest_win: wins(room, room.visitor),
      battle_result: history(room, id),
      ...tellEvent(room, client),
      ...ofGatherings.tell(room, player),
      ...(other && {oppo_info: profile(players.get(otherId), room)}),
      ...(!other && room.invited && {invite_info: {...profile(players.get(room.invited)), is_friend: 1}}),
      ...(other && own.list && {selfDeck: numbered(own.list.decks, ({deck_no}) => ({deck_no}))}),
      ...(other?.list?.isTold && {
        oppoDeckList: numbered(
          other.list.decks,
          ({sleeve_id, class_id, leader_skin_id, sub_class_id, rotation_id, cards}) => ({
            sleeve_id,
            class_id,
            leader_skin_id,
            sub_class_id,
            ...(rotation_id && {rotation_id}),
            ...(isOpen(room) && {card_id_array: cards}),
          }),
        ),
      }),
      ...(own.ban && {ban_deck: {entry_num: own.ban.place}}),
      ...(other?.ban?.isTold && {oppo_ban_deck: {entry_num: other.ban.place}}),
      ...drafts.recovered(room, id),
    };
  };
}
