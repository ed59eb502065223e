#include "bundle.h"

#include "engine/core/log.h"
#include "engine/text/unicode.h"

namespace engine {
std::shared_ptr<AssetBundle> AssetBundle::Open(const std::string& file) {
    try {
        return std::make_shared<AssetBundle>(file);
    } catch (const std::exception& e) {
        LogError(e.what());
        return nullptr;
    }
}

std::shared_ptr<Pending<std::shared_ptr<AssetBundle>>> AssetBundle::OpenAsync(std::string file) {
    auto pending = std::make_shared<Pending<std::shared_ptr<AssetBundle>>>();
    RunInBackground([pending, file = std::move(file)] {
        return [pending, bundle = Open(file)] {
            pending->result = bundle;
            pending->isDone = true;
        };
    });
    return pending;
}

std::vector<std::string> AssetBundle::AllAssetNames() const {
    std::vector<std::string> names;
    for (auto& e : container_.Entries()) names.push_back(ToLowerCase(e.path));
    return names;
}

std::vector<Decoded> AssetBundle::DecodeAll() const {
    std::vector<Decoded> decoded;
    for (auto& e : container_.Entries()) try {
            bool const isSizeEnough = !arePicturesSeen && (e.kind == "texture" || e.kind == "sprite");
            decoded.push_back(Decode(e, isSizeEnough ? container_.ReadStart(e) : container_.Read(e)));
        } catch (const std::exception& error) { LogError(container_.File() + ": " + e.path + ": " + error.what()); }
    return decoded;
}

Assets AssetBundle::LoadAllAssets() const { return MakeAssets(DecodeAll()); }

std::shared_ptr<Pending<Assets>> AssetBundle::LoadAllAssetsAsync(std::shared_ptr<const AssetBundle> bundle) {
    auto pending = std::make_shared<Pending<Assets>>();
    RunInBackground([pending, bundle = std::move(bundle)] {
        auto decoded = std::make_shared<std::vector<Decoded>>(bundle->DecodeAll());
        return [pending, decoded] {
            pending->result = MakeAssets(std::move(*decoded));
            pending->isDone = true;
        };
    });
    return pending;
}

std::shared_ptr<Pending<AssetBundle::Loaded>> AssetBundle::OpenAndLoadAsync(std::string file,
                                                                            std::function<bool()> isWhole) {
    auto pending = std::make_shared<Pending<Loaded>>();
    RunInBackground([pending, file = std::move(file), isWhole = std::move(isWhole)] {
        auto const bundle = !isWhole || isWhole() ? Open(file) : nullptr;
        auto decoded = std::make_shared<std::vector<Decoded>>(bundle ? bundle->DecodeAll() : std::vector<Decoded>());
        return [pending, bundle, decoded] {
            pending->result = {bundle, MakeAssets(std::move(*decoded))};
            pending->isDone = true;
        };
    });
    return pending;
}
}  // namespace engine
