// Records skills that run, their lines in the side log, and their effects.
#include <cmath>

#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/recorder/record_names.h"
#include "battle/view/recorder/replay_recorder.h"

namespace battle {
using Recorder = NetworkBattleReplayOperationRecorder;

void Recorder::FollowSkills() {
    using enum ReplayOperationType;
    // The handlers below append to open_, and closing the group turns these records into one entry
    // of Files.Groups. Several handlers also leave state for later ones: the list of running
    // skills for the side log, and _effectData for the next shown effect.
    auto& operate = battle_.context->events.operate;
    operate.OnSkillProcessStart.On([this](Battle&) {
        auto& record = Add(SkillProcessStart);
        // The pointer is used until the skill ends or the group closes, so open_ must keep its
        // elements in place while it grows.
        group_.processingSkillStartData.push_back(&record);
        // The second list lets TakeInSkillSideLogData find the skills that started during the
        // leaving and merge their lines into its record.
        if (_isDuaringLeaveCard) group_.skillStartDataDuaringLeaveCard.push_back(&record);
    });
    operate.OnSkillProcessEnd.On([this](Battle&) {  // it may be empty, because a closed group clears the list
        auto& running = group_.processingSkillStartData;
        if (!running.empty()) running.pop_back();
    });
    operate.OnCreateSideLog.On([this](SkillBase& skill, const SideLogLine& line) { AddSkillSideLog(skill, line); });
    operate.OnClearSideLog.On([this](Side& side) {
        // Repeated clears leave one record, and a group without an earlier record gets none.
        // GetLatestJsonData passes over skill starts, so a group with nothing but those counts as
        // having no earlier record.
        if (auto* last = GetLatestJsonData(); last && last->Operation != ClearSideLog) Add(ClearSideLog, side.IsPlayer);
    });
    operate.OnAttachSkill.On([this](Card& owner, const CardList& targets, const SkillBuildInfo& attached) {
        AddOf(AttachSkill, owner, targets);
        auto const& path = attached.Presentation->effectPath;
        // Each path is listed once, however often the skill is attached, and ends up in the
        // replay's info as a resource to load in advance.
        if (!path.empty() && !std::ranges::count(Files.PreLoadResources, path)) Files.PreLoadResources.push_back(path);
    });
    operate.OnCreateEffect.On(
        [this](SkillBase& skill, const SkillEffectOptions& options) { RecordEffect(skill, options); });
    operate.OnShowSkillEffect.On([this](Card& owner, const CardList& targets) {
        // Without a waiting effect there is nothing to show and no record. SetEffectData empties
        // _effectData, so a second event doesn't repeat the same effect.
        if (_effectData) SetEffectData(AddOf(ShowSkillEffect, owner, targets));
    });
    operate.OnSkillInductionEffect.On([this](SkillBase& skill, bool isIgnoreVoice) {
        auto& record = AddOf(ShowSkillInductionEffect, *skill.OwnerCard);
        record.SkillVoice = skill.InductionSkillVoice();
        record.IsIgnoreVoice = isIgnoreVoice;
    });
    operate.OnShowIndependentEffect.On(
        [this](SkillBase&, const CardList& cards) { Add(ShowIndependentEffect).CardNameList = NamesOf(cards); });
    operate.OnShowRepeatSkillEffect.On([this](Side& side) { Add(ShowRepeatSkillEffect, side.IsPlayer); });
    operate.OnUpdateAttackableEffect.On([this](Side& side, const CardList& own, const CardList& opponents) {
        auto& record = Add(UpdateAttackableEffect, side.IsPlayer);
        // The lists are relative to the side of the event, but the record has the player's cards
        // first. If the event is the opponent's, "opponents" holds the player's cards and is read
        // first.
        for (auto const* cards : {side.IsPlayer ? &own : &opponents, side.IsPlayer ? &opponents : &own})
            for (auto& card : *cards)
                if (card.IsInplay() && !card.IsDead())
                    record.CardInfoList.push_back(InplayCardInfo(card, {.onlyEffect = true}));
    });
    operate.OnUpdateSkillEffect.On(
        [this](Card&, const CardList& cards, const SkillEffectUpdate& update) { RecordSkillEffects(cards, update); });
    // The panel shows a forced Vengeance at once.
    battle_.context->events.card.OnBerserkCheck.On([this](Card& leader, bool isNow) {
        if (isNow && leader.SkillApplyInformation.Has(Ability::ForceBerserk)) RecordClassInformationUi(false, &leader);
        return Vfx();
    });
}

void Recorder::RecordSkillEffects(const CardList& cards, const SkillEffectUpdate& update) {
    std::vector<CardInfo> changed;
    // The check for a change comes last in the condition, so it isn't run for cards that are dead
    // or have left play.
    for (auto& card : cards)
        if (card.IsInplay() && !card.IsDead() && CheckInplaySkillEffectChange(card)) {
            // The attack effect is hidden only if both hold: the update comes from a skill that
            // forbids attacks, and the card can't attack at all.
            bool const isHidden = update.isCantAttackSkill && card.SkillApplyInformation.IsSkillCantAtkAll();
            changed.push_back(InplayCardInfo(card, {.onlyEffect = true, .forceHideAttackEffect = isHidden}));
        }
    // Without a changed card there is no record, so an update that changes nothing adds nothing to
    // the group.
    if (changed.empty()) return;
    auto& record = Add(ReplayOperationType::UpdateInplayInfo);
    record.OnlyEffect = true;
    record.UpdateAttackEffect = update.updateAttackEffect;
    record.UseRecordAttackEffect = update.useRecordAttackEffect;
    record.CardInfoList = std::move(changed);
}

// ---- lines of the side log
void Recorder::AddSkillSideLog(SkillBase& skill, const SideLogLine& line) {
    auto& running = group_.processingSkillStartData;
    // A line belongs to a running skill. If the list is empty, for instance because the group was
    // closed in between, the line is dropped.
    if (running.empty()) return;
    auto& card = *skill.OwnerCard;
    // Either flag means that the opponent's card was somewhere the player couldn't see it, or was
    // being discarded.
    bool const isHiddenPlace = line.IsDeckSelf || line.IsInHand, isDiscarded = skill.ReactsTo(Timing::OnDisCardStart);
    auto const* onPlay = card.Self().CardOnPlay.Get();
    SideLogControl::Skill const told(&skill);
    SideLogSkillInfo info{.IsSelf = card.IsPlayer(),
                          .Index = card.Index,
                          .CardId = card.CardId(),
                          .SkillHashCode = told.id,
                          .IsEvolve = line.IsEvolve,
                          .IsInDeck = card.IsInDeck(),
                          .IsOnSummonSkill = told.isOnSummon,
                          .IsInvoked = told.isInvoked};
    // Private lines are about opponent's cards only, and not about the card being played, which is
    // visible anyway. For example, a skill in the opponent's deck gives a private line, but the
    // same skill of the card on play doesn't.
    info.IsPrivate = !card.IsPlayer() && !EquelsID(onPlay, &card) &&
                     (isHiddenPlace || isDiscarded || (skill.IsInvoked && group_.latestSummonedCardList.Has(card)));
    // If the card was hidden, everything about it is recorded, because the line shows it.
    bool const isWhole = !card.IsPlayer() && (isHiddenPlace || isDiscarded || skill.IsInvoked);
    auto shown = isWhole ? HandCardInfo(card) : Named(card);
    SideLogInfo const log{&skill};
    bool isTold = RecordSkillDescriptionValueListText(card, shown, false, &log);
    RecordTroupeFlareAndAeroLance(card, shown);
    // The values are added with |= so that a text found above still counts when all three lists
    // are empty.
    isTold |= !shown.TroupeFlareModifierValueList.empty() || !shown.AeroLanceModifierValueList.empty() ||
              !shown.SuperAeroLanceModifierValueList.empty();
    // The card is attached only if it says more than its name, which keeps ordinary lines small.
    if (isWhole || isTold) info.CardInfo = std::move(shown);
    // Skills can nest, and the last entry is the innermost one, so the line goes to the skill that
    // is running now.
    running.back()->SideLogSkillInfoList.push_back(std::move(info));
}
// Moves the lines of skills that have started while a card was leaving to the record of that event.
void Recorder::TakeInSkillSideLogData(Record& into) {
    // The list is emptied before the loop, so a second call can't move the same lines again.
    for (auto* from : std::exchange(group_.skillStartDataDuaringLeaveCard, {})) {
        // The target may itself be in the list. Without this check it would be removed from open_
        // below while it is still in use.
        if (from == &into) continue;
        std::ranges::move(from->SideLogSkillInfoList, std::back_inserter(into.SideLogSkillInfoList));
        std::ranges::replace(group_.processingSkillStartData, from, &into);  // later lines go there, too
        // This destroys the record, so its lines must be moved and the pointers to it replaced
        // first.
        open_.remove_if([from](const Record& record) { return &record == from; });
    }
}

// ---- effects
static bool IsNoEffectDestroyType(const ReplayReceiveData& record, bool isDestroySkill) {
    // Without a type nothing speaks against an effect, so the destroy record may take it.
    if (record.DestroyTypeList.empty()) return false;
    // Only the first type decides, even if the cards were destroyed in different ways.
    auto const type = DestroyType(record.DestroyTypeList[0]);
    return type == DestroyType::BurialRite || type == DestroyType::WhiteRitual ||
           (type == DestroyType::ChantCount && !isDestroySkill);
}
void Recorder::RecordEffect(SkillBase& skill, const SkillEffectOptions& options) {
    using enum ReplayOperationType;
    auto const& declared = *skill.BuildInfo->Presentation;
    if (declared.effectPath.empty()) return _effectData.reset();  // it must not get the effect of another skill
    // The time is rounded to tenths of a second: 0.26 becomes 2.6, then 3, then 0.3.
    EffectInfo effect{.EffectPath = declared.effectPath,
                      .EngineType = int(declared.engineType),
                      .EffectMoveType = int(declared.effectMoveType),
                      .EffectTargetType = int(declared.effectTargetType),
                      .EffectTime = std::round(declared.effectTime * 10) / 10,
                      .IsFollowInHand = options.isFollowInHand,
                      .IsTargetPosition = options.isTargetPosition};
    // A record holds one effect. If the latest one already has its own, or the option is off, the
    // effect waits in _effectData instead.
    if (auto* record = options.addToLastOperation ? GetLatestJsonData() : nullptr; record && !record->EffectInfo) {
        // A destroy record takes the effect unless its first type is one that is shown without it.
        // A countdown that ran out is such a type, except when the skill itself destroys.
        bool const isOfDestroy = record->Operation == DestroyOrBanish &&
                                 !IsNoEffectDestroyType(*record, IsKind(skill, SkillKeyword::destroy));
        if (isOfDestroy || IsOneOf(record->Operation, {AddEp, SetEp, Getoff, UpdateDeck, Geton, PowerUp, SummonCard,
                                                       SummonToken, AttachSkill, SkillEvolve})) {
            record->EffectInfo = std::move(effect);
            return;
        }
    }
    // It waits here for the next record that calls SetEffectData, and replaces an effect that none
    // has taken.
    _effectData = std::move(effect);
}
}  // namespace battle
