// What players share in a chat: stamps, decks, replays, and rooms that are waiting for an opponent.
#include "framework/assets/asset_paths.h"
#include "game/formats/class_info.h"
#include "game/formats/format_behavior.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_util.h"
#include "game/widgets/convert_time.h"
#include "net/requests/replay/replay_tasks.h"
#include "net/rooms/room_rules.h"
#include "screens/chat/chat_connect_controller.h"
#include "screens/chat/log/contents.h"
#include "screens/decks/deck_ui.h"
#include "screens/replay/replay_dialog.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Binder;
using RoomMatch::RoomRuleSetting;
using Names = ChatLogContentBase::Names;

// Hides the icon or the label if it is empty.
static void ShowFormat(engine::Sprite& icon, engine::Label& label, std::string_view sprite, std::string name) {
    // Set in both directions, because a reused row may have hidden the icon for its last message.
    icon.gameObject().SetActive(!sprite.empty());
    icon.spriteName = sprite;
    label.text = std::move(name);
}
static void AddAll(Names& files, std::vector<std::string> more) {
    // The list was passed by value, so its strings can be moved out.
    for (auto& file : more) files.push_back(std::move(file));
}

// ---- stamps
void ChatLogContentStamp::AddFiles(const ChatMessageInfo& message, Names& files) const {
    // Must name the same id and asset type as SetData, or the row would wait for a file other than
    // the one it shows.
    files.push_back(GetAssetTypePath(std::to_string(message.StampId), AssetLoadPathType::Stamp, false));
}
void ChatLogContentStamp::SetData(const ChatMessagePtr& message) {
    // The plate calls SetData once at once and once after loading, so the texture may be missing
    // the first time. Alpha 0 then hides the picture until the second call.
    textureStamp_->mainTexture = GameAssets::Load<engine::Texture>(
        GetAssetTypePath(std::to_string(message->StampId), AssetLoadPathType::Stamp, true));
    textureStamp_->alpha = textureStamp_->mainTexture ? 1 : 0;
}
void ChatLogContentStamp::Fields(Binder& b) {
    ChatLogContentBase::Fields(b);
    b("textureStamp", textureStamp_);
}

// ---- decks
void ChatLogContentDeck::Init(const PartsForPlate& parts) {
    ChatLogContentBase::Init(parts);
    // The handlers are set once for all messages. Open looks up deck_ when it is clicked, so it
    // finds the deck of the message shown at that moment.
    deckUI_->Initialize([this](DeckUI&) { Open(); });
    btnDeckView_->onClick.Set([this] { Open(); });
}
void ChatLogContentDeck::Open() const {
    // There is no deck before the first SetData.
    if (!deck_) return;
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    // Ends in the function that ChatLogUI::Init puts into the parts, which shows the deck with the
    // log's settings and connection.
    parts_->showDeck(*deck_);
}
void ChatLogContentDeck::AddFiles(const ChatMessageInfo& message, Names& files) const {
    // DeckInfo must be set, here and in SetData. Both rely on the message's layout having led to
    // this content.
    AddAll(files, DeckUI::FilesOf({message.DeckInfo->DeckData}, false));
}
void ChatLogContentDeck::SetData(const ChatMessagePtr& message) {
    deck_ = message->DeckInfo;
    auto const& deck = deck_->DeckData;
    deckUI_->UpdateView({DeckUI::eViewType::Normal, deck}, true);
    deckUI_->HideWarning();
    classInfoParts_->InitClassByDeckData(*deck);
    ShowFormat(*formatIconSprite_, *formatLabel_, UIUtil::GetFormatSmallSpriteName(deck->Format),
               FormatBehaviorManager::GetFormatName(deck->Format));
}
void ChatLogContentDeck::Fields(Binder& b) {
    ChatLogContentBase::Fields(b);
    b("deckUI", deckUI_), b("classInfoParts", classInfoParts_), b("btnDeckView", btnDeckView_);
    b("formatIconSprite", formatIconSprite_), b("formatLabel", formatLabel_);
}

