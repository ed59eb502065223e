// Records about playable cards, counts, panels, the side log, and changes of cards.
#include "battle/model/card/card_creator.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/text/skill_description.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/replay/replay_handlers.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// ---- the hand
Vfx NewReplayBattleMgr::UpdateHandEffect(const CardList& hand, const std::vector<CardInfo>& infos, bool forceHide) {
    // The infos are remembered so that ShowHandEffect can turn the same lights off and on again
    // during a choice, without a new record.
    LastCardInfoList = infos;
    Parallel all;
    for (auto const& info : infos)
        for (auto& card : hand) {
            // Cards and infos are matched by index, not by position. An info without a card in
            // this hand, or a card without a view, is passed over.
            auto* view = card.Index == info.Index ? FindCardView(card) : nullptr;
            if (!view) continue;
            auto const light = quivel::HandCardFrameEffectType(info.HandCardFrameEffectType);
            // Whether the card is lit is settled now and copied, but the light changes when the
            // step plays. forceHide beats IsHandEffectActive.
            all.Add(
                CardStep(*view, [isLit = info.IsHandEffectActive && !forceHide, light](BattleCardView& shown, auto&) {
                    if (isLit)
                        shown.HandFrameEffect().Show(shown.CardTemplate().FrameEffectHandCard.Get(), light);
                    else
                        shown.HideCanPlayEffect();
                }));
        }
    return all;
}
Vfx NewReplayBattleMgr::ShowHandEffect(bool isOn) {
    // A copy is passed because UpdateHandEffect takes the infos by reference and assigns them to
    // LastCardInfoList, which would otherwise be its own source.
    return UpdateHandEffect(SideOf(true).HandCardList, std::vector<CardInfo>(LastCardInfoList), !isOn);
}

// ---- changes of a card, for its detail panel
void NewReplayBattleMgr::UpdateBuffInfo(Card& card, const CardInfo& info) {
    // The record says that nothing changed, so the rows and the summary stay. This differs from a
    // missing BuffDetail, which clears them.
    if (info.BuffDetail && info.BuffDetail->IsSameBuff) return;
    // copiedBuffs_ is keyed by the address of a row, so the entries must go before the list is
    // cleared. Afterwards the addresses could no longer be looked up, and old entries would
    // remain.
    for (auto const& before : card.BuffInfoList) copiedBuffs_.erase(&before);
    card.BuffInfoList.Clear();
    // erase gives the number of removed entries, so hadAny tells whether the card had a summary.
    // Without one, the panel needs no update when the buffs are gone.
    bool const hadAny = buffs_.erase(&card);
    if (!info.BuffDetail) {  // no entry means that nothing changes the card any more
        if (hadAny) DetailMgr->UpdateBuffInfo(card);
        return;
    }
    auto const& told = *info.BuffDetail;
    auto& summary = buffs_[&card] = {.NoConsumeEpCards = {}, .Labels = told.Labels};
    // A name that leads to no card gives null and is left out of the summary.
    for (auto* other : GetCardListFromCardNameList(told.NoConsumeEpCardName))
        if (other) summary.NoConsumeEpCards.Add(*other);
    for (auto const& row : told.Buffs) {
        auto* owner = GetOwnerCard(row.CardName);
        // The row may name another form of the owner. If its id is 0, the base id or the normal
        // card's id, the owner stands as found. For example, with 100 as both of the owner's ids,
        // a row with 200 makes GetTransformCard look for that form, and the owner is kept if there
        // is none.
        if (owner && row.CardId && row.CardId != owner->BaseCardId() &&
            row.CardId != owner->BaseParameter->NormalCardId)
            if (auto* other = GetTransformCard(*owner, row.CardId)) owner = other;
        auto& buff = GetBattle().Make<BuffInfo>();
        buff.BaseCardIDFrom = row.CardId;
        buff.CardIDFrom = row.CardIdFrom;
        buff.OwnerCard = owner;
        buff.PreviousOwner = GetOwnerCard(row.PreviousOwner);
        buff.IsPlayer = row.IsPlayer;
        buff.DivergenceId = row.DivergenceId;
        using enum ReplayBuffType;
        // The type decides which flag is set. For a copied row, IsEvolutionSkill goes to
        // IsCopiedEvolutionSkill; for others it goes to the buff's own IsEvolutionSkill.
        buff.IsCopied = row.Type == Copied;
        (buff.IsCopied ? buff.IsCopiedEvolutionSkill : buff.IsEvolutionSkill) = row.IsEvolutionSkill;
        buff.IsSaveBurialRiteSkill = row.Type == SaveBurialRite;
        buff.IsGetonSkill = row.Type == Geton;
        buff.IsReserveTokenDrawSkill = row.Type == IsReserveTokenDrawSkill;
        buff.IsHiddenClassLogSkill = row.Type == IsHiddenClassLogSkill;
        // For these three kinds the owner is also entered as the target. Other rows leave
        // TargetCard as it was made.
        if (buff.IsSaveBurialRiteSkill || buff.IsGetonSkill || buff.IsReserveTokenDrawSkill) buff.TargetCard = owner;
        // The whole row is kept, because RecordedNumbers later hands out its lists of numbers for
        // this buff.
        if (buff.IsCopied) copiedBuffs_[&buff] = row;
        card.BuffInfoList.Add(buff);
    }
    // The panel is told once, after all rows are in the list.
    DetailMgr->UpdateBuffInfo(card);
}

