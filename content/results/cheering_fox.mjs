// The fox cheers beside the champion's card after a victory.
import {paintOn} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {fox} from '../art/counting_fox.mjs';
import {GRAIN} from '../art/leader_heads/index.mjs';
import {Picture} from '../lib/draw.mjs';
import {WARM} from './busts.mjs';

/** In pixels. */
export const FOX = [780, 760];
const SCALE = 1.16;
const TURN = 0.12; // otherwise its lower end would be seen beside the title's ribbon
const LIGHT = {...WARM, way: [-0.5, -0.8]};

export const PICTURES = {
  'app/Images/Results/cheering_fox.png': () =>
    paintOn(new Picture(...FOX), {light: LIGHT, grain: GRAIN, size: 2}, (sheet) =>
      fox(cutter(sheet, {x: FOX[0] / 2, y: 300, scale: SCALE}, LIGHT).in({turn: TURN}), 'cheering'),
    ),
};
