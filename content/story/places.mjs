// Places of the stories. at: position on the map; stage: for battles there; header: of its chapters; palette: of the
// land around it on the map; effect: shown there on the map. art/story_places.mjs draws them as backdrops.
export const PLACES = {
  wood: {at: [-520, -380], stage: 1, header: 11, effect: 'scn_story_fireflies', palette: 'thorn'},
  hill: {at: [-330, 60], stage: 21, header: 12, palette: 'banner'},
  tower: {at: [-40, 430], stage: 6, header: 13, palette: 'rune'},
  forge: {at: [440, 500], stage: 3, header: 14, palette: 'ember'},
  fog: {at: [890, 360], stage: 2, header: 15, palette: 'bell'},
  dusk: {at: [1080, -40], stage: 14, header: 16, palette: 'dusk'},
  lamps: {at: [780, -420], stage: 9, header: 17, palette: 'lumen'},
  clock: {at: [190, -480], stage: 10, header: 18, palette: 'cog'},
  hall: {at: [256, 20], stage: 15, header: 19, palette: 'lumen'},
  lake: {},
};
