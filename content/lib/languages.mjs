// The languages of the content, the first one for whoever has not chosen. What a text lacks is said in English.
export const LANGUAGES = ['Jpn', 'Eng'];

export const inEach = (make) => Object.fromEntries(LANGUAGES.map((language) => [language, make(language)]));
export const textIn = (words, language) => words[language] ?? words.Eng;

/** A file of texts, {name: {Eng: {key: text}, …}}, with those that a language lacks. */
export function complete(data) {
  const [[name, texts]] = Object.entries(JSON.parse(data)), keys = Object.keys(texts.Eng);
  if (LANGUAGES.every((language) => keys.every((key) => key in (texts[language] ?? {})))) return data;
  return Buffer.from(JSON.stringify({[name]: inEach((language) => ({...texts.Eng, ...texts[language]}))}));
}
