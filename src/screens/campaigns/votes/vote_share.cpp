// Makes the picture of a vote that players share. It is built away from the screen and has its own camera.
#include <algorithm>
#include <filesystem>

#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/ui/layout.h"
#include "framework/toolbox.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "game/widgets/center_loading.h"
#include "screens/campaigns/votes/vote_cards.h"
#include "screens/cards/sharing.h"
#include "screens/shared/texts.h"

namespace quivel::PopularityVote {
using engine::GameObject;

namespace {
// The camera's mask is 1 << 0 = 1, so just the objects on this layer get into the picture.
constexpr int Width = 960, Height = 540, Layer = 0;  // a layer that no camera of the screen shows
constexpr float Away = 100;

// Builds the interface, its camera and the results below one root, so that destroying the root
// removes them all. Moving the root by Away shifts camera and interface together, which leaves the
// picture itself unchanged.
struct TweetImageScene {
    TweetImageScene(const VoteKind& kind, const std::vector<Choice>& choices, bool isPremium)
        : root(GameObject::Create("TweetImageScene")) {
        root->SetLocalPosition({0, Away, 0});
        auto& ui = GameObject::Create("Ui", root.Get());
        auto& eye = GameObject::Create("Camera", &ui);
        camera = eye.AddComponent<engine::Camera>();
        camera->SetEnabled(false);  // it only takes single pictures
        camera->orthographic = true, camera->orthographicSize = 1;
        camera->nearClipPlane = -100, camera->farClipPlane = 100;
        camera->cullingMask = 1 << Layer;
        ui.AddComponent<engine::UiRoot>().camera = camera;
        auto& ground = engine::MakeTemplate("UI/Votes/TweetImage", &ui);
        ground.SetActive(true);
        ground.GetComponentInChildren<engine::Picture>(true)->mainTexture =
            GameAssets::Load<engine::Texture>(GetAssetTypePath("tweet_base", kind.pictures, true));
        VoteResults::Make(kind, choices, isPremium, VoteResults::Ground::None).gameObject().SetParent(&ground, false);
        // The layer is set last, because it must also reach the ground and the results that were
        // attached above.
        root->SetLayer(Layer, true);
    }
    ~TweetImageScene() {
        if (root) root->Destroy();
    }
    // Gives false without a renderer or if the file can't be replaced. Exceptions pass through to
    // Share, which catches them.
    bool Capture(const std::string& path) const {
        auto* const renderer = engine::Renderer::Current();
        if (!renderer) return false;
        auto picture = renderer->Photograph(engine::World::Get(), *camera, Width, Height);
        // Each pixel has four bytes, so indices 3, 7, 11 and so on are the alpha values; 255 makes
        // the picture opaque.
        for (std::size_t i = 3; i < picture.pixels.size(); i += 4) picture.pixels[i] = 255;
        return engine::ReplaceFile(path, engine::WritePng(picture));
    }
    engine::Ref<GameObject> root;
    engine::Ref<engine::Camera> camera;
};
}  // namespace

// The arguments are taken by value, because the routine goes on over many frames and the caller's
// objects may be gone by then.
engine::Routine Share(VoteKind kind, std::vector<Choice> choices, bool isPremium) {
    auto const path = AppFolders::persistentData + "/tweet_image.png";
    bool isFilmed = false;
    {
        // The loading sign and the scene live just in this block, so both are gone before the post
        // or the error dialog opens.
        auto const loading = ShowCenterLoading();
        TweetImageScene const scene(kind, choices, isPremium);
        auto const isWhole = [&scene] {
            return std::ranges::all_of(scene.root->GetComponentsInChildren<VoteCell>(true),
                                       [](auto* cell) { return cell->IsWhole(); });
        };
        // A picture taken before every cell reports that it is whole would show unfinished cards.
        co_await engine::Until(isWhole);
        for (int i = 0; i < 3; ++i) co_await engine::NextFrame();  // so that the layout is complete
        try {
            isFilmed = scene.Capture(path);
        } catch (const std::exception& e) { engine::LogError(std::string("the vote's picture: ") + e.what()); }
    }
    auto& host = UiHost::Get();
    if (isFilmed)
        Twitter::Post(Text(kind.tweet), "", "", path);
    else
        host.OpenDialog({.size = DialogSize::M,
                         .title = Text("PopularityVote_TweetErrorHeader1"),
                         .text = Text("PopularityVote_TweetErrorText1")});
    // The routine ends after the error dialog is closed, so a caller that awaits it can't change
    // the screen under the message.
    auto const isToldAll = [&host] { return !host.Dialogs().isOpenDialog(); };
    co_await engine::Until(isToldAll);
}
}  // namespace quivel::PopularityVote
