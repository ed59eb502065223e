import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {newPlayer, owned} from './device.mjs';
import {start} from './harness.mjs';
import {countOnce} from './once.mjs';

let server;
before(async () => {
  server = await start();
});
after(() => server.stop());
/** A player who can afford everything. */
async function richOne() {
  const device = await newPlayer(server);
  for (const what of [{type: 2}, {type: 9}, {type: 12}, {type: 4, id: 1000}, {type: 4, id: 70001}])
    await server.admin('POST', 'give', {number: 9000, ...what, viewer_id: device.viewerId});
  return device;
}
const WAYS = [['free'], ['crystal', '2 0'], ['rupy', '9 0'], ['ticket']];
/** Buys a product in each way that it offers, each time as a new player. Only the price may be taken. */
async function buyInEveryWay(name, path, parameters, price, ticket) {
  const isFree = price.crystal === 0 && price.rupy === 0;
  const offered = WAYS.flatMap(([way, money = `4 ${ticket}`], i) =>
    (way === 'free' ? isFree : price[way] > 0) ? [[i, money, price[way] ?? 0]] : [],
  );
  assert.ok(offered.length, name);
  assert.ok(!(price.crystal && price.ticket), `${name}: the game takes no tickets for what costs crystals`);
  for (let way = 0; way < WAYS.length; way++) {
    const device = await richOne();
    const old = await owned(device);
    const {code} = await device.ask(path, {...parameters, sales_type: way});
    const now = await owned(device);
    const [, money, cost] = offered.find(([one]) => one === way) ?? [];
    if (!money) {
      assert.notEqual(code, 1, `${name} for ${WAYS[way][0]}`);
      assert.deepEqual(now, old);
      continue;
    }
    assert.equal(code, 1, `${name} for ${WAYS[way][0]}`);
    const less = Object.keys(old).filter((key) => (now[key] ?? 0) < old[key]);
    assert.deepEqual(less, cost ? [money] : [], name);
    if (cost) assert.equal(old[money] - now[money], cost);
    assert.ok(
      Object.keys(now).some((key) => now[key] > (old[key] ?? 0)),
      `${name} gives something`,
    );
    assert.notEqual((await device.ask(path, {...parameters, sales_type: 0})).code, 1, `${name} again`);
  }
}

test('leaders, sleeves and decks cost what they say, in every way', async () => {
  const device = await richOne();
  const ask = async (path) => (await device.ask(path)).data;
  for (const series of await ask('leader_skin/products')) {
    const {
      set_price_crystal: crystal,
      set_price_rupy: rupy,
      set_price_ticket: ticket,
      ticket_id: id,
    } = series.set_prices;
    if (series.set_sales_status === 1)
      await buyInEveryWay(
        `set ${series.series_id}`,
        'leader_skin/buy_set',
        {series_id: series.series_id},
        {crystal, rupy, ticket},
        id,
      );
    for (const {product_id: product, sale} of series.products)
      await buyInEveryWay(
        `leader ${product}`,
        'leader_skin/buy',
        {product_id: product},
        {crystal: sale.single_price_crystal, rupy: sale.single_price_rupy, ticket: sale.single_price_ticket},
        sale.item_id,
      );
  }
  for (const series of (await ask('sleeve/info')).sleeve_list)
    for (const {product_id: product, price_crystal: crystal, price_rupy: rupy} of series.product_info)
      await buyInEveryWay(
        `sleeve ${product}`,
        'sleeve/buy',
        {series_id: series.series_id, product_id: product},
        {crystal, rupy},
      );
  for (const series of await ask('build_deck/info'))
    for (const {
      product_id: product,
      price_crystal: crystal,
      price_rupy: rupy,
      price_ticket: ticket,
      ticket_id: id,
    } of series.products)
      await buyInEveryWay(`deck ${product}`, 'build_deck/buy', {product_id: product}, {crystal, rupy, ticket}, id);
});

test('nothing is sold that all players have from the beginning', async () => {
  const device = await newPlayer(server);
  const old = await owned(device);
  const ask = async (path) => (await device.ask(path)).data;
  const all = [
    ...(await ask('leader_skin/products')),
    ...(await ask('sleeve/info')).sleeve_list.map((one) => one.product_info),
    ...(await ask('build_deck/info')),
  ].flatMap((one) => one.products ?? one);
  const had = all
    .flatMap(({rewards}) => rewards)
    .filter(({reward_type: type, reward_detail_id: id}) => [6, 7, 10].includes(type) && old[`${type} ${id}`]);
  assert.deepEqual([all.length > 20, had], [true, []]);
});

test('completing a series gives its reward once', async () => {
  const device = await richOne();
  const status = async () =>
    (await device.ask('leader_skin/products')).data.find(({series_id: id}) => id === 3).rewards.status;
  for (const product_id of [301, 302])
    assert.equal((await device.ask('leader_skin/buy', {product_id, sales_type: 1})).code, 1);
  assert.equal(await status(), 1);
  const old = await owned(device);
  const codes = [];
  for (let i = 0; i < 2; i++)
    codes.push((await device.ask('leader_skin/buy_set_item', {series_id: 3, sales_type: 0})).code === 1);
  assert.deepEqual(
    [codes, await status(), (await owned(device))['6 3000016'], old['6 3000016']],
    [[true, false], 2, 1, undefined],
  );
});

