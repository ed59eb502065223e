#include "screens/scenario/player/scene_stage.h"

#include <cmath>

#include "engine/assets/loader.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"
#include "game/scenario/scene_files.h"
#include "game/ui/ui_manager.h"

namespace quivel {
using engine::Ref, engine::Vec3;
static constexpr float COME_TIME = 0.45f;
static const std::string None = "-";

// ---- people
void SceneFigure::Init(const std::string& file, const SceneRules& rules) {
    rules_ = &rules;
    auto const path = SceneFiles::Character(file, true);
    if (!engine::FindAsset<engine::LayoutAsset>(path)) return engine::LogWarning("there is no figure " + path);
    auto& object = engine::MakeTemplate(path, &gameObject());
    object.SetActive(true);
    object.SetLayer(gameObject().layer, true);
    isStill_ = file.starts_with("pf_st_") || file.starts_with("pf_ci_");
    _skeleton = object.GetComponentInChildren<engine::Skeleton>(true);
    _animator = object.GetComponentInChildren<engine::Animator>(true);
    ApplyScale();
}
// Drawn to stand in a card's frame; a scene shows them this much larger, cut off by the lower edge of the screen.
// A still picture always covers the screen.
void SceneFigure::ApplyScale() {
    if (isStill_) {
        constexpr float STILL_WIDTH = 1170, STILL_HEIGHT = 720;
        auto const screen = UIBase::Ui().UIManagerRoot->Size();
        float const fit = scale_ * std::max(screen.x / STILL_WIDTH, screen.y / STILL_HEIGHT);
        return gameObject().SetLocalScale(Vec3(isMirrored_ ? -fit : fit, fit, 1));
    }
    constexpr float LARGE = 2.2f;
    if (_skeleton) _skeleton->isMirrored = isMirrored_;
    gameObject().SetLocalScale(Vec3(scale_ * LARGE, scale_ * LARGE, 1));
}
void SceneFigure::SetScale(float scale) {
    scale_ = scale;
    ApplyScale();
}
void SceneFigure::SetHorizontalDirection(bool isDefaultDir) {
    isMirrored_ = !isDefaultDir;
    ApplyScale();
}
void SceneFigure::MoveTo(Vec3 place, bool isAtOnce) {
    engine::tween::Stop(gameObject(), engine::TweenKind::Move);
    if (isAtOnce) return gameObject().SetLocalPosition(place);
    engine::tween::MoveTo(gameObject(), {.vector = place, .time = COME_TIME, .isLocal = true});
}
void SceneFigure::SetScenarioPosition(std::optional<float> x, std::optional<float> y, bool isAtOnce) {
    if (isStill_) {
        place_ = {x.value_or(place_.x), y.value_or(place_.y), 0};
        return gameObject().SetLocalPosition(place_);
    }
    if (x) point_.x = *x;
    if (y) point_.y = *y;
    place_ = Vec3(rules_->ScenarioToLocalPoint(point_, UIBase::Ui().UIManagerRoot->Size()) + offset_, 0);
    if (isShown_) MoveTo(place_, isAtOnce);
}
void SceneFigure::SetOffset(std::optional<float> x, std::optional<float> y, bool isAtOnce) {
    auto const all = SceneRules::OffsetToLocal({x.value_or(0), y.value_or(0)}, UIBase::Ui().UIManagerRoot->Size());
    if (x) offset_.x = all.x;
    if (y) offset_.y = all.y;
    SetScenarioPosition({}, {}, isAtOnce);
}
void SceneFigure::Show(bool isShown, bool isAtOnce) {
    if (std::exchange(isShown_, isShown) == isShown) return;
    if (isStill_) return gameObject().SetActive(isShown);
    constexpr float AWAY = 760;
    Vec3 const away(place_.x + (place_.x < 0 ? -AWAY : AWAY), place_.y, 0);
    if (isShown && !isAtOnce) MoveTo(away, true);
    gameObject().SetActive(true);
    MoveTo(isShown ? place_ : away, isAtOnce);
}
void SceneFigure::SetSkin(const std::string& skinId) {
    if (skinId.size() < 3) return;
    face_ = skinId.substr(0, 3);
    isTalker_ = skinId.find("_02") != std::string::npos;
    if (_skeleton) _skeleton->SetSkin(face_);
}
void SceneFigure::SetMotion(const std::string& name, bool isAtOnce) {
    if (!_animator || name.empty() || name == "NONE") return;
    if (isAtOnce)
        _animator->Play(engine::Animator::Idle);
    else if (_animator->HasState(name))
        _animator->SetTrigger(name);
}
void SceneFigure::SetTalking(bool isTalking) {
    isTalking_ = isTalker_ && isTalking;
    if (!isTalking_ && _skeleton) _skeleton->SetSkin(face_);
}
void SceneFigure::Light(bool isSpeaking, bool isBehind) {
    if (!_skeleton) return;
    float const light = isSpeaking ? 1 : 0.6f;
    _skeleton->color = {light, light, std::min(1.f, light + 0.1f), 1};
    _skeleton->depth = depth_ == 3 && isBehind ? 2 : depth_;
}
void SceneFigure::SetSortingLayer(int index) {
    constexpr int FRONT = 60, BETWEEN = 3, BACK = 2;
    depth_ = index == 0 ? FRONT : index == 1 ? BETWEEN : index == 2 ? BACK : std::clamp(index + 1, BETWEEN, FRONT - 1);
    if (_skeleton) _skeleton->depth = depth_;
}
void SceneFigure::Update() {
    if (!isTalking_ || !_skeleton) return;
    constexpr float OPEN_AND_SHUT = 0.22f;
    mouth_ = std::fmod(mouth_ + engine::World::Get().clock().deltaTime, OPEN_AND_SHUT);
    _skeleton->SetSkin(mouth_ < OPEN_AND_SHUT / 2 ? face_ + "_02" : face_);
}

// ---- the stage
void SceneStage::Begin(const SceneScript& scene) {
    End();
    scene_ = &scene;
    curtain_->MakePlain();
}
void SceneStage::End() {
    for (auto const& [id, figure] : figures_)
        if (figure) figure->gameObject().Destroy();
    for (auto const& [id, effect] : effects_)
        if (effect.object) effect.object->Destroy();
    figures_.clear();
    effects_.clear();
    effectFiles_.clear();
    afterVoice_.clear();
    staging_->Reset();
    ProcessBeforeCommandExecution();
    engine::tween::Stop(curtain_->gameObject());
    curtain_->alpha = 0;
    scene_ = nullptr;
}
engine::Routine SceneStage::LoadEffects(Ref<SceneStage> self, std::vector<const SceneCommand*> commands) {
    std::vector<std::string> ids, files;
    for (auto const* command : commands) {
        if (command->type != SceneCommand::Effect) continue;
        auto const id = command->Text(1);
        if (self->effects_.contains(id) || std::ranges::count(ids, id)) continue;
        for (auto const* all : {&self->scene_->effects, &self->scene_->characterEffects})
            if (auto const found = all->find(id); found != all->end()) {
                ids.push_back(id), files.push_back(found->second.file);
                break;
            }
    }
    if (files.empty()) co_return;
    auto const take = [self, ids](const Effects2d::Objects& made, const Effects2d::Names& groups) {
        if (!self || !self->scene_) return;
        self->effectFiles_.emplace_back().Load(groups);
        for (std::size_t i = 0; i < std::min(made.size(), ids.size()); ++i) {
            if (!made[i]) continue;
            made[i]->SetParent(self->effectsRoot_.Get(), false);
            made[i]->SetLayer(self->effectsRoot_->layer, true);
            auto const own = self->scene_->characterEffects.find(ids[i]);
            self->effects_[ids[i]] = {made[i],
                                      own == self->scene_->characterEffects.end() ? None : own->second.followee};
        }
    };
    co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(std::move(files), take);
}

void SceneStage::Execute(const SceneCommand& command, bool isSkip) {
    auto const seconds = isSkip ? 0 : command.Number(0, 0);
    switch (command.type) {
        case SceneCommand::Background:
            return ChangeBackground(command);
        case SceneCommand::Character:
            return ChangeCharacter(command, isSkip);
        case SceneCommand::Effect:
            return ChangeEffect(command);
        case SceneCommand::FadeInBlack:
        case SceneCommand::FadeOutBlack:
            return Fade({0, 0, 0, 1}, command.type == SceneCommand::FadeOutBlack, seconds);
        case SceneCommand::FadeInWhite:
        case SceneCommand::FadeOutWhite:
            return Fade({1, 1, 1, 1}, command.type == SceneCommand::FadeOutWhite, seconds);
        case SceneCommand::BackgroundStaging:
            return staging_->ChangeStaging(BackgroundStagingManager::StagingCommand, command.Text(0));
        case SceneCommand::BackgroundShake:
            if (auto const shake = scene_->shakes.find(command.Text(0));
                shake != scene_->shakes.end() && (!isSkip || shake->second.times == 0))
                shake_ = shake->second, shakenFor_ = 0;
            return;
        default:
            return;
    }
}
void SceneStage::Show(engine::Picture& picture, const std::string& file) {
    picture.mainTexture =
        file == None ? nullptr : GameAssets::Load<engine::Texture>(SceneFiles::Background(file, true));
    picture.gameObject().SetActive(bool(picture.mainTexture));
}
void SceneStage::ChangeBackground(const SceneCommand& command) {
    auto const place = scene_->backgrounds.find(command.Text(0));
    if (place == scene_->backgrounds.end()) return;
    Show(*_backImage, place->second.back);
    staging_->ChangeStaging(BackgroundStagingManager::BackgroundCommand, staging_->TemplateNameOf(place->second.back));
    staging_->Restart();
    Show(*_frontImage, place->second.front);
}
void SceneStage::Fade(engine::Color color, bool isOut, float seconds) {
    auto& object = curtain_->gameObject();
    engine::tween::Stop(object);
    curtain_->color = color;
    curtain_->alpha = isOut ? 0 : 1;
    engine::tween::AlphaTo(object, {.to = isOut ? 1.f : 0.f, .time = seconds, .ease = engine::Ease::Linear});
}

SceneFigure* SceneStage::FigureOf(const std::string& id) {
    auto const character = scene_->characters.find(id);
    if (character == scene_->characters.end()) return nullptr;
    auto& figure = figures_[id];
    if (!figure) {
        auto& object = engine::AddChild(*figuresRoot_, *figureOriginal_);
        object.name = id;
        figure = *object.GetComponent<SceneFigure>();
        figure->Init(character->second.file, scene_->Rules());
        figure->SetScenarioPosition(0.f, 0.f, true);
        object.SetActive(false);
    }
    return figure.Get();
}
void SceneStage::ChangeCharacter(const SceneCommand& command, bool isSkip) {
    auto* const figure = FigureOf(command.Text(0));
    if (!figure) return;
    auto const number = [&](int key) {
        return command.Find(key) ? std::optional(command.Number(key, 0)) : std::nullopt;
    };
    if (command.Find(4) || command.Find(5)) figure->SetScenarioPosition(number(4), number(5), isSkip);
    if (command.Find(16) || command.Find(17)) figure->SetOffset(number(16), number(17), isSkip);
    if (command.Find(1)) figure->Show(command.IsTrue(1), isSkip);
    if (command.Find(7)) figure->SetHorizontalDirection(command.IsTrue(7));
    if (command.Find(8)) figure->SetScale(std::clamp(command.Number(8, 1), 0.05f, 20.f));
    if (command.Find(9)) figure->SetSkin(command.Text(9));
    if (command.Find(6)) figure->SetSortingLayer(int(command.Number(6, 1)));
    if (command.Find(10)) figure->SetMotion(command.Text(10), isSkip);
    if (command.Find(11) || command.Find(12))
        afterVoice_.push_back([figure = Ref(figure), skin = command.Text(11), motion = command.Text(12), isSkip] {
            if (!figure) return;
            figure->SetSkin(skin);
            figure->SetMotion(motion, isSkip);
        });
}
void SceneStage::OnEndVoice() {
    SetTalking(false);
    for (auto const& change : std::exchange(afterVoice_, {})) change();
}
void SceneStage::ChangeEffect(const SceneCommand& command) {
    auto const effect = effects_.find(command.Text(1));
    if (effect == effects_.end() || !effect->second.object) return;
    auto& object = *effect->second.object;
    if (command.Find(5) || command.Find(6)) {
        auto const now = object.LocalPosition();
        object.SetLocalPosition({command.Number(5, now.x), command.Number(6, now.y), now.z});
        effect->second.followee = None;
    }
    if (command.Find(9)) effect->second.followee = command.Text(9);
    if (command.Find(8)) object.SetLocalScale(Vec3(command.Number(8, 1)));
    if (command.Find(2)) object.SetActive(command.IsTrue(2));
}

// ---- who speaks
void SceneStage::Speak(const std::string& speaker) {
    auto const found = scene_->speakers.find(speaker);
    auto const who = found == scene_->speakers.end() ? None : found->second.CharacterId;
    bool const isOnStage = figures_.contains(who);
    for (auto const& [id, figure] : figures_) figure->Light(!isOnStage || id == who, isOnStage && id != who);
}
void SceneStage::SetTalking(bool isTalking) {
    for (auto const& [id, figure] : figures_)
        if (figure) figure->SetTalking(isTalking);
}

// ---- what moves by itself
void SceneStage::ProcessBeforeCommandExecution() {
    afterVoice_.clear();
    shakenFor_ = -1;
    shaken_->SetLocalPosition(Vec3(0));
}
void SceneStage::ProcessBeforeSkip() {
    for (auto const& [id, effect] : effects_) {
        if (!scene_->characterEffects.contains(id) || !effect.object) continue;
        auto const parts = effect.object->GetComponentsInChildren<engine::ParticleSystem>(true);
        if (std::ranges::none_of(parts, [](auto* part) { return part->loop; })) effect.object->SetActive(false);
    }
}
void SceneStage::Update() {
    for (auto const& [id, effect] : effects_)
        if (auto const who = figures_.find(effect.followee); who != figures_.end() && who->second && effect.object)
            effect.object->SetLocalPosition(who->second->gameObject().LocalPosition());
    if (shakenFor_ < 0) return;
    shakenFor_ += engine::World::Get().clock().deltaTime;
    if (shake_.cycleTime <= 0 || (shake_.times > 0 && shakenFor_ > shake_.cycleTime * float(shake_.times)))
        return ProcessBeforeCommandExecution();
    float const swing = std::sin(shakenFor_ / shake_.cycleTime * 6.2831853f);
    shaken_->SetLocalPosition({shake_.x * swing, shake_.y * swing, 0});
}
}  // namespace quivel
