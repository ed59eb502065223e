// What comes with a sleeve: more sleeves, emblems and cards, in their pictures.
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
    engine::Ref<engine::Label> _rewardLabel, _alreadyGetLabel;  // where it has them
};

class CardSleeveRewardView : public engine::Component {
public:
    static constexpr std::size_t MAX_VIEW_REWARD = 5;
    // Those that are shown, in their order: of the first five all sleeves, then the emblems, then the cards.
    static std::vector<ShopCommonRewardInfo> SortRewardList(std::vector<ShopCommonRewardInfo>);
    // Where they lie in an area: sleeves and cards side by side, small emblems above each other. What is too wide for it
    // moves closer together.
    struct Place {
        engine::Vec2 at;
        float height;
    };
    static std::vector<Place> Arrange(const std::vector<ShopCommonRewardInfo>& sorted, engine::Vec2 area);

    static void AddFiles(const std::vector<ShopCommonRewardInfo>&, std::vector<std::string>& files);
    void SetRewardItems(const std::vector<ShopCommonRewardInfo>&);  // their files have to be loaded
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> itemOriginal;
    std::vector<engine::Ref<engine::GameObject>> shown_;
    engine::Vec2 area{200, 120};
    bool isRow = false;  // each in a cell of its own, with its name below
};
}  // namespace quivel
