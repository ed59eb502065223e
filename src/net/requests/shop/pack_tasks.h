// Card packs: the list, and buying packs, which opens them at once.
#pragma once
#include "net/requests/data.h"
#include "net/requests/home/achieved_info.h"
#include "net/requests/request.h"
#include "net/requests/shop/pack_config.h"

namespace quivel {
// The pack that the server wants to show first. It is shown once per SerialId.
struct PackFirstTransition {
    int PackId = 0, SerialId = 0;
    bool IsUpdate() const;
    void SaveViewed() const;
};
struct PackInfo {
    std::vector<PackPtr> dataList;
    std::optional<PackFirstTransition> PackFirstTransitionData;
    bool NeedsFooterBadgeIcon = false;  // there is a free pack
    PackPtr Find(int packId) const;
};
namespace Data {
inline Slot<quivel::PackInfo> PackInfo;
}
void ReadPackInfo(const engine::Json&);
// Other paths: PackInfoTutorial, ArenaSealedGetCardPackInfo.
inline constexpr Request<void()> PackInfoTask{ApiType::PackInfo, {}, ReadPackInfo};

struct CardPack {  // one card from a pack
    int card_id = 0, rarity = 0;
    std::int64_t SleeveId = 3000011;
    bool IsSpecialCard = false, IsFreePackLeaderSkin = false;
};
struct PackOpenDetail {
    std::vector<CardPack> pack_list;
    std::vector<ReceivedReward> reward_list;  // extra rewards of the purchase
    quivel::AchievedInfo AchievedInfo;
    bool IsSpecialEffect = false;  // the box gets a special effect when it opens
};
struct PackOpenTaskParam {
    PackPtr pack;
    int gacha_id = 0, pack_number = 0;
    std::vector<int> exclude_card_ids = {};
    int class_id = 0;  // for a starter pack
    void Write(NetworkTask&) const;
};
PackOpenDetail ReadPackOpen(const engine::Json&, const PackOpenTaskParam&);
// Other path: PackOpenTutorial.
inline constexpr Request<PackOpenDetail(PackOpenTaskParam)> PackOpenTask{
    ApiType::PackOpen, {}, ReadPackOpen, {.isTitleOnTimeOut = true, .isTitleOnHttpError = true}};

void ReadStarterClass(const engine::Json&, const int& packId, const int& classId);
inline constexpr Request<void(int, int)> PackSetRotationStarterClassTask{
    ApiType::PackSetRotationStarterClass, {"pack_id", "class_id"}, ReadStarterClass};
}  // namespace quivel
