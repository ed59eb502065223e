// Values and helpers that screens and battles share: rules of decks and turns, languages and fonts, colours and places of
// cards.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/values.h"
#include "framework/util/language.h"

namespace engine {
class GameObject;
class Label;
}  // namespace engine

namespace quivel {
// Holds only constants, types and static functions, so no object of it is needed. Four members can
// change while the program runs: IS_LOAD_ALLDONE, GAME_FONT_NAME, jpn_font and GAME_FONT. They are
// static inline, so all files that include this header share one copy of each.
struct Global {
    using Color = engine::Color;
    using Vec2 = engine::Vec2;
    using Vec3 = engine::Vec3;
    // NONE is 2 here, unlike Global::NONE, which is -1. MAX is one past the last value.
    enum class CHAR_TYPE { PLAYER, ENEMY, NONE, MAX };
    // BRONZE shares the value 1 with MIN, and LEGEND is 4. MAX is 5, one past the last, so a loop
    // runs from MIN to below MAX. An array indexed directly by rarity needs five entries, with
    // entry 0 unused.
    enum class CardRarity { MIN = 1, BRONZE = 1, SILVER, GOLD, LEGEND, MAX };

    static constexpr int NONE = -1;
    static constexpr std::string_view NONE_TEXT = "NONE", CLONE_SUFFIX = "(Clone)";
    static constexpr int EMPTY_DECK_ID = -1;
    static constexpr int STANDARD_DECK_CARD_NUM_MAX = 40, TWO_PICK_DECK_MAX_NUM = 30, WIND_FALL_DECK_MAX_NUM = 30;
    // The number of cards that can be saved is 10 above STANDARD_DECK_CARD_NUM_MAX, so a saved
    // deck is not proved to be within that limit.
    static constexpr int STANDARD_DECK_SAVABLE_CARD_NUM_MAX = 50, SAME_KIND_NUM_MAX_BASE = 3;
    // The same numbers as CardRarity for code that works with int, since an enum class does not
    // convert by itself. Change both together.
    static constexpr int CARD_RARITY_MIN = 1, CARD_RARITY_BRONZE = 1, CARD_RARITY_SILVER = 2, CARD_RARITY_GOLD = 3,
                         CARD_RARITY_LEGEND = 4, CARD_RARITY_MAX = 5;
    static constexpr int DAMAGE_EFFECT_MAX_NUM = 12;
    // TURN_TIME_EXTEND_ONPLAY goes five times into TURN_TIME_EXTEND_MAX.
    static constexpr float MULLIGAN_TIME_LIMIT = 60, TURN_TIME_LIMIT = 90, TURN_TIME_EXTEND_ONPLAY = 3,
                           TURN_TIME_EXTEND_MAX = 15;  // seconds
    static constexpr float DRAG_DISTANCE = 40;         // pixels
    // 10,000,000 times 100 nanoseconds is one second. An int holds only about 214 seconds in these
    // ticks, so convert to 64 bits before multiplying by longer times.
    static constexpr int ONE_SECOND = 10000000;        // in ticks of 100 nanoseconds
    // The base size has an aspect ratio of 2, wider than the 1.777 with which
    // GameMgr::ScreenAspect starts.
    static constexpr float BASE_SCREEN_WIDTH_SIZE = 1280, BASE_SCREEN_HEIGHT_SIZE = 640;
    // Width divided by height, like GameMgr::ScreenAspect. A 16:9 screen has about 1.778 and so
    // stays below the 1.8, while a 4:3 screen with 1.333 is below both values.
    static constexpr float WideFieldOfViewAspectRatioThreshold = 1.5f, ASPECT_RATIO_OVER_16_9 = 1.8f;
    static constexpr int NormalFieldOfView = 60, WideFieldOfView = 70;
    static constexpr int DEFAULT_EMBLEM_ID = 100000000, DEFAULT_DEGREE_ID = 300003;
    // GameStart::OnLoadComplete sets it after loading the deck data, and the LoadFlags step of a
    // reset clears it.
    static inline bool IS_LOAD_ALLDONE = false;  // the player's first deck is loaded
    static constexpr std::array PreLoadSkinId{3918, 3904};
    // Larger than the number of rows in LanguagePropList, so it must not serve as the bound of a
    // loop over that table.
    static constexpr int LANG_MAX = 9;

