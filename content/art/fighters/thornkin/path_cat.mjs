// Path Cat: fat, tired, and bored, it stretches out a paw to push the opponent off the table. Evolved, it is wide awake,
// and the signpost on its tail shows at its prey.
import {catsMouth, ear, strikingPaw} from '../beasts.mjs';
import {fighter} from '../kit.mjs';
import {circle, eyes, limb, line, many, mouth, of} from '../parts.mjs';

const flat = {shadow: 0};
const FUR = '#f6bc5c';
const DARK = '#b05c24';
const CREAM = '#fff4dc';

function tail(own, isEvolved) {
  of(own, 'paper');
  const [x, y] = isEvolved ? [-200, -140] : [-180, 10];
  own(line([-90, 200, -160, 190, -186, 110, x, y], 70, 70, 64, 50), FUR, {shadow: 9});
  own(
    many(3, (i) => line([-204, 130 - i * 44, -164, 136 - i * 44], 22, 20)),
    DARK,
    flat,
  );
}
function signpost(own) {
  of(own, 'paper');
  own(line([-8, 80, 0, -20], 24, 24), '#8a4a30', {shadow: 6});
  own('M-60 -58H66L124 -14L66 30H-60Z', '#e0904c', {shadow: 9});
  own('M-34 -26H44V-44L86 -14L44 16V-2H-34Z', CREAM, flat);
}

function head(own, how) {
  const {isEvolved} = how;
  ear(own, {at: [-78, -68], turn: -0.4, size: 0.94, tone: FUR, lining: '#f08a7c'});
  ear(own, {at: [76, -70], turn: 0.4, size: 0.94, tone: FUR, lining: '#f08a7c'});
  own('M0 -104C84 -104 136 -54 138 6C142 70 76 102 6 102C-76 102 -138 70 -136 6C-132 -54 -76 -104 0 -104Z', FUR, {shadow: 11}); // prettier-ignore
  own(line([-22, -103, -14, -62], 24, 12) + line([12, -105, 14, -54], 26, 12) + line([46, -98, 42, -62], 24, 12), DARK, flat); // prettier-ignore
  own(line([-134, 10, -100, 12], 24, 10) + line([-126, 44, -92, 40], 24, 10), DARK, flat);
  own('M-32 44C-24 12 84 10 92 42C98 80 64 90 30 84C-4 92 -38 82 -32 44Z', CREAM, {shadow: 5});
  if (isEvolved) mouth(own, {at: [32, 60], size: 0.8, kind: 'laughs'}, how);
  else catsMouth(own, {at: [32, 52], tone: '#5a2030'}, how);
  eyes(own, {at: [[-34, -12], [76, -14]], r: [34, 32], look: [0.7, 0.1], lids: isEvolved ? 0 : 0.56, skin: FUR, anger: isEvolved ? 0.7 : null, brow: DARK, iris: '#8ac83c'}, how); // prettier-ignore
  own('M10 22C18 12 46 12 54 22C48 38 38 42 32 42C26 42 16 38 10 22Z', '#e8547c', {shadow: 5});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  tail(cut, isEvolved);
  of(cut, 'paper');
  cut('M-20 -20C90 -30 150 60 148 160C150 220 130 240 90 240H-110C-170 240 -186 190 -170 130C-154 50 -110 -10 -20 -20Z', FUR, {shadow: 12}); // prettier-ignore
  cut(line([-164, 110, -112, 122], 26, 12) + line([-172, 156, -118, 160], 26, 12), DARK, flat);
  cut(circle(30, 150, 66, 80), CREAM, {shadow: 4});
  limb(cut, [-20, 130, -26, 210], [64, 56], FUR, 'paper');
  cut(circle(-16, 218, 48, 25), FUR, {shadow: 8});
  const [x, y] = isEvolved ? [166, 24] : [170, 92];
  limb(cut, [66, 120, 120, 130, x, y], [72, 66, 58], FUR, 'paper');
  strikingPaw(cut, {
    at: [x + 14, y - 4],
    turn: isEvolved ? -0.7 : -0.1,
    size: 1.1,
    tone: FUR,
    claws: isEvolved && CREAM,
  });
  head(cut.in({at: [-6, -88], turn: isEvolved ? -0.06 : 0.08}), how);
  if (isEvolved) signpost(cut.in({at: [-186, -176], turn: -0.1, size: 0.9}));
});
