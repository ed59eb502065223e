// Connections to the players' devices, on the port of all other requests. A subject's `messages` handle what comes.
import {decipherNode, saltedMd5} from '../base/cipher.mjs';
import {DAY} from '../base/time.mjs';

import {Seat} from './seat.mjs';
import {CODE} from './wire.mjs';

const LARGEST = 1 << 20; // bytes of a message, as in the game
// Seconds without a sign until a seat is removed. In a room players may put their devices to sleep.
const FORGOTTEN = 3600;
const ASLEEP = 7 * DAY;

export class Lines {
  #seats = new Map();

  constructor(server) {
    this.server = server;
  }

  /** messages: by URI, a function (seat of the sender, message). `hand` gets the lists of the hand channel. */
  async open(http, {faults, messages, settings}) {
    Object.assign(this, {faults, settings});
    this.messages = {
      InitNetwork: (seat) => seat.say({uri: 'InitNetwork', resultCode: CODE.success}),
      Kill: () => {},
      ...messages,
    };
    const early = []; // players come back right after a restart
    const wait = (request, socket, head) => {
      socket.on('error', () => {}); // else a socket that breaks meanwhile would end the server
      early.push([request, socket, head]);
    };
    http.on('upgrade', wait);
    const {Server} = await import('socket.io'); // slow
    const io = new Server(http, {transports: ['websocket'], serveClient: false, maxHttpBufferSize: LARGEST});
    io.use((socket, next) => {
      const device = this.#deviceOf(socket.handshake);
      socket.data.device = device;
      next(device ? undefined : new Error('unknown player'));
    });
    io.on('connection', (socket) =>
      this.seat(String(socket.handshake.query.BattleId ?? ''), socket.data.device).take(socket),
    );
    http.off('upgrade', wait);
    for (const upgrade of early) http.emit('upgrade', ...upgrade);
  }

  #deviceOf({auth, query}) {
    try {
      return this.deviceOf(Number(decipherNode(String(query.viewerId))), auth.sid);
    } catch {
      return undefined;
    }
  }
  /** None unless the session proves that the caller is this player. */
  deviceOf(id, session) {
    const {udid, sid} = this.server.store.change(() => ({...this.server.players.playing(id)}));
    return sid && session === saltedMd5(sid, this.settings.md5_salt) ? {udid, viewerId: id} : undefined;
  }

  /**
   * A player's seat at a battle or room. The first call creates it, and leave() removes it, however often its socket
   * breaks.
   */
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
  remove(seat) {
    this.#seats.delete(`${seat.battleId} ${seat.viewerId}`);
  }

  /** Calls `go`, unless `admin/faults` has planned a fault for this message. path: "line/in/TurnEnd". */
  pass(seat, path, go) {
    const fault = this.faults.take(path, 'line');
    const held = seat.held.splice(0);
    switch (fault?.kind) {
      case 'cut':
        seat.socket?.conn.close();
        break;
      case 'lose':
        break;
      case 'swap':
        seat.held.push(go);
        break; // behind the next one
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
