// A row for a mission or achievement: what to do, the progress and the reward.
#pragma once
#include <functional>
#include <string>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/ui/ui_gauge.h"
#include "masterdata/user_goods.h"

namespace quivel {
// Returns a title such as "Rupies x50", or "" for an unknown item.
std::string RewardTitle(UserGoods::Type, std::int64_t id, std::int64_t count);
// Shows the small picture of a reward when it is loaded. The group keeps it loaded. Hides the widget if there is no
// picture.
void ShowRewardIcon(engine::Picture&, AssetGroup&, UserGoods::Type, std::int64_t id);

class AchievementWindowBase : public engine::Component {  // "UI/layoutParts/AchievementWindow"
public:
    struct Button {
        std::string text;  // "": no button
        std::function<void()> onClick;
        bool isGrey = false, isGold = false;  // isGold: a reward is ready
    };
    struct Row {
        std::string title;
        UserGoods::Type type;
        std::int64_t id;
        int count;
        int done = 0, required = 0;  // required 0: no gauge
        bool isReceived = false, hasSeparator = false;
        // Only for some lists:
        AchievementWindowBase::Button button{};
        int stars = 0, litStars = 0;  // number of levels, and how many the player has reached
        std::string reward{};         // replaces the reward's name and number
        std::string icon{};           // a built-in picture instead of the reward's
        std::string timeLeft{};
        std::string mark{};     // replaces the text "done", for example after the deadline
        std::string person{};   // name of a player, instead of the gauge; shown without tags
        std::string waiting{};  // for a row that hasn't started: replaces everything except the picture
        std::string notice{};   // a longer text instead of the reward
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
