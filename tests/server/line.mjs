// A client's connection to the battle server, as the game uses it.
import {createHash} from 'node:crypto';
import {readFileSync} from 'node:fs';
import {createRequire} from 'node:module';
import {join} from 'node:path';
import {after} from 'node:test';

import {encipherNode} from '../../server/base/cipher.mjs';
import {read, write, writeList} from '../../server/realtime/wire.mjs';

import {root} from './harness.mjs';

const need = createRequire(join(root, 'server/'));
const {WebSocket} = need('ws');
const {encode} = need('@msgpack/msgpack');
const settings = JSON.parse(readFileSync(join(root, 'content/package/server.json')));

const opened = new Set();
// failed tests leave connections open, and the process would never end
after(() => opened.forEach((line) => line.close()));

export class Line {
  heard = []; // numbered messages, in order
  said = []; // messages without a number
  #wanted = []; // each entry: [test, done]
  #number = 1;

  /** The second parameter is a device that has signed in, or {viewerId, udid, sessionId}. */
  constructor(server, {viewerId, udid, session, sessionId}, battleId) {
    Object.assign(this, {server, viewerId, udid, battleId});
    this.sid =
      sessionId ??
      createHash('md5')
        .update(session + settings.md5_salt)
        .digest('hex');
  }
  async open() {
    this.status = undefined; // status of the previous connection
    opened.add(this);
    const query = new URLSearchParams({
      EIO: 4,
      transport: 'websocket',
      BattleId: this.battleId,
      viewerId: encipherNode(String(this.viewerId)),
    });
    this.socket = new WebSocket(`${this.server.url.replace('http', 'ws')}socket.io/?${query}`);
    this.socket.on('message', (data, isBinary) => this.#read(data, isBinary));
    this.socket.on('close', () => clearInterval(this.alive));
    await new Promise((done, failed) => {
      this.ready = done;
      this.refused = failed;
      this.socket.on('error', failed);
    });
    this.alive = setInterval(() => this.#emit('alive', {currentSeq: this.heard.length}), 100).unref();
    return this;
  }
  #read(data, isBinary) {
    const text = String(data);
    if (isBinary) return this.#take(read(data));
    if (text[0] === '0') this.socket.send(`40${JSON.stringify({sid: this.sid})}`);
    else if (text[0] === '2') this.socket.send('3');
    else if (text.startsWith('40')) this.ready();
    else if (text.startsWith('44')) this.refused(new Error(text));
  }
  #take(message) {
    if (message.uri === 'Resume')
      return message.resume.filter(({uri}) => uri !== 'Matched').forEach((one) => this.#take(one));
    if (message.uri === 'Ridizur') this.status = message;
    else if (!message.playSeq) this.said.push(message);
    else if (message.playSeq === this.heard.length + 1) this.heard.push(message);
    else return undefined;
    this.#wanted = this.#wanted.filter(([isIt, done]) => !isIt(message) || done(message));
  }
  #emit(event, message, id = '', pack = write) {
    this.socket.send(`451-${id}["${event}",{"_placeholder":true,"num":0}]`);
    this.socket.send(pack({viewerId: this.viewerId, uuid: this.udid, ...message}));
  }
  /** Sends a message with a list that is nested too deeply for JSON.stringify. */
  sendNested(uri, depth) {
    // doesn't count up, because the server drops the message
    const list = '['.repeat(depth) + ']'.repeat(depth);
    const number = this.#number + 1;
    const pack = (message) => encode(encipherNode(JSON.stringify(message).replace('"nested"', list)));
    this.#emit('msg', {uri, pubSeq: number, targetList: 'nested'}, number, pack);
  }
  /** Continues after a restart with the last number that the server knows. */
  goOn(number) {
    this.#number = number;
  }
  /** Sends a numbered message. */
  send(uri, said = {}) {
    this.#number++;
    this.#emit('msg', {uri, pubSeq: this.#number, ...said}, this.#number);
  }
  /** Sends a message without a number, which may get lost. */
  say(uri, said = {}) {
    this.#emit('msg', {uri, ...said});
  }
  /** Sends what the player touches, for spectators. */
  point(kind, ...said) {
    this.socket.send('451-["hand",{"_placeholder":true,"num":0}]');
    this.socket.send(writeList([kind, this.viewerId, this.udid, ...said]));
  }
  /** Waits for the next message with this uri. */
  next(uri, seconds = 20) {
    return new Promise((done, failed) => {
      const timer = setTimeout(() => failed(new Error(`no ${uri} for ${this.viewerId}`)), seconds * 1000);
      this.#wanted.push([
        (message) => message.uri === uri,
        (message) => {
          clearTimeout(timer);
          done(message);
        },
      ]);
    });
  }
  close() {
    this.socket.terminate();
  }
}
