/*
 * Creates the basic effects that rules and screens put together, and runs those that load before
 * they play. The factories ask whether the battle is being restored: waits then shrink to nothing
 * and voices are left out, so recorded moves pass quickly. Effects that touch a card look up its
 * view only when they play, not when they are created.
 */
#include "battle/show/vfx_blocks.h"

#include "battle/model/card/battle_card_base.h"
#include "battle/show/battle_manager_base.h"
#include "framework/util/local_log.h"

namespace battle {
Vfx NotEmptyNullVfx::GetInstance() {
    // One instance can be shared by all sequences, because it has no state that playing could
    // change.
    static Vfx const shared = MakeVfx<NotEmptyNullVfx>();
    return shared;
}

// ---- waiting
Vfx WaitVfx::Create(float waitTime) { return MakeVfx<WaitVfx>(BattleManagerBase::IsRecovering() ? 0 : waitTime); }
Vfx WaitEventVfx::Create(std::function<bool()> condition, std::optional<float> timeout) {
    // Not an empty handle: the effect still exists and ends at its first update.
    if (BattleManagerBase::IsRecovering()) return MakeVfx<WaitEventVfx>([] { return true; }, std::nullopt);
    return MakeVfx<WaitEventVfx>(std::move(condition), timeout);
}
void WaitEventVfx::Update(float dt, EffectVfxList&) {
    if (_func()) {
        end_ = true;
    } else if (!waited_) {
        // The first update only starts the clock and ignores its dt. With a timeout of 1 and a dt
        // of 0.5, waited_ goes 0, 0.5, 1, and the effect ends at the third update. Without a
        // timeout, only the condition ends it.
        waited_ = 0;
    } else {
        *waited_ += dt;
        end_ = _timeout && *waited_ >= *_timeout;
    }
}

Vfx QuickVfx(BattleCardBase& card, bool isAttackable, bool isCardUnableToAttackClass) {
    if (!isAttackable) return {};
    return InstantVfx::Create([card = Ptr<BattleCardBase>(card), isCardUnableToAttackClass] {
        card->GetBattle().context->View(*card).UpdateCanAttackEffect(isCardUnableToAttackClass);
    });
}

// ---- cards
Vfx LoadResource(BattleCardBase& card, bool isLogging) {
    Sequence all = card.GetBattle().context->View(card).LoadResource();
    // Added behind the loading in the sequence, so the line appears in the log only when the
    // loading is over.
    if (isLogging)
        all.Add(InstantVfx::Create(
            [id = card.CardId()] { quivel::LocalLog::AccumulateLastTraceLog("Loaded" + std::to_string(id)); }));
    return all;
}
Vfx LoadDrawCardsResourcesVfx(const CardList& cards) {
    Parallel all;
    for (auto& card : cards) all.Add(LoadResource(card, card.IsPlayer()));
    return all;
}
Vfx PlayCRISoundVfx(BattleCardBase& card, std::string_view voice) {
    if (BattleManagerBase::IsRecovering() || voice.empty()) return {};
    return InstantVfx::Create([card = Ptr<BattleCardBase>(card), cue = "vo_" + std::string(voice)] {
        // Checked again, because restoring may have begun between the creation of the effect and
        // its turn in the queue.
        if (BattleManagerBase::IsRecovering()) return;
        auto& view = card->GetBattle().context->View(*card);
        view.StopVoice();
        view.PlayVoice(cue);
    });
}

// ---- loading, then playing
Vfx LoadThenPlayVfx::Create(VfxWithLoading parts) {
    if (!parts.loading && !parts.main) return {};
    return MakeVfx<LoadThenPlayVfx>(std::move(parts.loading), std::move(parts.main));
}
void LoadThenPlayVfx::StartPlayingMainVfx() {
    // Set even without a main part, so Update doesn't try to start it again.
    hasMainStarted_ = true;
    if (main_) main_->Play();
}
void LoadThenPlayVfx::Play() {
    if (loading_ && loading_->IsVfxNonEmpty())
        loading_->Play();
    else
        StartPlayingMainVfx();
}
// Takes one step per call. After the update that ends the loading, the next one starts the main
// part and the one after that updates it for the first time.
void LoadThenPlayVfx::Update(float dt, EffectVfxList& effects) {
    if (!HasEnded(loading_))
        loading_->Update(dt, effects);
    else if (!hasMainStarted_)
        StartPlayingMainVfx();
    else if (main_)
        main_->Update(dt, effects);
}

// The raw pointers keep the concrete types for Register(), while the handles in loading_ and main_
// take ownership. They must not be replaced later, or the pointers would dangle.
VfxWithLoadingSequential::VfxWithLoadingSequential()
    : LoadThenPlayVfx({}, {}), allLoading_(new ParallelVfxPlayer), allMain_(new SequentialVfxPlayer) {
    loading_ = Vfx(allLoading_);
    main_ = Vfx(allMain_);
    // Update therefore goes straight from the loading to updating the main sequence.
    hasMainStarted_ = true;  // a sequence needs no Play()
}
}  // namespace battle
