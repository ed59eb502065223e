// Takes a battle apart: removes its scene objects and everything that could still refer to it.
#include "battle/log/battle_log_manager.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/card_vfx_creator.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/effects/battle_resource_mgr.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/notices/voices.h"
#include "battle/view/opening/turn_panel.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/opponent/enemy_ai.h"
#include "battle/view/sides/battle_player_vfx_creator.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/field.h"
#include "battle/view/table/field_camera.h"
#include "battle/view/tokens/prediction.h"
#include "battle/view/touch/touch_control.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/game_obj_mgr.h"
#include "game/player/data_mgr.h"
#include "game/prefab_mgr.h"

namespace battle {
ShownBattle::~ShownBattle() {
    // virtual calls don't reach subclasses here, so code that ends a battle early calls this before
    DisposeBattleGameObj();
    auto* game = quivel::GameMgr::GetIns();
    if (game && game->IsReady() && game->GetDataMgr().Running == &SetUp()) game->GetDataMgr().Running = nullptr;
}

void ShownBattle::DisposeBattleGameObj() {
    if (std::exchange(isDisposed_, true)) return;
    BattleCoroutine::StopAllCoroutines();  // they refer to objects that are deleted next
    if (EnemyAI) EnemyAI->StopEnemyAI();
    if (TouchControl) TouchControl->Dispose();
    if (Prediction) Prediction->Dispose();
    LoadingSign.Hide();
    VfxMgr->Dispose();
    // deleted effects release their locks, so the objects they lock must still exist
    VfxMgr = std::make_unique<NullVfxMgr>();
    if (BattleResourceMgr) BattleResourceMgr->Dispose();  // none if loading was never finished
    OnBattleSettingInfoClear();

    if (agent_) agent_->NeedComponent<AppEventAgent>().Battle = nullptr;  // the agent lives until the end of the frame
    if (_backGround) _backGround->Dispose();
    if (_battleCamera) _battleCamera->Dispose();

    using Object = engine::Ref<engine::GameObject>;
    for (Object* object : {&agent_, &Scene.Battle3DContainer, &Scene.BtlUIContainer, &Scene.CutInContainer,
                           &Scene.SubUI, &Scene.BattleStart, &Scene.BattleResult, &Scene.BattleLog})
        if (*object) (*object)->Destroy();
    views_.clear();
    Scene = {};
    if (auto* game = quivel::GameMgr::GetIns(); game && game->IsReady()) {
        game->GetEffectMgr().ClearBattleFeildEffect();
        game->GetEffectMgr().RestUnneededEffect();
        game->GetEffectMgr().ImmediateDestroyBattleEffectContainer();
        game->GetPrefabMgr().DisposeAllClonedObject();
        game->GetGameObjMgr().DisposeUIGameObj();
        game->GetPrefabMgr().AllUnLoad();
    }
}
}  // namespace battle
