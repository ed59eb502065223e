// A campaign that an admin request starts. Ranked wins bring boxes, up to a number each day, and enough boxes bring a
// special one.
import {GOODS} from '../base/goods.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';

import {sendRewards} from './gifts.mjs';

const DAILY = 5;
const WANTED = 15;
const NO_GET = 0;
const ACTIVE = 1;
const ALREADY_GET = 2; // states of the last box of a day, which is worth more
const PLAIN = [{type: GOODS.rupy, number: 30}];
const RARE = [
  {type: GOODS.rupy, number: 100},
  {type: GOODS.item, id: 10001, number: 1},
];
/** Additional rewards, by the number of the box. */
const LIMITED = {
  3: {type: GOODS.item, id: 1, number: 1},
  7: {type: GOODS.ether, number: 500},
  12: {type: GOODS.item, id: 90001, number: 1},
};
const SPECIAL = [
  {type: GOODS.item, id: 10001, number: 3},
  {type: GOODS.rupy, number: 500},
];
const LEFT = {Eng: 'From your special treasure box', Jpn: '特別な宝箱の中身'};

const row = ({type, id = 0, number}) => ({reward_type: type, reward_detail_id: id, reward_num: number});

export default ({clock, goods, store}) => {
  const running = () => {
    const campaign = store.get('server', 'win_campaign');
    return campaign && clock.now() < campaign.end ? campaign : undefined;
  };
  const isReady = ({boxes, isSpecialGot}) => boxes >= WANTED && !isSpecialGot;
  /** Sends the special box of a finished campaign as gifts if the player has never opened it. */
  const sendLeft = (player) => {
    const {win_campaign: mine} = player;
    if (!isReady(mine) || mine.id === running()?.id) return;
    mine.isSpecialGot = true;
    sendRewards(player, LEFT, SPECIAL, clock.text());
  };
  /** The player's progress in this campaign. */
  const won = (player, {id, boxes}) => {
    const {win_campaign: mine} = player;
    sendLeft(player);
    if (mine.id !== id) Object.assign(mine, {id, today: 0, boxes, isSpecialGot: false});
    return mine;
  };
  return {
    newcomer: () => ({id: 0, today: 0, boxes: 0, isSpecialGot: false}),
    playersDayEnds: ({win_campaign: mine}) => {
      mine.today = 0;
    },
    meanwhile: (player, path) => {
      if (path === 'mypage/index') sendLeft(player); // this may send gifts, so it must happen before they are counted
    },
    requests: {
      'treasure/open_special_treasure': (player) => {
        const campaign = running();
        const mine = campaign && won(player, campaign);
        if (!mine || (mine.boxes < WANTED && !mine.isSpecialGot)) throw new Refused(EVENT_OVER); // the campaign has ended, or a new one has begun
        if (!isReady(mine)) throw new Refused();
        mine.isSpecialGot = true;
        goods.give(player, ...SPECIAL);
        return {
          treasure_reward_list: SPECIAL.map(({type, id = 0, number}) => ({
            reward_type: type,
            reward_id: id,
            reward_num: number,
          })),
        };
      },
    },
    battleEnds: (player, {kind, isWon}) => {
      const campaign = running();
      if (!campaign || kind !== 'rank' || !isWon) return {};
      const mine = won(player, campaign);
      if (mine.today >= DAILY) return {};
      mine.today++;
      mine.boxes++;
      const box = [...(mine.today === DAILY ? RARE : PLAIN), ...(LIMITED[mine.boxes] ? [LIMITED[mine.boxes]] : [])];
      goods.give(player, ...box);
      return {
        achieved_info: {
          win_reward_list: box.map(({type, id = 0, number}) => ({
            reward_type: type,
            reward_detail_id: id,
            reward_number: number,
            grade_id: mine.today === DAILY ? 4 : 1,
          })),
        },
      };
    },
    home: (player) => {
      const campaign = running();
      if (!campaign) return {treasure_info: null};
      const {today, boxes, isSpecialGot} = won(player, campaign);
      return {
        treasure_info: {
          daily_box_got_num: today,
          max_daily_box_got_num: DAILY,
          grade_id: 0,
          end_time: clock.until(campaign.end),
          daily_rare_box_state: today >= DAILY ? ALREADY_GET : today === DAILY - 1 ? ACTIVE : NO_GET,
          limited_reward_info: Object.entries(LIMITED).map(([number, one]) => ({
            ...row(one),
            is_received: boxes >= Number(number),
          })),
          special_treasure_info: {
            special_treasure_box_necessary_numbers: WANTED,
            received_box_numbers: Math.min(boxes, WANTED),
            is_got_special_treasure_box: Number(isSpecialGot),
          },
        },
      };
    },
    admin: {
      // {"days": 7, "boxes": 14}: it begins anew; `boxes`, who already has some.
      'POST win_campaign': ({days = 7, boxes = 0, begin = clock.now()}) => {
        const id = (store.get('server', 'win_campaign')?.id ?? 0) + 1;
        store.put('server', 'win_campaign', {id, end: begin + days * 86400, boxes});
      },
    },
  };
};
