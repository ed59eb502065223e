#include "battle/view/watch/watched_selection.h"

#include <algorithm>

#include "battle/model/vfx_creators.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/touch_marks.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/watch/others_hand.h"
#include "engine/data/json.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using Step = quivel::SELECT_SKILL_OPERATION;
using enum OperationType;

static std::vector<int> IdsIn(std::string_view text) {  // a list like "900014010,900014020"
    std::vector<int> ids;
    for (std::size_t from = 0; from <= text.size();) {
        auto const end = std::min(text.find(',', from), text.size());
        ids.push_back(ParseInt32(text.substr(from, end - from)).value_or(0));
        from = end + 1;
    }
    return ids;
}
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
        case Step::SelectChoiceCard:
            return seen_.MarkForms(PlacesOf(text));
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

void WatchedSelection::OthersStep(const engine::Json& message) {
    auto const& told = message["value"];
    switch (StepOf(message)) {
        case Step::StartSelect:
        case Step::StartChoiceSelect:
        case Step::StartFusionSelect:
            CheckStateAndCancel();
            isOtherChoosing_ = true;
            if (told.Size() > 2) ShowOthersCard(told);
            battle_.PlayerView().ShowAlert("Battle_0502");
            // the player's move may have arrived with this message
            return battle_.VfxMgr->RegisterSequentialVfx(WaitVfx::Create(1));
        case Step::SelectCard:
        case Step::CompleteSelect:
        case Step::SelectFusionIngredient:
            return othersCard_ && told.Size() > 2 ? MarkOthersPick(told[2].ToText()) : void();
        case Step::CompleteChoiceSelect:
            return othersCard_ && told.Size() > 2 ? ShowOthersForms(told[2].ToText()) : void();
        case Step::CancelSelect:
        case Step::CancelChoiceSelect:
            return CheckStateAndCancel();
        default:  // nothing changes until the player's move arrives
            return;
    }
}

// Shows the acting card until the choice ends.
void WatchedSelection::ShowOthersCard(const engine::Json& told) {
    auto* const card = battle_.GetBattle().BattleEnemy->Find(ParseInt32(told[2].ToText()).value_or(-1));
    if (!card) return;
    othersCard_ = *card;
    SideLogLine line{.Skill = nullptr, .IsEvolve = told[1].ToText() == "true"};
    if (auto const* const face = ToldFace(*card)) line.Description = face->ConvertedSkillDescription();
    battle_.PlayNow(ShowSideLogVfx(battle_, *card, line, {}, true));
}
// Cards to fuse can be deselected.
void WatchedSelection::MarkOthersPick(std::string_view target) {
    auto* const card = Find(target, false);
    if (!card || chosen_.Remove(*card)) return;
    chosen_.Add(*card);
    battle_.PlayNow(
        battle_.OperateMgr->BattleCardSelect(*othersCard_, *card, false, {.registerEffectsDirectlyToVfxMgr = true}));
    // the player's move may have arrived with this message
    battle_.VfxMgr->RegisterSequentialVfx(WaitVfx::Create(0.5f));
}
void WatchedSelection::HideOthersText() {
    if (othersCard_ && battle_.Scene.ESideLogControl)
        battle_.PlayNow(TouchMarks::StopSideLog(othersCard_.Get(), *battle_.Scene.ESideLogControl, false));
}
// Replaces the text of the acting card by the names and texts of the forms.
void WatchedSelection::ShowOthersForms(std::string_view ids) {
    SideLogLine line{};
    for (int const id : IdsIn(ids))
        if (auto const* const form = battle_.GetBattle().Master->GetCardParameterFromId(id)) {
            if (!line.Description.empty()) line.Description += '\n';
            line.Description += std::string(form->CardName()) + ": " + std::string(form->ConvertedSkillDescription());
        }
    if (line.Description.empty()) return;
    HideOthersText();
    battle_.PlayNow(ShowSideLogVfx(battle_, *othersCard_, line, {}, true));
    battle_.VfxMgr->RegisterSequentialVfx(WaitVfx::Create(1));
}

// If the player has just chosen a form, the card is already being played, and the form may need targets.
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