    static constexpr int BATTLE_LAYER = 10, SUB_PARTICLES_LAYER = 12, HIGH_RANK_EVOLVE_LAYER = 13, BATTLE_UNDER_LAYER = 15,
                         SYSTEM_UI_LAYER = 22, FRONT_UI_LAYER = 24, CUT_IN_LAYER = 31;
    // GameStart::Install hands this function to the engine. Test the result for -1 before using it
    // as a layer.
    static int LayerByName(std::string_view name);  // as layouts write them; -1 for no such layer

    // Cards that code treats specially.
    static constexpr int GOBLIN_CARD_ID = 100011010, FIGHTER_CARD_ID = 100011020, EVOLVE_TO_OTHER_CARD_INITIAL_ID = 910,
                         RITE_OF_THE_IGNORANT_ID = 900344060, GHIOS_SPARKLING_PRISM_ID = 120341020, ARAMIS_ID = 900241110,
                         WIELDER_OF_THE_COSMOS_ID = 123841020, GOBLIN_MAGE_ID = 125021010,
                         DRAGON_QUEENS_CASTLE_ID = 127432010, ROOM_SERVICE_DEVIL_ACCELERATE_ID = 800624030,
                         ARCHANGEL_OF_EVOCATION_ID = 117031020, PEERLESS_WARRIOR_ID = 129241020;
    // Being negative, it must never be used to index a list, and it differs from NONE, so a test
    // against NONE does not catch it.
    static constexpr int REAPER_CARD_IDX = -99;  // an index, no id

    // Components run from 0 to 1. CARD_DEFAULT_COLOR takes whatever engine::Color has as its
    // defaults, so it changes if they do.
    static constexpr Color CARD_SELECT_COLOR{0, 1, 1}, CARD_PASSIVE_COLOR{1, 0, 0}, CARD_DEFAULT_COLOR{},
        CARD_INACTIVE_COLOR{0.2f, 0.2f, 0.2f}, CARD_BLESS_EFFECT_COLOR{0.7f, 1, 0},
        CARD_POWERDOWN_EFFECT_COLOR{1, 0.8f, 0.4f}, CARD_LABEL_FRAME_TEXT_COLOR{1, 0.992f, 0.922f},
        CARD_LABEL_FRAME_TEXT_RED_COLOR{1, 0.7f, 0.7f}, CARD_LABEL_FRAME_COST_COLOR{0, 0.2f, 0},
        CARD_LABEL_FRAME_ATTACK_COLOR{0.2f, 0.2f, 0.4f}, CARD_LABEL_FRAME_HEALTH_COLOR{0.4f, 0.2f, 0.2f},
        CARD_LABEL_FRAME_LESS_THAN_MAX_COLOR{0.9f, 0.75f, 0.7f},
        CARD_LABEL_FRAME_LESS_THAN_BASE_COLOR{160 / 255.f, 130 / 255.f, 70 / 255.f};
    // The f in 255.f matters: 160 / 255.f is about 0.627, while 160 / 255 in whole numbers would
    // be 0.
    static constexpr Color FRAME_COLOR_CAN_ACT{0, 1, 160 / 255.f}, FRAME_COLOR_CAN_ACT_RESTRICTED{1, 1, 0},
        FRAME_COLOR_SKILL_YELLOW{192 / 255.f, 1, 0}, FRAME_COLOR_SKILL_PURPLE{128 / 255.f, 112 / 255.f, 1},
        FRAME_COLOR_SKILL_LIGHT_BLUE{0, 202 / 255.f, 1}, FRAME_COLOR_SELECTABLE{1, 160 / 255.f, 0};
    static constexpr Color PROTECTION_COLOR_DAMAGE_CUT{0, 64 / 255.f, 1}, PROTECTION_COLOR_INDESTRUCTIBLE{1, 128 / 255.f, 0},
        PROTECTION_COLOR_MULTI_INVALID{0, 1, 176 / 255.f}, PROTECTION_COLOR_DAMAGE_REFLECTION{1, 32 / 255.f, 32 / 255.f};
    static constexpr Color EVOLVE_TRAIL_COLOR_NORMAL{1, 0.8f, 0.2f}, EVOLVE_TRAIL_COLOR_SKILL{0, 0.2f, 0.4f};
    // WITCH has two colours and the others one, so code that picks a colour by class has to choose
    // between them.
    static constexpr Color EFFECT_COLOR_ELF{64 / 255.f, 1, 128 / 255.f}, EFFECT_COLOR_ROYAL{1, 224 / 255.f, 64 / 255.f},
        EFFECT_COLOR_WITCH_1{224 / 255.f, 64 / 255.f, 1}, EFFECT_COLOR_WITCH_2{67 / 255.f, 82 / 255.f, 155 / 255.f},
        EFFECT_COLOR_DRAGON{1, 128 / 255.f, 32 / 255.f}, EFFECT_COLOR_NECROMANCER{128 / 255.f, 64 / 255.f, 1},
        EFFECT_COLOR_VANPIRE{1, 64 / 255.f, 64 / 255.f}, EFFECT_COLOR_BISHOP{1, 240 / 255.f, 160 / 255.f},
        EFFECT_COLOR_NEMESIS{64 / 255.f, 128 / 255.f, 1};

