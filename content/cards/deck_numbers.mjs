/**
 * Decks of the computer have the number of their class. One of these is added for drafted decks, for the simple and the
 * middle level, and for decks with two classes.
 */
export const DRAFTED = 100;
export const SIMPLE = 200;
export const EVERYDAY = 300;
export const PAIRED = 400;
