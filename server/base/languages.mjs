// The languages that the server speaks. A text is a table of them, {Eng, Jpn}; what one lacks is said in English.

/** How web pages name it, the country of those who speak it, letters that tell it. All other people speak English. */
const LANGUAGES = {
  Eng: {code: 'en'},
  Jpn: {code: 'ja', country: 'JPN', letters: /[\u3040-\u30ff\u4e00-\u9fff]/},
};
const find = (isIt) => Object.keys(LANGUAGES).find((name) => isIt(LANGUAGES[name])) ?? 'Eng';

export const knownLanguage = (name) => (Object.hasOwn(LANGUAGES, name) ? name : 'Eng');
/** That which a page's address asks for. */
export const languageOf = (url) => knownLanguage(url.searchParams.get('lang'));
export const spokenIn = (country) => find((one) => one.country === country);
export const writtenIn = (text) => find(({letters}) => letters?.test(text));
export const countryOf = (language) => LANGUAGES[knownLanguage(language)].country;
export const codeOf = (language) => LANGUAGES[knownLanguage(language)].code;
export const textIn = (words, language) => words[language] ?? words.Eng;
