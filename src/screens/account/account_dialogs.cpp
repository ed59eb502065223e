/*
 * Leads the player through moving an account between devices, either by number and password or by
 * the account of a service. Choose opens the first dialog, and from there each dialog opens the
 * next one from its buttons or from the server's answer. Both ways of taking over an account end
 * in TellOfTakeOver, which clears local data and restarts the game. The way by a service shares
 * two variables, comesFrom and pressed, which are read when a later dialog or answer needs them.
 * JoinAccountDialogs makes all this reachable from elsewhere.
 */
#include "screens/account/account_dialogs.h"

#include "battle/view/replay/kept_replays.h"
#include "engine/device/device.h"
#include "framework/boot/software_reset.h"
#include "framework/device/pella_impl.h"
#include "framework/device/video_hosting.h"
#include "framework/player_question.h"
#include "framework/util/savedata_manager.h"
#include "game/dialog/data_link_inputs.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/input_dialog.h"
#include "game/panels/receive_reward.h"
#include "game/player/battle_recovery.h"
#include "game/ui/ui_host.h"
#include "masterdata/player_static_data.h"
#include "net/account/certification.h"
#include "net/ask_server.h"
#include "net/cipher/crypt_aes.h"
#include "net/reject_login.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/account/data_translate.h"
#include "screens/account/social_service.h"
#include "screens/other/web_pages.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
using Helper = AccountTransferHelper;
using Account = OndriNetworkDefine::ACCOUNT_TYPE;
using Connect = OndriNetworkDefine::CONNECT_TYPE;
using Layout = DialogButtonLayout;
using engine::Label;
using engine::Ref;

// Set by Choose and read much later by ShowSocialAccount, which offers to unlink an account only
// if the player didn't come from the title screen.
Helper::TransitionOriginalScreen comesFrom = Helper::TransitionOriginalScreen::TITLE;
// Update and SignOut read this when they run, not when their dialog was opened. Another sign-in
// replaces it, so the dialogs of an earlier one would then act on the new account.
SocialAccount pressed;  // the service whose button was pressed last, and the player's account there

DialogBase* Open(DialogSpec spec) {
    // Only the ordinary tier is raised; a spec that asks for another one keeps it. The result can
    // be null, so callers that fill the dialog check it.
    if (spec.tier == DialogTier::Ordinary) spec.tier = DialogTier::Notice;
    return UiHost::Get().OpenDialog(spec);
}
std::string WithPerson(std::string_view text, const std::string& id, const ChainedPlayer::Person& person) {
    return Text(text, {id, Label::Plain(person.name), person.rotationRank, person.unlimitedRank});
}
// Found shows the account the server has found, while Now shows the one on this device, whose
// number comes from Certification. Mixing them up would ask the player about the wrong account.
std::string Found(std::string_view text, const ChainedPlayer& player) {
    return WithPerson(text, player.ViewerId, player.found);
}
std::string Now(std::string_view text, const ChainedPlayer& player) {
    return WithPerson(text, std::to_string(Certification::ViewerId()), player.now);
}
void SignOut() { SocialServiceUtility::SignOut(pressed.type); }

// The new account must not inherit the old one's replays, interrupted battle or notifications. Then the game restarts
// with the new account.
void TellOfTakeOver() {
    battle::DeleteReplayFiles();
    IRecoveryRecords::Current().DeleteRecoveryFile();
    if (auto* const push = engine::FindComponent<IPushService>()) push->Unregister();
    // If the new account can't be stored, the old one would return at the next start.
    if (!SavedataManager().Save() && AskPlayer(FullStorageQuestion())) return;
    // Reached when saving worked, or when it failed and AskPlayer returned false. A tap beside the
    // dialog doesn't close it, because the running game still holds data of the old account.
    Open({.size = DialogSize::M,
          .title = Text("Account_0020"),
          .text = Text("Account_0021"),
          .onPushButton1 = [] { SoftwareReset::exec(); },
          .canCloseBeside = false});
}

// ---- by ID and password

