// Paint for cards and leaders. Each sheet of paper gets a round form and the strokes of a brush, in the light of its
// scene. This is faster than the Canvas in paint.mjs, because there are hundreds of cards: light is computed for
// squares of several pixels, and each sheet is painted only once.
import {blend, color, noise2, Picture} from '../lib/draw.mjs';

import {rowAt, soften} from './grids.mjs';
import {lay} from './paper.mjs';

const FINE = 4; // the size of those squares, if the picture is as large as a card
const SIDE = 256;
const BLOOM = 8; // the size of the squares for which the light of the whole picture is computed
const SHADOW = '#050814'; // of all sheets, see Picture.fill
const TONES = 64; // steps from the deepest shade to full light
const VIVID = 0.14; // how much stronger colours get
const PLAIN = 0.5; // the light in which a sheet has its own colour

/** Long strokes of a dry brush from left to right, as differences of light: a square that is repeated. */
const STROKES = (() => {
  const [broad, fine] = [noise2(5), noise2(8)];
  const at = (x, y) =>
    (broad(x * 0.011 + 40, y * 0.06 + 90, 2) - 0.5) * 0.42 + (fine(x * 0.07 + 40, y * 0.4 + 90, 2) - 0.5) * 0.1;
  return Float32Array.from({length: SIDE * SIDE}, (_, i) => {
    const [x, y] = [i % SIDE, Math.floor(i / SIDE)];
    const [a, b] = [x, y].map((v) => Math.max(0, v - SIDE * 0.7) / (SIDE * 0.3)); // so that its ends meet
    const row = (v) => at(x, v) * (1 - a) + at(x - SIDE, v) * a;
    return row(y) * (1 - b) + row(y - SIDE) * b;
  });
})();

/** The grain of paper, as factors of brightness. */
const GRAIN = (() => {
  const noise = noise2(3);
  return Float32Array.from(
    {length: SIDE * SIDE},
    (_, i) => 1.025 + (noise((i % SIDE) * 0.6, (i / SIDE) * 0.6, 2) - 0.5) * 0.13,
  );
})();

const ramps = new Map();
/** The colours of a sheet from its deepest shade to full light, and how much its strokes are seen. */
function rampOf(tone, tint, shade) {
  const key = tone + tint + shade;
  let ramp = ramps.get(key);
  if (ramp) return ramp;
  const [own, bright, dark] = [tone, tint, shade].map(color);
  const strongest = Math.max(0.02, own[0], own[1], own[2]);
  const warm = Math.max(0, Math.min(1, (own[0] - Math.max(own[1], own[2])) * 5));
  const pale = Math.max(0, 1 - (strongest - Math.min(own[0], own[1], own[2])) * 3.5) * strongest; // white and grey
  // Shade has more colour than light: red and orange get deeper, all others turn to the evening's violet.
  const deep = [0, 1, 2].map((c) => {
    const pure = own[c] * (own[c] / strongest) ** 0.7;
    const kept = [0.36 + 0.22 * warm, 0.26 + 0.04 * warm, 0.46 - 0.12 * warm][c] + [0.2, 0.24, 0.28][c] * pale;
    return pure * kept + dark[c] * 0.14 + [0.03, 0, 0.05][c];
  });
  const lit = [0, 1, 2].map((c) => Math.min(1, own[c] * (1.1 + 0.34 * bright[c]) + 0.08 * bright[c]));
  const tones = new Float32Array((TONES + 1) * 3);
  for (let i = 0; i <= TONES; i++) {
    const light = i / TONES;
    for (let c = 0; c < 3; c++) {
      const t = light < PLAIN ? 1 - light / PLAIN : (light - PLAIN) / (1 - PLAIN);
      tones[i * 3 + c] = own[c] + ((light < PLAIN ? deep[c] : lit[c]) - own[c]) * t;
    }
  }
  // strokes are fainter on skin
  const hue = (own[1] - own[2]) / Math.max(0.01, own[0] - own[2]);
  const isSkin = warm > 0.3 && Math.abs(hue - 0.38) < 0.18 && own[2] > own[0] * 0.3;
  ramps.set(key, (ramp = {tones, strokes: isSkin ? 0.4 : 1}));
  return ramp;
}