test("a player who owns one of a set's two leaders only pays for the other one", async () => {
  const device = await richOne();
  const CRYSTALS = 1;
  const priceOf = async () => {
    const all = (await device.ask('leader_skin/products')).data;
    const {set_prices: set} = all.find((one) => one.series_id === 3);
    return [set.set_price_crystal, set.set_price_rupy];
  };
  assert.deepEqual(await priceOf(), [800, 7000]);
  await device.ask('leader_skin/buy', {product_id: 302, sales_type: CRYSTALS});
  assert.deepEqual(await priceOf(), [500, 4000]);
  const old = await owned(device);
  assert.equal((await device.ask('leader_skin/buy_set', {series_id: 3, sales_type: CRYSTALS})).code, 1);
  const now = await owned(device);
  assert.deepEqual([old['2 0'] - now['2 0'], now['6 3000016']], [500, 1]);
  assert.deepEqual(await priceOf(), [800, 7000]);
});

test("sleeves that the player already has can't be bought", async () => {
  const device = await richOne();
  const PAPER_FLEET = 501;
  // the deck includes these sleeves
  assert.equal((await device.ask('build_deck/buy', {product_id: 501, sales_type: 1})).code, 1);
  const old = await owned(device);
  assert.notEqual((await device.ask('sleeve/buy', {product_id: PAPER_FLEET, sales_type: 1})).code, 1);
  assert.deepEqual(await owned(device), old);
  const all = (await device.ask('sleeve/info')).data.sleeve_list.flatMap(({product_info: list}) => list);
  assert.deepEqual(
    all.filter(({is_purchased_product: isBought}) => isBought).map(({product_id: id}) => id),
    [PAPER_FLEET],
  );
});

test('a deck lists its bonus, even if the player already has it', async () => {
  const device = await richOne();
  const [SLEEVE, EMBLEM, RUPY] = [6, 7, 9];
  const FLEET = 501;
  const series = async () => (await device.ask('build_deck/info')).data;
  for (const {series_id: id, products, series_rewards: more} of await series()) {
    const promised = [...products.flatMap(({rewards}) => rewards), ...more.flatMap(({reward_list: list}) => list)]
      .filter(({reward_type: type}) => [SLEEVE, EMBLEM].includes(type))
      .map((one) => one.reward_detail_id);
    assert.equal(new Set(promised).size, promised.length, `series ${id} promises something twice`);
  }
  for (const product_id of [302, 501]) await device.ask('sleeve/buy', {product_id, sales_type: 1});
  const {rewards} = (await series()).flatMap(({products}) => products).find(({product_id: id}) => id === FLEET);
  const old = await owned(device);
  await device.ask('build_deck/buy', {product_id: FLEET, sales_type: 1});
  assert.deepEqual(
    rewards.map((one) => one.reward_type),
    [RUPY],
  );
  assert.equal((await owned(device))['9 0'] - old['9 0'], 2 * rewards[0].reward_number); // includes the series' reward
});

test('a series is new as long as something of it can be bought, and a pack until it is opened', async () => {
  const device = await richOne();
  const ask = async (path, parameters) => {
    const {code, data} = await device.ask(path, parameters);
    assert.equal(code, 1, path);
    return data;
  };
  const series = async () =>
    [
      ...(await ask('leader_skin/products')).map((one) => ({...one, path: 'leader_skin/buy'})),
      ...(await ask('sleeve/info')).sleeve_list.map((one) => ({
        ...one,
        products: one.product_info,
        path: 'sleeve/buy',
      })),
      ...(await ask('build_deck/info')).map((one) => ({...one, path: 'build_deck/buy'})),
      ...(await ask('pack/info')).pack_config_list,
    ].filter(({is_new: isNew}) => isNew);
  const home = async () =>
    Object.values((await ask('mypage/index', {carrier: 'x'})).shop_notification).map(({is_new: isNew}) => isNew);
  assert.deepEqual(await home(), [true, true, true, true]);
  for (let left = await series(); left.length; left = await series()) {
    const {path, products, parent_gacha_id: pack} = left[0];
    const product = products?.find(
      (one) => !(one.is_purchased ?? one.is_purchased_product ?? one.purchase_num_current >= one.purchase_num_max),
    );
    if (pack)
      await ask('pack/open', {
        parent_gacha_id: pack,
        gacha_id: pack * 100 + 2,
        gacha_type: 1,
        pack_number: 1,
        exclude_card_ids: [],
      });
    else
      await ask(path, {product_id: product.product_id, sales_type: product.sale?.single_price_crystal === 0 ? 0 : 1});
  }
  assert.deepEqual(await home(), [false, false, false, false]);
});

