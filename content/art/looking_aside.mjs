// Followers that look to one side. In battles, they turn to the middle of the stage, and attackers to their targets. Leave
// out figures with writing on them, because they are mirrored when they turn.
import {cardPictures, readCards} from '../cards/build.mjs';

const PLAIN = {
  left: `bannerguard/veteran_of_the_long_road cogwrought/cart_that_pulls_itself cogwrought/tin_fox
    cogwrought/unfinished_whale emberclaw/caller_of_squalls emberclaw/rider_of_the_squall emberclaw/river_trader
    emberclaw/she_who_is_the_mountain emberclaw/shingleback_boar gravebell/bell_diver
    gravebell/ferryman_who_turned_back gravebell/hound_of_the_long_road gravebell/opener_of_old_doors
    lumenary/white_heron neutral/boar_of_letters neutral/gale_fox neutral/gatecrasher_boar neutral/gatehouse_heron
    neutral/gull_with_a_letter neutral/she_who_lit_the_first_lantern neutral/village_crier
    neutral/whale_of_the_night_sky runewright/archivist_maelin runewright/folding_scribe
    runewright/weaver_of_constellations thornkin/heron_of_three_ponds thornkin/mosslight_hunter`,
  right: `bannerguard/veteran_lancer gravebell/lantern_widow lumenary/lighthouse_sister lumenary/pilgrim_knight
    neutral/harbor_mastiff runewright/comet_caller`,
};
const EVOLVED = {
  left: `bannerguard/siege_engineer bannerguard/sovereign_of_the_red_banner cogwrought/cart_that_pulls_itself
    cogwrought/tin_fox cogwrought/unfinished_whale emberclaw/toll_whale gravebell/lantern_widow
    lumenary/pilgrim_knight lumenary/white_heron neutral/ember_moth neutral/island_that_woke_up
    neutral/whale_of_the_night_sky runewright/weaver_of_constellations`,
  right: `gravebell/candle_counter gravebell/echo_courier gravebell/gravetender lumenary/keeper_of_the_long_watch
    neutral/gale_fox neutral/gatehouse_heron`,
};

/** Names of pictures, for each side. */
const looking = (side) => {
  const [plain, evolved] = [PLAIN, EVOLVED].map((scenes) => new Set(scenes[side].split(/\s+/)));
  return cardPictures(readCards())
    .filter(({card, folder, look}) => folder === 'Field' && (look.evolved ? evolved : plain).has(card.scene))
    .map(({name}) => `leap_${name}`);
};

export const LAYOUTS = {'Json/LookingAside': () => ({left: looking('left'), right: looking('right')})};
