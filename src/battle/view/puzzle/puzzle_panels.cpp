/*
 * Drives the panels of a puzzle: a cover that hides the table, the condition shown before play,
 * and a hint. The cover works in two routines that meet at a flag: Run starts one that covers the
 * table and raises the flag, and End starts another that waits for it before clearing the cover
 * away. SetUp has to come before the first Run, because it hides the parts and fills in the
 * titles. The condition panel accepts a tap only once it has fully appeared, then fades and calls
 * its callback. AddPuzzleParts ties the component and layout names to these types.
 */
#include "battle/view/puzzle/puzzle_panels.h"

#include "battle/view/manager/shown_battle.h"
#include "battle/view/panel_steps.h"
#include "engine/core/templates.h"
#include "framework/util/system_text.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using engine::Ease, engine::Seconds, engine::Vec3, quivel::GameMgr, quivel::SeType;
namespace tween = engine::tween;

static std::string PuzzleText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }

// ---- the cover
void PuzzleAnimation::Fields(engine::Binder& b) {
    b("TitleFailed", TitleFailed), b("TitleFailedLabel", TitleFailedLabel);
    b("TitleReset", TitleReset), b("TitleResetLabel", TitleResetLabel);
    b("Bg", Bg), b("FieldHideBg", FieldHideBg);
    b("ArcaneIn", ArcaneIn), b("ArcaneOut", ArcaneOut), b("MainPanel", MainPanel);
}
void PuzzleAnimation::SetUp() {
    for (auto* ring : {&ArcaneIn, &ArcaneOut}) {
        (*ring)->gameObject().SetLocalScale(Vec3(0.01f));
        (*ring)->alpha = 0;
    }
    TitleFailedLabel->text = PuzzleText("Puzzle_Failed");
    TitleResetLabel->text = PuzzleText("Puzzle_Resetting");
    for (auto* part : {&Bg, &FieldHideBg}) {
        (*part)->alpha = 0;
        (*part)->gameObject().SetActive(false);
    }
    for (auto* title : {&TitleFailed, &TitleReset}) (*title)->gameObject().SetActive(false);
    ShownBattle::Effects().InitCommonEffect("Json/EffectResultData", {.isBattle = true, .isBattleEffect = true}, {});
}
// Both flags are set before the routine starts. IsPlaying is therefore true as soon as Run
// returns, and a following End waits for this cover, not for the flag left by the one before.
void PuzzleAnimation::Run(bool isReset) {
    isPlaying_ = true;
    _isEndFadeOut = false;
    StartRoutine(FadeOut(engine::Ref(*this), isReset));
}
// Returns at once. The cover is gone only when IsPlaying turns false.
void PuzzleAnimation::End() { StartRoutine(FadeIn(engine::Ref(*this))); }

// Despite its name this brings the cover in; it is the table that fades out. FieldHideBg is opaque
// 0.6 s after the start (0.1 + 0.5), and _isEndFadeOut follows at about 2.3 s (0.1 + 0.2 + 2).
engine::Routine PuzzleAnimation::FadeOut(engine::Ref<PuzzleAnimation> self, bool isReset) {
    // Turns channels of 0 to 255 into 0 to 1: shade(0, 48, 16) gives about 0, 0.19 and 0.06.
    auto const shade = [](int r, int g, int b) {
        return engine::Color{float(r) / 255, float(g) / 255, float(b) / 255, 1};
    };
    auto const title = isReset ? self->TitleReset : self->TitleFailed;
    for (auto* part : {&self->Bg, &self->FieldHideBg}) (*part)->gameObject().SetActive(true);
    self->TitleReset->gameObject().SetActive(isReset);
    self->TitleFailed->gameObject().SetActive(!isReset);
    // The title starts at ten times its size and shrinks to 1 while it fades in.
    title->gameObject().SetLocalScale(Vec3(10));
    self->Bg->color = isReset ? shade(0, 48, 16) : shade(0, 24, 48);
    // Comes after the colour, because shade gives an alpha of 1 and the fade has to start from 0.
    self->Bg->alpha = self->FieldHideBg->alpha = title->alpha = 0;
    self->MainPanel->alpha = 1;
    co_await Seconds(0.1f);

    FadePart(*title, 1, 0.2f);
    ScalePartTo(*title, 1, 0.2f, Ease::InQuad);
    ShownBattle::Sound().PlaySe(SeType::SYS_RESULT_PUZZLE_RESET);
    // Bg stops at 0.75 and stays translucent. FieldHideBg goes on to 1 and is the part that really
    // hides the table.
    FadePart(*self->Bg, 0.75f, 0.5f);
    FadePart(*self->FieldHideBg, 1, 0.5f);
    // Waits for the title to land. The two backgrounds go on fading for another 0.3 s beside the
    // rings.
    co_await Seconds(0.2f);

    for (auto* ring : {&self->ArcaneIn, &self->ArcaneOut}) {
        FadePart(**ring, 1, 0.5f);
        ScalePartTo(**ring, 1, 2, Ease::OutExpo);
    }
    auto const effect = isReset ? quivel::EffectType::CMN_RESULT_TITLE_3 : quivel::EffectType::CMN_RESULT_TITLE_2;
    ShownBattle::Effects().Start(effect, Vec3(0));
    // Puts the title at exactly 1, wherever the shrinking has got to, before it slowly grows to
    // 1.1.
    title->gameObject().SetLocalScale(Vec3(1));
    ScalePartTo(*title, 1.1f, 2, Ease::Linear);
    co_await Seconds(2);
    self->_isEndFadeOut = true;
}
engine::Routine PuzzleAnimation::FadeIn(engine::Ref<PuzzleAnimation> self) {
    constexpr float TextFadeDuration = 0.15f, WaitTimeAfterTextFade = 0.075f, BGFadeDuration = 0.15f;
    // The wait is over at once if the table is already covered. An End that comes early lets the
    // title play to its end first.
    auto const isCovered = engine::Until([self] { return !self || self->_isEndFadeOut; });
    co_await isCovered;
    for (auto* part : {&self->TitleFailed, &self->TitleReset, &self->ArcaneIn, &self->ArcaneOut})
        FadePart(**part, 0, TextFadeDuration);
    // The backgrounds leave only after the title and rings have gone. From the flag on, uncovering
    // takes 0.375 s: 0.15 + 0.075 + 0.15.
    co_await Seconds(TextFadeDuration + WaitTimeAfterTextFade);
    for (auto* part : {&self->FieldHideBg, &self->Bg}) FadePart(**part, 0, BGFadeDuration);
    co_await Seconds(BGFadeDuration);
    for (auto* part : {&self->FieldHideBg, &self->Bg}) {
        // A fade that is still running could write the alpha again after it is set to 0, so it is
        // stopped first. The parts end hidden, as SetUp left them.
        tween::Stop((*part)->gameObject());
        (*part)->alpha = 0;
        (*part)->gameObject().SetActive(false);
    }
    self->isPlaying_ = false;
}

