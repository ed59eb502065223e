// Two devices in a room, as far as the server can tell them from the game's: in one process with it, where an hour
// passes in a moment. At any of their steps a program ends, a line breaks, or a player waits; and at any
// second, the server is restarted.
//     await walk({isMatch: false, fault: {by: 0, at: 7, isHeard: true, kind: 'program', seconds: 10}})
// plays on until they have fought three more times, or their match is decided.
import {randomUUID} from 'node:crypto';
import fs from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

import {assemble} from '../../server/assemble.mjs';
import {Store} from '../../server/base/store.mjs';

import {root} from './harness.mjs';
import {PhoneLine} from './phone_line.mjs';

const SERIES = 2;
const GAMES = 3;
const LONGEST = 9000; // seconds
const GIVES_UP = 30;
const LOADED = 25;
const LOST = 125;
const SILENT = 180; // seconds, by the game's own clocks
const QUARTER = 900;
const DECKS = {deck_list: {0: {deck_no: 1, deck_name: 'One'}, 1: {deck_no: 2, deck_name: 'Two'}}};

fs.fsyncSync = () => {}; // no disk fails here
const data = fs.mkdtempSync(join(tmpdir(), 'server-'));
const stores = [];
let server;
/** What a server still waits for when it ends is never done. */
function end() {
  if (!server) return;
  clearTimeout(server.clock.timer);
  server.clock.keepNow();
  for (const store of stores.splice(0)) {
    store.close();
    store.change = () => {};
  }
}
async function begin() {
  end();
  const newStore = (name, begins) => stores[stores.push(new Store(data, begins, name)) - 1];
  const {messages, settings, ...all} = await assemble({content: join(root, 'build/content'), data, newStore});
  ({server} = all);
  Object.assign(server.lines, {faults: {take() {}}, messages, settings});
  server.store.open();
  const {clock} = server;
  const {keep} = clock;
  Object.assign(clock, {keepNow: keep, keep() {}}); // it is moved each second
}
export function clear() {
  end();
  fs.rmSync(data, {recursive: true});
}

class Ended extends Error {}

/** A player's program and line, and what the player does as soon as possible. */
class Phone {
  steps = 0; // requests and messages so far
  pauses = 0; // moments in which it was this player's turn
  battles = []; // those that have begun on this device
  story = [];
  #waits = []; // {test, until, done}
  #startsAt = 0;
  #offUntil = 0; // no request gets through, and no message

  constructor(world, id, place) {
    Object.assign(this, {world, id, place, fault: world.fault?.by === place ? world.fault : {}});
  }
  get now() {
    return server.clock.now();
  }
  get isReachable() {
    return this.now >= this.#offUntil;
  }
  note(text) {
    this.story.push(`${Math.round(this.now - this.world.began)} ${this.place}: ${text}`);
  }

