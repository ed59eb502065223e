// What card packs contain, and the page with the drop rates.
import {languageOf} from '../base/languages.mjs';
import {chances, draw, PREMIUM} from '../base/odds.mjs';
import {classesPage, classIn, ratesPage} from '../base/pages.mjs';

import {isOnSale, packOf, setsOf, WAY} from './sale.mjs';

export const ONLY_TEN = [WAY.ten, WAY.tenWithLeaders, WAY.starter]; // ways that sell ten packs together

export const cardsWithLeader = ({cards}) => Object.values(cards().shop.withLeaders).map(([card]) => card);
/** The leader that comes with a card or its premium version, if there is one. */
export const leaderWith = ({cards}, id) =>
  Object.values(cards().shop.withLeaders).find(([card]) => card === id || card === id - 1)?.[1];
/**
 * The cards that a pack can have. excluded: ids of cards that it must not have; classId: only this class and neutral
 * cards.
 */
export const poolOf = (server, pack, {excluded = [], classId} = {}) => {
  const clans = classId && [0, classId];
  const sets = setsOf(server, pack);
  const without = new Set(excluded); // in the tutorial, these are all cards that the player has
  return server
    .cards()
    .ordinary.filter(({id, set, clan}) => sets.includes(set) && !without.has(id) && (!clans || clans.includes(clan)));
};
/** If ten packs are opened together, only the last one has a special last card. */
const isTen = (pack) => pack.ways.some((way) => ONLY_TEN.includes(way.type_detail));
const oddsOf = (server, pack) => ({
  last: pack.leaders === 'sure' ? 'leader' : (!isTen(pack) && pack.last) || 'silver',
  leaders: cardsWithLeader(server),
  shining: pack.shining ?? PREMIUM,
});
/** choice: {excluded, classId, isVaried}, see poolOf() and draw(). An admin request can plan the contents. */
export const drawPacks = (server, pack, number, choice) => {
  const {byId, byPremium} = server.cards();
  const rarityOf = (id) => (byId.get(id) ?? byPremium.get(id))?.rarity ?? 1;
  const planned = server.store.get('pack', 'next')?.cards ?? [];
  if (planned.length)
    return Array(number)
      .fill(planned)
      .flat()
      .map((id) => ({card_id: id, rarity: rarityOf(id)}));
  const pool = poolOf(server, pack, choice);
  const odds = {...oddsOf(server, pack), isVaried: choice.isVaried};
  const ofLast = isTen(pack) && pack.last ? {...odds, last: pack.last} : odds;
  return Array.from({length: number}, (_, i) => draw(pool, i === number - 1 ? ofLast : odds)).flat();
};

/** The page with the drop rates. They may depend on the class. */
export const packRates = (server, {url}) =>
  server.store.change(() => {
    const pack = packOf(server, url.searchParams.get('pack_id'));
    if (!pack || !isOnSale(server, pack)) return {status: 404, body: 'no such pack'};
    const language = languageOf(url);
    const isPaidBy = (kind) => pack.ways.some((way) => way.type_detail === kind);
    const isOfClass = isPaidBy(WAY.starter);
    const ofClass = isOfClass ? classIn(url, language) : undefined;
    if (isOfClass && !ofClass) return classesPage(language, `&pack_id=${pack.id}`);
    const odds = oddsOf(server, pack);
    const pool = poolOf(server, pack, {classId: ofClass?.id});
    const places = chances(pool, odds);
    return ratesPage({
      places,
      ofClass,
      canLeaveOut: isPaidBy(WAY.tenWithLeaders),
      shining: odds.shining,
      lastOfAll: isTen(pack) && pack.last && chances(pool, {...odds, last: pack.last}).at(-1),
      names: server.cards().shop.names,
      language,
    });
  });
