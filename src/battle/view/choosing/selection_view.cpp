#include "battle/view/choosing/selection_view.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/choosing/select_effects.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "engine/ui/controls.h"
#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/global/places.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
using engine::GameObject, engine::Vec3;
static std::string ChoiceText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }

// ---- starting and ending a choice
// During a choice the leaders' counts and the battle log can't be opened, because they would cover the selectable
// cards.
static void LetTableBeRead(const ShownBattle& battle, bool isTouchable) {
    if (battle.Scene.BattleLog) battle.Scene.BattleLog->NeedComponent<BattleLogWindow>().SetChoosing(!isTouchable);
    for (bool isPlayer : {true, false})
        if (auto* counts = battle.SideView(isPlayer).ClassInformationUIController()) {
            counts->SetTouchable(isTouchable);
            if (!isTouchable) counts->HideOtherInfomation();
        }
}
void SelectionView::Begin(Shows what, const CardList& cards) {
    auto& player = battle_.PlayerView();
    shows_ = what;
    offered_ = cards;
    player.SelectCardList = cards;
    player.IsSelecting = true;
    player.HideTurnEndButton();
    LetTableBeRead(battle_, false);
    if (battle_.BattleUIContainer) battle_.BattleUIContainer->DisableMenu();
}
Vfx SelectionView::StartShowSelect(const CardList& cards, bool isFusion, std::function<void()> onReady) {
    Begin(Shows::Targets, cards);
    TouchLock const lock(battle_);
    Sequence all = battle_.PlayerView().HandView().HandUnfocus();
    all.Add(StartSkillSelectVfx(battle_, cards, isFusion, {}));
    all.Add(InstantVfx::Create([lock, onReady = std::move(onReady)] {
        lock.End();
        onReady();
    }));
    return all;
}
Vfx SelectionView::StartShowChoice(BattleCardBase& actCard, const CardList& cards, bool isEvolve,
                                   std::function<void()> onReady) {
    Begin(Shows::Forms, cards);
    actCard_ = actCard;
    TouchLock const lock(battle_);
    Sequence all = battle_.PlayerView().HandView().HandUnfocus();
    all.Add(StartChoiceSelectVfx(battle_, actCard, cards, isEvolve, [this, lock, onReady = std::move(onReady)] {
        lock.End();
        if (shows_ != Shows::Forms) return;  // the choice was cancelled meanwhile
        ShowChoiceSelectUI();
        onReady();
    }));
    return all;
}
void SelectionView::StopShowSelect() {
    auto const was = std::exchange(shows_, Shows::Nothing);
    if (was == Shows::Nothing) return;
    auto& player = battle_.PlayerView();
    CardList const cards = std::exchange(offered_, {});
    player.SelectCardList = {};
    player.IsSelecting = false;
    if (was == Shows::Forms) player.HideDetailPanel();  // it may show a form that is removed now
    LetTableBeRead(battle_, true);
    HideUi();
    if (BattleManagerBase::IsRecovering()) return;
    Sequence all =
        was == Shows::Forms ? StopChoiceSelectVfx(battle_, *actCard_, cards) : StopSkillSelectVfx(battle_, cards);
    all.Add(InstantVfx::Create([this, &player] {
        if (shows_ != Shows::Nothing || battle_.GetBattle().IsBattleEnd() || battle_.TouchControl->IsDecided) return;
        if (player.IsEvolutionVfx) return;  // the evolution effect enables them itself
        if (battle_.BattleUIContainer) battle_.BattleUIContainer->EnableMenu();  // also if the time is up
        if (!player.Side().IsSelfTurn) return;
        player.TurnEndButtonUI().ShowBtn(player.CanPlayerEndTurnImmediately());
        player.UpdateHandCardsPlayability(false);
    }));
    battle_.VfxMgr->RegisterSequentialVfx(std::move(all));
}
bool SelectionView::IsInterrupted() const {
    auto const& player = battle_.PlayerView();
    bool const isOnlyCard = player.PlayQueueView().QueueCount() < 2;
    return isOnlyCard && (player.IsMenuOpen || battle_.TouchControl->IsTouchCancel());
}
void SelectionView::HideUi() {
    battle_.PanelMgr->Hide();
    for (auto const* pool : {&_choiceButtons, &_choiceCheck})
        for (auto const& part : *pool)
            if (part) part->SetActive(false);
    if (_decisionButton) _decisionButton->SetActive(false);
}

// ---- making objects
GameObject* SelectionView::Make(const char* path) {
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(path);
    auto* const holder = battle_.Scene.ChoiceCardHolder.Get();
    auto* const made = holder ? prefabs.CloneObjectToParent(path, *holder) : nullptr;
    if (!made) return nullptr;
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*made, true);
    made->SetLayer(quivel::Global::BATTLE_LAYER, true);
    made->SetLocalEuler({SelectPlaces::CHOICE_ROTATION, 0, 0});
    return made;
}
GameObject* SelectionView::Pooled(std::vector<Object>& pool, const char* path, int index) {
    while (int(pool.size()) <= index) {
        auto* const made = Make(path);
        if (!made) return nullptr;
        made->SetActive(false);
        pool.emplace_back(*made);
    }
    return pool[std::size_t(index)].Get();
}
static void SetText(GameObject& part, std::string_view key) {
    if (auto* label = part.GetComponentInChildren<engine::Label>(true)) label->text = ChoiceText(key);
}

