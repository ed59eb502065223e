// Items, buttons of received gifts, countries, ranks, named colours and products of the shop.
#pragma once
#include <array>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
class CsvColumns;
class MasterTexts;
class TextMap;

struct Item {
    // clang-format off
    enum class Type {
        TwoPickTicket = 1, CardPackTicket, Orb, ColosseumTicket, OrbPiece, SpotCardBuildDeckTicket, LeaderSkinTicket
    };
    // clang-format on
    static constexpr int ID_CHALLENGE_TICKET = 1, ID_COLOSSEUM_TICKET = 2, ID_ORB = 1000, ID_ORB_PIECE = 1001,
                         BINGO_TICKET = 2001, BINGO_TICKET_2 = 2002, ID_CARD_PACK_TICKET_MIN = 10001,
                         ID_SPOT_CARD_BUILD_DECK_TICKET_MIN = 60000, ID_SPOT_CARD_BUILD_DECK_TICKET_MAX = 69999,
                         ID_LEADER_SKIN_TICKET_MIN = 70000, ID_LEADER_SKIN_TICKET_MAX = 79999, ID_TICKET_MAX = 99999;
    static constexpr int goodsType = 4;  // UserGoods::Type::Item

    Item(CsvColumns&, const MasterTexts&);
    static const Item* GetItemData(int userGoodsType, std::int64_t userGoodsId);  // none if it isn't a known item
    static Type GetItemType(int userGoodsType, std::int64_t userGoodsId);         // 0 if it isn't a known item
    static bool IsTicket(int userGoodsType, std::int64_t userGoodsId);
    static constexpr bool IsSpotCardBuildDeckTicket(int id) {
        return id >= ID_SPOT_CARD_BUILD_DECK_TICKET_MIN && id <= ID_SPOT_CARD_BUILD_DECK_TICKET_MAX;
    }
    static constexpr bool IsLeaderSkinTicket(int id) {
        return id >= ID_LEADER_SKIN_TICKET_MIN && id <= ID_LEADER_SKIN_TICKET_MAX;
    }

    int UserGoodsId = 0;
    Type type{};
    std::string thumbnail, name;
    std::optional<std::string> unit, unitFormat;  // none for an unknown type
};

struct GiftTransition {
    explicit GiftTransition(CsvColumns&);
    struct TransitionButton {
        std::string text;        // key of a system text
        std::string transition;  // the screen that it opens
        std::optional<int> Status;
    };
    int rewardType = 0, rewardDetailId = 0;
    std::vector<TransitionButton> buttons;
};

struct Country {
    Country(CsvColumns&, const TextMap& texts);
    std::string countryId, categoryText;
};

struct Rank {
    int rank_id = 0;
    std::string rank_name, rank_path;
};

struct ColorCode {
    static constexpr std::string_view MASTER_NAME = "color_code";
    struct Value {
        float r = 1, g = 0, b = 0, a = 1;
        bool operator==(const Value&) const = default;
    };
    // clang-format off
    enum class eColorCodeId {
        CARD_PANEL_QUEST_TITLE_OUTLINE, CARD_PANEL_QUEST_TITLE_GRAD_TOP, CARD_PANEL_QUEST_TITLE_GRAD_BOTTOM,
        QuestBackButtonGradientTop, QuestBackButtonGradientBottom, QuestFooterOutline, QuestFooterGradientTop,
        QuestFooterGradientBottom, QuestPeriodColor, QuestSelectButtonTextColor, QuestSelectButtonOnEffectColor,
        QuestSelectButtonRippleEffectColor, CARD_PANEL_GP_SP_LINE_SPRITE_COLOR, CARD_PANEL_GP_SP_TITLE_OUTLINE,
        CARD_PANEL_GP_SP_TITLE_GRAD_TOP, CARD_PANEL_GP_SP_TITLE_GRAD_BOTTOM,
        CARD_PANEL_GP_SP_ROUND_INFO_OUTLINE, GP_SP_BACK_BTN_GRAD_TOP, GP_SP_BACK_BTN_GRAD_BOTTOM,
        GP_SP_FOOTER_OUTLINE, GP_SP_FOOTER_GRAD_TOP, GP_SP_FOOTER_GRAD_BOTTOM, GP_SP_WIN_NUM_OUTLINE,
        GP_SP_WIN_NUM_GRAD_TOP, GP_SP_WIN_NUM_GRAD_BOTTOM, GP_SP_WIN_NUM_UNIT_OUTLINE,
        GP_SP_WIN_NUM_UNIT_GRAD_TOP, GP_SP_WIN_NUM_UNIT_GRAD_BOTTOM, GP_SP_WIN_OUTLINE, GP_SP_WIN_GRAD_TOP,
        GP_SP_WIN_GRAD_BOTTOM, GP_SP_LOSE_OUTLINE, GP_SP_LOSE_GRAD_TOP, GP_SP_LOSE_GRAD_BOTTOM,
        GP_SP_MATCH_COLOR, GP_SP_DECISION_BTN_2_COLOR, CARD_PANEL_GP_LINE_SPRITE_COLOR,
        CARD_PANEL_GP_TITLE_OUTLINE, CARD_PANEL_GP_TITLE_GRAD_TOP, CARD_PANEL_GP_TITLE_GRAD_BOTTOM,
        COMPETITION_DECISION_BUTTON_EFFECT_COLOR, WIN_ORB_EFFECT_COLOR, LOSE_ORB_EFFECT_COLOR,
        DECISION_BTN_2_COLOR, CLASS_ELF_OUTLINE, CLASS_ROYAL_OUTLINE, CLASS_WITCH_OUTLINE, CLASS_DRAGON_OUTLINE,
        CLASS_NECROMANCER_OUTLINE, CLASS_VANPIRE_OUTLINE, CLASS_BISHOP_OUTLINE, CLASS_NEMESIS_OUTLINE,
        CLASS_SHADOW_OUTLINE, SEALED_CLASS_ELF_EFFECT_COLOR, SEALED_CLASS_ROYAL_EFFECT_COLOR,
        SEALED_CLASS_WITCH_EFFECT_COLOR, SEALED_CLASS_DRAGON_EFFECT_COLOR, SEALED_CLASS_NECRO_EFFECT_COLOR,
        SEALED_CLASS_VAMPIRE_EFFECT_COLOR, SEALED_CLASS_BISHOP_EFFECT_COLOR, SEALED_CLASS_NEMESIS_EFFECT_COLOR,
        MAX
    };
    // clang-format on
    // Lines are "NAME:#rrggbb". Adds new colours and replaces existing ones.
    static void BuildData(std::string_view text);
    static Value Get(eColorCodeId);                // red if the text doesn't define it
    static std::string_view NameOf(eColorCodeId);  // the name in layouts and in the text
    static std::optional<eColorCodeId> Parse(std::string_view name);
};

// Reads "#rgb", "#rgba", "#rrggbb", "#rrggbbaa" or the name of a common colour. Returns none for anything else.
std::optional<ColorCode::Value> ParseHtmlColor(std::string_view);

class Mastershop {
public:
    struct Shop {
        explicit Shop(CsvColumns&);
        int id = 0;
        std::string store_product_id, name, text;
        int price = 0, charge_jewel = 0, free_jewel = 0;
    };
    Mastershop() = default;
    explicit Mastershop(std::vector<Shop> rows);  // throws for a repeated id
    const Shop* Get(int id) const;
    std::vector<std::string> ProductIdList;

private:
    std::map<int, Shop> dictionary_;
};
}  // namespace quivel
