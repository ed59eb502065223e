// Home's menu of tournaments, beside their large card in the arena's tab: official events, each with the player's decks
// for it and, once its games have begun, its rooms; and gatherings of players, which one can open, join or go back to.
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
    void GoToGatherings(MyPageMenu& home);
    void ShowGatheringBadge();
    static void OnClickConventionCardPanelForAdmin();  // whoever may watch all rooms names one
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

// The large card: when the next games begin, or how his gathering stands. It is closed with the gatherings, unless there
// is an official event for him.
class ConventionCardPanel : public MyPageCardPanel {
public:
    void CheckMaintenanceType() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _deckEntryLimitRoot, _conventionBadge;
    engine::Ref<engine::Label> _conventionCardButtonSubTitle, _deckEntryLimitLabel;
};
}  // namespace quivel
