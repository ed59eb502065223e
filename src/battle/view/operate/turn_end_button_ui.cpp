#include "battle/view/operate/turn_end_button_ui.h"

#include "framework/util/system_text.h"

namespace battle {
ITurnEndButtonUI& ITurnEndButtonUI::Null() {
    static ITurnEndButtonUI none;
    return none;
}
void TurnEndButtonUI::Fields(engine::Binder& b) {
    b("TitleLabel", TitleLabel);
    b("TurnEndButtonButton", TurnEndButtonButton);
}
void TurnEndButtonUI::ChangeButtonView(bool isMyTurn) {
    TitleLabel->text = isMyTurn ? std::string(quivel::SystemText::Current().Get("Battle_0109")) : "";
}
void TurnEndButtonUI::EnableButton() { TurnEndButtonButton->SetIsEnabled(true); }
void TurnEndButtonUI::DisableButton() { TurnEndButtonButton->SetIsEnabled(false); }
void TurnEndButtonUI::ShowBtn(bool) {
    gameObject().SetActive(true);
    ChangeButtonView(true);
    EnableButton();
}
void TurnEndButtonUI::ShowSubmit(const std::string& title) {
    ShowBtn(false);
    TitleLabel->text = title;
}
}  // namespace battle