// ---- the condition
void PuzzleWinConditionDisplay::Fields(engine::Binder& b) {
    b("label", _label), b("titleLabel", _titleLabel), b("tapLabel", _tapLabel), b("begin", _button), b("panel", _panel);
}
void PuzzleWinConditionDisplay::Setup(const std::string& winConditionText, std::function<void()> onComplete) {
    _titleLabel->text = PuzzleText("Puzzle_Condition_Title");
    _label->text = winConditionText;
    _tapLabel->text = PuzzleText("Puzzle_Condition_Tap");
    onComplete_ = std::move(onComplete);
    _button->onClick.Set([this] { OnClick(); });
    _panel->alpha = 0;
    // Taps count only after this fade of 0.5 s. The callback holds a Ref and tests it, since the
    // panel may have been destroyed by then.
    tween::AlphaTo(_panel->gameObject(), {.to = 1, .time = 0.5f, .onComplete = [self = engine::Ref(*this)] {
                                              if (self) self->_isAppeared = true;
                                          }});
}
void PuzzleWinConditionDisplay::OnClick() {
    // Clearing the flag here makes a second tap during the fade do nothing, so the sound and the
    // callback come once.
    if (!std::exchange(_isAppeared, false)) return;
    ShownBattle::Sound().PlaySe(SeType::SYS_TOGGLE_ON);
    tween::AlphaTo(_panel->gameObject(), {.to = 0, .time = 0.1f, .onComplete = [self = engine::Ref(*this)] {
                                              // The callback is moved out of the member before it
                                              // is called. It can then destroy this panel, as the
                                              // one from ShowWinCondition does, without destroying
                                              // itself while it runs.
                                              if (self) std::exchange(self->onComplete_, {})();
                                          }});
}

// ---- the hint
void PuzzleHintDialog::Fields(engine::Binder& b) {
    b("winConditionLabel", _winConditionLabel), b("hintLabel", _hintLabel);
}
void PuzzleHintDialog::Setup(const std::string& winConditionText, const std::string& hintText) {
    _winConditionLabel->text = winConditionText;
    _hintLabel->text = hintText;
}

void AddPuzzleParts() {
    using engine::TypeOf;
    // The first table gives component names, the second gives layout paths. Both are static, so
    // the rows outlive this call.
    static const engine::ComponentRow parts[] = {
        {"PuzzleAnimation", &TypeOf<PuzzleAnimation>()},
        {"PuzzleHintDialog", &TypeOf<PuzzleHintDialog>()},
        {"PuzzleWinConditionDisplay", &TypeOf<PuzzleWinConditionDisplay>()},
    };
    engine::AddComponentRows(parts);
    static const engine::TemplateRow layouts[] = {
        {"Prefab/UI/PuzzleAnimation", &TypeOf<PuzzleAnimation>()},
        {"Prefab/UI/PuzzleHintDialog", &TypeOf<PuzzleHintDialog>()},
        {"Prefab/UI/PuzzleWinConditionDisplay", &TypeOf<PuzzleWinConditionDisplay>()},
    };
    engine::AddTemplateRows(layouts);
}
}  // namespace battle
