/*
 * Shows and animates the numbers, squares and balls of a bingo sheet. Stamps, lights, sounds and
 * falls take a delay, so a caller can schedule a whole sequence at once and return.
 * CancelAnimations brings a square to its resting look at any time and drops sounds that are still
 * waiting. A ball goes through Fall first, which hides its number, and through Turn later, which
 * shows it.
 */
#include "screens/campaigns/bingo/bingo_pieces.h"

#include <algorithm>

#include "engine/tween/tween.h"
#include "framework/data/numbers.h"
#include "game/game_mgr.h"
#include "game/panels/treasure_box.h"
#include "game/sound/sound_mgr.h"

namespace quivel::Bingo {
using engine::Ref, engine::Vec3;
namespace tween = engine::tween;

void PlayBingoSe(std::string_view cue) {
    if (auto* const game = GameMgr::GetIns()) game->GetSoundMgr().PlaySeByStr(cue);
}

// Shows the last two digits at most: 7 puts "7" on the left sprite in the middle, 42 puts "4" at
// -space and "2" at +space, and 123 would show "23".
void BingoNumber::Show(std::string_view prefix, int number, float space) const {
    bool const isLong = number >= 10;
    auto const digit = [&](int value) { return std::string(prefix) + std::to_string(value % 10); };
    left->gameObject().SetActive(number >= 0), right->gameObject().SetActive(isLong);
    if (number < 0) return;
    left->spriteName = digit(isLong ? number / 10 : number);
    right->spriteName = digit(number);
    left->gameObject().SetLocalPosition({isLong ? -space : 0, 0, 0});
    right->gameObject().SetLocalPosition({space, 0, 0});
}

// ---- squares
void BingoSheetBlock::SetNumLabel(int number) {
    constexpr float LINES_NUM_SPRITE_SPACE = 16.65f;
    // A negative number becomes 0 here, because Show would hide both digits.
    number_.Show("bingo_square_", std::max(number, 0), LINES_NUM_SPRITE_SPACE);
}
void BingoSheetBlock::SetPartsVisible(int treasureBoxGrade, bool isOpen) {
    treasureBox_->gameObject().SetActive(treasureBoxGrade > 0 && !isOpen);
    // Grades count from 1 and 0 means no box, while SpriteName counts from 0, so grade 3 asks for
    // index 2.
    if (treasureBoxGrade > 0) treasureBox_->spriteName = TreasureBox::SpriteName(treasureBoxGrade - 1);
    stamp_->gameObject().SetActive(isOpen);
    light_->alpha = 0;
}
void BingoSheetBlock::StampDown(float delay) {
    constexpr float STAMP_TIME = 0.15f, STAMP_SCALE = 1.5f;
    auto& stamp = stamp_->gameObject();
    stamp.SetActive(true);
    stamp.SetLocalScale(Vec3(STAMP_SCALE));
    // Keeps the stamp invisible during the delay, as it is already active and enlarged.
    stamp_->alpha = 0;
    tween::ScaleTo(stamp, {.vector = Vec3(1), .time = STAMP_TIME, .delay = delay, .ease = engine::Ease::OutCubic});
    tween::AlphaTo(stamp, {.to = 1, .time = STAMP_TIME, .delay = delay, .ease = engine::Ease::Linear});
}
void BingoSheetBlock::LightOn(float delay) {
    constexpr float LIGHT_TIME = 0.5f;
    tween::ValueTo(light_->gameObject(), {.from = 1,
                                          .to = 0,
                                          .time = LIGHT_TIME,
                                          .delay = delay,
                                          .ease = engine::Ease::InQuad,
                                          .onUpdate = [light = light_](float alpha) { light->alpha = alpha; }});
}
void BingoSheetBlock::PlaySe(int line, float delay) { StartRoutine(PlayLater(line, delay)); }
engine::Routine BingoSheetBlock::PlayLater(int line, float delay) {
    constexpr int Lines = 12;
    co_await engine::Seconds(delay);
    PlayBingoSe("se_sys_bng_line_" + TwoDigits(std::clamp(line + 1, 1, Lines)));
}
void BingoSheetBlock::CancelAnimations() {
    // Stops first, because a tween still running would overwrite the values set below. Whether the
    // stamp is active is left alone, so a square that hasn't been stamped stays unstamped.
    StopAllRoutines();
    tween::Stop(gameObject(), true);
    stamp_->alpha = 1;
    stamp_->gameObject().SetLocalScale(Vec3(1));
    light_->alpha = 0;
}
void BingoSheetBlock::Fields(engine::Binder& b) {
    b("leftDigit", number_.left), b("rightDigit", number_.right), b("treasureBox", treasureBox_);
    b("stamp", stamp_), b("light", light_);
}

// ---- balls
void BingoBall::Fall(engine::Vec2 to, float delay) {
    number_.Show("", -1, 0);
    ball_->spriteName = "bingo_ball_back";
    inside_->SetActive(false);
    StartRoutine(Appear(Ref(*this), to, delay));
}
engine::Routine BingoBall::Appear(Ref<BingoBall> self, engine::Vec2 to, float delay) {
    auto& ball = self->gameObject();
    // Starts opposite to the movement: with the default of (0, -260), a ball for (0, 80) starts at
    // (0, 340).
    ball.SetLocalPosition(Vec3(to - self->_ballMovement, 0));
    co_await engine::Seconds(delay);
    PlayBingoSe("se_sys_bng_ballfall_01");
    self->inside_->SetActive(true);
    // The ball has jumped to its start position, so the trail is reset before the fall begins.
    self->trail_->ResetPosition();
    tween::MoveTo(ball,
                  {.vector = Vec3(to, 0), .time = self->fallTime_, .ease = engine::Ease::OutBounce, .isLocal = true});
}
void BingoBall::Turn(int number) {
    ball_->spriteName = "bingo_ball_front";
    number_.Show("bingo_ball_", number, digitSpace_);
}
void BingoBall::Fields(engine::Binder& b) {
    b("leftDigit", number_.left), b("rightDigit", number_.right), b("ballSprite", ball_), b("inside", inside_);
    b("bottom", bottom_), b("trail", trail_), b("ballMovement", _ballMovement), b("fallTime", fallTime_);
    b("digitSpace", digitSpace_);
}
}  // namespace quivel::Bingo
