// Skills that end with a turn, or after a number of turns.
#include <algorithm>

#include "battle/skill/limits/preprocess.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {

// ---- after the skills at the start or end of a turn, if all extra conditions hold
struct SkillPreprocessSkillAfterStopBase : SkillPreprocessBase {
    int _callCount = 0, _turnEndCallCount = 0;
    bool _isTargetSelf, CountsTarget = false, CountsOther = false;
    Vec<ConditionJudge> _conditionFuncList;

    SkillPreprocessSkillAfterStopBase(SkillBase& skill, const PreprocessDeclaration& d) {
        auto const words = DisassemblySpecialString(d.ValueStr);
        _isTargetSelf = words[0] == "me";
        auto const names = [&](std::string_view name) {
            return std::ranges::any_of(words, [&](auto& word) { return word.find(name) != std::string::npos; });
        };
        bool const isBoth = names("me_or_op_turn_end_count"), isOther = names("op_turn_end_count");
        CountsOther = isBoth || isOther;
        CountsTarget = isBoth || (!isOther && names("turn_end_count"));
        for (auto const& word : words) {
            auto const judge = GetConditionJudgeFunc(skill, word == "me" ? "" : word);
            _conditionFuncList.Add(judge);
        }
    }
    bool IsRight(SkillBase&, const Happened&, PreprocessCheck) override { return true; }
    BattlePlayerBase& Target(SkillBase& skill) const { return _isTargetSelf ? skill.Self() : skill.Opponent(); }
    void TurnEnded(BattlePlayerBase& side, SkillProcessor&) { _turnEndCallCount += side.IsSelfTurn; }
    void Count(SkillBase& skill) {
        auto &target = Target(skill), &other = target.Opponent();
        if (CountsTarget) target.OnTurnEnd.Add<&SkillPreprocessSkillAfterStopBase::TurnEnded>(*this, target);
        if (CountsOther) other.OnTurnEnd.Add<&SkillPreprocessSkillAfterStopBase::TurnEnded>(*this, other);
    }
    // Counts one more turn. Does the skill end now?
    bool IsDue(SkillBase& skill) {
        ++_callCount;
        for (auto& judge : _conditionFuncList)
            if (!judge.Holds(skill.Self(), _callCount, _turnEndCallCount)) return false;
        auto &target = Target(skill), &other = target.Opponent();
        target.OnTurnEnd.Remove<&SkillPreprocessSkillAfterStopBase::TurnEnded>(*this, target);
        other.OnTurnEnd.Remove<&SkillPreprocessSkillAfterStopBase::TurnEnded>(*this, other);
        return true;
    }
    void Fields(StateHash& h) const override { h(_callCount, _turnEndCallCount, _conditionFuncList); }
};
struct SkillPreprocessTurnStartSkillAfterStop final : SkillPreprocessSkillAfterStopBase {
    using SkillPreprocessSkillAfterStopBase::SkillPreprocessSkillAfterStopBase;
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        Count(skill);
        Target(skill).OnTurnStartSkillAfter.Add<&SkillPreprocessTurnStartSkillAfterStop::Check>(*this, skill);
        return {};
    }
    Vfx Check(SkillBase& skill, SkillProcessor& queue) {
        if (!IsDue(skill)) return {};
        Target(skill).OnTurnStartSkillAfter.Remove<&SkillPreprocessTurnStartSkillAfterStop::Check>(*this, skill);
        return StopSkill(skill, &queue);
    }
};
// Known behaviour: with "me", the skill ends after the opponent's turn.
struct SkillPreprocessTurnEndSkillAfterStop final : SkillPreprocessSkillAfterStopBase {
    using SkillPreprocessSkillAfterStopBase::SkillPreprocessSkillAfterStopBase;
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        Count(skill);
        Target(skill).Opponent().OnTurnEndSkillAfter.Add<&SkillPreprocessTurnEndSkillAfterStop::Check>(*this, skill);
        return {};
    }
    Vfx Check(SkillBase& skill, SkillProcessor& queue) {
        auto& other = Target(skill).Opponent();
        if (!other.IsSelfTurn || !IsDue(skill)) return {};
        other.OnTurnEndSkillAfter.Remove<&SkillPreprocessTurnEndSkillAfterStop::Check>(*this, skill);
        return StopSkill(skill, &queue);
    }
};