  // ---- what may go wrong
  /** Returns whether the program has ended. */
  #strikes(isHeard, what) {
    const {at, kind, seconds} = this.fault;
    if (kind === 'pause' || at !== this.steps || this.fault.isHeard !== isHeard || this.world.struck) return false;
    this.note(`${kind} ${isHeard ? 'after' : 'before'} ${what}`);
    this.world.struck = {until: this.now + seconds};
    if (kind === 'program') {
      this.end(seconds);
      return true;
    }
    this.#offUntil = this.now + seconds;
    this.#close();
    return false;
  }
  end(seconds) {
    this.#close();
    Object.assign(this, {line: undefined, room: undefined, isDone: false});
    this.#waits = [];
    this.#startsAt = this.now + seconds;
  }
  /** It is the player's turn to do something. */
  async think(what) {
    this.pauses++;
    if (this.fault.kind === 'pause' && this.fault.at === this.pauses) {
      this.note(`waits before ${what}`);
      this.world.struck = {until: this.now + this.fault.seconds};
      await this.wait(() => false, this.fault.seconds);
    }
    await this.wait(() => false, 1 + 3 * this.place); // the second one is slower
  }

  /** Does the work, unless the program ends meanwhile. */
  async run(work) {
    try {
      await work();
    } catch (error) {
      if (!(error instanceof Ended)) throw error;
    }
  }

  // ---- time
  /** Waits until test() is true, or for so long. Returns whether it was. */
  wait(test, seconds = Infinity) {
    return new Promise((done) => this.#waits.push({test, until: this.now + seconds, done}));
  }
  pass() {
    if (this.#startsAt) {
      if (this.now < this.#startsAt) return;
      this.#startsAt = 0;
      this.run(() => this.start());
    }
    if (this.line) this.#passLine();
    const all = this.#waits;
    this.#waits = [];
    for (const one of all) {
      const isIt = one.test();
      if (isIt || this.now >= one.until) one.done(isIt);
      else this.#waits.push(one);
    }
  }

  // ---- requests: each comes again until it is answered, and does its work once
  async ask(path, parameters) {
    this.steps++;
    if (this.#strikes(false, path)) return new Promise(() => {});
    await this.wait(() => this.isReachable);
    const answer = server.store.change(() => {
      server.rows('gatherings').stateOf(server.players.get(this.id)); // as the gate does before each request
      return structuredClone(server.act(server.players.get(this.id), path, parameters));
    });
    if (this.#strikes(true, path)) return new Promise(() => {});
    await this.wait(() => this.isReachable);
    if (answer.code !== 1) this.note(`${path}: ${answer.code}`);
    return answer;
  }

  // ---- the line
  /** counts: {number, heard} of a line that the former program had, and that goes on. */
  async open(id, counts) {
    this.#close();
    const line = new PhoneLine({
      viewerId: this.id,
      udid: this.world.udid,
      now: () => this.now,
      hear: (message) => this.line === line && this.#hear(message),
    });
    Object.assign(line, {id, heardAt: this.now, isGreeted: Boolean(counts)});
    if (counts) line.goOn(counts.number, counts.heard);
    this.line = line;
    this.#connect();
    if (counts) return true;
    return this.wait(() => {
      if (!line.isGreeted) line.say('InitNetwork');
      return line.isGreeted;
    }, GIVES_UP);
  }
  #connect() {
    const {id, line, world} = this;
    if (this.isReachable) line?.connectToSeat(server.lines.seat(line.id, {viewerId: id, udid: world.udid}));
  }
  #close() {
    if (this.line?.socket) this.line.close();
  }
  /** The server has ended. */
  cut() {
    this.line?.close(false);
  }
  hangUp() {
    this.#close();
    this.line = undefined;
  }
  /** The message arrives once and in order, even if the line is broken now. */
  send(uri, said) {
    this.steps++;
    if (this.#strikes(false, uri)) throw new Ended();
    if (!this.line) return;
    this.line.send(uri, said);
    if (this.#strikes(true, uri)) throw new Ended();
  }
  #passLine() {
    const {line} = this;
    if (!line.socket) this.#connect();
    if (line.isGreeted && Math.round(this.now - this.world.began + this.place) % 5 === 0) line.sendAlive();
    line.receive();
    if (this.line === line && this.room && this.now - line.heardAt > SILENT) this.goHome('silence');
  }
  #hear(message) {
    const {line} = this;
    line.heardAt = this.now;
    if (message.uri === 'InitNetwork') line.isGreeted = true;
    if (message.uri === 'Ridizur') return this.#hearStatus(message);
    return this.run(() => this[message.uri]?.(message));
  }
  #hearStatus({ocs}) {
    const {room} = this;
    if (!room?.isIn || !room.other || room.isTimeOut || ocs !== 'TIMEOUT') return;
    room.isTimeOut = true;
    this.note('the opponent is gone for good');
    if (room.isOwner || this.world.isMatch) this.send('Kick', {isForce: true});
    else this.send('ForceRelease');
  }
}

/** What the game does in its rooms: src/net/rooms, src/screens/rooms/series, src/net/matching. */
class Player extends Phone {
  async start() {
    const {
      data: {battle_recovery_status: fights, room_recovery_status: isThere},
    } = await this.ask('load/index', {card_master_hash: ''});
    if (fights) return this.resume();
    return isThere ? this.goBack() : this.enter();
  }
  async title(why) {
    this.note(`back to the title: ${why}`);
    this.end(5);
    return new Promise(() => {});
  }
  goHome(why) {
    this.note(`at home: ${why}`);
    this.end(5);
    if ((this.isOut = !this.world.isMatch && this.place === 0)) this.end(Infinity);
  }
  async leave(why) {
    await this.ask(this.world.isMatch ? 'gathering_room/leave_room_for_tournament' : 'open_room/leave_room');
    return this.goHome(why);
  }

