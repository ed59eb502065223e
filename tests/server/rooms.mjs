// Private rooms with two devices, for tests.
import assert from 'node:assert/strict';

import {newPlayer, ONLY_FIRST_STAGE} from './device.mjs';
import {Line} from './line.mjs';
import {server, serveTests} from './one_server.mjs';

// A room whose players are away ends at midnight, so the tests begin just after that.
serveTests({}, async () => server.admin('POST', 'clock', {seconds: await untilMidnight(server)}));

export const RULES = {
  battle_type: 6,
  deck_format: 1,
  battle_rule: 1,
  two_pick_type: 0,
  can_friend_watch: 0,
  can_guild_watch: 0,
  is_guild_chat: 0,
};
export const TWO_WINS_WITH_BANS = 4;
export const HALL_OF_FAME = 31;
export const WINDFALL = 33;
export const untilMidnight = async (at) => {
  const [hours, minutes, seconds] = (await at.admin('GET', 'clock')).time.slice(-8).split(':').map(Number);
  return 86400 - seconds - 60 * (minutes + 60 * hours);
};
export const open = async (device, id) => {
  const line = await new Line(device.server, device, id).open();
  const hello = line.next('InitNetwork');
  line.say('InitNetwork');
  await hello;
  return line;
};
export const tell = async (line, uri, said, answer = uri, from = line) => {
  const told = from.next(answer);
  line.send(uri, said);
  return told;
};
export const twoInRoom = async (rules, at = server) => {
  const devices = [await newPlayer(at), await newPlayer(at)];
  const {data: made} = await devices[0].ask('open_room/create_room', {...RULES, ...rules});
  const owner = await open(devices[0], made.room_id);
  assert.equal((await tell(owner, 'RoomCreate')).resultCode, 1);
  const {data: found} = await devices[1].ask('open_room/enter_room', {room_id: made.room_id});
  assert.deepEqual(
    [found.result_reason, found.oppo_info.oppoId, found.battle_rule],
    [0, devices[0].viewerId, rules?.battle_rule ?? 1],
  );
  const visitor = await open(devices[1], made.room_id);
  const entered = owner.next('RoomEntry');
  assert.equal((await tell(visitor, 'RoomEntry', {isFriend: 0})).resultCode, 1);
  assert.equal((await entered).oppoId, devices[1].viewerId);
  return {id: made.room_id, devices, lines: [owner, visitor]};
};
export const ready = async (lines) => {
  const begins = lines.map((line) => line.next('RoomReady'));
  for (const line of lines) await tell(line, 'SetupComplete');
  await Promise.all(begins);
};
/** The battle is played on the lines of the room; the visitor gives up. */
export const fight = async ({devices, lines}) => {
  const stages = [ONLY_FIRST_STAGE, {excluded_field_id_list: [1], use_stage_select: 0}];
  for (const [i, device] of devices.entries()) {
    const {data: found} = await device.ask('open_room_battle/do_matching', {deck_no: 1, need_init: 0, ...stages[i]});
    assert.ok([3004, 3007].includes(found.matching_state));
    assert.ok(found.mission_parameter?.followers, 'the battle counts for missions, too');
  }
  const matched = lines.map((line) => line.next('Matched'));
  for (const line of lines) line.send('InitRoomBattle');
  const [{bid, selfInfo}] = await Promise.all(matched);
  assert.equal(selfInfo.fieldId, 1, 'the only stage that both want');
  const [begun, results] = ['BattleStart', 'JudgeResult'].map((uri) => lines.map((line) => line.next(uri)));
  for (const line of lines) line.send('Loaded');
  await Promise.all(begun);
  (await new Line(devices[1].server, devices[1], bid).open()).close(); // nobody plays there, so nothing is decided
  lines[1].send('Retire');
  assert.deepEqual(
    (await Promise.all(results)).map(({result}) => result),
    [105, 106],
  );
  for (const [i, device] of devices.entries()) {
    const {data} = await device.ask('open_room_battle/finish', {class_id: 1, total_turn: 1, battle_result: 1});
    assert.deepEqual([data.battle_result, data.get_class_experience], [1 - i, 0], 'as the game shows it');
  }
};
/** Both players enter their decks with these numbers, and see the opponent's. */
export const enterDecks = async ({devices, lines}, numbers) => {
  const told = lines.map((line) => line.next('DeckEntry'));
  for (const [i, device] of devices.entries()) {
    assert.equal((await device.ask('deck/deck_entry', {deck_no_list: numbers, deck_format: 1})).code, 1);
    lines[i].send('DeckEntry');
  }
  await Promise.all(told);
};
/** A new player in a guild of bots. */
export const ofGuild = async () => {
  const device = await newPlayer(server);
  const {
    members: [{viewer_id: of}],
  } = (await server.admin('GET', 'guilds')).find(({members}) => members.length < 20);
  await server.admin('POST', 'guild', {viewer_id: device.viewerId, of});
  return device;
};
/** Returns the room's visitor after so many seconds. */
export const visitorAfter = async (seconds, id) => {
  await server.admin('POST', 'clock', {seconds});
  return (await server.admin('GET', 'rooms')).find((room) => room.id === id).visitor;
};
