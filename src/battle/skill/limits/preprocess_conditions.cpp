// Conditions that are checked right before a skill runs, and values that earlier skills stored on its card.
#include <algorithm>

#include "battle/skill/limits/preprocess.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {

// Doesn't trigger the skill, but can still prevent it from running. A lasting skill stops only when this condition is
// false.
struct SkillPreprocessConditionCheck final : SkillPreprocessBase {
    const PreprocessDeclaration* _declaration;
    SkillPreprocessConditionCheck(SkillBase&, const PreprocessDeclaration& d) : _declaration(&d) {}
    bool IsRight(SkillBase& skill, const Happened& event, PreprocessCheck check) override {
        auto const decided = skill.GetBattle().context->Execution().CheckPreprocessCondition(skill, *_declaration,
                                                                                             check.PreexecutionCheck);
        bool holds = decided.value_or(true);
        if (check.PreexecutionCheck && !decided) {
            RunningSkill const running(skill, event);
            running.call.SetupOptionValue();
            holds = std::ranges::all_of(_declaration->Comparisons,
                                        [&](auto& compare) { return compare.Filtering(running.call); });
        }
        return holds != check.isRegidentStop;
    }
};

// Uses the first limit that allows the skill to run.
struct SkillPreprocessAnyCondition final : SkillPreprocessBase {
    Vec<Link<SkillPreprocessBase>> _preprocessList;
    SkillPreprocessAnyCondition(SkillBase& skill, const PreprocessDeclaration& d) {
        for (auto const& inner : d.Inner)
            if (auto* made = CreatePreprocess(skill, inner)) _preprocessList.Add(*made);
    }
    SkillPreprocessBase* GetRightPreprocess(SkillBase& skill, const Happened& event) const {
        for (auto& preprocess : _preprocessList)
            if (preprocess.IsRight(skill, event)) return &preprocess;
        return nullptr;
    }
    bool IsRight(SkillBase& skill, const Happened& event, PreprocessCheck) override {
        return GetRightPreprocess(skill, event);
    }
    Vfx Start(SkillBase& skill, SkillProcessor& queue, SkillConditionCheckerOption& event) override {
        auto* right = GetRightPreprocess(skill, event);
        return right ? right->Start(skill, queue, event) : Vfx();
    }
    void Fields(StateHash& h) const override { h(_preprocessList); }
};

template <bool (*Holds)(SkillBase&, const Happened&, const PreprocessDeclaration&, bool isRunning)>
struct Asks final : SkillPreprocessBase {
    const PreprocessDeclaration* _declaration;
    Asks(SkillBase&, const PreprocessDeclaration& d) : _declaration(&d) {}
    bool IsRight(SkillBase& skill, const Happened& event, PreprocessCheck check) override {
        return Holds(skill, event, *_declaration, check.PreexecutionCheck);
    }
};
const SkillMemory& Memory(const SkillBase& skill) { return skill.OwnerCard->SkillApplyInformation.Memory(); }

bool ReferencePrevious(SkillBase&, const Happened& event, const PreprocessDeclaration&, bool) {
    return event.IsRefPrev;
}
bool RandomArrayIndex(SkillBase& skill, const Happened&, const PreprocessDeclaration& d, bool) {
    auto const& memory = Memory(skill);
    auto const& array = memory.SkillRandomArray;
    bool isAny = false;
    for (int const index : d.Numbers) {
        if (unsigned(index) >= unsigned(array.Count())) return false;
        isAny |= array[index] > 0;
    }
    return memory.HasSkillRandomArray && isAny;
}
bool RandomCount(SkillBase& skill, const Happened&, const PreprocessDeclaration& d, bool) {
    return Memory(skill).SkillRandomCount == d.Number;
}
bool HoldsGenericValue(SkillBase& skill, const Happened&, const PreprocessDeclaration& d, bool) {
    auto const& memory = Memory(skill);
    if (!memory.HasSkillGenericValueArray || memory.SkillGenericValueArray.Empty()) return false;
    int const first = memory.SkillGenericValueArray[0];
    if (d.Operator == ">=") return first >= d.Number;
    if (d.Operator == ">") return first > d.Number;
    if (d.Operator == "<") return first < d.Number;
    if (d.Operator == "<=") return first <= d.Number;
    return (first == d.Number) != (d.Operator == "!=");
}
bool DontActivate(SkillBase& skill, const Happened& event, const PreprocessDeclaration& d, bool) {
    return d.ValueStr != "getoff" || !event.GetOffCards.Has(*skill.OwnerCard);
}
bool IsActivateSummonCard(SkillBase& skill, const Happened&, const PreprocessDeclaration& d, bool isRunning) {
    auto const& side = skill.Self();
    bool const isBanned = side.Class().SkillApplyInformation.AnyInfo<CantSummonInfo>(
        Ability::CantSummon, [](const CantSummonInfo& info) { return info.DeckSelf; });
    bool const hasRoom = side.InPlayCards().Count() < BattlePlayerBase::MAX_NUM_IN_PLAY_CARDS;
    return ((hasRoom || !isRunning) && !isBanned) == (d.ValueStr == "true");
}
using SkillPreprocessReferencePrevious = Asks<ReferencePrevious>;
using SkillPreprocessRandomArrayIndex = Asks<RandomArrayIndex>;
using SkillPreprocessRandomCount = Asks<RandomCount>;
using SkillPreprocessFixedGenericValue = Asks<HoldsGenericValue>;
using SkillPreprocessDontActivate = Asks<DontActivate>;
using SkillPreprocessDontSelectStart = SkillPreprocessMark;  // lets the player cast a spell without choosing a target
using SkillPreprocessIsActivateSummonCard = Asks<IsActivateSummonCard>;
}  // namespace

std::span<const PreprocessRow> ConditionPreprocesses() {
    using enum ContentKeyword;
    static constexpr PreprocessRow rows[] = {
        {preprocess_condition, MakePreprocess<SkillPreprocessConditionCheck>},
        {any_condition, MakePreprocess<SkillPreprocessAnyCondition>},
        {_ref_prev, MakePreprocess<SkillPreprocessReferencePrevious>},
        {only_random_index, MakePreprocess<SkillPreprocessRandomArrayIndex>},
        {skill_random_count, MakePreprocess<SkillPreprocessRandomCount>},
        {fixed_generic_value, MakePreprocess<SkillPreprocessFixedGenericValue>},
        {fixed_generic_value_initial, MakePreprocess<SkillPreprocessFixedGenericValue>},
        {dont_activate, MakePreprocess<SkillPreprocessDontActivate>},
        {dont_select_start, MakePreprocess<SkillPreprocessDontSelectStart>},
        {is_activate_summon_card, MakePreprocess<SkillPreprocessIsActivateSummonCard>},
    };
    return rows;
}
}  // namespace battle
