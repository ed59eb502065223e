/*
 * Leads the player from a chosen quest to its battle. ChooseDeckForQuest asks the server for the
 * decks and opens the list, a chosen deck goes to QuestDeckSelectConfirmDialog, and DecideDeck
 * hands it to PlayQuest, which fills the DataMgr and calls PlayAgainstQuestOpponent. There the
 * AI's data is loaded before the server is asked, and StartBattle comes last. A rematch takes the
 * same path: InstallQuestResultActions gives the result functions that rebuild the quest from the
 * shown battle and pass a `leave` function along. Whether `leave` is empty decides if an old
 * battle is removed first and where a failure ends.
 */
#include "screens/quests/quest_start.h"

#include <algorithm>

#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/result_parts.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/last_deck.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/puzzle/puzzle_util.h"
#include "screens/quests/last_used_deck.h"
#include "screens/quests/quest_dialogs.h"
#include "screens/shared/texts.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using Leave = QuestDeckSelectConfirmDialog::Leave;

// Holds the next battle while it's put together, until TakeNext hands it to StartBattle.
static DataMgr& NextBattle() { return GameMgr::GetIns()->GetDataMgr(); }

// ---- starting the battle
void PlayAgainstQuestOpponent(int enemyAiId, int enemyClass, std::function<TaskPtr()> start,
                              std::function<void()> givenUp) {
    auto const master = Master::Current();
    auto const* const setting = master->QuestAISettingList.GetSettingData(enemyAiId);
    // Without a setting there are no ids to load. This ends before the loading view is opened, so
    // nothing has to be closed.
    if (!setting) {
        DataMgr::TellUnknownOpponent(std::to_string(enemyAiId));
        return givenUp();
    }
    UiHost::Get().LoadingViews().CreateInSceneCenter({.force = true});
    master->LoadAICsv({setting->DeckId, setting->StyleId, setting->EmoteId},
                      [=, start = std::move(start), givenUp = std::move(givenUp)] {
                          // Closed first, so the view is gone whether the battle starts or givenUp
                          // is called.
                          UiHost::Get().LoadingViews().CloseInSceneCenter(true, false);
                          auto& data = NextBattle();
                          if (!data.SetQuestAILogicAndDeckData(enemyClass, enemyAiId)) return givenUp();
                          data.LoadEnemy();
                          // start() isn't called until the AI's data is loaded and accepted, so
                          // the server isn't told of a battle that has already failed here. If the
                          // request fails, givenUp is called as well.
                          AskServer(
                              start(),
                              [] {
                                  ChangeViewSceneParam how;
                                  how.IsShow_CardIntroduction = true;
                                  StartBattle(NextBattle().TakeNext(), std::move(how));
                              },
                              givenUp);
                      });
}
static void PlayQuest(const DeckPtr& deck, const QuestBattleData& quest, std::function<void()> givenUp) {
    TakeIntoBattle(*deck, DataMgr::BattleType::Quest);
    // Saved before the server is asked, so ChooseDeckForQuest finds this deck again even if the
    // battle doesn't start.
    QuestLastUsedDeckSaveDataManager().SaveDeck(quest.QuestStageId, *deck);
    NextBattle().PrepareQuest(quest);
    PlayAgainstQuestOpponent(
        quest.EnemyAiId, quest.EnemyClass,
        [quest] { return QuestStartTask(quest.QuestStageId, quest.ExtraDeckScheduleId); }, std::move(givenUp));
}

