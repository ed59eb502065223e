// The signed-in player's own values, as screens read and change them, and the three pictures that many of them show.
#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/event.h"
#include "engine/core/ref.h"
#include "framework/util/time_util.h"
#include "masterdata/cards/format.h"
#include "masterdata/user_goods.h"

namespace engine {
class Texture;
}

namespace quivel {
struct RankInfo;
struct UserRank;

// All that the player's pictures ask of the assets.
struct IPlayerPictures {
    enum class Kind { Emblem, RankIcon, Country };
    virtual ~IPlayerPictures() = default;
    // size: 0 small, 1 the larger one. isFetch: the path inside the bundle; else the bundle itself
    virtual std::string PathOf(Kind, int size, std::string_view name, bool isFetch) = 0;
    virtual void LoadAssetGroup(const std::vector<std::string>& paths, std::function<void()> loaded) = 0;
    virtual void RemoveAssetGroup(const std::vector<std::string>& paths) = 0;
    virtual engine::Ref<engine::Texture> LoadTexture(std::string_view path) = 0;  // none if it is missing
};

struct PlayerStaticData {
    enum class AgreementState { Agreed, NotAgree, Reset };
    enum class LootBoxType { GACHA, TWOPICK, SEALED, COLOSSEUM, COMPETITION, SPECIAL_CRYSTAL, MAX };
    enum class EmblemTexSize { S, M, MAX };
    enum class RankTexSize { S, L, MAX };
    enum class CountryTexSize { S, M, MAX };

    static inline bool IsOfficialUser = false, IsOfficialUserDisplay = false;
    static inline AgreementState tosAgreementState = AgreementState::NotAgree,
                                 privacyPolicyAgreementState = AgreementState::NotAgree,
                                 KorAuthorityAgreementState = AgreementState::NotAgree;
    static inline TimeData UserTime;  // the server's clock

    static int UserViewerID();
    static const std::string& UserName();
    static void SetUserName(std::string_view);
    static const std::string& UserBirthDay();
    static void SetUserBirthDay(std::string_view);
    static std::string UserRegionCode();
    static const std::string& UserCountryCode();
    static void SetUserCountryCode(std::string_view);
    static std::int64_t UserEmblemID();
    static void SetUserEmblemID(std::int64_t);
    static int UserDegreeID();
    static void SetUserDegreeID(int);

    static int UserCrystalCount();
    static int UserRupyCount();
    static int UserRedEtherCount();
    static int UserSpotCardPointCount();
    static int GetItemNum(int itemId);
    static void UpdateItemNum(int itemId, int num);
    static int UserOrbNum() { return GetItemNum(1000); }
    static int UserChallengeTicketNum() { return GetItemNum(1); }
    static int UserColosseumTicketNum() { return GetItemNum(2); }
    static bool IsLootBoxRegulation(LootBoxType);
    static bool IsPurchaseNotificationOfLootBox();

    // num: what the player holds now, no difference.
    static void UpdateHaveUserGoodsNum(UserGoods::Type, std::int64_t id, int num);
    static void UpdateHaveUserGoodsNumByJsonData(
        std::string_view json);  // [{"reward_type", "reward_id", "reward_num"}]
    static int GetHaveUserGoods(UserGoods::Type, std::int64_t id);
    // After each such change: card counts are kept by others, and screens show what they show.
    static engine::Event<void(UserGoods::Type, std::int64_t id, int num)>& OnGoodsChanged();

    static int UserRank(Format);
    static int UserBattlePoint(Format);
    static int UserMasterPoint(Format);
    static bool IsMasterRank(Format);
    static bool IsGrandMasterRank(Format);
    static Format HighRankFormat();
    static int UserRankHighAllFormat();
    static int UserBattlePointHighFormat();
    static int UserMasterPointHighAllFormat() { return UserMasterPoint(HighRankFormat()); }
    static int UserBattlePointEachRank(Format);  // within the rank
    static int UserNextRankExp(Format);          // still needed
    static bool IsMaxRank(Format);
    static const std::vector<RankInfo>& Ranks(Format);       // its rank table, the lowest one first
    static const RankInfo* GetRankInfo(Format, int rankId);  // its row there; none for an unknown one
    static quivel::UserRank& RankRecord(Format);  // with the promotion match; throws for a format without ranks
    static bool UserPromotionIsWin(Format, int matchNum);

    // Pictures of one kind in two sizes. Whoever asks while they load gets them when the last load has ended.
    class UserTex {
    public:
        using Show = std::function<void(engine::Ref<engine::Texture>)>;  // none where nothing could be loaded
        explicit UserTex(IPlayerPictures::Kind type) : type_(type) {}
        void LoadTexture();
        void ReLoadTexture(std::string_view oldId, std::string_view newId);
        void AttachTexture(Show, int size);
        quivel::Format Format = quivel::Format::Rotation;  // whose rank the icon shows
        bool IsHighRank = false;                           // the higher one of all formats instead

    private:
        std::string Name() const;
        void End(const std::vector<std::string>& paths);
        void UnloadTexture();
        IPlayerPictures::Kind type_;
        std::array<engine::Ref<engine::Texture>, 2> loaded_;
        std::array<std::vector<Show>, 2> waiting_;
        std::vector<std::string> unload_, rankIconPaths_;
        int loading_ = 0;
        std::shared_ptr<int> alive_ = std::make_shared<int>();
    };
    static void UsePictures(IPlayerPictures*);
    static UserTex& UserEmblemTexture();
    static UserTex& UserCountryTexture();
    static UserTex& UserRankTexture();
    static void Clear();  // new, empty pictures
};

// How far a leader class is on its way to the next level.
struct CharacterExps {
    static CharacterExps GetClassCharacterExps(int level, int totalExp);
    int ClassLv = 0, ExpInCurrentLv = 0, MaxExpInCurrentLv = 0, ExpRequiredInLvUp = 0;
    float ExpRatioInCurrentLv = 0;
};
}  // namespace quivel
