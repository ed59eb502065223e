// Gatherings: players who meet at a set time, by a rule that one of them has set. What a server tells of one, and which
// decks are entered for it.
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
    bool IsReset = false;  // the best one must be beaten twice by who has lost already
    int MaxMember = DEFAULT_MAX_MEMBER;
    BattleParameter BattleParameterInstance;
    int BattleTimeHour = DEFAULT_BATTLE_HOUR;  // of free battles
    DateTime BattleStartUtcTime{};
    bool IsOwnerEntryBattle = true, IsEntryDeckOnly = false;  // the owner plays, too; only with decks that were entered
    eWatchSetting WatchSetting = eWatchSetting::OWNER_ONLY;

    bool IsTournament() const { return TournamentType != eTournamentType::NONE; }
    int DeckCount() const;  // that each player enters

    // The owner's last choices. A format that isn't offered any more becomes Rotation.
    void SaveToPlayerPrefs() const;
    void LoadFromPlayerPrefs();
};

// Which formats gatherings may have now, and which of these are closed for a while.
struct GatheringFormat {
    Format format;
    int maintenance;      // 0: never
    bool (*isOffered)();  // none: always
    static std::span<const GatheringFormat> All();
    static std::vector<GatheringFormat> Offered();
    bool IsClosed() const;
};

struct GatheringInfo {
    enum class eState { NONE, BEFORE_BATTLE, ACTIVE_BATTLE, AFTER_BATTLE };
    GatheringInfo() = default;  // the player is in none
    explicit GatheringInfo(const engine::Json& data);
    bool IsIn() const { return Role != GatheringRule::eRole::NONE; }

    GatheringRule Rule;
    eState State = eState::NONE;
    GatheringRule::eRole Role = GatheringRule::eRole::NONE;
    std::string Id;
    int CurrentMemberCount = 0;
    std::vector<GatheringUserInfo> MemberList;
    GatheringUserInfo OwnerInfo;
    std::string BattleStartTime, BattleStartTimeShort, FinishTime;  // for players; "": nobody knows yet
    bool IsGatheringFinish = false;
    std::string Description;  // written by the owner

    bool IsOwner() const { return Role == GatheringRule::eRole::OWNER; }
    bool CanBattleJoin() const { return !IsOwner() || Rule.IsOwnerEntryBattle; }
};
using GatheringPtr = std::shared_ptr<const GatheringInfo>;

// The decks that somebody enters: numbered by their places, empty ones of no kind.
class GatheringEntrySetting {
public:
    GatheringEntrySetting() = default;
    explicit GatheringEntrySetting(const GatheringRule&);
    DeckPtr GetDeck(int deckId) const;  // none without it
    void RemoveDeck(int deckId);
    void DeckOrderChange(std::span<const int> order);  // those come first
    bool IsEntryDeckOk() const;                        // each of them is whole
    GatheringRule Rule;
    std::vector<DeckPtr> DeckList;
};
}  // namespace quivel
