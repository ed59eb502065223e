// Names of assets. Game code gives a type and a short name; this returns the bundle's file or the path in it.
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

// Paths of sleeves, emblems and degrees, which are named by ids.
class ICosmeticPaths {
public:
    virtual ~ICosmeticPaths() = default;
    struct Sleeve {
        std::int64_t id = 0;
        std::string path;
        bool isPremium = false;
    };
    virtual Sleeve GetSleeve(std::int64_t id) const = 0;  // the default sleeve for an unknown id
    virtual std::string GetEmblemPath(std::int64_t id) const = 0;
    virtual std::string GetDegreePath(std::int32_t id) const = 0;
    virtual std::string GetDegreeMaskPath(std::int32_t id) const = 0;

    // call it when the tables are loaded; the object must exist until it is replaced
    static void Set(const ICosmeticPaths*);
    static const ICosmeticPaths* Get();
};

// isfetch: returns the path in the bundle, otherwise the bundle's file. Returns "" for an empty name or an asset that
// doesn't exist.
std::string GetAssetTypePath(std::string_view path, AssetLoadPathType type, bool isfetch);

// Templates that come with the application.
struct ResourcesLoadPathDefine {
    static constexpr std::string_view REWARD_RECEIVE_DIALOG = "UI/layoutParts/StoryRewardPanel",
                                      CARD_DETAIL_DIALOG = "UI/CardDetail", CARD_LIST_DIALOG = "UI/UICardList",
                                      STAGE_SELECT_DIALOG = "UI/DeckList/StageSelect",
                                      DECK_SELECTIION_CONFIRM_DIALOG = "UI/DeckList/DeckDecision";
};
}  // namespace quivel
