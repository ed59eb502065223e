// Restless Bones: so bored that it leans on its own gravestone, even here. Evolved, it surfs on its coffin.
import {eyes} from '../faces.mjs';
import {circle, fighter, flat, line, many} from '../kit.mjs';
import {bone, boneHand, skull} from './things.mjs';

/** A duck that breeds on the skull. */
function nest(own, how) {
  own('M-34 -10C-70 -30 -60 -50 -40 -44C-20 -40 -10 -50 0 -60L50 -30C60 0 20 20 -34 -10Z', '#ffcc2c', {shadow: 6});
  own(circle(26, -58, 36, 34), '#ffdc3c', {shadow: 6});
  own('M50 -64L94 -52L50 -38Z', '#ff7c1c', {shadow: 4});
  eyes(own, {at: [16, -64, 38, -66], r: [12, 11], anger: null}, how);
  own('M-84 -14C-40 -2 40 -2 90 -18C86 24 50 40 4 40C-44 40 -80 24 -84 -14Z', '#c4702c', {shadow: 8});
}

const ribs = (own) => {
  bone(own, [0, 0, -6, 116], 40);
  for (const y of [26, 60]) bone(own, [-58, y, 0, y + 18, 58, y], 28);
  bone(own, [-44, 112, 36, 112], 44);
};

function gravestone(own) {
  own('M-92 130V-50C-92 -130 92 -130 92 -50V130Z', '#7c9cf4', {shadow: 10});
  own('M-70 130V-44C-70 -104 70 -104 70 -44V130Z', '#a4c0ff', {shadow: 4});
  own(line([-40, 6, 44, 70], 18, 18), '#f43c50', flat);
  own(line([44, 6, -40, 70], 18, 18), '#f43c50', flat);
}

function wave(own) {
  own('M-230 240C-240 170 -190 130 -130 150C-60 180 60 180 120 120C150 70 210 60 240 100C210 96 196 116 206 150C220 190 230 220 226 240Z', '#1c9cf4', {shadow: 10}); // prettier-ignore
  own(
    many(6, (i) => circle(-186 + i * 76, 222, 50 - (i % 2) * 12, 36 - (i % 2) * 10)),
    '#e4faff',
    {shadow: 5},
  );
}

function coffin(own) {
  own('M-200 -24L120 -44L220 0L120 44L-200 24Z', '#a84c20', {shadow: 10});
  own('M-176 -10L114 -26L176 0L114 22L-176 8Z', '#e88440', {shadow: 4});
}

/** It wakes up, and hits with its gravestone. */
function striking(own) {
  const how = {strikes: true};
  bone(own, [-60, 130, -120, 150, -180, 140], 34);
  bone(own, [-186, 116, -206, 160], 32);
  bone(own, [-40, 130, 50, 150, 60, 226], 34);
  bone(own, [46, 230, 104, 230], 32);
  ribs(own.in({at: [0, 10], turn: 0.4}));
  bone(own, [0, 20, 80, -60, 160, -50], 36);
  gravestone(own.in({at: [216, 20], turn: 1.2, size: 1.08}));
  skull(own.in({at: [10, -80], turn: 0.2}), {jaw: 40, anger: 1}, how);
  nest(own.in({at: [-10, -180], turn: 0}), how);
  bone(own, [-20, 50, 50, 110, 150, 70], 36);
  boneHand(own, {at: [164, 66], turn: 1.4});
}

/** The coffin shoots off the wave. */
function ramming(own) {
  const how = {strikes: true};
  wave(own.in({at: [-90, 20]}));
  coffin(own.in({at: [70, 90], turn: 0.16, size: 1.2}));
  const rider = own.in({at: [-10, -10], turn: 0.3});
  bone(rider, [-20, 30, -80, 60, -110, 130], 34);
  bone(rider, [20, 30, 110, 20, 100, 80], 34);
  bone(rider, [-50, -40, -130, -70, -190, -50], 30);
  boneHand(rider, {at: [-204, -46], turn: -1.7});
  ribs(rider.in({at: [-10, -76]}));
  skull(rider.in({at: [20, -130], size: 0.96, turn: -0.1}), {jaw: 40, anger: 1}, how);
  nest(rider.in({at: [10, -222], size: 0.7}), how);
  bone(rider, [50, -40, 120, -20, 190, -60], 30);
  boneHand(rider, {at: [206, -66], turn: 1.3});
}

/** It falls to pieces. The duck isn't amused. */
function falling(own, how) {
  bone(own, [-10, 150, 60, 220, 130, 190], 34);
  bone(own, [130, 160, 150, 220], 32);
  bone(own, [20, 140, 110, 130, 170, 60], 34);
  bone(own, [150, 40, 196, 76], 32);
  bone(own, [-50, 60, -130, 90, -190, 40], 34);
  boneHand(own, {at: [-200, 26], turn: -1});
  ribs(own.in({at: [-10, 36], turn: -0.1}));
  bone(own, [50, 60, 130, 40, 170, -40], 34);
  boneHand(own, {at: [176, -56], turn: 0.4, flip: -1});
  skull(own.in({at: [-40, -80], turn: -0.4}), {}, how);
  nest(own.in({at: [-100, -180], turn: -0.8, size: 0.9}), how);
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (strikes) return isEvolved ? ramming(cut) : striking(cut.in({at: [-40, 0]}));
  if (isHurt) return falling(cut, how);
  const own = cut.in({at: [isEvolved ? 0 : -30, 0]});
  if (isEvolved) {
    wave(own);
    coffin(own.in({at: [0, 130], turn: -0.22}));
    bone(own, [-30, 30, -110, 70, -106, 140], 34);
    bone(own, [10, 30, 90, 50, 80, 100], 34);
    bone(own, [-50, -40, -130, -30, -170, -90], 30);
    boneHand(own, {at: [-178, -104], turn: -0.5});
    ribs(own.in({at: [-10, -76]}));
    bone(own, [40, -40, 120, -20, 174, -70], 30);
    boneHand(own, {at: [186, -84], turn: 0.6, flip: -1});
    skull(own.in({at: [0, -130], size: 0.92, turn: -0.06}), {jaw: 34, anger: -0.2}, how);
    nest(own.in({at: [0, -222], size: 0.7}), how);
    return;
  }
  bone(own, [-70, 160, -96, 226], 34);
  bone(own, [-100, 230, -50, 230], 32);
  bone(own, [-44, 160, 0, 226], 34);
  bone(own, [-6, 230, 44, 230], 32);
  ribs(own.in({at: [-64, 40], turn: 0.1}));
  gravestone(own.in({at: [96, 104], turn: 0.08, size: 1.08}));
  skull(own.in({at: [0, -90], turn: 0.16, size: 1.08}), {lids: 0.46, anger: -0.2, look: [0.8, 0.4]}, how);
  nest(own.in({at: [20, -192], turn: 0.16, size: 0.9}), how);
  bone(own, [-70, 62, 40, 24, 150, 30], 36);
  boneHand(own, {at: [166, 44], turn: 2.7});
});
