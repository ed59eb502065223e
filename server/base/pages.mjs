// Simple web pages. Most open in the game's own windows, which use their titles and set the colours that they leave
// open. Some open in the player's browser.
import {codeOf, textIn} from './languages.mjs';

const CLASSES = {
  Eng: ['Thornkin', 'Bannerguard', 'Runewright', 'Emberclaw', 'Gravebell', 'Duskborn', 'Lumenary', 'Cogwrought'],
  Jpn: ['茨の民', '旗の騎士団', '刻印師', '焔の爪', '葬鐘の徒', '宵生まれ', '燈守', '歯車仕掛け'],
};
const WORDS = {
  Eng: {
    rates: 'Drop Rates',
    cards: 'Cards 1 to 7',
    last: 'The eighth card',
    lastOfAll: 'The eighth card of the last pack',
    shining: (n) => `Of the cards that have a premium version, ${n}% are premium cards.`,
    rarities: ['Bronze', 'Silver', 'Gold', 'Legendary'],
    each: 'each',
    leftOut: 'The share of excluded cards goes to the others of the same rarity.',
  },
  Jpn: {
    rates: '提供割合',
    cards: '1～7枚目',
    last: '8枚目',
    lastOfAll: '最後のパックの8枚目',
    shining: (n) => `プレミアム版のあるカードは、${n}%がプレミアムカードになります。`,
    rarities: ['ブロンズ', 'シルバー', 'ゴールド', 'レジェンド'],
    each: '各',
    leftOut: '除外したカードの割合は、同じレアリティのほかのカードに加わります。',
  },
};
export const escape = (text) => String(text).replace(/[&<>"]/g, (c) => `&#${c.charCodeAt(0)};`);
const percent = (rate) => `${(rate * 100).toFixed(3).replace(/\.?0+$/, '')}%`;

const STYLE = `
body { font: 20px/1.6 sans-serif; max-width: 52em; margin: auto; padding: 1em }
table { border-collapse: collapse; width: 100% }
td { padding: .3em .6em; border-top: 1px solid #8a7ab0 }
td + td, th + th { text-align: right }
th { text-align: left; padding: .2em .6em }
`;

/** body: HTML. Texts from elsewhere must already be escaped. */
export const page = (title, body, language) => ({
  type: 'text/html; charset=utf-8',
  body:
    `<!doctype html><html lang="${codeOf(language)}">` +
    `<meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
    `<title>${escape(title)}</title><style>${STYLE}</style>${body}</html>`,
});

/**
 * The contents of some packs depend on a class. Returns the class that a page's address asks for, {id, name}. If it
 * asks for none, classesPage links to the pages of all classes.
 */
export const classIn = (url, language) => {
  const id = Number(url.searchParams.get('class_id'));
  const name = textIn(CLASSES, language)[id - 1];
  return name && {id, name};
};
export const classesPage = (language, query = '') => {
  const link = (name, i) =>
    `<li><a style="color:#9fc4ff" href="?lang=${language}${query}&class_id=${i + 1}">${name}</a>`;
  return page(textIn(WORDS, language).rates, `<ul>${textIn(CLASSES, language).map(link).join('')}</ul>`, language);
};

/** places: the result of chances(). names: {card: {Eng, Jpn}}. ofClass: the class whose cards are shown. */
export const ratesPage = ({ofClass, canLeaveOut, ...rates}) => {
  const words = textIn(WORDS, rates.language);
  const more = canLeaveOut ? `<p>${words.leftOut}</p>` : '';
  return page(words.rates, `${ofClass ? `<h1>${ofClass.name}</h1>` : ''}${more}${ratesOf(rates)}`, rates.language);
};
export function ratesOf({places, lastOfAll, shining, names, language}) {
  const words = textIn(WORDS, language);
  const name = ({id}) => escape(names[id] ? textIn(names[id], language) : id);
  const row = (what, rate) => `<tr><td>${what}<td>${rate}`;
  const bold = (text) => `<b>${text}</b>`;
  const table = ([rate, cards]) => {
    const head = row(bold(words.rarities[cards[0].rarity - 1]), bold(percent(rate)));
    const rows = cards.map((card) => row(name(card), percent(rate / cards.length)));
    return `<table>${[head, ...rows].join('\n')}</table>`;
  };
  const place = (title, rarities) => `<h2>${title}</h2>${[...rarities].reverse().map(table).join('\n')}`;
  const all = [place(words.cards, places[0]), place(words.last, places.at(-1))];
  if (lastOfAll) all.push(place(words.lastOfAll, lastOfAll));
  return `<p>${words.shining(shining)}</p>${all.join('')}`;
}
