// The squares of a bingo sheet, and the balls that are drawn.
#pragma once
#include <string_view>

#include "engine/ui/controls.h"
#include "game/widgets/trail_renderer.h"

namespace quivel::Bingo {
void PlayBingoSe(std::string_view cue);  // each cue is in a cue sheet of its own

// Shows two digits side by side, or one in the middle.
struct BingoNumber {
    engine::Ref<engine::Sprite> left, right;
    void Show(std::string_view spritePrefix, int number, float space) const;  // below 0: shows nothing
};

class BingoSheetBlock : public engine::Component {
public:
    void SetNumLabel(int number);
    void SetPartsVisible(int treasureBoxGrade, bool isOpen);
    void StampDown(float delay);  // for a square that has just been opened
    void LightOn(float delay);
    void PlaySe(int line, float delay);  // line: number of lines completed before it in the same draw
    void CancelAnimations();
    void Fields(engine::Binder&) override;

private:
    static engine::Routine PlayLater(int line, float delay);
    BingoNumber number_;
    engine::Ref<engine::Sprite> treasureBox_, light_;
    engine::Ref<engine::Picture> stamp_;
};

class BingoBall : public engine::Component {
public:
    void Fall(engine::Vec2 to, float delay);  // to: relative to its parent
    void Turn(int number);                    // turns the front with the number into view
    engine::Vec2 Movement() const { return _ballMovement; }
    // Where the ball touches the ground, in world coordinates.
    engine::Vec3 Bottom() const { return bottom_->Position(); }
    void Fields(engine::Binder&) override;

private:
    static engine::Routine Appear(engine::Ref<BingoBall>, engine::Vec2 to, float delay);
    BingoNumber number_;
    engine::Ref<engine::Sprite> ball_;
    engine::Ref<engine::GameObject> inside_, bottom_;
    engine::Ref<TrailRendererCustom> trail_;
    engine::Vec2 _ballMovement{0, -260};
    float fallTime_ = 0.3f, digitSpace_ = 18;
};
}  // namespace quivel::Bingo
