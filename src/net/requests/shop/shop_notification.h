// News about the shops at home: new goods, sales that end soon, free goods.
#pragma once
#include <optional>

#include "game/widgets/convert_time.h"
#include "net/requests/data.h"

namespace quivel {
struct ShopNotification {
    struct ShopAppealInfo {
        ShopAppealInfo() = default;
        explicit ShopAppealInfo(const engine::Json& shop);
        std::optional<quivel::RemainTime> RemainTime;  // until the sale ends
        bool IsNew = false, IsCollaborationPanel = false, NeedsCampaignDisplay = false, NeedsFooterBadgeIcon = false;
    };
    ShopAppealInfo AppealCardPack, AppealBuildDeck, AppealSleeve, AppealLeaderSkin;
    void SetShopNotification(const engine::Json& shops);
    void SetShopBadgeEnable(const engine::Json& badges);  // for answers that contain only the marks
    bool NeedsFooterBadgeIcon() const;
};
namespace Data {
inline Slot<quivel::ShopNotification> ShopNotification;
}
}  // namespace quivel
