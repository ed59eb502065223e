/*
 * Keeps the one GameMgr in a function's static pointer and drives its life. CreateIns makes an
 * empty object, CreateMgrIns fills it with managers, Update runs input before effects each frame,
 * and Destroy takes everything down with the battle first.
 */
#include "game_mgr.h"

#include "battle/show/battle_manager_base.h"
#include "engine/render/camera.h"
#include "framework/toolbox.h"
#include "game/effects/effect_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game_obj_mgr.h"
#include "input_mgr.h"
#include "prefab_mgr.h"

namespace quivel {
static std::unique_ptr<GameMgr>& Instance() {
    static std::unique_ptr<GameMgr> instance;
    return instance;
}

GameMgr::~GameMgr() = default;
GameMgr& GameMgr::CreateIns() {
    // The constructor is private, so std::make_unique could not call it. A second call replaces
    // the existing GameMgr and destroys it.
    Instance().reset(new GameMgr);
    ToolboxGame::GameManager = *Instance();
    return *Instance();
}
GameMgr* GameMgr::GetIns() { return Instance().get(); }
void GameMgr::Destroy() {
    // first, because a running battle still uses the other managers
    if (auto const& game = Instance()) game->battleMgr_.reset();
    // reset stores null before it deletes, so GetIns already returns null while the remaining
    // managers are destroyed.
    Instance().reset();
}

void GameMgr::CreateMgrIns(engine::GameObject& gameobj) {
    prefabMgr_ = std::make_unique<PrefabMgr>();
    // GameObjMgr keeps a reference to the PrefabMgr, which must therefore exist first.
    gameObjMgr_ = std::make_unique<GameObjMgr>(gameobj, *prefabMgr_);
    dataMgr_ = std::make_unique<DataMgr>();
    soundMgr_ = std::make_unique<SoundMgr>();
    inputMgr_ = std::make_unique<InputMgr>();
    effectMgr_ = std::make_unique<EffectMgr>();
    gameObjMgr_->CreateUIContainer();
    InitTouchEffect();
    auto const screen = engine::ScreenSize();
    ScreenAspect = screen.x / screen.y;
}

void GameMgr::Init(std::function<void()> ready) {
    GetEffectMgr().InitCommonEffect("Json/EffectData", {}, std::move(ready));
}
void GameMgr::InitTouchEffect() { GetEffectMgr().InitTouchEffect(); }
void GameMgr::SetBattleMgr(std::unique_ptr<battle::BattleManagerBase> battleMgr) { battleMgr_ = std::move(battleMgr); }
void GameMgr::DestroyBattleManagements() {
    battleMgr_.reset();
    GetDataMgr().RecoveryData.reset();
}
void GameMgr::BuildDeckData() { GetDataMgr().Load(); }

void GameMgr::Update() {
    // effectMgr_ is created last of the managers, so once it is set inputMgr_ is set too.
    if (!IsReady()) return;
    inputMgr_->Update();
    effectMgr_->Update();
}
}  // namespace quivel
