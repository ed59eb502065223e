// Which card packs a player can buy, and until when. content/shop/packs.mjs defines them.
import {releaseOf} from '../base/release.mjs';
import {DAY} from '../base/time.mjs';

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

export const packOf = ({cards}, id) => cards().shop.packs.find((pack) => pack.id === Number(id));
/** "gacha_id": identifies a pack with a way to pay for it. */
export const gachaId = (pack, way) => pack.id * 100 + way.type_detail;
export const isFree = (way) => way.type_detail === WAY.free || way.type_detail === WAY.freeWithLeader;
/**
 * A sale that lasts some days restarts when it is over. Days count from 1970, so that all players have the same sale.
 */
export const saleOf = ({clock}, {id, days}) => {
  const turn = days ? Math.floor(clock.today() / days) : 0;
  return {
    key: days ? `${id}.${turn}` : String(id),
    firstDay: days ? turn * days : 0,
    end: days ? (turn + 1) * days * DAY : clock.now() + 30 * DAY,
  };
};
export const openedTimes = (server, {packs}, pack) => packs.opened[saleOf(server, pack).key] ?? 0;

// ---- before a release
/** Is the pack sold early, because its set isn't released yet? */
export const isEarly = (server, pack) => {
  const release = releaseOf(server);
  return Boolean(pack.early) && release.isEarly && pack.set.includes(release.latest);
};
/** The packs that the player has bought before the release, those among them for tickets or rupies, and points. */
export const earlyOf = ({packs}) => packs.early ?? {all: 0, others: 0, points: 0};
/** The sets in a pack. Before the latest set is released, only the packs that are sold early contain it. */
export const setsOf = (server, pack) => {
  const {isEarly: isComing, latest} = releaseOf(server);
  return pack.set.filter((set) => pack.early || !isComing || set !== latest);
};
export const isOnSale = (server, pack) => setsOf(server, pack).length > 0;

/**
 * The client opens the shop on the more expensive version of the latest pack. So that version is only offered after
 * the player has opened the normal one.
 */
const isOffered = (server, player, {base}) => !base || openedTimes(server, player, packOf(server, base)) > 0;
export const offersFor = (server, player) =>
  server.cards().shop.packs.filter((pack) => isOnSale(server, pack) && isOffered(server, player, pack));

/** Notes that the player has taken a pack of which there is one a day, or one in each sale. */
export const takeOnce = (server, {packs}, pack, way) => {
  packs.taken[`${pack.id} ${way.type_detail}`] = pack.isOnce ? saleOf(server, pack).key : server.clock.today();
};
/** True if the player hasn't taken such a pack yet. */
export const isLeft = (server, {packs}, pack, way) =>
  packs.taken[`${pack.id} ${way.type_detail}`] !== (pack.isOnce ? saleOf(server, pack).key : server.clock.today());