  // ---- into the room
  async enter() {
    const {world} = this;
    const {isMatch} = world;
    const isFirst = !isMatch && this.place === 0;
    if (isFirst && world.room) return this.goHome('the room is over');
    const rules = {battle_type: 6, deck_format: 1, battle_rule: SERIES};
    const {code, data} = isMatch
      ? await this.ask('gathering_room/enter_room_for_tournament')
      : isFirst
        ? await this.ask('open_room/create_room', rules)
        : await this.ask('open_room/enter_room', {room_id: world.room});
    if (code !== 1 || data.result_reason) return this.stop('nothing is left there');
    if (isFirst) world.room = data.room_id;
    const isOwner = isMatch ? data.is_owner === 1 : isFirst;
    this.room = {id: data.room_id, isOwner, other: data.oppo_info?.oppoId, results: [0, 0]};
    return this.connect(isMatch ? 'GatheringEntry' : isOwner ? 'RoomCreate' : 'RoomEntry');
  }
  stop(why) {
    this.note(why);
    this.end(Infinity);
    this.isOut = true;
  }
  async goBack() {
    const {data} = await this.ask('open_room/get_recovery_params');
    const {result_reason: gone, oppo_info: other} = data;
    if (gone) return this.enter();
    this.world.room = data.room_id;
    this.room = {
      id: data.room_id,
      isOwner: data.ownerId === this.id,
      other: other?.oppoId,
      hasEntered: Boolean(data.selfDeck),
      knowsDecks: Boolean(data.oppoDeckList),
      isAsked: Boolean(data.is_rematch),
    };
    this.#takeResults(data.battle_result);
    return this.connect('Reenter', {isRecovery: true});
  }
  #takeResults({my_battle_result: own, opponent_battle_result: others}) {
    this.room.results = [own, others].map(
      (all) =>
        Object.values(all)
          .flat()
          .filter((one) => one.battle_result === 1).length,
    );
  }
  async connect(hello, said) {
    const {room} = this;
    if (!(await this.open(room.id))) return hello === 'Reenter' ? this.title('no line') : this.leave('no line');
    if (hello === 'Reenter' && !said.isRecovery) {
      const {code, data} = await this.ask(
        `${this.world.isMatch ? 'gathering_room' : 'open_room'}/initialize_room_battle`,
        {room_id: room.id},
      );
      if (code !== 1) return this.goHome('the room is gone');
      this.#takeResults(data);
      if (data.is_settled) return this.leave('it is decided');
    }
    this.send(hello, said);
    if (!(await this.wait(() => room.isIn, GIVES_UP)))
      return said?.isRecovery ? this.title('no answer') : this.leave('no answer');
    return this.play(room);
  }

  // ---- in the room: one step after the other, each as soon as its button is there
  async play(room) {
    while (!room.begins) {
      await this.wait(() => false, 1);
      const {other, results} = room;
      if (!other || room.isReady) continue;
      if (results.some((wins) => wins >= SERIES)) {
        if (room.isOwner !== Boolean(room.isAsked) && !room.hasAsked) await this.askForNext(room);
      } else if (!room.hasEntered) {
        await this.think('choosing decks');
        if (room.other === other) await this.enterDecks(room);
      } else if (room.knowsDecks) {
        await this.think('a player is ready');
        if (room.other === other && room.knowsDecks) await this.getReady(room);
      }
    }
    return this.fight(room);
  }
  async askForNext(room) {
    room.hasAsked = true;
    if (room.isOwner) {
      room.isAsked = true;
    } else {
      await this.ask('open_room/initialize_room_battle_history', {is_deck_reset: 1});
      this.#beginSeries();
    }
    this.send('Rematch');
  }
  #beginSeries() {
    Object.assign(this.room, {results: [0, 0], hasEntered: false, isAsked: false, knowsDecks: false});
  }
  async enterDecks(room) {
    room.hasEntered = true;
    const {isMatch} = this.world;
    const {code} = await this.ask(isMatch ? 'gathering_room/deck_entry' : 'deck/deck_entry', {deck_no_list: [1, 2]});
    if (code !== 1) return void (room.hasEntered = false);
    this.send('DeckEntry');
    if (!isMatch) return; // In a match, the player may have left and come again.
    const {
      data: {my_battle_result: owners, opponent_battle_result: others},
    } = await this.ask('gathering_room/get_score', {room_id: room.id});
    this.#takeResults(
      room.isOwner
        ? {my_battle_result: owners, opponent_battle_result: others}
        : {my_battle_result: others, opponent_battle_result: owners},
    );
  }
  async getReady(room) {
    room.isReady = true;
    const path = this.world.isMatch ? 'gathering_room_battle/set_deck' : 'open_room_battle/set_deck';
    const {code} = await this.ask(path, {deck_no: 1 + room.results[0]});
    if (code !== 1) room.isReady = false;
    if (room.isReady) this.send('SetupComplete');
  }

  // ---- messages in the room
  RoomCreate() {
    this.room.isIn = true;
  }
  RoomEntry({oppoId: other}) {
    const {room} = this;
    if (!other) return void (room.isIn = true);
    if (room.isReady) this.send('SetupCancel');
    Object.assign(room, {other, isReady: false, knowsDecks: false, isTimeOut: false});
  }
  GatheringEntry(said) {
    this.RoomEntry(said);
  }
  TurnSelect() {
    this.room.isIn = true;
  }
  RecoveryRoom({userState}) {
    this.room.isIn = true;
    if (this.room.other && userState[this.room.other] === undefined) this.#isAlone();
  }
  #isAlone() {
    this.#beginSeries();
    Object.assign(this.room, {other: 0, isReady: false, hasAsked: false, isTimeOut: false});
    this.send('CheckGatheringRoom');
  }
  Leave({isSelf}) {
    if (!isSelf) this.#isAlone();
  }
  async Kick({isSelf, isForce}) {
    const {
      room,
      world: {isMatch},
    } = this;
    if (!isSelf) return this.goHome('sent out');
    const {data} = await this.ask(
      isMatch ? 'gathering_room/force_kick_room_for_tournament' : `open_room/${isForce ? 'force_' : ''}kick_room`,
    );
    if (data.room_result && this.room === room) this.#isAlone();
    else room.isTimeOut = false;
  }
  Release() {
    this.goHome('the room is closed');
  }
  ForceRelease() {
    this.goHome('the room is closed');
  }
  CheckGatheringRoom({resultCode}) {
    this.stop(`out of the match: ${resultCode}`);
  }
  SetupComplete({isSelf}) {
    if (isSelf && !this.room.isReady) this.send('SetupCancel');
  }
  SetupCancel({isSelf}) {
    if (isSelf) this.room.isReady = false;
  }
  DeckEntry() {
    this.room.knowsDecks = true;
  }
  Rematch() {
    const {room} = this;
    room.hasAsked = false;
    if (!room.isOwner) return void (room.isAsked = true);
    this.#beginSeries();
    return void this.ask('open_room/initialize_room_battle_history', {is_deck_reset: 1});
  }
  RoomReady() {
    this.room.begins = true;
  }

  // ---- the battle; the second one gives up
  async fight(room) {
    room.isIn = false;
    this.battle = {};
    const {battle, line} = this;
    await this.ask(`${this.world.isMatch ? 'gathering_room_battle' : 'open_room_battle'}/do_matching`, {deck_no: 1});
    this.send('InitRoomBattle');
    if (!(await this.wait(() => battle.id || battle.isOff, GIVES_UP)) || battle.isOff) return this.title('no battle');
    await this.wait(() => false, 3);
    this.send('Loaded');
    if (!(await this.wait(() => battle.hasBegun || battle.isOff, LOADED)) || battle.isOff)
      return this.title('no start');
    this.battles.push({id: battle.id, at: this.now});
    return this.finish(line, room);
  }
  Matched({bid}) {
    this.battle.id = bid;
  }
  InitBattle() {
    this.battle.isOff = true;
  }
  BattleStart() {
    this.battle.hasBegun = true;
  }
  JudgeResult({result}) {
    if (result && this.battle) this.battle.result = result;
  }
  async resume() {
    const {data} = await this.ask('battle/get_recovery_params');
    if (!data.playlist) return this.goBack();
    this.battle = {hasBegun: true};
    await this.open(String(data.roomId), {number: data.pubSeq1, heard: data.playSeq1});
    this.send('RecoveryStart');
    this.send('RecoveryEnd');
    return this.finish(this.line);
  }
  async finish(line, room) {
    const {battle} = this;
    await this.wait(() => battle.result, 5);
    if (!battle.result && this.place === 1) this.send('Retire');
    await this.wait(() => battle.result || this.now - line.heardAt > LOST);
    if (!battle.result) return this.title('no line in the battle');
    await this.ask(`${this.world.isMatch ? 'gathering_room_battle' : 'open_room_battle'}/finish`, {
      class_id: 1,
      total_turn: 1,
    });
    this.hangUp();
    await this.think('leaving the result');
    if (!room) return this.goBack();
    Object.assign(room, {begins: false, isReady: false});
    return this.connect('Reenter', {isRecovery: false});
  }
}

