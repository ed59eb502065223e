/*
 * Translates between the words in card texts and the enums for skill keywords and timings.
 * Keywords are found by a linear search whose index is the enum value, timings by a binary search
 * in a sorted table. Both tables are constants, so lookups need no setup or lock, and the pointers
 * and views handed out stay valid for the whole program. Compile-time checks guard the order and
 * completeness of the timing table.
 */
#include "battle/skill/text/skill_keyword.h"

#include <algorithm>

namespace battle {
namespace {
// Built from the same list as the SkillKeyword enum, so each word stands at the index of its
// enumerator: damage_modifier at 0, attach_skill at 1. That lets both functions below convert with
// a cast.
constexpr std::string_view Keywords[] = {
#define X(word) #word,
    BATTLE_SKILL_KEYWORDS(X)
#undef X
};

// Sorted by word.
constexpr SkillTimingWord TimingWords[] = {
    {"op_turn_end", Timing::OnOpponentTurnEndStart},
    {"op_turn_start", Timing::OnOpponentTurnStartStart},
    {"self_turn_end", Timing::OnSelfTurnEndStart},
    {"self_turn_start", Timing::OnSelfTurnStartStart},
    {"turn_start", Timing::OnSelfTurnStartStart},
    {"when_accelerate", Timing::OnWhenAccelerate},
    {"when_accelerate_other", Timing::OnWhenAccelerateStart},
    {"when_add_to_deck", Timing::OnWhenAddToDeckStart},
    {"when_add_to_hand", Timing::OnWhenAddToHand, true},
    {"when_attach_ability", Timing::OnWhenAttachAbility},
    {"when_attack", Timing::OnBeforeAttackStart},
    {"when_attack_after", Timing::OnAfterAttackStart},
    {"when_attack_self_and_other", Timing::OnBeforeAttackSelfAndOtherStart},
    {"when_attack_self_and_other_after", Timing::OnAfterAttackSelfAndOtherStart},
    {"when_banish", Timing::OnWhenBanish},
    {"when_banish_other", Timing::OnWhenBanishOther},
    {"when_battle_start", Timing::OnWhenBattleStart},
    {"when_buff", Timing::OnWhenBuffStart},
    {"when_buff_self_and_other", Timing::OnWhenBuffSelfAndOther},
    {"when_burial_rite_other", Timing::OnWhenBurialRiteOther},
    {"when_change_class_life_inplay", Timing::OnWhenChangeClassLifeInplay, true},
    {"when_change_class_life_selfhand", Timing::OnWhenChangeClassLifeSelfhand, true},
    {"when_change_inplay", Timing::OnWhenChangeInPlay, true},
    {"when_change_inplay_immediate", Timing::OnWhenChangeInPlayImmediate, true},
    {"when_change_inplay_selfhand", Timing::OnWhenChangeInplaySelfhand, true},
    {"when_change_pptotal", Timing::OnWhenChangePPTotal, true},
    {"when_choice_evolve", Timing::OnWhenChoiceEvolveStart},
    {"when_choice_play", Timing::OnWhenChoicePlayStart},
    {"when_crystallize", Timing::OnWhenCrystallize},
    {"when_crystallize_other", Timing::OnWhenCrystallizeStart},
    {"when_damage", Timing::OnWhenDamageStart},
    {"when_damage_self_and_other", Timing::OnWhenDamageSelfAndOtherStart},
    {"when_debuff_self_and_other", Timing::OnWhenDebuffSelfAndOther},
    {"when_destroy", Timing::OnWhenDestroyStart},
    {"when_destroy_other", Timing::OnWhenDestroyOtherStart},
    {"when_discard", Timing::OnDisCardStart},
    {"when_discard_other", Timing::OnDisCardOtherStart},
    {"when_draw", Timing::OnWhenDraw},
    {"when_draw_other", Timing::OnWhenDrawOtherStart},
    {"when_enhance", Timing::OnWhenEnhanceStart},
    {"when_evolve", Timing::OnWhenEvolveStart},
    {"when_evolve_before", Timing::OnWhenEvolveBeforeStart},
    {"when_evolve_other", Timing::OnWhenEvolveOtherStart},
    {"when_evolve_self_and_other", Timing::OnWhenEvolveSelfAndOtherStart},
    {"when_fight", Timing::OnWhenFightStart},
    {"when_fight_after", Timing::OnAfterFightStart},
    {"when_fusion", Timing::OnWhenFusion},
    {"when_fusion_other", Timing::OnWhenFusionOtherStart},
    {"when_fusioned", Timing::OnWhenFusioned},
    {"when_getoff", Timing::OnWhenGetOff},
    {"when_geton", Timing::OnWhenGetOnStart},
    {"when_hand_to_not_play", Timing::OnWhenHandToNotPlayStart},
    {"when_healing", Timing::OnWhenHealing},
    {"when_healing_other", Timing::OnWhenHealOtherStart},
    {"when_healing_self_and_other", Timing::OnWhenHealingSelfAndOtherStart},
    {"when_leave", Timing::OnWhenLeave},
    {"when_leave_other", Timing::OnWhenLeaveOther},
    {"when_necromance", Timing::OnWhenNecromance},
    {"when_play", Timing::OnWhenPlayStart},
    {"when_play_other", Timing::OnWhenPlayOtherStart},
    {"when_pp_healing", Timing::OnWhenPpHealStart},
    {"when_resonance_start", Timing::OnWhenResonanceStart},
    {"when_return", Timing::OnWhenReturnStart},
    {"when_return_other", Timing::OnWhenReturnOtherStart},
    {"when_return_skill_activate", Timing::OnWhenReturnSkillActivateStart},
    {"when_shortage_deck", Timing::OnWhenShortageDeck},
    {"when_skill_chant_count_change", Timing::OnWhenChantCountChangeStart},
    {"when_spell_charge", Timing::OnWhenSpellChargeStart},
    {"when_summon", Timing::OnWhenSummonStart},
    {"when_summon_other", Timing::OnWhenSummonOtherStart},
    {"when_summon_self_and_other", Timing::OnWhenSummonSelfAndOtherStart},
};
// FindSkillTiming searches by halves and would miss words in an unsorted table. Comparing with
// less_equal also rejects two equal neighbours, so a word can't appear twice.
static_assert(std::ranges::is_sorted(TimingWords, std::ranges::less_equal(), &SkillTimingWord::word));
// Stops the build when a timing is added to the enum without a word here. The reverse isn't
// required to be unique: "turn_start" and "self_turn_start" share one timing, so a timing doesn't
// always lead back to a single word.
static_assert(
    [] {  // all except the four that are never used
        // Counting these as named from the start exempts them from the check. A new timing without
        // a word has to be added here as well.
        TimingMask named{Timing::OnInHandStart, Timing::OnInHandStopStart, Timing::OnWhenDrawPriority,
                         Timing::OnSelfTurnStartPriority};
        for (auto const& row : TimingWords) named.Add(row.timing);
        for (int i = 0; i < int(Timing::Count); ++i)
            if (!named.Has(Timing(i))) return false;
        return true;
    }(),
    "a timing has no word");
}  // namespace

// Count is not a valid argument, because it lies one past the last word.
std::string_view ToString(SkillKeyword keyword) { return Keywords[std::size_t(keyword)]; }
// The list isn't sorted, so the words are compared one after another. Only an exact match counts.
// The word "none" is a keyword itself and gives SkillKeyword::none, not an empty result.
std::optional<SkillKeyword> FindSkillKeyword(std::string_view word) {
    auto const at = std::ranges::find(Keywords, word);
    if (at == std::end(Keywords)) return {};
    return SkillKeyword(at - std::begin(Keywords));
}
const SkillTimingWord* FindSkillTiming(std::string_view word) {
    // Finds the first word that isn't smaller, which need not be the one wanted: "when_play_o"
    // leads to "when_play_other". Hence the comparison below, after the check for the end, since a
    // word behind the last row has no entry to read.
    auto const at = std::ranges::lower_bound(TimingWords, word, {}, &SkillTimingWord::word);
    return at != std::end(TimingWords) && at->word == word ? at : nullptr;
}
// A view of the table itself, in alphabetical order and without a copy.
std::span<const SkillTimingWord> SkillTimingWords() { return TimingWords; }
}  // namespace battle
