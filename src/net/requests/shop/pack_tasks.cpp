/*
 * Turns the server's answers about card packs into shared data and writes the parameters of a
 * purchase. ReadPackInfo fills Data::PackInfo anew, and ReadStarterClass later changes packs in
 * that stored list. A PackOpenTaskParam carries the chosen pack through the whole purchase: Write
 * takes the request's ids from it, and ReadPackOpen takes the sleeves from it rather than from the
 * answer.
 */
#include "net/requests/shop/pack_tasks.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/util/player_prefs_wrapper.h"
#include "masterdata/cards/card_base_prm.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/shop/shop_notification.h"

namespace quivel {
using engine::Json;

// Any SerialId other than the one stored by SaveViewed counts as new, not just a higher one.
bool PackFirstTransition::IsUpdate() const {
    return PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::PACK_FIRST_TRANSITION_SERIAL_ID) != SerialId;
}
void PackFirstTransition::SaveViewed() const {
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::PACK_FIRST_TRANSITION_SERIAL_ID, SerialId);
}

PackPtr PackInfo::Find(int packId) const {
    auto const pack = std::ranges::find(dataList, packId, [](auto& one) { return one->PackId; });
    return pack == dataList.end() ? nullptr : *pack;
}
// The new list is built in a local and stored last, so an exception outside the loop leaves the
// previous Data::PackInfo in place.
void ReadPackInfo(const Json& data) {
    PackInfo info;
    for (auto& row : data["pack_config_list"].Items()) try {
            info.dataList.push_back(std::make_shared<PackConfig>(row));
        } catch (const std::exception& e) {  // one broken pack doesn't hide the others
            engine::LogError("card pack: " + std::string(e.what()));
        }
    if (auto* const first = data.Find("pack_first_transition_data"))
        info.PackFirstTransitionData = {(*first)["pack_id"].ToInt(), (*first)["serial_id"].ToInt()};
    // One way to buy with AvailableCount above 0, in any pack that could be read, is enough for
    // the badge.
    info.NeedsFooterBadgeIcon = std::ranges::any_of(info.dataList, [](auto& pack) {
        return std::ranges::any_of(pack->ChildGachaInfoList, [](auto& way) { return way.AvailableCount > 0; });
    });
    // The shop news has its own copy of this mark, which must agree with the list just read.
    Data::ShopNotification->AppealCardPack.NeedsFooterBadgeIcon = info.NeedsFooterBadgeIcon;
    Data::PackInfo.Set(std::move(info));
}

void PackOpenTaskParam::Write(NetworkTask& task) const {
    task.SetNumber("parent_gacha_id", pack->PackId);
    task.SetNumber("gacha_id", gacha_id);
    task.SetNumber("gacha_type", pack->GachaType);
    task.SetNumber("pack_number", pack_number);
    task.SetNumbers("exclude_card_ids", exclude_card_ids);
    if (CardBasePrm::ClanTypeIsUseable(ClanType(class_id))) task.SetNumber("class_id", class_id);
}
PackOpenDetail ReadPackOpen(const Json& data, const PackOpenTaskParam& bought) {
    auto const& pack = *bought.pack;
    PackOpenDetail opened;
    if (auto* const result = data.Find("mission_result")) opened.AchievedInfo = AchievedInfo(*result);
    for (auto& card : data["pack_list"].Items())
        opened.pack_list.push_back({.card_id = card["card_id"].ToInt(),
                                    .rarity = card["rarity"].ToInt(),
                                    .SleeveId = pack.SleeveId,
                                    .IsFreePackLeaderSkin = card.Get("special_effect", 0) == 1});
    // The special card is the last one: of 8 cards, index 7 gets SpecialSleeveId and the others
    // keep SleeveId. back() needs the check for an empty list.
    if (pack.IsSpecialCardPack() && pack.PackId > 90000 && !opened.pack_list.empty()) {
        opened.pack_list.back().IsSpecialCard = true;
        opened.pack_list.back().SleeveId = pack.SpecialSleeveId;
    }
    if (auto* const rewards = data.Find("rewards"))
        for (auto& reward : rewards->Items())
            opened.reward_list.push_back(ReceivedReward::CreateFromCommonResponce(reward));
    opened.IsSpecialEffect =
        data.Get("is_special_effect", false) || std::ranges::any_of(opened.pack_list, &CardPack::IsFreePackLeaderSkin);
    UpdateTutorial(data);
    return opened;
}
void ReadStarterClass(const Json&, const int& packId, const int& classId) {
    for (auto& pack : Data::PackInfo->dataList)
        if (pack->PackId == packId) {
            // Changes a copy and swaps the pointer in the list, so whoever holds the old PackPtr
            // keeps an unchanged config and must call Find again to see the new class.
            auto changed = std::make_shared<PackConfig>(*pack);
            changed->SelectedClassId = classId;
            pack = std::move(changed);
        }
}
}  // namespace quivel
