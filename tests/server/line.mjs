// A device's line to a running server, over a WebSocket.
import {createHash} from 'node:crypto';
import {readFileSync} from 'node:fs';
import {createRequire} from 'node:module';
import {join} from 'node:path';
import {after} from 'node:test';

import {encipherNode} from '../../server/base/cipher.mjs';
import {read, write, writeList} from '../../server/realtime/wire.mjs';

import {root} from './harness.mjs';
import {PhoneLine} from './phone_line.mjs';

const need = createRequire(join(root, 'server/'));
const {WebSocket} = need('ws');
const {encode} = need('@msgpack/msgpack');
const settings = JSON.parse(readFileSync(join(root, 'content/package/server.json')));

const opened = new Set();
// Failed tests leave lines open, and the process would never end.
after(() => opened.forEach((line) => line.close()));

export class Line extends PhoneLine {
  resentAfter = 0.3;
  said = []; // messages without a number
  #wanted = []; // [test, done]: what next() waits for
  #acknowledges = new Map(); // by the number of the packet

  /** The second parameter is a device that has signed in, or {viewerId, udid, sessionId}. */
  constructor(server, {viewerId, udid, session, sessionId}, battleId) {
    super({viewerId, udid, now: () => performance.now() / 1000});
    Object.assign(this, {server, battleId});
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
    const socket = new WebSocket(`${this.server.url.replace('http', 'ws')}socket.io/?${query}`);
    const alive = setInterval(() => this.sendAlive(), 100).unref();
    socket.on('close', () => clearInterval(alive));
    this.alive = alive; // a test may stop it
    await new Promise((done, failed) => {
      socket.on('error', failed);
      socket.on('message', (data, isBinary) => {
        const text = String(data);
        if (isBinary) this.take(read(data));
        else if (text[0] === '0') socket.send(`40${JSON.stringify({sid: this.sid})}`);
        else if (text[0] === '2') socket.send('3');
        else if (text.startsWith('40')) done();
        else if (text.startsWith('43')) this.#hearAcknowledge(text);
        else if (text.startsWith('44')) failed(new Error(text));
      });
    });
    const emit = (event, message, acknowledge) => {
      const id = message.pubSeq ?? '';
      if (id) this.#acknowledges.set(String(id), acknowledge);
      this.#sendPacket(event, write(message), id);
    };
    this.connect({emit, close: () => socket.terminate(), webSocket: socket});
    this.sendFirst();
    return this;
  }
  #sendPacket(event, bytes, id = '') {
    const {webSocket} = this.socket;
    webSocket.send(`451-${id}["${event}",{"_placeholder":true,"num":0}]`);
    webSocket.send(bytes);
  }
  #hearAcknowledge(text) {
    const [, id, number] = /^43(\d+)\[(\d+)\]$/.exec(text);
    this.#acknowledges.get(id)?.(Number(number));
  }
  hear(message) {
    if (message.uri === 'Ridizur') this.status = message;
    else if (!message.playSeq) this.said.push(message);
    this.#wanted = this.#wanted.filter(([isIt, done]) => !isIt(message) || done(message));
  }
  /** Sends a message with a list that is nested too deeply for JSON.stringify. The server drops it. */
  sendNested(uri, depth) {
    const list = '['.repeat(depth) + ']'.repeat(depth);
    const message = {viewerId: this.viewerId, uuid: this.udid, uri, targetList: 'nested'};
    this.#sendPacket('msg', encode(encipherNode(JSON.stringify(message).replace('"nested"', list))));
  }
  /** Sends what the player touches, for spectators. */
  point(kind, ...said) {
    this.#sendPacket('hand', writeList([kind, this.viewerId, this.udid, ...said]));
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
}
