// Two players and a friend without a device play tournaments, one after the other. In each match somebody's line is
// gone for two minutes. The match is played all the same, or won by the player who was there.
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';
import {Line} from './line.mjs';

const QUARTER = 900;
const FIRST = 0;
const RULES = {
  gathering_type: 2,
  tournament_format: 1,
  is_reset: 0,
  join_member_limit: 3,
  is_master_joined: 1,
  deck_format: 1,
  battle_type: 1,
  watch_type: 2,
  deck_list: {0: {deck_no: 1, deck_name: 'One'}},
};
let server;
let devices;
let friend;
before(async () => {
  server = await start();
  devices = [await newPlayer(server), await newPlayer(server)];
  ({viewer_id: friend} = await server.admin('POST', 'guest', {friend: devices[0].viewerId}));
});
after(() => server.stop());

const ask = async (device, path, about) => {
  const {code, data, headers} = await device.ask(path, about);
  assert.equal(code, 1, path);
  return {...data, now: headers.servertime};
};
/** Second by second, because bots act once a second. */
const pass = async (seconds) => {
  for (let i = 0; i < seconds; i++) await server.admin('POST', 'clock', {seconds: 1});
};
/** Breaks a player's line for a little more than two minutes. The others stay online. */
const loseLine = async (seats, gone) => {
  gone.line.close();
  for (let i = 0; i < 4; i++) {
    await server.admin('POST', 'clock', {seconds: 33});
    await Promise.all(seats.filter((seat) => seat !== gone).map(({line}) => line.next('Ridizur')));
  }
  await gone.line.open();
  for (let i = 0; i < 2; i++) await gone.line.next('Ridizur'); // signs of life
  for (const {line} of seats) assert.notEqual((await line.next('Ridizur')).ocs, 'TIMEOUT', 'the player is there');
};
const open = async (seat, room, ...hello) => {
  seat.line = await new Line(server, seat.device, room).open();
  const told = seat.line.next('InitNetwork');
  seat.line.say('InitNetwork');
  await told;
  seat.line.send(...hello);
};
/** All players send this message. Returns the answer that each of them gets. */
const all = async (seats, uri, answer, said) => {
  const told = Promise.all(seats.map(({line}) => line.next(answer)));
  for (const {line} of seats) line.send(uri, said);
  await pass(8);
  return told;
};

/** Plays a match. seats: [{device}], without bots; the first player owns the room. Returns who should win. */
async function play(seats, {isSeries, isInBattle}) {
  for (const seat of seats) {
    const {room_id: room} = await ask(seat.device, 'gathering_room/enter_room_for_tournament');
    await open(seat, room, 'GatheringEntry');
  }
  await pass(8);
  const [owner, other] = seats;
  let winner = seats.at(-1);
  if (!isInBattle) await loseLine(seats, winner);
  if (isSeries) {
    for (const {device} of seats) await ask(device, 'gathering_room/deck_entry', {deck_no_list: [1, 2]});
    await all(seats, 'DeckEntry', 'DeckEntry');
  }
  for (let game = 1; ; game++) {
    for (const {device} of seats) await ask(device, 'gathering_room_battle/set_deck', {deck_no: game});
    await all(seats, 'SetupComplete', 'RoomReady');
    for (const {line} of seats) line.send('InitRoomBattle');
    await all(seats, 'Loaded', 'BattleStart');
    const ends = Promise.all(seats.map(({line}) => line.next('JudgeResult')));
    for (const {line} of seats) line.send('Swap', {idxList: []});
    if (isInBattle) {
      const isOnTurn = ({line}) => line.heard.some(({uri, turnState}) => uri === 'Matched' && turnState === FIRST);
      winner = seats.find((seat) => !isOnTurn(seat));
      await loseLine(seats, seats.find(isOnTurn));
    } else if (other) {
      owner.line.send('Retire');
    }
    await pass(20);
    await ends;
    for (const seat of seats) {
      const room = seat.line.battleId;
      seat.line.close();
      if ((await ask(seat.device, 'gathering_room/initialize_room_battle', {room_id: room})).is_settled) {
        for (const {device} of seats) await ask(device, 'gathering_room/leave_room_for_tournament');
        return winner.device.viewerId;
      }
      await open(seat, room, 'Reenter', {isRecovery: false});
    }
  }
}

