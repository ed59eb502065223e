// Cards that code treats specially.
#pragma once
namespace quivel::Global {
// Compile-time constants for cards and defaults that code refers to directly; being inline, they
// can sit in a header that several sources include.
inline constexpr int GOBLIN_CARD_ID = 100011010, FIGHTER_CARD_ID = 100011020, EVOLVE_TO_OTHER_CARD_INITIAL_ID = 910,
                     RITE_OF_THE_IGNORANT_ID = 900344060, GHIOS_SPARKLING_PRISM_ID = 120341020, ARAMIS_ID = 900241110,
                     WIELDER_OF_THE_COSMOS_ID = 123841020, GOBLIN_MAGE_ID = 125021010,
                     DRAGON_QUEENS_CASTLE_ID = 127432010, ROOM_SERVICE_DEVIL_ACCELERATE_ID = 800624030,
                     ARCHANGEL_OF_EVOCATION_ID = 117031020, PEERLESS_WARRIOR_ID = 129241020;
// Negative, unlike the ids above, so it can't equal one of them.
inline constexpr int REAPER_CARD_IDX = -99;  // an index, no id
inline constexpr int DEFAULT_EMBLEM_ID = 100000000, DEFAULT_DEGREE_ID = 300003;
}  // namespace quivel::Global
