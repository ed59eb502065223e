// The squares of a bingo's sheet and the balls that open them.
#pragma once
#include <string_view>

#include "engine/ui/controls.h"
#include "game/widgets/trail_renderer.h"

namespace quivel::Bingo {
void PlayBingoSe(std::string_view cue);  // each is a sheet of its own

// Two digits in a row, or one in the middle.
struct BingoNumber {
    engine::Ref<engine::Sprite> left, right;
    void Show(std::string_view spritePrefix, int number, float space) const;  // from the middle; below 0: none
};

class BingoSheetBlock : public engine::Component {
public:
    void SetNumLabel(int number);
    void SetPartsVisible(int treasureBoxGrade, bool isOpen);
    void StampDown(float delay);  // it wasn't open until now
    void LightOn(float delay);
    void PlaySe(int line, float delay);  // of so many lines before it in the same draw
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
    void Fall(engine::Vec2 to, float delay);  // within its parent
    void Turn(int number);                    // to its front, which tells the number
    engine::Vec2 Movement() const { return _ballMovement; }
    // Where it touches the ground, in the world.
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
