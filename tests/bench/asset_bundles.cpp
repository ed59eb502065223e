// Loads 500 bundles of the sample content while frames run, then loads and unloads the same ones repeatedly.
// Usage: bench_asset_bundles build/content
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <filesystem>
#include <thread>

#include "clock.h"
#include "engine/assets/bundle.h"
#include "engine/core/files.h"
#include "engine/core/world.h"
#include "engine/device/device.h"

using namespace engine;

// Bundles are opened and their assets loaded in the background while a loop keeps stepping the
// world, which shows how long a frame gets meanwhile. Then a small set is loaded and dropped again
// and again, and the memory in use is printed, so that a leak would show as a rising number.
int main(int count, char** arguments) {
    std::vector<std::string> files;
    for (auto& file :
         std::filesystem::directory_iterator(std::string(count > 1 ? arguments[1] : "build/content") + "/files"))
        if (auto const head = ReadFile(file.path()); head && head->starts_with("QPAK")) files.push_back(file.path());
    // Must return here, as load picks files by the remainder of a division by their count.
    if (files.empty()) return std::puts("This folder has no bundles."), 1;

    World world;
    double longest = 0, all = 0;
    std::vector<Assets> loaded;
    // Each bundle passes through two waiting lists, opening and loading, and the loop ends when
    // both are empty. If there are fewer files than bundles, files repeat.
    auto const load = [&](std::size_t bundles) {
        std::vector<std::shared_ptr<Pending<std::shared_ptr<AssetBundle>>>> opening;
        std::vector<std::shared_ptr<Pending<Assets>>> loading;
        for (std::size_t i = 0; i < bundles; ++i) opening.push_back(AssetBundle::OpenAsync(files[i % files.size()]));
        while (!opening.empty() || !loading.empty()) {
            double const start = bench::Now(bench::RealTime);
            world.Step(1 / 60.0f);
            // Results are taken before the finished entries are erased. A bundle that failed to
            // open has no result and is just dropped, so it can't keep the loop waiting.
            for (auto& o : opening)
                if (o->isDone && o->result) loading.push_back(AssetBundle::LoadAllAssetsAsync(o->result));
            std::erase_if(opening, [](auto& o) { return o->isDone; });
            for (auto& l : loading)
                if (l->isDone) loaded.push_back(std::move(l->result));
            std::erase_if(loading, [](auto& l) { return l->isDone; });
            // The pause below isn't part of the frame's time.
            longest = std::max(longest, bench::Now(bench::RealTime) - start);
            all += 1;
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    };
    load(500);
    std::printf("500 bundles loaded in %.0f frames, longest frame %.1f ms\n", all, longest);
    loaded.clear();
    for (int round = 0; round <= 1000; ++round) {
        // These are the same first files each round, so memory shouldn't grow with new content.
        load(20);
        // Cleared before the memory is read, so the number shows what remains after unloading.
        loaded.clear();
        if (round % 250 == 0)
            std::printf("after %4d rounds: %.1f MB in use\n", round, double(Device::Get().ProgramMemory().used) / 1e6);
    }
}
