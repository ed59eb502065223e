// Something that a player can own or receive, by type and id, with its name and thumbnail.
#pragma once
#include <cstdint>
#include <string>

namespace quivel {
class UserGoods {
public:
    // clang-format off
    enum class Type {  // numbered as on the server
        RedEther = 1, Crystal, Item = 4, Card, Sleeve, Emblem, Degree, Rupy, Skin, SpotCard, SpotCardPoint,
        SpotCardOnlyLatestCardPack, FreeGachaCount, MyPageBG
    };
    // clang-format on
    UserGoods(Type type, std::int64_t userGoodsId) : GoodsType(type), Id(userGoodsId) {}
    std::string Name() const { return getUserGoodsName(GoodsType, Id); }
    std::string Thumbnail() const { return GetUserGoodsImageName(GoodsType, Id); }
    std::string GetUserGoodsIndividualImageName() const;

    static std::string getUserGoodsName(Type, std::int64_t userGoodsId);  // empty if it has no name
    static std::string GetUserGoodsImageName(Type, std::int64_t userGoodsId);

    Type GoodsType;
    std::int64_t Id;
};
}  // namespace quivel
