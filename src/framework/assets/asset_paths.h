// How assets are named: game code gives a kind and a short name; the bundle's file and the place inside it follow.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "framework/assets/asset_path_rows.h"

namespace quivel {
enum class AssetLoadPathType {
#define QUIVEL_ROW(name, inside, bundle) name,
    QUIVEL_ASSET_PATHS(QUIVEL_ROW)
#undef QUIVEL_ROW
        Count
};
static_assert(int(AssetLoadPathType::Count) == 124);

// Sleeves, emblems and degrees are named by ids that their tables translate.
class ICosmeticPaths {
public:
    virtual ~ICosmeticPaths() = default;
    struct Sleeve {
        std::int64_t id = 0;
        std::string path;
        bool isPremium = false;
    };
    virtual Sleeve GetSleeve(std::int64_t id) const = 0;  // the default one for an unknown id
    virtual std::string GetEmblemPath(std::int64_t id) const = 0;
    virtual std::string GetDegreePath(std::int32_t id) const = 0;
    virtual std::string GetDegreeMaskPath(std::int32_t id) const = 0;

    static void Set(const ICosmeticPaths*);  // by the tables, once they are there; must live until it is replaced
    static const ICosmeticPaths* Get();
};

// isfetch: the path inside the bundle; else the bundle's file. "" for an empty name and for what doesn't exist.
std::string GetAssetTypePath(std::string_view path, AssetLoadPathType type, bool isfetch);

// Things that come with the application.
struct ResourcesLoadPathDefine {
    static constexpr std::string_view REWARD_RECEIVE_DIALOG = "UI/layoutParts/StoryRewardPanel",
                                      CARD_DETAIL_DIALOG = "UI/CardDetail", CARD_LIST_DIALOG = "UI/UICardList",
                                      STAGE_SELECT_DIALOG = "UI/DeckList/StageSelect",
                                      DECK_SELECTIION_CONFIRM_DIALOG = "UI/DeckList/DeckDecision";
};
}  // namespace quivel
