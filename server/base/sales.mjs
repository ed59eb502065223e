// Payment for the products of all shops. `sales_type` selects one of a product's prices.
import {GOODS} from './goods.mjs';
import {Refused} from './refused.mjs';

const WAYS = ['free', 'crystal', 'rupy', 'ticket'];

/**
 * prices: the existing ones of {crystal, rupy, ticket, ticketId}. With 0 crystals and 0 rupies, the product is free.
 * Refused if there is no such price, or if the player has too little.
 */
export function pay(goods, player, prices, salesType) {
  const way = WAYS[Number(salesType)];
  const isFree = prices.crystal === 0 && prices.rupy === 0;
  if (way === 'free' ? !isFree : isFree || !(prices[way] > 0)) throw new Refused();
  if (way === 'crystal') goods.take(player, {type: GOODS.crystal, number: prices.crystal});
  if (way === 'rupy') goods.take(player, {type: GOODS.rupy, number: prices.rupy});
  if (way === 'ticket') goods.take(player, {type: GOODS.item, id: prices.ticketId, number: prices.ticket});
}
