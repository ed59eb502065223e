// A battle on the screen, the base of all kinds of battle. It owns the scene's references, the views of cards and
// sides, touch, operations and the opponent. The rules ask it for the view of a card. Copies and snapshots of cards
// have no view, and forecasts don't use this class. Taking it apart: disposal.cpp.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <unordered_map>

#include "battle/show/battle_manager_base.h"
#include "battle/view/manager/battle_contents.h"
#include "battle/view/manager/battle_scene_refs.h"
#include "battle/view/manager/loading_sign.h"
#include "battle/view/table/deck_pile.h"

namespace quivel {
class EffectMgr;
class SideLeader;
class SoundMgr;
}  // namespace quivel

namespace battle {
class BackGroundBase;
class BattleCamera;
class BattleCardView;
class BattleLogManager;
class BattlePlayerVfxCreator;
class BattlePlayerView;
class BattlePlayerViewBase;
class BattleUIContainer;
class CardVfxCreator;
class CardVoiceInfoCache;
class DetailMgr;
class IBattleResourceMgr;
class IEmotion;
class IEnemyAI;
struct MulliganGuide;
class IPlayerEmotion;
class ITurnPanelControl;
class OperateMgr;
class PanelMgr;
class Prediction;
class SBattleLoad;
class TouchControl;
struct BuffInfo;
struct BuffSummary;

class ShownBattle : public BattleManagerBase {
public:
    explicit ShownBattle(BattleContents);
    ~ShownBattle() override;
    using BattleManagerBase::Init;
    virtual void Init();           // second step of construction, because it calls virtual functions; call it once
    static ShownBattle* GetIns();  // the running battle, or none; only for code that can't get it as an argument

    // ---- what the battle was made from
    const BattleSetup& SetUp() const { return Contents.SetUp; }
    quivel::SideLeader Leader(bool isPlayer) const;  // game/player/side_leader.h
    static const BattleSetup& SetUpNow();            // of the running battle, or else of the next one
    static quivel::SideLeader LeaderNow(bool isPlayer);
    static quivel::SoundMgr& Sound();
    static quivel::EffectMgr& Effects();

    // ---- views
    BattleCardView& CardView(const BattleCardBase&) const;      // throws if the card has no view
    BattleCardView* FindCardView(const BattleCardBase&) const;  // none for copies, snapshots and dummies
    BattleCardView& MakeCardView(BattleCardBase&);  // makes the view on the first call, later returns the same one
    void ForgetGoneCards();                         // deletes views and objects of cards that are in no zone any more
    BattleCardBase* FindCard(const engine::GameObject*) const;  // the card that this object belongs to
    BattlePlayerViewBase& SideView(bool isPlayer) const { return *sides_[isPlayer]; }
    BattlePlayerViewBase& SideView(const BattlePlayerBase& side) const;
    BattlePlayerView& PlayerView() const;  // the local player's side
    CardParameterListInfo& GetCardParameterListInfo(bool isPlayer) { return decks_[isPlayer]; }

    // ---- the flow
    void Update(float dt) override;
    void Pause() override;
    virtual void Resume() {}
    virtual void SetupEnemyAI();  // called before loading
    // starts the next turn if this device decides about it
    virtual Vfx HandOverTurn(BattlePlayerBase& /*ended*/) { return {}; }
    virtual void FinishBattle() {}                        // the last turn is over and the result follows
    virtual void RecoveryEnd() {}                         // an interrupted battle has been restored and continues
    virtual void DelayLoadCompleteOpponentResources() {}  // everything is loaded, and the opening follows
    virtual void DisposeBattleGameObj();                  // removes everything from the scene; further calls do nothing
    void StartOpening(int FirstAttack) override;
    MyRotationBonuses BonusesOf(bool isPlayer) const override;
    bool IsDisposed() const override { return isDisposed_; }
    void CreateBattleField();       // makes the stage behind the table
    bool IsBackGroundLoad() const;  // true also if loading has failed
    virtual bool IsStopOperate() const { return false; }
    virtual MulliganGuide& GuideOfMulligan();
    virtual bool AskToLeave() { return false; }  // called for the back key before the menu; true: the key was handled
    // whether the button ends the turn without a question
    virtual bool CanEndTurnAtOnce() const { return LocalPlayer.HasNothingLeftToDo(); }
    virtual bool DisableCustomMouse() const { return false; }

