// Measures the asset manager at its largest: comparing a manifest of 60,000 rows with the stored files, loading 500
// bundles while frames run, and the memory after many such groups.
// Usage: bench_assets [build/content]
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <filesystem>
#include <thread>

#include "clock.h"
#include "engine/core/files.h"
#include "engine/core/world.h"
#include "engine/data/json.h"
#include "engine/device/device.h"
#include "framework/assets/resources_manager.h"
#include "framework/framework.h"
#include "framework/util/utility.h"

using namespace quivel;
namespace fs = std::filesystem;

namespace {
// Runs two measurements one after the other on the same asset manager, in a world that main starts
// in a temporary folder. Frames drives that world wherever something has to finish first, such as
// the boot or the loading of a group. It returns the durations from the longest to the shortest,
// so the first entries are the worst frames. The times come from Now, which by default counts only
// processor time of this thread, so waiting doesn't show up in them.
constexpr int rows = 60'000, bundles = 500, rounds = 1000, perRound = 20;

using bench::Now;

// Runs frames until isDone returns true. Returns the duration of each.
std::vector<double> Frames(engine::World& world, const std::function<bool()>& isDone) {
    std::vector<double> frames;
    while (!isDone()) {
        double const start = Now();
        world.Step(1 / 60.0f);
        frames.push_back(Now() - start);
        // The pause comes after the frame's time is taken. It gives open work half a millisecond
        // to go on before the next step.
        if (world.HasOpenWork()) std::this_thread::sleep_for(std::chrono::microseconds(500));
    }
    std::ranges::sort(frames, std::greater());
    return frames;
}

void CompareManifest() {
    auto& manager = *Toolbox::AssetManager;
    std::string text;
    std::vector<std::string> names;
    {
        // The inner block destroys the store before the clock starts, so filling it isn't
        // measured.
        ManifestDatahashKVS store(AssetManager::GetLocalDatahashStorePath());
        for (int i = 0; i < rows; ++i) {
            // The factor keeps the names distinct, and the largest number, 100,000,000 + 59,999 *
            // 7919 = 575,132,081, still fits in an int.
            std::string const name = "card_" + std::to_string(100'000'000 + i * 7919) + "0.pakrel",
                              hash = Utility::CreateHash(name);
            text += name + "," + hash + ",common,0.25," + hash + ",0.125\r\n";
            // Leaves out i = 0, 100, 200 and so on, which are 600 of the 60,000 rows.
            if (i % 100) store.Set(name, hash);  // the others must be downloaded
        }
    }
    double const start = Now();
    manager.GetLocalDatahashStore();
    double const opened = Now();
    manager.RegistManifestRows(text, "bench");
    double const read = Now();
    int outOfDate = 0;
    for (auto& handle : manager.Handles()) outOfDate += handle->isReDownloadAsset(true);
    double const end = Now();
    std::printf("%d rows: %.0f ms (store opened %.0f, manifest read %.0f, compared %.0f), %d out of date\n", rows,
                end - start, opened - start, read - opened, end - read, outOfDate);
}

void LoadGroups(engine::World& world, const std::string& content) {
    auto& manager = *Toolbox::AssetManager;
    auto& resources = *Toolbox::ResourcesManager;
    AssetManager::CreateLocalFileCacheDirectories();
    auto const index = engine::Json::Parse(*engine::ReadFile(content + "/index.json"));
    std::vector<std::string> files;
    for (auto& file : index["files"].Items())
        if (file["name"].ToText().ends_with(".pakrel")) files.push_back(content + "/files/" + file["hash"].ToText());
    ResourcesManager::Names group;
    std::string text;
    for (int i = 0; i < bundles; ++i) {
        group.push_back("bench_" + std::to_string(i) + ".pakrel");
        text += group.back() + ",x,common,1\n";
        // The 500 names share the content's bundles: with 40 files, bench_41 would link to
        // files[1]. The target must be absolute, because a relative link is resolved from the
        // link's own folder and not from the working directory.
        fs::create_symlink(fs::absolute(files[std::size_t(i) % files.size()]),
                           AssetManager::GetAssetSaveRootPath() + "a/" + group.back());
    }
    manager.RegistManifestRows(text, "bench");

    bool isDone = false;
    double const start = Now();
    // The duration of the call itself is kept apart from the frames. The callback sets isDone,
    // which ends the loop in Frames.
    resources.StartCoroutine_LoadAssetGroupAsync(group, [&] { isDone = true; });
    double const asked = Now() - start;
    auto const frames = Frames(world, [&] { return isDone; });
    std::printf("%d bundles: asked for in %.1f ms, loaded over %zu frames, the longest %.1f, %.1f and %.1f ms\n",
                manager.assetbundleListCount(), asked, frames.size(), frames[0], frames[1], frames[2]);
    double const release = Now();
    resources.RemoveAssetGroup(group);
    std::printf("released in %.1f ms\n", Now() - release);

    // Each round takes the next 20 names, so round 25 begins again at the first of the 500. Round
    // 1000 is included, so a line appears after rounds 0, 250, 500, 750 and 1000, each time with
    // the round's group already removed.
    for (int round = 0; round <= rounds; ++round) {
        ResourcesManager::Names some;
        for (int i = 0; i < perRound; ++i) some.push_back(group[std::size_t(round * perRound + i) % group.size()]);
        isDone = false;
        resources.StartCoroutine_LoadAssetGroupAsync(some, [&] { isDone = true; });
        Frames(world, [&] { return isDone; });
        resources.RemoveAssetGroup(some);
        if (round % 250 == 0)
            std::printf("after %4d rounds: %.1f MB in use, %d bundles open\n", round,
                        double(engine::Device::Get().ProgramMemory().used) / 1e6, manager.assetbundleListCount());
    }
}
}  // namespace

int main(int count, char** arguments) {
    std::string const content = count > 1 ? arguments[1] : "build/content";
    auto const folder = fs::temp_directory_path() / ("bench-assets-" + std::to_string(getpid()));
    fs::create_directories(folder);
    {
        // The world lives in this block, so it's gone before the folder is deleted.
        engine::World world;
        Framework::Begin(world, folder.string(), content + "/package");
        world.LoadScene("_System");
        Frames(world, [] { return bool(Toolbox::BootSystem); });
        CompareManifest();
        LoadGroups(world, content);
    }
    fs::remove_all(folder);
}
