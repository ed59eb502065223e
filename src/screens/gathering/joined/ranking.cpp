// The members by number of wins, in the server's order.
#include "game/widgets/simple_scroll_view.h"
#include "net/ask_server.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/people/user_plate.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// Shows the members with their rank and number of wins, below the gathering's times and rules.
// Opening the category refreshes the gathering, fills the two labels and then requests the ranking
// separately. The answer is kept in ranking_, from which the list fills its plates. Rows keep the
// order of the answer, and nothing is sorted here.
class GatheringRankingPlate : public UserPlateBase {
public:
    void Initialize(const GatheringRankingUserInfo& row) {
        InitializeBase(row.User);
        _winCount->text = Text("Gathering_Ranking_0001", {row.WinCount});
        _ranking->text = std::to_string(row.Order);
        // The first three ranks have sprites of their own: rank 2 gives "ranking_plate_02", rank 4
        // the common one. The lower bound sends 0 and negative ranks to the common sprite too.
        _bg->spriteName =
            row.Order >= 1 && row.Order <= 3 ? "ranking_plate_0" + std::to_string(row.Order) : "ranking_plate_common";
    }
    void Fields(engine::Binder& b) override {
        UserPlateBase::Fields(b);
        b("winCount", _winCount), b("ranking", _ranking), b("plateGround", _bg);
    }

private:
    Ref<engine::Label> _winCount, _ranking;
    Ref<engine::Sprite> _bg;
};

class GatheringRanking : public GatheringCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        Refresh(opened, WhenMoved::Stop, [this, opened](const GatheringSelf& self) {
            auto const& info = *self.Info;
            _timeLabel->text = Text("Gathering_Information_0014", {info.BattleStartTime, info.FinishTime});
            _ruleLabel->text = GatheringUtility::RuleText(info.Rule.BattleParameterInstance);
            auto const task = GatheringRankingTask();
            AskServer(
                task,
                [self = Ref(*this), answer = &task->answer, opened] {
                    // Moves the rows out of the task's answer. If the category is gone by then,
                    // nothing is shown.
                    if (self) self->Show(std::move(*answer), opened);
                },
                [opened] { opened(false); });
        });
    }
    void Fields(engine::Binder& b) override {
        b("list", list_), b("ruleLabel", _ruleLabel), b("timeLabel", _timeLabel);
    }

private:
    void Show(std::vector<GatheringRankingUserInfo> ranking, const Opened& opened) {
        // Stored in the member first, because both callbacks below index ranking_ and may use it
        // after this method has returned.
        ranking_ = std::move(ranking);
        auto const fill = [this](int row, engine::GameObject& plate) {
            plate.GetComponent<GatheringRankingPlate>()->Initialize(ranking_[std::size_t(row)]);
        };
        auto const filesOf = [this](int row) {
            return list_->Original().GetComponent<GatheringRankingPlate>()->FilesOf(ranking_[std::size_t(row)].User);
        };
        // The category reports itself open when the list calls back, not when the ranking arrives.
        list_->CreateScrollView(int(ranking_.size()), fill, filesOf, [opened] { opened(true); });
    }
    Ref<SimpleScrollViewUI> list_;
    Ref<engine::Label> _ruleLabel, _timeLabel;
    std::vector<GatheringRankingUserInfo> ranking_;
};
const engine::ComponentType& GatheringRankingPlateType() { return engine::TypeOf<GatheringRankingPlate>(); }
const engine::ComponentType& GatheringRankingType() { return engine::TypeOf<GatheringRanking>(); }
}  // namespace quivel
