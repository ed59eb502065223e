// Gatherings: players meet at a set time and play by the rules that the owner has set. This file has the data of a
// gathering and the decks that are registered for it.
#pragma once
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "game/decks/deck_data.h"
#include "game/player/battle_parameter.h"
#include "net/requests/account/user_info_base.h"

namespace quivel {
struct GatheringUserInfo : UserInfoBase {
    using UserInfoBase::UserInfoBase;
    GatheringUserInfo() = default;
    GatheringUserInfo(const UserInfoBase& user) : UserInfoBase(user) {}
    bool IsOwner = false;
};

struct GatheringRule {
    enum class eType { FREE_BATTLE = 1, TOURNAMENT };
    enum class eTournamentType { NONE, SINGLE_ELIMINATION, DOUBLE_ELIMINATION };
    enum class eWatchSetting { OWNER_ONLY = 1, ALL_MEMBER, NONE };
    enum class eRole { NONE, OWNER, GUEST };
    static constexpr int ID_NUMBER_OF_DIGIT = 6, DEFAULT_MAX_MEMBER = 2, DEFAULT_BATTLE_HOUR = 1;

    GatheringRule() = default;
    GatheringRule(const engine::Json& gathering, const engine::Json& config);

    eType Type = eType::FREE_BATTLE;
    eTournamentType TournamentType = eTournamentType::NONE;
    bool IsReset = false;  // in a double elimination final, a player who has lost before must win twice
    int MaxMember = DEFAULT_MAX_MEMBER;
    BattleParameter BattleParameterInstance;
    int BattleTimeHour = DEFAULT_BATTLE_HOUR;  // only for free battles
    DateTime BattleStartUtcTime{};
    // whether the owner plays, too; whether only registered decks are allowed
    bool IsOwnerEntryBattle = true, IsEntryDeckOnly = false;
    eWatchSetting WatchSetting = eWatchSetting::OWNER_ONLY;

    bool IsTournament() const { return Type == eType::TOURNAMENT; }
    int DeckCount() const;  // number of decks that each player registers

    // Remembers the owner's last settings. A format that isn't offered any more becomes Rotation.
    void SaveToPlayerPrefs() const;
    void LoadFromPlayerPrefs();
};

// The formats that gatherings can use now.
struct GatheringFormat {
    Format format;
    int maintenance;      // code in Data::IsMaintenance; 0: never closed
    bool (*isOffered)();  // none: always offered
    static std::span<const GatheringFormat> All();
    static std::vector<GatheringFormat> Offered();
    bool IsClosed() const;
};

struct GatheringInfo {
    enum class eState { NONE, BEFORE_BATTLE, ACTIVE_BATTLE, AFTER_BATTLE };
    GatheringInfo() = default;  // the player is in no gathering
    explicit GatheringInfo(const engine::Json& data);
    bool IsIn() const { return Role != GatheringRule::eRole::NONE; }

    GatheringRule Rule;
    eState State = eState::NONE;
    GatheringRule::eRole Role = GatheringRule::eRole::NONE;
    std::string Id;
    int CurrentMemberCount = 0;
    std::vector<GatheringUserInfo> MemberList;
    GatheringUserInfo OwnerInfo;
    std::string BattleStartTime, BattleStartTimeShort, FinishTime;  // texts for players; empty: unknown
    bool IsGatheringFinish = false;
    std::string Description;  // written by the owner

    bool IsOwner() const { return Role == GatheringRule::eRole::OWNER; }
    bool CanBattleJoin() const { return !IsOwner() || Rule.IsOwnerEntryBattle; }
};
using GatheringPtr = std::shared_ptr<const GatheringInfo>;

// Decks to register. They are numbered by position, and empty places have the type Invalid.
class GatheringEntrySetting {
public:
    GatheringEntrySetting() = default;
    explicit GatheringEntrySetting(const GatheringRule&);
    DeckPtr GetDeck(int deckId) const;  // none if there is no such deck
    void RemoveDeck(int deckId);
    void DeckOrderChange(std::span<const int> order);  // moves these to the front
    bool IsEntryDeckOk() const;                        // all decks are complete
    GatheringRule Rule;
    std::vector<DeckPtr> DeckList;
};
}  // namespace quivel
