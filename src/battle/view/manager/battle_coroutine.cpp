/*
 * Runs routines on one host object that is made when first needed, and passes frames, pauses and
 * focus changes on to the battle that the agent points to. Pause and focus events are dropped
 * while the battle has no phase yet, loads or opens. Otherwise they are logged, noted in HasFocus
 * and turned into Pause or Resume.
 */
#include "battle/view/manager/battle_coroutine.h"

#include "battle/view/manager/phases.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/core/world.h"
#include "framework/boot/software_reset.h"
#include "framework/util/local_log.h"

namespace battle {
namespace {
struct RoutineHost : engine::Component {};
// StopAllCoroutines doesn't reset this; the next start relies on it testing false once its object
// is destroyed.
engine::Ref<RoutineHost> routineHost;
}  // namespace

engine::RunningRoutine BattleCoroutine::StartCoroutine(engine::Routine routine) {
    if (!routineHost) routineHost = engine::GameObject::Create("_BattleCoroutine").AddComponent<RoutineHost>();
    return routineHost->StartRoutine(std::move(routine));
}
void BattleCoroutine::StopAllCoroutines() {
    if (routineHost) routineHost->gameObject().DestroyNow();
}

void AppEventAgent::Update() {
    if (Battle && !quivel::SoftwareReset::IsComing())  // the battle may have ended while the screen fades out
        Battle->Update(engine::World::Get().clock().deltaTime);
}
void AppEventAgent::OnEnable() { quivel::LocalLog::AccumulateTraceLog("【AppEventAgent】Object is Enabled"); }
void AppEventAgent::OnDisable() { quivel::LocalLog::AccumulateTraceLog("【AppEventAgent】Object is Disabled"); }
bool AppEventAgent::IsSkipPause() const {
    auto const* phase = Battle ? Battle->GetCurrentPhase() : nullptr;
    // No battle or no phase counts as skipping, so callers that get past this check can use both
    // without testing them.
    return !phase || dynamic_cast<const LoadingPhase*>(phase) || dynamic_cast<const OpeningPhase*>(phase);
}
void AppEventAgent::Log(std::string_view what, bool flag) const {
    quivel::LocalLog::AccumulateTraceLog("【AppEventAgent】" + std::string(what) + (flag ? "True" : "False") +
                                         "【Phase】：" + std::string(Battle->GetCurrentPhase()->Name()));
}
void AppEventAgent::OnApplicationPause(bool paused) {
    if (IsSkipPause()) return;
    Log("OnApplicationPause", paused);
    Battle->HasFocus = !paused;
    if (paused)
        Battle->Pause();
    else
        Battle->Resume();
}
void AppEventAgent::OnApplicationFocus(bool focused) {
    if (IsSkipPause()) return;
    Log("OnApplicationFocus", focused);
    Battle->HasFocus = focused;
    // Pause runs in both cases, so a Resume here directly follows a Pause.
    Battle->Pause();
    if (focused) Battle->Resume();
}
}  // namespace battle
