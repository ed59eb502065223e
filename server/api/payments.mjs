// Crystals for money: the offers, and crediting paid orders. Each order is credited once, however often the client
// asks.
import {randomUUID} from 'node:crypto';

import {GOODS} from '../base/goods.mjs';
import {languageOf, textIn} from '../base/languages.mjs';
import {page} from '../base/pages.mjs';
import {Refused} from '../base/refused.mjs';
import {crystals} from '../base/rewards.mjs';
import {DAY} from '../base/time.mjs';

import {sendRewards, waitingGifts} from './gifts.mjs';

const REFUSED = {known: 301, product: 302, limit: 304, alert: 329, receipt: 308};
/** [age, yen]: players below this age can spend so much in a month. */
const LIMITS = [
  [16, 5000],
  [18, 10000],
];
const CONFIRMED_FROM = 20000; // yen in a month from which the player must confirm a purchase
const PENDING = 'pending purchase'; // in the store's message for an order that isn't paid yet
const PENDING_DAYS = 3; // for which the store waits
const PAGES = {
  funds: {
    Eng: ['Funds Settlement', 'This is a sample. No money changes hands here.'],
    Jpn: ['資金決済法に基づく表示', 'これはサンプルです。お金のやりとりはありません。'],
  },
  points: {
    Eng: ['Points', "This is a sample. Its points can't be bought."],
    Jpn: ['ポイント', 'これはサンプルです。ポイントは購入できません。'],
  },
  legal: {
    Eng: [
      'Legal Notice',
      'This is a sample. Its store takes no money, and its crystals have no value outside the game.',
    ],
    Jpn: ['特定商取引法に基づく表示', 'これはサンプルです。ストアはお金を受け取らず、クリスタルに価値はありません。'],
  },
};

