#include "screens/rows.h"

namespace quivel {
const engine::ComponentType& FriendType();
std::vector<engine::TemplateRow> FriendViews();

ScreenRows FriendRows() {
    ScreenRows rows{.components = {}, .templates = FriendViews()};
    rows.templates.push_back({"UI/Friend", &FriendType()});
    return rows;
}
}  // namespace quivel
