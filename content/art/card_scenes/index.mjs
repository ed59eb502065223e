// The pictures of all cards, for pictures that show cards. "scene lumenary/bell_ringer" in a card's art is
// lumenary/bell_ringer.mjs here; scene.mjs explains what such a file holds.
import * as bannerguard from './bannerguard/index.mjs';
import * as cogwrought from './cogwrought/index.mjs';
import * as duskborn from './duskborn/index.mjs';
import * as emberclaw from './emberclaw/index.mjs';
import * as gravebell from './gravebell/index.mjs';
import * as lumenary from './lumenary/index.mjs';
import * as neutral from './neutral/index.mjs';
import * as runewright from './runewright/index.mjs';
import * as thornkin from './thornkin/index.mjs';

const SCENES = {bannerguard, cogwrought, duskborn, emberclaw, gravebell, lumenary, neutral, runewright, thornkin};

/** A card's picture. card: its row of content/cards; look: {evolved, foil}. */
export function cardArt(card, look) {
  const [, folder, name] = card.art.match(/ scene (\w+)\/(\w+)/);
  return SCENES[folder][name].art(card, look);
}
