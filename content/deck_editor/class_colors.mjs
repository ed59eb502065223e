/** The night behind the decks of each class, from the top of the sky down. It is dark, so that the parade shines. */
export const NIGHTS = [
  ['#06142e', '#1c5064'],
  ['#100a36', '#4a2c8a'],
  ['#0c0a32', '#40309a'],
  ['#120a36', '#542c8c'],
  ['#08122e', '#2c5480'],
  ['#140834', '#5c2482'],
  ['#0a1238', '#34509c'],
  ['#061630', '#1c5878'],
];
/** The cloth of each class: its ribbon, and the one under its wagon's rail. */
export const CLOTHS = ['#2f8a4c', '#cc2436', '#6a40c8', '#d0521e', '#3c7a84', '#a81f4c', '#a4640f', '#1a8088'];
