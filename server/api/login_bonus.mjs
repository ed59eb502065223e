// The daily stamp: when the game first starts on a day, the player gets the next reward of a stamp card. The client
// shows it once, before home.
import {isOpenTo} from '../base/events.mjs';
import {say, textIn} from '../base/languages.mjs';
import {ether, item, packTickets, rewardRow, rupies, spotPoints} from '../base/rewards.mjs';
import {DAY, WEEK} from '../base/time.mjs';
import {TUTORIAL} from '../base/tutorial.mjs';
import {areAtRest} from '../missions/mission.mjs';

const large = (reward) => ({...reward, isLarge: true});
const CARD = [
  rupies(20),
  ether(100),
  rupies(30),
  item(1000),
  large(packTickets()),
  spotPoints(100),
  ether(200),
  rupies(30),
  item(1001),
  large(rupies(150)),
];
const TITLE = say('Stamps of the Road', '旅路のスタンプ');
const STREAK = {text: say('Seven days in a row', '7日連続'), reward: rupies(50)};
/** An additional stamp card. It has a stamp for each day of the festival. */
const FESTIVAL = {
  text: say('Festival of Lanterns', '灯籠まつり'),
  img: 'bg_mypage_night',
  rewards: [rupies(50), item(10001), rupies(50), ether(300), packTickets(), large(item(90001))],
};
const LARGE_STAMP = 2; // "effect_id"
const stampRow = ({isLarge, ...reward}) => ({...rewardRow(reward), ...(isLarge && {effect_id: LARGE_STAMP})});

/** True if today's stamp is still due. It is only given when the game starts. */
export const isStampDue = ({clock, store}, {login_bonus: mine, account}) =>
  !areAtRest(store) && account.tutorial_step >= TUTORIAL.end && mine.day >= 0 && mine.day < clock.today();

export default ({clock, goods, store}) => {
  const text = ({language}, words) => textIn(words, language);
  const latestFestival = () => store.get('server', 'login_campaign');
  const festivalFor = (player) => {
    const festival = latestFestival();
    return festival && clock.now() < festival.end && isOpenTo(player, festival) ? festival : undefined;
  };
  const begin = (turn) => store.put('server', 'login_campaign', {id: (latestFestival()?.id ?? 0) + 1, ...turn});
  const giveStamp = (player) => {
    const {login_bonus: mine} = player;
    mine.streak = mine.day === clock.today() - 1 ? mine.streak + 1 : 1;
    mine.day = clock.today();
    const isFull = mine.streak % WEEK === 0;
    const place = mine.count++ % CARD.length;
    const festival = festivalFor(player);
    if (festival && mine.campaign.id !== festival.id) mine.campaign = {id: festival.id, count: 0};
    const special = festival && mine.campaign.count < FESTIVAL.rewards.length ? mine.campaign.count++ : -1;
    goods.give(
      player,
      CARD[place],
      ...(isFull ? [STREAK.reward] : []),
      ...(special >= 0 ? [FESTIVAL.rewards[special]] : []),
    );
    mine.told = {place, isFull, special, begin: festival?.begin, end: festival?.end};
  };
  /** The festival's card: the stamps so far, and those that the player can still get. */
  const festivalCard = (player, {special, begin: start, end}) => {
    const daysLeft = Math.max(Math.ceil(end / DAY) - 1 - clock.today(), 0); // after today
    return {
      name: text(player, FESTIVAL.text),
      now_count: special + 1,
      img: FESTIVAL.img,
      start_date: clock.text(start),
      end_date: clock.until(end),
      reward: FESTIVAL.rewards.slice(0, special + 1 + daysLeft).map(stampRow),
    };
  };
  return {
    // day: of the last stamp. told: the last stamp, until the client has shown it. special: the place of the festival's
    // stamp, or -1.
    newcomer: () => ({day: -1, count: 0, streak: 0, campaign: {id: 0, count: 0}, told: null}),
    events: {
      login_campaign: ({day, onlyBefore}) => {
        const start = day * DAY;
        const end = start + FESTIVAL.rewards.length * DAY;
        if (start >= (latestFestival()?.end ?? 0)) begin({begin: start, end, onlyBefore});
      },
    },
    meanwhile: (player, path) => {
      const {login_bonus: mine} = player;
      if (path !== 'load/index') return;
      // The first day already brings the welcome gifts, so there is no stamp, but the day counts.
      if (mine.day < 0) Object.assign(mine, {day: clock.today(), streak: 1});
      if (isStampDue({clock, store}, player)) giveStamp(player);
    },
    load: (player) => {
      const {told: stamp} = player.login_bonus;
      if (!stamp) return {};
      return {
        daily_login_bonus: {
          normal: {
            name: text(player, TITLE),
            now_count: stamp.place + 1,
            is_next_reward: true,
            reward: CARD.map(stampRow),
          },
          ...(stamp.isFull && {total: {reward: [{...stampRow(STREAK.reward), name: text(player, STREAK.text)}]}}),
          campaign: stamp.special < 0 ? [] : [festivalCard(player, stamp)],
        },
      };
    },
    home: (player) => {
      if (player.login_bonus.told) player.login_bonus.told = null;
      return {can_give_daily_login_bonus: isStampDue({clock, store}, player)};
    },
    admin: {
      // {"days": 6}: everybody also gets the stamps of a festival for so long.
      'POST login_campaign': ({days = 6}) => {
        const start = clock.now();
        begin({begin: start, end: start + days * DAY});
      },
    },
  };
};
