// How the player below chooses targets, forms and materials of a card, step by step, for those who look on: his device
// names the card and what he takes, the rules say what he may choose. Bodies: watched_selection.cpp.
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
    // {"value": [a SELECT_SKILL_OPERATION, whether it is an evolution, a card]}
    void SelectSkillOperation(const engine::Json& message);
    // Of the player above only this is told: he chooses, or has chosen. Who may see both hands hears for which card, and whom.
    void OthersStep(const engine::Json& message);
    void CheckStateAndCancel();  // something else follows: what is still open is given up
    void Complete();             // his move follows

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
    Ptr<BattleCardBase> acting_;  // none: nothing is open
    OperationType type_{};
    std::vector<SelectableInfo> asked_;  // what it asks for now
    CardList chosen_;                    // by whoever chooses
    bool isOtherChoosing_ = false;
    Ptr<BattleCardBase> othersCard_;  // for which he does; none: it isn't told
    struct {
        Ptr<BattleCardBase> card;  // none: no form was chosen last
        int id = 0;
    } form_;
};
}  // namespace battle