void AskForTakeOver(const ChainedPlayer& player) {
    // The second question, after ShowFound, and it shows the account that is on the device now.
    // Nothing is changed at the server before its button is pressed.
    Open({.size = DialogSize::M,
          .title = Text("Account_0045"),
          .text = Now("Account_0046", player),
          .layout = Layout::BlueBtn_CancelBtn,
          .button1 = Text("Dia_Transfer_005_Button"),
          .onPushButton1 = [player] { AskServer(UpdateTransitionCodeTask(player), TellOfTakeOver, {}); }});
}
void ShowFound(const ChainedPlayer& player) {
    DialogSpec spec{.size = DialogSize::M, .title = Text("Account_0018")};
    // An empty number means that no account was found. The player's own number means that there is
    // nothing to move, so only another number leads on to AskForTakeOver.
    if (player.ViewerId.empty()) {
        spec.text = Text("Account_0009");
    } else if (player.ViewerId == std::to_string(Certification::ViewerId())) {
        spec.text = Text("Account_0076");
    } else {
        spec.text = Found("Account_0019", player);
        spec.layout = Layout::BlueBtn_CancelBtn;
        spec.button1 = Text("Dia_Transfer_001_Button");
        spec.onPushButton1 = [player] { AskForTakeOver(player); };
    }
    Open(spec);
}
// The first button is enabled once all fields are filled in.
void Watch(DialogBase& dialog, std::initializer_list<Ref<UIInputQuivel>> inputs, const std::function<bool()>& isReady) {
    // The fields may still call this when the dialog is gone, hence the check of shown.
    auto const update = [shown = Ref(dialog), isReady] {
        if (shown) shown->SetButtonDisable(!isReady());
    };
    for (auto const& input : inputs) {
        auto const cut = [input] {
            // Text that is too long is cut when the player submits or leaves the field, not during
            // typing. A limit of 0 or less means that nothing is cut.
            if (input && input->characterLimit > 0) InputDialog::TextInputLimitCheck(*input, input->characterLimit);
        };
        input->onChange.Add(update);
        input->onSubmit.Add(cut), input->onDeselect.Add(cut);
    }
    // Sets the button for the empty fields at the start, since onChange comes only with the first
    // input.
    update();
}
void AskForIdAndPassword() {
    auto* const dialog = Open({.size = DialogSize::M, .title = Text("Account_0001"), .layout = Layout::DecisionBtn});
    if (!dialog) return;
    auto const typed =
        Ref(FillDialog<Dialog::DataLink::IdPasswordInput>(*dialog, "UI/layoutParts/Dialog/IdPasswordInput"));
    // The dialog must survive its own button, so that the player can try again after a failure.
    // The success callback below closes it instead.
    dialog->isNotCloseWindowButton1 = true;
    Watch(*dialog, {typed->_idInput, typed->_passwordInput},
          [typed] { return typed && !typed->_idInput->Value().empty() && !typed->_passwordInput->Value().empty(); });
    dialog->onPushButton1.Add([typed, shown = Ref(*dialog)] {
        // The password is hashed in the same way as in AskForPassword. If one of the two places
        // changed, a password set on one device wouldn't be recognized on another.
        auto const task = GetGameDataByTransitionCode(typed->_idInput->Value(),
                                                      Cryptographer::MakeMd5(typed->_passwordInput->Value()));
        // On success the input dialog closes before the result opens. On failure only the fields
        // are emptied, and the dialog stays for the next try.
        AskServer(
            task,
            [raw = task.get(), shown] {
                if (shown) shown->CloseWithoutSelect();
                ShowFound(raw->answer);
            },
            [typed] {
                if (typed) typed->ResetInputValue();
            });
    });
}

// ---- a password for another device

