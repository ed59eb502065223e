/*
 * Turns a snapshot of the battle into one operation, and picks which cards of the first hand to
 * exchange. Each look copies the battle into the mind's own state and builds a fresh virtual field
 * from it, and all later steps read that field. A thought then loops: reset the plans, let the
 * steps propose a move, look for something better, and test the proposal on the copied battle. A
 * refused move is marked as left out, and the loop starts again on the same field. When nothing is
 * left to propose, the turn ends.
 */
#include "battle/ai/player/ai_player.h"

#include "battle/ai/ai_console.h"
#include "battle/ai/moves/ai_trial.h"
#include "battle/ai/player/ai_mind.h"

namespace battle::ai {
EnemyAI::EnemyAI(const AIDataLibrary& library, const AISetUpData& setUp, bool isPlayerSide, int opponentClassId)
    : mind_(std::make_unique<Mind>(*this)) {
    mind_->isPlayerSide = isPlayerSide;
    mind_->stableRandom.seed(setUp.randomSeed);
    EnemyAIID = setUp.enemyAiID;
    PlayerCharaId = setUp.playerCharaId;
    AISubClassType = setUp.subClassID;
    PlayerSubClassType = setUp.playerSubClassID;
    if (setUp.specialAbilityList) _playerAbilityIdList = *setUp.specialAbilityList;
    ParamQuery.SetDeck(setUp.classID, setUp.logicLv, library.SearchDeckData(setUp.deckName), library.GetCommonDic(),
                       library.GetAllyCommonDic());
    StyleQuery.SetDeckStyle(library.SearchDeckStyle(setUp.styleName));
    StyleQuery.UpdateStyle(library, opponentClassId);
}
EnemyAI::~EnemyAI() = default;
bool EnemyAI::IsPlayerSide() const { return mind_->isPlayerSide; }

// The state copy is assigned in place once it exists, but the field is rebuilt on every look. The
// old field stays alive until the end of this method, because the new one is constructed from it.
// Pointers to cards of the old field dangle afterwards, so whatever must outlast a look has to be
// kept by name or index.
void EnemyAI::Mind::Look(const BattleState& battle) {
    if (seen)
        seen->Assign(battle, silent);
    else
        seen = std::make_unique<BattleState>(battle, silent);
    ai.See(*seen, isPlayerSide);
    auto before = std::move(field);
    field = std::make_unique<AIFieldState>(ai, EmptyPlayPtn, before ? &**before : nullptr);
    auto& now = **field;
    ai.CurrentVirtualField = &now;
    ai.Records().SkillActivateRecorder.UpdateFromVirtualField(now);
    now.SkillActivateCountRecorder.List = ai.Records().SkillActivateRecorder.List;
    ai.Before = {now.AllyPpTotal, now.EnemyPpTotal, now.AllyHandCards.Count(), now.EnemyHandCards.Count()};
}
// Runs in the first thought of a turn, after Look, because it reads the new field. It drops
// leftover planned moves, which belong to the previous turn's board.
void EnemyAI::Mind::StartTurn() {
    turn = ai.TurnCount();
    plannedMoves.clear();
    for (bool const isAllyTurn : {false, true})
        if (!isBeginTurnCalled) ai.Records().SkillActivateRecorder.ResetOnTurnStart(isAllyTurn);
    ai.CurrentBattleBeforeSimEvoEvolCount = ai.ALLY->CurrentEpCount;
    CurrentBattleSimEvoCard = {};
    ai.FieldHashAndValueTable.clear();
    ai.FieldHashAndThreatenTable.clear();
    ai.IsEvoPermissionOnSimu = true;
    // The draw is made once per turn, so the permission stays the same for all thoughts of that
    // turn. With an advantage above -8, the results 0 to 30 allow evolutions, which is 31 of 100.
    // At -8 or below, the limit of 100 lets every draw pass.
    if (ai.ParamQuery.logicLv == AI_LOGIC_LV::MIDDLE)  // rarely plans evolutions unless it's far behind
        ai.IsEvoPermissionOnSimu = int(stableRandom() % 100) <= (CalcFieldAdvantage(**field) > -8 ? 30 : 100);
}
// Clears what an earlier try planned, so that no plan survives the move that was refused. The
// field itself isn't rebuilt, which is why marks set by LeaveOut still count in the next try.
void EnemyAI::Mind::StartIteration() {
    auto& now = **field;
    ai.IsRunWeakLogic = ai.IsFullSimulation = ai.IsInVirutalSimulation = false;
    ai.SimulatedMoves = 0;
    ai.BestPlayPtnRecord = nullptr;
    ai.PlaySkipInfo.clear();
    ai.HasPlaySkipInfo = false;
    ai.SpareSpace = MaxInplayCards;
    ai.FuncResultContainer.Clear();
    ai.CurrentBattleSimEvoCard = nullptr;
    // The evolution candidate is remembered by name and looked up again here, since its card
    // object may belong to a field that is gone. If no card in play has that name, the pointer
    // stays null.
    if (CurrentBattleSimEvoCard)
        for (auto& card : now.AllyInplayCards)
            if (card.Name() == *CurrentBattleSimEvoCard) ai.CurrentBattleSimEvoCard = &card;
    TurnStartAttackLimit = DEFAULT_TURN_START_ATTACK_LIMIT;
    IsBreakBeforePlay = IsTurnEndLethal = IsWinning = false;
    SimulationResultWithEmptyPlayPtn = nullptr;
    Patterns = {};
    BestPlayPtnWithToken = nullptr;
    InstantAttackActionInfo = {};
    PriorityCard = nullptr;
    FusionPattern = {};

    ai.AllySuicideList = GetSuicideAllyFollowerSequence(*field);
    ai.PlayPtnRecorder = std::make_unique<AIPlayptnRecorder>();
    ai.PlayPtnRecorder->CreateValidPlayPtnList(now);
    ai.FieldAdvantage = CalcFieldAdvantage(now);
    ai.IsPlagueCityTagged = now.IsPlagueCity();
}

// The first step with an answer wins, so the order is the priority. A plan for the hand that was
// held back gets its chance only after the attack and evolution steps had nothing to offer.
AIAnswer EnemyAI::Mind::Decide() {
    if (auto answer = ImmediateAttack()) return answer;
    if (auto answer = HandPlay()) return answer;
    if (auto answer = TurnStartAttack()) return answer;
    if (ai.ParamQuery.logicLv == AI_LOGIC_LV::WEAK) {
        if (auto answer = AttackWeak()) return answer;
        if (auto answer = EvoWeak()) return answer;
    } else if (auto answer = UseHighSimu()) {
        return answer;
    }
    if ((ai.HasPlaySkipInfo || IsBreakBeforePlay) && !BestPlayPtn().Empty())
        if (auto answer = HandCardAction()) return answer;
    return TurnEndAttack();
}
// The leader is defended last, when nothing else is planned. Until then, `LosesLastRescue` refuses moves after which the
// leader couldn't be saved any more.
AIAnswer EnemyAI::Mind::FindBetter(const AIAnswer& planned) {
    // With a lethal turn end, a different move could only spoil the win.
    if (IsTurnEndLethal) return {};
    bool const isStrong = ai.ParamQuery.logicLv == AI_LOGIC_LV::STRONG;
    if (!IsWinning) {
        if (isStrong)
            if (auto win = UnseenWin()) return win;
        if (auto attack = RiskyAttack()) return attack;
    }
    // An empty plan counts as the last one too, so the last stand is also tried when Decide found
    // nothing.
    bool const isLast = !planned || planned->Type == AIOperationType::TURNEND;
    return isStrong && isLast ? LastStand() : AIAnswer();
}
// Ending the turn needs only to be legal, while other moves are played out in a trial. An emptied
// deck is tolerated if the current answer wins. LosesLastRescue comes last, and when it returns
// true, it has filled `plannedMoves`, which Think then uses.
bool EnemyAI::Mind::Accepts(const PlannedOperation& move) {
    if (!IsLegal(ai.ALLY->GetBattle(), move)) {
        ++ai.Refused;
        LogError("the rules do not offer this: " + move.ToString() + ", " + move.Plan);
        return false;
    }
    if (move.Type == AIOperationType::TURNEND) return true;
    AITrial const trial(ai, *ai.SeenState, move);
    return !trial.HasLost() && (IsWinning || !trial.HasEmptiedDeck()) && !LosesLastRescue(move);
}
bool EnemyAI::Mind::LeaveOut(const Operation& move) {
    auto const* const real = ai.ALLY->Find(move.Card.Index);
    auto* const card = real ? (*field)->SearchVirtualCard(*real) : nullptr;
    if (!card) return false;
    // The old flag is returned negated: the first call sets it and gives true, a second call for
    // the same card gives false. That ends the loop in Think instead of repeating the same
    // proposal.
    if (move.Type == AIOperationType::ATTACK) return !std::exchange(card->IsCantAttackAll, true);
    if (move.Type == AIOperationType::EVOLVE) return !std::exchange(card->IsDebuffCantEvolve, true);
    if (move.Type != AIOperationType::PLAY) return false;
    // Cards in hand are left out by index in a list of the AI, which Think clears before its first
    // try.
    ai.LeftInHand.push_back(card->CardIndex);
    return true;
}

AIVirtualField& EnemyAI::LookAt(const BattleState& battle) {
    mind_->Look(battle);
    BestPlayPtnRecord = nullptr;
    PlayPtnRecorder = std::make_unique<AIPlayptnRecorder>();  // without plans
    return **mind_->field;
}
PlannedOperation EnemyAI::Think(const BattleState& battle) try {
    auto& mind = *mind_;
    // The destructor clears the flag on every way out, including exceptions.
    struct Busy {
        std::atomic<bool>& flag;
        explicit Busy(std::atomic<bool>& f) : flag(f) { flag = true; }
        ~Busy() { flag = false; }
    } const busy(mind.isThinking);
    mind.Look(battle);
    if (mind.turn != TurnCount()) mind.StartTurn();
    auto const timed = [&](PlannedOperation operation) {
        if (operation.Type == AIOperationType::TURNEND)
            operation.TurnEndDelay = StyleQuery.GetDelayTurnEndTime(*(*mind.field)->AllyClass, mind.BestPlayPtn());
        return operation;
    };
    // The rest of a win or last stand found earlier goes first, without planning anew.
    if (auto const next = mind.NextPlannedMove()) return timed(*next);
    LeftInHand.clear();
    constexpr int MostTries = 10;  // it may have to skip a whole hand
    for (int i = 0; i < MostTries; ++i) {
        mind.StartIteration();
        auto const answer = mind.Decide();
        // This runs even without an answer, since a last stand may still exist. What it returns
        // isn't passed through Accepts.
        if (auto const better = mind.FindBetter(answer)) return timed(*better);
        if (!answer) break;
        if (mind.Accepts(*answer)) return timed(*answer);
        // The refusal may have come from LosesLastRescue, and then the saving moves are ready
        // here.
        if (auto const saving = mind.NextPlannedMove()) return timed(*saving);
        if (!mind.LeaveOut(*answer)) break;
    }
    return timed({EndOfTurn(mind.isPlayerSide)});
} catch (const std::exception& fault) {  // faults in data or thinking don't stop the battle
    LogError(std::string("thinking failed: ") + fault.what());
    ++Refused;
    return {EndOfTurn(mind_->isPlayerSide)};
}

// ---- the first hand
std::vector<int> EnemyAI::Mulligan(const BattleState& battle) {
    auto& mind = *mind_;
    mind.Look(battle);
    auto& field = **mind.field;
    StyleQuery.ExecuteGameStartAttachTag(field);
    auto& hand = field.AllyHandCards;
    int const count = hand.Count();
    enum class Mark : std::uint8_t { Open, Keep, Exchange };
    std::vector<Mark> marks(std::size_t(count), Mark::Open);
    auto const mark = [&](int i) -> Mark& { return marks[std::size_t(i)]; };
    int kept = 0;
    // With copies at positions 0, 1 and 3, the first two are marked for exchange and only the one
    // at 3 can still be kept.
    for (int i = 0; i < count; ++i)  // of several copies, only the last stays open
        for (int j = i + 1; j < count; ++j)
            if (hand[i].BaseId() == hand[j].BaseId()) mark(i) = Mark::Exchange;
    for (int i = 0; i < count; ++i) {
        if (mark(i) != Mark::Open) continue;
        auto const has = [&](AIPlayTagType type) {
            return ParamQuery.IsEnabledTag(hand[i], type, EmptyPlayPtn, nullptr);
        };
        if (has(AIPlayTagType::MulliganKeep)) mark(i) = Mark::Keep, ++kept;
        if (has(AIPlayTagType::MulliganChange)) mark(i) = Mark::Exchange;
    }
    constexpr int Bishop = 7;
    auto const isKeepable = [&](int i) { return hand[i].IsUnit || (ParamQuery.classID == Bishop && hand[i].IsAmulet); };
    auto const keepFirst = [&](auto&& fits) {  // returns its cost, or 0 if there's none
        for (int i = 0; i < count; ++i)
            if (mark(i) == Mark::Open && isKeepable(i) && fits(hand[i].Cost)) {
                mark(i) = Mark::Keep;
                ++kept;
                return hand[i].Cost;
            }
        return 0;
    };
    // Without an open card of cost 2, no curve is built and only tagged cards stay. Otherwise a
    // hand costing 1, 2, 3 keeps the 2, then the 1, and as that second card costs 1, looks for a
    // 3. If the second card costs 3, it looks for a 4.
    if (kept < count && keepFirst([](int cost) { return cost == 2; })) {
        int const second = keepFirst([](int cost) { return cost == 1 || cost == 3; });
        for (int i = 0; i < count && second; ++i) {
            if (mark(i) != Mark::Open) continue;
            if (!isKeepable(i)) break;
            if (hand[i].Cost != (second == 1 ? 3 : 4)) continue;
            mark(i) = Mark::Keep;
            ++kept;
            break;
        }
    }
    std::vector<int> exchanged;
    // Cards that are still open go back as well, not just those marked for exchange. The result
    // holds card indexes, not positions in the hand.
    for (int i = 0; i < count && kept < count; ++i)
        if (mark(i) != Mark::Keep) exchanged.push_back(hand[i].CardIndex);
    return exchanged;
}
}  // namespace battle::ai
