// Arms of people who are seen large. The clothes on the shoulder lie over the sleeve, and the hand comes out of it. All
// places are in units of `cut`.
import {blend, Picture, rect} from '../lib/draw.mjs';

import {cutter, ribbon} from './card_scenes/kit.mjs';
import {hand} from './hands.mjs';
import {lay, without} from './paper.mjs';
import {cuffOn, drawSleeve} from './sleeves.mjs';
import {shadeAway} from './story_parts.mjs';

/**
 * An arm through three points: shoulder, elbow, hand.
 *   wide          half the width at the shoulder
 *   hand          a kind of hand, see hands.mjs
 *   grip          how far the hand is turned; thumb: -1 for the other side
 *   bell          how much the sleeve widens towards the hand
 *   glove         {of, tone, long}: 'cloth' or 'steel', its colour, and how far it reaches up the sleeve
 *   dress         lays clothes over the shoulder. Its parameter is the upper arm with its shadow, which they cover
 */
export function drawArm(
  cut,
  [from, elbow, to],
  {
    wide = 26,
    sleeve,
    cuff,
    skin,
    glove,
    hand: kind = 'open',
    grip = 0,
    thumb = 1,
    size = 0.86 + wide * 0.0125, // slender people have small hands
    bell = 1,
    dress,
  },
) {
  const {picture, place, light} = cut;
  const long = Math.hypot(to[0] - elbow[0], to[1] - elbow[1]) || 1;
  const [dx, dy] = [(to[0] - elbow[0]) / long, (to[1] - elbow[1]) / long];
  const back = (far) => [to[0] - dx * far * size, to[1] - dy * far * size];
  const arm = drawSleeve(cut, [from, elbow, back(23)], {shoulder: wide * 1.04, elbow: wide * 0.78, bell, sleeve});
  const shadowed = picture.cover(ribbon([from, elbow], 2 * wide + 40, 2 * wide + 20), place, 2);
  dress?.(without(shadowed, arm.forearm));

  // The hand is in front of everything but its own sleeve.
  const hands = new Picture(picture.width, picture.height);
  const tone = glove?.tone ?? skin;
  const own = cutter(hands, place, {...light, shade: glove ? light.shade : blend(skin, '#b0405c', 0.34)});
  const isFist = kind === 'fist';
  if (isFist) own(ribbon([back(40), to], 18 * size, 17 * size), blend(tone, '#8a3a4a', 0.1), {shadow: 4});
  const turn = isFist ? grip : Math.atan2(dy, dx) - Math.PI / 2 + grip;
  const flip = isFist ? (dx < 0 ? -1 : 1) : thumb;
  hand(own, kind, {skin: tone, wrist: grip, glove: glove?.of, at: to, turn, size: isFist ? size * 1.14 : size, flip});
  shadeAway(hands, light.way, 7 * size * Math.abs(place.sy));
  lay(picture, hands, without(picture.cover(rect(0, 0, picture.width, picture.height)), arm.forearm));

  if (cuff) cuffOn(cut, arm, cuff);
  if (glove) cuffOn(cut, arm, glove.tone, {long: glove.long, wide: 1.2 + glove.long * 0.008});
}
