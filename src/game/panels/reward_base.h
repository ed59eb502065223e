// What the player has received: pictures with names and counts. Add all, then one of the functions that end:
//     auto& rewards = RewardBase::Create(*dialog);
//     for (…) rewards.AddReward({type, id, number});
//     rewards.EndCreate();  // three to a page
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/page_flick.h"
#include "masterdata/user_goods.h"

namespace quivel {
class DialogBase;

class RewardBase : public engine::Component {  // "UI/layoutParts/StoryRewardPanel"
public:
    static constexpr int REWARD_NUM_PER_PAGE = 3;
    struct Reward {
        UserGoods::Type Type;
        std::int64_t Id;
        int Number;
    };
    // A dialog with all of them; none while a blocking error is up.
    static DialogBase* CreateDialog(std::string_view title, const std::vector<Reward>&);
    static RewardBase& Create(DialogBase&);                               // an empty one, in the dialog
    static inline std::function<void(int cardId)> OpenCardDetail;         // set by whoever shows cards
    std::function<void(engine::GameObject& cell, const Reward&)> OnMade;  // for each, once it is whole

    void AddReward(const Reward& reward) { rewards_.push_back(reward); }
    void SetTitleLabel(bool isEnabled, std::string_view title);  // off until it is given
    void SetActiveRewardLabel(bool isShow);                      // the heading above them
    void EndCreate();
    void SetOnlyIconEndCreate(bool isSleeveRotate);               // all side by side, small and without names
    void AllInEndCreate(float sizeAjust, float cellWidthAdjust);  // all side by side, with their names
    void OnBtnPrevPage() { Turn(-1); }
    void OnBtnNextPage() { Turn(1); }
    int GetLastPage() const { return std::max(0, int(cells_.size()) - 1) / REWARD_NUM_PER_PAGE + 1; }

    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    void MakeCells();
    void MakeIcon(const Reward&);
    void MakeCard(const Reward&);
    engine::GameObject& AddCell(const engine::GameObject& original, const std::string& name, const Reward&);
    void Finish(engine::GameObject& cell, const Reward&);
    void ShowPage(int page);
    void TurnByFinger(engine::EventListener&);
    void Turn(int pages);

    engine::Ref<engine::Grid> RewardGrid;
    engine::Ref<engine::GameObject> RewardCard, RewardSprite, _flickCollider;
    engine::Ref<engine::Button> _buttonPrev, _buttonNext;
    engine::Ref<engine::Label> _labelPage, RewardLabel, _labelTitle;
    std::vector<Reward> rewards_;
    std::vector<engine::Ref<engine::GameObject>> cells_;  // cards follow all icons
    AssetGroup files_;
    int _currentPage = 1;
    PageFlick flick_;
    bool _isPaging = true;
    std::function<void(engine::GameObject& cell, UserGoods::Type)> fit_;  // to a layout of one page
};
}  // namespace quivel
