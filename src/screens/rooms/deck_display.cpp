/*
 * Draws a room's deck on its plate, or shows the placeholder, and passes taps on to the owner's
 * callbacks. Initialize connects the plate and the buttons, so it comes first; Setup can then be
 * called for each new deck and keeps a copy, which the view button reads when it is tapped.
 * Drawing and file lookup both go through ShownDeck, so they work from the same adjusted copy.
 */
#include "screens/rooms/deck_display.h"

#include "game/ui/ui_host.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
// Decks of other players have no names, and often no cards.
static DeckPtr ShownDeck(const DeckData& deck) {
    // Works on a copy, so the made-up name never gets into the caller's deck or deck_.
    auto const shown = std::make_shared<DeckData>(deck);
    if (shown->IsNoCard()) shown->SetEmptyCardIdList();
    if (!shown->GetDeckName().empty()) return shown;
    shown->SetDeckIsComplete(true);
    auto const classes = ClassSet::Of(deck);
    auto name = DeckData::GetClassName(classes.mainClass, deck.MyRotationId);
    // Two classes give a name like "A / B".
    if (classes.HasSubClass()) name += " / " + DeckData::GetClassName(classes.subClass, {});
    shown->SetDeckName(std::move(name));
    return shown;
}

void RoomDeckDisplay::Initialize(RoomBase& room, int deckIndex) {
    room_ = room;
    index_ = deckIndex;
    plate_->Initialize([this](DeckUI&) {
        // The callback is looked up at each tap, so the owner may set it after Initialize.
        if (OnDeckSelect) OnDeckSelect(index_);
    });
    auto const onClick = [](const engine::Ref<engine::Button>& button, std::function<void()> run) {
        if (button)
            button->onClick.Set([run = std::move(run)] {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                run();
            });
    };
    onClick(changeButton_, [this] {
        if (OnDeckChangeButton) OnDeckChangeButton();
    });
    onClick(viewButton_, [this] {
        // Does nothing while the placeholder is shown or when the room is gone.
        if (deck_ && room_) room_->DeckCardListView(*deck_, isLocalPlayersDeck_);
    });
    for (auto const* part : {&frame_, &win_, &ban_}) Show(*part, false);
}
void RoomDeckDisplay::Setup(const std::optional<DeckData>& deck, bool isLocalPlayer) {
    isLocalPlayersDeck_ = isLocalPlayer;
    deck_ = deck;
    plate_->gameObject().SetActive(deck.has_value());
    Show(none_, !deck);
    // Without cards there is no list to view.
    if (viewButton_) viewButton_->gameObject().SetActive(deck && !deck->IsNoCard());
    if (!deck) return;
    plate_->UpdateView({DeckUI::eViewType::Normal, ShownDeck(*deck)}, true);
    if (!isLocalPlayer) plate_->HideWarning();
}
std::vector<std::string> RoomDeckDisplay::GetDeckTexturePath(const DeckData& deck) {
    return DeckUI::FilesOf({ShownDeck(deck)}, false);
}
void RoomDeckDisplay::SetSelectable(bool isSelectable) { plate_->SetSelectable(isSelectable); }
void RoomDeckDisplay::SetDeckIndexLabel(int number) {
    if (number_) number_->text = Text("RoomBattle_0084", {number});
}
void RoomDeckDisplay::SetHint(std::string_view text) {
    if (hint_) hint_->text = text;
}
void RoomDeckDisplay::Fields(engine::Binder& b) {
    b("plate", plate_), b.Optional("none", none_), b.Optional("frame", frame_), b.Optional("win", win_);
    b.Optional("ban", ban_), b.Optional("number", number_), b.Optional("hint", hint_);
    b.Optional("changeButton", changeButton_), b.Optional("viewButton", viewButton_);
}
}  // namespace quivel::RoomMatch
