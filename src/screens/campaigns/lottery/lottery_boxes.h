// A box of the lottery on its screen.
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "net/requests/campaigns/lottery_tasks.h"

namespace quivel {
// Shows one reward of a lottery as a box that can be tapped. LotteryPage fills it through SetData,
// and hands it the server's answer through UpdateData once the box was opened.
class LotteryTreasureBox : public engine::Component {
public:
    enum class Kind { Normal, DoubleChance, Mission, BigChance };
    // With isFetch false the page lists the path among the files to load; with true it passes it
    // to GameAssets::Load.
    static std::string PicturePath(std::string_view name, bool isFetch);
    static void AddFiles(AssetGroup::Names&);  // adds the files that boxes need

    void SetData(Kind, const LotteryRewardData&, std::string infoText, std::function<void()> onClickEvent);
    void UpdateData(const LotteryRewardData&);
    // Refers to the box's own data, so a reference kept from earlier follows later changes of the
    // box.
    const LotteryRewardData& Reward() const { return _lotteryRewardData; }
    void Fields(engine::Binder&) override;

private:
    void UpdateRewardImage(std::string_view picture);
    Kind kind_ = Kind::Normal;
    LotteryRewardData _lotteryRewardData;
    AssetGroup goods_;
    engine::Ref<engine::Label> _labelInfoText, _labelStatus, _labelRewardNum;
    engine::Ref<engine::Picture> _textureRewardImage;
    engine::Ref<engine::GameObject> _touchObject, _effectCurrentBox;
    engine::Ref<engine::Button> button_;
};
}  // namespace quivel
