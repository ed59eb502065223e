// What the player has received recently, and when.
#include "screens/missions/item_history.h"

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/achievement_window_base.h"
#include "game/ui/ui_host.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/ask_server.h"
#include "net/requests/account/user_tasks.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
// The content of the dialog. Open creates it from a template and hands it the answered list once.
class DialogRewardScroll : public engine::Component {
public:
    void Fields(engine::Binder& b) override { b("list", list_), b("empty", empty_); }
    // Takes the list by value and moves it into the callback, which owns it from then on. Plates
    // can therefore be filled after Show has returned.
    void Show(std::vector<ItemAcquireHistory> all) {
        empty_->text = all.empty() ? Text("Mail_0029") : "";
        // Counted before the move, since the order in which arguments are evaluated is not fixed
        // and a moved list could already be empty.
        int const count = int(all.size());
        list_->CreateScrollView(count, [all = std::move(all)](int index, engine::GameObject& plate) {
            auto const& one = all[std::size_t(index)];
            auto const type = UserGoods::Type(one.RewardType);
            // The time goes into the notice as local time. A message from the server, if there is
            // one, stands before it with two spaces between; otherwise the notice is the time
            // alone.
            auto const when = ConvertTime::ToLocal(one.AcquireTime, ConvertTime::FORMAT::TIME_DATE_LONG);
            plate.GetComponent<AchievementWindowBase>()->Show(
                {.title = RewardTitle(type, one.RewardUserGoodsId, one.RewardCount),
                 .type = type,
                 .id = one.RewardUserGoodsId,
                 .count = one.RewardCount,
                 .notice = (one.Message.empty() ? "" : one.Message + "  ") + Text("Mail_0044", {when})});
        });
    }

private:
    engine::Ref<SimpleScrollViewUI> list_;
    engine::Ref<engine::Label> empty_;
};

// Runs when the answer has arrived, because it reads the histories from Data. If no dialog can be
// opened, it stops before it creates any content.
void Open() {
    auto* const dialog = UiHost::Get().OpenDialog(
        {.size = DialogSize::M, .title = Text("Mail_0050"), .layout = DialogButtonLayout::CloseBtn});
    if (!dialog) return;
    auto& content = engine::MakeTemplate("UI/layoutParts/Dialog/ItemHistory");
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);
    content.SetActive(true);
    content.GetComponent<DialogRewardScroll>()->Show(Data::ItemAcquireHistoryInfo->Histories);
}
}  // namespace

// The dialog opens only after a successful answer. The last argument is empty, so this code adds
// nothing of its own for a failure.
void OpenItemHistory() { AskServer(ItemAcquireHistoryInfoTask(), Open, {}); }
const engine::ComponentType& ItemHistoryType() { return engine::TypeOf<DialogRewardScroll>(); }
}  // namespace quivel
