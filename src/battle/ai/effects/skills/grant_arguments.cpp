/*
 * Parses the texts of tag arguments into filters, timings, hashes and nested tags, and evaluates
 * some of them during the simulation. InitExpressions has to run before the other methods. It
 * first lets the base class parse the text, then reads the trailing parts, which are counted from
 * the end because the number of filters varies. A nested tag is split off beforehand, so the base
 * class sees only the part in front of it.
 */
#include "battle/ai/effects/skills/grant_arguments.h"

#include <stdexcept>

#include "battle/ai/ai_console.h"
#include "battle/ai/effects/skills/skill_effects.h"
#include "battle/ai/script/ai_calculator.h"

namespace battle::ai {
// Creates the tag that is written in blocks after the first part. Returns the first part.
static std::string HeadAndTag(std::string_view text, const AIPlayTag*& tag) {
    auto const pieces = SplitTagText(text);
    // Guards the indexes 1 to 3 below, which hold type, argument and condition; this relies on
    // TAG_WORDS_LENTGH being at least 3.
    if (pieces.size() <= TAG_WORDS_LENTGH) throw std::out_of_range("Tag is not completed!!!!!");
    tag = CreateAIPlayTagFromWords(pieces[1], pieces[2], pieces[3]);
    if (!tag) throw std::invalid_argument("its own tag can't be used");
    return pieces[0];
}
void AIRemoveTag::InitExpressions(std::string_view text) {
    // HeadAndTag also sets Tag, so an incomplete or unusable tag throws before the filters are
    // parsed.
    AIFiltersArgument::InitExpressions(HeadAndTag(text, Tag));
    RemoveTiming = GetFirstTokenArgType(FromEnd(1));
}
void AIModifyValue::InitExpressions(std::string_view text) {
    AIFiltersArgument::InitExpressions(text);
    FromEnd(1);  // throws if the value is missing
}
// The result replaces the original value and isn't added to it: with an original value of 5 and an
// expression worth 2, a matching target gets 2, any other keeps 5. The filters test the target,
// but the expression is evaluated for the tag's owner.
int AIModifyValue::GetModifiedValue(AIVirtualCard& tagOwner, AIVirtualCard& target, const PlayPtn& playPtn,
                                    AISituationInfo* situation, int originalValue) const {
    if (!CheckMatchTargetFiltering(target, nullptr, Filters, playPtn, &tagOwner, nullptr)) return originalValue;
    return ToInt(ValueFromEnd(1, &tagOwner, playPtn, tagOwner.SelfField(), situation));
}
void AIFusion::InitExpressions(std::string_view text) {
    AIFiltersArgument::InitExpressions(text);
    FromEnd(1);
}
void AIGenerateTag::InitExpressions(std::string_view text) {
    auto const head = HeadAndTag(text, Tag);
    AITagArgument::InitExpressions(head);
    RemoveTiming = GetFirstTokenArgType(FromEnd(1));
    // Stops before the last part, which is the timing: of three parts, 0 and 1 are read as hashes.
    // Empty texts are skipped, so Hashes can end up empty.
    for (int i = 0; i + 1 < Count(); ++i)
        if (auto const hash = EvalText(i); !hash.empty()) Hashes.emplace_back(hash);
}
bool AIGenerateTag::IsMatching(std::span<const std::string> skillHashes) const {
    // Every stored hash must occur among the skills, in any order, and further skills don't
    // matter. Without the check for empty Hashes, std::all_of would be true and the tag would
    // match every card.
    return !Hashes.empty() && skillHashes.size() >= Hashes.size() &&
           std::all_of(Hashes.begin(), Hashes.end(), [&](const std::string& hash) {
               return std::find(skillHashes.begin(), skillHashes.end(), hash) != skillHashes.end();
           });
}
void AIAllyDiscardBonus::InitExpressions(std::string_view text) {
    AIBonusArgumentWithIgnoreInBattle::InitExpressions(text);
    // The bool counts as one more trailing part: filters end before the last part, or before the
    // last two if the flag is there. The base class must therefore parse first.
    Filters = FiltersBefore(1 + IsIgnoreInBattle);
}
float AIAllyDiscardBonus::GetBonusValue(AIVirtualCard* tagOwner, const PlayPtn& playPtn, AISituationInfo* situation,
                                        bool useIgnoreInBattle) const {
    auto* const discarder = situation ? situation->Actor : nullptr;
    // Without an acting card there is nothing to test the filters on, so the bonus is 0.
    if (!discarder || !CheckMatchTargetFiltering(*discarder, nullptr, Filters, playPtn, tagOwner, situation)) return 0;
    return AIBonusArgumentWithIgnoreInBattle::GetBonusValue(tagOwner, playPtn, situation, useIgnoreInBattle);
}
void AIGameStartAttachTag::InitExpressions(std::string_view text) {
    AIFiltersAndSelectTypeArgument::InitExpressions(HeadAndTag(text, AttachTag));
    // Makes sure that select type and timing both exist, so that Execute can read the timing with
    // FromEnd(1).
    FromEnd(2);
}
void AIGameStartAttachTag::Execute(AIVirtualCard& tagOwner, AIVirtualField& field, const PlayPtn& playPtn,
                                   AISituationInfo* situation) const {
    if (SelectType != AIScriptTokenArgType::ALL_SELECT)
        return LogError("GameStartAttachTag unsupported selectType==" + std::string(ToString(SelectType)));
    // AttachTag is null until InitExpressions has succeeded, and it is dereferenced here without a
    // check.
    AttachTagToTargets({.Owner = tagOwner,
                        .Field = field,
                        .Pattern = playPtn,
                        .Situation = situation,
                        .Candidates = GetTargetsFromField(tagOwner, field, playPtn, situation, true)},
                       *AttachTag, GetFirstTokenArgType(FromEnd(1)));
}
}  // namespace battle::ai