// ---- a whole walk
const act = (id, path, about) =>
  server.store.change(() => structuredClone(server.act(server.players.get(id), path, about)));
const newPhone = () =>
  server.store.change(() => {
    const device = server.players.signUp(randomUUID());
    server.players.newSession(device, server.players.get(device.viewer_id));
    return device.viewer_id;
  });
/** The match of both players in their tournament. */
const matchOf = ({gathering: id}) =>
  server.store.change(() => {
    const gathering = server.store.get('gathering', id);
    return gathering && structuredClone(gathering.bracket.matches[0]);
  });
function beginMatch(world, [owner, guest]) {
  act(owner, 'gathering/create', {
    gathering_type: 2,
    tournament_format: 1,
    is_reset: 0,
    join_member_limit: 2,
    is_master_joined: 1,
    deck_format: 1,
    battle_type: SERIES,
    watch_type: 2,
    battle_begin_timestamp: server.clock.now() + QUARTER,
    ...DECKS,
  });
  world.gathering = act(owner, 'gathering/info').data.gathering.id;
  act(guest, 'gathering/join', {gathering_id: world.gathering, ...DECKS});
  server.clock.move(QUARTER + 1);
  act(owner, 'gathering/info');
  world.began = server.clock.now();
}
/** Both are out, their match is decided, or they have played enough since the fault. */
function isOver({isMatch, fault, struck}, phones, match) {
  if (phones.every((phone) => phone.isOut || (phone.place && phones[0].isOut && !phone.steps))) return true;
  if (isMatch) return match().winner !== null && phones.every(({isOut, room}) => isOut || !room);
  if (fault && !(struck?.until < server.clock.now())) return false;
  const count = ({battles}) => battles.filter(({at}) => at > (struck?.until ?? 0)).length;
  return phones.every((phone) => count(phone) >= GAMES);
}
/** Restarts the server when the fault says so. */
async function restartServer(world, phones) {
  const {fault, struck} = world;
  const cut = () => phones.forEach((phone) => phone.cut());
  if (server.clock.now() >= struck?.until + fault?.restarts?.[world.restarts]) {
    world.restarts++;
    cut();
    await begin();
  }
  if (fault?.kind !== 'server' || struck || server.clock.now() < world.began + fault.at) return;
  cut();
  for (let i = 0; i < fault.times; i++) {
    await begin();
    server.clock.move(fault.seconds);
  }
  world.struck = {until: server.clock.now()};
}

