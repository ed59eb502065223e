// Fades the whole screen to black and back. Blocks touches in the meantime.
#pragma once
#include <functional>

#include "engine/input/picking.h"
#include "engine/ui/widget.h"

namespace quivel {
class FadeManager : public engine::Component {
public:
    enum class FadeScene { NONE, FEAD_IN, FEAD_OUT, BLACK };
    static constexpr float FADE_SPEED = 2;  // change of the alpha in a second
    engine::Ref<engine::Sprite> feadSprite;
    FadeScene FadeNowScene = FadeScene::NONE;
    std::function<void()> OnFinishFadeoutCallback, OnFinishFadeinCallback;

    void setFadeClose(std::function<void()> onFinishCallback);  // to black
    void setFadeOpen(std::function<void()> onFinishCallback);
    void setBlack();
    void Close();
    FadeScene getFadeScene() const { return FadeNowScene; }

    void Awake() override { Show(0); }
    void Update() override;
    void Fields(engine::Binder& b) override { b("feadSprite", feadSprite); }

private:
    void Show(float alpha);
    float alpha_ = 0;
};
}  // namespace quivel
