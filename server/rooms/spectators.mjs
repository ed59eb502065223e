// Spectators of rooms: friends and guild mates of the owner, if the owner lets them, members of a gathering, and the
// overseers of official events. They ask for news every two seconds.
//
// Spectators see decks and bans once both players do, and the owner's drafts. In a battle, they see the owner's hand.
// Overseers see both hands.
import {draftSleeve} from '../api/challenge.mjs';
import {Refused} from '../base/refused.mjs';
import {CARD_MASTER} from '../battle/codes.mjs';
import {atOnce} from '../realtime/wire.mjs';

import {eventInfo, profile, roomRules} from './describe.mjs';
import {deckForOpponent, findRoom, NO_SUCH_ROOM, wins} from './room.mjs';

const NOT_ALLOWED = 2;
const STATES = {isHere: 200, isReady: 201, loads: 202, fights: 400};
const MOST_MESSAGES = 100; // that a room keeps for its spectators
const MOST_EMOTES = 1000; // of each player between two battles. Saving them takes time, and everybody waits meanwhile.

/** Adds a message to what spectators get. by: its sender. */
export const tellSpectators = (room, by, message) => {
  room.said = [...room.said, {seq: ++room.seq, vid: by, ...message}].slice(-MOST_MESSAGES);
};
/** By player: the lists or bans that the opponent has seen. */
const shown = (room, part, describe) =>
  Object.fromEntries(
    Object.entries(room.people)
      .filter(([, person]) => person[part]?.isTold)
      .map(([id, person]) => [id, describe(person[part])]),
  );
export const shownLists = (room) => shown(room, 'list', ({decks}) => decks.map(deckForOpponent(room)));
export const shownBans = (room) => shown(room, 'ban', ({place}) => [place]);

/** A player's cards by their numbers in this battle. Only for spectators who may see both hands. */
const deckIn = (battle, id) =>
  (battle?.sides.find(({viewerId}) => viewerId === id)?.cards ?? []).map((cardId, i) => ({idx: i + 1, cardId}));

const person = ({players}, room, id) => ({...profile(players.get(id), room), viewerId: id, viewer_id: id});
const seated = (server, room, id) => ({...person(server, room, id), isOwner: Number(id === room.owner)});
/** The room, if the player may watch it now. */
const watched = (server, player, id) => {
  const room = findRoom(server, id);
  return room && player.rooms.watched === room.id && !room.people[player.viewer_id] ? room : undefined;
};
/** The same for a message. Its number is saved, because the line goes on after a restart of the server. */
const watchedAt = (server, seat) => {
  seat.player.rooms.said = seat.received;
  return watched(server, seat.player, seat.battleId);
};
const stateOf = ({battles}, room, {isReady}) => {
  const battle = battles.live(room.battle);
  if (battle && !battle.results) return battle.hasBegun ? STATES.fights : STATES.loads;
  return isReady ? STATES.isReady : STATES.isHere;
};
const standing = (room) => ({
  battleNum: room.battles,
  leaveCount: [room.ownerLeaves ?? 0, room.leaves],
  turnSelect: room.turn,
  ownerWin: wins(room, room.owner),
  guestWin: wins(room, room.visitor),
});

export function roomSpectators(server) {
  const {battles, players, rows} = server;
  battles.spectators.rooms = {
    say: (seat, message) => {
      const room = findRoom(server, seat.battleId);
      const person = room?.people[seat.viewerId];
      if (!person || person.emotes >= MOST_EMOTES) return;
      person.emotes = (person.emotes ?? 0) + 1;
      tellSpectators(room, seat.viewerId, message);
    },
    answer: (seat, {users = [], wSeq}) => {
      const room = watched(server, seat.player, seat.battleId);
      if (!room) return seat.say({uri: 'Watch', release: 1});
      const playlist = atOnce(room.said.filter(({seq}) => seq > wSeq));
      const isNew = (id, i) => room.people[id] && users[i] !== id;
      const entered = [room.owner, room.visitor].find(isNew);
      seat.say({
        uri: 'Watch',
        ...standing(room),
        ...(entered && {userInfo: seated(server, room, entered)}),
        roomInfo: Object.fromEntries(
          Object.entries(room.people).map(([id, member]) => [id, stateOf(server, room, member)]),
        ),
        ...(playlist.length && {playlist_room: playlist}),
      });
    },
  };
  return {
    requests: {
      watch_room: (player, {room_id: id}, client) => {
        const room = findRoom(server, id);
        if (!room || room.people[player.viewer_id]) throw new Refused(NO_SUCH_ROOM);
        battles.spectators.dismiss(player.viewer_id);
        const owner = players.get(room.owner);
        const isFriend = room.can_friend_watch && owner.friends.ids.includes(player.viewer_id);
        const isOfGuild = room.can_guild_watch && owner.guild.id && owner.guild.id === player.guild.id;
        const isAllowed =
          isFriend ||
          isOfGuild ||
          (room.event && player.official_events.isWatcher) ||
          (room.gathering && rows('gatherings').mayWatch(player, room.gathering, room.match));
        player.rooms.watched = isAllowed ? room.id : '';
        if (!isAllowed) return {result_reason: NOT_ALLOWED, ...roomRules(server, room, player)};
        return {
          result_reason: 0,
          ...roomRules(server, room, player),
          ...eventInfo(server, room, client),
          node_server_url: client.host,
          ...(room.people[room.owner] && {
            owner_info: {...person(server, room, room.owner), sleeveId: draftSleeve(owner)},
          }),
          ...(room.visitor && {visitor_info: person(server, room, room.visitor)}),
        };
      },
      /** A battle begins. Spectators see it from the owner's side. */
      do_watch: (player, {room_id: id}) => {
        const room = watched(server, player, id);
        if (!room) throw new Refused(NO_SUCH_ROOM);
        const isOverseer = room.event && player.official_events.isWatcher;
        const isOpen = Number(Boolean(room.areHandsOpen));
        battles.spectators.admit(player.viewer_id, room.battle, 0, Boolean(isOverseer || isOpen));
        return {
          card_master_id: CARD_MASTER,
          is_open_hand_owner: isOpen,
          is_open_hand_guest: isOpen,
          ...(isOverseer && {is_admin: true}),
          ...((isOverseer || isOpen) && {guest_deck: deckIn(battles.live(room.battle), room.visitor)}),
        };
      },
    },
    messages: {
      /** The owner's decks in a series with drafted decks. */
      GetDeck: (seat) => {
        const room = watchedAt(server, seat);
        if (!room) return;
        const {[room.owner]: {results} = {results: []}, [room.visitor]: visitor} = room.people;
        seat.say({
          uri: 'GetDeck',
          ownerList: results.map(({class_id: classId, leader_skin_id: skin, cards, battle_result: result}, i) => ({
            cardIds: cards ?? [],
            classId,
            skinId: skin || classId,
            oppoClass: visitor?.results[i]?.class_id ?? 0,
            isWin: Number(result === 1),
          })),
        });
      },
      InitWatch: (seat) => {
        const room = watchedAt(server, seat);
        if (!room) return seat.say({uri: 'Watch', release: 1});
        seat.say({
          uri: 'InitWatch',
          ...standing(room),
          userInfoList: Object.keys(room.people).map((id) => seated(server, room, Number(id))),
          deckList: shownLists(room),
          banDeckIdxList: shownBans(room),
        });
      },
    },
  };
}
