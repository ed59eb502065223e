// The keywords for what a skill does, and the words for when it runs.
#pragma once
#include <optional>
#include <span>
#include <string_view>

#include "battle/model/battle_types.h"

namespace battle {
// clang-format off
#define BATTLE_SKILL_KEYWORDS(X) \
    X(damage_modifier) X(attach_skill) X(attack_by_life) X(attack_count) X(banish) X(cant_activate_fanfare) \
    X(cant_attack) X(cant_play) X(cant_summon) X(change_affiliation) X(change_cemetery) X(change_rally_count) \
    X(update_deck) X(chant_count_change) X(consume_ep_modifier) X(cost_change) X(damage) X(damage_cut) X(destroy) \
    X(discard) X(drain) X(draw) X(evolve) X(extra_turn) X(force_berserk) X(force_skill_target) \
    X(attract_skill_target) X(force_avarice) X(force_wrath) X(guard) X(heal) X(ignore_guard) X(independent) \
    X(indestructible) X(killer) X(lose) X(metamorphose) X(transform) X(none) X(not_be_attacked) X(play_count_change) \
    X(possess_ep_modifier) X(power_down) X(powerup) X(power_modifier) X(pp_fixeduse) X(pp_modifier) X(quick) \
    X(reflection) X(remove_by_banish) X(remove_by_destroy) X(return_card) X(rush) X(select) X(shield) X(sneak) \
    X(special_win) X(special_lose) X(spell_charge) X(summon_card) X(summon_token) X(token_draw) \
    X(special_token_draw) X(trigger) X(turn_start_fixed_pp) X(unite) X(untouchable) X(repeat_skill) X(choice) \
    X(shortage_deck_win) X(generic_value_modifier) X(change_troupe_flare_count) X(change_aero_lance_count) \
    X(change_super_aero_lance_count) X(change_white_ritual_stack) X(stack_white_ritual) X(rob_skill) X(random_array) \
    X(no_duplication_random_array) X(cant_evolution) X(invoke_skill) X(token_draw_modifier) X(fusion) \
    X(random_attack) X(clear_destroyed_card_list) X(geton) X(getoff) X(not_decrease_pp) X(heal_modifier) \
    X(life_zero_activate_zade_skill) X(copy_skill) X(loop_skill) X(evolve_to_other)
// clang-format on

enum class SkillKeyword : std::uint8_t {
// Makes an enumerator of each word, so a new keyword needs only an entry in the list above, and
// its text follows. Each word must therefore be a valid C++ identifier. Inserting one in the
// middle shifts the values of all later ones.
#define X(word) word,
    BATTLE_SKILL_KEYWORDS(X)
#undef X
        Count
};

// Gives the word exactly as it stands in the list. Don't pass Count.
std::string_view ToString(SkillKeyword);
// Empty if the word is unknown.
std::optional<SkillKeyword> FindSkillKeyword(std::string_view word);

// One row of the timing table. Several words can share a timing, but each word occurs once.
struct SkillTimingWord {
    std::string_view word;
    Timing timing;
    // Belongs to the word, not the timing, and is false unless a row sets it.
    bool resetsOnReturn = false;  // a lasting skill starts again after its card has returned to the hand
};
// The result points into a constant table, so it can be kept and must not be deleted.
const SkillTimingWord* FindSkillTiming(std::string_view word);  // null if unknown
// Sorted by word.
std::span<const SkillTimingWord> SkillTimingWords();
}  // namespace battle
