// Crystals for money. Phones pay in an app store (server/app_store), computers with points.
import {sendRewards, waitingGifts} from '../api/gifts.mjs';
import {languageOf, textIn} from '../base/languages.mjs';
import {page} from '../base/pages.mjs';
import {Refused} from '../base/refused.mjs';

import {findProduct, productRow, specialOffers} from './offers.mjs';
import {beginOrder, checkPurchase, CODE, credit, creditOnce} from './orders.mjs';
import {pointShop} from './points.mjs';

const PENDING = 'pending purchase'; // in the store's message for an order that isn't paid yet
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
const SAME_PAGES = {fund_settlement: 'funds', legaltext: 'legal'};
const pageOf = ({match: [, name], url}) => {
  const language = languageOf(url);
  const [title, text] = textIn(PAGES[SAME_PAGES[name] ?? name], language);
  return page(title, `<p>${text}</p>`, language);
};

export default (server) => {
  const {cards, clock, players, store} = server;
  const bank = () => server.rows('stores').sample;
  const points = pointShop(server, bank);

  const start = (player, {payment}) => {
    beginOrder(server, player, checkPurchase(server, player, payment?.product_id, payment?.isalertagree));
    return {refund_penalty_type: player.payments.refund};
  };
  const cancel = ({payments}, {payment, error}) => {
    const id = payment?.product_id;
    const begun = Object.hasOwn(payments.open, id) && payments.open[id];
    if (!String(error?.message).includes(PENDING)) delete payments.open[id];
    else if (begun) begun.isPending = true;
  };
  const finish = (player, {payment}, {language}) => {
    const receipt = Buffer.from(String(payment?.original_receipt ?? ''), 'base64').toString();
    if (!receipt || !bank().isGenuine(receipt, payment.signature)) throw new Refused(CODE.receipt);
    const {orderId: order, productId: id} = JSON.parse(receipt);
    const product = findProduct(server, id);
    const gift = cards().shop.gifts.find((reward) => reward.store === id);
    if (order !== payment.order_id || !(product || gift)) throw new Refused(CODE.receipt);
    const answer = creditOnce(server, player, order, () => {
      if (product) return {product_id: id, ...credit(server, player, product)};
      sendRewards(player, gift.name, gift.goods, clock.text());
      return {product_id: id, google_reward_get_message: textIn(gift.name, language)};
    });
    // A repeated answer would have an old number.
    return gift ? {...answer, unread_present_count: waitingGifts(player, clock)} : answer;
  };

  return {
    newcomer: () => ({bought: {}, spent: {}, started: {}, open: {}, refund: 0}),
    meanwhile: (player, path) => {
      if (path === 'load/index' || path === 'mypage/index') points.creditPaid(player);
    },
    load: (player, _, {language}) => specialOffers(server, player, language),
    home: (player, _, {language}) => ({
      ...specialOffers(server, player, language),
      ...points.tellCredited(player, language),
    }),
    requests: {
      'payment/item_list': (player, _, {language}) => cards().shop.crystals.map(productRow(server, player, language)),
      'payment/start': start,
      'payment/finish': finish,
      'payment/cancel': cancel,
      'payment/send_log': () => ({}),
      ...points.requests,
      'mypage/get_special_crystal_info': (player, _, {language}) => specialOffers(server, player, language),
    },
    routes: [['GET', /^vantrel\/(?:pages|information)\/(funds|fund_settlement|legal|legaltext|points)$/, pageOf]],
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
