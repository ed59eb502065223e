/*
 * Collects the names of hooks that are empty at the moment of the call. A manager that doesn't
 * exist yet is skipped, so a name absent from the result doesn't prove that its hook is set.
 */
#include "unset_hooks.h"

#include "game/dialog/dialog_actions.h"
#include "game/game_mgr.h"
#include "game/game_obj_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_manager.h"

namespace quivel {
std::vector<std::string_view> UnsetHooks() {
    std::vector<std::string_view> unset;
    // The result keeps views, not copies, so names must be literals or otherwise outlive it.
    auto const look = [&](const auto& hook, std::string_view name) {
        if (!hook) unset.push_back(name);
    };
    auto const& actions = DialogActions::Get();
    look(actions.retry, "DialogActions::retry");
    look(actions.goToStore, "DialogActions::goToStore");
    look(actions.sendLog, "DialogActions::sendLog");
    look(actions.closeWebPage, "DialogActions::closeWebPage");
    if (auto* const ui = UIManager::GetInstance()) {
        look(ui->homeMenu, "UIManager::homeMenu");
        look(ui->isBattleReady, "UIManager::isBattleReady");
    }
    auto* const game = GameMgr::GetIns();
    // Before the game is ready its managers aren't asked, and the list ends with what was found so
    // far.
    if (!game || !game->IsReady()) return unset;
    look(game->GetInputMgr().battleTouch, "InputMgr::battleTouch");
    look(game->GetGameObjMgr().battleUIContainer, "GameObjMgr::battleUIContainer");
    return unset;
}
}  // namespace quivel
