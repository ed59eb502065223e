/*
 * Shows the quest points of a battle and counts the gained ones into a gauge. Make creates the
 * panel from the server's record, splits the gain into kinds and starts at the total before the
 * battle. Later, ComeIn slides the panel in and ShowPoints counts the basic points and then each
 * kind, with its lines beside the gauge. Every counted number goes through SetQuestPoint, which
 * also notices a new level by comparing with the level of its previous call.
 */
#include "battle/view/result/quest/quest_special_battle_result.h"

#include "battle/view/manager/shown_battle.h"
#include "battle/view/panel_steps.h"
#include "battle/view/result/count_up.h"
#include "battle/view/result/quest/quest_place.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "framework/util/system_text.h"
#include "game/effects/effect_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_gauge.h"
#include "game/widgets/grouped_number.h"

namespace battle {
using engine::Vec3;
namespace tween = engine::tween;

constexpr float QUEST_RESULT_LABEL_DURATION = 0.5f, QUEST_RESULT_LABEL_MOVE_DISTANCE = 50;

static std::string QuestText(std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); }

void QuestSpecialBattleResult::Fields(engine::Binder& b) {
    b("questPointInfo", _questPointInfo), b("questPointGaugeBar", _questPointGaugeBar);
    b("questPointTitle", _questPointTitle), b("questPointLabel", _questPointLabel);
    b("questPointAddLabel", _questPointAddLabel), b("questPointNext", questPointNext_);
    b("questPointRestLabel", _questPointRestLabel), b("winBonusLabel", _winBonusLabel);
    // The layout names its lines "line0" to "line3", with "Title" and "Points" added for the two
    // labels.
    for (std::size_t i = 0; i < lines_.size(); ++i) {
        auto const name = "line" + std::to_string(i);
        b(name, lines_[i].plate), b(name + "Title", lines_[i].title), b(name + "Points", lines_[i].points);
    }
}

// Finds the panel that Make has put below the result, so later steps needn't keep a reference to
// it. Returns null if Make was not called for this result.
QuestSpecialBattleResult* QuestSpecialBattleResult::Of(const BattleResultUIController& result) {
    return result.gameObject().GetComponentInChildren<QuestSpecialBattleResult>(true);
}
QuestSpecialBattleResult& QuestSpecialBattleResult::Make(BattleResultUIController& result,
                                                         const quivel::QuestFinishDetail& finish) {
    auto& object =
        engine::MakeTemplate("Prefab/UI/BattleResult/QuestSpecialBattleResultUI", &result.MainPanel->gameObject());
    object.SetLayer(result.gameObject().layer, true);
    auto& panel = object.NeedComponent<QuestSpecialBattleResult>();
    panel.necessary_ = finish.NecessaryPointList;
    panel.basic_ = finish.AddPoint;
    panel.kinds_ = KindsOf(finish);
    // CurrentPoint already contains the whole gain, so this goes back to the total before the
    // battle. With 500 now, 100 basic points and kinds of 50 and 30, counting starts at 320.
    // kinds_ must be filled before this.
    panel.points_ = finish.CurrentPoint - finish.AddPoint;
    for (auto const& kind : panel.kinds_) panel.points_ -= kind.points;
    panel._questPointTitle->text = QuestText("Battle_Result_QuestPoints");
    panel.questPointNext_->text = QuestText("Battle_Result_QuestNext");
    panel._questPointAddLabel->alpha = 0;
    for (auto& line : panel.lines_) line.plate->alpha = 0;
    panel.ShowWinBonus(finish);
    // Without the level check, this sets the starting level silently. Otherwise the first counted
    // number would look like a level-up from level 0.
    panel.SetQuestPoint(panel.points_, false);
    object.SetActive(true);
    return panel;
}

