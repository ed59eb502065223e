// A card's type, class and tribes, and their names in data and skill texts.
#pragma once
#include <string_view>
#include <vector>

namespace quivel {
// CLASS is a leader, NORMAL a follower, FIELD an amulet, and CHANT_FIELD an amulet with a countdown.
enum class CharaType { CLASS, NORMAL, FIELD, CHANT_FIELD, SPELL, EVOLUTION, MAX, NONE = MAX };

// clang-format off
enum class ClanType {
    ALL, ELF, MIN = ELF, ROYAL, WITCH, DRAGON, NECRO, VAMPIRE, BISHOP, NEMESIS, MAX,
    NONE = 10,  // this value is fixed by messages and the server
    SHADOW = 99
};
// clang-format on
inline constexpr int ClassCount = int(ClanType::MAX) - 1;  // classes have the numbers from 1; 0 is neutral

// clang-format off
enum class TribeType {
    ALL, LORD, LEGION, WHITE_RITUAL, TESSARO, ARTIFACT, LOOTING, MACHINE, FOOD, LEVIN, NATURE, BANQUET, HERO, ARMED,
    CHESS, HELLBOUND, SCHOOL, MAX, NONE = MAX
};
// clang-format on

enum class TribeChangeType { CHANGE, ADD };

struct CardBasePrm {
    using CharaType = quivel::CharaType;
    using ClanType = quivel::ClanType;
    using TribeType = quivel::TribeType;
    using TribeChangeType = quivel::TribeChangeType;
    struct TribeInfo {
        std::vector<TribeType> TribeTypeList;
        TribeChangeType ChangeType = TribeChangeType::CHANGE;
    };

    static constexpr int MAX_LIFE = 20;
    // From these values on, a leader is in a state that skills can ask for.
    static constexpr int BERSERK_COUNT = 10;  // life, or less
    static constexpr int AVARICE_COUNT = 2;   // cards drawn in the turn
    static constexpr int WRATH_COUNT = 7;     // times damaged in the player's own turns
    static constexpr int AWAKE_PP = 7;        // play points for each turn
    static constexpr int MAX_DRAW_CARD = 8;

    static const std::vector<TribeType>& DefaultType();  // contains only ALL

    static CharaType ToStrCharaType(std::string_view name);  // NONE for an unknown name
    static ClanType ToStrClanType(std::string_view number);  // throws if it isn't a number
    static TribeType ToStrTribeType(std::string_view name);
    static std::string_view NameOf(TribeType);
    static bool ToBoolIsFoil(std::string_view number);

    static bool ClanTypeIsUseable(ClanType clan) { return clan >= ClanType::MIN && clan < ClanType::MAX; }
    static bool IsFollowerCard(CharaType type) { return type == CharaType::NORMAL; }
    static bool IsSpellCard(CharaType type) { return type == CharaType::SPELL; }
    static bool IsAmuletCard(CharaType type) { return type == CharaType::FIELD || type == CharaType::CHANT_FIELD; }
    static std::string_view GetCardTypeName(CharaType);

    // Returns the first class that is named in an option such as "clan=elf", or NONE.
    static ClanType GetClanType(std::string_view text);
    // Returns all tribes that are named in a condition. Names may need a leading "tribe=" (isTribeCheck) or "tribe!="
    // (isNotEqual). If there are none, the list only has MAX.
    static std::vector<TribeType> CreateTribeTypeList(std::string_view text, bool isTribeCheck, bool isNotEqual);
};
}  // namespace quivel
