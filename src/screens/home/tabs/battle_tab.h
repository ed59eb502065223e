// Home's third tab: free and ranked matches, each with a menu of formats, and rooms.
#pragma once
#include <array>

#include "battle/model/battle_setup.h"
#include "screens/home/tabs/panel_tab.h"

namespace quivel {
namespace RoomMatch {
class RoomMenu;
}
class MyPageItemBattle final : public MyPagePanelItem {
public:
    void Initialize(MyPageMenu& parent) override;
    void Show(bool skipCardAnimation) override;
    void OnMyPageInfoReceive() override;
    void GoToRoomMatch();  // opens the menu of rooms
    void Fields(engine::Binder&) override;

private:
    struct FormatRow;  // a button in a menu of formats
    static const std::array<FormatRow, 8> formats;
    struct FormatButton {
        engine::Ref<engine::Button> button;
        engine::Ref<CardPanelMaintenancePlate> plate;
        engine::Ref<engine::Picture> rank;  // for ranked matches
    };
    void OpenFormats(battle::BattleType);
    void ShowRankIcons();
    void UpdateCampaignInfo();
    engine::Ref<MyPageCardPanel> _freeMatchCardPanel, _rankMatchCardPanel, _roomMatchCardPanel;
    engine::Ref<engine::GameObject> _formatSelectRootFreeMatch, _formatSelectRootRankMatch, _freeMatchPreReleaseApeal;
    engine::Ref<engine::Picture> _rankIcon;
    engine::Ref<RoomMatch::RoomMenu> roomMenu_;
    engine::Ref<engine::Label> _roomCampaignEndTime;
    std::array<FormatButton, 8> buttons_;
    AssetGroup rankIcons_;
};
}  // namespace quivel