const found = async (rule) => {
  const [owner] = devices;
  const {now} = await ask(owner, 'gathering/info');
  await ask(owner, 'gathering/create', {...rule, battle_begin_timestamp: now + QUARTER + 60});
  await server.admin('POST', 'gathering', {of: owner.viewerId, quiet: true});
  await ask(owner, 'gathering/send_invite', {target_viewer_id: String(friend)});
  return (await ask(owner, 'gathering/info')).gathering.id;
};
const begin = () => server.admin('POST', 'clock', {seconds: QUARTER + 61});
const stateOf = async (wanted) => (await server.admin('GET', 'gatherings')).find(({id}) => id === wanted);

const SERIES = {battle_type: 2, deck_list: {...RULES.deck_list, 1: {deck_no: 2, deck_name: 'Two'}}};
for (const [name, more] of [
  ['', {}],
  [' in series', SERIES],
  [' with a second chance', {tournament_format: 2}],
])
  test(`a tournament${name} is played, though lines are gone for two minutes`, async () => {
    const rule = {...RULES, ...more};
    const isSeries = more === SERIES;
    const id = await found(rule);
    await ask(devices[1], 'gathering/join', {gathering_id: id, deck_list: rule.deck_list});
    await begin();
    for (let count = 0; ; count++) {
      const {
        bracket: {matches},
        isOver,
      } = await stateOf(id);
      if (isOver) break;
      const {id: match, players} = matches.find(({players: both, winner}) => winner === null && both.every(Boolean));
      const seats = devices.filter(({viewerId}) => players.includes(viewerId)).map((device) => ({device}));
      const winner = await play(seats, {isSeries, isInBattle: !isSeries && seats.length === 2 && count % 2 === 1});
      assert.equal((await stateOf(id)).bracket.matches[match - 1].winner, winner);
    }
    await ask(devices[0], 'gathering/interrupt');
  });

test('a bot comes to its next match, though the loser never leaves the last one', async () => {
  let id;
  let first;
  do {
    if (id) await ask(devices[0], 'gathering/interrupt');
    id = await found(RULES);
    await ask(devices[1], 'gathering/join', {gathering_id: id, deck_list: RULES.deck_list});
    await begin();
    const {
      bracket: {matches},
    } = await stateOf(id);
    first = matches.find(({players, winner}) => winner === null && players.every(Boolean));
  } while (!first.players.includes(friend));
  const enter = async (seat) => {
    const {room_id: room} = await ask(seat.device, 'gathering_room/enter_room_for_tournament');
    await open(seat, room, 'GatheringEntry');
    await pass(8);
  };
  const plays = ({viewerId}) => first.players.includes(viewerId);
  const loser = {device: devices.find(plays)};
  await enter(loser);
  await ask(loser.device, 'gathering_room_battle/set_deck', {deck_no: 1});
  await all([loser], 'SetupComplete', 'RoomReady');
  loser.line.send('InitRoomBattle');
  await all([loser], 'Loaded', 'BattleStart');
  const ends = loser.line.next('JudgeResult');
  loser.line.send('Retire');
  await ends;
  loser.line.close();
  const next = {device: devices.find((device) => !plays(device))};
  await enter(next);
  const room = (await server.admin('GET', 'rooms')).find((one) => one.id === next.line.battleId);
  assert.equal(room.visitor, friend);
  next.line.close();
  await ask(devices[0], 'gathering/interrupt');
});

test('a player who comes to a match and leaves for good loses it', async () => {
  const id = await found({...RULES, join_member_limit: 2});
  const seat = {device: devices[0]};
  await begin();
  await open(seat, (await ask(seat.device, 'gathering_room/enter_room_for_tournament')).room_id, 'GatheringEntry');
  await pass(8);
  seat.line.close();
  await pass(20);
  await server.admin('POST', 'clock', {seconds: 600});
  const {players, winner} = (await stateOf(id)).bracket.matches[0];
  assert.equal(
    winner,
    players.find((player) => player !== seat.device.viewerId),
  );
});
