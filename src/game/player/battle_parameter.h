// The kind of a battle as the server names it: of rooms, replays and battles that go on.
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
    bool IsOpenDeckRoom = false;  // players may look at the decks

    static std::optional<BattleParameter> JsonToBattleParameter(const engine::Json&);  // none: it names no battle
    bool operator==(const BattleParameter&) const = default;
    bool IsTwoPick() const;
    bool IsSealed() const { return BattleType == ServerBattleType::Sealed; }
    bool IsDisplayTwoPickIcon() const;
    battle::BattleType ConvertClientBattleType() const;  // None for one that this program doesn't know
};
}  // namespace quivel
