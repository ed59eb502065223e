import assert from 'node:assert/strict';
import {randomUUID} from 'node:crypto';
import {mkdtempSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {after, before, test} from 'node:test';

import {newPlayer, sessionOf} from './device.mjs';
import {root, start} from './harness.mjs';

const data = mkdtempSync(join(tmpdir(), 'server-'));
const account = randomUUID();
let server;
let device;
before(async () => {
  server = await start({data, keep: true});
  device = await newPlayer(server);
});
after(() => server.stop());

const soon = AbortSignal.timeout;
const store = async (call, more) =>
  (
    await fetch(`${server.url}store/${call}`, {
      method: 'POST',
      body: JSON.stringify({account, ...more}),
      signal: soon(400),
    })
  ).json();
const paymentOf = ({orderId, signature, originalJson}) => ({
  payment: {
    order_id: orderId,
    signature,
    original_receipt: Buffer.from(originalJson).toString('base64'),
    price: '160',
    currency_code: 'JPY',
  },
});
const finish = (purchase) => device.ask('payment/finish', paymentOf(purchase));
const crystals = async () =>
  (await device.ask('load/index', {card_master_hash: ''})).data.user_crystal_count.total_crystal;
const restart = async (subject) => {
  await server.kill();
  server = device.server = await start({data, keep: true, subject});
};

test('each paid order is credited once, whatever is interrupted', async () => {
  const products = {crystals_60: 60, crystals_250: 250};
  const old = await crystals();
  const may = async (work) => work().catch(() => undefined);
  const hold = async () => JSON.parse((await store('query', {products: []})).text).purchases;
  const settle = async (purchase) => {
    const answer = await may(() => finish(purchase));
    if (answer?.code === 1) await may(() => store('consume', {product: purchase.productId}));
  };
  for (let i = 0; i < 60; i++) {
    const product = Object.keys(products)[i % 2];
    const chance = Math.random();
    if (chance < 0.4)
      await server.admin('POST', 'faults', {
        match: ['store/purchase', 'payment/finish', 'store/consume'][i % 3],
        kind: 'drop',
      });
    if (chance > 0.9) await server.admin('POST', 'store', {answers: 'never'});
    const bought = await may(() => store('purchase', {product}));
    if (i % 15 === 14) await restart();
    if (bought?.message === 'PurchaseSucceeded') await settle(JSON.parse(bought.text));
    for (const left of (await may(hold)) ?? []) await settle(left);
  }
  await server.admin('POST', 'calm', {});
  await server.admin('DELETE', 'store');
  for (const left of await hold()) await settle(left);
  assert.deepEqual(await hold(), []);
  const orders = await server.admin('GET', 'store');
  const credited = await server.admin('GET', 'orders');
  assert.ok(orders.length > 20);
  assert.deepEqual(credited.map(({order}) => order).sort(), orders.map(({order}) => order).sort());
  assert.equal(
    (await crystals()) - old,
    orders.reduce((sum, {product}) => sum + products[product], 0),
  );
});

test("players can't get the purchases of others", async () => {
  const [own, other] = await Promise.all([newPlayer(server), newPlayer(server)]);
  const ask = async (call, {session}, more) => {
    const said = {account: String(own.viewerId), session: sessionOf(session), ...more};
    return fetch(`${server.url}store/${call}`, {method: 'POST', body: JSON.stringify(said)});
  };
  assert.equal((await (await ask('purchase', own, {product: 'crystals_60'})).json()).message, 'PurchaseSucceeded');
  for (const call of ['query', 'consume', 'purchase'])
    assert.equal((await ask(call, other, {product: 'crystals_60'})).status, 403);
  assert.equal(JSON.parse((await (await ask('query', own)).json()).text).purchases.length, 1);
});

test('only receipts of the store are credited, and only to one player', async () => {
  const purchase = JSON.parse((await store('purchase', {product: 'crystals_500'})).text);
  const old = await crystals();
  const dear = purchase.originalJson.replace('crystals_500', 'crystals_5000');
  for (const wrong of [{originalJson: dear}, {signature: ''}, {signature: 'AAAA'}, {orderId: 'SAMPLE.1'}])
    assert.equal((await finish({...purchase, ...wrong})).code, 308);
  const other = await newPlayer(server);
  assert.deepEqual([(await finish(purchase)).data.first_time, (await finish(purchase)).data.first_time], [true, false]);
  assert.equal((await other.ask('payment/finish', paymentOf(purchase))).code, 301);
  assert.equal(await crystals(), old + 500);
});

test('a free product of the store arrives once, as a gift', async () => {
  const gifts = async () => (await device.ask('gift/top', {page: 1})).data.present_list;
  const old = await gifts();
  await server.admin('POST', 'store_gift', {account});
  const purchase = JSON.parse((await store('query', {products: []})).text).purchases.find(
    ({productId: product}) => product === 'lantern.rew',
  );
  for (const isFirst of [true, false]) {
    const {
      first_time: told,
      google_reward_get_message: name,
      unread_present_count: count,
    } = (await finish(purchase)).data;
    assert.deepEqual([told, name, count], [isFirst, 'Two Pack Tickets', old.length + 1]);
    assert.equal((await gifts()).length, count);
  }
  await device.ask('gift/receive_gift', {present_id_array: (await gifts()).map((one) => one.present_id), state: 1});
  assert.equal(
    (await finish(purchase)).data.unread_present_count,
    0,
    'a repeated report must count the gifts that wait now',
  );
  await store('consume', {product: purchase.productId});
});

test('the store follows admin requests', async () => {
  const said = async (plan, call = 'purchase') => {
    await server.admin('POST', 'store', {call, ...plan});
    const {message, text} = await store(call, {product: 'crystals_60', products: []});
    return `${message} ${message === 'PurchaseFailed' ? JSON.parse(text).response : ''}`.trim();
  };
  assert.deepEqual(
    [
      await said({does: 'cancel'}),
      await said({does: 'refuse', response: 3}),
      await said({does: 'pending', seconds: 60}),
      await said({does: 'refuse'}, 'query'),
    ],
    [
      'PurchaseCancelled',
      'PurchaseFailed 3',
      'PurchaseFailed Received a pending purchase of SKU: crystals_60',
      'QueryInventoryFailed',
    ],
  );
  const held = async () =>
    JSON.parse((await store('query', {products: []})).text).purchases.map(({productId}) => productId);
  assert.ok(!(await held()).includes('crystals_60'));
  await server.admin('POST', 'clock', {seconds: 61});
  assert.ok((await held()).includes('crystals_60'));
});

test('the game limits what children can spend, and asks others before they spend much', async () => {
  const begin = async (who, product_id, more) =>
    (await who.ask('payment/start', {payment: {product_id, ...more}})).code;
  const ageOf = async (birth) => {
    const who = await newPlayer(server);
    assert.equal((await who.ask('account/update_birth', {birth: '209004'})).code, 2, 'this date is in the future');
    assert.equal((await who.ask('account/update_birth', {birth})).code, 1);
    return who;
  };
  const [child, grown] = [await ageOf(`${new Date().getFullYear() - 12}01`), await ageOf('199001')];
  for (const product_id of ['__proto__', 'constructor'])
    // manipulated requests must not affect other players
    await grown.ask('payment/cancel', {payment: {product_id}, error: {message: 'pending purchase'}});
  const all = ['crystals_60', 'crystals_2700', 'crystals_5000', 'nothing'];
  for (const [who, codes] of [
    [child, [1, 304, 304, 302]],
    [grown, [1, 1, 1, 302]],
  ])
    for (const [i, product] of all.entries()) assert.equal(await begin(who, product), codes[i]);
  // A delayed purchase counts toward a child's limit from the moment when the store confirms it. A purchase that was
  // only looked at never counts.
  const giveUp = (message) =>
    child.ask('payment/cancel', {payment: {product_id: 'crystals_1300'}, error: {message, time: Math.random()}});
  for (const product of ['crystals_moon', 'crystals_1300']) assert.equal(await begin(child, product), 1);
  await giveUp('Received a pending purchase of SKU: crystals_1300');
  assert.equal(await begin(child, 'crystals_moon'), 304);
  await giveUp('');
  assert.equal(await begin(child, 'crystals_moon'), 1);

  for (let i = 0; i < 2; i++) {
    assert.equal(
      (
        await grown.ask(
          'payment/finish',
          paymentOf(JSON.parse((await store('purchase', {product: 'crystals_5000'})).text)),
        )
      ).code,
      1,
    );
    await store('consume', {product: 'crystals_5000'});
  }
  assert.deepEqual([await begin(grown, 'crystals_60'), await begin(grown, 'crystals_60', {isalertagree: 1})], [329, 1]);
});

test("a late payment for an ended offer doesn't use up the next one", async () => {
  const product_id = 'crystals_moon';
  const buyer = await newPlayer(server);
  const left = async () => {
    const {special_crystal_info: offers} = (await buyer.ask('mypage/get_special_crystal_info', {time: Math.random()}))
      .data;
    return offers.find((one) => one.product_id === product_id)?.available_purchase_num;
  };
  const ways = {
    payment: async () => paymentOf(JSON.parse((await store('purchase', {product: product_id})).text)),
    payment_pc: () => ({product_id}),
  };
  for (const [path, pay] of Object.entries(ways)) {
    assert.equal(await left(), 1);
    assert.equal((await buyer.ask(`${path}/start`, {product_id, payment: {product_id}})).code, 1);
    await server.admin('POST', 'clock', {days: 30});
    assert.equal((await buyer.ask(`${path}/finish`, await pay())).code, 1);
    assert.equal(await left(), 1, path);
  }
});

test('points for purchases on computers are charged once', async () => {
  device = await newPlayer(server);
  const old = await crystals();
  const begin = async () => (await device.ask('payment_pc/start', {product_id: 'crystals_250'})).data.points;
  const before = await begin();
  for (let i = 0; i < 2; i++)
    assert.equal((await device.ask('payment_pc/finish', {product_id: 'crystals_250'})).code, 1);
  assert.deepEqual([(await crystals()) - old, before - (await begin())], [250, 610]);
  const {histories} = (await device.ask('item_acquire_history/info')).data;
  assert.deepEqual(
    histories.map((one) => [one.reward_type, one.reward_count]),
    [[2, 250]],
  );
});

test('paid points give their crystals, even if the server was killed before it stored that', async () => {
  const buy = (path) => device.ask(`payment_pc/${path}`, {product_id: 'crystals_500'});
  const old = await crystals();
  const {points, price} = (await buy('start')).data;
  await restart(join(root, 'tests/server/breaking_bank.mjs'));
  await assert.rejects(buy('finish'));
  await restart();
  for (let i = 0; i < 2; i++) assert.equal(await crystals(), old + 500);
  const told = async () => (await device.ask('mypage/index')).data.dmm_crystal_recheck_result;
  assert.match(await told(), /500/);
  assert.equal(await told(), undefined);
  assert.equal((await buy('start')).data.points, points - price);
});
