/** Steps of the tutorial on which the server depends. Players who have finished it stay at `end`. */
export const TUTORIAL = {prologue: 1, gifts: 31, packs: 41, end: 100};
