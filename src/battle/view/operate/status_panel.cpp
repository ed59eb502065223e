#include "battle/view/operate/status_panel.h"

namespace battle {
IStatusPanelControl& IStatusPanelControl::Null() {
    static IStatusPanelControl none;
    return none;
}
void StatusPanelControl::Fields(engine::Binder& b) {
    b("DeckLabel", DeckLabel), b("GraveLabel", GraveLabel), b("HandCountLabel", HandCountLabel);
    b("PPLabel", PPLabel), b("PPMaxLabel", PPMaxLabel), b("EpLabel", EpLabel);
}
void StatusPanelControl::SetDeck(int count) { DeckLabel->text = std::to_string(count); }
void StatusPanelControl::SetGrave(int count) { GraveLabel->text = std::to_string(count); }
void StatusPanelControl::SetHandCount(int count) { HandCountLabel->text = std::to_string(count); }
void StatusPanelControl::SetPp(int num, int max) {
    PPLabel->text = std::to_string(num);
    PPMaxLabel->text = std::to_string(max);
}
void StatusPanelControl::SetEp(int num, int max, int turnsToWait) {
    EpLabel->text = std::to_string(num) + "/" + std::to_string(max);
    EpLabel->alpha = turnsToWait > 0 ? 0.4f : 1;
}
}  // namespace battle
