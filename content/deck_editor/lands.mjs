// What the land of each class looks like behind its decks: its light and colours, a landmark, and what grows there.
import {circle, stroke, xy} from '../lib/draw.mjs';
import {bookTower, bellTower, castle, clockTower, lighthouse, manor, toadstools, volcano} from './landmarks.mjs';

// What grows beside the road, about 45 high
const FIR = 'M0 -42L14 0H-14Z';
const BUSH = circle(0, -12, 15, 13) + circle(-13, -5, 10, 9) + circle(12, -6, 11, 9);
const ROCK = 'M-18 0L-12 -20L2 -30L13 -16L18 0Z';
const GRAVE = 'M-10 2V-22C-10 -36 10 -36 10 -22V2Z';
const POPLAR = 'M0 -52C10 -36 11 -10 3 0H-3C-11 -10 -10 -36 0 -52Z';
const LAMP = stroke(xy([0, 0, 0, -30]), 3) + circle(0, -36, 7, 8);
const PIPE = 'M-6 0V-30H-10V-38H10V-30H6V0Z';
const QUILL = 'M0 0C-10 -16 -8 -38 8 -50C12 -34 8 -14 0 0Z';

/**
 * The land of each class.
 *   sky          from its top to the horizon; stars: how many
 *   sun          the light behind the leader; glow: around it; rays: its beams
 *   clouds       three kinds, with their upper and lower tones
 *   far, near    the hills, from their tops down
 *   landmark     draws one. They stand on both sides of the leader
 *   tree, trees  what grows beside the road, and its two tones
 *   road         its tone; flowers: those beside it
 *   grass        of the blades behind the road, and of the ground there; front: of the grass in front of it
 *   shade        the sides of things that look away from the sun
 */