export default (server) => {
  const {cards, clock, goods, players, store} = server;
  const bank = () => server.rows('stores').sample;
  const products = () => cards().shop.crystals;
  const find = (id) => products().find((product) => product.store === id);
  const month = () => clock.text().slice(0, 7);
  const spent = ({payments}) => payments.spent[month()] ?? 0;
  /** A special offer lasts so many days and then restarts. */
  const turnOf = ({special}, day = clock.today()) => (special ? Math.floor(day / special) : 0);
  const endOf = (product) =>
    clock.text(product.special ? (turnOf(product) + 1) * product.special * DAY : clock.now() + 365 * DAY);
  const keyOf = (product, day) => `${product.id} ${turnOf(product, day)}`;
  const bought = ({payments}, product) => payments.bought[keyOf(product)] ?? 0;

  const row = (player, language) => (product) => ({
    id: String(product.id),
    store_product_id: product.store,
    name: textIn(product.name, language),
    text: '',
    purchase_limit: String(product.limit ?? 0),
    image_name: product.image,
    end_time: endOf(product),
    special_shop_flag: Number(Boolean(product.special)),
    ...(product.limit && {number_of_product_purchased: String(bought(player, product))}),
  });
  const offers = (player, language) => ({
    special_crystal_info: products()
      .filter((product) => product.special && bought(player, product) < product.limit)
      .map((product) => ({
        product_id: product.store,
        available_purchase_num: product.limit - bought(player, product),
        end_time: endOf(product),
        dialog_top_title: textIn(product.title, language),
        dialog_top_img: product.picture,
        status_id: String(product.id),
        ...(product.then && {
          ex_dialog_img: product.then.picture,
          ex_dialog_condtion_available_purchase_num: product.then.left,
          ex_dialog_click: product.then.click,
          ex_dialog_status: product.then.status,
        }),
      })),
  });

  const ageOf = ({account: {birth}}) =>
    /^\d{6}$/.test(birth)
      ? Number(clock.text().slice(0, 4)) -
        Number(birth.slice(0, 4)) -
        (clock.text().slice(5, 7) < birth.slice(4) ? 1 : 0)
      : Infinity;
  const begin = ({payments}, {store: id, price}) => {
    payments.open = {...payments.open, [id]: {price, day: clock.today()}};
  };
  /** The sum of all other orders that the store still waits for. */
  const pendingBeside = ({payments}, id) =>
    Object.entries(payments.open)
      .filter(([openId, {isPending, day}]) => isPending && openId !== id && day > clock.today() - PENDING_DAYS)
      .reduce((sum, [, {price}]) => sum + price, 0);
  const check = (player, id, isAgreed) => {
    const product = find(String(id));
    const most = LIMITS.find(([age]) => ageOf(player) < age)?.[1] ?? Infinity;
    if (!product || (product.limit && bought(player, product) >= product.limit)) throw new Refused(REFUSED.product);
    if (spent(player) + pendingBeside(player, product.store) + product.price > most) throw new Refused(REFUSED.limit);
    if (spent(player) + product.price > CONFIRMED_FROM && !Number(isAgreed)) throw new Refused(REFUSED.alert);
    return product;
  };
  const credit = (player, product) => {
    const {purse, payments} = player;
    const before = {before_crystal: purse.crystal, before_free_crystal: purse.free_crystal};
    purse.crystal += product.crystals;
    goods.give(player, crystals(0));
    goods.given(player, {type: GOODS.crystal, id: 0, number: product.crystals});
    const key = keyOf(product, payments.open[product.store]?.day); // an offer can be paid after it has ended
    payments.bought[key] = (payments.bought[key] ?? 0) + 1;
    payments.spent = {[month()]: spent(player) + product.price};
    delete payments.open[product.store];
    return {
      ...before,
      after_crystal: purse.crystal,
      after_free_crystal: purse.free_crystal,
      purchased_times_data: product.limit
        ? {number_of_product_purchased: payments.bought[key], csv_data_id: String(product.id)}
        : null,
    };
  };
  /** work() credits the order. A repeated request gets the same answer, but with first_time: false. */
  const creditOnce = (player, order, work) => {
    const credited = store.get('order', order);
    if (credited && credited.viewer_id !== player.viewer_id) throw new Refused(REFUSED.known);
    if (credited)
      return {
        ...credited.told,
        after_crystal: player.purse.crystal,
        after_free_crystal: player.purse.free_crystal,
        first_time: false,
      };
    const answer = {...work(), order_id: order};
    store.put('order', order, {viewer_id: player.viewer_id, time: clock.text(), told: answer});
    return {...answer, first_time: true};
  };
  const finish = (player, {payment}, {language}) => {
    const text = Buffer.from(String(payment?.original_receipt ?? ''), 'base64').toString();
    if (!text || !bank().isGenuine(text, payment.signature)) throw new Refused(REFUSED.receipt);
    const {orderId: order, productId: id} = JSON.parse(text);
    const product = find(id);
    const gift = cards().shop.gifts.find((reward) => reward.store === id);
    if (order !== payment.order_id || !(product || gift)) throw new Refused(REFUSED.receipt);
    const answer = creditOnce(player, order, () => {
      if (product) return {product_id: id, ...credit(player, product)};
      sendRewards(player, gift.name, gift.goods, clock.text());
      return {product_id: id, google_reward_get_message: textIn(gift.name, language)};
    });
    // A repeated answer would have an old number.
    return gift ? {...answer, unread_present_count: waitingGifts(player, clock)} : answer;
  };

  // The shop for PCs, where players pay with the points of an account.
  const account = ({viewer_id: id}) => `player ${id}`;
  const creditStarted = (player, id) => {
    const order = player.payments.started[id];
    return creditOnce(player, order, () => ({product_id: id, ...credit(player, find(id))}));
  };
  const finishOnComputer = (player, {product_id: id}) => {
    const product = find(String(id));
    const order = player.payments.started[id];
    if (!product || !order) throw new Refused(REFUSED.product);
    if (!store.get('order', order)) check(player, id, true);
    if (!bank().spend(account(player), order, product.price)) throw new Refused(REFUSED.limit);
    return creditStarted(player, product.store);
  };
  /** The server may have stopped between payment and credit. Home tells the player when the crystals have arrived. */
  const finishPaid = (player) => {
    for (const [id, order] of Object.entries(player.payments.started)) {
      if (!find(id) || store.get('order', order) || !bank().hasPaid(account(player), order)) continue;
      creditStarted(player, id);
      player.payments.untold = id;
    }
  };
  const tellFinished = ({payments}, language) => {
    const product = find(payments.untold);
    delete payments.untold;
    return product && {dmm_crystal_recheck_result: textIn(product.name, language)};
  };

  return {
    newcomer: () => ({bought: {}, spent: {}, started: {}, open: {}, refund: 0}),
    meanwhile: (player, path) => {
      if (path === 'load/index' || path === 'mypage/index') finishPaid(player);
    },
    load: (player, _, {language}) => offers(player, language),
    home: (player, _, {language}) => ({...offers(player, language), ...tellFinished(player, language)}),
    requests: {
      'payment/item_list': (player, _, {language}) => products().map(row(player, language)),
      'payment/start': (player, {payment}) => {
        begin(player, check(player, payment?.product_id, payment?.isalertagree));
        return {refund_penalty_type: player.payments.refund};
      },
      'payment/finish': finish,
      'payment/cancel': ({payments}, {payment, error}) => {
        const id = payment?.product_id;
        const begun = Object.hasOwn(payments.open, id) && payments.open[id];
        if (!String(error?.message).includes(PENDING)) delete payments.open[id];
        else if (begun) begun.isPending = true;
      },
      'payment/send_log': () => ({}),
      'payment_pc/item_list': (player, _, {language}) =>
        products().map((product) => ({
          ...row(player, language)(product),
          price: `${product.price.toLocaleString('en-US')} pt`,
          purchase_num_current: bought(player, product),
        })),
      'payment_pc/start': (player, {product_id: id, isalertagree: isAgreed}) => {
        const product = check(player, id, isAgreed);
        begin(player, product);
        if (store.get('order', player.payments.started[id] ?? '') || !player.payments.started[id])
          player.payments.started[id] = randomUUID();
        return {
          points: bank().points(account(player)),
          price: product.price,
          refund_penalty_type: player.payments.refund,
        };
      },
      'payment_pc/finish': finishOnComputer,
      'mypage/get_special_crystal_info': (player, _, {language}) => offers(player, language),
    },
    routes: [
      [
        'GET',
        /^vantrel\/(?:pages|information)\/(funds|fund_settlement|legal|legaltext|points)$/,
        ({match: [, name], url}) => {
          const language = languageOf(url);
          const words = PAGES[{fund_settlement: 'funds', legaltext: 'legal'}[name] ?? name];
          const [title, text] = textIn(words, language);
          return page(title, `<p>${text}</p>`, language);
        },
      ],
    ],
    admin: {
      // 1: players are warned before they buy, 2: they can't buy
      'POST refunds': ({viewer_id: id, type = 1}) => {
        players.named(id).payments.refund = type;
      },
      'GET orders': () =>
        store.list('order').map(([order, {viewer_id: id, told}]) => ({order, viewer_id: id, product: told.product_id})),
    },
  };
};
