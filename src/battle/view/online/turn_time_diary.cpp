/*
 * Sends entries to the trace log at once and also keeps the first fifteen, each with its time, so
 * that OnBattleEnd can repeat them together if OnWrongTurn was called during the battle.
 */
#include "battle/view/online/turn_time_diary.h"

#include <utility>

#include "net/realtime/links.h"

namespace battle {
static void TraceTurn(const std::string& text) {
    quivel::RealTimeHost::Current().Write(quivel::RealTimeHost::Log::LastTrace, text);
}
void TurnTimeDiary::Add(const std::string& text) {
    constexpr int most = 15;  // entries per battle
    TraceTurn(text);
    if (++_logAddNum > most) return;
    _opponentTurnTurnEndLogMessage += std::to_string(quivel::RealTimeHost::Current().Now()) + text + " \n";
}
void TurnTimeDiary::OnWrongTurn() {
    // The exchange returns the old flag, so repeated calls log one line.
    if (!std::exchange(_isOpponentTurnTimerUpdateLog, true)) TraceTurn("665987ErrorUpdateTimerCountDown ");
}
void TurnTimeDiary::OnBattleEnd() {
    if (std::exchange(_isOpponentTurnTimerUpdateLog, false))
        TraceTurn("665987UpdateTimerCountDownBatlteEnd " + _opponentTurnTurnEndLogMessage);
}
}  // namespace battle
