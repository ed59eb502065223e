// A card pack on sale. It never changes: after each purchase the list is requested again, and a screen that shows an
// old pack keeps that copy.
#pragma once
#include <memory>

#include "game/widgets/convert_time.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
enum class PackCategory {
    None,
    LegendCardPack,
    SpecialCardPack,
    LimitedSpecialCardPack,
    FreePackLeaderSkin,
    RotationStarterCardPack,
    LeaderSkinPack,
    LegendAndLeaderSkinSinglePack
};

// How a pack is paid for.
// clang-format off
enum class CardPackType {
    NONE, CRYSTAL, CRYSTAL_MULTI, DAILY, TICKET, TICKET_MULTI, RUPY, RUPY_MULTI, CRYSTAL_SPECIAL, CRYSTAL_SELECT_SKIN,
    FREE_PACKS, FREE_PACK_WITH_SKIN, ROTATION_STARTER_PACK
};
// clang-format on

struct PackChildGachaInfo {  // one way to buy a pack
    static constexpr int CAMPAIGN_ANNIVERSARY_ID = 15, CAMPAIGN_LEGEND_AND_SKIN_ID = 16;
    PackChildGachaInfo() = default;
    explicit PackChildGachaInfo(const engine::Json&);

    int GachaId = 0;
    CardPackType PackType = CardPackType::NONE;
    int Cost = 0;                  // for one pack
    std::int64_t UserGoodsId = 0;  // the ticket
    bool IsDailySingle = false;
    int AvailableCount = 0, PackCountBuyPer = 0;  // free packs left, and how many open at once
    std::string CampaignName;
    int OverrideIncreaseGachaPoint = 0;  // replaces the usual number of pack points; 0: doesn't
    std::optional<int> FreeGachaCampaignId;

    int CostGoodsCount() const;  // how many of these tickets the player has
    bool IsFreePack() const {
        return PackType == CardPackType::FREE_PACKS || PackType == CardPackType::FREE_PACK_WITH_SKIN;
    }
    bool IsShowAnniversaryIcon() const { return FreeGachaCampaignId == CAMPAIGN_ANNIVERSARY_ID || IsShowPinkRibbon(); }
    bool IsShowPinkRibbon() const { return FreeGachaCampaignId == CAMPAIGN_LEGEND_AND_SKIN_ID; }
};

// Each pack brings pack points. With enough of them the player can choose a card of that pack.
struct GachaPointData {
    GachaPointData() = default;
    explicit GachaPointData(const engine::Json&);
    int GachaPoint = 0, ExchangeableGachaPoint = 0;
    bool IsExchangeableGachaPoint = false;
    int GachaPointPackId = 0, IncreaseGachaPoint = 0;
};

// Packs of a card set that isn't released yet: how many the player may buy.
struct PrereleasePurchaseInfo {
    PrereleasePurchaseInfo() = default;
    explicit PrereleasePurchaseInfo(const engine::Json&);
    int CurrentCount = 0, LimitCount = 0;  // LimitCount 0: no limit
    int PreReleasePointCurent = 0, PreReleasePointLimit = 0;
    int TicketRupyCountCurrent = 0, TicketRupyCountLimit = 0;
    quivel::RemainTime RemainTime;
    std::vector<PurchaseRewardInfo> RewardsList;

    bool IsCountLimitedPrerelease() const { return LimitCount != 0; }
    int GetAbleBuyPackNum() const;  // how many more the player may buy; the largest int without a limit
    int TicketRupyCountRemain() const;
};

struct PackBannerData {
    std::string BannerFileName, BannerTitle;
};

struct PackConfig {
    static constexpr int LEGEND_PACK_GACHA_ID = 90001;  // a newcomer's first pack
    static constexpr std::int64_t UsualSleeve = 3000011;
    static constexpr int NoClass = 10;
    PackConfig() = default;
    explicit PackConfig(const engine::Json&);

    std::vector<PackChildGachaInfo> ChildGachaInfoList;
    int PackId = 0, BasePackId = 0, GachaType = 0;  // PackId: the card set's id for ordinary packs
    std::string Title, Description;
    std::int64_t SleeveId = UsualSleeve,
                 SpecialSleeveId = UsualSleeve;  // SpecialSleeveId: for the last card of a special pack
    PackCategory Category = PackCategory::None;
    int OverrideDrawEffectPackId = 0, OverrideUIEffectPackId = 0;  // whose effects and pictures it uses
    bool IsHideNotEnoughBuy = false, IsNew = false, IsPrerelease = false;
    int OpenCount = 0, OpenCountLimit = 0;
    quivel::RemainTime RemainTime;
    std::vector<PackBannerData> ListPackBanner;
    std::optional<quivel::GachaPointData> GachaPointData;
    int SelectedClassId = NoClass;  // for a starter pack
    std::optional<quivel::PrereleasePurchaseInfo> PrereleasePurchaseInfo;
    std::vector<PurchaseRewardInfo> SpecialPackRewardsList;
    ShopExpirtyInfo ExpirtyInfo;

    bool Is(std::initializer_list<PackCategory> categories) const;
    bool IsSpecialCardPack() const { return Is({PackCategory::SpecialCardPack, PackCategory::LimitedSpecialCardPack}); }
    bool IsRotationStarterCardPack() const { return Is({PackCategory::RotationStarterCardPack}); }
    bool IsShowAppealImage() const { return Is({PackCategory::LeaderSkinPack}); }
    bool IsSpecialLayout() const;
    bool IsUsePackPointLayout() const { return !IsSpecialLayout() && !IsPrerelease; }
    bool IsNeedRemainTime() const;
    bool IsSaleOver() const;  // a later sale may have other rewards
    static constexpr bool IsBasicPackId(int id) { return id > 10000 && id <= 14999; }
    static constexpr bool IsAdditionalPackId(int id) { return id > 15000 && id <= 19999; }  // a set's second pack

    int GetPackId() const { return PackId; }
    int GetGachaIdForUIResource() const { return IsSpecialCardPack() ? OverrideUIEffectPackId : PackId; }
    int GetGachaIdForEffectResource() const;
    int GetTicketId() const;
    bool EnableBuyPack() const;  // with a ticket, or free

    enum class Picture { Poster, BounsPoster, TitleLogo, DrumrollLogo, AppealImage };
    std::string GetTexturePath(Picture, bool isFetch) const;
};
using PackPtr = std::shared_ptr<const PackConfig>;
}  // namespace quivel