const isOpaque = ({stops}) => stops.every(([, tone]) => color(tone)[3] === 1);
const ROUND = 0.75; // how much light depends on a sheet's form

const NOBODY = {x: 0, y: 0, radius: 0};
const NO_FORM = {form: undefined, wide: 0, turn: 0, strong: 0};

/**
 * A picture of painted sheets. light: as `cutter` takes it; face: where the most important face is, {x, y, radius};
 * size: how much larger everything is than on cards
 */
export class PaintedPicture extends Picture {
  depth = 1; // how strongly sheets are modelled
  gloss = 1; // how bright their side towards the light is
  bristles = 1; // how strongly strokes are seen, except on skin
  sheen = 0; // how strongly metal reflects what is around it
  filling = {}; // what is known about the sheet that is being filled
  #lit; // how much light each pixel's sheet gets, for what lies flat on it

  constructor(width, height, {tint = '#fff2d0', way = [-0.7, -0.7], shade = '#0c0a2a'} = {}, face = NOBODY, size = 1) {
    super(width, height);
    const far = Math.hypot(...way) || 1;
    Object.assign(this, {face, size, fine: Math.round(FINE * size), tint, shade, way: [way[0] / far, way[1] / far]});
    this.#lit = new Float32Array(width * height).fill(PLAIN);
  }

  /** An empty picture of the same size, in the same light. */
  like() {
    return new PaintedPicture(this.width, this.height, this, this.face, this.size);
  }

  fill(path, paint, options = {}) {
    this.filling = {isGlowing: Boolean(options.glow), isFlat: !options.shadow};
    super.fill(path, paint, options);
    this.filling = {};
    return this;
  }

  /** options.isFlat: as in `lay` */
  paint(mask, paint, options = {}) {
    const {alpha = 1, add, down = 0, isFlat = this.filling.isFlat} = options;
    if (paint === SHADOW) return this.#shadow(mask, down, alpha);
    super.paint(mask, paint, options);
    if (alpha < 1 || add || typeof paint === 'function' || mask.width * mask.height < 500) return this;
    if (this.filling.isGlowing || typeof paint === 'string') return this.#shine(mask);
    if (!isOpaque(paint)) return this;
    const tone = paint.stops[paint.stops.length >> 1][1];
    return this.#shape(mask, rampOf(tone, this.tint, this.shade), {isFlat, own: color(tone)});
  }

  /** A soft round stroke on what is there. at: its middle; size: half its width and height, both as units of `place` */
  dab({x, y, scale, turn}, [u, v], [wide, high], tone, alpha) {
    const {data, width, height} = this;
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    const [left, top] = [x + (u * cos - v * sin) * scale, y + (u * sin + v * cos) * scale];
    const far = Math.max(wide, high) * scale;
    const [red, green, blue] = color(tone);
    for (let py = Math.max(0, Math.ceil(top - far)); py < Math.min(height, top + far); py++)
      for (let px = Math.max(0, Math.ceil(left - far)); px < Math.min(width, left + far); px++) {
        const [dx, dy] = [px - left, py - top];
        const away = 1 - ((dx * cos + dy * sin) / wide / scale) ** 2 - ((dy * cos - dx * sin) / high / scale) ** 2;
        if (away <= 0) continue;
        const k = (py * width + px) * 4;
        const part = away * away * alpha;
        data[k] += (red * data[k + 3] - data[k]) * part;
        data[k + 1] += (green * data[k + 3] - data[k + 1]) * part;
        data[k + 2] += (blue * data[k + 3] - data[k + 2]) * part;
      }
  }

  /**
   * The forms of a face: brow, cheeks, nose and chin. place: of the head, in its own units; then how far it is turned,
   * and the person's looks
   */
  formFace(place, [aside, down], {skin, beard}) {
    const side = Math.cos(place.turn) * this.way[0] >= 0 ? 1 : -1; // where the light is
    const blush = blend(skin, '#ff3c38', 0.62);
    const light = blend(skin, this.tint, 0.5);
    const put = (x, y, size, tone, alpha) => this.dab(place, [x + aside, y + down], size, tone, alpha);
    for (const s of [-1, 1]) {
      put(s * 20, -14, [20, 13], '#a02848', 0.2); // the eyes lie deeper than brow and cheeks
      put(s * 27, 11, [17, 14], blush, (s === side ? 0.5 : 0.34) * (beard ? 0.6 : 1));
    }
    put(side * 12, -44, [32, 20], light, 0.46);
    put(side * 29, 0, [15, 10], light, 0.46);
    const nose = aside * 0.3;
    put(nose - side * 6, 0, [7, 15], '#8a2440', 0.3);
    put(nose, 13, [12, 5], '#8a2440', 0.4);
    put(nose + side * 1.5, -4, [4.4, 15], light, 0.8);
    put(nose + side * 1.6, 4, [5, 4.4], blend(light, '#fff4e0', 0.6), 0.7);
    if (!beard) put(0, 35, [13, 5], '#8a2440', 0.34);
  }

