// The shop for PCs, where players pay with the points of an account.
import {randomUUID} from 'node:crypto';

import {textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';

import {boughtTimes, findProduct, productRow} from './offers.mjs';
import {beginOrder, checkPurchase, CODE, credit, creditOnce} from './orders.mjs';

const accountOf = ({viewer_id: id}) => `player ${id}`;

/** bank(): holds the points, see server/app_store. */
export function pointShop(server, bank) {
  const {cards, store} = server;
  const creditStarted = (player, id) => {
    const order = player.payments.started[id];
    const product = findProduct(server, id);
    return creditOnce(server, player, order, () => ({product_id: id, ...credit(server, player, product)}));
  };
  return {
    /** The server may have stopped between payment and credit. Home tells the player when the crystals have arrived. */
    creditPaid: (player) => {
      for (const [id, order] of Object.entries(player.payments.started)) {
        if (!findProduct(server, id) || store.get('order', order) || !bank().hasPaid(accountOf(player), order))
          continue;
        creditStarted(player, id);
        player.payments.untold = id;
      }
    },
    tellCredited: ({payments}, language) => {
      const product = findProduct(server, payments.untold);
      delete payments.untold;
      return product && {dmm_crystal_recheck_result: textIn(product.name, language)};
    },
    requests: {
      'payment_pc/item_list': (player, _, {language}) =>
        cards().shop.crystals.map((product) => ({
          ...productRow(server, player, language)(product),
          price: `${product.price.toLocaleString('en-US')} pt`,
          purchase_num_current: boughtTimes(server, player, product),
        })),
      'payment_pc/start': (player, {product_id: id, isalertagree: isConfirmed}) => {
        const product = checkPurchase(server, player, id, isConfirmed);
        const {refund, started} = player.payments;
        beginOrder(server, player, product);
        if (!started[id] || store.get('order', started[id])) started[id] = randomUUID();
        return {points: bank().points(accountOf(player)), price: product.price, refund_penalty_type: refund};
      },
      'payment_pc/finish': (player, {product_id: id}) => {
        const product = findProduct(server, String(id));
        const order = player.payments.started[id];
        if (!product || !order) throw new Refused(CODE.product);
        if (!store.get('order', order)) checkPurchase(server, player, id, true);
        if (!bank().spend(accountOf(player), order, product.price)) throw new Refused(CODE.limit);
        return creditStarted(player, product.store);
      },
    },
  };
}