// ---- at the start or end of a turn
struct TurnStop : SkillPreprocessBase {
    int _callCount = 0;
    bool _isTargetSelf;
    ConditionJudge _conditionFunc;
    TurnStop(SkillBase& skill, const PreprocessDeclaration& d) {
        auto const words = DisassemblySpecialString(d.ValueStr);
        _isTargetSelf = words[0] == "me";
        _conditionFunc = GetConditionJudgeFunc(skill, words.size() > 1 ? words[1] : "");
    }
    bool IsRight(SkillBase&, const Happened&, PreprocessCheck) override { return true; }
    BattlePlayerBase& Target(SkillBase& skill) const { return _isTargetSelf ? skill.Self() : skill.Opponent(); }
    bool IsDue(SkillBase& skill) { return _conditionFunc.Holds(skill.Self(), ++_callCount, 0); }
    void Fields(StateHash& h) const override { h(_callCount, _isTargetSelf, _conditionFunc); }
};
struct SkillPreprocessTurnStartStop final : TurnStop {
    using TurnStop::TurnStop;
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        Target(skill).OnTurnStartBeforeDraw.Add<&SkillPreprocessTurnStartStop::TurnStarts>(*this, skill);
        return {};
    }
    Vfx TurnStarts(SkillBase& skill, SkillProcessor& queue) {
        if (!IsDue(skill)) return {};
        Target(skill).OnTurnStartBeforeDraw.Remove<&SkillPreprocessTurnStartStop::TurnStarts>(*this, skill);
        return StopSkill(skill, &queue);
    }
};
template <bool IsRemoved>
struct TurnEndStop final : TurnStop {
    using TurnStop::TurnStop;
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        Target(skill).OnTurnEnd.template Add<&TurnEndStop::TurnEnds>(*this, skill);
        return {};
    }
    Vfx TurnEnds(SkillBase& skill, SkillProcessor& queue) {
        if (!IsDue(skill)) return {};
        Target(skill).OnTurnEnd.template Remove<&TurnEndStop::TurnEnds>(*this, skill);
        Parallel all = StopSkill(skill, &queue);
        if (IsRemoved) all.Add(RemoveSkillFromCard(skill));
        return all;
    }
};
using SkillPreprocessTurnEndStop = TurnEndStop<false>;
using SkillPreprocessTurnEndStopAndRemove = TurnEndStop<true>;

struct SkillPreprocessTurnEndRemove final : SkillPreprocessMark {
    bool _isTargetSelf;
    SkillPreprocessTurnEndRemove(SkillBase& skill, const PreprocessDeclaration& d)
        : SkillPreprocessMark(skill, d), _isTargetSelf(d.ValueStr == "me") {}
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        (_isTargetSelf ? skill.Self() : skill.Opponent())
            .OnTurnEnd.Once<&SkillPreprocessTurnEndRemove::TurnEnds>(*this, skill);
        return {};
    }
    Vfx TurnEnds(SkillBase& skill, SkillProcessor&) {
        auto shown = skill.RemoveAfter();
        Parallel all = std::move(shown.loading);
        all.Add(std::move(shown.main));
        all.Add(RemoveSkillFromCard(skill));
        return all;
    }
};

