// Sheets of the bingo: their squares, boxes and lines, and what these bring.
import {randomInt} from 'node:crypto';

import {GOODS} from '../base/goods.mjs';
import {Refused} from '../base/refused.mjs';
import {ether, packTickets, rewardRow, rupies} from '../base/rewards.mjs';

export const MOST_SQUARES = 10; // that can be opened with one request
export const SHEETS = 5;
/** Rewards by number of lines, for small and large sheets. Later sheets bring more. */
const LINES = {
  3: {1: rupies(20), 3: ether(100), 5: rupies(50), 8: packTickets()},
  5: {1: rupies(20), 2: ether(100), 3: rupies(30), 5: packTickets(), 8: rupies(80), 12: packTickets(2)},
};
/** The contents of boxes by grade, and the grades of the boxes on a sheet by its size. */
const BOXES = {1: rupies(10), 2: ether(50), 3: rupies(30), 4: ether(200), 5: packTickets()};
const GRADES = {3: [2, 4], 5: [1, 2, 3, 5]};

/** The squares of all lines: rows, columns and diagonals. */
const linesOf = (size) => {
  const each = (make) => Array.from({length: size}, (_, i) => make(i));
  return [
    ...each((y) => each((x) => y * size + x + 1)),
    ...each((x) => each((y) => y * size + x + 1)),
    each((i) => i * size + i + 1),
    each((i) => (i + 1) * size - i),
  ];
};
const linesIn = (size, openSquares) => linesOf(size).filter((line) => line.every((id) => openSquares.includes(id)));
const shuffled = (list) => {
  const rest = [...list];
  return list.map(() => rest.splice(randomInt(rest.length), 1)[0]);
};
export const newSheet = (size) => {
  const numbers = shuffled(Array.from({length: size * size}, (_, i) => i + 1));
  const places = shuffled(numbers);
  return {numbers, boxes: Object.fromEntries(GRADES[size].map((grade, i) => [places[i], grade])), open: []};
};
export const isFull = (size, {open}) => open.length === size * size;
const lineReward = (size, sheet, lines) => {
  const reward = LINES[size][lines];
  return {...reward, number: reward.number * (reward.type === GOODS.item ? 1 : sheet)};
};

/** Opens so many random squares, and gives what they bring. Returns the answer. */
export const openSquares = ({goods}, player, size, mine, count) => {
  const closed = mine.numbers.map((_, i) => i + 1).filter((id) => !mine.open.includes(id));
  if (!(Number.isInteger(count) && count >= 1 && count <= Math.min(MOST_SQUARES, closed.length))) throw new Refused();
  const planned = (mine.next ?? []).filter((id) => closed.includes(id)); // by an admin request
  const drawn = [...planned, ...shuffled(closed.filter((id) => !planned.includes(id)))].slice(0, count);
  const {sheet} = mine;
  const linesBefore = linesIn(size, mine.open);
  mine.open.push(...drawn);
  const lines = linesIn(size, mine.open);
  const rewardedCounts = Object.keys(LINES[size])
    .map(Number)
    .filter((number) => number > linesBefore.length && number <= lines.length);
  const grades = drawn.map((id) => mine.boxes[id]).filter(Boolean);
  goods.give(
    player,
    ...rewardedCounts.map((number) => lineReward(size, sheet, number)),
    ...grades.map((grade) => BOXES[grade]),
  );
  const isComplete = isFull(size, mine);
  const hasNextSheet = isComplete && sheet < SHEETS;
  if (hasNextSheet) Object.assign(mine, {sheet: sheet + 1, ...newSheet(size)});
  // The client skips the first element of both reward lists.
  return {
    is_sheet_completed: Number(isComplete),
    is_switch_next_sheet: Number(hasNextSheet),
    hit_square_id_list: drawn,
    treasure_box_reward_list: [0, ...grades.map((grade) => ({...rewardRow(BOXES[grade]), grade_id: grade}))],
    line_reward_list: [
      0,
      ...rewardedCounts.map((number) => ({...rewardRow(lineReward(size, sheet, number)), line_num: number})),
    ],
    completed_line_condition_list: lines.filter((line) => !linesBefore.some((old) => old.join() === line.join())),
    is_display_tweet_dialog: lines.length > linesBefore.length && !mine.isTold,
  };
};
export const squareRow =
  ({open, boxes}) =>
  (number, i) => ({
    square_id: i + 1,
    display_id: number,
    is_open: Number(open.includes(i + 1)),
    treasure_box_grade_id: boxes[i + 1] ?? 0,
  });
/** Rewards for lines on this sheet. */
export const lineRows = (size, sheet) =>
  Object.keys(LINES[size]).map((count) => ({...rewardRow(lineReward(size, sheet, count)), line_num: Number(count)}));
export const countLines = (size, {open}) => linesIn(size, open).length;
