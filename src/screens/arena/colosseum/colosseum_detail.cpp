/*
 * Requests the colosseum's details and fills an event dialog with a table of its rounds. Once the
 * answer is there, ShowColosseumDetail opens the dialog, and Init writes the heading and adds the
 * three stages in order. Each stage gets a row of its own and one for each of its groups, cloned
 * from two template rows. y_ adds up the heights so far, so rows must be added from top to bottom
 * and Init must run once per component.
 */
#include "screens/arena/colosseum/colosseum_detail.h"

#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/arena/colosseum_tasks.h"
#include "screens/arena/colosseum/colosseum_texts.h"
#include "screens/arena/entry/event_entry.h"
#include "screens/other/first_tips.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
class ColosseumDetail : public engine::Component {  // "UI/layoutParts/Arena/ColosseumDetail"
public:
    void Init() {
        auto const& now = Data::ArenaData->ColosseumData;
        ColosseumTexts const texts(now);
        _formatLabel->text = Text("Colosseum_0054", {texts.DetailRuleName()});
        _timeLabel->text = Text("Colosseum_0084", {now.ColosseumTimeText});
        auto const status = texts.DetailStatus();
        _ownStatusLabel->text = status.empty() ? "" : texts.Golden(status);
        // The cast and the lookup in AddStage both rely on the stages being numbered from 1 to 3
        // in this order.
        for (int stage = 1; stage <= 3; ++stage) AddStage(now, Stage(stage));
    }
    void Fields(engine::Binder& b) override {
        b("formatLabel", _formatLabel), b("timeLabel", _timeLabel), b("ownStatusLabel", _ownStatusLabel);
        b.Template("stageRow", stageRow_), b.Template("groupRow", groupRow_);
    }

private:
    using Round = ArenaColosseum::eRound;
    using Stage = ArenaColosseum::eStageNo;
    static constexpr float StageHeight = 30, GroupHeight = 41;

    // Group A is listed first. Its times are those of the whole stage.
    void AddStage(const ArenaColosseum& now, Stage stage) {
        // Indexed by the stage minus one, so stage 2 takes Round2A and Round2B. None fills the
        // place of the first stage's missing second group and is skipped below, which leaves that
        // stage with one group row.
        constexpr Round groups[][2] = {
            {Round::Round1, Round::None}, {Round::Round2A, Round::Round2B}, {Round::FinalA, Round::FinalB}};
        auto const& rounds = groups[int(stage) - 1];
        auto const& first = DetailOf(now, rounds[0]);
        // The rows of the stage in focus are written in gold.
        bool const isNow = stage == now.FocusStageNo;
        AddRow(*stageRow_, isNow,
               {ColosseumTexts::StageName(stage), first.RoundTimeStartText + "    " + first.RoundTimeEndText},
               StageHeight);
        for (auto const round : rounds) {
            if (round == Round::None) continue;
            auto const& group = DetailOf(now, round);
            AddRow(*groupRow_, isNow,
                   {group.GroupName, Text("Colosseum_0075", {group.MaxBattleNum}), Goal(now, round),
                    Text(stage == Stage::FinalStage ? "Colosseum_0088" : "Colosseum_0078", {group.MaxEntryNum})},
                   GroupHeight);
        }
    }
    // Places a row by its middle, below the template's own position. The first stage row lies at 0
    // + 15 = 15 and raises y_ to 30. Its group row then lies at 30 + 20.5 = 50.5 and raises y_ to
    // 71, so the next stage starts there.
    void AddRow(engine::GameObject& original, bool isNow, std::vector<std::string> texts, float height) {
        auto& row = engine::AddChild(*original.Parent(), original);
        row.SetActive(true);
        row.SetLocalPosition(original.LocalPosition() - engine::Vec3(0, y_ + height / 2, 0));
        y_ += height;
        // Texts go to the labels in the order in which they're found, so the template's labels
        // must follow the order of the columns. Surplus labels or texts are left out.
        auto const labels = row.GetComponentsInChildren<engine::Label>(true);
        for (std::size_t i = 0; i < std::min(labels.size(), texts.size()); ++i)
            labels[i]->text = isNow ? ColosseumTexts::Golden(texts[i]) : texts[i];
    }
    // The entries are stored by round number from 1, so round 1 reads entry 0.
    static const ArenaColosseum::Detail& DetailOf(const ArenaColosseum& now, Round round) {
        return now.DetailData[std::size_t(round) - 1];
    }
    // Tells what a group has to reach. In Round1, a BreakThroughNum of 5 gives 5 for the group of
    // Round2A and 4, one less, for that of Round2B.
    static std::string Goal(const ArenaColosseum& now, Round round) {
        auto const group = [](Round which) { return ArenaColosseum::GetGroupText(which); };
        int const wins = DetailOf(now, round).BreakThroughNum;
        switch (round) {
            case Round::Round1:
                return Text("Colosseum_0076", {wins, group(Round::Round2A)}) + "\n" +
                       Text("Colosseum_0080", {wins - 1, group(Round::Round2B)});
            case Round::Round2B:
                return Text("Colosseum_0076_Group", {wins, group(round)});
            // Has a second line for Round2B, with that round's own number instead of this one's.
            case Round::Round2A:
                return Text("Colosseum_0076_Group", {wins, group(round)}) + "\n" +
                       Text("Colosseum_0076_Group",
                            {DetailOf(now, Round::Round2B).BreakThroughNum, group(Round::Round2B)});
            // Both groups of the final use the shared count from the colosseum's data, so wins has
            // no effect here.
            default:
                return Text("Colosseum_0104", {now.FinalRoundEliminateCount});
        }
    }
    engine::Ref<engine::Label> _formatLabel, _timeLabel, _ownStatusLabel;
    engine::Ref<engine::GameObject> stageRow_, groupRow_;
    float y_ = 0;
};

void ShowColosseumDetail() {
    constexpr int NotAnnounced = 4416;
    auto* const dialog = OpenEventDetail(Data::ArenaData->ColosseumData.AnnounceNo, NotAnnounced,
                                         [] { UIManager::GetInstance()->CheckFirstTips(FirstTips::ColosseumInfo); });
    // Without a dialog there is nothing to fill, and the table isn't built.
    if (!dialog) return;
    dialog->SetSize(DialogSize::XL);
    FillDialog<ColosseumDetail>(*dialog, "UI/layoutParts/Arena/ColosseumDetail").Init();
}
}  // namespace
const engine::ComponentType& ColosseumDetailType() { return engine::TypeOf<ColosseumDetail>(); }

void OpenColosseumDetail() { AskServer(ColosseumDetailTask(), ShowColosseumDetail, {}); }
}  // namespace quivel
