#include "battle/view/opponent/solo_battle_enemy_ai.h"

#include <atomic>
#include <cstdio>

#include "battle/ai/ai_console.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/opponent/ai_emote_ctrl.h"
#include "engine/assets/background.h"
#include "engine/core/log.h"
#include "engine/core/random.h"
#include "engine/core/world.h"
#include "game/player/side_leader.h"

namespace battle {
static constexpr float ShortWait = 0.2f, LongWait = 0.5f;
static constexpr double WeakLogicThresholdSecond = 7;  // seconds after which it uses simple logic to finish its turn

// One calculation of the AI. Either the background job or Stop takes it from Open to its next state.
struct SoloBattleEnemyAI::Thought {
    Thought(const BattleState& battle, IBattleContext& context) : Seen(battle, context) {}
    BattleState Seen;
    ai::PlannedOperation Answer;
    AIForecast Forecast;
    double Begun = engine::World::Get().clock().unscaledTime;
    enum State { Open, Running, Done };
    std::atomic<State> Now{Open};
    bool Take(State next) {
        State open = Open;
        return Now.compare_exchange_strong(open, next);
    }
};

SoloBattleEnemyAI::SoloBattleEnemyAI(ShownBattle& battle, const ai::AIDataLibrary& library,
                                     const ai::AISetUpData& setUp, int playerClass)
    : emoteCtrl(std::make_unique<AIEmoteCtrl>(battle, library, setUp, playerClass)),
      battle_(battle),
      mind_(library, setUp, false, playerClass),
      memory_(mind_, battle.State()),
      turns_(battle, *this, false) {
    mind_.SimulatedMovesLimit = 1'000'000;  // takes about a second
}
SoloBattleEnemyAI::~SoloBattleEnemyAI() { StopEnemyAI(); }

BattlePlayerBase& SoloBattleEnemyAI::Self() const { return *battle_.GetBattle().BattleEnemy; }

void SoloBattleEnemyAI::InitOnGame(BattlePlayerBase& self, BattlePlayerBase& opponent) {
    emoteCtrl->SetUpEmoteEvent(self, opponent);
}
CardList SoloBattleEnemyAI::Mulligan() {
    CardList cards;
    for (int const index : mind_.Mulligan(battle_.State()))
        if (auto* const card = Self().Find(index)) cards.Add(*card);
    return cards;
}

// ---- the turn
void SoloBattleEnemyAI::ExecuteEnemyAI(bool useWait) {
    turns_.PlayTurn(useWait ? OperationPace{ShortWait, LongWait} : OperationPace());
}
void SoloBattleEnemyAI::Stop() {
    AIOperationQueue.clear();
    receivedEmote_ = 0;
    if (!thought_) return;
    if (!thought_->Take(Thought::Done)) {  // the calculation is running, so wait for it, because it uses this object
        mind_.IsBattleOver = true;
        thought_->Now.wait(Thought::Running);
        mind_.IsBattleOver = false;
    }
    thought_.reset();
}
void SoloBattleEnemyAI::TurnEnd() {
    bool const wasOnTurn = turns_.IsOnTurn();
    StopEnemyAI();
    if (wasOnTurn) battle_.VfxMgr->RegisterSequentialVfx(battle_.OperateMgr->TurnEndOperation(false));
}
std::optional<Operation> SoloBattleEnemyAI::Next() {
    if (AIOperationQueue.empty()) {
        if (!thought_) StartThought();
        if (!IsThoughtDone()) return {};
        TakeAnswer();
    }
    auto next = std::move(AIOperationQueue.front());
    AIOperationQueue.pop_front();
    return next;
}
Vfx SoloBattleEnemyAI::Introduce(const Operation& move) {
    using enum OperationType;
    if (move.Type == TURNEND) return emoteCtrl->OnBeforeTurnEnd();
    if (move.Type == PLAY || move.Type == EVOLVE) emoteCtrl->OnOperation(move.Type == PLAY);
    if (move.Type == FUSION) return {};
    return emoteCtrl->GetEmote(move.Type == ATTACK   ? AIEmoteCmdType::ON_ALLY_ATTACK
                               : move.Type == EVOLVE ? AIEmoteCmdType::ON_ALLY_EVOLUTION
                                                     : AIEmoteCmdType::ON_CARD_PLAY_ALLY,
                               FindCard(battle_.GetBattle(), move.Card));
}
void SoloBattleEnemyAI::Refused(const Operation&) {  // the battle has changed since the calculation
    emoteCtrl->Expected = {};
    AIOperationQueue = {EndOfTurn(false)};
}

// ---- calculations
void SoloBattleEnemyAI::StartThought() {
    thought_ = std::make_shared<Thought>(battle_.State(), silent_);
    bool const isTalkative = !emoteCtrl->IsSilent();
    mind_.EmotePlayCounts = emoteCtrl->PlayCounts();
    engine::RunInBackground([thought = thought_, &mind = mind_, isTalkative]() -> std::function<void()> {
        if (!thought->Take(Thought::Running)) return {};
        thought->Answer = mind.Think(thought->Seen);
        if (isTalkative && !mind.IsBattleEnd())
            thought->Forecast = AIForecast::Of(mind, thought->Answer, thought->Seen);
        thought->Now = Thought::Done;
        thought->Now.notify_all();
        return {};
    });
}
bool SoloBattleEnemyAI::IsThoughtDone() {
    if (thought_->Now == Thought::Done) return true;
    if (engine::World::Get().clock().unscaledTime - thought_->Begun > WeakLogicThresholdSecond &&
        !mind_.IsRunWeakLogic) {
        mind_.IsRunWeakLogic = true;
        battle_.OperateMgr->OnWeakLogic(int(AIOperationQueue.size()));
    }
    return false;
}
void SoloBattleEnemyAI::TakeAnswer() {
    auto const thought = std::exchange(thought_, nullptr);
    char worth[32];
    std::snprintf(worth, sizeof worth, "%.2f", double(thought->Answer.Value));
    battle_.Trace(std::string("the opponent plans (") + worth + "): " + thought->Answer.Plan);
    emoteCtrl->Expected = thought->Forecast;
    battle_.VfxMgr->RegisterImmediateVfx(emoteCtrl->GetEmote(AIEmoteCmdType::ON_ITERATION_START));
    if (int const emote = std::exchange(receivedEmote_, 0)) battle_.VfxMgr->RegisterImmediateVfx(ReceiveEmote(emote));
    turnEndDelay_ = thought->Answer.TurnEndDelay;
    RegistActionOperationQueue(std::move(thought->Answer));
}
Vfx SoloBattleEnemyAI::ReceiveEmote(int emotionType) {
    if (!IsThinking()) return emoteCtrl->GetEmote(AIEmoteCmdType::ON_RECEIVE, nullptr, emotionType);
    receivedEmote_ = emotionType;
    return {};
}

// ---- the AI in place of a player
void RankMatchEnemyAI::InitOnGame(BattlePlayerBase&, BattlePlayerBase&) { emoteCtrl->BeSilent(); }
std::optional<Operation> RankMatchEnemyAI::Next() {
    double const now = engine::World::Get().clock().unscaledTime;
    if (!turnBegun_) turnBegun_ = now;
    if (isTimeUp_) {  // plays the decided move without a pause, then ends the turn
        if (!next_) next_ = EndOfTurn(false);
        playAt_ = now;
    }
    if (!next_) {
        if (!asked_) asked_ = now;
        next_ = SoloBattleEnemyAI::Next();
        if (!next_) return {};
        bool const isPlain = next_->Type == OperationType::TURNEND || next_->Type == OperationType::ATTACK;
        double const pause = isPlain ? 0 : double(engine::RandomRange(0.0f, THINKING_INTERVAL_SEC));
        playAt_ = pause > now - asked_ ? now + pause : now;
        if (next_->Type == OperationType::TURNEND) playAt_ = turnBegun_ + double(turnEndDelay_);
    }
    if (!_isConnectNetwork || now < playAt_) return {};
    asked_ = 0;
    return std::exchange(next_, {});
}
void RankMatchEnemyAI::TurnEnd() {
    isTimeUp_ = next_.has_value();
    if (!isTimeUp_) SoloBattleEnemyAI::TurnEnd();
}
void RankMatchEnemyAI::Stop() {
    next_.reset();
    isTimeUp_ = false;
    turnBegun_ = asked_ = 0;
    SoloBattleEnemyAI::Stop();
}

std::unique_ptr<IEnemyAI> MakeThinkingOpponent(ShownBattle& battle, const ai::AIDataLibrary& library) {
    if (!library.setupInfoBuf) return nullptr;
    auto const& from = battle.SetUp();
    auto const player = battle.Leader(true);
    auto setUp = *library.setupInfoBuf;
    setUp.randomSeed = unsigned(*from.Seed);
    setUp.playerCharaId = from.Player.CharaId;
    setUp.specialAbilityList = from.Opponent.specialAbilityIdList;
    if (battle.Leader(false).HasSecondClass()) setUp.subClassID = from.Enemy.SubClassId;
    if (player.HasSecondClass()) setUp.playerSubClassID = from.Player.SubClassId;
    ai::SetAIConsole([](const std::string& text) { engine::LogWarning("the computer opponent: " + text); });
    if (from.Mode.IsAINetwork) return std::make_unique<RankMatchEnemyAI>(battle, library, setUp, player.ClassId());
    return std::make_unique<SoloBattleEnemyAI>(battle, library, setUp, player.ClassId());
}
}  // namespace battle