// ---- forms
void SelectionView::ShowChoiceSelectUI() {
    static constexpr Vec3 CHOICE_BUTTON_POSITION{0, -245, 50};  // relative to the card
    if (battle_.GetBattle().IsWatchBattle) return;              // spectators only see marks
    auto const places = SelectPlaces::CalculatePositions(offered_.Count(), true);
    for (int i = 0; i < int(places.size()); ++i) {
        auto* const button = Pooled(_choiceButtons, "UI/Battle/ChoiceSelectButton", i);
        if (!button) return;
        button->SetLocalPosition(places[std::size_t(i)] + CHOICE_BUTTON_POSITION);
        button->SetActive(true);
        ToggleChoice(i, false);
    }
}
void SelectionView::ToggleChoice(int index, bool isChosen, bool isOneOfSeveral) {
    bool const isWatched = battle_.GetBattle().IsWatchBattle;
    if (isWatched || isOneOfSeveral) Mark(index, isChosen, true);
    if (isWatched) return;
    auto* const button = Pooled(_choiceButtons, "UI/Battle/ChoiceSelectButton", index);
    if (!button) return;
    SetText(*button, isChosen ? "Battle_0497" : "Arena_0029");
    if (auto* pressed = button->GetComponentInChildren<engine::Button>(true))
        pressed->SetNormalSprite(isChosen ? "btn_common_02_m2_on" : "btn_common_02_m2_off");
}
int SelectionView::ChoiceAt(engine::Vec2 at) const {
    auto const hits = engine::HitsAt(at);
    for (std::size_t i = 0; i < _choiceButtons.size() && !hits.empty(); ++i)
        if (_choiceButtons[i] && hits[0].object->IsChildOf(*_choiceButtons[i])) return int(i);
    return -1;
}
void SelectionView::ShowChoiceAlert(const BattleCardBase& card, bool isEvolve, int count, int max) {
    struct Prompt {
        SkillKeyword keyword;
        std::string_view text;
    };
    static constexpr Prompt prompts[] = {{SkillKeyword::evolve_to_other, "Battle_0517"},
                                         {SkillKeyword::transform, "Battle_0491"},
                                         {SkillKeyword::summon_token, "Battle_0493"},
                                         {SkillKeyword::token_draw, "Battle_0494"},
                                         {SkillKeyword::update_deck, "Battle_0505"}};
    auto const& skills = isEvolve ? card.EvolveSkills : card.Skills();
    for (auto const& prompt : prompts) {
        if (!skills.Any([&](SkillBase& s) {
                return IsKind(s, prompt.keyword) && s.CheckConditionWithoutChosenCard(NothingHappened, true);
            }))
            continue;
        std::string text = ChoiceText(prompt.text);
        if (max > 1) text += " (" + std::to_string(count + 1) + "/" + std::to_string(max) + ")";
        return battle_.PanelMgr->ShowAlert(BattleAlertType::SelectChoiceCard, text);
    }
}

void SelectionView::ShowPrompt(std::string_view text) {
    bool const isTwoRows = offered_.Count() > 4;
    battle_.PanelMgr->ShowAlert(isTwoRows ? BattleAlertType::SelectTargetCardOver : BattleAlertType::SelectTargetCard,
                                text);
}

// ---- cards to fuse
void SelectionView::StartShowFusionUI(std::function<void()> onClickDecision) {
    if (!_decisionButton)
        if (auto* made = Make("UI/Battle/FusionDecisionButton")) _decisionButton = *made;
    if (_decisionButton) {
        bool const isTwoRows = offered_.Count() > 4;
        _decisionButton->SetActive(true);
        _decisionButton->SetLocalPosition({0, isTwoRows ? -350.0f : -250.0f, -30});
        SetText(*_decisionButton, "Battle_0102");
        auto& button = *_decisionButton->GetComponentInChildren<engine::Button>(true);
        button.onClick.Clear();
        button.onClick.Add(std::move(onClickDecision));
        UpdateFusionUi(false);
    }
    ShowPrompt(ChoiceText("Battle_0507"));
}
void SelectionView::UpdateFusionUi(bool isTouchable) {
    if (_decisionButton) _decisionButton->GetComponentInChildren<engine::Button>(true)->SetIsEnabled(isTouchable);
}
bool SelectionView::IsDecisionAt(engine::Vec2 at) const {
    if (!_decisionButton || !_decisionButton->ActiveInHierarchy()) return false;
    auto const local = engine::ScreenToLocal(*_decisionButton, at);
    return _decisionButton->NeedComponent<engine::Widget>().LocalRect().Contains(local);
}
void SelectionView::SelectedFusionIngredientCard(int index, bool isActive) { Mark(index, isActive, false); }
void SelectionView::Mark(int index, bool isActive, bool isForm) {
    auto const places = SelectPlaces::CalculatePositions(offered_.Count(), isForm);
    auto* const mark = unsigned(index) < places.size() ? Pooled(_choiceCheck, "UI/Battle/ChoiceCheck", index) : nullptr;
    if (!mark) return;
    mark->SetLocalPosition(places[std::size_t(index)] + Vec3(0, 0, -30));
    mark->SetActive(isActive);
}
}  // namespace battle
