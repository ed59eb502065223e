// A recorded battle, played back on the table of ShownBattle. A record changes the battle at once; what shows it waits
// in the queue of effects. Nothing is worked out by the rules (battle/record/replay_sides.h).
// Bodies: replay_battle.cpp the player and its pace; jumps.cpp turns; field.cpp the board of a turn's start;
// recorded_log.cpp; card_states.cpp; replay_operations.cpp which record goes where, and its handlers beside it
// (replay_handlers.h).
#pragma once
#include <optional>

#include "battle/log/battle_log_manager.h"
#include "battle/record/replay_sides.h"
#include "battle/record/stored_replay.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/watch/seen_choice.h"
#include "battle/view/watch/watched_battle.h"

namespace battle {
class ReplayControls;
class ReplayMoveTurnButton;
class ReplayMoveTurnWindow;
class ReplaySkipAnimation;

class NewReplayBattleMgr : public ShownBattle, public IReplayBattle, public WatchedBattle {
public:
    using Card = BattleCardBase;
    using Side = BattlePlayerBase;
    static constexpr int MAX_CARD_INDEX = 10000;  // no battle has so many; records may be forged
    explicit NewReplayBattleMgr(BattleContents);  // its setup names the replay
    ~NewReplayBattleMgr() override;
    void Init() override;

    // ---- the stream: a group of records a frame, while nothing is shown
    void Update(float dt) override;
    void PauseReplay();
    int NextGroup() const { return next_; }
    bool IsAtEnd() const { return next_ >= int(replay_->Groups.size()); }

    // ---- the flow
    int GetFirstAttack(int) override { return !SetUp().IsPlayerFirst.value_or(true); }
    void StartOpening(int FirstAttack) override;
    Vfx StartBattle() override;
    void FinishBattle() override;
    void PlayRetire() override;                             // he has seen enough
    bool AskToLeave() override;                             // first the back key closes the list of turns
    Vfx JudgeBattleResult(Battle&) override { return {}; }  // a record tells the end
    void DisposeBattleGameObj() override;

    // ---- turns, of the recording player, from 1 on
    int TurnCount() const;
    int ShownTurn() const;    // the one that goes on, or to which it has jumped
    void MoveTurn(int turn);  // when all that is queued has been shown
    void UpdateMoveTurnButton(int turn);
    void EnableMoveTurnButton() { SetMoveTurnButtons(true); }
    void DisableMoveTurnButton() { SetMoveTurnButtons(false); }
    void DisablePace();  // the end has come: neither pause nor steps
    void SetActiveMoveTurnButton(bool isActive);
    void SetActiveMoveTurnDialog(bool isActive);
    bool IsMoveTurnScheduled = false;
    int MulligansEnded = 0;

    // ---- records
    void StartReplayOperate(const ReplayReceiveData&);  // one record; what it can't find costs a line in the log
    void RegisterSequentialVfx(Vfx);
    BattlePlayerBase& SideOf(bool isSelf) const;
    ReplayBattleSide& ReplaySide(bool isSelf) const;
    Card* GetOwnerCard(std::string_view name) const;                     // "p12"; none
    std::vector<Card*> GetCardListFromCardNameList(const Names&) const;  // none where there is none: places match
    // What the sides ask for: each stands with the handlers of its subject.
    void TurnStart(Side&) override;
    VfxWithLoading DrawCard(Side&, const CardList& drawn, const std::vector<CardInfo>&) override;
    using ShownBattle::CreateTransformCard;  // for other cards
    Card& CreateTransformCard(Side&, Card& played, int transformCardId, Sequence&, bool isMutation) override;
    Vfx SetupTransformCard(Card&, Card& original, bool isMutation, bool loadsResources) override;
    Vfx CreatePick(Card&, const CardInfo&) override;
    Vfx UpdateHandEffect(const CardList&, const std::vector<CardInfo>&, bool forceHide) override;

    // ---- the recording player's choices
    SeenChoice Choice{*this};
    CardList CreateChoiceTokenCards(Card& acting, const std::vector<CardInfo>&);
    Vfx Fusion(Card& acting, const CardList& ingredients);  // of either side
    Vfx ShowHandEffect(bool isOn);                          // the lights of his hand, as they were told last
    Vfx ChoiceText(Card&, bool isEvolve, const CardInfo&);

