// Rules of decks and turns that screens and battles share.
#pragma once
#include <array>
#include <string_view>

namespace quivel::Global {
enum class CHAR_TYPE { PLAYER, ENEMY, NONE, MAX };
enum class CardRarity { MIN = 1, BRONZE = 1, SILVER, GOLD, LEGEND, MAX };
inline constexpr int CARD_RARITY_MIN = 1, CARD_RARITY_BRONZE = 1, CARD_RARITY_SILVER = 2, CARD_RARITY_GOLD = 3,
                     CARD_RARITY_LEGEND = 4, CARD_RARITY_MAX = 5;

inline constexpr int NONE = -1;
inline constexpr std::string_view NONE_TEXT = "NONE", CLONE_SUFFIX = "(Clone)";

inline constexpr int EMPTY_DECK_ID = -1;
inline constexpr int STANDARD_DECK_CARD_NUM_MAX = 40, TWO_PICK_DECK_MAX_NUM = 30, WIND_FALL_DECK_MAX_NUM = 30;
inline constexpr int STANDARD_DECK_SAVABLE_CARD_NUM_MAX = 50, SAME_KIND_NUM_MAX_BASE = 3;

inline constexpr float MULLIGAN_TIME_LIMIT = 60, TURN_TIME_LIMIT = 90, TURN_TIME_EXTEND_ONPLAY = 3,
                       TURN_TIME_EXTEND_MAX = 15;  // seconds
inline constexpr int ONE_SECOND = 10000000;        // in ticks of 100 nanoseconds
inline constexpr int DAMAGE_EFFECT_MAX_NUM = 12;

inline constexpr std::array PreLoadSkinId{3918, 3904};
constexpr bool IsDravCollabSkin(int skinId) { return skinId >= 4300 && skinId <= 4399; }
inline bool IS_LOAD_ALLDONE = false;  // the player's first deck is loaded
}  // namespace quivel::Global
