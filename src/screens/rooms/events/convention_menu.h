// Home's menu of tournaments, opened by their large card in the arena tab. It offers official events, with the player's
// decks and, once the games have begun, the rooms. It also offers gatherings: players can create or join one, or return
// to theirs.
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
    void ShowConventionSelectMenu(MyPageMenu& home);       // the top of the menu: official events or gatherings
    void GoToConvention(MyPageMenu& home, Convention of);  // its rooms, once they are open; otherwise the list
    void GoToGatherings(MyPageMenu& home);
    void ShowGatheringBadge();
    static void OnClickConventionCardPanelForAdmin();  // for admins, who may watch any room by its number
    void Fields(engine::Binder&) override;

private:
    using Then = std::function<void()>;
    void Ask(Then known);
    void ShowConventionListMenu();
    void OnClickConvention(const Convention&);
    void ShowConventionRoomMenu(const Convention&);
    void OnClickGathering();
    void ShowGatheringActiveMenu();
    void ShowGatheringCreateOrEntry();
    std::function<void()> BackFromGatherings();
    void ShowOnly(engine::GameObject&, std::string_view title, std::function<void()> back);
    engine::Ref<MyPageMenu> home_;
    engine::Ref<engine::GameObject> _conventionModeSelectRoot, _conventionList, _conventionButtonBase, noEvent_,
        _gatheringActionSelectRoot, _gatheringRunnninRoot, _conventionSelectGatheringInviteBadge, _gatheringEntryBadge,
        _gatheringRunningBadge;
    engine::Ref<SimpleScrollViewUI> list_;
    engine::Ref<engine::Label> _conventionName;
    engine::Ref<engine::Button> _officialConventionButton, _gatheringButton, _conventionRoomCreateButton,
        _conventionRoomJoinButton, _conventionDeckViewButton, _gatheringCreateButton, _gatheringEntryButton,
        _moveGatheringPageButton;
    engine::Ref<CardPanelMaintenancePlate> _gatheringAllMaintenancePlate, _gatheringCreateMaintenancePlate;
    std::vector<Convention> conventions_;
};

// The large card. It shows when the next games begin, or the state of the player's gathering. It is closed during
// maintenance of gatherings, unless the player can take part in an official event.
class ConventionCardPanel : public MyPageCardPanel {
public:
    void CheckMaintenanceType() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _deckEntryLimitRoot, _conventionBadge;
    engine::Ref<engine::Label> _conventionCardButtonSubTitle, _deckEntryLimitLabel;
};
}  // namespace quivel
