// A battle in which one line breaks: at each message of either player in turn, for a short while or a long one. The
// battle server and its seats are the real ones. The referee says what is written down here, and the devices do what
// the game's do when nothing comes: they repeat, complain and give up by the same clocks (src/battle/online/limits).
import assert from 'node:assert/strict';
import {test} from 'node:test';

import {Battle} from '../../server/battle/battle.mjs';
import {Lines} from '../../server/realtime/lines.mjs';
import {read, write} from '../../server/realtime/wire.mjs';

import {PhoneLine} from './phone_line.mjs';

const STEP = 0.5;
const LONGEST = 900; // seconds
const CLAIMS = {
  // seconds, and what the device claims then; isGuarded: not while its own line is broken
  opponentsTurnBegins: {seconds: 75, log: 400, isGuarded: true},
  opponentsTurnEnds: {seconds: 125, log: 500, isGuarded: true},
  firstCards: {seconds: 95, log: 601},
  ownTurnBegins: {seconds: 75, log: 401, isDecided: true},
  ownTurnEnds: {seconds: 125, log: 501, isGuarded: true, isDecided: true},
  goesOn: {seconds: 95, log: 700},
  askAgain: {seconds: 5, log: 200},
  finishes: {seconds: 128, log: 300},
};
const BROKEN = 10;
const DOUBTFUL = 65;
const LOST = 125; // seconds without a word from the server
const MATCHED = 30;
const LOADED = 25; // for which a device waits until a battle begins
const TURN = 90;
const OFF = 'off';
const SUMS = Object.fromEntries([1, 2, 3, 4, 5, 6].map((key) => [`key${key}`, '0']));
const BLOW = 3; // the turn whose move ends the battle

class Clock {
  speed = 1;
  #time = 0;
  #due = [];
  now() {
    return this.#time;
  }
  text() {
    return '';
  }
  after(seconds, work) {
    this.#due.push([this.#time + seconds, work]);
  }
  async pass() {
    this.#time += STEP;
    const due = this.#due.filter(([time]) => time <= this.#time);
    this.#due = this.#due.filter(([time]) => time > this.#time);
    for (const [, work] of due) work();
    await new Promise(setImmediate); // the battle answers one message after the other
  }
}

const referee = () => {
  let results = [0, 0];
  let next = 0;
  return {
    end() {},
    async ask({by, message: {uri, isBlow}}) {
      if (isBlow) results = by ? [102, 101] : [101, 102];
      if (uri === 'TurnEnd') next = 1 - by;
      return {results, next, seconds: TURN, battleCode: SUMS, draws: 0, tell: {isBlow}};
    },
  };
};

/** Breaks as the test asks: cut is {at, seconds, isHeard}, see Device. */
class BreakingLine extends PhoneLine {
  sendFirst() {
    const {cut} = this;
    const isCut = cut?.at === this.firstNumber - 1 && this.cutUntil === undefined;
    if (!isCut || cut.isHeard) super.sendFirst(!isCut);
    if (!isCut || !this.socket) return;
    this.cutUntil = this.now() + cut.seconds;
    this.close();
  }
}

class Device {
  said = []; // names of its numbered messages
  until = MATCHED; // when it gives up waiting for the battle
  #heardAt = 0;
  #claims = new Map(); // to the time from which they count
  #plan = []; // [time, work]: what its player does
  #turn = 0;

