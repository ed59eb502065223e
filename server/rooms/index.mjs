// Requests about private rooms: two players meet by a number, choose decks and play as often as they like. Other files
// of this folder answer most of them.
import {formatFor} from '../decks/own.mjs';
import {lotteryPost} from '../lottery/progress.mjs';
import {placeIn} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';
import {mayInvite} from '../guild/guild.mjs';

import {roomBattles} from './battles.mjs';
import {comeback} from './comeback.mjs';
import {company} from './company.mjs';
import {roomDecks} from './decks.mjs';
import {roomDrafts} from './drafts.mjs';
import {entrance} from './entrance.mjs';
import {offeredFormats} from './formats.mjs';
import {gatheringRooms} from './gatherings.mjs';
import {Bots} from './bots.mjs';
import {invitations} from './invitations.mjs';
import {roomMessages} from './messages.mjs';
import {presences} from './presence.mjs';
import {beginSeries, isDrafted, opponentOf, wins} from './room.mjs';
import {roomSpectators} from './spectators.mjs';

const NO_SUCH_ROOM = 1751;
const LEFT = 9;
const ROOM = 'room';
/** First words of requests that all kinds of rooms have. */
const BATTLE_PATHS = [
  'open_room_battle',
  'open_room_hof_battle',
  'open_room_windfall_battle',
  'open_room_offline_event_battle',
  'gathering_room_battle',
];

