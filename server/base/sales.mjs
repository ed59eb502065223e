// How products of all shops are paid: `sales_type` says which of their prices.
import {GOODS} from './goods.mjs';
import {Refused} from './refused.mjs';

const WAYS = ['free', 'crystal', 'rupy', 'ticket'];

/**
 * prices: {crystal, rupy, ticket, ticketId}, those that there are. With crystals and rupies at 0 it is free.
 * Refused, if there is no such price or the player has too little.
 */
export function pay(goods, player, prices, salesType) {
  const way = WAYS[Number(salesType)], isFree = prices.crystal === 0 && prices.rupy === 0;
  if (way === 'free' ? !isFree : isFree || !(prices[way] > 0)) throw new Refused();
  if (way === 'crystal') goods.take(player, {type: GOODS.crystal, number: prices.crystal});
  if (way === 'rupy') goods.take(player, {type: GOODS.rupy, number: prices.rupy});
  if (way === 'ticket') goods.take(player, {type: GOODS.item, id: prices.ticketId, number: prices.ticket});
}
