/*
 * Runs the chain of dialogs through which a player hands an e-mail address to the server. Open
 * asks the server for the stored address: an empty answer starts the agreements, which end in the
 * address form, while a known address is shown with a button that leads to the same form.
 * boundEmail carries the address between these steps. The answers to both requests write it, and
 * ShowRejectLogin and CurBindEmail read it, so they see an empty address until one of those
 * answers has come.
 */
#include "screens/account/data_translate.h"

#include "engine/data/json.h"
#include "engine/text/pattern.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/small_widgets.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "net/requests/request.h"
#include "screens/account/account_dialogs.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
// Kept in memory for the life of the process. Empty means that the server has no address or hasn't
// answered yet.
std::string boundEmail;

// These requests pass their own path, because they aren't in the list of addresses.
template <class Answer>
struct DataTranslateTask : AnsweredTask<Answer> {
    DataTranslateTask(std::string_view path, RequestTraits traits)
        : AnsweredTask<Answer>(ApiType::Load, traits), path(path) {}
    std::string_view Path() const override { return path; }
    // A view, not a copy: the characters must outlive the task. The callers here pass string
    // literals.
    std::string_view path;
};

// An empty go gives the first button no action of its own, as after a successful registration.
// OkBtn leaves the second caption empty.
void ShowEmail(std::string_view title, const std::string& text, DialogButtonLayout layout, std::string_view button1,
               std::function<void()> go = {}) {
    UiHost::Get().OpenDialog({.size = DialogSize::XL,
                              .title = Text(title),
                              .text = text,
                              .layout = layout,
                              .button1 = Text(button1),
                              .button2 = layout == DialogButtonLayout::OkBtn ? "" : Text("Account_0135"),
                              .onPushButton1 = std::move(go)});
}
void AskForAddress() {
    auto* const dialog = UiHost::Get().OpenDialog({.size = DialogSize::XL,
                                                   .title = Text("Account_0115"),
                                                   .layout = DialogButtonLayout::DecisionBtn,
                                                   .button1 = Text("Account_0136")});
    if (!dialog) return;
    auto& parts = FillDialog<engine::WexelObjs>(*dialog, "UI/layoutParts/Dialog/EmailInput");
    parts.Get<engine::Label>(0).text = Text("Account_0116");
    parts.Get<engine::Label>(1).text = Text("Account_0117");
    // The lambdas below run after this function has returned, so they hold Refs, which can be
    // tested once the dialog is gone.
    auto const first = engine::Ref(parts.Get<engine::GameObject>(0).GetComponent<UIInputQuivel>()),
               second = engine::Ref(parts.Get<engine::GameObject>(1).GetComponent<UIInputQuivel>());
    // The format is checked before equality, so the same malformed text in both fields gives
    // Account_0119, not the mismatch text Account_0118.
    auto const problem = [first, second]() -> std::string {  // "" if there is none
        if (!VqDataTranslateManager::IsEmailAddress(first->Value())) return Text("Account_0119");
        return first->Value() == second->Value() ? "" : Text("Account_0118");
    };
    // While the first field is valid and the second still empty, the hint stays blank. Otherwise
    // the player would read about a mismatch before typing the address again.
    auto const update = [problem, first, second, hint = engine::Ref(parts.Get<engine::Label>(2))] {
        if (!first || !hint) return;
        bool const isWaiting = second->Value().empty() && VqDataTranslateManager::IsEmailAddress(first->Value());
        hint->text = isWaiting ? "" : problem();
    };
    // Both fields share one update, because a change in either can create or remove a mismatch.
    first->onChange.Add(update), second->onChange.Add(update);
    // The press must not close the form by itself: after a wrong input the player goes on editing,
    // and the request's callback closes it.
    dialog->isNotCloseWindowButton1 = true;
    dialog->onPushButton1.Add([problem, first, shown = engine::Ref(*dialog)] {
        // Checked again at the press, since the button stays active while the hint shows a
        // problem.
        if (auto const text = problem(); !text.empty()) {
            UiHost::Get().OpenDialog({.title = Text("Account_0126"),
                                      .text = text,
                                      .layout = DialogButtonLayout::DecisionBtn,
                                      .tier = DialogTier::Failure});
            return;
        }
        auto const task =
            std::make_shared<DataTranslateTask<void>>("velkan_data_transaction/set_email_address", RequestTraits());
        task->SetText("email_address", first->Value());
        AskServer(task,
                  [shown, address = first->Value()] {
                      // Set here and not at the press, so that boundEmail keeps its old value
                      // until the server has answered.
                      boundEmail = address;
                      if (shown) shown->CloseWithoutSelect();
                      ShowEmail("Account_0120", Text("Account_0121"), DialogButtonLayout::OkBtn, "Account_0136");
                  },
                  {});
    });
}

