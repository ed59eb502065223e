// What a card is: kind, class, tribes; with the names that data and skill texts use for them.
#pragma once
#include <string_view>
#include <vector>

namespace quivel {
enum class CharaType { CLASS, NORMAL, FIELD, CHANT_FIELD, SPELL, EVOLUTION, MAX, NONE = MAX };

// clang-format off
enum class ClanType {
    ALL, ELF, MIN = ELF, ROYAL, WITCH, DRAGON, NECRO, VAMPIRE, BISHOP, NEMESIS, MAX,
    NONE = 10,  // so do messages and the server call it
    SHADOW = 99
};
// clang-format on
inline constexpr int ClassCount = int(ClanType::MAX) - 1;  // numbered from 1; 0 is neutral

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
    static constexpr int BERSERK_COUNT = 10;
    static constexpr int AVARICE_COUNT = 2;
    static constexpr int WRATH_COUNT = 7;
    static constexpr int AWAKE_PP = 7;
    static constexpr int MAX_DRAW_CARD = 8;

    static const std::vector<TribeType>& DefaultType();  // only ALL

    static CharaType ToStrCharaType(std::string_view name);  // NONE for no such name
    static ClanType ToStrClanType(std::string_view number);  // throws when it is no number
    static TribeType ToStrTribeType(std::string_view name);
    static std::string_view NameOf(TribeType);  // as above  // NONE for no such name
    static bool ToBoolIsFoil(std::string_view number);

    static bool ClanTypeIsUseable(ClanType clan) { return clan >= ClanType::MIN && clan < ClanType::MAX; }
    static bool IsFollowerCard(CharaType type) { return type == CharaType::NORMAL; }
    static bool IsSpellCard(CharaType type) { return type == CharaType::SPELL; }
    static bool IsAmuletCard(CharaType type) { return type == CharaType::FIELD || type == CharaType::CHANT_FIELD; }
    static std::string_view GetCardTypeName(CharaType);

    // The first class named in an option such as "clan=elf"; NONE without one.
    static ClanType GetClanType(std::string_view text);
    // All tribes named in a condition, with "tribe=" or "tribe!=" before the name if asked for; MAX alone for none.
    static std::vector<TribeType> CreateTribeTypeList(std::string_view text, bool isTribeCheck, bool isNotEqual);
};
}  // namespace quivel
