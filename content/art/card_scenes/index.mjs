// For pictures that show cards. Such a picture is drawn again only when one of these cards changes. So this module must
// not import all scenes.
import {drawnCard, rowsOf} from '../../cards/tables.mjs';

const CARDS = new Map(rowsOf('cards').map((row) => [Number(row.id), drawnCard(row)]));

/** The ids of all cards of a class. */
export const cardsOf = (clan) => [...CARDS.values()].filter((card) => card.clan === clan).map(({id}) => id);

/** A function for PICTURES. It calls draw(artOf), where artOf(id) is the picture of one of the cards in ids. */
export function withCards(ids, draw) {
  const cards = ids.map((id) => CARDS.get(id));
  const make = async () => {
    const arts = new Map();
    for (const card of cards) arts.set(card.id, (await import(`./${card.scene}.mjs`)).default.art(card));
    return draw((id) => arts.get(id));
  };
  return Object.assign(make, {cards});
}
