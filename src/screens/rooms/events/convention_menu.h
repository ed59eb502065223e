// Home's menu of tournaments, beside their large card in the arena's tab: official events, each with the player's decks
// for it and, once its games have begun, its rooms.
#pragma once
#include "engine/ui/controls.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/requests/rooms/event_tasks.h"
#include "screens/home/tabs/card_panel.h"

namespace quivel {
class MyPageMenu;
using Convention = std::shared_ptr<const ConventionInfo>;

class ConventionListPlate : public engine::Component {
public:
    void Initialize(const ConventionInfo&, std::function<void()> onSelect);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> _button;
    engine::Ref<engine::Label> _conventionName, _deckSetTimeLimit;
};

class ConventionMenu : public engine::Component {
public:
    static constexpr std::string_view Layout = "UI/MyPage/Gatherings";
    void ShowConventionSelectMenu(MyPageMenu& home);       // its top: an official event, or a gathering
    void GoToConvention(MyPageMenu& home, Convention of);  // its rooms if it is being played; none: the list
    static void OnClickConventionCardPanelForAdmin();      // whoever may watch all rooms names one
    void Fields(engine::Binder&) override;

private:
    using Then = std::function<void()>;
    void Ask(Then known);
    void ShowConventionListMenu();
    void OnClickConvention(const Convention&);
    void ShowConventionRoomMenu(const Convention&);
    void ShowOnly(engine::GameObject&, std::string_view title, std::function<void()> back);
    engine::Ref<MyPageMenu> home_;
    engine::Ref<engine::GameObject> _conventionModeSelectRoot, _conventionList, _conventionButtonBase, noEvent_;
    engine::Ref<SimpleScrollViewUI> list_;
    engine::Ref<engine::Label> _conventionName;
    engine::Ref<engine::Button> _officialConventionButton, _gatheringButton, _conventionRoomCreateButton,
        _conventionRoomJoinButton, _conventionDeckViewButton;
    std::vector<Convention> conventions_;
};

// The large card: when the next games begin. It is closed with the gatherings, unless there is an official event for him.
class ConventionCardPanel : public MyPageCardPanel {
public:
    void CheckMaintenanceType() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _deckEntryLimitRoot;
    engine::Ref<engine::Label> _conventionCardButtonSubTitle, _deckEntryLimitLabel;
};
}  // namespace quivel
