// The log of one battle. Each step of the battle becomes a block of lines, headed by the card that acts. The log never
// names hidden cards: it has a line about their leader instead. The functions are in log_cards.cpp (draws, moves,
// forms), log_values.cpp (attack, life, damage, deaths) and log_states.cpp (abilities, counters, costs).
#pragma once
#include <deque>
#include <optional>

#include "battle/log/card_record.h"
#include "battle/log/log_texts.h"
#include "battle/memory/event.h"

namespace battle {
struct IBattleContext;

struct BattleLogItemSet {  // one step of the battle
    int Number;            // continues when old blocks are removed
    std::vector<LogLine> Lines;
};

class BattleLogManager final : public IBattleLog {
public:
    static constexpr int BATTLELOG_BLOCK_MAX = 30;
    // isAdminWatch: for spectators who see all cards.
    explicit BattleLogManager(BattleLogUtility::Text text, bool isAdminWatch = false, bool isWatching = false)
        : Texts(std::move(text), isWatching), isAdminWatch_(isAdminWatch) {}
    void Follow(IBattleContext&);  // subscribes to plays, evolutions, attacks and so on; call it once

    const std::deque<BattleLogItemSet>& Blocks() const { return blocks_; }  // oldest first, at most thirty
    LoggedCards& List(BattleLogList list, bool isPlayer) { return lists_[int(list)][isPlayer]; }
    FusionRecord& Fusions(bool isPlayer) { return fusions_[isPlayer]; }
    void AddBlock(std::vector<LogLine>);  // for replays
    void ClearBlocks();
    void Clear();
    void ClearDestroyedCardList(bool isPlayer);
    void ClearPlayedCardList(bool isPlayer);
    Event<void(const BattleLogItemSet&)> OnBlock;  // a block is complete
    std::function<void()> OnChange;                // a block or a list has changed
    // For spectators who see both hands: the card's real identity, which the rules may not know. Null: only its back is
    // visible.
    std::function<const quivel::CardParameter*(const Card&)> FaceOf;

    BattleLogUtility Texts;

    // ---- turns, plays and fights (battle_log_manager.cpp)
    void AddLogTurn(const BattlePlayerBase&) override;
    void BeginLogBlockTurnChangeReactive() override {}
    void EndLogBlockTurnChangeReactive() override { CloseBlock(); }
    void AddLogOverDraw(const CardList&) override;
    void AddLogPlay(const Card&) override;
    void AddLogEnhance(const Card&) override;
    void AddLogDestFollower(const Card&) override;
    void AddLogWar(const Card&, const Card&) override;
    void AddLogHeal(const Card&, int) override;
    void AddLogRevival(const Card&, int, const CardList&, const CardList&) override;
    void AddFusionIngredients(const Card&) override;
    void UpdateFusionedCardSkillDrewCard(const Card&) override;
    void AddLogMulliganChanged(const BattlePlayerBase&, int changedNum);

    // ---- cards (log_cards.cpp)
    void InsertExclusionTargetListLog(const Skill&, const CardList&) override;
    void AddLogSkillDrawCard(const CardList&, const Skill&, bool isOpen, bool isOverDraw) override;
    void AddLogSkillDrawToken(const CardList&, const Skill&, bool isOpen, bool isOverDraw) override;
    void AddLogSkillReturnCard(const CardList&, const Skill&) override;
    void AddLogSkillDiscard(const CardList&, const Skill&) override;
    void AddLogSkillBanishHand(const CardList&, const Skill&) override;
    void AddLogSkillBanishDeck(const CardList&, const Skill&, bool isOpen) override;
    void AddLogSkillClearDestroyedCardList(const Skill&, const BattlePlayerBase&) override;
    void AddLogSkillChangeDeck(const Card&, const Skill&) override;
    void AddLogSkillAddDeck(const CardList&, const Skill&) override;
    void AddLogSkillSummon(const CardList&, const Skill&) override;
    void AddLogOpenCard(const Card&) override;
    void AddLogSkillGetOn(const Card&, const CardList&) override;
    void AddLogSkillGetOff(const Skill&, const CardList&) override;
    void AddLogSkillEvolution(const CardList&, const Skill&) override;
    void AddLogSkillMetamorphose(const std::vector<std::pair<Card*, Card*>>&, const Skill&) override;
    void AddLogSkillUnite(const CardList&, const CardList&, const Skill&) override;

    // ---- attack, life, damage and death (log_values.cpp)
    void AddLogSkillBuffSet(const CardList&, int, int, const Skill&, const std::vector<int>&,
                            const std::vector<int>&) override;
    void AddLogSkillBuffAdd(const CardList&, int, int, const Skill&) override;
    void AddLogSkillBuffMultiply(const CardList&, int, int, const Skill&) override;
    void AddLogSkillBuffSetMaxLife(const CardList&, int, const Skill&, const std::vector<int>&) override;
    void AddLogSkillBuffAddMaxLife(const CardList&, int, const Skill&) override;
    void AddLogSkillBuffInHandAdd(const CardList&, int, int, const Skill&) override;
    void AddLogSkillBuffInDeckAdd(const Card&, int, int, const Skill&) override;
    void AddLogSkillHeal(const CardList&, const std::vector<int>&, const Skill&) override;
    void AddLogSkillDamage(const Card&, const Card&, int lost, const Skill&) override;
    void AddLogSkillDeath(const CardList&, const Skill&) override;
    void AddLogDeath(const Card&) override;

