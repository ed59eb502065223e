#include "battle/view/detail/detail_mgr.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/skill/text/skill_description.h"
#include "battle/view/detail/detail_panel_control.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "engine/input/picking.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/keywords/keyword_help.h"
#include "game/prefab_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"

namespace battle {
static constexpr const char* PREFAB_PATH = "Prefab/UI/DetailPanel";

DetailMgr::~DetailMgr() = default;
void DetailMgr::SetUp(engine::GameObject& above) {
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(PREFAB_PATH);
    for (auto* panel : {&main_, &next_, &sub_}) {
        auto* made = prefabs.CloneObjectToParent(PREFAB_PATH, above);
        if (!made) throw std::runtime_error("there is no layout for the details of cards");
        made->SetLayer(above.layer, true);
        if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*made, true);
        *panel = made->NeedComponent<DetailPanelControl>();
        (*panel)->SetUp(battle_);
    }
    next_->PlaceBelow(*main_);
    // When a card leaves play, its panel closes.
    auto const leaves = [this](BattleCardBase& card, SkillProcessor&) {
        if (GetDetailCard() != &card) return Vfx();
        return InstantVfx::Create([this, card = Ptr<BattleCardBase>(card)] {
            if (GetDetailCard() == card.Get()) battle_.PlayerView().HideDetailPanel();
        });
    };
    auto& events = battle_.events.card;
    for (auto* event : {&events.OnDestroy, &events.OnBanish, &events.OnReturnCard, &events.OnMetamorphose,
                        &events.OnGetOn, &events.OnRetire})
        event->On(leaves);
    // Each move may change the texts and buttons of the open panel.
    auto const changes = [this](auto&&...) { return InstantVfx::Create([this] { UpdateCardDescription(); }); };
    auto& moves = battle_.events.action;
    for (auto* event : {&moves.OnAfterPlayCard, &moves.OnAfterEvolution, &moves.OnAfterFusion}) event->On(changes);
    moves.OnAfterAttack.On(changes);
    auto& turns = battle_.events.player;
    for (auto* event : {&turns.OnTurnStartFinish, &turns.OnTurnEndFinish}) event->On(changes);
}

void DetailMgr::Show(const CardList& cards, const DetailRequest& request) {
    if (cards.Empty() || !main_) return;
    if (request.Request == ShowRequest::BUFF_DETAIL) return sub_->Show(cards[0], request);
    HideSubDetailPanel();
    main_->Show(cards[0], request);
    if (cards.Count() > 1)
        next_->Show(cards[1], {.Request = request.Request, .Buff = request.Buff});
    else
        next_->Hide();
}
void DetailMgr::Hide() {
    if (!main_) return;
    // the mark around the card that the panel is about
    if (IsShow()) ShownBattle::Effects().Stop(quivel::EffectType::CMN_CARD_TARGET_3);
    for (auto* panel : {&main_, &next_, &sub_}) (*panel)->Hide();
    HideKeyWordDialog();
}
void DetailMgr::HideSubDetailPanel() {
    if (sub_) sub_->Hide();
}
BattleCardBase* DetailMgr::GetDetailCard() const { return main_ ? main_->GetCard() : nullptr; }
const BattleCardBase* DetailMgr::ShownFor(ShowRequest request) const {
    for (auto* panel : {&main_, &next_, &sub_})
        if (*panel && (*panel)->GetCard() && (*panel)->GetRequest() == request) return (*panel)->GetCard();
    return nullptr;
}
bool DetailMgr::IsTouched(engine::Vec2 screenPoint) const {
    auto const hits = engine::HitsAt(screenPoint);
    return !hits.empty() && hits[0].object->tag == "DetailPanel";
}
void DetailMgr::SetSize(float percent) const {
    if (main_) main_->SetSize(percent), next_->SetSize(percent);
}
void DetailMgr::UpdateBuffInfo(const BattleCardBase& card) {
    if (GetDetailCard() == &card) main_->UpdateBuffInfo();
}
void DetailMgr::UpdateCardDescription() {
    if (!main_) return;
    for (auto* panel : {&main_, &next_, &sub_}) (*panel)->UpdateCardDescription();
}

