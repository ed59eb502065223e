// Followers that look to one side. In battles, they turn to the middle of the stage, and attackers to their targets. Leave
// out figures with writing on them, because they are mirrored when they turn.
import {existsSync} from 'node:fs';

import {cardPictures, readCards} from '../cards/build.mjs';

const PLAIN = {
  left: `bannerguard/boarding_party bannerguard/captain_of_the_watch bannerguard/captain_with_one_map
    bannerguard/flagship_ever_after bannerguard/marshal_orveld bannerguard/siege_engineer
    bannerguard/sovereign_of_the_red_banner bannerguard/veteran_of_the_long_road cogwrought/cart_that_pulls_itself
    cogwrought/tin_fox cogwrought/traveling_workshop cogwrought/unfinished_whale duskborn/baron_behind_glass
    duskborn/masked_duelist duskborn/toastmaster_of_dusk emberclaw/caller_of_squalls emberclaw/hailstone_captain
    emberclaw/rider_of_the_squall emberclaw/river_trader emberclaw/she_who_is_the_mountain emberclaw/shingleback_boar
    gravebell/bell_diver gravebell/ferryman_who_turned_back gravebell/gravetender gravebell/hound_of_the_long_road
    gravebell/opener_of_old_doors gravebell/thief_of_farewells gravebell/widows_walk
    gravebell/ysolde_queen_of_second_farewells lumenary/seraline_herald_of_dawn lumenary/white_heron
    neutral/boar_of_letters neutral/cousin_with_a_flag neutral/gale_fox neutral/gatecrasher_boar
    neutral/gatehouse_heron neutral/gull_with_a_letter neutral/paper_boat neutral/she_who_lit_the_first_lantern
    neutral/village_crier neutral/wandering_cartographer neutral/whale_of_the_night_sky neutral/whistling_kettle
    runewright/apprentice_runewright runewright/archivist_maelin runewright/collector_of_sparks
    runewright/folding_scribe runewright/weaver_of_constellations thornkin/heron_of_three_ponds
    thornkin/mosslight_hunter thornkin/path_cat thornkin/reed_gatherer thornkin/root_peddler
    thornkin/undergrowth_runner thornkin/wind_reader`,
  right: `bannerguard/veteran_lancer bannerguard/young_shieldbearer gravebell/lantern_widow lumenary/lighthouse_sister
    lumenary/pilgrim_knight neutral/harbor_mastiff neutral/milestone_giant runewright/comet_caller
    thornkin/counting_fox`,
};
const EVOLVED = {
  left: `bannerguard/banner_recruit bannerguard/captain_of_the_watch bannerguard/captain_with_one_map
    bannerguard/drummer_of_the_line bannerguard/shadow_of_the_regiment bannerguard/siege_engineer
    bannerguard/sovereign_of_the_red_banner bannerguard/veteran_lancer cogwrought/cart_that_pulls_itself
    cogwrought/tin_fox cogwrought/unfinished_whale duskborn/masked_duelist emberclaw/rider_of_the_squall
    emberclaw/toll_whale gravebell/lantern_widow lumenary/pilgrim_knight lumenary/white_heron neutral/ember_moth
    neutral/island_that_woke_up neutral/king_of_the_small_lights neutral/lanternling neutral/milestone_giant
    neutral/one_who_walked_ahead neutral/she_who_lit_the_first_lantern neutral/whale_of_the_night_sky
    neutral/whistling_kettle runewright/folding_scribe runewright/weaver_of_constellations thornkin/reed_gatherer`,
  right: `bannerguard/marshal_orveld cogwrought/clockwork_puppet cogwrought/traveling_workshop
    gravebell/candle_counter gravebell/cook_of_the_lost_galley gravebell/echo_courier gravebell/gravetender
    lumenary/keeper_of_the_long_watch neutral/gale_fox neutral/gatehouse_heron neutral/paper_boat runewright/ink_cat
    thornkin/wind_reader`,
};

/** Fighters all look to the right. */
const isFighter = (scene) => existsSync(new URL(`fighters/${scene}.mjs`, import.meta.url));

/** Names of pictures, for each side. */
const looking = (side) => {
  const [plain, evolved] = [PLAIN, EVOLVED].map((scenes) => new Set(scenes[side].split(/\s+/)));
  return cardPictures(readCards())
    .filter(({folder}) => folder === 'Field')
    .filter(({card: {scene}, look}) =>
      isFighter(scene) ? side === 'right' : (look.evolved ? evolved : plain).has(scene),
    )
    .map(({name}) => `leap_${name}`);
};

export const LAYOUTS = {'Json/LookingAside': () => ({left: looking('left'), right: looking('right')})};
