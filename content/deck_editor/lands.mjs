// The evening behind the decks of each class. It is plain and dark, because the cards are bright.
/**
 *   sky     from its top to the light behind the cards
 *   hills   from the farthest to the nearest
 *   road    its tone
 */
export const LANDS = [
  {sky: ['#06182c', '#0c3c48', '#2c7c64'], hills: ['#1c5a54', '#0e3238'], road: '#2c4a40'},
  {sky: ['#100c38', '#331e6c', '#803a7c'], hills: ['#5a2c74', '#241a4c'], road: '#4a3058'},
  {sky: ['#080830', '#1c1c6c', '#443c9c'], hills: ['#383894', '#161850'], road: '#34307c'},
  {sky: ['#180a28', '#4c1638', '#843440'], hills: ['#6c2840', '#2c1230'], road: '#542c3c'},
  {sky: ['#081030', '#16305c', '#3c7088'], hills: ['#2c5070', '#14284c'], road: '#34486c'},
  {sky: ['#100418', '#340c38', '#7c284c'], hills: ['#541c48', '#220c30'], road: '#4c2444'},
  {sky: ['#0c1a4c', '#1e3f88', '#4c78b4'], hills: ['#3c5ca0', '#1c3068'], road: '#3c5088'},
  {sky: ['#041c2c', '#0c4050', '#2c8080'], hills: ['#20585c', '#0e3038'], road: '#3c4c50'},
];
