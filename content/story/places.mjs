// Places of the stories. at: position on the map; stage: for battles there; header: of its chapters; look: the
// backdrop's palette, seed and number of lamps; effect: shown there on the map.
export const PLACES = {
  wood: {at: [-520, -380], stage: 1, header: 11, effect: 'scn_story_fireflies', look: ['thorn', 41, 6]},
  hill: {at: [-330, 60], stage: 21, header: 12, look: ['banner', 5, 5]},
  tower: {at: [-40, 430], stage: 6, header: 13, look: ['rune', 53, 7]},
  forge: {at: [440, 500], stage: 3, header: 14, look: ['ember', 27, 4]},
  fog: {at: [890, 360], stage: 2, header: 15, look: ['bell', 9, 3]},
  dusk: {at: [1080, -40], stage: 14, header: 16, look: ['dusk', 62, 3]},
  lamps: {at: [780, -420], stage: 9, header: 17, look: ['lumen', 71, 18]},
  clock: {at: [190, -480], stage: 10, header: 18, look: ['cog', 18, 8]},
  hall: {at: [256, 20], stage: 15, header: 19, look: ['lumen', 23, 14]},
  lake: {look: ['thorn', 14, 6]},
};
