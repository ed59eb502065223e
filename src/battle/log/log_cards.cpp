// Draws, moves and changes of form.
#include "battle/log/battle_log_manager.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// The timing call comes first and without a test for an empty list, so it is made even when Known
// lets no card through.
void BattleLogManager::InsertExclusionTargetListLog(const Skill& skill, const CardList& excluded) {
    AddLogSkillTiming(skill);
    for (auto& card : Known(excluded)) Add(card, LogType::Null, skill);
}
// Writes a draw as one line on the leader that holds only a number, so the drawn cards are not
// named. It does not call AddLogSkillTiming itself; both callers have done so before. On a line
// whose Value is still 0, a count of 2 reads "+2".
void BattleLogManager::AddUnseenDraw(const Card& leader, int count, bool isOverDraw) {
    LogLine line = LineOn(&leader);
    line.Type = isOverDraw ? LogType::OverDraw : LogType::DrawCard;
    line.LeftIcon = isOverDraw ? LogIcon::overdraw : LogIcon::draw;
    line.Text = Texts.GetCardName(leader);
    line.AddUpRightValue(count);
    Append(std::move(line));
}
// Picks one of three forms: an open draw names the first card only, an overdraw of the own side
// gets a line for each card, and other draws become a number on the leader.
void BattleLogManager::AddLogSkillDrawCard(const CardList& cards, const Skill& skill, bool isOpen, bool isOverDraw) {
    if (cards.Empty()) return;
    AddLogSkillTiming(skill);
    if (isOpen) {
        Add(cards[0], LogType::OpenDrawCard, skill);
        return;
    }
    // The first card stands for the whole list here, so the cards must all belong to one side.
    bool const isPlayerDraw = cards[0].IsPlayer();
    if (isOverDraw && isPlayerDraw) {
        for (auto& card : cards) {
            LogLine line = LineOn(&card);
            line.Type = LogType::OverDraw, line.LeftIcon = LogIcon::overdraw, line.Text = Texts.GetCardName(card);
            Append(std::move(line));
        }
        return;
    }
    auto& leader = cards[0].Self().Class();
    // A later draw that finds its line adds to the number there instead of writing another line: 1
    // card and then 2 cards leave one line with "+3".
    if (auto* line = GetSameTypeLogItem(leader, LogType::DrawCard)) return line->AddUpRightValue(cards.Count());
    AddUnseenDraw(leader, cards.Count(), isOverDraw);
}
// Tokens are named if they are open or in admin watch, and equal ones share a line: two copies of
// one token and one of another give two lines, with the counts 2 and 1. Otherwise only their
// number is written, on the leader of the skill's side and not, as for drawn cards, on that of the
// first card's side.
void BattleLogManager::AddLogSkillDrawToken(const CardList& cards, const Skill& skill, bool isOpen, bool isOverDraw) {
    if (cards.Empty()) return;
    AddLogSkillTiming(skill);
    if (isOpen || isAdminWatch_) {
        for (auto [card, count] : GetCardCountsByCardId(cards))
            Add(*card, isOverDraw ? LogType::OverDraw : LogType::DrawToken, nullptr, {.count = count});
        return;
    }
    AddUnseenDraw(skill.Self().Class(), cards.Count(), isOverDraw);
}
void BattleLogManager::AddLogSkillReturnCard(const CardList& cards, const Skill& skill) {
    AddOnAll(cards, LogType::ReturnCard, skill, {});
}
void BattleLogManager::AddLogSkillDiscard(const CardList& cards, const Skill& skill) {
    if (cards.Empty()) return;
    // The cards of the own hand are named. For the other side, the line below goes to the leader,
    // so it tells that cards were discarded but not which ones.
    if (cards[0].IsPlayer() || isAdminWatch_) return AddOnAll(cards, LogType::Discard, skill, {.isMinus = true});
    // If the skill's own card is among the discarded ones, nothing is written for the other side,
    // not even the timing.
    if (cards.Has(*skill.OwnerCard)) return;
    AddOnAll({&cards[0].Self().Class()}, LogType::Discard, skill, {.isMinus = true});
}
void BattleLogManager::AddLogSkillBanishHand(const CardList& cards, const Skill& skill) {
    if (cards.Empty()) return;
    if (cards[0].IsPlayer() || isAdminWatch_) return AddOnAll(cards, LogType::BanishHand, skill, {.isMinus = true});
    // In the hidden case, one line stands for the whole list. It names the skill's owner if the
    // skill targets itself, and the leader otherwise, so no other banished card is revealed.
    bool const isItself = skill.Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::self);
    AddOnAll({isItself ? skill.OwnerCard.Get() : &cards[0].Self().Class()}, LogType::BanishHand, skill,
             {.isMinus = true});
}
void BattleLogManager::AddLogSkillBanishDeck(const CardList& cards, const Skill& skill, bool isOpen) {
    if (cards.Empty()) return;
    // Unless the effect is open, the list is replaced by the leader of the first card's side,
    // which gives one target however many cards left the deck.
    AddOnAll(isOpen ? cards : CardList{&cards[0].Self().Class()}, LogType::BanishDeck, skill, {.isMinus = true});
}
// This does more than write a line: it also clears the list of destroyed cards for the same side,
// after the line. Skipping the call to save a line would leave that list filled.
void BattleLogManager::AddLogSkillClearDestroyedCardList(const Skill& skill, const BattlePlayerBase& side) {
    AddOnAll({&side.Class()}, LogType::ClearDestroyedCardList, skill, {});
    ClearDestroyedCardList(side.IsPlayer);
}
void BattleLogManager::AddLogSkillChangeDeck(const Card& leader, const Skill& skill) {
    // The test is on the card that owns the skill, not on the leader who gets the line. It comes
    // before the timing call, so a hidden owner leaves no trace in the log.
    if (IsHidden(*skill.OwnerCard)) return;
    AddLogSkillTiming(skill);
    Add(leader, LogType::ChangeDeck, skill);
}
void BattleLogManager::AddLogSkillAddDeck(const CardList& cards, const Skill& skill) {
    AddLogSkillTiming(skill);
    std::vector<std::pair<BattleCardBase*, int>> groups;  // cards can go to either deck
    for (auto& card : cards) {
        // Cards are grouped by NormalCardId alone, whichever deck they went to;
        // GetCardCountsByCardId would split them by side. The groups keep the order of first
        // appearance: A, B, A gives A with 2 and then B with 1.
        auto const same = std::ranges::find_if(groups, [&](auto& group) {
            return group.first->BaseParameter->NormalCardId == card.BaseParameter->NormalCardId;
        });
        if (same != groups.end())
            ++same->second;
        else
            groups.emplace_back(&card, 1);
    }
    for (auto [card, count] : groups) Add(*card, LogType::ChangeDeck, skill, {.count = count});
}
void BattleLogManager::AddLogSkillSummon(const CardList& cards, const Skill& skill) {
    if (cards.Empty()) return;
    AddLogSkillTiming(skill);
    AddSummons(cards, &skill);
}
// Expects that the timing has already been dealt with. UpdateSummonCount is asked first for each
// group, and a line is added only if it returns false. ForceNormal makes PictureOf show the
// unevolved form, even for a card that is already evolved.
void BattleLogManager::AddSummons(const CardList& cards, const Skill* skill) {
    for (auto [card, count] : GetCardCountsByCardId(cards))
        if (!UpdateSummonCount(*card, count, skill, cards[0].IsPlayer()))
            Add(*card, LogType::Summon, skill, {.count = count, .picture = CardTextureOption::ForceNormal});
}
// Uses the text for played spells whatever the kind of the card.
void BattleLogManager::AddLogOpenCard(const Card& card) {
    LogLine line = LineOn(&card);
    line.Type = LogType::OtherEffect;
    line.Text = Texts.BuildTextTimingCallSkill(card);
    Append(std::move(line), true);
}