// ---- battles
static UserInfoBase OpponentOf(const ReplayInfoItem& replay) {
    UserInfoBase user;
    user.Name = replay.OpponentName;
    user.EmblemId = std::atoll(replay.OpponentEmblemId.c_str());
    return user;
}
void ChatLogContentReplay::Side::Show(const UserInfoBase& user, int classId, int subClassId,
                                      const std::string& rotationId, Format format, bool isWin) {
    plate->InitializeBase(user);
    classInfo->InitByCharaPrm(PlayerHoldings::Current().GetCharaPrmByClassId(classId, true),
                              DeckData::GetClassName(classId, rotationId));
    // The subclass is set only for formats that have one, but its visibility is set each time,
    // since the row may have shown another format before.
    if (DeckData::UseSubClass(format)) classInfo->SetSubClass(subClassId);
    classInfo->SetSubClassVisible(DeckData::UseSubClass(format));
    win->gameObject().SetActive(isWin), lose->gameObject().SetActive(!isWin);
}
void ChatLogContentReplay::AddFiles(const ChatMessageInfo& message, Names& files) const {
    // The opponent is built by the same function as in SetData, so the files asked for belong to
    // the user shown.
    AddAll(files, own_.plate->FilesOf(*message.UserInfo));
    AddAll(files, opponent_.plate->FilesOf(OpponentOf(*message.ReplayInfo)));
}
void ChatLogContentReplay::SetData(const ChatMessagePtr& message) {
    message_ = message;
    auto const& replay = *message->ReplayInfo;
    auto const format = replay.BattleFormat;
    // The message's sender is the "own" side, even if someone else reads it. A missing rotation id
    // is passed as empty text.
    own_.Show(*message->UserInfo, replay.ClassId, replay.SubClassId, replay.RotationId.value_or(""), format,
              replay.IsWin);
    // The opponent's result is the reverse of the sender's, so IsWin = true marks own_ as winner
    // and opponent_ as loser.
    opponent_.Show(OpponentOf(replay), replay.OpponentClassId, replay.OpponentSubClassId,
                   replay.OpponentRotationId.value_or(""), format, !replay.IsWin);
    auto const& battle = replay.BattleParameter;
    // Without battle parameters the type stays empty, and the text shows the time alone in its
    // arguments.
    battleInfoLabel_->text =
        Text("Guild_Chat_0033", {battle ? UIUtil::GetBattleTypeName(battle->BattleType) : "",
                                 ConvertTime::ToLocal(replay.BattleStartTime, ConvertTime::FORMAT::TIME_DATE_SHORT)});
    auto const [name, icon] = FormatOf(replay);
    ShowFormat(*formatIconSprite_, *formatNameLabel_, icon, name);
    btnPlayReplay_->onClick.Set([this] { Play(); });
}
void ChatLogContentReplay::Play() const {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
    auto const& settings = *parts_->settings;
    auto const task = ChatReplayDetailTask.At(settings.ApiSettings.ApiChatReplayDetail, message_->MessageId);
    // The answer arrives later, when this row may show another message or be gone. The callback
    // therefore holds its own message and settings and doesn't use this.
    parts_->connection->StartConnectCommon(task, [message = message_, settings = parts_->settings] {
        auto const told = Data::ReplayBattleInfo.Share();
        // The same dialog covers both failures: no battle data after the request, or a replay that
        // can't be started from it.
        if (!told ||
            !StartPlayReplay(*message->ReplayInfo, *told, {settings->ReplayBackScene, settings->ReplayBackSceneParam}))
            UiHost::Get().OpenDialog({.title = Text("Dia_Replay_001"), .text = Text("Guild_Chat_0015")});
    });
}
void ChatLogContentReplay::Fields(Binder& b) {
    ChatLogContentBase::Fields(b);
    for (auto* const side : {&own_, &opponent_}) {
        // Gives names such as "ownPlate" and "opponentWinLabel", which the template has to use.
        std::string const name = side == &own_ ? "own" : "opponent";
        b(name + "Plate", side->plate), b(name + "ClassInfo", side->classInfo);
        b(name + "WinLabel", side->win), b(name + "LoseLabel", side->lose);
    }
    b("formatIconSprite", formatIconSprite_), b("formatNameLabel", formatNameLabel_);
    b("battleInfoLabel", battleInfoLabel_), b("btnPlayReplay", btnPlayReplay_);
}