// ---- "3:1" counts down from 3 and takes effect at 1
struct SkillPreprocessPeriodBase : SkillPreprocessBase {
    int _effectiveRange = 0, _defPeriodCount = 0, PeriodCount = 0;
    SkillPreprocessPeriodBase(SkillBase& skill, const PreprocessDeclaration& d) {
        auto const parts = Split(d.ValueStr, ':');
        PeriodCount = _defPeriodCount = NumberOf(skill, parts[0]);
        _effectiveRange = parts.size() > 1 ? NumberOf(skill, parts[1]) : 0;
    }
    bool IsRight(SkillBase&, const Happened&, PreprocessCheck) override { return true; }
    void ReducePeriodCount() {
        if (PeriodCount >= 0) --PeriodCount;
    }
    void ResetPeriodCount() { PeriodCount = _defPeriodCount; }
    Vfx StopWhenDue(SkillBase& skill, SkillProcessor& queue) {
        return _effectiveRange == PeriodCount ? StopSkill(skill, &queue) : Vfx();
    }
    void Fields(StateHash& h) const override { h(_effectiveRange, _defPeriodCount, PeriodCount); }
};
struct SkillPreprocessInPlayPeriodOfTime final : SkillPreprocessPeriodBase {
    SkillPreprocessInPlayPeriodOfTime(SkillBase& skill, const PreprocessDeclaration& d)
        : SkillPreprocessPeriodBase(skill, d) {
        skill.OwnerCard->OnTurnStart.Add<&SkillPreprocessInPlayPeriodOfTime::ReducePeriodCount>(*this);
        skill.OwnerCard->OnRemoveFromInPlayAfterOneTime.Once<&SkillPreprocessInPlayPeriodOfTime::Left>(*this);
    }
    bool IsRight(SkillBase&, const Happened&, PreprocessCheck) override { return _effectiveRange == PeriodCount; }
    void Left(bool, SkillProcessor*) { ResetPeriodCount(); }
};
struct SkillPreprocessTurnEndPeriodOfStopTime final : SkillPreprocessPeriodBase {
    using SkillPreprocessPeriodBase::SkillPreprocessPeriodBase;
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        auto& side = skill.Self();
        side.OnTurnStartBeforeDraw.Remove<&SkillPreprocessTurnEndPeriodOfStopTime::TurnStartFunction>(*this);
        side.OnTurnStartBeforeDraw.Add<&SkillPreprocessTurnEndPeriodOfStopTime::TurnStartFunction>(*this);
        side.OnTurnEnd.Remove<&SkillPreprocessTurnEndPeriodOfStopTime::TurnEndFunction>(*this, skill);
        side.OnTurnEnd.Add<&SkillPreprocessTurnEndPeriodOfStopTime::TurnEndFunction>(*this, skill);
        return {};
    }
    void TurnStartFunction(SkillProcessor&) { ReducePeriodCount(); }
    Vfx TurnEndFunction(SkillBase& skill, SkillProcessor& queue) { return StopWhenDue(skill, queue); }
};
struct SkillPreprocessTurnStartSkillAfterPeriodOfStopTime final : SkillPreprocessPeriodBase {
    using SkillPreprocessPeriodBase::SkillPreprocessPeriodBase;
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        auto& side = skill.Self();
        side.OnTurnEnd.Add<&SkillPreprocessTurnStartSkillAfterPeriodOfStopTime::TurnEnds>(*this);
        side.OnTurnStartSkillAfter.Add<&SkillPreprocessTurnStartSkillAfterPeriodOfStopTime::Check>(*this, skill);
        skill.OwnerCard->OnRemoveFromInPlayAfterOneTime.Once<&SkillPreprocessTurnStartSkillAfterPeriodOfStopTime::Left>(
            *this, skill);
        return {};
    }
    void TurnEnds(SkillProcessor&) { ReducePeriodCount(); }
    Vfx Check(SkillBase& skill, SkillProcessor& queue) { return StopWhenDue(skill, queue); }
    Vfx Left(SkillBase& skill, bool, SkillProcessor* queue) {
        ResetPeriodCount();
        return StopSkill(skill, queue);
    }
};
}  // namespace

std::span<const PreprocessRow> TurnPreprocesses() {
    using enum ContentKeyword;
    static constexpr PreprocessRow rows[] = {
        {turn_start_skill_after_stop, MakePreprocess<SkillPreprocessTurnStartSkillAfterStop>},
        {turn_end_skill_after_stop, MakePreprocess<SkillPreprocessTurnEndSkillAfterStop>},
        {turn_start_stop, MakePreprocess<SkillPreprocessTurnStartStop>},
        {turn_end_stop, MakePreprocess<SkillPreprocessTurnEndStop>},
        {turn_end_stop_and_remove, MakePreprocess<SkillPreprocessTurnEndStopAndRemove>},
        {turn_end_remove, MakePreprocess<SkillPreprocessTurnEndRemove>},
        {inplay_period_of_time, MakePreprocess<SkillPreprocessInPlayPeriodOfTime>},
        {turn_end_period_of_stop_time, MakePreprocess<SkillPreprocessTurnEndPeriodOfStopTime>},
        {turn_start_skill_after_period_of_stop_time,
         MakePreprocess<SkillPreprocessTurnStartSkillAfterPeriodOfStopTime>},
    };
    return rows;
}
}  // namespace battle