// In the order of counting. Kinds without points are left out.
std::vector<QuestSpecialBattleResult::Kind> QuestSpecialBattleResult::KindsOf(const quivel::QuestFinishDetail& finish) {
    std::vector<Kind> kinds;
    // Makes a kind with a single line, whose points are also the total of the kind.
    auto const add = [&](std::string_view title, int points) {
        if (points > 0) kinds.push_back({{{QuestText(title), points}}, points});
    };
    add("Battle_Result_QuestWin", finish.WinBonusPoint);
    add("Battle_Result_QuestBonus", finish.GetTotalBonusPoint());
    // Each list of cleared missions becomes one kind: a line for each mission, but one common
    // count over their sum.
    for (auto const* cleared : {&finish.CommonMissionClearInfoList, &finish.CharacterMissionClearInfoList}) {
        if (cleared->empty()) continue;
        auto& kind = kinds.emplace_back();
        kind.points = quivel::QuestFinishDetail::Total(*cleared);
        for (auto const& mission : *cleared) kind.lines.push_back({mission.MissionText, mission.MissionPoint});
    }
    return kinds;
}
void QuestSpecialBattleResult::ShowWinBonus(const quivel::QuestFinishDetail& finish) {
    using Status = quivel::QuestFinishDetail::WinBonusStatus;
    // The label is hidden if the quest has no win bonus or if the player got it in an earlier
    // battle.
    bool const isOffered = finish.WinCountForWinBonusPoint > 0 && finish.WinBonusPointStatus != Status::AlreadyAchieved;
    _winBonusLabel->gameObject().SetActive(isOffered);
    if (!isOffered) return;
    // With 3 wins needed and 1 reached, the text says 2. The lower limit of 0 keeps a surplus of
    // wins from giving a negative number.
    int const missing = std::max(0, finish.WinCountForWinBonusPoint - finish.WinCount);
    _winBonusLabel->text = finish.WinBonusPointStatus == Status::NowAchieved
                               ? QuestText("Quest_0041")
                               : quivel::SystemText::Current().Get("Quest_0039", {std::to_string(missing)});
}

// Takes the total, not a gain. If the levels need 100, 200 and -1, 150 points are level 2 with 50
// of 200: the gauge is at 0.25 and 150 points are left.
void QuestSpecialBattleResult::SetQuestPoint(int points, bool isLvUpCheck) {
    auto const place = QuestPlaceOf(points, necessary_);
    _questPointLabel->text = quivel::GroupedNumber(points);
    _questPointRestLabel->text = quivel::GroupedNumber(place.Rest());
    _questPointGaugeBar->SetValue(place.Filled());
    // Runs for each counted number, so the effect comes at the moment when the gauge passes a
    // limit. If one update passes two limits, it plays once.
    if (isLvUpCheck && place.level > _questLvPrev) {
        ShownBattle::Sound().PlaySe(quivel::SeType::SYS_RESULT_LEVELUP);
        ShownBattle::Effects().Start(quivel::EffectType::CMN_RESULT_GAUGE_1,
                                     _questPointGaugeBar->GetTransformGaugeStartEdge().Position());
    }
    _questLvPrev = place.level;
}

// ---- animations
void QuestSpecialBattleResult::ComeIn() {
    auto& area = _questPointInfo->gameObject();
    tween::MoveFrom(area,
                    {.vector = area.LocalPosition() - Vec3(2000, 0, 0), .time = 0.5f, .delay = 0.3f, .isLocal = true});
}
void QuestSpecialBattleResult::ShowLines(const Kind& kind) {
    // A kind with 6 missions shows its first 4 lines. Its count still covers the sum of all 6.
    for (std::size_t i = 0; i < std::min(lines_.size(), kind.lines.size()); ++i) {
        auto& plate = lines_[i].plate->gameObject();
        lines_[i].title->text = kind.lines[i].title;
        lines_[i].points->text = "+" + std::to_string(kind.lines[i].points);
        tween::AlphaTo(plate, {.to = 1, .time = 0.2f});
        tween::MoveFrom(plate, {.vector = plate.LocalPosition() - Vec3(QUEST_RESULT_LABEL_MOVE_DISTANCE, 0, 0),
                                .time = QUEST_RESULT_LABEL_DURATION,
                                .ease = engine::Ease::OutExpo,
                                .isLocal = true});
    }
}
void QuestSpecialBattleResult::HideLines() {
    for (auto& line : lines_) FadePart(*line.plate, 0, 0.3f);
}
engine::Routine QuestSpecialBattleResult::ShowPoints() {
    // Starts a count and moves points_ to its end at once. The callback therefore keeps the old
    // total: from 320 with a gain of 100, it shows up to 420 while points_ is already 420.
    auto const count = [this](Ref<engine::Label> gain, int points) {
        CountUp(gameObject(), gain, points,
                [self = Ref<QuestSpecialBattleResult>(this), before = points_](int counted) {
                    if (self) self->SetQuestPoint(before + counted, true);
                });
        points_ += points;
    };
    // CountUp must not get 0, so a battle without basic points goes straight to the kinds.
    if (basic_) {
        count(_questPointAddLabel, basic_);
        co_await PlayGaugeUpSe();
    }
    for (auto const& kind : kinds_) {
        ShowLines(kind);
        // No label is passed, because the lines shown just before already give the gain.
        count({}, kind.points);
        co_await PlayGaugeUpSe();
        if (&kind == &kinds_.back()) break;  // the last lines stay visible
        HideLines();
        // Waits for the fade of HideLines. ShowLines reuses the same plates, and its new texts
        // would otherwise appear on lines that are still visible.
        co_await engine::Seconds(0.3f);
    }
}
}  // namespace battle
