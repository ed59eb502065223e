/*
 * Brings cards into the simulated hand or field and takes them out again. The Try functions decide
 * which removal really takes place, since a destruction, banish or bounce can be replaced by
 * another. Destroy, Banish and Bounce then carry it out: each takes the card off the field with
 * LeaveFromField, then runs the leave effects. `_isCompletedRemove` makes sure this happens once
 * per card. Some effects run at once, while others are registered with the situation's processes
 * to run later.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
using Word = AIScriptTokenArgType;
// SimulationExtraBonus is counted for the AI's side, so a bonus of 3 on an enemy card changes it
// by -3.
static float SignOf(const AIVirtualCard& card) { return card.IsAlly ? 1 : -1; }

// ---- entering
void AIVirtualCard::NormalPlay() {
    IsOnField = IsFirstTurn = true;
    IsInHand = false;
    AttackableCount = std::int16_t(MaxAttackableCount());
    IsSummonDrunkenness = !IsQuick && !IsRush;
}
// Takes back the position that NormalPlay set, and nothing else; the attack count and the other
// flags stay.
void AIVirtualCard::ResetPosition(AIOperationType actionType) {
    if (actionType == AIOperationType::PLAY) IsOnField = false, IsInHand = true;
}
void AIVirtualCard::AddToHand() {
    auto& field = SelfField();
    IsOnField = false;
    IsInHand = true;
    field.HandCards(IsAlly).Add(*this);
    field.CardListSet.AddHandCard(*this);
}
// In the field of the latest action, a new card takes the next number of its side: with a total of
// 40 it gets 40 and the next one 41. In other fields TokenIndex counts down, so from -1 the new
// cards get -1, -2 and so on.
static void TakeIndex(AIVirtualCard& card) {
    auto& field = card.SelfField();
    if (field.IsLatestActionField)
        card.CardIndex = (card.IsAlly ? field.AllyCardTotalNum : field.EnemyCardTotalNum)++;
    else
        card.CardIndex = field.TokenIndex--;
}
void AIVirtualCard::InitAtSummonToken(AIVirtualCard& parent, AISituationInfo& situation, bool isSkillSummon,
                                      bool isUpdateTokenIndex) {
    auto& field = SelfField();
    SimulatePreprocess(*this, situation, field, Word::WHEN_SUMMON, false);
    IsOnField = true;
    // Must precede everything that stores the index, such as the parent's list of children and the
    // counters at the end.
    if (isUpdateTokenIndex) TakeIndex(*this);
    parent.ChildrenIndexList.Add(CardIndex);
    IsFirstTurn = true;
    AttackableCount = std::int16_t(MaxAttackableCount());
    IsSkillSummoned = isSkillSummon;
    if (IsUseEvo) {
        // Set before the evolution and replaces the usual maximum, so a card that enters evolved
        // starts with one attack.
        AttackableCount = 1;
        AutoEvolveSingle(*this, field, situation);
    }
    // Runs once the index is settled, because counters find their owner by a name that includes
    // it.
    field.SkillActivateCountRecorder.UpdateWhenSummonCardInSimulation(*this);
}
void AIVirtualCard::InitAtDrawToken(AIVirtualCard& parent, AISituationInfo& situation) {
    SimulatePreprocess(*this, situation, SelfField(), Word::TOKEN_DRAW, false);
    // The index is taken before the card enters the hand lists and the parent's list.
    TakeIndex(*this);
    parent.ChildrenIndexList.Add(CardIndex);
    AddToHand();
}
void AIVirtualCard::InitAtMetamorphose(AIVirtualCard& originCard, AIVirtualCard& parent) {
    IsOnField = IsFirstTurn = true;
    // The new card takes over the old one's index and draws no new number.
    CardIndex = originCard.CardIndex;
    parent.ChildrenIndexList.Add(CardIndex);
    IsSkillSummoned = false;
    AttackableCount = std::int16_t(MaxAttackableCount());
}
void AIVirtualCard::InitAtHandMetamorphose(AIVirtualCard& originCard, AIVirtualCard& parent) {
    IsInHand = true;
    CardIndex = originCard.CardIndex;
    parent.ChildrenIndexList.Add(CardIndex);
}
// Does nothing for a card that doesn't come back evolved.
void AIVirtualCard::Reanimate(AISituationInfo& situation) {
    auto& field = SelfField();
    if (!IsReanimateEvo(*this, field.BestPlayPtn)) return;
    AttackableCount = 1;
    AutoEvolveSingle(*this, field, situation);
}
void AIVirtualCard::GetOn(AIVirtualCard& rideCard, AISituationInfo& situation) {
    // Carries one card at a time: it needs the tag, and the other must be a unit of the same side.
    if (!Tags.HasTag(AIPlayTagType::GetOn) || rideCard.IsAlly != IsAlly || !rideCard.IsUnit || IsGetOn()) return;
    auto& field = SelfField();
    // The base id is enough, because GetOff makes new tokens from these ids when this card leaves.
    _getOnCardList.Add(rideCard.BaseId());
    // Marked dead directly instead of through Destroy or Banish, so its last words and leave
    // effects don't run here.
    rideCard.IsDead = true;
    IsCantAttackAll = IsSkillCantAttackUnit = false;
    ExecuteWhenChangeInplayTags(field, EmptyPlayPtn, &situation);
    ExecuteGetOnTriggerTags(*this, field, situation);
}

// ---- ways to remove a card
void AIVirtualCard::RemoveCard(AISituationInfo* situation, AIRemovalType type, bool isFromSkill) {
    if (type == AIRemovalType::Bounce) TryBounceCard(situation);
    if (type == AIRemovalType::Banish) TryBanishCard(situation);
    if (type == AIRemovalType::Destroy) TryDestroyCard(situation, isFromSkill);
    RemoveTempBuff();
}
// True if a banish of this card turns into a destruction.
static bool IsDestroyedInstead(AIVirtualCard& card, AISituationInfo* situation) {
    return card.IsBanishByDestroy() || IsRemoveByDestroy(card, EmptyPlayPtn, situation);
}
// If destruction turns into banish and banish turns into destruction, the two cancel out and the
// card is destroyed. If just the first applies, it is banished, except that an indestructible card
// still withstands a skill.
void AIVirtualCard::TryDestroyCard(AISituationInfo* situation, bool isFromSkill) {
    if (!IsDestroyByBanish() || IsDestroyedInstead(*this, situation))
        Destroy(situation, isFromSkill);
    else if (!isFromSkill || !IsIndestructible)
        Banish(situation);
}
void AIVirtualCard::TryBanishCard(AISituationInfo* situation) {
    // Passed on as destruction by a skill, so an indestructible card stays on the field.
    IsDestroyedInstead(*this, situation) ? Destroy(situation, true) : Banish(situation);
}
// The replacements are followed in turn: bounce may become banish, and that may become
// destruction. If the chain ends in destruction but the card is indestructible, the original
// bounce happens after all.
void AIVirtualCard::TryBounceCard(AISituationInfo* situation) {
    if (!IsBounceByBanish()) return Bounce(situation);
    if (!IsDestroyedInstead(*this, situation)) return Banish(situation);
    IsIndestructible ? Bounce(situation) : Destroy(situation, true);
}

// ---- leaving
static void GetOff(AIVirtualCard& card, AISituationInfo* situation) {
    if (!card.IsGetOn()) return;
    auto& field = card.SelfField();
    GetoffTokenOnVirtualField(card._getOnCardList, card, field, situation);
    ExecuteWhenChangeInplayTags(field, EmptyPlayPtn, situation);
}
static void LeaveFromField(AIVirtualCard& card, AISituationInfo* situation) {
    auto& field = card.SelfField();
    card.IsOnField = false;
    // Set before any effects run, so that an effect which tries to remove this card again finds
    // the job done and returns.
    card._isCompletedRemove = card.IsDead = true;
    field.CardListSet.AddLeftCard(card);
    field.WhenCardLeaveFromField(card, situation);
    // Comes last, so the carried cards return to a field that this card has already left.
    GetOff(card, situation);
}
static void ExecuteLeaveSkills(AIVirtualCard& card, AISituationInfo* situation) {
    auto& field = card.SelfField();
    ExecuteWhenChangeInplayTags(field, EmptyPlayPtn, situation);
    field.SimulationExtraBonus += SignOf(card) * GetAllLeaveBonus(card, field.BestPlayPtn, true, nullptr);
    if (card.Tags.HasAnyTag(AITagFamily::Leave)) ExecuteLeaveTags(card, situation);
    // Other cards react to the leaving; the card itself was handled just above.
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::WhenLeaveOther))
        if (!holder.IsSameCard(card)) RegisterOtherLeaveTags(holder, card, situation);
}
// Returns whether it had any.
static bool RunLastwords(AIVirtualCard& card, AISkillProcessInformation& process, AISituationInfo& situation) {
    auto& field = card.SelfField();
    // A card that lost its skills has no last words, even if its data still gives a break bonus.
    if (card.IsSkillLost || (!HasBreakBonus(card) && !HasLastwordTags(card))) return false;
    // Amulets run their last words once; other cards may repeat them. Just the card's own break
    // bonus is multiplied: with bonus 2, other bonus 1 and two times, the sum is 2 * 2 + 1 = 5.
    int times = 1;
    if (card.IsAmulet)
        field.SimulationExtraBonus += SignOf(card) * GetAllBreakBonus(card, field.BestPlayPtn, true);
    else {
        times = LastwordTimes(card);
        field.SimulationExtraBonus += SignOf(card) * (GetBreakBonus(card, field.BestPlayPtn, true) * float(times) +
                                                      GetOtherBreakBonus(card, field.BestPlayPtn, true));
    }
    for (int i = 0; i < times; ++i) {
        SimulatePreprocess(card, situation, field, Word::WHEN_DESTROY, false);
        if (HasLastwordTags(card)) RegisterLastwordTags(process, card, situation);
        // Done in every round, so one round's preparations are handed over before the next round
        // makes its own.
        situation.CombinePreprocessToProcessQueue();
    }
    return true;
}
// Runs later as an action of the process that Destroy registered, whereas Banish raises its
// counters at once.
static void CountBreak(const AIExecutingAction& action, AISituationInfo&) {
    auto& field = action.Owner->SelfField();
    field.SkillActivateCountRecorder.Increment(AIPlayTagType::BreakActivateCount, action.Owner, field.BestPlayPtn,
                                               nullptr);
}
void AIVirtualCard::Destroy(AISituationInfo* situation, bool isFromSkill) {
    // Indestructible cards withstand skills, but not lost life or a countdown that ran out.
    if (_isCompletedRemove || (isFromSkill && IsIndestructible)) return;
    if (!situation) return LogError("AIVirtualCard.Destroy() error!! situation == null!!!!!");
    auto& field = SelfField();
    // Used again further down, after other effects may have registered processes of their own, so
    // the reference must stay valid while the queue grows.
    auto& process = situation->RegisterNewProcessInfo(this, TriggerType::Undefined);
    RegisterOwnDestroyedCard(situation, *this);
    LeaveFromField(*this, situation);
    ExecuteLeaveSkills(*this, situation);
    // A destroyed leader gets no cemetery count, no last words and no reactions to a break.
    if (IsLeader) return;
    field.VirtualCemetery.AddCemetery(1, IsAlly);
    // Has to come before RunLastwords, which reads the card's tags and whether its skills are
    // lost.
    if (Tags.HasTag(AIPlayTagType::RemoveSkill)) ExecuteRemoveSkillTags(*this, Word::WHEN_DESTROY);
    if (IsBreakBeforePlay(*this, field.BestPlayPtn)) field.IsBreakBeforePlayKilled = true;
    bool const hadLastwords = RunLastwords(*this, process, *situation);
    field.CardListSet.AddDestroyedCard(*this, true);
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::Break))
        if (!holder.IsDead && (holder.CardIndex != CardIndex || holder.BaseId() != BaseId()))
            RegisterBreakTags(holder, *this, situation);
    if (hadLastwords) RegisterWhenLastwordRemoveTag(*this, field, situation);
    if (!field.SkillActivateCountRecorder.List.Empty()) process.AddExecutingAction({CountBreak, this});
}
// Being indestructible doesn't prevent this, and the card doesn't count for the cemetery.
void AIVirtualCard::Banish(AISituationInfo* situation) {
    if (_isCompletedRemove) return;
    if (!situation) return LogError("AIVirtualCard.Banish() error!! situation == null!!!!!");
    auto& field = SelfField();
    situation->RegisterNewProcessInfo(this, TriggerType::Banish);
    // Has to be filled in before LeaveFromField, which clears IsOnField and would make a card from
    // the field look like one from the deck.
    BanishedInfo = {std::int16_t(field.CurrentTurnCount), IsSelfTurn,
                    IsOnField  ? BanishPlace::Field
                    : IsInHand ? BanishPlace::Hand
                               : BanishPlace::Deck};
    RegisterOwnBanishedCard(situation, *this);
    LeaveFromField(*this, situation);
    ExecuteLeaveSkills(*this, situation);
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::Banish))
        if (!holder.IsDead && !holder.IsSameCard(*this)) RegisterOtherBanishTags(holder, *this, situation);
    field.SkillActivateCountRecorder.Increment(AIPlayTagType::BanishActivateCount, this, field.BestPlayPtn, nullptr);
    field.CardListSet.AddBanishedCard(*this);
}
// Cards banished from the deck don't count. Both the turn number and whose turn it was must agree.
bool AIVirtualCard::IsBanishedTargetTurn(int turn) const {
    return (BanishedInfo.Place == BanishPlace::Hand || BanishedInfo.Place == BanishPlace::Field) &&
           BanishedInfo.Turn == turn && BanishedInfo.IsCardOwnerTurn == IsSelfTurn;
}
// Works without a situation too, unlike Destroy and Banish. It takes the card off the field but
// doesn't put a card into the hand.
void AIVirtualCard::Bounce(AISituationInfo* situation) {
    if (_isCompletedRemove) return;
    SelfField().SimulationExtraBonus += GetBounceBonus(*this) * SignOf(*this);
    if (situation) situation->BounceCardList.Add(*this);
    // Runs while the card is still in place, before LeaveFromField changes its state.
    ExecuteBounceSkills(*this, *this, situation);
    LeaveFromField(*this, situation);
    ExecuteLeaveSkills(*this, situation);
}
// Skips last words and leave effects, because the card is being replaced. Carried cards still get
// off.
void AIVirtualCard::MetamorphoseLeave(AISituationInfo* situation) {
    if (!_isCompletedRemove) LeaveFromField(*this, situation);
}
// Puts a hand card into the cemetery without destroying it, so no last words or break reactions
// follow.
void AIVirtualCard::BurialRite() {
    if (!IsInHand) return;
    IsInHand = false;
    SelfField().RemoveAllyHandCard(*this);
    SelfField().VirtualCemetery.AddCemetery(1, IsAlly);
}

// ---- amulets' counters
void AIVirtualCard::ChantCountDown(AISituationInfo* situation, int value) {
    // A value above the remaining count is fine: at 0 or below the amulet is destroyed, even if it
    // is indestructible.
    ChantCount = std::int16_t(ChantCount - value);
    if (ChantCount > 0) return;
    TryDestroyCard(situation, false);
    RemoveTempBuff();
}
// Uses up what is there and returns that amount: with 2 left and 3 wanted, it returns 2 and the
// card is used up. A pseudo rite changes just WhiteRitualCount and IsDead, so that ResetEarthRite
// can undo it.
int AIVirtualCard::EarthRite(int count, AISituationInfo* situation, bool isPseudo) {
    int const used = std::min(int(WhiteRitualCount), count);
    WhiteRitualCount = std::int16_t(WhiteRitualCount - used);
    if (!isPseudo) _originalWhiteRitualCount = std::int16_t(_originalWhiteRitualCount - used);
    if (WhiteRitualCount < 1) {
        if (isPseudo)
            IsDead = true;
        else
            Destroy(situation, true);
    }
    return used;
}
// A stack that has run out can't be filled up again by SetWhiteRitual or AddWhiteRitual.
static bool CanStack(const AIVirtualCard& card) {
    return !card.IsDead && card.IsStackWhiteRitual && card.WhiteRitualCount > 0;
}
void AIVirtualCard::SetWhiteRitual(int count) {
    if (count < 1)
        LogError("SetWhiteRitual : Ilegal add count Error [count=" + std::to_string(count) + "]");
    else if (CanStack(*this))
        WhiteRitualCount = std::int16_t(count);
}
bool AIVirtualCard::AddWhiteRitual(int count) {
    if (count < 1) LogError("AddWhiteRitual : Ilegal add count Error [count=" + std::to_string(count) + "]");
    if (count < 1 || !CanStack(*this)) return false;
    WhiteRitualCount = std::int16_t(WhiteRitualCount + count);
    return true;
}
// Gives back at most `count` of what pseudo rites took, but returns all that was missing
// beforehand. With an original count of 3, now 0, and `count` 2, the card has 2 again and the
// result is 3.
int AIVirtualCard::ResetEarthRite(int count) {
    // A pseudo rite that used up the last one marked the card dead, so that mark is taken back
    // first.
    if (WhiteRitualCount == 0) IsDead = false;
    int const missing = _originalWhiteRitualCount - WhiteRitualCount;
    WhiteRitualCount = std::int16_t(WhiteRitualCount + std::min(count, missing));
    return missing;
}
void AIVirtualCard::ResetAllEvaluationUpdatedParameter() {
    if (WhiteRitualCount == 0) IsDead = false;
    WhiteRitualCount = _originalWhiteRitualCount;
}

// ---- the end of a turn
static void CountTurnEnd(const AIExecutingAction& action, AISituationInfo& turnEnd) {
    // The actor has to be the leader whose turn ends, as its side decides which cards count.
    if (!turnEnd.Actor->IsLeader) return LogError("turnEndSituation.Actor is not Leader!!");
    action.Owner->SelfField().SkillActivateCountRecorder.IncrementTurnEnd(*action.Owner, turnEnd.Actor->IsAlly);
    // A second recorder, if there is one, gets the same count so that both stay in step.
    if (auto* also = turnEnd.OptionalSkillActivateCountRecorder)
        also->IncrementTurnEnd(*action.Owner, turnEnd.Actor->IsAlly);
}
void AIVirtualCard::CallOnAfterBattleSimulation(AISituationInfo& turnEndSituation) {
    if (Tags.IsEmpty()) return;
    // Clears preparations left over from before, so that just this card's own are combined below.
    turnEndSituation.ClearTempPreprocessList();
    SimulatePreprocess(*this, turnEndSituation, SelfField(), Word::WHEN_TURNEND, false);
    auto& process = turnEndSituation.RegisterNewProcessInfo(nullptr, TriggerType::Undefined);
    if (Tags.HasAnyTag(AITagFamily::TurnEnd)) RegisterTurnEndTags(*this, turnEndSituation, process);
    turnEndSituation.CombinePreprocessToProcessQueue();
    // Added after the turn-end tags, in the same process, so their effects are registered ahead of
    // the count.
    process.AddExecutingAction({CountTurnEnd, this});
}
}  // namespace battle::ai
