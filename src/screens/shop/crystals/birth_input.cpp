/*
 * Asks for the year and month of birth as six digits, lets the player confirm them, sends them to
 * the server and then stores them locally. Control runs from AskForBirthday through Confirm to
 * Saved, and a shared Question carries the caller's two callbacks along. Where a dialog can't
 * open, the code goes on to the next step or cancels, so that the caller still gets an answer.
 * Ages are compared in whole months.
 */
#include "screens/shop/crystals/birth_input.h"

#include <algorithm>
#include <chrono>
#include <memory>

#include "engine/ui/lists.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/input_dialog.h"
#include "game/ui/ui_host.h"
#include "game/widgets/convert_time.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/payment/payment_tasks.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
static constexpr int BIRTH_DAY_NUMBER_DIGITS = 6, CHILD_YEAR = 18;

// A stored value that is empty or malformed also counts as not entered.
bool IsBirthdayNotInput() { return !IsYearAndMonth(PlayerStaticData::UserBirthDay()); }

// Doesn't check its input: callers pass parts of a text that IsYearAndMonth has accepted.
static int Number(std::string_view digits) {
    int number = 0;
    for (char const c : digits) number = number * 10 + (c - '0');
    return number;
}
bool IsYearAndMonth(std::string_view text) {
    if (text.size() != BIRTH_DAY_NUMBER_DIGITS ||
        !std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; }))
        return false;
    // The length is known by now, so both parts exist. "200413" fails because of its month,
    // "189912" because of its year.
    int const year = Number(text.substr(0, 4)), month = Number(text.substr(4));
    return year >= 1900 && year < 2100 && month >= 1 && month <= 12;
}
static int MonthsSince(std::string_view birth, long long now) {
    using namespace std::chrono;
    // The calendar date is taken in UTC, so around the turn of a month it can differ from the
    // player's local month.
    year_month_day const today{floor<days>(sys_seconds(seconds(now)))};
    return (int(today.year()) - Number(birth.substr(0, 4))) * 12 + int(unsigned(today.month())) -
           Number(birth.substr(4));
}
// The day is unknown, so players still count as minors in the month of their 18th birthday.
bool IsChild(std::string_view birth, long long now) {
    // For "200404", April 2022 gives 18 * 12 + 4 - 4 = 216 months, still a child; May gives 217,
    // no longer one. An invalid birth or an unknown time gives false.
    return IsYearAndMonth(birth) && now > 0 && MonthsSince(birth, now) <= CHILD_YEAR * 12;
}
// A date in the future must be a mistake, and players can't correct it later.
static bool CanBeBirth(std::string_view text) {
    // Without a server time the check for the future is skipped. The current month gives 0 and is
    // accepted.
    auto const now = PlayerStaticData::UserTime.serverTime;
    return IsYearAndMonth(text) && (now <= 0 || MonthsSince(text, now) >= 0);
}

class BirthLimits : public engine::Component {  // "UI/layoutParts/Dialog/BirthLimits"
public:
    void Awake() override {
        auto const upTo = [](const char* yen) { return Text("Shop_0105", {yen}); };
        AddRow({Text("Shop_0035"), Text("Shop_0038"), upTo("5,000")});
        AddRow({Text("Shop_0036"), Text("Shop_0038"), upTo("10,000")});
        AddRow({Text("Shop_0037"), Text("Shop_0040"), ""});
        limits->Reposition();
    }
    void Fields(engine::Binder& b) override { b("limits", limits), b.Template("limit", limit); }

private:
    void AddRow(std::initializer_list<std::string> texts) {
        auto& row = engine::AddChild(limits->gameObject(), *limit);
        row.SetActive(true);
        ShowTexts(row, texts);
    }
    engine::Ref<engine::Grid> limits;
    engine::Ref<engine::GameObject> limit;
};
const engine::ComponentType& BirthLimitsType() { return engine::TypeOf<BirthLimits>(); }

