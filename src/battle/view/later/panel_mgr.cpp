#include "battle/view/later/panel_mgr.h"

#include "battle/view/manager/shown_battle.h"
#include "engine/ui/widget.h"
#include "framework/util/system_text.h"

namespace battle {
void PanelMgr::ShowAlert(std::string_view textId) {
    auto const& scene = battle_.Scene;
    if (!scene.AlertDialogue || !scene.AlertDialogueLabel) return;
    scene.AlertDialogueLabel->text = quivel::SystemText::Current().Get(textId);
    scene.AlertDialogue->SetActive(true);
}
void PanelMgr::Hide() {
    if (battle_.Scene.AlertDialogue) battle_.Scene.AlertDialogue->SetActive(false);
}
bool PanelMgr::IsShowingAlert() const {
    return battle_.Scene.AlertDialogue && battle_.Scene.AlertDialogue->ActiveSelf();
}
}  // namespace battle
