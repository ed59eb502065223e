#include "last_steps.h"

#include "engine/text/json.h"
#include "game/ui_manager.h"
#include "net/engine/network_host.h"
#include "net/records/load_detail.h"

namespace quivel {
void NextSceneSwitcher::Start() {
    auto& ui = *UIManager::GetInstance();
    auto& player = *Data::Load->data;
    ChangeViewSceneParam param;
    param.IsSimpleChange = true;
    ui.isBattleRecovery = false;
    INetworkHost::Current().DeleteRecoveryFile();

    auto first = ViewScene::MyPage;
    auto& tutorial = player.userTutorial;
    if (tutorial.tutorial_step == UserTutorial::TUTORIAL_STEP0) {
        first = ViewScene::Prologue;
    } else if (tutorial.tutorial_step != UserTutorial::TUTORIAL_END) {
        int const step = tutorial.TutorialStep();
        if (step != UserTutorial::TUTORIAL_STEP_RECEIVE_GIFT && step != UserTutorial::TUTORIAL_STEP_BUY_CARD_PACK)
            first = ViewScene::AreaSelect, param.IsSimpleChange = false;
    }
    if (ui.IsRoomRecovery)
        first = ViewScene::Room, param.IsSimpleChange = false;
    else if (first == ViewScene::MyPage && player.IsExistLoginBonusData())
        first = ViewScene::LoginBonus;

    bool const isSimple = param.IsSimpleChange;
    ui.ChangeViewScene(first, std::move(param));
    if (isSimple) ui.Increment_LockCountChangeView();  // such a change takes none; the screen releases one
    isFinished = true;
    m_rootSceneObj->SetActive(false);
}
}  // namespace quivel
