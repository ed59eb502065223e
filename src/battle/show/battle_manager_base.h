// A battle on the screen. It owns the battle's state, changes its phases, and plays the effects that the rules return.
// The kinds of battle derive from it.
#pragma once
#include "battle/model/battle.h"
#include "battle/model/battle_context.h"
#include "battle/model/my_rotation_bonus.h"
#include "battle/show/local_player.h"
#include "battle/show/phase.h"
#include "battle/show/vfx_mgr.h"

namespace battle {
class BattleManagerBase : public IBattleContext {
public:
    BattleManagerBase(int seed, const ICardSource&,
                      std::unique_ptr<battle::VfxMgr> = std::make_unique<battle::VfxMgr>());
    ~BattleManagerBase() override;
    // Enters the first phase. Not part of the constructor, because the creator of the phases may refer to this battle.
    virtual void Init(std::unique_ptr<IPhaseCreator>);

    static BattleManagerBase* GetIns();                // the running battle, or null
    static BattleManagerBase& Running();               // the same, but throws if there is none
    static bool IsRecovering();                        // if true, new effects show nothing and take no time
    virtual bool IsDisposed() const { return false; }  // it is being destroyed, so its cards must not be shown
    Battle& GetBattle() const { return *state_; }
    const BattleState& State() const { return state_; }
    IPhase* GetCurrentPhase() const { return _phase.get(); }

    virtual void Update(float dt);  // once per frame
    virtual void Pause();
    virtual Vfx ChangePhase(PhaseRef);  // at once; returns the effects of the change

    virtual int GetFirstAttack(int /*FirstAttack*/) { return EngineRandom(2); }  // 0: the player
    virtual void SetupInitialGameState(bool doesPlayerGoFirst, bool areCardsRandomlyDrawn, int playerMaxLife,
                                       int enemyMaxLife);
    virtual MyRotationBonuses BonusesOf(bool /*isPlayer*/) const { return {}; }  // for the player's own rotation
    virtual void StartOpening(int FirstAttack);
    virtual Vfx StartBattle();
    Vfx TurnEnd(bool isPlayer);
    Vfx ControlTurnStart(BattlePlayerBase& ended);  // starts the next turn after this side's turn
    Vfx ControlTurnStartPlayer() { return ControlTurnStart(*GetBattle().BattleEnemy); }
    Vfx ControlTurnStartOpponent() { return ControlTurnStart(*GetBattle().BattlePlayer); }
    void MulliganSubmit();
    virtual void PlayRetire();
    virtual IBattlePlayerView& BattleView(const BattlePlayerBase&);  // a side's screen, or a dummy

    // ---- IBattleContext
    void PlayNow(Vfx vfx) override { VfxMgr->RegisterImmediateVfx(std::move(vfx)); }
    void LockCards() override;
    std::string FillText(std::string_view text, quivel::TextValues values) const override;
    Vfx Wait(float seconds) override;
    void Trace(std::string_view) override;
    void TraceRandom(std::string_view kind, int count) override;
    void InitiateGameEndSequence(Battle&, bool hasWon) override;  // only the first call counts
    int EngineRandom(int below) override;

protected:
    virtual void SetupEvent();

public:
    engine::Event<void(bool isFirst)> OnStartOpening;
    engine::Event<void()> OnWin;  // when the result is shown
    engine::Event<void(bool hasWon)> OnBattleFinish;
    engine::Event<Vfx()> OnSubmitMulligan;

    // Set while recorded moves are repeated: the battle changes, but nothing is shown.
    bool IsUnseen = false;
    std::optional<bool> RecordedIsWin;  // for old replays: replaces the calculated result
    std::unique_ptr<IPhaseCreator> PhaseCreator;
    std::unique_ptr<battle::VfxMgr> VfxMgr;
    battle::LocalPlayer LocalPlayer{*this};

private:
    BattleState state_;
    PhaseRef _phase;
};
}  // namespace battle
