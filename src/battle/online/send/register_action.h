// Records of what an operation did with cards that the opponent's client can't see, in order. The next message contains
// them as "orderList" and "uList", then they are deleted. They are created in the folder records.
#pragma once
#include <functional>
#include <list>
#include <string>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/battle_context.h"
#include "engine/data/json.h"

namespace battle {
inline engine::Json Member(std::string_view key, engine::Json value) {  // an object with a single member
    engine::Json object;
    object.Set(key, std::move(value));
    return object;
}

// The names of the records in a message.
enum class OrderListParameter : std::uint8_t {
    add,
    move,
    metamorphose,
    alter,
    trigger,
    target,
    playerParam,
    exTurn,
    specialWin,
    deckOut,
    validate,
    evolution,
    skillConditionCheck,
    scan,
    playEnhance,
    reverseDeckOut,
    playCount,
    extract,
    count,
    openMyCards,
    fusion
};
std::string_view ToText(OrderListParameter);

// One type for all kinds of record. Each kind uses only some of the fields.
struct RegisterActionBase {
    OrderListParameter Kind{};
    bool IsSelf = true;  // it belongs to this client's player
    std::vector<int> IndexList;
    bool NotNeedIndex = false, NotNeedSide = false;
    std::string PrivateGroupIndexMsg;  // "g2": the cards of that group, instead of card numbers
    engine::Json Data;                 // additional members, after "idx" and "isSelf"
    const SkillBase* Skill = nullptr;
    int EffectSkillPublicCount = -1, EffectSkillMovement = -1;

    // ---- moved and new cards
    NetworkCardPlaceState FromPlaceState = NetworkCardPlaceState::None, ToPlaceState = NetworkCardPlaceState::None;
    Ptr<BattleCardBase> StateCard;
    bool IsWhenDraw = false, IsFlood = false;
    std::vector<int> OpenCardIndexList;  // positions in IndexList
    std::vector<int> HasGuardList, OverFlowIndexList;
    std::vector<std::string> SkillTargetList;
    int CardId = 0;  // id of the new card, or of the one into which a card transformed
    bool IsChoice = false, IsFirstOnly = false;
    int CopyCardIndex = -1, RepeatCount = -1;  // the new card is a copy of this one
    bool IsPremium = false;
    std::vector<int> ChoiceCandidates;  // or a chosen card out of these

    // ---- conditions that the server must check
    int SkillTargetId = 0;  // 0: none
    std::vector<int> TargetCardIndexs;

    engine::Json MakeSendData() const;
};

// The records of the current operation.
class RegisterActionManager {
public:
    explicit RegisterActionManager(const Battle& battle) : battle_(battle) {}
    std::list<RegisterActionBase> RegisterDataList;  // a list, so that addresses stay valid
    // Returns null and drops the record in trials and while recording is stopped.
    RegisterActionBase* Add(RegisterActionBase);
    using Check = std::function<bool(const RegisterActionBase&)>;
    RegisterActionBase* Get(const Check&);  // the first match, or null
    void Remove(const RegisterActionBase&);
    void Clear();
    void SetStopAdd(bool isStopped) { isStopAdd_ = isStopped; }
    std::string AddTargetGroupeNum() { return "g" + std::to_string(++TargetGroupNum); }
    void SettingRecodeSkillCountData(int movement) { nowEffectMovementCount_ = movement; }

    int TargetGroupNum = 0;
    Ptr<BattleCardBase> PlayActionCardBase;  // the card that is played or evolves
    CardList BeforeOpponentHandCardList;     // when the opponent's operation started

private:
    const Battle& battle_;
    bool isStopAdd_ = false;
    int nowEffectMovementCount_ = -1;
};

// A card that a skill moved, and that the opponent's client can't find on its own.
struct RegisterUnapproved {
    Ptr<BattleCardBase> _targetCard;
    std::vector<int> IndexList;
    NetworkCardPlaceState FromPlaceState{}, ToPlaceState{};
    bool IsPlayer = true;
    int SkillCardIdx = 0, PublishedActiveSkillCount = -1, Movement = 0;
    int CardId = 0, Clan = -1, Cost = -1;
    std::vector<int> AttachedSkillsPublishCount, RandomTargetIdx, SkillKeyCardIdxList, SkillKeyCardIdList;
    bool IsShortageDeck = false, IsInvoked = false;
};
}  // namespace battle
