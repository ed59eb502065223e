// A deck in a room: its plate, or the sign that there is none yet; with marks and buttons where a layout has them.
#pragma once
#include "engine/ui/controls.h"
#include "screens/decks/deck_ui.h"

namespace quivel::RoomMatch {
class RoomBase;

class RoomDeckDisplay : public engine::Component {
public:
    void Initialize(RoomBase&, int deckIndex = 0);                   // once
    void Setup(const std::optional<DeckData>&, bool isLocalPlayer);  // none: empty. Its files are loaded
    static std::vector<std::string> GetDeckTexturePath(const DeckData&);
    void SetSelectable(bool);            // grey, if it can't be chosen
    void SetDeckIndexLabel(int number);  // its place among his decks, from 1 on
    void SetFrame(bool isVisible) { Show(frame_, isVisible); }
    void SetWin(bool isVisible) { Show(win_, isVisible); }
    void SetBan(bool isVisible) { Show(ban_, isVisible); }
    void SetHint(std::string_view text);  // where no deck is
    const std::optional<DeckData>& Deck() const { return deck_; }
    std::function<void(int deckIndex)> OnDeckSelect;  // its plate was tapped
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
