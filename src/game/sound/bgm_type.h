// Music that screens play by name, in the order of the numbers. BATTLE is the stage's own music, which the battle plays
// itself.
#pragma once
#include <string_view>

namespace quivel {
// clang-format off
enum class BgmType {
    NONE, TITLE, TITLE_SPECIAL_1, TITLE_SPECIAL_2, HOME, BATTLE_STANDBY, BATTLE, SYS_WIN_LOOP, SYS_LOSE_LOOP, COLOSSEUM_FINAL,
    GRANDPRIX_SPECIAL, GRANDPRIX_SPECIAL_FINAL, SEALED, QUEST, COMPETITION_LOBBY, BINGO, MAX
};
// clang-format on
struct BgmRow {
    std::string_view CueName, CueSheet;
};
inline constexpr std::string_view PREINSTALL_CUESHEET = "preinstall";  // part of the application
inline constexpr BgmRow bgmRows[] = {{"", ""},
                                     {"bgm_ttl_main", PREINSTALL_CUESHEET},
                                     {"bgm_ttl_main_sp1", PREINSTALL_CUESHEET},
                                     {"bgm_ttl_main_sp2", PREINSTALL_CUESHEET},
                                     {"bgm_mpg_main", "bgm_mpg_main"},
                                     {"bgm_btl_stand_by", "bgm_btl_stand_by"},
                                     {"", ""},
                                     {"bgm_btl_win", "bgm_btl_jingle"},
                                     {"bgm_btl_lose", "bgm_btl_jingle"},
                                     {"bgm_st_lastbattle", "bgm_st_lastbattle"},
                                     {"bgm_gp_special_01", "bgm_gp_special_01"},
                                     {"bgm_gp_special_02", "bgm_gp_special_02"},
                                     {"bgm_open6", "bgm_open6"},
                                     {"bgm_quest_main", "bgm_quest_main"},
                                     {"bgm_competition", "bgm_competition"},
                                     {"bgm_bng_main", "bgm_bng_main"}};
static_assert(sizeof bgmRows / sizeof *bgmRows == int(BgmType::MAX));
}  // namespace quivel
