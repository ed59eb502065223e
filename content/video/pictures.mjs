// Icons for recording and broadcasting, and the wide buttons for them.
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, down, Picture, polygon, rect, ring, stroke, xy} from '../lib/draw.mjs';

const GOLD = '#e8c47a';
const CREAM = '#fff3dc';
const RED = '#e0485a';
const dark = (color, by = 0.4) => blend(color, '#0b0c26', by);

function plate(width, height, color, isPressed, r = 24) {
  const p = new Picture(width, height);
  const m = 7;
  const face = isPressed ? dark(color) : color;
  p.fill(rect(m, m, width - 2 * m, height - 2 * m - 2, r), dark(color, 0.7), {shadow: 7});
  p.fill(
    rect(m + 3, m + 3, width - 2 * m - 6, height - 2 * m - 8, r - 3),
    down(0, height, blend(face, '#ffffff', isPressed ? 0 : 0.16), dark(face, 0.25)),
  );
  return p;
}
/** A round badge. The icon is in a box from -32 to 32. */
function badge(size, color, path, signColor = CREAM, isPressed = false) {
  const p = new Picture(size, size);
  const c = size / 2;
  const face = isPressed ? dark(color) : color;
  p.fill(circle(c, c, c - 7), isPressed ? dark(GOLD) : GOLD, {shadow: 6});
  p.fill(circle(c, c, c - 11), down(0, size, blend(face, '#ffffff', 0.2), dark(face, 0.3)));
  p.fill(path, signColor, {place: {x: c, y: c, scale: size / 112}, shadow: 3});
  return p;
}
function sign(size, path, color) {
  const p = new Picture(size, size);
  p.fill(path, color, {place: {x: size / 2, y: size / 2, scale: size / 72}, shadow: 3});
  return p;
}
const CAMERA = rect(-32, -18, 42, 36, 8) + polygon(xy([14, -4, 32, -16, 32, 16, 14, 4]));
const WAVES = circle(0, 0, 9) + ring(0, 0, 22, 16) + ring(0, 0, 35, 29);
const PAUSE = rect(-20, -24, 14, 48, 3) + rect(6, -24, 14, 48, 3);
const PLAY = polygon(xy([-16, -26, 26, 0, -16, 26]));
const END = rect(-21, -21, 42, 42, 5);

function check(isOn) {
  const p = plate(96, 96, '#2a2b5a', false, 18);
  if (isOn) p.fill(stroke(xy([28, 48, 42, 62, 69, 31]), 10), '#ffd98a', {glow: 8, glowColor: '#ff9b3d'});
  return p;
}
const sprites = () =>
  Object.fromEntries(
    Object.entries({
      icon_rec_option_off: badge(128, '#3f4b8a', CAMERA),
      icon_rec_option_on: badge(128, '#3f4b8a', CAMERA, CREAM, true),
      icon_nico_off: badge(128, '#3c7f86', WAVES),
      icon_nico_on: badge(128, '#3c7f86', WAVES, CREAM, true),
      icon_rec: sign(44, circle(0, 0, 26), RED),
      icon_button_rec_stop: sign(60, PAUSE, CREAM),
      icon_button_rec_resume: sign(60, PLAY, CREAM),
      icon_button_rec_end: sign(60, END, CREAM),
      btn_common_04_m_off: plate(560, 108, '#b84c58', false),
      btn_common_04_m_on: plate(560, 108, '#b84c58', true),
      btn_common_02_m_off: plate(560, 108, '#4a70c8', false),
      btn_common_02_m_on: plate(560, 108, '#4a70c8', true),
      btn_check_03_off: check(false),
      btn_check_03_on: check(true),
      thumb: badge(
        112,
        '#3f4b8a',
        polygon(xy([-24, -24, 0, -24, -24, 0])) +
          polygon(xy([24, 24, 0, 24, 24, 0])) +
          stroke(xy([-16, -16, 16, 16]), 8),
      ),
    }).map(([name, picture]) => [name, {picture}]),
  );

export const ATLASES = {
  'app/Atlas/VideoHosting': () => {
    const {picture, sprites: index} = atlasOf(sprites());
    return {png: picture.png(), index: {texture: 'Atlas/VideoHosting_image', scale: SCALE, sprites: index}};
  },
};
