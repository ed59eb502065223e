/*
 * Links the skills of an online battle to the server's message. A callback reads a skill's
 * declaration together with the received lists and turns both into marks, which say whether a
 * result comes from the message or from the rules. Two event handlers use these marks while a
 * skill runs. Before processing, a received call count can replace the declared one. At the start,
 * random numbers are drawn for hidden targets, and received option values go into the skill's
 * ReplaceIntData. ReceiveSkillConditionCheck is the mark that admits a skill to either
 * replacement.
 */
#include "battle/online/questions/skill_marks.h"

#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/online/online_battle.h"
#include "battle/online/questions/skill_wording.h"
#include "battle/rule_types.h"
#include "battle/skill/text/skill_description.h"

namespace battle {
namespace {
using Mark = NetworkExecutionInfoCreator::Mark;
using enum ContentKeyword;

// ---- burial rites: the message shows whether one was performed
std::optional<bool> JudgeReceiveBurialRiteSkillPlayOrNotPlay(const SkillBase& skill, const ReceiveData& received) {
    // There are three answers. Empty means that no burial_rite checker applies, so no mark follows
    // from it. Otherwise the result says whether the skill runs: with Flag true it runs if a rite
    // was performed, with Flag false if none was.
    auto const& checkers = skill.Declaration().ConditionFilterCollection.ConditionCheckerFilterList;
    auto const rite = std::ranges::find_if(checkers, [](auto& checker) { return checker.Is(burial_rite); });
    if (rite == checkers.end() || !IsHaveBurialRiteJudgeBothFlag(*skill.OwnerCard)) return {};
    auto const& skills = skill.OwnerCard->Skills();
    bool const isPerformed = std::ranges::any_of(received.validateSkillIndexList, [&](int index) {
        auto const* const valid = skills.Find([&](const SkillBase& other) {
            return !IsKind(other, SkillKeyword::none) && NetworkExecutionInfoCreator::GetSkillIndex(other) == index;
        });
        // An index that fits no skill of this card leaves valid null and counts as no rite. A
        // skill that refers back to a rite directly before it counts as a rite here.
        return valid && IsBurialRite(*valid, false);
    });
    return isPerformed == rite->Flag;
}
// If another skill found no target in the hidden hand, this skill's condition on that hand is false, too.
bool OpponentPlayerIncludedValidateSkillToNotPlay(const SkillBase& skill, const ReceiveData& received) {
    if (IsValidateCard(skill)) return false;
    // One missing index is enough, even if other skills of this kind on the card are listed.
    bool const isLeftOut = skill.OwnerCard->Skills().Any([&](const SkillBase& other) {
        return IsValidateCard(other) &&
               !std::ranges::count(received.validateSkillIndexList, NetworkExecutionInfoCreator::GetSkillIndex(other));
    });
    return isLeftOut &&
           std::ranges::any_of(skill.Declaration().ConditionFilterCollection.VariableCompareFilter,
                               [](auto& compare) { return !FindSegment(compare.Text, {"hand_other_self"}).empty(); });
}

// ---- which results come from the server
class SkillMarks {
public:
    SkillMarks(OnlineBattle& online, const SkillBase& skill)
        : execution_(online.Execution), skill_(skill), isOpponents_(!skill.OwnerCard->IsPlayer()) {}
    void Set() {
        if (IsKind(skill_, SkillKeyword::none) && !skill_.IsBurialRite()) return;
        // This mark and the next are set before the early return below, so the opponent's
        // open-hand skills and filtered cost changes can still get them.
        if (isOpponents_ && !IsBurialRite(skill_, false) && IsValidateCard(skill_) &&
            IsSetValidateConditionCheckSkill(skill_))
            Add(Mark::ValidateSkillCheck);
        if (isOpponents_ && IsPreprocessConditionCheck(skill_)) Add(Mark::ReceiveSkillConditionCheck);
        if (!IsPrivateTargetSkill(skill_) || IsOpenMyHandSkill(skill_) || IsNotSettingUnapproved(skill_)) return;
        // A skill that hits every hidden card matching a filter needs no choice from the message,
        // so the marks for selected cards, conditions and burial rites are left out.
        if (IsFilterCard(skill_)) return SetFilter();
        // A rite is recognised by the target chosen for it, so it gets its own mark here in place
        // of UnapprovedSkill.
        if (IsValidateCard(skill_))
            Add(IsBurialRite(skill_, false) ? Mark::NotCheckBuriaRiteCondition : Mark::UnapprovedSkill);
        if (IsNeedUnapprovedListSkill(skill_) && !IsOnOwnHand()) Add(Mark::UnapprovedSkill);
        if (IsSkillConditionCheck(skill_)) Add(Mark::ReceiveSkillConditionCheck);
        auto const& select = skill_.Declaration().ApplyFilterCollection.ApplySelectFilter;
        if (select && select->Is(select_count)) Add(Mark::CheckOppoActionData);
        if (isOpponents_) SetByMessage();
    }

private:
    void Add(Mark mark) { execution_.Set(skill_, mark); }
    // This client knows its own hand better than the sender does.
    bool IsOnOwnHand() const {
        // BattlePlayerFilter is seen from the skill's owner. For an opponent's skill, Opponent
        // therefore means this client's side.
        auto const& apply = skill_.Declaration().ApplyFilterCollection;
        return isOpponents_ && apply.BattlePlayerFilter == BattlePlayerFilter::Opponent && apply.TargetFilter.Is(hand);
    }
    void SetFilter() {
        if (isOpponents_ && IsHandAllSelect(skill_))
            Add(Mark::AllHandCardTarget);
        else if (isOpponents_ && IsDeckAllSelect(skill_))
            Add(Mark::AllDeckCardTarget);
        // This comes on top of a mark for the whole hand or deck and doesn't replace it.
        if (IsFilterCardUnapproved(skill_)) Add(Mark::UnapprovedSkill);
    }
    void SetByMessage() {
        auto const& received = execution_.receiveData;
        auto const isRitePlayed = JudgeReceiveBurialRiteSkillPlayOrNotPlay(skill_, received);
        if (isRitePlayed == true) Add(Mark::PlaySkill);
        if (isRitePlayed == false || OpponentPlayerIncludedValidateSkillToNotPlay(skill_, received))
            Add(Mark::NotPlaySkill);
    }
    NetworkExecutionInfoCreator& execution_;
    const SkillBase& skill_;
    bool isOpponents_;
};

// ---- numbers that depend on hidden cards
ContentKeyword GetReplaceOption(const SkillBase& skill, int optionIndex) {
    auto const& options = skill.Declaration().Options;
    // The result none tells ReplaceSkillOption to drop the received number, because the skill has
    // no such option to put it in.
    auto const ifThere = [&](ContentKeyword word) { return options.HasInfoByName(word) ? word : none; };
    switch (skill.Declaration().Keyword) {
        case SkillKeyword::damage:
            return damage;
        case SkillKeyword::heal:
            return healing;
        case SkillKeyword::summon_token:
            return repeat_count;
        case SkillKeyword::cost_change:
            return ifThere(add);
        case SkillKeyword::pp_modifier:
            return ifThere(add_pp);
        case SkillKeyword::powerup:
        case SkillKeyword::power_modifier: {
            bool const hasBoth = options.HasInfoByName(add_offense) && options.HasInfoByName(add_life);
            // With both options, results alternate: index 0 is the offense, index 1 the life. With
            // only one option, each result belongs to that one.
            if (hasBoth) return optionIndex % 2 ? add_life : add_offense;
            return ifThere(add_offense) == none ? ifThere(add_life) : add_offense;
        }
        default:
            return none;
    }
}
// For "2*{me.hand.spell.count}" or "{…}/2": the opponent's client only sends the value in braces.
int CalcReplaced(std::string_view option, int count) {
    // For "2*{…}" a received 3 becomes 6. If the text before the sign isn't a number, the count
    // stays as it is.
    if (auto const at = option.find('*'); at != option.npos && at > 0)
        if (auto const times = ParseInt32(option.substr(0, at))) count *= *times;
    // Integer division drops the rest: for "{…}/2" a received 7 becomes 3. A divisor of 0 gives 0
    // and so avoids a division by zero.
    if (auto const at = option.find('/'); at != option.npos && at > 0)
        if (auto const parts = ParseInt32(option.substr(at + 1))) count = *parts ? count / *parts : 0;
    return count;
}
template <class Do>
void ForEachResult(OnlineBattle& online, const SkillBase& skill, Do&& act) {
    auto const& execution = online.Execution;
    // One run of a skill can send several results with consecutive movement numbers. With 2 per
    // run, numbers 4 and 5 both give 4/2 = 5/2 = 2 and belong to the run with movement 2.
    // GetMovementCount can return 0, hence the check before dividing.
    int const movements = GetMovementCount(skill);
    for (auto const& found : execution.receiveData.SkillConditionCheckList)
        if (found.Index == skill.OwnerCard->Index &&
            found.publishedActiveSkillCount == execution.GetPublishSkillCount(skill) &&
            (movements ? found.skillMovementNum / movements : 0) == execution.GetSkillMovementNum(skill))
            act(found);
}
void ReplaceSkillCallCount(OnlineBattle& online, SkillBase& skill) {
    if (skill.Declaration().CallCount.IsConstant()) return;
    ForEachResult(online, skill, [&](const CardDataModel& found) {
        // A value of -1 means that the result has no call count. The test for Empty keeps the
        // first count found and leaves an earlier replacement alone.
        if (found.SkillCallCount != -1 && skill.ReplaceIntData.Empty())
            skill.ReplaceIntData.Add() = {count, found.SkillCallCount};
    });
}
void ReplaceSkillOption(OnlineBattle& online, SkillBase& skill) {
    if (IsContainPreprocessLoadOrLastTarget(skill)) return;
    int optionIndex = 0;
    ForEachResult(online, skill, [&](const CardDataModel& found) {
        // The index advances for every result, even if its value isn't used, because the position
        // alone tells offense from life.
        auto const word = GetReplaceOption(skill, optionIndex++);
        // SkillValueParameter is only the fallback when the count is -1. A count of 0 is a real
        // value and is still stored.
        auto const value = found.SkillValueCount != -1 ? found.SkillValueCount : found.SkillValueParameter;
        if (word != none && value)
            skill.ReplaceIntData.Add() = {word, CalcReplaced(skill.Declaration().Options.GetOption(word), *value)};
    });
}

// The opponent's client used one random number for each card that it found, so this client must use as many.
void AdvanceRandom(OnlineBattle& online, const SkillBase& skill, const CardList& found) {
    auto& drawn = online.Execution.DrawnForPeer;
    // Cleared before the early return, so that a skill without random hidden targets never sees
    // the numbers of the skill before it.
    drawn.clear();
    if (!online.Execution.IsUnapprovedSkill(skill) || !IsSkillRandom(skill)) return;
    for (int i = 0; i < found.Count(); ++i) drawn.push_back(online.GetBattle().StableRandomDouble());
}
}  // namespace

void FollowForSkills(OnlineBattle& online) {
    auto& events = online.GetBattle().context->events;
    // The callbacks keep a reference to online, so it must live as long as they can be called.
    online.Execution.SetUpSkill = [&online](const SkillBase& skill) { SkillMarks(online, skill).Set(); };
    auto const isReported = [&online](const SkillBase& skill) {
        return online.Execution.Has(skill, Mark::ReceiveSkillConditionCheck);
    };
    // The handlers copy isReported, since it is a local of this function and they run after it has
    // returned. The test for skill_drew_card splits the work: such a skill gets its call count
    // before processing, any other gets its option values at its start.
    events.skill.OnBeforeProcess.On([=, &online](SkillBase& skill) {
        if (isReported(skill) && DoesSkillCallCountUseSkillDrewCard(skill)) ReplaceSkillCallCount(online, skill);
    });
    events.skill.OnSkillStart.On([=, &online](SkillBase& skill, const CardList& targets, Happened&) {
        AdvanceRandom(online, skill, targets);
        if (isReported(skill) && !DoesSkillCallCountUseSkillDrewCard(skill)) ReplaceSkillOption(online, skill);
    });
}
}  // namespace battle
