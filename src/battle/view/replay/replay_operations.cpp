// Calls the handler of each record, and implements what handlers share.
#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/skill/run/skill_base.h"
#include "battle/view/replay/replay_handlers.h"

namespace battle {
void NewReplayBattleMgr::StartReplayOperate(const ReplayReceiveData& record) {
    static constexpr Vfx (*handlers[])(const replayed::Record&) = {
#define OPERATION(name) &replayed::name,
#include "battle/record/replay_operations.inc"
#undef OPERATION
    };
    auto const kind = std::size_t(record.Operation);
    if (kind >= std::size(handlers)) return Trace("a record of an unknown kind is skipped");
    if (!player_) MakeSides();
    try {
        RegisterSequentialVfx(handlers[kind]({*this, record}));
    } catch (const std::exception& error) {
        Trace("the record \"" + std::string(NameOf(record.Operation)) + "\" fails: " + error.what());
    }
}

namespace replayed {
Card& Record::Find(bool isSelf, int index) const {
    if (auto* card = Replay.SideOf(isSelf).Find(index)) return *card;
    throw std::runtime_error("there is no card " + std::string(isSelf ? "p" : "e") + std::to_string(index));
}
Card& Record::Owner() const {
    auto* owner = Replay.GetOwnerCard(Data.OwnerCardName);
    return owner ? *owner : Side().Class();
}
std::vector<Card*> Record::Named(const Names& names) const {
    auto cards = Replay.GetCardListFromCardNameList(names);
    for (std::size_t i = 0; i < names.size(); ++i)
        if (!cards[i])
            Replay.Trace(std::string(NameOf(Data.Operation)) + " names the card " + names[i] + ", which isn't there");
    return cards;
}
CardList Record::Cards(const Names& names) const {
    CardList cards;
    for (auto* card : Named(names))
        if (card) cards.Add(*card);
    return cards;
}

ShownSkill::ShownSkill(const Record& now) {
    static auto const& declaration = SkillDeclaration::Of("none", "none", "none", "none", "none", "none");
    if (auto const& shown = now.Data.EffectInfo) {
        looks_.effectPath = shown->EffectPath;
        looks_.sePath = shown->SePath();
        looks_.engineType = quivel::EffectEngineType(shown->EngineType);
        looks_.effectTime = std::clamp(shown->EffectTime, 0.0f, 30.0f);  // a forged record must not block the replay
        looks_.effectMoveType = quivel::EffectMoveType(shown->EffectMoveType);
        looks_.effectTargetType = quivel::EffectTargetType(shown->EffectTargetType);
    }
    auto& owner = now.Owner();
    auto& info = now.Battle().Make<SkillBuildInfo>(&declaration, nullptr, &looks_);
    skill_ = &CreateSkill(owner, info, owner.NormalSkills);
}
Vfx Record::Effect(const CardList& targets) const {
    auto const& shown = Data.EffectInfo;
    if (!shown || shown->EffectPath.empty()) return {};
    return ShownSkill(*this)->CreateSkillEffect(targets,
                                                {.isFollowInHand = shown->IsFollowInHand, .skipCallOnEffect = true});
}
Vfx Record::ShowSkills() const { return ShowSkillsOf(Replay, Data.SideLogSkillInfoList); }
}  // namespace replayed
}  // namespace battle
