// A bingo. Each ticket opens a random square, and so does the first visit of a day. Some squares have boxes, complete
// lines bring rewards, and a full sheet brings the next one. Missions bring tickets.
import {isStampDue} from '../api/login_bonus.mjs';
import {say, textIn} from '../base/languages.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {missionRewardRow, rupies} from '../base/rewards.mjs';
import {DAY} from '../base/time.mjs';
import {areAtRest, doneText} from '../missions/mission.mjs';

import {missionReward, missionRow, MISSIONS, tickets} from './missions.mjs';
import {begin, DAYS, DAYS_WITH_MISSIONS, latest, timeFor, withProgress, withSheet} from './progress.mjs';
import {countLines, isFull, lineRows, openSquares, SHEETS, squareRow} from './sheet.mjs';

const TICKETS_PER_SQUARE = 1;
const WELCOME = tickets(5);
/** For players who share their bingo. */
const POST = {
  reward: rupies(50),
  text: say('Bingo under the harvest moon!\\nWhich line is yours?', '月夜のビンゴ、そろった！\\nあなたは何ライン？'),
};
const TITLE = say('Harvest Moon Bingo', '月夜のビンゴ');
const RULES = say(
  '<p>Each ticket opens a square, and you get one for free on your first visit each day. Lines across, down and from corner to corner earn rewards, and so do the boxes on the sheet. Fill a sheet to get the next one.</p><p>Battles earn tickets as long as the missions last.</p>',
  '<p>チケット1枚でマスが1つひらき、1日の最初の訪問でも1つひらきます。縦・横・ななめがそろうと報酬がもらえ、箱のあるマスにも報酬があります。シートがすべてひらくと、次のシートへ進みます。</p><p>ミッション期間中は、バトルでチケットを獲得できます。</p>',
);

export default (server) => {
  const {clock, goods, players, store} = server;
  /**
   * The first visit of a day opens a square. The client shows the sheet as it was before, and then opens the square.
   */
  const drawOfTheDay = (player, size, mine) => {
    if (mine.day >= clock.today() || isFull(size, mine)) return {sheet: mine};
    const sheet = structuredClone(mine);
    mine.day = clock.today();
    const drawn = openSquares(server, player, size, mine, 1);
    return {sheet, answer: {login_bonus: {...drawn, reward_list: goods.changedRows(player)}}};
  };
  const info = (player, {is_display_update: isUpdate}) => {
    const {event, mine, isOver, hasMissions} = withSheet(server, player);
    const {size} = event;
    if (isOver) throw new Refused(EVENT_OVER);
    if (isStampDue(server, player)) return {can_give_login_bonus: true};
    if (!mine.isWelcome) {
      mine.isWelcome = true;
      goods.give(player, WELCOME);
    }
    const {sheet: shown, answer} = isUpdate ? {sheet: mine} : drawOfTheDay(player, size, mine);
    const lines = countLines(size, shown);
    const endAfter = (days) => clock.until((event.day + days) * DAY);
    return {
      campaign_id: event.id,
      sheet_num: shown.sheet,
      bingo_ticket_num: goods.count(player, tickets(0)),
      max_square_num: size * size,
      max_sheet_num: SHEETS,
      bingo_draw_cost: TICKETS_PER_SQUARE,
      notice_text_id: 'bingo',
      start_time: clock.text(event.day * DAY),
      end_time: endAfter(DAYS),
      mission_end_time: endAfter(DAYS_WITH_MISSIONS),
      is_mission_active_period: hasMissions,
      square_list: [0, ...shown.numbers.map(squareRow(shown))], // the client skips the first element
      all_line_reward_list: Array.from({length: SHEETS}, (_, i) => lineRows(size, i + 1)),
      mission_list: MISSIONS.map(missionRow(player.language, size, mine.counts)),
      current_line_reward_list: lineRows(size, shown.sheet).map((row) => ({
        ...row,
        is_achieved: Number(lines >= row.line_num),
      })),
      ...answer,
    };
  };
  const draw = (player, {draw_count: wanted}) => {
    const {event, mine, isOver} = withSheet(server, player);
    const count = Number(wanted);
    if (isOver) throw new Refused(EVENT_OVER);
    const answer = openSquares(server, player, event.size, mine, count);
    goods.take(player, tickets(count * TICKETS_PER_SQUARE));
    return answer;
  };
  /** Sharing is only rewarded once. */
  const share = (player) => {
    const {mine, isOver} = withSheet(server, player);
    if (isOver) throw new Refused(EVENT_OVER);
    if (!mine.isTold) {
      mine.isTold = true;
      goods.give(player, POST.reward);
    }
    const text = textIn(POST.text, player.language);
    return {tweet_text: text, tweet_tag: 'HarvestMoonBingo', tweet_url: '', tweet_image: ''};
  };
  const countBattle = (player, battle) => {
    if (!battle.classId || battle.isNoContest || battle.kind === 'puzzle' || areAtRest(store)) return {};
    const {event, hasMissions, mine} = withProgress(server, player);
    if (!hasMissions) return {};
    const done = MISSIONS.filter(({number, counts}, i) => counts(battle) && ++mine.counts[i] === number);
    if (!done.length) return {};
    const rewards = done.map((mission) => missionReward(event, mission));
    goods.give(player, ...rewards);
    return {
      achieved_info: {
        achieved_mission_list: done.map(({name}) => ({
          achieved_message: doneText(player.language, textIn(name, player.language)),
        })),
        achieved_mission_reward_list: rewards.map(missionRewardRow),
      },
    };
  };

  return {
    newcomer: () => ({id: 0}),
    events: {
      bingo: (turn) => {
        const {day, size} = latest(server);
        if (turn.day >= day + DAYS) begin(server, {...turn, size: 8 - size}); // small and large sheets alternate
      },
    },
    requests: {'bingo/info': info, 'bingo/draw': draw, 'bingo/receive_tweet_reward': share},
    notices: {bingo: {title: TITLE, text: RULES}},
    home: (player) => {
      const {event, isOver} = timeFor(server, player);
      const {bingo: mine} = player;
      if (isOver) return {};
      const hasTicket = () => goods.count(player, tickets(0)) >= TICKETS_PER_SQUARE;
      const canDraw =
        mine.id !== event.id || !mine.sheet || (!isFull(event.size, mine) && (mine.day < clock.today() || hasTicket()));
      return {
        sub_banner_list: [{image_name: 'bingo', click: 'bingo', status: String(event.id), has_reward: Number(canDraw)}],
      };
    },
    battleEnds: countBattle,
    admin: {
      // Starts a new bingo that began `day` days ago, with sheets of 9 or 25 squares.
      'POST bingo': ({day = 0, squares = 25}) => {
        begin(server, {day: clock.today() - day, size: squares === 9 ? 3 : 5});
      },
      // Sets a player's progress: {"sheet": 5, "open": [1, 2], "next": [3], "day": 0}. next: squares that are drawn
      // first; boxes: {square: grade}; day: the last free draw, counted from today.
      'POST bingo_player': ({viewer_id: id, day, ...changes}) => {
        const {mine} = withSheet(server, players.named(id));
        Object.assign(mine, changes, day !== undefined && {day: clock.today() + day});
      },
    },
  };
};
