#include "masterdata/user_goods.h"

#include <algorithm>

#include "framework/util/system_text.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/master.h"

namespace quivel {
namespace {
using Type = UserGoods::Type;

std::string NameFor(std::string_view key) { return std::string(SystemText::Current().Get(key)); }
std::string With(std::string_view name, std::string_view suffixKey) {
    return std::string(name) + " " + NameFor(suffixKey);
}

std::string CardName(std::int64_t id, std::string_view suffixKey, bool isOnlyPremium) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    auto* const card = master ? master->GetCardParameterFromId(static_cast<int>(id)) : nullptr;
    if (!card || CardMaster::IsClass(card->CardId)) return {};
    return isOnlyPremium && !card->IsFoil ? std::string(card->CardName()) : With(card->CardName(), suffixKey);
}
}  // namespace

std::string UserGoods::getUserGoodsName(Type type, std::int64_t id) {
    auto const master = Master::Current();
    switch (type) {
        case Type::RedEther:
            return NameFor("Common_0205");
        case Type::Crystal:
            return NameFor("Common_0201");
        case Type::Rupy:
            return NameFor("Common_0115");
        case Type::SpotCardPoint:
            return NameFor("Common_0161");
        case Type::Card:
            return CardName(id, "Mail_0054", true);
        case Type::SpotCard:
        case Type::SpotCardOnlyLatestCardPack:
            return CardName(id, "Mail_0062", false);
        case Type::Item: {
            auto* const item = Item::GetItemData(Item::goodsType, id);
            return item ? item->name : "";
        }
        case Type::Sleeve: {
            auto* const sleeve = master->SleeveMgr.IsContainsInMaster(id) ? master->SleeveMgr.Get(id) : nullptr;
            return sleeve ? With(sleeve->Name, sleeve->IsPremiumSleeve ? "Mail_0061" : "Mail_0055")
                          : NameFor("Common_0203");
        }
        case Type::Emblem: {
            auto* const emblem = master->EmblemMgr.IsContainsInMaster(id) ? master->EmblemMgr.Get(id) : nullptr;
            return emblem ? With(emblem->Name, "Mail_0057") : NameFor("Mail_0036");
        }
        case Type::Degree: {
            auto* const degree = master->DegreeMgr.IsContainsInMaster(id) ? master->DegreeMgr.Get(id) : nullptr;
            return degree ? With(degree->Name, "Mail_0056") : NameFor("Mail_0039");
        }
        case Type::Skin: {
            auto* const skin = std::as_const(*master).GetCharaPrmBySkinId(static_cast<int>(id));
            return skin ? With(skin->chara_name, "Mail_0058") : "";
        }
        case Type::MyPageBG: {
            auto* const background = master->MyPageCustomBGMaster.Find(std::to_string(id));
            return background ? std::string(background->Name()) : "";
        }
        default:
            return {};
    }
}

std::string UserGoods::GetUserGoodsImageName(Type type, std::int64_t id) {
    switch (type) {
        case Type::RedEther:
            return "thumbnail_liquid";
        case Type::Crystal:
            return "thumbnail_crystal";
        case Type::Item: {
            auto* const item = Item::GetItemData(Item::goodsType, id);
            return item ? item->thumbnail : "";
        }
        case Type::Card:
        case Type::Sleeve:
        case Type::SpotCard:
        case Type::SpotCardOnlyLatestCardPack:
            return "thumbnail_card";
        case Type::Emblem:
            return "thumbnail_emblem";
        case Type::Degree:
            return "thumbnail_title";
        case Type::Rupy:
            return "thumbnail_rupy";
        case Type::Skin:
            return "thumbnail_leader";
        case Type::SpotCardPoint:
            return "thumbnail_spotpoint";
        case Type::MyPageBG:
            return "thumbnail_mypage_custom_bg";
        default:
            return {};
    }
}

std::string UserGoods::GetUserGoodsIndividualImageName() const {
    switch (GoodsType) {
        case Type::Sleeve:
            return "thumbnail_sleeve_" + std::to_string(Id);
        case Type::Emblem:
            return "thumbnail_emblem_" + std::to_string(Id);
        case Type::Skin:
            return "thumbnail_leader_" + std::to_string(Id);
        default:
            return Thumbnail();
    }
}
}  // namespace quivel