  /** The same for a face in profile. place: as `cutter` has it */
  formProfile({x, y, turn, sx, sy}, skin) {
    const put = (u, v, size, tone, alpha) =>
      this.dab({x, y, turn, scale: Math.abs(sy)}, [u * Math.sign(sx * sy), v], size, tone, alpha);
    const light = blend(skin, this.tint, 0.5);
    put(-21, 10, [17, 14], blend(skin, '#ff3c38', 0.62), 0.5);
    put(-26, -14, [16, 13], '#a02848', 0.2);
    put(-27, -48, [20, 17], light, 0.6);
    put(-47, -6, [7, 13], light, 0.6);
  }

  /** What shines by itself has no shade, and neither has what lies on it. */
  #shine({x: left, y: top, width, height, data}) {
    for (let y = 0, i = 0; y < height; y++)
      for (let x = 0, k = (top + y) * this.width + left; x < width; x++, i++, k++)
        if (data[i] > 0.5) this.#lit[k] = PLAIN;
    return this;
  }

  /** A sheet's shadow falls away from the light. */
  #shadow({x: left, y: top, width, height, data: cover}, down, alpha) {
    const {data, width: across} = this;
    const aside = Math.round(-this.way[0] * down * 1.2);
    const from = Math.max(0, -left - aside);
    const to = Math.min(width, across - left - aside);
    for (let y = 0; y < Math.min(height, this.height - top - down); y++)
      for (
        let x = from, i = y * width + from, k = ((top + down + y) * across + left + aside + from) * 4;
        x < to;
        x++, i++, k += 4
      ) {
        if (cover[i] <= 0.002) continue;
        const part = cover[i] * alpha;
        const keep = 1 - part;
        data[k] = data[k] * keep + 0.05 * part;
        data[k + 1] = data[k + 1] * keep + 0.01 * part;
        data[k + 2] = data[k + 2] * keep + 0.07 * part;
        data[k + 3] = data[k + 3] * keep + part;
      }
    return this;
  }

  /** A sky from top to horizon, with clouds as from a broad brush. */
  paintSky(colors, seed) {
    const {data, width, height} = this;
    const noise = noise2(seed);
    const [wide, high] = [width, height].map((long) => Math.ceil(long / BLOOM) + 1);
    const clouds = Float32Array.from({length: wide * high}, (_, i) => {
      const [x, y] = [i % wide, Math.floor(i / wide)];
      return (noise((x + y * 0.5) * 0.05, y * 0.14 + 3, 3) - 0.5) * 0.7;
    });
    const line = new Float32Array(wide);
    const ramps = colors.map((tone) => rampOf(tone, this.tint, this.shade).tones);
    const tones = new Float32Array(ramps[0].length); // of one row
    for (let y = 0, k = 0; y < height; y++) {
      rowAt(clouds, wide, y / BLOOM, line);
      const t = Math.min(1, y / (height * 0.72));
      const part = t < 0.6 ? t / 0.6 : (t - 0.6) / 0.4;
      const [above, below] = t < 0.6 ? ramps : ramps.slice(-2);
      for (let n = 0; n < tones.length; n++) tones[n] = above[n] + (below[n] - above[n]) * part;
      for (let x = 0; x < width; x++, k += 4) {
        const c = (x / BLOOM) | 0;
        const light = PLAIN + line[c] + (line[c + 1] - line[c]) * (x / BLOOM - c);
        const tone = ((light * TONES + 0.5) | 0) * 3;
        data[k] = tones[tone];
        data[k + 1] = tones[tone + 1];
        data[k + 2] = tones[tone + 2];
        data[k + 3] = 1;
      }
    }
  }

  /** The last step for figures: colours get stronger, and the paper's grain is seen, up to 1. */
  finish(rough = 0.5) {
    const {data, width, height} = this;
    for (let y = 0, k = 0; y < height; y++)
      for (let x = 0; x < width; x++, k += 4) {
        const most = data[k + 3];
        if (!most) continue;
        const grain = 1 - rough + rough * GRAIN[(y & (SIDE - 1)) * SIDE + (x & (SIDE - 1))];
        const grey = (data[k] * 0.3 + data[k + 1] * 0.55 + data[k + 2] * 0.15) * VIVID;
        for (let c = k; c < k + 3; c++) data[c] = Math.max(0, Math.min(most, (data[c] * (1 + VIVID) - grey) * grain));
      }
    return this;
  }

  /** Added light goes beyond white. This removes it. */
  limit() {
    const {data} = this;
    for (let i = 0; i < data.length; i++) if (data[i] > 1) data[i] = 1;
  }

  /** Blurs a mask on a coarse grid if nobody sees the difference. */
  blur(mask, radius) {
    if (radius < 3) return super.blur(mask, radius);
    const bits = radius < 9 ? 1 : 2;
    const step = 1 << bits; // the size of the grid's squares
    const {width, height, data} = mask;
    const wide = Math.ceil(width / step) + 3;
    const high = Math.ceil(height / step) + 3;
    const grid = new Float32Array(wide * high);
    for (let y = 0, i = 0; y < height; y++) {
      const row = ((y >> bits) + 1) * wide + 1;
      for (let x = 0; x < width; x++, i++) if (data[i]) grid[row + (x >> bits)] += data[i];
    }
    for (let i = 0; i < grid.length; i++) grid[i] /= step * step;
    soften(grid, wide, high, Math.max(1, Math.round(radius / 2 / step)));
    const out = new Float32Array(width * height);
    const shift = 0.5 + 0.5 / step;
    const line = new Float32Array(wide);
    for (let y = 0, i = 0; y < height; y++, i += width) {
      rowAt(grid, wide, y / step + shift, line);
      for (let first = 0; first < step; first++) {
        // every pixel at the same place in its square
        const u = first / step + shift;
        const t = u % 1;
        for (let x = first, k = Math.floor(u); x < width; x += step, k++)
          if (line[k] + line[k + 1] > 0.002) out[i + x] = line[k] + (line[k + 1] - line[k]) * t;
      }
    }
    return {...mask, data: out};
  }

  /** How much light each square of a sheet gets: its side towards the light is bright, and its edges bend away. */
  #formOf(mask) {
    const {width, height, data} = mask;
    const {fine} = this;
    const [lx, ly] = this.way;
    const wide = Math.ceil(width / fine) + 2;
    const high = Math.ceil(height / fine) + 2;
    const form = new Float32Array(wide * high);
    const grid = new Float32Array(wide * high);
    let [area, sumX, sumY, sumXX, sumXY, sumYY] = [0, 0, 0, 0, 0, 0];
    for (let r = 0, i = 0; r < high; r++)
      for (let c = 0; c < wide; c++, i++) {
        const part = data[Math.min(height - 1, r * fine) * width + Math.min(width - 1, c * fine)];
        if (!part) continue;
        grid[i] = part;
        area += part;
        sumX += part * c;
        sumY += part * r;
        sumXX += part * c * c;
        sumXY += part * c * r;
        sumYY += part * r * r;
      }
    if (!area) return {form: form.fill(PLAIN), wide, turn: 0, strong: 0};
    const size = Math.sqrt(area);
    const radius = Math.max(1, Math.min(12, Math.round(size * 0.17)));
    const [x0, y0] = [sumX / area, sumY / area];
    soften(grid, wide, high, radius);
    const slope = 0.26 / size;
    // strokes run along the sheet
    const turn = Math.atan2(2 * (sumXY / area - x0 * y0), sumXX / area - x0 * x0 - sumYY / area + y0 * y0) / 2;
    const {x: faceX, y: faceY, radius: near} = this.face;
    const onFace = Math.hypot(mask.x + x0 * fine - faceX, mask.y + y0 * fine - faceY) < near * 0.8;
    const strong = Math.min(0.8, size / 30) * (onFace ? 0.2 : 1);
    for (let r = 0, i = 0; r < high; r++)
      for (let c = 0; c < wide; c++, i++) {
        const dx = grid[c + 1 < wide ? i + 1 : i] - grid[c ? i - 1 : i];
        const dy = grid[r + 1 < high ? i + wide : i] - grid[r ? i - wide : i];
        const light = this.depth * (((c - x0) * lx + (r - y0) * ly) * slope - (dx * lx + dy * ly) * radius * ROUND);
        form[i] = PLAIN + (onFace ? 0.1 + (light < 0 ? light * 0.6 : light) : light);
      }
    return {form, wide, turn, strong};
  }

  /**
   * Lays a sheet of one colour. isFlat: it has no form of its own, but that of the sheet below; rim: {wide, strong},
   * the light along its edges
   */
  lay(mask, tone, isFlat, rim) {
    return this.#shape(mask, rampOf(tone, this.tint, this.shade), {isFlat, rim});
  }

  /** Paints a sheet with the tones of a ramp. own: its colour, if it is already there in several tones */
  #shape(mask, {tones, strokes}, {isFlat, rim, own}) {
    const {x: left, y: top, width, height, data: cover} = mask;
    const {data, fine, size} = this;
    const lit = this.#lit;
    const {form, wide, turn, strong: usual} = isFlat ? NO_FORM : this.#formOf(mask);
    const strong = usual * (strokes < 1 ? strokes : this.bristles);
    const {gloss, sheen} = this;
    const line = new Float32Array(wide);
    const [cos, sin] = [Math.cos(turn) / size, Math.sin(turn) / size];
    const edge = rim?.strong ?? 0;
    const [aside, down] = this.way.map((by) => Math.round(by * (rim?.wide ?? 0)));
    const [brightRed, brightGreen, brightBlue] = color(this.tint);
    const [red, green, blue] = own ? own.map((part) => part + 0.02) : [1, 1, 1];
    for (let y = 0, i = 0; y < height; y++) {
      if (form) rowAt(form, wide, y / fine, line);
      const across = y * cos + 5000 + height * 5;
      const along = y * sin + 5000 + width * 7;
      for (let x = 0, at = (top + y) * this.width + left; x < width; x++, i++, at++) {
        const part = cover[i];
        if (part <= 0.002) continue;
        let light = lit[at];
        if (form) {
          const u = x / fine;
          const c = u | 0;
          const stroke = STROKES[((across - x * sin) & (SIDE - 1)) * SIDE + ((along + x * cos) & (SIDE - 1))];
          light = line[c] + (line[c + 1] - line[c]) * (u - c);
          if (light > PLAIN && gloss !== 1) light = PLAIN + (light - PLAIN) * gloss;
          light += strong * stroke + (sheen && sheen * Math.sin((light - PLAIN) * 24));
          if (part > 0.5) lit[at] = light;
        }
        const step = light <= 0 ? 0 : light >= 1 ? TONES * 3 : ((light * TONES + 0.5) | 0) * 3;
        const k = at * 4;
        if (own) {
          data[k] *= 1 + (Math.min(2, (tones[step] + 0.02) / red) - 1) * part;
          data[k + 1] *= 1 + (Math.min(2, (tones[step + 1] + 0.02) / green) - 1) * part;
          data[k + 2] *= 1 + (Math.min(2, (tones[step + 2] + 0.02) / blue) - 1) * part;
          continue;
        }
        const keep = 1 - part;
        data[k] = data[k] * keep + tones[step] * part;
        data[k + 1] = data[k + 1] * keep + tones[step + 1] * part;
        data[k + 2] = data[k + 2] * keep + tones[step + 2] * part;
        data[k + 3] = data[k + 3] * keep + part;
        if (!edge) continue;
        // the picture's own border isn't an edge
        const r = Math.max(0, Math.min(height - 1, y + down));
        const bright = edge * part * (1 - cover[r * width + Math.max(0, Math.min(width - 1, x + aside))]);
        if (bright <= 0.002) continue;
        data[k] += (brightRed - data[k]) * bright;
        data[k + 1] += (brightGreen - data[k + 1]) * bright;
        data[k + 2] += (brightBlue - data[k + 2]) * bright;
      }
    }
    return this;
  }
}

