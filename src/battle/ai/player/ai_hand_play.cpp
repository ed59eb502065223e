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
        PlayPtnWithToken const playOut{Patterns.PlayOutPlan->PlayPtn, Patterns.PlayOutPlan, {}};
        auto const lethal = SimulateLethal(ai, *field, {&playOut, 1});
        if (!lethal.Actions.empty() && lethal.Actions.front().IsAttack()) return Attack(lethal.Actions.front());
    }

    auto const& priorityList = BestPlayPtn();
    float priority = 0;
    PriorityCard = GetPriorCard(now, priorityList, priority);
    if (!PriorityCard) return {};
    auto const skip = [&](AIPlayTagType type) {
        auto info = std::make_shared<PlaySkipInformation>();
        info->TagType = type;
        ai.PlaySkipInfo.push_back(std::move(info));
        ai.HasPlaySkipInfo = true;
    };
    for (auto& card : now.AllyInplayCards) {  // some attack before the hand is played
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
    GetPlaySkipInformation(*PriorityCard, priorityList, &play, ai.PlaySkipInfo);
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

AIAnswer EnemyAI::Mind::HandCardAction() {
    if (!PriorityCard) return {};
    auto& now = **field;
    auto& actor = FindRealActor(*PriorityCard, ai.BestPlayPtnRecord);
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, actor, PriorityCard));
    int const free = MaxInplayCards - now.AllyInplayCards.Count();
    if (InstantAttackActionInfo && BestPlayPtnWithToken) {
        // No room for it and its tokens: the attack that frees some comes first.
        int need = now.GetPlaySpaceRequired(*PriorityCard, BestPlayPtn(), play, false);
        auto const& tokens = BestPlayPtnWithToken->TokenPtn;
        for (auto const& placed : tokens)
            if (placed.IndexOfHandCardList < now.AllyHandCards.Count() &&
                &now.AllyHandCards[placed.IndexOfHandCardList] == PriorityCard)
                need += int(placed.TokenInfoPairList.size());
        if (free < need) {
            auto const& attack = *InstantAttackActionInfo;
            if (!attack.IsAttack() || !attack.AttackTarget) return {};
            auto operation = Attack(attack);
            operation.Plan = "makes room for " + std::string(PriorityCard->CardName());
            return operation;
        }
    }
    if (!PriorityCard->BaseCard || !PriorityCard->BaseCard->Movable(true)) return {};
    AIOperation operation;
    operation.Type = AIOperationType::PLAY;
    operation.Card = PriorityCard->CardIndex;
    now.BestPlayPtn = BestPlayPtn();  // what is still to be played counts when targets are tried
    DecideSkillTargets(ai, operation);
    now.BestPlayPtn = {};
    operation.Plan = "plays";
    for (auto& card : now.GetPlayptnCards(BestPlayPtn())) (operation.Plan += " ") += card.CardName();
    return operation;
}
}  // namespace battle::ai
