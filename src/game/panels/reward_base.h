// Shows rewards with pictures, names and numbers. Add all of them, then call one of the functions with "EndCreate":
//     auto& rewards = RewardBase::Create(*dialog);
//     for (…) rewards.AddReward({type, id, number});
//     rewards.EndCreate();  // pages with three each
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
        bool IsUsable = false;  // can be used at once; ReceiveReward then leads to the screen
    };
    // Opens a dialog with all rewards. Returns null while a blocking error is open.
    static DialogBase* CreateDialog(std::string_view title, const std::vector<Reward>&);
    static RewardBase& Create(DialogBase&);                               // adds an empty one to the dialog
    static inline std::function<void(int cardId)> OpenCardDetail;         // set by the code that shows cards
    std::function<void(engine::GameObject& cell, const Reward&)> OnMade;  // called for each reward when it is complete

    void AddReward(const Reward& reward) { rewards_.push_back(reward); }
    void SetTitleLabel(bool isEnabled, std::string_view title);  // hidden by default
    void SetActiveRewardLabel(bool isShow);                      // the heading above the rewards
    void EndCreate();
    void SetOnlyIconEndCreate(bool isSleeveRotate);               // a single row of small pictures without names
    void AllInEndCreate(float sizeAjust, float cellWidthAdjust);  // a single row with names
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
    std::vector<engine::Ref<engine::GameObject>> cells_;  // icons first, then cards
    AssetGroup files_;
    int _currentPage = 1;
    PageFlick flick_;
    bool _isPaging = true;
    std::function<void(engine::GameObject& cell, UserGoods::Type)> fit_;  // adapts a cell to a layout without pages
};
}  // namespace quivel