export const LANDS = [
  {
    sky: ['#0a2c44', '#12585c', '#3a9468', '#b4cc60', '#fff0a0'],
    rays: '#e8f890',
    glow: '#d8e860',
    sun: '#fdffc8',
    clouds: xy(['#c8e890', '#3c8c70', '#8cc880', '#2a6c68', '#e8f4a0', '#58a070']),
    far: ['#4c9c78', '#1e5c5c'],
    near: ['#256858', '#0c3440'],
    trees: ['#1c5850', '#2c7058'],
    tree: BUSH,
    landmark: toadstools,
    shade: '#0c3c48',
    grass: ['#2a7040', '#348048'],
    road: '#6e6240',
    front: '#14443c',
    flowers: ['#ffffff', '#ffb0d0', '#fff07a'],
  },
  {
    sky: ['#1a1450', '#4a2a86', '#a8447e', '#f07a58', '#ffd078'],
    rays: '#ffc080',
    glow: '#ffb040',
    sun: '#fff0b4',
    clouds: xy(['#ffb890', '#a8508c', '#d880a0', '#6a3a8c', '#ffcf9c', '#c8608a']),
    far: ['#a85a94', '#6a4090'],
    near: ['#5a3a88', '#2c2866'],
    trees: ['#3a2c70', '#4a3680'],
    tree: FIR,
    landmark: castle,
    shade: '#5a3a80',
    grass: ['#2c5c58', '#30665c'],
    road: '#7a4c48',
    front: '#1c3a4c',
    flowers: ['#ffffff', '#ffd75a', '#ff7a70'],
  },
  {
    sky: ['#0c0a3c', '#1c2080', '#4440bc', '#8c6cd8', '#f0b8f0'],
    rays: '#c8b0ff',
    glow: '#b890ff',
    sun: '#fbf2ff',
    stars: 190,
    clouds: xy(['#d8b8ff', '#5a50b8', '#9890e8', '#3a3898', '#f0d0ff', '#8068cc']),
    far: ['#7468cc', '#3c3c98'],
    near: ['#3c3a94', '#181c5c'],
    trees: ['#8c80dc', '#6c64c4'],
    tree: QUILL,
    landmark: bookTower,
    shade: '#2c2080',
    grass: ['#3c4c9c', '#4458ac'],
    road: '#4c3c80',
    front: '#1c245c',
    flowers: ['#ffffff', '#7ae8ff', '#ffc8ff'],
  },
  {
    sky: ['#240c30', '#641838', '#c03434', '#f4782c', '#ffd060'],
    rays: '#ffb860',
    glow: '#ff9020',
    sun: '#fff2a8',
    clouds: xy(['#ff9c5c', '#8c2c48', '#c85448', '#5c2044', '#ffb46c', '#a83c48']),
    far: ['#b04840', '#6c2444'],
    near: ['#6c2840', '#301434'],
    trees: ['#4c1c3c', '#5c2440'],
    tree: ROCK,
    landmark: volcano,
    shade: '#481038',
    grass: ['#64403c', '#704438'],
    road: '#5a2c40',
    front: '#3c1c34',
    flowers: ['#ffd060', '#ff8c3c', '#fff0b0'],
  },
  {
    sky: ['#0c1440', '#1c3868', '#3c7090', '#84b8b0', '#d8f4d0'],
    rays: '#b8ffe0',
    glow: '#80e0b8',
    sun: '#f2fff0',
    stars: 120,
    clouds: xy(['#c0e8e0', '#50789c', '#80a8c0', '#34547c', '#d8f8e8', '#6c9cac']),
    far: ['#6c8cac', '#3c5080'],
    near: ['#40547c', '#1c2850'],
    trees: ['#9cacc8', '#7c8cb4'],
    tree: GRAVE,
    landmark: bellTower,
    shade: '#1c3460',
    grass: ['#2c6470', '#347078'],
    road: '#40446c',
    front: '#18324c',
    flowers: ['#ffffff', '#a0ffd8', '#c8b8ff'],
  },
  {
    sky: ['#14061c', '#3c0c3c', '#8c1c50', '#dc4858', '#ffa880'],
    rays: '#ff9c90',
    glow: '#ff6c60',
    sun: '#ffe4d0',
    stars: 70,
    clouds: xy(['#f07c80', '#6c1c50', '#a83c64', '#401440', '#ff9c8c', '#8c2c5c']),
    far: ['#8c3460', '#4c1848'],
    near: ['#4c1a48', '#200c30'],
    trees: ['#301038', '#3c1440'],
    tree: POPLAR,
    landmark: manor,
    shade: '#3c0c3c',
    grass: ['#4c2c50', '#54305a'],
    road: '#54203c',
    front: '#2c1438',
    flowers: ['#ff5c70', '#ffd0d0', '#d83c60'],
  },
  {
    sky: ['#142c74', '#2c5cb0', '#6c9cd8', '#f0d0a8', '#fff0c0'],
    rays: '#fff0b0',
    glow: '#ffd870',
    sun: '#fffce8',
    clouds: xy(['#fff4dc', '#8ca8dc', '#d0dcf4', '#6484c4', '#ffffff', '#b0b8e0']),
    far: ['#90a8d8', '#5068ac'],
    near: ['#5068b0', '#243878'],
    trees: ['#ffe8a0', '#ffd880'],
    tree: LAMP,
    landmark: lighthouse,
    shade: '#3450a0',
    grass: ['#34607c', '#3c6c88'],
    road: '#4a5488',
    front: '#24406c',
    flowers: ['#ffffff', '#ffe070', '#b0d8ff'],
  },
  {
    sky: ['#06283c', '#0c5468', '#2c8c8c', '#d8a064', '#ffdc9c'],
    rays: '#ffe0a0',
    glow: '#ffb858',
    sun: '#fff4d0',
    clouds: xy(['#ffd8a0', '#4c8c90', '#90c0b0', '#2c6470', '#ffe8b8', '#78a49c']),
    far: ['#5c9c98', '#2c5c6c'],
    near: ['#2c6470', '#0c3044'],
    trees: ['#b87840', '#8c5c3c'],
    tree: PIPE,
    landmark: clockTower,
    shade: '#0c4054',
    grass: ['#5c6c54', '#68785c'],
    road: '#6c4a40',
    front: '#1c3c48',
    flowers: ['#ffd060', '#ffffff', '#7ae0d8'],
  },
];