// ---- keywords
void DetailMgr::OnPressKeyBtn(BattleCardBase& card, const engine::Label* label) {
    auto text = SkillDescription(card);
    if (card.IsUnit()) text += EvoSkillDescription(card);
    OnPressKeyBtn(text, label);
}
void DetailMgr::OnPressKeyBtn(const std::string& text, const engine::Label* label) {
    ShownBattle::Sound().PlaySe(quivel::SeType::SYS_BTN_DECIDE);
    auto* dialog = quivel::KeywordHelp::CreateKeyPanel(text, label, quivel::CardMaster::BatttleCardMasterId());
    if (!dialog) return;
    dialog->OnClose.Add([lock = TouchLock(battle_)] { lock.End(); });
    _keyWordDialog = dialog;
    battle_.PlayerView().AddPopUpPanel(dialog, BattleDialogItem::Skill);
}
void DetailMgr::HideKeyWordDialog() {
    if (auto* dialog = std::exchange(_keyWordDialog, {}).Get(); dialog && dialog->IsOpen())
        dialog->CloseWithoutSelect();
}

// ---- buttons
quivel::DialogBase* EvolutionConfirmation::Show(ShownBattle& battle, std::function<void()> onYes,
                                                std::function<void()> onClose) {
    auto const text = [](std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); };
    auto* dialog = quivel::UiHost::Get().OpenDialog({.title = text("Battle_0117"),
                                                     .text = text("Battle_0119"),
                                                     .layout = quivel::DialogButtonLayout::BlueBtn_CancelBtn,
                                                     .button1 = text("Dia_Battle_002_Button"),
                                                     .onPushButton1 = std::move(onYes),
                                                     .onClose = std::move(onClose)});
    battle.PlayerView().AddPopUpPanel(dialog, BattleDialogItem::Evol);  // so that it closes when the turn ends
    return dialog;
}
void DetailMgr::OnTouchEvolutionButton(BattleCardBase& card) {
    using Prefs = quivel::PlayerPrefsWrapper;
    if (!Prefs::GetBool(Prefs::CONFIRM_EVOLVE) && !forceEvolutionConfirm) return StartEvolution(card);
    auto* const dialog = EvolutionConfirmation::Show(battle_, [&battle = battle_, card = Ptr<BattleCardBase>(card)] {
        if (ShownBattle::GetIns() == &battle && !battle.IsDisposed()) battle.DetailMgr->StartEvolution(*card);
    });
    if (dialog) OnOpenEvolutionConfirm(*dialog);
}
engine::GameObject* DetailMgr::EvolutionButton() const { return main_ ? main_->EvolutionButtonObject() : nullptr; }
bool DetailMgr::LetGo(std::string_view what) {
    auto& player = battle_.PlayerView();
    player.HideDetailPanel();
    if (!player.Side().IsSelfTurn) {
        quivel::LocalLog::AccumulateLastTraceLog(std::string(what) + " selfTurn");
        return false;
    }
    battle_.PlayNow(battle_.TouchControl->ForceEndTouchProcessor());
    return true;
}
void DetailMgr::StartEvolution(BattleCardBase& card) {
    if (!LetGo("OnTouchEvolutionButton")) return;
    auto& touch = *battle_.TouchControl;
    battle_.PlayerView()._isEvolutionSkillSelect = true;  // reset when the evolution ends or is cancelled
    battle_.PlayNow(touch.RegisterTouchProcessor(touch.CreateEvolutionSimpleProcessor(card)));
    if (battle_.BattleUIContainer) battle_.BattleUIContainer->DisableMenu();
}
void DetailMgr::OnTouchFusionButton(BattleCardBase& card) {
    if (!LetGo("OnTouchFusionButton")) return;
    auto& touch = *battle_.TouchControl;
    battle_.VfxMgr->RegisterSequentialVfx(touch.RegisterTouchProcessor(touch.CreateFusionTouchProcessor(card)));
}
}  // namespace battle
