// Card packs as the shop shows them, and the badges that tell of news.
import {textIn} from '../base/languages.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {TUTORIAL} from '../base/tutorial.mjs';

import {
  earlyOf,
  gachaId,
  isEarly,
  isFree,
  isLeft,
  offersFor,
  openedTimes,
  ORDINARY,
  POINTS,
  saleOf,
  WAY,
} from './sale.mjs';

const isNew = (server, player, pack) => Boolean(pack.isNew) && !openedTimes(server, player, pack);

/**
 * After the daily pack was taken, the client would show its bonus points beside the normal pack. That pack brings
 * none, so they are set to 0.
 */
const ofTheDay = (isThere) => ({is_daily_single: isThere, ...(!isThere && {override_increase_gacha_point: 0})});
const waysOf = (server, player, pack, language) =>
  pack.ways.map((way) => ({
    ...way,
    gacha_id: gachaId(pack, way),
    ...(way.type_detail === WAY.daily && ofTheDay(isLeft(server, player, pack, way))),
    ...(isFree(way) && {
      campaign_name: textIn(way.campaign_name, language),
      purchase_limit_count: isLeft(server, player, pack, way) ? way.daily_free_gacha_count : 0,
    }),
  }));
/** Rewards for numbers of packs. count: packs that the player has opened. */
const rewardRows = ({goods}, player, rewards, count, firstDay) =>
  rewards.map(([at, more]) => {
    const isReceived = count >= at;
    return {
      purchase_count: at,
      reward_list: more.map((reward) => rewardRow(goods.due(player, reward, isReceived, firstDay))),
      is_received: isReceived,
    };
  });
const earlyInfo = (server, player, {early}) => {
  const {all, others, points} = earlyOf(player);
  return {
    purchase_count: all,
    purchase_limit_count: early.limit,
    pre_release_point: points,
    pre_release_point_limit: early.points,
    open_count_by_ticket_and_rupy: others,
    open_count_limit_by_ticket_and_rupy: early.others,
    purchase_reward_list: rewardRows(server, player, early.rewards, all),
  };
};
/** null for packs that bring no points. */
const pointInfo = ({packs}, {id, kind}) => {
  const points = packs.points[id] ?? 0;
  return ORDINARY.includes(kind)
    ? {
        gacha_point: points,
        exchangeable_gacha_point: POINTS.card,
        is_exchangeable_gacha_point: points >= POINTS.card,
        pack_id: id,
        increase_gacha_point: POINTS.pack,
      }
    : null;
};
const packRow = (server, player, language) => (pack) => {
  const {id, base, kind, show, sleeve, rewards} = pack;
  const count = openedTimes(server, player, pack);
  const sale = saleOf(server, pack);
  const isSoldEarly = isEarly(server, pack);
  return {
    parent_gacha_id: id,
    base_pack_id: base ?? pack.set[0],
    gacha_type: 1,
    pack_category: kind,
    gacha_detail: textIn(isSoldEarly ? pack.early.text : pack.text, language),
    sales_period_info: pack.days ? {sales_period_time: server.clock.until(sale.end)} : {},
    complete_date: server.clock.text(sale.end),
    is_hide: Boolean(pack.hides) && player.account.tutorial_step !== TUTORIAL.packs,
    is_new: isNew(server, player, pack),
    is_pre_release: isSoldEarly,
    open_count: count,
    open_count_limit: pack.limit ?? 0,
    override_draw_effect_pack_id: show ?? null,
    override_ui_effect_pack_id: id,
    cardpack_banner_list: (pack.banners ?? []).map(([name, title]) => ({banner_name: name, dialog_title: title})),
    child_gacha_info: waysOf(server, player, pack, language),
    gacha_point: pointInfo(player, pack),
    ...(sleeve && {special_sleeve_id: sleeve}),
    ...(player.packs.classes[id] && {selected_class_id: player.packs.classes[id]}),
    ...(rewards && {gacha_purchase_reward: rewardRows(server, player, rewards, count, sale.firstDay)}),
    ...(isSoldEarly && {pre_release_gacha_info: earlyInfo(server, player, pack)}),
  };
};
export const packList = (server, player, language) => ({
  pack_config_list: offersFor(server, player).map(packRow(server, player, language)),
});

export const hasFreePack = (server, player) =>
  offersFor(server, player).some((pack) => pack.ways.some((way) => isFree(way) && isLeft(server, player, pack, way)));
export const packNews = (server, player) => {
  const hasFree = hasFreePack(server, player);
  return {
    shop_notification: {
      card_pack: {
        is_new: offersFor(server, player).some((pack) => isNew(server, player, pack)),
        is_open_free_gacha_campaign: hasFree,
        can_free_gacha: hasFree,
      },
    },
  };
};
