/*
 * Filters the packs in Data::PackInfo by the current card rules, and finds the first pack to show
 * from two stored preferences. Remember is the one place that writes them: one holds the last
 * pack, the other the last pack where a base pack and an additional pack compete. GetViewPackId
 * reads both, but also writes them for an announced pack and at the end of the tutorial, so
 * calling it can change what the next call returns.
 */
#include "screens/shop/packs/pack_lists.h"

#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "masterdata/cards/card_rules.h"

namespace quivel {
using PackPrefs = PlayerPrefsWrapper;

// While a pre-rotation runs, sets of the coming rotation count as rotation sets too, so a pack in
// either list is not unlimited.
bool IsUnlimitedCardPackId(int packId) {
    auto const& rules = CardRules::Current();
    auto const isIn = [packId](const std::vector<int>& sets) { return std::ranges::count(sets, packId) > 0; };
    auto const& next = rules.prerelease;
    return PackConfig::IsBasicPackId(packId) && !isIn(rules.RotationCardSetList) &&
           !(next && next->isPreRotation && isIn(next->RotationCardSetList));
}
PackPtr GetAdditionalPackByBasePackId(int basePackId) {
    for (auto const& pack : Data::PackInfo->dataList)
        if (pack->BasePackId == basePackId && PackConfig::IsAdditionalPackId(pack->PackId)) return pack;
    return nullptr;
}
std::vector<PackPtr> GetPackList(bool isRotation, bool isStarterOpened) {
    auto const isListed = [=](const PackPtr& pack) {
        bool const isUnlimited = IsUnlimitedCardPackId(pack->PackId);
        if (!isRotation) return isUnlimited;
        // This test comes before the other two, so for a pack with this flag EnableBuyPack alone
        // decides, whatever its set or open count. The unlimited tab returns earlier and ignores
        // the flag.
        if (pack->IsHideNotEnoughBuy) return pack->EnableBuyPack();
        if (pack->IsRotationStarterCardPack()) return isStarterOpened || pack->OpenCount < pack->OpenCountLimit;
        return !isUnlimited;
    };
    std::vector<PackPtr> packs;
    std::ranges::copy_if(Data::PackInfo->dataList, std::back_inserter(packs), isListed);
    return packs;
}

static void Remember(int packId, bool isAdditional) {
    PackPrefs::SetValue(PackPrefs::LAST_PURCHASE_PACK_ID, packId);
    // The second preference stays untouched for packs without an additional pack, so buying one of
    // those doesn't disturb the choice between a base pack and its additional pack.
    if (isAdditional) PackPrefs::SetValue(PackPrefs::LAST_PURCHASE_PACK_ID_IN_EXIST_ADDITIONALPACK, packId);
}
void RememberPack(const PackConfig& pack) {
    Remember(pack.PackId, GetAdditionalPackByBasePackId(pack.BasePackId) != nullptr);
}

int GetViewPackId(const PackWish& wish) {
    auto const& first = Data::PackInfo->PackFirstTransitionData;
    bool const isAnnounced = first && first->IsUpdate();
    if (wish.isInTutorial) return PackConfig::LEGEND_PACK_GACHA_ID;
    if (wish.isTutorialEnd) {
        auto const& sets = CardRules::Current().RotationCardSetList;
        // The highest set id counts as the newest. With an empty list this is -1, the value for
        // any pack.
        int newest = sets.empty() ? -1 : std::ranges::max(sets);
        if (auto const more = GetAdditionalPackByBasePackId(newest)) newest = more->PackId;
        Remember(newest, false);
        if (first) first->SaveViewed();
        return newest;
    }
    int const last = PackPrefs::GetValue(PackPrefs::LAST_PURCHASE_PACK_ID);
    if (wish.isOpened) return last;
    if (wish.packId) {
        auto const more = GetAdditionalPackByBasePackId(*wish.packId);
        if (!more) return *wish.packId;
        // Storing the announced additional pack first makes the comparison below succeed. For
        // example, if pack 5 is requested and its additional pack 105 is announced, 105 is stored
        // and returned. Without the announcement, 105 is returned only if it was stored before,
        // otherwise 5.
        if (isAnnounced && first->PackId == more->PackId) Remember(more->PackId, true);
        return PackPrefs::GetValue(PackPrefs::LAST_PURCHASE_PACK_ID_IN_EXIST_ADDITIONALPACK) == more->PackId
                   ? more->PackId
                   : *wish.packId;
    }
    if (!isAnnounced) return last;
    Remember(first->PackId, PackConfig::IsAdditionalPackId(first->PackId));
    return first->PackId;
}
}  // namespace quivel
