// A screen of several views, one at a time, with a button for each. The next one opens unseen; when it can be shown, the
// former one closes, once. Whatever he taps meanwhile, only the last choice counts. One that can't be opened leaves
// the former one as it was.
//     class GuildMember : public CategoryView {
//         void OpenCategory(Opened opened) override { … ask, load, fill …; opened(true); }
//     };
// Its layout has the buttons "button0" and so on, each with a label below it.
#pragma once
#include <functional>
#include <string_view>
#include <vector>

#include "engine/ui/controls.h"
#include "net/engine/network_task.h"

namespace quivel {
// Made anew each time and destroyed when it closes, so it cleans up by its destructors.
class CategoryView : public engine::Component {
public:
    using Opened = std::function<void(bool canBeShown)>;  // late calls do no harm
    virtual void OpenCategory(Opened) = 0;
    virtual void CloseCategory() {}  // also of one that has never been shown
    virtual void ChosenAgain() {}    // its own button has been tapped
    // For what somebody else may bring him while he waits here: asked now and then, unseen. Once it has changed, the
    // view is made anew; lists stay as they are, or he would touch another row than the one that he means.
    struct Look {
        TaskPtr task;
        std::function<bool()> hasChanged;  // as long as the task lives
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
    // Those without a layout are left out. Of these it opens the wanted one, or the first, unless it is open already.
    void ShowMenu(const std::vector<Category>&, int wanted);
    void ChangeCategory(int id, bool isAnew = false);  // isAnew: also the one that is open
    void SetNotification(int id, int count);           // the one badge: at that button, if there is one
    int CurrentCategory() const { return current_; }   // None before the first one can be shown
    CategoryView* View() const { return view_.Get(); }
    void CloseAll();

    std::function<void(int id)> OnOpened;
    std::function<void()> OnNothingToShow;  // the first one can't be opened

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
