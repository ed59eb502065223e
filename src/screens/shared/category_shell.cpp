/*
 * Shows one category view at a time. ChangeCategory builds the new view off to the side as next_,
 * and Arrive moves it into place as view_ once it reports that it can be shown. change_ numbers
 * these attempts, so an answer that belongs to an abandoned one is ignored. While no view is on
 * its way, Update asks the open one for news at intervals and opens it again if something has
 * changed.
 */
#include "screens/shared/category_shell.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "game/prefab_mgr.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/shared/texts.h"

namespace quivel {
static constexpr double LookEvery = 20;  // seconds between requests
static double Now() { return engine::World::Get().clock().unscaledTime; }
static constexpr engine::Vec3 CATEGORY_VIEW_OUTER_POSITION(2000, 0, 0), LABEL_NOTIFICATION_POSITION(69.7f, 30.2f, 0);

// ---- the menu
void CategoryShell::ShowMenu(const std::vector<Category>& categories, int wanted) {
    // categories_[i] belongs to buttons_[i] everywhere below, so entries beyond the last button
    // are dropped. The copies hold string_views, so the texts behind textId and layout must
    // outlive them.
    categories_.clear();
    std::ranges::copy_if(categories, std::back_inserter(categories_), IsTemplate, &Category::layout);
    if (categories_.size() > buttons_.size()) categories_.resize(buttons_.size());
    // The badge's button may now stand for another category, so callers have to set the
    // notification again after this.
    labelNotification_->gameObject().SetActive(false);
    for (std::size_t i = 0; i < buttons_.size(); ++i) {
        auto& button = buttons_[i]->gameObject();
        button.SetActive(i < categories_.size());
        if (i >= categories_.size()) continue;
        button.GetComponentInChildren<engine::Label>(true)->text = Text(categories_[i].textId);
        buttons_[i]->onClick.Set([this, id = categories_[i].id] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            // If another view is on its way, a tap on the open category also abandons that one,
            // through ChangeCategory.
            if (view_ && current_ == id) view_->ChosenAgain();
            ChangeCategory(id);
        });
    }
    // The frame moves down by one button height per category: with 3 of them, y is 449.7 - 267 =
    // 182.7.
    if (underFrame_)
        underFrame_->SetLocalPosition(
            {0, UNDER_FRAME_REFERENCE_POS_Y - float(MENU_BUTTON_HEIGHT * int(categories_.size())), 0});
    if (categories_.empty()) return;
    bool const isOffered = std::ranges::count(categories_, wanted, &Category::id) > 0;
    ChangeCategory(isOffered ? wanted : categories_[0].id);
}
void CategoryShell::SetCursor(int id) {
    constexpr engine::Color other{0xD8 / 255.f, 0xCC / 255.f, 0xE4 / 255.f, 1};
    for (std::size_t i = 0; i < categories_.size(); ++i) {
        auto& button = buttons_[i]->gameObject();
        bool const isChosen = categories_[i].id == id;
        if (isChosen && cursor_) {
            cursor_->SetParent(&button, false);
            cursor_->SetLocalPosition({0, 0, 0});
        }
        // The badge may be a child of one of these buttons; it keeps its own colour.
        for (auto* const label : button.GetComponentsInChildren<engine::Label>(true))
            if (label != labelNotification_.Get()) label->color = isChosen ? LabelDefine::TEXT_COLOR_NORMAL : other;
    }
}
// An unknown id or a count of 0 hides the badge, even if it stood on another button. A count of 99
// is shown as it is, 100 as "99+".
void CategoryShell::SetNotification(int id, int count) {
    auto const at = std::ranges::find(categories_, id, &Category::id);
    auto& badge = labelNotification_->gameObject();
    badge.SetActive(at != categories_.end() && count > 0);
    if (!badge.ActiveSelf()) return;
    badge.SetParent(&buttons_[std::size_t(at - categories_.begin())]->gameObject(), false);
    badge.SetLocalPosition(LABEL_NOTIFICATION_POSITION);
    labelNotification_->text =
        count > NOTIFICATION_MAX_COUNT ? std::to_string(NOTIFICATION_MAX_COUNT) + "+" : std::to_string(count);
}

// ---- changing views
void CategoryShell::ChangeCategory(int id, bool isAnew) {
    auto const category = std::ranges::find(categories_, id, &Category::id);
    // A second tap on a category that is already on its way must not start its loading again.
    if (category == categories_.end() || (next_ && coming_ == id && !isAnew)) return;
    CancelNext();
    SetCursor(id);
    // Going back to the open category ends here: the coming view is gone and the cursor is back.
    if (current_ == id && !isAnew) return;
    auto& object = engine::MakeTemplate(category->layout, views_.Get());
    object.SetLayer(views_->layer, true);
    object.SetLocalPosition(CATEGORY_VIEW_OUTER_POSITION);
    next_ = object.GetComponent<CategoryView>();
    // next_ and coming_ must be set before OpenCategory, because the view may report back within
    // that call and Arrive uses both.
    coming_ = id;
    object.SetActive(true);
    next_->OpenCategory([self = engine::Ref(*this), change = change_](bool canBeShown) {
        if (self && self->change_ == change) self->Arrive(canBeShown);
    });
}
void CategoryShell::CancelNext() {
    // Raised before the view is closed, so a report made while it closes no longer counts.
    ++change_;
    Dispose(next_);
}
void CategoryShell::Arrive(bool canBeShown) {
    // The open view stays and gets the cursor back. OnNothingToShow is only for the case that
    // there is none.
    if (!canBeShown) {
        CancelNext();
        SetCursor(current_);
        if (!view_ && OnNothingToShow) OnNothingToShow();
        return;
    }
    // From here on, a second report from the same view is ignored.
    ++change_;
    auto former = std::exchange(view_, std::exchange(next_, nullptr));
    current_ = coming_;
    looksAt_ = Now() + LookEvery;
    view_->gameObject().SetLocalPosition({0, 0, 0});
    Dispose(former);
    // Called last, when the members already describe the new view, so the handler may change the
    // category again.
    if (OnOpened) OnOpened(current_);
}
void CategoryShell::Update() {
    // These conditions leave looksAt_ as it is, so an overdue look follows as soon as they have
    // passed.
    if (!view_ || next_ || Now() < looksAt_ || UIBase::Ui().isOpenDialog() || NetworkManager::isConnect()) return;
    looksAt_ = Now() + LookEvery;
    auto const look = view_->LookForNews();
    if (!look.task) return;
    AskQuietly(look.task, [self = engine::Ref(*this), view = view_, hasChanged = look.hasChanged] {
        // The player may have moved on while the request ran, so the answer counts only for the
        // view that asked.
        if (!self || !view || self->view_ != view || self->next_ || UIBase::Ui().isOpenDialog()) return;
        if (hasChanged()) self->ChangeCategory(self->current_, true);
    });
}
void CategoryShell::Dispose(engine::Ref<CategoryView>& view) {
    // The reference is cleared before CloseCategory runs, so a call from there back into the shell
    // can't dispose of the view twice.
    auto const gone = std::exchange(view, nullptr);
    if (!gone) return;
    gone->CloseCategory();
    gone->gameObject().SetActive(false);
    gone->gameObject().Destroy();
}
void CategoryShell::CloseAll() {
    CancelNext();
    Dispose(view_);
    current_ = None;
}

void CategoryShell::Fields(engine::Binder& b) {
    b("button", buttons_, 5), b("views", views_), b("labelNotification", labelNotification_);
    b.Optional("menuCursor", cursor_), b.Optional("underFrame", underFrame_);
}
}  // namespace quivel
