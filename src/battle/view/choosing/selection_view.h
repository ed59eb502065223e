// Shows a choice of the player: the selectable cards, buttons below forms, marks on selected cards, and a text that
// says what to choose. There is one choice at a time. Each must end with StopShowSelect, also if it is cancelled:
// that enables the hand, the menu and the button that ends the turn again.
#pragma once
#include <functional>
#include <string_view>
#include <vector>

#include "battle/memory/arena.h"
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class ShownBattle;

class SelectionView {
public:
    using Object = engine::Ref<engine::GameObject>;
    explicit SelectionView(ShownBattle& battle) : battle_(battle) {}

    // ---- onReady is called when the cards have moved to the middle and can be touched
    Vfx StartShowSelect(const CardList& selectableCards, bool isFusion, std::function<void()> onReady);
    Vfx StartShowChoice(BattleCardBase& actCard, const CardList& choiceCards, bool isEvolve,
                        std::function<void()> onReady);
    void StopShowSelect();  // does nothing if no choice is shown
    // The menu is open or the touch is cancelled. Doesn't count while other cards still wait to be played.
    bool IsInterrupted() const;

    void ShowPrompt(std::string_view text);  // tells what to choose; shown above the cards

    // ---- forms have a button each; spectators see marks instead; a choice of several has both
    void ShowChoiceSelectUI();
    // tells that count of max forms are chosen
    void ShowChoiceAlert(const BattleCardBase&, bool isEvolve, int count, int max);
    int ChoiceAt(engine::Vec2 screenPoint) const;  // the form whose button is there; -1: none
    void ToggleChoice(int index, bool isChosen, bool isOneOfSeveral = false);

    // ---- cards to fuse: a mark on each selected card, and a button to confirm
    void StartShowFusionUI(std::function<void()> onClickDecision);
    void UpdateFusionUi(bool isTouchableDecisionButton);
    bool IsDecisionAt(engine::Vec2 screenPoint) const;  // true also while the button is disabled
    void SelectedFusionIngredientCard(int index, bool isActive);

private:
    enum class Shows : std::uint8_t { Nothing, Targets, Forms };
    void Begin(Shows, const CardList&);
    void HideUi();
    void Mark(int index, bool isActive, bool isForm);
    engine::GameObject* Make(const char* path);
    engine::GameObject* Pooled(std::vector<Object>&, const char* path, int index);

    ShownBattle& battle_;
    Shows shows_ = Shows::Nothing;
    CardList offered_;
    Ptr<BattleCardBase> actCard_;                      // the card that offers the forms
    std::vector<Object> _choiceButtons, _choiceCheck;  // made once and reused
    Object _decisionButton;
};
}  // namespace battle
