// A lock file, so that only one process works at a time. A killed process leaves the file behind, and a power cut
// leaves it empty.
import {linkSync, readFileSync, rmSync, writeFileSync} from 'node:fs';

/**
 * A process id with its start time, because ids are reused. Undefined if the process has ended.
 */
export function processOf(id) {
  try {
    const state = readFileSync(`/proc/${id}/stat`, 'utf8');
    const told = state.slice(state.lastIndexOf(')')).split(' ');
    return told[1] === 'Z' ? undefined : `${id} ${told[20]}`;
  } catch {
    return undefined;
  }
}

const isHeld = (turn) => {
  // true if the process that holds the lock still runs
  try {
    const holder = readFileSync(turn, 'utf8');
    return holder !== '' && processOf(holder.split(' ')[0]) === holder;
  } catch {
    return true;
  } // the lock was released just now
};

/**
 * Creates the lock from the file `mine`, or throws if another process holds it. A link is never seen without its
 * content. Some disks, such as USB sticks, don't support links, so there the content follows a moment later.
 */
function begin(mine, turn) {
  try {
    linkSync(mine, turn);
  } catch (fault) {
    if (fault.code === 'EEXIST') throw fault;
    writeFileSync(turn, readFileSync(mine), {flag: 'wx'});
  }
}

/** Waits for the lock. It is released when this process ends. */
export async function takeTurn(turn) {
  const mine = `${turn}.${process.pid}`;
  // An earlier process with the same id may have been killed here. Then this file and the lock are still the same file,
  // so it must not be overwritten.
  rmSync(mine, {force: true});
  writeFileSync(mine, processOf(process.pid));
  for (let isOurs = false; !isOurs;) {
    try {
      begin(mine, turn);
      isOurs = true;
    } catch (fault) {
      if (fault.code !== 'EEXIST') throw fault;
    }
    if (!isOurs && !isHeld(turn)) rmSync(turn, {force: true});
    else if (!isOurs)
      await new Promise((go) => {
        setTimeout(go, 200);
      });
  }
  rmSync(mine);
  process.on('exit', () => rmSync(turn, {force: true}));
}