// ---- choosing the deck
void SetDeckPointUpText(DeckUI& plate, const QuestDecks& decks) {
    auto const& deck = plate.Deck();
    // The format and the class must both be listed: a listed class in a format that isn't listed
    // gets no mark. The check for a missing deck comes first, because the rest reads from it.
    bool const isBonus = deck && !deck->IsNoCard() && std::ranges::count(decks.BonusFormatList, deck->Format) &&
                         std::ranges::count(decks.BonusClassList, deck->GetDeckClassID());
    // The label is set in both cases, so a plate that gets another deck doesn't keep the mark of
    // the old one.
    plate.SetTextAppealLabelRight(isBonus ? Text("Quest_0029") : "");
}
void ChooseDeckForQuest(const QuestBattleData& quest, Leave leave, std::function<void()> done) {
    auto const task = QuestDeckListTask(quest.QuestStageId);
    // Serves success and failure, so the caller hears of both. `done` is empty by default, hence
    // the check.
    auto const end = [done = std::move(done)] {
        if (done) done();
    };
    auto const choose = [raw = task.get(), quest, leave = std::move(leave), end] {
        auto const last = QuestLastUsedDeckSaveDataManager().GetDeck(quest.QuestStageId);
        auto options = leave ? MarkLastDeck() : DeckSelectUI::InitOptions();
        // Mock battles get no bonus mark. The lambda copies the decks out of the answer and takes
        // the previous customization before it's replaced, then calls that one after its own, so
        // the marks set by MarkLastDeck's options aren't lost.
        if (!quest.IsMockBattle)
            options.OnUpdateDeckUICustomize = [decks = raw->answer,
                                               more = options.OnUpdateDeckUICustomize](DeckUI& plate) {
                SetDeckPointUpText(plate, decks);
                if (more) more(plate);
            };
        using Getter = DeckSelect::FirstDisplayPageIndexGetter::QuestFirstDisplayPageIndexGetter;
        options.FirstDisplayPageIndexGetter = std::make_shared<Getter>(quest.QuestStageId);
        // The list opens in the format of the deck last used for this quest; without one, in the
        // format stored in the preferences.
        DeckSelectUIDialog::Create(
            Text("Quest_0017"), raw->answer.DeckGroupListData,
            last ? last->Format : Format(Prefs::GetValue(Prefs::LAST_SELECT_DECK_FORMAT)),
            DeckSelectUIDialog::eFormatChangeUIType::UseOtherCategory, !leave,
            [quest, leave](DialogBase& list, DeckPtr deck) {
                QuestDeckSelectConfirmDialog::Create(list, std::move(deck), quest, leave);
            },
            std::move(options));
        end();
    };
    AskServer(task, choose, end);
}
void QuestDeckSelectConfirmDialog::Create(DeckListDialog list, DeckPtr deck, const QuestBattleData& quest,
                                          Leave leave) {
    if (!IsDeckReady(list, deck)) return;
    // The quest is captured by value, because the reference may no longer be valid when the player
    // confirms.
    auto const shown = CompleteDeckDecideDialog::CreateForSingleDeck(
        std::move(list), deck, false, [deck, quest, leave = std::move(leave)] { DecideDeck(deck, quest, leave); });
    if (shown.DecisionUI && quest.IsMockBattle)
        shown.DecisionUI->SetText(Text("Quest_0026", {engine::Label::Plain(deck->GetDeckName())}), "");
}
void QuestDeckSelectConfirmDialog::DecideDeck(const DeckPtr& deck, const QuestBattleData& quest, const Leave& leave) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
    // Without `leave` there's no battle to remove, so a failure needs no change of screen and its
    // callback is empty.
    if (!leave) return PlayQuest(deck, quest, [] {});
    GameMgr::GetIns()->GetSoundMgr().StopAllBGM(0.5f);
    // What follows has to wait in this callback: PlayQuest fills the data of the next battle, and
    // the finished one must be gone by then.
    leave([deck, quest] {
        UIManager::GetInstance()->CreatFadeOpen();
        // The old battle has been removed, so a failure leads to the quests.
        PlayQuest(deck, quest, [] { UiHost::Get().ChangeViewScene(ViewScene::QuestSelectionPage); });
    });
}

// ---- the next battle, from the result of the last one
static QuestBattleData QuestOf(const battle::BattleSetup& battle) {
    // An empty text means no override and becomes 0, while "12" becomes 12. Other texts have to
    // begin with a number, since std::stoi throws otherwise.
    auto const override = [](const std::string& words) { return words.empty() ? 0 : std::stoi(words); };
    auto const& enemy = battle.Enemy;
    return {.QuestStageId = battle.QuestStageId,
            .ExtraDeckScheduleId = battle.ExtraDeckScheduleId,
            .Battle3dFieldID = battle.StageId,
            .IsExtra = battle.IsExtraQuest,
            .IsMockBattle = battle.IsMockBattle,
            .BgmId = battle.BgmId,
            .CharaId = enemy.CharaId,
            .EnemyClass = battle.Opponent.classID,
            .EnemyAiId = battle.Opponent.enemyAiID,
            .EmblemId = enemy.EmblemId,
            .DegreeId = enemy.DegreeId,
            .PlayerEmotionOverride = override(battle.Player.EmotionId),
            .EnemyEmotionOverride = override(enemy.EmotionId)};
}
// Has to run before a result uses these actions, as it's what connects them to the quests.
void InstallQuestResultActions() {
    using battle::ResultActions;
    auto& actions = ResultActions::Get();
    actions.questAgain = [](ResultActions::Leave leave, std::function<void()> done) {
        // QuestOf copies the values from the shown battle right here, so the quest is still known
        // once `leave` has removed that battle.
        ChooseDeckForQuest(QuestOf(battle::ShownBattle::SetUpNow()), std::move(leave), std::move(done));
    };
    actions.questMissions = OpenQuestMissions;
    actions.chooseOtherQuestPuzzle = [](ResultActions::Leave leave, std::function<void()> done) {
        PuzzleQuestSelectDialog::OpenOfQuest(
            [leave = std::move(leave)](const PuzzleQuestData& puzzle, int difficulty) {
                GameMgr::GetIns()->GetSoundMgr().StopAllBGM(0.5f);
                leave([&puzzle, difficulty] {
                    UIManager::GetInstance()->CreatFadeOpen();
                    PuzzleUtil::StartQuestPuzzle(puzzle, difficulty);
                });
            },
            [done = std::move(done)](auto*) { done(); });
    };
}
}  // namespace quivel
