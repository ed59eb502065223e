// Battle pass points of a battle: their sources, and the gauge that fills level by level.
#include "battle/view/manager/shown_battle.h"
#include "battle/view/panel_steps.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "engine/core/templates.h"
#include "engine/data/json.h"
#include "engine/tween/tween.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_gauge.h"
#include "game/widgets/grouped_number.h"
#include "net/requests/battle_pass/battle_pass_tasks.h"

namespace battle {
using engine::Ref, engine::Seconds, engine::Vec3, quivel::EffectType, quivel::SeType;
using PassLevels = quivel::BattlePassUtility;
using PassPoints = quivel::BattlePassGaugeInfo;
namespace tween = engine::tween;

namespace {
std::string PassText(std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); }

// The routine AddBattlePassPoint takes its start and end from points_, so LvUpInitialize has to
// run first. Show sets level, bar, missing points and sparks together, both for the resting states
// and for each update of Fill.
class BattlePassGuage : public engine::Component {
public:
    void LvUpInitialize(const PassPoints& points) {
        points_ = points;
        resultIcon->spriteName = points.IsPremium ? "icon_battlepass_premium" : "icon_battlepass_normal";
        resultNextTitle->text = PassText("BattlePass_0009");
        Show(points.BeforeCurrentLevel, points.BeforeGaugeValue(), points.BeforeLevelNextLevelRequiredPoint());
    }
    // Fills the gauge through each gained level up to the current points.
    static engine::Routine AddBattlePassPoint(Ref<BattlePassGuage> self) {
        auto const& points = self->points_;
        int const last = points.CurrentLevel;
        float from = points.BeforeGaugeValue();
        co_await Seconds(0.5f);
        self->gaugeSparks->SetActive(true);
        // The first fill starts from the old gauge value, and the loop resets from to 0 for the
        // later ones. Going from level 3 at 0.4 to level 5 at 0.2, the fills are 0.4 to 1, 0 to 1,
        // and 0 to 0.2. Without a gained level the loop doesn't run, and the fill below goes from
        // the old value to the new one.
        for (int level = points.BeforeCurrentLevel; level < last; ++level, from = 0) {
            co_await Fill(self, level, from, 1);
            self->LvUp(level + 1);
        }
        // At the highest level there is no next level to fill towards, so the bar gets its final
        // state from Show without an animation.
        if (last < PassLevels::BattlePassMaxLevel()) co_await Fill(self, last, from, points.CurrentGaugeValue());
        // Fill stops by time and computes the missing points from a fraction. This sets the exact
        // values, whatever its last update showed.
        self->Show(last, points.CurrentGaugeValue(), points.NextLevelRequiredPoint());
        co_await Seconds(0.1f);
        self->gaugeSparks->SetActive(false);
    }
    void Fields(engine::Binder& b) override {
        b("resultIcon", resultIcon), b("resultLevel", resultLevel), b("resultGauge", resultGauge);
        b("resultNextTitle", resultNextTitle), b("resultNextPoint", resultNextPoint);
        b("gaugeSparks", gaugeSparks);
    }

private:
    void Show(int level, float filled, int missing) {
        resultLevel->text = std::to_string(level);
        resultGauge->SetValue(filled);
        resultNextPoint->text = quivel::GroupedNumber(missing);
        // Keeps the sparks at the end of the filled part. The bar is taken as centred on x = 0:
        // with start = -100, a value of 0 gives -100, 0.5 gives 0 and 1 gives 100.
        float const start = resultGauge->GetTransformGaugeStartEdge().LocalPosition().x;
        gaugeSparks->SetLocalPosition({start * (1 - 2 * filled), 0, 0});
    }
    // Animates one level in about 0.4 s. The tween moves the bar while the routine plays six
    // sounds, 0.05 s apart, so both have to use the same delay and duration.
    static engine::Routine Fill(Ref<BattlePassGuage> self, int level, float from, float to) {
        constexpr float GAUGEUP_DURATION = 0.3f, Delay = 0.1f;
        constexpr int GAUGEUP_SE_CNT = 6;
        // The points this level takes in full. The update turns the fraction back into missing
        // points: with a width of 200, a value of 0.25 means 50 gained and 150 missing. The cast
        // drops fractions, so a point counts once it is complete.
        int const width = PassLevels::NextLevelRequiredPoint(level);
        tween::ValueTo(self->gameObject(), {.from = from,
                                            .to = to,
                                            .time = GAUGEUP_DURATION,
                                            .delay = Delay,
                                            .ease = engine::Ease::OutQuad,
                                            .onUpdate = [self, level, width](float filled) {
                                                self->Show(level, filled, width - int(float(width) * filled));
                                            }});
        co_await Seconds(Delay);
        for (int i = 0; i < GAUGEUP_SE_CNT; ++i) {
            ShownBattle::Sound().PlaySe(SeType::SYS_RESULT_GAUGEUP);
            co_await Seconds(GAUGEUP_DURATION / GAUGEUP_SE_CNT);
        }
        // Ends the tween if it is still running. Otherwise it could write this level's values over
        // those that LvUp, the next Fill or the final Show sets.
        tween::Stop(self->gameObject(), engine::TweenKind::Value);
    }
    // Takes the level just reached, not the one that was filled. The bar stays as it is until the
    // next Fill or Show.
    void LvUp(int level) {
        resultLevel->text = std::to_string(level);
        ScalePart(*resultLevel, 1.6f, 1, 0.4f, engine::Ease::OutBack);
        ShownBattle::Sound().PlaySe(SeType::SYS_RESULT_LEVELUP);
        auto& effects = ShownBattle::Effects();
        effects.Start(EffectType::CMN_RESULT_LVUP_1, resultIcon->gameObject().Position());
        auto* const glow =
            effects.Start(EffectType::CMN_RESULT_GAUGE_2, resultGauge->GetTransformGaugeStartEdge().Position());
        constexpr float GAUGE_SIZE = 1.15f;
        if (glow) glow->gameObject().SetLocalScale(Vec3(GAUGE_SIZE));
    }
    Ref<engine::GameObject> gaugeSparks;
    Ref<engine::Sprite> resultIcon;
    Ref<engine::Label> resultLevel, resultNextTitle, resultNextPoint;
    Ref<quivel::UIGauge> resultGauge;
    PassPoints points_;
};

class BattlePassResultPanel : public engine::Component {
public:
    // Ends when the player has closed the panel.
    static engine::Routine Run(Ref<BattlePassResultPanel> self, PassPoints points) {
        constexpr float Fade = 0.2f;
        self->gauge->LvUpInitialize(points);
        self->weeklyTitle->text = PassText("BattlePass_0017");
        self->weeklyPoint->text =
            quivel::GroupedNumber(points.WeeklyBattlePassPoint) + "/" + quivel::GroupedNumber(points.WeeklyLimitPoint);
        self->tapLabel->SetActive(false);
        auto& panel = self->gameObject();
        // Transparent before it becomes active, so the panel doesn't flash up ahead of the fade.
        panel.NeedComponent<engine::Panel>().alpha = 0;
        panel.SetActive(true);
        tween::AlphaTo(panel, {.to = 1, .time = Fade});
        // Not awaited, so the rows appear beside the gauge. Both routines first wait 0.5 s and
        // therefore begin together.
        self->StartRoutine(ShowSources(self, points));
        co_await BattlePassGuage::AddBattlePassPoint(self->gauge);

        // The click handler and the waiting condition share this flag. The handler is set after
        // the gauge has finished, so an earlier tap doesn't close the panel.
        auto const isTapped = std::make_shared<bool>(false);
        self->touchArea->onClick.Set([isTapped] { *isTapped = true; });
        self->tapLabel->SetActive(true);
        auto const wait = engine::Until([isTapped] { return *isTapped; });
        co_await wait;
        tween::AlphaTo(panel, {.to = 0, .time = Fade});
        co_await Seconds(Fade);
        panel.Destroy();
    }
    void Fields(engine::Binder& b) override {
        b("sources", sources_), b("battle", battle), b("daily", daily), b("mission", mission), b("gauge", gauge);
        b("weeklyTitle", weeklyTitle), b("weeklyPoint", weeklyPoint), b("touchArea", touchArea);
        b("tapLabel", tapLabel);
    }

private:
    // Shows the sources one after the other. Sources without points are left out.
    static engine::Routine ShowSources(Ref<BattlePassResultPanel> self, PassPoints points) {
        constexpr float GAUGEUP_LABEL_DURATION = 0.5f, GAUGEUP_LABEL_MOVE_DISTANCE = 50;
        struct Source {
            Ref<engine::GameObject> row;
            const char* title;
            int points;
        } const all[] = {{self->battle, "BattlePass_0014", points.BattleResultPoint},
                         {self->daily, "BattlePass_0015", points.DailryMissionPoint},
                         {self->mission, "BattlePass_0016", points.BattlePassMissionPoint}};
        for (auto const& source : all) {
            // Each row of the layout has to hold its title label first and its points label
            // second.
            auto const labels = source.row->GetComponentsInChildren<engine::Label>(true);
            labels.at(0)->text = PassText(source.title);
            labels.at(1)->text = "+" + quivel::GroupedNumber(source.points);
            for (auto* const label : labels) label->alpha = 0;
            source.row->SetActive(source.points != 0);
        }
        // Comes after the rows without points are switched off, so the grid is laid out with the
        // final set.
        self->sources_->Reposition();
        co_await Seconds(0.5f);
        // There is no wait between the rows: the tweens of all of them start in the same pass.
        for (auto const& source : all)
            for (auto* const label : source.row->GetComponentsInChildren<engine::Label>()) {
                auto& object = label->gameObject();
                tween::AlphaTo(object, {.to = 1, .time = GAUGEUP_LABEL_DURATION});
                tween::MoveFrom(object, {.vector = object.LocalPosition() - Vec3(GAUGEUP_LABEL_MOVE_DISTANCE, 0, 0),
                                         .time = GAUGEUP_LABEL_DURATION,
                                         .isLocal = true});
            }
    }
    Ref<engine::Grid> sources_;
    Ref<engine::GameObject> battle, daily, mission, tapLabel;
    Ref<BattlePassGuage> gauge;
    Ref<engine::Label> weeklyTitle, weeklyPoint;
    Ref<engine::Button> touchArea;
};

// Shows the panel if the server's answer holds battle pass points and the player's setting allows
// it. Each early return lets the sequence go on at once; otherwise it waits until the panel is
// closed.
engine::Routine ShowBattlePass(Ref<BattleResultUIController> result) {
    using Prefs = quivel::PlayerPrefsWrapper;
    auto const* const finish = result->ResultReporter ? result->ResultReporter->Data() : nullptr;
    auto const* const gained = finish ? finish->_responseData->Find("battle_pass_gauge_info") : nullptr;
    if (!gained || !Prefs::GetValue(Prefs::BATTLE_PASS_SHOW_RESULT)) co_return;
    PassPoints const points(*gained);
    // A player who was at the maximum before and still is has no gauge to fill. One who has just
    // reached it does see the panel.
    if (!points.HasGain || (points.IsMaxPoint() && points.IsBeforeMaxPoint())) co_return;
    auto& panel = engine::MakeTemplate("Prefab/UI/BattleResult/BattlePassResultPanel", &result->gameObject());
    panel.SetLayer(result->gameObject().layer, true);
    co_await BattlePassResultPanel::Run(panel.NeedComponent<BattlePassResultPanel>(), points);
}
}  // namespace

const ResultStep BattlePassStep{ResultMoment::BeforeWaysOn, ShowBattlePass};

// Has to run before ShowBattlePass builds the panel, which asks for the layout by the same path.
void AddBattlePassParts() {
    using engine::TypeOf;
    static const engine::ComponentRow parts[] = {{"BattlePassGuage", &TypeOf<BattlePassGuage>()}};
    static const engine::TemplateRow layouts[] = {
        {"Prefab/UI/BattleResult/BattlePassResultPanel", &TypeOf<BattlePassResultPanel>()}};
    engine::AddComponentRows(parts);
    engine::AddTemplateRows(layouts);
}
}  // namespace battle
