/*
 * Registers the components and templates of the screen folders with the engine, then gives other
 * parts of the game the callbacks they need to open screens, such as those after a battle.
 * AddScreens does all of this in one call.
 */
#include "screens.h"

#include "battle/view/table/battle_parts.h"
#include "game/panels/reward_base.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "rows.h"
#include "screens/account/account_dialogs.h"
#include "screens/cards/card_detail.h"
#include "screens/decks/confirm/matches.h"
#include "screens/decks/confirm/practice.h"
#include "screens/home/treasure/treasure_box_cp_dialog.h"
#include "screens/matching/matching_hooks.h"
#include "screens/other/other_menu.h"
#include "screens/other/web_pages.h"
#include "screens/shared/scene_transition.h"
#include "screens/story/again/battle_again.h"

namespace quivel {
void AddScreens() {
    // Each ROWS entry of the included table becomes a function name, so ROWS(ScenarioSound) stands
    // for ScenarioSoundRows. A new folder needs an entry there and a function of that name.
    constexpr ScreenRows (*folders[])() = {
#define ROWS(Folder) Folder##Rows,
#include "screens/row_tables.inc"
#undef ROWS
    };
    for (auto const rows : folders) {
        auto const folder = rows();
        engine::AddComponentRows(folder.components);
        engine::AddTemplateRows(folder.templates);
    }
    battle::AddBattleParts();
    auto& afterBattles = battle::ResultActions::Get();
    afterBattles.practiceAgain = ChooseDeckForPractice;
    afterBattles.matchAgain = ChooseDeckForNextMatch;
    afterBattles.storyAgain = BeginStoryBattleAgain;
    afterBattles.storyAgainWithTrialDeck = BeginStoryBattleWithTrialDeck;
    afterBattles.report = [](std::int64_t battleId) { DialogReportToManagement::Create(battleId); };
    ConnectMatching();
    UseSceneTransitions();
    JoinWebPages();
    JoinAccountDialogs();
    // static keeps the result of Follow after this function returns, and a second call wouldn't
    // follow the changes twice.
    static auto const money = PlayerStaticData::OnGoodsChanged().Follow([](UserGoods::Type type, std::int64_t, int) {
        auto* const ui = UIManager::GetInstance();
        if (ui && type == UserGoods::Type::Crystal) ui->UpDateCrystalNum();
        // The Rupy number is left alone while a treasure box opens; crystals have no such
        // exception.
        if (ui && type == UserGoods::Type::Rupy && !IsTreasureBoxOpening()) ui->UpDateRupyNum();
    });
    RewardBase::OpenCardDetail = [](int card) { CardDetailUI::Open({.cardIds = {card}, .cardId = card}); };
}
}  // namespace quivel
