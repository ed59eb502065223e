#include "battle/view/table/s_battle_load.h"

#include "battle/flow/battle_flow.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/field.h"
#include "engine/core/log.h"
#include "engine/render/camera.h"
#include "framework/util/system_text.h"
#include "game/effects/effect_mgr.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/game_obj_mgr.h"
#include "game/global/places.h"
#include "game/player/data_mgr.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_atlas_manager.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"

namespace battle {
using engine::GameObject;
using quivel::GameAssets;
using quivel::GameMgr;
using quivel::UiHost;

static std::string FrameAtlas(bool isFetch) {
    return quivel::UIAtlasManager::GetAtlasPath(quivel::UIAtlasManager::AssetBundleNames::CardFrame, {}, isFetch);
}

// Effects that the battle keeps ready.
static void MakeEffects() {
    auto& effects = GameMgr::GetIns()->GetEffectMgr();
    effects.SetupEffectContainer();
    effects.InitEnemyBattleEffect();
    effects.InitBattleEffect();
}

void SBattleLoad::WaitCallBack() {
    ShownBattle::GetIns()->Loader = this;
    StartRoutine(Load());
}
engine::Routine SBattleLoad::Load() {
    GameMgr::GetIns()->GetEffectMgr().InitCommonEffect("Json/EffectBattleData", {.isBattle = true, .isBattleEffect = true});
    auto const files = std::make_shared<std::vector<std::string>>();
    files->push_back(FrameAtlas(false));
    files->push_back("s/se_battle.acb");
    auto const isLoaded = std::make_shared<bool>(false);
    GameAssets::LoadGroup(*files, [isLoaded] { *isLoaded = true; });
    auto const areThere = engine::Until([isLoaded] { return *isLoaded; });
    co_await areThere;
    std::string problem;
    try {
        auto& battle = *ShownBattle::GetIns();
        if (!GameAssets::Load<engine::Atlas>(FrameAtlas(true))) throw std::runtime_error("the frames of cards are missing");
        MakeContainers(battle);
        MakeEffects();
        battle.CreateBattleField();
        OnEndWaitCallBack();
        MakePanels(battle);
        MakeDecks(battle);
    } catch (const std::exception& fault) { problem = fault.what(); }
    if (!problem.empty()) {
        Fail(problem);
        co_return;
    }
    co_await engine::Until([] { return ShownBattle::GetIns()->IsBackGroundLoad(); });
    if (ShownBattle::GetIns()->_backGround->HasFailed) {
        Fail("its stage is missing");
        co_return;
    }
    isLoadEnd = true;
    if (auto* single = dynamic_cast<SingleBattleMgr*>(ShownBattle::GetIns())) single->SingleBattleFirstRecoverySetting();
    BattleControl->Init();
}
// Nobody stays in a battle that cannot begin.
void SBattleLoad::Fail(std::string_view why) {
    engine::LogError("the battle cannot begin: " + std::string(why));
    if (auto* ui = quivel::UIManager::GetInstance()) ui->OnReadyViewScene();  // the loading view would lie above the dialog
    auto const goHome = [control = BattleControl] {
        if (control) control->BattleEnd(quivel::ViewScene::MyPage);
    };
    auto const text = [](std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); };
    if (!UiHost::Get().OpenDialog({.title = text("Common_0021"), .text = text("Battle_LoadFailed"), .onClose = goHome}))
        goHome();
}

static GameObject& WithAtlases(GameObject& made) {
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(made, true);
    return made;
}
static GameObject& MadeFrom(const std::string& path) {
    auto& prefabs = GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(path);
    auto* made = prefabs.CreateIns(path);
    if (!made) throw std::runtime_error("there is no layout " + path);
    return WithAtlases(*made);
}
static GameObject& AboveTheTable(const std::string& path) {
    auto& prefabs = GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(path);
    auto* original = prefabs.Get(path);
    if (!original) throw std::runtime_error("there is no layout " + path);
    return WithAtlases(UiHost::Get().Add(UiHost::Layer::View, *original));
}

void SBattleLoad::MakeContainers(ShownBattle& battle) {
    auto& scene = battle.Scene;
    auto& world = MadeFrom("Prefab/Container/_Battle3DContainer");
    scene.Battle3DContainer = world;
    auto& table = world.Need("BtlContainer");
    scene.BtlContainer = table;
    struct Place {
        engine::Ref<GameObject>* place;
        const char* name;
    };
    for (auto [place, name] : {Place{&scene.CardHolder, "CardHolder"}, {&scene.ECardHolder, "ECardHolder"},
                               {&scene.HandDeck, "HandDeck"}, {&scene.EHandDeck, "EHandDeck"},
                               {&scene.FieldCard, "FieldCard"}, {&scene.EFieldCard, "EFieldCard"},
                               {&scene.PCardPlace, "PlayerCardPlace"}, {&scene.ChoiceCardHolder, "ChoiceHolder"},
                               {&scene.EvolveCardHolder, "EvolveCardHolder"}, {&scene.Arrow, "Arrow"},
                               {&scene.AttackArrowHead, "ArrowHead"}})
        *place = table.Need(name);
    auto& camera = world.Need("Camera").NeedComponent<engine::Camera>();
    scene.BattleCamera = camera;
    world.SetLayer(quivel::Global::BATTLE_LAYER, true);
}
void SBattleLoad::MakePanels(ShownBattle& battle) {
    auto& scene = battle.Scene;
    auto& above = AboveTheTable("Prefab/Container/BtlUIContainer");
    scene.BtlUIContainer = above;
    battle.BattleUIContainer = above.NeedComponent<BattleUIContainer>();
    scene.MenuButtonObject = battle.BattleUIContainer->BattleMenuBtn->gameObject();
    scene.AlertDialogue = above.Need("AlertDialogue");
    scene.AlertDialogueLabel = scene.AlertDialogue->Need("DialogueLabel").NeedComponent<engine::Label>();
    scene.AlertDialogue->SetActive(false);
    battle.BattleUIContainer->SetUp(battle);
    battle.SideView(true).StatusParentPanel = above.Need("StatusPanelP");
    battle.SideView(false).StatusParentPanel = above.Need("StatusPanelE");
    for (bool isPlayer : {true, false}) battle.SideView(isPlayer).Setup();
    battle.PlayerView().HideTurnEndButton();
}
void SBattleLoad::MakeDecks(ShownBattle& battle) {
    auto const& data = GameMgr::GetIns()->GetDataMgr();
    auto const cards = [](const quivel::DataMgr::CardIds& deck) { return deck ? *deck : std::vector<int>{}; };
    for (bool isPlayer : {true, false}) battle.MakeCardView(battle.SideView(isPlayer).Side().Class());
    LoadDecks(battle.GetBattle(), {data.GetPlayerClassId(), cards(data.GetCurrentDeckData())},
              {data.GetEnemyClassId(), cards(data.GetCurrentEnemyDeckData())});
    for (bool isPlayer : {true, false}) {
        auto const& side = battle.SideView(isPlayer).Side();
        if (side.DeckCardList.Empty()) throw std::runtime_error(isPlayer ? "the player has no deck" : "the opponent has no deck");
        battle.VfxCreator(side).UpdateStatusPanel(side);
    }
}
}  // namespace battle
