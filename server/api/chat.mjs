// Requests for chats. A subject that has one provides `chats: {guild: {…}}`, and its requests are "guild_chat/…":
//   roomOf(player)          the chat's name; if there is none, the request fails with the result code notInOne
//   peopleIn(player)        viewer ids of all members; simulated players among them answer the others
//   stampsOf(player)        ids of the stamps that may be posted
//   mayDelete(player, who)  whether the player may delete posts of this member; otherwise the result code is notAllowed
//   tell(player, isOpening) more members for the answer with messages, such as matched_room_id
//   describe(player, one)   more members for a message, by its current state
import {chats, KINDS} from '../base/chats.mjs';
import {signOf} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';
import {answerTo, lastOf} from '../people/talk.mjs';
import {isFull} from '../rooms/presence.mjs';

import {describeDeck, formatNow, FORMATS, isFormat, listedDeck} from './decks.mjs';
import {describeReplay, replayOf} from './replays.mjs';

const OLD = 1;
const NEW = 2;
const SECONDS = 3;
const SECONDS_WHILE_BEHIND = 1;
const MOST_LETTERS = 120;
const LEAST_SECONDS = 3;
const LATEST = 5; // LATEST: so many messages are searched for one that needs an answer
const LISTS = Object.values(FORMATS); // all of them, because a client keeps the old list of a format that is left out

