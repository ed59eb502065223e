// What a battle needs from outside: screen, log, network, decisions of others. All data is in Battle. By default nobody
// watches the battle, and the rules decide everything.
#pragma once
#include <optional>

#include "battle/memory/card_list.h"
#include "battle/model/battle_events.h"
#include "battle/model/vfx_creators.h"
#include "framework/data/text_values.h"

namespace battle {
// A zone, as online messages and replays number it.
enum class NetworkCardPlaceState : std::int16_t {
    Deck = 0,
    Hand = 10,
    Field = 20,
    Cemetery = 30,
    Banish = 40,
    None = 50,
    FusionIngredient = 60,
    Riding = 70,
    Reservation = 80,
    Unite = 90,
    BlackHole = 999
};
struct CardCreateInfo {
    int Id;
    bool IsPlayer;
    NetworkCardPlaceState PlaceStatus = NetworkCardPlaceState::None;
    bool IsChoice = false, IsReferenceOpponenCard = false;
    SkillBase* Skill = nullptr;
    int Cost = -1;
};
struct IndexInfo {
    int AddIndex = -1, TargetIndex = -1;  // -1: the side's next number
    bool IsSkillCopy = false;
    int CopySkillSelectIndex = -1;
};
enum class FINISH_TYPE : std::uint8_t { NORMAL, RETIRE, SPECIAL_WIN };

struct FixedTargets {
    CardList Cards;
    std::vector<std::pair<int, BattleCardBase*>> Immune;  // immune targets, with their positions in the list
    Vfx Shown;
};
// ---- decides whether a skill runs and on which cards: by the rules, a message from the opponent's client, or a replay
// (skill/run/execution_info.cpp)
struct ExecutionInfoCreatorBase {
    virtual ~ExecutionInfoCreatorBase() = default;
    virtual bool IsSkipTargetAiSelect(const SkillBase&) const;
    virtual bool CheckCondition(SkillBase&, const Happened&, bool isPrePlay, const ConditionLeaveOut&);
    // Does the condition hold by this client's own data? Only online battles need this, for what they send.
    virtual bool CheckScanCondition(SkillBase&, const Happened&, bool /*isPrePlay*/) { return false; }
    virtual CardList CalcApplyTargets(SkillBase&, const Happened&, bool isCheckInHand);
    virtual FixedTargets FixedSkillApplyTarget(SkillBase&, const Happened&);
    virtual CardList GetSelectableCards(SkillBase&, const Happened&, bool isSkipForceSelect,
                                        const CardList& selectedCards);
    // The result if hidden cards keep this client from computing it. Empty: it can.
    virtual std::optional<bool> CheckPreprocessCondition(SkillBase&, const PreprocessDeclaration&,
                                                         bool /*PreexecutionCheck*/) {
        return {};
    }
    // For skills of the opponent: has this card left the deck on their client? Which card id does a new hidden card get
    // here?
    virtual bool HasLeftDeck(const SkillBase&, const BattleCardBase&) const { return false; }
    virtual int RevealedCardId(const BattlePlayerBase&, int cardId) const { return cardId; }
    virtual bool IsReportedAsInvoked(const SkillBase&) const {
        return false;
    }  // their client says that a skill invoked it
    // The cards into which a skill transforms its targets. Empty: the rules decide.
    virtual std::optional<std::vector<int>> MetamorphoseIdList(const SkillBase&) const { return {}; }
    virtual void AddPublishedSkillList(SkillBase&) {}  // the skill got the number by which clients identify it
    virtual void RecordLethal(SkillBase&) {}           // a leader died while the skill ran

protected:
    static FixedTargets NotIndependentCardFiltering(SkillBase&, const CardList&);  // also leaves out dead cards
};

struct SideLogInfo {
    const SkillBase* Skill = nullptr;  // null: the whole card
    bool IsSelect = false;             // the player chose it
};
// The numbers in a card's texts when the battle was recorded.
struct ReplaySkillDescriptions {
    std::vector<int> ValueList, EvoValueList, BuffDetailValueList, BuffDetailEvoValueList;
};

inline constexpr int DECK_RAN_SHORT = -99;  // replaces a card number when the deck was empty

// ---- screen, log and questions. The defaults do nothing (battle_context.cpp).
struct IBattleContext {
    virtual ~IBattleContext() = default;
    BattleEvents events;