// ---- targets
// Returns what the card asks for next. One skill may need several targets.
static const SelectableInfo* NextQuestion(const std::vector<SelectableInfo>& asked, int answers) {
    for (auto const& question : asked) {
        if (answers < question.Count) return &question;
        answers -= question.Count;
    }
    return nullptr;
}
void WatchedSelection::ShowTargets() {
    if (!acting_) return;
    if (chosen_.Empty()) std::erase_if(asked_, [](auto& info) { return info.IsChoice; });
    auto const* const question = NextQuestion(asked_, chosen_.Count());
    if (!question) return;
    auto targets = question->Cards;
    for (auto& card : chosen_) targets.Remove(card);
    bool const isEvolve = type_ == EVOLVE;
    seen_.ShowTargets(*acting_, isEvolve, targets,
                      [&battle = battle_, card = acting_, skill = question->Skill, isEvolve] {
                          return skill ? ShowSelectSideLogVfx(battle, *card, *skill, isEvolve) : Vfx();
                      });
}
// "1007" is card 7 of the player who chooses, "0007" is card 7 of the opponent.
BattleCardBase* WatchedSelection::Find(std::string_view target, bool isSelf) const {
    if (target.empty()) return nullptr;
    bool const isPlayer = (target[0] == '1') == isSelf;
    return battle_.GetBattle().GetBattlePlayer(isPlayer).Find(ParseInt32(target.substr(1)).value_or(-1));
}
void WatchedSelection::SelectCard(std::string_view target, bool isComplete) {
    if (!acting_ || target.empty()) return;
    auto* const card = Find(target, true);
    if (!card) return CheckStateAndCancel();
    seen_.TakeTarget(*card);
    chosen_.Add(*card);
    if (!isComplete) return ShowTargets();
    seen_.Complete();
    acting_ = {};
    chosen_ = {};
}

// ---- forms
void WatchedSelection::ShowForms() {
    std::erase_if(asked_, [](auto& info) { return !info.IsChoice; });
    if (acting_ && !asked_.empty()) seen_.ShowForms(*acting_, type_ == EVOLVE, asked_[0].Cards);
}
std::vector<int> WatchedSelection::PlacesOf(std::string_view ids) const {
    std::vector<int> places;
    if (!acting_ || asked_.empty() || !asked_[0].IsChoice) return places;
    auto const& forms = asked_[0].Cards;
    for (int const id : IdsIn(ids))
        for (int i = 0; i < forms.Count(); ++i)
            if (forms[i].CardId() == id && std::ranges::find(places, i) == places.end()) {
                places.push_back(i);
                break;
            }
    return places;
}
void WatchedSelection::TakeForms(std::string_view ids) {
    if (!acting_) return;
    auto const places = PlacesOf(ids);
    if (places.empty()) return CheckStateAndCancel();
    seen_.TakeForms(places);
    form_ = {std::exchange(acting_, {}), asked_[0].Cards[places[0]].CardId()};
}

// ---- cards to fuse
void WatchedSelection::ShowMaterials() {
    if (acting_ && !asked_.empty()) seen_.ShowMaterials(*acting_, asked_[0].Cards);
}
void WatchedSelection::TickMaterial(std::string_view target) {
    auto* const card = acting_ ? Find(target, true) : nullptr;
    if (!card || asked_.empty() || !asked_[0].Cards.Has(*card)) return;
    int place = 0;
    while (&asked_[0].Cards[place] != card) ++place;
    bool const isTicked = !chosen_.Remove(*card);
    if (isTicked) chosen_.Add(*card);
    seen_.TickMaterial(place, isTicked);
}

// ---- end of the choice
void WatchedSelection::Complete() {
    if (!acting_ || type_ != FUSION) return CheckStateAndCancel();
    seen_.Complete();
    acting_ = {};
    chosen_ = {};
}
void WatchedSelection::CheckStateAndCancel() {
    if (std::exchange(isOtherChoosing_, false)) battle_.PanelMgr->Hide();
    HideOthersText();
    othersCard_ = {};
    acting_ = {};
    chosen_ = {};
    seen_.GiveUp();
}
}  // namespace battle
