// The toy theatre in card details, on which the card's figure stands: a little stage at night.
// All but the light behind the figure is dark and plain, so that the figure leads. Places are in units of the screen,
// from the middle of the theatre's foot.
import {circle, color, down, mix, Picture, polygon, rect} from '../lib/draw.mjs';

import {many} from './card_scenes/kit.mjs';

const SCALE = 1.6; // pixels for each unit. Sheets have whole numbers of both

/** What is painted between these edges. The layout of card details has the same sizes. */
const STAGE = {left: -215, top: -300, right: 215, bottom: 0};

const sheetOf = ({left, top, right, bottom}) => new Picture((right - left) * SCALE, (bottom - top) * SCALE);
const placeOf = ({left, top}) => ({x: -left * SCALE, y: -top * SCALE, scale: SCALE});

const FLOOR = -54; // where the stage ends at the cloth
const EDGE = '#7a6484';

const [FOLD, BODY, BRIGHT] = ['#1c0a3c', '#5c1a50', '#8e2c58'].map(color);
/** A curtain, drawn aside and tied. side: -1 for the left one */
function curtain(p, place, side) {
  const [top, tie, foot] = [-290, -118, 6];
  const widthAt = (y) => {
    const t = y < tie ? (tie - y) / (tie - top) : (y - tie) / (foot - tie);
    return y < tie ? 24 + 76 * t ** 1.7 : 24 + 22 * t ** 0.6;
  };
  const edge = 212.5;
  const line = Array.from({length: 61}, (_, i) => {
    const y = top + ((foot - top) * i) / 60;
    return [side * (edge - widthAt(y)), y];
  });
  const mask = p.cover(polygon([[side * edge, top], ...line, [side * edge, foot]]), place, 40);
  p.paint(p.blur(mask, 14), '#12042c', {alpha: 0.7, down: 4});
  p.paint(mask, (x, y) => {
    const v = (y - place.y) / place.scale;
    const u = (edge - Math.abs(x - place.x) / place.scale) / widthAt(v);
    const wave = 0.5 + 0.5 * Math.cos(u * 24 + 0.5 * Math.sin(v / 30));
    const c = mix(mix(FOLD, BODY, (0.2 + 0.8 * wave) * (0.4 + 0.6 * u)), BRIGHT, wave ** 2 * u * 0.7);
    return [...c.slice(0, 3), 1];
  });
}
/** The short cloth above the stage. */
function pelmet(p, place) {
  const [bows, half, top] = [6, 212.5, -297.5];
  const wide = (2 * half) / bows;
  const bow = (i) => {
    const x = -half + i * wide;
    return `M${x} ${top}H${x + wide}V${top + 20}C${x + wide * 0.8} ${top + 50} ${x + wide * 0.2} ${top + 50} ${x} ${top + 20}Z`;
  };
  p.fill(many(bows, bow), down(8 * SCALE, 44 * SCALE, '#2c0e40', '#7a2454'), {place, shadow: 9});
}
function stage() {
  const p = sheetOf(STAGE);
  const place = placeOf(STAGE);
  const inside = rect(-212.5, -297.5, 425, 298, 2);
  p.fill(inside, down(0, (FLOOR - STAGE.top) * SCALE, '#17124c', '#2c2380', '#4436a0'), {place});
  p.fill(circle(0, -146, 120), down(34 * SCALE, 274 * SCALE, '#5a4cc4', '#7260c8', '#9a78c0'), {
    place,
    glow: 30,
    glowColor: '#6858d8',
  });
  p.fill(rect(-212.5, FLOOR, 425, -FLOOR), down((FLOOR - STAGE.top) * SCALE, p.height, '#3a2468', '#6a4078'), {place});
  p.each(
    (x, y) => {
      const [u, v] = [(x - place.x) / SCALE, (y - place.y) / SCALE];
      return [1, 0.7, 0.42, v < FLOOR ? 0 : 0.5 * Math.exp(-((u / 120) ** 2) - ((v + 22) / 20) ** 2)];
    },
    {add: true},
  );
  for (const side of [-1, 1]) curtain(p, place, side);
  pelmet(p, place);
  const frame = (by) => rect(-214 + by, -299 + by, 428 - 2 * by, 330, 10 - by);
  const within = p.cover(frame(0), place, 99).data;
  p.data.forEach((value, i) => (p.data[i] = value * within[i >> 2]));
  return p.fill(frame(0) + frame(1.5), EDGE, {place: {...place, holes: true}});
}

export const PICTURES = {'app/Images/CardPages/theatre_stage.png': stage};