// The caller gets a copy, so it stays valid after the next UpdateBuffInfo. A card without an entry
// gives an empty summary.
BuffSummary NewReplayBattleMgr::BuffsOf(const Card& card) const {
    auto const at = buffs_.find(&card);
    return at == buffs_.end() ? BuffSummary() : at->second;
}
// Only copied buffs have recorded numbers; others give null. The pointer leads into copiedBuffs_,
// so it must not be kept beyond the next UpdateBuffInfo of the card, which erases the entry.
const std::vector<int>* NewReplayBattleMgr::RecordedNumbers(const BuffInfo& buff, bool isEvolved) const {
    auto const at = copiedBuffs_.find(&buff);
    if (at == copiedBuffs_.end()) return nullptr;
    return isEvolved ? &at->second.CopiedEvoSkillDescriptionValueList : &at->second.CopiedSkillDescriptionValueList;
}

// ---- the side log; other effects don't wait for it
static Vfx SideLogOfRecord(NewReplayBattleMgr& replay, BattleCardBase& card, bool isEvolve,
                           const std::optional<CardInfo>& info, SideLogControl::Skill skill, bool isSelect = false) {
    if (info) replay.UpdateTroupeFlareAndAeroLanceModifier(card, *info);
    // The request keeps a pointer to this local, so it has to live until the description has been
    // made below.
    SideLogInfo const wholeCard;
    DescriptionRequest how{.SideLog = &wholeCard};
    // A pointer to a member picks the list for the form, evolved or not. If the record has no such
    // list, SideLogValueList stays as it is by default.
    auto const& numbers = isEvolve ? &CardInfo::EvoSkillDescriptionValueList : &CardInfo::SkillDescriptionValueList;
    if (info && (*info).*numbers) how.SideLogValueList = &*((*info).*numbers);
    // The description is made right here, with the card as it is now, so later changes of the card
    // don't alter the line.
    return ShowSideLogVfx(replay, card,
                          {.Skill = nullptr,
                           .IsEvolve = isEvolve,
                           .IsDeckSelf = false,
                           .IsInHand = false,
                           .Description = isEvolve ? EvoSkillDescription(card, how) : SkillDescription(card, how)},
                          skill, isSelect);
}
Vfx NewReplayBattleMgr::ChoiceText(Card& card, bool isEvolve, const CardInfo& info) {
    SideLogControl::Skill chosen;
    chosen.id = -1;  // a special id, because other ids would start a new entry
    return SideLogOfRecord(*this, card, isEvolve, info, chosen, true);
}

