// Pack points: with enough of them, players can choose a gold or legendary card of the pack.
import {CLASSES} from '../api/classes.mjs';
import {RARITY} from '../base/cards.mjs';
import {GOODS} from '../base/goods.mjs';
import {Refused} from '../base/refused.mjs';
import {rewardRow} from '../base/rewards.mjs';

import {poolOf} from './contents.mjs';
import {ORDINARY, packOf, POINTS} from './sale.mjs';

/** For the first legendary card that a player gets for pack points. */
const GIFT = {type: GOODS.emblem, id: 100000007, number: 1};

/** The cards of a pack that the player can choose, by class and then by id. */
export const exchangeable = (server, player, pack) => {
  const pool = poolOf(server, pack).filter(({rarity}) => rarity > RARITY.silver);
  const hasGift = server.goods.count(player, GIFT) > 0;
  const row = ({id, rarity}) => [
    id,
    {reward_list: rarity === RARITY.legendary ? [rewardRow(GIFT)] : [], is_received: hasGift, is_display_prize: false},
  ];
  return [0, ...CLASSES].map((clan) => Object.fromEntries(pool.filter((card) => card.clan === clan).map(row)));
};
export const exchangePoints = (server, player, {card_id: id, odds_gacha_id: odds, parent_gacha_id: parent}) => {
  const {goods} = server;
  const pack = packOf(server, parent);
  const {packs} = player;
  const offers = pack && packOf(server, odds) ? exchangeable(server, player, pack) : [];
  const offer = offers.map((ofClass) => ofClass[Number(id)]).find(Boolean);
  if (!offer || !ORDINARY.includes(pack.kind) || !(packs.points[pack.id] >= POINTS.card)) throw new Refused();
  packs.points[pack.id] -= POINTS.card;
  goods.give(player, {type: GOODS.card, id: Number(id), number: 1});
  if (offer.reward_list.length && !offer.is_received) goods.give(player, GIFT);
};
