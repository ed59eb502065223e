// What messages in a chat show besides their text, by its current state: decks, replays and open rooms. Each is null if
// it no longer exists.
import {describeReplay} from '../api/replays.mjs';
import {KINDS} from '../base/chats.mjs';
import {describeDeck} from '../decks/describe.mjs';
import {formatNow} from '../decks/formats.mjs';
import {isFull} from '../rooms/presence.mjs';

/** name: of the chat. mayDelete(player, message): whether the player may delete it. */
export const attachmentsOf = (server, name, mayDelete) => {
  const {clock, players, store} = server;
  const deck = (player, id, message, language) => {
    if (!message.deck) return null;
    const format = formatNow(server, message.format);
    return describeDeck(server, message.deck, format, language, {
      deck_format: format,
      message_id: id,
      delete_permission_exists: mayDelete(player, message),
    });
  };
  const replay = ({battle, viewer_id: id}) => {
    const recording = store.get('replay', battle);
    return recording?.sides.some(({viewerId}) => viewerId === id) ? describeReplay(battle, recording, id) : null;
  };
  const canWatch = (player, room) =>
    Boolean(
      (room.can_guild_watch && name === 'guild') ||
      (room.can_friend_watch && players.get(room.owner).friends.ids.includes(player.viewer_id)) ||
      (room.gathering && server.rows('gatherings').mayWatch(player, room.gathering)),
    );
  const openRoom = (player, {room: number, viewer_id: id}) => {
    const room = store.get('room', number);
    if (room?.owner !== id || (isFull(room, clock.now()) && !canWatch(player, room))) return null;
    const {battle_type, deck_format, battle_rule, two_pick_type, is_deck_confirmable} = room;
    return {
      room_id: number,
      battle_type,
      deck_format,
      battle_rule,
      two_pick_type,
      is_deck_confirmable,
      is_watch_enabled: Number(canWatch(player, room)),
    };
  };
  return {
    deck,
    /** The member that a message of this type needs, or {}. */
    of: (player, id, message, language) => {
      if (message.type === KINDS.deck) return {deck: deck(player, id, message, language)};
      if (message.type === KINDS.replay) return {replay: replay(message)};
      return message.type === KINDS.room ? {room: openRoom(player, message)} : {};
    },
  };
};
