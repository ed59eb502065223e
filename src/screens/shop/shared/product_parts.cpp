#include "screens/shop/shared/product_parts.h"

#include "engine/text/unicode.h"
#include "game/global/texts.h"
#include "game/panels/achievement_window_base.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/master.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
// ---- prices
Price PriceOf(const ShopCommonSaleInfo& sale, SalesType way) {
    switch (way) {
        case SalesType::crystal:
            return {UserGoods::Type::Crystal, sale.costCrystal.value_or(0)};
        case SalesType::rupy:
            return {UserGoods::Type::Rupy, sale.costRupy.value_or(0)};
        case SalesType::ticket:
            return {UserGoods::Type::Item, sale.costTicket.value_or(0), sale.costTicketItemId.value_or(0)};
        default:
            return {};
    }
}
std::vector<SalesType> WaysToPay(const ShopCommonSaleInfo& sale) {
    if (sale.isFree) return {SalesType::free};
    if (sale.costCrystal && sale.costRupy) return {SalesType::crystal, SalesType::rupy};
    if (sale.costCrystal) return {SalesType::crystal};
    if (sale.costTicket) return {SalesType::ticket};
    if (sale.costRupy) return {SalesType::rupy};
    return {};
}

void PriceTag::Show(const Price& price) {
    ShowRewardIcon(*icon, icon_, price.type, price.id);
    number->text = GroupedNumber(price.number);
    if (!held) return;
    auto const tell = [label = held, price] {
        if (label) label->text = Text("Shop_Held", {GroupedNumber(price.Held())});
    };
    tell();
    heldChanges_ =
        std::make_shared<GoodsChanges::Token>(PlayerStaticData::OnGoodsChanged().Follow([tell](auto&&...) { tell(); }));
}
void PriceTag::Fields(engine::Binder& b) { b("tagIcon", icon), b("tagNumber", number), b.Optional("tagHeld", held); }

void ProductPrices::Show(const ShopCommonSaleInfo& sale) {
    for (auto const& old : std::exchange(shown_, {})) old->Destroy();
    freeLabel->text = sale.isFree ? Text("Shop_0103") : "";
    for (auto const way : WaysToPay(sale)) {
        if (way == SalesType::free) continue;
        auto& object = engine::AddChild(tags->gameObject(), *tag);
        object.SetActive(true);
        object.NeedComponent<PriceTag>().Show(PriceOf(sale, way));
        shown_.emplace_back(object);
    }
    tags->Reposition();
}
void ProductPrices::Fields(engine::Binder& b) { b("tags", tags), b.Template("tag", tag), b("freeLabel", freeLabel); }

// ---- contents
RewardNames GetRewardNames(const ShopCommonRewardInfo& reward) {
    using enum UserGoods::Type;
    auto const type = UserGoods::Type(reward.Type);
    auto const& master = *Master::Current();
    auto const name = UserGoods::getUserGoodsName(type, reward.UserGoodsId);
    auto const counted = name + Text("Common_0040", {GroupedNumber(reward.Num)});
    auto const nameIn = [id = reward.UserGoodsId](auto& rows) {  // without the type, which is shown beside it
        auto const* const row = rows.Get(id);
        return row && row->Id == id ? std::string(row->Name) : "";
    };
    switch (type) {
        case Card:
            return {Text("Common_0204"), counted};
        case Sleeve: {
            auto const* const sleeve = master.SleeveMgr.Get(reward.UserGoodsId);
            return {Text(sleeve && sleeve->IsPremiumSleeve ? "Common_0160" : "Common_0203"), nameIn(master.SleeveMgr)};
        }
        case Emblem:
            return {Text("Common_0145"), nameIn(master.EmblemMgr)};
        case Degree:
            return {Text("Common_0144"), nameIn(master.DegreeMgr)};
        case Skin: {
            auto const* const skin = master.GetCharaPrmBySkinId(int(reward.UserGoodsId));
            return {Text("Common_0143"), skin ? skin->chara_name : ""};
        }
        case Item: {
            auto const* const item = quivel::Item::GetItemData(reward.Type, reward.UserGoodsId);
            return {name, GroupedNumber(reward.Num) + (item && item->unit ? *item->unit : Text("Common_0117"))};
        }
        case RedEther:
        case Crystal:
            return {name, GroupedNumber(reward.Num) + Text("Common_0116")};
        case Rupy:
            return {name, GroupedNumber(reward.Num) + Text("Common_0120")};
        case SpotCardPoint:
            return {name, GroupedNumber(reward.Num) + Text("Common_0162")};
        default:
            return name.empty() ? RewardNames() : RewardNames{name, GroupedNumber(reward.Num)};
    }
}
float SupplyLabelPlateListUI::SetSupplyList(const std::vector<ShopCommonRewardInfo>& rewards) {
    for (auto const& old : std::exchange(shown_, {})) old->Destroy();
    for (auto const& reward : rewards) {
        auto const names = GetRewardNames(reward);
        auto& object = engine::AddChild(lines->gameObject(), *line);
        object.SetActive(true);
        ShowTexts(object, {names.type, reward.IsAlreadyGet ? Text("Shop_0237") : names.detail});
        shown_.emplace_back(object);
    }
    lines->Reposition();
    return rewards.empty() ? 0 : lines->cellHeight * float(rewards.size()) + SUPPLY_LIST_LASTLINE_MARGIN;
}
void SupplyLabelPlateListUI::Fields(engine::Binder& b) { b("lines", lines), b.Template("line", line); }

// ---- names
std::string WithoutLineBreaks(std::string text) {
    std::erase(text, '\n');
    return text;
}
std::string TrimProductName(std::string text, std::size_t maxLength) {
    if (!maxLength) maxLength = Global::IsAlphabetLanguage() ? 35 : 18;
    text = WithoutLineBreaks(std::move(text));
    if (engine::Utf16Length(text) <= maxLength) return text;
    return std::string(engine::Utf16Substring(text, 0, maxLength - 1)) + "…";
}
}  // namespace quivel
