#include "battle/view/manager/loading_sign.h"

#include <utility>

#include "battle/view/manager/shown_battle.h"
#include "game/ui/ui_manager.h"

namespace battle {
void LoadingSign::AnEffectWaits() {
    if (auto* battle = ShownBattle::GetIns()) battle->LoadingSign.isWaiting_ = true;
}
void LoadingSign::Update(float dt, bool isAnythingPlaying) {
    static constexpr float patience = 0.5f;
    bool const isWaiting = std::exchange(isWaiting_, false) && isAnythingPlaying;
    waited_ = isWaiting ? waited_ + dt : 0;
    if (!isWaiting) return Hide();
    auto* const ui = quivel::UIManager::GetInstance();
    if (isShown_ || waited_ < patience || !ui || ui->isOpenLoading()) return;
    ui->createInSceneLoading({.notBlack = true, .notCollider = true, .force = true});
    isShown_ = true;
}
void LoadingSign::Hide() {
    if (!std::exchange(isShown_, false)) return;
    auto* const ui = quivel::UIManager::GetInstance();
    // otherwise the next screen uses the loading view and closes it
    if (ui && !ui->isFading()) ui->closeInSceneLoading(true);
}
}  // namespace battle
