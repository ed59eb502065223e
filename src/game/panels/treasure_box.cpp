#include "game/panels/treasure_box.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_host.h"

namespace quivel {
using engine::Vec3;
namespace tween = engine::tween;

static constexpr float MOVE_TIME = 0.5f, OPEN_ANIMATION_START_TIME = 0.8f, OPEN_ANIMATION_TIME = 1.5f;

std::string TreasureBox::SpriteName(int grade, bool isOpen) {
    return "box_2pick_0" + std::to_string(std::clamp(grade, 0, Grades - 1)) + (isOpen ? "_open" : "_close");
}
void TreasureBox::Show(int grade, bool isOpen) {
    grade_ = std::clamp(grade, 0, Grades - 1);
    sprite_->spriteName = SpriteName(grade_, isOpen);
    light_->SetActive(false);
    cover_->SetActive(false);
}

static std::shared_ptr<void> RestBackKey() {
    auto* const game = GameMgr::GetIns();
    game->GetInputMgr().isBackKeyEnable = false;
    return {game, [](GameMgr*) {
                if (auto* const now = GameMgr::GetIns()) now->GetInputMgr().isBackKeyEnable = true;
            }};
}
void TreasureBox::Open(std::function<void()> opened) {
    if (IsOpening()) return;
    Begin();
    opening_ = StartRoutine(Opening(engine::Ref(*this), std::move(opened)));
}
void TreasureBox::Begin() {
    keys_ = RestBackKey();
    cover_->SetActive(true);
}
engine::Routine TreasureBox::Opening(engine::Ref<TreasureBox> self, std::function<void()> opened) {
    auto& box = self->sprite_->gameObject();
    UiHost::Get().PlaySe(self->openSe);
    tween::MoveTo(box, {.vector = self->forward_->Position(), .time = MOVE_TIME});
    tween::ScaleTo(box, {.vector = Vec3(1.5f), .time = MOVE_TIME});
    co_await engine::Seconds(OPEN_ANIMATION_START_TIME);
    self->sprite_->spriteName = SpriteName(self->grade_, true);
    self->light_->SetActive(true);
    co_await engine::Seconds(OPEN_ANIMATION_TIME);
    self->Free();
    if (opened) opened();
}
void TreasureBox::Close() {
    opening_.Stop();
    Free();
    auto& box = sprite_->gameObject();
    tween::Stop(box);
    box.SetLocalPosition(home_);
    box.SetLocalScale(Vec3(1));
    Show(grade_);
}
void TreasureBox::Free() {
    cover_->SetActive(false);
    keys_ = nullptr;
}

// ---- without a screen's own box
static engine::GameObject& MakeBoxPanel(std::string_view caption) {
    auto& original = engine::MakeTemplate("UI/layoutParts/RankWinnerRewardResultPanel");
    auto& panel = UiHost::Get().Add(UiHost::Layer::Front, original);
    original.Destroy();
    panel.SetActive(true);
    panel.GetComponentInChildren<engine::Label>(true)->text = caption;
    panel.NeedComponent<engine::Panel>().alpha = 0;
    tween::AlphaTo(panel, {.to = 1, .time = MOVE_TIME});
    return panel;
}
static std::function<void()> ThenGo(engine::GameObject& panel, std::function<void()> done) {
    return [panel = engine::Ref(panel), done = std::move(done)] {
        if (done) done();
        if (panel)
            tween::AlphaTo(*panel, {.to = 0, .time = 0.3f, .onComplete = [panel] {
                                        if (panel) panel->Destroy();
                                    }});
    };
}
engine::GameObject& TreasureBox::Present(std::string_view caption, int grade, std::function<void()> opened,
                                         std::string_view cue) {
    auto& panel = MakeBoxPanel(caption);
    auto& box = *panel.GetComponentInChildren<TreasureBox>(true);
    if (!cue.empty()) {
        box.openSe = SeType::NONE;
        GameMgr::GetIns()->GetSoundMgr().PlaySeByStr(cue);
    }
    box.Show(grade);
    box.Open(ThenGo(panel, std::move(opened)));
    return panel;
}
void TreasureBox::PresentGrowth(std::string_view caption, Growth growth, std::function<void()> done) {
    auto& panel = MakeBoxPanel(caption);
    auto& box = *panel.GetComponentInChildren<TreasureBox>(true);
    box.Show(growth.before);
    if (growth.before < 0) box.sprite_->alpha = 0;
    box.Begin();
    box.opening_ = box.StartRoutine(Growing(engine::Ref(box), growth, ThenGo(panel, std::move(done))));
}
engine::Routine TreasureBox::Growing(engine::Ref<TreasureBox> self, Growth growth, std::function<void()> done) {
    auto& box = self->sprite_->gameObject();
    co_await engine::Seconds(OPEN_ANIMATION_START_TIME);
    UiHost::Get().PlaySe(growth.sound);
    self->Show(growth.now);
    self->sprite_->alpha = 1;
    self->light_->SetActive(true);
    tween::MoveTo(box, {.vector = self->forward_->Position(), .time = MOVE_TIME});
    tween::ScaleTo(box, {.vector = Vec3(1.5f), .time = MOVE_TIME, .ease = engine::Ease::OutBack});
    co_await engine::Seconds(growth.seconds);
    self->Free();
    if (done) done();
}
void TreasureBox::Fields(engine::Binder& b) {
    b("boxSprite", sprite_), b("boxLight", light_), b("boxCover", cover_), b("boxForward", forward_);
}
}  // namespace quivel
