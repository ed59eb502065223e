/*
 * Turns server answers and rows of the tutorial table into section, chapter and battle records,
 * and answers lookups on them. A chapter's constructor reads the plain values first, then the
 * parts, which decide the clear status, and last the rewards and battle settings. Each battle
 * setting lays its own overrides over the values that the chapter shares among its classes.
 * Lookups of battle settings and parts return pointers into the chapter's own vectors, so they
 * must not outlive the chapter. Leaders come from DataMgr and texts from Master and SystemText
 * while the records are being built.
 */
#include "net/requests/story/story_records.h"

#include <algorithm>
#include <cstdio>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_util.h"
#include "masterdata/class_character.h"
#include "masterdata/master.h"
#include "net/read.h"
#include "net/requests/account/user_tutorial.h"

namespace quivel {
using engine::Json;
using ChapterClearStatus = StoryChapterData::ChapterClearStatus;

// ---- battles
static std::string MusicIn(const Json& from, std::string_view key) {
    // An id of "0" becomes "NONE" here, so the "0" that BattleSettingData tests for can only mean
    // a missing override, not a chapter without music.
    auto id = from[key].ToText();
    return id == "0" ? "NONE" : id;
}
BattleSettingBaseData::BattleSettingBaseData(const Json& chapter)
    : PlayerCharaId(chapter["chara_id"].ToInt()),
      EnemyCharaId(chapter["enemy_chara_id"].ToInt()),
      EnemyClassId(chapter["enemy_class"].ToInt()),
      EnemyAiId(chapter["enemy_ai_id"].ToInt()),
      FieldId(chapter["battle3dfield_id"].ToInt()),
      BgmId(MusicIn(chapter, "bgm_id")) {}

// The texts and faces of a leader: the skin's own ones, or a variation.
static std::string EmotionOf(int charaId, int variation) {
    // A leader with skin 1201 gives "1201" for variation 0 and "1201_2" for variation 2. An
    // unknown leader gives an empty text.
    auto const* chara = DataMgr::GetCharaPrmByCharaId(charaId);
    if (!chara) return "";
    auto const skin = std::to_string(chara->skin_id);
    return variation ? skin + "_" + std::to_string(variation) : skin;
}
// Zero means "not set" in these ids, so the list is in order of preference: {0, 7, 5} gives 7, and
// {0, 0} gives 0.
static int FirstOf(std::initializer_list<int> ids) {
    auto const* found = std::ranges::find_if(ids, [](int id) { return id != 0; });
    return found == ids.end() ? 0 : *found;
}
BattleSettingData::BattleSettingData(const Json& setting, const BattleSettingBaseData& base)
    : DeckClassId(setting["deck_class_id"].ToInt()),
      EnemyCharaId(base.EnemyCharaId),
      EnemyClassId(base.EnemyClassId),
      EnemyAiId(base.EnemyAiId),
      FieldId(FirstOf({setting.Get("battle3dfield_id_override", 0), base.FieldId})) {
    // The leader that the player's holdings give for this class is the last resort for both skin
    // and leader. It may be null, and then a 0 takes its place.
    auto const* usual = DataMgr::Holdings().GetCharaPrmByClassId(DeckClassId, false);
    DeckSkinId = FirstOf({setting.Get("deck_skin_id_override", 0), usual ? usual->skin_id : 0});
    // Despite its key, skin_id_override is used as a leader id: it stands in line with leader ids,
    // and EmotionOf looks it up as one. With no override and a chapter leader of 0, the usual
    // leader of the class plays.
    PlayerCharaId = FirstOf({setting.Get("skin_id_override", 0), base.PlayerCharaId, usual ? usual->chara_id : 0});
    // The emotion follows the leader actually chosen, so PlayerCharaId has to be settled first.
    PlayerEmotionId = EmotionOf(PlayerCharaId, setting.Get("player_emotion_override", 0));
    EnemyEmotionId = EmotionOf(EnemyCharaId, setting.Get("enemy_emotion_override", 0));
    // The default "0" keeps the chapter's music, which may be "NONE". The override therefore
    // doesn't go through MusicIn, where "0" would switch the music off.
    auto const bgm = setting.Get("bgm_id_override", "0");
    BgmId = bgm == "0" ? base.BgmId : bgm;
}

// ---- chapters
static std::vector<std::string> Split(std::string_view text) {
    // Starting with one part means the result is never empty, so the constructor can call front()
    // on it. "3a 3b" gives {"3a", "3b"}, and an empty text gives {""}.
    std::vector<std::string> parts(1);
    for (char const c : text)
        if (c == ' ')
            parts.emplace_back();
        else
            parts.back() += c;
    return parts;
}
// Optional ids such as RequiredChapterId may be empty; they count as row 0 and never reach the
// number extraction.
static int RowOf(std::string_view chapterId) { return chapterId.empty() ? 0 : UIUtil::ExtractStringNumber(chapterId); }
static ChapterClearStatus StatusOf(const std::vector<StoryChapterData::SubChapterData>& parts) {
    // Of three parts, none cleared gives NotCleared, one or two give AlreadyRead, three give
    // Cleared. An empty list would count as Cleared, so the caller checks ExistsSubChapter first.
    auto const done =
        std::ranges::count(parts, ChapterClearStatus::Cleared, &StoryChapterData::SubChapterData::ClearStatus);
    return done == std::ssize(parts) ? ChapterClearStatus::Cleared
           : done                    ? ChapterClearStatus::AlreadyRead
                                     : ChapterClearStatus::NotCleared;
}

// Members are initialised in the order of the header, not of this list, and some read earlier
// ones: the row numbers need the chapter ids, NextChapterSplitted needs NextChapterId, and
// IsEnableBattleSkip needs ExistsBattle. Moving those declarations could make them read values
// that aren't set yet.
StoryChapterData::StoryChapterData(const Json& data)
    : StoryId(data["story_id"].ToInt()),
      SectionId(data["section_id"].ToInt()),
      CharaId(data["chara_id"].ToInt()),
      ChapterId(data["chapter_id"].ToText()),
      NextChapterId(data["next_chapter_id"].ToText()),
      ExistsSecondHalfStory(data["battle_exists"].ToBool()),
      ExistsStoryMovie(data["show_subtitles"].ToInt() == 1),
      IsMaintenanceChapter(data["is_maintenance_chapter"].ToBool()),
      IsReleased(data["is_released"].ToBool()),
      IsLocked(data["is_lock"].ToBool()),
      UnlockConditionText(ReadLines(data["unlock_text"])),
      LastChapterClearTextId(data["chapter_clear_text_id"].ToText()),
      SelectionDisplayPosition(data.Get("selection_display_position", "")),
      SelectionTextId(data.Get("selection_text_id", "")),
      RequiredChapterId(data.Get("required_chapter_id", "")),
      ChapterRowNum(RowOf(ChapterId)),
      RequiredChapterRowNum(RowOf(RequiredChapterId)),
      NextChapterSplitted(Split(NextChapterId)),
      ExistsBattle(ExistsSecondHalfStory),
      IsEnableBattleSkip(ExistsBattle && data["is_skip_enabled"].ToBool()),
      EnemyAiId(data["enemy_ai_id"].ToInt()),
      MapIconPos{data["x_coordinate"].ToFloat(), data["y_coordinate"].ToFloat()},
      IsDisplayMapIcon(data["show_coordinate"].ToInt() == 1),
      // Some servers send the key with this stray space, some without.
      IsEnableDragMapBG(data[data.Has("is_camera_ movable") ? "is_camera_ movable" : "is_camera_movable"].ToInt() == 1),
      ChapterButtonBgId(data["bg_file_name"].ToInt()),
      ChapterEffectPath(data["chapter_effect_path"].ToText()) {
    // Where the story branches, the first way alone sets the row: for "3a 3b" it is taken from
    // "3a".
    NextChapterRowNum = RowOf(NextChapterSplitted.front());
    if (auto const* parts = data.Find("sub_chapters"))
        for (auto const& part : parts->Items())
            SubChapterDatas.push_back(
                {part["story_id"].ToInt(), part["sub_chapter_id"].ToInt(),
                 part["is_finish"].ToBool() ? ChapterClearStatus::Cleared : ChapterClearStatus::NotCleared,
                 part.Get("is_maintenance_chapter", false)});
    // Once a chapter has parts, their statuses decide and the chapter's own is_finish and
    // is_skipped are ignored. Otherwise finished wins over skipped, and skipped counts as
    // AlreadyRead.
    if (ExistsSubChapter())
        ClearStatus = StatusOf(SubChapterDatas);
    else if (data["is_finish"].ToBool())
        ClearStatus = ChapterClearStatus::Cleared;
    else if (data["is_skipped"].ToBool())
        ClearStatus = ChapterClearStatus::AlreadyRead;
    for (auto const& reward : data["story_reward"].Items())
        Rewards.push_back(
            {reward["reward_type"].ToInt(), reward["reward_detail_id"].ToLong(), reward["reward_number"].ToInt()});
    // The shared values are read once and serve as the fallback for each setting. A setting for
    // class 0 is dropped, so the list can end up empty even if the server sent entries.
    BattleSettingBaseData const shared(data);
    for (auto const& setting : data["battle_settings"].Items())
        if (setting["deck_class_id"].ToInt() != 0) BattleSettingDatas.emplace_back(setting, shared);
    // Only a chapter with letters in its id gets a route name. Section 2, leader 5 and way "a"
    // look up the text "Route_2_5_a".
    if (auto const way = UIUtil::ExtractStringAlphabet(ChapterId); !way.empty())
        RouteName =
            SystemText::Current().Get("Route_" + std::to_string(SectionId) + "_" + std::to_string(CharaId) + "_" + way);
}
// A chapter opens when the player reaches its step and is cleared once the player is past it. For
// a row with step 20, step 10 leaves it closed, step 20 opens it, and step 30 clears it. It has no
// battle settings, so the class and leader lists stay empty.
StoryChapterData::StoryChapterData(const TutorialAreaSelect& row, int tutorialStep)
    : SectionId(StorySection::TUTORIAL_SECTION_ID),
      CharaId(ClassCharacterMasterData::LOSARIA_CHARA_ID),
      ChapterId(row.ChapterId),
      ExistsStoryMovie(row.ExistsStoryMovie),
      IsReleased(tutorialStep >= row.TutorialStep),
      ClearStatus(row.TutorialStep < tutorialStep ? ChapterClearStatus::Cleared : ChapterClearStatus::NotCleared),
      ChapterRowNum(RowOf(ChapterId)),
      ExistsBattle(true),
      IsEnableBattleSkip(tutorialStep == UserTutorial::TUTORIAL_END),
      MapIconPos(row.MapIconPos),
      IsDisplayMapIcon(true),
      IsEnableDragMapBG(true),
      ChapterButtonBgId(row.ChapterButtonBgId),
      TutorialStep(row.TutorialStep) {}

bool StoryChapterData::IsBranchChapter() const { return !UIUtil::ExtractStringAlphabet(ChapterId).empty(); }
bool StoryChapterData::IsFixedDeck() const {
    return SectionId == StorySection::TUTORIAL_SECTION_ID || IsClassTutorial();
}
bool StoryChapterData::IsSkipBattle() const {
    using Prefs = PlayerPrefsWrapper;
    // The preference is read on each call, so this answer and that of IsDoBattle can change while
    // the chapter record stays the same.
    return IsEnableBattleSkip && Prefs::GetBool(Prefs::IS_SKIP_CLEARED_STORY_BATTLE);
}
static std::vector<int> EachOnce(const std::vector<BattleSettingData>& settings, int BattleSettingData::*id) {
    std::vector<int> ids;
    // Searching the short result instead of sorting keeps the order of the settings: classes 3, 1,
    // 3 give {3, 1}.
    for (auto const& setting : settings)
        if (std::ranges::find(ids, setting.*id) == ids.end()) ids.push_back(setting.*id);
    return ids;
}
std::vector<int> StoryChapterData::AvailableDeckClassList() const {
    return EachOnce(BattleSettingDatas, &BattleSettingData::DeckClassId);
}
std::vector<int> StoryChapterData::CharaIdList() const {
    return EachOnce(BattleSettingDatas, &BattleSettingData::PlayerCharaId);
}
bool StoryChapterData::IsDuplicateDeckClass() const {
    // Fewer distinct classes than settings means that a class repeats: classes 3, 1, 3 give 2
    // against 3.
    return AvailableDeckClassList().size() < BattleSettingDatas.size();
}
template <class Row>
static const Row* FirstWith(const std::vector<Row>& rows, int Row::*member, int id) {
    auto const found = std::ranges::find(rows, id, member);
    return found == rows.end() ? nullptr : &*found;
}
const BattleSettingData* StoryChapterData::FindBattleSettingDataByDeckSkinId(int id) const {
    return FirstWith(BattleSettingDatas, &BattleSettingData::DeckSkinId, id);
}
const BattleSettingData* StoryChapterData::FindBattleSettingDataByDeckClassId(int id) const {
    // When IsDuplicateDeckClass is true this finds only the first leader of the class; the others
    // need a search by skin or leader.
    return FirstWith(BattleSettingDatas, &BattleSettingData::DeckClassId, id);
}
const BattleSettingData* StoryChapterData::FindBattleSettingDataByPlayerCharaId(int id) const {
    return FirstWith(BattleSettingDatas, &BattleSettingData::PlayerCharaId, id);
}
const StoryChapterData::SubChapterData* StoryChapterData::FindSubChapterData(int id) const {
    return FirstWith(SubChapterDatas, &SubChapterData::SubChapterId, id);
}
bool StoryChapterData::IsFirstClearedBy(std::optional<int> subChapterId) const {
    // Every part except the one just played must already be cleared. With part 1 cleared and part
    // 2 open, playing 2 gives true and playing 1 again gives false. A chapter without parts passes
    // as long as it isn't cleared. The stored status must still be the one from before this play.
    return !IsCleared() && (subChapterId == SUB_CHAPTER_ALL || std::ranges::all_of(SubChapterDatas, [&](auto& part) {
                                return part.SubChapterId == subChapterId ||
                                       part.ClearStatus == ChapterClearStatus::Cleared;
                            }));
}
std::vector<int> StoryChapterData::AllSubStoryIds() const {
    std::vector<int> ids;
    for (auto const& part : SubChapterDatas) ids.push_back(part.StoryId);
    return ids;
}
std::vector<int> StoryChapterData::GetStartStoryIds(std::optional<int> subChapterId) const {
    // Playing all parts starts one story for each of them, while GetFinishStoryId reports a single
    // id.
    if (subChapterId == SUB_CHAPTER_ALL) return AllSubStoryIds();
    return {GetFinishStoryId(subChapterId)};
}
int StoryChapterData::GetFinishStoryId(std::optional<int> subChapterId) const {
    // An id that matches no part is treated like no id at all and gives the chapter's own StoryId.
    auto const* part = subChapterId ? FindSubChapterData(*subChapterId) : nullptr;
    return part ? part->StoryId : StoryId;
}
StoryChapterPtr StoryInfo::FindChapterData(std::string_view chapterId) const {
    // The list must hold no null pointers, as each entry is dereferenced. The result shares
    // ownership, so the chapter survives a replacement of the list.
    auto const found = std::ranges::find(ChapterDataList, chapterId,
                                         [](auto& chapter) { return std::string_view(chapter->ChapterId); });
    return found == ChapterDataList.end() ? nullptr : *found;
}

// ---- sections
static StoryApiType ApiTypeOf(int number) {
    // The server's numbers are the enum's positions, 0 for None to 3 for EventStory, so the
    // enumerators must keep their order. A 4 is logged and becomes None.
    if (number >= int(StoryApiType::None) && number <= int(StoryApiType::EventStory)) return StoryApiType(number);
    engine::LogError("StorySectionのstory_type_overwriteに想定外の値が設定された");
    return StoryApiType::None;
}
static std::string TitleOf(std::string_view key) {
    return std::string(Master::Current()->GetStorySectionTitleText(key));
}
StorySectionData::StorySectionData(const Json& data)
    : Id(data["section_id"].ToInt()),
      Name(TitleOf(data["name"].ToText())),
      ImageName(data["image_name"].ToText()),
      IsLeaderSelect(data["is_leader_select"].ToBool()),
      IsFinish(data["is_finished"].ToBool()),
      IsUnderMaintenance(data["is_under_maintenance"].ToBool()),
      IsNew(data.Get("is_new", false)),
      IsSpoiler(data.Get("is_spoiler", false)),
      ReleasedCharaCount(data["released_chara_count"].ToInt()),
      FinishedCharaCount(data["finished_chara_count"].ToInt()),
      BackGroundId(data["back_ground_id"].ToInt()),
      StoryApiType(ApiTypeOf(data.Get("story_type_overwrite", 0))),
      SpoilerMessage(IsSpoiler ? data.Get("spoiler_message", "") : ""),
      ChapterSelectionView(data["chapter_select_type"].ToInt() == 2 ? ViewScene::StoryChapterSelectionFlowChart
                                                                    : ViewScene::AreaSelect) {
    // Two digits at least: section 3 looks up "story_section_no_03". The prefix has 17 characters
    // and an int at most 11, so 32 bytes hold it with the closing null.
    char number[32];
    std::snprintf(number, sizeof number, "story_section_no_%02d", Id);
    NameNo = TitleOf(number);
}
bool StorySectionData::IsTutorialCategory() const { return Id == StorySection::TUTORIAL_SECTION_ID; }
StorySectionPtr StorySection::GetSectionData(int sectionId) const {
    // The result for an unknown id isn't null but has Id 0, so a caller has to compare Id to
    // notice the miss.
    auto const found = std::ranges::find(DataList, sectionId, [](auto& section) { return section->Id; });
    return found == DataList.end() ? std::make_shared<const StorySectionData>() : *found;
}

// ---- leaders
int StoryLeaderSelectData::ClassId() const {
    auto const* chara = DataMgr::GetCharaPrmByCharaId(CharaId);
    return chara ? int(chara->class_id) : 0;
}
std::vector<int> StoryLeaderSelect::LeaderCharaIds() const {
    std::vector<int> ids;
    for (auto const& leader : DataList) ids.push_back(leader.CharaId);
    return ids;
}
const StoryLeaderSelectData* StoryLeaderSelect::FindLeaderSelectDataByClassId(int classId) const {
    // Each comparison looks the leader up again through ClassId. Leaders unknown to DataMgr have
    // class 0, so a search for 0 would find the first of those.
    auto const found = std::ranges::find(DataList, classId, &StoryLeaderSelectData::ClassId);
    return found == DataList.end() ? nullptr : &*found;
}
}  // namespace quivel
