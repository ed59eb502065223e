// The profile's screen: tabs for the player and the eight classes, and the number of wins with each class.
#include <algorithm>

#include "engine/tween/tween.h"
#include "game/game_mgr.h"
#include "game/player/player_holdings.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "game/widgets/tab_list.h"
#include "net/requests/home/home_tasks.h"
#include "net/requests/home/profile_tasks.h"
#include "screens/home/my_page_menu.h"
#include "screens/profile/profile.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// Builds its tabs and win bars once in onFirstStart and fills them in Show from the answer to the
// request made in Ask. A single number ties the parts together: page 0 is the player's page, and
// page i is the class with id i.
class ProfileUI : public AnsweredScreen {
public:
    bool IsUseCommonBackground() override { return true; }
    void Fields(engine::Binder& b) override {
        b("mainPage", _mainPage), b("classPage", _classPage), b("tabList", tabList), b("winGrid", winGrid);
        b("winTitle", winTitle), b.Template("winBar", winBar);
    }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("OtherTop_0001"), ViewScene::MyPage, true,
                          MyPageMenu::CreateMyPageChangeParam(MyPageMenu::OTHER_INDEX, true));
        // Runs from 0 to ClassCount inclusive, so eight classes give nine tabs. The index is
        // captured as the page number, and the tab for 0 gets the star instead of a class icon.
        for (int i = 0; i <= ClassCount; ++i) {
            auto& tab = tabList->AddTab([this, i] { ChangePage(i, true); }, "btn_tab").gameObject();
            tab.name = "tab" + std::to_string(i);
            tab.At("icon").GetComponent<engine::Sprite>()->spriteName =
                i ? ClassCharaPrm::GetIconSpriteName(i) : "star";
        }
        tabList->Reset();
        winTitle->text = Text("Profile_0013");
        // Class ids start at 1 and bars_ at 0, so the bar of class i is bars_[i - 1] throughout.
        for (int i = 1; i <= ClassCount; ++i) {
            auto& object = engine::AddChild(winGrid->gameObject(), *winBar);
            object.SetActive(true);
            object.At("icon").GetComponent<engine::Sprite>()->spriteName = ClassCharaPrm::GetIconSpriteName(i);
            bars_.emplace_back(object);
        }
        winGrid->Reposition();
        // Both pages connect their buttons and prepare their pickers here, which has to happen
        // before Show fills them.
        _mainPage->Create();
        _classPage->Create();
        UIBase::onFirstStart();
    }
    void onClose() override {
        constexpr float fade = 0.5f;
        Game().GetSoundMgr().StopVoiceAll(fade);  // the selected leader may still be speaking
        AnsweredScreen::onClose();
    }

private:
    engine::Routine BeforeAsking() override { return MasterResetMonthTask::MasterReset(); }
    // The task is also kept in profile_, because Show reads the total number of wins from its
    // answer.
    std::vector<TaskPtr> Ask() override { return {profile_ = ProfileTask()}; }
    void Show() override {
        ShowWins();
        _mainPage->Init(profile_->answer);
        // Forgets the page shown last. Without this, ChangePage(0) would return early if page 0
        // was already open, and a page left from before would not be set up again.
        DispPageNo = -1;
        tabList->Reset();
        ChangePage(0, false);
    }
    void ShowWins() {
        auto const winsOf = [](int id) { return PlayerHoldings::Current().GetClassPrm(id).ClassCharaWin; };
        // Starting at 1 avoids a division by zero for a player without wins. The class with the
        // most wins fills its bar: with 5 and 20 wins the bars stand at 0.25 and 1.
        int most = 1;
        for (int i = 1; i <= ClassCount; ++i) most = std::max(most, winsOf(i));
        for (int i = 1; i <= ClassCount; ++i) {
            auto& bar = *bars_[std::size_t(i - 1)];
            bar.At("wins").GetComponent<engine::Label>()->text = GroupedNumber(winsOf(i));
            bar.GetComponentInChildren<engine::ProgressBar>(true)->SetValue(float(winsOf(i)) / float(most));
        }
    }
    void ChangePage(int pageNo, bool isAnimate) {
        // Stores the new page and compares the old one in a single step. Pressing the tab of the
        // open page does nothing, so it isn't filled or faded in again.
        if (std::exchange(DispPageNo, pageNo) == pageNo) return;
        // On page 0 no bar is grey. On page 3 every bar except that of class 3 is.
        for (int i = 1; i <= ClassCount; ++i)
            UIManager::SetObjectToGrey(*bars_[std::size_t(i - 1)], pageNo != 0 && pageNo != i);
        // Filled before it becomes visible, so the previous class doesn't flash up.
        if (pageNo) _classPage->Show(pageNo);
        auto const show = [isAnimate](engine::GameObject& page, bool isShown) {
            page.SetActive(isShown);
            auto& look = page.NeedComponent<engine::Panel>();
            // A fade from an earlier change may still be running and would go on writing alpha. It
            // is stopped and alpha set back to 1, so a page left halfway through its fade is not
            // half transparent next time.
            engine::tween::Stop(page);
            look.alpha = 1;
            if (isShown && isAnimate)
                engine::tween::ValueTo(page,
                                       {.from = 0, .to = 1, .time = 0.1f, .onUpdate = [panel = Ref(look)](float alpha) {
                                            if (panel) panel->alpha = alpha;
                                        }});
        };
        show(_mainPage->gameObject(), pageNo == 0);
        show(_classPage->gameObject(), pageNo != 0);
    }

    Ref<MainPage> _mainPage;
    Ref<ClassPage> _classPage;
    Ref<TabList> tabList;
    Ref<engine::Grid> winGrid;
    Ref<engine::GameObject> winBar;
    Ref<engine::Label> winTitle;
    std::vector<Ref<engine::GameObject>> bars_;
    // -1 is no page number, so the first ChangePage always takes effect.
    int DispPageNo = -1;
    decltype(ProfileTask()) profile_;
};

// Ties the names used by the UI data to the classes here: three components, and the screen itself
// as a template.
ScreenRows ProfileRows() {
    using engine::TypeOf;
    return {.components = {{"ClassPage", &TypeOf<ClassPage>()},
                           {"FormatMenu", &TypeOf<FormatMenu>()},
                           {"MainPage", &TypeOf<MainPage>()}},
            .templates = {{"UI/Profile", &TypeOf<ProfileUI>()}}};
}
}  // namespace quivel
