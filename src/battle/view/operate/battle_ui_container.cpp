/*
 * Connects the menu button and the button that ends the turn to their actions, then keeps the
 * interface in step with the battle on every frame. SetUp must run before the menu and back key
 * methods, because they use the battle and the buttons it prepares. Presses only note a time or
 * call ButtonControl; Update turns a long enough press into the forecast, serves a waiting request
 * to enable the menu, and fades hands, piles and counters. Whether the menu may open is kept
 * solely in the enabled state of its button, which the press handler, the back key and the request
 * all read.
 */
#include "battle/view/operate/battle_ui_container.h"

#include "battle/model/side/battle_player_base.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/bystanders.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/footlights.h"
#include "battle/view/tokens/prediction.h"
#include "battle/view/touch/touch_control.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_host.h"

namespace battle {
// Unscaled, so a long press takes equally long whatever speed the battle's effects run at.
static double RealTime() { return engine::World::Get().clock().unscaledTime; }

void BattleUIContainer::Fields(engine::Binder& b) {
    b("BattleMenuBtn", BattleMenuBtn);
    b("TurnEndBtn", TurnEndBtn);
    b.Optional("Battery", Battery);
}
// The handlers set here capture this object and read battle_ only when they run, so battle_ is
// stored first.
void BattleUIContainer::SetUp(ShownBattle& battle) {
    battle_ = &battle;
    ButtonControl = gameObject().NeedComponent<BattleButtonControl>();
    ButtonControl->SetUp(battle);
    TurnEndBtn->SetUp(battle);
    // A release can still arrive after the battle has been disposed, hence the check. Clearing
    // also happens after a short press that never showed a forecast.
    ShowPrediction = [this](bool isPressed) {
        if (battle_->IsDisposed()) return;
        if (isPressed)
            battle_->Prediction->TurnEnd();
        else
            battle_->Prediction->Clear();
    };
    // The menu opens on press, not on release.
    engine::EventListener::Get(BattleMenuBtn->gameObject()).onPress.Set([this](auto&, bool isPressed) {
        // The press comes through the listener and not through the button's onClick, so the
        // enabled state is checked here.
        if (isPressed && IsEnableMenu()) ButtonControl->OnPressMenuBtn();
    });
    auto& button = *TurnEndBtn->GetTurnEndButton();
    // A spectator gets no click handler and can't end the turn, but the listener below still lets
    // them hold the button for the forecast.
    if (!battle.GetBattle().IsWatchBattle)
        button.NeedComponent<engine::Button>().onClick.Set([this] {
            if (OnSubmit) return std::function(OnSubmit)();  // a copy, because the call may replace OnSubmit
            ButtonControl->OnPressTurnEnd();
        });
    // Only the start of the hold is noted here; Update decides when it has lasted long enough.
    auto& listener = engine::EventListener::Get(button);
    listener.onPress.Set([this](auto&, bool isPressed) {
        if (isPressed)
            _predictionWaitTime = RealTime();
        else
            EndPrediction();
    });
    // Sliding off the button counts as letting go, otherwise the forecast would stay until the
    // release.
    listener.onDragOut.Set([this](auto&, auto&) { EndPrediction(); });
}
// The time is dropped as well as the forecast, so that Update can't show it after the finger has
// gone.
void BattleUIContainer::EndPrediction() {
    _predictionWaitTime.reset();
    if (ShowPrediction) ShowPrediction(false);
}

// Returns whether the alpha has changed.
static bool Fades(float& alpha, bool isHidden) {
    // A full fade takes a quarter of a second. With a deltaTime of 0.05 the step is 0.2, so an
    // alpha of 0.5 that returns to 1 goes through 0.7 and 0.9 and then stops exactly at 1. The
    // frame that reaches the goal still returns true, and the next one returns false.
    static constexpr float seconds = 0.25f;
    float const goal = isHidden ? Unseen : 1, step = engine::World::Get().clock().deltaTime / seconds;
    return std::exchange(alpha, std::clamp(goal, alpha - step, alpha + step)) != goal;
}
// A leader without a view or an object doesn't count as gone, so nothing is hidden before the
// leader has been created.
static bool IsLeaderGone(const ShownBattle& battle, bool isPlayer) {
    auto const* const leader = battle.FindCardView(battle.SideView(isPlayer).Side().Class());
    return leader && leader->GameObject && !leader->GameObject->ActiveSelf();
}
// Needs a running battle, which FadeSigns checks before calling it.
void BattleUIContainer::FadeHandsAndPiles() const {
    auto const fade = [](engine::GameObject* object, bool isHidden) {
        if (object) Fades(object->NeedComponent<engine::Widget>().alpha, isHidden);
    };
    auto const& table = battle_->Scene;
    bool const isFight = IsFightShown(*battle_);
    // The counts stand for the decks, whose cards are only seen while they move.
    for (auto const& pile : {table.CardHolder, table.ECardHolder})
        if (pile) fade(pile.Get(), isFight || engine::tween::Count(*pile, true, true) == 0);
    // The footlights belong to the local player's leader and go out with that leader, even when no
    // fight is shown.
    if (table.Footlights) fade(&table.Footlights->gameObject(), isFight || IsLeaderGone(*battle_, true));
    // A hand stays while the player looks at it or holds one of its cards.
    auto const isRaised = [&](bool isPlayer) { return battle_->SideView(isPlayer).HandControl().IsHandStateFocus(); };
    fade(table.HandDeck.Get(), isFight && !isRaised(true) && !battle_->TouchControl->HasTouchProcessor());
    // Cards held by a leader who is gone would hang in the air, so this hides the opponent's hand
    // even while it is raised.
    bool const isDropped = battle_->SideView(false).HandControl().IsHeldByLeader() && IsLeaderGone(*battle_, false);
    fade(table.EHandDeck.Get(), isDropped || (isFight && !isRaised(false)));
}
// Also works without a battle or after its end: the shade is then 0, and only great_ decides what
// is seen.
void BattleUIContainer::FadeSigns() {
    bool const isRunning = battle_ && !battle_->IsDisposed();
    float const shade = isRunning ? ShadeOfFight(*battle_) : 0;
    for (bool isPlayer : {true, false}) {
        auto* const counts = isRunning ? battle_->SideView(isPlayer).StatusParentPanel->Find("panel/counts") : nullptr;
        if (counts)
            Fades(counts->NeedComponent<engine::Widget>().alpha,
                  IsFightShown(*battle_) || IsLeaderGone(*battle_, isPlayer));
    }
    if (isRunning) FadeHandsAndPiles();
    Fades(signs_, great_ && great_->ActiveInHierarchy());
    // The two reasons to fade multiply: signs_ at 0.5 under a shade of 0.4 gives 0.3. The result
    // never falls below Unseen.
    float const seen = std::max(signs_ * (1 - shade), Unseen);
    // Widgets are written only when the value has changed, which spares the searches by name on
    // most frames.
    if (std::exchange(shownSigns_, seen) == seen) return;
    auto const fade = [seen](engine::GameObject* sign) {
        if (sign) sign->NeedComponent<engine::Widget>().alpha = seen;
    };
    for (auto const* name : {"right", "corner", "otherCorner", "ThinkMessage"}) fade(gameObject().Find(name));
    if (!isRunning) return;
    for (bool isPlayer : {true, false}) fade(battle_->SideView(isPlayer).StatusParentPanel.Get());
    if (auto& log = battle_->Scene.BattleLog) fade(log->NeedComponent<BattleLogWindow>().ShowButton());
}

// The dots that say "thinking" would look out from behind the opponent's words.
static void HideThoughtsBehindWords(const engine::GameObject& above, const ShownBattle& battle) {
    // Without a view of the opponent's leader the dots are left as they are.
    auto* const dots = above.Find("ThinkMessage/bubble");
    auto const* const view = battle.FindCardView(battle.SideView(false).Side().Class());
    auto const* const leader = view ? view->ClassCharacter() : nullptr;
    if (dots && leader) dots->SetActive(!leader->HasBalloon());
}

// FadeSigns comes before the check because it handles a missing or disposed battle itself;
// everything after it needs a live one.
void BattleUIContainer::Update() {
    FadeSigns();
    if (!battle_ || battle_->IsDisposed()) return;
    HideThoughtsBehindWords(gameObject(), *battle_);
    for (bool isPlayer : {true, false})
        battle_->SideView(isPlayer).InPlayView().Confront(battle_->SideView(!isPlayer).InPlayView());
    if (_enableMenuRequest) TryEnableMenu();
    // A press at 10.0 seconds brings the forecast on the first frame after 10.2. The time is reset
    // so that one press shows it once.
    if (ShowPrediction && _predictionWaitTime && RealTime() > *_predictionWaitTime + LONG_PRESS_TIME) {
        _predictionWaitTime.reset();
        ShowPrediction(true);
    }
    // Repeated on each frame after the end, so a menu that a spectator opens then is closed again.
    if (battle_->GetBattle().IsWatchBattle && battle_->GetBattle().IsBattleEnd()) ButtonControl->HideAllMenu(true);
}

// ---- the menu
void BattleUIContainer::EnableMenu() {
    if (!PlayerCardPlaying && !_forceDisableMenu) BattleMenuBtn->SetIsEnabled(true);
}
void BattleUIContainer::DisableMenu(bool isForceDisable) {
    auto const& battle = battle_->GetBattle();
    if (isForceDisable || !(battle.IsRecovery || battle.IsReplayBattle || battle.IsWatchBattle))
        BattleMenuBtn->SetIsEnabled(false);
}
// The flag has to go first, because EnableMenu refuses while it is set. A card that is being
// played still keeps the menu disabled.
void BattleUIContainer::ForceEnableMenu() {
    _forceDisableMenu = false;
    EnableMenu();
}
// Drops a waiting request too. In replays, watched and restored battles the button keeps its
// state, and the flag only stops EnableMenu from switching it on.
void BattleUIContainer::ForceDisableMenu() {
    _forceDisableMenu = true;
    _enableMenuRequest = false;
    DisableMenu(false);
}
// The request waits over as many frames as it takes for the player's side to become touchable. It
// is spent at once if the menu is already enabled.
void BattleUIContainer::TryEnableMenu() {
    if (!IsEnableMenu()) {
        if (!battle_->PlayerView().IsTouchable()) return;
        EnableMenu();
    }
    _enableMenuRequest = false;
}
bool BattleUIContainer::IsEnableMenu() const { return BattleMenuBtn->IsEnabled(); }

// ---- the back key
void BattleUIContainer::AddAndroidBackKeyEvent() {
    if (backKey_) return;
    auto& input = quivel::GameMgr::GetIns()->GetInputMgr();
    // The subscription ends with its token. The handler captures this object, so OnDestroy has to
    // drop the token.
    backKey_ = std::make_shared<engine::Event<bool()>::Token>(
        input.AndroidBackKeyBeforeAction.Follow([this] { return AndroidBackKeyEvent(); }));
}
void BattleUIContainer::RemoveAndroidBackKeyEvent() { backKey_.reset(); }
// The key goes to the topmost thing first: an open dialog or loading view keeps it, then the log
// closes, then the question about leaving gets its chance, and only then the menu opens.
bool BattleUIContainer::AndroidBackKeyEvent() {
    auto* ui = quivel::UiHost::Find();
    if (ui && (ui->Dialogs().IsNowOpenActiveDialog() || ui->LoadingViews().IsOpenAny())) return false;
    if (battle_->Scene.BattleLog)
        if (auto& log = battle_->Scene.BattleLog->NeedComponent<BattleLogWindow>(); log.IsOpen())
            return log.HideLog(), true;
    if (battle_->AskToLeave()) return true;
    // the menu is disabled while the player holds a card, so the key releases the card
    if (!IsEnableMenu() && battle_->TouchControl->HasTouchProcessor()) {
        battle_->Pause();
        EnableMenu();
    }
    // Checked again because EnableMenu may have refused, and because an enabled button can still
    // be hidden.
    if (!IsEnableMenu() || !BattleMenuBtn->gameObject().ActiveInHierarchy()) return false;
    ButtonControl->OnPressMenuBtn();
    return true;
}
}  // namespace battle