test('exchanges cost what they say, and can be used as often as they say', async () => {
  for (const offer of (await (await richOne()).ask('item_purchase/info')).data.item_purchase_info) {
    const device = await richOne();
    const pay = `${offer.require_item_type} ${offer.require_item_id}`;
    const get = `${offer.purchase_item_type} ${offer.purchase_item_id}`;
    await server.admin('POST', 'give', {
      type: offer.require_item_type,
      id: offer.require_item_id,
      number: offer.require_item_num * 20,
      viewer_id: device.viewerId,
    });
    const old = await owned(device);
    const buy = (rest) => device.ask('item_purchase/purchase', {purchase_id: offer.purchase_id, rest});
    for (let rest = offer.rest; rest > 0; rest--) assert.equal((await buy(rest)).code, 1);
    assert.deepEqual([(await buy(0)).code === 1, (await buy(offer.rest)).code === 1], [false, false]);
    const now = await owned(device);
    assert.deepEqual(
      [old[pay] - now[pay], now[get] - (old[get] ?? 0)],
      [offer.require_item_num * offer.rest, offer.purchase_item_num * offer.rest],
    );
  }
  const device = await richOne();
  const {exchangeable_card_list: lists} = (await device.ask('spot_card_exchange/top')).data;
  const [card] = lists[3][10007];
  const old = await owned(device);
  const codes = [];
  for (let i = 0; i < 4; i++)
    codes.push(
      (await device.ask('spot_card_exchange/exchange', {card_id: card.card_id, exchange_point: card.exchange_point}))
        .code === 1,
    );
  const now = await owned(device);
  assert.deepEqual(
    [codes, old['12 0'] - now['12 0'], now[`11 ${card.card_id}`]],
    [[true, true, true, false], 3 * card.exchange_point, 3],
  );
  const FULL = 2;
  const statusOf = (set, id) => lists[0][set].find(({card_id: one}) => one === id).exchange_status;
  assert.equal(old['5 101011010'], 3);
  assert.deepEqual(
    [statusOf(10001, 101011010), statusOf(10007, 107011020)],
    [FULL, FULL],
    'the player has three copies, and a deck takes no more, reprints included',
  );
});

test("decks and sleeves with cards that aren't out yet wait for them", async () => {
  const device = await richOne();
  const buy = async () => (await device.ask('build_deck/buy', {product_id: 501, sales_type: 1})).code === 1;
  const sold = async () =>
    [(await device.ask('build_deck/info')).data, (await device.ask('sleeve/info')).data.sleeve_list].map((all) =>
      all.flatMap(({products, product_info: sleeves = products}) => sleeves.map(({product_id: id}) => id)),
    );
  const [decks, sleeves] = await sold();
  await server.admin('POST', 'release', {days: 3});
  assert.deepEqual(
    [await sold(), await buy()],
    [[decks.filter((id) => id < 300), sleeves.filter((id) => id !== 402)], false],
  );
  await server.admin('POST', 'release');
  assert.deepEqual([await sold(), await buy()], [[decks, sleeves], true]);
});

test('a deck on loan lends the cards of the latest set, and gives the others', async () => {
  const device = await richOne();
  const old = await owned(device);
  assert.equal((await device.ask('build_deck/buy', {product_id: 401, sales_type: 3})).code, 1);
  const now = await owned(device);
  const more = (type) => Object.keys(now).filter((key) => key.startsWith(`${type} `) && now[key] > (old[key] ?? 0));
  const [given, lent] = [5, 11].map(more);
  assert.ok(lent.length && lent.every((key) => key.startsWith('11 107')));
  assert.ok(given.length && !given.some((key) => key.startsWith('5 107')));
});

test('only as many tickets are sold as the player can use', async () => {
  const device = await richOne();
  const LEADER = 70001;
  const DECK = 60001;
  const restOf = async (ticket) => {
    const {item_purchase_info: offers} = (await device.ask('item_purchase/info')).data;
    return offers.find(({purchase_item_id: id}) => id === ticket);
  };
  assert.equal((await restOf(LEADER)).rest, 0, 'the player has enough of these tickets');
  const {purchase_id: offer, rest} = await restOf(DECK);
  assert.equal(rest, 1, 'two decks cost a ticket each, and the player has one ticket');
  assert.equal((await device.ask('item_purchase/purchase', {purchase_id: offer, rest})).code, 1);
  for (const product_id of [401, 402]) {
    assert.equal((await restOf(DECK)).rest, 0);
    assert.equal((await device.ask('build_deck/buy', {product_id, sales_type: 3})).code, 1);
  }
  await server.admin('POST', 'clock', {days: 31});
  assert.equal((await restOf(DECK)).rest, 0, 'the next month must not offer more');
  assert.equal((await restOf(LEADER)).rest, 0);
});

test('purchases count once', () =>
  countOnce({
    'leader_skin/buy': {product_id: 101, sales_type: 1},
    'leader_skin/buy_set': {series_id: 3, sales_type: 1},
    'sleeve/buy': {series_id: 1, product_id: 101, sales_type: 2},
    'build_deck/buy': {product_id: 501, sales_type: 1},
    'item_purchase/purchase': {purchase_id: 1, rest: 3},
    'spot_card_exchange/exchange': {card_id: 107011010, exchange_point: 20},
    'account/update_birth': {birth: '199001'},
  }));
