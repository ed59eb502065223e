// Paint on cut paper. Each sheet that is laid on a Canvas gets a round form, folds or strands, in the light of the scene.
import {color, noise2, Picture} from '../lib/draw.mjs';
import {touch} from './brushes.mjs';
import {soften} from './grids.mjs';

const SHADOW = '#050814'; // the colour of all shadows between sheets
const LANTERN = '#ffad5c'; // the light with which puppets have a bright edge on their far side, too
const SKY = '#a08cf0'; // what is there instead
const LARGE = 5e5; // pixels: rain, fog and other things that fill the picture
const TABLE = 4096;
/** Smooth waves of different widths, for folds and strands. They repeat after 64. */
const WAVES = (() => {
  const noise = noise2(77);
  const at = (x) => noise(x, 3.7, 2) - 0.5;
  return Float32Array.from({length: TABLE}, (_, i) => {
    const [x, part] = [(i / TABLE) * 64, i / TABLE];
    return at(x) * (1 - part) + at(x - 64) * part;
  });
})();
const wave = (u) => WAVES[Math.floor(u * (TABLE / 64)) & (TABLE - 1)];

// how much of red, green and blue stays in the shade of cool and of warm colours
const COOL = [0.42, 0.36, 0.55];
const WARM = [0.72, 0.44, 0.46];
/**
 * How each material takes the light.
 *   round    how round its sheets are
 *   shaded   how much of red, green and blue stays in the deepest shade
 *   warmth   how warm the shade of warm colours gets, up to 1
 *   fine     the size of the squares that are computed
 *   relief   (x, y) => how steep it is at a place, in the units of a puppet's part
 */
const SURFACES = {
  paper: {round: 0.8, fine: 4, shaded: COOL},
  skin: {round: 0.8, fine: 4, shaded: [0.84, 0.64, 0.76], warmth: 0.35},
  glow: {round: 0.6, fine: 4, shaded: [0.96, 0.6, 0.3]}, // what shines by itself
  hat: {round: 1, fine: 4, shaded: COOL},
  hair: {
    shaded: COOL,
    round: 0.8,
    fine: 2,
    relief(x, y) {
      const wide = y < 0 ? 0.16 + 0.94 * Math.sqrt(Math.max(0, y + 86) / 86) : 1.1 + y * 0.0025;
      const u = (x / wide) * 0.36 + Math.sin(y * 0.03 + x * 0.02) * 0.25;
      return (wave(u + 0.25) - wave(u - 0.25)) * 0.9 + (wave(u * 3.1 + 9.2) - wave(u * 3.1 + 8.8)) * 0.45;
    },
  },
  // strands that spread from the mouth
  beard: {
    shaded: [0.6, 0.5, 0.74],
    round: 0.8,
    fine: 2,
    relief(x, y) {
      const u = (x / (1 + Math.max(0, y) * 0.006)) * 0.4 + Math.sin(y * 0.09 + x * 0.05) * 0.3;
      return (wave(u + 0.25) - wave(u - 0.25)) * 0.8 + (wave(u * 2.7 + 7.2) - wave(u * 2.7 + 6.8)) * 0.5;
    },
  },
  sleeve: {round: 1, fine: 4, shaded: COOL},
  cloth: {
    shaded: COOL,
    round: 0.9,
    fine: 4,
    relief(x, y) {
      const low = Math.max(0, y + 70);
      const u = (x / (1 + low * 0.0042)) * 0.062 + Math.sin(y * 0.017 + x * 0.012) * 0.28;
      const strong = Math.min(1, low / 90);
      return (wave(u + 0.16) - wave(u - 0.16)) * 2.6 * strong + (wave(u * 2.3 + 5.1) - wave(u * 2.3 + 4.9)) * 0.9;
    },
  },
};

