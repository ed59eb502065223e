// What home shows of news: its banners, and announcements. pages.mjs has the news themselves.
import {hasMissions} from '../api/newcomers.mjs';
import {daysSinceFirst} from '../base/events.mjs';
import {DAY} from '../base/time.mjs';
import {timeFor} from '../colosseum/event.mjs';
import {areAtRest} from '../missions/mission.mjs';

import {NEWS, newsPages} from './pages.mjs';

const banner = (image, click, status = '', more = {}) => ({
  image_name: `banner_${image}`,
  click,
  status: String(status),
  ...more,
});
const BANNERS = [
  banner('packs', 'card_pack', 10007, {change_time: 6}),
  banner('news', 'announce', 4),
  banner('arena', 'colosseum'),
  banner('story', 'story_section_select'),
  banner('leaders', 'leader_skin'),
  banner('vote', 'dialog', 1),
  banner('missions', 'mission', 0),
  banner('cards', 'dialog_info', '', {image_paths: ['banner_story_info', 'banner_leaders_info']}),
];
const FOR_NEWCOMERS = banner('newcomers', 'beginner_mission'); // shown first while newcomer missions are left
/**
 * On a player's second day, the news open by themselves. On the third, the latest card set is announced: at home, and
 * after the first ranked battle or quest.
 */
const NEWS_DAY = 1;
const ANNOUNCEMENT_DAY = 2;
const ANNOUNCEMENT = {
  title_text_id: 'Common_0036',
  image: 'announcement',
  button_list: [{scene: 'card_pack', button_text_id: 'Shop_0001', status: '10007'}],
};
/** Battles whose result can show an announcement. */
const ANNOUNCED_AFTER = ['rank', 'quest', 'quest_puzzle', 'boss_rush'];

export default (server) => {
  const {clock, store} = server;
  let firstDay = 0;
  const isDay = (player, day) => !areAtRest(store) && daysSinceFirst(player, clock) === day;
  /** Without the arena's banner while there is no Grand Prix for the player. */
  const usualBanners = (player) => [
    ...(hasMissions(server, player) ? [FOR_NEWCOMERS] : []),
    ...BANNERS.filter(({click}) => click !== 'colosseum' || timeFor(server, player).stage),
  ];
  return {
    begins: () => {
      firstDay = store.get('news', 'first') ?? store.put('news', 'first', clock.today());
    },
    routes: newsPages(server, () => firstDay),
    newcomer: () => ({homeVisits: 0, battles: 0}), // on the day of the announcement
    meanwhile: (player, path) => {
      if (path === 'mypage/index' && isDay(player, ANNOUNCEMENT_DAY)) player.news.homeVisits++;
    },
    home: (player) => {
      const planned = store.get('news', 'home') ?? {};
      const latest = isDay(player, NEWS_DAY) ? clock.text(clock.today() * DAY) : '';
      const isAnnounced = isDay(player, ANNOUNCEMENT_DAY) && player.news.homeVisits === 1;
      const announcement = planned.announcement ?? (isAnnounced && ANNOUNCEMENT);
      return {
        last_announce_id: NEWS[0].id,
        last_announce_update_time: planned.latest || latest, // if this is later than the last time, the news open
        banner: planned.banners ?? usualBanners(player),
        sub_banner_list: planned.small ?? [], // events add theirs
        home_dialog_list: announcement ? [announcement] : [],
      };
    },
    battleEnds: (player, {kind}) => {
      if (!ANNOUNCED_AFTER.includes(kind)) return {};
      const isAnnounced = isDay(player, ANNOUNCEMENT_DAY) && ++player.news.battles === 1;
      const announcement = store.get('news', 'home')?.afterBattle ?? (isAnnounced && ANNOUNCEMENT);
      return announcement ? {battle_dialog_list: [announcement]} : {};
    },
    admin: {
      // {"banners": [{"image_name", "click", "status"}], "small": […], "announcement": {…}, "afterBattle": {…},
      // "isNew": true}. Missing members get their usual values.
      'POST news': ({isNew, ...wanted}) => {
        store.put('news', 'home', {...wanted, latest: isNew ? clock.text() : ''});
      },
    },
  };
};
