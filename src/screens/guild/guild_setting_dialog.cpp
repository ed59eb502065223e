/*
 * Shows one form for founding, changing or finding a guild. Each entry function fills a shared
 * Setting with the starting values, texts and callbacks, and the form writes what the player
 * enters straight into it. Choosing an option replaces the form with a wheel, and when that
 * closes, a new form is built from the same Setting, so no entry is lost. The decision goes to
 * onDecide, which sends a request or, for a search, hands on the conditions. A failed request can
 * bring the form back with the same entries.
 */
#include "screens/guild/guild_setting_dialog.h"

#include <algorithm>

#include "engine/text/unicode.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/ui/small_widgets.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/people/deed.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::Ref;

namespace {
using Conditions = GuildSearchDialog::Conditions;
constexpr Deed BreakUp{"Common_0021", "Guild_Member_0019", "Guild_Member_0020", "Guild_Member_0021", 0, true};

struct Setting {
    Conditions chosen;
    // Views of string literals, so they stay valid as long as the state lives.
    std::string_view title, button;
    bool isSearch = false, isNew = false;
    // Receives the state as an argument instead of capturing it: a Setting that held a pointer to
    // itself would never be freed.
    std::function<void(const std::shared_ptr<Setting>&)> onDecide;
    std::function<void()> onBrokenUp;  // if empty, there is no guild to disband
};
using SettingPtr = std::shared_ptr<Setting>;

// ---- options; the index of each text is its value (in searches, 0 means "any")
std::vector<std::string> Activities() { return GuildDetailInfo::GetActivityTextList(); }
// Taking away the last text leaves the positions of the others as they are, so they still match
// their values.
std::vector<std::string> JoinConditions(bool isSearch) {
    auto texts = GuildDetailInfo::GetJoinConditionTextList();
    if (isSearch) texts.pop_back();  // the last one is by invitation only
    return texts;
}
std::vector<std::string> Numbers() {
    return {Text("Guild_Find_List_0005"), Text("Guild_Find_List_0006"), Text("Guild_Find_List_0007")};
}
// Describes one option: name is the start of its widget names, and value points to the field of
// Conditions that the option reads and writes.
struct Row {
    const char *name, *title;
    int Conditions::*value;
    std::vector<std::string> (*texts)(bool isSearch);
};
// The order is also that of Form::rows_. The table lives as long as the program, so callbacks may
// keep references to its rows after a form has closed.
constexpr Row Rows[] = {
    {"activity", "Guild_Find_List_0002", &Conditions::ActivityType, [](bool) { return Activities(); }},
    {"joinCondition", "Guild_Find_List_0003", &Conditions::JoinCondition, JoinConditions},
    {"memberNum", "Guild_Find_List_0004", &Conditions::MemberNumIndex, [](bool) { return Numbers(); }}};
// A search gets "any" in front, which makes position and value equal: the first real text is at 1
// and means 1. Without it, the same text is at 0 and still means 1, a difference that At and
// Choose make up for.
std::vector<std::string> TextsOf(const Row& row, bool isSearch) {
    auto texts = row.texts(isSearch);
    if (isSearch) texts.insert(texts.begin(), Text("Guild_Find_List_0024"));
    return texts;
}

class Form : public engine::Component {
public:
    static void Create(const SettingPtr& state) {
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(DialogSize::M);
        dialog->SetTitleLabel(Text(state->title));
        dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
        dialog->SetButtonText(Text(state->button));
        dialog->onPushButton1.Set([state] { state->onDecide(state); });
        FillDialog<Form>(*dialog, "UI/layoutParts/Guild/GuildSettingDialog").Initialize(*dialog, state);
    }
    // The row "activity" is bound to activityRoot, activityLabel and activityButton.
    void Fields(engine::Binder& b) override {
        for (std::size_t i = 0; i < std::size(Rows); ++i) {
            std::string const name = Rows[i].name;
            b(name + "Root", rows_[i].root), b(name + "Label", rows_[i].label), b(name + "Button", rows_[i].button);
        }
        b("inputGuildName", _inputGuildName), b("btnDeleteGuildName", _btnDeleteGuildName);
        b("labelNoticeText", _labelNoticeText), b("btnBreakup", _btnBreakup);
    }

private:
    void Initialize(DialogBase& dialog, const SettingPtr& state) {
        state_ = state;
        dialog_ = dialog;
        _inputGuildName->SetValue(state->chosen.GuildName, false);
        _inputGuildName->onChange.Set([this] { CheckName(); });
        _inputGuildName->onDeselect.Set([this] { CheckName(); });
        _btnDeleteGuildName->onClick.Set([this] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            _inputGuildName->SetSelected(false);
            _inputGuildName->SetValue("");
        });
        // Sets the buttons for the starting name, before the player has edited anything.
        CheckName();
        for (std::size_t i = 0; i < std::size(Rows); ++i) {
            auto const& row = Rows[i];
            // The number of members is a condition for searches only, so its row is hidden
            // otherwise and gets neither text nor action.
            bool const isShown = state->isSearch || row.value != &Conditions::MemberNumIndex;
            rows_[i].root->SetActive(isShown);
            if (!isShown) continue;
            auto const texts = TextsOf(row, state->isSearch);
            rows_[i].label->text = texts[std::size_t(At(row, *state, texts))];
            rows_[i].button->onClick.Set([this, &row] { Choose(row); });
        }
        _labelNoticeText->gameObject().SetActive(state->isNew);
        _btnBreakup->gameObject().SetActive(bool(state->onBrokenUp));
        _btnBreakup->onClick.Set([this] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            auto* const question = AskAndDo(BreakUp, {.task = GuildBreakupTask(), .noticed = state_->onBrokenUp});
            // Confirming the question closes the form too; if no question could be opened, the
            // form stays.
            if (question)
                question->onPushButton1.Add([dialog = dialog_] {
                    if (dialog) dialog->Close();
                });
        });
    }
    // Copies the name into the state on each change, so it is there when the form is rebuilt.
    // Outside a search, the decide button is off for a name that is too short: "a" has 1 unit and
    // is refused, "ab" has 2 and passes. A search may leave the name empty.
    void CheckName() {
        auto& name = state_->chosen.GuildName;
        name = _inputGuildName->Value();
        _btnDeleteGuildName->gameObject().SetActive(state_->isSearch && !name.empty());
        if (!state_->isSearch)
            dialog_->SetButtonDisable(engine::Utf16Length(name) < GuildSettingDialog::MIN_GUILD_NAME_LENGTH);
    }

    // Turns a value into a position among the texts. Outside a search, value 2 gives position 1;
    // in a search it gives 2. Values out of range are moved to the nearest end, so 0 outside a
    // search gives the first text. texts must not be empty, or the upper bound would lie below the
    // lower one.
    static int At(const Row& row, const Setting& state, const std::vector<std::string>& texts) {
        return std::clamp(state.chosen.*row.value - int(!state.isSearch), 0, int(texts.size()) - 1);
    }
    void Choose(const Row& row) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        auto const texts = TextsOf(row, state_->isSearch);
        // Reverses At: position 1 becomes value 2 outside a search. It holds the state and not the
        // form, which is closed by the time the player chooses.
        auto const take = [state = state_, &row](int index) {
            state->chosen.*row.value = index + int(!state->isSearch);
        };
        auto* const drum = DrumrollDialog::Create(texts, At(row, *state_, texts), {}, {}, take, Text(row.title));
        // Without a wheel, the form has to stay open, so this comes before closing it.
        if (!drum) return;
        drum->SetButtonLayout(DialogButtonLayout::DecisionBtn);
        // The new form reads the state when the wheel closes, so it shows the value taken, or the
        // old one if none was.
        drum->OnClose.Add([state = state_] { Create(state); });
        dialog_->Close();
    }

    struct {
        Ref<engine::GameObject> root;
        Ref<engine::Label> label;
        Ref<engine::Button> button;
    } rows_[std::size(Rows)];
    Ref<UIInputQuivel> _inputGuildName;
    Ref<engine::Button> _btnDeleteGuildName, _btnBreakup;
    Ref<engine::Label> _labelNoticeText;
    Ref<DialogBase> dialog_;
    SettingPtr state_;
};

