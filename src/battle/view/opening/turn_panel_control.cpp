/*
 * Fills the turn banner with the texts of one side and plays it as a timed routine. StartUI stores
 * the side and the count, writes all labels, stops the previous run and starts TurnStart, which
 * reads the stored values while it runs. While a side still counts down, the number drops by one
 * in view of the player. At 0, AnnounceEvolution follows and clears that side's flag, so its later
 * banners show the turn's number instead.
 */
#include "battle/view/opening/turn_panel_control.h"

#include "battle/show/vfx_blocks.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/panel_steps.h"
#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using engine::Ease, engine::Seconds, engine::Vec3;
namespace tween = engine::tween;

void TurnPanel::Fields(engine::Binder& b) {
    b("TurnPanel", Banner);
    b("TurnTitle", TurnTitle);
    b("TurnTitleLabel", TurnTitleLabel);
    b("SubTurnTitle", SubTurnTitle);
    b("SubTurnLabel", SubTurnLabel);
    b("SubEvoTable", SubEvoTable);
    b("SubEvoTitle", SubEvoTitle);
    b("SubEvoLabel", SubEvoLabel);
    b("SubEvoTurn", SubEvoTurn);
    b("EvoPanel", EvoPanel);
    b("EvoText", EvoText);
    b("ArcanePanel", ArcanePanel);
    b("ArcaneOut", ArcaneOut);
    b("ArcaneIn", ArcaneIn);
    b("Bg", Bg);
}

static std::string TurnText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }

// Tweens are stopped before alpha is set, because a fade still running would overwrite the 0.
void TurnPanel::HideAll() {
    for (auto* panel : {&Banner, &EvoPanel, &ArcanePanel}) {
        tween::Stop((*panel)->gameObject());
        (*panel)->alpha = 0;
    }
    tween::Stop(Bg->gameObject());
    Bg->alpha = 0;
}
void TurnPanel::Initialize(bool isEvoEnableP, bool isEvoEnableE) {
    isEvoEnable_[true] = isEvoEnableP;
    isEvoEnable_[false] = isEvoEnableE;
    HideAll();
}
// Just 1 takes the singular word; 0 uses the same word as 2 and more. The table is laid out again
// because the texts may have a new width.
void TurnPanel::WriteTurnsLeft(int count) {
    SubEvoLabel->text = std::to_string(count);
    SubEvoTurn->text = TurnText(count == 1 ? "Battle_Turn_One" : "Battle_Turn_Many");
    SubEvoTable->Reposition();
}
void TurnPanel::StartUI(int turn, int evo, bool isP) {
    // TurnStart switches the object off at its end, so it has to be switched on again for the next
    // turn.
    gameObject().SetActive(true);
    evoCnt_ = evo;
    // Must be set before CountsDown() is used below, which picks the flag of this side.
    isPlayer_ = isP;
    std::string const side = isP ? "01" : "02";
    TurnTitle->spriteName = "img_your_turn_panel_" + side;
    SubTurnTitle->spriteName = "img_your_turn_count_panel_" + side;
    for (auto* ring : {&ArcaneIn, &ArcaneOut}) (*ring)->spriteName = "arcane_" + side + "_ring";
    auto const& battle = battle_->GetBattle();
    bool const isWatched = battle.IsWatchBattle && !battle.IsReplayBattle;  // spectators must not read "you"
    TurnTitleLabel->text = TurnText(isWatched ? isP ? "Battle_Watch_Host" : "Battle_Watch_Guest"
                                    : isP     ? "Battle_0468"
                                              : "Battle_0469");
    EvoText->text = TurnText(isWatched ? "Battle_Watch_CanEvolve"
                             : isP     ? "Battle_Turn_CanEvolve"
                                       : "Battle_Turn_EnemyCanEvolve");
    for (auto* label : {&SubTurnLabel, &SubEvoLabel})
        (*label)->effectColor = isP ? engine::Color{0, 0.5f, 0.9f, 0.5f} : engine::Color{0.75f, 0, 0.25f, 0.5f};
    SubEvoTable->gameObject().SetActive(CountsDown());
    SubTurnLabel->gameObject().SetActive(!CountsDown());
    SubTurnLabel->text = quivel::SystemText::Current().Get("Battle_Turn_Number", {turn});
    SubEvoTitle->text = TurnText("Battle_Turn_UntilEvolve");
    // Starts one too high, so that TurnStart can count down visibly: with evo = 2 the banner opens
    // with 3 and changes to 2 after 0.75 seconds.
    WriteTurnsLeft(evo + 1);
    HideAll();
    // A previous run that went on would animate the same panels and switch the object off in the
    // middle of the new banner.
    _turnStartSequenceEnumerator.Stop();
    _turnStartSequenceEnumerator = StartRoutine(TurnStart(this));
}