void ConfirmPassword() {
    // Runs after the server has accepted the password. The flag is set even if no dialog can be
    // opened, and from then on Choose uses the other caption for its password button.
    GameStartCheckTask::IsSetTransitionPassword = true;
    auto* const dialog = Open({.size = DialogSize::M});
    if (!dialog) return;
    auto& parts = FillDialog<engine::WexelObjs>(*dialog, "UI/layoutParts/Dialog/PasswordConfirm");
    auto const id = std::to_string(Certification::ViewerId());
    std::string const texts[] = {
        Text("Account_0108"), Text("Account_0109"),
        Text("Profile_0008") + ":  " + VideoHostingUtil::GetUserIDHidden(Certification::ViewerId()),
        Text("Account_0110"), Text("Profile_0009")};
    // Texts go to labels by index, so their order has to match that of the labels in the layout.
    for (int i = 0; i < int(std::size(texts)); ++i) parts.Get<Label>(i).text = texts[i];
    // Copies the whole number, although the label shows what GetUserIDHidden makes of it.
    parts.Get<engine::Button>(0).onClick.Add([id] {
        engine::Device::Get().SetClipboard(id);
        CloseSoon(UiHost::Get().OpenDialog({.text = Text("Profile_0015"), .tier = DialogTier::Notice}));
    });
}
void AskForPassword() {
    auto* const dialog = Open({.size = DialogSize::M,
                               .title = Text("Account_0101"),
                               .layout = Layout::BlueBtn_CancelBtn,
                               .button1 = Text("Account_0103")});
    if (!dialog) return;
    auto const typed =
        Ref(FillDialog<Dialog::DataLink::PasswordSetting>(*dialog, "UI/layoutParts/Dialog/PasswordSetting"));
    dialog->isNotCloseWindowButton1 = true;
    typed->_privacyPolicyButton->onClick.Add([] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        WebViewHelper::OpenWebView(WebViewHelper::WebViewType::PRIVACY_POLICY);
    });
    // Accepting the policy counts as much as the two fields. Watch observes only the fields, which
    // is why the toggle gets a callback of its own below.
    auto const isReady = [typed] {
        return typed && !typed->_firstInput->Value().empty() && !typed->_secondInput->Value().empty() &&
               typed->_acceptToggle->GetValue();
    };
    Watch(*dialog, {typed->_firstInput, typed->_secondInput}, isReady);
    typed->_acceptToggle->SetTitleLabel(Text("Account_AcceptPolicy"));
    typed->_acceptToggle->SetValue(false);
    typed->_acceptToggle->AddChangeCallback([shown = Ref(*dialog), isReady] {
        if (shown) shown->SetButtonDisable(!isReady());
    });
    dialog->onPushButton1.Add([typed, shown = Ref(*dialog)] {
        auto const password = typed->_firstInput->Value();
        // Checked here before anything is sent. After a refusal both inputs are reset and the
        // explanation opens over this dialog, which remains open.
        if (!CheckDataLinkPassword(password, typed->_secondInput->Value())) {
            typed->ResetInputValue();
            Open({.size = DialogSize::M, .title = Text("Account_0101"), .text = Text("Account_0107")});
            return;
        }
        // Here the dialog closes before the server answers, unlike in AskForIdAndPassword.
        // ConfirmPassword follows only if the request succeeds.
        shown->CloseWithoutSelect();
        AskServer(PublistTransitionCode(Cryptographer::MakeMd5(password)), ConfirmPassword, {});
    });
}
void ExplainPassword() {
    Open({.size = DialogSize::M,
          .title = Text("Account_0101"),
          .text = Text("Account_0102"),
          .layout = Layout::BlueBtn_CancelBtn,
          .button1 = Text("Account_0103"),
          .onPushButton1 = AskForPassword});
}

// ---- by the account of a service

struct ServiceTexts {
    Account type;
    const char *offer, *unlinkTitle, *unlink, *other, *linkedTitle, *linked, *leftTitle, *askTitle, *ask;
};
// The order matters: Choose offers the first two entries by index, on its buttons 2 and 3. The
// last entry has no askTitle and ask, so it must not come within reach of that loop, where a null
// pointer would be used as text.
constexpr ServiceTexts Services[] = {
    {Account::GOOGLE_PLAY, "Account_0042", "Account_0030", "Account_0031", "Account_0051", "Account_0015",
     "Account_0016", "Account_0034", "Account_0015", "Account_0077"},
    {Account::FACEBOOK, "Account_0057", "Account_0059", "Account_0060", "Account_0061", "Account_0058", "Account_0063",
     "Account_0062", "Account_0058", "Account_0079"},
    {Account::APPLE_ID, "Account_0156", "Account_0153", "Account_0154", "Account_0155", "Account_0158", "Account_0159",
     "Account_0157", nullptr, nullptr},
};
const ServiceTexts& TextsOf(Account type) {
    // The result refers to the constant table and stays valid, so it can be kept. A service
    // without an entry ends in an exception, so a new one needs a row above.
    for (auto const& one : Services)
        if (one.type == type) return one;
    throw std::out_of_range("no texts for this service");
}
void CannotFind() { Open({.size = DialogSize::M, .title = Text("Account_0013"), .text = Text("Account_0014")}); }

