// A view in which players take some steps before they are ready: one button leads to the next step, in the place of
// "ready". And a series: who has won it, and how the next one begins.
#pragma once
#include "screens/rooms/room_base.h"

namespace quivel::RoomMatch {
class RoomStepsUI : public RoomBase {
public:
    void Fields(engine::Binder&) override;

protected:
    void AttachPlayerEvent() override;
    void ShowStep(std::string_view text, bool isEnabled, std::function<void()> onClick);
    void ShowReady();  // there is no step left
    bool IsWinner(const Player&) const;
    bool IsSeriesOver() const { return IsWinner(Room().Own()) || IsWinner(Room().Opponent()); }
    void ShowRematch();  // the owner proposes it, then the visitor agrees

private:
    engine::Ref<engine::Button> stepButton_;
    engine::Ref<engine::Label> stepLabel_;
};
}  // namespace quivel::RoomMatch
