// Wins in this month's drafts and sealed decks are added up, and some totals bring a reward. Past months are grouped by
// season.
#include "engine/ui/events.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "game/widgets/page_flick.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/ask_server.h"
#include "net/requests/arena/arena_data.h"
#include "net/requests/arena/challenge_tasks.h"
#include "screens/arena/competition/challenge_dialogs.h"
#include "screens/ranking/rank_records.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
using engine::Ref;

class ChallangeHistroyDialog : public engine::Component {  // "UI/layoutParts/Arena/ChallengeHistory"
public:
    void Show(const ChallangeHistoryInfo& told) {
        int const total = told.TwoPickWinCount + told.SealedWinCount, most = told.MaxWinCount;
        bool const isComplete = total >= most;
        _titleLabel->text = told.ChallangeName;
        _timeLabel->text = Text("System_0064", {told.BeginTime, told.EndTime});
        _2PickWinCountLabel->text = Text("Arena_0135", {told.TwoPickWinCount});
        _sealedWinCountLabel->text = Text("Arena_0135", {told.SealedWinCount});
        _totalCountLabel->text = Text("Arena_0137", {total, most});
        _rewardCountDownLabel->text = Text("Arena_0134", {most - total});
        _totalCountLabel->gameObject().SetActive(!isComplete);
        _rewardCountDownLabel->gameObject().SetActive(!isComplete);
        _completeMark->SetActive(isComplete);
        _winCountGauge->SetValue(isComplete ? 1 : float(total) / float(most));
        for (int const step : told.RewardStep) {
            if (step == most) continue;
            auto& mark = engine::AddChild(*_indicatorRoot, *indicator_);
            mark.SetActive(true);
            mark.SetLocalPosition(indicator_->LocalPosition() +
                                  engine::Vec3(float(most ? _gaugeSprite->width * step / most : 0), 0, 0));
            ShowTexts(mark, {std::to_string(step)});
        }
        _rankingButton->onClick.Set([] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            OpenChallengeRankings();
        });
    }
    void Fields(engine::Binder& b) override {
        b("titleLabel", _titleLabel), b("timeLabel", _timeLabel), b("twoPickWins", _2PickWinCountLabel);
        b("sealedWins", _sealedWinCountLabel), b("totalLabel", _totalCountLabel), b("leftLabel", _rewardCountDownLabel);
        b("complete", _completeMark), b("gauge", _winCountGauge), b("gaugeTrack", _gaugeSprite);
        b("marks", _indicatorRoot), b.Template("mark", indicator_), b("rankingButton", _rankingButton);
    }

private:
    Ref<engine::Label> _titleLabel, _timeLabel, _2PickWinCountLabel, _sealedWinCountLabel, _totalCountLabel,
        _rewardCountDownLabel;
    Ref<engine::GameObject> _completeMark, _indicatorRoot, indicator_;
    Ref<engine::ProgressBar> _winCountGauge;
    Ref<engine::Sprite> _gaugeSprite;
    Ref<engine::Button> _rankingButton;
};