void ShowRewards(const AchievedInfo& achieved) {
    if (achieved.rewards.empty()) return;
    // On the title screen a plain notice takes the place of the list of rewards.
    if (UiHost::Get().GetCurrentScene() == ViewScene::Title) {
        UiHost::Get().OpenDialog({.title = Text("Story_0029"), .text = Text("Mission_0040")});
        return;
    }
    ReceiveReward::ShowReadDialog(RewardsToShow(achieved.rewards));
}
void Update(Connect connect) {
    // One request serves linking, unlinking and taking over; connect tells the server which is
    // meant and selects what follows the answer.
    auto const task = UpdateSocialAccountTask(connect, pressed);
    AskServer(task,
              [raw = task.get(), connect] {
                  auto const& texts = TextsOf(pressed.type);
                  // Taking over ends like the way by password and needs none of the service's
                  // texts.
                  if (connect == Connect::SOCIAL_ACCOUNT_GAME_DATA_UPDATE) return TellOfTakeOver();
                  if (connect == Connect::SOCIAL_ACCOUNT_DISCONNECT) {
                      SignOut();
                      Open({.title = Text(texts.leftTitle), .text = Text("Account_0036")});
                      return;
                  }
                  // The rewards wait until this notice is closed. They are copied out of the
                  // answer, because the task may be gone by then.
                  Open({.title = Text(texts.linkedTitle),
                        .text = Text(texts.linked),
                        .onClose = [achieved = raw->answer] { ShowRewards(achieved); }});
              },
              {});
}
// Cancelling signs out again, as the player has signed in to the service but the account remains
// unlinked.
void AskForLink(const ChainedPlayer& player) {
    Open({.title = Text("Account_0045"),
          .text = Now("Account_0056", player),
          .layout = Layout::BlueBtn_CancelBtn,
          .button1 = Text("Dia_Transfer_002_Button"),
          .onPushButton1 = [] { Update(Connect::SOCIAL_ACCOUNT_CONNECT); },
          .onPushButton2 = SignOut});
}
// Cancelling changes nothing here, since the account is still linked and the player may stay
// signed in.
void AskForUnlink(const ChainedPlayer& player) {
    Open({.title = Text("Account_0049"),
          .text = Found("Account_0047", player),
          .layout = Layout::BlueBtn_CancelBtn,
          .button1 = Text("Dia_Transfer_003_Button"),
          .onPushButton1 = [] { Update(Connect::SOCIAL_ACCOUNT_DISCONNECT); }});
}
void AskForSocialTakeOver(const ChainedPlayer& player) {
    // Takes player by value, because it runs from a button after this function has returned. The
    // found account is shown first and the present one second, and cancelling either question
    // signs out.
    auto const last = [player] {
        Open({.title = Text("Account_0045"),
              .text = Now("Account_0046", player),
              .layout = Layout::BlueBtn_CancelBtn,
              .button1 = Text("Dia_Transfer_004_Button"),
              .onPushButton1 = [] { Update(Connect::SOCIAL_ACCOUNT_GAME_DATA_UPDATE); },
              .onPushButton2 = SignOut});
    };
    Open({.size = DialogSize::M,
          .title = Text("Account_0018"),
          .text = Found("Account_0019", player),
          .layout = Layout::BlueBtn_CancelBtn,
          .button1 = Text("Dia_Transfer_004_Button"),
          .onPushButton1 = last,
          .onPushButton2 = SignOut});
}
void ShowSocialAccount(const ChainedPlayer& player) {
    auto const& texts = TextsOf(pressed.type);
    bool const isFromTitle = comesFrom == Helper::TransitionOriginalScreen::TITLE;
    DialogSpec spec{.size = DialogSize::M};
    // The number decides: empty means that the service's account is free and can be linked, the
    // player's own that it is already linked here, and another that it belongs to a different game
    // account.
    if (player.ViewerId.empty()) {
        spec.text = Text(texts.offer), spec.layout = Layout::BlueBtn_CancelBtn,
        spec.button1 = Text("Dia_Transfer_006_Button");
        spec.onPushButton1 = [player] { AskForLink(player); };
        // This dialog can also be closed without a choice, and that has to sign out just as the
        // cancel button does.
        spec.onPushButton2 = spec.onCloseWithoutSelect = SignOut;
    } else if (player.ViewerId == std::to_string(Certification::ViewerId())) {
        spec.title = Text(isFromTitle ? "Account_0020" : texts.unlinkTitle);
        spec.text = isFromTitle ? Text("Account_0044") : Found(texts.unlink, player);
        if (!isFromTitle) {
            spec.layout = Layout::RedBtn_CancelBtn, spec.button1 = Text("Account_0048");
            spec.onPushButton1 = [player] { AskForUnlink(player); };
        }
    } else if (isFromTitle) {
        // From the title screen there is only one thing to do with another account, so the choice
        // between taking over and unlinking is left out.
        return AskForSocialTakeOver(player);
    } else {
        spec.title = Text("Account_0052"), spec.text = Found(texts.other, player), spec.layout = Layout::BlueBtn_RedBtn;
        spec.button1 = Text("Account_0050"), spec.button2 = Text("Account_0054");
        spec.onPushButton1 = [player] { AskForSocialTakeOver(player); };
        spec.onPushButton2 = [player] { AskForUnlink(player); };
    }
    Open(spec);
}
void SignIn(Account type, const std::function<void()>& onClose) {
    // Only the service is known so far. It is stored before signing in, so that SignOut addresses
    // the right service if that fails.
    pressed = {type, {}, {}, {}, {}};
    SocialServiceUtility::SignIn(type, [onClose](const std::optional<SocialAccount>& account) {
        if (account) {
            // From here on pressed holds the full account, which Update sends later.
            pressed = *account;
            auto const task = GetGameDataBySocialAccountTask(pressed);
            AskServer(task, [raw = task.get()] { ShowSocialAccount(raw->answer); }, {});
        } else {
            SignOut();
            CannotFind();
        }
        // Called as soon as signing in has ended, with or without an account. It doesn't wait for
        // the server's answer or the dialogs after it.
        if (onClose) onClose();
    });
}

