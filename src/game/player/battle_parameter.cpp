/*
 * Turns the server's description of a battle into a BattleParameter and answers questions about
 * it. JsonToBattleParameter reads the fields, and ConvertClientBattleType later maps them to the
 * client's own battle type. For most types the server's type alone decides; room drafts also need
 * the draft format, and Colosseum the deck format.
 */
#include "game/player/battle_parameter.h"

#include "engine/data/json.h"
#include "game/player/server_format.h"

namespace quivel {
using Server = NetworkDefine::ServerBattleType;
using Client = battle::BattleType;

std::optional<BattleParameter> BattleParameter::JsonToBattleParameter(const engine::Json& data) {
    // Only these two keys are required. The others fall back to 0, which gives None for the draft
    // format and the rule, and a closed deck room.
    if (!data.Find("battle_type") || !data.Find("deck_format")) return std::nullopt;
    return BattleParameter{.BattleType = Server(data["battle_type"].ToInt()),
                           .DeckFormat = ParseApiFormat(data["deck_format"].ToInt()),
                           .TwoPickFormat = quivel::TwoPickFormat(data.Get("two_pick_type", 0)),
                           .Rule = RoomBattleRule(data.Get("battle_rule", 0)),
                           .IsOpenDeckRoom = data.Get("is_deck_confirmable", 0) == 1};
}
bool BattleParameter::IsTwoPick() const {
    return BattleType == Server::TwoPick || BattleType == Server::RoomTwoPick || BattleType == Server::ColosseumTwoPick;
}
// Looks at the draft format alone, not at BattleType as IsTwoPick does, so the two can differ.
// Cube and Chaos get no icon.
bool BattleParameter::IsDisplayTwoPickIcon() const {
    return TwoPickFormat == quivel::TwoPickFormat::Normal || TwoPickFormat == quivel::TwoPickFormat::Backdraft;
}

static Client RoomDraftOf(TwoPickFormat format) {
    switch (format) {
        case TwoPickFormat::Normal:
        case TwoPickFormat::Cube:
        case TwoPickFormat::Chaos:
            return Client::RoomTwoPick;
        case TwoPickFormat::Backdraft:
            return Client::TwoPickBackdraft;
        // Also takes None, so a room draft whose data had no two_pick_type ends up here.
        default:
            return Client::None;
    }
}
Client BattleParameter::ConvertClientBattleType() const {
    switch (BattleType) {
        case Server::Practice:
            return Client::Practice;
        case Server::Story:
            return Client::Story;
        case Server::Free:
            return Client::FreeBattle;
        case Server::Rank:
            return Client::RankBattle;
        case Server::OpenRoom:
            return Client::RoomBattle;
        case Server::TwoPick:
            return Client::TwoPick;
        case Server::RoomTwoPick:
            return RoomDraftOf(TwoPickFormat);
        case Server::Colosseum:
            // Every deck format other than Hof and Windfall counts as normal, Rotation for
            // example.
            return DeckFormat == Format::Hof        ? Client::ColosseumHof
                   : DeckFormat == Format::Windfall ? Client::ColosseumWindFall
                                                    : Client::ColosseumNormal;
        case Server::ColosseumTwoPick:
            return Client::ColosseumTwoPick;
        case Server::Sealed:
            return Client::Sealed;
        case Server::Gathering:
            return Client::Gathering;
        case Server::OfflineEvent:
            return Client::OfflineEvent;
        case Server::Competition:
            return Client::Competition;
        case Server::Quest:
            return Client::Quest;
        case Server::BossRushQuest:
            return Client::BossRushQuest;
    }
    // Reached when the number cast from the JSON matches no case, since the cast doesn't check it.
    return Client::None;
}
}  // namespace quivel
