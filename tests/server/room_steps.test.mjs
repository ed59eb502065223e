// Two play in a room, or in the match of a tournament. At each step of either of them his program ends, or his line
// breaks for a while; or he takes his time, almost ten minutes, whenever it is his turn. Whoever stays loses nothing by
// that, nobody waits for ever, and who is back soon plays on.
import assert from 'node:assert/strict';
import {describe, test} from 'node:test';

import {root, start} from './harness.mjs';

const BREAKS = [10, 100, 700], RESTART = 10, PATIENCE = 590;  // seconds

/** What may happen to each of them, whose steps and pauses were counted before. */
const faults = (phones) => phones.flatMap(
    ({steps, pauses}, by) =>
        [...Array.from({length: steps}, (_, i) => ({by, at: i + 1, isHeard: true, kind: 'program', seconds: RESTART})),
         ...Array.from(
             {length: steps},
             (_, i) => ({by, at: i + 1, isHeard: i % 2 === 0, kind: 'line', seconds: BREAKS[i % BREAKS.length]})),
         ...Array.from({length: pauses}, (_, i) => ({by, at: i + 1, kind: 'pause', seconds: PATIENCE})),
]);

describe('at each step', {concurrency: true}, () => {
  for (const [name, isMatch] of [['a room', false], ['a match', true]])
    test(`${name} goes on, whatever happens to one of the two`, async () => {
      const server = await start({subject: `${root}tests/server/room_phones.mjs`});
      const walk = async (fault) =>
          (await fetch(`${server.url}walk`, {method: 'POST', body: JSON.stringify({isMatch, fault})})).json();
      const wrong = [], {phones} = await walk();
      for (const fault of faults(phones)) {
        const {isOver, winner, phones: both, story} = await walk(fault),
                                             isShort = fault.seconds <= RESTART || fault.kind === 'pause';
        const isFair = isMatch ? winner === 0 || (fault.by === 0 && fault.seconds === BREAKS.at(-1)) :
                                 !isShort || !both.some(({isOut}) => isOut);
        if (!isOver || !isFair) wrong.push(`${JSON.stringify(fault)}: ${story.join(', ')}`);
      }
      assert.deepEqual(wrong, []);
      await server.stop();
    });
});