/** How far each square of a sheet faces the light: about -1 to 1. */
function slopes(canvas, mask, {round, fine, relief}, [lx, ly], place) {
  const {x: left, y: top, width, height, data} = mask;
  // Room for the sheet's edges, but not where the picture ends: the sheet goes on there.
  const room = 8 * fine;
  const x0 = Math.max(0, left - room);
  const y0 = Math.max(0, top - room);
  const wide = Math.ceil((Math.min(canvas.width, left + width + room) - x0) / fine) + 1;
  const high = Math.ceil((Math.min(canvas.height, top + height + room) - y0) / fine) + 1;
  const grid = new Float32Array(wide * high);
  let area = 0;
  for (let r = 0, i = 0; r < high; r++)
    for (let c = 0; c < wide; c++, i++) {
      const x = Math.min(canvas.width - 1, x0 + c * fine) - left;
      const y = Math.min(canvas.height - 1, y0 + r * fine) - top;
      if (x >= 0 && y >= 0 && x < width && y < height) area += grid[i] = data[y * width + x];
    }
  const radius = Math.max(1, Math.min(Math.round(60 / fine), Math.round(Math.sqrt(area) * 0.14)));
  soften(grid, wide, high, radius);
  const facing = new Float32Array(wide * high);
  const {x: px, y: py, turn = 0, scale = 1} = place ?? {};
  const [cos, sin] = [Math.cos(turn) / scale, Math.sin(turn) / scale];
  for (let r = 0, i = 0; r < high; r++)
    for (let c = 0; c < wide; c++, i++) {
      const dx = grid[c + 1 < wide ? i + 1 : i] - grid[c ? i - 1 : i];
      const dy = grid[r + 1 < high ? i + wide : i] - grid[r ? i - wide : i];
      let by = -(dx * lx + dy * ly) * radius * round;
      if (relief && place) {
        const [x, y] = [x0 + c * fine - px, y0 + r * fine - py];
        by -= relief(x * cos + y * sin, y * cos - x * sin) * (lx < 0 ? -1 : 1);
      }
      facing[i] = by;
    }
  return {facing, x0, y0, wide};
}

/** How dark a sheet is where it turns away from a hard light by this much: one shape of shade, and nearly even beside it */
function hardShade(away) {
  const t = Math.max(0, Math.min(1, (away - 0.22) / 0.06));
  return t * t * (3 - 2 * t) * 0.46 + Math.max(0, Math.min(0.25, away * 0.08));
}

const REFLECTED = [0.42, 0.32, 0.72]; // light from the sky on the far side

/**
 * A picture on which each sheet of paper looks painted. light: {tint} and its direction `way`, or its place `at`; with
 * `fall`, a colour, shadows fall away from it; isHard: the shade on sheets has a sharp edge. place: of the part that is
 * drawn
 */
export class Canvas extends Picture {
  #used = [Infinity, Infinity, 0, 0]; // what was painted: left, top, right, bottom

  constructor(width, height, options = {}) {
    super(width, height);
    this.prepare(options);
  }
  /** others: materials of some colours */
  prepare({material, light, place, others = {}}) {
    Object.assign(this, {material, light, place, others});
    return this;
  }

  /** Lays this picture on another one of the same size, and clears it. */
  moveTo({data, width}) {
    const [left, top, right, bottom] = this.#used;
    for (let y = top; y < bottom; y++) {
      const [from, to] = [(y * width + left) * 4, (y * width + right) * 4];
      for (let i = from; i < to; i += 4) {
        const rest = 1 - this.data[i + 3];
        if (rest < 1) for (let k = i; k < i + 4; k++) data[k] = data[k] * rest + this.data[k];
      }
      this.data.fill(0, from, to);
    }
    this.#used = [Infinity, Infinity, 0, 0];
  }

  /** An empty picture of the same size, in the same light. */
  like(material) {
    return new Canvas(this.width, this.height, {material, light: this.light});
  }

