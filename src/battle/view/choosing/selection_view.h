// How the player's side shows that he chooses: what is offered, the buttons below forms, the marks on materials, the
// line that tells what to choose. One thing at a time. Whatever was begun is ended by StopShowSelect, on every way out;
// then the turn's end, the menu and the hand are his again. Bodies: selection_view.cpp.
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

    // ---- onReady: all has come forward, touches count from now on
    Vfx StartShowSelect(const CardList& selectableCards, bool isFusion, std::function<void()> onReady);
    Vfx StartShowChoice(BattleCardBase& actCard, const CardList& choiceCards, bool isEvolve,
                        std::function<void()> onReady);
    void StopShowSelect();  // does nothing when nothing is offered

    void ShowPrompt(std::string_view text);  // what to choose: above the cards, which lie in one row or two

    // ---- forms: a button below each, or a mark where others choose; both where several can be chosen
    void ShowChoiceSelectUI();
    void ShowChoiceAlert(const BattleCardBase&, bool isEvolve, int count, int max);  // of max, count are chosen
    int ChoiceAt(engine::Vec2 screenPoint) const;  // whose button lies there; -1: none
    void ToggleChoice(int index, bool isChosen, bool isOneOfSeveral = false);

    // ---- materials: a mark on each that is taken, and a button that ends the choice
    void StartShowFusionUI(std::function<void()> onClickDecision);
    void UpdateFusionUi(bool isTouchableDecisionButton);
    bool IsDecisionAt(engine::Vec2 screenPoint) const;  // also while it can't be pressed yet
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
    Ptr<BattleCardBase> actCard_;                      // of forms
    std::vector<Object> _choiceButtons, _choiceCheck;  // made once, shown when they are needed
    Object _decisionButton;
};
}  // namespace battle
