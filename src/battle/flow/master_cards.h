// The cards of a card master, as battles ask for them. What a card declares is compiled when it is first made.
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
using CardPools = std::array<quivel::OrderedMap<int, std::vector<int>>, 2>;  // in the order of CardPool, by class
class MasterCards : public ICardSource {
public:
    // The words are those of the master's table of references to the skill before; none: "last_target".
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
    mutable std::mutex guard_;  // the opponent's program thinks on threads of its own
    mutable std::unordered_map<const CardParameter*, std::unique_ptr<CardSkillsBuildInfo>> skills_;
};
}  // namespace battle
