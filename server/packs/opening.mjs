// Opening card packs: what the player may order, what it costs, and what it brings.
import {CLASSES} from '../api/classes.mjs';
import {GOODS} from '../base/goods.mjs';
import {Refused} from '../base/refused.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {enterLottery} from '../lottery/progress.mjs';

import {cardsWithLeader, drawPacks, leaderWith, ONLY_TEN} from './contents.mjs';
import {
  earlyOf,
  gachaId,
  isEarly,
  isFree,
  isLeft,
  isOnSale,
  openedTimes,
  ORDINARY,
  packOf,
  POINTS,
  saleOf,
  takeOnce,
  WAY,
} from './sale.mjs';

/** The goods that are paid, by way to pay. */
const PAID_IN = {
  [WAY.crystals]: GOODS.crystal,
  [WAY.daily]: GOODS.crystal,
  [WAY.tickets]: GOODS.item,
  [WAY.rupies]: GOODS.rupy,
  [WAY.ten]: GOODS.crystal,
  [WAY.tenWithLeaders]: GOODS.crystal,
  [WAY.starter]: GOODS.crystal,
};
const MOST_PACKS = 10; // in one request

/** One sale only allows this once, or once a day. */
const isSingle = (way) => way.type_detail === WAY.daily || isFree(way);
/** Before a release, packs for tickets or rupies are limited, and bring no points. */
const isPaidOtherwise = ({type_detail: kind}) => kind === WAY.tickets || kind === WAY.rupies;
/** Checks a request to open packs: {pack, way, number, classId}. Refused if the player can't open them. */
const orderOf = (server, player, {parent_gacha_id: id, gacha_id: wanted, pack_number: count, class_id: chosen}) => {
  const pack = packOf(server, id);
  const way = pack?.ways.find((other) => gachaId(pack, other) === Number(wanted));
  const number = Number(count);
  if (!way || !isOnSale(server, pack) || !(Number.isInteger(number) && number >= 1 && number <= MOST_PACKS))
    throw new Refused();
  const kind = way.type_detail;
  const classId = kind === WAY.starter ? Number(chosen ?? player.packs.classes[pack.id]) : undefined;
  const early = earlyOf(player);
  const isRightNumber =
    (!ONLY_TEN.includes(kind) || number === MOST_PACKS) &&
    (!isSingle(way) || number === (way.daily_free_gacha_count ?? 1));
  const isAvailable =
    (!isSingle(way) || isLeft(server, player, pack, way)) &&
    (!pack.limit || openedTimes(server, player, pack) + number <= pack.limit) &&
    (!isEarly(server, pack) || early.all + number <= pack.early.limit) &&
    (!isEarly(server, pack) || !isPaidOtherwise(way) || early.others + number <= pack.early.others);
  if (!isRightNumber || !isAvailable || (classId !== undefined && !CLASSES.includes(classId))) throw new Refused();
  return {pack, way, number, classId};
};
const pay = (server, player, {pack, way, number}) => {
  const type = PAID_IN[way.type_detail];
  if (!isFree(way)) server.goods.take(player, {type, id: way.item_id, number: way.cost * number});
  if (isSingle(way)) takeOnce(server, player, pack, way);
};

/** Rewards for a number that was reached now. rewards: [[number, list], …] */
const reached = (rewards, before, now) =>
  (rewards ?? []).flatMap(([number, list]) => (before < number && now >= number ? list : []));
/** Counts packs that are sold before their release. Returns the rewards that this brings. */
const countEarly = (player, {pack, way, number}, points) => {
  const {rewards: earlyRewards, points: fullGauge, filled} = pack.early;
  const early = earlyOf(player);
  const isOther = isPaidOtherwise(way);
  const now = {
    all: early.all + number,
    others: early.others + (isOther ? number : 0),
    points: Math.min(fullGauge, early.points + (isOther ? 0 : points)),
  };
  player.packs.early = now;
  return [...reached(earlyRewards, early.all, now.all), ...reached([[fullGauge, filled]], early.points, now.points)];
};
/** Counts the packs and adds their points. Returns the rewards that this brings. */
const count = (server, player, order) => {
  const {pack, way, number} = order;
  const {packs} = player;
  const before = openedTimes(server, player, pack);
  const points = number * (way.override_increase_gacha_point ?? POINTS.pack);
  packs.opened[saleOf(server, pack).key] = before + number;
  if (ORDINARY.includes(pack.kind)) packs.points[pack.id] = (packs.points[pack.id] ?? 0) + points;
  const rewards = reached(pack.rewards, before, before + number);
  return isEarly(server, pack) ? [...rewards, ...countEarly(player, order, points)] : rewards;
};
/** known: cards that must not be drawn. If it is given, all drawn cards are different. */
export const openPacks = (server, player, parameters, known) => {
  const {goods} = server;
  const order = orderOf(server, player, parameters);
  const {pack, way, number, classId} = order;
  const {exclude_card_ids: sent} = parameters;
  const canExclude = way.type_detail === WAY.tenWithLeaders && Array.isArray(sent);
  const excluded = known ?? (canExclude ? sent.map(Number).filter((id) => cardsWithLeader(server).includes(id)) : []);
  pay(server, player, order);
  const drawn = drawPacks(server, pack, number, {excluded, classId, isVaried: Boolean(known)});
  goods.give(player, ...drawn.map(({card_id: id}) => ({type: GOODS.card, id, number: 1})));
  const leaders = pack.leaders ? drawn.filter(({card_id: id}) => leaderWith(server, id)) : [];
  for (const card of leaders) card.special_effect = 1;
  const rewards = [
    ...leaders.map(({card_id: id}) => ({type: GOODS.leader, id: leaderWith(server, id), number: 1})),
    ...count(server, player, order),
  ];
  return {
    mission_result: enterLottery(server, player),
    pack_list: drawn,
    rewards: goods.award(player, ...rewards).map(rewardRow),
    is_special_effect: leaders.length > 0,
  };
};
