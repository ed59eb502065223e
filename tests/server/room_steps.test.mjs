// Two players in a room, or in a match of a tournament. At each of their steps, a program ends or a line breaks for a
// while. At each of their choices, a player waits for almost ten minutes. And at each third second, the server is
// restarted, once or twice. The opponent never loses anything by that, nobody waits for ever, and a player who returns
// soon plays on.
import assert from 'node:assert/strict';
import {describe, test} from 'node:test';
import {isMainThread, parentPort, Worker, workerData} from 'node:worker_threads';

const BREAKS = [10, 100, 700];
const RESTART = 10;
const PAUSE = 580;
const SERVER = 3; // seconds
const RESTARTS = [-400, -200, 1]; // of the server, from the end of a pause on

/** What may happen to each of them, whose steps and pauses were counted before, and to the server. */
const faults = ({phones, seconds: long}) => [
  ...phones.flatMap(({steps, pauses}, by) => [
    ...Array.from({length: steps}, (_, i) => ({by, at: i + 1, isHeard: true, kind: 'program', seconds: RESTART})),
    ...Array.from({length: steps}, (_, i) => ({
      by,
      at: i + 1,
      isHeard: i % 2 === 0,
      kind: 'line',
      seconds: BREAKS[i % BREAKS.length],
    })),
    ...[[], RESTARTS].flatMap((restarts) =>
      Array.from({length: pauses}, (_, i) => ({by, at: i + 1, kind: 'pause', seconds: PAUSE, restarts})),
    ),
  ]),
  ...Array.from({length: long / 3}, (_, i) => ({at: 3 * (i + 1), kind: 'server', times: 1 + (i % 2), seconds: SERVER})),
];

/** What goes wrong. */
async function walkAll(isMatch) {
  const {clear, walk} = await import('./room_phones.mjs');
  const wrong = [];
  for (const fault of faults(await walk({isMatch}))) {
    const {isOver, winner, phones: both, story} = await walk({isMatch, fault});
    const isShort = fault.seconds <= RESTART || fault.kind === 'pause';
    const isFair = isMatch
      ? winner === 0 || (fault.by === 0 && fault.seconds === BREAKS.at(-1))
      : !isShort || !both.some(({isOut}) => isOut);
    if (!isOver || !isFair) wrong.push(`${JSON.stringify(fault)}: ${story.join(', ')}`);
  }
  clear();
  return wrong;
}

if (isMainThread)
  describe('at each step', {concurrency: true}, () => {
    for (const [name, isMatch] of [
      ['a room', false],
      ['a match', true],
    ])
      test(`${name} goes on, whatever happens to one of its players`, async () => {
        const result = await new Promise((done, failed) => {
          const worker = new Worker(new URL(import.meta.url), {workerData: isMatch}).once('error', failed);
          worker.once('message', (wrong) => worker.terminate().then(() => done(wrong))); // its clock would go on
        });
        assert.deepEqual(result, []);
      });
  });
else parentPort.postMessage(await walkAll(workerData));
