// The languages of the server. A text is an object such as {Eng, Jpn}. If a language is missing, English is used.

/** Makes a text. */
export const say = (Eng, Jpn) => ({Eng, Jpn});

/**
 * code: for web pages; country: players from there use it; letters: identify a text in it. Everybody else uses English.
 */
const LANGUAGES = {Eng: {code: 'en'}, Jpn: {code: 'ja', country: 'JPN', letters: /[\u3040-\u30ff\u4e00-\u9fff]/}};
const find = (isIt) => Object.keys(LANGUAGES).find((name) => isIt(LANGUAGES[name])) ?? 'Eng';

export const knownLanguage = (name) => (Object.hasOwn(LANGUAGES, name) ? name : 'Eng');
/** The language that a page's address asks for. */
export const languageOf = (url) => knownLanguage(url.searchParams.get('lang'));
export const spokenIn = (country) => find((language) => language.country === country);
export const writtenIn = (text) => find(({letters}) => letters?.test(text));
export const countryOf = (language) => LANGUAGES[knownLanguage(language)].country;
export const codeOf = (language) => LANGUAGES[knownLanguage(language)].code;
export const textIn = (words, language) => words[language] ?? words.Eng;