    // ---- cards as they were recorded (card_states.cpp)
    void UpdateParameterModifierAndCostView(Card&, const CardInfo&);
    void UpdateParameterModifier(Card&, const CardInfo&);
    void UpdateExecutedFixedUseCostIndex(Card&, const CardInfo&);
    void UpdateTroupeFlareAndAeroLanceModifier(Card&, const CardInfo&);
    void UpdateSkillDescriptionValueList(Card&, const CardInfo&);
    void SetSkillDescriptionValueList(const CardList&, const std::vector<CardInfo>&);
    void UpdateBuffDetailSkillDescriptionValueList(Card&, const CardInfo&);
    Card& CreateCardAndSetCardTotalNum(Side&, int cardId, int index);
    Vfx UpdateAllSkillEffect(Card&, const CardInfo&) override;
    Vfx UpdateHandInfo(const std::vector<CardInfo>&, bool isImmediate);
    struct InplayUpdate {
        bool isSelfTurn = false, isInitialize = false, onlyEffect = false, updateAttackEffect = false,
             useRecordAttackEffect = false;
    };
    Vfx UpdateInplayInfo(const std::vector<CardInfo>&, const InplayUpdate&);
    void UpdateAttachedCardInfo(const std::vector<CardInfo>&);
    BuffSummary BuffsOf(const Card&) const override;
    const std::vector<int>* RecordedNumbers(const BuffInfo&, bool isEvolved) const override;
    void UpdateBuffInfo(Card&, const CardInfo&);  // with the handlers
    const ReplaySkillDescriptions* RecordedDescriptions(const Card&) const override;
    std::vector<CardInfo> LastCardInfoList;  // of the hand, as it was told last

    // ---- the log's window (recorded_log.cpp)
    Vfx UpdateBattleLog(int battleLogIndex);  // shows the lines up to there
    IBattleLog& Log() override;               // of what the rules tell, only the lists of cards count
    BattleInfoValues PlayerBattleInfo, EnemyBattleInfo;
    const BattleInfoValues* RecordedBattleInfo(bool isPlayer) const override {
        return isPlayer ? &PlayerBattleInfo : &EnemyBattleInfo;
    }

private:
    // ---- jumps.cpp
    void MakeTurnControls();
    void SetMoveTurnButtons(bool isOn);
    void AskForTurn(int turn);  // by a button
    void StartMoveTurn(int turn);
    void TakeTurnNumbers(int turn, const TurnStartInfo&);
    void LayOutTurn(int turn);
    void AllowJumps(int turn);  // he is there
    void HearAgain();

    // ---- field.cpp: everything lies where it lay as a turn began
    Vfx GenerateBothField(const TurnStartInfo&);
    void GenerateField(const ReplaySideInfo&, Side&);
    Card& GetOrCreateBattleCard(Side&, const CardInfo&);
    CardList CardsOf(Side&, const std::vector<CardInfo>&);
    void ShowPanels(const TurnStartInfo&);

    void MakeSides();
    void PlayNextGroup();
    void ShowWhoseTurn();

    std::shared_ptr<const StoredReplay> replay_;
    std::unique_ptr<ReplayBattleSide> player_, enemy_;
    std::unique_ptr<IBattleLog> lists_;
    std::unique_ptr<ReplayControls> controls_;
    engine::Ref<ReplayMoveTurnButton> _moveTurnButton;
    engine::Ref<ReplayMoveTurnWindow> _moveTurnDialog;
    engine::Ref<ReplaySkipAnimation> _replaySkipAnimation;
    int next_ = 0;                // group
    std::size_t nextRecord_ = 0;  // in it
    int _lastBattleLogIndex = 0;  // lines that are shown
    bool isOpen_ = false;
    std::optional<bool> isOwnTurnShown_;
    std::unordered_map<const Card*, ReplaySkillDescriptions> descriptions_;
    std::unordered_map<const Card*, BuffSummary> buffs_;
    std::unordered_map<const BuffInfo*, ReplayBuffInfo> copiedBuffs_;  // with the numbers of their texts
};
}  // namespace battle
