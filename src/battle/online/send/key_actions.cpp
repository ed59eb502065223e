/*
 * Collects what the player decided during an operation and writes it into the outgoing message as
 * "keyAction". SettingKeyActionData tries a choice first and falls back to an evolution or a
 * changed form, while fusions and burial rites append entries of their own. MakeSendData leaves
 * the list as it is, so Clear has to run before the next operation, or the old entries would be
 * sent again.
 */
#include "battle/online/send/key_actions.h"

#include <algorithm>

#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_collection.h"
#include "engine/data/json.h"

namespace battle {
// Returns the first skill that asks for a choice, or null. The evolved card's skills are a
// separate list, so the caller has to say which one applies.
static const SkillBase* GetChoiceSkill(const BattleCardBase& card, bool isEvolution) {
    for (auto& skill : isEvolution ? card.EvolveSkills : card.Skills())
        if (skill.IsTargetChoiceSelectSkill()) return &skill;
    return nullptr;
}
// A choice stays secret if the chosen card goes to the hand or into the deck.
static bool IsOpenChoiceSkill(const SkillBase& skill) {
    return skill.Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::chosen_cards) &&
           !IsKind(skill, SkillKeyword::token_draw) && !IsKind(skill, SkillKeyword::update_deck);
}

// Returns false and adds nothing if nothing was chosen or the card has no choice skill.
// SettingKeyActionData uses that to go on with the other kinds.
bool SendKeyActionDataManager::SettingChoiceKeyActionData(const BattleCardBase& card, const Ids& chosen,
                                                          bool isEvolution) {
    if (chosen.empty() || !GetChoiceSkill(card, isEvolution)) return false;
    auto& skills = isEvolution ? card.EvolveSkills : card.Skills();
    // One open choice skill is enough to mark the whole entry as open.
    _sendKeyActionDataList.push_back({.keyActionType = HaveBeforeChoiceSkill(card.Skills())
                                                           ? KeyActionType::HaveBeforeSkillChoice
                                                           : KeyActionType::Choice,
                                      .keyActionBeforeCardId = card.CardId(),
                                      .selectCardIndexs = chosen,
                                      .selectCardIsOpen = skills.Any(IsOpenChoiceSkill)});
    return true;
}
// `held` is the card as it was in the hand, `played` the card that it became. Adds at most one
// entry, except for an accelerated card with a choice, which gets two.
void SendKeyActionDataManager::SettingKeyActionData(const BattleCardBase& held, const BattleCardBase& played,
                                                    const Ids& chosen, bool isEvolution) {
    if (SettingChoiceKeyActionData(held, chosen, isEvolution)) return;
    KeyActionData action{.keyActionBeforeCardId = held.CardId()};
    if (isEvolution) {
        if (chosen.empty()) return;
        action.keyActionType = KeyActionType::ChoiceEvolution;
        action.selectCardIsOpen = true;
        action.selectCardIndexs = chosen;
        return _sendKeyActionDataList.push_back(std::move(action));
    }
    auto const form = played.TransformInfo.Type;
    // The same object means that the card didn't change form. Other kinds of transformation aren't
    // reported here.
    if (&held == &played || (form != TransformType::Accelerate && form != TransformType::Crystallize)) return;
    bool const isAccelerated = form == TransformType::Accelerate;
    action.keyActionType = isAccelerated ? KeyActionType::Accelerated : KeyActionType::Crystallize;
    _sendKeyActionDataList.push_back(std::move(action));
    // The choice belongs to the accelerated form, whose skills aren't on the held card, so the
    // first attempt above couldn't find it. Its entry follows the Accelerated one and carries the
    // id of the played form.
    if (isAccelerated) SettingChoiceKeyActionData(played, chosen, false);
}
void SendKeyActionDataManager::SettingFusionKeyActionData(const BattleCardBase& card, const CardList& ingredients) {
    if (ingredients.Empty()) return;
    auto& action = _sendKeyActionDataList.emplace_back(
        KeyActionData{.keyActionType = KeyActionType::Fusion, .keyActionBeforeCardId = card.CardId()});
    action.selectCardIsOpen = true;
    // Ingredients are named by card id. selectCardIndexs stays empty, which makes MakeSendData use
    // this list.
    for (auto& ingredient : ingredients) action.selectCardIds.push_back(ingredient.CardId());
}
void SendKeyActionDataManager::SettingBurialRiteKeyActionData(const BattleCardBase& played, const CardList& selected,
                                                              bool isEvolution) {
    int rites = 0;
    for (auto* const skill : GetSelectTypeSkill(played, SelectQuestion{.isEvolve = isEvolution}))
        rites += skill->IsBurialRite();
    // No card id is set, so it stays -1 and MakeSendData leaves "cardId" out.
    KeyActionData action{.keyActionType = KeyActionType::BurialRate, .selectCardIsOpen = true};
    // The first selected cards are taken as those for the rites. With 1 rite and 3 selected cards
    // just selected[0] is sent; with 2 rites and 1 card the minimum keeps the loop inside the
    // list.
    for (int i = 0; i < std::min(rites, selected.Count()); ++i) action.selectCardIndexs.push_back(selected[i].Index);
    if (!action.selectCardIndexs.empty()) _sendKeyActionDataList.push_back(std::move(action));
}

void SendKeyActionDataManager::MakeSendData(engine::Json& message) const {
    engine::Json::Array entries;
    for (auto const& action : _sendKeyActionDataList) {
        engine::Json entry, chosen;
        entry.Set("type", int(action.keyActionType));
        if (action.keyActionBeforeCardId != -1) entry.Set("cardId", action.keyActionBeforeCardId);
        bool const isRite = action.keyActionType == KeyActionType::BurialRate;
        // The type decides the key, not the list that the numbers come from: selectCardIndexs goes
        // out as "cardIdx" for a burial rite and as "cardId" otherwise. A fusion of ids 5 and 7
        // gives "cardId": [5, 7] with "open": 1. An Accelerated entry has neither list and gets no
        // "selectCard".
        auto const& cards = isRite || !action.selectCardIndexs.empty() ? action.selectCardIndexs : action.selectCardIds;
        if (isRite || !cards.empty()) {
            chosen.Set(isRite ? "cardIdx" : "cardId", cards);
            chosen.Set("open", int(action.selectCardIsOpen));
            entry.Set("selectCard", std::move(chosen));
        }
        entries.push_back(std::move(entry));
    }
    if (!entries.empty()) message.Set("keyAction", std::move(entries));
}
}  // namespace battle