// The agreements follow one another. The last one leads to the address form.
constexpr std::string_view Agreements[][2] = {
    {"Account_0142", "Account_0143"}, {"Account_0138", "Account_0139"}, {"Account_0140", "Account_0141"}};
// Steps 0 to 2 show the three agreements, and each first button opens the next step. Step 3 equals
// the array's size and must return before the array is indexed.
void AskToAgree(std::size_t step) {
    if (step == std::size(Agreements))
        return ShowEmail("Account_0113", Text("Account_0114"), DialogButtonLayout::BlueBtn_CancelBtn, "Account_0134",
                         AskForAddress);
    UiHost::Get().OpenDialog({.size = DialogSize::M,
                              .title = Text(Agreements[step][0]),
                              .text = Text(Agreements[step][1]),
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Common_0001"),
                              .button2 = Text("Common_0002"),
                              .onPushButton1 = [step] { AskToAgree(step + 1); }});
}
}  // namespace

const std::string& VqDataTranslateManager::CurBindEmail() { return boundEmail; }
bool VqDataTranslateManager::IsEmailAddress(std::string_view text) {
    // Built once, at the first call. The anchors make the whole text count and (?i) ignores case.
    // A domain needs at least one dot and an ending of 2 to 6 letters: "museum" passes, "company"
    // with 7 doesn't. Two dots in a row before the @ fail too.
    static engine::Pattern const address(R"((?i)^([a-z0-9\+_\-]+)(\.[a-z0-9\+_\-]+)*@([a-z0-9\-]+\.)+[a-z]{2,6}$)");
    return address.Matches(text);
}
void VqDataTranslateManager::Open() {
    auto const task =
        std::make_shared<DataTranslateTask<std::string>>("velkan_data_transaction/get_email_address", RequestTraits());
    // A missing field reads as "", which starts the agreements just like an empty address.
    task->read = [](const engine::Json& data) { return data.Get("email_address", ""); };
    AskServer(task,
              [raw = task.get()] {
                  // raw doesn't own the task, so the task must still be alive when this callback
                  // runs.
                  boundEmail = raw->answer;
                  if (boundEmail.empty()) return AskToAgree(0);
                  ShowEmail("Account_0124", Text("Account_0125", {engine::Label::Plain(boundEmail)}),
                            DialogButtonLayout::BlueBtn_CancelBtn, "Account_0134", AskForAddress);
              },
              {});
}
// Takes the error dialog for "330" and then replaces its title, text and buttons. If no dialog is
// created, callback isn't called.
void VqDataTranslateManager::ShowRejectLogin(std::function<void()> callback) {
    auto* const dialog = ErrorDialog::Dialog::Create("330");
    if (!dialog) return;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(Text("Account_0122"));
    dialog->SetText(Text("Account_0123", {engine::Label::Plain(boundEmail)}));
    dialog->SetVisibleContactButton(false, "");
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    dialog->SetButtonText(Text("Account_0136"));
    if (callback) dialog->onPushButton1.Add(std::move(callback));
}
}  // namespace quivel
