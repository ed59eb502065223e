// Home's fourth tab: drafts and sealed decks, the colosseum or a competition during their events, and gatherings. Each
// large card opens a menu, whose template belongs to the subject's folder. Its root derives from ArenaEntryBase.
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
    static ChangeViewSceneParam ToGatherings();  // opens home with the menu of gatherings
    void ShowGatheringBadge();                   // for an invitation or a waiting opponent
    void Fields(engine::Binder&) override;

private:
    static constexpr int MenuCount = 4, Conventions = 3;
    struct Menu {
        engine::Ref<MyPageCardPanel> panel;
        engine::Ref<engine::GameObject> root;  // null if the template is missing
    };
    bool IsOffered(int menu) const;
    bool IsThere(int menu) const;
    void SetCardPanelAnimation();
    void OnClick(int menu);
    void Open(int menu);
    std::array<Menu, MenuCount> menus_;
    engine::Ref<engine::GameObject> challengeMenu_, treasure_;
};
}  // namespace quivel
