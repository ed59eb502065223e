/*
 * Turns the commands of a scene into what is seen on the stage: backdrop pictures, characters,
 * effects, camera and a curtain for fades. Begin clears the stage and keeps a pointer to the
 * scene, so the SceneScript must live until End. Execute hands a command to the matching method,
 * and characters are created when they are first named. After a group of commands, Speak gathers
 * the talkers, SetTalking moves their mouths, and OnEndVoice applies the changes that
 * ChangeCharacter put off. Update rescales after a change of screen size, moves the shake on and
 * lets effects follow characters.
 */
#include "screens/scenario/player/scene_stage.h"

#include <cmath>

#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "game/game_assets.h"
#include "game/scenario/scene_files.h"
#include "game/ui/ui_manager.h"
#include "screens/scenario/player/scene_layers.h"

namespace quivel {
using engine::Ref, engine::Vec3;
// Stands for no picture in Show, and is the id that Speak looks up when the speaker has no row.
static const std::string None = "-";

void SceneStage::Awake() { engine::SetSortingLayers(SortingLayerName::All()); }
void SceneStage::Begin(const SceneScript& scene, const CommonParam& common) {
    // Must come before scene_ is set, because End sets it to null.
    End();
    scene_ = &scene;
    cameras_->Init(common);
    _masterBackgroundScale = common.BackgroundScale;
    // Forgets the last size, so that the next FitToScreen scales again with the new
    // _masterBackgroundScale even if the screen is the same.
    screen_ = {0, 0};
    curtain_->MakePlain();
}
void SceneStage::End() {
    for (auto const& [id, figure] : figures_)
        if (figure) figure->gameObject().Destroy();
    figures_.clear();
    _talkers.clear();
    effects_.Clear();
    afterVoice_.clear();
    Show(*_backImage, None);
    Show(*_frontImage, None);
    Show(*_filterImage, None);
    _currentBackImageName = None;
    staging_->Reset();
    StopShake();
    // A fade that is still running would go on changing the alpha after it is set to 0 here.
    engine::tween::Stop(curtain_->gameObject());
    curtain_->alpha = 0;
    scene_ = nullptr;
}

void SceneStage::Execute(const SceneCommand& command, bool isSkip) {
    auto const seconds = isSkip ? 0 : command.Number(0, 0);
    switch (command.type) {
        case SceneCommand::Background:
            return ChangeBackground(command);
        case SceneCommand::Character:
            return ChangeCharacter(command, isSkip);
        case SceneCommand::Effect:
        case SceneCommand::Effect3d:
            if (auto* const effect = EffectOf(command)) effect->Execute(command, isSkip);
            return;
        case SceneCommand::Camera3d:
            return cameras_->Execute3dCamera(command);
        // Fading out ends with the screen covered, fading in ends with it clear.
        case SceneCommand::FadeInBlack:
        case SceneCommand::FadeOutBlack:
            return Fade({0, 0, 0, 1}, command.type == SceneCommand::FadeOutBlack, seconds);
        case SceneCommand::FadeInWhite:
        case SceneCommand::FadeOutWhite:
            return Fade({1, 1, 1, 1}, command.type == SceneCommand::FadeOutWhite, seconds);
        case SceneCommand::BackgroundStaging:
            return staging_->ChangeStaging(BackgroundStagingManager::StagingCommand, command.Text(0));
        case SceneCommand::BackgroundShake:
            // While skipping, a shake with a fixed number of cycles is left out, as it would be
            // over by then. One with times == 0 has no end and starts even so. Setting shakenFor_
            // to 0 is what makes Shake begin.
            if (auto const shake = scene_->shakes.find(command.Text(0));
                shake != scene_->shakes.end() && (!isSkip || shake->second.times == 0))
                shake_ = shake->second, shakenFor_ = 0;
            return;
        default:
            return;
    }
}

// ---- the backdrop
void SceneStage::Show(engine::Picture& picture, const std::string& file) {
    picture.mainTexture =
        file == None ? nullptr : GameAssets::Load<engine::Texture>(SceneFiles::Background(file, true));
    // A null texture hides the picture, so nothing is drawn in its place.
    picture.gameObject().SetActive(bool(picture.mainTexture));
}
void SceneStage::ChangeBackground(const SceneCommand& command) {
    // With an unknown id the pictures and the staging stay as they are, but the camera still gets
    // the command for its clear colour.
    if (auto const place = scene_->backgrounds.find(command.Text(0)); place != scene_->backgrounds.end()) {
        auto const& [back, front, filter] = place->second;
        Show(*_backImage, back);
        Show(*_frontImage, front);
        Show(*_filterImage, scene_->isForOlderRules ? filter : None);
        // Starts the movement over if the back image differs from the last one. The same image
        // again lets it run on. This matters where ChangeStaging below changes nothing, for
        // instance when both images belong to the same staging.
        if (std::exchange(_currentBackImageName, back) != back) staging_->Restart();
        // An image without a staging gives "", which ends a staging started by an earlier backdrop
        // but not one started by a BackgroundStaging command.
        staging_->ChangeStaging(BackgroundStagingManager::BackgroundCommand, staging_->TemplateNameOf(back));
    }
    cameras_->SetClearColor(command);
}
// Sets the starting alpha itself, so the result doesn't depend on an earlier fade: out goes from 0
// to 1, in from 1 to 0. The old tween is stopped first, or two would write the same alpha.
void SceneStage::Fade(engine::Color color, bool isOut, float seconds) {
    auto& object = curtain_->gameObject();
    engine::tween::Stop(object);
    curtain_->color = color;
    curtain_->alpha = isOut ? 0 : 1;
    engine::tween::AlphaTo(object, {.to = isOut ? 1.f : 0.f, .time = seconds, .ease = engine::Ease::Linear});
}
void SceneStage::FitToScreen() {
    auto const now = UIBase::Ui().UIManagerRoot->Size();
    // Update calls this in every frame, so it returns at once unless the size has changed.
    if (std::exchange(screen_, now) == now) return;
    auto const& picture = *_backImage;
    // The larger ratio fills the screen in both directions and lets the rest overlap. For a screen
    // of 1920 x 1080 and a picture of 1280 x 960 the ratios are 1.5 and 1.125, so 1.5 is taken and
    // the height becomes 1440. A master scale of 1.1 makes it 1.65.
    float const cover = std::max(now.x / float(picture.width), now.y / float(picture.height)) * _masterBackgroundScale;
    for (auto* const object : {backdrop_.Get(), &_filterImage->gameObject()}) object->SetLocalScale({cover, cover, 1});
    for (auto const& [id, figure] : figures_)
        if (figure) figure->FitToScreen();
}
void SceneStage::StopShake() {
    // Any negative value means idle. The position goes back to zero because a shake can be cut off
    // in mid-swing.
    shakenFor_ = -1;
    shaken_->SetLocalPosition(Vec3(0));
}
void SceneStage::Shake(float step) {
    if (shakenFor_ < 0) return;
    shakenFor_ += step;
    // Checking cycleTime here also keeps the division below from dividing by zero. With a cycle of
    // 0.5 s and times 3, the shake ends after 1.5 s; with times 0 it goes on until StopShake.
    if (shake_.cycleTime <= 0 || (shake_.times > 0 && shakenFor_ > shake_.cycleTime * float(shake_.times)))
        return StopShake();
    // Runs smoothly from 0 to 1 and back. With a cycle of 0.4 s and x = 20, the offset is 10 after
    // 0.1 s, 20 after 0.2 s and 0 again after 0.4 s.
    float const there = 0.5f - 0.5f * std::cos(shakenFor_ / shake_.cycleTime * 6.2831853f);  // and back in each cycle
    shaken_->SetLocalPosition({shake_.x * there, shake_.y * there, 0});
}

// ---- characters
SceneFigure* SceneStage::FigureOf(const std::string& id) {
    // Returns null for an id that the scene doesn't define, before figures_[id] can add an entry
    // for it. Otherwise the figure is made on the first call and reused afterwards.
    auto const character = scene_->characters.find(id);
    if (character == scene_->characters.end()) return nullptr;
    auto& figure = figures_[id];
    if (!figure) {
        auto& object = engine::AddChild(*figuresRoot_, *figureOriginal_);
        object.name = id;
        figure = *object.GetComponent<SceneFigure>();
        figure->Init(character->second, scene_->Rules());
    }
    return figure.Get();
}
void SceneStage::ChangeCharacter(const SceneCommand& command, bool isSkip) {
    using Key = CharacterKey;
    auto* const figure = FigureOf(command.Text(Key::DefineId));
    if (!figure) return;
    figure->Place(command, isSkip);
    // From here on, a property changes only if the command has its key, so a command can alter one
    // thing and leave the rest.
    if (command.Find(Key::IsActive)) figure->SetActive(command.IsTrue(Key::IsActive), isSkip);
    if (command.Find(Key::IsHorizontalDirectionDefault))
        figure->SetHorizontalDirection(command.IsTrue(Key::IsHorizontalDirectionDefault));
    if (command.Find(Key::Scale)) figure->SetScale(command);
    if (command.Find(Key::SortingLayerIndex))
        figure->SetSortingLayer(SortingLayerName::GetCharacterLayer(int(command.Number(Key::SortingLayerIndex, 1))));
    if (command.Find(Key::Skin)) figure->SetSkin(command.Text(Key::Skin));
    if (command.Find(Key::Motion)) figure->SetMotion(command.Text(Key::Motion), isSkip);
    // One of the two keys is enough to put off both calls. The figure is held as a Ref and checked
    // later, since it may be gone when the voice ends. Changes run in the order of their commands,
    // so the last one for a figure wins.
    if (command.Find(Key::SkinOnEndVoice) || command.Find(Key::MotionOnEndVoice))
        afterVoice_.push_back([figure = Ref(figure), skin = command.Text(Key::SkinOnEndVoice),
                               motion = command.Text(Key::MotionOnEndVoice), isSkip] {
            if (!figure) return;
            figure->SetSkin(skin);
            figure->SetMotion(motion, isSkip);
        });
}
void SceneStage::OnEndVoice() {
    // Both lists are emptied before their entries run, so a second call finds nothing to do.
    for (auto const& figure : std::exchange(_talkers, {}))
        if (figure) figure->FinishTalker();
    for (auto const& change : std::exchange(afterVoice_, {})) change();
}
void SceneStage::Speak(const std::string& speaker) {
    auto const row = scene_->speakers.find(speaker);
    // If A and B share a group and C is in another, then A speaking lights A and moves it to the
    // front layer, B goes unlit to the back layer, and C is unlit but keeps its layer. If the
    // speaker isn't on stage, all are lit and no layer changes.
    auto const who = figures_.find(row == scene_->speakers.end() ? None : row->second.CharacterId);
    bool const isOnStage = who != figures_.end() && who->second;
    _talkers.clear();
    for (auto const& [id, figure] : figures_) {
        if (!figure) continue;
        // Talkers are gathered whoever speaks. IsTalker is asked now, which is why the group's
        // commands must have run before.
        if (figure->IsTalker()) _talkers.push_back(figure);
        bool const isSpeaker = isOnStage && figure == who->second;
        figure->Light(!isOnStage || isSpeaker);
        if (isOnStage && figure->GroupId() == who->second->GroupId())
            figure->SetSortingLayer(isSpeaker ? SortingLayerName::CHARACTER_FRONT_LAYER
                                              : SortingLayerName::CHARACTER_BACK_LAYER);
    }
}
void SceneStage::SetTalking(bool isTalking) {
    for (auto const& figure : _talkers)
        if (figure) figure->SetMouth(isTalking);
}

// ---- effects
engine::Routine SceneStage::Prepare(Ref<SceneStage> self, std::vector<const SceneCommand*> commands) {
    // Lives in the coroutine's frame, so the reference in the lambda below stays valid during the
    // wait. The parameters are taken by value for the same reason.
    std::vector<Ref<SceneEffect>> made;
    for (auto const* command : commands)
        if (command->type == SceneCommand::Character)
            self->FigureOf(command->Text(0));  // in each layer, characters that are named first stand behind the others
        else if (command->type == SceneCommand::Effect || command->type == SceneCommand::Effect3d)
            if (auto* const effect = self->EffectOf(*command)) made.emplace_back(*effect);
    // An effect that has been destroyed in the meantime counts as ready, or the wait might never
    // end. Without effects the condition is true at once.
    auto const areReady = engine::Until(
        [&made] { return std::ranges::all_of(made, [](auto& effect) { return !effect || effect->IsReady(); }); });
    co_await areReady;
}
void SceneStage::ProcessBeforeSkip() {
    effects_.Each([](SceneEffect& effect) {
        if (effect.IsOfSomebody() && !effect.IsLoop()) effect.Stop();
    });
}

// ---- automatic movements
void SceneStage::ProcessBeforeCommandExecution() {
    // Must come before _talkers is cleared, or the mouths would go on moving with nobody left in
    // the list to stop.
    SetTalking(false);
    _talkers.clear();
    afterVoice_.clear();
    StopShake();
}
void SceneStage::Update() {
    float const step = engine::World::Get().clock().deltaTime;
    // Must run before the scale is read below, so that effects get the value for the current
    // screen size.
    FitToScreen();
    float const backdrop = backdrop_->LocalScale().x;
    effects_.Each([&](SceneEffect& effect) {
        effect.FitToScreen(backdrop);
        if (auto const who = figures_.find(effect.FolloweeCharacterId()); who != figures_.end())
            effect.Follow(who->second.Get());
    });
    Shake(step);
}
void SceneStage::Fields(engine::Binder& b) {
    b("cameras", cameras_), b("shaken", shaken_), b("staging", staging_), b("backdrop", backdrop_);
    b("background", _backImage), b("foreground", _frontImage), b("filter", _filterImage), b("weather", weatherRoot_),
        b("depth", depthRoot_);
    b("stage", figuresRoot_), b("effects", effectsRoot_), b("curtain", curtain_);
    // The object that FigureOf copies for each new character.
    b.Template("figureOriginal", figureOriginal_);
}
}  // namespace quivel
