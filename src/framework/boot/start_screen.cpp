/*
 * Shows a text and a gauge on its own camera while all assets are downloaded, then changes to the
 * title scene. Awake builds the objects that the other methods use, and Start follows the download
 * progress and starts Run, which does the waiting and fetching. While a question is open, Ask
 * hides text and gauge; pressing a button brings them back and hands the answer to the stored
 * callback.
 */
#include "framework/boot/start_screen.h"

#include "engine/assets/resources.h"
#include "engine/ui/controls.h"
#include "engine/ui/layout.h"
#include "framework/assets/resources_manager.h"
#include "framework/boot/scene_manager.h"
#include "framework/custom_preference.h"
#include "framework/util/system_text.h"

namespace quivel {
using namespace engine;

static std::string Text(std::string_view key) { return std::string(SystemText::Current().Get(key)); }

Label& StartScreen::MakeLabel(GameObject& parent, std::string_view name, Vec2 at, int size) {
    auto& object = GameObject::Create(name, &parent);
    object.SetLocalPosition({at, 0});
    auto& label = object.AddComponent<Label>();
    label.fontSize = size;
    label.width = 900, label.height = size * 4, label.depth = 10;
    return label;
}

void StartScreen::Awake() {
    auto& eye = GameObject::Create("camera", &gameObject());
    eye.SetLocalPosition({0, 0, -10});
    auto& camera = eye.AddComponent<Camera>();
    camera.orthographic = true, camera.orthographicSize = 1, camera.cullingMask = ~0;
    camera.clearFlags = Camera::Clear::SolidColor, camera.backgroundColor = {0.06f, 0.05f, 0.12f, 1};
    root_ = GameObject::Create("start", &gameObject());
    root_->AddComponent<UiRoot>();
    root_->AddComponent<Panel>();
    text_ = MakeLabel(*root_, "text", {0, -40}, 26);
    gauge_ = GameObject::Create("gauge", root_.Get()).AddComponent<Sprite>();
    gauge_->gameObject().SetLocalPosition({-300, -90, 0});
    gauge_->atlas = LoadResource<Atlas>("Atlas/Common");
    gauge_->spriteName = "btn_common_01_m_off";
    gauge_->type = Sprite::Type::Sliced;
    gauge_->pivot = Pivot::Left;
    gauge_->SetSize(0, 16);
    // Done last, because Ask needs the root, the text and the gauge.
    IAskPlayer::Set(this);
}
void StartScreen::OnDestroy() { IAskPlayer::Forget(this); }

// The gauge gets 6 units per percent. It starts at -300 and grows from its left end, so 50 percent
// reaches 0 and 100 percent reaches 300. Fractions are cut off: 99.9 shows as 99%.
void StartScreen::ShowProgress(float percent) {
    text_->text = Text("Load_0002") + " " + std::to_string(int(percent)) + "%";
    gauge_->SetSize(int(percent * 6), 16);
}

void StartScreen::Start() {
    progress_ = Toolbox::ResourcesManager->onDownloadProgress.Follow([this](float percent) { ShowProgress(percent); });
    StartRoutine(Run(this));
}

// Static, with the reference taken by value, so that the coroutine keeps its own copy while it is
// suspended.
Routine StartScreen::Run(Ref<StartScreen> self) {
    while (!CustomPreference::isPreferenceComplete) co_await NextFrame();  // the game's set-up tells the servers
    self->text_->text = Text("System_0054");
    // Must come after the wait above, because it builds the addresses from the settings and stores
    // them.
    CustomPreference::createResourcePath();
    co_await Toolbox::AssetManager->InitializeManifest();
    ResourcesManager::Names everything;
    for (auto& handle : Toolbox::AssetManager->Handles())
        if (handle->assetType != AssetHandle::AssetType::Manifests) everything.push_back(handle->AssetName);
    // The flag is shared, so it stays valid for as long as anyone keeps the callback.
    auto const isDone = std::make_shared<bool>(false);
    std::function<void()> const done = [isDone] { *isDone = true; };
    co_await Toolbox::ResourcesManager->DownloadAssetGroup(everything, done, true, true);
    // If the download ends without calling back, the scene doesn't change.
    if (*isDone) Toolbox::SceneManager->ChangeScene(SceneType::Title);
}

// ---- questions

void StartScreen::MakeButton(std::string_view name, std::string_view caption, float x, PlayerAnswer answer) {
    if (caption.empty()) return;
    auto& object = GameObject::Create(name, question_.Get());
    object.SetLocalPosition({x, -140, 0});
    auto& face = object.AddComponent<Sprite>();
    face.atlas = LoadResource<Atlas>("Atlas/Common");
    face.spriteName = "btn_common_01_m_off";
    face.type = Sprite::Type::Sliced;
    face.depth = 21;
    face.SetSize(280, 68);
    object.AddComponent<BoxCollider>();
    // MakeLabel's width of 900 and depth of 10 are meant for free text. A caption has to fit into
    // the 280 wide face, with a depth above the face's 21.
    auto& label = MakeLabel(object, "caption", {0, 2}, 24);
    label.text = caption;
    label.SetSize(250, 40);
    label.depth = 22;
    object.AddComponent<Button>().onClick.Add([this, answer] {
        question_->Destroy();
        text_->gameObject().SetActive(true);
        gauge_->gameObject().SetActive(true);
        // The stored callback is emptied before the call, and the old question is already gone, so
        // the callback can ask the next question at once.
        if (auto const tell = std::exchange(answer_, nullptr)) tell(answer);
    });
}

// Returns at once; the answer arrives later through the callback.
bool StartScreen::Ask(const PlayerQuestion& question, std::function<void(PlayerAnswer)> answer) {
    answer_ = std::move(answer);
    question_ = GameObject::Create("question", root_.Get());
    text_->gameObject().SetActive(false);
    gauge_->gameObject().SetActive(false);
    MakeLabel(*question_, "title", {0, 110}, 32).text = question.title;
    MakeLabel(*question_, "message", {0, 0}, 24).text = question.text;
    // With a retry button, the two stand at 160 and -160. Without one, reset moves to the middle.
    bool const isBoth = !question.retry.empty();
    MakeButton("retry", question.retry, 160, PlayerAnswer::Retry);
    MakeButton("reset", question.reset, isBoth ? -160.0f : 0.0f, PlayerAnswer::Reset);
    return true;
}
}  // namespace quivel
