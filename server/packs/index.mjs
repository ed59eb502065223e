// Card packs: opening them, and exchanging their points. content/shop/packs.mjs defines the packs.
import {heldCards} from '../api/cards.mjs';
import {CLASSES} from '../api/classes.mjs';
import {lotteryEntry} from '../api/lottery.mjs';
import {RARITY} from '../base/cards.mjs';
import {GOODS} from '../base/goods.mjs';
import {languageOf} from '../base/languages.mjs';
import {chances, draw, PREMIUM} from '../base/odds.mjs';
import {classesPage, classIn, ratesPage} from '../base/pages.mjs';
import {Refused} from '../base/refused.mjs';
import {earlyAnswer, releaseOf} from '../base/release.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {DAY} from '../base/time.mjs';
import {TUTORIAL} from '../base/tutorial.mjs';

import {ORDINARY, packSale, POINTS, WAY} from './sale.mjs';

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
const ONLY_TEN = [WAY.ten, WAY.tenWithLeaders, WAY.starter]; // ways that sell ten packs together
const MOST_PACKS = 10; // in one request
const EARLY_DAYS = 5; // between the arrival of a new set and its release
const PACK_KIND = {tutorial: 1, starter: 5}; // "pack_category"
/** For the first legendary card that a player gets for pack points. */
const GIFT = {type: GOODS.emblem, id: 100000007, number: 1};

