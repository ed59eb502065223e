import assert from 'node:assert/strict';
import {cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {after, before, test} from 'node:test';

import {chances, draw} from '../../server/base/odds.mjs';

import {newPlayer} from './device.mjs';
import {root, start} from './harness.mjs';
import {countOnce} from './once.mjs';

let server;
before(async () => {
  server = await start();
});
after(() => server.stop());
const GOODS = {2: 2, 3: 2, 5: 4, 7: 9, 8: 2, 9: 2, 12: 2}; // the goods that each way to pay uses
const LEADER = 10;
const bought = {parent_gacha_id: 10001, gacha_type: 1, pack_number: 2, exclude_card_ids: []};
const listOf = async (device) => (await device.ask('pack/info')).data.pack_config_list;
const worth = async (device) => {
  const {data} = await device.ask('load/index', {card_master_hash: ''});
  const items = Object.fromEntries(data.user_item_list.map(({item_id: id, number}) => [`4 ${id}`, number]));
  return {
    '2 0': data.user_crystal_count.total_crystal,
    '9 0': data.user_crystal_count.rupy,
    ...items,
    cards: data.user_card_list.reduce((sum, {number}) => sum + number, 0),
    leaders: data.user_leader_skin_list.length,
  };
};

/** The ways to pay for a pack that is offered. */
const waysOf = ({parent_gacha_id, child_gacha_info: ways}) => ways.map((way) => ({parent_gacha_id, ...way}));
/** Opens packs in one of these ways, and checks price, cards and rewards. */
const openAndCheck = async (
  device,
  {parent_gacha_id, gacha_id, type_detail: way, cost, item_id: item = 0, ...more},
) => {
  const {daily_free_gacha_count: free} = more;
  const packs = free ?? {3: 1, 5: 1, 8: 10, 9: 10, 12: 10}[way] ?? 2;
  const old = await worth(device);
  const request = {...bought, parent_gacha_id, gacha_id, pack_number: packs, class_id: 3};
  const {code, data} = await device.ask('pack/open', request);
  assert.equal(code, 1, `${parent_gacha_id} ${way}`);
  assert.equal(data.pack_list.length, packs * 8);
  for (let i = 7; i < data.pack_list.length; i += 8) assert.ok(data.pack_list[i].rarity > 1);
  const now = await worth(device);
  const paid = `${GOODS[way]} ${item}`;
  const given = data.rewards
    .filter((one) => `${one.reward_type} ${one.reward_detail_id}` === paid)
    .reduce((sum, one) => sum + one.reward_number, 0);
  if (!free) assert.equal(now[paid], old[paid] - cost * packs + given, `${parent_gacha_id} ${way}`);
  assert.equal(now.cards, old.cards + packs * 8);
  const leaders = data.rewards.filter((one) => one.reward_type === LEADER).length;
  assert.equal(now.leaders, old.leaders + leaders, 'the answer must list each new leader');
  return data.rewards;
};

test('each pack costs what it says, in each way to pay, and its cards are stored', async () => {
  const device = await newPlayer(server);
  const seen = new Set();
  const hasBadge = async () =>
    (await device.ask('practice/finish', {class_id: 1, is_win: 1, total_turn: 5})).data.shop_notification.card_pack;
  assert.equal(await hasBadge(), true, 'some packs are free');
  await server.admin('POST', 'give', {type: 2, number: 20000, viewer_id: device.viewerId});
  const hasTwin = async () => (await listOf(device)).some(({parent_gacha_id: id}) => id === 15007);
  assert.equal(await hasTwin(), false, 'the more expensive pack must wait until the player has opened this one');
  await device.ask('pack/open', {...bought, parent_gacha_id: 10007, gacha_id: 1000707});
  assert.equal(await hasTwin(), true);
  for (const pack of await listOf(device)) {
    for (const way of waysOf(pack)) {
      const rewards = await openAndCheck(device, way);
      if (pack.pack_category === 7)
        // a leader that the player already has is replaced by rupies
        assert.ok(rewards.some(({reward_type: type}) => [LEADER, 9].includes(type)));
      seen.add(pack.pack_category);
    }
  }
  assert.deepEqual([...seen].sort(), [0, 1, 2, 3, 4, 5, 6, 7]);
  assert.equal(await hasBadge(), false);
  // offers that can be bought once per day, or only once
  const single = (await listOf(device)).flatMap(waysOf).filter(({type_detail: way}) => [3, 10, 11].includes(way));
  for (const {parent_gacha_id, gacha_id, ...way} of single) {
    const promised = way.is_daily_single || way.purchase_limit_count || way.override_increase_gacha_point;
    assert.ok(!promised, 'offers that were used must not promise more points');
    const {code} = await device.ask('pack/open', {...bought, parent_gacha_id, gacha_id, pack_number: 1});
    assert.notEqual(code, 1);
  }
});

test("packs that aren't on sale or can't be paid are refused without any change", async () => {
  const device = await newPlayer(server);
  const old = await worth(device);
  for (const wrong of [
    {pack_number: 0},
    {pack_number: -1},
    {pack_number: 11},
    {pack_number: 1.5},
    {gacha_id: 5},
    {parent_gacha_id: 5},
    {parent_gacha_id: 'constructor'},
    {parent_gacha_id: 91001, gacha_id: 9100108, pack_number: 1},
    {gacha_id: 1000105, pack_number: 6},
    {parent_gacha_id: 92001, gacha_id: 9200112, pack_number: 10},
  ])
    assert.notEqual(
      (await device.ask('pack/open', {...bought, gacha_id: 1000102, ...wrong})).code,
      1,
      JSON.stringify(wrong),
    );
  assert.deepEqual(await worth(device), old);
});

test("before its release, a limited number of a set's packs is sold", async () => {
  const device = await newPlayer(server);
  await server.admin('POST', 'release', {days: 3});
  const info = async () => (await listOf(device)).find(({parent_gacha_id: id}) => id === 10007);
  assert.equal((await info()).is_pre_release, true);
  const buy = (way, number) =>
    device.ask('pack/open', {...bought, parent_gacha_id: 10007, gacha_id: 1000700 + way, pack_number: number});
  assert.deepEqual([(await buy(7, 10)).code, (await buy(7, 1)).code === 1, (await buy(2, 10)).code], [1, false, 1]);
  const {purchase_count: count, open_count_by_ticket_and_rupy: others} = (await info()).pre_release_gacha_info;
  assert.deepEqual([count, others], [20, 10]);
  const isLegendTicket = ({reward_detail_id: id}) => id === 90001;
  assert.ok(
    (await buy(2, 10)).data.rewards.some(isLegendTicket),
    'the early points are full, so a legendary ticket comes',
  );
  const load = async () => (await device.ask('load/index', {card_master_hash: ''})).data;
  assert.ok((await load()).rotation_card_set_id_list.every(({card_set_id: id}) => id !== 10007));
  // Packs with several sets are still sold, but without the new set's cards. A new player's first pack is one of them.
  await server.admin('POST', 'tutorial', {viewer_id: device.viewerId, step: 41});
  const {code, data: first} = await device.ask('tutorial/pack_open', {
    ...bought,
    parent_gacha_id: 90001,
    gacha_id: 9000105,
    pack_number: 1,
  });
  assert.equal(code, 1);
  assert.ok(first.pack_list.every(({card_id: id}) => !String(id).startsWith('107')));
  assert.ok((await (await server.get('vantrel/pages/rates?pack_id=90001&lang=Eng')).text()).includes('%'));
  const top = async () => (await device.ask('spot_card_exchange/top')).data;
  const lent = async () => (await top()).pre_relase_info.pre_release_spot_card_exchange_count;
  const {card_id, exchange_point} = (await top()).exchangeable_card_list
    .flatMap((sets) => sets[10007] ?? [])
    .find((one) => !one.exchange_status);
  await device.ask('spot_card_exchange/exchange', {card_id, exchange_point});
  assert.equal(await lent(), 1);
  await server.admin('POST', 'release');
  assert.equal((await info()).is_pre_release, false);
  assert.ok(!(await load()).pre_release_info);
  assert.equal(await lent(), 0, 'the next set must begin at zero');
});

test('when the content gets a new set, its packs are sold early by themselves, and only once', async (t) => {
  const content = mkdtempSync(join(tmpdir(), 'content-'));
  t.after(() => rmSync(content, {recursive: true, force: true}));
  const packed = join(root, 'build/content');
  for (const name of readdirSync(packed)) if (name !== 'api') symlinkSync(join(packed, name), join(content, name));
  cpSync(join(packed, 'api'), join(content, 'api'), {recursive: true});
  const newest = readFileSync(join(packed, 'api/cards.json'));
  const cards = JSON.parse(newest);
  const older = {...cards, sets: cards.sets.filter((set) => set !== 10007)};
  writeFileSync(join(content, 'api/cards.json'), JSON.stringify(older));

  let own = await start({content, keep: true});
  const device = await newPlayer(own);
  const restart = async () => {
    await own.stop();
    own = device.server = await start({data: own.data, keep: true});
    await device.signIn();
  };
  const isEarly = async () => (await device.ask('mypage/index', {time: Math.random()})).data.pre_release_status;
  const seen = [await isEarly()];
  writeFileSync(join(content, 'api/cards.json'), newest);
  await own.admin('POST', 'reload');
  await device.signIn();
  seen.push(await isEarly());
  await restart();
  seen.push(await isEarly());
  await own.admin('POST', 'clock', {days: 5});
  seen.push(await isEarly());
  await restart();
  seen.push(await isEarly());
  await own.stop();
  rmSync(own.data, {recursive: true, force: true});
  assert.deepEqual(seen, [0, 1, 1, 0, 0]);
});

test('packs follow the rates that players can read', async () => {
  const pool = [
    [1, 1],
    [2, 1],
    [3, 2],
    [4, 3],
    [5, 4],
    [6, 4],
  ].map(([id, rarity]) => ({id, rarity}));
  const packs = 4000;
  const count = {};
  for (let i = 0; i < packs; i++)
    draw(pool).forEach(({card_id: id}, place) => {
      count[`${place === 7} ${id}`] = (count[`${place === 7} ${id}`] ?? 0) + 1;
    });
  const places = chances(pool);
  for (const [isLast, place, n] of [
    [false, places[0], packs * 7],
    [true, places[7], packs],
  ]) {
    assert.ok(Math.abs(place.reduce((sum, [rate]) => sum + rate, 0) - 1) < 1e-9);
    for (const [rate, cards] of place)
      for (const {id} of cards) {
        const wanted = (rate / cards.length) * n;
        assert.ok(
          Math.abs((count[`${isLast} ${id}`] ?? 0) - wanted) < 6 * Math.sqrt(wanted),
          `card ${id}: ${count[`${isLast} ${id}`]} of ${wanted}`,
        );
      }
  }
  const page = await (await server.get('vantrel/pages/rates?pack_id=10007&lang=Eng')).text();
  assert.ok(
    // one of nine legendary cards, which together are 2% of the first cards
    page.includes('The One Who Answers') && page.includes('0.222%'),
  );
  // A pack for a chosen class contains no cards of other classes.
  const readOf = async (query = '') =>
    (await server.get(`vantrel/pages/rates?pack_id=92001&pack_category=5&lang=Eng${query}`)).text();
  assert.equal([...(await readOf()).matchAll(/pack_id=92001&class_id=\d/g)].length, 8);
  const pages = [await readOf('&class_id=2'), await readOf('&class_id=3')];
  const ofEach = ['Captain with One Map', 'Archivist Maelin'];
  assert.deepEqual(
    pages.map((one) => ofEach.map((name) => one.includes(name))),
    [
      [true, false],
      [false, true],
    ],
  );
  assert.doesNotMatch(pages[0], /<td>\d{9}/, 'the page must show names instead of IDs');
});

test('each ticket for a legendary card gives one, even if several are used at once', async () => {
  const device = await newPlayer(server);
  const legends = {parent_gacha_id: 90001, gacha_id: 9000105, pack_number: 3};
  await server.admin('POST', 'give', {type: 4, id: 90001, number: 2, viewer_id: device.viewerId});
  const {
    data: {pack_list: cards},
  } = await device.ask('pack/open', {...bought, ...legends});
  assert.deepEqual(
    [7, 15, 23].map((last) => cards[last].rarity),
    [4, 4, 4],
  );
  const page = await (await server.get('vantrel/pages/rates?pack_id=90001&lang=Eng')).text();
  assert.match(page, /The eighth card<.h2><table><tr><td><b>Legendary<.b><td><b>100%/);
});

test('each sale of ten packs gives its bonus, even if the player already has it', async () => {
  const device = await newPlayer(server);
  const EMBLEM = 7;
  const RUPY = 9;
  const ten = {parent_gacha_id: 91002, gacha_id: 9100208};
  for (const type of [EMBLEM, RUPY]) {
    const {
      gacha_purchase_reward: [{reward_list: promised}],
    } = (await listOf(device)).find(({parent_gacha_id: id}) => id === ten.parent_gacha_id);
    const {
      data: {rewards},
    } = await device.ask('pack/open', {...bought, ...ten, pack_number: 10, type});
    assert.deepEqual([promised[0].reward_type, rewards], [type, promised]);
    await server.admin('POST', 'clock', {days: 7});
  }
});

test('a pack with a guaranteed leader gives rupies if the player already has that leader', async () => {
  const device = await newPlayer(server);
  const RUPY = 9;
  const free = {parent_gacha_id: 94001, gacha_id: 9400111, pack_number: 1};
  await server.admin('POST', 'packs', {cards: [107141010]});
  for (const type of [LEADER, RUPY]) {
    const {
      data: {rewards},
    } = await device.ask('pack/open', {...bought, ...free, type});
    assert.deepEqual(
      rewards.map((one) => one.reward_type),
      [type],
    );
    await server.admin('POST', 'clock', {days: 7});
  }
  await server.admin('POST', 'packs', {});
});

test('packs are opened once', () =>
  countOnce(
    {
      'pack/open': {...bought, gacha_id: 1000107},
      'pack/exchange_gacha_point': {card_id: 107041010, parent_gacha_id: 10007, odds_gacha_id: 10007},
    },
    async (device) => {
      await device.server.admin('POST', 'packs', {cards: [101111010, 101241010, 101241011]});
      await device.server.admin('POST', 'give', {type: 9, number: 4000, viewer_id: device.viewerId});
      for (let i = 0; i < 4; i++)
        await device.ask('pack/open', {...bought, parent_gacha_id: 10007, gacha_id: 1000707, pack_number: 10});
    },
  ));
