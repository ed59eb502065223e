// All sound effects that the game plays by name, in the order of their numbers, with their cues. "": no sound; these
// entries mark where the sounds of a cue sheet begin and end.
#pragma once
#include <iterator>
#include <string_view>

namespace quivel {
#define QUIVEL_SE_TYPES(X)                                                                      \
    X(NONE, "")                                                                                 \
    X(MAX, "")                                                                                  \
    X(BREAKCARD, "se_breakcard")                                                                \
    X(SYS_CARD_SCROLL, "se_sys_card_scroll")                                                    \
    X(SYS_COMMON_BUTTON, "se_sys_button")                                                       \
    X(SYS_COMMON_CANCEL, "se_sys_cancel")                                                       \
    X(SYS_COMMON_DECIDE, "se_sys_title_start")                                                  \
    X(SYS_TITLE_START, "se_sys_title_start")                                                    \
    X(SYS_BTN_DECIDE, "se_sys_button")                                                          \
    X(SYS_BTN_DECIDE_TRANS, "se_sys_button_large")                                              \
    X(SYS_BTN_CANCEL, "se_sys_cancel_window_1")                                                 \
    X(SYS_BTN_CANCEL_TRANS, "se_sys_cancel")                                                    \
    X(SYS_SWITCH_MENU, "se_sys_switch_menu")                                                    \
    X(SYS_MENU_CARD, "se_sys_button_menu_card")                                                 \
    X(SYS_SWITCH_MENU_CARD, "se_sys_switch_menu_card")                                          \
    X(SYS_TOGGLE_ON, "se_sys_button_toggle_on")                                                 \
    X(SYS_TOGGLE_OFF, "se_sys_button_toggle_off")                                               \
    X(SYS_SLIDE_BTN, "se_sys_slide")                                                            \
    X(SYS_CARD_INFO, "se_sys_cardinfo")                                                         \
    X(SYS_MYPAGE_EVOLVE, "se_sys_mypage_evolve")                                                \
    X(SYS_DRAG_CARD, "se_sys_drag_card")                                                        \
    X(SYS_DECK_CARD_MOVE_IN, "se_sys_card_move_in")                                             \
    X(SYS_DECK_CARD_MOVE_OUT, "se_sys_card_move_out")                                           \
    X(SYS_USE_RED_ETHER, "se_sys_use_redaether")                                                \
    X(SYS_GET_RED_ETHER, "se_sys_get_redaether")                                                \
    X(SYS_CARDLIST_REVERSE, "se_sys_card_move_open")                                            \
    X(SYS_DECK_IN, "se_sys_deck_in")                                                            \
    X(SYS_DECK_OUT, "se_sys_deck_out")                                                          \
    X(SYS_GIFT_ALL, "se_sys_gift_slide")                                                        \
    X(SYS_DIALOG_OPEN, "se_sys_popup_window")                                                   \
    X(SYS_DL_CARD_APPEAR, "se_sys_card_appear")                                                 \
    X(SYS_CARD_INFO_SMALL, "se_sys_cardinfo_small")                                             \
    X(SYS_CARD_INFO_CANCEL, "se_sys_cardinfo_small_cancel")                                     \
    X(SYS_FEED_TEXT, "se_sys_feed_text")                                                        \
    X(SYS_SCROLL, "se_sys_scroll")                                                              \
    X(SYS_BAR_SLIDE, "se_sys_bar_slide")                                                        \
    X(SYS_CARD_TOUCH, "se_sys_card_touch")                                                      \
    X(SYS_CARD_MOVE_SINGLE_1, "se_sys_card_move_single_1")                                      \
    X(SYS_CARD_MOVE_SINGLE_2, "se_sys_card_move_single_2")                                      \
    X(SYS_CARD_MOVE_SINGLE_3, "se_sys_card_move_single_3")                                      \
    X(SYS_2PICK_SELECT, "se_sys_2pick_card_select")                                             \
    X(SYS_2PICK_BOX_OPEN, "se_sys_2pick_box_open")                                              \
    X(SYS_WINDOW_MOVE, "se_sys_window_move")                                                    \
    X(SYS_ROOM_IN, "se_sys_room_match_in")                                                      \
    X(SYS_ROOM_OUT, "se_sys_room_match_out")                                                    \
    X(SYS_LOTTERY_BOX_TOUCH, "se_sys_lottery_box_touch")                                        \
    X(SYS_BOX_OPEN_SP, "se_sys_box_open_sp_01")                                                 \
    X(SE_BATTLE_MIN, "")                                                                        \
    X(BATTLE_START_VS, "se_sys_battle_start_vs")                                                \
    X(DRAW, "se_sys_draw")                                                                      \
    X(DRAW_CARD_OPEN_LG, "se_sys_draw_card_open_lg")                                            \
    X(DRAW_CARD_OPEN, "se_sys_draw_card_open")                                                  \
    X(MULLIGAN_SELECT_REPLACE_CARD, "se_sys_mulligan_select_replace_card")                      \
    X(MULLIGAN_CANCEL_REPLACE_CARD, "se_sys_mulligan_cancel_replace_card")                      \
    X(MULLIGAN_DECIDE, "se_sys_mulligan_decide")                                                \
    X(MULLIGAN_CARD_RETURN, "se_sys_mulligan_card_return")                                      \
    X(SET_CARD_TO_HAND, "se_sys_set_card_to_hand")                                              \
    X(SYS_BREAK_CHARACTER, "se_sys_break_character")                                            \
    X(SYS_TURN_END, "se_sys_turn_end")                                                          \
    X(SYS_TURN_END_CONFIRM, "se_sys_turn_end_confirm")                                          \
    X(SYS_BATTLE_EVOLVE, "se_sys_evolve")                                                       \
    X(SYS_BATTLE_EVOLVE_DRAG, "se_sys_evolve_drag")                                             \
    X(SYS_BATTLE_EVOLVE_CUTIN, "se_sys_evolve_cutin")                                           \
    X(SYS_BATTLE_EVOLVE_SKILL, "se_cmn_card_evo_5")                                             \
    X(SYS_SPELL_CAST, "se_sys_spell")                                                           \
    X(SYS_SUMMON_FALL, "se_sys_summon_fall")                                                    \
    X(SYS_SUMMON_CARD_DROP, "se_sys_summon_card_drop")                                          \
    X(SYS_CAMERA_ZOOM_OUT, "se_sys_camera_zoom_out")                                            \
    X(SYS_ACTUVATE_TURNEND_BUTTON, "se_sys_activate_turnend_button")                            \
    X(SYS_YOURTURN, "se_sys_yourturn")                                                          \
    X(SYS_SUMMON_LANDING, "se_sys_summon_landing")                                              \
    X(SYS_ENEMY_CARD_OPEN, "se_sys_enemy_card_open")                                            \
    X(SYS_ENEMY_SET_CARD_TO_HAND, "se_sys_enemy_set_card_to_hand")                              \
    X(SYS_ARROW_DRAG, "se_sys_arrow_drag")                                                      \
    X(SYS_ARROW_SELECT, "se_sys_arrow_select")                                                  \
    X(SYS_DRAG_SLIDE, "se_sys_drag_slide")                                                      \
    X(SYS_RESULT_GAUGEUP, "se_sys_result_gaugeup")                                              \
    X(SYS_RESULT_LEVELUP, "se_sys_result_levelup")                                              \
    X(SYS_RESULT_RANKUP, "se_sys_result_rankup")                                                \
    X(SYS_RESULT_WINDOW_APPER, "se_sys_result_window_appear")                                   \
    X(SYS_RESULT_YOUWIN, "se_sys_result_youwin")                                                \
    X(SYS_RESULT_YOULOSE, "se_sys_result_youlose")                                              \
    X(SYS_RESULT_PUZZLE_RESET, "se_sys_puzzle_reset")                                           \
    X(SYS_RANK_UP_MACH_BEGIN, "se_rank_up_mach_begin")                                          \
    X(SYS_RANK_UP_MACH_WINDOW_MOVE, "se_rank_up_mach_window_move")                              \
    X(SYS_RANK_UP_MACH_WIN, "se_rank_up_mach_win")                                              \
    X(SYS_RANK_UP_MACH_SUCCESS, "se_rank_up_mach_success")                                      \
    X(SYS_RANK_UP_MACH_LOSE, "se_rank_up_mach_lose")                                            \
    X(SYS_RANK_UP_MACH_FAILED, "se_rank_up_mach_failed")                                        \
    X(SYS_RANK_UP_MACH_RANK_DOWN, "se_rank_up_mach_rank_down")                                  \
    X(SYS_RANK_UP_MACH_SUCCES_2, "se_rank_up_mach_succes_2")                                    \
    X(SYS_BOSS_RUSH_RESULT_APPEAR, "se_sys_result_bossrush_appear")                             \
    X(SYS_BOSS_RUSH_RESULT_CLEAR, "se_sys_result_bossrush_clear")                               \
    X(SYS_BOSS_RUSH_RESULT_MOVE, "se_sys_result_bossrush_move")                                 \
    X(SYS_OPEN_SEQUENCE_CARD, "se_sys_open_sequence_card")                                      \
    X(SYS_CMN_CARD_DRAW_4, "se_cmn_card_draw_4")                                                \
    X(SYS_CMN_CARD_SELECT_3, "se_cmn_card_select_3")                                            \
    X(SYS_CMN_CARD_RETURN_1, "se_cmn_card_return_1")                                            \
    X(SYS_ATTACK_ICON_1, "se_stt_state_attack_1")                                               \
    X(SYS_ATTACK_ICON_2, "se_stt_state_attack_2")                                               \
    X(SYS_ATTACK_ICON_3, "se_stt_state_attack_3")                                               \
    X(SYS_HAND_MOVE_CENTER, "se_sys_hand_move_center")                                          \
    X(SYS_HAND_MOVE_RIGHT, "se_sys_hand_move_right")                                            \
    X(SYS_BREAK_LEADER, "se_sys_break_leader")                                                  \
    X(SYS_BREAK_LEADER_ST1, "se_sys_break_leader_st1")                                          \
    X(SYS_APPEAR_MANA, "se_sys_appear_mana_ui")                                                 \
    X(SYS_APPEAR_LEADER, "se_sys_appear_leader_icon")                                           \
    X(SYS_CMN_CLASS_DECKOUT_1, "se_cmn_class_deckout_1")                                        \
    X(SYS_REPLAY_TURN_SKIPPING, "se_replay_turn_skipping")                                      \
    X(SE_SYS_WIN_REWARD_BOX_SMALL, "se_sys_win_reward_box_small_1")                             \
    X(SE_SYS_WIN_REWARD_BOX_BIG, "se_sys_win_reward_box_big_1")                                 \
    X(SYS_CMN_UI_EP_6, "se_cmn_ui_ep_6")                                                        \
    X(SE_SYS_UPGRADE_TREASURE_BOX_01, "se_sys_upgrade_treasure_box_01")                         \
    X(SE_SYS_UPGRADE_TREASURE_BOX_02, "se_sys_upgrade_treasure_box_02")                         \
    X(SE_SYS_UPGRADE_TREASURE_BOX_03, "se_sys_upgrade_treasure_box_03")                         \
    X(SE_SYS_UPGRADE_TREASURE_BOX_04, "se_sys_upgrade_treasure_box_04")                         \
    X(SE_BATTLE_MAX, "")                                                                        \
    X(SE_BATTLE_JINGLE_MIN, "")                                                                 \
    X(SYS_JINGLE_WIN, "bgm_btl_jingle_win")                                                     \
    X(SYS_JINGLE_LOSE, "bgm_btl_jingle_lose")                                                   \
    X(SE_BATTLE_JINGLE_MAX, "")                                                                 \
    X(SE_GACHA_MIN, "")                                                                         \
    X(SYS_GACHA_LEGEND, "se_sys_gacha_legend")                                                  \
    X(SYS_GACHA_EPIC, "se_sys_gacha_epic")                                                      \
    X(SYS_GACHA_RARE, "se_sys_gacha_rare")                                                      \
    X(SYS_GACHA_COMMON, "se_sys_gacha_common")                                                  \
    X(SYS_GACHA_OPEN, "se_sys_gacha_open")                                                      \
    X(SYS_GACHA_APPEAR, "se_sys_gacha_appear")                                                  \
    X(SYS_GACHA_MOVE, "se_sys_gacha_move")                                                      \
    X(SYS_GACHA_CHOICE, "se_sys_gacha_choice")                                                  \
    X(SYS_GACHA_BACK, "se_sys_gacha_back")                                                      \
    X(SYS_GACHA_RARE_LOOP, "se_sys_gacha_rare_loop")                                            \
    X(SYS_GACHA_EPIC_LOOP, "se_sys_gacha_epic_loop")                                            \
    X(SYS_GACHA_LEGEND_LOOP, "se_sys_gacha_legend_loop")                                        \
    X(SYS_GACHA_CARD_OUT, "se_sys_gacha_card_out")                                              \
    X(SYS_GACHA_CARD_IN, "se_sys_gacha_card_in")                                                \
    X(SE_GACHA_MAX, "")                                                                         \
    X(SE_PROLOGUE_MIN, "")                                                                      \
    X(SYS_PROLOGUE_CHAR_APPEAR, "se_st_prologue_char_appear")                                   \
    X(SYS_PROLOGUE_CHAR_APPEAR_EFFECT, "se_st_prologue_char_appear_light")                      \
    X(SYS_PROLOGUE_CHAR_LEAVE, "se_st_prologue_char_leave")                                     \
    X(SE_PROLOGUE_MAX, "")                                                                      \
    X(SE_MAP_MIN, "")                                                                           \
    X(SYS_MAP_CLEAR, "se_st_map_clear")                                                         \
    X(SYS_MAP_CAMERA_MOVE, "se_st_map_camera_move")                                             \
    X(SYS_MAP_NEW_AREA_RELEASE, "se_st_map_new_area_release")                                   \
    X(SYS_MAP_CUTIN_TEXT, "se_st_map_cutin_text")                                               \
    X(SE_MAP_TREE_EFFECT, "se_st_map_chapter_change_01")                                        \
    X(SE_MAP_SECTION9_CHAPTER1, "se_st_map_chapter_change_02")                                  \
    X(SE_MAP_SECTION9_CHAPTER2, "se_st_map_chapter_change_03")                                  \
    X(SE_MAP_SECTION9_CHANGE_CHAPTER, "se_st_map_chapter_change_04")                            \
    X(SE_MAP_BACKGROUND_CHANGE_FIRST_CLEAR_604, "se_st_map_chapter_change_05")                  \
    X(SE_MAP_BACKGROUND_CHANGE_604, "se_st_map_chapter_change_06")                              \
    X(SE_MAP_CHAPTER_SELECT_FOCUS_CHANGE, "se_st_chapterselect_switch")                         \
    X(SE_MAP_CHAPTER_SELECT_CLEAR, "se_st_chapterselect_clear")                                 \
    X(SE_MAP_CHAPTER_SELECT_CHAPTER_RELEASE, "se_st_chapterselect_new_chapter_release")         \
    X(SE_MAP_CHAPTER_SELECT_LOCKED_CHAPTER_RELEASE, "se_st_chapterselect_lock_chapter_release") \
    X(SE_MAP_CHAPTER_SELECT_UNLOCK, "se_st_chapterselect_unlock")                               \
    X(SE_MAP_MAX, "")                                                                           \
    X(SE_LOGIN_BONUS_MIN, "")                                                                   \
    X(LOGIN_BONUS_STAMP_1, "se_sys_login_stamp_1")                                              \
    X(LOGIN_BONUS_STAMP_2, "se_sys_login_stamp_2")                                              \
    X(LOGIN_BONUS_STAMP_NEXT, "se_sys_login_stamp_next")                                        \
    X(SE_LOGIN_BONUS_MAX, "")

enum class SeType {
#define X(name, cue) name,
    QUIVEL_SE_TYPES(X)
#undef X
};
struct SeRow {
    std::string_view name, cue;
};
inline constexpr SeRow seRows[] = {
#define X(name, cue) {#name, cue},
    QUIVEL_SE_TYPES(X)
#undef X
};
static_assert(int(SeType::SE_LOGIN_BONUS_MAX) == 163 && std::size(seRows) == 164);
}  // namespace quivel
