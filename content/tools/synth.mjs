// Composes the sample's music and sounds and writes them to content/sounds as Ogg (needs oggenc, from vorbis-tools).
//   node content/tools/synth.mjs [NAME…]
import { execFileSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';

const RATE = 44100;
const OUT = fileURLToPath(new URL('../sounds/', import.meta.url));

const NOTES = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
function pitch(name) {  // "F#4", "Bb3"
  const [, letter, sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(name);
  return 440 * 2 ** ((NOTES[letter] + (sign === '#') - (sign === 'b') + (octave - 4) * 12 - 9) / 12);
}

let seed = 1;
const noise = () => ((seed = (seed * 1103515245 + 12345) & 0x7fffffff) / 0x3fffffff) - 1;

// An instrument answers the sample at t seconds of a note of f hertz that is held for d seconds.
const decay = (t, rate) => Math.exp(-t * rate);
const attack = (t, time) => Math.min(1, t / time);
const sine = (f, t) => Math.sin(2 * Math.PI * f * t);
const INSTRUMENTS = {
  harp: { tail: 1.6, at: (f, t) => attack(t, 0.003) * (sine(f, t) * decay(t, 2.4) + 0.45 * sine(2 * f, t) * decay(t, 4) + 0.2 * sine(3 * f, t) * decay(t, 7) + 0.08 * sine(5.02 * f, t) * decay(t, 12)) },
  bell: { tail: 2.5, at: (f, t) => attack(t, 0.002) * (sine(f, t) * decay(t, 1.6) + 0.5 * sine(2.76 * f, t) * decay(t, 3) + 0.25 * sine(5.4 * f, t) * decay(t, 6)) },
  flute: { tail: 0.25, at: (f, t, d) => {
    const v = t + 0.0009 * Math.sin(2 * Math.PI * 5.1 * t) * attack(t, 0.4) * 2;
    const shape = attack(t, 0.07) * (t < d ? 1 : Math.max(0, 1 - (t - d) / 0.25));
    return shape * (sine(f, v) + 0.22 * sine(2 * f, v) + 0.07 * sine(3 * f, v) + 0.012 * noise());
  } },
  strings: { tail: 0.9, at: (f, t, d) => {
    const shape = attack(t, 0.5) * (t < d ? 1 : Math.max(0, 1 - (t - d) / 0.9));
    let s = 0;
    for (const detune of [0.997, 1, 1.0035]) for (let h = 1; h <= 6; h++) s += sine(f * h * detune, t) / h ** 1.7;
    return (shape * s) / 3;
  } },
  bass: { tail: 0.3, at: (f, t, d) => attack(t, 0.01) * (t < d ? 1 : Math.max(0, 1 - (t - d) / 0.3)) * decay(t, 0.7) * (sine(f, t) + 0.35 * sine(2 * f, t) + 0.1 * sine(3 * f, t)) },
  drum: { tail: 0.5, at: (f, t) => decay(t, 9) * Math.sin(2 * Math.PI * (f * t + 1.6 * (1 - Math.exp(-t * 26)))) + 0.12 * decay(t, 60) * noise() },
  shaker: { tail: 0.12, at: (f, t) => attack(t, 0.008) * decay(t, 45) * noise() },
};

/** A buffer that wraps round, so that a loop has no seam: tails run on into its beginning. */
class Mix {
  constructor(seconds, wraps) {
    this.length = Math.round(seconds * RATE);
    this.wraps = wraps;
    this.left = new Float64Array(this.length);
    this.right = new Float64Array(this.length);
  }
  play(instrument, note, start, held, volume, pan = 0) {
    const { at, tail } = INSTRUMENTS[instrument];
    const f = typeof note === 'string' ? pitch(note) : note;
    const first = Math.round(start * RATE);
    const count = Math.round((held + tail) * RATE);
    for (let i = 0; i < count; i++) {
      let p = first + i;
      if (p >= this.length) {
        if (!this.wraps) break;
        p %= this.length;
      }
      const fade = Math.min(1, (count - i) / 400);
      const s = at(f, i / RATE, held) * volume * fade;
      this.left[p] += s * (1 - pan) * 0.5;
      this.right[p] += s * (1 + pan) * 0.5;
    }
  }
  reverb(amount) {
    for (const [side, offset] of [['left', 0], ['right', 23]]) {
      const dry = this[side];
      const passes = this.wraps ? 2 : 1;
      const wet = new Float64Array(this.length);
      for (const [delay, feedback] of [[1557, 0.82], [1617, 0.81], [1491, 0.83], [1422, 0.84]]) {
        const line = new Float64Array(delay + offset);
        let low = 0;
        for (let i = 0, k = 0; i < this.length * passes; i++, k = (k + 1) % line.length) {
          const p = i % this.length;
          const out = line[k];
          low = out * 0.7 + low * 0.3;
          line[k] = dry[p] + low * feedback;
          if (i >= this.length * (passes - 1)) wet[p] += out / 4;
        }
      }
      for (let i = 0; i < this.length; i++) dry[i] = dry[i] * (1 - amount * 0.4) + wet[i] * amount;
    }
  }
  save(name, { peak = 0.85, quality = 1 } = {}) {
    let top = 1e-9;
    for (let i = 0; i < this.length; i++) top = Math.max(top, Math.abs(this.left[i]), Math.abs(this.right[i]));
    const wav = Buffer.alloc(44 + this.length * 4);
    wav.write('RIFF'); wav.writeUInt32LE(36 + this.length * 4, 4); wav.write('WAVEfmt ', 8);
    wav.writeUInt32LE(16, 16); wav.writeUInt16LE(1, 20); wav.writeUInt16LE(2, 22);
    wav.writeUInt32LE(RATE, 24); wav.writeUInt32LE(RATE * 4, 28); wav.writeUInt16LE(4, 32); wav.writeUInt16LE(16, 34);
    wav.write('data', 36); wav.writeUInt32LE(this.length * 4, 40);
    for (let i = 0; i < this.length; i++) {
      wav.writeInt16LE(Math.round((this.left[i] / top) * peak * 32767), 44 + i * 4);
      wav.writeInt16LE(Math.round((this.right[i] / top) * peak * 32767), 46 + i * 4);
    }
    execFileSync('oggenc', ['-Q', '-q', `${quality}`, '--serial', '1', '-o', `${OUT}${name}.ogg`, '-'], { input: wav });
  }
}

/** Chords as [bass, three or four notes]; the harp breaks them, the strings hold them. */
function song(name, { beat, bars, melody, swing = [0, 1, 2, 3, 2, 1, 3, 2], drums = false, harp = 0.3, lead = 'flute' }) {
  const bar = beat * 4;
  const mix = new Mix(bar * bars.length, true);
  bars.forEach(([bass, ...chord], b) => {
    const t = b * bar;
    mix.play('bass', bass, t, bar * 0.9, 0.34);
    chord.forEach((n, i) => mix.play('strings', n, t, bar * 0.95, 0.085, (i - 1.5) * 0.35));
    swing.forEach((k, i) => mix.play('harp', pitch(chord[k % chord.length]) * (k >= chord.length ? 2 : 1) * 2, t + (i * beat) / 2, beat / 2, harp * (i % 4 ? 0.7 : 1), Math.sin(i) * 0.5));
    if (drums) {
      for (const at of [0, 1.5, 2]) mix.play('drum', 58, t + at * beat, 0.1, 0.8);
      for (let i = 0; i < 8; i++) mix.play('shaker', 1, t + (i * beat) / 2, 0, i % 2 ? 0.13 : 0.07, 0.3);
      mix.play('drum', 130, t + beat, 0.05, 0.4, -0.2);
      mix.play('drum', 130, t + beat * 3, 0.05, 0.45, -0.2);
    }
  });
  let at = 0;
  for (const step of melody.trim().split(/\s+/)) {
    const [note, beats] = step.split(':');
    const length = Number(beats) * beat;
    if (note !== '-') {
      mix.play(lead, note, at, length * 0.92, 0.26, 0.1);
      mix.play('bell', pitch(note) * 2, at, 0.1, 0.05, -0.4);
    }
    at += length;
  }
  mix.reverb(0.35);
  mix.save(name);
}

const SOUNDS = {
  bgm_title: () => song('bgm_title', {
    beat: 0.62, harp: 0.34,
    bars: [['D2', 'D4', 'F4', 'A4'], ['Bb1', 'D4', 'F4', 'Bb4'], ['F2', 'C4', 'F4', 'A4'], ['C2', 'C4', 'E4', 'G4'],
      ['D2', 'D4', 'F4', 'A4'], ['G2', 'D4', 'G4', 'Bb4'], ['Bb1', 'D4', 'F4', 'Bb4'], ['A1', 'C#4', 'E4', 'A4'],
      ['D2', 'D4', 'F4', 'A4'], ['F2', 'C4', 'F4', 'A4'], ['C2', 'C4', 'E4', 'G4'], ['G2', 'D4', 'G4', 'Bb4'],
      ['Bb1', 'D4', 'F4', 'Bb4'], ['C2', 'C4', 'E4', 'G4'], ['D2', 'D4', 'F#4', 'A4'], ['D2', 'D4', 'F4', 'A4']],
    melody: `-:4 -:4 A4:2 G4:1 F4:1 E4:3 G4:1 F4:2 A4:2 D5:3 C5:1 Bb4:2 A4:1 G4:1 A4:4
             D5:2 E5:1 F5:1 C5:3 A4:1 G4:2 C5:2 Bb4:3 A4:1 D5:2 F5:2 E5:2 C5:2 D5:4 -:4`,
  }),
  bgm_home: () => song('bgm_home', {
    beat: 0.5, harp: 0.3, swing: [0, 2, 1, 2, 3, 2, 1, 2], lead: 'flute',
    bars: [['G2', 'D4', 'G4', 'B4'], ['E2', 'E4', 'G4', 'B4'], ['C2', 'C4', 'E4', 'G4'], ['D2', 'D4', 'F#4', 'A4'],
      ['G2', 'D4', 'G4', 'B4'], ['B1', 'D4', 'F#4', 'B4'], ['C2', 'C4', 'E4', 'G4'], ['D2', 'D4', 'F#4', 'A4'],
      ['E2', 'E4', 'G4', 'B4'], ['C2', 'C4', 'E4', 'G4'], ['G2', 'D4', 'G4', 'B4'], ['D2', 'D4', 'F#4', 'A4'],
      ['C2', 'C4', 'E4', 'G4'], ['D2', 'D4', 'F#4', 'A4'], ['G2', 'D4', 'G4', 'B4'], ['D2', 'D4', 'F#4', 'A4']],
    melody: `B4:1.5 D5:0.5 G5:2 F#5:1 E5:1 B4:2 C5:1.5 D5:0.5 E5:2 D5:3 -:1 B4:1.5 D5:0.5 G5:2 A5:1 F#5:1 D5:2 E5:1 D5:1 C5:1 B4:1 A4:4
             G5:2 E5:1 F#5:1 G5:2 E5:2 D5:1 B4:1 G4:2 A4:3 -:1 E5:1.5 D5:0.5 C5:2 D5:1 E5:1 F#5:2 G5:4 -:4`,
  }),
  bgm_battle: () => song('bgm_battle', {
    beat: 0.4, harp: 0.22, drums: true, swing: [0, 0, 2, 0, 1, 0, 3, 2], lead: 'flute',
    bars: [['E2', 'E4', 'G4', 'B4'], ['E2', 'E4', 'G4', 'B4'], ['C2', 'C4', 'E4', 'G4'], ['D2', 'D4', 'F#4', 'A4'],
      ['E2', 'E4', 'G4', 'B4'], ['G2', 'D4', 'G4', 'B4'], ['A1', 'C4', 'E4', 'A4'], ['B1', 'D#4', 'F#4', 'B4'],
      ['C2', 'C4', 'E4', 'G4'], ['D2', 'D4', 'F#4', 'A4'], ['E2', 'E4', 'G4', 'B4'], ['E2', 'E4', 'G4', 'B4'],
      ['C2', 'C4', 'E4', 'G4'], ['A1', 'C4', 'E4', 'A4'], ['B1', 'D#4', 'F#4', 'B4'], ['B1', 'D#4', 'F#4', 'B4']],
    melody: `-:4 -:4 E5:1.5 F#5:0.5 G5:2 F#5:2 D5:2 E5:3 B4:1 D5:2 G5:2 E5:1 C5:1 A4:2 B4:4
             G5:2 E5:2 A5:1.5 G5:0.5 F#5:2 G5:1 F#5:1 E5:2 E5:4 C5:1 E5:1 G5:2 A5:2 E5:2 F#5:3 D#5:1 B4:4`,
  }),
  bgm_battle_2: () => song('bgm_battle_2', {  // under open sky
    beat: 0.43, harp: 0.3, drums: true, swing: [0, 2, 1, 3, 0, 2, 3, 1], lead: 'flute',
    bars: [['D2', 'D4', 'F#4', 'A4'], ['A1', 'C#4', 'E4', 'A4'], ['B1', 'D4', 'F#4', 'B4'], ['G2', 'D4', 'G4', 'B4'],
      ['D2', 'D4', 'F#4', 'A4'], ['G2', 'D4', 'G4', 'B4'], ['E2', 'E4', 'G4', 'B4'], ['A1', 'C#4', 'E4', 'A4'],
      ['B1', 'D4', 'F#4', 'B4'], ['F#2', 'C#4', 'F#4', 'A4'], ['G2', 'D4', 'G4', 'B4'], ['D2', 'D4', 'F#4', 'A4'],
      ['E2', 'E4', 'G4', 'B4'], ['G2', 'D4', 'G4', 'B4'], ['A1', 'C#4', 'E4', 'A4'], ['A1', 'C#4', 'E4', 'G4']],
    melody: `F#5:1.5 E5:0.5 D5:2 E5:1 C#5:1 A4:2 D5:1.5 E5:0.5 F#5:2 G5:2 B4:2 A5:3 F#5:1 G5:1 F#5:1 D5:2 E5:2 G5:2 E5:4
             F#5:2 D5:1 B4:1 C#5:2 A4:2 B4:1 D5:1 G5:2 F#5:4 E5:1.5 F#5:0.5 G5:2 B5:2 G5:2 A5:3 G5:1 E5:4`,
  }),
  bgm_battle_3: () => song('bgm_battle_3', {  // in dark halls
    beat: 0.38, harp: 0.2, drums: true, swing: [0, 0, 1, 0, 2, 0, 1, 3], lead: 'flute',
    bars: [['C2', 'C4', 'Eb4', 'G4'], ['C2', 'C4', 'Eb4', 'G4'], ['Ab1', 'C4', 'Eb4', 'Ab4'], ['G1', 'B3', 'D4', 'G4'],
      ['C2', 'C4', 'Eb4', 'G4'], ['F2', 'C4', 'F4', 'Ab4'], ['Bb1', 'D4', 'F4', 'Bb4'], ['Eb2', 'Eb4', 'G4', 'Bb4'],
      ['Ab1', 'C4', 'Eb4', 'Ab4'], ['F2', 'C4', 'F4', 'Ab4'], ['G1', 'B3', 'D4', 'G4'], ['C2', 'C4', 'Eb4', 'G4'],
      ['Ab1', 'C4', 'Eb4', 'Ab4'], ['Bb1', 'D4', 'F4', 'Bb4'], ['G1', 'B3', 'D4', 'F4'], ['G1', 'B3', 'D4', 'G4']],
    melody: `-:4 G4:1 C5:1 Eb5:2 C5:1.5 D5:0.5 Eb5:2 D5:2 B4:2 G5:3 Eb5:1 F5:1 Eb5:1 C5:2 D5:2 F5:2 Eb5:4
             Eb5:2 C5:1 Ab4:1 F5:2 C5:2 D5:1 Eb5:1 F5:2 Eb5:4 C5:2 Eb5:2 D5:1.5 F5:0.5 Bb5:2 Ab5:2 F5:2 G5:4`,
  }),
};

// Short sounds: notes as [instrument, pitch, start, held, volume].
const CLICKS = {
  se_button: [['harp', 'A5', 0, 0.02, 0.6], ['harp', 'E6', 0.03, 0.02, 0.35]],
  se_button_large: [['harp', 'D5', 0, 0.05, 0.6], ['harp', 'A5', 0.05, 0.05, 0.5], ['bell', 'D6', 0.1, 0.1, 0.25]],
  se_cancel: [['harp', 'E5', 0, 0.02, 0.5], ['harp', 'A4', 0.05, 0.02, 0.5]],
  se_start: [['harp', 'D5', 0, 0.1, 0.5], ['harp', 'F#5', 0.07, 0.1, 0.5], ['harp', 'A5', 0.14, 0.1, 0.5], ['bell', 'D6', 0.21, 0.4, 0.5], ['strings', 'D4', 0, 0.5, 0.3]],
  se_window: [['shaker', 1, 0, 0.05, 0.3], ['harp', 'G5', 0.02, 0.04, 0.35], ['harp', 'D6', 0.06, 0.04, 0.25]],
  se_toggle: [['harp', 'C6', 0, 0.01, 0.5]],
  se_card: [['shaker', 1, 0, 0.02, 0.7], ['shaker', 1, 0.05, 0.02, 0.4], ['harp', 'A4', 0.04, 0.01, 0.15]],
  se_reward: [['bell', 'G5', 0, 0.2, 0.4], ['bell', 'B5', 0.08, 0.2, 0.4], ['bell', 'D6', 0.16, 0.2, 0.4], ['bell', 'G6', 0.24, 0.5, 0.4]],
  se_evolve: [['strings', 'D4', 0, 0.7, 0.4], ['strings', 'A4', 0.15, 0.6, 0.4], ['bell', 'D6', 0.5, 0.5, 0.4], ['harp', 'F#5', 0.4, 0.3, 0.4]],
  se_hit: [['drum', 90, 0, 0.05, 1], ['shaker', 1, 0, 0.04, 0.8]],
  se_break: [['drum', 60, 0, 0.1, 1], ['bell', 'C6', 0.02, 0.1, 0.2], ['bell', 'F#6', 0.05, 0.1, 0.2], ['shaker', 1, 0, 0.1, 0.9], ['shaker', 1, 0.07, 0.1, 0.6]],
  se_land: [['drum', 70, 0, 0.05, 0.9], ['harp', 'D4', 0.02, 0.1, 0.2]],
  se_turn: [['bell', 'A4', 0, 0.3, 0.5], ['bell', 'E5', 0.12, 0.4, 0.4]],
  se_flight: [['strings', 'D4', 0, 2.6, 0.35], ['strings', 'A4', 0.5, 2.2, 0.3], ['harp', 'D5', 0.9, 0.3, 0.3], ['harp', 'F#5', 1.1, 0.3, 0.3], ['harp', 'A5', 1.3, 0.3, 0.3], ['harp', 'D6', 1.5, 0.4, 0.3], ['bell', 'D6', 2, 0.6, 0.3], ['drum', 60, 2.1, 0.1, 0.5]],
  se_wood: [['drum', 120, 0, 0.05, 0.7], ['drum', 150, 0.16, 0.05, 0.5], ['harp', 'A4', 0.3, 0.1, 0.4], ['harp', 'D5', 0.4, 0.1, 0.4], ['harp', 'F#5', 0.5, 0.2, 0.4]],
  se_stone: [['drum', 50, 0, 0.2, 1], ['shaker', 1, 0.02, 0.2, 0.6], ['shaker', 1, 0.14, 0.2, 0.5], ['strings', 'C4', 0.1, 0.6, 0.3]],
  se_rumble: [['drum', 42, 0, 0.2, 1], ['drum', 48, 0.14, 0.2, 0.9], ['drum', 40, 0.3, 0.2, 1], ['shaker', 1, 0.05, 0.2, 0.5], ['strings', 'G3', 0, 0.7, 0.25]],
  se_armor: [['bell', 'E5', 0, 0.05, 0.3], ['bell', 'B5', 0.05, 0.05, 0.25], ['shaker', 1, 0, 0.05, 0.5], ['drum', 90, 0.18, 0.05, 0.7], ['bell', 'E5', 0.2, 0.1, 0.25]],
  se_chime: [['bell', 'A5', 0, 0.2, 0.4], ['bell', 'E6', 0.1, 0.3, 0.35], ['harp', 'A4', 0, 0.3, 0.3]],
  se_clock: [['harp', 'C6', 0, 0.01, 0.5], ['harp', 'G5', 0.2, 0.01, 0.5], ['bell', 'C5', 0.4, 0.4, 0.5], ['bell', 'G4', 0.8, 0.5, 0.45]],
  se_steam: [['shaker', 1, 0, 0.2, 0.5], ['shaker', 1, 0.06, 0.2, 0.5], ['shaker', 1, 0.12, 0.2, 0.4], ['bell', 'D6', 0.16, 0.1, 0.2], ['harp', 'D5', 0.2, 0.1, 0.3], ['harp', 'A5', 0.28, 0.2, 0.3]],
  se_win: [['strings', 'D4', 0, 1.6, 0.4], ['strings', 'F#4', 0, 1.6, 0.4], ['flute', 'A4', 0, 0.25, 0.5], ['flute', 'D5', 0.3, 0.25, 0.5], ['flute', 'F#5', 0.6, 1.1, 0.5], ['drum', 60, 0, 0.1, 0.8], ['drum', 60, 0.6, 0.1, 0.8]],
  se_lose: [['strings', 'D4', 0, 1.8, 0.4], ['strings', 'F4', 0, 1.8, 0.4], ['flute', 'A4', 0, 0.5, 0.4], ['flute', 'G4', 0.55, 0.5, 0.4], ['flute', 'D4', 1.1, 0.9, 0.4]],
};
// Cards that come out of packs: the rarer, the more is to hear.
const run = (instrument, notes, start, step, held, volume) => notes.map((note, i) => [instrument, note, start + i * step, held, volume]);
const rustle = (...times) => times.map((time) => ['shaker', 1, time, 0.03, 0.5]);
Object.assign(CLICKS, {
  se_pack_common: [...rustle(0, 0.04), ['harp', 'D5', 0.05, 0.1, 0.4], ['harp', 'A5', 0.1, 0.1, 0.25]],
  se_pack_rare: [...rustle(0, 0.04), ...run('harp', ['D5', 'F#5', 'A5'], 0.05, 0.06, 0.1, 0.35), ['bell', 'D6', 0.24, 0.3, 0.4]],
  se_pack_epic: [['drum', 70, 0, 0.1, 0.7], ...rustle(0, 0.05), ['strings', 'G4', 0, 0.7, 0.3], ['strings', 'B4', 0, 0.7, 0.3], ...run('harp', ['G4', 'B4', 'D5', 'G5', 'B5'], 0.05, 0.06, 0.2, 0.35), ...run('bell', ['D6', 'G6'], 0.36, 0.12, 0.4, 0.35)],
  se_pack_legend: [['drum', 55, 0, 0.2, 1], ['drum', 55, 0.5, 0.2, 0.8], ...['D4', 'A4', 'F#5'].map((note) => ['strings', note, 0, 1.5, 0.3]), ...run('harp', ['D4', 'F#4', 'A4', 'D5', 'F#5', 'A5', 'D6'], 0, 0.06, 0.3, 0.3),
    ['flute', 'A5', 0.3, 0.18, 0.4], ['flute', 'D6', 0.5, 0.9, 0.45], ...run('bell', ['D6', 'A6', 'F#6', 'D7'], 0.5, 0.14, 0.5, 0.3)],
  se_pack_in: [0, 1, 2, 3, 4, 5, 6, 7].flatMap((i) => [['shaker', 1, i * 0.06, 0.03, 0.3 + i * 0.04], ['harp', pitch('D5') * 2 ** ([0, 2, 4, 7, 9, 12, 14, 16][i] / 12), i * 0.06, 0.03, 0.12]]),
  se_pack_out: [7, 6, 5, 4, 3, 2, 1, 0].flatMap((i, at) => [['shaker', 1, at * 0.04, 0.03, 0.2 + i * 0.04], ['harp', pitch('D4') * 2 ** ([0, 2, 4, 7, 9, 12, 14, 16][i] / 12), at * 0.04, 0.03, 0.12]]),
  se_pack_move: [...rustle(0, 0.07, 0.14, 0.21, 0.28, 0.35, 0.42), ['drum', 110, 0.5, 0.03, 0.3]],
});
// A bingo: a drum of wood, balls that fall, stamps, and lines that climb a ladder of notes.
const LADDER = [0, 2, 4, 7, 9, 12, 14, 16, 19, 21, 24, 26];
Object.assign(CLICKS, {
  se_bng_fall: [['drum', 120, 0, 0.03, 0.9], ['harp', 'E4', 0.01, 0.04, 0.3], ['drum', 150, 0.13, 0.03, 0.4]],
  se_bng_wait: [...[0, 1, 2, 3, 4, 5, 6].map((i) => ['shaker', 1, i * 0.05, 0.03, 0.25 + i * 0.07]), ...run('harp', ['D5', 'E5', 'F#5', 'A5'], 0.08, 0.07, 0.05, 0.25)],
  se_bng_number: [['bell', 'D6', 0, 0.3, 0.4], ['bell', 'F#6', 0.03, 0.3, 0.35], ['harp', 'A5', 0, 0.2, 0.4], ['drum', 70, 0, 0.05, 0.6]],
  se_bng_stamp: [['drum', 95, 0.04, 0.05, 1], ['shaker', 1, 0.04, 0.05, 0.5], ['drum', 105, 0.1, 0.04, 0.5]],
  se_bng_bingo: [['drum', 60, 0, 0.1, 1], ['strings', 'D4', 0, 1.3, 0.35], ['strings', 'F#4', 0, 1.3, 0.35], ...run('flute', ['A4', 'D5', 'F#5'], 0, 0.13, 0.12, 0.5), ['flute', 'A5', 0.39, 0.9, 0.5], ...run('bell', ['D6', 'A6', 'F#6', 'D7'], 0.42, 0.12, 0.4, 0.3), ['drum', 60, 0.39, 0.1, 0.9]],
  se_bng_appear: [...run('flute', ['A4', 'D5', 'F#5', 'A5'], 0.05, 0.08, 0.07, 0.4), ['drum', 110, 0.5, 0.05, 0.7], ...run('harp', ['D5', 'F#5', 'A5', 'D6'], 0.55, 0.09, 0.15, 0.35)],
  se_bng_drum: [...[0.45, 0.95, 1.5].flatMap((time, i) => [['drum', 66 + i * 6, time, 0.1, 0.9 + i * 0.05], ['drum', 130, time, 0.04, 0.6], ['harp', ['D4', 'F#4', 'A4'][i], time, 0.2, 0.35]]), ...run('harp', ['D5', 'F#5', 'A5', 'D6', 'F#6'], 1.55, 0.06, 0.1, 0.3)],
  ...Object.fromEntries(LADDER.map((step, i) => [`se_bng_line_${i + 1}`, [0, 1, 2, 3, 4].map((at) => [at === 4 ? 'bell' : 'harp', pitch('D5') * 2 ** ((step + [0, 4, 7, 12, 16][at]) / 12), at * 0.06, at === 4 ? 0.3 : 0.06, 0.4])])),
  se_bng_box: [['drum', 70, 0.3, 0.1, 0.8], ...run('harp', ['D4', 'F#4', 'A4', 'D5', 'F#5'], 0.5, 0.07, 0.2, 0.35), ['bell', 'D6', 0.85, 0.5, 0.4]],
  se_bng_box_fine: [['drum', 55, 0.3, 0.2, 1], ['strings', 'D4', 0.4, 1.4, 0.3], ['strings', 'A4', 0.4, 1.4, 0.3], ...run('harp', ['D4', 'F#4', 'A4', 'D5', 'F#5', 'A5', 'D6'], 0.4, 0.07, 0.3, 0.3), ...run('bell', ['D6', 'A6', 'F#6', 'D7'], 0.9, 0.12, 0.5, 0.35)],
});
// Each set's box has a chord of its own: the box turns up, is shaken, breaks its seal, and opens side by side.
const BOXES = { 10001: ['harp', 'D4', 'F#4', 'A4', 'D5'], 10002: ['flute', 'C4', 'E4', 'G4', 'C5'], 10007: ['bell', 'E4', 'G4', 'B4', 'E5'], 90001: ['strings', 'G3', 'D4', 'B4', 'G5'] };
for (const [set, [instrument, ...chord]] of Object.entries(BOXES)) {
  const up = (octaves) => chord.map((note) => pitch(note) * 2 ** octaves);
  CLICKS[`se_box_${set}`] = [['drum', 50, 0, 0.2, 0.6], ...chord.slice(0, 3).map((note) => ['strings', note, 0.1, 1.4, 0.25]), ...run(instrument, up(0), 0.5, 0.2, 0.3, 0.4), ['bell', up(2)[0], 1.3, 0.4, 0.2]];
  CLICKS[`se_box_open_${set}`] = [...[0, 0.18, 0.34, 0.48, 0.6, 0.7, 0.79, 0.87].flatMap((time, i) => [['drum', 90 + i * 5, time, 0.05, 0.4 + i * 0.05], ['shaker', 1, time, 0.04, 0.4]]),
    ['drum', 55, 1.4, 0.2, 1], ['shaker', 1, 1.4, 0.1, 0.9], ...up(0).map((note) => ['strings', note, 1.5, 2.2, 0.22]), ...run(instrument, up(1), 1.6, 0.13, 0.4, 0.4), ...run('harp', [...up(0), ...up(1), ...up(2)], 2.3, 0.07, 0.3, 0.25), ['bell', up(2)[3], 3.2, 0.7, 0.25]];
}
SOUNDS.se_glimmer = () => {
  const mix = new Mix(4, true), notes = ['D6', 'A6', 'F#6', 'E6', 'B6', 'A6', 'D7', 'F#6'];
  notes.forEach((note, i) => mix.play('bell', note, i / 2, 0.2, 0.2, Math.sin(i * 2) * 0.7));
  mix.reverb(0.5);
  mix.save('se_glimmer', { peak: 0.3, quality: -1 });
};
// In scenes nobody speaks either: an instrument murmurs for one to five seconds, and its last note falls.
for (const [instrument, base, step] of [['flute', 'D5', 0.17], ['harp', 'A4', 0.14], ['strings', 'D4', 0.24], ['bass', 'D3', 0.2], ['bell', 'A5', 0.19]]) {
  for (let seconds = 1; seconds <= 5; seconds++) {
    const notes = [];
    for (let at = 0, i = 0; at < seconds - 0.3; i++) {
      const isBreath = i % 9 === 8, held = step * [1, 0.7, 1.4, 0.8, 1][(i * 3 + seconds) % 5];
      if (!isBreath) notes.push([instrument, pitch(base) * 2 ** ([0, 2, 5, 3, 7, 5, 2, 8, 3, 0, 5][(i * 4 + seconds) % 11] / 12), at, held * 0.8, 0.4]);
      at += held;
    }
    notes.push([instrument, pitch(base) * 2 ** (-2 / 12), seconds - 0.28, 0.25, 0.4]);
    CLICKS[`vo_scn_${instrument}_${seconds}`] = notes;
  }
}
// What is heard in a place, round and round: noise that swells, and a few sounds in it.
const place = (name, seconds, bright, swell, notes) => {
  SOUNDS[name] = () => {
    const mix = new Mix(seconds, true);
    for (const side of [mix.left, mix.right]) {
      let low = 0, lower = 0;
      for (let i = -RATE; i < mix.length; i++) {  // a second earlier, so that the seam is quiet
        low += (noise() - low) * bright;
        lower += (low - lower) * bright;
        const turn = (i / mix.length) * Math.PI * 2, loud = 1 + swell * (0.6 * Math.sin(turn * 2) + 0.4 * Math.sin(turn * 5 + 1));
        const seam = Math.min(1, Math.max(0, i) / RATE, (mix.length - i) / RATE);
        if (i >= 0) side[i] = lower * loud * (0.25 + 0.75 * seam);
      }
    }
    for (const note of notes) mix.play(...note);
    mix.reverb(0.3);
    mix.save(name, { peak: 0.35, quality: -1 });
  };
};
place('se_env_wind', 9, 0.035, 0.6, []);
place('se_env_water', 8, 0.16, 0.25, [0.6, 2.1, 2.4, 4.3, 5.9, 7.1].map((at, i) => ['harp', pitch('D6') * 2 ** ([0, 5, 7, 3, 10, 2][i] / 12), at, 0.03, 0.02, Math.sin(i * 2)]));
place('se_env_clock', 8, 0.02, 0.1, [0, 1, 2, 3, 4, 5, 6, 7].flatMap((at) => [['harp', 'G6', at, 0.01, 0.03], ['harp', 'D6', at + 0.5, 0.01, 0.025]]));
Object.assign(CLICKS, {
  se_scn_bell: [['bell', 'D4', 0, 1.2, 0.6], ['bell', 'A4', 0.02, 0.8, 0.2]],
  se_scn_fall: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map((i) => ['bell', pitch('D7') * 2 ** (-i * 3 / 12), i * 0.09, 0.1, 0.2 + i * 0.02]),
  se_scn_flicker: [['harp', 'A5', 0, 0.02, 0.3], ['harp', 'G5', 0.09, 0.02, 0.2], ['harp', 'A5', 0.2, 0.02, 0.25], ['bell', 'E6', 0.24, 0.2, 0.12]],
});
// The film: night over the road, a light that falls, and the lantern that it lights.
SOUNDS.film_nameless_light = () => {
  const mix = new Mix(20, false);
  const chords = [[0, ['D4', 'F4', 'A4']], [3.2, ['Bb3', 'D4', 'F4']], [6.2, ['G3', 'Bb3', 'D4']], [8.4, ['A3', 'C#4', 'E4']], [10.4, ['Bb3', 'D4', 'F4']], [12.8, ['G3', 'Bb3', 'E4']], [15.2, ['D4', 'F#4', 'A4']], [17.2, ['G4', 'B4', 'D5']], [18.4, ['D4', 'F#4', 'A4']]];
  chords.forEach(([at, notes], i) => {
    const held = (chords[i + 1]?.[0] ?? 19.4) - at;
    notes.forEach((note, n) => mix.play('strings', note, at, held, 0.1, (n - 1) * 0.4));
    mix.play('bass', pitch(notes[0]) / 2, at, held * 0.9, 0.25);
    for (let k = 0; k * 0.4 < held - 0.1; k++) mix.play('harp', pitch(notes[[0, 1, 2, 1][k % 4]]) * (k % 8 < 4 ? 1 : 2), at + k * 0.4, 0.3, at === 10.4 ? 0.08 : 0.2, Math.sin(k) * 0.5);
  });
  for (const [note, at, held] of [['A4', 1.2, 1.2], ['D5', 2.4, 0.7], ['C5', 3.2, 1.4], ['Bb4', 4.8, 1.2], ['A4', 13, 0.9], ['Bb4', 14, 1], ['A4', 15.2, 0.8], ['D5', 16, 1.1], ['B4', 17.2, 1.1], ['A4', 18.4, 0.9]]) mix.play('flute', note, at, held, 0.2, 0.1);
  for (let i = 0; i < 26; i++) mix.play('bell', pitch('D7') * 2 ** (-[0, 2, 3, 5, 7, 8, 10][i % 7] / 12 - Math.floor(i / 7)), 6.4 + 4 * (i / 26) ** 0.8, 0.1, 0.05 + i * 0.003, 0.6 - i / 30);
  mix.play('drum', 48, 10.4, 0.2, 0.7);
  ['D5', 'A5', 'D6', 'F6'].forEach((note, i) => mix.play('bell', note, 10.4 + i * 0.05, 0.8, 0.16, (i - 1.5) * 0.3));
  ['D5', 'F#5', 'A5', 'D6', 'F#6'].forEach((note, i) => mix.play('harp', note, 15.2 + i * 0.09, 0.5, 0.25));
  [0, 1, 2, 3, 4, 5, 6, 7, 8].forEach((i) => mix.play('bell', pitch('D6') * 2 ** ([0, 4, 7, 9, 12, 11, 7, 12, 16][i] / 12), 15.8 + i * 0.2, 0.2, 0.07, (i - 4) / 5));
  mix.reverb(0.45);
  for (let i = 1; i <= RATE; i++) for (const side of [mix.left, mix.right]) side[mix.length - i] *= i / RATE;
  mix.save('film_nameless_light', { peak: 0.7 });
};
// What cards say: the same five phrases on each instrument.
const PHRASES = [['D5', 'A5', 'F#5'], ['D5', 'F#5', 'A5', 'D6'], ['A5', 'A5', 'D6'], ['F#5', 'G5'], ['A5', 'F5', 'D5']];
for (const [instrument, octaves, held] of [['flute', 0, 0.11], ['harp', 0, 0.09], ['strings', -1, 0.16]]) {
  PHRASES.forEach((phrase, i) => {
    CLICKS[`vo_${instrument}_${i + 1}`] = phrase.map((note, at) => [instrument, pitch(note) * 2 ** octaves, at * (held + 0.02), held + (at === phrase.length - 1 ? 0.25 : 0), 0.5]);
  });
}
for (const [name, notes] of Object.entries(CLICKS)) {
  SOUNDS[name] = () => {
    const end = Math.max(...notes.map(([i, , start, held]) => start + held + Math.min(0.5, INSTRUMENTS[i].tail)));
    const mix = new Mix(end + 0.15, false);
    for (const note of notes) mix.play(...note);
    mix.reverb(0.2);
    const fade = Math.round(0.12 * RATE);
    for (let i = 1; i <= fade; i++) for (const side of [mix.left, mix.right]) side[mix.length - i] *= i / fade;
    mix.save(name, { peak: 0.6, quality: 0 });
  };
}

// Leaders don't speak: each has a few notes on an instrument of his own, higher or lower. Steps in half tones, with times.
const VOICES = { 1: ['flute', 'G5'], 2: ['strings', 'D5'], 3: ['harp', 'A5'], 4: ['bass', 'G3'], 5: ['bell', 'E5'], 6: ['strings', 'G4'], 7: ['flute', 'D5'], 8: ['harp', 'D5'], 500008: ['bell', 'A5'], 500011: ['flute', 'B5'],
  500021: ['harp', 'E5'], 500022: ['strings', 'A4'], 500024: ['drum', 'A3'], 500025: ['bell', 'G5'], 500026: ['strings', 'E4'], 500028: ['harp', 'G5'] };
const MOODS = { greet: [[0, 0], [4, 0.14], [7, 0.28]], joy: [[0, 0], [4, 0.09], [7, 0.18], [12, 0.27]], hurt: [[6, 0], [1, 0.09]], sad: [[7, 0], [3, 0.24], [0, 0.5]] };
for (const [id, [instrument, base]] of Object.entries(VOICES)) {
  for (const [mood, steps] of Object.entries(MOODS)) {
    const name = `vo_${id}_${mood}`;
    SOUNDS[name] = () => {
      const mix = new Mix(steps.at(-1)[1] + 0.75, false);
      for (const [step, at] of steps) mix.play(instrument, pitch(base) * 2 ** (step / 12), at, mood === 'sad' ? 0.22 : 0.1, 0.5);
      mix.reverb(0.2);
      for (let i = 1; i <= 6000; i++) for (const side of [mix.left, mix.right]) side[mix.length - i] *= i / 6000;
      mix.save(name, { peak: 0.5, quality: -1 });
    };
  }
}

const wanted = process.argv.slice(2);
for (const [name, make] of Object.entries(SOUNDS)) if (!wanted.length || wanted.includes(name)) make();
