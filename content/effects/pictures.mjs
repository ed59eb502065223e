// The pictures of effects. Those for touches ship inside the application.
import {dust, impact} from './blows.mjs';
import {TOUCHES} from './effects.mjs';
import {RAYS} from './halos.mjs';
import {LOOKS} from './looks.mjs';
import {nameBanner} from './name_banner.mjs';
import {tornCard} from './torn_card.mjs';

const touched = new Set(Object.values(TOUCHES).flatMap(([parts]) => parts.map(({name}) => name)));
export const PICTURES = Object.fromEntries([
  ...Object.entries(LOOKS).map(([look, [make]]) => [`Effect/Images/Textures/ef_${look}.png`, make]),
  // in the bundles of the effects with these names
  ['Effect/Images/Textures/cmn_card_attack_1.png', dust],
  ['Effect/Images/Textures/cmn_card_hit_sun.png', impact],
  ...RAYS.map((_, clan) => [`Effect/Images/Textures/cmn_card_evo_light_${clan}.png`, () => tornCard(clan)]),
  ...RAYS.map((_, clan) => [`Effect/Images/Textures/cmn_card_evo_light_${clan}_image.png`, () => nameBanner(clan)]),
  ...[...touched].map((name) => [`app/Prefab/Effect/${name}_image.png`, LOOKS[name.slice('ef_'.length)][0]]),
]);