// Both branches reach the closing part after 1.2 seconds: 0.2 + 0.5 + 0.05 + 0.45 with a
// countdown, 0.2 + 0.5 + 0.5 without. The slow scaling that starts at 0.2 and takes 1 second ends
// at that moment too, so it doesn't disturb the closing tweens.
engine::Routine TurnPanel::TurnStart(TurnPanel* self) {
    auto& banner = *self->Banner;
    auto& arcane = *self->ArcanePanel;
    FadePart(*self->Bg, 0.5f, 0.2f);
    FadePart(banner, 1, 0.2f);
    FadePart(arcane, 1, 0.2f);
    ScalePart(banner, 0.01f, 0.95f, 0.2f, Ease::OutQuad);
    ScalePart(arcane, 10, 1.05f, 0.2f, Ease::OutQuad);
    co_await Seconds(0.2f);
    ScalePart(banner, 0.95f, 1, 1, Ease::OutQuad);
    ScalePart(arcane, 1.05f, 1, 1, Ease::OutQuad);
    co_await Seconds(0.5f);
    bool const countsDown = self->CountsDown();
    if (countsDown) {
        co_await Seconds(0.05f);
        self->WriteTurnsLeft(self->evoCnt_);
        ScalePart(*self->SubEvoLabel, 1.5f, 1, 0.2f, Ease::OutQuad);
        co_await Seconds(0.45f);
    } else {
        co_await Seconds(0.5f);
    }
    ScalePart(banner, 1, 0.01f, 0.4f, Ease::InQuad);
    ScalePart(arcane, 1, 10, 0.4f, Ease::InExpo);
    FadePart(banner, 0, 0.4f);
    FadePart(arcane, 0, 0.4f);
    // Waits for the announcement, because the object that holds its panel is switched off below.
    // The background stays dark until then.
    if (countsDown && self->evoCnt_ == 0) co_await AnnounceEvolution(self);
    FadePart(*self->Bg, 0, 0.2f);
    co_await Seconds(0.3f);
    self->gameObject().SetActive(false);
}
// Must end before the next turn's banner, which stops it. Otherwise this side counts down once more.
engine::Routine TurnPanel::AnnounceEvolution(TurnPanel* self) {
    co_await Seconds(0.2f);
    if (self->battle_ && !self->battle_->IsDisposed())
        self->battle_->PlayNow(
            MakeVfx<LoadAndPlayEffectVfx>("cmn_ui_yourturn_3", "se_cmn_ui_yourturn_3", Vec3(0), 0.0f));
    co_await Seconds(0.2f);
    self->EvoPanel->alpha = 1;
    // Shrinks for 1.5 seconds, which is the wait of 1.2 plus the fade of 0.3, so the movement
    // doesn't stop while the panel can be seen.
    ScalePart(*self->EvoPanel, 1.05f, 1, 1.5f, Ease::Linear);
    co_await Seconds(1.2f);
    FadePart(*self->EvoPanel, 0, 0.3f);
    self->CountsDown() = false;  // from now on the banner shows the turn's number
}
}  // namespace battle
