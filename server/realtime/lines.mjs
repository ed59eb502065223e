// Lines to the players' devices, on the port of all other requests. Subjects say under `messages` what happens when one
// comes.
import {decipherNode, saltedMd5} from '../base/cipher.mjs';

import {Seat} from './seat.mjs';
import {CODE} from './wire.mjs';

const LARGEST = 1 << 20;  // of a message, as the game takes them
const FORGOTTEN = 3600,   // seconds after which nobody comes back
    ASLEEP = 7 * 86400;   // but to a room, whose players may put their devices to sleep

export class Lines {
  #seats = new Map();

  constructor(server) { this.server = server; }

  /** messages: URI to a function of the sender's seat and what he says; `hand` gets the lists of the hand channel. */
  async open(http, {faults, messages, settings}) {
    Object.assign(this, {faults, settings});
    this.messages = {
      InitNetwork: (seat) => seat.say({uri: 'InitNetwork', resultCode: CODE.success}),
      Kill: () => {},
      ...messages
    };
    const early = [];  // lines of those who come back right after a restart
    const wait = (request, line, head) => {
      line.on('error', () => {});  // one that breaks meanwhile would end the server
      early.push([request, line, head]);
    };
    http.on('upgrade', wait);
    const {Server} = await import('socket.io');  // takes its time
    const io = new Server(http, {transports: ['websocket'], serveClient: false, maxHttpBufferSize: LARGEST});
    io.use((socket, next) => {
      const device = this.#deviceOf(socket.handshake);
      socket.data.device = device;
      next(device ? undefined : new Error('unknown player'));
    });
    io.on(
        'connection',
        (socket) => this.seat(String(socket.handshake.query.BattleId ?? ''), socket.data.device).take(socket));
    http.off('upgrade', wait);
    for (const line of early) http.emit('upgrade', ...line);
  }

  #deviceOf({auth, query}) {
    try {
      return this.deviceOf(Number(decipherNode(String(query.viewerId))), auth.sid);
    } catch { return undefined; }
  }
  /** Of a player who has proved by his session that he is it. */
  deviceOf(id, session) {
    const {udid, sid} = this.server.store.change(() => ({...this.server.players.playing(id)}));
    return sid && session === saltedMd5(sid, this.settings.md5_salt) ? {udid, viewerId: id} : undefined;
  }

  /** A player's place at a battle or room, whose id is a text or a number. It outlives his lines, until leave(). */
  seat(battleId, {viewerId, udid}) {
    const key = `${battleId} ${viewerId}`;
    if (!this.#seats.has(key)) {
      for (const old of this.seats())
        if (old.away > (old.place === 'room' && old.hasDevice ? ASLEEP : FORGOTTEN)) old.leave();
      this.#seats.set(key, new Seat(this, String(battleId), viewerId));
    }
    const seat = this.#seats.get(key);
    if (udid) seat.udid = udid;
    return seat;
  }
  seats(battleId) {
    return [...this.#seats.values()].filter((seat) => battleId === undefined || seat.battleId === battleId);
  }
  remove(seat) { this.#seats.delete(`${seat.battleId} ${seat.viewerId}`); }

  /** Does `go` unless somebody has asked for this message to have an accident. path: "line/in/TurnEnd". */
  pass(seat, path, go) {
    const fault = this.faults.take(path, 'line'), held = seat.held.splice(0);
    switch (fault?.kind) {
      case 'cut':
        seat.socket?.conn.close();
        break;
      case 'lose':
        break;
      case 'swap':
        seat.held.push(go);
        break;  // behind the next one
      case 'delay':
        this.server.clock.after(fault.seconds ?? 2, go);
        break;
      case 'double':
        go();
      // falls through
      default:
        go();
    }
    for (const late of held) late();
  }
}