export default (server) => {
  const {cards, clock, goods, players, store} = server;
  const {earlyOf, gachaId, hasFree, info, isEarly, isFree, isLeft, isOnSale, news, opened, packOf, saleOf, setsOf} =
    packSale(server);

  // ---- contents
  const cardsWithLeader = () => Object.values(cards().shop.withLeaders).map(([card]) => card);
  /** The leader that comes with a card or its premium version, if there is one. */
  const leaderWith = (id) =>
    Object.values(cards().shop.withLeaders).find(([card]) => card === id || card === id - 1)?.[1];
  const poolOf = (pack, {excluded = [], classId} = {}) => {
    const clans = classId && [0, classId];
    const sets = setsOf(pack);
    const without = new Set(excluded); // in the tutorial, these are all cards that the player has
    return cards().ordinary.filter(
      ({id, set, clan}) => sets.includes(set) && !without.has(id) && (!clans || clans.includes(clan)),
    );
  };
  /** If ten packs are opened together, only the last one has a special last card. */
  const isTen = (pack) => pack.ways.some((way) => ONLY_TEN.includes(way.type_detail));
  const oddsOf = (pack) => ({
    last: pack.leaders === 'sure' ? 'leader' : (!isTen(pack) && pack.last) || 'silver',
    leaders: cardsWithLeader(),
    shining: pack.shining ?? PREMIUM,
  });
  /** choice: {excluded, classId, isVaried}, see poolOf() and draw(). An admin request can plan the contents. */
  const drawPacks = (pack, number, choice) => {
    const {byId, byPremium} = cards();
    const rarityOf = (id) => (byId.get(id) ?? byPremium.get(id))?.rarity ?? 1;
    const planned = store.get('pack', 'next')?.cards ?? [];
    if (planned.length)
      return Array(number)
        .fill(planned)
        .flat()
        .map((id) => ({card_id: id, rarity: rarityOf(id)}));
    const pool = poolOf(pack, choice);
    const odds = {...oddsOf(pack), isVaried: choice.isVaried};
    const ofLast = isTen(pack) && pack.last ? {...odds, last: pack.last} : odds;
    return Array.from({length: number}, (_, i) => draw(pool, i === number - 1 ? ofLast : odds)).flat();
  };

  // ---- opening packs
  /** One sale only allows this once, or once a day. */
  const isSingle = (way) => way.type_detail === WAY.daily || isFree(way);
  /** Before a release, packs for tickets or rupies are limited, and bring no points. */
  const isPaidOtherwise = ({type_detail: kind}) => kind === WAY.tickets || kind === WAY.rupies;
  /** Checks a request to open packs: {pack, way, number, classId}. Refused if the player can't open them. */
  const orderOf = (player, {parent_gacha_id: id, gacha_id: wanted, pack_number: count, class_id: chosen}) => {
    const pack = packOf(id);
    const way = pack?.ways.find((other) => gachaId(pack, other) === Number(wanted));
    const number = Number(count);
    if (!way || !isOnSale(pack) || !(Number.isInteger(number) && number >= 1 && number <= MOST_PACKS))
      throw new Refused();
    const kind = way.type_detail;
    const classId = kind === WAY.starter ? Number(chosen ?? player.packs.classes[pack.id]) : undefined;
    const early = earlyOf(player);
    const isRightNumber =
      (!ONLY_TEN.includes(kind) || number === MOST_PACKS) &&
      (!isSingle(way) || number === (way.daily_free_gacha_count ?? 1));
    const isAvailable =
      (!isSingle(way) || isLeft(player, pack, way)) &&
      (!pack.limit || opened(player, pack) + number <= pack.limit) &&
      (!isEarly(pack) || early.all + number <= pack.early.limit) &&
      (!isEarly(pack) || !isPaidOtherwise(way) || early.others + number <= pack.early.others);
    if (!isRightNumber || !isAvailable || (classId !== undefined && !CLASSES.includes(classId))) throw new Refused();
    return {pack, way, number, classId};
  };
  const pay = (player, {pack, way, number}) => {
    const kind = way.type_detail;
    if (!isFree(way)) goods.take(player, {type: PAID_IN[kind], id: way.item_id, number: way.cost * number});
    if (isSingle(way)) player.packs.taken[`${pack.id} ${kind}`] = pack.isOnce ? saleOf(pack).key : clock.today();
  };
  /** Rewards for a number that was reached now. rewards: [[number, list], …] */
  const reached = (rewards, before, now) =>
    (rewards ?? []).flatMap(([number, list]) => (before < number && now >= number ? list : []));
  /** Counts the packs and adds their points. Returns the rewards that this brings. */
  const count = (player, {pack, way, number}) => {
    const {packs} = player;
    const before = opened(player, pack);
    const points = number * (way.override_increase_gacha_point ?? POINTS.pack);
    packs.opened[saleOf(pack).key] = before + number;
    if (ORDINARY.includes(pack.kind)) packs.points[pack.id] = (packs.points[pack.id] ?? 0) + points;
    const rewards = reached(pack.rewards, before, before + number);
    if (!isEarly(pack)) return rewards;

    const {rewards: earlyRewards, points: fullGauge, filled} = pack.early;
    const early = earlyOf(player);
    const isOther = isPaidOtherwise(way);
    const now = {
      all: early.all + number,
      others: early.others + (isOther ? number : 0),
      points: Math.min(fullGauge, early.points + (isOther ? 0 : points)),
    };
    packs.early = now;
    return [
      ...rewards,
      ...reached(earlyRewards, early.all, now.all),
      ...reached([[fullGauge, filled]], early.points, now.points),
    ];
  };
  /** known: cards that must not be drawn. If it is given, all drawn cards are different. */
  const open = (player, parameters, known) => {
    const order = orderOf(player, parameters);
    const {pack, way, number, classId} = order;
    const {exclude_card_ids: sent} = parameters;
    const canExclude = way.type_detail === WAY.tenWithLeaders && Array.isArray(sent);
    const excluded = known ?? (canExclude ? sent.map(Number).filter((id) => cardsWithLeader().includes(id)) : []);
    pay(player, order);
    const drawn = drawPacks(pack, number, {excluded, classId, isVaried: Boolean(known)});
    goods.give(player, ...drawn.map(({card_id: id}) => ({type: GOODS.card, id, number: 1})));
    const leaders = pack.leaders ? drawn.filter(({card_id: id}) => leaderWith(id)) : [];
    for (const card of leaders) card.special_effect = 1;
    const rewards = [
      ...leaders.map(({card_id: id}) => ({type: GOODS.leader, id: leaderWith(id), number: 1})),
      ...count(player, order),
    ];
    return {
      mission_result: lotteryEntry(server)(player),
      pack_list: drawn,
      rewards: goods.award(player, ...rewards).map(rewardRow),
      is_special_effect: leaders.length > 0,
    };
  };

  // ---- pack points: with enough of them, players can choose a gold or legendary card of the pack
  const exchangeable = (player, pack) => {
    const pool = poolOf(pack).filter(({rarity}) => rarity > RARITY.silver);
    const hasGift = goods.count(player, GIFT) > 0;
    const row = ({id, rarity}) => [
      id,
      {
        reward_list: rarity === RARITY.legendary ? [rewardRow(GIFT)] : [],
        is_received: hasGift,
        is_display_prize: false,
      },
    ];
    return [0, ...CLASSES].map((clan) => Object.fromEntries(pool.filter((card) => card.clan === clan).map(row)));
  };
  const exchange = (player, {card_id: id, odds_gacha_id: odds, parent_gacha_id: parent}) => {
    const pack = packOf(parent);
    const {packs} = player;
    const offers = pack && packOf(odds) ? exchangeable(player, pack) : [];
    const offer = offers.map((ofClass) => ofClass[Number(id)]).find(Boolean);
    if (!offer || !ORDINARY.includes(pack.kind) || !(packs.points[pack.id] >= POINTS.card)) throw new Refused();
    packs.points[pack.id] -= POINTS.card;
    goods.give(player, {type: GOODS.card, id: Number(id), number: 1});
    if (offer.reward_list.length && !offer.is_received) goods.give(player, GIFT);
  };

  const tutorialOpen = (player, parameters) => {
    const {account} = player;
    const pack = packOf(parameters.parent_gacha_id);
    if (account.tutorial_step !== TUTORIAL.packs || pack?.kind !== PACK_KIND.tutorial) throw new Refused();
    account.tutorial_step = TUTORIAL.end;
    // All cards are new to the player, as long as such cards are left in each rarity.
    const known = [...heldCards(cards(), player).keys()];
    const raritiesLeft = new Set(poolOf(pack, {excluded: known}).map(({rarity}) => rarity));
    return {
      ...open(player, parameters, raritiesLeft.size === RARITY.legendary ? known : []),
      tutorial_step: TUTORIAL.end,
    };
  };
  /** The leaders of a pack by class, and whether the player owns them. */
  const leadersOf = (player, {parent_gacha_id: id}) => {
    const pack = packOf(id);
    const pool = pack?.leaders ? poolOf(pack).map((card) => card.id) : [];
    const rowOf = (card, leader) => ({
      card_id: card,
      leader_skin_id: leader,
      has_leader_skin: goods.count(player, {type: GOODS.leader, id: leader}) > 0,
      reward_list: [rewardRow({type: GOODS.leader, id: leader, number: 1})],
    });
    return Object.fromEntries(
      Object.entries(cards().shop.withLeaders)
        .filter(([, [card]]) => pool.includes(card))
        .map(([clan, [card, leader]]) => [clan, {0: rowOf(card, leader)}]),
    );
  };
  const rates = ({url}) =>
    store.change(() => {
      const pack = packOf(url.searchParams.get('pack_id'));
      if (!pack || !isOnSale(pack)) return {status: 404, body: 'no such pack'};
      const language = languageOf(url);
      const isPaidBy = (kind) => pack.ways.some((way) => way.type_detail === kind);
      const isOfClass = isPaidBy(WAY.starter);
      const ofClass = isOfClass ? classIn(url, language) : undefined;
      if (isOfClass && !ofClass) return classesPage(language, `&pack_id=${pack.id}`);
      const odds = oddsOf(pack);
      const pool = poolOf(pack, {classId: ofClass?.id});
      const places = chances(pool, odds);
      return ratesPage({
        places,
        ofClass,
        canLeaveOut: isPaidBy(WAY.tenWithLeaders),
        shining: odds.shining,
        lastOfAll: isTen(pack) && pack.last && chances(pool, {...odds, last: pack.last}).at(-1),
        names: cards().shop.names,
        language,
      });
    });
  /** Days until a set is released, during which its packs are sold early. 0: it is released. */
  const releaseIn = (days) => {
    store.put('shop', 'release', {end: clock.now() + days * DAY});
    for (const player of players.all()) {
      delete player.packs.early;
      player.exchanges.early = 0; // lent cards of the latest set
    }
  };
  /** If the content has a new set since the last look, its early sale begins. */
  const findNewSet = () => {
    const {latest} = releaseOf(server);
    const known = store.get('shop', 'latest set') ?? store.put('shop', 'latest set', {id: latest});
    const isSoldEarly = cards().shop.packs.some((pack) => pack.early && pack.set.includes(latest));
    if (latest > known.id && isSoldEarly) releaseIn(EARLY_DAYS);
    known.id = latest;
  };
  return {
    begins: findNewSet,
    dayEnds: findNewSet,
    newcomer: () => ({opened: {}, points: {}, taken: {}, classes: {}}),
    requests: {
      'pack/info': info,
      'tutorial/pack_info': info,
      'pack/open': (player, parameters) => open(player, parameters), // without the client's headers
      'tutorial/pack_open': tutorialOpen,
      'pack/set_rotation_starter_class': ({packs}, {pack_id: id, class_id: classId}) => {
        if (packOf(id)?.kind !== PACK_KIND.starter || !CLASSES.includes(Number(classId))) throw new Refused();
        packs.classes[id] = Number(classId);
      },
      'pack/get_leader_skin_owned_status': leadersOf,
      'pack/get_gacha_point_rewards': (player, {parent_gacha_id: id}) => ({
        gacha_point_rewards: packOf(id) ? exchangeable(player, packOf(id)) : [],
      }),
      'pack/exchange_gacha_point': exchange,
    },
    routes: [['GET', /^vantrel\/(?:pages\/rates|webview2\/index\/gacharate)$/, rates]],
    load: () => earlyAnswer(server),
    home: (player) => ({pre_release_status: Number(releaseOf(server).isEarly), ...news(player)}),
    refresh: news,
    battleEnds: (player) => ({shop_notification: {card_pack: hasFree(player)}}), // only the badge of the shop
    admin: {
      // The cards of the next packs; [] or nothing: random again.
      'POST packs': ({cards: ids = []}) => {
        store.put('pack', 'next', {cards: ids.map(Number)});
      },
      // Sets a player's pack points, by default to the price of a card.
      'POST pack_points': ({viewer_id: id, pack = 10007, points = POINTS.card}) => {
        players.named(id).packs.points[pack] = points;
      },
      // Days until the latest set is released; 0: it is released.
      'POST release': ({days = 0}) => {
        releaseIn(days);
        const {latest, end} = releaseOf(server);
        return {latest, end: clock.text(end)};
      },
    },
  };
};
