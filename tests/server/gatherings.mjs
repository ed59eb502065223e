// Gatherings and the matches of tournaments, for tests.
import assert from 'node:assert/strict';

import {newPlayer} from './device.mjs';
import {Line} from './line.mjs';
import {server, serveTests} from './one_server.mjs';

serveTests();

export const SINGLE = 1;
export const DOUBLE = 2;
export const BEFORE = 1;
export const ACTIVE = 2;
export const AFTER = 3;
export const CROSSOVER = 4;
export const QUARTER = 900;
export const serverTime = async (device) => (await device.ask('gathering/info')).headers.servertime;
export const deckList = (count) =>
  Object.fromEntries(Array.from({length: count}, (_, i) => [i, {deck_no: i + 1, deck_name: `Deck ${i + 1}`}]));
export const FREE_BATTLES = {
  gathering_type: 1,
  tournament_format: 0,
  join_member_limit: 8,
  is_master_joined: 1,
  deck_format: 1,
  battle_type: 1,
  watch_type: 2,
  battle_hours: 2,
  is_deck_entry: 0,
  deck_list: {},
};
export const tournamentRules = (more) => ({
  gathering_type: 2,
  tournament_format: SINGLE,
  is_reset: 0,
  join_member_limit: 8,
  is_master_joined: 1,
  deck_format: 1,
  battle_type: 1,
  watch_type: 2,
  deck_list: deckList(1),
  ...more,
});
export const createGathering = async (device, rule) =>
  device.ask('gathering/create', {...rule, battle_begin_timestamp: (await serverTime(device)) + QUARTER + 60});
export const makeGathering = async (rule) => {
  const device = await newPlayer(server);
  assert.equal((await createGathering(device, rule)).code, 1);
  return {device, id: (await device.ask('gathering/info')).data.gathering.id};
};
export const wait = (seconds) => server.admin('POST', 'clock', {seconds});
export const chatLog = async (device) =>
  (await device.ask('gathering_chat/messages', {start_message_id: 0, direction: 1, wait_interval: 3})).data;
/** Two players whose match begins now. */
export const beginMatch = async (more) => {
  const rule = tournamentRules({join_member_limit: 2, ...more});
  const {device: owner, id} = await makeGathering(rule);
  const guest = await newPlayer(server);
  assert.equal((await guest.ask('gathering/join', {gathering_id: id, deck_list: rule.deck_list})).code, 1);
  await wait(QUARTER + 61);
  return [owner, guest];
};
export const askForMatch = async (device) => (await device.ask('gathering_room/enter_room_for_tournament')).data;
export const enterMatchRoom = async (device, {room_id: room}) => {
  const line = await new Line(server, device, room).open();
  const hello = line.next('InitNetwork');
  line.say('InitNetwork');
  await hello;
  const told = line.next('GatheringEntry');
  line.send('GatheringEntry');
  assert.equal((await told).resultCode, 1);
  return line;
};
/** Begins the first game of a series, or only takes so many steps on the way to it. */
export const beginGame = async (devices, lines, steps) => {
  for (const [uri, answer, path, about] of [
    ['DeckEntry', 'DeckEntry', 'gathering_room/deck_entry', {deck_no_list: [1, 2]}],
    ['SetupComplete', 'RoomReady', 'gathering_room_battle/set_deck', {deck_no: 1}],
    ['InitRoomBattle', 'Matched'],
    ['Loaded', 'BattleStart'],
  ].slice(0, steps)) {
    const told = lines.map((line) => line.next(answer));
    for (const [i, device] of devices.entries()) {
      if (path) assert.equal((await device.ask(path, about)).code, 1);
      lines[i].send(uri);
    }
    await Promise.all(told);
  }
};
/** Two players in the room of their match, which is a series: [devices, lines]. */
export const inSeries = async () => {
  await wait(86400 - ((await serverTime(await newPlayer(server))) % 86400)); // at midnight, the room would be closed
  const devices = await beginMatch({battle_type: 2, deck_list: deckList(2)});
  const lines = [];
  for (const device of devices) lines.push(await enterMatchRoom(device, await askForMatch(device)));
  return [devices, lines];
};
