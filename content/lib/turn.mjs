// One at a time: a file says whose turn it is. Whoever is killed leaves it behind, and a power cut leaves it empty.
import {linkSync, readFileSync, rmSync, writeFileSync} from 'node:fs';

/** A process and when it began: ids are used again. None if it has ended, though nobody has asked how. */
export function processOf(id) {
  try {
    const state = readFileSync(`/proc/${id}/stat`, 'utf8'), told = state.slice(state.lastIndexOf(')')).split(' ');
    return told[1] === 'Z' ? undefined : `${id} ${told[20]}`;
  } catch { return undefined; }
}

const isHeld = (turn) => {  // by somebody who lives
  try {
    const holder = readFileSync(turn, 'utf8');
    return holder !== '' && processOf(holder.split(' ')[0]) === holder;
  } catch { return true; }  // it has gone just now
};

/** A link has its content at once. Some disks know none, such as a USB stick's: there it follows a moment later. */
function begin(mine, turn) {
  try {
    linkSync(mine, turn);
  } catch (fault) {
    if (fault.code === 'EEXIST') throw fault;
    writeFileSync(turn, readFileSync(mine), {flag: 'wx'});
  }
}

/** Waits for it. It ends with this process. */
export async function takeTurn(turn) {
  const mine = `${turn}.${process.pid}`;
  rmSync(mine, {force: true});  // of one with the same id, who was killed as his turn began: both names are one file
  writeFileSync(mine, processOf(process.pid));
  for (let isOurs = false; !isOurs;) {
    try {
      begin(mine, turn);
      isOurs = true;
    } catch (fault) {
      if (fault.code !== 'EEXIST') throw fault;
    }
    if (!isOurs && !isHeld(turn))
      rmSync(turn, {force: true});
    else if (!isOurs)
      await new Promise((go) => {
        setTimeout(go, 200);
      });
  }
  rmSync(mine);
  process.on('exit', () => rmSync(turn, {force: true}));
}
