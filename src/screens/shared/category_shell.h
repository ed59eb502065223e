// A screen with several views, one at a time, and a button for each. A new view opens in the background. When it is
// ready, it replaces the old one. If the player taps several buttons, only the last one counts. If a view can't be
// opened, the old one stays.
//     class GuildMember : public CategoryView {
//         void OpenCategory(Opened opened) override { … ask, load, fill …; opened(true); }
//     };
// The layout needs buttons named "button0" and so on, each with a label.
#pragma once
#include <functional>
#include <string_view>
#include <vector>

#include "engine/ui/controls.h"
#include "net/engine/network_task.h"

namespace quivel {
// Created for each visit and destroyed when it closes. So clean up in destructors.
class CategoryView : public engine::Component {
public:
    using Opened = std::function<void(bool canBeShown)>;  // later calls are ignored
    virtual void OpenCategory(Opened) = 0;
    virtual void CloseCategory() {}  // also called for views that were never shown
    virtual void ChosenAgain() {}    // the player has tapped the button of the open view
    // For changes that others can cause while the player waits in this view. The shell sends the task regularly in the
    // background. If hasChanged returns true, the view is opened again. Don't use this for lists: if rows move, the
    // player may tap the wrong one.
    struct Look {
        TaskPtr task;
        std::function<bool()> hasChanged;  // valid while the task exists
    };
    virtual Look LookForNews() { return {}; }
};

class CategoryShell : public engine::Component {
public:
    static constexpr int None = -1, MENU_BUTTON_HEIGHT = 89, NOTIFICATION_MAX_COUNT = 99;
    static constexpr float UNDER_FRAME_REFERENCE_POS_Y = 449.7f;
    struct Category {
        int id;
        std::string_view textId, layout;
    };
    // Shows the buttons of all categories that have a layout. Opens the wanted category, or the first one if the wanted
    // one isn't among them. If its view is already open, it stays open.
    void ShowMenu(const std::vector<Category>&, int wanted);
    void ChangeCategory(int id, bool isAnew = false);  // isAnew: opens the current view again, too
    void SetNotification(int id, int count);           // the shell has one badge; this puts it on that button
    int CurrentCategory() const { return current_; }   // None while no view is ready
    CategoryView* View() const { return view_.Get(); }
    void CloseAll();

    std::function<void(int id)> OnOpened;
    std::function<void()> OnNothingToShow;  // called if the first view can't be opened

    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void Arrive(bool canBeShown);
    void CancelNext();
    void SetCursor(int id);
    static void Dispose(engine::Ref<CategoryView>&);
    std::vector<engine::Ref<engine::Button>> buttons_;
    engine::Ref<engine::GameObject> views_, cursor_, underFrame_;
    engine::Ref<engine::Label> labelNotification_;
    std::vector<Category> categories_;
    engine::Ref<CategoryView> view_, next_;
    int current_ = None, coming_ = None, change_ = 0;
    double looksAt_ = 0;
};
}  // namespace quivel
