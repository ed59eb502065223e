// Small effects of which others are made: waits, effects that are made when their turn comes, and pairs of something to
// load and something to show.
#pragma once
#include <optional>

#include "battle/model/battle_types.h"
#include "battle/model/vfx.h"

namespace battle {

// Shows nothing, but takes one update in a row of effects. The empty handle takes none.
class NotEmptyNullVfx : public VfxBase {
public:
    static Vfx GetInstance();
    bool IsEnd() const override { return true; }
};

class WaitVfx : public VfxBase {
public:
    static Vfx Create(float waitTime);  // no time at all while the running battle is restored
    explicit WaitVfx(float waitTime) : _timer(waitTime) {}
    void Update(float dt, EffectVfxList&) override { end_ = (_timer -= dt) <= 0; }

private:
    float _timer;
};

class WaitCallbackVfx : public VfxBase {  // for whatever answers later
public:
    void Callback() { end_ = true; }
};

// Until the condition holds; with a time-out, in seconds from its first update, no longer than that.
class WaitEventVfx : public VfxBase {
public:
    static Vfx Create(std::function<bool()> condition, std::optional<float> timeout = {});  // as above
    WaitEventVfx(std::function<bool()> condition, std::optional<float> timeout)
        : _func(std::move(condition)), _timeout(timeout) {}
    void Update(float dt, EffectVfxList&) override;

private:
    std::function<bool()> _func;
    std::optional<float> _timeout, waited_;
};

// A card that may still attack shows it. Empty for others.
Vfx QuickVfx(BattleCardBase&, bool isAttackable, bool isCardUnableToAttackClass);

Vfx LoadResource(BattleCardBase&, bool isLogging);  // with a line in the log of the latest steps
Vfx LoadDrawCardsResourcesVfx(const CardList&);
Vfx PlayCRISoundVfx(BattleCardBase&, std::string_view voice);  // in place of what it is saying

// Loads, then plays. The loading began when its effect was made, so it is often over by now.
class LoadThenPlayVfx : public VfxBase {
public:
    static Vfx Create(VfxWithLoading);  // empty if both are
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

// Many of them: all load together, then play one after the other.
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
    ParallelVfxPlayer* allLoading_;  // its two parts
    SequentialVfxPlayer* allMain_;
};
}  // namespace battle
