// The screen of a bingo: the sheet, the player's tickets, and the rewards for completed lines.
#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/grouped_number.h"
#include "net/ask_server.h"
#include "net/requests/campaigns/event_over.h"
#include "screens/campaigns/bingo/bingo_dialogs.h"
#include "screens/campaigns/bingo/bingo_presentation.h"
#include "screens/campaigns/shared/tweet_dialog.h"
#include "screens/other/first_tips.h"
#include "screens/other/web_pages.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"
#include "screens/shop/opening/show_effects.h"

namespace quivel::Bingo {
using engine::Ref, engine::Vec3;
using Prefs = PlayerPrefsWrapper;

namespace {
constexpr int BINGO_CHARA_STANDING_PIC_CHARA_ID = 3808;
constexpr const char *BINGO_STAMP_TEXUTRE_NAME = "bingo_square_stamp", *BINGO_SHEET_NAME = "bingosheet",
                     *BINGO_LINES_TEXUTRE_NAME = "bingo_lines";
// In this code isFetch is false for names put on the list of files to load, and true for paths
// passed to GameAssets::Load.
std::string PicturePath(const char* name, bool isFetch) {
    return GetAssetTypePath(name, AssetLoadPathType::Bingo, isFetch);
}
std::string CharaPath(bool isFetch) {
    return GetAssetTypePath(std::to_string(BINGO_CHARA_STANDING_PIC_CHARA_ID), AssetLoadPathType::ClassCharaBase,
                            isFetch);
}
// Gives 24 names: 7 fixed ones, 12 for lines and 5 for boxes. AddFiles turns each into a path with
// a folder and an extension.
std::vector<std::string> SoundSheets() {
    std::vector<std::string> sheets{"se_sys_bng_ballfall_01",       "se_sys_bng_number_open_01", "se_sys_bng_stamp_01",
                                    "se_sys_bng_bingo_01",          "se_bng_usagi_appear",       "se_bng_usagi_lottery",
                                    "se_sys_bng_number_open_pre_01"};
    for (int i = 1; i <= 12; ++i) sheets.push_back("se_sys_bng_line_" + TwoDigits(i));
    // The 0 is part of the literal, so this form only suits numbers up to 9.
    for (int i = 1; i <= 5; ++i) sheets.push_back("se_bng_box_open_0" + std::to_string(i));
    return sheets;
}

// Holds one state of the bingo in info_ and redraws from it. A draw does not edit that state: Draw
// stores the answer in drawn_, Present plays it over the old sheet, and BingoInfoUpdate then
// fetches the new state, which TakeUpdate shows. A draw that comes with the first answer joins the
// same path at Present. Callbacks that may run after the page is gone hold a Ref and test it
// first.
class BingoPage : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("character", character_), b("sheet", sheet_), b("sheetGrid", grid_), b.Template("square", square_);
        b("periodLabel", period_), b("sheetLabel", sheetLabel_), b("ticketLabel", tickets_);
        b("buyButton", buyButton_), b("buyButtonEffect", buyEffect_), b("missionButton", missionButton_);
        b("detailButton", detailButton_), b("rewardButton", rewardButton_);
        b("rewardView", rewardView_), b("rewardGrid", rewardGrid_), b.Template("rewardRow", rewardRow_);
    }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("Bingo_0023"), ViewScene::MyPage, false);
        CreateButtons();
        UIBase::onFirstStart();
    }
    void onClose() override {
        AnsweredScreen::onClose();
        // The presentation is made anew in Show and the effects in AddFiles, so neither needs to
        // survive closing.
        if (show_) show_->Remove();
        effects_ = nullptr;
    }
    void OnDestroy() override {
        AnsweredScreen::OnDestroy();
        // Also covers a page destroyed while its presentation still exists; the test skips one
        // that was never made.
        if (show_) show_->Remove();
    }

