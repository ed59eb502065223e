// Home's fourth tab: drafts and sealed decks, the colosseum or a competition while there is one, and gatherings. Each
// large card opens a menu, which its subject builds as a template of its own: its root derives from ArenaEntryBase.
#pragma once
#include "screens/arena/entry/arena_entry_base.h"
#include "screens/home/tabs/panel_tab.h"
#include "screens/rooms/events/convention_menu.h"

namespace quivel {
class MyPageItemArena final : public MyPagePanelItem {
public:
    void Initialize(MyPageMenu& parent) override;
    void Show(bool skipCardAnimation) override;
    void OnMyPageInfoReceive() override;
    void GoToChallengeMenu() { Open(0); }
    void GoToColosseum() { Open(1); }
    void GoToCompetition() { Open(2); }
    void GoToConvention(Convention);
    void GoToGatheringActionMenu();
    static ChangeViewSceneParam ToGatherings();  // home, with that menu
    void ShowGatheringBadge();                   // somebody has invited him, or waits for him
    void Fields(engine::Binder&) override;

private:
    static constexpr int MenuCount = 4, Conventions = 3;
    struct Menu {
        engine::Ref<MyPageCardPanel> panel;
        engine::Ref<engine::GameObject> root;  // none: its subject isn't there
    };
    bool IsOffered(int menu) const;
    bool IsThere(int menu) const;
    void SetCardPanelAnimation();
    void OnClick(int menu);
    void Open(int menu);
    std::array<Menu, MenuCount> menus_;
    engine::Ref<engine::GameObject> challengeMenu_;
};
}  // namespace quivel
