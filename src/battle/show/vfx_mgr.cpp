/*
 * Each update moves newly registered effects into the running list, updates them, then the
 * visuals, then the queue, and at last checks for a standstill. Visuals live in a list of their
 * own, so they can go on after the effect that made them, until they end, fail or Dispose()
 * destroys them. The locks at the end are effects beside the queue that also refresh the
 * playability of hand cards through the running battle.
 */
#include "battle/show/vfx_mgr.h"

#include <algorithm>

#include "battle/moves/turn_flow.h"
#include "battle/show/battle_manager_base.h"
#include "battle/skill/run/skill_processor.h"
#include "engine/core/log.h"
#include "framework/util/local_log.h"

namespace battle {
// An effect that throws is logged and dropped, and doesn't stop the others.
template <class Step>
static bool Guarded(Step step) {
    try {
        step();
        return true;
    } catch (const std::exception& fault) {
        engine::LogError(std::string("an effect beside the queue has failed: ") + fault.what());
    } catch (...) { engine::LogError("an effect beside the queue has failed"); }
    return false;
}

void VfxMgr::RegisterImmediateVfx(Vfx vfx) {
    if (!vfx) return;
    addedVfxList.push_back(vfx);
    Guarded([&] { vfx->Play(); });
}
void VfxMgr::RemoveImmediateVfx(const Vfx& vfx) { std::erase(addedVfxList, vfx); }

void VfxMgr::Update(float dt) {
    clock_ += dt;
    vfxList.insert(vfxList.end(), addedVfxList.begin(), addedVfxList.end());
    addedVfxList.clear();
    // The loop goes over a copy because it erases finished and failed effects from vfxList, which
    // would invalidate its iterators.
    auto const now = vfxList;
    for (auto const& vfx : now) {
        bool const isFine = Guarded([&] { vfx->Update(dt, effectVfxList); });
        if (isFine && !vfx->IsEnd()) continue;
        // A failed effect leaves without passing on visuals. Either way its departure counts as
        // progress and restarts the watch.
        if (isFine) CheckAndAddEffectVfxList(vfx, effectVfxList);
        std::erase(vfxList, vfx);
        _lastVfxCheckTime = clock_;
        _lastVfxTree.reset();
    }
    auto const effects = effectVfxList;
    for (auto const& effect : effects) {
        auto& visual = *effect->AsEffect();
        bool const isFine = Guarded([&] { visual.UpdateEffect(); });
        if (!isFine) Guarded([&] { visual.DestroyEffect(); });
        if (!isFine || visual.IsEffectEnd()) std::erase(effectVfxList, effect);
    }
    queue_->Update(dt, effectVfxList);
    WatchProgress();
}
void VfxMgr::Dispose() {
    // The list is emptied first, so a second Dispose() finds nothing to destroy.
    for (auto const& effect : std::exchange(effectVfxList, {})) Guarded([&] { effect->AsEffect()->DestroyEffect(); });
}
void VfxMgr::ResetCanNotTouchCardVfx() {
    for (auto* vfx : GetVfxList<CanNotTouchCardVfx>()) vfx->End();
}

// Logs the running effects if they haven't changed for a while. One long effect in the queue isn't an error, so the
// limits are generous.
void VfxMgr::WatchProgress() {
    auto const elapsed = clock_ - _lastVfxCheckTime;
    // If no effect beside the queue leaves from time 0 on, the first update after 5 stores the
    // effect tree, and the first after 10 compares it with a new one. An equal tree is logged
    // unless it was also the last one logged, and the next comparison comes after another 10.
    if (!_lastVfxTree) {
        if (elapsed > TIME_UNTIL_VFX_CHECK) _lastVfxTree = GetPlayingVfxListString();
        return;
    }
    if (elapsed <= TIME_UNTIL_VFX_LOG) return;
    auto tree = GetPlayingVfxListString();
    if (tree.empty() || tree != *_lastVfxTree) {
        _lastVfxTree = std::move(tree);
    } else if (tree != _loggedString) {
        quivel::LocalLog::AccumulateLastTraceLog("Vfx Locked :\n" + tree);
        _loggedString = std::move(tree);
        LoadVfxLog();
    }
    _lastVfxCheckTime = clock_;
}

void ImmediateVfxMgr::Register(Vfx vfx) { BattleManagerBase::Running().PlayNow(std::move(vfx)); }

// ---- locking cards
void CanNotTouchCardVfx::End(bool isEvolveTutorialEnd) {
    if (_isEvolveTutorial && !isEvolveTutorialEnd) return;
    end_ = true;
    UpdateHandCards();
}
void CanNotTouchCardVfx::Update(float, EffectVfxList&) {
    if (!end_ && OnCheckEnd) end_ = OnCheckEnd().back();
    UpdateHandCards();
}
void CanNotTouchCardVfx::UpdateHandCards() const {
    auto* running = BattleManagerBase::GetIns();
    if (!_isUpdateHandCardsPlayability || !running || running->IsDisposed()) return;
    UpdateHandCardsPlayability(*running->GetBattle().BattlePlayer);
    if (running->IsAdminWatch()) UpdateHandCardsPlayability(*running->GetBattle().BattleEnemy);
}

TouchLock::TouchLock(IBattleContext& context) : held_(new Held{MakeVfx<CanNotTouchCardVfx>(true)}) {
    context.PlayNow(held_->vfx);
}
void TouchLock::Held::End() const {
    // The destructor of Held calls this again after an explicit End(), so an effect that has
    // already ended is left alone.
    if (!vfx->IsEnd()) static_cast<CanNotTouchCardVfx*>(vfx.Get())->End();
}
}  // namespace battle
