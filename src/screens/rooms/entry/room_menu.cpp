#include "screens/rooms/entry/room_menu.h"

#include "game/dialog/id_input.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/prefab_mgr.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/rooms/room_rule_info.h"
#include "screens/home/my_page_menu.h"
#include "screens/rooms/entry/invitations.h"
#include "screens/rooms/entry/rule_dialog.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using Define = NetworkDefine;
using Parameter = RoomConnectController::InitializeParameter;

void RoomMenu::Entry::Set(std::initializer_list<int> maintenance, std::function<void()> onClick) {
    constexpr int captionDepth = 5;
    bool const isClosed = std::ranges::any_of(maintenance, Data::IsMaintenance);
    button->onClick.Set([onClick = std::move(onClick)] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        onClick();
    });
    CardPanelMaintenancePlate::SetMaintenanceVisible(isClosed, *button, plate, captionDepth);
}
void RoomMenu::Open(MyPageMenu& home) {
    home_ = home;
    _roomActionRoot->SetActive(true);
    _roomCreateTypeRoot->SetActive(false);
    create_.Set({Define::ROOM_ALL_MAINTENANCE}, [this] { OnPushRoomCreateButton(); });
    join_.Set({Define::ROOM_ALL_MAINTENANCE}, [this] { StartRoomIDInput(); });
    _roomInvited->gameObject().SetActive(Data::Load->data->receiveInviteCount > 0);
    _roomInvited->onClick.Set([] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        ShowReceivedInvitations();
    });
    ShowCampaign();
}
void RoomMenu::OnPushRoomCreateButton() {
    _roomActionRoot->SetActive(false);
    _roomCreateTypeRoot->SetActive(true);
    normal_.Set({Define::ROOM_BATTLE_MAINTENANCE}, [this] { OpenRules(false); });
    twoPick_.Set({Define::ROOM_TWOPICK_MAINTENANCE}, [this] { OpenRules(true); });
    twoPick_.button->gameObject().SetActive(IsTemplate("UI/Rooms/TwoPick"));
    home_->SetBackButtonHandler([self = engine::Ref(*this)] {
        if (!self || !self->home_) return;
        UiHost::Get().PlaySe(SeType::SYS_BTN_CANCEL);
        self->home_->SetDefaultBackButtonHandler();
        self->Open(*self->home_);
    });
}
void RoomMenu::OpenRules(bool is2pick) {
    RoomRuleSelect::Open(is2pick, false, [](const RoomRuleSetting& setting) {
        JoinRoom({.PositionModeType = PositionMode::OWNER,
                  .BattleParameterInstance = setting.BattleParameterInstance,
                  .IsPermitFriendWatch = setting.EnableFriendWatch,
                  .IsPermitGuildWatch = setting.EnableGuildWatch});
    });
}
void RoomMenu::StartRoomIDInput() {
    IDInput::StartInputDialog(
        Text("RoomBattle_0006"), RoomConnectController::ID_NUMBER_OF_DIGIT, [](const std::string& id) {
            JoinRoom({.PositionModeType = PositionMode::VISITOR,
                      .BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType::Free,
                                                  .DeckFormat = Format::None},
                      .RoomId = id});
        });
}
void RoomMenu::ShowCampaign() {
    constexpr int hour = 3600, day = 24 * hour;
    int const left = Data::RoomCampaign->RemainSeconds();
    _roomCampaignEndTime->gameObject().SetActive(left > 0);
    _roomCampaignEndTime->text = left < hour  ? Text("MyPage_0064", {left / 60 + 1})
                                 : left < day ? Text("MyPage_0063", {left / hour})
                                              : Text("MyPage_0062", {left / day});
}
void RoomMenu::Fields(engine::Binder& b) {
    b("roomActions", _roomActionRoot), b("roomTypes", _roomCreateTypeRoot), b("roomCampaign", _roomCampaignEndTime);
    b("roomCreate", create_.button), b("roomJoin", join_.button), b("roomInvited", _roomInvited);
    b("roomNormal", normal_.button), b("roomTwoPick", twoPick_.button);
}

// ---- into a room

static engine::Routine Join(Parameter parameter, std::function<void(const RoomConnectController&)> onRefused) {
    auto& ui = UIBase::Ui();
    ui.createInSceneCenterLoading({.force = true});
    GameMgr::GetIns()->GetDataMgr().Next.Kind = battle::BattleType::RoomBattle;
    auto const room = RoomConnectController::Begin(std::move(parameter));
    co_await room->StartConnect();
    ui.closeInSceneCenterLoading(true);
    if (RoomConnectController::Current() != room) co_return;
    if (room->IsConnect && room->ConnectRoomResultType == RoomConnectController::SUCCESS) {
        ui.ChangeViewScene(ViewScene::Room);
        co_return;
    }
    if (onRefused) onRefused(*room);  // the session stays: the answer to its dialog tells the server
}
void JoinRoom(Parameter parameter, std::function<void(const RoomConnectController&)> onRefused) {
    UIBase::Ui().StartRoutine(Join(std::move(parameter), std::move(onRefused)));
}
}  // namespace quivel::RoomMatch
