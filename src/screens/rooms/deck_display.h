// A deck in a room: its plate, or a placeholder. Some layouts add marks and buttons.
#pragma once
#include "engine/ui/controls.h"
#include "screens/decks/deck_ui.h"

namespace quivel::RoomMatch {
class RoomBase;

class RoomDeckDisplay : public engine::Component {
public:
    void Initialize(RoomBase&, int deckIndex = 0);                   // call this once
    void Setup(const std::optional<DeckData>&, bool isLocalPlayer);  // nullopt: a placeholder; files must be loaded
    static std::vector<std::string> GetDeckTexturePath(const DeckData&);
    void SetSelectable(bool);            // false greys the deck out
    void SetDeckIndexLabel(int number);  // number among the player's decks, from 1
    void SetFrame(bool isVisible) { Show(frame_, isVisible); }
    void SetWin(bool isVisible) { Show(win_, isVisible); }
    void SetBan(bool isVisible) { Show(ban_, isVisible); }
    void SetHint(std::string_view text);  // shown on the placeholder
    const std::optional<DeckData>& Deck() const { return deck_; }
    std::function<void(int deckIndex)> OnDeckSelect;  // called when the plate is tapped
    std::function<void()> OnDeckChangeButton;
    void Fields(engine::Binder&) override;

private:
    static void Show(const engine::Ref<engine::GameObject>& part, bool isVisible) {
        if (part) part->SetActive(isVisible);
    }
    engine::Ref<RoomBase> room_;
    int index_ = 0;
    bool isLocalPlayersDeck_ = true;
    std::optional<DeckData> deck_;
    engine::Ref<DeckUI> plate_;
    engine::Ref<engine::GameObject> none_, frame_, win_, ban_;
    engine::Ref<engine::Label> number_, hint_;
    engine::Ref<engine::Button> changeButton_, viewButton_;
};
}  // namespace quivel::RoomMatch
