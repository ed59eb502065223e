// A recorded battle, played back on the table of ShownBattle. A record changes the battle at once; what shows it waits
// in the queue of effects. Nothing is worked out by the rules (battle/record/replay_sides.h).
// Bodies: replay_battle.cpp the player, its buttons and its log; jumps.cpp turns; field.cpp the board of a turn's start;
// card_states.cpp; replay_operations.cpp which record goes where, and its handlers beside it (replay_handlers.h).
#pragma once
#include "battle/record/replay_format.h"
#include "battle/record/replay_sides.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/watch/watched_battle.h"

namespace battle {
class NewReplayBattleMgr : public ShownBattle, public IReplayBattle, public WatchedBattle {
public:
    using Card = BattleCardBase;
    using Side = BattlePlayerBase;
    NewReplayBattleMgr(BattleContents, ReplayFiles);
    ~NewReplayBattleMgr() override;

    // ---- the stream: a group of records a frame
    void PauseReplay();
    void MoveTurn(int turn);  // of the recording player, from 1 on; when all that is queued has been shown
    void UpdateMoveTurnButton(int turn);

    // ---- records
    // What the sides ask for: each stands with the handlers of its subject.
    void TurnStart(Side&) override;
    VfxWithLoading DrawCard(Side&, const CardList& drawn, const std::vector<CardInfo>&) override;
    Card& CreateTransformCard(Side&, Card& played, int transformCardId, Sequence&, bool isMutation) override;
    Vfx SetupTransformCard(Card&, Card& original, bool isMutation, bool loadsResources) override;
    Vfx CreatePick(Card&, const CardInfo&) override;
    CardList CreateChoiceTokenCards(Card& acting, const std::vector<CardInfo>&) override;
    Vfx Fusion(Card& acting, const CardList& ingredients, const CardInfo&) override;
    Vfx UpdateHandEffect(const CardList&, const std::vector<CardInfo>&, bool forceHide) override;
    Vfx ShowHandEffect() override;
    void ShowSideLog(Card&, bool isEvolve, const CardInfo&) override;
    void StartReplayOperate(const ReplayReceiveData&);  // one record; what it can't find costs a line in the log
    void RegisterSequentialVfx(Vfx);
    BattlePlayerBase& SideOf(bool isSelf) const;
    ReplayBattlePlayer& ReplayPlayer() const { return *player_; }
    ReplayBattleSide& ReplaySide(bool isSelf) const;
    Card* GetOwnerCard(std::string_view name) const;                     // "p12"; none
    std::vector<Card*> GetCardListFromCardNameList(const Names&) const;  // none where there is none: places match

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
    void UpdateBuffInfo(Card&, const CardInfo&);  // with the handlers
    const ReplaySkillDescriptions* RecordedDescriptions(const Card&) const override;
    Vfx UpdateBattleLog(int battleLogIndex);  // the log's window shows the lines up to there

    BattleInfoValues PlayerBattleInfo, EnemyBattleInfo;
    std::vector<CardInfo> LastCardInfoList;  // of the hand, as it was told last
    bool IsMoveTurnScheduled = false;
    int MulligansEnded = 0;

protected:
    ReplayFiles files_;
    std::unique_ptr<ReplayBattlePlayer> player_;
    std::unique_ptr<ReplayBattleSide> enemy_;
    std::unordered_map<const Card*, ReplaySkillDescriptions> descriptions_;
};
}  // namespace battle
