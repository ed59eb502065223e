#include "screens/rooms/entry/room_menu.h"

#include "game/decks/convention_decks.h"
#include "game/dialog/id_input.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/prefab_mgr.h"
#include "net/requests/rooms/room_rule_info.h"
#include "screens/home/my_page_menu.h"
#include "screens/rooms/entry/received_invitations.h"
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
    _roomInviteMenuRoot->SetActive(false);
    create_.Set({Define::ROOM_ALL_MAINTENANCE}, [this] { OnPushRoomCreateButton(); });
    join_.Set({Define::ROOM_ALL_MAINTENANCE}, [this] { OnPushRoomJoinButton(); });
    watch_.Set({Define::ROOM_ALL_MAINTENANCE, Define::ROOM_WATCHING_MAINTENANCE},
               [] { EnterByNumber(nullptr, PositionMode::WATCHER); });
    _roomCampaignEndTime->text = RoomCampaignText();
}
void RoomMenu::OnPushRoomCreateButton() {
    ShowSubMenu(*_roomCreateTypeRoot);
    normal_.Set({Define::ROOM_BATTLE_MAINTENANCE}, [this] { OpenRules(false); });
    twoPick_.Set({Define::ROOM_TWOPICK_MAINTENANCE}, [this] { OpenRules(true); });
    twoPick_.button->gameObject().SetActive(IsTemplate("UI/Rooms/TwoPick"));
}
// Players with an invitation can choose between it and a room's number.
void RoomMenu::OnPushRoomJoinButton() {
    if (!RoomInviteReceiveDialog::IsInvited()) return EnterByNumber();
    ShowSubMenu(*_roomInviteMenuRoot);
    number_.Set({}, [] { EnterByNumber(); });
    invitations_.Set({}, [this] {
        RoomInviteReceiveDialog::Open([self = engine::Ref(*this)] {
            if (self && self->_roomInviteMenuRoot->ActiveSelf()) self->Open(*self->home_);
        });
    });
}
void RoomMenu::ShowSubMenu(engine::GameObject& menu) {
    _roomActionRoot->SetActive(false);
    menu.SetActive(true);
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
std::string RoomCampaignText() {
    constexpr int hour = 3600, day = 24 * hour;
    int const left = Data::RoomCampaign->RemainSeconds();
    return left <= 0     ? ""
           : left < hour ? Text("MyPage_0064", {left / 60 + 1})
           : left < day  ? Text("MyPage_0063", {left / hour})
                         : Text("MyPage_0062", {left / day});
}
void RoomMenu::Fields(engine::Binder& b) {
    b("roomActions", _roomActionRoot), b("roomTypes", _roomCreateTypeRoot), b("roomInvites", _roomInviteMenuRoot),
        b("roomCampaign", _roomCampaignEndTime);
    b("roomCreate", create_.button), b("roomJoin", join_.button), b("roomWatch", watch_.button);
    b("roomNumber", number_.button), b("roomInvitations", invitations_.button);
    b("roomNormal", normal_.button), b("roomTwoPick", twoPick_.button);
}

// ---- joining a room

void EnterByNumber(std::shared_ptr<const ConventionInfo> of, PositionMode as) {
    IDInput::StartInputDialog(
        Text("RoomBattle_0006"), RoomConnectController::ID_NUMBER_OF_DIGIT,
        [of = std::move(of), as](const std::string& id) {
            JoinRoom({.PositionModeType = as,
                      .BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType::Free,
                                                  .DeckFormat = Format::None},
                      .RoomId = id,
                      .ConventionInfo = of,
                      .IsEnableTurnSelect = !of || of->IsSelectableTurn});
        });
}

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
    if (onRefused) onRefused(*room);  // the session stays open, because its error dialog still sends an answer
}
void JoinRoom(Parameter parameter, std::function<void(const RoomConnectController&)> onRefused) {
    UIBase::Ui().StartRoutine(Join(std::move(parameter), std::move(onRefused)));
}
}  // namespace quivel::RoomMatch
