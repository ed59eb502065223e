// Shows spectators how the watched player chooses targets, forms and cards to fuse. The messages contain the acting
// card and the selected ones. The rules tell what can be selected.
#pragma once
#include <vector>

#include "battle/flow/operation.h"
#include "battle/view/watch/seen_choice.h"
#include "net/realtime/network_battle_define.h"

namespace engine {
class Json;
}
namespace battle {
class ShownBattle;

class WatchedSelection {
public:
    explicit WatchedSelection(ShownBattle& battle) : battle_(battle), seen_(battle) {}
    // Message: {"value": [a SELECT_SKILL_OPERATION, whether it is an evolution, a card]}.
    void SelectSkillOperation(const engine::Json& message);
    // For the opponent's choices. Spectators only see that the opponent is choosing. Admin spectators also see the card
    // and its targets.
    void OthersStep(const engine::Json& message);
    void CheckStateAndCancel();  // call it before other messages; cancels an open choice
    void Complete();             // the player's move follows

    static quivel::SELECT_SKILL_OPERATION StepOf(const engine::Json& message);

private:
    void Start(int card, OperationType);
    void ShowOthersCard(const engine::Json& told);
    void MarkOthersPick(std::string_view target);
    void ShowOthersForms(std::string_view ids);
    void HideOthersText();
    void ShowTargets();
    void SelectCard(std::string_view target, bool isComplete);
    void ShowForms();
    std::vector<int> PlacesOf(std::string_view ids) const;
    void TakeForms(std::string_view ids);
    void ShowMaterials();
    void TickMaterial(std::string_view card);
    BattleCardBase* Find(std::string_view target, bool isSelf) const;

    ShownBattle& battle_;
    SeenChoice seen_;
    Ptr<BattleCardBase> acting_;  // none: no choice is open
    OperationType type_{};
    std::vector<SelectableInfo> asked_;  // what the card still asks for
    CardList chosen_;                    // selected so far
    bool isOtherChoosing_ = false;
    Ptr<BattleCardBase> othersCard_;  // the opponent's acting card; none: unknown
    struct {
        Ptr<BattleCardBase> card;  // none: the last choice was no form
        int id = 0;
    } form_;
};
}  // namespace battle
