// The free hand of a leader at the end of a battle: it holds a card, whose lower edge is between thumb and fingers.
import {within} from '../art/paper.mjs';
import {ribbon} from '../art/ribbons.mjs';
import {blend, xy} from '../lib/draw.mjs';

const flat = {shadow: 0};

/** Light and shade of one sheet. They end at its edge. */
function formOf({picture, place}, sheet) {
  const mask = picture.cover(sheet, place);
  const scale = Math.abs(place.sy);
  return (shape, tone, alpha, blur) => {
    const edge = Math.max(1, blur * scale);
    const soft = picture.blur(picture.cover(shape, place, 2 * edge), edge);
    picture.paint(within(soft, mask), tone, {isFlat: true, alpha});
  };
}

/**
 * The fingers are behind the card, so the palm ends at its edge, which is the line above 0, 0 (see CARD_EDGE). The thumb
 * lies on the card.
 */
export const CARD_EDGE = -12;
export function holdCard(own, {skin}) {
  const shade = blend(skin, '#8a1c34', 0.56);
  const light = blend(skin, '#fff4e0', 0.7);
  const palm = `M-31 ${CARD_EDGE}C-34 0 -30 15 -19 27C-9 36 12 37 20 29C28 18 29 0 25 ${CARD_EDGE}Z`;
  own(palm, skin, {shadow: 4});
  const on = formOf(own, palm);
  on(`M-40 -30H40V${CARD_EDGE + 6}H-40Z`, shade, 0.75, 4); // below the card
  on('M-40 -20H-18C-22 6 -16 22 -6 44H-40Z', shade, 0.4, 5);
  on('M-12 8C-6 0 4 4 6 14C4 24 -8 24 -12 8Z', light, 0.35, 5);
  for (const x of [-18, -6, 5]) // between the fingers
    own(ribbon([[x - 1, CARD_EDGE], [x, CARD_EDGE + 6], [x + 1, CARD_EDGE + 13]], 2.4, 2, 0.6), blend(skin, '#5a1030', 0.6), {alpha: 0.75, ...flat}); // prettier-ignore
  const thumb = ribbon(xy([8, 23, 19, 8, 17, -8, 7, -20, -7, -28]), 22, 26, 21, 19, 18, 12);
  own(thumb, skin, {shadow: 6});
  const form = formOf(own, thumb);
  form(ribbon(xy([22, 28, 32, 8, 28, -14, 15, -29, -2, -37]), 8, 9, 7, 5, 4), shade, 0.65, 3);
  form(ribbon(xy([9, 12, 11, -4, 3, -14, -9, -22]), 4, 7, 6, 3), light, 0.7, 2.4);
  form(ribbon(xy([0, -22, -12, -32]), 14, 12), blend(skin, '#ff7a50', 0.4), 0.5, 4);
  for (const by of [0, 3])
    // the folds above the joint
    own(ribbon(xy([9 + by, -9 + by, 14 + by, -12 + by, 18 + by, -15 + by]), 0.4, 1, 0.3), shade, {alpha: 0.4, ...flat});
  own(ribbon(xy([-0.6, -25.4, -5, -28, -9, -29.4]), 8, 9.4, 6.4), blend(skin, '#ff8e8c', 0.46), flat);
  own(ribbon(xy([-2, -27.6, -6, -30]), 1.4, 1.8), '#fff6f0', {alpha: 0.8, ...flat});
}
