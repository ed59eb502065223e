// Checks what a player may buy, and credits orders. Each order is credited once, however often the client asks.
import {GOODS} from '../base/goods.mjs';
import {Refused} from '../base/refused.mjs';
import {crystals} from '../base/rewards.mjs';

import {boughtTimes, countKey, findProduct} from './offers.mjs';

/** Result codes. */
export const CODE = {credited: 301, product: 302, limit: 304, receipt: 308, confirm: 329};
/** [age, yen]: players below this age can spend so much in a month. */
const LIMITS = [
  [16, 5000],
  [18, 10000],
];
const CONFIRMED_FROM = 20000; // yen in a month from which the player must confirm a purchase
const PENDING_DAYS = 3; // for which the store waits for money

// ---- limits
const monthNow = ({clock}) => clock.text().slice(0, 7);
const spentNow = (server, {payments}) => payments.spent[monthNow(server)] ?? 0;
const ageOf = ({clock}, {account: {birth}}) => {
  if (!/^\d{6}$/.test(birth)) return Infinity;
  const years = Number(clock.text().slice(0, 4)) - Number(birth.slice(0, 4));
  return clock.text().slice(5, 7) < birth.slice(4) ? years - 1 : years;
};
/** The sum of all other orders for whose money the store still waits. */
const pendingBeside = ({clock}, {payments}, id) =>
  Object.entries(payments.open)
    .filter(([openId, {isPending, day}]) => isPending && openId !== id && day > clock.today() - PENDING_DAYS)
    .reduce((sum, [, {price}]) => sum + price, 0);
/** Returns the product. Refused if the player may not buy it now. */
export const checkPurchase = (server, player, id, isConfirmed) => {
  const product = findProduct(server, String(id));
  const most = LIMITS.find(([age]) => ageOf(server, player) < age)?.[1] ?? Infinity;
  if (!product || (product.limit && boughtTimes(server, player, product) >= product.limit))
    throw new Refused(CODE.product);
  const sum = spentNow(server, player) + product.price;
  if (sum + pendingBeside(server, player, product.store) > most) throw new Refused(CODE.limit);
  if (sum > CONFIRMED_FROM && !Number(isConfirmed)) throw new Refused(CODE.confirm);
  return product;
};
/** Notes that the player is about to pay. */
export const beginOrder = ({clock}, {payments}, {store: id, price}) => {
  payments.open = {...payments.open, [id]: {price, day: clock.today()}};
};

// ---- crediting
export const credit = (server, player, product) => {
  const {goods} = server;
  const {purse, payments} = player;
  const before = {before_crystal: purse.crystal, before_free_crystal: purse.free_crystal};
  purse.crystal += product.crystals;
  goods.give(player, crystals(0));
  goods.given(player, {type: GOODS.crystal, id: 0, number: product.crystals});
  const key = countKey(product, payments.open[product.store]?.day ?? server.clock.today()); // an offer can be paid after it has ended
  payments.bought[key] = (payments.bought[key] ?? 0) + 1;
  payments.spent = {[monthNow(server)]: spentNow(server, player) + product.price};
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
export const creditOnce = ({clock, store}, player, order, work) => {
  const credited = store.get('order', order);
  if (credited && credited.viewer_id !== player.viewer_id) throw new Refused(CODE.credited);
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
