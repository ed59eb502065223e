// Records a battle for its replay. Events of the rules become records (record/replay_format.h), in one group for each
// move. It only reads the battle, and nothing is written before the end.
// Implemented in:
//   replay_recorder.cpp   groups, turns, the end
//   card_snapshots.cpp    the current state of cards
//   recorded_moves.cpp    plays, draws, changes, attacks, cards that leave
//   recorded_skills.cpp   skills and their effects
//   recorded_choices.cpp  what the player opens and selects
//   state_records.cpp     the state at the end of a group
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
struct SkillEffectUpdate;
struct SkillEffectOptions;

class NetworkBattleReplayOperationRecorder {
public:
    using Card = BattleCardBase;
    using Side = BattlePlayerBase;
    using Record = ReplayReceiveData;
    using Type = ReplayOperationType;

    NetworkBattleReplayOperationRecorder(Battle&, BattleLogManager&);  // both must outlive this object
    void FollowChoices(OperateMgr&);
    void FollowFusionChoices(OperateMgr&);
    std::vector<BattleInfoFilter> BattleInfoFilters[2];  // the numbers that the log window shows; index: isPlayer
    std::vector<int> PanelClasses[2];  // the classes whose panels are beside the leaders; index: isPlayer
    void RecordBattleFinish(bool isWin, int resultCode);

    StoredReplay Files;

private:
    // ---- records
    Record& Add(Type, bool isSelf = false);
    Record& AddOf(Type, const Card& owner, std::optional<bool> isSelf = {});  // an action of a card
    Record& AddOf(Type, const Card& owner, const CardList& targets);
    Record& AddChoice(Type, Card& acting, bool isEvolve);
    Record* GetLatestJsonData();                       // the last record that others can be added to
    Record* Last(std::initializer_list<Type>);         // the last record of these types in the open group
    void RecordCurrentOperationJsonData();             // closes the group
    void RecordStateAndClose(bool isTurnEnd = false);  // does nothing if a leader is destroyed
    void SetEffectData(Record&);

    // ---- turns
    void FollowTurns();
    void RecordTurnStart(Side&);
    ReplaySideInfo CreateCheckData(Side&);
    std::vector<MyRotationBonusInfo> CreateMyRotationBonusInfoList();
    ClassInfoUiInfo CreateClassInfo(Side&, bool isTurnEnd, bool isEnterForceBerserk);
    BattleInfoValues CreateBattleInfo(Side&);

    // ---- the current state of cards
    struct CardInfoOptions {
        bool isHand = false;
        bool isTurnStartInfo = false;  // short form, for cards that aren't shown on the table
        bool isPlayInfo = false;
        bool isUpdate = false;  // records only numbers that have changed
        bool isRecordFusionIngredients = false, isReservedCard = false;
    };
    struct InplayOptions {
        bool isTurnStartInfo = false;  // records everything, not only changes
        bool onlyEffect = false, forceHideAttackEffect = false;
    };
    static CardInfo Named(const Card&);  // only id, number and side
    CardInfo CreateCardInfo(Card&, const CardInfoOptions&);
    CardInfo HandCardInfo(Card& card) { return CreateCardInfo(card, {.isHand = true, .isUpdate = true}); }
    CardInfo ShortCardInfo(Card&);
    std::vector<CardInfo> ShortCardInfos(const CardList&);
    bool RecordSkillDescriptionValueListText(Card&, CardInfo&, bool isUpdate, const SideLogInfo* = nullptr,
                                             bool isBuffDetail = false);
    void CreateInplayCardData(Card&, CardInfo&, const InplayOptions&);
    CardInfo InplayCardInfo(Card&, const InplayOptions&);
    static void CreateInplaySkillEffectData(Card&, CardInfo&);
    bool CheckInplaySkillEffectChange(Card&);  // whether it has changed since it was last recorded
    static void RecordTroupeFlareAndAeroLance(const Card&, CardInfo&);
    std::optional<ReplayBuffDetail> CreateDetailInfo(Card&, bool isTurnStartInfo);
    std::vector<CardInfo> CreateAttachedCardData(bool isUpdate);
    std::optional<CardInfo> SkillDescriptionObject(Card&);  // for cards in a choice

    // ---- events
    void FollowPlays();
    void FollowDraws();
    void FollowSummons();
    void FollowValueChanges();
    void FollowFormChanges();
    void FollowFights();
    void FollowEvolutions();
    void FollowLeavingCards();
    void RecordAddToHand(Record&, Card&, CardInfo);
    void SetDestroyAndBanishCard(Record&);
    Record* RecordForLeavingCard();
    void RecordDestroy(Card&);
    void RecordBanish(Card&);
    void RecordReturn(Card&);

    // ---- skills
    void FollowSkills();
    void AddSkillSideLog(SkillBase&, const SideLogLine&);
    void TakeInSkillSideLogData(Record&);
    void RecordEffect(SkillBase&, const SkillEffectOptions&);
    void RecordSkillEffects(const CardList& changed, const SkillEffectUpdate&);

    // ---- state at the end of a group
    void RecordPlayability();
    void RecordHandEntry(Card&, CardInfo&);
    void RecordInplaySkillEffect();
    void RecordDeckInfo();
    void RecordStatusPanel();
    void RecordBattleInfo();
    void RecordClassInformationUi(bool isTurnEnd, const Card* enteredForceBerserk = nullptr);

    Battle& battle_;
    BattleLogManager& log_;
    std::list<Record> open_;  // the open group; a list, because records are completed later and must not move

    // The last recorded values, because only changes are recorded.
    struct Told {
        Numbers Description, EvoDescription, BuffDetail, EvoBuffDetail;
        ReplayBuffDetail Buffs;
        std::optional<CardInfo> Inplay;  // icons, and what the card can attack
    };
    std::unordered_map<const Card*, Told> told_;
    std::vector<MyRotationBonusInfo> _latestMyRotationBonusInfoList;

    std::optional<EffectInfo> _effectData;       // the effect for the next record
    CardList _destroyCardList, _banishCardList;  // the cards for the next record
    bool _isDuaringLeaveCard = false, _isAfterTurnEndFinish = false;

    struct Group {  // state of the open group
        bool isTurnStart = false, isImmediate = false, isChangeResonance[2] = {}, isUpdateMyRotationBonus[2] = {};
        Record *latestCompSelectData = nullptr, *latestCompFusionData = nullptr, *latestEvolveData = nullptr,
               *latestSkillEvolveData = nullptr;
        std::vector<Record*> processingSkillStartData;  // running skills, the innermost last
        std::vector<Record*> skillStartDataDuaringLeaveCard;
        struct AddedCard {
            Record* record;
            std::size_t at;  // index in its list
            Card* card;
        };
        std::vector<AddedCard> addedToHand;
        CardList latestSummonedCardList;
    } group_;
};
}  // namespace battle