class ChallangeMasterRankingDialog : public engine::Component {  // "UI/layoutParts/Arena/ChallengeRankings"
public:
    void Initialize(DialogBase& dialog, ChallangeRankings told) {
        _dialog = dialog, told_ = std::move(told);
        dialog.AddVScrollBar(list_->ScrollView());
        isSealed_ = told_.RankingList2Pick.empty();
        isPaging_ = !isSealed_ && !told_.RankingListSealed.empty();
        for (auto const& button : {_prevButton, _nextButton}) {
            button->gameObject().SetActive(isPaging_);
            button->onClick.Set([this] { OnClickPagteChangeButton(true); });
        }
        Refresh();
    }
    void OnClickPagteChangeButton(bool isChangeByButton) {
        UiHost::Get().PlaySe(isChangeByButton ? SeType::SYS_BTN_DECIDE : SeType::SYS_SLIDE_BTN);
        isSealed_ = !isSealed_;
        Refresh();
    }
    void Fields(engine::Binder& b) override {
        b("prevButton", _prevButton), b("nextButton", _nextButton), b("list", list_);
    }

private:
    void Refresh() {
        std::vector<RankRecord> records;
        for (auto const& season : isSealed_ ? told_.RankingListSealed : told_.RankingList2Pick)
            records.push_back({.title = season.SeasonName,
                               .detail = Text("Arena_0132", {season.BeginTime, season.EndTime}),
                               .points = Text("Arena_0135", {season.CompleteCount}),
                               .place = Text("Profile_Place", {GroupedNumber(season.Order)})});
        FillRankRecords(*list_, std::move(records));
        _dialog->SetTitleLabel(Text("Arena_0140", {Text(isSealed_ ? "BattleName_Sealed" : "Battle_0004")}));
        if (isPaging_) ListenToFlicks();
    }
    void ListenToFlicks() {  // each page has its own plates
        for (auto* const plate : list_->ActivePlateList()) {
            auto& finger = engine::EventListener::Get(*plate);
            finger.onDragStart.Set([this](auto&) { flick_.Begin(); });
            finger.onDrag.Set([this](auto&, engine::Vec2 way) {
                if (flick_.Turn(way.x)) OnClickPagteChangeButton(false);
            });
        }
    }
    Ref<DialogBase> _dialog;
    Ref<engine::Button> _prevButton, _nextButton;
    Ref<SimpleScrollViewUI> list_;
    ChallangeRankings told_;
    PageFlick flick_;
    bool isSealed_ = false, isPaging_ = false;
};

// Buttons beside the modes: they open both dialogs and the settings.
class ChallengeButtons : public engine::Component {
public:
    void OnEnable() override {
        _challangeHistoryButton->gameObject().SetActive(Data::ArenaData->IsChallangeMissionEnable);
        _arenaConfigDialogButton->onClick.Set([] {
            UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
            OpenArenaConfig();
        });
        _challangeHistoryButton->onClick.Set([] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            OpenChallengeHistory();
        });
    }
    void Fields(engine::Binder& b) override {
        b("configButton", _arenaConfigDialogButton), b("historyButton", _challangeHistoryButton);
    }

private:
    Ref<engine::Button> _arenaConfigDialogButton, _challangeHistoryButton;
};
}  // namespace
const engine::ComponentType& ChallangeHistroyDialogType() { return engine::TypeOf<ChallangeHistroyDialog>(); }
const engine::ComponentType& ChallangeMasterRankingDialogType() {
    return engine::TypeOf<ChallangeMasterRankingDialog>();
}
const engine::ComponentType& ChallengeButtonsType() { return engine::TypeOf<ChallengeButtons>(); }

void OpenChallengeHistory() {
    auto const task = ChallangeHistoryInfoTask();
    auto const show = [raw = task.get()] {
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(DialogSize::XL);
        dialog->SetTitleLabel(Text("Arena_0131"));
        dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
        FillDialog<ChallangeHistroyDialog>(*dialog, "UI/layoutParts/Arena/ChallengeHistory").Show(raw->answer);
    };
    AskServer(task, show, {});
}
void OpenChallengeRankings() {
    auto const task = ChallangeRankingTask();
    auto const show = [raw = task.get()] {
        auto const& told = raw->answer;
        bool const isNone = told.RankingList2Pick.empty() && told.RankingListSealed.empty();
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(isNone ? DialogSize::S : DialogSize::M);
        dialog->SetButtonLayout(isNone ? DialogButtonLayout::OkBtn : DialogButtonLayout::CloseBtn);
        if (isNone) return dialog->SetText(Text("Profile_0025"), true);
        FillDialog<ChallangeMasterRankingDialog>(*dialog, "UI/layoutParts/Arena/ChallengeRankings")
            .Initialize(*dialog, told);
    };
    AskServer(task, show, {});
}
}  // namespace quivel