  /** Remembers what is painted. */
  #use({x, y, width, height}, down) {
    const [left, top, right, bottom] = this.#used;
    this.#used = [
      Math.min(left, x),
      Math.min(top, y),
      Math.max(right, x + width),
      Math.min(this.height, Math.max(bottom, y + height + down)),
    ];
  }

  paint(mask, paint, options = {}) {
    const {alpha = 1, add, down = 0} = options;
    if (paint === SHADOW && this.light?.fall) return this.#fall(mask, options);
    this.#use(mask, down);
    if (!this.material || add || paint === SHADOW || !mask.width) return super.paint(mask, paint, options);
    if (paint === LANTERN) return super.paint(mask, SKY, {alpha: alpha * 0.6});
    if (alpha < 0.6 && typeof paint === 'string' && mask.width * mask.height < LARGE)
      return super.paint(this.#brushed(mask), paint, options);
    super.paint(mask, paint, options);
    if (alpha < 1 || typeof paint !== 'object' || mask.width * mask.height < 600) return this;
    if (paint.stops?.some(([, tone]) => color(tone)[3] < 1)) return this; // a glow that fades
    const tone = paint.stops[Math.min(1, paint.stops.length - 1)][1];
    this.#model(mask, SURFACES[paint.center ? 'glow' : (this.others[tone] ?? this.material)], color(tone));
    return this;
  }

  /** A shadow that lies where the light doesn't reach, instead of all around a sheet. */
  #fall(mask, {alpha = 1, down = 0}) {
    const {fall, way = [0, -1]} = this.light;
    const far = down * 2.4;
    const x = Math.max(0, Math.min(this.width - mask.width, mask.x - Math.round(way[0] * far)));
    const under = {...mask, x};
    const low = Math.max(0, Math.round(down - way[1] * down));
    this.#use(under, low);
    return super.paint(under, fall, {alpha: alpha * 0.86, down: low});
  }

  /** Shade that was cut with a knife becomes a stroke of a wet brush, inside what is there. */
  #brushed(mask) {
    const {data, width} = this;
    const soft = this.blur(mask, Math.min(9, 2 + Math.sqrt(mask.width * mask.height) * 0.03)).data;
    for (let y = 0, i = 0; y < mask.height; y++)
      for (let x = 0; x < mask.width; x++, i++)
        if (soft[i]) soft[i] = (soft[i] * 0.8 + mask.data[i] * 0.2) * data[((mask.y + y) * width + mask.x + x) * 4 + 3];
    return {...mask, data: soft};
  }

  /** Gives a sheet its form: light on one side, shade on the other. tone: the sheet's colour */
  #model(mask, material, tone) {
    const [red, green, blue] = tone;
    const {tint, at: lamp} = this.light;
    const {fine, warmth = 1} = material;
    const warm = warmth * Math.max(0, Math.min(1, (red - Math.max(green, blue)) * 4));
    const strongest = Math.max(0.01, red, green, blue);
    const shaded = material.shaded.map(
      (part, c) => (part + (WARM[c] - part) * warm) * (0.72 + 0.36 * (tone[c] / strongest)),
    );
    let {way} = this.light;
    if (lamp) way = [lamp[0] - mask.x - mask.width / 2, lamp[1] - mask.y - mask.height / 2];
    const far = Math.hypot(...way) || 1;
    way = [way[0] / far, way[1] / far - 0.35]; // and some from the sky
    const {facing, x0, y0, wide} = slopes(this, mask, material, way, this.place);
    const bright = color(tint);
    const {data, width} = this;
    for (let y = mask.y, i = 0; y < mask.y + mask.height; y++) {
      const v = (y - y0) / fine;
      const [row, b] = [Math.floor(v) * wide, v % 1];
      for (let x = mask.x; x < mask.x + mask.width; x++, i++) {
        const part = mask.data[i];
        if (part <= 0.01) continue;
        const u = (x - x0) / fine;
        const a = u % 1;
        const k = row + Math.floor(u);
        const to =
          (facing[k] * (1 - a) + facing[k + 1] * a) * (1 - b) +
          (facing[k + wide] * (1 - a) + facing[k + wide + 1] * a) * b;
        const at = (y * width + x) * 4;
        if (this.light.isHard) {
          const by = hardShade(-to) * part;
          for (let c = 0; c < 3; c++) data[at + c] *= 1 - by * (1 - shaded[c]);
        } else if (to > 0) {
          const lit = Math.min(0.62, to * 0.9) * part;
          for (let c = 0; c < 3; c++) {
            const tone = data[at + c];
            const own = Math.min(1, tone * 1.6 + 0.04); // so that colours don't get pale
            data[at + c] += (own * 0.68 + bright[c] * 0.32 - tone) * lit * (0.45 + 0.55 * tone);
          }
        } else {
          const by = Math.min(1, -to * 1.5) * part;
          const back = Math.max(0, Math.min(0.4, -to - 0.45)) * part; // the far edge catches light from the sky
          for (let c = 0; c < 3; c++)
            data[at + c] = data[at + c] * (1 - by * (1 - shaded[c])) + REFLECTED[c] * back * 0.7;
        }
      }
    }
  }

  /** As `touch` in brushes.mjs. */
  touch(...stroke) {
    touch(this, ...stroke);
  }
}

