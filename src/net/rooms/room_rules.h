// The rules of private rooms, and their texts.
#pragma once
#include <string>

#include "game/player/battle_parameter.h"
#include "net/engine/api_type.h"

namespace quivel::RoomMatch {
// Number of decks to choose, number of decks that play, and whether decks are banned.
struct RuleRow {
    RoomBattleRule Rule;
    int SelectDeckCount, BattleDeckCount;
    bool IsMultiDeck, IsDeckBan;
    std::string_view WinTypeText;
};
const RuleRow& RuleOf(RoomBattleRule);

bool IsShowHighRankRoomRuleFormat(const BattleParameter&);  // shows the player's highest rank of all formats
battle::BattleType RoomRuleToBattleType(const BattleParameter&);

// The settings for a new room.
struct RoomRuleSetting {
    BattleParameter BattleParameterInstance{.BattleType = BattleParameter::ServerBattleType::OpenRoom,
                                            .DeckFormat = Format::None,
                                            .Rule = RoomBattleRule::Bo1};
    bool EnableFriendWatch = false, EnableGuildWatch = false;
    bool Is2Pick() const {
        return BattleParameterInstance.BattleType == BattleParameter::ServerBattleType::RoomTwoPick;
    }

    static std::string GetBattleTypeString(const BattleParameter&);
    static std::string GetWinTypeString(RoomBattleRule);
    static std::string GetTopBarString(const BattleParameter&, bool isTournament);
};

// Drafts in rooms use different request paths for each format and for series.
enum class TwoPickStep { DoMatching, Finish, ResetDeck, BeginCreateDeck, SelectClass, SelectCardSet };
ApiType::Type TwoPickApi(TwoPickFormat, RoomBattleRule, TwoPickStep);
}  // namespace quivel::RoomMatch
