// The server's description of a battle's type, for rooms, replays and resumed battles.
#pragma once
#include <optional>

#include "battle/model/battle_setup.h"
#include "masterdata/network_define.h"

namespace engine {
class Json;
}
namespace quivel {
enum class TwoPickFormat { None, Normal, Backdraft, Cube, Chaos };
enum class RoomBattleRule { None, Bo1, Bo3, Bo5, Bo3Ban, Bo5Ban };

struct BattleParameter {
    using ServerBattleType = NetworkDefine::ServerBattleType;
    ServerBattleType BattleType{};
    Format DeckFormat = Format::Rotation;
    quivel::TwoPickFormat TwoPickFormat = quivel::TwoPickFormat::None;
    RoomBattleRule Rule = RoomBattleRule::None;
    bool IsOpenDeckRoom = false;  // players can see each other's decks

    // none if the data doesn't describe a battle
    static std::optional<BattleParameter> JsonToBattleParameter(const engine::Json&);
    bool operator==(const BattleParameter&) const = default;
    bool IsTwoPick() const;
    bool IsSealed() const { return BattleType == ServerBattleType::Sealed; }
    bool IsDisplayTwoPickIcon() const;
    battle::BattleType ConvertClientBattleType() const;  // None for an unknown type
};
}  // namespace quivel
