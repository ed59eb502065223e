/*
 * Fills the rows of the quest list and answers what the screen shows for the selected one. Show
 * writes the server's QuestInfo into a row's labels, picture and icons, while Choice derives the
 * picture id, button text and startability from the same data without touching the row. An
 * opponent's row finds its entry through an index that must be set before either call. Its Show
 * adds star and bonus icons without removing earlier ones, so it is meant to run once per created
 * object. The puzzle row neither adds objects nor turns grey, so it can be shown again with newer
 * data.
 */
#include "screens/quests/quest_plates.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "framework/assets/asset_paths.h"
#include "game/decks/class_chara_prm.h"
#include "game/game_assets.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/ui/ui_util.h"
#include "game/widgets/grouped_number.h"
#include "screens/shared/texts.h"

namespace quivel {
using Base = QuestSelectionButtonBase;

void Base::Fields(engine::Binder& b) {
    b("texture", _texture), b("nameLabel", _nameLabel), b("clearLabel", _clearLabel), b("noticeLabel", _noticeLabel);
    b("kindLabel", kindLabel_), b("statusLabel", _statusLabel), b("inside", _questButtonRoot);
    b("selectSprite", _selectSpriteTween);
}
// Callers pass isFetch false for a name in the list of files to load, and true for the path handed
// to GameAssets::Load. Both must use the same id.
std::string Base::PicturePath(std::string_view id, bool isFetch) {
    return GetAssetTypePath(std::string(id), AssetLoadPathType::ClassCharaWideThumbnail, isFetch);
}
void Base::SetTexture(std::string_view id) {
    _texture->mainTexture = GameAssets::Load<engine::Texture>(PicturePath(id, true));
}
void Base::OnClick(std::function<void()> run) {
    gameObject().NeedComponent<engine::Button>().onClick.Set(std::move(run));
}
// Passes true and has no counterpart for taking the grey away, so a row that becomes available has
// to be created anew.
void Base::SetButtonRootToGrey() { UIManager::SetObjectToGrey(*_questButtonRoot, true); }
void Base::SetActiveSelectSprite(bool isSelected) {
    auto& frame = _selectSpriteTween->gameObject();
    // The page calls this on every row at each selection. Without this return, a frame that is
    // already visible would start its fade again.
    if (frame.ActiveSelf() == isSelected) return;
    frame.SetActive(isSelected);
    if (isSelected) _selectSpriteTween->ResetToBeginning();
}
// Sets the label's visibility in both directions, so a later Show can bring back a label that an
// earlier one hid.
void Base::Write(const engine::Ref<engine::Label>& label, std::string_view text) {
    label->gameObject().SetActive(!text.empty());
    label->text = text;
}

// ---- opponents
void QuestClassSelectionButton::Fields(engine::Binder& b) {
    // This override replaces the base's list, so the shared labels stay unbound unless the base is
    // called here.
    Base::Fields(b);
    b("extraLabel", _extraLabel), b("starTable", _starTable);
    b("bonuses", bonuses_), b("bonusRoot", _bonusRoot), b("winBonus", _winBonusObj);
    b.Template("starOriginal", _starOriginal), b.Template("bonusOriginal", bonusOriginal_);
}
// The result points into info.QuestDataList, so it may be used only while that list lives
// unchanged. An extra opponent needs IsOpenExtra as well as IsPlayable.
QuestChoice QuestClassSelectionButton::Choice(const QuestInfo& info) const {
    auto const& one = info.QuestDataList[index_];
    return {.picture = std::to_string(one.BattleData.CharaId),
            .decideTextId = "Quest_0022",
            .isStartable = one.IsPlayable && (info.IsOpenExtra || !one.BattleData.IsExtra),
            .opponent = &one};
}
void QuestClassSelectionButton::Show(const QuestInfo& info) {
    auto const& one = info.QuestDataList[index_];
    // Affects the extra text and the win bonus mark; whether the opponent can be started is
    // decided in Choice, which looks at IsExtra alone.
    bool const isExtra = one.BattleData.IsExtra && !one.BattleData.IsMockBattle;
    gameObject().name = "quest" + std::to_string(one.BattleData.QuestStageId);
    _nameLabel->text = one.Name;
    ClassCharaPrm::SetClassLabelSetting(*_nameLabel, one.BattleData.EnemyClass);
    kindLabel_->text = one.Difficulty;
    SetTexture(std::to_string(one.BattleData.CharaId));
    ShowStars(one);
    ShowBonus(one);
    // An open extra opponent shows its text even on the last day. A closed one shows the other
    // text, except on the last day, when the label is hidden.
    Write(_extraLabel, !isExtra           ? ""
                       : info.IsOpenExtra ? Text("Quest_ExtraOpen")
                       : info.IsLastDay   ? ""
                                          : Text("Quest_ExtraAgain"));
    // A count of 0 means that the opponent has no win bonus, so the mark needs at least 1.
    _winBonusObj->SetActive(!isExtra && one.WinCountForWinBonusPoint >= 1 && one.IsEnableWinBonusPoint());
    // For an opponent that can't be played, the reason takes the place of the notice. A missing
    // notice becomes an empty text and hides the label.
    Write(_noticeLabel, one.IsPlayable ? one.NoticeText.value_or("") : one.PlayFactor);
    // Asks Choice instead of testing again, so that the row and the decide button turn grey under
    // the same rule.
    if (!Choice(info).isStartable) SetButtonRootToGrey();
}
// Shows nothing without missions, stars while some are left, and the clear text instead of the
// stars once all are done. With QuestNum 3 and ClearNum 1, the first star gets achievement_star_02
// and the other two achievement_star_01.
void QuestClassSelectionButton::ShowStars(const QuestOpponentData& one) {
    bool const hasMissions = one.QuestNum >= 1 && !one.BattleData.IsMockBattle;
    // Without hasMissions, an opponent with 0 missions and 0 cleared would count as clear, since 0
    // >= 0.
    bool const isClear = hasMissions && one.ClearNum >= one.QuestNum;
    Write(_statusLabel, hasMissions ? Text("Quest_0004") : "");
    Write(_clearLabel, isClear ? Text("Quest_Clear") : "");
    _starTable->gameObject().SetActive(hasMissions && !isClear);
    // Limits only the stars drawn; isClear above uses the full number of missions.
    constexpr int most = 10;
    for (int i = 0; i < std::min(one.QuestNum, most); ++i) {
        auto& star = engine::AddChild(_starTable->gameObject(), *_starOriginal);
        star.SetActive(true);
        star.GetComponent<engine::Sprite>()->spriteName =
            i < one.ClearNum ? "achievement_star_02" : "achievement_star_01";
    }
    _starTable->Reposition();
}
// The icons for formats come first, then those for classes: two formats and one class give three
// icons in that order.
void QuestClassSelectionButton::ShowBonus(const QuestOpponentData& one) {
    _bonusRoot->SetActive(!one.BattleData.IsMockBattle && !(one.BonusFormatList.empty() && one.BonusClassList.empty()));
    auto const add = [&](std::string_view sprite) {
        auto& icon = engine::AddChild(bonuses_->gameObject(), *bonusOriginal_);
        icon.SetActive(true);
        icon.GetComponent<engine::Sprite>()->spriteName = sprite;
    };
    for (auto const format : one.BonusFormatList) add(UIUtil::GetFormatSmallSpriteName(format));
    for (int const id : one.BonusClassList) add(ClassCharaPrm::GetIconSpriteName(id));
    bonuses_->Reposition();
}

// ---- other entries
namespace {
struct QuestPuzzleSelectionButton final : Base {
    void Show(const QuestInfo& info) override {
        auto const& puzzles = info.PuzzleQuestInfo;
        gameObject().name = "puzzles";
        // The character may be unknown. Then the name stays empty and the class style is left out,
        // but the picture is still chosen by the id.
        auto const* const chara = DataMgr::GetCharaPrmByCharaId(puzzles.CharaId);
        _nameLabel->text = chara ? chara->chara_name : "";
        if (chara) ClassCharaPrm::SetClassLabelSetting(*_nameLabel, int(chara->class_id));
        kindLabel_->text = Text("Puzzle_QuestSelect_0002");
        SetTexture(std::to_string(puzzles.CharaId));
        auto const& all = puzzles.DisplayDatas;
        auto const cleared = std::ranges::count_if(all, &PuzzleDisplayData::IsCleared);
        // The status decides whether the puzzles are clear, not the count, which only feeds the
        // progress text, such as 3/8.
        bool const isClear = puzzles.Status == PuzzleQuestStatus::Cleared;
        Write(_clearLabel, isClear ? Text("Quest_Clear") : "");
        Write(_statusLabel, isClear ? ""
                                    : Text("Puzzle_QuestSelect_0003") + "  " + std::to_string(cleared) + "/" +
                                          std::to_string(all.size()));
        // DisplayFirstTips on the page uses the same test for its tip about additional puzzles, so
        // change both together.
        bool const hasMore =
            std::ranges::any_of(all, [](auto& puzzle) { return puzzle.IsAdditional && !puzzle.IsCleared; });
        Write(_noticeLabel, hasMore ? Text("Puzzle_QuestSelect_0004") : "");
    }
    // Leaves isStartable true and opponent null; the null makes the page hide the win bonus.
    QuestChoice Choice(const QuestInfo& info) const override {
        return {.picture = std::to_string(info.PuzzleQuestInfo.CharaId), .decideTextId = "Puzzle_QuestSelect_0001"};
    }
};
struct QuestEventStorySelectionButton final : Base {
    void Show(const QuestInfo& info) override {
        auto const& story = info.EventStoryQuestInfo;
        gameObject().name = "eventStory";
        _nameLabel->text = Text("Quest_0047");
        kindLabel_->text = Text("Quest_0053");
        SetTexture("event_story");
        Write(_clearLabel, story.IsAllFinish ? Text("Quest_Clear") : "");
        // A NextChapterUnlockPoint of 0 means that no chapter waits for points: the status then
        // takes Quest_0051 and the notice is hidden. Otherwise they show the unlocked chapters out
        // of the total, and the points needed.
        Write(_statusLabel, story.IsAllFinish ? ""
                            : story.NextChapterUnlockPoint
                                ? Text("Quest_0048", {story.UnlockChapterNum, story.ChapterTotalNum})
                                : Text("Quest_0051"));
        Write(_noticeLabel,
              story.NextChapterUnlockPoint
                  ? Text("Quest_0049") + "  " + Text("Quest_0050", {GroupedNumber(story.NextChapterUnlockPoint)})
                  : "");
    }
    QuestChoice Choice(const QuestInfo&) const override { return {"event_story", "Quest_0052"}; }
};
struct QuestEventBossRushButton final : Base {
    void Show(const QuestInfo& info) override {
        auto const& rush = info.BossRushInfo;
        gameObject().name = "bossRush";
        _nameLabel->text = Text("BossRush_0016");
        kindLabel_->text = "";
        SetTexture("boss_rush");
        Write(_clearLabel, "");
        // The first challenge is tested before the finished state, so it wins if both are set.
        Write(_statusLabel, Text(rush.IsFirstChallenge         ? "BossRush_0013"
                                 : rush.IsAllChallengeFinished ? "BossRush_0015"
                                                               : "BossRush_0014"));
        Write(_noticeLabel, rush.IsBossRushUnlocked ? "" : Text("BossRush_Locked"));
        if (!rush.IsBossRushUnlocked) SetButtonRootToGrey();
    }
    // IsDeckRegistered only picks the button text here. The page passes the same flag to
    // EnterBossRush, which has a deck chosen first if there is none.
    QuestChoice Choice(const QuestInfo& info) const override {
        auto const& rush = info.BossRushInfo;
        return {.picture = "boss_rush",
                .decideTextId = rush.IsDeckRegistered ? "BossRush_0008" : "BossRush_0009",
                .isStartable = rush.IsBossRushUnlocked};
    }
};
}  // namespace

// Three of these types are local to this file, so this table is how other code gets at them.
ScreenRows QuestPlateRows() {
    using engine::TypeOf;
    return {.components = {{"QuestClassSelectionButton", &TypeOf<QuestClassSelectionButton>()},
                           {"QuestPuzzleSelectionButton", &TypeOf<QuestPuzzleSelectionButton>()},
                           {"QuestEventStorySelectionButton", &TypeOf<QuestEventStorySelectionButton>()},
                           {"QuestEventBossRushButton", &TypeOf<QuestEventBossRushButton>()}}};
}
}  // namespace quivel
