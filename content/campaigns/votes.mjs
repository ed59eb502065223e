// The candidates of the votes: the rare followers of each class, and all neutral cards that aren't common.
import {voices} from '../cards/master.mjs';
import {PACK_SETS, setOf} from '../cards/tables.mjs';

const CLASSES = ['NEUTRAL', 'ELF', 'ROYAL', 'WITCH', 'DRAGON', 'NECRO', 'VAMPIRE', 'BISHOP', 'NEMESIS'];
const MOST = 8;
const MOST_NEUTRAL = 12;

/** drawn: the pictures of all cards. Returns {objects: thumbnails, api: the candidates for the server}. */
export function buildVotes(cards, drawn) {
  const pictures = new Map(drawn.map((one) => [one.name, one]));
  const objects = [];
  const pick = (clan, rarities, most) =>
    cards
      .filter(
        (card) =>
          card.clan === clan &&
          card.type === 'follower' &&
          rarities.includes(card.rarity) &&
          !card.reprint_of &&
          PACK_SETS.includes(setOf(card.id)),
      )
      .slice(0, most);
  const thumbnail = (place, size, {id}) =>
    objects.push({
      path: `Ui/PopularityVote/${place}/Thumbnail_${size}/${place.toLowerCase()}_vote_thumb_${id}_${size.toLowerCase()}`,
      kind: 'texture',
      data: pictures.get(`${id}0`).small,
    });
  const leaders = Object.fromEntries(
    CLASSES.slice(1).map((name, i) => [name, pick(i + 1, ['silver', 'gold', 'legend'], MOST)]),
  );
  Object.values(leaders)
    .flat()
    .forEach((card) => thumbnail('Leader', 'S', card));
  const neutral = pick(0, ['silver', 'gold', 'legend'], MOST_NEUTRAL);
  for (const card of neutral) {
    thumbnail('Neutral', 'S', card);
    thumbnail('Neutral', 'M', card);
  }
  return {
    objects,
    api: {
      leader: Object.fromEntries(Object.entries(leaders).map(([name, list]) => [name, list.map(({id}) => Number(id))])),
      neutral: neutral.map((card) => ({
        id: Number(card.id),
        name: {Eng: card.name_en, Jpn: card.name_ja},
        voice: voices(card).PlayVoice ?? '', // what the card says when it is played
      })),
    },
  };
}
