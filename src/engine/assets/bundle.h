// A file of assets. Loaded assets belong to the caller, and stay when the file is closed.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "background.h"
#include "loader.h"

namespace engine {
class AssetBundle {
public:
    // Returns none for a missing or broken file, and logs a line.
    static std::shared_ptr<AssetBundle> Open(const std::string& file);
    static std::shared_ptr<Pending<std::shared_ptr<AssetBundle>>> OpenAsync(std::string file);

    std::vector<std::string> AllAssetNames() const;  // in lower case, in the order of the file

    // Returns all assets in the order of the file. Unreadable ones are logged and left out.
    Assets LoadAllAssets() const;
    static std::shared_ptr<Pending<Assets>> LoadAllAssetsAsync(std::shared_ptr<const AssetBundle>);

    struct Loaded {
        std::shared_ptr<AssetBundle> bundle;  // none if the file is missing or broken
        Assets assets;
    };
    // Opens and loads in one step. isWhole runs first, on another thread. If it returns false, the file counts as
    // broken.
    static std::shared_ptr<Pending<Loaded>> OpenAndLoadAsync(std::string file, std::function<bool()> isWhole = {});

    explicit AssetBundle(const std::string& file) : container_(file) {}  // throws ContainerError

private:
    std::vector<Decoded> DecodeAll() const;
    Container container_;
};
}  // namespace engine
