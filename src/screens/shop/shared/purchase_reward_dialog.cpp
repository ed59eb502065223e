#include "screens/shop/shared/purchase_reward_dialog.h"

#include <algorithm>

#include "engine/ui/events.h"
#include "game/panels/reward_base.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/marks.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::Ref;

namespace {
constexpr int EntriesOnPage = 4;

std::vector<RewardBase::Reward> ShownRewards(const PurchaseRewardInfo& info) {
    std::vector<RewardBase::Reward> rewards;
    for (auto const& one : info.RewardInfoList)
        rewards.push_back({UserGoods::Type(one.Type), one.UserGoodsId, one.Num});
    return rewards;
}

class PurchaseRewardItem : public engine::Component {
public:
    void SetUserGoods(const PurchaseRewardInfo& info, PurchaseRewardOptions::Layout layout, const std::string& title) {
        bool const isBelow = layout != PurchaseRewardOptions::Layout::NORMAL;
        caption->text = info.PurchaseNthText;
        if (layout == PurchaseRewardOptions::Layout::TITLE_BOTTOM_LARGE_FONT) caption->fontSize = 26;
        auto at = caption->gameObject().LocalPosition();
        if (isBelow) {  // replaces the reward's name
            received->SetLocalPosition(at);
            caption->gameObject().SetLocalPosition({at.x, -at.y, at.z});
        }
        received->SetActive(info.IsGet);

        auto& panel = engine::MakeTemplate("UI/layoutParts/StoryRewardPanel", pictures.Get());
        panel.SetLayer(gameObject().layer, true);
        panel.SetActive(true);
        auto& list = panel.NeedComponent<RewardBase>();
        list.SetActiveRewardLabel(false);
        auto const rewards = ShownRewards(info);
        for (auto const& reward : rewards) list.AddReward(reward);
        if (rewards.size() > 1 || isBelow)
            list.SetOnlyIconEndCreate(false);
        else
            list.AllInEndCreate(1, 0);
        if (rewards.size() > 1) pictures->SetLocalScale(engine::Vec3(0.55f));
        if (info.IsGet) UIManager::SetObjectToGrey(*pictures, true);
        detailButton->onClick.Set([title, rewards] {
            UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
            auto* const dialog = UiHost::Get().OpenDialog({.size = DialogSize::M, .title = title});
            if (!dialog) return;
            auto& list = RewardBase::Create(*dialog);
            list.SetActiveRewardLabel(false);  // the player may not own them yet
            for (auto const& reward : rewards) list.AddReward(reward);
            list.EndCreate();
        });
    }
    void Fields(engine::Binder& b) override {
        b("captionLabel", caption), b("pictures", pictures), b("received", received), b("detailButton", detailButton);
    }

private:
    Ref<engine::Label> caption;
    Ref<engine::GameObject> pictures, received;
    Ref<engine::Button> detailButton;
};

class PurchaseRewardPages : public engine::Component {
public:
    void Initialize(const std::vector<PurchaseRewardInfo>& rewards, const PurchaseRewardOptions& options) {
        auto const title =
            options.detailDialogTitleOverride.empty() ? Text("Shop_0185") : options.detailDialogTitleOverride;
        for (auto const& info : rewards) {
            auto& object = engine::AddChild(entries->gameObject(), *entryOriginal);
            object.SetActive(true);
            object.NeedComponent<PurchaseRewardItem>().SetUserGoods(info, options.layout, title);
            items_.emplace_back(object);
        }
        if (options.attachBottomObj) options.attachBottomObj->SetParent(attachPointBottom.Get(), false);
        pageCount_ = std::max(1, (int(rewards.size()) + EntriesOnPage - 1) / EntriesOnPage);
        auto const next = std::ranges::find(rewards, false, &PurchaseRewardInfo::IsGet);
        dots->ChangePageNum(pageCount_);
        ShowPage(next == rewards.end() ? pageCount_ - 1 : int(next - rewards.begin()) / EntriesOnPage);
        prevButton->onClick.Set([this] { Turn(-1); });
        nextButton->onClick.Set([this] { Turn(1); });
        auto& finger = engine::EventListener::Get(*flickCollider);
        finger.onDragStart.Set([this](auto&) { flick_.Begin(); });
        finger.onDrag.Set([this](auto&, engine::Vec2 way) {
            if (int const by = flick_.Turn(way.x)) Turn(by);
        });
    }
    void Fields(engine::Binder& b) override {
        b("entries", entries), b.Template("entry", entryOriginal), b("dots", dots);
        b("prevButton", prevButton), b("nextButton", nextButton), b("flickCollider", flickCollider);
        b("attachPointBottom", attachPointBottom);
    }

private:
    void Turn(int by) {
        if (page_ + by < 0 || page_ + by >= pageCount_) return;
        UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
        ShowPage(page_ + by);
    }
    void ShowPage(int page) {
        page_ = page;
        for (int i = 0; i < int(items_.size()); ++i) items_[std::size_t(i)]->SetActive(i / EntriesOnPage == page);
        entries->Reposition();
        prevButton->gameObject().SetActive(page > 0);
        nextButton->gameObject().SetActive(page + 1 < pageCount_);
        dots->SetActivePageIndex(page);
    }
    Ref<engine::Grid> entries;
    Ref<engine::GameObject> entryOriginal, flickCollider, attachPointBottom;
    Ref<engine::Button> prevButton, nextButton;
    Ref<PaginationDots> dots;
    std::vector<Ref<engine::GameObject>> items_;
    PageFlick flick_;
    int page_ = 0, pageCount_ = 1;
};
}  // namespace

DialogBase* PurchaseRewardDialog::Create(std::vector<PurchaseRewardInfo> rewards,
                                         const PurchaseRewardOptions& options) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(options.title.empty() ? Text("Shop_0142") : options.title);
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    FillDialog<PurchaseRewardPages>(*dialog, "UI/layoutParts/Dialog/PurchaseRewardDialog").Initialize(rewards, options);
    return dialog;
}
const engine::ComponentType& PurchaseRewardItemType() { return engine::TypeOf<PurchaseRewardItem>(); }
const engine::ComponentType& PurchaseRewardPagesType() { return engine::TypeOf<PurchaseRewardPages>(); }
}  // namespace quivel
