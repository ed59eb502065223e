// A campaign in which ranked wins bring boxes, up to a number each day, and enough boxes bring a special one.
import {isOpenTo} from '../base/events.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {boxRow, contentRow, ether, item, rewardRow, rupies} from '../base/rewards.mjs';
import {DAY} from '../base/time.mjs';

import {sendRewards} from './gifts.mjs';

const DAYS = 5;
const BOXES_A_DAY = 5;
const BOXES_FOR_SPECIAL = 15;
/** The state of a day's last box, which is worth more. */
const LAST_BOX = {far: 0, next: 1, received: 2};
const PLAIN = [rupies(30)];
const RARE = [rupies(100), item(10001)];
/** Additional rewards, by the number of the box. */
const LIMITED = {3: item(1), 7: ether(500), 12: item(90001)};
const SPECIAL = [item(10001, 3), rupies(500)];
const LEFT = {Eng: 'From your special treasure box', Jpn: '特別な宝箱の中身'};

export default ({clock, goods, store}) => {
  const latest = () => store.get('server', 'win_campaign');
  const begin = (turn) => store.put('server', 'win_campaign', {id: (latest()?.id ?? 0) + 1, boxes: 0, ...turn});
  const runningFor = (player) => {
    const campaign = latest();
    return campaign && clock.now() < campaign.end && isOpenTo(player, campaign) ? campaign : undefined;
  };
  const hasEarnedSpecial = ({boxes, isSpecialGot}) => boxes >= BOXES_FOR_SPECIAL && !isSpecialGot;
  /** Sends the special box of a finished campaign as gifts if the player has never opened it. */
  const sendUnopened = (player) => {
    const {win_campaign: mine} = player;
    if (!hasEarnedSpecial(mine) || mine.id === runningFor(player)?.id) return;
    mine.isSpecialGot = true;
    sendRewards(player, LEFT, SPECIAL, clock.text());
  };
  const progressIn = ({id, boxes}, player) => {
    const {win_campaign: mine} = player;
    sendUnopened(player);
    if (mine.id !== id) Object.assign(mine, {id, today: 0, boxes, isSpecialGot: false});
    return mine;
  };
  return {
    newcomer: () => ({id: 0, today: 0, boxes: 0, isSpecialGot: false}),
    events: {
      win_campaign: ({day, onlyBefore}) => {
        if (day * DAY >= (latest()?.end ?? 0)) begin({end: (day + DAYS) * DAY, onlyBefore});
      },
    },
    playersDayEnds: ({win_campaign: mine}) => {
      mine.today = 0;
    },
    meanwhile: (player, path) => {
      if (path === 'mypage/index') sendUnopened(player); // before the gifts are counted
    },
    requests: {
      'treasure/open_special_treasure': (player) => {
        const campaign = runningFor(player);
        const mine = campaign && progressIn(campaign, player);
        // The campaign that the client shows has ended, and perhaps the next one has begun.
        if (!mine || (mine.boxes < BOXES_FOR_SPECIAL && !mine.isSpecialGot)) throw new Refused(EVENT_OVER);
        if (!hasEarnedSpecial(mine)) throw new Refused();
        mine.isSpecialGot = true;
        goods.give(player, ...SPECIAL);
        return {treasure_reward_list: SPECIAL.map(boxRow)};
      },
    },
    battleEnds: (player, {kind, isWon}) => {
      const campaign = runningFor(player);
      if (!campaign || kind !== 'rank' || !isWon) return {};
      const mine = progressIn(campaign, player);
      if (mine.today >= BOXES_A_DAY) return {};
      mine.today++;
      mine.boxes++;
      const isRare = mine.today === BOXES_A_DAY;
      const box = [...(isRare ? RARE : PLAIN), ...(LIMITED[mine.boxes] ? [LIMITED[mine.boxes]] : [])];
      goods.give(player, ...box);
      return {
        achieved_info: {win_reward_list: box.map((reward) => ({...rewardRow(reward), grade_id: isRare ? 4 : 1}))},
      };
    },
    home: (player) => {
      const campaign = runningFor(player);
      if (!campaign) return {treasure_info: null};
      const {today, boxes, isSpecialGot} = progressIn(campaign, player);
      const lastBox =
        today >= BOXES_A_DAY ? LAST_BOX.received : today === BOXES_A_DAY - 1 ? LAST_BOX.next : LAST_BOX.far;
      return {
        treasure_info: {
          daily_box_got_num: today,
          max_daily_box_got_num: BOXES_A_DAY,
          grade_id: 0,
          end_time: clock.until(campaign.end),
          daily_rare_box_state: lastBox,
          limited_reward_info: Object.entries(LIMITED).map(([number, reward]) => ({
            ...contentRow(reward),
            is_received: boxes >= Number(number),
          })),
          special_treasure_info: {
            special_treasure_box_necessary_numbers: BOXES_FOR_SPECIAL,
            received_box_numbers: Math.min(boxes, BOXES_FOR_SPECIAL),
            is_got_special_treasure_box: Number(isSpecialGot),
          },
        },
      };
    },
    admin: {
      // {"days": 7, "boxes": 14}: starts a new campaign, in which everybody already has so many boxes.
      'POST win_campaign': ({days = 7, boxes = 0}) => {
        begin({end: clock.now() + days * DAY, boxes});
      },
    },
  };
};