namespace replayed {
static Card* CardOf(NewReplayBattleMgr& replay, const SideLogSkillInfo& skill) {
    auto& side = replay.SideOf(skill.IsSelf);
    auto* card = side.Find(skill.Index);
    if (!card) return GetTransformCard(side.Class(), skill.CardId);  // the card doesn't exist any more
    // The card may have changed since the skill ran. If card 100 has become 200 and the line names
    // 100, the earlier form is returned, so the line shows the card that had the skill.
    auto* before = card->TransformInfo.OriginalCard.Get();
    if (skill.CardId != card->CardId() && before && before->CardId() == skill.CardId) return before;
    // For a private skill the record brings the card's info along, so a hidden card is revealed
    // before its line is made. Reveal throws if a card in play has another id.
    if (skill.IsPrivate && skill.CardInfo) {
        auto info = *skill.CardInfo;  // the numbers belong to the line, not to the card
        info.SkillDescriptionValueList = info.EvoSkillDescriptionValueList = {};
        Reveal(replay, *card, info);
    }
    return card;
}
Vfx ShowSkillsOf(NewReplayBattleMgr& replay, const std::vector<SideLogSkillInfo>& skills) {
    Parallel said;
    for (auto const& told : skills) {
        auto* card = CardOf(replay, told);
        // A line whose card can't be found in any form is left out, and the others still appear.
        if (!card) continue;
        SideLogControl::Skill skill;
        skill.id = told.SkillHashCode;
        skill.isOnSummon = told.IsOnSummonSkill;
        skill.isInvoked = told.IsInvoked;
        said.Add(SideLogOfRecord(replay, *card, told.IsEvolve, told.CardInfo, skill));
    }
    Vfx all = std::move(said);
    // The lines are made now but started when the sequence reaches this step. PlayNow then runs
    // them apart from the sequence. Without any line the result is empty, so callers can add it
    // without a check.
    return all ? InstantVfx::Create([&replay, all] { replay.PlayNow(all); }) : Vfx();
}
Vfx SkillProcessStart(const Record& now) { return now.ShowSkills(); }
Vfx ClearSideLog(const Record& now) {
    now.Replay.events.operate.OnClearSideLog(now.Side());
    return {};
}

// ---- how cards look now
Vfx UpdateHandInfo(const Record& now) { return now.Replay.UpdateHandInfo(now.Data.CardInfoList, now.Data.IsImmediate); }
Vfx UpdateInplayInfo(const Record& now) {
    auto const& record = now.Data;
    return now.Replay.UpdateInplayInfo(record.CardInfoList, {.isSelfTurn = now.Replay.SideOf(true).IsSelfTurn,
                                                             .onlyEffect = record.OnlyEffect,
                                                             .updateAttackEffect = record.UpdateAttackEffect,
                                                             .useRecordAttackEffect = record.UseRecordAttackEffect});
}
// This is UpdateInplayInfo with fixed options: the record's own OnlyEffect and UpdateAttackEffect
// are not read here.
Vfx UpdateAttackableEffect(const Record& now) {
    return now.Replay.UpdateInplayInfo(
        now.Data.CardInfoList,
        {.isSelfTurn = now.Replay.SideOf(true).IsSelfTurn, .onlyEffect = true, .updateAttackEffect = true});
}
Vfx UpdateDeckInfo(const Record& now) {
    // Each info names its own side, so one record can cover both decks.
    for (auto const& info : now.Data.CardInfoList)
        now.Replay.UpdateSkillDescriptionValueList(now.Find(info.IsSelf, info.Index), info);
    return {};
}
Vfx UpdateAttachedCardInfo(const Record& now) {
    now.Replay.UpdateAttachedCardInfo(now.Data.CardInfoList);
    return {};
}

// ---- counts
// Necromancy removes the oldest cards of a cemetery, but the record only has the number of cards left.
static void MatchCemetery(Side& side, int count) {
    // This limits only the filling up: a recorded count of 5000 stops at 1000 cards, so a wrong
    // number can't fill the list without end.
    static constexpr int most = 1000;
    auto& cemetery = side.CemeteryList;
    // With 12 cards and a recorded count of 8, the four oldest move to the necromance zone, always
    // from the front. A negative count is treated as 0 and empties the cemetery. If there are too
    // few cards, dummies make up the number.
    while (cemetery.Count() > std::max(count, 0)) {
        auto& oldest = cemetery[0];
        cemetery.Remove(oldest);
        side.NecromanceZoneList.Add(oldest);
    }
    while (cemetery.Count() < std::min(count, most)) cemetery.Add(side.GetBattle().GetDummyInstance());
}
static void UpdatePlayerStatusPanel(const Record& now, bool isSelf, const std::optional<StatusPanelInfo>& info) {
    if (!info) return;
    auto& side = now.Replay.SideOf(isSelf);
    MatchCemetery(side, info->CemetaryCount);
    // A difference in hand or deck is only traced. The cards aren't changed, and the panel below
    // shows the recorded counts, not those of the lists.
    if (side.HandCardList.Count() != info->HandCount || side.DeckCardList.Count() != info->DeckCount)
        now.Replay.Trace(std::string(isSelf ? "the player" : "the opponent") + " had " +
                         std::to_string(info->HandCount) + " cards in the hand and " + std::to_string(info->DeckCount) +
                         " in the deck, not " + std::to_string(side.HandCardList.Count()) + " and " +
                         std::to_string(side.DeckCardList.Count()));
    if (auto* classes = now.Replay.SideView(side).ClassInformationUIController()) classes->UpdateHandCardCount();
    auto& panel = now.Replay.SideView(side).StatusPanelControl();
    panel.SetHandCount(info->HandCount);
    panel.SetGrave(info->CemetaryCount);
    // After a draw the deck count changes at once. Otherwise it is queued behind the effects
    // already registered, with the count copied, since the record may be gone when it runs.
    if (info->IsDrew) return panel.SetDeck(info->DeckCount);
    now.Replay.RegisterSequentialVfx(InstantVfx::Create([&panel, count = info->DeckCount] { panel.SetDeck(count); }));
}
Vfx UpdateStatusPanel(const Record& now) {
    // Each side is updated only if the record has a panel for it; a missing one leaves everything
    // as it is.
    UpdatePlayerStatusPanel(now, true, now.Data.PlayerStatusPanelInfo);
    UpdatePlayerStatusPanel(now, false, now.Data.EnemyStatusPanelInfo);
    return {};
}
Vfx UpdateBattleInfo(const Record& now) {
    // A side without a new info keeps the one from an earlier record. Both are stored before the
    // battle log is updated.
    if (now.Data.PlayerBattleInfo) now.Replay.PlayerBattleInfo = *now.Data.PlayerBattleInfo;
    if (now.Data.EnemyBattleInfo) now.Replay.EnemyBattleInfo = *now.Data.EnemyBattleInfo;
    return now.Replay.UpdateBattleLog(now.Data.BattleLogIndex);
}

// ---- class panels: they read the battle, so the recorded counts are written there
static void UpdateClassInfo(const Record& now, bool isSelf, const std::optional<ClassInfoUiInfo>& info) {
    if (!info) return;
    auto& side = now.Replay.SideOf(isSelf);
    auto& leader = side.Class();
    // The method adds to the count, so the difference is passed: with 5 recorded and 3 in the
    // battle it adds 2, and with equal counts it adds 0.
    AddCurrentTrunPlayCount(side, info->TurnPlayCount - side.GetCurrentTurnPlayCount());
    // The ability is given or taken only if the battle and the record disagree, so a repeated
    // record doesn't give it twice.
    if (info->IsForceBerserk != leader.SkillApplyInformation.Has(Ability::ForceBerserk))
        now.Replay.PlayNow(info->IsForceBerserk ? Give(leader, Ability::ForceBerserk)
                                                : ForceDeprive(leader, Ability::ForceBerserk));
    if (info->IsEnterForceBerserk) now.Replay.PlayNow(now.Replay.events.card.OnBerserkCheck(leader, true));
    if (info->IsChangeResonance) {
        SkillProcessor unheard(now.Battle());
        // No card moves here. The event is called with one more than the present count, for
        // example 21 for a deck of 20, as if a card had just left the deck.
        now.Replay.events.player.OnChangeDeckAfterEvent(side, side.DeckCardList.Count() + 1, unheard, {});
    }
    // This comes last, because the panel reads the values that were written above. A side may have
    // no such controller.
    if (auto* panels = now.Replay.SideView(side).ClassInformationUIController()) panels->UpdateInfomation();
}
Vfx UpdateClassInfoUi(const Record& now) {
    UpdateClassInfo(now, true, now.Data.PlayerClassInfo);
    UpdateClassInfo(now, false, now.Data.EnemyClassInfo);
    return {};
}
Vfx UpdateMyRotationBonus(const Record& now) {
    for (auto const& bonus : now.Data.MyRotationBonusInfoList)
        for (auto& condition : now.Replay.SideOf(bonus.IsSelf).BonusConditionList)
            if (condition.AbilityId == std::string_view(bonus.AbilityId)) {
                condition.SetConditionInReplay(bonus.RemainingIncreaseAddPptotalTurn,
                                               bonus.IsRemainIncreaseAddPptotalTurn, bonus.RemainingSkillCount,
                                               bonus.IsRemainSkill);
                // The first condition with the same ability takes the recorded values, and the
                // search goes on with the next bonus. A bonus without a matching condition changes
                // nothing.
                break;
            }
    return {};
}
}  // namespace replayed
}  // namespace battle
