// A message from the battle server. Cards are named from the sender's point of view: their "self" is our opponent.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "battle/model/battle_context.h"
#include "net/realtime/network_battle_define.h"

namespace battle {
using quivel::JudgeEndType;
using quivel::NetworkBattleURI;
using quivel::NetworkParameter;
using quivel::PlayActionType;
using quivel::ReceiveNodeResultCode;
using quivel::RESULT_CODE;

// What a player decided, apart from targets.
enum class KeyActionType {
    None,
    Choice,
    Accelerated,
    Crystallize,
    Fusion,
    HaveBeforeSkillChoice,
    BurialRate,
    ChoiceEvolution
};

// One card: its id, where it went and which skill moved it. Or the result of a skill's condition or count.
struct CardDataModel {
    int Index = 0, CardId = 0, RedrawCardPosition = 0;
    bool isOpponent = false;  // it belongs to the sender's opponent, which is this client's player
    bool BelongsToReceiver() const { return isOpponent; }
    NetworkCardPlaceState fromState = NetworkCardPlaceState::Deck;
    std::vector<NetworkCardPlaceState> ToStateList;
    int skillCardIndex = 0, publishedActiveSkillCount = -1, skillMovementNum = 0, SkillIndex = -1;
    std::vector<int> skillKeyCardIdxList, SkillKeyCardIdList;
    int playCardCost = -1;
    std::optional<int> AddLife, SetLife, AddAtk, SetAtk, AddChantCount, SetChantCount;
    int Clan = -1;
    std::string Tribe = "NONE";
    int Spellboost = -1, TroupeFlareCount = -1, AeroLanceCount = -1, RandomTargetIndex = -1;
    std::optional<std::string> AttachTarget;  // skills that other cards gave to it
    std::optional<std::vector<int>> FusionIngredientList;
    bool IsOpen = false, IsInvoked = false, IsHighlander = false;
    bool IsGotUnapproved = false;  // already assigned to a skill

    int activate = -1;  // 1: the condition was true
    int SkillCallCount = -1, SkillValueCount = -1;
    std::optional<int> SkillValueParameter;
};

struct TargetData {
    int TargetIndex = 0;
    bool IsSelf = false;  // belongs to the sender
    std::vector<int> SelectSkillIndexList;
    int ViewId = 0;  // for spectators: whose target it is
};

struct ReceiveData {
    NetworkBattleURI dataUri = NetworkBattleURI::None;
    std::int64_t _timeSent = 0;
    int spin = 0;  // random numbers to skip first

    // ---- a move
    PlayActionType actionType = PlayActionType::NONE;
    int playCardIndex = 0;
    std::vector<TargetData> OpponentTargetDataList, PlayerTargetDataList;
    std::vector<int> validateSkillIndexList;
    std::vector<KeyActionType> keyActionType;
    std::vector<int> choiceIdList, burialRateList;
    int transformBeforeCardId = 0, mutationAfterCardId = 0, mutationAfterCost = 0;
    bool _isSettingMutationAfterCardId = false, IsTransformChoice = false;
    bool IsChoice() const { return Has(KeyActionType::Choice) || Has(KeyActionType::HaveBeforeSkillChoice); }
    bool IsBurialRate() const { return Has(KeyActionType::BurialRate); }
    bool IsAcceleratedOrCrystallize() const {
        return Has(KeyActionType::Accelerated) || Has(KeyActionType::Crystallize);
    }
    bool IsFusion() const { return Has(KeyActionType::Fusion); }

    // ---- cards
    std::vector<CardDataModel> knownCardList;            // revealed cards, the acting one first
    std::vector<CardDataModel> unapprovedList;           // hidden cards that skills found or moved
    std::vector<CardDataModel> SkillConditionCheckList;  // what skills found among hidden cards
    std::vector<int> selfIdxList, oppoIdxList;  // opening hands from left to right: this client's, the opponent's

    // ---- other messages
    NetworkBattleURI receiveUri = NetworkBattleURI::None;  // the message that a `Retry` asks for
    int oppoChatStamp = 0, playChatStamp = 0;
    bool isWin = false;
    RESULT_CODE result = RESULT_CODE::NotFinish;
    JudgeEndType judgeEndType{};
    ReceiveNodeResultCode NodeResultCode = ReceiveNodeResultCode::None;

    // ---- for spectators: the card at which a player points
    int idx = 0;
    bool isSelf = false;

private:
    bool Has(KeyActionType type) const {
        for (auto const one : keyActionType)
            if (one == type) return true;
        return false;
    }
};
}  // namespace battle
