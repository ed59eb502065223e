// The log of one battle: every step of it becomes a block of lines, written as the rules tell of it. The card that acts
// heads the lines of what it does. What the player cannot know is never named: hidden cards become a line on a leader.
// Entries by what they tell: log_cards.cpp (draws, moves, forms), log_values.cpp (attack, life, damage, deaths),
// log_states.cpp (abilities, counters, costs).
#pragma once
#include <deque>
#include <optional>

#include "battle/log/card_record.h"
#include "battle/log/log_texts.h"
#include "battle/memory/event.h"

namespace battle {
struct IBattleContext;

struct BattleLogItemSet {  // a step of the battle
    int Number;            // counts on, also when old ones are gone
    std::vector<LogLine> Lines;
};

class BattleLogManager final : public IBattleLog {
public:
    static constexpr int BATTLELOG_BLOCK_MAX = 30;
    // A watcher with administrator's rights sees all cards.
    explicit BattleLogManager(BattleLogUtility::Text text, bool isAdminWatch = false, bool isWatching = false)
        : Texts(std::move(text), isWatching), isAdminWatch_(isAdminWatch) {}
    void Follow(IBattleContext&);  // plays, evolutions, fusions, attacks and the first exchange: once

    const std::deque<BattleLogItemSet>& Blocks() const { return blocks_; }  // oldest first, thirty at most
    LoggedCards& List(BattleLogList list, bool isPlayer) { return lists_[int(list)][isPlayer]; }
    FusionRecord& Fusions(bool isPlayer) { return fusions_[isPlayer]; }
    void AddBlock(std::vector<LogLine>);  // as it was recorded
    void ClearBlocks();
    void Clear();
    void ClearDestroyedCardList(bool isPlayer);
    void ClearPlayedCardList(bool isPlayer);
    Event<void(const BattleLogItemSet&)> OnBlock;  // it is complete
    std::function<void()> OnChange;                // a block has been added, or a list has changed
    // For who sees both hands: what a card shows him that the rules may not know. None: only its back.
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
    void AddNecromanceIcon(const Skill&) override;

private:
    struct Target {  // of a skill's line on a card
        bool isMinus = false;
        std::string text = {};  // empty: the card's name
        std::string value = {};
        int number = 0;  // the value, where more may be added
        int count = 1;
        CardTextureOption picture = CardTextureOption::Null;
        bool isCalled = true;  // false: the line belongs to no skill
    };
    // ---- lines (battle_log_manager.cpp)
    LogLine LineOn(const Card*, CardTextureOption = CardTextureOption::Null) const;
    LogLine* Append(LogLine, bool isOwner = false);  // none: it would only repeat the one before it
    void ShowFace(LogLine&) const;
    LogLine* Add(const Card&, LogType, const Skill*, const Target&);
    LogLine* Add(const Card& card, LogType type, const Skill& skill, const Target& how) {
        return Add(card, type, how.isCalled ? &skill : nullptr, how);
    }
    LogLine* Add(const Card& card, LogType type, const Skill& skill) { return Add(card, type, &skill, {}); }
    void AddDeath(const CardList&);
    void AddUnseenDraw(const Card& leader, int count, bool isOverDraw);    // how many, not which
    void AddOnAll(const CardList&, LogType, const Skill&, const Target&);  // with the skill's header, if there are any
    void AddCount(int change, LogType, const Card&, const Skill&, const char* zeroSign = nullptr);  // joined to others
    void CloseBlock();
    bool IsHidden(const Card&) const;
    // For what reaches cards in the opponent's hand: one line on his leader stands for them. True: it has been seen to.
    bool AddForOpponentHand(LogType, const Skill&, const Target&);
    CardList Known(const CardList&, bool isShown = false) const;

    // ---- what a skill acts under
    static LogType GetTimingLogType(const Skill&);
    static bool IsSameSkillTiming(LogType, LogType, bool isSpell);
    bool CheckLastAddedSkillOwner(const Card&, LogType timing) const;
    void AddLogSkillTiming(const Skill&, CardTextureOption = CardTextureOption::Null);
    void UpdateSkillTiming(const Card&, LogType oldType, LogType newType);

    // ---- earlier lines of the same group, to which more can be added
    LogLine* GetSameTypeLogItem(const Card&, LogType);
    bool UpdateSummonCount(const Card&, int count, const Skill*, bool isPlayerSide);
    bool UpdateDamageAmount(const Card&, int amount, const Skill*, LogType);
    void AddSummons(const CardList&, const Skill*);

    struct Fighter {  // as it was before the fight
        LogLine Line;
        int Life;
        bool IsDead;
    };
    Fighter FighterOf(const Card&) const;
    LogLine FightLine(const Fighter&, const Card& after, bool isCounter, bool showsDamage) const;

    std::vector<LogLine> pending_;  // of the step that goes on
    std::deque<BattleLogItemSet> blocks_;
    std::optional<std::pair<Fighter, Fighter>> warBefore_;
    LoggedCards lists_[2][2];
    FusionRecord fusions_[2];
    int nextNumber_ = 0;
    bool isAdminWatch_;
};
}  // namespace battle