const SIDE = 512;
/** The grain of the paper and the strokes of a broad brush, as factors of brightness: a square that is repeated. */
const GRAIN = (() => {
  const [strokes, fibres] = [noise2(5), noise2(8)];
  return Float32Array.from({length: SIDE * SIDE}, (_, i) => {
    const [x, y] = [i % SIDE, Math.floor(i / SIDE)];
    const stroke = strokes((x + y * 0.5 + 900) * 0.028, (y - x * 0.5 + 900) * 0.075, 3) - 0.5;
    const fibre = fibres((x + 900) * 0.45, (y + 900) * 0.45, 2) - 0.5;
    return 1.04 + stroke * 0.05 + fibre * 0.065;
  });
})();
/** The place in GRAIN for each column or row. Every second tile is mirrored, so that no seam is seen. */
const tiled = (length) =>
  Uint16Array.from({length}, (_, i) => (Math.floor(i / SIDE) % 2 ? SIDE - 1 - (i % SIDE) : i % SIDE));
const BLOOM = 8; // the size of the squares for which spreading light is computed
const VIVID = 0.12; // how much stronger colours get
/** Where several lights add up, they get whiter instead of changing their colour. */
export function expose({data}) {
  for (let i = 0; i < data.length; i += 4) {
    const most = Math.max(data[i], data[i + 1], data[i + 2]);
    if (most <= 1) continue;
    const white = Math.min(0.6, (most - 1) * 0.3);
    for (let c = i; c < i + 3; c++)
      data[c] = (Math.min(1, data[c]) * 0.6 + (data[c] / most) * 0.4) * (1 - white) + white;
  }
}
/** The last step: light spreads from what is bright, colours get stronger, and the paper's grain is seen. */
export function finish(picture) {
  const {width, height, data} = picture;
  expose(picture);
  const [wide, high] = [Math.ceil(width / BLOOM) + 1, Math.ceil(height / BLOOM) + 1];
  const glow = [0, 1, 2].map(() => new Float32Array(wide * high));
  for (let r = 0, i = 0; r < high; r++)
    for (let c = 0; c < wide; c++, i++) {
      const at = (Math.min(height - 1, r * BLOOM) * width + Math.min(width - 1, c * BLOOM)) * 4;
      const by = Math.max(0, data[at] * 0.5 + data[at + 1] * 0.5 - 0.66) * 1.1;
      for (let k = 0; k < 3; k++) glow[k][i] = Math.min(1, data[at + k]) * by;
    }
  for (const grid of glow) soften(grid, wide, high, 9);
  const [columns, rows] = [tiled(width), tiled(height)];
  for (let y = 0, i = 0; y < height; y++) {
    const [row, b] = [Math.floor(y / BLOOM) * wide, (y % BLOOM) / BLOOM];
    for (let x = 0; x < width; x++, i += 4) {
      const a = (x % BLOOM) / BLOOM;
      const k = row + Math.floor(x / BLOOM);
      const grain = GRAIN[rows[y] * SIDE + columns[x]];
      const grey = (data[i] * 0.3 + data[i + 1] * 0.55 + data[i + 2] * 0.15) * VIVID;
      for (let c = 0; c < 3; c++) {
        const from = glow[c];
        const spread =
          (from[k] * (1 - a) + from[k + 1] * a) * (1 - b) + (from[k + wide] * (1 - a) + from[k + wide + 1] * a) * b;
        const tone = Math.max(0, Math.min(1, (data[i + c] * (1 + VIVID) - grey) * grain));
        data[i + c] = tone + spread * (1 - tone) * (0.15 + 0.85 * tone); // ink stays dark
      }
    }
  }
}
