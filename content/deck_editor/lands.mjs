// The sunny evening behind the decks of each class. It is plain, so that the carriers stand out.
/**
 *   sky    from its top to the light behind the cards
 *   hills  the far ones, and the near ones behind the carriers' heads
 *   road   its tone
 */
export const LANDS = [
  {sky: ['#0a2438', '#1c6460', '#f0dc90'], hills: ['#9cc080', '#3c8a68'], road: '#ecc878'},
  {sky: ['#1c1048', '#64307c', '#ffa878'], hills: ['#d88088', '#94507c'], road: '#f8bc78'},
  {sky: ['#0c0c3c', '#3a2c8c', '#c49ae4'], hills: ['#a488d8', '#6450b0'], road: '#e8b49c'},
  {sky: ['#260c30', '#842c44', '#ffb060'], hills: ['#d87850', '#984048'], road: '#f0a868'},
  {sky: ['#0c1438', '#2c4a7c', '#a8dcc8'], hills: ['#78b0b0', '#3c6c90'], road: '#dcc08c'},
  {sky: ['#180620', '#5c144c', '#ff7c74'], hills: ['#c84c6c', '#80285c'], road: '#f09c78'},
  {sky: ['#1c2c6c', '#4c6cb4', '#ffe0a8'], hills: ['#b0b4c8', '#5c74b0'], road: '#f4c07c'},
  {sky: ['#08243c', '#1c6478', '#fcc080'], hills: ['#a0a888', '#3c7c80'], road: '#f0bc78'},
];
/** The cloth of each class: its flag, and the one under its wagon's rail. */
export const CLOTHS = ['#2f8a4c', '#cc2436', '#6a40c8', '#d0521e', '#3c7a84', '#a81f4c', '#b87818', '#1a8088'];
