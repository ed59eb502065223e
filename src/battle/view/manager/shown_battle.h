// A battle on the screen. It stands between BattleManagerBase and all kinds of battle: it owns the scene's references,
// the views of all cards and sides, touch, operations and the opponent, and tells the rules which view belongs to which
// card. Copies and snapshots of cards have none, and forecasts never see it.
// Bodies: shown_battle.cpp; taking it apart: disposal.cpp.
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
    virtual void Init();           // all that needs the finished object; the maker calls it once
    static ShownBattle* GetIns();  // the running one, where nobody can pass it on; none when there is none

    // ---- what it was made from, and what it plays with
    const BattleSetup& SetUp() const { return Contents.SetUp; }
    quivel::SideLeader Leader(bool isPlayer) const;  // game/player/side_leader.h
    static const BattleSetup& SetUpNow();            // of the running one; without one, of the next
    static quivel::SideLeader LeaderNow(bool isPlayer);
    static quivel::SoundMgr& Sound();
    static quivel::EffectMgr& Effects();

    // ---- views
    BattleCardView& CardView(const BattleCardBase&) const;      // throws for a card that is not seen
    BattleCardView* FindCardView(const BattleCardBase&) const;  // none for copies, snapshots and dummies
    BattleCardView& MakeCardView(BattleCardBase&);              // once per card; further calls answer the same one
    void ForgetGoneCards();  // those that lie nowhere any more lose their objects and views
    BattleCardBase* FindCard(const engine::GameObject*) const;  // whose object it is, or whose part
    BattlePlayerViewBase& SideView(bool isPlayer) const { return *sides_[isPlayer]; }
    BattlePlayerViewBase& SideView(const BattlePlayerBase& side) const;
    BattlePlayerView& PlayerView() const;  // the own side's, with all that only the own side can do
    CardParameterListInfo& GetCardParameterListInfo(bool isPlayer) { return decks_[isPlayer]; }

    // ---- the flow
    void Update(float dt) override;
    void Pause() override;
    virtual void Resume() {}
    virtual void SetupEnemyAI();  // before the loading
    virtual Vfx HandOverTurn(BattlePlayerBase& /*ended*/) {
        return {};
    }                               // whose turn is next, where this side decides it
    virtual void FinishBattle() {}  // the playing is over, the result comes
    virtual void RecoveryEnd() {}   // it is as it was before a break, and is played on
    virtual void DelayLoadCompleteOpponentResources() {}
    virtual void DisposeBattleGameObj();  // nothing of it is left in the scene; a second call does nothing
    void StartOpening(int FirstAttack) override;
    MyRotationBonuses BonusesOf(bool isPlayer) const override;
    bool IsDisposed() const override { return isDisposed_; }
    void CreateBattleField();       // the stage behind the table
    bool IsBackGroundLoad() const;  // or it has failed
    virtual bool IsStopOperate() const { return false; }
    virtual MulliganGuide& GuideOfMulligan();
    virtual bool AskToLeave() { return false; }  // the back key comes here before the menu; true: and no further
    virtual bool CanEndTurnAtOnce() const { return LocalPlayer.HasNothingLeftToDo(); }  // without a question
    virtual bool DisableCustomMouse() const { return false; }

    // ---- services (battle_services.cpp)
    Vfx LoadCardResources(const CardList&);
    // For the panel of a card: a recorded battle has been told what has changed it, and by which numbers.
    virtual BuffSummary BuffsOf(const BattleCardBase&) const;
    virtual const std::vector<int>* RecordedNumbers(const BuffInfo&, bool /*isEvolved*/) const { return nullptr; }
    Vfx RecoveryInPlayAndHandCards();                  // a replay has jumped
    static bool IsCardPrivate(const BattleCardBase&);  // it may not be named: the opponent's, in his hand or deck
    static int CalculateCameraFieldOfView(float aspectRatio);
    void ChangeCameraFieldOfView(float aspectRatio);  // the window has changed
    std::map<std::string, int> GetMissionNecessaryInfo() const;
    // What a recorded battle tells about a side, by the priority of its row. None: it is worked out.
    virtual const std::map<int, int>* RecordedBattleInfo(bool /*isPlayer*/) const { return nullptr; }
    void TraceState(const std::string& when);  // its hash: whoever plays the same moves elsewhere compares them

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
    bool AreGiversTold = false;  // a record takes the texts that the panels of other cards show

    engine::Event<void()> OnBattleSettingInfoClear;  // it is being taken apart

    // ---- what belongs to it
    BattleContents Contents;
    std::optional<bool> EndedUnseen;  // and was over then: has the player won?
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
    std::string BgmId = "NONE";  // the stage's own music
    bool HasFocus = true;
    int isStorySuccessful = 0;  // 1: the player has won

protected:
    void SetupEvent() override;
    virtual void FirstRecoverySetting() { Contents.RecoveryRecordManager->SetupRecording(*this); }
    virtual std::unique_ptr<battle::OperateMgr> CreateOperateMgr();
    virtual int CreateBackgroundId();

private:
    void Settle();  // nothing is being shown: now every card lies where the rules have it
    std::unordered_map<const BattleCardBase*, std::unique_ptr<BattleCardView>> views_;
    std::unique_ptr<BattlePlayerViewBase> sides_[2];  // enemy, player
    CardParameterListInfo decks_[2];
    std::unique_ptr<CardVfxCreator> cardVfx_;
    std::unique_ptr<BattlePlayerVfxCreator> sideVfx_;
    engine::Ref<engine::GameObject> agent_;  // drives it, frame by frame
    bool isDisposed_ = false, wasIdle_ = true;
};
}  // namespace battle
