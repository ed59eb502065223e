// The dialog of what was received: a row for each reward, with ways to where it can be used.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/lists.h"
#include "engine/ui/widget.h"
#include "masterdata/user_goods.h"

namespace quivel {
class DialogBase;
class ReceivedRewardRow;

class ReceiveReward : public engine::Component {  // "UI/layoutParts/ReceiveReward"
public:
    struct Reward {
        UserGoods::Type Type;
        std::int64_t Id;
        int Number;
        bool IsUsable = false;  // right away
    };
    struct Link {
        std::string text;
        std::function<void()> go;  // none: that place is closed for now
    };
    // Set by whoever knows the screens. Without it, and for what leads nowhere, rows have no button.
    static inline std::function<std::vector<Link>(UserGoods::Type, std::int64_t id)> LinksOf;

    // None without rewards, or while a blocking error is up. Another dialog than the usual one keeps title and buttons.
    static DialogBase* ShowReadDialog(const std::vector<Reward>&, DialogBase* dialog = nullptr);
    void SetAllButtonDisable();  // those of the rows

    void Open(ReceivedRewardRow&);  // slides the others back
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> table;
    engine::Ref<engine::GameObject> row;
    std::vector<engine::Ref<ReceivedRewardRow>> rows_;
};
const engine::ComponentType& ReceivedRewardRowType();
}  // namespace quivel
