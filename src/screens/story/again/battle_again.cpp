#include "screens/story/again/battle_again.h"

#include "framework/assets/download_consent.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_actions.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "net/ask_server.h"
#include "net/requests/story/story_tasks.h"
#include "screens/story/dialogs/story_decks.h"
#include "screens/story/start/chapter_selection_utility.h"

namespace quivel {
namespace {
struct Again {
    battle::ResultActions::Leave leave;
    std::function<void()> done;
    bool isDecided = false;
    DeckPtr deck;  // null if the chapter provides the deck
    const BattleSettingData* battle = nullptr;
    bool isPlayVoice = false;
    std::shared_ptr<const ScenarioTemporaryVoice::DownloadInfo> voices;
};
using AgainPtr = std::shared_ptr<Again>;

// The old battle has been removed, and the story continues with the choices made before.
void Begin(const AgainPtr& run) {
    UIManager::GetInstance()->CreatFadeOpen();
    if (Data::SelectedStoryInfo->IsClassTutorial())
        return StoryChapterSelectionUtility::BeginLesson(*Data::SelectedStoryInfo);
    if (!run->battle || !StoryChapterSelectionUtility::RegisterStoryBattleData(*run->battle)) return GoHome();
    ChangeViewSceneParam how;
    how.IsShow_CardIntroduction = true;
    StartBattle(GameMgr::GetIns()->GetDataMgr().TakeNext(), std::move(how));
}
void Start(const AgainPtr& run) {
    ScenarioTemporaryVoice::Download(run->voices, [run] {
        auto& story = *Data::SelectedStoryInfo;
        if (run->battle) story.SetChapterChara(run->battle->PlayerCharaId);
        story.Part = ScenarioPart::FirstHalf;
        story.Option.IsPlayVoice = run->isPlayVoice;
        story.TemporaryVoiceDownloadInfo = nullptr;
        if (run->deck) StoryChapterSelectionUtility::RegisterStoryBattleDeck(*run->deck);
        auto const leave = [run] {
            GameMgr::GetIns()->GetSoundMgr().StopAllBGM(0.5f);
            run->leave([run] { Begin(run); });
        };
        AskServer(StoryStartTask(story), leave, run->done);  // the request failed, so the result screen stays
    });
}
void Confirm(const AgainPtr& run, engine::Ref<DialogBase> list) {
    auto const* const voices = run->voices && NeedsConsent(run->voices->TotalSize) ? run->voices.get() : nullptr;
    ConfirmStoryDeckAgain(std::move(list), run->deck, voices, [run, isAsked = bool(voices)](bool withVoices) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        run->isDecided = true;
        if (isAsked) run->isPlayVoice = withVoices;
        if (!run->isPlayVoice) run->voices = nullptr;
        Start(run);
    });
}
void Decided(const AgainPtr& run, DialogBase& list, DeckPtr deck) {
    auto const& story = *Data::SelectedStoryInfo;
    auto const& chapter = *story.ChapterData;
    run->battle = chapter.FindBattleSettingDataByDeckSkinId(deck->GetSkinId(false));
    if (!run->battle) run->battle = chapter.FindBattleSettingDataByDeckClassId(deck->GetDeckClassID());
    run->deck = std::move(deck);
    run->voices = nullptr;  // discards the voices of a deck that wasn't confirmed
    if (!run->isPlayVoice) return Confirm(run, list);
    auto const* chara = run->battle ? DataMgr::GetCharaPrmByCharaId(run->battle->PlayerCharaId) : nullptr;
    ScenarioTemporaryVoice::GetDownloadInfo(
        {story.SectionId(), chara ? std::optional(int(chara->class_id)) : std::nullopt, chapter.ChapterId,
         story.SubChapterId, chapter.ExistsSecondHalfStory},
        [run, list = engine::Ref(list)](auto info) {
            if (info->NeedsDownload()) run->voices = std::move(info);
            if (list) Confirm(run, list);
        });
}
void Choose(battle::ResultActions::Leave leave, std::function<void()> done, Format format, DeckAttributeType first) {
    auto const& story = *Data::SelectedStoryInfo;
    auto const run = std::make_shared<Again>(Again{std::move(leave), std::move(done)});
    run->isPlayVoice = story.Option.IsPlayVoice;
    if (story.IsFixedDeck()) return Start(run);
    ChooseStoryDeck({.Chapter = story.ChapterData,
                     .Chara = story.ChapterData->IsDuplicateDeckClass() ? story.ChapterCharaData : nullptr,
                     .DefaultFormat = format,
                     .DefaultAttribute = first,
                     .isRetry = true,
                     .OnDecide = [run](DialogBase& list, DeckPtr deck) { Decided(run, list, std::move(deck)); },
                     .OnClose =
                         [run] {
                             if (!run->isDecided) run->done();
                         }});
}
}  // namespace

void BeginStoryBattleAgain(battle::ResultActions::Leave leave, std::function<void()> done) {
    using Prefs = PlayerPrefsWrapper;
    Choose(std::move(leave), std::move(done), Format(Prefs::GetValue(Prefs::LAST_SELECT_DECK_FORMAT)),
           DeckAttributeType::Invalid);
}
void BeginStoryBattleWithTrialDeck(battle::ResultActions::Leave leave, std::function<void()> done) {
    Choose(std::move(leave), std::move(done), Format::None, DeckAttributeType::TrialDeck);
}
}  // namespace quivel