/**
 * Draws a figure with painted sheets on a picture: draw(sheet). light, face, size: as PaintedPicture has them; grain:
 * how much of it is seen, up to 1
 */
export function paintOn(picture, {light, face, size, grain}, draw) {
  const sheet = new PaintedPicture(picture.width, picture.height, light, face, size);
  draw(sheet);
  return lay(picture, sheet.finish(grain));
}

/**
 * The last step: the side that looks away from the light lies in warm shade, light spreads from what is bright, and
 * colours get stronger. card: its width, height and face, and where it lies on the picture, {x, y, scale};
 * isSmooth: without grain
 */
export function finishLight(
  picture,
  {width: across, height: down, face, x: left = 0, y: top = 0, scale = 1, isSmooth},
) {
  const {width, height, data, way} = picture;
  const [wide, high] = [width, height].map((long) => Math.ceil(long / BLOOM) + 1);
  const lights = new Float32Array(wide * high);
  for (let r = 0, i = 0; r < high; r++)
    for (let c = 0; c < wide; c++, i++) {
      const k = (Math.min(height - 1, r * BLOOM) * width + Math.min(width - 1, c * BLOOM)) * 4;
      lights[i] = Math.max(0, Math.min(1, data[k]) * 0.5 + Math.min(1, data[k + 1]) * 0.5 - 0.6) * 0.9;
    }
  soften(lights, wide, high, 5);
  const shades = new Float32Array(wide * high);
  for (let r = 0, i = 0; r < high; r++)
    for (let c = 0; c < wide; c++, i++) {
      const x = Math.max(0, Math.min(across, (c * BLOOM - left) / scale));
      const y = Math.max(0, Math.min(down, (r * BLOOM - top) / scale));
      const near = ((x - across / 2) * way[0] + (y - down / 2) * way[1]) / (down / 2); // to the light
      const corner = Math.sqrt(((x - across / 2) / across) ** 2 + ((y - down / 2) / down) ** 2);
      const fromFace = Math.sqrt((x - face.x) ** 2 + (y - face.y) ** 2) / face.radius;
      const shade = Math.max(0, 0.1 - near) * 0.55 + Math.max(0, corner - 0.4) * 0.9;
      shades[i] = Math.min(0.6, shade) * Math.max(0, Math.min(1, fromFace * 0.83 - 0.5));
      lights[i] += Math.max(0, near - 0.1) ** 2 * 0.16;
    }
  const tint = color(picture.tint);
  const [lightRow, shadeRow] = [new Float32Array(wide), new Float32Array(wide)];
  for (let y = 0, k = 0; y < height; y++) {
    rowAt(lights, wide, y / BLOOM, lightRow);
    rowAt(shades, wide, y / BLOOM, shadeRow);
    const grains = (y & (SIDE - 1)) * SIDE;
    for (let x = 0; x < width; x++, k += 4) {
      const alpha = data[k + 3];
      if (!alpha) continue;
      const red = data[k];
      const green = data[k + 1];
      const blue = data[k + 2];
      const u = x / BLOOM;
      const c = u | 0;
      const own = 1 - 0.35 * Math.min(2, red + green); // what is bright shines by itself
      const shade = (shadeRow[c] + (shadeRow[c + 1] - shadeRow[c]) * (u - c)) * own;
      const light = lightRow[c] + (lightRow[c + 1] - lightRow[c]) * (u - c);
      const grey = (red * 0.3 + green * 0.55 + blue * 0.15) * VIVID;
      const grain = isSmooth ? 1 : GRAIN[grains + (x & (SIDE - 1))];
      const r = Math.max(0, red * (1 + VIVID) - grey) * (1 - shade * 0.9) * grain;
      const g = Math.max(0, green * (1 + VIVID) - grey) * (1 - shade * 1.2) * grain;
      const b = Math.max(0, blue * (1 + VIVID) - grey) * (1 - shade * 0.75) * grain;
      data[k] = r + light * tint[0] * (1.1 * alpha - r) * (0.2 + 0.8 * r);
      data[k + 1] = g + light * tint[1] * (1.1 * alpha - g) * (0.2 + 0.8 * g);
      data[k + 2] = b + light * tint[2] * (1.1 * alpha - b) * (0.2 + 0.8 * b);
    }
  }
  return picture;
}
