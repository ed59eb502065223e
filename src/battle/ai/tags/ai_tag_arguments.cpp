/*
 * Cuts the argument pieces of a tag into filters and fixed parameters, then uses the filters to
 * decide whether a trigger counts and which cards are hit. InitExpressions calls its base version
 * first, because the later steps read the _exprList and flags which that call fills in. Fixed
 * parameters are found by their offset from the end, so the number of filters in front of them can
 * vary. At run time, Execute tests the trigger and then hands over to RunMethod or RunTagMethod,
 * virtual methods that do nothing until a subclass overrides them.
 */
#include "battle/ai/tags/ai_tag_arguments.h"

#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/script/ai_calculator.h"

namespace battle::ai {
// Evaluates the piece anew on each call, so the result follows the field and situation passed in.
// An offset of 0, or one larger than the number of pieces, makes FromEnd throw.
float AITagArgument::ValueFromEnd(int offset, AIVirtualCard* tagOwner, const PlayPtn& playPtn, AIVirtualField& field,
                                  AISituationInfo* situation) const {
    return FromEnd(offset).EvalArg(tagOwner, playPtn, field, situation);
}
// nonFilterOffset counts from the end and names the first piece that is not a filter; from is an
// index from the front. With 5 pieces, offset 2 and from 0, end is 3 and pieces 0 to 2 become
// filters.
AITokenList AITagArgument::FiltersBefore(int nonFilterOffset, std::size_t from) const {
    // Capping the offset at the size keeps the unsigned subtraction from wrapping. One piece with
    // offset 4 gives end 0 and so an empty list, where FromEnd would throw.
    auto const end = _exprList.size() - std::min(_exprList.size(), std::size_t(nonFilterOffset));
    return end > from ? GetFilters(std::span(_exprList).subspan(from, end - from)) : AITokenList();
}

// ---- filters
void AIFiltersArgument::InitExpressions(std::string_view text) {
    AITagArgument::InitExpressions(text);
    // The offset is virtual: a subclass with trailing parameters overrides it to keep them out of
    // Filters. With the default of 0, all pieces are read as filters.
    Filters = FiltersBefore(NON_FILTER_FIRST_OFFSET());
}
AICardList AIFiltersArgument::GetCandidateRange(AIVirtualField& field) const {
    return field.CardListSet.BothClassAndInplayCards;
}
AICardList AIFiltersArgument::GetFilteredTargets(const AICardList& candidates, AIVirtualCard& tagOwner,
                                                 const PlayPtn& playPtn, AISituationInfo* situation,
                                                 bool isBlockDead) const {
    return MultipleFiltering(candidates, Filters, &tagOwner, playPtn, situation, isBlockDead);
}
// Both steps are virtual, so a subclass can change the pool of cards or the filtering without
// touching this method.
AICardList AIFiltersArgument::GetTargetsFromField(AIVirtualCard& owner, AIVirtualField& field, const PlayPtn& playPtn,
                                                  AISituationInfo* situation, bool isBlockDead) const {
    return GetFilteredTargets(GetCandidateRange(field), owner, playPtn, situation, isBlockDead);
}
void AIFiltersArgument::Execute(AIVirtualCard& tagOwner, AIVirtualField& field, const PlayPtn& playPtn,
                                const AICardList& triggers, AISituationInfo* situation, bool isBlockDeadCard) const {
    // Dead triggers are blocked here whatever isBlockDeadCard says; that flag is only handed on to
    // RunMethod. The call bypasses the virtual GetFilteredTargets, so a subclass's extra rules for
    // targets don't apply to triggers.
    if (!MultipleFiltering(triggers, Filters, &tagOwner, playPtn, situation, true).Empty())
        RunMethod(tagOwner, field, playPtn, situation, isBlockDeadCard);
}
void AIFiltersArgument::Execute(AIVirtualCard& tagOwner, AIVirtualField& field, const PlayPtn& playPtn,
                                AIVirtualCard& trigger, AISituationInfo* situation, bool isBlockDeadCard) const {
    if (CheckMatchTargetFiltering(trigger, nullptr, Filters, playPtn, &tagOwner, situation))
        RunMethod(tagOwner, field, playPtn, situation, isBlockDeadCard);
}

void AIFiltersAndSelectTypeArgument::InitExpressions(std::string_view text) {
    AIFiltersArgument::InitExpressions(text);
    // The base call has already left this piece out of Filters, since NON_FILTER_FIRST_OFFSET
    // returns SELECT_TYPE_OFFSET here. If there are too few pieces, SelectType stays NONE.
    if (Count() > NON_FILTER_FIRST_OFFSET())
        SelectType = CreateSingleArgType(FromEnd(SELECT_TYPE_OFFSET()), LegalSelectTypes);
}
AICardList AIFiltersAndSelectTypeArgument::GetFilteredTargets(const AICardList& candidates, AIVirtualCard& tagOwner,
                                                              const PlayPtn& playPtn, AISituationInfo* situation,
                                                              bool isBlockDead) const {
    auto targets = AIFiltersArgument::GetFilteredTargets(candidates, tagOwner, playPtn, situation, isBlockDead);
    // Only the two explicit choices exclude the owner. With another select type, such as
    // ALL_SELECT, the owner stays among the targets if it passes the filters.
    if (SelectType == AIScriptTokenArgType::TARGET_SELECT || SelectType == AIScriptTokenArgType::SECOND_TARGET_SELECT) {
        // If the simulation has transformed the owner, the card to leave out is the one it was
        // before, so the comparison uses that card.
        auto const* before = tagOwner.BeforeTransformedCardForSimulation.Get();
        auto const& self = before ? *before : tagOwner;
        targets.Keep([&](const AIVirtualCard& card) { return !card.IsSameCard(self); });
    }
    return targets;
}
// Notes which earlier choice the filters refer to. The first filter that names a selected target
// decides, and later ones are ignored; without such a filter the field keeps its value. It reads
// Filters, so it must run after InitExpressions.
void AIFiltersAndSelectTypeArgument::SetUpReferenceSelectedTargetInfoSelectType() {
    for (auto const& filter : Filters) {
        bool const isFirst = filter.ArgumentType() == AIScriptTokenArgType::SELECTED_TARGET;
        if (!isFirst && filter.ArgumentType() != AIScriptTokenArgType::SECOND_SELECTED_TARGET) continue;
        ReferenceSelectedTargetType =
            isFirst ? AIScriptTokenArgType::TARGET_SELECT : AIScriptTokenArgType::SECOND_TARGET_SELECT;
        return;
    }
}

void AITriggerAndTargetFiltersTagBase::InitExpressions(std::string_view text) {
    AITagArgument::InitExpressions(text);
    // A text that doesn't open with a subject word leaves both sets empty, and GetTargets then
    // falls back to the owner.
    if (_exprList.empty() || !IsInitOfFilterSet(_exprList[0])) return;
    std::size_t second = 1;
    while (second < _exprList.size() && !IsInitOfFilterSet(_exprList[second])) ++second;
    // The second subject word is the border. With pieces subject, filter, subject, filter and
    // offset 0, second is 2: pieces 0 and 1 test the trigger, 2 and 3 the targets. With one
    // subject word, the whole set belongs to the trigger.
    if (second < _exprList.size()) {
        TriggerFilters = GetFilters(std::span(_exprList).first(second));
        TargetFilters = FiltersBefore(NON_FILTER_FIRST_OFFSET(), second);
    } else
        TriggerFilters = FiltersBefore(NON_FILTER_FIRST_OFFSET());
}
AICardList AITriggerAndTargetFiltersTagBase::GetCandidateRange(AIVirtualField& field) const {
    return field.CardListSet.BothClassAndInplayCards;
}
AICardList AITriggerAndTargetFiltersTagBase::GetFilteredTargets(const AICardList& candidates, AIVirtualCard& tagOwner,
                                                                const PlayPtn& playPtn, AISituationInfo* situation,
                                                                bool isBlockDead) const {
    return MultipleFiltering(candidates, TargetFilters, &tagOwner, playPtn, situation, isBlockDead);
}
AICardList AITriggerAndTargetFiltersTagBase::GetTargets(AIVirtualCard& tagOwner, AIVirtualField& field,
                                                        const PlayPtn& playPtn, AISituationInfo* situation) const {
    // The owner is returned as it is, without a filter or a check for being dead.
    if (TargetFilters.empty()) return {&tagOwner};
    return GetFilteredTargets(GetCandidateRange(field), tagOwner, playPtn, situation, true);
}
bool AITriggerAndTargetFiltersTagBase::CheckTriggerLegal(const AICardList& triggers, AIVirtualCard& tagOwner,
                                                         const PlayPtn& playPtn, AISituationInfo* situation,
                                                         bool isBlockDeadCard) const {
    // One matching card in the list is enough.
    return !MultipleFiltering(triggers, TriggerFilters, &tagOwner, playPtn, situation, isBlockDeadCard).Empty();
}
void AITriggerAndTargetFiltersTagBase::Execute(AIVirtualCard& tagOwner, AIVirtualField& field, const PlayPtn& playPtn,
                                               const AICardList& triggers, AISituationInfo* situation,
                                               bool isBlockDeadCard) const {
    if (CheckTriggerLegal(triggers, tagOwner, playPtn, situation, isBlockDeadCard))
        RunOnTargets(tagOwner, field, playPtn, situation);
}
bool AITriggerAndTargetFiltersTagBase::CheckTriggerLegal(AIVirtualCard& trigger, AIVirtualCard& tagOwner,
                                                         const PlayPtn& playPtn, AISituationInfo* situation) const {
    return CheckMatchTargetFiltering(trigger, nullptr, TriggerFilters, playPtn, &tagOwner, situation);
}
void AITriggerAndTargetFiltersTagBase::Execute(AIVirtualCard& tagOwner, AIVirtualField& field, const PlayPtn& playPtn,
                                               AIVirtualCard& trigger, AISituationInfo* situation) const {
    if (CheckTriggerLegal(trigger, tagOwner, playPtn, situation)) RunOnTargets(tagOwner, field, playPtn, situation);
}
void AITriggerAndTargetFiltersTagBase::RunOnTargets(AIVirtualCard& tagOwner, AIVirtualField& field,
                                                    const PlayPtn& playPtn, AISituationInfo* situation) const {
    auto const targets = GetTargets(tagOwner, field, playPtn, situation);
    // RunTagMethod can rely on getting at least one target.
    if (!targets.Empty()) RunTagMethod(targets, field, tagOwner, playPtn, situation);
}

// ---- values
static bool IsNumber(const AIPolishConvertedExpression& piece, int& value) {
    if (piece.TokenList.empty() || piece.TokenList[0].Type != AIScriptTokenType::NUMERIC) return false;
    value = ToInt(piece.TokenList[0].Value);
    return true;
}
void AIBonusArgumentWithIgnoreInBattle::InitExpressions(std::string_view text) {
    AITagArgument::InitExpressions(text);
    auto const word = GetFirstTokenArgType(FromEnd(1));
    // The optional last word moves the value by one place: it is at offset 1 without the word and
    // at offset 2 with it. Adding the bool to 1 gives that offset here and in the methods below.
    IsIgnoreInBattle = word == AIScriptTokenArgType::IGNORE_IN_BATTLE || word == AIScriptTokenArgType::IGNORE_IN_FUSION;
    FromEnd(1 + IsIgnoreInBattle);  // throws if the value is missing
}
float AIBonusArgumentWithIgnoreInBattle::GetBonusValue(AIVirtualCard* tagOwner, const PlayPtn& playPtn,
                                                       AISituationInfo* situation, bool useIgnoreInBattle) const {
    // The flag in the text takes effect only when the caller asks for it with useIgnoreInBattle.
    if (!tagOwner || (useIgnoreInBattle && IsIgnoreInBattle)) return 0;
    return ValueFromEnd(1 + IsIgnoreInBattle, tagOwner, playPtn, tagOwner->SelfField(), situation);
}
void AIBonusForOthers::InitExpressions(std::string_view text) {
    AIBonusArgumentWithIgnoreInBattle::InitExpressions(text);
    // Needs IsIgnoreInBattle from the base call. With 4 pieces ending in the word, the offset is 2
    // and pieces 0 and 1 are the filters.
    Filters = FiltersBefore(1 + IsIgnoreInBattle);
}
bool AIBonusForOthers::IsFor(AIVirtualCard& card, const AICardList* candidates, AIVirtualCard& tagOwner,
                             const PlayPtn& playPtn, AISituationInfo* situation) const {
    return CheckMatchTargetFiltering(card, candidates, Filters, playPtn, &tagOwner, situation);
}
void AIUseMinArgument::InitExpressions(std::string_view text) {
    AITagArgument::InitExpressions(text);
    // The piece must exist, or FromEnd throws; if it is anything other than USE_MIN, the flag is
    // false.
    IsUseMin = FromEnd(USE_MIN_INDEX_OFFSET()).IsCertainArgumentTypeExpress(AIScriptTokenArgType::USE_MIN);
}
void AIActivateCountTagArgument::InitExpressions(std::string_view text) {
    static constexpr AIScriptTokenArgType Sides[] = {AIScriptTokenArgType::ALLY, AIScriptTokenArgType::OPPONENT,
                                                     AIScriptTokenArgType::BOTH, AIScriptTokenArgType::NONE};
    AITagArgument::InitExpressions(text);
    // Without a number at the end, the side, owner id and index keep their defaults. With one, all
    // three pieces must be present, or FromEnd throws.
    if (!IsNumber(FromEnd(1), SkillIndex)) return;
    ResetSideType = CreateSingleArgType(FromEnd(3), Sides);
    // An owner piece that is not an id is stored as -1.
    SkillOwnerId = FromEnd(2).IsID() ? FromEnd(2).TokenList[0].ID : -1;
}
void AIFilteringActivateCountArgument::InitExpressions(std::string_view text) {
    AIActivateCountTagArgument::InitExpressions(text);
    // With 6 pieces, 0 and 1 are filters, 2 is the maximum per turn, and 3 to 5 are the ones the
    // base class reads.
    Filters = FiltersBefore(4);
    // This piece is required, as FromEnd throws without it. If it is not numeric, the maximum
    // stays -1.
    IsNumber(FromEnd(4), TurnMaxActivateCount);
}
}  // namespace battle::ai
