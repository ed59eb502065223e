// Attack, life, healing, damage and deaths.
#include "battle/log/battle_log_manager.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"

namespace battle {
// Turns the effects of skills on attack, life and survival into log lines. The callers pass the
// affected cards together with amounts or earlier values, and the methods work out a signed text
// or number and hand it to Add or Append. Where a skill is given, its timing entry has to come
// before the lines about its cards, so hidden cards are sorted out first and nothing is announced
// when no line would follow. Heal and damage lines are first offered to UpdateDamageAmount, and a
// new line is built only if that returns false.
void BattleLogManager::AddLogSkillBuffSet(const CardList& cards, int attack, int life, const Skill& skill,
                                          const std::vector<int>& attackBefore, const std::vector<int>& lifeBefore) {
    if (cards.Empty() || AddForOpponentHand(LogType::BuffSetLife, skill, {})) return;
    bool isTold = false;
    // Goes through the full list instead of Known(cards), because the index must also fit
    // attackBefore and lifeBefore, which hold one entry per card in the same order.
    for (int i = 0; i < cards.Count(); ++i) {
        auto const& card = cards[i];
        if (IsHidden(card)) continue;
        // std::exchange returns the old value, so the timing is logged once, just before the first
        // visible card, and not at all if every card is hidden.
        if (!std::exchange(isTold, true)) AddLogSkillTiming(skill);
        // -1 means that this value is not set and shows as a change of 0. Otherwise the log shows
        // the difference: attack set to 5 on a card that had 3 gives 2.
        int const toAttack = attack == -1 ? 0 : attack - attackBefore[std::size_t(i)];
        int const toLife = life == -1 ? 0 : life - lifeBefore[std::size_t(i)];
        Add(card, LogType::BuffAdd, skill,
            {.value = card.IsDead() ? "" : Texts.BuildTextBuffAdd(toAttack, toLife, false, false)});
    }
}
void BattleLogManager::AddLogSkillBuffAdd(const CardList& cards, int attack, int life, const Skill& skill) {
    // If a power_modifier killed all its targets, it counts as a loss, whatever its numbers are.
    bool const isDead =
        !cards.Empty() && cards.CountOf([](const Card& card) { return card.IsDead(); }) == cards.Count();
    // 0/-2 is a loss, but 0/0 is not, because the sum must be below zero, and neither is +1/-3,
    // because one part is positive.
    bool const isLoss = attack <= 0 && life <= 0 && attack + life < 0;  // zeros are then shown as "-0", as on the card
    bool const isMinus = isLoss || IsKind(skill, SkillKeyword::power_down) ||
                         (skill.Declaration().Keyword == SkillKeyword::power_modifier && isDead);
    // Filtered only now, because the test for dead targets above must count the hidden cards too.
    auto const known = Known(cards);
    if (known.Empty()) return;
    AddLogSkillTiming(skill);
    for (auto& card : known)
        Add(card, LogType::BuffAdd, skill,
            {.isMinus = isMinus,
             .value = isMinus && card.IsDead() ? "" : Texts.BuildTextBuffAdd(attack, life, isLoss, isLoss)});
}
void BattleLogManager::AddLogSkillBuffMultiply(const CardList& cards, int attack, int life, const Skill& skill) {
    AddOnAll(Known(cards), LogType::BuffMultiply, skill, {.value = Texts.BuildTextBuffMultiply(attack, life)});
}
void BattleLogManager::AddLogSkillBuffSetMaxLife(const CardList& cards, int maxLife, const Skill& skill,
                                                 const std::vector<int>& lifeBefore) {
    bool isTold = false;
    for (int i = 0; i < cards.Count(); ++i) {
        auto const& card = cards[i];
        if (IsHidden(card)) continue;
        // As in AddLogSkillBuffSet, the index has to match lifeBefore, so hidden cards are skipped
        // inside the loop and the timing waits for the first visible one.
        if (!std::exchange(isTold, true)) AddLogSkillTiming(skill);
        Add(card, LogType::BuffAddMaxLife, skill,
            {.value = card.IsDead() ? "" : Signed(maxLife - lifeBefore[std::size_t(i)])});
    }
}
void BattleLogManager::AddLogSkillBuffAddMaxLife(const CardList& cards, int maxLife, const Skill& skill) {
    auto const known = Known(cards);
    if (known.Empty()) return;
    AddLogSkillTiming(skill);
    for (auto& card : known)
        Add(card, LogType::BuffAddMaxLife, skill,
            {.isMinus = IsKind(skill, SkillKeyword::power_down), .value = card.IsDead() ? "" : Signed(maxLife)});
}
void BattleLogManager::AddLogSkillBuffInHandAdd(const CardList& cards, int attack, int life, const Skill& skill) {
    if (AddForOpponentHand(LogType::BuffInHandAdd, skill, {})) return;
    auto const& declaration = skill.Declaration();
    // The card counts as shown only if the skill both opens a card and has a target filter for
    // itself. An opponent's skill is then logged even without admin watch, and Known gets the same
    // flag.
    bool const isShown = declaration.FindPreprocess(ContentKeyword::open_card) &&
                         AnyTargetFilter(declaration, [](auto& filter) { return filter.Is(ContentKeyword::self); });
    if (!skill.Self().IsPlayer && !isAdminWatch_ && !isShown) return;
    AddOnAll(Known(cards, isShown), LogType::BuffInHandAdd, skill,
             {.value = Texts.BuildTextBuffAdd(attack, life, false, false)});
}
// The numbers are ignored: the log gets a single line on the leader, without a value.
void BattleLogManager::AddLogSkillBuffInDeckAdd(const Card& leader, int, int, const Skill& skill) {
    AddLogSkillTiming(skill);
    Add(leader, LogType::BuffInHandAdd, skill);
}

void BattleLogManager::AddLogSkillHeal(const CardList& cards, const std::vector<int>& amounts, const Skill& skill) {
    if (cards.Empty()) return;
    AddLogSkillTiming(skill);
    for (int i = 0; i < cards.Count(); ++i) {
        // amounts runs parallel to cards and needs at least as many entries.
        int const heal = amounts[std::size_t(i)];
        if (UpdateDamageAmount(cards[i], heal, &skill, LogType::HealSkill)) continue;
        LogLine line = LineOn(&cards[i]);
        line.Type = LogType::HealSkill, line.LeftIcon = LogIcon::buff, line.Skill = &skill;
        line.Text = Texts.GetCardName(cards[i]);
        line.Value = heal, line.RightText = "+" + std::to_string(heal), line.ValueKind = LogValueKind::Heal;
        Append(std::move(line));
    }
}
void BattleLogManager::AddLogSkillDamage(const Card& before, const Card& after, int lost, const Skill& skill) {
    AddLogSkillTiming(skill);
    if (UpdateDamageAmount(after, lost, &skill, LogType::DamageSkill)) return;
    // The life before the damage is rebuilt from the state after it: a card left with 3 after
    // losing 2 starts from 5.
    LogLine line = FightLine({LineOn(&before), after.Life() + lost, false}, after, false, true);
    line.Card = &after;  // so that a touch shows the current card
    line.Type = LogType::DamageSkill, line.LeftIcon = LogIcon::debuff, line.Skill = &skill;
    line.Text = Texts.GetCardName(before);
    Append(std::move(line));
}
void BattleLogManager::AddLogSkillDeath(const CardList& cards, const Skill& skill) {
    if (cards.Empty()) return;
    AddLogSkillTiming(skill);
    AddDeath(cards);
}
// The cast is needed because a CardList holds pointers to non-const cards.
void BattleLogManager::AddLogDeath(const Card& card) { AddDeath({const_cast<Card*>(&card)}); }
// Doesn't filter hidden cards, and passes no skill to Add, even when called from AddLogSkillDeath.
// An empty list adds nothing.
void BattleLogManager::AddDeath(const CardList& cards) {
    for (auto& card : cards)
        Add(card, card.DeathTypeInfo.BanishDestroy ? LogType::Banish : LogType::Destroy, nullptr, {.isMinus = true});
}
}  // namespace battle
