// Things that scenes show between the people, and how they move. content/art/story_things.mjs draws them.

/** How a thing is placed: on the ground, or in the air. */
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
/** What can happen to a thing, and the mood of the people who see it. */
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
/** The look of a thing that hangs above choices */
export const HIGH = '002';
