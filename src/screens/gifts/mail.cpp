// The gift box: gifts that can be received, and those already received. In the tutorial, new players receive their
// first gifts here and then go to the shop.
#include "game/dialog/dialog_base.h"
#include "game/panels/achievement_window_base.h"
#include "game/panels/receive_reward.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/ask_server.h"
#include "net/requests/home/home_tasks.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/gifts/gifts.h"
#include "screens/home/first_guide.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/top_bar.h"
#include "screens/people/deed.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using engine::Ref;

// Lists gifts on two tabs and receives them singly or up to a page at a time. Ask requests the
// box, Show resets the view, and ShowList redraws the rows after a tab change, a loaded page or a
// receive request. Rows reads straight from the shared Data::MailTop, so the screen keeps no list
// of its own. Paging and receiving share isAsking_, which lets only one of their requests run at a
// time. After a successful receive, Data::ReadMail decides which notice and rewards appear, and in
// the tutorial the path then leads to the shop.
class MailRow : public engine::Component {
public:
    void Fields(engine::Binder& b) override {
        b("icon", icon_), b("title", title_), b("message", message_), b("time", time_), b("left", left_);
        b("receiveButton", button_);
    }
    // Rounds down to the largest whole unit: 90000 seconds give 1 day, 7200 give 2 hours and 3599
    // give 59 minutes. A negative count falls through to the minutes and is clamped to 0.
    static std::string GetTimeLeft(std::int64_t seconds) {
        constexpr int hour = 3600, day = 24 * hour;
        if (seconds >= day) return Text("Mail_0047", {seconds / day});
        if (seconds >= hour) return Text("Mail_0046", {seconds / hour});
        return Text("Mail_0048", {std::max<std::int64_t>(seconds / 60, 0)});
    }
    // onReceive: empty for gifts that were already received.
    void Show(const MailData& mail, std::function<void()> onReceive, bool isGrey) {
        auto const type = UserGoods::Type(mail.reward_type);
        title_->text = RewardTitle(type, mail.RewardUserGoodsId, mail.reward_count);
        message_->ShowPlain(mail.message);
        time_->text = Text(onReceive ? "Mail_0043" : "Mail_0044",
                           {ConvertTime::ToLocal(mail.create_time, ConvertTime::FORMAT::TIME_DATE_LONG)});
        left_->text = onReceive ? Text("Mail_0030") : "";
        // Drops the deadline of a gift shown here before; otherwise Update would write that
        // countdown over the new row.
        ending_.reset();
        if (onReceive && mail.limit_type == 1) ending_ = mail;  // 1: it expires
        // Puts the countdown in the label at once, in place of Mail_0030.
        Update();
        button_->gameObject().SetActive(bool(onReceive));
        UIManager::SetObjectToGrey(button_->gameObject(), isGrey);
        // The move comes after the last test of onReceive, because a moved-from function no longer
        // tells whether the gift can be received.
        button_->onClick.Set(std::move(onReceive));
        ShowRewardIcon(*icon_, files_, type, mail.RewardUserGoodsId);
    }
    void Update() override {  // counts down
        if (ending_) left_->text = GetTimeLeft(Data::MailTop->SecondsLeft(*ending_));
    }

private:
    Ref<engine::Picture> icon_;
    Ref<engine::Label> title_, message_, time_, left_;
    Ref<engine::Button> button_;
    // A copy of the gift, so the countdown doesn't depend on the shared list, which can change
    // while the row is visible. It stays empty for received gifts and for those that don't expire.
    std::optional<MailData> ending_;
    AssetGroup files_;
};

class Mail : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("list", list_), b("giftTab", _giftTabButton), b("historyTab", _historyTabButton);
        b("info", GiftInfoLabel), b("empty", MailEmptyLabel), b("allButton", _allReceiveButton);
    }
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        // The cast gives null if the bar is of another type, so topBar_ is checked before each
        // use.
        topBar_ = dynamic_cast<TopBar*>(Ui().CreateTopBar(gameObject(), Text("Mail_0002"), ViewScene::MyPage));
        _giftTabButton->onClick.Set([this] { Turn(false); });
        _historyTabButton->onClick.Set([this] { Turn(true); });
        _allReceiveButton->onClick.Set([this] { OnReadAllMail(); });
        UIBase::onFirstStart();
    }

