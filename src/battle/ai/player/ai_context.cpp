/*
 * Holds the number comparisons that the AI shares and switches which battle an AIContext looks at.
 * See points the context at a battle and clears its tokens. AISeesOther does this for a limited
 * time and puts the former view back when it ends, so such objects must end in reverse order.
 */
#include "battle/ai/player/ai_context.h"

#include <cmath>

#include "battle/ai/moves/ai_tokens.h"
#include "battle/ai/value/ai_play_ptn_recorder.h"

namespace battle::ai {
// ---- values; they are compared in thousandths, rounded half to even
static std::int64_t Thousandth(float value) {
    // With 0.0625 the scaled value is 62.5, which rounds to 62, so it counts as the same as 0.062.
    // NaN counts as 0.
    float const scaled = value * 1000;
    constexpr float Most = 2147483520;  // the largest float below 2^31
    return std::int64_t(std::nearbyint(std::isnan(scaled) ? 0 : std::clamp(scaled, -Most, Most)));
}
bool IsLargerThan(float left, float right) { return Thousandth(left) > Thousandth(right); }
bool IsSameValue(float left, float right) { return Thousandth(left) == Thousandth(right); }
int ToInt(float value) {
    if (std::isnan(value)) return 0;
    return value >= 2147483648.f ? 2147483647 : value < -2147483648.f ? -2147483647 - 1 : int(value);
}

AIContext::AIContext()
    : tokenManager(std::make_unique<AITokenManager>(*this)), PlayPtnRecorder(std::make_unique<AIPlayptnRecorder>()) {
    ParamQuery.styleQuery = &StyleQuery;
    records_.Make<AIBattleRecords>();
}
AIContext::~AIContext() = default;

void AIContext::See(BattleState& state, bool isPlayerSide) {
    SeenState = &state;
    Seen = &*state;
    ALLY = &Seen->GetBattlePlayer(isPlayerSide);
    OPPONENT = &Seen->GetBattlePlayer(!isPlayerSide);
    tokenManager->Clear();
}

AISeesOther::AISeesOther(AIContext& ai, BattleState& other)
    : ai_(ai), before_(ai.SeenState), tokens_(std::move(ai.tokenManager)), field_(ai.CurrentVirtualField) {
    ai.tokenManager = std::make_unique<AITokenManager>(ai);
    ai.See(other, ai.ALLY->IsPlayer);
}
AISeesOther::~AISeesOther() {
    // See must come first here, because it would clear the restored tokens.
    ai_.See(*before_, ai_.ALLY->IsPlayer);
    ai_.tokenManager = std::move(tokens_);
    ai_.CurrentVirtualField = field_;
}
}  // namespace battle::ai
