/*
 * Shows the number of the room and lets the player copy it or post an invitation. Show has to run
 * before the buttons are used, because it keeps the room that both handlers read and attaches
 * them. Copying works at once on the device, while posting first asks the server for the hash tag
 * and the campaign text, and builds the message only when the answer is there.
 */
#include "screens/rooms/room_id_display.h"

#include "engine/device/device.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/formats/format_behavior.h"
#include "net/requests/rooms/room_rule_info.h"
#include "screens/cards/sharing.h"
#include "screens/home/treasure/treasure_box_cp_dialog.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using Prefs = PlayerPrefsWrapper;

void RoomIdDisplay::Show(RoomBase& room) {
    room_ = room;
    auto const& session = room.Room();
    gameObject().SetActive(!session.IsGathering);
    _inviteTwitterButton->gameObject().SetActive(!session.IsConvention && !session.IsWatch());
    // Fields binds this button as optional, so a layout may lack it.
    if (treasureButton_) {
        treasureButton_->gameObject().SetActive(!session.IsConvention && !session.IsGathering && !session.IsWatch());
        treasureButton_->onOpened = [this](DialogBase& dialog) { room_->Keep(&dialog); };
    }
    m_labelRoomID->text = Text("RoomBattle_Number", {engine::Label::Plain(session.DisplayRoomID)});
    Prefs::SetValue(Prefs::ROOM_MATCH_DISPLAY_ID, session.IsGathering ? "" : session.DisplayRoomID);
    Prefs::SetValue(Prefs::ROOM_MATCH_RULE, int(session.BattleParameterInstance.Rule));
    _roomIdCopyButton->onClick.Set([this] { OnClickRoomIdCopy(); });
    _inviteTwitterButton->onClick.Set([this] { OnClickTwitterInviteButton(); });
}
void RoomIdDisplay::OnClickRoomIdCopy() {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    engine::Device::Get().SetClipboard(room_->Room().DisplayRoomID);
    room_->CreateDialog({.title = Text("RoomBattle_0170"), .text = Text("RoomBattle_0171")});
}

// ---- sharing the invitation

static std::string GetFormatTexForHashTag(const BattleParameter& battle) {
    struct Name {
        Format format;
        TwoPickFormat draft;
        const char* text;
    };
    // Rows for formats other than TwoPick carry the zero value of TwoPickFormat, so they match
    // only a battle whose draft format also has that value.
    static constexpr Name names[] = {{Format::MyRotation, {}, "RoomBattle_0205"},
                                     {Format::Hof, {}, "RoomBattle_0188"},
                                     {Format::Windfall, {}, "RoomBattle_0193"},
                                     {Format::Crossover, {}, "RoomBattle_0194"},
                                     {Format::TwoPick, TwoPickFormat::Normal, "RoomBattle_0192"},
                                     {Format::TwoPick, TwoPickFormat::Backdraft, "RoomBattle_0189"},
                                     {Format::TwoPick, TwoPickFormat::Cube, "RoomBattle_0190"},
                                     {Format::TwoPick, TwoPickFormat::Chaos, "RoomBattle_0191"}};
    // Draft battles are looked up as TwoPick, whatever their DeckFormat says. A battle with the
    // draft format Cube then passes over the first six rows and takes RoomBattle_0190.
    auto const format = battle.IsTwoPick() ? Format::TwoPick : battle.DeckFormat;
    for (auto const& name : names)
        if (name.format == format && name.draft == battle.TwoPickFormat) return Text(name.text);
    // Formats without a row above use their general name.
    return FormatBehaviorManager::GetFormatName(format);
}
void RoomIdDisplay::OnClickTwitterInviteButton() {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    auto const task = RoomTwitterHashTagTask();
    // The answer can arrive when the screen is gone, so the room is tested first. The handler
    // holds only a pointer into the task, which must therefore still exist when the handler runs.
    room_->Room().OwnCtrl->ConnectAPI(task, [room = room_, tags = &task->answer] {
        if (!room) return;
        auto const& session = room->Room();
        auto const& battle = session.BattleParameterInstance;
        Twitter::Post(Text("RoomBattle_0173", {tags->HashTag, session.DisplayRoomID, GetFormatTexForHashTag(battle),
                                               RoomRuleSetting::GetWinTypeString(battle.Rule), tags->CampaignText}),
                      "", "");
    });
}
void RoomIdDisplay::Fields(engine::Binder& b) {
    b("roomIdLabel", m_labelRoomID), b("copyButton", _roomIdCopyButton), b("postButton", _inviteTwitterButton);
    b.Optional("treasureCp", treasureButton_);
}
}  // namespace quivel::RoomMatch