  /**
   * loads: seconds until it is ready; cut: {at, seconds, isHeard}: the line breaks at this numbered message, which the
   * server still gets, or not; or {from, seconds}: at that time.
   */
  constructor(clock, battle, by, loads, cut) {
    Object.assign(this, {clock, battle, by, loads, cut, seat: battle.seats[by]});
    this.line = new BreakingLine({viewerId: by + 1, now: () => clock.now(), hear: (message) => this.#hear(message)});
    this.line.cut = cut;
  }
  get #silence() {
    return this.clock.now() - this.#heardAt;
  }

  // ---- the line
  #send(uri, said) {
    this.said.push(uri);
    this.line.send(uri, said);
  }
  #claim(log) {
    this.line.say('JudgeResult', {log});
  }
  #hear(message) {
    if (message.uri === 'Ridizur') return this.#hearStatus(message);
    return this.told === undefined && this[message.uri]?.(message);
  }
  #hearStatus({ocs}) {
    if (this.#silence >= DOUBTFUL) this.#claim(302);
    this.#heardAt = this.clock.now();
    if (ocs === 'OFFLINE' && this.hasBegun) this.#claim(300);
  }

  // ---- time
  pass() {
    const now = this.clock.now();
    if (this.told !== undefined) return;
    const {cut, line} = this;
    if (cut?.from <= now && line.cutUntil === undefined) {
      line.cutUntil = now + cut.seconds;
      line.close();
    }
    const isReachable = !(line.cutUntil > now);
    if (this.hasGivenUp) return void (isReachable && this.#askAtHome());
    if (!line.socket && isReachable) line.connectToSeat(this.seat);
    if (!this.said.length) this.#send('InitBattle');
    if ((now + 2 * this.by) % 5 === 0) line.sendAlive();
    line.receive();
    const isHindered = this.#silence >= BROKEN && now - this.turnBegan < TURN;
    while (!isHindered && this.#plan[0]?.[0] <= now) this.#plan.shift()[1]();
    if (!this.hasBegun) return now >= this.until && this.#giveUp();
    for (const [name, since] of this.#claims) {
      const {seconds, log, isGuarded} = CLAIMS[name];
      if (now - since < seconds || (isGuarded && this.#silence >= BROKEN)) continue;
      this.#claims.delete(name);
      if (name === 'goesOn') this.#start('goesOn');
      this.#claim(name === 'firstCards' && this.said.includes('Swap') ? 600 : log);
    }
    if (this.#silence >= LOST) this.#giveUp();
  }
  #giveUp() {
    this.hasGivenUp = true;
    this.line.close();
  }
  /** The game's server tells how it ended; a battle that still runs is lost then. */
  #askAtHome() {
    if (this.battle.hasBegun && !this.battle.results) this.battle.Leave(this.by);
    this.told = this.battle.hasBegun ? this.battle.results[this.by] : OFF;
  }
  #start(...names) {
    for (const name of names) this.#claims.set(name, this.clock.now());
  }
  #stop(...names) {
    for (const name of names) {
      const {isDecided, seconds} = CLAIMS[name];
      if (!isDecided || this.clock.now() - this.#claims.get(name) < seconds) this.#claims.delete(name);
    }
  }
  #after(seconds, work) {
    this.#plan.push([this.clock.now() + seconds, work]);
  }
  #whenSent(work) {
    this.#after(STEP, () => (this.line.isAllSent ? this.#after(0.5, work) : this.#whenSent(work)));
  }

  // ---- the battle, as the server tells it
  Matched() {
    this.until = Infinity;
    this.battle.chat(this.seat, {uri: 'ChatStamp'}); // in a room, players may still greet each other
    this.#after(this.loads, () => {
      this.until = this.clock.now() + LOADED;
      this.#send('Loaded');
    });
  }
  InitBattle() {
    this.told = OFF;
  }
  BattleStart() {
    this.hasBegun = true;
    this.#start('firstCards', 'goesOn');
    this.#send('Deal');
  }
  Deal() {
    this.#after(5, () => this.#send('Swap', {idxList: []}));
  }
  Ready() {
    this.#stop('firstCards');
    if (this.by === this.battle.first) this.#beginTurn();
    else this.#start('opponentsTurnBegins');
  }
  #beginTurn() {
    this.turnBegan = this.clock.now();
    this.#turn++;
    this.#stop('ownTurnBegins', 'opponentsTurnBegins');
    this.#start('ownTurnEnds', 'goesOn');
    this.#send('TurnStart');
    const isBlow = this.#turn === BLOW;
    this.#after(5, () => {
      this.#send('PlayActions', {isBlow});
      if (!isBlow) return this.#after(5, () => this.#endTurn());
      this.#finish();
      return this.#whenSent(() => this.#send('TurnEndFinal', {battleCode: SUMS}));
    });
  }
  #endTurn() {
    this.#send('TurnEndActions');
    this.#whenSent(() => {
      this.#send('TurnEnd', {battleCode: SUMS});
      this.#stop('ownTurnEnds');
      this.#start('opponentsTurnBegins', 'goesOn');
    });
  }
  TurnStart() {
    this.#stop('opponentsTurnBegins', 'ownTurnEnds');
    this.#start('opponentsTurnEnds', 'goesOn');
    this.#send('Echo');
  }
  PlayActions({isBlow}) {
    this.#start('goesOn');
    this.#send('Echo');
    if (isBlow) this.#finish();
  }
  TurnEndActions() {
    this.#start('ownTurnBegins', 'goesOn');
  }
  TurnEnd() {
    this.#stop('opponentsTurnEnds');
    this.#start('ownTurnBegins', 'goesOn');
    this.#send('Judge', {battleCode: SUMS});
  }
  TurnEndFinal() {
    this.#send('Judge', {battleCode: SUMS});
  }
  Judge() {
    if (this.isOver) return this.#claim(100);
    return this.#beginTurn();
  }
  #finish() {
    this.isOver = true;
    this.#claims.clear();
    this.#start('finishes');
  }
  JudgeResult({result}) {
    if (result) this.told = result;
    else this.#start('askAgain');
  }
}

