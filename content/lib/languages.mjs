// The languages of the content. The first one is the default. Missing texts are replaced with English ones.
export const LANGUAGES = ['Jpn', 'Eng'];

export const inEach = (make) => Object.fromEntries(LANGUAGES.map((language) => [language, make(language)]));
export const textIn = (words, language) => words[language] ?? words.Eng;

/** Adds missing texts to a file: {name: {Eng: {key: text}, …}}. */
export function complete(data) {
  const [[name, texts]] = Object.entries(JSON.parse(data));
  const keys = Object.keys(texts.Eng);
  if (LANGUAGES.every((language) => keys.every((key) => key in (texts[language] ?? {})))) return data;
  return Buffer.from(JSON.stringify({[name]: inEach((language) => ({...texts.Eng, ...texts[language]}))}));
}
