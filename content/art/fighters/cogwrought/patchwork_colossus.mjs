// Patchwork Colossus: it has the arms of a baker, a smith, a tailor and a guard, and lets nobody pass. Evolved, it
// guards a house, too.
import {fighter} from '../kit.mjs';
import {arm, leg} from '../neutral/limbs.mjs';
import {GOLD, of, star} from '../parts.mjs';
import {BRICK, clothHead, SACK, seam, TEAL, THREAD} from './things.mjs';

function shield(own) {
  of(own, 'paper');
  own('M-84 -86C-30 -72 30 -72 84 -86C92 10 70 70 0 106C-70 70 -92 10 -84 -86Z', GOLD, {shadow: 12});
  own('M-66 -64C-24 -54 24 -54 66 -64C70 10 54 56 0 84C-54 56 -70 10 -66 -64Z', BRICK, {shadow: 4});
  own(star(0, -2, 46, 20, 5), '#fff4dc', {shadow: 6});
}

function house(own) {
  of(own, 'paper');
  own('M-54 0V-70H54V0Z', '#fff0d4', {shadow: 8});
  own('M-78 -60L0 -128L78 -60Z', '#7a3cd0', {shadow: 8});
  own('M-18 0V-44H18V0Z', THREAD, {shadow: 0});
}

export default fighter((all, how) => {
  const {isEvolved} = how;
  const cut = isEvolved ? all.in({at: [0, 34], size: 0.86}) : all;
  const legs = {wide: 80, size: 1.2};
  leg(cut, [-60, 140, -70, 180], {...legs, tone: SACK, shoe: THREAD});
  leg(cut, [56, 140, 60, 180], {...legs, tone: TEAL, shoe: BRICK});
  arm(cut, [-90, 50, -170, 30, -176, isEvolved ? -100 : -50], {
    sleeve: '#ffffff',
    skin: '#ffc49c',
    wide: 56,
    size: 1.3,
  });
  arm(cut, [-90, 100, -150, 130, -170, 150], {sleeve: '#8a44d8', skin: '#e8a070', wide: 56, size: 1.2});
  arm(cut, [90, 40, 170, 20, 176, isEvolved ? -100 : -50], {sleeve: '#9a5434', skin: '#9a5434', wide: 60, size: 1.4});
  of(cut, 'paper');
  cut('M-110 20C-124 80 -120 140 -108 168C-40 184 40 184 108 168C120 140 124 80 110 20Z', SACK, {shadow: 13});
  cut('M0 20H110C124 80 120 140 108 168C70 178 36 180 0 180Z', TEAL, {shadow: 5});
  seam(cut, [0, 40], [0, 176], 4);
  clothHead(cut.in({at: [6, -88], turn: -0.04, size: 1.2}), {kind: isEvolved ? 'laughs' : 'grits'}, how);
  if (isEvolved) house(cut.in({at: [0, -206]}));
  shield(cut.in({at: [110, 126], turn: 0.08}));
});
