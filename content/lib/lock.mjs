// A lock file, so that only one process works at a time. A killed process leaves the file behind, and a power cut
// leaves it empty.
import {linkSync, readFileSync, rmSync, writeFileSync} from 'node:fs';
import {setTimeout as sleep} from 'node:timers/promises';

const RETRY_MS = 200;

/** A process id with its start time, because ids are reused. Undefined if the process has ended. */
export function processOf(id) {
  try {
    const stat = readFileSync(`/proc/${id}/stat`, 'utf8');
    // The name of the program comes first, in parentheses. It may contain spaces.
    const fields = stat.slice(stat.lastIndexOf(')')).split(' ');
    const [state, startTime] = [fields[1], fields[20]];
    return state === 'Z' ? undefined : `${id} ${startTime}`;
  } catch {
    return undefined;
  }
}

/** Whether the process that holds the lock still runs. */
function isHeld(lock) {
  try {
    const holder = readFileSync(lock, 'utf8');
    return holder !== '' && processOf(holder.split(' ')[0]) === holder;
  } catch {
    return true; // the lock was released just now, so the caller tries again
  }
}

/**
 * Creates the lock from the file `mine`. Returns false if there is a lock already. A link is never seen without its
 * content. Some disks, such as USB sticks, don't support links, so there the content follows a moment later.
 */
function create(lock, mine) {
  try {
    try {
      linkSync(mine, lock);
    } catch (fault) {
      if (fault.code === 'EEXIST') throw fault;
      writeFileSync(lock, readFileSync(mine), {flag: 'wx'});
    }
    return true;
  } catch (fault) {
    if (fault.code === 'EEXIST') return false;
    throw fault;
  }
}

/** Waits for the lock. It is released when this process ends. */
export async function waitForLock(lock) {
  const mine = `${lock}.${process.pid}`;
  // An earlier process with the same id may have been killed here. Then this file and the lock are still the same file,
  // so it must not be overwritten.
  rmSync(mine, {force: true});
  writeFileSync(mine, processOf(process.pid));
  while (!create(lock, mine)) {
    if (isHeld(lock)) await sleep(RETRY_MS);
    else rmSync(lock, {force: true});
  }
  rmSync(mine);
  process.on('exit', () => rmSync(lock, {force: true}));
}
