// The players, kept in one file that is always whole: written beside the old one, flushed, then renamed.
import { randomInt, randomUUID } from 'node:crypto';
import { closeSync, existsSync, fsyncSync, openSync, readFileSync, renameSync, writeSync } from 'node:fs';
import { join } from 'node:path';

export class Players {
  constructor(folder, newcomer) {
    this.path = join(folder, 'players.json');
    this.newcomer = newcomer;
    this.list = existsSync(this.path) ? JSON.parse(readFileSync(this.path, 'utf8')) : [];
  }

  save() {
    const file = openSync(`${this.path}.new`, 'w');
    writeSync(file, JSON.stringify(this.list, null, 1));
    fsyncSync(file);
    closeSync(file);
    renameSync(`${this.path}.new`, this.path);
  }

  byShortId(id) {
    return this.list.find((player) => player.short_udid === id);
  }

  /** The player of a device: signing up twice, as after a lost answer, gives the same one. */
  signUp(udid, language) {
    let player = this.list.find((p) => p.udid === udid && !p.removed);
    if (!player) {
      const free = (key) => {
        for (;;) {
          const id = randomInt(100000000, 999999999);
          if (!this.list.some((p) => p[key] === id)) return id;
        }
      };
      player = { udid, viewer_id: free('viewer_id'), short_udid: free('short_udid'), sid: '', ...this.newcomer(language) };
      this.list.push(player);
      this.save();
    }
    return player;
  }

  /** Only who he was stays, so that a device that has not heard of it can be told. */
  remove({ udid, viewer_id, short_udid, sid }) {
    this.list = this.list.map((player) => (player.viewer_id === viewer_id ? { udid, viewer_id, short_udid, sid, removed: true } : player));
    this.save();
  }

  newSession(player) {
    player.sid = randomUUID();
    this.save();
  }
}
