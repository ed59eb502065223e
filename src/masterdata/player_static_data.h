// The player's own data, for screens to read and change, and three of the player's pictures that many screens show.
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

// What these pictures need from the assets.
struct IPlayerPictures {
    enum class Kind { Emblem, RankIcon, Country };
    virtual ~IPlayerPictures() = default;
    // size: 0 small, 1 large. isFetch: returns the path inside the bundle, otherwise the bundle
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
    static inline TimeData UserTime;  // by the server's clock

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

    // num: the new total, not the difference.
    static void UpdateHaveUserGoodsNum(UserGoods::Type, std::int64_t id, int num);
    // reads [{"reward_type", "reward_id", "reward_num"}]
    static void UpdateHaveUserGoodsNumByJsonData(std::string_view json);
    static int GetHaveUserGoods(UserGoods::Type, std::int64_t id);
    // Raised after each of these changes. Listeners update the counts of cards, which are stored elsewhere, and
    // screens.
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
    static int UserBattlePointEachRank(Format);  // points since the rank began
    static int UserNextRankExp(Format);          // points to the next rank
    static bool IsMaxRank(Format);
    static const std::vector<RankInfo>& Ranks(Format);       // the format's rank table, lowest rank first
    static const RankInfo* GetRankInfo(Format, int rankId);  // none for an unknown rank
    static quivel::UserRank& RankRecord(Format);  // includes the promotion match; throws for a format without ranks
    static bool UserPromotionIsWin(Format, int matchNum);

    // One of the player's pictures, in two sizes. Requests during loading are answered when everything has loaded.
    class UserTex {
    public:
        using Show = std::function<void(engine::Ref<engine::Texture>)>;  // gets none if nothing could be loaded
        explicit UserTex(IPlayerPictures::Kind type) : type_(type) {}
        void LoadTexture();
        void ReLoadTexture(std::string_view oldId, std::string_view newId);
        void AttachTexture(Show, int size);
        quivel::Format Format = quivel::Format::Rotation;  // the icon shows the rank of this format
        bool IsHighRank = false;                           // or the highest rank of all formats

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
    static void Clear();  // replaces the pictures by empty ones
};

// The progress of a leader class to its next level.
struct CharacterExps {
    static CharacterExps GetClassCharacterExps(int level, int totalExp);
    int ClassLv = 0, ExpInCurrentLv = 0, MaxExpInCurrentLv = 0, ExpRequiredInLvUp = 0;
    float ExpRatioInCurrentLv = 0;
};
}  // namespace quivel
