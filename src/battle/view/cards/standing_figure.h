// A follower in play is a figure of cardboard. It stands on the stage behind its numbers, casts a shadow, and sways.
#pragma once
#include <string_view>

#include "engine/core/game_object.h"
#include "engine/ui/widget.h"

namespace battle {
class StandingFigure : public engine::Component {
public:
    void Fields(engine::Binder&) override;
    // sharpness: the texture's pixels for each pixel of the card's picture
    void Show(engine::Texture*, std::string_view shader, float sharpness);
    void GiveRoom(float width);  // in the card's units. The figure grows or shrinks smoothly
    void Hop(float delay);
    void Hide(bool isHidden);  // while the figure is somewhere else
    bool IsHidden() const { return !gameObject().ActiveSelf(); }
    engine::Picture& Figure() const { return *figure_; }
    float Sharpness() const { return sharpness_; }
    void OnEnable() override;
    void Update() override;

private:
    float LargestSize() const;
    void Fit();
    void Move();
    engine::Ref<engine::Picture> figure_, shadow_;
    float sharpness_ = 1, room_ = 200, size_ = 0;  // size_: units for each pixel of the texture
    float age_ = 0, hopsAt_ = -1;
};
}  // namespace battle
