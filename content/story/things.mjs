// What scenes tell of and show: things between the people, and how they move. content/art/story_things.mjs draws them.

/** Where a thing rests: on the ground, or in the air. */
export const THINGS = {
  lamp: 'floats',
  lamps: 'floats',
  bell: 'floats',
  drum: 'rests',
  book: 'floats',
  letter: 'floats',
  cards: 'floats',
  sign: 'rests',
  wheels: 'rests',
  screw: 'floats',
  clock: 'rests',
  pot: 'rests',
  bush: 'rests',
  snail: 'rests',
};
/** What a thing can do, and how those who see it feel. */
export const HAPPENINGS = {
  comes: 'plain',
  falls: 'surprised',
  rings: 'surprised',
  shakes: 'surprised',
  shines: 'happy',
  turns: 'thinking',
  fades: 'sad',
  leans: 'thinking',
};