// ---- choosing a way

DialogBase* Choose(Helper::DisplayType type, Helper::TransitionOriginalScreen from, std::function<void()> onClose) {
    comesFrom = from;
    bool const isOther = type == Helper::DisplayType::OTHER;
    auto* const dialog = Open(
        {.size = DialogSize::M, .title = Text(isOther ? "Account_0001" : "Account_0004"), .layout = Layout::CloseBtn});
    if (!dialog) return nullptr;
    auto& parts = FillDialog<engine::WexelObjs>(*dialog, "UI/Common/accountBaseOriginal");
    parts.Get<Label>(0).text = Text("Account_0095");
    parts.Get<Label>(1).text = Text("Account_0073");
    auto const offer = [&](int place, std::string_view caption, bool isThere, std::function<void()> go) {
        auto& button = parts.Get<engine::Button>(place);
        // The handler is set for a hidden button as well; isThere decides only whether the player
        // can see it.
        button.gameObject().SetActive(isThere);
        if (auto* const label = button.gameObject().GetComponentInChildren<Label>(true)) label->text = Text(caption);
        button.onClick.Set([go = std::move(go), shown = Ref(*dialog)] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            // Closes the choice before go opens the next dialog, so that they don't lie on top of
            // each other.
            if (shown) shown->CloseWithoutSelect();
            go();
        });
    };
    bool const isLink = type == Helper::DisplayType::ACCOUNT_LINK;
    // Taking over by number is missing when only a link is wanted, and the password for another
    // device appears only for OTHER.
    offer(0, "Account_0094", !isLink, AskForIdAndPassword);
    offer(1, GameStartCheckTask::IsSetTransitionPassword ? "Account_0100" : "Account_0099", isOther, ExplainPassword);
    for (int i = 0; i < 2; ++i) {
        auto const& service = Services[i];
        // The service buttons depend on SocialService::Now, so without it both are hidden. The
        // lambda may keep a reference, because the table lives as long as the program.
        offer(2 + i, service.askTitle, bool(SocialService::Now), [&service, onClose] {
            Open({.size = DialogSize::M,
                  .title = Text(service.askTitle),
                  .text = Text(service.ask),
                  .layout = Layout::BlueBtn_GrayBtn,
                  .button1 = Text("Account_0084"),
                  .button2 = Text("Account_0080"),
                  .onPushButton1 = [type = service.type, onClose] { SignIn(type, onClose); }});
        });
    }
    // Done after the buttons were shown or hidden, since the grid has to arrange those that
    // remain.
    if (auto* const grid = parts.Get<engine::GameObject>(0).GetComponent<engine::Grid>()) grid->Reposition();
    return dialog;
}
}  // namespace

// Requires two equal inputs of 8 to 16 characters with at least one digit, one small and one
// capital letter, and nothing else. Abcdefg1 passes with exactly 8; abcdefg1 lacks a capital, and
// Abcdef1 is too short. Testing first is enough, because second must be equal to it.
bool CheckDataLinkPassword(std::string_view first, std::string_view second) {
    auto const has = [&](char from, char to) {
        return std::ranges::any_of(first, [=](char c) { return c >= from && c <= to; });
    };
    // The ranges are those of ASCII, so any byte of an accented or Japanese letter in UTF-8 is
    // refused. The length is therefore also the number of characters.
    auto const isAllowed = [](char c) {
        return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
    };
    return first == second && first.size() >= 8 && first.size() <= 16 && std::ranges::all_of(first, isAllowed) &&
           has('0', '9') && has('a', 'z') && has('A', 'Z');
}
// Has to run before other code uses these two hooks, because the dialogs above are otherwise local
// to their namespace.
void JoinAccountDialogs() {
    Helper::CreateAccountTransferDialog = Choose;
    OnRejectLogin = [] { VqDataTranslateManager::ShowRejectLogin(); };
}
}  // namespace quivel