private:
    // The task is kept in asked_ as well, because Show reads the answer from it.
    std::vector<TaskPtr> Ask() override { return {asked_ = BingoInfoTask(false)}; }
    void AddFiles(Names& files) override {
        for (auto const* const name : {BINGO_LINES_TEXUTRE_NAME, BINGO_STAMP_TEXUTRE_NAME, BINGO_SHEET_NAME})
            files.push_back(PicturePath(name, false));
        files.push_back(CharaPath(false));
        for (auto const* const figure : BingoPresentation::Figures)
            for (auto const& path : SkelvaDisplay::GetLoadPath(figure, false)) files.push_back(path);
        for (auto const& sheet : SoundSheets()) files.push_back("s/" + sheet + ".acb");
        // Cleared before Load starts, so that a callback arriving early is not overwritten. Until
        // it arrives, IsReady holds the page back.
        areEffectsThere_ = false;
        effects_ = std::make_shared<ShowEffects>(gameObject());
        effects_->Load({std::begin(BingoPresentation::Effects), std::end(BingoPresentation::Effects)},
                       [self = Ref(this)] {
                           if (self) self->areEffectsThere_ = true;
                       });
    }
    bool IsReady() const override { return areEffectsThere_; }
    void Show() override {
        if (auto* const footer = Ui().Footer()) footer->UpdateCurrentIndex(0);
        character_->mainTexture = GameAssets::Load<engine::Texture>(CharaPath(true));
        sheet_->mainTexture = GameAssets::Load<engine::Texture>(PicturePath(BINGO_SHEET_NAME, true));
        // The template gets its pictures before ShowAll below copies it for the squares, so the
        // copies carry the texture.
        for (auto* const picture : square_->GetComponentsInChildren<engine::Picture>(true))
            picture->mainTexture = GameAssets::Load<engine::Texture>(PicturePath(BINGO_STAMP_TEXUTRE_NAME, true));
        auto& answer = asked_->answer;
        // Without a state there is nothing to draw, so the page stops here and show_ is not
        // created.
        if (!answer.Result) return SendToTitle();
        info_ = *answer.Result;
        // Moves the login draw out of the answer, so that it is presented once and the answer
        // keeps no second copy.
        drawn_ = std::exchange(answer.BingoLoginDrawResult, {});
        StartRoutine(BeginWhenShown(Ref(this)));
        show_ = BingoPresentation::Make(effects_,
                                        GameAssets::Load<engine::Texture>(PicturePath(BINGO_LINES_TEXUTRE_NAME, true)));
        ShowAll(true);
    }
    // Waits until the UI is unlocked, so that neither the draw nor the tips start while it is
    // locked. A pending login draw goes first; the tips then follow from TakeUpdate.
    static engine::Routine BeginWhenShown(Ref<BingoPage> self) {
        auto const isShown = [] { return !Ui().IsLocked(); };
        co_await engine::Until(isShown);
        if (self->drawn_)
            self->Present();
        else
            self->DisplayFirstTips();
    }
    // The daily login bonus must be shown first, and only the title leads there.
    static void SendToTitle() {
        // The player can leave only through the title button, since tapping beside the dialog does
        // not close it.
        auto* const dialog = Ui().OpenDialog({.title = Text("Dia_LoginBonus_001_Title"),
                                              .text = Text("Dia_LoginBonus_001_Body"),
                                              .layout = DialogButtonLayout::BackToTitleBtn,
                                              .canCloseBeside = false});
        if (dialog) dialog->SetFadeButtonEnabled(false);
    }

    // ---- display
    void ShowAll(bool isFirst) {
        ShowPeriod();
        UpdateBingoSheet();
        UpdatePurchaseArea(info_.BingoTicketNum);
        UpdateSideBarRewards(isFirst);
        sheetLabel_->text =
            Text("Bingo_0002", {info_.SheetNum, info_.MaxSheetNum, info_.OpenedNum(), info_.MaxSquareNum});
        // The button looks active only while the player holds a ticket and the bingo is not
        // finished; the effect around it follows the same condition.
        bool const canBuy = info_.BingoTicketNum > 0 && !info_.IsFinished();
        UIManager::SetObjectToGrey(buyButton_->gameObject(), !canBuy);
        buyEffect_->SetActive(canBuy);
    }
    void ShowPeriod() {
        // While missions are active the label shows their end time; afterwards it shows the end of
        // the whole event under a different text. The start time is the same in both cases.
        bool const isOn = info_.IsMissionActivePeriod;
        auto const date = [](auto& time) { return ConvertTime::ToLocal(time, ConvertTime::FORMAT::TIME_DATE_LONG); };
        auto const end = "\n" + date(isOn ? info_.MissionEndTime : info_.EndTime);  // no line break within a date
        period_->text =
            Text(isOn ? "Bingo_0001" : "Bingo_0032", {Text("System_Between", {date(info_.StartTime), end})});
    }
    void UpdateBingoSheet() {
        // The five-square numbers are the three-square ones times 0.6: 90 becomes 54, and the
        // squares shrink by the same factor. After the coefficient, cells measure about 98.0 or
        // 58.8.
        constexpr float THREE_ROWS_SIZE = 90, FIVE_ROWS_SIZE = 54, _bingoBlockGridSizeCoef = 1.0889f,
                        _fiveFiveBlockScale = 0.6f;
        for (auto* const old : grid_->gameObject().Children()) old->Destroy();
        // The references point to the squares just destroyed, so they must go before new ones are
        // added.
        squares_.clear();
        int const size = info_.SquaresPerLine();
        for (auto const& data : info_.SquareDataList) {
            auto& object = engine::AddChild(grid_->gameObject(), *square_);
            object.SetActive(true);
            // Scales from the template's own size, not from 1, so a scale set in the layout is
            // kept.
            object.SetLocalScale(square_->LocalScale() * (size == 5 ? _fiveFiveBlockScale : 1));
            auto& square = object.NeedComponent<BingoSheetBlock>();
            square.SetNumLabel(data.DisplayId);
            square.SetPartsVisible(data.TreasureBoxGradeId, data.IsOpen);
            // Squares are stored in the order of SquareDataList, which the presentation relies on
            // to find a square by its id.
            squares_.emplace_back(square);
        }
        grid_->maxPerLine = size;
        grid_->cellWidth = grid_->cellHeight = (size == 3 ? THREE_ROWS_SIZE : FIVE_ROWS_SIZE) * _bingoBlockGridSizeCoef;
        grid_->Reposition();
    }
    // Takes the count as a parameter so that Present can show a reduced number before info_ is
    // renewed.
    void UpdatePurchaseArea(int tickets) { tickets_->text = GroupedNumber(tickets); }
    void UpdateSideBarRewards(bool isFirst) {
        std::vector<AchievementWindowBase::Row> rows;
        for (auto const& line : info_.CurrentLineRewardList) {
            rows.push_back(LineRow(line.LineNum, line.Reward));
            rows.back().isReceived = line.IsCleared;
        }
        FillRows(*rewardGrid_, *rewardRow_, rows);
        // Scrolls back on opening and when no square is open, as on a fresh sheet. After other
        // draws the player's scroll position stays.
        if (isFirst || info_.OpenedNum() == 0) rewardView_->ResetPosition();
    }

    // ---- buttons
    void CreateButtons() {
        // Wraps each action so that the tap sound comes first. The action is moved into the
        // handler, which owns it from then on.
        auto const onTap = [](engine::Button& button, std::function<void()> run) {
            button.onClick.Set([run = std::move(run)] {
                Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
                run();
            });
        };
        onTap(*missionButton_, [this] {
            // Outside the mission period a short notice replaces the list.
            if (info_.IsMissionActivePeriod) return ShowBingoMissions(info_);
            Ui().OpenDialog({.title = Text("Bingo_0005"),
                             .text = Text("Bingo_0033"),
                             .isWrapText = true,
                             .layout = DialogButtonLayout::CloseBtn});
        });
        onTap(*detailButton_, [this] {
            // Without an announcement to open, a general text dialog is shown instead.
            if (!info_.NotificationId.empty()) return WebViewHelper::OpenAnnounceWebView(info_.NotificationId);
            Ui().OpenDialog(
                {.size = DialogSize::M, .title = Text("Bingo_0007"), .text = Text("Quest_0034"), .isWrapText = true});
        });
        onTap(*rewardButton_, [this] { ShowBingoRewards(info_); });
        // The popup can outlive the page, so its callback holds a Ref and tests it before drawing.
        onTap(*buyButton_, [self = Ref(this)] {
            AskHowManyDraws(self->info_, [self](int count) {
                if (self) self->Draw(count);
            });
        });
    }
    // Sends one draw at a time. The answer opens squares.
    void Draw(int count) {
        // Sets the flag and reads its old value in one step, so a second call returns while a
        // request is under way. Both callbacks must clear it, or no further draw could be sent.
        if (std::exchange(isBusy_, true)) return;
        auto const task = BingoDrawTask(count);
        AskServer(
            task,
            [self = Ref(this), raw = task.get()] {  // raw, because the task holds this function
                if (!self) return;
                self->isBusy_ = false;
                // Stored in the page because the presentation and TakeUpdate need the draw after
                // this callback has ended.
                self->drawn_ = raw->answer;
                self->Present();
            },
            [self = Ref(this), raw = task.get()] {
                if (!self) return;
                self->isBusy_ = false;
                // Only the end of the event makes the page give up. After other failures the sheet
                // stays as it was, since no new state was taken.
                if (IsEventOver(*raw)) self->GiveUp();
            });
    }

    // ---- showing a draw, then asking the server for the new state
    void Present() {
        // Needs drawn_ to be set; both callers make sure of that.
        auto const& draw = *drawn_;
        // A login bonus draw costs no tickets. Otherwise the label drops at once: 10 tickets, 3
        // squares hit and a cost of 2 show 4. info_ keeps the old count until the server answers.
        if (!draw.IsBingoLoginBonus)
            UpdatePurchaseArea(info_.BingoTicketNum - int(draw.HitSquareIdList.size()) * info_.BingoDrawCost);
        // Play receives the state from before the draw, together with the squares on the screen.
        // The new state is requested only when it reports the end.
        show_->Play(info_, draw, squares_, [self = Ref(this)] {
            if (self) self->BingoInfoUpdate();
        });
    }
    void BingoInfoUpdate() {
        auto const task = BingoInfoTask(true);
        AskServer(
            task,
            [self = Ref(this), raw = task.get()] {
                if (self) self->TakeUpdate(raw->answer);
            },
            [self = Ref(this), raw = task.get()] {
                if (!self) return;
                // The presentation is ended and the draw dropped before the page gives up, so
                // neither is left pending.
                self->show_->End();
                self->drawn_.reset();
                self->GiveUp();  // the sheet on the screen is outdated
            });
    }
    void TakeUpdate(const BingoInfo& answer) {
        if (!answer.Result) return SendToTitle();
        // Read before drawn_ is reset below, because the new state does not carry this flag.
        bool const isTweetOffered = drawn_ && drawn_->IsDisplayTweetDialog;
        info_ = *answer.Result;
        drawn_.reset();
        // The new sheet is drawn before the presentation ends, so the old one does not reappear in
        // between.
        ShowAll(false);
        show_->End();
        if (isTweetOffered)
            ShowTweetDialog(BingoReceiveTweetDataTask, AssetLoadPathType::Bingo, "tweet_banner");
        else
            DisplayFirstTips();
    }
    void DisplayFirstTips() {
        int const campaign = info_.CampaignId;
        // Tips appear once per campaign: the stored id is compared with the current one, so a new
        // campaign shows them again. Outside the mission period they are skipped and nothing is
        // stored.
        if (!info_.IsMissionActivePeriod || Prefs::GetValue(Prefs::FIRST_TIPS_BINGO_ID) == campaign) return;
        // Captures the id by value, so it can be stored even if the page has gone by then.
        Ui().StartFirstTips({FirstTips::Bingo}, [campaign] { Prefs::SetValue(Prefs::FIRST_TIPS_BINGO_ID, campaign); });
    }

    decltype(BingoInfoTask(false)) asked_;
    // Replaced as a whole, and only by answers that contain a result.
    BingoInfoData info_;
    std::optional<BingoDrawTaskData> drawn_;  // until its squares are shown on the sheet
    BingoPresentation::Squares squares_;      // by id, starting at 1
    Ref<BingoPresentation> show_;
    std::shared_ptr<ShowEffects> effects_;
    // The first flag holds back showing the page, the second blocks a new draw request.
    bool areEffectsThere_ = false, isBusy_ = false;
    Ref<engine::Picture> character_, sheet_;
    Ref<engine::Grid> grid_, rewardGrid_;
    Ref<engine::GameObject> square_, buyEffect_, rewardRow_;
    Ref<engine::Label> period_, sheetLabel_, tickets_;
    Ref<engine::Button> buyButton_, missionButton_, detailButton_, rewardButton_;
    Ref<engine::ScrollView> rewardView_;
};
}  // namespace
}  // namespace quivel::Bingo

namespace quivel {
ScreenRows BingoRows() {
    using engine::TypeOf;
    // Starts from the dialogs' three templates and appends two more. The components are assigned
    // outright, which loses nothing because BingoDialogRows fills only templates.
    auto rows = Bingo::BingoDialogRows();
    rows.components = {{"BingoSheetBlock", &TypeOf<Bingo::BingoSheetBlock>()},
                       {"BingoBall", &TypeOf<Bingo::BingoBall>()}};
    rows.templates.push_back({"UI/Bingo", &TypeOf<Bingo::BingoPage>()});
    rows.templates.push_back({"UI/layoutParts/BingoPresentation", &TypeOf<Bingo::BingoPresentation>()});
    return rows;
}
}  // namespace quivel