namespace {
struct Question {
    std::function<void()> finish, cancel;
};
using QuestionPtr = std::shared_ptr<Question>;

void Saved(const QuestionPtr& question, const std::string& birth) {
    PlayerStaticData::SetUserBirthDay(birth);
    auto& host = UiHost::Get();
    // The steps are chained from the last to the first: the notice leads to the warning for
    // minors, if it applies, and then to finish.
    auto const end = [question] {
        if (question->finish) question->finish();
    };
    auto const warn = [end] {
        if (!UiHost::Get().OpenDialog({.title = Text("Shop_0078"), .text = Text("Shop_0079"), .onClose = end})) end();
    };
    std::function<void()> const then =
        IsChild(birth, PlayerStaticData::UserTime.serverTime) ? std::function<void()>(warn) : end;
    // If the notice can't open, its onClose can't run either, so the next step is called directly.
    if (!host.OpenDialog({.title = Text("Dia_BuyCrystal_003_Title"), .text = Text("Shop_0069"), .onClose = then}))
        then();
}
void Confirm(const QuestionPtr& question, const std::string& birth) {
    auto const cancel = [question] {
        if (question->cancel) question->cancel();
    };
    auto const save = [question, birth, cancel] {
        AskServer(
            UpdateBirthTask(birth), [question, birth] { Saved(question, birth); }, cancel);
    };
    // The middle of the month keeps the month stable when the time is converted: "200404" becomes
    // 15 April 2004, while midnight on the 1st could slip into March in some time zones.
    auto const month = ConvertTime::ToLocal(birth.substr(0, 4) + "-" + birth.substr(4) + "-15 00:00:00",
                                            ConvertTime::FORMAT::YEAR_MONTH);
    // The second button starts over with copies of the same callbacks. Closing by a tap beside the
    // dialog is off, since that would follow neither button's path.
    if (!UiHost::Get().OpenDialog({.title = Text("Shop_0070"),
                                   .text = Text("Shop_0071", {month}),
                                   .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                   .button1 = Text("Dia_BuyCrystal_002_Button"),
                                   .onPushButton1 = save,
                                   .onPushButton2 = [question] { AskForBirthday(question->finish, question->cancel); },
                                   .canCloseBeside = false}))
        cancel();
}
}  // namespace

void AskForBirthday(std::function<void()> onFinish, std::function<void()> onCancel) {
    auto const question = std::make_shared<Question>(Question{std::move(onFinish), std::move(onCancel)});
    auto* const dialog = InputDialog::Create(BIRTH_DAY_NUMBER_DIGITS, BIRTH_DAY_NUMBER_DIGITS, InputDialog::Digits);
    if (!dialog) return question->cancel ? question->cancel() : void();
    dialog->SetTitleLabel(Text("Shop_0070"));
    auto& input = *InputDialog::Of(*dialog);
    input.SetTopLabelText(Text("Shop_0029"));
    input.SetBottomLabelText(Text("Shop_0068"));
    dialog->SetSize(DialogSize::M);
    input.gameObject().SetLocalPosition({0, 88, 0});
    auto& limits = engine::MakeTemplate("UI/layoutParts/Dialog/BirthLimits", &input.gameObject());
    limits.SetLayer(dialog->gameObject().layer, true);
    limits.SetActive(true);
    // The field starts empty, so the button stays disabled until onChange sees an acceptable
    // month.
    dialog->SetButtonDisable(true);
    if (auto* const field = dialog->InputAreaObjs->gameObject().GetComponentInChildren<UIInputQuivel>(true))
        field->onChange.Add([dialog = engine::Ref(dialog), field = engine::Ref(field)] {
            if (dialog && field) dialog->SetButtonDisable(!CanBeBirth(field->Value()));
        });
    dialog->onPushButton1.Set([question, dialog] { Confirm(question, InputDialog::TextOf(*dialog)); });
    dialog->onCloseWithoutSelect.Add([question] {
        if (question->cancel) question->cancel();
    });
}
}  // namespace quivel
