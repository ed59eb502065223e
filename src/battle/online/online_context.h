// Changes the rules of a battle for online play. Base is the normal context of the screen or console. Set `online`
// before the battle's first step.
#pragma once
#include <algorithm>
#include <memory>
#include <optional>

#include "battle/flow/battle_flow.h"
#include "battle/online/online_battle.h"
#include "battle/online/questions/network_execution.h"
#include "battle/online/questions/skill_wording.h"
#include "battle/online/records/record_makers.h"
#include "battle/rule_types.h"

namespace battle {
template <class Base>
class OnlineContext : public Base {
public:
    using Base::Base;
    std::unique_ptr<OnlineBattle> online;

    ExecutionInfoCreatorBase& Execution() override { return online ? online->Execution : Base::Execution(); }
    bool IsUseUnapprovedList(bool isPlayer) const override { return !isPlayer; }
    std::vector<int> UnapprovedCards() const override { return online->Execution.UnapprovedCards(); }
    bool HasLeftDeck(const BattleCardBase& card, bool isForOneCopy, bool isByDraw) const override {
        return online->Execution.HasLeftDeck(card, isForOneCopy, isByDraw);
    }
    std::vector<int> SelectSkillIndexList(const BattleCardBase& card) const override {
        return card.IsPlayer() ? std::vector<int>() : online->SelectSkillsOf(card);
    }
    void AddRegisterSelectTypeSkillIndexList(int skillIndex) override {
        online->SelectTypeSkills.push_back(skillIndex);
    }
    // This client can't check targets in the opponent's hand, so the message says how many there are.
    std::optional<int> ReportedTargetCount(const SkillBase& skill) const override {
        if (skill.OwnerCard->IsPlayer() || Base::IsAdmin() || !IsValidateCard(skill)) return {};
        return int(std::ranges::count(online->Received().validateSkillIndexList,
                                      NetworkExecutionInfoCreator::GetSkillIndex(skill)));
    }
    // The message may already have revealed this card.
    BattleCardBase& CreateBattleCardWithGameObject(Battle& battle, const CardCreateInfo& asked,
                                                   const IndexInfo& index) override {
        auto info = asked;
        int const next = battle.GetBattlePlayer(info.IsPlayer).cardTotalNum;
        if (index.AddIndex == -1)
            if (auto const known = online->Execution.GetAndRemoveNotReplaceCard(next, info.IsPlayer)) {
                info.Id = known->CardId;
                info.Cost = known->playCardCost;
            }
        auto& card = Base::CreateBattleCardWithGameObject(battle, info, index);
        if (!card.IsNull()) RecordToken(*online, card, info, index);
        return card;
    }
    // A transformed card in the opponent's hand stays hidden.
    BattleCardBase& MetamorphoseCard(Battle& battle, int cardId, bool isPlayer, int index, SkillBase* skill) override {
        auto const* const hidden = isPlayer || Base::IsAdmin() ? nullptr : battle.BattleEnemy->HandCardList.Find(index);
        return Base::MetamorphoseCard(battle, hidden ? hidden->BaseCardId() : cardId, isPlayer, index, skill);
    }

    // The server decides the result. It is shown when the game server knows it (IOnlineTable::PlayFinish).
    Vfx JudgeBattleResult(Battle&) override {
        online->Judge.JudgeBattleResult();
        return {};
    }
    Vfx PlaySpecialWin(BattlePlayerBase& winner) override {
        online->Judge.PlaySpecialWin(winner);
        RecordSpecialWin(*online, winner);
        return FallBySpecialWin(winner);
    }
    Vfx OnShortageDeck(BattlePlayerBase& side) override {
        if (side.IsShortageDeckWin()) online->Judge.PlaySpecialWin(side);
        return Base::OnShortageDeck(side);
    }
    void InitiateGameEndSequence(Battle& battle, bool hasWon) override {
        if (online->Judge.IsJudgeResultReceive()) Base::InitiateGameEndSequence(battle, hasWon);
    }
};
}  // namespace battle
