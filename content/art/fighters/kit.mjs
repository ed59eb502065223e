// Followers as they stand on the stage of a battle, where they are small. Those that have a file here are drawn anew for
// it: few large shapes, a huge head with eyes and a mouth that one sees from afar, thick limbs. All others are taken from
// their card (leaping_figures.mjs).
import {cutOut} from '../../lib/jpeg.mjs';
import {cutter} from '../card_scenes/kit.mjs';
import {cutFromCardboard} from '../cardboard.mjs';
import {changed} from '../hurt_faces.mjs';
import {sizeAt, trimmed} from '../leaping_figures.mjs';
import {Canvas, expose} from '../paint.mjs';

const LIGHT = {tint: '#fff0c4', way: [0.55, -0.8], fall: '#2a0830'}; // the sun is at the upper right

/**
 * Makes a fighter. draw(cut, {isEvolved, isHurt}) draws it from head to foot. It looks to the right, its middle is at 0, 0,
 * its feet stand at y 240, and its head ends at about -240. It may be 700 wide. Only the face changes if it is hurt.
 * Returns
 *   leap(isEvolved)       the figure as it stands on the stage
 *   hurt(isEvolved)       what covers it while it is hurt
 *   picture(look, scale)  the figure before it is cut out. look: what `draw` gets
 */
export function fighter(draw) {
  const picture = (look, scale = 1) => {
    const {width, height} = sizeAt(scale);
    const canvas = new Canvas(width, height, {material: 'paper', light: LIGHT});
    const place = {x: width / 2, y: height / 2, scale};
    draw(cutter(canvas, place, {...LIGHT, strong: 0.45, wide: 4, shade: '#241046'}), look);
    expose(canvas);
    return canvas;
  };
  return {
    picture,
    leap(isEvolved) {
      const scale = isEvolved ? 1.25 : 1; // evolving fills the screen
      return {png: cutOut(trimmed(cutFromCardboard(picture({isEvolved}, scale), scale)))};
    },
    hurt: (isEvolved) => ({png: cutOut(changed(picture({isEvolved, isHurt: true}), picture({isEvolved})))}),
  };
}
