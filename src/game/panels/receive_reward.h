// A dialog for received rewards. Each has a row with links to screens where it can be used.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/lists.h"
#include "engine/ui/widget.h"
#include "game/panels/reward_base.h"

namespace quivel {
class DialogBase;
class ReceivedRewardRow;

class ReceiveReward : public engine::Component {  // "UI/layoutParts/ReceiveReward"
public:
    using Reward = RewardBase::Reward;
    struct Link {
        std::string text;
        std::function<void()> go;  // unset: that screen is closed now
    };
    // Returns the links for a reward. Set by code that knows the screens. Without links, a row has no button.
    static inline std::function<std::vector<Link>(UserGoods::Type, std::int64_t id)> LinksOf;

    // Returns null if there are no rewards or a blocking error is open. If the caller passes a dialog, its title and
    // buttons stay.
    static DialogBase* ShowReadDialog(const std::vector<Reward>&, DialogBase* dialog = nullptr);
    void SetAllButtonDisable();  // the buttons of all rows

    void Open(ReceivedRewardRow&);  // opens the links of this row and closes the others
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> table;
    engine::Ref<engine::GameObject> row;
    std::vector<engine::Ref<ReceivedRewardRow>> rows_;
};
const engine::ComponentType& ReceivedRewardRowType();
}  // namespace quivel
