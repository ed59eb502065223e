// Bots in rooms: players without a device. They follow the room's rules by themselves. `POST admin/guest` gives a bot
// orders, so that a room can be tried alone; `name` or `viewer_id` choose the bot:
//   {"enter": "12345"}                                    enters that room; the answer names the room
//   {"own": {"battle_rule": 4}}, {"own": {"event": "1"}}  makes a room with these rules, or for that event
//   {"does": ["decks", "ban"]}                            the steps that it does by itself, one a second: see STEPS in
//                                                         bot_steps.mjs. At first it does all.
//   {"say": "ChatStamp", "with": {"stamp": "2"}}          sends a message
//   {"leave": true}, {"kick": true}, {"silent": true}     leaves, sends the opponent out, or has a broken line
//   {"friend": VIEWER_ID}                                 becomes a friend, and comes when invited
//   {"invite": VIEWER_ID}                                 invites a friend to its room
import {giveDecks} from '../decks/own.mjs';

import {oneOf, STEPS} from './bot_steps.mjs';
import {decksOfBot} from './formats.mjs';
import {isHere} from './presence.mjs';
import {findRoom, isDrafted, opponentOf, seriesOf} from './room.mjs';

const LONGEST_WAIT = 600; // seconds without a sign from the opponent
const RULES = {battle_type: 6, deck_format: 1, battle_rule: 1, two_pick_type: 0};

const fail = (text) => {
  throw Object.assign(new Error(text), {status: 400});
};
const need = ({code, data}) => {
  if (code !== 1 || data.result_reason) fail(`refused: ${code} ${JSON.stringify(data)}`);
  return data;
};

export class Bots {
  #orders = new Map(); // by viewer id, for bots in rooms: {does, isSilent, hasAsked, battle, hasSwapped}

  constructor(server) {
    this.server = server;
  }

