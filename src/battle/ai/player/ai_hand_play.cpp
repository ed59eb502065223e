/*
 * Decides what the AI does next with its hand. HandPlay goes through stages: it picks the best set
 * of cards, looks for a win with the hand, chooses the card or fusion that comes first, asks
 * whether followers or tags hold it back, and then builds the operation. An empty answer means
 * that the hand has nothing to do for now. The stages hand their results on through members such
 * as BestPlayPtnWithToken, PriorityCard, FusionPattern and InstantAttackActionInfo, so their order
 * matters.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_skill_targets.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// Returns the first card of the pattern that the battle lets the AI play. Cards other than spells
// need only pass BaseMovable here; HandCardAction asks for Movable(true) later, after an attack
// has had the chance to make room. Without a match, `priority` keeps its old value.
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
    // The moves run on a copy with its own context, so the real battle stays as it is.
    IBattleContext quiet;
    BattleState trial(*seen, quiet);
    for (auto const& action : plan.Actions) {
        Operation const move = action.IsAttack() ? Attack(action) : WithPlannedTargets(ai, action);
        // A refused play or other move that isn't an attack ends the check in the plan's favour. A
        // refused attack does so only if the attacker isn't in the trial battle; if it is there,
        // the plan fails.
        if (!RunOperation(*trial, move)) return !action.IsAttack() || !FindCard(*trial, move.Card);
    }
    return trial->GetBattlePlayer(!isPlayerSide).Class().IsDead();
}

// The record is reset first, so an early return leaves no plan from an earlier thought. In the
// condition below, PriorityCard must be tested first, because IsHandHeldBack dereferences it.
AIAnswer EnemyAI::Mind::HandPlay() {
    ai.BestPlayPtnRecord = ai.PlayPtnRecorder->GetEmptyPlayPtnRecord();
    if ((*field)->AllyHandCards.Empty()) return {};
    ChooseHandPlan();
    if (auto win = WinWithHand()) return win;
    float const priority = ChoosePriorityCard();
    if (!PriorityCard || DoesFollowerAttackFirst(priority) || IsHandHeldBack()) return {};
    return HandCardAction();
}
// If the hand needs more room, a search finds out which followers should attack and die for it.
void EnemyAI::Mind::ChooseHandPlan() {
    // Kept as a member, because BestPlayPtnWithToken may point into its list of patterns. The list
    // needs at least one entry: the first is read without a check and is taken without a search if
    // no later pattern has both a record and cards.
    Patterns = CalcMostValuableHandPtn(ai);
    auto const& patterns = Patterns.PlayPtnsWithToken;
    bool const needsRoom = std::any_of(patterns.begin() + 1, patterns.end(),
                                       [](const PlayPtnWithToken& p) { return p.Record && !p.PlayPtn.Empty(); });
    if (!needsRoom)
        BestPlayPtnWithToken = patterns[0].Record ? &patterns[0] : nullptr;
    else {
        bool const isSmall =
            GetAllMovesForFullSimulation(**field, false, nullptr).size() <= FULL_SIMULATION_MOVE_COUNT_TURESHOLD;
        auto search = isSmall ? MakeFullSimulationAI(ai) : MakeBestOpenSpaceAttackAI(ai);
        search->Simulate(*field, false, patterns, nullptr);
        // A full search that was cut off by the limit is replaced by a simpler pass over the same
        // patterns. The search for larger fields isn't repeated.
        if (isSmall && ai.IsTimeUp()) {
            search = MakeTimeOverAttackSimulator(ai);
            search->Simulate(*field, false, patterns, nullptr);
        }
        if ((BestPlayPtnWithToken = search->BestPlayPtnWithToken)) InstantAttackActionInfo = search->FirstAction;
    }
    if (BestPlayPtnWithToken) ai.BestPlayPtnRecord = BestPlayPtnWithToken->Record;
}
AIAnswer EnemyAI::Mind::WinWithHand() {
    if (!Patterns.PlayOutPlan || Patterns.PlayOutPlan->PlayPtn.Empty()) return {};
    auto const lethal = SimulateLethal(ai, *field, *Patterns.PlayOutPlan);
    if (lethal.Actions.empty() || !Wins(lethal)) return {};
    auto operation = ToOperation(lethal.Actions.front());
    operation.Plan = "wins: " + Describe(lethal.Actions);
    // IsWinning also stops LosesLastRescue from replacing this move with a rescue, so it is set
    // only if the first step is legal in the battle.
    IsWinning = IsLegal(ai.ALLY->GetBattle(), operation);
    return IsWinning ? AIAnswer(std::move(operation)) : AIAnswer();
}
// Chooses the card that is played next, or a fusion that comes before it. Returns its priority.
float EnemyAI::Mind::ChoosePriorityCard() {
    // Zero stands if no card can be played. A fusion wins ties: with 5 for the card and 5 for the
    // fusion, the fusion goes first.
    float priority = 0;
    PriorityCard = GetPriorCard(**field, BestPlayPtn(), priority);
    if (auto const fusion = CalculateBestFusionPattern(**field, ai.BestPlayPtnRecord);
        fusion && !IsLargerThan(priority, fusion->second)) {
        FusionPattern = fusion->first;
        PriorityCard = fusion->first.Actor;
        priority = fusion->second;
    }
    return priority;
}
// Tags of some followers say that they attack before cards of lower priority are played.
bool EnemyAI::Mind::DoesFollowerAttackFirst(float priority) {
    // A follower goes first if its own priority is at least that of the card. With 3 for the card,
    // a follower with 3 attacks first and one with 2 doesn't.
    for (auto& card : (*field)->AllyInplayCards) {
        float own = 0;
        if (!card.IsUnit || !card.IsAttackable(EmptyPlayPtn) || !IsTurnStartAttack(card, BestPlayPtn(), own) ||
            own < priority)
            continue;
        TurnStartAttackLimit = priority;
        // A single blank entry is enough to mark the hand as held back, since no tag of a card
        // asked for it.
        ai.PlaySkipInfo = {std::make_shared<PlaySkipInformation>()};
        ai.HasPlaySkipInfo = true;
        return true;
    }
    return false;
}
// Do tags keep the AI from playing its hand for now?
bool EnemyAI::Mind::IsHandHeldBack() {
    auto& now = **field;
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY,
                                                 FindRealActor(*PriorityCard, ai.BestPlayPtnRecord), PriorityCard));
    // In a fusion, PriorityCard is the actor of the fusion and isn't played, so its own tags
    // aren't asked. The leaders and cards in play still are.
    if (!FusionPattern) GetPlaySkipInformation(*PriorityCard, BestPlayPtn(), &play, ai.PlaySkipInfo);
    for (auto& card : AICardList(now.CardListSet.BothClassAndInplayCards))
        GetPlaySkipInformation(card, BestPlayPtn(), &play, ai.PlaySkipInfo);
    ai.HasPlaySkipInfo = !ai.PlaySkipInfo.empty();
    if (ai.HasPlaySkipInfo) return true;
    // Looked at only if no tag has skipped the play. The qualified name calls the free function,
    // which the member of the same name would otherwise hide.
    for (auto& card : now.CardListSet.BothInplayCards)
        IsBreakBeforePlay = IsBreakBeforePlay || battle::ai::IsBreakBeforePlay(card, BestPlayPtn());
    return IsBreakBeforePlay;
}

// Is there room for the card and all its tokens?
bool EnemyAI::Mind::HasRoomFor(AIVirtualCard& actor, AISituationInfo& play) {
    auto& now = **field;
    int const free = MaxInplayCards - now.AllyInplayCards.Count();
    if (free < now.GetPlaySpaceRequired(actor, BestPlayPtn(), play, true)) return false;
    if (!BestPlayPtnWithToken || BestPlayPtnWithToken->TokenPtn.empty()) return true;
    // A card that breaks when played takes no lasting place, so only the tokens it leaves count.
    // Example: with 2 places free, one planned token and a card that needs 1, 2 >= 1 + 1 fits;
    // with two planned tokens, 2 >= 3 doesn't.
    int const left = ai.StyleQuery.IsPlayBreak(*PriorityCard, BestPlayPtn(), &play)
                         ? GetAllyLastwordTokenCount(*PriorityCard, BestPlayPtn())
                         : now.GetPlaySpaceRequired(actor, BestPlayPtn(), play, true);
    return free >= int(BestPlayPtnWithToken->TokenPtn.front().TokenInfoPairList.size()) + left;
}
// If there's no room for the card and its planned tokens, an attack that makes room comes first.
bool EnemyAI::Mind::MustMakeRoomFirst(AISituationInfo& play) {
    auto& now = **field;
    if (!InstantAttackActionInfo || !BestPlayPtnWithToken) return false;
    // Counts the card's own need and the tokens that the plan assigns to this very card, not those
    // of other cards. If it needs 1 and brings 2 tokens, 2 free places are too few (2 < 3) and the
    // attack comes first.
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
    // Too little room alone doesn't stop the play. If the search offered no attack, or the card
    // and its own tokens fit, the card is played anyway.
    if (!HasRoomFor(actor, play) && MustMakeRoomFirst(play)) {
        auto const& attack = *InstantAttackActionInfo;
        // The first step of the search may be something other than an attack on a target; then the
        // hand gives no answer.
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
    // The text names the whole pattern, not just the card played now, as in "plays A, B".
    for (auto& card : now.GetPlayptnCards(BestPlayPtn()))
        (operation.Plan += operation.Plan.empty() ? "plays " : ", ") += card.CardName();
    return operation;
}
}  // namespace battle::ai