    // ---- abilities, skills, counters and costs (log_states.cpp)
    void AddLogSkillGain(const CardList&, const Skill&, SkillGainType, int) override;
    void AddLogSkillCantAttack(const CardList&, const Skill&, CantAttackType) override;
    void AddTokenDrawModifier(const CardList&, const Skill&) override;
    void AddLogSkillAttachSkill(const Card&, const Skill&, const Skill&, bool) override;
    void AddLogSkillAttackCountRecovery(const CardList&, const Skill&) override;
    void AddLogSkillRandomArray(const CardList&, const std::vector<int>&, const Skill&) override;
    void AddLogSkillShortageDeckWin(const CardList&, const Skill&) override;
    void AddLogSkillForceBerserk(const Card&, const Skill&) override;
    void AddLogLose(const CardList&, const Skill&) override;
    void AddLogCopiedSkill(const Card&, const Skill&, bool) override;
    void AddLogSkillChangeCemetery(int, const Skill&) override;
    void AddLogSkillChangeChantCount(int, const Card&, const Skill&) override;
    void AddLogSkillChangePP(const Card&, int, bool, const Skill&) override;
    void AddLogSkillSetEP(int, const Card&, const Skill&) override;
    void AddLogSkillUsePp(const Skill&, const Card&, int) override;
    void AddLogGiveWhiteRitualStack(int, const Card&, const Skill&) override;
    void AddLogDepriveWhiteRitualStack(int, const Card&, const Skill&) override;
    void AddLogSkillChangePlayCount(const Card&, int, const Skill&) override;
    void AddLogSkillChangeClan(const CardList&, int, const Skill&) override;
    void AddLogSkillChangeTribe(const CardList&, const std::vector<int>&, const Skill&) override;
    void AddLogCostChange(const CardList&, const Skill&, int, bool, const std::vector<int>&) override;
    void AddNecromanceIcon(const Skill&) override;  // (battle_log_manager.cpp)

private:
    struct Target {  // one target of a skill
        bool isMinus = false;
        std::string text = {};  // empty: the card's name
        std::string value = {};
        int number = 0;  // the value as a number, to add more to it later
        int count = 1;
        CardTextureOption picture = CardTextureOption::Null;
        bool isCalled = true;  // false: the line doesn't belong to the skill
    };
    // ---- lines (battle_log_manager.cpp; AddDeath, AddUnseenDraw and AddCount are with the functions that use them)
    LogLine LineOn(const Card*, CardTextureOption = CardTextureOption::Null) const;
    LogLine* Append(LogLine, bool isOwner = false);  // null if the line would repeat the previous one
    void ShowFace(LogLine&) const;
    LogLine* Add(const Card&, LogType, const Skill*, const Target&);
    LogLine* Add(const Card& card, LogType type, const Skill& skill, const Target& how) {
        return Add(card, type, how.isCalled ? &skill : nullptr, how);
    }
    LogLine* Add(const Card& card, LogType type, const Skill& skill) { return Add(card, type, &skill, {}); }
    void AddDeath(const CardList&);
    void AddUnseenDraw(const Card& leader, int count, bool isOverDraw);    // the number of cards, but not which
    void AddOnAll(const CardList&, LogType, const Skill&, const Target&);  // with the skill's header
    void AddCount(int change, LogType, const Card&, const Skill&, const char* zeroSign = nullptr);  // or adds to a line
    void CloseBlock();
    bool IsHidden(const Card&) const;
    // If a skill hits cards in the opponent's hand, logs one line about their leader instead. Returns false if it
    // doesn't.
    bool AddForOpponentHand(LogType, const Skill&, const Target&);
    CardList Known(const CardList&, bool isShown = false) const;

    // ---- the event that triggered a skill
    static LogType GetTimingLogType(const Skill&);
    static bool IsSameSkillTiming(LogType, LogType, bool isSpell);
    bool CheckLastAddedSkillOwner(const Card&, LogType timing) const;
    void AddLogSkillTiming(const Skill&, CardTextureOption = CardTextureOption::Null);
    void UpdateSkillTiming(const Card&, LogType oldType, LogType newType);

    // ---- earlier lines of the same group, to which values are added
    LogLine* GetSameTypeLogItem(const Card&, LogType);
    bool UpdateSummonCount(const Card&, int count, const Skill*, bool isPlayerSide);
    bool UpdateDamageAmount(const Card&, int amount, const Skill*, LogType);
    void AddSummons(const CardList&, const Skill*);

    struct Fighter {  // a card's state before the fight
        LogLine Line;
        int Life;
        bool IsDead;
    };
    Fighter FighterOf(const Card&) const;
    LogLine FightLine(const Fighter&, const Card& after, bool isCounter, bool showsDamage) const;

    std::vector<LogLine> pending_;  // lines of the current step
    std::deque<BattleLogItemSet> blocks_;
    std::optional<std::pair<Fighter, Fighter>> warBefore_;
    LoggedCards lists_[2][2];
    FusionRecord fusions_[2];
    int nextNumber_ = 0;
    bool isAdminWatch_;
};
}  // namespace battle
