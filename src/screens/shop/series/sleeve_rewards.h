// The rewards that come with a sleeve, such as other sleeves, emblems and cards, shown as pictures.
#pragma once
#include "engine/ui/widget.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
class CardSleeveRewardItem : public engine::Component {
public:
    void SetReward(const ShopCommonRewardInfo&, float height);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> _rewardTexture;
    engine::Ref<engine::Label> _rewardLabel, _alreadyGetLabel;  // optional
};

class CardSleeveRewardView : public engine::Component {
public:
    static constexpr std::size_t MAX_VIEW_REWARD = 5;
    // Takes the first five rewards, and sorts them: sleeves, then emblems, then cards.
    static std::vector<ShopCommonRewardInfo> SortRewardList(std::vector<ShopCommonRewardInfo>);
    // Calculates positions in an area: sleeves and cards side by side, small emblems one above the other. If there
    // isn't enough space, they overlap.
    struct Place {
        engine::Vec2 at;
        float height;
    };
    static std::vector<Place> Arrange(const std::vector<ShopCommonRewardInfo>& sorted, engine::Vec2 area);

    static void AddFiles(const std::vector<ShopCommonRewardInfo>&, std::vector<std::string>& files);
    void SetRewardItems(const std::vector<ShopCommonRewardInfo>&);  // their files must be loaded
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> itemOriginal;
    std::vector<engine::Ref<engine::GameObject>> shown_;
    engine::Vec2 area{200, 120};
    bool isRow = false;  // each in its own cell, with its name below
};
}  // namespace quivel
