#include "battle/view/watch/watched_selection.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/choosing/selection_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/touch_marks.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/data/json.h"

namespace battle {
using Step = quivel::SELECT_SKILL_OPERATION;
using enum OperationType;

Step WatchedSelection::StepOf(const engine::Json& message) {
    return Step(ParseInt32(message["value"][0].ToText()).value_or(-1));
}
void WatchedSelection::SelectSkillOperation(const engine::Json& message) {
    auto const& told = message["value"];
    auto const text = told.Size() > 2 ? told[2].ToText() : std::string();
    auto const number = ParseInt32(text).value_or(-1);
    auto const type = told[1].ToText() == "true" ? EVOLVE : PLAY;
    switch (StepOf(message)) {
        case Step::StartSelect:
            Start(number, type);
            return ShowTargets();
        case Step::SelectCard:
        case Step::CompleteSelect:
            return SelectCard(text, StepOf(message) == Step::CompleteSelect);
        case Step::StartChoiceSelect:
            Start(number, type);
            return ShowForms();
        case Step::CompleteChoiceSelect:
            return TakeForms(text);
        case Step::StartFusionSelect:
            Start(number, FUSION);
            return ShowMaterials();
        case Step::SelectFusionIngredient:
            return TickMaterial(text);
        case Step::CancelSelect:
        case Step::CancelChoiceSelect:
            return CheckStateAndCancel();
        default:
            return;
    }
}

std::function<void()> WatchedSelection::TellThatHeChooses() const {
    return [&view = battle_.PlayerView()] { view.ShowAlert("Battle_0501"); };
}
void WatchedSelection::OthersStep(const engine::Json& message) {
    switch (StepOf(message)) {
        case Step::StartSelect:
        case Step::StartChoiceSelect:
        case Step::StartFusionSelect:
            CheckStateAndCancel();
            isOtherChoosing_ = true;
            if (auto const& told = message["value"]; told.Size() > 2) ShowOthersCard(told);
            battle_.PlayerView().ShowAlert("Battle_0502");
            return battle_.VfxMgr->RegisterSequentialVfx(WaitVfx::Create(1));  // his move may have come with it
        case Step::CancelSelect:
        case Step::CancelChoiceSelect:
            return CheckStateAndCancel();
        default:  // until his move follows
            return;
    }
}

void WatchedSelection::ShowOthersCard(const engine::Json& told) {
    auto* const card = battle_.GetBattle().BattleEnemy->Find(ParseInt32(told[2].ToText()).value_or(-1));
    if (!card) return;
    othersCard_ = *card;
    battle_.PlayNow(ShowSelectSideLogVfx(battle_, *card, told[1].ToText() == "true"));
}

// A form that was chosen may ask for targets of its own: then its card is under way already.
void WatchedSelection::Start(int index, OperationType type) {
    CheckStateAndCancel();
    auto const form = std::exchange(form_, {});
    auto* const card = battle_.GetBattle().BattlePlayer->Find(index);
    if (!card || !(type == EVOLVE ? card->IsInplay() : card->IsInHand())) return;
    acting_ = *card;
    type_ = type;
    auto ofForm = form.card == acting_ ? GetSelectablesOfForm(*card, type, form.id) : std::nullopt;
    asked_ = ofForm ? std::move(*ofForm) : GetSelectablesList(*card, type);
}
void WatchedSelection::SetCard() {
    if (type_ != EVOLVE)
        battle_.VfxMgr->RegisterSequentialVfx(battle_.OperateMgr->InitSetCard(
            *acting_, true, {.isSelect = true, .isRecovery = true, .registerDirectlyToVfxManager = true}));
}

// ---- targets
void WatchedSelection::ShowTargets() {
    if (!acting_) return;
    if (chosen_.Empty()) {
        std::erase_if(asked_, [](auto& info) { return info.IsChoice; });
        SetCard();
    }
    if (chosen_.Count() >= int(asked_.size())) return;
    auto targets = asked_[std::size_t(chosen_.Count())].Cards;
    for (auto& card : chosen_) targets.Remove(card);
    battle_.VfxMgr->RegisterSequentialVfx(
        battle_.PlayerView().Selection().StartShowSelect(targets, false, TellThatHeChooses()));
}
// "1007": card 7 of the player below; "0007": of the other one.
BattleCardBase* WatchedSelection::Find(std::string_view target) const {
    if (!acting_ || target.empty()) return nullptr;
    return battle_.GetBattle().GetBattlePlayer(target[0] == '1').Find(ParseInt32(target.substr(1)).value_or(-1));
}
void WatchedSelection::SelectCard(std::string_view target, bool isComplete) {
    if (!acting_ || target.empty()) return;
    auto* const card = Find(target);
    if (!card) return CheckStateAndCancel();
    battle_.VfxMgr->RegisterSequentialVfx(
        battle_.OperateMgr->BattleCardSelect(*acting_, *card, true, {.registerEffectsDirectlyToVfxMgr = true}));
    chosen_.Add(*card);
    if (!isComplete) return ShowTargets();
    acting_ = {};
    chosen_ = {};
}

// ---- forms
void WatchedSelection::ShowForms() {
    std::erase_if(asked_, [](auto& info) { return !info.IsChoice; });
    if (!acting_ || asked_.empty()) return;
    SetCard();
    battle_.VfxMgr->RegisterSequentialVfx(battle_.PlayerView().Selection().StartShowChoice(
        *acting_, asked_[0].Cards, type_ == EVOLVE, TellThatHeChooses()));
}
void WatchedSelection::TakeForms(std::string_view ids) {
    constexpr float seenFor = 0.5f;
    if (!acting_ || asked_.empty() || !asked_[0].IsChoice) return;
    auto const& forms = asked_[0].Cards;
    CardList taken;
    std::vector<int> places;
    for (std::size_t from = 0; from <= ids.size();) {
        auto const end = std::min(ids.find(',', from), ids.size());
        int const id = ParseInt32(ids.substr(from, end - from)).value_or(0);
        for (int i = 0; i < forms.Count(); ++i)
            if (forms[i].CardId() == id && !taken.Has(forms[i])) {
                taken.Add(forms[i]);
                places.push_back(i);
                break;
            }
        from = end + 1;
    }
    if (taken.Empty()) return CheckStateAndCancel();
    Sequence all = InstantVfx::Create([&view = battle_.PlayerView().Selection(), places] {
        for (int const place : places) view.ToggleChoice(place, true);
    });
    all.Add(WaitVfx::Create(seenFor));
    all.Add(InstantVfx::Create([&battle = battle_, card = acting_, taken] {
        battle.PlayNow(
            battle.OperateMgr->BattleCardSelect(*card, taken, true, {.registerEffectsDirectlyToVfxMgr = true}));
        auto& view = battle.CardView(*card);  // it stands in the queue again
        if (view.GameObject && view._hasCardEnteredPlayQueue) view.GameObject->SetActive(true);
    }));
    battle_.VfxMgr->RegisterSequentialVfx(std::move(all));
    form_ = {std::exchange(acting_, {}), taken[0].CardId()};
}

// ---- materials
void WatchedSelection::ShowMaterials() {
    if (!acting_ || asked_.empty()) return;
    battle_.PlayNow(battle_.PlayerView().PlayQueueView().AddCardToViewVfx(battle_.CardView(*acting_), true, true));
    battle_.VfxMgr->RegisterSequentialVfx(
        battle_.PlayerView().Selection().StartShowSelect(asked_[0].Cards, true, TellThatHeChooses()));
}
void WatchedSelection::TickMaterial(std::string_view target) {
    auto* const card = Find(target);
    if (!card || asked_.empty() || !asked_[0].Cards.Has(*card)) return;
    int place = 0;
    while (&asked_[0].Cards[place] != card) ++place;
    bool const isTicked = !chosen_.Remove(*card);
    if (isTicked) chosen_.Add(*card);
    battle_.VfxMgr->RegisterSequentialVfx(
        InstantVfx::Create([&view = battle_.PlayerView().Selection(), place, isTicked] {
            view.SelectedFusionIngredientCard(place, isTicked);
        }));
}

// ---- the end
void WatchedSelection::Complete() {
    if (!acting_ || type_ != FUSION) return CheckStateAndCancel();
    battle_.PlayerView().Selection().StopShowSelect();  // the card itself goes on from where it is
    acting_ = {};
    chosen_ = {};
}
void WatchedSelection::CheckStateAndCancel() {
    if (std::exchange(isOtherChoosing_, false)) battle_.PanelMgr->Hide();
    if (auto const card = std::exchange(othersCard_, {}); card && battle_.Scene.ESideLogControl)
        battle_.PlayNow(TouchMarks::StopSideLog(card.Get(), *battle_.Scene.ESideLogControl, false));
    auto const acting = std::exchange(acting_, {});
    chosen_ = {};
    if (!acting) return;
    if (type_ == EVOLVE)
        battle_.PlayerView().Selection().StopShowSelect();
    else
        battle_.OperateMgr->SelectCancel(*acting, true, false);
}
}  // namespace battle