export default (server) => {
  const {battles, clock, players, store} = server;
  const talk = chats(server);

  const requestsOf = (name) => {
    const kind = () => server.rows('chats')[name];
    const roomOf = (player) => {
      const room = kind().roomOf(player);
      if (!room) throw new Refused(kind().notInOne);
      return room;
    };
    const mayDelete = (player, {viewer_id: id}) => id === player.viewer_id || Boolean(kind().mayDelete?.(player, id));

    // Attachments of a message, or null if they no longer exist.
    const deck = (player, id, one, language) => {
      if (!one.deck) return null;
      const format = formatNow(server, one.format);
      return describeDeck(server, one.deck, format, language, {
        deck_format: format,
        message_id: id,
        delete_permission_exists: mayDelete(player, one),
      });
    };
    const replay = ({battle, viewer_id: id}) => {
      const kept = store.get('replay', battle);
      return kept?.sides.some(({viewerId}) => viewerId === id) ? describeReplay(battle, kept, id) : null;
    };
    const openRoom = (player, {room: number, viewer_id: id}) => {
      const room = store.get('room', number);
      if (room?.owner !== id) return null;
      const {
        battle_type,
        deck_format,
        battle_rule,
        two_pick_type,
        is_deck_confirmable,
        can_friend_watch: friends,
        can_guild_watch: guild,
      } = room;
      const mayLookOn = Boolean(
        (guild && name === 'guild') ||
        (friends && players.get(id).friends.ids.includes(player.viewer_id)) ||
        (room.gathering && server.rows('gatherings').mayWatch(player, room.gathering)),
      );
      if (isFull(room, clock.now()) && !mayLookOn) return null;
      return {
        room_id: number,
        battle_type,
        deck_format,
        battle_rule,
        two_pick_type,
        is_deck_confirmable,
        is_watch_enabled: Number(mayLookOn),
      };
    };
    const describe =
      (player, language) =>
      ([id, one]) => ({
        message_id: id,
        viewer_id: one.viewer_id,
        message_type: one.type,
        create_time: one.time,
        message: one.message ?? '',
        ...(one.type === KINDS.deck && {deck: deck(player, id, one, language)}),
        ...(one.type === KINDS.replay && {replay: replay(one)}),
        ...(one.type === KINDS.room && {room: openRoom(player, one)}),
        ...one.told,
        ...kind().describe?.(player, one),
      });
    const peopleIn = (list) => new Set(list.flatMap(([, {viewer_id: id, people = []}]) => [id, ...people]));

    const messages = (player, {start_message_id: start, direction}, {language}) => {
      const room = roomOf(player);
      const from = Number(start);
      const older =
        Number(direction) === NEW ? [] : talk.older(room, from && (Number(direction) === OLD ? from : from + 1));
      const newer = Number(direction) === OLD ? [] : talk.newer(room, from);
      const list = [...older, ...newer];
      return {
        users: [...peopleIn(list)].map((id) => signOf(players, id, language)),
        chat_message: list.map(describe(player, language)),
        wait_interval: talk.isMore(newer) ? SECONDS_WHILE_BEHIND : SECONDS,
        maintenance_card_list: [],
        ...kind().tell?.(player, Number(direction) !== NEW),
      };
    };
    const post = (player, {type, message}) => {
      const room = roomOf(player);
      const text = [...String(message ?? '').replaceAll('\n', '')].slice(0, MOST_LETTERS).join('');
      const isStamp = Number(type) === KINDS.stamp;
      if (isStamp ? !kind().stampsOf(player).includes(Number(text)) : !text) throw new Refused();
      talk.say(room, player, isStamp ? KINDS.stamp : KINDS.text, {message: text});
      return {};
    };

    // ---- posted decks
    const deckLog = (player, _, {language}) => {
      const lists = Object.fromEntries(LISTS.map((format) => [format, []]));
      const room = roomOf(player);
      for (const [id] of store.list(`decks ${room}`)) {
        const one = talk.get(room, id);
        (lists[formatNow(server, one.format)] ??= []).push(deck(player, id, one, language));
      }
      return {deck_log: lists, maintenance_card_list: []};
    };
    /** Also accepts incomplete decks, so that others can give advice. */
    const addDeck = (player, asked) => {
      const format = Number(asked.deck_format);
      const room = roomOf(player);
      const chosen = isFormat(format) ? listedDeck(server, player, format, asked.deck_no) : undefined;
      if (!chosen?.cards.length) throw new Refused();
      store.put(`decks ${room}`, talk.say(room, player, KINDS.deck, {format, deck: structuredClone(chosen)}), 1);
    };
    const deleteDeck = (player, {message_id: id}, client) => {
      const room = roomOf(player);
      const one = talk.get(room, id);
      if (one?.deck) {
        if (!mayDelete(player, one)) throw new Refused(kind().notAllowed);
        delete one.deck;
        store.remove(`decks ${room}`, Number(id));
      }
      return deckLog(player, {}, client);
    };

    // ---- replays
    const addReplay = (player, {battle_id: battle}) => {
      if (!store.get('replay', battle)?.sides.some(({viewerId}) => viewerId === player.viewer_id)) throw new Refused();
      talk.say(roomOf(player), player, KINDS.replay, {battle: Number(battle)});
    };
    const replayDetail = (player, {message_id: id}) => {
      const one = talk.get(roomOf(player), id);
      return one?.battle ? replayOf(battles, one.battle, one.viewer_id) : {};
    };
    const all = {
      messages,
      post,
      deck_log: deckLog,
      add_deck: addDeck,
      delete_deck: deleteDeck,
      add_replay: addReplay,
      replay_detail: replayDetail,
    };
    return Object.entries(all).map(([path, answer]) => [`${name}_chat/${path}`, answer]);
  };
  /** A simulated player answers the last message of a real player after a while. */
  const answer = (player, [name, chat]) => {
    const room = chat.roomOf(player);
    const [id, last] = (room && lastOf(talk.latest(room, LATEST), (one) => players.hasDevice(one))) ?? [];
    if (!last || clock.now() - last.time < LEAST_SECONDS + (id % 4) || !players.hasDevice(last.viewer_id)) return;
    const others = chat
      .peopleIn(player)
      .filter((one) => !players.hasDevice(one))
      .map((one) => players.get(one));
    const said = answerTo([id, last], others, chat.stampsOf(player), players.get(last.viewer_id).account.language);
    if (said) server.act(said.person, `${name}_chat/post`, said.parameters);
  };
  return {
    requests: Object.fromEntries(['guild', 'gathering'].flatMap(requestsOf)),
    meanwhile: (player) => {
      for (const chat of Object.entries(server.rows('chats'))) answer(player, chat);
    },
  };
};
