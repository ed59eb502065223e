// What an operation has done among cards that the other device doesn't see: a record for each event, in order. The next
// message carries them ("orderList", "uList"), then they are forgotten. Who makes which: records/records.h.
#pragma once
#include <functional>
#include <list>
#include <string>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/battle_context.h"
#include "engine/data/json.h"

namespace battle {
inline engine::Json Member(std::string_view key, engine::Json value) {  // an object with this alone
    engine::Json object;
    object.Set(key, std::move(value));
    return object;
}

// Under these names records stand in a message.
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

// One form for all kinds: whoever makes a record fills what it needs.
struct RegisterActionBase {
    OrderListParameter Kind{};
    bool IsSelf = true;  // it concerns this device's side
    std::vector<int> IndexList;
    bool NotNeedIndex = false, NotNeedSide = false;
    std::string PrivateGroupIndexMsg;  // "g2": the cards of that target, whichever they are
    engine::Json Data;                 // its own members, behind "idx" and "isSelf"
    const SkillBase* Skill = nullptr;
    int EffectSkillPublicCount = -1, EffectSkillMovement = -1;

    // ---- moves and new cards
    NetworkCardPlaceState FromPlaceState = NetworkCardPlaceState::None, ToPlaceState = NetworkCardPlaceState::None;
    Ptr<BattleCardBase> StateCard;
    bool IsWhenDraw = false, IsFlood = false;
    std::vector<int> OpenCardIndexList;  // places in the list above
    std::vector<int> HasGuardList, OverFlowIndexList;
    std::vector<std::string> SkillTargetList;
    int CardId = 0;  // of a new card; what one has turned into
    bool IsChoice = false, IsFirstOnly = false;
    int CopyCardIndex = -1, RepeatCount = -1;  // a new card may be a copy of that one
    bool IsPremium = false;
    std::vector<int> ChoiceCandidates;  // or one of these that was chosen

    // ---- conditions that only the server can answer
    int SkillTargetId = 0;  // 0: none
    std::vector<int> TargetCardIndexs;

    engine::Json MakeSendData() const;
};

// The records of the operation that goes on.
class RegisterActionManager {
public:
    explicit RegisterActionManager(const Battle& battle) : battle_(battle) {}
    std::list<RegisterActionBase> RegisterDataList;  // addresses stay
    // None, and it is dropped: in a trial, and while somebody has stopped it.
    RegisterActionBase* Add(RegisterActionBase);
    using Check = std::function<bool(const RegisterActionBase&)>;
    RegisterActionBase* Get(const Check&);      // the first; none
    RegisterActionBase* GetLast(const Check&);  // none
    void Remove(const RegisterActionBase&);
    void Clear();
    void SetStopAdd(bool isStopped) { isStopAdd_ = isStopped; }
    std::string AddTargetGroupeNum() { return "g" + std::to_string(++TargetGroupNum); }
    void SettingRecodeSkillCountData(int movement) { nowEffectMovementCount_ = movement; }

    int TargetGroupNum = 0;
    Ptr<BattleCardBase> PlayActionCardBase;  // whose play or evolution it is
    bool IsPlayActionEvol = false;
    CardList BeforeOpponentHandCardList;  // when the other player's operation began

private:
    const Battle& battle_;
    bool isStopAdd_ = false;
    int nowEffectMovementCount_ = -1;
};

// A card that a skill has moved, and that the other device can't find by itself.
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
