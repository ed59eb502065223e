// What a battle needs from outside. Everything that is data (sides, turn, generators, counters) stands in Battle
// itself. The defaults are a battle that nobody watches and that decides by the rules.
#pragma once
#include <optional>

#include "battle/memory/card_list.h"
#include "battle/model/battle_events.h"
#include "battle/model/vfx_creators.h"
#include "framework/data/text_values.h"

namespace battle {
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
    std::vector<std::pair<int, BattleCardBase*>> Immune;  // where they stood in the list
    Vfx Shown;
};
// ---- who decides whether a skill runs and on which cards: the rules, a peer or a recording
// (skill/run/execution_info.cpp)
struct ExecutionInfoCreatorBase {
    virtual ~ExecutionInfoCreatorBase() = default;
    virtual bool IsSkipTargetAiSelect(const SkillBase&) const;
    virtual bool CheckCondition(SkillBase&, const Happened&, bool isPrePlay, const ConditionLeaveOut&);
    virtual bool CheckScanCondition(SkillBase&, const Happened&, bool /*isPrePlay*/) { return false; }
    virtual CardList CalcApplyTargets(SkillBase&, const Happened&, bool isCheckInHand);
    virtual FixedTargets FixedSkillApplyTarget(SkillBase&, const Happened&);
    virtual CardList GetSelectableCards(SkillBase&, const Happened&, bool isSkipForceSelect,
                                        const CardList& selectedCards);
    // What a limit compares may be hidden from this client. None: it is worked out here.
    virtual std::optional<bool> CheckPreprocessCondition(SkillBase&, const PreprocessDeclaration&,
                                                         bool /*PreexecutionCheck*/) {
        return {};
    }
    // A card of a deck that has left it over there, with its values; the id that a hidden new card has there.
    virtual bool HasLeftDeck(const SkillBase&, const BattleCardBase&) const { return false; }
    virtual int RevealedCardId(const BattlePlayerBase&, int cardId) const { return cardId; }
    virtual bool IsToldAsInvoked(const SkillBase&) const { return false; }  // over there another skill has called it
    // Into which cards a skill turns its targets. None: it finds them here.
    virtual std::optional<std::vector<int>> MetamorphoseIdList(const SkillBase&) const { return {}; }
    virtual void AddPublishedSkillList(SkillBase&) {}  // it has got the number by which peers know it
    virtual void RecordLethal(SkillBase&) {}           // a leader has died while it ran

protected:
    static FixedTargets NotIndependentCardFiltering(SkillBase&, const CardList&);  // and the dead are left out
};

struct SideLogInfo {
    const SkillBase* Skill = nullptr;  // none: the whole card
    bool IsSelect = false;             // the player has chosen it
};
// The numbers in a card's texts as they were when the battle was recorded.
struct ReplaySkillDescriptions {
    std::vector<int> ValueList, EvoValueList, BuffDetailValueList, BuffDetailEvoValueList;
};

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
    // What the card panel and the side log show just now: some texts on cards ask for it.
    virtual bool IsShowBuffDetail(const BattleCardBase&) const { return false; }
    virtual bool IsShowBuffDetail(const BattlePlayerBase&) const { return false; }
    virtual bool IsShowFusionInfo(const BattleCardBase&) const { return false; }
    const SideLogInfo* SideLogSkill = nullptr;  // while its line for the side log is written
    virtual const ReplaySkillDescriptions* RecordedDescriptions(const BattleCardBase&) const { return nullptr; }
    bool IsEvolutionSkillSelect = false;                      // while the player chooses targets for an evolution
    virtual bool IsShowBattleEffect() const { return true; }  // false: the player wants fewer effects
    virtual bool IsAdmin() const { return false; }            // the account may see all hands
    virtual bool IsAdminWatch() const { return false; }       // the watcher sees both hands
    // Beside the rules: a player's hand cannot be played from while something else is going on before his eyes.
    virtual bool CheckMovable(const BattleCardBase&, bool /*isOnDraw*/, bool /*isSkipSelecting*/,
                              bool /*isRecording*/) const {
        return true;
    }
    virtual int GetOverriddenCardId(int cardId) const { return cardId; }  // a story may show another card for it
    // Which skills the other player has chosen targets for, as his message tells; and whom he is to be told of.
    virtual std::vector<int> SelectSkillIndexList(const BattleCardBase&) const { return {}; }
    virtual void AddRegisterSelectTypeSkillIndexList(int /*skillIndex*/) {}
    virtual std::optional<int> ToldTargetCount(const SkillBase&) const { return {}; }  // none: the rules say it
    virtual void PlayNow(Vfx) {}                                                       // beside the effect queue
    virtual void ClearSideLog() {}  // the local player's: a card has turned into another one
    virtual void LockCards() {}     // from here on no card can be touched
    virtual std::string FillText(std::string_view text, quivel::TextValues values) const;  // in the player's language
    virtual Vfx Wait(float /*seconds*/) { return {}; }
    virtual void Trace(std::string_view) {}  // faults, and what a reader of the log must know
    virtual void TraceRandom(std::string_view /*kind*/, int /*count*/) {}  // a draw that both clients share

    // What kinds of battle do differently, under its known name. The default is the rule; an override calls it as its
    // base (flow/context_rules.cpp).
    virtual BattleCardBase& CreateBattleCardWithGameObject(Battle&, const CardCreateInfo&, const IndexInfo& = {});
    virtual BattleCardBase& MetamorphoseCard(Battle&, int cardId, bool isPlayer, int addIndex, SkillBase*);
    virtual BattleCardBase& CreateTransformCard(BattleCardBase& originalCard, int tokenId, bool isPlayer);
    virtual Vfx OnShortageDeck(BattlePlayerBase&);
    virtual Vfx JudgeBattleResult(Battle&);
    virtual Vfx PlaySpecialWin(BattlePlayerBase& winner);
    virtual void InitiateGameEndSequence(Battle&, bool /*hasWon*/) {}
    virtual bool IsBattleEnd(const Battle&) const;
    // A server may decide which cards act from the deck, and in which order.
    virtual bool IsUseUnapprovedList(bool /*isPlayer*/) const { return false; }
    virtual std::vector<int> UnapprovedCards() const { return {}; }  // their numbers, in order
    virtual bool HasLeftDeck(const BattleCardBase&, bool /*isForOneCopy*/, bool /*isByDraw*/) const { return true; }
    virtual int EngineRandom(int /*below*/) { return 0; }  // for what is only seen or heard
};
}  // namespace battle
