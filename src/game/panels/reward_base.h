// What the player has received: pictures with names and counts, three to a page. Add all, then EndCreate.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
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
    static inline std::function<void(int cardId)> OpenCardDetail;  // set by whoever shows cards

    void AddReward(const Reward&);
    void EndCreate();
    void OnBtnPrevPage() { Turn(-1); }
    void OnBtnNextPage() { Turn(1); }
    int GetLastPage() const { return std::max(0, int(cells_.size()) - 1) / REWARD_NUM_PER_PAGE + 1; }

    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    void MakeCells();
    void MakeIcon(const Reward&);
    void MakeCard(const Reward&);
    engine::GameObject& AddCell(const engine::GameObject& original, const std::string& name, int number);
    void ShowPage(int page);
    void Turn(int pages);
    void Drag(float way);

    engine::Ref<engine::Grid> RewardGrid;
    engine::Ref<engine::GameObject> RewardCard, RewardSprite, _flickCollider;
    engine::Ref<engine::Button> _buttonPrev, _buttonNext;
    engine::Ref<engine::Label> _labelPage;
    std::vector<Reward> rewards_;
    std::vector<engine::Ref<engine::GameObject>> cells_;  // cards follow all icons
    AssetGroup files_;
    int _currentPage = 1;
    float dragged_ = 0;
    bool _isDragStart = false;
};
}  // namespace quivel
