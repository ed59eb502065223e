#include "screens/shop/shared/reward_confirm.h"

#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
class RewardConfirmDialog : public engine::Component {  // "UI/layoutParts/Dialog/RewardConfirm"
public:
    void Show(const RewardConfirmTexts& texts, const std::vector<RewardBase::Reward>& shown) {
        mainFirstLabel->text = texts.mainFirst, mainSecondLabel->text = texts.mainSecond, subLabel->text = texts.sub;
        auto& panel = engine::MakeTemplate("UI/layoutParts/StoryRewardPanel", rewards.Get());
        panel.SetLayer(gameObject().layer, true);
        panel.SetActive(true);
        auto& list = panel.NeedComponent<RewardBase>();
        list.SetActiveRewardLabel(false);
        for (auto const& reward : shown) list.AddReward(reward);
        constexpr std::size_t besideEachOther = RewardBase::REWARD_NUM_PER_PAGE;
        if (shown.size() <= besideEachOther)
            list.EndCreate();
        else  // all of them fit on the screen
            list.AllInEndCreate(float(besideEachOther) / float(shown.size()), 0);
    }
    void Fields(engine::Binder& b) override {
        b("mainFirstLabel", mainFirstLabel), b("mainSecondLabel", mainSecondLabel), b("subLabel", subLabel);
        b("rewards", rewards);
    }

private:
    engine::Ref<engine::Label> mainFirstLabel, mainSecondLabel, subLabel;
    engine::Ref<engine::GameObject> rewards;
};
}  // namespace
const engine::ComponentType& RewardConfirmType() { return engine::TypeOf<RewardConfirmDialog>(); }

void FillWithRewards(DialogBase& dialog, const RewardConfirmTexts& texts,
                     const std::vector<RewardBase::Reward>& rewards) {
    FillDialog<RewardConfirmDialog>(dialog, "UI/layoutParts/Dialog/RewardConfirm").Show(texts, rewards);
}
}  // namespace quivel
