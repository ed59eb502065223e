// The people in the stories, and their faces.
const LOSARIA = {id: 500008, clan: 7, name: {Eng: 'Losaria', Jpn: 'ロサリア'}};
/**
 *   id      the leader whose looks the person has
 *   figure  only of people who are drawn from head to foot (art/story_keeper.mjs)
 */
export const PEOPLE = {
  losaria: LOSARIA,
  keeper: {...LOSARIA, figure: 'keeper'}, // Losaria in the first scenes
  halvard: {id: 500022, clan: 2, name: {Eng: 'Halvard', Jpn: 'ハルヴァルド'}},
  iwen: {id: 500025, clan: 5, name: {Eng: 'Iwen', Jpn: 'イウェン'}},
  tolly: {id: 500028, clan: 8, name: {Eng: 'Tolly', Jpn: 'トリー'}},
  mirel: {id: 1, clan: 1, name: {Eng: 'Mirel', Jpn: 'ミレル'}},
  talva: {id: 2, clan: 2, name: {Eng: 'Talva', Jpn: 'タルヴァ'}},
  odrine: {id: 3, clan: 3, name: {Eng: 'Odrine', Jpn: 'オドリーネ'}},
  kestor: {id: 4, clan: 4, name: {Eng: 'Kestor', Jpn: 'ケストル'}},
  wispa: {id: 5, clan: 5, name: {Eng: 'Wispa', Jpn: 'ウィスパ'}},
  varno: {id: 6, clan: 6, name: {Eng: 'Varno', Jpn: 'ヴァルノ'}},
  solene: {id: 7, clan: 7, name: {Eng: 'Solene', Jpn: 'ソレーヌ'}},
  divev: {id: 8, clan: 8, name: {Eng: 'Divev', Jpn: 'ディヴェフ'}},
  hollow: {id: 500002, clan: 2, name: {Eng: 'Hollow Talva', Jpn: 'うつろなタルヴァ'}},
  wanderer: {id: 500010, clan: 6, name: {Eng: 'The Wanderer', Jpn: '旅人'}},
};
/** Characters have no voices. Instead, the instrument of their class plays, longer for longer lines. */
export const INSTRUMENTS = {
  1: 'flute',
  2: 'strings',
  3: 'harp',
  4: 'bass',
  5: 'flute',
  6: 'bass',
  7: 'bell',
  8: 'harp',
};
export const FACES = {
  plain: '001',
  hurt: '002',
  smile: '003',
  surprised: '004',
  sad: '005',
  stern: '006',
  happy: '007',
  doubt: '008',
  thinking: '009',
  crying: '010',
};
/** The mood of listeners while somebody speaks in this mood. */
export const ANSWERS = {
  plain: 'plain',
  hurt: 'surprised',
  smile: 'smile',
  surprised: 'thinking',
  sad: 'sad',
  stern: 'thinking',
  happy: 'smile',
  doubt: 'thinking',
  thinking: 'plain',
  crying: 'sad',
};