    // ---- services (battle_services.cpp)
    Vfx LoadCardResources(const CardList&);
    // What has changed a card, for its detail panel. Replays return what was recorded.
    virtual BuffSummary BuffsOf(const BattleCardBase&) const;
    virtual const std::vector<int>* RecordedNumbers(const BuffInfo&, bool /*isEvolved*/) const { return nullptr; }
    Vfx RecoveryInPlayAndHandCards();  // after a jump in a replay
    // the card may not be revealed, because it is in the opponent's hand or deck
    static bool IsCardPrivate(const BattleCardBase&);
    static int CalculateCameraFieldOfView(float aspectRatio);
    void ChangeCameraFieldOfView(float aspectRatio);  // called when the window's size has changed
    void LayAtEdges();  // puts decks and leaders in their places at the edges of the screen
    std::map<std::string, int> GetMissionNecessaryInfo() const;
    // Values of a side that were recorded, by the priority of their row. None: they are calculated.
    virtual const std::map<int, int>* RecordedBattleInfo(bool /*isPlayer*/) const { return nullptr; }
    // logs a hash of the battle, to compare with other devices that play the same moves
    void TraceState(const std::string& when);

    // ---- IBattleContext
    bool IsAdminWatch() const override { return GetBattle().IsAdminWatch(); }
    bool IsShowBattleEffect() const override;
    int GetOverriddenCardId(int cardId) const override;
    ICardVfxCreator& VfxCreator(const BattleCardBase&) override;
    IBattlePlayerVfxCreator& VfxCreator(const BattlePlayerBase&) override;
    IBattleCardView& View(const BattleCardBase&) override;
    IBattleLog& Log() override;
    IBattlePlayerView& BattleView(const BattlePlayerBase&) override;
    bool CheckMovable(const BattleCardBase&, bool isOnDraw, bool isSkipSelecting, bool isRecording) const override;
    BattleCardBase& CreateTransformCard(BattleCardBase& originalCard, int tokenId, bool isPlayer) override;
    void InitiateGameEndSequence(Battle&, bool hasWon) override;
    void ClearSideLog() override;
    bool IsShowBuffDetail(const BattleCardBase&) const override;
    bool IsShowBuffDetail(const BattlePlayerBase&) const override;
    bool IsShowFusionInfo(const BattleCardBase&) const override;
    bool AreGiversTold = false;  // texts are recorded as they stand in the panels of other cards

    engine::Event<void()> OnBattleSettingInfoClear;  // raised when the battle is taken apart

    // ---- parts
    BattleContents Contents;
    std::optional<bool> EndedUnseen;  // set if the battle ended before it was shown: whether the player has won
    BattleSceneRefs Scene;
    engine::Ref<SBattleLoad> Loader;
    engine::Ref<battle::BattleUIContainer> BattleUIContainer;
    std::shared_ptr<IBattleResourceMgr> BattleResourceMgr;
    std::unique_ptr<battle::TouchControl> TouchControl;
    std::unique_ptr<battle::OperateMgr> OperateMgr;
    std::unique_ptr<IEnemyAI> EnemyAI;
    std::unique_ptr<IPlayerEmotion> PlayerEmotion;  // emotes/emotion.h
    std::unique_ptr<IEmotion> EnemyEmotion;
    IEmotion& Emotion(bool isPlayer) const;
    std::unique_ptr<battle::Prediction> Prediction;
    std::unique_ptr<battle::DetailMgr> DetailMgr;
    std::unique_ptr<BattleLogManager> BattleLog;
    std::unique_ptr<battle::PanelMgr> PanelMgr;
    std::unique_ptr<battle::CardVoiceInfoCache> CardVoiceInfoCache;
    std::unique_ptr<ITurnPanelControl> TurnPanelControl;
    battle::LoadingSign LoadingSign;
    std::unique_ptr<battle::BattleCamera> _battleCamera;  // table/field_camera.h
    std::unique_ptr<BackGroundBase> _backGround;          // the stage; none before CreateBattleField
    int BackgroundId = 9;
    std::string BgmId = "NONE";  // NONE: the stage's own music
    bool HasFocus = true;
    int isStorySuccessful = 0;  // 1 if the player has won, in every kind of battle

protected:
    void SetupEvent() override;
    virtual void FirstRecoverySetting() { Contents.RecoveryRecordManager->SetupRecording(*this); }
    virtual std::unique_ptr<battle::OperateMgr> CreateOperateMgr();
    virtual int CreateBackgroundId();

private:
    void Settle();  // puts every card where the rules have it; runs when no effect is playing
    std::unordered_map<const BattleCardBase*, std::unique_ptr<BattleCardView>> views_;
    std::unique_ptr<BattlePlayerViewBase> sides_[2];  // enemy, player
    CardParameterListInfo decks_[2];
    std::unique_ptr<CardVfxCreator> cardVfx_;
    std::unique_ptr<BattlePlayerVfxCreator> sideVfx_;
    engine::Ref<engine::GameObject> agent_;  // calls Update in each frame
    bool isDisposed_ = false, wasIdle_ = true;
};
}  // namespace battle
