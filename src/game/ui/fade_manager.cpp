/*
 * Moves the alpha of a sprite that covers the screen, frame by frame, between 0 and 1. A fade
 * starts with setFadeClose or setFadeOpen, Update carries it on, and the end state is set before
 * the callback runs. The touch lock taken at the start is released only in Close.
 */
#include "fade_manager.h"

#include <algorithm>

#include "engine/core/world.h"
#include "ui_manager.h"

namespace quivel {
void FadeManager::Show(float alpha) {
    alpha_ = std::clamp(alpha, 0.0f, 1.0f);
    feadSprite->alpha = alpha_;
    // Reads the state, so FadeNowScene must be set before Show is called.
    feadSprite->gameObject().NeedComponent<engine::BoxCollider>().SetEnabled(FadeNowScene != FadeScene::NONE);
}

void FadeManager::setFadeClose(std::function<void()> onFinishCallback) {
    if (auto* ui = UIManager::GetInstance()) ui->OpenNotTouch();
    FadeNowScene = FadeScene::FEAD_OUT;
    Show(0);
    OnFinishFadeoutCallback = std::move(onFinishCallback);
}

void FadeManager::setFadeOpen(std::function<void()> onFinishCallback) {
    if (auto* ui = UIManager::GetInstance()) ui->OpenNotTouch();
    FadeNowScene = FadeScene::FEAD_IN;
    Show(1);
    OnFinishFadeinCallback = std::move(onFinishCallback);
}

void FadeManager::setBlack() {
    FadeNowScene = FadeScene::BLACK;
    Show(1);
}

void FadeManager::Close() {
    FadeNowScene = FadeScene::NONE;
    Show(0);
    if (auto* ui = UIManager::GetInstance()) ui->offNotTouch();
}

void FadeManager::Update() {
    // At 0.02 seconds a frame the step is 0.04, so a full fade takes half a second.
    float const step = FADE_SPEED * engine::World::Get().clock().deltaTime;
    // Copies the callback, because it may start the next fade and replace itself.
    if (FadeNowScene == FadeScene::FEAD_IN) {
        if (alpha_ - step > 0) return Show(alpha_ - step);
        Close();
        if (auto const finished = OnFinishFadeinCallback) finished();
    } else if (FadeNowScene == FadeScene::FEAD_OUT) {
        if (alpha_ + step < 1) return Show(alpha_ + step);
        setBlack();
        if (auto const finished = OnFinishFadeoutCallback) finished();
    }
}
}  // namespace quivel