/** cuts, loads: of both devices, see Device. */
function begin(cuts, loads) {
  const clock = new Clock();
  const lines = new Lines({clock, store: {change: (work) => work(), whenKept: (work) => work(true)}});
  const take = (uri) => [uri, (seat, said) => seat.battle.take(seat, uri, said)];
  Object.assign(lines, {
    faults: {take() {}},
    messages: Object.fromEntries(
      [
        'InitBattle',
        'Loaded',
        'Deal',
        'Swap',
        'TurnStart',
        'PlayActions',
        'TurnEndActions',
        'TurnEnd',
        'TurnEndFinal',
        'Judge',
        'JudgeResult',
        'Echo',
      ].map(take),
    ),
  });
  const players = [1, 2].map((viewerId) => ({viewerId, cards: Array.from({length: 40}, () => 1), info: {}}));
  const battle = new Battle({
    id: '1',
    players,
    first: 0,
    clock,
    lines,
    referees: {find: () => true, begin: referee},
    onEnd() {},
  });
  const devices = [0, 1].map((i) => new Device(clock, battle, i, loads[i], cuts[i]));
  const pass = async () => {
    await clock.pass();
    for (const device of devices) device.pass();
  };
  return {battle, clock, devices, pass};
}
/** Plays a battle to its end. by: whose line breaks; by default both, at once or as two cuts say. */
async function play(by, cut, loads = [3, 3]) {
  const cuts = Array.isArray(cut) ? cut : [0, 1].map((i) => (i === (by ?? i) ? cut : undefined));
  const {battle, clock, devices, pass} = begin(cuts, loads);
  while (devices.some(({told}) => told === undefined) && clock.now() < LONGEST) await pass();
  return {told: devices.map(({told}) => told), said: devices.map(({said}) => said), battle};
}

test('a broken line never costs the battle of the opponent, or of a player who never heard of the beginning', async () => {
  const {told: byTheRules, said} = await play();
  assert.deepEqual(byTheRules, [101, 102]);
  const wrong = [];
  const cut = async (by, uri, how) => {
    const {
      told,
      said: {[by]: answers},
      battle: {hasBegun, results, standing},
    } = await play(by, how);
    const isCalledOff = !hasBegun && told.every((one) => one === OFF);
    const isDecided = standing[0] !== 0;
    const hasWon = !isDecided && told[1 - by] > 200 && told[1 - by] % 2 === 1;
    const hasAnswered = answers.slice(0, how.at - 1 + how.isHeard).includes('Deal');
    const isFair = hasAnswered ? hasWon : String(told) === '1,1';
    const isRight = String(told) === String(byTheRules) || (how.seconds > 10 && (isCalledOff || isFair));
    if (!isRight || (hasBegun && String(told) !== String(results)))
      wrong.push(`player ${by + 1}, ${uri}, ${JSON.stringify(how)}: ${told}`);
  };
  for (const by of [0, 1])
    for (const [i, uri] of said[by].entries())
      for (const seconds of [10, 80, 200])
        for (const isHeard of [false, true]) await cut(by, uri, {at: i + 1, seconds, isHeard});
  assert.deepEqual(wrong, []);
});

