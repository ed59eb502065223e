// Rotations that the server offers to choose from, each a row of card packs.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
struct MyRotationInfo {
    static constexpr int NEMESIS_START_PACK_NUMBER = 7;
    std::string Id;
    std::vector<std::string> CardPadkIdList;  // card set ids: 10000 and the pack's number
    std::string FirstPackId, LastPackId;      // without the basic set
    std::string LastPackText;
    bool IsEnableNemesis = false;
};

struct MyRotationAllInfo {
    static MyRotationAllInfo& Current();
    std::vector<std::shared_ptr<const MyRotationInfo>> MyRotationInfoList;
    std::shared_ptr<const MyRotationInfo> Get(std::string_view id) const {  // none for an empty or unknown one
        for (auto& info : MyRotationInfoList)
            if (info->Id == id) return info;
        return nullptr;
    }
    const MyRotationInfo* FirstPackInfo() const {
        return MyRotationInfoList.empty() ? nullptr : MyRotationInfoList.front().get();
    }
    const MyRotationInfo* FirstPackInfoNemesis() const {
        for (auto& info : MyRotationInfoList)
            if (info->IsEnableNemesis) return info.get();
        return nullptr;
    }
};
}  // namespace quivel