  // ---- what a bot does by itself, once a second
  #sit(id) {
    if (this.#orders.has(id)) return;
    const order = {does: Object.keys(STEPS)};
    this.#orders.set(id, order);
    this.server.clock.after(1, () => this.#look(id, order));
  }
  #look(id, order) {
    const {clock, store} = this.server;
    if (this.#orders.get(id) !== order) return;
    clock.after(1, () => this.#look(id, order));
    store.change(() => this.#act(id, order));
  }
  #act(id, order) {
    const {lines, players} = this.server;
    const player = players.get(id);
    const room = findRoom(this.server, player.rooms.id);
    const person = room?.people[id];
    if (!person) return void this.#orders.delete(id);
    const line = lines.seat(room.id, {viewerId: id});
    const {battle} = line;
    if (order.isSilent) return;
    line.keepAlive();
    if (battle && !battle.results) return void this.#play(line, order);
    if (!isHere(person)) return void line.act('Reenter');
    const opponentId = opponentOf(room, id);
    const opponent = room.people[opponentId];
    if (!opponent) return;
    const ask = (path, parameters) => this.server.act(player, path, parameters);
    if (!room.match && this.#isLongGone(room, opponentId)) return void ask('open_room/leave_room');
    const {server} = this;
    const situation = {server, player, room, id, person, opponent, line, order, series: seriesOf(room), ask};
    const isNext = ([name, {isDue}]) => name !== 'giveUp' && order.does.includes(name) && isDue(situation);
    Object.entries(STEPS).find(isNext)?.[1].do(situation);
  }
  /** Bots don't wait any longer for such a player. */
  #isLongGone(room, id) {
    const {socket, away} = this.server.lines.seat(room.id, {viewerId: id});
    return !socket && away > LONGEST_WAIT;
  }
  /** A bot keeps its first cards, and then waits or gives up. */
  #play(line, order) {
    const {battle} = line;
    if (order.battle !== battle) {
      Object.assign(order, {battle, hasSwapped: false});
      line.act('InitRoomBattle');
      line.act('Loaded');
    } else if (battle.hasBegun && !order.hasSwapped) {
      order.hasSwapped = true;
      line.act('Swap', {idxList: []});
    } else if (order.does.includes('giveUp') && STEPS.giveUp.isDue({battle})) {
      STEPS.giveUp.do({line});
    }
  }

  // ---- orders
  #find({name, viewer_id: id}) {
    const isWanted = (bot) => (id ? bot.viewer_id === id : !name || bot.account.name === name);
    return this.server.players.bots().find(isWanted) ?? fail('no bot has this name');
  }
  /** enter: the number of a room; else the bot makes one with `rules`. */
  #enter(bot, enter, rules) {
    const {event, gathering, match} = (enter && findRoom(this.server, enter)) || {};
    const ask = (path, parameters) => need(this.server.act(bot, path, parameters));
    if (match) ask('gathering_room/enter_room_for_tournament', {room_id: enter});
    else if (gathering) ask('gathering_room/enter_room', {room_id: enter});
    else if (event) ask('open_room_offline_event/enter_room', {room_id: enter, tournament_id: event});
    else if (enter) ask('open_room/enter_room', {room_id: enter});
    else if (rules.event) ask('open_room_offline_event/create_room', {tournament_id: rules.event});
    else ask('open_room/create_room', {...RULES, ...rules});
    const room = findRoom(this.server, bot.rooms.id);
    if (!isDrafted(room)) giveDecks(bot, room.deck_format, decksOfBot(this.server, bot, room.deck_format));
    this.#lineOf(bot).act(enter ? 'RoomEntry' : 'RoomCreate');
    this.#orders.delete(bot.viewer_id);
  }
  #lineOf({rooms, viewer_id: viewerId}) {
    return this.server.lines.seat(String(rooms.id), {viewerId});
  }
  /** The orders stand at the head of this file. */
  obey({enter, own, does, say, with: said, leave, kick, silent, friend, invite, ...wanted}) {
    const {act, players} = this.server;
    const bot = this.#find(wanted);
    const id = bot.viewer_id;
    if (friend) {
      act(players.get(Number(friend)), 'friend/send_apply', {friend_id: id});
      act(bot, 'friend/approve_apply', {apply_id: friend});
    }
    if (enter || own) this.#enter(bot, enter, own);
    if (bot.rooms.id) this.#sit(id);
    const order = this.#orders.get(id);
    if (order && does) order.does = does;
    if (order && silent !== undefined) order.isSilent = silent;
    if (invite) need(act(bot, 'friend_battle/invite', {friend_viewer_id: invite, room_type: 1, room_id: bot.rooms.id}));
    if (say) this.#lineOf(bot).act(say, said);
    if (kick) {
      this.#lineOf(bot).act('Kick');
      need(act(bot, 'open_room/kick_room'));
    }
    if (leave) act(bot, 'open_room/leave_room');
    return {viewer_id: id, name: bot.account.name, room: bot.rooms.id};
  }

  // ---- for rooms
  /** A free bot accepts the invitation by this player. */
  accept(id, by) {
    const bot = this.server.players.get(id);
    const {room_id: enter} = need(this.server.act(bot, 'friend_battle/accept', {friend_viewer_id: by}));
    this.obey({viewer_id: id, enter});
  }
  /** A bot comes uninvited, and makes room for players. */
  visit(id, enter) {
    this.obey({viewer_id: id, enter});
    findRoom(this.server, enter).people[id].isPassing = true;
  }
  /** Is this a bot that nobody needs where it is? A bot whose match is decided is free for the next one. */
  isFree(id) {
    const {players} = this.server;
    if (!players.isThere(id) || players.hasDevice(id)) return false;
    const room = findRoom(this.server, players.get(id).rooms.id);
    if (!room?.people[id]) return true;
    return Boolean(room.match) && this.server.rows('gatherings').isDecided(room.gathering, room.match);
  }
  /** A random one of these that is free. */
  anyFree(ids) {
    return oneOf(ids.filter((id) => this.isFree(id)));
  }
  /** The server was restarted while the bot sat in a room. */
  resumeAfterRestart(id) {
    const {players} = this.server;
    if (players.isThere(id) && !players.hasDevice(id)) this.#sit(id);
  }
}
