// A row of missions and the like: what is to be done, how far the player is, and what it brings.
#pragma once
#include <string>

#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/ui/ui_gauge.h"
#include "masterdata/user_goods.h"

namespace quivel {
// "Rupies x50", as rows of rewards name them. Empty for an item that the tables don't know.
std::string RewardTitle(UserGoods::Type, std::int64_t id, std::int64_t count);
// Its small picture, as soon as that is loaded; the group holds it. Hidden for what has none.
void ShowRewardIcon(engine::Picture&, AssetGroup&, UserGoods::Type, std::int64_t id);

class AchievementWindowBase : public engine::Component {  // "UI/layoutParts/AchievementWindow"
public:
    struct Row {
        std::string title;
        UserGoods::Type type;
        std::int64_t id;
        int count;
        int done = 0, required = 0;  // none required: there is no gauge
        bool isReceived = false, hasSeparator = false;
    };
    void Fields(engine::Binder&) override;
    void Show(const Row&);

private:
    engine::Ref<engine::Picture> achievementIconTexture;
    engine::Ref<engine::Label> labelAchievementTitle, labelAchievementData, GaugeLabel, alreadyReceived;
    engine::Ref<UIGauge> GaugeUI;
    engine::Ref<engine::Sprite> _Separator;
    AssetGroup icon_;
};
}  // namespace quivel