// ---- changes of form
void BattleLogManager::AddLogSkillGetOn(const Card& card, const CardList& taken) {
    // The card that takes the others comes first and its ingredients follow, so this order must be
    // kept. No skill is passed in, hence there is no timing call and the ingredients get a null
    // skill.
    LogLine line = LineOn(&card);
    line.Type = LogType::Geton, line.Text = Texts.BuildTextGeton();
    Append(std::move(line), true);
    for (auto& each : taken) Add(each, LogType::GetonIngredient, nullptr, {});
}
void BattleLogManager::AddLogSkillGetOff(const Skill& skill, const CardList& cards) {
    AddLogSkillTiming(skill);
    for (auto& card : cards) {
        LogLine line = LineOn(&card);
        line.Type = LogType::GetonIngredient, line.Text = Texts.BuildTextGetoff();
        Append(std::move(line));
    }
}
void BattleLogManager::AddLogSkillEvolution(const CardList& cards, const Skill& skill) {
    if (cards.Empty()) return;
    // If the skill's owner is itself among the evolved cards, its heading asks for the normal
    // picture, and the lines below ask for the evolved one. The log then shows the step from one
    // form to the other, whatever IsEvolution says at that moment.
    AddLogSkillTiming(skill, cards.Has(*skill.OwnerCard) ? CardTextureOption::ForceNormal : CardTextureOption::Null);
    for (auto& card : cards) Add(card, LogType::EvolutionSkill, skill, {.picture = CardTextureOption::ForceEvolution});
}
void BattleLogManager::AddLogSkillMetamorphose(const std::vector<std::pair<Card*, Card*>>& pairs, const Skill& skill) {
    // A change in the opponent's hand is told by one line on the enemy leader, without the cards.
    // The function then goes on, as the same skill may also have changed cards that can be shown.
    // If the skill's owner is hidden, it ends here and writes nothing at all.
    if (!isAdminWatch_ && skill.IsTargetInOpponentHand()) {
        if (IsHidden(*skill.OwnerCard)) return;
        AddLogSkillTiming(skill);
        Add(*skill.GetBattle().BattleEnemy->_class, LogType::Metamorphose, skill);
    }
    CardList shown;
    // Own cards come first, then those of the enemy, which need admin watch or a place on the
    // board. For an enemy card in play, an own card in hand and an enemy card in hand, the list is
    // the second and then the first. Only the new card of each pair is used.
    for (bool const isPlayer : {true, false})
        for (auto [old, now] : pairs)
            if (now->IsPlayer() == isPlayer && (isPlayer || isAdminWatch_ || now->IsInplay())) shown.Add(*now);
    AddOnAll(Known(shown), LogType::Metamorphose, skill, {.isCalled = false});
}
void BattleLogManager::AddLogSkillUnite(const CardList& materials, const CardList& united, const Skill& skill) {
    // Without materials nothing is written, even if there are united cards. Otherwise the
    // materials come before the result.
    if (materials.Empty()) return;
    AddOnAll(materials, LogType::UniteMaterial, skill, {.isCalled = false});
    for (auto& card : united) Add(card, LogType::Summon, skill, {.count = united.Count()});
}
}  // namespace battle
