// Plays a recorded battle on the screen. A record changes the battle at once, and its effects wait in the queue. No
// rules are applied (battle/record/replay_sides.h).
// Implemented in:
//   replay_battle.cpp      the player and its speed
//   jumps.cpp              jumps to a turn
//   field.cpp              the state at the start of a turn
//   recorded_log.cpp       the battle log
//   card_states.cpp        recorded values of cards
//   replay_operations.cpp  calls the handler of each record (replay_handlers.h)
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
    static constexpr int MAX_CARD_INDEX = 10000;  // more than any real battle has, but records may be forged
    explicit NewReplayBattleMgr(BattleContents);  // the setup contains the replay
    ~NewReplayBattleMgr() override;
    void Init() override;

    // ---- playing records: one group a frame, while no effect plays
    void Update(float dt) override;
    void PauseReplay();
    int NextGroup() const { return next_; }
    bool IsAtEnd() const { return next_ >= int(replay_->Groups.size()); }

    // ---- start and end
    int GetFirstAttack(int) override { return !SetUp().IsPlayerFirst.value_or(true); }
    void StartOpening(int FirstAttack) override;
    Vfx StartBattle() override;
    void FinishBattle() override;
    void PlayRetire() override;                             // the player leaves the replay
    bool AskToLeave() override;                             // the back key first closes the list of turns
    Vfx JudgeBattleResult(Battle&) override { return {}; }  // the result comes from a record
    void DisposeBattleGameObj() override;

    // ---- turns of the recording player, starting with 1
    int TurnCount() const;
    int ShownTurn() const;    // the current turn, or the target of the last jump
    void MoveTurn(int turn);  // waits until all queued effects have been played
    void UpdateMoveTurnButton(int turn);
    void EnableMoveTurnButton() { SetMoveTurnButtons(true); }
    void DisableMoveTurnButton() { SetMoveTurnButtons(false); }
    void DisablePace();  // at the end: no more pause and single steps
    void SetActiveMoveTurnButton(bool isActive);
    void SetActiveMoveTurnDialog(bool isActive);
    bool IsMoveTurnScheduled = false;
    int MulligansEnded = 0;  // 2: both sides have finished, so the turns have begun

    // ---- records
    void StartReplayOperate(const ReplayReceiveData&);  // plays one record; missing cards are logged
    void RegisterSequentialVfx(Vfx);
    BattlePlayerBase& SideOf(bool isSelf) const;
    ReplayBattleSide& ReplaySide(bool isSelf) const;
    Card* GetOwnerCard(std::string_view name) const;  // name: like "p12"; returns none if there is no such card
    // contains none for missing cards, so that indexes still match
    std::vector<Card*> GetCardListFromCardNameList(const Names&) const;
    // Called by the sides. Each function is implemented with the handlers of its topic.
    void TurnStart(Side&) override;
    VfxWithLoading DrawCard(Side&, const CardList& drawn, const std::vector<CardInfo>&) override;
    using ShownBattle::CreateTransformCard;  // the overload for other cards
    Card& CreateTransformCard(Side&, Card& played, int transformCardId, Sequence&, bool isMutation) override;
    Vfx SetupTransformCard(Card&, Card& original, bool isMutation, bool loadsResources) override;
    Vfx CreatePick(Card&, const CardInfo&) override;
    Vfx UpdateHandEffect(const CardList&, const std::vector<CardInfo>&, bool forceHide) override;

    // ---- the recording player's choices
    SeenChoice Choice{*this};
    CardList CreateChoiceTokenCards(Card& acting, const std::vector<CardInfo>&);
    Vfx Fusion(Card& acting, const CardList& ingredients);  // for both sides
    Vfx ShowHandEffect(bool isOn);                          // the recorded glow of the player's hand
    Vfx ChoiceText(Card&, bool isEvolve, const CardInfo&);

    // ---- recorded values of cards (card_states.cpp)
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
        bool isSelfTurn = false;             // it is the recording player's turn
        bool onlyEffect = false;             // texts and buffs stay as they are
        bool updateAttackEffect = false;     // also updates whether the cards can attack
        bool useRecordAttackEffect = false;  // the record says whether they can attack the leader
    };
    Vfx UpdateInplayInfo(const std::vector<CardInfo>&, const InplayUpdate&);
    void UpdateAttachedCardInfo(const std::vector<CardInfo>&);
    BuffSummary BuffsOf(const Card&) const override;
    const std::vector<int>* RecordedNumbers(const BuffInfo&, bool isEvolved) const override;
    void UpdateBuffInfo(Card&, const CardInfo&);  // implemented with the handlers
    const ReplaySkillDescriptions* RecordedDescriptions(const Card&) const override;
    std::vector<CardInfo> LastCardInfoList;  // the last recorded state of the hand

    // ---- the battle log (recorded_log.cpp)
    Vfx UpdateBattleLog(int battleLogIndex);  // shows all lines up to this index
    IBattleLog& Log() override;               // ignores what the rules report, except the lists of cards
    BattleInfoValues PlayerBattleInfo, EnemyBattleInfo;
    const BattleInfoValues* RecordedBattleInfo(bool isPlayer) const override {
        return isPlayer ? &PlayerBattleInfo : &EnemyBattleInfo;
    }

private:
    // ---- jumps.cpp
    void MakeTurnControls();
    void SetMoveTurnButtons(bool isOn);
    void AskForTurn(int turn);  // called by buttons
    void StartMoveTurn(int turn);
    void TakeTurnNumbers(int turn, const TurnStartInfo&);
    void LayOutTurn(int turn);
    void AllowJumps(int turn);  // ends the jump
    void RestoreSound();        // it is off during a jump

    // ---- field.cpp: restores the state at the start of a turn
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
    int next_ = 0;                        // index of the next group
    std::size_t nextRecord_ = 0;          // index of the next record in that group
    int _lastBattleLogIndex = 0;          // number of lines shown
    bool isOpen_ = false;                 // the table is shown, so records can be played
    std::optional<bool> isOwnTurnShown_;  // the button's last state; none: unknown after a jump
    std::unordered_map<const Card*, ReplaySkillDescriptions> descriptions_;
    std::unordered_map<const Card*, BuffSummary> buffs_;
    std::unordered_map<const BuffInfo*, ReplayBuffInfo> copiedBuffs_;  // with the numbers in their texts
};
}  // namespace battle
