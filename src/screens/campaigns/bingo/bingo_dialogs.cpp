/*
 * Builds the contents of three dialogs: the bingo missions, the line rewards of each sheet, and
 * the question of how many draws to buy. The two list dialogs turn the bingo data into plain row
 * values and pass them to FillRows, which rebuilds a grid from a template row. The rewards dialog
 * keeps its own copy of the data, because its tabs rebuild the list after the opening call has
 * returned. The purchase question hands the chosen count to a callback and does not contact the
 * server here. BingoDialogRows pairs each layout path with the component type used for it.
 */
#include "screens/campaigns/bingo/bingo_dialogs.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/world.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "game/widgets/moving_parts.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"
#include "screens/shop/shared/select_buy_num_popup.h"

namespace quivel::Bingo {
using engine::Ref;
using Row = AchievementWindowBase::Row;

// ---- rows
static Row RowOf(std::string title, const ReceivedReward& reward) {
    // Progress and received state keep their defaults here; callers that need them set them on the
    // returned row.
    return {.title = std::move(title),
            .type = UserGoods::Type(reward.reward_type),
            .id = reward.rewardUserGoodsId,
            .count = reward.reward_count};
}
Row LineRow(std::string_view text, const ReceivedReward& reward) {
    return RowOf(Text("Bingo_0004", {std::string(text)}), reward);
}
void FillRows(engine::Grid& grid, const engine::GameObject& original, const std::vector<Row>& rows) {
    // Old rows go first, so a second call replaces the list instead of extending it. With no rows
    // the grid simply ends up empty.
    for (auto* const old : grid.gameObject().Children()) old->Destroy();
    for (auto const& row : rows) {
        auto& object = engine::AddChild(grid.gameObject(), original);
        object.SetActive(true);
        auto shown = row;
        // The address tells the last row apart, so row must stay a reference: a loop copy would
        // never match, and the last row would get a separator too. With three rows, the first two
        // get one. The flag goes on a copy because the given rows are const.
        shown.hasSeparator = &row != &rows.back();
        object.NeedComponent<AchievementWindowBase>().Show(shown);
    }
    grid.Reposition();
}

namespace {
// A dialog with a scrolling list of rows.
class BingoListDialog : public engine::Component {
public:
    template <class T>
    static T* Create(std::string_view path, const char* titleId) {
        auto* const dialog = UiHost::Get().OpenDialog(
            {.size = DialogSize::M, .title = Text(titleId), .layout = DialogButtonLayout::CloseBtn});
        // Null when no dialog was opened; callers test for it before Initialize.
        return dialog ? &FillDialog<T>(*dialog, path) : nullptr;
    }
    void Fields(engine::Binder& b) override { b.Template("row", row_), b("grid", grid_), b("scrollView", view_); }

protected:
    void FillList(const std::vector<Row>& rows) {
        FillRows(*grid_, *row_, rows);
        // The list may have been scrolled while it held other rows, for example those of another
        // tab.
        view_->ResetPosition();
    }

private:
    Ref<engine::GameObject> row_;
    Ref<engine::Grid> grid_;
    Ref<engine::ScrollView> view_;
};

class BingoMissionDialog : public BingoListDialog {
public:
    void Initialize(const BingoInfoData& info) {
        std::vector<Row> rows;
        for (auto const& mission : info.MissionList) {
            auto& row = rows.emplace_back(RowOf(mission.MissionTitle, mission.Reward));
            row.done = mission.MissionCurrent, row.required = mission.MissionMax;
            row.isReceived = mission.IsCleared;
        }
        FillList(rows);
    }
};

class BingoRewardsDialog : public BingoListDialog {
public:
    // The values serve both as indices into tabs_ and as keys of AllLineRewardsListDic, so they
    // must stay consecutive from 0, with TabCount last.
    enum MissionViewTab { First, Second, Third, Fourth, AfterFifth, TabCount };
    void Initialize(const BingoInfoData& info) {
        _bingoInfoData = info;
        for (int i = 0; i < TabCount; ++i) {
            auto const tab = MissionViewTab(i);
            auto& button = *tabs_[std::size_t(i)];
            // Captions count from 1 while tabs count from 0: the first tab passes 1, and the last
            // passes 5 with a text id of its own.
            button.gameObject().GetComponentInChildren<engine::Label>(true)->text =
                Text(tab == AfterFifth ? "Bingo_0013" : "Bingo_0012", {i + 1});
            button.onClick.Set([this, tab] { OnPushTabButton(tab); });
        }
        // Opens on the tab of the current sheet. Sheet 2 gives tab 1; sheet 7 gives 6, which is
        // clamped to 4, the shared tab for the fifth sheet and later ones.
        UpdateMissionView(MissionViewTab(std::clamp(info.SheetNum - 1, 0, int(AfterFifth))));
    }
    void Fields(engine::Binder& b) override {
        BingoListDialog::Fields(b);
        b("tabs", tabs_);
    }

private:
    void OnPushTabButton(MissionViewTab tab) {
        // A tap on the open tab makes no sound and keeps the scroll position.
        if (tab == _currentViewTab) return;
        UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
        UpdateMissionView(tab);
    }
    void UpdateMissionView(MissionViewTab tab) {
        _currentViewTab = tab;
        std::vector<Row> rows;
        // Uses find so that a tab without an entry shows an empty list.
        if (auto const rewards = _bingoInfoData.AllLineRewardsListDic.find(tab);
            rewards != _bingoInfoData.AllLineRewardsListDic.end())
            for (auto const& reward : rewards->second) rows.push_back(LineRow(std::to_string(reward.lineNum), reward));
        FillList(rows);
        for (int i = 0; i < TabCount; ++i)
            tabs_[std::size_t(i)]->SetNormalSprite(i == tab ? "btn_common_03_s_off" : "btn_common_01_s_off");
    }
    BingoInfoData _bingoInfoData;
    MissionViewTab _currentViewTab = First;
    std::array<Ref<engine::Button>, TabCount> tabs_;
};

// Two lines name the sheet and the number of squares left. Each has a label and a number, and both are centred
// together.
class BingoSelectBuyNumPopup : public SelectBuyNumPopupBase {
public:
    void Init(DialogBase& dialog, BuyNumQuestion question, const BingoInfoData& info) {
        sheet_->text = Text("Bingo_0027"), left_->text = Text("Bingo_0029");
        sheetNumber_->text = Text("Bingo_0028", {info.SheetNum});
        // Squares still closed on the current sheet: with 25 squares and 9 opened, this shows 16.
        leftNumber_->text = Text("Bingo_0030", {info.MaxSquareNum - info.OpenedNum()});
        Show(dialog, std::move(question));
        // Centring waits for the next frame, after the label texts have been set and the popup has
        // been shown.
        StartRoutine(Center(Ref(*this)));
    }
    void Fields(engine::Binder& b) override {
        SelectBuyNumPopupBase::Fields(b);
        b("sheetLabel", sheet_), b("sheetNumberLabel", sheetNumber_);
        b("leftLabel", left_), b("leftNumberLabel", leftNumber_);
        b("lines", lines_);
    }

private:
    static engine::Routine Center(Ref<BingoSelectBuyNumPopup> self) {
        co_await engine::NextFrame();
        self->lines_->Reposition();
    }
    Ref<engine::Label> sheet_, sheetNumber_, left_, leftNumber_;
    Ref<CenteringUIWidget> lines_;
};
constexpr const char *missionDialog = "UI/layoutParts/Dialog/BingoMissionDialog",
                     *rewardsDialog = "UI/layoutParts/Dialog/BingoRewardsDialog",
                     *numberDialog = "UI/layoutParts/Dialog/BingoSelectBuyNumPopup";
}  // namespace

void ShowBingoMissions(const BingoInfoData& info) {
    if (auto* const list = BingoListDialog::Create<BingoMissionDialog>(missionDialog, "Bingo_0005"))
        list->Initialize(info);
}
void ShowBingoRewards(const BingoInfoData& info) {
    if (auto* const list = BingoListDialog::Create<BingoRewardsDialog>(rewardsDialog, "Bingo_0006"))
        list->Initialize(info);
}
void AskHowManyDraws(const BingoInfoData& info, std::function<void(int)> draw) {
    // Static because the question below carries only a pointer to it, and the dialog stays open
    // after this function returns.
    static constexpr WayToPay ticket{UserGoods::Type::Item, {},           "btn_common_02_m", "Bingo_0019",
                                     "Bingo_0019",          "Bingo_0019", "Bingo_0017",      "Bingo_0016"};
    auto* const dialog = SelectBuyNumPopupBase::MakeDialog(Text("Bingo_0014"));
    if (!dialog) return;
    FillDialog<BingoSelectBuyNumPopup>(*dialog, numberDialog)
        .Init(*dialog,
              {.text = Text("Bingo_0026"),
               .price = {UserGoods::Type::Item, info.BingoDrawCost, Item::BINGO_TICKET},
               .most = info.PurchasableNum(),
               .onPurchase = std::move(draw),
               .logo = engine::LoadResource<engine::Texture>("Bingo/ticket"),
               .numberTextId = "Bingo_0018",
               .way = &ticket,
               .held = info.BingoTicketNum},
              info);
}
// Uses the same path constants as the functions that open the dialogs, so a changed path stays in
// step in both places.
ScreenRows BingoDialogRows() {
    using engine::TypeOf;
    return {.templates = {{missionDialog, &TypeOf<BingoMissionDialog>()},
                          {rewardsDialog, &TypeOf<BingoRewardsDialog>()},
                          {numberDialog, &TypeOf<BingoSelectBuyNumPopup>()}}};
}
}  // namespace quivel::Bingo