test('nobody wins if both lines break together, or nearly so', async () => {
  for (const earlier of [0, 13])
    for (const seconds of [10, 90, 107, 115, 130, 200])
      for (let from = 5; from < 60; from += 1.5) {
        const {told} = await play(undefined, [
          {from, seconds: earlier + seconds},
          {from: from + earlier, seconds},
        ]);
        const when = `after ${from} s, for ${seconds} s, one ${earlier} s earlier`;
        assert.equal(String(told), seconds < 113 ? '101,102' : '1,1', when);
      }
});

test('a loser who leaves keeps the winner waiting only for a moment', async () => {
  const endOf = ({battle: {history}}) => history.messages.at(-1).time / 1000;
  const usual = endOf(await play());
  for (const earlier of [1, 3, 5]) {
    const left = await play(1, {from: usual - earlier, seconds: 200});
    assert.equal(String(left.told), '101,102');
    assert.ok(endOf(left) < usual + 30, `${endOf(left) - usual} s`);
    assert.equal(left.battle.seats[1].status, 'OFFLINE', 'a room does not wait for the loser either');
  }
});

test('missed messages come in portions that devices accept', () => {
  const clock = new Clock();
  const told = [];
  const handlers = {};
  const seat = new Lines({clock, store: {change: (work) => work(), whenKept: (work) => work(true)}}).seat('1', {
    viewerId: 1,
  });
  Object.assign(seat.lines, {faults: {take() {}}, messages: {}});
  for (let i = 0; i < 40; i++) seat.send({uri: 'PlayActions', value: 'é'.repeat(i % 9 ? 10 : 40000)});
  clock.now = () => 10;
  seat.take({
    on: (event, work) => {
      handlers[event] = work;
    },
    emit: (_, bytes) => told.push(bytes),
  });
  for (let heard = 0; heard < 40;) {
    handlers.alive(write({currentSeq: heard}));
    const {resume} = read(told.at(-1));
    assert.equal(resume[0].playSeq, heard + 1);
    heard = resume.at(-1).playSeq;
  }
  assert.ok(told.every((bytes) => bytes.length < 1 << 18));
});

test('messages with half characters are refused, because no witness could read them', () => {
  assert.deepEqual(read(write({'😀': ['😀']})), {'😀': ['😀']});
  for (const half of ['\ud83d', '\ude00'])
    for (const message of [{[half]: 1}, {list: [{text: `a${half}`}]}]) assert.throws(() => read(write(message)));
});

test('a battle that waits for a broken line begins as soon as the line is open again', async () => {
  const {battle, clock, pass} = begin([{from: 3, seconds: 8}, undefined], [1, 6]);
  while (!battle.hasBegun) await pass();
  assert.equal(clock.now(), 3 + 8);
});

test('a battle ends if both players are gone before it begins', async () => {
  for (const from of [0, 5]) {
    const cut = {from, seconds: Infinity};
    const {battle, clock, pass} = begin([cut, cut], [8, 8]);
    while (clock.now() < 130 + from) await pass();
    assert.ok(battle.results, `both lines broke after ${from} s`);
  }
});

test('no battle begins without a player who has waited too long for a slow device', async () => {
  for (const seconds of [0, 2, 10]) {
    for (let slow = 5; slow < 45; slow += 2) {
      const {told} = await play(0, seconds ? {at: 2, seconds, isHeard: false} : undefined, [3, slow]);
      const isRight = told[0] === OFF ? slow > 24 && told[1] === OFF : String(told) === '101,102';
      assert.ok(isRight, `ready after ${slow} s, the other one cut off for ${seconds} s: ${told}`);
    }
  }
});
