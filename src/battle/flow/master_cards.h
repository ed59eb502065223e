// The card master as the source of a battle's cards. Compiles a card's texts when the card is first created.
#pragma once
#include <array>
#include <memory>
#include <mutex>
#include <unordered_map>

#include "battle/model/battle.h"
#include "battle/skill/text/skill_build_info.h"
#include "framework/data/ordered_map.h"
#include "masterdata/cards/card_master.h"

namespace battle {
using CardPools = std::array<quivel::OrderedMap<int, std::vector<int>>, 2>;  // by CardPool, then by class
class MasterCards : public ICardSource {
public:
    // words: what means "the previous skill's targets" in card texts; empty: only "last_target".
    explicit MasterCards(std::shared_ptr<const quivel::CardMaster> master, std::vector<std::string> words = {},
                         SkillTextLog log = {}, CardPools pools = CardPools())
        : master_(std::move(master)), words_(std::move(words)), log_(std::move(log)), pools_(std::move(pools)) {}
    const CardParameter* GetCardParameterFromId(int cardId) const override {
        return master_->CardExists(cardId) ? master_->GetCardParameterFromId(cardId) : nullptr;
    }
    const CardSkillsBuildInfo& SkillsOf(const CardParameter&) const override;
    bool IsWhenPlayEffectKeyword(std::string_view word) const override;
    std::span<const int> PoolOf(CardPool, int clan) const override;

private:
    std::shared_ptr<const quivel::CardMaster> master_;
    std::vector<std::string> words_;
    SkillTextLog log_;
    CardPools pools_;
    mutable std::mutex guard_;  // because the AI thinks on other threads
    mutable std::unordered_map<const CardParameter*, std::unique_ptr<CardSkillsBuildInfo>> skills_;
};
}  // namespace battle
