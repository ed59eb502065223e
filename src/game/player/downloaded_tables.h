// Loads master tables and their texts from downloaded bundles:
//     Master::SetCurrent(std::make_shared<Master>(std::make_shared<DownloadedTables>()));
#pragma once
#include "masterdata/master.h"

namespace quivel {
struct DownloadedTables : IMasterAssets {
    void LoadAssetGroup(const std::vector<std::string>& bundles, std::function<void()> loaded) override;
    void RemoveAssetGroup(const std::vector<std::string>& bundles) override;
    std::optional<std::string> LoadText(std::string_view path) override;
    bool IsKnown(std::string_view bundle) override;
};
}  // namespace quivel
