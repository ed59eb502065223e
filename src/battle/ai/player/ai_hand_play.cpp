#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_skill_targets.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
static AIVirtualCard* GetPriorCard(AIVirtualField& field, const PlayPtn& priorityList, float& priority) {
    for (auto& card : field.GetPlayptnCards(priorityList)) {
        auto* const real = card.BaseCard;
        if (!real || !(card.IsSpell ? real->Movable(true) : real->BaseMovable())) continue;
        priority = GetPriority(&card, priorityList);
        return &card;
    }
    return nullptr;
}

// Checks a winning plan with the real rules, because the tables may not know everything that cards do. A plan may use
// cards that don't exist yet, or leave targets open. The rules can't check it from such a move on, so it is trusted.
bool EnemyAI::Mind::Wins(const AILethalPlan& plan) const {
    IBattleContext quiet;
    BattleState trial(*seen, quiet);
    for (auto const& action : plan.Actions) {
        Operation const move = action.IsAttack() ? Attack(action) : WithPlannedTargets(ai, action);
        if (!RunOperation(*trial, move)) return !action.IsAttack() || !FindCard(*trial, move.Card);
    }
    return trial->GetBattlePlayer(!isPlayerSide).Class().IsDead();
}

AIAnswer EnemyAI::Mind::HandPlay() {
    auto& now = **field;
    ai.BestPlayPtnRecord = ai.PlayPtnRecorder->GetEmptyPlayPtnRecord();
    if (now.AllyHandCards.Empty()) return {};
    Patterns = CalcMostValuableHandPtn(ai);
    auto const& patterns = Patterns.PlayPtnsWithToken;
    bool const needsRoom = std::any_of(patterns.begin() + 1, patterns.end(),
                                       [](const PlayPtnWithToken& p) { return p.Record && !p.PlayPtn.Empty(); });
    if (!needsRoom)
        BestPlayPtnWithToken = patterns[0].Record ? &patterns[0] : nullptr;
    else {
        bool const isSmall =
            GetAllMovesForFullSimulation(now, false, nullptr).size() <= FULL_SIMULATION_MOVE_COUNT_TURESHOLD;
        auto search = isSmall ? MakeFullSimulationAI(ai) : MakeBestOpenSpaceAttackAI(ai);
        search->Simulate(*field, false, patterns, nullptr);
        if (isSmall && ai.IsTimeUp()) {
            search = MakeTimeOverAttackSimulator(ai);
            search->Simulate(*field, false, patterns, nullptr);
        }
        if ((BestPlayPtnWithToken = search->BestPlayPtnWithToken)) InstantAttackActionInfo = search->FirstAction;
    }
    if (BestPlayPtnWithToken) ai.BestPlayPtnRecord = BestPlayPtnWithToken->Record;
    if (Patterns.PlayOutPlan && !Patterns.PlayOutPlan->PlayPtn.Empty()) {
        auto const lethal = SimulateLethal(ai, *field, *Patterns.PlayOutPlan);
        if (!lethal.Actions.empty() && Wins(lethal)) {
            auto operation = Carry(lethal.Actions.front());
            operation.Plan = "wins: " + Describe(lethal.Actions);
            if ((IsWinning = IsLegal(ai.ALLY->GetBattle(), operation))) return operation;
        }
    }

    auto const& priorityList = BestPlayPtn();
    float priority = 0;
    PriorityCard = GetPriorCard(now, priorityList, priority);
    if (auto const fusion = CalculateBestFusionPattern(now, ai.BestPlayPtnRecord);
        fusion && !IsLargerThan(priority, fusion->second)) {
        FusionPattern = fusion->first;
        PriorityCard = fusion->first.Actor;
        priority = fusion->second;
    }
    if (!PriorityCard) return {};
    auto const skip = [&](AIPlayTagType type) {
        auto info = std::make_shared<PlaySkipInformation>();
        info->TagType = type;
        ai.PlaySkipInfo.push_back(std::move(info));
        ai.HasPlaySkipInfo = true;
    };
    for (auto& card : now.AllyInplayCards) {  // some followers attack before the hand is played
        float own = 0;
        if (!card.IsUnit || !card.IsAttackable(EmptyPlayPtn) || !IsTurnStartAttack(card, priorityList, own) ||
            own < priority)
            continue;
        TurnStartAttackLimit = priority;
        ai.PlaySkipInfo.clear();
        skip(AIPlayTagType::PlaySkip);
        return {};
    }
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY,
                                                 FindRealActor(*PriorityCard, ai.BestPlayPtnRecord), PriorityCard));
    if (!FusionPattern) GetPlaySkipInformation(*PriorityCard, priorityList, &play, ai.PlaySkipInfo);
    for (auto& card : AICardList(now.CardListSet.BothClassAndInplayCards))
        GetPlaySkipInformation(card, priorityList, &play, ai.PlaySkipInfo);
    if ((ai.HasPlaySkipInfo = !ai.PlaySkipInfo.empty())) return {};
    for (auto& card : now.CardListSet.BothInplayCards)
        if (battle::ai::IsBreakBeforePlay(card, priorityList)) {
            IsBreakBeforePlay = true;
            return {};
        }
    return HandCardAction();
}