/** Plays until it is over, and returns what has become of both players. */
export async function walk({isMatch = false, fault} = {}) {
  if (!server) await begin();
  const world = {isMatch, fault, restarts: 0, udid: randomUUID(), began: server.clock.now()};
  const ids = [newPhone(), newPhone()];
  if (isMatch) beginMatch(world, ids);
  const match = () => matchOf(world);
  const phones = ids.map((id, place) => new Player(world, id, place));
  phones[0].run(() => phones[0].start());
  const ends = server.clock.now() + LONGEST;
  for (
    let hasCome = false, second = 0;
    (++second % 10 || !isOver(world, phones, match)) && server.clock.now() < ends;
  ) {
    if (!hasCome && (isMatch || phones[0].room?.isIn)) {
      hasCome = true;
      phones[1].run(() => phones[1].start());
    }
    await restartServer(world, phones);
    server.clock.move(1);
    for (const phone of phones) phone.pass();
    await new Promise(setImmediate);
  }
  const {winner} = isMatch ? match() : {};
  const hasEnded = isOver(world, phones, match);
  for (const id of ids) act(id, 'open_room/leave_room'); // the server would go on checking the room
  return {
    hasStruck: Boolean(world.struck),
    isOver: hasEnded,
    winner: ids.indexOf(winner),
    seconds: Math.round(server.clock.now() - world.began),
    phones: phones.map(({steps, pauses, isOut, room}) => ({
      steps,
      pauses,
      isOut: Boolean(isOut),
      sees: Boolean(room?.other),
    })),
    story: phones.flatMap(({story}) => story).sort((a, b) => parseInt(a) - parseInt(b)),
  };
}
