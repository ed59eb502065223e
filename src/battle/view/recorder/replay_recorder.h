// Records a battle, to be seen again: what happens becomes records (record/replay_format.h), in groups of one operation
// each. It follows the events of the rules, reads the battle and changes nothing. Nothing is written before the end.
// Bodies: replay_recorder.cpp groups and what closes them, turns, the end; card_snapshots.cpp cards as they are now;
// recorded_moves.cpp plays, draws, changes, fights, cards that leave; recorded_skills.cpp skills and their effects;
// recorded_choices.cpp what the player opens and picks; state_records.cpp what stands at the end of a group.
#pragma once
#include <list>
#include <unordered_map>

#include "battle/memory/card_list.h"
#include "battle/record/stored_replay.h"
#include "battle/view/log/battle_info_filter.h"

namespace battle {
class BattleLogManager;
class OperateMgr;
struct SideLogInfo;
struct SideLogLine;
struct SkillEffectOptions;

class NetworkBattleReplayOperationRecorder {
public:
    using Card = BattleCardBase;
    using Side = BattlePlayerBase;
    using Record = ReplayReceiveData;
    using Type = ReplayOperationType;

    NetworkBattleReplayOperationRecorder(Battle&, BattleLogManager&);  // both outlive it
    void FollowChoices(OperateMgr&);
    std::vector<BattleInfoFilter> BattleInfoFilters[2];  // enemy, player: numbers that the log's window shows
    std::vector<int> PanelClasses[2];                    // likewise: whose counts stand beside the leaders
    void RecordBattleFinish(bool isWin, int resultCode);

    StoredReplay Files;

private:
    // ---- records
    Record& Add(Type, bool isSelf = false);
    Record& AddOf(Type, const Card& owner, std::optional<bool> isSelf = {});  // what a card does
    Record& AddOf(Type, const Card& owner, const CardList& targets);
    Record& AddChoice(Type, Card& acting, bool isEvolve);
    Record* GetLatestJsonData();                       // of those that others are told with
    Record* Last(std::initializer_list<Type>);         // in the open group
    void RecordCurrentOperationJsonData();             // closes the group
    void RecordStateAndClose(bool isTurnEnd = false);  // unless the battle is decided
    void SetEffectData(Record&);

    // ---- turns
    void FollowTurns();
    void RecordTurnStart(Side&);
    ReplaySideInfo CreateCheckData(Side&);
    std::vector<MyRotationBonusInfo> CreateMyRotationBonusInfoList();
    ClassInfoUiInfo CreateClassInfo(Side&, bool isTurnEnd, bool isEnterForceBerserk);
    BattleInfoValues CreateBattleInfo(Side&);

    // ---- cards as they are now
    struct CardInfoOptions {
        bool isHand = false, isTurnStartInfo = false, isPlayInfo = false,
             isUpdate = false,  // of its numbers only those that have changed
            isRecordFusionIngredients = false, isReservedCard = false;
    };
    struct InplayOptions {
        bool isTurnStartInfo = false, onlyEffect = false, forceHideAttackEffect = false;
    };
    static CardInfo Named(const Card&);  // which one, and whose
    CardInfo CreateCardInfo(Card&, const CardInfoOptions&);
    CardInfo HandCardInfo(Card& card) { return CreateCardInfo(card, {.isHand = true, .isUpdate = true}); }
    CardInfo ShortCardInfo(Card&);
    std::vector<CardInfo> ShortCardInfos(const CardList&);
    bool RecordSkillDescriptionValueListText(Card&, CardInfo&, bool isUpdate, const SideLogInfo* = nullptr,
                                             bool isBuffDetail = false);
    void CreateInplayCardData(Card&, CardInfo&, const InplayOptions&);
    CardInfo InplayCardInfo(Card&, const InplayOptions&);
    static void CreateInplaySkillEffectData(Card&, CardInfo&);
    bool CheckInplaySkillEffectChange(Card&);  // since it was told
    static void RecordTroupeFlareAndAeroLance(const Card&, CardInfo&);
    std::optional<ReplayBuffDetail> CreateDetailInfo(Card&, bool isTurnStartInfo);
    std::vector<CardInfo> CreateAttachedCardData(bool isUpdate);
    std::optional<CardInfo> SkillDescriptionObject(Card&);  // for a choice

    // ---- what happens
    void FollowMoves();
    void FollowCardChanges();
    void FollowFights();
    void FollowLeavingCards();
    void RecordAddToHand(Record&, Card&, CardInfo);
    void SetDestroyAndBanishCard(Record&);
    Record* TakesLeavingCard();
    void RecordDestroy(Card&);
    void RecordBanish(Card&);
    void RecordReturn(Card&);

    // ---- skills
    void FollowSkills();
    void AddSkillSideLog(SkillBase&, const SideLogLine&);
    void TakeInSkillSideLogData(Record&);
    void RecordEffect(SkillBase&, const SkillEffectOptions&);

    // ---- what stands at the end of a group
    void RecordPlayability();
    void RecordHandEntry(Card&, CardInfo&);
    void RecordInplaySkillEffect();
    void RecordDeckInfo();
    void RecordStatusPanel();
    void RecordBattleInfo();
    void RecordClassInformationUi(bool isTurnEnd, const Card* enteredForceBerserk = nullptr);

    Battle& battle_;
    BattleLogManager& log_;
    std::list<Record> open_;  // the group that goes on: records are completed later, so they keep their places

    // What was told last, so that only changes are.
    struct Told {
        Numbers Description, EvoDescription, BuffDetail, EvoBuffDetail;
        ReplayBuffDetail Buffs;
        std::optional<CardInfo> Inplay;  // its marks, and whom it may attack
    };
    std::unordered_map<const Card*, Told> told_;
    std::vector<MyRotationBonusInfo> _latestMyRotationBonusInfoList;

    std::optional<EffectInfo> _effectData;       // waits for the record that it belongs to
    CardList _destroyCardList, _banishCardList;  // likewise
    bool _isDuaringLeaveCard = false, _isAfterTurnEndFinish = false;

    struct Group {  // of the group that goes on
        bool isTurnStart = false, isImmediate = false, isChangeResonance[2] = {}, isUpdateMyRotationBonus[2] = {};
        Record *latestCompSelectData = nullptr, *latestCompFusionData = nullptr, *latestEvolveData = nullptr,
               *latestSkillEvolveData = nullptr;
        std::vector<Record*> processingSkillStartData;  // skills that run, the innermost last
        std::vector<Record*> skillStartDataDuaringLeaveCard;
        struct AddedCard {
            Record* record;
            std::size_t at;  // in its list
            Card* card;
        };
        std::vector<AddedCard> addedToHand;
        CardList latestSummonedCardList;
    } group_;
};
}  // namespace battle
