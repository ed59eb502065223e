// A file of assets. Closing it keeps what was loaded: whoever took the assets owns them, and destroys them.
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
    // None for a missing or broken file, with one line in the log.
    static std::shared_ptr<AssetBundle> Open(const std::string& file);
    static std::shared_ptr<Pending<std::shared_ptr<AssetBundle>>> OpenAsync(std::string file);

    std::vector<std::string> AllAssetNames() const;  // in lower case, in the order of the file

    // All objects in the order of the file; those that can't be read are left out and logged.
    Assets LoadAllAssets() const;
    static std::shared_ptr<Pending<Assets>> LoadAllAssetsAsync(std::shared_ptr<const AssetBundle>);

    struct Loaded {
        std::shared_ptr<AssetBundle> bundle;  // none for a missing or broken file
        Assets assets;
    };
    // Both at one go. isWhole: asked first, on another thread; false makes it a broken file.
    static std::shared_ptr<Pending<Loaded>> OpenAndLoadAsync(std::string file, std::function<bool()> isWhole = {});

    explicit AssetBundle(const std::string& file) : container_(file) {}  // throws ContainerError

private:
    std::vector<Decoded> DecodeAll() const;
    Container container_;
};
}  // namespace engine
