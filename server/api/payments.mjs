// Crystals for money: the offers, and crediting paid orders. Each order is credited once, however often the client
// asks.
import {randomUUID} from 'node:crypto';

import {GOODS} from '../base/goods.mjs';
import {languageOf, textIn} from '../base/languages.mjs';
import {page} from '../base/pages.mjs';
import {Refused} from '../base/refused.mjs';

import {sendRewards, waitingGifts} from './gifts.mjs';

const REFUSED = {known: 301, product: 302, limit: 304, alert: 329, receipt: 308};
// limits in yen per month below an age; above MUCH, the player must confirm the purchase
const MINORS = [
  [16, 5000],
  [18, 10000],
];
const MUCH = 20000;
const PAID_LATER = 'pending purchase';
const DAYS = 3; // the store's message for unpaid orders, and how long it waits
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
  const find = (id) => products().find((one) => one.store === id);
  const month = () => clock.text().slice(0, 7);
  const spent = ({payments}) => payments.spent[month()] ?? 0;
  /** A special offer lasts so many days and then restarts. */
  const turnOf = ({special}, day = clock.today()) => (special ? Math.floor(day / special) : 0);
  const endOf = (one) => clock.text(one.special ? (turnOf(one) + 1) * one.special * 86400 : clock.now() + 365 * 86400);
  const keyOf = (one, day) => `${one.id} ${turnOf(one, day)}`;
  const bought = ({payments}, one) => payments.bought[keyOf(one)] ?? 0;

  const row = (player, language) => (one) => ({
    id: String(one.id),
    store_product_id: one.store,
    name: textIn(one.name, language),
    text: '',
    purchase_limit: String(one.limit ?? 0),
    image_name: one.image,
    end_time: endOf(one),
    special_shop_flag: Number(Boolean(one.special)),
    ...(one.limit && {number_of_product_purchased: String(bought(player, one))}),
  });
  const offers = (player, language) => ({
    special_crystal_info: products()
      .filter((one) => one.special && bought(player, one) < one.limit)
      .map((one) => ({
        product_id: one.store,
        available_purchase_num: one.limit - bought(player, one),
        end_time: endOf(one),
        dialog_top_title: textIn(one.title, language),
        dialog_top_img: one.picture,
        status_id: String(one.id),
        ...(one.then && {
          ex_dialog_img: one.then.picture,
          ex_dialog_condtion_available_purchase_num: one.then.left,
          ex_dialog_click: one.then.click,
          ex_dialog_status: one.then.status,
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
  const openBeside = ({payments}, id) =>
    Object.entries(payments.open)
      .filter(([one, {isPending, day}]) => isPending && one !== id && day > clock.today() - DAYS)
      .reduce((sum, [, {price}]) => sum + price, 0);
  const check = (player, id, isAgreed) => {
    const one = find(String(id));
    const most = MINORS.find(([age]) => ageOf(player) < age)?.[1] ?? Infinity;
    if (!one || (one.limit && bought(player, one) >= one.limit)) throw new Refused(REFUSED.product);
    if (spent(player) + openBeside(player, one.store) + one.price > most) throw new Refused(REFUSED.limit);
    if (spent(player) + one.price > MUCH && !Number(isAgreed)) throw new Refused(REFUSED.alert);
    return one;
  };
  const credit = (player, one) => {
    const {purse, payments} = player;
    const before = {before_crystal: purse.crystal, before_free_crystal: purse.free_crystal};
    purse.crystal += one.crystals;
    goods.give(player, {type: GOODS.crystal, number: 0});
    goods.given(player, {type: GOODS.crystal, id: 0, number: one.crystals});
    const key = keyOf(one, payments.open[one.store]?.day); // an offer can be paid after it has ended
    payments.bought[key] = (payments.bought[key] ?? 0) + 1;
    payments.spent = {[month()]: spent(player) + one.price};
    delete payments.open[one.store];
    return {
      ...before,
      after_crystal: purse.crystal,
      after_free_crystal: purse.free_crystal,
      purchased_times_data: one.limit
        ? {number_of_product_purchased: payments.bought[key], csv_data_id: String(one.id)}
        : null,
    };
  };
  /** work() credits the order. A repeated request gets the same answer, but with first_time: false. */
  const once = (player, order, work) => {
    const known = store.get('order', order);
    if (known && known.viewer_id !== player.viewer_id) throw new Refused(REFUSED.known);
    if (known)
      return {
        ...known.told,
        after_crystal: player.purse.crystal,
        after_free_crystal: player.purse.free_crystal,
        first_time: false,
      };
    const told = {...work(), order_id: order};
    store.put('order', order, {viewer_id: player.viewer_id, time: clock.text(), told});
    return {...told, first_time: true};
  };
  const finish = (player, {payment}, {language}) => {
    const text = Buffer.from(String(payment?.original_receipt ?? ''), 'base64').toString();
    if (!text || !bank().isGenuine(text, payment.signature)) throw new Refused(REFUSED.receipt);
    const {orderId: order, productId: id} = JSON.parse(text);
    const one = find(id);
    const gift = cards().shop.gifts.find((other) => other.store === id);
    if (order !== payment.order_id || !(one || gift)) throw new Refused(REFUSED.receipt);
    const told = once(player, order, () => {
      if (one) return {product_id: id, ...credit(player, one)};
      sendRewards(player, gift.name, gift.goods, clock.text());
      return {product_id: id, google_reward_get_message: textIn(gift.name, language)};
    });
    // the current number, also in repeated answers
    return gift ? {...told, unread_present_count: waitingGifts(player, clock)} : told;
  };

  // The shop for PCs, where players pay with the points of an account.
  const account = ({viewer_id: id}) => `player ${id}`;
  const creditStarted = (player, id) => {
    const order = player.payments.started[id];
    return once(player, order, () => ({product_id: id, ...credit(player, find(id))}));
  };
  const finishOnComputer = (player, {product_id: id}) => {
    const one = find(String(id));
    const order = player.payments.started[id];
    if (!one || !order) throw new Refused(REFUSED.product);
    if (!store.get('order', order)) check(player, id, true);
    if (!bank().spend(account(player), order, one.price)) throw new Refused(REFUSED.limit);
    return creditStarted(player, one.store);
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
    const one = find(payments.untold);
    delete payments.untold;
    return one && {dmm_crystal_recheck_result: textIn(one.name, language)};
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
        if (!String(error?.message).includes(PAID_LATER)) delete payments.open[id];
        else if (begun) begun.isPending = true;
      },
      'payment/send_log': () => ({}),
      'payment_pc/item_list': (player, _, {language}) =>
        products().map((one) => ({
          ...row(player, language)(one),
          price: `${one.price.toLocaleString('en-US')} pt`,
          purchase_num_current: bought(player, one),
        })),
      'payment_pc/start': (player, {product_id: id, isalertagree: isAgreed}) => {
        const one = check(player, id, isAgreed);
        begin(player, one);
        if (store.get('order', player.payments.started[id] ?? '') || !player.payments.started[id])
          player.payments.started[id] = randomUUID();
        return {points: bank().points(account(player)), price: one.price, refund_penalty_type: player.payments.refund};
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
      'POST refunds': ({viewer_id: id = players.withDevice()[0]?.viewer_id, type = 1}) => {
        players.get(id).payments.refund = type;
      },
      'GET orders': () =>
        store.list('order').map(([order, {viewer_id: id, told}]) => ({order, viewer_id: id, product: told.product_id})),
    },
  };
};
