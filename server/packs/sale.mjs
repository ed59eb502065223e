// Which card packs a player can buy, until when, and how they are paid.
import {textIn} from '../base/languages.mjs';
import {releaseOf} from '../base/release.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {DAY} from '../base/time.mjs';
import {TUTORIAL} from '../base/tutorial.mjs';

/** "type_detail": the ways to pay for packs. */
export const WAY = {
  crystals: 2,
  daily: 3,
  tickets: 5,
  rupies: 7,
  ten: 8,
  tenWithLeaders: 9,
  free: 10,
  freeWithLeader: 11,
  starter: 12,
};
/** The kinds of packs that bring points. */
export const ORDINARY = [0, 6];
/** The points that a pack brings, and that a card costs. */
export const POINTS = {pack: 10, card: 400};

export function packSale(server) {
  const {cards, clock, goods} = server;
  const packOf = (id) => cards().shop.packs.find((pack) => pack.id === Number(id));
  const gachaId = (pack, way) => pack.id * 100 + way.type_detail;
  const isFree = (way) => way.type_detail === WAY.free || way.type_detail === WAY.freeWithLeader;
  // A sale that lasts some days restarts when it is over. Days count from 1970, so that all players have the same sale.
  const saleOf = ({id, days}) => {
    const turn = days ? Math.floor(clock.today() / days) : 0;
    return {
      key: days ? `${id}.${turn}` : String(id),
      firstDay: days ? turn * days : 0,
      end: days ? (turn + 1) * days * DAY : clock.now() + 30 * DAY,
    };
  };
  const opened = ({packs}, pack) => packs.opened[saleOf(pack).key] ?? 0;
  const isNew = (player, pack) => Boolean(pack.isNew) && !opened(player, pack);
  const isEarly = (pack) => {
    const release = releaseOf(server);
    return Boolean(pack.early) && release.isEarly && pack.set.includes(release.latest);
  };
  /** The packs that the player has bought before the release, those among them for tickets or rupies, and points. */
  const earlyOf = ({packs}) => packs.early ?? {all: 0, others: 0, points: 0};
  /** The sets in a pack. Before the latest set is released, only the packs that are sold early contain it. */
  const setsOf = (pack) => {
    const {isEarly: isComing, latest} = releaseOf(server);
    return pack.set.filter((set) => pack.early || !isComing || set !== latest);
  };
  const isOnSale = (pack) => setsOf(pack).length > 0;
  /**
   * The client opens the shop on the more expensive version of the latest pack. So that version is only offered after
   * the player has opened the normal one.
   */
  const isOffered = (player, {base}) => !base || opened(player, packOf(base)) > 0;
  const offers = (player) => cards().shop.packs.filter((pack) => isOnSale(pack) && isOffered(player, pack));
  /** For packs that are limited to one a day or one a sale: true if it hasn't been taken. */
  const isLeft = ({packs}, pack, way) =>
    packs.taken[`${pack.id} ${way.type_detail}`] !== (pack.isOnce ? saleOf(pack).key : clock.today());

  /**
   * After the daily pack was taken, the client would show its bonus points beside the normal pack. That pack brings
   * none, so they are set to 0.
   */
  const ofTheDay = (isThere) => ({is_daily_single: isThere, ...(!isThere && {override_increase_gacha_point: 0})});
  const waysOf = (player, pack, language) =>
    pack.ways.map((way) => ({
      ...way,
      gacha_id: gachaId(pack, way),
      ...(way.type_detail === WAY.daily && ofTheDay(isLeft(player, pack, way))),
      ...(isFree(way) && {
        campaign_name: textIn(way.campaign_name, language),
        purchase_limit_count: isLeft(player, pack, way) ? way.daily_free_gacha_count : 0,
      }),
    }));
  /** Rewards for numbers of packs. count: packs that the player has opened. */
  const rewardRows = (player, rewards, count, firstDay) =>
    rewards.map(([at, more]) => {
      const isReceived = count >= at;
      return {
        purchase_count: at,
        reward_list: more.map((reward) => rewardRow(goods.due(player, reward, isReceived, firstDay))),
        is_received: isReceived,
      };
    });
  const earlyInfo = (player, {early}) => {
    const {all, others, points} = earlyOf(player);
    return {
      purchase_count: all,
      purchase_limit_count: early.limit,
      pre_release_point: points,
      pre_release_point_limit: early.points,
      open_count_by_ticket_and_rupy: others,
      open_count_limit_by_ticket_and_rupy: early.others,
      purchase_reward_list: rewardRows(player, early.rewards, all),
    };
  };
  const info = (player, _, {language}) => ({
    pack_config_list: offers(player).map((pack) => {
      const {id, base, kind, show, sleeve, rewards} = pack;
      const points = player.packs.points[id] ?? 0;
      const count = opened(player, pack);
      const sale = saleOf(pack);
      return {
        parent_gacha_id: id,
        base_pack_id: base ?? pack.set[0],
        gacha_type: 1,
        pack_category: kind,
        gacha_detail: textIn(isEarly(pack) ? pack.early.text : pack.text, language),
        sales_period_info: pack.days ? {sales_period_time: clock.until(sale.end)} : {},
        complete_date: clock.text(sale.end),
        is_hide: Boolean(pack.hides) && player.account.tutorial_step !== TUTORIAL.packs,
        is_new: isNew(player, pack),
        is_pre_release: isEarly(pack),
        open_count: count,
        open_count_limit: pack.limit ?? 0,
        override_draw_effect_pack_id: show ?? null,
        override_ui_effect_pack_id: id,
        cardpack_banner_list: (pack.banners ?? []).map(([name, title]) => ({banner_name: name, dialog_title: title})),
        child_gacha_info: waysOf(player, pack, language),
        gacha_point: ORDINARY.includes(kind)
          ? {
              gacha_point: points,
              exchangeable_gacha_point: POINTS.card,
              is_exchangeable_gacha_point: points >= POINTS.card,
              pack_id: id,
              increase_gacha_point: POINTS.pack,
            }
          : null,
        ...(sleeve && {special_sleeve_id: sleeve}),
        ...(player.packs.classes[id] && {selected_class_id: player.packs.classes[id]}),
        ...(rewards && {gacha_purchase_reward: rewardRows(player, rewards, count, sale.firstDay)}),
        ...(isEarly(pack) && {pre_release_gacha_info: earlyInfo(player, pack)}),
      };
    }),
  });

  const hasFree = (player) =>
    offers(player).some((pack) => pack.ways.some((way) => isFree(way) && isLeft(player, pack, way)));

  const news = (player) => {
    const isThere = hasFree(player);
    const pack = {
      is_new: offers(player).some((pack) => isNew(player, pack)),
      is_open_free_gacha_campaign: isThere,
      can_free_gacha: isThere,
    };
    return {shop_notification: {card_pack: pack}};
  };
  return {earlyOf, gachaId, info, isEarly, isFree, isLeft, isOnSale, news, hasFree, opened, packOf, saleOf, setsOf};
}