// Opens the form again with the same entries, for example if the server refuses the name.
std::function<void()> AskAgain(engine::Component& owner, const SettingPtr& state) {
    // The owner is tested when the request has failed, not now, as it may disappear while the
    // server is answering.
    return [owner = Ref(owner), state] {
        if (owner) Form::Create(state);
    };
}
}  // namespace
const engine::ComponentType& GuildFormType() { return engine::TypeOf<Form>(); }

void GuildSettingDialog::Create_GuildCreate(engine::Component& owner, std::function<void()> OnSuccessGuildCreate,
                                            std::function<void()> takenIn) {
    auto const create = [owner = Ref(owner), done = std::move(OnSuccessGuildCreate),
                         takenIn = std::move(takenIn)](const SettingPtr& state) {
        // Without its owner, nothing is sent. The test must also come before AskAgain, which is
        // given *owner.
        if (!owner) return;
        // The binding has to name every field of Conditions, though members isn't part of the
        // request.
        auto const& [name, activity, join, members] = state->chosen;
        auto const task = GuildCreateTask(name, GuildActivity(activity), GuildJoinCondition(join));
        // If the player already belongs to a guild, trying again is pointless, so takenIn is
        // called; after any other failure the form returns.
        AskServer(task, done, [task = task.get(), takenIn, askAgain = AskAgain(*owner, state)] {
            task->GetResultCode() == GuildInfo::IN_ONE_ALREADY ? takenIn() : askAgain();
        });
    };
    Form::Create(
        std::make_shared<Setting>(Setting{.chosen = {"", int(GuildActivity::ALL), int(GuildJoinCondition::FREE)},
                                          .title = "Guild_Find_List_0011",
                                          .button = "Guild_Find_List_0012",
                                          .isNew = true,
                                          .onDecide = create}));
}
// The values are copied into the state at once, so the guild needn't outlive this call.
void GuildSettingDialog::Create_GuildSetting(engine::Component& owner, const GuildDetailInfo& guild,
                                             std::function<void(const GuildDetailInfo&)> OnSuccessUpdateSettings,
                                             std::function<void()> OnSuccessBreakupTask) {
    auto const update = [owner = Ref(owner), done = std::move(OnSuccessUpdateSettings)](const SettingPtr& state) {
        if (!owner) return;
        auto const& [name, activity, join, members] = state->chosen;
        auto const task = GuildUpdateTask(name, GuildActivity(activity), GuildJoinCondition(join));
        // The caller receives the settings from the server's answer, not those entered in the
        // form.
        AskServer(
            task, [task = task.get(), done] { done(task->answer); }, AskAgain(*owner, state));
    };
    Form::Create(
        std::make_shared<Setting>(Setting{.chosen = {guild.GuildName, int(guild.Activity), int(guild.JoinCondition)},
                                          .title = "Guild_Profile_0004",
                                          .button = "Common_0003",
                                          .onDecide = update,
                                          .onBrokenUp = std::move(OnSuccessBreakupTask)}));
}
// Needs no owner, because it sends nothing itself: the conditions go to OnSearch, and the request
// is left to the caller.
void GuildSearchDialog::Create(const Conditions& now, std::function<void(const Conditions&)> OnSearch) {
    Form::Create(std::make_shared<Setting>(
        Setting{.chosen = now,
                .title = "Guild_Find_List_0001",
                .button = "Guild_Find_List_0009",
                .isSearch = true,
                .onDecide = [OnSearch = std::move(OnSearch)](const SettingPtr& state) { OnSearch(state->chosen); }}));
}
}  // namespace quivel
