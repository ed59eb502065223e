// The players, kept in a file with a check sum and in a copy of it: where one is damaged, the other one counts. Each is
// written beside the old one, flushed, then renamed.
import { createHash, randomInt, randomUUID } from 'node:crypto';
import { closeSync, existsSync, fsyncSync, openSync, readFileSync, renameSync, writeSync } from 'node:fs';
import { join } from 'node:path';

const sumOf = (players) => createHash('md5').update(JSON.stringify(players)).digest('hex');

/** The players in a file; none if it is damaged. */
function read(path) {
  try {
    const saved = JSON.parse(readFileSync(path, 'utf8'));
    if (Array.isArray(saved)) return saved;  // without a check sum, as earlier versions wrote it
    const { md5, players } = saved;
    return Array.isArray(players) && md5 === sumOf(players) ? players : undefined;
  } catch {
    return undefined;
  }
}

export class Players {
  constructor(folder, newcomer) {
    this.path = join(folder, 'players.json');
    this.newcomer = newcomer;
    this.copy = `${this.path}.copy`;
    const files = [this.path, this.copy].filter((path) => existsSync(path));
    const good = files.map(read).find(Boolean);
    this.list = good ?? [];
    if (good || !files.length) return;
    console.error(`${this.path} and its copy cannot be read: put aside. Their players begin anew.`);
    for (const path of files) renameSync(path, `${path}.broken`);
  }

  save() {
    const text = JSON.stringify({ md5: sumOf(this.list), players: this.list }, null, 1);
    for (const path of [this.path, this.copy]) {
      const file = openSync(`${path}.new`, 'w');
      writeSync(file, text);
      fsyncSync(file);
      closeSync(file);
      renameSync(`${path}.new`, path);
    }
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
