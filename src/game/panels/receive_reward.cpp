#include "game/panels/receive_reward.h"

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/achievement_window_base.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"

namespace quivel {
using engine::Ref;

class ReceivedRewardRow : public engine::Component {
public:
    void Show(const ReceiveReward::Reward& reward, ReceiveReward& list, DialogBase& dialog) {
        auto const title = RewardTitle(reward.Type, reward.Id, reward.Number);
        text->text = title;
        if (title.empty())
            icon->gameObject().SetActive(false);
        else
            ShowRewardIcon(*icon, icon_, reward.Type, reward.Id);
        auto const links = reward.IsUsable && ReceiveReward::LinksOf ? ReceiveReward::LinksOf(reward.Type, reward.Id)
                                                                     : std::vector<ReceiveReward::Link>();
        for (auto const& link : links) AddLink(link, dialog);
        links_->Reposition();
        bool const isTicket = reward.Type == UserGoods::Type::Item && reward.Id == 2;
        note->text = links.empty() ? SystemText::Current().Get(isTicket ? "Mail_0060" : "Mission_0045") : "";
        if (note->text.empty()) {  // centre a text that has no other below it
            auto& alone = text->gameObject();
            alone.SetLocalPosition({alone.LocalPosition().x, 0, 0});
        }
        expandButton->gameObject().SetActive(!links.empty());
        expand->gameObject().SetActive(false);
        home_ = item->LocalPosition().x;
        expandButton->onClick.Set([this, &list] { list.Open(*this); });
    }
    void Slide(bool isOpen) {
        constexpr float ITEM_MOVE_TIME = 0.2f, ITEM_MOVE_X = 800;
        if (std::exchange(isOpen_, isOpen) == isOpen) return;
        engine::tween::Stop(*item);
        engine::tween::MoveTo(*item, {.vector = {home_ + (isOpen ? ITEM_MOVE_X : 0), item->LocalPosition().y, 0},
                                      .time = ITEM_MOVE_TIME,
                                      .ease = isOpen ? engine::Ease::InQuad : engine::Ease::OutQuad,
                                      .isLocal = true});
        expandButton->gameObject().SetActive(!isOpen);
        expand->gameObject().SetActive(isOpen);
        expand->alpha = 0;
        engine::tween::Stop(expand->gameObject());
        if (isOpen)
            engine::tween::AlphaTo(expand->gameObject(), {.to = 1, .time = ITEM_MOVE_TIME, .delay = ITEM_MOVE_TIME});
    }
    void Fields(engine::Binder& b) override {
        b("icon", icon), b("text", text), b("note", note), b("item", item), b("expand", expand);
        b("expandButton", expandButton), b("links", links_), b.Template("linkButton", linkButton);
    }

private:
    void AddLink(const ReceiveReward::Link& link, DialogBase& dialog) {
        auto& object = engine::AddChild(links_->gameObject(), *linkButton);
        object.SetActive(true);
        object.GetComponentInChildren<engine::Label>(true)->text = link.text;
        UIManager::SetObjectToGrey(object, !link.go);
        object.GetComponent<engine::Button>()->onClick.Set([go = link.go, dialog = Ref(dialog)] {
            if (!go) return;
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            if (dialog) dialog->Close();
            go();
        });
    }
    Ref<engine::Picture> icon;
    Ref<engine::Label> text, note;
    Ref<engine::GameObject> item, linkButton;
    Ref<engine::Widget> expand;
    Ref<engine::Button> expandButton;
    Ref<engine::Grid> links_;
    AssetGroup icon_;
    float home_ = 0;
    bool isOpen_ = false;
};
const engine::ComponentType& ReceivedRewardRowType() { return engine::TypeOf<ReceivedRewardRow>(); }

DialogBase* ReceiveReward::ShowReadDialog(const std::vector<Reward>& rewards, DialogBase* dialog) {
    constexpr std::size_t RECEIVE_ITEM_CENTER_IF_LESS = 3;
    if (rewards.empty()) return nullptr;
    if (!dialog) {
        dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return nullptr;
        dialog->SetSize(DialogSize::M);
        constexpr int width = 850, height = 564, row = 112;  // size M has space for three rows
        if (int const missing =
                int(RECEIVE_ITEM_CENTER_IF_LESS - std::min(rewards.size(), RECEIVE_ITEM_CENTER_IF_LESS)))
            dialog->SetDimensionsFinal(width, height - row * missing);
        dialog->SetTitleLabel(SystemText::Current().Get("Mail_0021"));
        dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    }
    dialog->SetTextActive(false);
    auto& content = engine::MakeTemplate("UI/layoutParts/ReceiveReward");
    content.SetLayer(dialog->gameObject().layer, true);
    dialog->ScrollView().contentPivot =
        rewards.size() < RECEIVE_ITEM_CENTER_IF_LESS ? engine::Pivot::Center : engine::Pivot::Top;
    dialog->AttachToScrollView(content);
    content.SetActive(true);
    auto& list = content.NeedComponent<ReceiveReward>();
    for (auto const& reward : rewards) {
        auto& object = engine::AddChild(list.table->gameObject(), *list.row);
        object.SetActive(true);
        list.rows_.emplace_back(object.NeedComponent<ReceivedRewardRow>()).Get()->Show(reward, list, *dialog);
    }
    list.table->Reposition();
    dialog->SetScrollViewActive(true);
    return dialog;
}
void ReceiveReward::Open(ReceivedRewardRow& opened) {
    UiHost::Get().PlaySe(SeType::SYS_GIFT_ALL);
    for (auto const& each : rows_) each->Slide(each.Get() == &opened);
}
void ReceiveReward::SetAllButtonDisable() {
    for (auto* const button : gameObject().GetComponentsInChildren<engine::Button>(true)) button->SetEnabled(false);
}
void ReceiveReward::Fields(engine::Binder& b) { b("table", table), b.Template("row", row); }
}  // namespace quivel
