/**
 * The formats of decks, by their names in requests. pre_rotation: the next rotation, before its latest set is released;
 * crossover: decks of two classes; my_rotation: players choose among several rotations.
 */
export const FORMATS = {rotation: 1, unlimited: 2, pre_rotation: 3, crossover: 4, my_rotation: 5};
/** The names of formats with ranked battles. */
export const RANKED = ['rotation', 'unlimited', 'crossover'];
