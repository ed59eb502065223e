/*
 * Plays one film at a time over a scene and runs a callback when it is over. Play creates the page
 * and loads the files, Begin hands the film to the shared player, and Update waits until it is
 * ready, starts it and shows its frames. A skip, an error and the natural end just set the state
 * to Ended, so closing and the callback happen together in Update.
 */
#include "scene_movie.h"

#include "engine/assets/asset.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/ui/controls.h"
#include "engine/ui/layout.h"
#include "framework/media/movie_manager.h"
#include "framework/toolbox.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/scenario/scene_files.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_host.h"
#include "screens/rows.h"

namespace quivel {
namespace scenario {
// Covers the scene: a black background, the film, and the skip button.
class MovieUi : public engine::Component {
public:
    engine::Event<void()> OnClickMovieSkipButton;
    void Fields(engine::Binder& b) override { b("picture", picture_), b("movieSkipButton", _movieSkipButton); }
    void Awake() override {
        _movieSkipButton->onClick.Set([this] { OnClickMovieSkipButton(); });
        picture_->SetEnabled(false);
    }
    // A null frame hides the picture, so nothing but the rest of the page shows until the player
    // delivers an image.
    void Show(engine::Ref<engine::Texture> frame) {
        picture_->SetEnabled(bool(frame));
        if (!frame) return;
        picture_->mainTexture = frame;
        if (auto* whole = picture_->gameObject().GetComponent<engine::Stretch>())
            whole->initialSize = {frame->width, frame->height};
        picture_->MarkAsChanged();
    }

private:
    engine::Ref<engine::Picture> picture_;
    engine::Ref<engine::Button> _movieSkipButton;
};

static quivel::MovieManager* Films() { return Toolbox::MovieManager.Get(); }
void MovieManager::SetVolume(float volume) { GameMgr::GetIns()->GetSoundMgr().SetMovieVolume(volume); }

void MovieManager::Play(const std::string& id, std::function<void()> onEnd) {
    Close();  // only one film can play at a time
    onEnd_ = std::move(onEnd);
    state_ = State::Loading;
    awake_.emplace();
    auto& layer = UiHost::Get().GetLayer(UiHost::Layer::View);
    auto& page = engine::MakeTemplate("UI/ScenarioMovie", &layer);
    page.SetLayer(layer.layer, true);
    page.SetActive(true);
    page_ = page.GetComponent<MovieUi>();
    // The handler holds a Ref instead of this and tests it, because the component may be gone when
    // the tap arrives.
    page_->OnClickMovieSkipButton.Add([self = engine::Ref(this)] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        if (self) self->Stop();
    });
    files_.Load(SceneFiles::OfFilm(id), [self = engine::Ref(this), id] {
        // A skip while the files load sets Ended, and this test then keeps the finished load from
        // starting the film after all.
        if (self && self->state_ == State::Loading) self->Begin(id);
    });
}
void MovieManager::Begin(const std::string& id) {
    auto const* text = GameAssets::Load<engine::TextAsset>(SceneFiles::Subtitles(id, true));
    subtitles_ = text ? text->text : "";
    // Without a player the state still moves on to Preparing, where Update notices the lack and
    // ends the film, so the scene doesn't hang.
    if (Films()) Films()->Unload(), Films()->Load("m/" + id + ".usm");
    state_ = State::Preparing;
}

void MovieManager::Update() {
    auto* films = Films();
    if (state_ == State::Preparing) {
        if (!films || films->IsError()) {
            engine::LogWarning("the scene goes on without its film");
            state_ = State::Ended;
        } else if (films->IsReady()) {
            if (Toolbox::ResourcesManager) Toolbox::ResourcesManager->RequestDownloadStopForMovie();
            films->PlayWithSubtitles(subtitles_);
            state_ = State::Playing;
        }
    } else if (state_ == State::Playing) {
        // A paused film counts as running. Otherwise a pause would end it and let the scene go on.
        if (films && (films->IsPlaying() || films->IsPaused()))
            page_->Show(films->Frame());
        else
            state_ = State::Ended;
    }
    // Reached in the same call when a branch above has just set Ended, and also after a Stop
    // between two frames.
    if (state_ != State::Ended) return;
    Close();
    // The component is already closed and onEnd_ emptied at this point, so the callback can call
    // Play for another film.
    if (auto const onEnd = std::exchange(onEnd_, nullptr)) onEnd();
}

void MovieManager::Stop() {
    // Leaves the closing to Update, so a tap on the skip button doesn't destroy the page from
    // within that button's own handler.
    if (state_ != State::None) state_ = State::Ended;
}
void MovieManager::Close() {
    // Returns if no film is open, so a component without one doesn't stop the shared player.
    if (std::exchange(state_, State::None) == State::None) return;
    if (auto* films = Films()) films->Stop(), films->Unload();
    if (page_) page_->gameObject().Destroy();
    files_.Release();
    awake_.reset();
}
void MovieManager::OnDestroy() { Close(); }
}  // namespace scenario

ScreenRows ScenarioSoundRows() {
    using engine::TypeOf;
    return {.components = {{"ScenarioMovieUi", &TypeOf<scenario::MovieUi>()}},
            .templates = {{"UI/ScenarioMovie", &TypeOf<scenario::MovieUi>()}}};
}
}  // namespace quivel
