// Small effects from which others are built: waiting, delayed creation, and loading before playing.
#pragma once
#include <optional>

#include "battle/model/battle_types.h"
#include "battle/model/vfx.h"

namespace battle {

// Shows nothing, but takes one frame in a sequence. An empty handle takes none.
class NotEmptyNullVfx : public VfxBase {
public:
    static Vfx GetInstance();
    bool IsEnd() const override { return true; }
};

class WaitVfx : public VfxBase {
public:
    static Vfx Create(float waitTime);  // no time while the battle is being restored
    explicit WaitVfx(float waitTime) : _timer(waitTime) {}
    void Update(float dt, EffectVfxList&) override { end_ = (_timer -= dt) <= 0; }

private:
    float _timer;
};

class WaitCallbackVfx : public VfxBase {  // ends when its callback is called
public:
    void Callback() { end_ = true; }
};

// Ends when the condition is true, or after the timeout in seconds, counted from the first update.
class WaitEventVfx : public VfxBase {
public:
    // Doesn't wait while the battle is being restored.
    static Vfx Create(std::function<bool()> condition, std::optional<float> timeout = {});
    WaitEventVfx(std::function<bool()> condition, std::optional<float> timeout)
        : _func(std::move(condition)), _timeout(timeout) {}
    void Update(float dt, EffectVfxList&) override;

private:
    std::function<bool()> _func;
    std::optional<float> _timeout, waited_;
};

// Shows that a card can attack. Empty if it can't.
Vfx QuickVfx(BattleCardBase&, bool isAttackable, bool isCardUnableToAttackClass);

Vfx LoadResource(BattleCardBase&, bool isLogging);  // isLogging: with a line in the log of the last steps
Vfx LoadDrawCardsResourcesVfx(const CardList&);
Vfx PlayCRISoundVfx(BattleCardBase&, std::string_view voice);  // interrupts the card's current voice line

// Loads, then plays. Loading starts when the effect is created, so it has often finished by then.
class LoadThenPlayVfx : public VfxBase {
public:
    static Vfx Create(VfxWithLoading);  // empty if both parts are empty
    LoadThenPlayVfx(Vfx loading, Vfx main) : loading_(std::move(loading)), main_(std::move(main)) {}
    const Vfx& LoadingVfx() const { return loading_; }
    const Vfx& MainVfx() const { return main_; }
    bool HasMainVfxStartedPlaying() const { return hasMainStarted_; }

    bool IsEnd() const override { return HasEnded(loading_) && HasEnded(main_); }
    void Play() override;
    void Update(float dt, EffectVfxList&) override;

protected:
    static bool HasEnded(const Vfx& vfx) { return !vfx || vfx->IsEnd(); }
    Vfx loading_, main_;
    bool hasMainStarted_ = false;

private:
    void StartPlayingMainVfx();
};

// For several effects: loads all in parallel, then plays one after another.
class VfxWithLoadingSequential : public LoadThenPlayVfx {
public:
    VfxWithLoadingSequential();
    void RegisterToLoadingVfx(Vfx vfx) { allLoading_->Register(std::move(vfx)); }
    void RegisterToMainVfx(Vfx vfx) { allMain_->Register(std::move(vfx)); }
    void RegisterVfxWithLoading(VfxWithLoading vfx) {
        RegisterToLoadingVfx(std::move(vfx.loading));
        RegisterToMainVfx(std::move(vfx.main));
    }

private:
    ParallelVfxPlayer* allLoading_;  // owned by loading_ and main_
    SequentialVfxPlayer* allMain_;
};
}  // namespace battle