    // The last value goes past 1, the edge of the texture in UV space, so what appears there
    // depends on how the texture wraps.
    static constexpr engine::Rect CARD_2D_UV_RECT{0, 0, 1, 1.1f};
    // The scales belong to different spaces, from 0.0024 for the name's text to 226 for a card in
    // a list, so they cannot be swapped. The z of 0 in SCALE_SKILL_TEXT flattens that text.
    static constexpr Vec3 CARD_BASE_POS{0, 0, 0}, CARD_BASE_ROT{0, -180, 0}, CARD_BASE_SCALE{1, 1, 1},
        CARD_BASE_STAY_SCALE{18, 18, 18}, CARD_BASE_SELECT_SCALE{2.42f, 1, 3.2f}, CARD_LIST_SCALE{170, 226, 1},
        CARD_BATTLE_SCALE{1, 1, 1}, CARD_BATTLE_ROTATION{-10, 0, 0}, CLASS_BATTLE_SCALE{1, 1, 1},
        CLASS_BATTLE_POSITION_PLAYER{0, 0, 0}, CLASS_BATTLE_POSITION_ENEMY{0, 0, 0},
        EP_PANEL_POSITION_PLAYER{-229, -11.29f, 0}, POSITION_COST_ICON{-1.68f, 2.1f, -0.2f},
        POSITION_ATK_ICON{-1.6f, -2.2f, -0.2f}, POSITION_LIFE_ICON{1.6f, -2.2f, -0.2f}, POSITION_NAME_TEXT{0, 2, -0.2f},
        POSITION_SKILL_TEXT{0, -28, -0.03f}, SCALE_CARD_ICON{0.4f, 0.4f, 1}, SCALE_NAME_TEXT{0.0024f, 0.0024f, 1},
        SCALE_SKILL_TEXT{1.25f, 1.25f, 0};
    static constexpr Vec2 WEBVIEW_NORMAL_SIZE{1100, 440};

    // Where a card's name stands, by its length.
    static constexpr int CARD_NAME_LIMIT_LENGTH_ENG = 11, CARD_NAME_LIMIT_LENGTH_JPN = 5;
    // The normal position lies 75 to the right of the short one, but only 10 in the 2D pair, so
    // the two pairs are not interchangeable.
    static constexpr Vec2 CARD_NAME_POS_SHORT{0, 0}, CARD_NAME_POS_NORMAL{75, 0}, CARD_NAME_POS_SHORT_2D{0, 109},
        CARD_NAME_POS_NORMAL_2D{10, 109};
    static constexpr Vec3 CARD_NAME_POSTION_ADD{0, 10, 0};
    static constexpr float CARD_NAME_Z_ALPHABET_LANGUAGE = -0.1f;
    static constexpr int CARD_NAME_SIZE_ALPHABET_LANGUAGE = 32;
    static void SetRepositionNameLabel(engine::Label&, std::string_view orgText, bool is2D);

