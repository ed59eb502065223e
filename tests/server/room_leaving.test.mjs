// Players who leave a room, are sent out, or delete their account.
import assert from 'node:assert/strict';
import {test} from 'node:test';

import {newPlayer} from './device.mjs';
import {server} from './one_server.mjs';
import {open, ready, RULES, tell, twoInRoom} from './rooms.mjs';

test('only the visitor who was told to leave is sent out, not the next one', async () => {
  const {
    id,
    devices: [owner, visitor],
    lines,
  } = await twoInRoom();
  const next = await newPlayer(server);
  const seated = async () => (await server.admin('GET', 'rooms')).find((room) => room.id === id).visitor;
  for (const [leaves, comes] of [
    [false, visitor],
    [true, visitor],
    [true, next],
  ]) {
    await tell(lines[0], 'Kick');
    if (leaves) await visitor.ask('open_room/leave_room');
    assert.equal((await comes.ask('open_room/enter_room', {room_id: id})).data.result_reason, 0);
    assert.equal((await owner.ask('open_room/kick_room')).data.room_result, 0);
    assert.equal(await seated(), comes.viewerId);
  }
  await tell(lines[0], 'Kick');
  assert.equal((await owner.ask('open_room/kick_room')).data.room_result, 1);
  assert.equal(await seated(), 0);
});

for (const [who, place] of [
  ['the visitor', 1],
  ['the owner', 0],
])
  test(`no battle begins with a visitor who was told to leave, until the program of ${who} is restarted`, async () => {
    const {id, devices, lines} = await twoInRoom();
    for (const device of devices) await device.ask('open_room_battle/set_deck', {deck_no: 1});
    await tell(lines[1], 'SetupComplete');
    await tell(lines[0], 'Kick');
    await tell(lines[0], 'SetupComplete'); // before the device has sent the request
    const battles = async () => (await server.admin('GET', 'rooms')).find((room) => room.id === id).battles;
    assert.equal(await battles(), 0);

    // The request never came. The player returns, and both play.
    await devices[place].ask('open_room/get_recovery_params');
    lines[place] = await open(devices[place], id);
    await tell(lines[place], 'Reenter', {isRecovery: true}, 'RecoveryRoom');
    await ready(lines);
    assert.equal(await battles(), 1);
  });

test('an owner who is alone after a restart has entered nothing for the next visitor', async () => {
  const {
    devices: [owner, visitor],
    lines: [line],
  } = await twoInRoom({battle_rule: 2});
  await visitor.ask('open_room/leave_room');
  await owner.ask('deck/deck_entry', {deck_no_list: [1, 2]}); // at the same moment
  line.send('Rematch');
  await tell(line, 'SetupComplete');
  const {
    data: {is_rematch: isAsked, selfDeck: decks},
  } = await owner.ask('open_room/get_recovery_params');
  assert.deepEqual([isAsked, decks], [0, undefined]);
});

for (const [uri, path] of [
  ['Kick', 'kick_room'],
  ['Release', 'close_room'],
])
  test(`a visitor who is on the way back hears that it is too late: ${uri}`, async () => {
    const {
      id,
      devices: [owner, visitor],
      lines,
    } = await twoInRoom();
    lines[1].close();
    assert.equal((await visitor.ask('open_room/get_recovery_params')).data.result_reason, 0);
    await tell(lines[0], uri);
    await owner.ask(`open_room/${path}`);
    const back = await open(visitor, id);
    const isTold = back.next(uri);
    back.send('Reenter', {isRecovery: true});
    await server.admin('POST', 'clock', {seconds: 3});
    await isTold;
    for (const line of [lines[0], back]) line.close();
  });

test('a player who deletes the account leaves the room, and invitations to it end', async () => {
  for (const place of [0, 1]) {
    const {devices, lines} = await twoInRoom();
    const told = lines[1 - place].next(['Release', 'Leave'][place]);
    await devices[place].ask('account/delete_user_data');
    await told;
    const rooms = (await server.admin('GET', 'rooms')).filter(({people}) =>
      devices.some(({viewerId}) => people[viewerId]),
    );
    assert.deepEqual(
      rooms.map(({visitor}) => visitor),
      place ? [0] : [],
    );
    for (const line of lines) line.close();
  }
  const [owner, friend] = [await newPlayer(server), await newPlayer(server)];
  const {
    data: {room_id: id},
  } = await owner.ask('open_room/create_room', RULES);
  await server.admin('POST', 'friends', {viewer_ids: [owner.viewerId, friend.viewerId]});
  assert.equal(
    (await owner.ask('friend_battle/invite', {friend_viewer_id: friend.viewerId, room_type: 1, room_id: id})).code,
    1,
  );
  await friend.ask('account/delete_user_data');
  assert.equal((await server.admin('GET', 'rooms')).find((room) => room.id === id).invited, undefined);
});

test('a player can be removed from an old room without losing a battle elsewhere', async () => {
  const {
    id,
    devices: [gone, visitor],
    lines,
  } = await twoInRoom();
  for (const line of lines) line.close(); // both games go home by themselves
  await server.admin('POST', 'clock', {seconds: 200});
  const both = [gone, await newPlayer(server)];
  const {battle_id: battle} = await server.admin('POST', 'battle', {
    players: both.map(({viewerId}) => ({viewer_id: viewerId})),
  });
  const players = await Promise.all(both.map((device) => open(device, battle)));
  for (const [uri, answer] of [
    ['InitBattle', 'Matched'],
    ['Loaded', 'BattleStart'],
  ]) {
    const told = players.map((line) => line.next(answer));
    for (const line of players) line.send(uri);
    await Promise.all(told);
  }
  assert.equal((await visitor.ask('open_room/enter_room', {room_id: id})).data.result_reason, 0);
  await tell(await open(visitor, id), 'ForceRelease');
  assert.ok((await server.admin('GET', 'rooms')).every((room) => room.id !== id));
  assert.equal((await server.admin('GET', 'battles')).find((one) => one.battle_id === battle).results, undefined);
  for (const line of players) line.close();
});
