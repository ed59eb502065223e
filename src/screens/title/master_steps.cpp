/*
 * Loads the master tables, checks the downloaded text masters and waits until the game's settings
 * are ready. MasterInitializer makes a new Master current, connects its events and then refreshes
 * it, including the AI's tables if a battle continues. MasterDataChecker and the dialog for
 * unreadable tables repair in the same way: they delete the saved hashes of the bundles and
 * restart the program. The steps that have to wait do so through WhenTrue, a routine on the host
 * that calls back once its condition holds.
 */
#include "master_steps.h"

#include <filesystem>

#include "engine/core/log.h"
#include "framework/assets/asset_manager.h"
#include "framework/boot/set_up.h"
#include "framework/boot/software_reset.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/global/rules.h"
#include "game/player/downloaded_tables.h"
#include "game/ui/ui_manager.h"
#include "net/requests/account/load_detail.h"
#include "screens/shared/texts.h"
#include "title_battle_recovery.h"

namespace quivel {
static constexpr std::string_view bundleEnding = ".pakrel";

// Both functions are taken by value, so they and what they capture live in the routine during the
// wait.
static engine::Routine WhenTrue(std::function<bool()> isTrue, std::function<void()> run) {
    co_await engine::Until(isTrue);
    run();
}

// ---- tables

// The dialog must be above the covers of the start. Unreadable files are downloaded again after a restart.
static void TellUnreadable(const std::vector<std::string>& bundles) {
    // Copies the names, because the dialog may close after their owner is gone. The hashes must be
    // deleted before the restart, or the same files would be kept.
    auto const repair = [bundles] {
        if (Toolbox::AssetManager) Toolbox::AssetManager->DeletePakrelAssetHash(bundles);
        SoftwareReset::exec();
    };
    // The repair hangs on closing and not on the button, so the dialog can't be left without it.
    UiHost::Get().OpenDialog({.size = DialogSize::M,
                              .title = Text("System_0055"),
                              .text = Text("System_0052"),
                              .layout = DialogButtonLayout::BlueButton,
                              .button1 = Text("Dia_Title_001_Button"),
                              .onClose = repair,
                              .isSystem = true,
                              .canCloseBeside = false});
}

// Returns the AI's tables for a battle that continues, or nullopt if there is none.
static std::optional<AICsvLoadingInfo> OpponentOf(const BattleRecovery& battle) {
    // The flag is still set at this point; NextSceneSwitcher clears it in a later step.
    if (!UIManager::GetInstance()->isBattleRecovery) return std::nullopt;
    auto& records = IRecoveryRecords::Current();
    auto const& single = battle.SingleBattleRecoveryContentsCreator;
    // A single battle needs both a matching type and a loaded recovery, as its enemy is read from
    // the latter.
    bool const isSingle =
                   (battle::BattleTraits::Of(records.GetRecoveryBattleType()) & battle::BattleTraits::Single) && single,
               isAINetwork = records.IsExistsAINetworkRecoveryFile();
    if (!isAINetwork && !isSingle) return std::nullopt;
    // If both kinds are present, the AI network file decides.
    auto const enemy = isAINetwork ? records.ReadAINetworkEnemy() : single->Enemy();
    return AICsvLoadingInfo{enemy.AIDeckId, enemy.AIStyleId, enemy.AIEmoteId};
}

static void SetUpAINetworkEnemy() {
    auto& data = GameMgr::GetIns()->GetDataMgr();
    if (!data.Next.Mode.IsAINetwork) return;
    auto const enemy = IRecoveryRecords::Current().ReadAINetworkEnemy();
    data.SetCurrentEnemyDeckDataFromAIDeck({.classID = enemy.ClassId,
                                            .difficulty = enemy.AIDifficulty,
                                            .logicLevel = enemy.AILevel,
                                            .maxLife = 20,
                                            .deckId = enemy.AIDeckId,
                                            .styleId = enemy.AIStyleId});
}

void MasterInitializer::Start() {
    Master::SetCurrent(std::make_shared<Master>(std::make_shared<DownloadedTables>()));
    auto const master = Master::Current();
    // Captures a raw pointer because the handler is stored in the Master itself. A shared pointer
    // would form a cycle and keep it alive forever.
    master->OnFailed.Add([raw = master.get()](std::string_view) { TellUnreadable(raw->Paths); });
    master->OnTablesRead.Add(SetDeckListDataWithLodeIndex);
    master->OnAIDataLoaded.Add([] { GameMgr::GetIns()->GetDataMgr().RegisterAllAIData(); });
    // Comes after the handlers are added, so that no event of the loading is missed.
    master->Refresh(OpponentOf(*_battleRecovery));
    // The enemy's deck is set before the step finishes, so the following steps find it in place.
    auto const loaded = [finish = Finishing()] {
        SetUpAINetworkEnemy();
        finish();
    };
    // The condition holds a shared pointer, so it watches this Master even if another becomes
    // current.
    m_coroutineObj->StartRoutine(WhenTrue([master] { return master->isMasterDataLoaded; }, loaded));
}

void MasterDataChecker::Start() {
    // Earlier versions of the program downloaded the card data as this file. Now the server sends it (user_steps.cpp).
    std::string const old = AppFolders::persistentData + "/a/master_card_master" + std::string(bundleEnding);
    // With an error code, a failure is logged and doesn't throw, which would end the start-up. A
    // file that doesn't exist is not an error.
    std::error_code error;
    std::filesystem::remove(old, error);
    // "can't delete the old file"
    if (error) LocalLog::AccumulateTraceLog("旧CardMasater:" + old + " の削除に失敗\n" + error.message());

    std::vector<std::string> MasterDataNameList;
    for (auto name : {"master_cardnametextmaster", "master_cardsetnametextmaster", "master_cardvoicetextmaster",
                      "master_skilldesctextmaster"})
        MasterDataNameList.push_back(name + std::string(bundleEnding));
    auto& assets = *Toolbox::AssetManager;
    isFinished = assets.CheckSavedDataAccuracy(MasterDataNameList);
    // Otherwise the step stays unfinished, so no later step works with the damaged tables before
    // the restart.
    if (isFinished) return;
    engine::LogWarning("a text master is damaged: it is fetched anew");
    assets.DeletePakrelAssetHash(MasterDataNameList);
    SoftwareReset::exec();
}

// ---- settings

void GameSettingsInitializer::Start() {
    ToolboxGame::SetUp->InitGameSetting();
    // Checked in this order, so the atlases are asked about only if the UIManager exists. It is
    // fetched anew at each check, as it may appear or vanish during the wait.
    auto const isReady = [] {
        auto* ui = UIManager::GetInstance();
        return Global::IS_LOAD_ALLDONE && GameMgr::GetIns()->GetEffectMgr().IsPreInEffectReady && ui &&
               ui->AtlasManager().isLoadFinish;
    };
    m_coroutineObj->StartRoutine(WhenTrue(isReady, Finishing()));
}
}  // namespace quivel