    // ---- languages
    using LANG_TYPE = quivel::LANG_TYPE;
    // Joins the names that one language goes by: LangType is the short key that settings save,
    // Name is the device's form, and Font is a file name from fontFileNames without its extension.
    // "Korean" leads to "Kor" and the font "2002L".
    struct LanguageProps { std::string_view LangType, Name, Font, DisplayName; };
    // Keep English first, because the first row is the fallback. A new row may also need an entry
    // in WordBreakLanguages, AlphabetLanguages and fontFileNames.
    static constexpr LanguageProps LanguagePropList[] = {  // the first one stands in for any other
        {"Eng", "English", "TT0818M", "English"},   {"Kor", "Korean", "2002L", "한국어"},
        {"Cht", "ChineseTraditional", "DFPT_W7_0", "繁體中文"}, {"Fre", "French", "TT0818M", "Français"},
        {"Ita", "Italian", "TT0818M", "Italiano"},  {"Ger", "German", "TT0818M", "Deutsch"},
        {"Spa", "Spanish", "TT0818M", "Español"}};
    // Korean is here but not in AlphabetLanguages, because it puts spaces between words without
    // using the Latin alphabet. Cht is in neither list.
    static constexpr LANG_TYPE WordBreakLanguages[] = {LANG_TYPE::Eng, LANG_TYPE::Fre, LANG_TYPE::Ita,
                                                       LANG_TYPE::Ger, LANG_TYPE::Spa, LANG_TYPE::Kor};
    static constexpr LANG_TYPE AlphabetLanguages[] = {LANG_TYPE::Eng, LANG_TYPE::Fre, LANG_TYPE::Ita, LANG_TYPE::Ger,
                                                      LANG_TYPE::Spa};
    static std::string_view GetSystemLanguage();  // the device's, as in LanguageProps::Name; "Unknown" for all others
    static bool IsSupportedSystemLanguage(std::string_view sysLang);
    // Call IsSupportedSystemLanguage first, as GameStart::SetLanguageData does; otherwise a
    // fallback to "Eng" looks the same as a device set to English.
    static std::string_view GetLanguageType(std::string_view sysLang);
    static bool IsSupportedLanguageType(std::string_view langType);
    static std::string_view GetDisplayLanguage(std::string_view type);
    static std::string_view GetFontLangType(std::string_view type);
    static LANG_TYPE CastToLangType(std::string_view type) { return ToLanguage(type); }
    static bool IsAlphabetLanguage();   // the one that texts are in
    static bool IsWordBreakLanguage();  // lines break between words

    // ---- fonts
    static constexpr std::string_view BASE_GAME_FONT_NAME = "A-OTF-KaiminTuStd-Bold",
                                      BASE_BITMAP_FONT_NAME = "FOT-TsukuAOldMinPr6-E", CHS_FONT = "DFGBWB7-900";
    // Both start as copies of the same constant; changing one affects neither the other nor the
    // constant.
    static inline std::string GAME_FONT_NAME{BASE_GAME_FONT_NAME}, jpn_font{BASE_GAME_FONT_NAME};
    // The extensions differ in kind and case, so a file name cannot be built by adding a fixed
    // ending to a font's name.
    static constexpr std::string_view fontFileNames[] = {"A-OTF-KaiminTuStd-Bold.otf", "TT0818M.TTF", "2002L.otf",
                                                         "DFPT_W7_0.ttf", "DFGBWB7-900.ttf"};
    // The GameFont step of a reset empties it again.
    static inline std::string GAME_FONT;  // what labels name; "": the program's own

    // ---- texts
    static constexpr std::string_view BBCodePattern = R"((\[[a-z0-9\/\-]*\]))",
                                      BBCodePatternName = R"((\[[a-z0-9\/\-]*(rub\<[^\>]*\>)*\]))";
    // A zero-width space: it draws nothing but takes three bytes in UTF-8, so it counts in the
    // length of a string.
    static constexpr std::string_view ZERO_WIDTH_MARKER = "\u200b";
    // The text in lines that fit the label, none of which begins or ends with a character that must not stand there.
    static std::string GetConvertWrapText(engine::Label&, std::string_view orgText);
    static int GetTextLineCount(std::string_view text);
    static std::string ConvertToWithoutBBCode(std::string_view text);

    // The names from the top down, for log lines.
    static std::vector<std::string> GetParentList(const engine::GameObject&, bool isOwnContains);
    static std::string GetParentListToString(const engine::GameObject&, bool isOwnContains);

    // Both ends belong to the range: 4300 and 4399 give true, 4299 and 4400 false.
    static constexpr bool IsDravCollabSkin(int skinId) { return skinId >= 4300 && skinId <= 4399; }
};
}  // namespace quivel
