// Plain pages that the game opens in the player's browser.
const WORDS = {
  Eng: { rates: 'Drop Rates', cards: 'Cards 1 to 7', last: 'The eighth card', lastOfAll: 'The eighth card of the last pack', shining: (n) => `Of the cards that have a premium version, ${n}% are premium cards.`, rarities: ['Bronze', 'Silver', 'Gold', 'Legendary'], each: 'each' },
  Jpn: { rates: '提供割合', cards: '1～7枚目', last: '8枚目', lastOfAll: '最後のパックの8枚目', shining: (n) => `プレミアム版のあるカードは、${n}%がプレミアムカードになります。`, rarities: ['ブロンズ', 'シルバー', 'ゴールド', 'レジェンド'], each: '各' },
};
const escape = (text) => String(text).replace(/[&<>"]/g, (c) => `&#${c.charCodeAt(0)};`);
const percent = (rate) => `${(rate * 100).toFixed(3).replace(/\.?0+$/, '')}%`;

/** body: HTML; everything in it that comes from elsewhere is escaped by then. */
export const page = (title, body, language) => ({
  type: 'text/html; charset=utf-8',
  body: `<!doctype html><html lang="${language === 'Jpn' ? 'ja' : 'en'}"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escape(title)}</title>
<style>body{font:20px/1.6 sans-serif;max-width:52em;margin:auto;padding:1em;background:#17183c;color:#fffdeb}h1,h2{color:#ffe3a0}table{border-collapse:collapse;width:100%}td{padding:.2em .6em;border-top:1px solid #45457a}td+td,th+th{text-align:right}th{text-align:left;padding:.2em .6em;color:#c8c2e0}</style>
<h1>${escape(title)}</h1>${body}</html>`,
});

/** places: as chances() answers them. names: {card: [Eng, Jpn]} */
export const ratesPage = (rates) => page(WORDS[rates.language === 'Jpn' ? 'Jpn' : 'Eng'].rates, ratesOf(rates), rates.language);
export function ratesOf({ places, lastOfAll, shining, names, language: wanted }) {
  const language = wanted === 'Jpn' ? 'Jpn' : 'Eng', words = WORDS[language];
  const name = ({ id }) => escape(names[id]?.[language === 'Jpn' ? 1 : 0] ?? id);
  const table = (title, rarities) => `<h2>${title}</h2>${[...rarities].reverse().map(([rate, cards]) => `<table><tr><td><b>${words.rarities[cards[0].rarity - 1]}</b><td><b>${percent(rate)}</b>
${cards.map((card) => `<tr><td>${name(card)}<td>${percent(rate / cards.length)}`).join('\n')}</table>`).join('\n')}`;
  return `<p>${words.shining(shining)}</p>${table(words.cards, places[0])}${table(words.last, places.at(-1))}${lastOfAll ? table(words.lastOfAll, lastOfAll) : ''}`;
}
