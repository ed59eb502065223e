// Abilities, given and lost skills, counters, points and costs.
#include "battle/log/battle_log_manager.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"

namespace battle {
constexpr int SOLOMON_ID = 112341030;  // both players know by how much it changes the opponent's hand

static CardList ToldOf(const SkillBase& skill, CardList cards) {  // removes cards whose own text already says so
    cards.Keep([&](const BattleCardBase& card) { return skill.IsAddLogIfResident(card, false); });
    return cards;
}
// The gain types that forbid something are marked as a minus, though their line has the type Gain
// like the others. Hidden cards are removed first, then those that ToldOf drops.
void BattleLogManager::AddLogSkillGain(const CardList& cards, const Skill& skill, SkillGainType type, int) {
    bool const isMinus = type == SkillGainType::CantPlayUnit || type == SkillGainType::CantActivateFanfare;
    AddOnAll(ToldOf(skill, Known(cards)), LogType::Gain, skill, {.isMinus = isMinus});
}
// The kind of ban is not used: a ban on attacking leaders and a full ban give the same type of
// line.
void BattleLogManager::AddLogSkillCantAttack(const CardList& cards, const Skill& skill, CantAttackType) {
    AddOnAll(ToldOf(skill, Known(cards)), LogType::CantAttack, skill, {.isMinus = true});
}
void BattleLogManager::AddTokenDrawModifier(const CardList& cards, const Skill& skill) {
    AddOnAll(ToldOf(skill, Known(cards)), LogType::Gain, skill, {.isCalled = false});
}
// Of the two skills only the second is used, for the timing as well as for the line. Both have the
// same type, so the compiler does not notice if a caller swaps them.
void BattleLogManager::AddLogSkillAttachSkill(const Card& card, const Skill&, const Skill& skill, bool) {
    if (IsHidden(card)) return;
    AddLogSkillTiming(skill);
    Add(card, LogType::AttachSkill, skill);
}
void BattleLogManager::AddLogSkillAttackCountRecovery(const CardList& cards, const Skill& skill) {
    AddOnAll(Known(cards), LogType::AttackCountRecovery, skill, {});
}
void BattleLogManager::AddLogSkillRandomArray(const CardList& cards, const std::vector<int>& values,
                                              const Skill& skill) {
    // Filtered before the timing call, so that a list with only hidden cards does not leave a
    // heading without lines.
    auto const known = Known(cards);
    if (known.Empty()) return;
    AddLogSkillTiming(skill);
    // The values are stored on the line as well as in its text, since the text is empty unless
    // there are two or three of them. Add can return null, and then there is no line to store them
    // on.
    for (auto& card : known)
        if (auto* line = Add(card, LogType::RandomArray, nullptr, {.text = Texts.BuildTextRandomArray(values)}))
            line->RandomArray = values;
}
void BattleLogManager::AddLogSkillShortageDeckWin(const CardList& cards, const Skill& skill) {
    AddOnAll(Known(cards), LogType::ShortageDeckWin, skill, {});
}
void BattleLogManager::AddLogSkillForceBerserk(const Card& leader, const Skill& skill) {
    AddLogSkillTiming(skill);
    Add(leader, LogType::BerserkBySkill, skill);
}
void BattleLogManager::AddLogLose(const CardList& cards, const Skill& skill) {
    AddOnAll(Known(cards), LogType::Lose, skill, {});
}
// A copied skill that does not remain is marked as a minus.
void BattleLogManager::AddLogCopiedSkill(const Card& card, const Skill& skill, bool isRemain) {
    if (IsHidden(card)) return;
    AddLogSkillTiming(skill);
    Add(card, LogType::CopiedSkill, skill, {.isMinus = !isRemain});
}

// ---- counters and points. Further changes in the same group are added to the first line.
void BattleLogManager::AddCount(int change, LogType type, const Card& card, const Skill& skill, const char* zeroSign) {
    // Must come before the timing call, or a hidden card would leave a heading that gives it away.
    if (IsHidden(card)) return;
    AddLogSkillTiming(skill);
    // A change of +1 and then +2 to the same card and type leaves one line with "+3". The zero
    // sign is only needed here, for changes that cancel each other out.
    if (auto* line = GetSameTypeLogItem(card, type)) return line->AddUpRightValue(change, zeroSign);
    // A new line for UsePp shows the bare amount, such as "2", where the other types show "+2".
    // The change is passed both as text and as a number.
    Add(card, type, skill,
        {.isMinus = type == LogType::DepriveWhiteRitualStack,
         .value = type == LogType::UsePp ? std::to_string(change) : Signed(change),
         .number = change});
}
// Without a change there is no line and no timing. The count is shown on the leader of the skill's
// side.
void BattleLogManager::AddLogSkillChangeCemetery(int change, const Skill& skill) {
    if (change) AddCount(change, LogType::ChangeCemetery, skill.Self().Class(), skill);
}
void BattleLogManager::AddLogSkillChangeChantCount(int change, const Card& card, const Skill& skill) {
    if (change) AddCount(change, LogType::ChantCount, card, skill);
}
void BattleLogManager::AddLogSkillChangePP(const Card& leader, int change, bool isTotal, const Skill& skill) {
    if (change) AddCount(change, isTotal ? LogType::PPMax : LogType::PP, leader, skill);
}
// The amount is not used, so the line tells that the points changed but not by how much.
void BattleLogManager::AddLogSkillSetEP(int, const Card& leader, const Skill& skill) {
    AddLogSkillTiming(skill);
    Add(leader, LogType::EP, skill);
}
// Has no test for 0, unlike most functions around it: a use of 0 points is written as "0".
void BattleLogManager::AddLogSkillUsePp(const Skill& skill, const Card& card, int change) {
    AddCount(change, LogType::UsePp, card, skill);
}
// If gains and losses add up to 0, the line reads "+0" here and "-0" in the function below, so it
// still shows which kind of change it stands for.
void BattleLogManager::AddLogGiveWhiteRitualStack(int change, const Card& card, const Skill& skill) {
    if (change) AddCount(change, LogType::GiveWhiteRitualStack, card, skill, "+");
}
void BattleLogManager::AddLogDepriveWhiteRitualStack(int change, const Card& card, const Skill& skill) {
    if (change) AddCount(change, LogType::DepriveWhiteRitualStack, card, skill, "-");
}
// A count of 0 is written too, as "0".
void BattleLogManager::AddLogSkillChangePlayCount(const Card& leader, int count, const Skill& skill) {
    AddCount(count, LogType::ChangePlayCount, leader, skill);
}

// ---- class, tribe and cost
void BattleLogManager::AddLogSkillChangeClan(const CardList& cards, int, const Skill& skill) {
    // AddOnAll is the second choice: it only runs if AddForOpponentHand returns false, or the
    // change would be told twice. The new class itself is not written.
    if (!AddForOpponentHand(LogType::ChangeClan, skill, {})) AddOnAll(Known(cards), LogType::ChangeClan, skill, {});
}
// One target filter for the deck is enough, even if the skill has others.
static bool IsForDeck(const SkillBase& skill) {
    return AnyTargetFilter(skill.Declaration(), [](auto& filter) { return filter.Is(ContentKeyword::deck); });
}
void BattleLogManager::AddLogSkillChangeTribe(const CardList& cards, const std::vector<int>&, const Skill& skill) {
    // Known behaviour: for a deck, it has the line of a changed cost.
    if (IsForDeck(skill)) return AddOnAll({&skill.Self().Class()}, LogType::SetCost, skill, {});
    if (!AddForOpponentHand(LogType::ChangeTribe, skill, {})) AddOnAll(Known(cards), LogType::ChangeTribe, skill, {});
}
// A cost of 0 reads "-0"; other values have their usual sign, such as "+1" or "-2".
static std::string CostText(int cost) { return cost ? Signed(cost) : "-0"; }
// The first case that fits decides: a deck gets one line on the leader without a number, the
// opponent's hand gets one line on the enemy leader, and other cards get a line each. In that last
// case, differences needs an entry for each card, in the order of cards, if a cost is set and the
// cards are not shown openly.
void BattleLogManager::AddLogCostChange(const CardList& cards, const Skill& skill, int cost, bool isSetCost,
                                        const std::vector<int>& differences) {
    if (IsForDeck(skill)) return AddOnAll({&skill.Self().Class()}, LogType::SetCost, skill, {});
    if (!isAdminWatch_ && skill.IsTargetInOpponentHand()) {
        bool const isForDrawn =
            skill.Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::skill_drew_card);
        // A skill for drawn cards that drew none has changed nothing, so it must not write a line
        // about the opponent's hand. For other skills an empty list does not stop the line.
        if (IsHidden(*skill.OwnerCard) || (isForDrawn && cards.Empty())) return;
        AddLogSkillTiming(skill);
        // Only for this card is the number written. For others the line has an empty value and the
        // type SetCost, so it tells that costs changed but not by how much.
        bool const isKnown = skill.OwnerCard->BaseCardId() == SOLOMON_ID;
        Add(skill.GetBattle().BattleEnemy->Class(), isKnown ? LogType::AddCost : LogType::SetCost, skill,
            {.value = isKnown ? CostText(cost) : "", .number = cost, .isCalled = !isKnown});
        return;
    }
    // A cost change that opens the card first has already shown it, so the test for hidden cards
    // below is skipped.
    bool const isShown =
        IsKind(skill, SkillKeyword::cost_change) && skill.Declaration().FindPreprocess(ContentKeyword::open_card);
    bool isTold = false;
    for (int i = 0; i < cards.Count(); ++i) {  // the difference varies by card
        auto const& card = cards[i];
        if (!isShown && IsHidden(card)) continue;
        // The timing is written once, just before the first card that can be shown, and not at all
        // if every card is hidden.
        if (!std::exchange(isTold, true)) AddLogSkillTiming(skill);
        // A set cost is turned into a difference: a cost of 3 for an openly shown card with a base
        // cost of 5 gives -2. For cards that are not shown openly, the caller has worked it out.
        int const change = !isSetCost ? cost : isShown ? cost - card.BaseCost() : differences[std::size_t(i)];
        // Only relative changes are summed: -1 twice on one card gives "-2" in one line. A set
        // cost always goes on to a line of its own.
        if (!isSetCost)
            if (auto* line = GetSameTypeLogItem(card, LogType::AddCost)) {
                line->AddUpRightValue(change);
                continue;
            }
        Add(card, LogType::AddCost, skill, {.value = CostText(change), .number = change, .isCalled = false});
    }
}
}  // namespace battle