// Is there room for the card and all its tokens?
bool EnemyAI::Mind::HasRoomFor(AIVirtualCard& actor, AISituationInfo& play) {
    auto& now = **field;
    int const free = MaxInplayCards - now.AllyInplayCards.Count();
    if (free < now.GetPlaySpaceRequired(actor, BestPlayPtn(), play, true)) return false;
    if (!BestPlayPtnWithToken || BestPlayPtnWithToken->TokenPtn.empty()) return true;
    int const left = ai.StyleQuery.IsPlayBreak(*PriorityCard, BestPlayPtn(), &play)
                         ? GetAllyLastwordTokenCount(*PriorityCard, BestPlayPtn())
                         : now.GetPlaySpaceRequired(actor, BestPlayPtn(), play, true);
    return free >= int(BestPlayPtnWithToken->TokenPtn.front().TokenInfoPairList.size()) + left;
}
// If there's no room for the card and its planned tokens, an attack that makes room comes first.
bool EnemyAI::Mind::MustMakeRoomFirst(AISituationInfo& play) {
    auto& now = **field;
    if (!InstantAttackActionInfo || !BestPlayPtnWithToken) return false;
    int need = now.GetPlaySpaceRequired(*PriorityCard, BestPlayPtn(), play, false);
    for (auto const& placed : BestPlayPtnWithToken->TokenPtn)
        if (placed.IndexOfHandCardList < now.AllyHandCards.Count() &&
            &now.AllyHandCards[placed.IndexOfHandCardList] == PriorityCard)
            need += int(placed.TokenInfoPairList.size());
    return MaxInplayCards - now.AllyInplayCards.Count() < need;
}

AIAnswer EnemyAI::Mind::HandCardAction() {
    if (!PriorityCard) return {};
    if (FusionPattern) {
        auto operation = WithPlannedTargets(ai, *FusionPattern);
        operation.Plan = "fuses " + std::string(PriorityCard->CardName());
        return operation;
    }
    auto& now = **field;
    auto& actor = FindRealActor(*PriorityCard, ai.BestPlayPtnRecord);
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, actor, PriorityCard));
    if (!HasRoomFor(actor, play) && MustMakeRoomFirst(play)) {
        auto const& attack = *InstantAttackActionInfo;
        if (!attack.IsAttack() || !attack.AttackTarget) return {};
        auto operation = Attack(attack);
        operation.Plan = "makes room for " + std::string(PriorityCard->CardName());
        return operation;
    }
    if (!PriorityCard->BaseCard || !PriorityCard->BaseCard->Movable(true)) return {};
    auto const* info = ai.BestPlayPtnRecord ? ai.BestPlayPtnRecord->FindPlayedCardInfo(*PriorityCard) : nullptr;
    auto operation =
        WithTargets(AIOperationType::PLAY, *PriorityCard, info ? info->PreDecidedSelectTargets.get() : nullptr);
    operation.Value = BestPlayPtnWithToken ? BestPlayPtnWithToken->Value : 0;
    for (auto& card : now.GetPlayptnCards(BestPlayPtn()))
        (operation.Plan += operation.Plan.empty() ? "plays " : ", ") += card.CardName();
    return operation;
}
}  // namespace battle::ai
