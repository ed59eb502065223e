// By which rules a private room is played, and which texts name them.
#pragma once
#include <string>

#include "game/player/battle_parameter.h"
#include "net/engine/api_type.h"

namespace quivel::RoomMatch {
// How many decks a rule asks for, how many of them play, and how many wins decide a series.
struct RuleRow {
    RoomBattleRule Rule;
    int SelectDeckCount, BattleDeckCount;
    bool IsMultiDeck, IsDeckBan;
    std::string_view WinTypeText;
};
const RuleRow& RuleOf(RoomBattleRule);

bool IsShowHighRankRoomRuleFormat(const BattleParameter&);  // the own rank shown is the highest of all formats
battle::BattleType RoomRuleToBattleType(const BattleParameter&);

// What the player is about to make a room with.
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

// Drafts in a room ask by other paths in each format; series of normal drafts have paths of their own.
enum class TwoPickStep { DoMatching, Finish, ResetDeck, BeginCreateDeck, SelectClass, SelectCardSet };
ApiType::Type TwoPickApi(TwoPickFormat, RoomBattleRule, TwoPickStep);
}  // namespace quivel::RoomMatch