// ---- rooms
void ChatLogContentRoom::SetData(const ChatMessagePtr& message) {
    // A copy of the pointer, which the click handlers below also keep, so the room outlives a
    // change of message.
    auto const room = message->RoomData;
    auto const& battle = room->BattleParameterInstance;
    bool const isDrafted = battle.BattleType == BattleParameter::ServerBattleType::RoomTwoPick;
    labelBaseRule_->text = Text(isDrafted ? "RoomBattle_0057" : "RoomBattle_0056");
    // Drafted rooms show their battle type here, since their players bring no deck whose format
    // could be named.
    labelBattleFormat_->text = isDrafted ? RoomRuleSetting::GetBattleTypeString(battle)
                                         : FormatBehaviorManager::GetFormatName(battle.DeckFormat);
    labelWinType_->text = RoomRuleSetting::GetWinTypeString(battle.Rule);
    auto const& settings = *parts_->settings;
    // Switched on before the hook runs, because the hook gets the button and may change it.
    // Otherwise a state left by the row's last message would remain.
    btnJoinRoomVisitor_->gameObject().SetActive(true);
    if (settings.OnSetChatLogRoomInfoViewJoinButton)
        settings.OnSetChatLogRoomInfoViewJoinButton(btnJoinRoomVisitor_->gameObject());
    btnJoinRoomWatcher_->gameObject().SetActive(room->IsWatchEnabled);
    // The handlers hold copies of the functions and call them without a check, so the settings
    // must provide both.
    btnJoinRoomVisitor_->onClick.Set([room, join = settings.OnClickBtnJoinRoomVisitor] { join(room->RoomId); });
    btnJoinRoomWatcher_->onClick.Set([room, watch = settings.OnClickBtnJoinRoomWatcher] { watch(room->RoomId); });
    // Comes after the buttons are switched on or off, so that the grid is arranged for the present
    // choice.
    buttons_->Reposition();
}
void ChatLogContentRoom::Fields(Binder& b) {
    ChatLogContentBase::Fields(b);
    b("buttons", buttons_), b("btnJoinRoomVisitor", btnJoinRoomVisitor_), b("btnJoinRoomWatcher", btnJoinRoomWatcher_);
    b("labelBaseRule", labelBaseRule_), b("labelWinType", labelWinType_), b("labelBattleFormat", labelBattleFormat_);
}

static UserInfoBase Known(const ChatUserPtr& user) {
    // An absent user becomes an empty one, which clears the plate of whoever the row showed
    // before.
    if (user) return *user;
    return {};
}
void ChatLogContentInfoGatheringTournamentRoom::AddFiles(const ChatMessageInfo& message, Names& files) const {
    auto const& match = *message.GatheringTournamentRoom;
    // FilesOf depends on the user passed in, so user1_ can answer for both. Absent users need no
    // files.
    for (auto const& user : {match.User1, match.User2})
        if (user) AddAll(files, user1_->FilesOf(*user));
}
void ChatLogContentInfoGatheringTournamentRoom::SetData(const ChatMessagePtr& message) {
    // The base class writes the notice and its time first; the rest adds the match below.
    ChatLogContentInfomation::SetData(message);
    auto const& match = *message->GatheringTournamentRoom;
    user1_->InitializeBase(Known(match.User1));
    user2_->InitializeBase(Known(match.User2));
    auto const& battle = match.RoomData.BattleParameterInstance;
    labelBattleFormat_->text = FormatBehaviorManager::GetFormatName(battle.DeckFormat);
    labelWinType_->text = RoomRuleSetting::GetWinTypeString(battle.Rule);
    auto const& join = parts_->settings->joinOwnMatch;
    // The button is active only if there is a function to call, as the handler calls it unchecked.
    // The handler's copy stays valid even if the settings change.
    btnJoinRoomVisitor_->gameObject().SetActive(bool(join));
    btnJoinRoomVisitor_->onClick.Set([join] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        join();
    });
}
void ChatLogContentInfoGatheringTournamentRoom::Fields(Binder& b) {
    ChatLogContentInfomation::Fields(b);
    b("user1", user1_), b("user2", user2_), b("btnJoinRoomVisitor", btnJoinRoomVisitor_);
    b("labelWinType", labelWinType_), b("labelBattleFormat", labelBattleFormat_);
}
}  // namespace quivel
