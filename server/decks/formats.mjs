// The formats of decks, and when they are open.
import {FORMATS} from '../base/formats.mjs';
import {crossoverOf, releaseOf} from '../base/release.mjs';
import {periodOf} from '../base/rotations.mjs';

export const {rotation: ROTATION, unlimited: UNLIMITED, pre_rotation: PREVIEW, crossover: CROSSOVER} = FORMATS;
export const isFormat = (format) => Object.values(FORMATS).includes(format);
/** Some formats are only open for a time. If a player is given: whether they are open to that player. */
export const isPlayed = (server, format, player) =>
  ({
    [PREVIEW]: () => releaseOf(server).isEarly,
    [CROSSOVER]: () => crossoverOf(server, player).isOpen,
    [FORMATS.my_rotation]: () => periodOf(server).isOpen,
  })[format]?.() ?? true;
/** The names of formats that are only open for a time. They have no sample decks. */
export const TEMPORARY = ['pre_rotation', 'crossover', 'my_rotation'];
export const hasSamples = (format) => !TEMPORARY.some((name) => FORMATS[name] === Number(format));
/** The preview of the next rotation becomes Rotation when its set is released. */
export const formatNow = (server, format) => (format === PREVIEW && !releaseOf(server).isEarly ? ROTATION : format);
