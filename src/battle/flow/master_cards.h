// The cards of a card master, as battles ask for them. What a card declares is compiled when it is first made.
#pragma once
#include <memory>
#include <mutex>
#include <unordered_map>

#include "battle/model/battle.h"
#include "battle/skill/text/skill_build_info.h"
#include "masterdata/cards/card_master.h"

namespace battle {
class MasterCards : public ICardSource {
public:
    // The words are those of the master's table of references to the skill before; none: "last_target".
    explicit MasterCards(std::shared_ptr<const quivel::CardMaster> master, std::vector<std::string> words = {},
                         SkillTextLog log = {})
        : master_(std::move(master)), words_(std::move(words)), log_(std::move(log)) {}
    const CardParameter* GetCardParameterFromId(int cardId) const override {
        return master_->CardExists(cardId) ? master_->GetCardParameterFromId(cardId) : nullptr;
    }
    const CardSkillsBuildInfo& SkillsOf(const CardParameter&) const override;
    bool IsWhenPlayEffectKeyword(std::string_view word) const override;

private:
    std::shared_ptr<const quivel::CardMaster> master_;
    std::vector<std::string> words_;
    SkillTextLog log_;
    mutable std::mutex guard_;  // the opponent's program thinks on threads of its own
    mutable std::unordered_map<const CardParameter*, std::unique_ptr<CardSkillsBuildInfo>> skills_;
};
}  // namespace battle
