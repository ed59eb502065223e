// What home tells of the shops: something new, a sale that ends, something free.
#pragma once
#include <optional>

#include "game/widgets/convert_time.h"
#include "net/requests/data.h"

namespace quivel {
struct ShopNotification {
    struct ShopAppealInfo {
        ShopAppealInfo() = default;
        explicit ShopAppealInfo(const engine::Json& shop);
        std::optional<quivel::RemainTime> RemainTime;  // of the sale
        bool IsNew = false, IsCollaborationPanel = false, NeedsCampaignDisplay = false, NeedsFooterBadgeIcon = false;
    };
    ShopAppealInfo AppealCardPack, AppealBuildDeck, AppealSleeve, AppealLeaderSkin;
    void SetShopNotification(const engine::Json& shops);
    void SetShopBadgeEnable(const engine::Json& badges);  // other answers bring only those
    bool NeedsFooterBadgeIcon() const;
};
namespace Data {
inline Slot<quivel::ShopNotification> ShopNotification;
}
}  // namespace quivel
