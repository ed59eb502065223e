// Base of views in which players take several steps before they are ready. One button leads to the next step, in place
// of "ready". It also handles series: who has won, and how the next one begins.
#pragma once
#include "screens/rooms/room_base.h"

namespace quivel::RoomMatch {
class RoomStepsUI : public RoomBase {
public:
    void Fields(engine::Binder&) override;

protected:
    void AttachPlayerEvent() override;
    void ShowStep(std::string_view text, bool isEnabled, std::function<void()> onClick);
    void ShowReady();  // call this when there are no steps left
    bool IsWinner(const Player&) const;
    bool IsSeriesOver() const { return IsWinner(Room().Own()) || IsWinner(Room().Opponent()); }
    void ShowRematch();  // the owner proposes a rematch, then the visitor accepts

private:
    engine::Ref<engine::Button> stepButton_;
    engine::Ref<engine::Label> stepLabel_;
};
}  // namespace quivel::RoomMatch
