#include "screens/scenario/player/scene_ending.h"

#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "framework/assets/asset_paths.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"

namespace quivel {
using engine::Ref, engine::Seconds, engine::Vec3;

// ---- shared functions
SceneAnimation* SceneAnimation::Make(const std::string& name, engine::GameObject& parent) {
    bool const isName = !name.empty() && name.find_first_of("./\\") == std::string::npos;
    auto const path = "UI/layoutParts/Scenario2/Animation/" + name;
    auto* const made = isName ? engine::MakeTemplate(path, &parent).GetComponent<SceneAnimation>() : nullptr;
    if (!made) {
        engine::LogError("there is no animation " + name);
        return nullptr;
    }
    made->gameObject().SetLayer(parent.layer, true);
    if (auto* const shade = made->gameObject().Find("endShade")) shade->GetComponent<engine::Picture>()->MakePlain();
    return made;
}
engine::Routine SceneAnimation::LoadEffects(Ref<SceneAnimation> self, Names names) {
    auto const take = [self](const Effects2d::Objects& made, const Effects2d::Names& groups) {
        if (!self) return;
        self->files_.Load(groups);
        self->effects_ = made;
        for (auto const& effect : made) {
            if (!effect) continue;
            effect->SetParent(&self->gameObject(), false);
            effect->SetLayer(self->gameObject().layer, true);
        }
    };
    co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(std::move(names), take);
}
void SceneAnimation::ShowEffect(std::size_t index, bool isShown) {
    if (index < effects_.size() && effects_[index]) effects_[index]->SetActive(isShown);
}
void SceneAnimation::FadeTo(engine::Widget& widget, float alpha, float seconds) {
    engine::tween::AlphaTo(widget.gameObject(), {.to = alpha, .time = seconds, .ease = engine::Ease::Linear});
}

// ---- bad ending
engine::Routine BadEnding::PlayEndLabelAnimationRoutine() {
    co_await Seconds(0.5f);
    FadeTo(*_endLabel, 1, 1.5f);
    co_await Seconds(1.5f + 2.5f);
    FadeTo(*_endLabel, 0, 0.5f);
}
engine::Routine BadEnding::PlayRoutine() {
    static constexpr float seconds[] = {2, 2.5f, 2};
    gameObject().SetActive(true);
    _endLabel->alpha = 0;
    Names names{"scn_badending_1", "scn_badending_2", "scn_badending_3"};
    co_await LoadEffects(Ref<SceneAnimation>(this), std::move(names));
    StartRoutine(PlayEndLabelAnimationRoutine());
    for (std::size_t i = 0; i < std::size(seconds); ++i) {
        ShowEffect(i);
        co_await Seconds(seconds[i]);
        ShowEffect(i, false);
    }
}

// ---- logo
void LogoAnimation::HideLogo() {
    _logoBackSprite->alpha = 0;
    _logoFrontSprite->alpha = 1;
    _logoFrontSprite->fillAmount = 0;
}
void LogoAnimation::PlayLogoBackAppearAnimation() {
    FadeTo(*_logoBackSprite, 1, 0.5f);
    _logoBackSprite->gameObject().SetLocalScale(Vec3(2));
    engine::tween::ScaleTo(_logoBackSprite->gameObject(), {.vector = Vec3(1), .time = 0.5f});
}
void LogoAnimation::PlayLogoFrontAppearAnimation() {
    engine::tween::ValueTo(gameObject(), {.from = 0,
                                          .to = 1,
                                          .time = 0.7f,
                                          .ease = engine::Ease::InQuad,
                                          .onUpdate = [front = _logoFrontSprite](float amount) {
                                              if (!front) return;
                                              front->fillAmount = amount;
                                              front->MarkAsChanged();
                                          }});
}
void TitleLogoEnding::Fields(engine::Binder& b) {
    LogoAnimation::Fields(b);
    b("text", _tobeLabel), b("text", _tobeTypewriter);
}
engine::Routine TitleLogoEnding::PlayRoutine() {
    gameObject().SetActive(true);
    HideLogo();
    _tobeLabel->gameObject().SetActive(false);
    Names names{"cmn_ending_in_1", "cmn_ending_logo_1", "cmn_ending_text_1", "cmn_ending_logo_2"};
    co_await LoadEffects(Ref<SceneAnimation>(this), std::move(names));
    ShowEffect(0);
    co_await Seconds(3);
    ShowEffect(1);
    co_await Seconds(0.5f);
    PlayLogoBackAppearAnimation();
    co_await Seconds(0.5f);
    PlayLogoFrontAppearAnimation();
    co_await Seconds(1);
    ShowEffect(2);
    _tobeLabel->gameObject().SetActive(true);
    _tobeTypewriter->ResetToBeginning();
    co_await Seconds(2);
    FadeTo(*_logoFrontSprite, 0, 0.5f);
    FadeTo(*_tobeLabel, 0, 0.5f);
    co_await Seconds(0.3f);
    ShowEffect(3);
    _logoBackSprite->alpha = 0;
    co_await Seconds(2);
}

// ---- moving pictures
void StillAnimation::Fields(engine::Binder& b) {
    b("picture", picture_), b("_spriteName", spriteName_), b("_startWaitTime", startWaitTime_),
        b("_moveTime", moveTime_);
    b("_beginPosition", beginPosition_), b("_endPosition", endPosition_), b("_beginScale", beginScale_),
        b("_endScale", endScale_), b("_beginRotation", beginRotation_), b("_endRotation", endRotation_);
}
std::string StillAnimation::Path(bool isFetch) const {
    return GetAssetTypePath(spriteName_, AssetLoadPathType::StoryEndingStill, isFetch);
}
void StillAnimation::Play() {
    picture_->mainTexture = GameAssets::Load<engine::Texture>(Path(true));
    constexpr float IMPLEMENTED_SCREEN_ASPECT = 16.f / 9;
    auto const screen = UIBase::Ui().UIManagerRoot->Size();
    float const wide = screen.x / std::max(1.f, screen.y) / IMPLEMENTED_SCREEN_ASPECT;
    picture_->alpha = 0;
    auto& object = gameObject();
    object.SetLocalPosition(endPosition_ + (beginPosition_ - endPosition_) * wide);
    object.SetLocalEuler(endRotation_ + (beginRotation_ - endRotation_) * wide);
    object.SetLocalScale(Vec3(endScale_ + (beginScale_ - endScale_) * wide));
    StartRoutine(PlayRoutine(Ref(this)));
}
engine::Routine StillAnimation::PlayRoutine(Ref<StillAnimation> self) {
    co_await Seconds(self->startWaitTime_);
    self->picture_->alpha = 1;
    auto& object = self->gameObject();
    auto const to = [&](Vec3 vector) {
        return engine::TweenArgs{
            .vector = vector, .time = self->moveTime_, .ease = engine::Ease::InOutSine, .isLocal = true};
    };
    engine::tween::MoveTo(object, to(self->endPosition_));
    engine::tween::RotateTo(object, to(self->endRotation_));
    engine::tween::ScaleTo(object, to(Vec3(self->endScale_)));
    co_await Seconds(self->moveTime_);
    self->picture_->alpha = 0;
}
engine::Routine Section14Ending::PlayRoutine() {
    gameObject().SetActive(true);
    HideLogo();
    Names names{"cmn_ending_in_2", "cmn_ending_logo_1", "cmn_ending_logo_2"};
    co_await LoadEffects(Ref<SceneAnimation>(this), std::move(names));
    auto const stills = gameObject().GetComponentsInChildren<StillAnimation>(true);
    AssetGroup::Names files;
    for (auto const* still : stills) files.push_back(still->Path(false));
    auto const areThere = std::make_shared<bool>(false);
    pictures_.Load(std::move(files), [areThere] { *areThere = true; });
    auto const isReady = engine::Until([areThere] { return *areThere; });
    co_await isReady;
    for (auto* still : stills) still->Play();
    ShowEffect(0);
    co_await Seconds(6);
    ShowEffect(1);
    co_await Seconds(0.5f);
    PlayLogoBackAppearAnimation();
    co_await Seconds(0.5f);
    PlayLogoFrontAppearAnimation();
    co_await Seconds(2);
    FadeTo(*_logoFrontSprite, 0, 0.5f);
    co_await Seconds(0.3f);
    _logoBackSprite->alpha = 0;
    ShowEffect(2);
    co_await Seconds(2);
}

// ---- to be continued
void Section14EndingToBeContinued::Fields(engine::Binder& b) {
    b("text", _textLabel), b("text", _textTypewriter), b("base", _baseSprite), b("endIcon", _endIcon);
}
engine::Routine Section14EndingToBeContinued::PlayRoutine() {
    gameObject().SetActive(true);
    _textLabel->gameObject().SetActive(false);
    _baseSprite->alpha = 0;
    _endIcon->SetActive(false);
    Names names{"cmn_ending_text_2", "cmn_ending_next_1"};
    co_await LoadEffects(Ref<SceneAnimation>(this), std::move(names));
    ShowEffect(0);
    co_await Seconds(0.25f);
    _textLabel->gameObject().SetActive(true);
    _textTypewriter->ResetToBeginning();
    FadeTo(*_baseSprite, 1, 1);
    co_await Seconds(1.5f);
    _endIcon->SetActive(true);
    ShowEffect(1);
    co_await Seconds(1.5f);  // gives the player time to read
}
}  // namespace quivel