    virtual ICardVfxCreator& VfxCreator(const BattleCardBase&);
    virtual IBattleCardView& View(const BattleCardBase&);
    static IBattleCardView& NoView();
    bool IsSeen(const BattleCardBase& card) { return &View(card) != &NoView(); }
    virtual IBattlePlayerVfxCreator& VfxCreator(const BattlePlayerBase&);
    virtual IBattleLog& Log();
    static IBattleLog& NoLog();
    virtual ExecutionInfoCreatorBase& Execution();
    // What the card panel shows now: some card texts depend on it.
    virtual bool IsShowBuffDetail(const BattleCardBase&) const { return false; }
    virtual bool IsShowBuffDetail(const BattlePlayerBase&) const { return false; }
    virtual bool IsShowFusionInfo(const BattleCardBase&) const { return false; }
    const SideLogInfo* SideLogSkill = nullptr;  // set while a line for the side log is written
    virtual const ReplaySkillDescriptions* RecordedDescriptions(const BattleCardBase&) const { return nullptr; }
    bool IsEvolutionSkillSelect = false;                      // while the player chooses targets for an evolution
    virtual bool IsShowBattleEffect() const { return true; }  // false: the player wants fewer effects
    virtual bool IsAdmin() const { return false; }            // the account may see all hands
    virtual bool IsAdminWatch() const { return false; }       // a spectator who sees both hands
    // Not a rule: the local player can't play cards while the screen is busy.
    virtual bool CheckMovable(const BattleCardBase&, bool /*isOnDraw*/, bool /*isSkipSelecting*/,
                              bool /*isRecording*/) const {
        return true;
    }
    virtual int GetOverriddenCardId(int cardId) const { return cardId; }  // a story may show one card as another
    // The skills for which the opponent chose targets, from their message; and those to name in our own message.
    virtual std::vector<int> SelectSkillIndexList(const BattleCardBase&) const { return {}; }
    virtual void AddRegisterSelectTypeSkillIndexList(int /*skillIndex*/) {}
    virtual std::optional<int> ReportedTargetCount(const SkillBase&) const { return {}; }  // empty: the rules decide
    virtual void PlayNow(Vfx) {}    // plays it at once, outside the effect queue
    virtual void ClearSideLog() {}  // called when a played card takes another form
    virtual void LockCards() {}     // no card can be touched from now on
    virtual std::string FillText(std::string_view text, quivel::TextValues values) const;  // in the player's language
    virtual Vfx Wait(float /*seconds*/) { return {}; }
    virtual void Trace(std::string_view) {}  // logs faults and notes
    virtual void TraceRandom(std::string_view /*kind*/, int /*count*/) {
    }  // logs a random choice that both clients make

    // ---- rules that some kinds of battle change (flow/context_rules.cpp). The default is the normal rule, and
    // overrides usually call it.
    virtual BattleCardBase& CreateBattleCardWithGameObject(Battle&, const CardCreateInfo&, const IndexInfo& = {});
    virtual BattleCardBase& MetamorphoseCard(Battle&, int cardId, bool isPlayer, int addIndex, SkillBase*);
    virtual BattleCardBase& CreateTransformCard(BattleCardBase& originalCard, int tokenId, bool isPlayer);
    virtual Vfx OnShortageDeck(BattlePlayerBase&);
    virtual Vfx JudgeBattleResult(Battle&);
    virtual Vfx PlaySpecialWin(BattlePlayerBase& winner);
    virtual void InitiateGameEndSequence(Battle&, bool /*hasWon*/) {}
    virtual bool IsBattleEnd(const Battle&) const;
    // A server may decide which cards act from the deck, and in which order. HasLeftDeck: did this card act,
    // according to the server? That is another question than ExecutionInfoCreatorBase::HasLeftDeck.
    virtual bool IsUseUnapprovedList(bool /*isPlayer*/) const { return false; }
    virtual std::vector<int> UnapprovedCards() const { return {}; }  // card numbers in order, or DECK_RAN_SHORT
    virtual bool HasLeftDeck(const BattleCardBase&, bool /*isForOneCopy*/, bool /*isByDraw*/) const { return true; }
    virtual int EngineRandom(int /*below*/) { return 0; }  // only for effects and sounds; clients may differ
};
}  // namespace battle
