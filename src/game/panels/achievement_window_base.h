// A row of missions and the like: what is to be done, how far the player is, and what it brings.
#pragma once
#include <functional>
#include <string>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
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
    struct Button {
        std::string text;  // none: there is no button
        std::function<void()> onClick;
        bool isGrey = false, isGold = false;  // gold: something waits to be taken
    };
    struct Row {
        std::string title;
        UserGoods::Type type;
        std::int64_t id;
        int count;
        int done = 0, required = 0;  // none required: there is no gauge
        bool isReceived = false, hasSeparator = false;
        // What a few lists have besides:
        AchievementWindowBase::Button button{};
        int stars = 0, litStars = 0;  // levels, and how many of them he has
        std::string reward{};         // said in place of the goods' name and number
        std::string icon{};           // a built-in picture in place of that of the goods
        std::string timeLeft{};
        std::string mark{};     // another word than "done", such as that time is over
        std::string person{};   // whom it is about, where others have their gauge; a plain text
        std::string waiting{};  // it hasn't begun: this stands in place of all but the picture,
        std::string notice{};   // a longer line in place of what it brings
    };
    void Fields(engine::Binder&) override;
    void Show(const Row&);

private:
    void ShowStars(int all, int lit);
    engine::Ref<engine::Picture> achievementIconTexture;
    engine::Ref<engine::Label> labelAchievementTitle, labelAchievementData, GaugeLabel, alreadyReceived, timeLeft_,
        person_, waiting_, notice_;
    engine::Ref<UIGauge> GaugeUI;
    engine::Ref<engine::Sprite> _Separator, goButtonReward, frame_;
    engine::Ref<engine::Grid> StarTable;
    engine::Ref<engine::GameObject> StarOriginal;
    AssetGroup icon_;
};
}  // namespace quivel
