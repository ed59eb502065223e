// The shop for leaders. A series can also be bought as a set, and brings a reward once the player has all its leaders.
import {GOODS} from '../base/goods.mjs';
import {Refused} from '../base/refused.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {pay} from '../base/sales.mjs';

import {dueRewards, findProduct, giveContents, owns, pricesAs, seriesOnSale, ticketCost, ticketsOf} from './shop.mjs';

/** State of the reward for a complete series. */
const CLAIM = {none: 0, open: 1, done: 2};
/** A series with this mark can be bought as a set. */
const SOLD_AS_SET = 1;

const contentsOf = ({leader, more}) => [{type: GOODS.leader, id: leader, number: 1}, ...more];

export function leaderShop(server) {
  const {goods} = server;
  const hasLeader =
    (player) =>
    ({leader}) =>
      owns(server, player, GOODS.leader, leader);
  const isComplete = (player, {products}) => products.every(hasLeader(player));
  const claimState = (player, series) => {
    if (player.series.claimed.includes(series.id)) return CLAIM.done;
    return isComplete(player, series) ? CLAIM.open : CLAIM.none;
  };
  /** A set costs at most as much as the missing leaders cost separately, because they bring its reward, too. */
  const setPrice = (player, {price, products}) => {
    const missing = products.filter((product) => !hasLeader(player)(product));
    // NaN if one of them isn't sold for this currency
    const alone = (way) => missing.reduce((sum, product) => sum + product.price[way], 0);
    const lower = ['crystal', 'rupy'].filter((way) => alone(way) > 0 && alone(way) < price[way]);
    return {...price, ...Object.fromEntries(lower.map((way) => [way, alone(way)]))};
  };
  const leaderRow =
    (player) =>
    ({product, name, price, more, leader}) => ({
      product_id: product,
      product_name: name,
      introduction: `${name}_intro`,
      cv_name: `${name}_voice`,
      leader_skin_id: leader,
      is_purchased: hasLeader(player)({leader}),
      sales_period_info: {},
      sale: {
        ...pricesAs(price, {crystal: 'single_price_crystal', rupy: 'single_price_rupy', ticket: 'single_price_ticket'}),
        ...(price.ticketId && {item_id: price.ticketId, ticket_number: ticketsOf(server, player, price.ticketId)}),
      },
      rewards: contentsOf({leader, more}).map((reward) => ({
        ...rewardRow(reward),
        is_owned: owns(server, player, reward.type, reward.id),
      })),
    });
  const seriesRow = (player) => (series) => {
    const claim = claimState(player, series);
    const tickets = ticketsOf(server, player, series.price.ticketId);
    return {
      series_id: series.id,
      is_completed: isComplete(player, series),
      is_new: hasNews(player, series),
      set_sales_status: series.set && claim === CLAIM.open ? 1 : series.set,
      sales_period_info: {},
      rewards: {status: claim, items: dueRewards(server, player, series.reward, claim === CLAIM.done).map(rewardRow)},
      set_prices: pricesAs(setPrice(player, series), {
        crystal: 'set_price_crystal',
        rupy: 'set_price_rupy',
        ticket: 'set_price_ticket',
        ticketId: 'ticket_id',
      }),
      ticket_info: {has_ticket: tickets > 0, ticket_number: tickets},
      products: series.products.map(leaderRow(player)),
    };
  };
  /** A series is new while the player can still buy something in it. */
  const hasNews = (player, series) => series.isNew && !isComplete(player, series);

  const buyLeader = (player, {product_id: id, sales_type: way}) => {
    const product = findProduct(server, 'leaders', id);
    if (!product || hasLeader(player)(product)) throw new Refused();
    pay(goods, player, product.price, way);
    giveContents(server, player, contentsOf(product));
  };
  const findSeries = (id) => seriesOnSale(server, 'leaders').find((series) => series.id === Number(id));
  const claim = (player, series) => {
    player.series.claimed.push(series.id);
    goods.give(player, ...dueRewards(server, player, series.reward));
  };
  const buySet = (player, {series_id: id, sales_type: way}) => {
    const series = findSeries(id);
    if (series?.set !== SOLD_AS_SET || isComplete(player, series)) throw new Refused();
    pay(goods, player, setPrice(player, series), way);
    giveContents(server, player, series.products.flatMap(contentsOf));
    claim(player, series);
  };
  const claimReward = (player, {series_id: id}) => {
    const series = findSeries(id);
    if (!series?.set || claimState(player, series) !== CLAIM.open) throw new Refused();
    claim(player, series);
  };

  return {
    hasNews,
    /** The tickets of this kind that all missing leaders and sets cost. */
    ticketsNeeded: (player, ticketId) =>
      seriesOnSale(server, 'leaders')
        .flatMap((series) => [
          ...(series.set === SOLD_AS_SET && !isComplete(player, series) ? [series] : []),
          ...series.products.filter((product) => !hasLeader(player)(product)),
        ])
        .reduce((sum, offer) => sum + ticketCost(offer, ticketId), 0),
    requests: {
      'leader_skin/products': (player) => seriesOnSale(server, 'leaders').map(seriesRow(player)),
      'leader_skin/buy': buyLeader,
      'leader_skin/buy_set': buySet,
      'leader_skin/buy_set_item': claimReward,
      'leader_skin/ids': ({belongings}) => ({user_leader_skin_ids: belongings.leaders}),
    },
  };
}
