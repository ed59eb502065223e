// A phone's end of a line, as the game has it: numbered messages arrive once and in order, however often the socket
// breaks. Own messages are sent one after the other, each until the server has acknowledged it.
//
// `Line` in line.mjs uses it over a WebSocket. Tests without a network connect it to a seat of a server in the same
// process, and move the clock themselves.
import {read, write} from '../../server/realtime/wire.mjs';

export class PhoneLine {
  heard = []; // numbered messages of the server, in order
  resentAfter = 3; // seconds
  #unsent = []; // own numbered messages that the server hasn't acknowledged; the first one may be on its way
  #number = 1; // of the last own message
  #sentAt = 0; // when the first of #unsent was sent
  #arrived = []; // messages that receive() hasn't handled

  /** now(): seconds; hear(message) is called for each new message, unless a derived class has it. */
  constructor({viewerId, udid, now, hear}) {
    Object.assign(this, {viewerId, udid, now, ...(hear && {hear})});
  }
  /** The program was restarted, and goes on with the numbers that the server knows. */
  goOn(number, heard = 0) {
    this.#number = number;
    this.heard.length = heard;
  }
  get isAllSent() {
    return !this.#unsent.length;
  }

  // ---- the socket: {emit(event, message, acknowledge), close()}
  connect(socket) {
    this.socket = socket;
  }
  /** To a seat in this process. Its messages wait for receive(). */
  connectToSeat(seat) {
    const handlers = {};
    const isOpen = () => this.socket === socket;
    const socket = {
      emit: (event, message, acknowledge) => handlers[event](write(message), acknowledge),
      close: () => handlers.disconnect(),
    };
    this.#arrived = [];
    this.connect(socket);
    seat.take({
      on: (event, work) => {
        handlers[event] = work;
      },
      emit: (_, bytes) => isOpen() && this.#arrived.push(read(bytes)),
      disconnect() {},
      conn: {close() {}},
    });
  }
  /** isHeard: the server notices it. */
  close(isHeard = true) {
    const {socket} = this;
    this.socket = undefined;
    this.#arrived = [];
    if (isHeard) socket?.close();
  }

  // ---- sending
  #emit(event, message, acknowledge) {
    this.socket?.emit(event, {viewerId: this.viewerId, uuid: this.udid, ...message}, acknowledge);
  }
  /** Tells the server what has arrived. The server answers with `Ridizur`. */
  sendAlive() {
    this.#emit('alive', {currentSeq: this.heard.length}, () => {});
  }
  /** Without a number: the message may get lost. */
  say(uri, said = {}) {
    this.#emit('msg', {uri, ...said});
  }
  /** With a number: the message arrives, even if the socket is broken now. */
  send(uri, said = {}) {
    this.#unsent.push({uri, pubSeq: ++this.#number, ...said});
    if (this.#unsent.length === 1) this.sendFirst();
  }
  get firstNumber() {
    return this.#unsent[0]?.pubSeq;
  }
  /** hearsAnswer: false if the line breaks before the server's answer. */
  sendFirst(hearsAnswer = true) {
    const [first] = this.#unsent;
    if (!first || !this.socket) return;
    this.#sentAt = this.now();
    const {socket} = this;
    this.#emit('msg', first, (number) => hearsAnswer && this.socket === socket && this.#acknowledge(number));
  }
  #acknowledge(number) {
    if (this.#unsent[0]?.pubSeq !== number) return;
    this.#unsent.shift();
    this.sendFirst();
  }

  // ---- receiving
  /** Handles what has arrived from a seat in this process. */
  receive() {
    for (const message of this.#arrived.splice(0)) this.take(message);
  }
  take(message) {
    // The game only takes "Matched" alone.
    if (message.uri === 'Resume')
      return message.resume.filter(({uri}) => uri !== 'Matched').forEach((missed) => this.take(missed));
    if (message.uri === 'Ridizur') this.#resend(message.clientPubSeq);
    if (message.playSeq) {
      if (message.playSeq !== this.heard.length + 1) return undefined;
      this.heard.push(message);
    }
    return this.hear(message);
  }
  /** received: number of the last message that the server has. */
  #resend(received) {
    const [first] = this.#unsent;
    if (first?.pubSeq <= received) this.#acknowledge(first.pubSeq);
    else if (first && this.now() - this.#sentAt >= this.resentAfter) this.sendFirst();
  }
}
