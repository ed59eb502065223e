#include "game/panels/achievement_window_base.h"

#include <algorithm>

#include "framework/assets/asset_paths.h"
#include "framework/toolbox.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"

namespace quivel {
std::string RewardTitle(UserGoods::Type type, std::int64_t id, std::int64_t count) {
    using enum UserGoods::Type;
    auto const name = UserGoods::getUserGoodsName(type, id);
    if (name.empty()) return {};
    bool const isPiece = type == Item && (id == 1000 || id == 1001);  // all other items are tickets
    bool const isSheet =
        (type == Item && !isPiece) || type == Card || type == SpotCard || type == SpotCardOnlyLatestCardPack;
    auto const* const unit = isSheet                 ? "Mail_0041"
                             : type == Rupy          ? "Mail_0042"
                             : type == SpotCardPoint ? "Mail_0063"
                                                     : "Mail_0040";
    return SystemText::Current().Get(unit, {name, count});
}

void ShowRewardIcon(engine::Picture& icon, AssetGroup& files, UserGoods::Type type, std::int64_t id) {
    auto name = UserGoods::GetUserGoodsImageName(type, id);
    if (auto const own = UserGoods(type, id).GetUserGoodsIndividualImageName();  // not every leader has one
        type == UserGoods::Type::Skin && Toolbox::ResourcesManager &&
        Toolbox::ResourcesManager->ExistsAssetBundleManifest(GetAssetTypePath(own, AssetLoadPathType::Item, false)))
        name = own;
    icon.gameObject().SetActive(!name.empty());
    if (name.empty()) return files.Release();
    files.Load({GetAssetTypePath(name, AssetLoadPathType::Item, false)}, [icon = engine::Ref(icon), name] {
        if (icon)
            icon->mainTexture =
                GameAssets::Load<engine::Texture>(GetAssetTypePath(name, AssetLoadPathType::Item, true));
    });
}

void AchievementWindowBase::Fields(engine::Binder& b) {
    b("achievementIconTexture", achievementIconTexture), b("labelAchievementTitle", labelAchievementTitle);
    b("labelAchievementData", labelAchievementData), b("GaugeLabel", GaugeLabel), b("GaugeUI", GaugeUI);
    b("alreadyReceived", alreadyReceived), b("Separator", _Separator);
}
void AchievementWindowBase::Show(const Row& row) {
    labelAchievementTitle->text = row.title;
    labelAchievementData->text = RewardTitle(row.type, row.id, row.count);
    alreadyReceived->gameObject().SetActive(row.isReceived);
    _Separator->gameObject().SetActive(row.hasSeparator);
    bool const hasGauge = row.required > 0;
    int const done = std::min(row.done, row.required);
    GaugeUI->gameObject().SetActive(hasGauge);
    GaugeLabel->gameObject().SetActive(hasGauge);
    GaugeLabel->text = std::to_string(done) + "/" + std::to_string(row.required);
    if (hasGauge) GaugeUI->SetValue(float(done) / float(row.required));
    ShowRewardIcon(*achievementIconTexture, icon_, row.type, row.id);
}
}  // namespace quivel
