// The scene behind the large figure in card details: the land of its card, twice as large and without the figure.
import {PaintedPicture} from './card_paint.mjs';
import {HEIGHT, WIDTH} from './cards.mjs';
import {COARSE_STEPS, jpeg} from '../lib/jpeg.mjs';

const SCALE = 2;
const TOP = 160; // rows of the card's picture that are above the screen. card_world.cpp knows how many are left

const large = ([x, y]) => [x * SCALE, y * SCALE];
const largePaint = (paint) => {
  if (paint.center) return {...paint, center: large(paint.center), radius: paint.radius * SCALE};
  return paint.from ? {...paint, from: large(paint.from), to: large(paint.to)} : paint;
};

/** A scene draws its card here as usual, but everything gets larger, and the land is kept when the figure begins. */
class LandPicture extends PaintedPicture {
  land;

  constructor(width, height, light) {
    // Large strokes of the brush would look like smears. Faces have hardly any, so the land is painted like one.
    const everywhere = {x: width, y: height, radius: 4 * height};
    super(width * SCALE, height * SCALE, light, everywhere, SCALE);
  }
  startFigure() {
    this.land = this.part(0, TOP * SCALE, this.width, this.height - TOP * SCALE);
  }

  cover(shape, {x = 0, y = 0, scale = 1, sx = scale, sy = scale, ...place} = {}, margin = 0) {
    if (this.land) return {x: 0, y: 0, width: 0, height: 0, data: new Float32Array(0)};
    return super.cover(shape, {...place, x: x * SCALE, y: y * SCALE, sx: sx * SCALE, sy: sy * SCALE}, margin * SCALE);
  }
  blur(mask, radius) {
    return super.blur(mask, radius * SCALE);
  }
  paint(mask, paint, options = {}) {
    return super.paint(mask, largePaint(paint), {...options, down: (options.down ?? 0) * SCALE});
  }
  lay(mask, tone, isFlat, rim) {
    return super.lay(mask, tone, isFlat, rim && {...rim, wide: rim.wide * SCALE});
  }
}

/** The land of a card, or of its evolved form. */
export async function backdropOf(card, isEvolved) {
  const {default: scene} = await import(`./card_scenes/${card.scene}.mjs`);
  let picture;
  scene.art(card, {evolved: isEvolved, paper: (...paper) => (picture = new LandPicture(...paper))});
  return {png: jpeg(picture.land, COARSE_STEPS)};
}
