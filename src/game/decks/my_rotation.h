// Rotations that the server offers to choose from, each a row of card packs with limits of its own.
#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "masterdata/cards/card_rules.h"

namespace engine {
class Json;
}

namespace quivel {
struct MyRotationInfo : IMyRotationInfo {
    static constexpr int NEMESIS_START_PACK_NUMBER = 7, DeckSameKindCardNumMax = 3;
    MyRotationInfo(std::string id, std::string_view cardSetIds);  // "10000|10001|…"

    std::string Id;
    std::vector<std::string> CardPadkIdList;  // card set ids: 10000 and the pack's number
    std::string FirstPackId, LastPackId;      // without the basic set
    bool IsEnableNemesis = false;             // that class came with a later pack
    std::map<int, int> restrictedCards;       // copies by base card id
    std::set<int> rePrintCards;               // base card ids
    std::string LastPackText() const;         // its short name

    int GetSameCardCount(int baseCardId) const override;
    bool IsRePrintCard(int baseCardId) const override { return rePrintCards.contains(baseCardId); }
    bool IsEnableCardPackId(std::string_view cardSetId) const override;
};

struct MyRotationAllInfo {
    static MyRotationAllInfo& Current();
    void Parse(const engine::Json& info);  // adds them; one that can't be read is left out and logged

    std::vector<std::shared_ptr<const MyRotationInfo>> MyRotationInfoList;
    std::vector<std::string> DisableCardPackIdList;                         // card sets that no rotation offers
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
