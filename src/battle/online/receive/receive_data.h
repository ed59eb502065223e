// A message of the battle server as a record. Cards are named as the one sees them who has sent it: what is "self"
// there is the opponent's here.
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
using quivel::SELECT_OBJECT_TARGET_TYPE;
using quivel::SELECT_SKILL_OPERATION;
using quivel::SLIDE_OBJECT_TYPE;

inline constexpr int DUMMY_CARD_ID = 100011010, OTHER_DUMMY_CARD_ID = 100011020;  // stand for cards that stay secret
inline constexpr int DECK_RAN_SHORT = -99;                                        // in place of a card's number

// What a player has decided besides targets.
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

// One card: which it is, where it went, by which skill; or what a skill's condition or count came to.
struct CardDataModel {
    int Index = 0, CardId = 0, RedrawCardPosition = 0;
    bool isOpponent = false;  // this device's own
    NetworkCardPlaceState fromState = NetworkCardPlaceState::Deck;
    std::vector<NetworkCardPlaceState> ToStateList;
    int skillCardIndex = 0, publishedActiveSkillCount = -1, skillMovementNum = 0, SkillIndex = -1;
    std::vector<int> skillKeyCardIdxList, SkillKeyCardIdList;
    int playCardCost = -1;
    std::optional<int> AddLife, SetLife, AddAtk, SetAtk, AddChantCount, SetChantCount;
    int Clan = -1;
    std::string Tribe = "NONE";
    int Spellboost = -1, TroupeFlareCount = -1, AeroLanceCount = -1, RandomTargetIndex = -1;
    std::optional<std::string> AttachTarget;  // skills that others had given it
    std::optional<std::vector<int>> FusionIngredientList;
    bool IsOpen = false, IsInvoked = false, IsHighlander = false;
    bool IsGotUnapproved = false;  // a skill has taken it

    int activate = -1;  // 1: the condition held
    int SkillCallCount = -1, SkillValueCount = -1;
    std::optional<int> SkillValueParameter;
};

struct TargetData {
    int TargetIndex = 0;
    bool IsSelf = false;  // the sender's
    std::vector<int> SelectSkillIndexList;
    int ViewId = 0;  // of a watched player
};

struct ReceiveData {
    NetworkBattleURI dataUri = NetworkBattleURI::None;
    std::int64_t _timeSent = 0;
    int spin = 0;  // draws of the shared generator that come first

    // ---- an action
    PlayActionType actionType = PlayActionType::NONE;
    int playCardIndex = 0;
    std::vector<TargetData> OpponentTargetDataList, PlayerTargetDataList;
    std::vector<int> validateSkillIndexList;
    std::vector<KeyActionType> keyActionType;
    std::vector<int> choiceIdList, burialRateList;
    int transformBeforeCardId = 0, mutationAfterCardId = 0, mutationAfterCost = 0;
    bool _isSettingMutationAfterCardId = false, IsTransformChoice = false;
    bool IsChoice() const { return Has(KeyActionType::Choice) || Has(KeyActionType::HaveBeforeSkillChoice); }
    bool IsChoiceEvolution() const { return Has(KeyActionType::ChoiceEvolution); }
    bool IsBurialRate() const { return Has(KeyActionType::BurialRate); }
    bool IsAcceleratedOrCrystallize() const {
        return Has(KeyActionType::Accelerated) || Has(KeyActionType::Crystallize);
    }
    bool IsFusion() const { return Has(KeyActionType::Fusion); }

    // ---- cards
    std::vector<CardDataModel> knownCardList;            // become known; the one that acts first
    std::vector<CardDataModel> unapprovedList;           // whom skills have moved
    std::vector<CardDataModel> SkillConditionCheckList;  // what skills found among hidden cards
    std::vector<int> selfIdxList, oppoIdxList;  // first hands, from left to right: this device's and the other's

    // ---- the rest
    NetworkBattleURI receiveUri = NetworkBattleURI::None;  // which message a `Retry` wants again
    int oppoChatStamp = 0, playChatStamp = 0;
    bool isWin = false;
    RESULT_CODE result = RESULT_CODE::NotFinish, opponentResult = RESULT_CODE::NotFinish;
    JudgeEndType judgeEndType{};
    ReceiveNodeResultCode NodeResultCode = ReceiveNodeResultCode::None;

    // ---- what a watched player holds and aims at
    int idx = 0, _selectedCardIndex = 0;
    bool isSelf = false, _isPlayerCard = false, _isEvolveTargetSelect = false, _isShortenedTurn = false,
         _isNotTurnEndReady = false;
    SELECT_SKILL_OPERATION _selectSkillOperation{};
    SELECT_OBJECT_TARGET_TYPE _selectObjectTargetType{};
    SLIDE_OBJECT_TYPE _slideObjectType{};
    std::vector<int> ActiveSelectSkillIndexList, _selectedChoiceCardIdList;

private:
    bool Has(KeyActionType type) const {
        for (auto const one : keyActionType)
            if (one == type) return true;
        return false;
    }
};
}  // namespace battle
