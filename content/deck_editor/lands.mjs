// The evening behind the decks of each class. It is plain, and darker than the cards.
/**
 *   sky     from its top to the light behind the cards
 *   hills   from the farthest to the nearest
 *   road    its tone
 */
export const LANDS = [
  {sky: ['#0a2438', '#1c6460', '#dcd088'], hills: ['#4c7f6a', '#12414a'], road: '#628469'},
  {sky: ['#1c1048', '#64307c', '#f09070'], hills: ['#874879', '#3c1e5f'], road: '#8f5070'},
  {sky: ['#0c0c3c', '#3a2c8c', '#b08ae0'], hills: ['#5844a1', '#211a60'], road: '#604ba0'},
  {sky: ['#260c30', '#842c44', '#ffa058'], hills: ['#a34949', '#501a39'], road: '#a55349'},
  {sky: ['#0c1438', '#2c4a7c', '#8cd0d0'], hills: ['#446c91', '#1a2c57'], road: '#4c7592'},
  {sky: ['#180620', '#5c144c', '#e8506c'], hills: ['#7f2354', '#370c34'], road: '#872951'},
  {sky: ['#1c2c6c', '#4c6cb4', '#ffe0a8'], hills: ['#7989b1', '#32498c'], road: '#8a8fa5'},
  {sky: ['#08243c', '#1c6478', '#f0b878'], hills: ['#517978', '#114157'], road: '#6a7b6f'},
];