private:
    // PAGE is at once the page size that HasMore reckons with, the number in the info label and
    // the most gifts sent in one receive request.
    static constexpr std::size_t PAGE = 100, HISTORY_MAX = 500;
    static MailTop& Box() { return *Data::MailTop; }
    // Returns the shared list itself, so don't hold the reference across a request that may change
    // it.
    const std::vector<MailData>& Rows() const { return isHistory_ ? Box().mail_history_list : Box().mail_data_list; }

    std::vector<TaskPtr> Ask() override {
        // Read once here, so that the request and the later steps of this visit agree on whether
        // it is the tutorial.
        isTutorial_ = FirstGuide::IsFirstGuid();
        return {MailTopTask(isTutorial_)};
    }
    void Show() override {
        isHistory_ = isAsking_ = isHistoryWhole_ = false;
        ShowList();
        if (Box().limitOverPresentDeleted) Ui().OpenDialog({.title = Text("Mail_0066"), .text = Text("Mail_0067")});
        if (isTutorial_) BeginTutorial();
    }
    void Turn(bool isHistory) {
        // Pressing the tab that is already open plays no sound and keeps the scroll position.
        if (isHistory_ == isHistory) return;
        Ui().PlaySe(SeType::SYS_TOGGLE_ON);
        isHistory_ = isHistory;
        ShowList();
    }
    void ShowList() {
        bool const isEmpty = Rows().empty();
        _giftTabButton->SetNormalSprite(isHistory_ ? "btn_tab_off" : "btn_tab_on");
        _historyTabButton->SetNormalSprite(isHistory_ ? "btn_tab_on" : "btn_tab_off");
        GiftInfoLabel->text = Text(isHistory_ ? "Mail_0028" : "Mail_0027", {PAGE});
        MailEmptyLabel->text = isEmpty ? Text(isHistory_ ? "Mail_0029" : "Mail_0006") : "";
        _allReceiveButton->gameObject().SetActive(!isHistory_);
        UIManager::SetObjectToGrey(_allReceiveButton->gameObject(), isEmpty);
        // The callback looks up Rows() again for every plate instead of holding a list. A change
        // to the list or to isHistory_ must therefore be followed by ShowList, or an index could
        // point to the wrong row or past the end.
        list_->CreateScrollView(int(Rows().size()), [this](int index, engine::GameObject& plate) {
            auto const& mail = Rows()[std::size_t(index)];
            // Captures the id and not the reference to the gift, since the list may have changed
            // by the time the button is pressed.
            auto const receive = [this, id = mail.mail_id] {
                Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
                Receive({std::to_string(id)});
            };
            // In the history the empty function makes the row hide its button. In the tutorial the
            // single buttons are greyed, which leaves the button for all gifts.
            plate.GetComponent<MailRow>()->Show(mail, isHistory_ ? std::function<void()>() : receive, isTutorial_);
            // Filling the last row is what triggers paging: with 100 rows loaded, index 99 asks
            // for more.
            if (index + 1 == int(Rows().size())) LoadNextPage();
        });
    }
    // Whether the server has more rows than those loaded.
    bool HasMore() const {
        // Compares what the pages read so far can hold with the unread total. With 150 unread
        // gifts, page 1 gives 100 < 150, so there is more; page 2 gives 200, so there isn't.
        // Without a LastPageRead nothing more is asked for.
        if (!isHistory_) return Box().LastPageRead && *Box().LastPageRead * int(PAGE) < Data::MyPage->unread_mail_count;
        // The history has no total to compare with, so it ends at a first page that isn't full, at
        // HISTORY_MAX rows, or once an answer has added nothing.
        return !isHistoryWhole_ && Rows().size() >= PAGE && Rows().size() < HISTORY_MAX;
    }
    void LoadNextPage() {
        // HasMore has to be tested first: exchange sets isAsking_, and without a request to follow
        // nothing would clear it.
        if (!HasMore() || std::exchange(isAsking_, true)) return;
        AskServer(
            MailTopNextPageTask(),
            [self = Ref(this), before = Rows().size()] {
                if (!self) return;
                self->isAsking_ = false;
                // A history of exactly 200 rows looks as if it had more. The next answer adds
                // none, and this flag then stops further requests.
                self->isHistoryWhole_ = self->isHistory_ && self->Rows().size() == before;
                // Stops before the redraw, which could fill the last row again and so send the
                // same request again.
                if (self->Rows().size() == before) return;
                self->ShowList();
                // Goes back to the row that was last before the redraw, index 99 if 100 rows were
                // loaded, so the player reads on from there.
                self->list_->MovePlateByIndex(int(before) - 1, SimpleScrollViewUI::VerticalMovement::Center, false);
            },
            [self = Ref(this)] {
                // Only the flag is cleared, so the next time the last row is filled the page is
                // asked for again.
                if (self) self->isAsking_ = false;
            });
    }

    // ---- receiving gifts
    void OnReadAllMail() {
        Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
        auto const receive = [self = Ref(this)] {
            if (!self) return;
            // The ids are gathered when the player confirms, not when the dialog opens. With 130
            // gifts loaded the first 100 are sent, and the other 30 need another press.
            std::vector<std::string> ids;
            for (auto const& mail : Box().mail_data_list)
                if (ids.size() < PAGE) ids.push_back(std::to_string(mail.mail_id));
            self->Receive(std::move(ids));
        };
        auto* const dialog = Ui().OpenDialog({.title = Text("Mail_0011"),
                                              .text = Text("Mail_0017"),
                                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                              .button1 = Text("Dia_Gift_001_Button"),
                                              .onPushButton1 = receive,
                                              .canCloseBeside = !isTutorial_});
        if (!dialog || !isTutorial_) return;
        // Together with canCloseBeside being false, this keeps the player from leaving the
        // tutorial's path by declining.
        dialog->Button2Grey(true);
        FirstGuide::Get()->SetGuideToOkOnlyDialog(*dialog);
    }
    void Receive(std::vector<std::string> ids) {
        // An empty box sends nothing and leaves isAsking_ alone. The second test ignores a press
        // while a page or another receive request is still running.
        if (ids.empty() || std::exchange(isAsking_, true)) return;
        AskServer(
            MailReadTask(ids, MailState::MAIL_READ, isTutorial_),
            [self = Ref(this), isOne = ids.size() == 1] {
                if (self) self->OnRequestMailRead(isOne);
            },
            [self = Ref(this)] {
                if (!self) return;
                self->isAsking_ = false;
                // After a failure, gifts whose time has run out are taken from the list. The
                // limit_type test comes first, so gifts that don't expire are kept whatever
                // SecondsLeft says.
                std::erase_if(Box().mail_data_list,
                              [](auto& mail) { return mail.limit_type == 1 && Box().SecondsLeft(mail) <= 0; });
                self->ShowList();
                if (!self->isTutorial_) return;
                self->PointAtAll();
                if (self->topBar_) self->topBar_->SetBackButtonEnable(true);  // the player can leave and retry later
            });
    }
    void OnRequestMailRead(bool isOne) {
        isAsking_ = isHistoryWhole_ = false;  // both lists start again at their first pages
        auto& view = list_->ScrollView();
        auto const height = [&] { return view.gameObject().LocalPosition().y; };
        // Has to be measured before ShowList, which fills the scroll view anew.
        float const before = height();
        ShowList();
        if (isOne && !Rows().empty()) {  // keeps the scroll position for the next gifts
            // Moves by the difference: a height of 240 before and 0 after the redraw gives a move
            // of 240, back to the old place.
            view.MoveRelative({0, before - height()});
            // With fewer rows the old place may lie beyond the end of the list, so the view is
            // pulled back within its bounds.
            view.RestrictWithinBounds(true);
        }
        auto const& read = *Data::ReadMail;
        auto const tell = [self = Ref(this)] {
            if (self) self->ShowReadDialog();
        };
        // Gifts left behind are reported first, so if nothing at all was received only this notice
        // appears, not Mail_0053 as well.
        if (read.is_unreceived_present)
            Notify(isOne ? "Error_1601" : "Mail_0049", tell);
        else if (read.total_recieve_count_list.empty())
            Notify("Mail_0053", tell);
        else
            tell();
    }
    void ShowReadDialog() {
        auto rewards = RewardsToShow(Data::ReadMail->total_recieve_count_list);
        // The &= can only take usability away: outside the tutorial the value stays as it was, and
        // in the tutorial no reward can be used from the dialog.
        for (auto& one : rewards) one.IsUsable &= !isTutorial_;
        auto* const dialog = ReceiveReward::ShowReadDialog(rewards);
        if (!isTutorial_) return;
        // Without a rewards dialog there is no closing to wait for, so the tutorial goes on at
        // once instead of stopping here.
        if (!dialog) return ShowMoveToCardPackDialog();
        dialog->SetFadeButtonEnabled(false);
        dialog->OnClose.Add(ShowMoveToCardPackDialog);
        FirstGuide::Get()->SetGuideToOkOnlyDialog(*dialog);
    }

    // ---- the tutorial
    void BeginTutorial() {
        for (auto const& tab : {_giftTabButton, _historyTabButton}) UIManager::SetObjectToGrey(tab->gameObject(), true);
        if (topBar_) topBar_->SetBackButtonEnable(false);
        // With no gifts there is nothing to point at, so the player is sent on to the shop
        // directly.
        if (Rows().empty()) return ShowMoveToCardPackDialog();
        PointAtAll();
    }
    void PointAtAll() { FirstGuide::Get()->SetGuideEffect(_allReceiveButton->gameObject(), {-95, 0, 0}, -90); }
    // Static, so it can be handed to OnClose without holding on to this screen.
    static void ShowMoveToCardPackDialog() {
        FirstGuide::Get()->OpenDialogForTutorial("", Text("Tutorial_0012"),
                                                 [] { FirstGuide::Get()->LeadTo(MyPageMenu::SHOP_INDEX); });
    }

    Ref<TopBar> topBar_;
    Ref<SimpleScrollViewUI> list_;
    Ref<engine::Button> _giftTabButton, _historyTabButton, _allReceiveButton;
    Ref<engine::Label> GiftInfoLabel, MailEmptyLabel;
    bool isTutorial_ = false, isHistory_ = false, isAsking_ = false, isHistoryWhole_ = false;
};
}  // namespace
ScreenRows GiftsRows() {
    using engine::TypeOf;
    return {.components = {{"LoginBonusItem", &LoginBonusItemType()}, {"MailRow", &TypeOf<MailRow>()}},
            .templates = {{"UI/LoginBonus", &LoginBonusType()}, {"UI/Mail", &TypeOf<Mail>()}}};
}
}  // namespace quivel
