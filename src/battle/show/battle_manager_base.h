// A battle that is seen: it owns the rules' state, leads through the phases and plays what the rules answer. Kinds of
// battle derive from it.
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
    // The creator of the phases may refer to this battle, so it comes second. Enters the first phase.
    virtual void Init(std::unique_ptr<IPhaseCreator>);

    static BattleManagerBase* GetIns();                // the running battle; none when there is none
    static BattleManagerBase& Running();               // throws then
    static bool IsRecovering();                        // effects made now show nothing and take no time
    virtual bool IsDisposed() const { return false; }  // it is being taken apart: nobody looks at its cards any more
    Battle& GetBattle() const { return *state_; }
    const BattleState& State() const { return state_; }
    IPhase* GetCurrentPhase() const { return _phase.get(); }

    virtual void Update(float dt);  // once a frame
    virtual void Pause();
    virtual Vfx ChangePhase(PhaseRef);  // at once; answers what the change shows

    virtual int GetFirstAttack(int /*FirstAttack*/) { return EngineRandom(2); }  // 0: the player
    virtual void SetupInitialGameState(bool doesPlayerGoFirst, bool areCardsRandomlyDrawn, int playerMaxLife,
                                       int enemyMaxLife);
    virtual MyRotationBonuses BonusesOf(bool /*isPlayer*/) const { return {}; }  // of the rotation he plays in
    virtual void StartOpening(int FirstAttack);
    virtual Vfx StartBattle();
    Vfx TurnEnd(bool isPlayer);
    Vfx ControlTurnStart(BattlePlayerBase& ended);  // the turn of one side is over: who is next?
    Vfx ControlTurnStartPlayer() { return ControlTurnStart(*GetBattle().BattleEnemy); }
    Vfx ControlTurnStartOpponent() { return ControlTurnStart(*GetBattle().BattlePlayer); }
    void MulliganSubmit();
    virtual void PlayRetire();
    virtual IBattlePlayerView& BattleView(const BattlePlayerBase&);  // a side's screen; none shows nothing

    // ---- IBattleContext
    void PlayNow(Vfx vfx) override { VfxMgr->RegisterImmediateVfx(std::move(vfx)); }
    void LockCards() override;
    std::string FillText(std::string_view text, quivel::TextValues values) const override;
    Vfx Wait(float seconds) override;
    void Trace(std::string_view) override;
    void TraceRandom(std::string_view kind, int count) override;
    void InitiateGameEndSequence(Battle&, bool hasWon) override;  // the first one counts
    int EngineRandom(int below) override;

protected:
    virtual void SetupEvent();

public:
    engine::Event<void(bool isFirst)> OnStartOpening;
    engine::Event<void()> OnWin;  // when the result is being shown
    engine::Event<void(bool hasWon)> OnBattleFinish;
    engine::Event<Vfx()> OnSubmitMulligan;

    // Recorded moves are being played again: the battle changes as always, and nothing of it is shown.
    bool IsUnseen = false;
    std::optional<bool> RecordedIsWin;  // of an old record: it holds, whatever the leaders show
    std::unique_ptr<IPhaseCreator> PhaseCreator;
    std::unique_ptr<battle::VfxMgr> VfxMgr;
    battle::LocalPlayer LocalPlayer{*this};

private:
    BattleState state_;
    PhaseRef _phase;
};
}  // namespace battle