/** A player as the others in the room see it. */
const profile = ({account, ranks, viewer_id: id}, room = {}) => {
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
const friendship = (player, other) => ({
  is_friend: Number(player.friends.ids.includes(other.viewer_id)),
  guild_id: player.guild.id,
  oppo_guild_id: other.guild.id,
});

/** The games of this series, as the player's device shows them. */
const history = (room, id) => {
  const opponent = opponentOf(room, id);
  const games = (viewerId) =>
    (room.people[viewerId]?.results ?? []).map(({class_id, battle_result}) => ({class_id, battle_result}));
  return {my_battle_result: {[opponent]: games(id)}, opponent_battle_result: {[id]: games(opponent)}};
};

export default (server) => {
  const {battles, clock, players, store} = server;
  const presence = presences(server);
  const {isGone, seat, tell} = presence;
  const events = () => server.rows('officialEvents');

  // ---- for all files of this folder
  const find = (id) => (id ? store.get(ROOM, String(id)) : undefined);
  const roomOf = (player) => {
    const room = find(player.rooms.id);
    return room?.people[player.viewer_id] ? room : undefined;
  };
  const needRoom = (player) => {
    const room = roomOf(player);
    if (!room) throw new Refused(NO_SUCH_ROOM);
    return room;
  };
  const rules = ({battle_type, deck_format: format, battle_rule, two_pick_type, is_deck_confirmable}, player) => ({
    battle_type,
    deck_format: formatFor(server, player, format),
    battle_rule,
    two_pick_type,
    is_deck_confirmable,
  });
  const address = (player, room, client) => ({
    room_id: room.id,
    display_room_id: room.id,
    battle_id: room.id,
    node_server_url: client.host,
    is_invitation_user: mayInvite(store, player),
    is_enabled_all_card: false,
  });
  const tellEvent = (room, client) => (room.event ? {tournament: events().describe(room.event, client)} : {});

  // ---- the other files
  const common = {address, find, friendship, needRoom, presence, profile, roomOf, rules, tellEvent};
  const doors = entrance(server, {
    ...common,
    leaveMatchRoom: (room, id) => ofGatherings.leaveMatchRoom(room, id),
    watch: (id) => watch(id),
  });
  const {create, enter, kick, leave, sendOut} = doors;
  const bots = new Bots(server, find);
  const ofGatherings = gatheringRooms(server, {...common, create, enter, bots, isGone, leave, sendOut, tell});
  const watch = company(server, {find, bots, isGone, ofGatherings});
  const {finish, matching, start} = roomBattles(server, {...common, ofGatherings});
  const decks = roomDecks(server, {events, needRoom});
  const drafts = roomDrafts(server, {matching, needRoom});
  const invited = invitations(server, common);
  const spectators = roomSpectators(server, common);
  const messages = roomMessages({battles, find, ofGatherings, presence, profile, sendOut, start});

  /** Requests that rooms of all kinds have. */
  const inRooms = {
    leave_room: (player) => {
      leave(player);
      return {result_reason: LEFT, room_result: 1};
    },
    close_room: leave,
    kick_room: kick,
    force_kick_room: kick,
    force_release_room: doors.forceClose,
    initialize_room_battle: (player) => {
      const room = needRoom(player);
      return {
        battle_id: room.id,
        used_deck: Number(Boolean(room.people[player.viewer_id].isUsed)),
        ...ofGatherings.settled(room),
        ...lotteryPost(server, player),
        ...server.rows('treasureBox').told(player), // the last battle may have filled it
        ...history(room, player.viewer_id),
      };
    },
    initialize_room_battle_history: (player, {is_deck_reset: isNew}) => {
      if (Number(isNew)) beginSeries(needRoom(player), player.viewer_id);
    },
    get_score: (player, {room_id: id}) => {
      const room = find(id);
      return room ? {owner_available_deck: 1, ...history(room, room.owner)} : {};
    },
    ...spectators.requests,
  };
  return {
    begins: () => {
      for (const [, room] of store.list(ROOM)) {
        const ids = Object.keys(room.people).map(Number);
        const isOfEarlierVersion = ids.some((id) => !room.people[id].presence);
        if (isOfEarlierVersion) {
          store.remove(ROOM, room.id); // its devices hear that it is closed
          continue;
        }
        for (const id of ids) {
          presence.cutOff(room, id);
          bots.goOn(id);
        }
        watch(room.id);
      }
    },
    meanwhile: invited.hear,
    newcomer: () => ({id: '', invitations: {}}), // invitations: room by sender. left: a room whose owner may be away
    requests: {
      'open_room/create_room': (player, request, client) => create(player, request, client, ''),
      'open_room/enter_room': (player, request, client) => enter(player, request, client, ''),
      'open_room_offline_event/create_room': (player, {tournament_id: id, can_friend_watch}, client) =>
        create(player, {...events().rulesOf(id), can_friend_watch}, client, String(id)),
      'open_room_offline_event/enter_room': (player, request, client) =>
        enter(player, request, client, String(request.tournament_id)),
      ...Object.fromEntries(
        ['open_room', 'open_room_offline_event', 'gathering_room'].flatMap((module) =>
          Object.entries(inRooms).map(([name, answer]) => [`${module}/${name}`, answer]),
        ),
      ),
      ...Object.fromEntries(
        BATTLE_PATHS.flatMap((path) => [
          [`${path}/set_deck`, decks.setDeck],
          [`${path}/do_matching`, matching],
          [`${path}/finish`, finish],
        ]),
      ),
      ...decks.requests,
      ...drafts.requests,
      ...ofGatherings.requests,
      ...invited.requests,
      'open_room/initialize_owner_room_relations': (player) => beginSeries(needRoom(player), player.viewer_id),
      'open_room/get_recovery_params': comeback(server, {...common, drafts, history, leave, ofGatherings}),
      'open_room/abort_recovery': leave,
      'open_room/get_hash_tags': () => ({hash_tag: '#Quivel', campaign_message: ''}),
    },
    messages: {...messages, ...spectators.messages},
    forgets: {
      rooms: (player) => {
        invited.forget(player);
        leave(player);
      },
    },
    gatheringRooms: ofGatherings.rooms,
    load: (player) => {
      const room = roomOf(player);
      const isOver =
        room &&
        !battles.last(player).isAt(room.id) &&
        (room.event ? events().isOver(room.event) : ofGatherings.settled(room).is_settled);
      if (isOver) leave(player);
      const mayGoBack = roomOf(player) && !battles.last(player).isOnOtherDevice; // else the player would lose the battle there
      return {room_recovery_status: Number(Boolean(mayGoBack)), ...invited.count(player)};
    },
    home: (player) => ({
      room_type_in_session: {
        special_deck_format_list: offeredFormats(server, player),
        special_two_pick_list: drafts.offered(),
      },
      is_joined_room: Boolean(roomOf(player)),
      ...invited.count(player),
    }),
    dayEnds: () => {
      for (const [, room] of store.list(ROOM)) doors.closeIfEmpty(room);
    },
    admin: {
      'GET rooms': () =>
        store.list(ROOM).map(([, room]) => ({...room, wins: [wins(room, room.owner), wins(room, room.visitor)]})),
      'POST room': doors.plan,
      'POST guest': (orders) => bots.obey(orders),
    },
  };
};
