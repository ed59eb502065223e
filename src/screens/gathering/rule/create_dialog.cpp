// The settings of a new gathering. Each is chosen on a wheel. The dialog closes in the meantime and then opens again.
#include "framework/util/time_util.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/formats/format_behavior.h"
#include "game/ui/ui_host.h"
#include "game/widgets/convert_time.h"
#include "masterdata/player_static_data.h"
#include "net/rooms/room_rules.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/gathering/rule/rule_dialogs.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::Ref;
using RoomMatch::RoomRuleSetting;
using std::chrono::minutes, std::chrono::seconds;

// Lets the player put together the rules of a new gathering and passes them to the caller on
// confirmation. Open loads the last settings into a shared State and shows the dialog. A click on
// a row closes it and opens a wheel, whose choice is written to the State, and closing the wheel
// shows a new dialog built from that State. So the State, not the dialog, carries the settings
// from one step to the next.
DateTime GatheringCreateDialog::DefaultStartTime(DateTime now) {
    // Starts lie on quarter hours of local time, at least 16 minutes ahead.
    constexpr int interval = 15, least = 16;
    // Goes back to the last quarter hour, then forward in steps of 15 minutes. At 10:14 it starts
    // from 10:00 and stops at 10:30, exactly 16 minutes ahead. At 10:15, 10:30 would be only 15
    // minutes ahead, so the result is 10:45.
    auto start = now - minutes(ToLocal(now).minute % interval);
    while (start - now < minutes(least)) start += minutes(interval);
    return start;
}

namespace {
// Shared by the callbacks of all dialogs in the chain, which keeps it alive while one dialog
// closes and the next opens.
struct State {
    GatheringRule rule;
    GatheringCreateDialog::OnDecide onDecide;
};
using StatePtr = std::shared_ptr<State>;

// ---- options of each row

struct Choice {
    // What the wheel shows, what choosing it changes in the rule, and whether it is shown but
    // can't be confirmed.
    std::string text;
    std::function<void(GatheringRule&)> take;
    bool isClosed = false;
};
struct Choices {
    std::string_view title;
    std::vector<Choice> all;
    // Stays 0 if no option matches the rule, so the first option is then shown as chosen. The rule
    // itself isn't changed by that.
    int chosen = 0;
    void Add(bool isChosen, Choice choice) {
        // Must run before push_back: the current size is the index the new option is about to get.
        if (isChosen) chosen = int(all.size());
        all.push_back(std::move(choice));
    }
};
constexpr int MAX_MEMBER_SETTING[] = {2, 4, 8, 16, 32, 64, 128}, BATTLE_HOUR_SETTING[] = {1, 2, 3, 4, 8, 12, 24, 48};

Choices Kinds(const GatheringRule& rule) {
    Choices choices{"Gathering_0036", {}};
    for (auto const& kind : GatheringUtility::GetAllGatheringRule())
        choices.Add(
            kind.Type == rule.Type && kind.TournamentType == rule.TournamentType && kind.IsReset == rule.IsReset,
            {kind.Name, [kind](GatheringRule& r) {
                 r.Type = kind.Type, r.TournamentType = kind.TournamentType, r.IsReset = kind.IsReset;
                 // A smaller kind lowers the member limit, but a larger one doesn't raise it. With
                 // a limit of 64, a kind that allows 16 gives 16, and going back to a larger kind
                 // leaves it at 16.
                 r.MaxMember = std::min(r.MaxMember, kind.MaxMember);
             }});
    return choices;
}
Choices Members(const GatheringRule& rule) {
    Choices choices{"Gathering_0039", {}};
    for (int const count : MAX_MEMBER_SETTING)
        if (count <= GatheringUtility::GetMaxMemberNumber(rule.Type))
            choices.Add(count == rule.MaxMember,
                        {Text("Gathering_0008", {count}), [count](GatheringRule& r) { r.MaxMember = count; }});
    return choices;
}
Choices Styles(const GatheringRule& rule) {
    Choices choices{"Gathering_0037", {}};
    for (auto const style : {RoomBattleRule::Bo1, RoomBattleRule::Bo3, RoomBattleRule::Bo5, RoomBattleRule::Bo3Ban,
                             RoomBattleRule::Bo5Ban})
        choices.Add(style == rule.BattleParameterInstance.Rule,
                    {RoomRuleSetting::GetWinTypeString(style),
                     [style](GatheringRule& r) { r.BattleParameterInstance.Rule = style; }});
    return choices;
}
Choices Formats(const GatheringRule& rule) {
    Choices choices{"Gathering_0038", {}};
    // Closed formats stay in the list with a suffix. Pick disables the button while one of them is
    // selected.
    for (auto const& one : GatheringFormat::Offered())
        choices.Add(one.format == rule.BattleParameterInstance.DeckFormat,
                    {FormatBehaviorManager::GetFormatName(one.format) + (one.IsClosed() ? Text("RoomBattle_0099") : ""),
                     [format = one.format](GatheringRule& r) { r.BattleParameterInstance.DeckFormat = format; },
                     one.IsClosed()});
    return choices;
}
Choices Watchers(const GatheringRule& rule) {
    Choices choices{"Gathering_0042", {}};
    using enum GatheringRule::eWatchSetting;
    for (auto const who : {OWNER_ONLY, ALL_MEMBER, NONE})
        choices.Add(who == rule.WatchSetting,
                    {Text(GatheringUtility::WatchText(who)), [who](GatheringRule& r) { r.WatchSetting = who; }});
    return choices;
}
Choices Hours(const GatheringRule& rule) {
    Choices choices{"Gathering_0041", {}};
    for (int const hours : BATTLE_HOUR_SETTING)
        choices.Add(hours == rule.BattleTimeHour,
                    {Text("Gathering_0013", {hours}), [hours](GatheringRule& r) { r.BattleTimeHour = hours; }});
    return choices;
}

// ---- the dialog

class CreateDialog : public engine::Component {
public:
    static void Show(StatePtr);
    void Fields(engine::Binder& b) override {
        for (auto& row : rows_) {
            // A std::string is needed because two C strings can't be joined with a plus. The row
            // "kind" binds kindRoot, kindLabel and kindButton.
            std::string const name = row.name;
            b(name + "Root", row.root), b(name + "Label", row.label), b(name + "Button", row.button);
        }
        b("startLabel", start_), b("startButton", startButton_), b("grid", grid_);
        b("ownerPlays", ownerPlays_), b("deckEntry", deckEntry_), b("deckEntryRoot", deckEntryRoot_);
    }

private:
    struct Row {
        const char* name;
        // Makes the row's options from the current rule. It is called once for the label and again
        // on each click.
        Choices (*choices)(const GatheringRule&);
        Ref<engine::GameObject> root;
        Ref<engine::Label> label;
        Ref<engine::Button> button;
    };
    void Initialize(DialogBase&, StatePtr);
    void Follow(engine::Toggle&, bool GatheringRule::*);
    static void Pick(const StatePtr&, const Choices&);
    std::array<Row, 6> rows_{{{"kind", Kinds},
                              {"members", Members},
                              {"style", Styles},
                              {"format", Formats},
                              {"watch", Watchers},
                              {"hours", Hours}}};
    Ref<engine::Label> start_;
    Ref<engine::Button> startButton_;
    Ref<engine::Grid> grid_;
    Ref<engine::Toggle> ownerPlays_, deckEntry_;
    Ref<engine::GameObject> deckEntryRoot_;
    StatePtr state_;
};

void CreateDialog::Show(StatePtr state) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Gathering_0006"));
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text("Gathering_0020"));
    dialog->onPushButton1.Set([state] {
        // A tournament requires deck entry. Its toggle is hidden for tournaments, so the flag is
        // set here, just before the rule is handed over.
        if (state->rule.IsTournament()) state->rule.IsEntryDeckOnly = true;
        state->onDecide(state->rule);
    });
    FillDialog<CreateDialog>(*dialog, "UI/Gathering/Create").Initialize(*dialog, state);
}
void CreateDialog::Initialize(DialogBase& dialog, StatePtr state) {
    state_ = std::move(state);
    auto const& rule = state_->rule;
    // Holds a Ref, as the row callbacks that copy it belong to the same dialog and may run when it
    // is already closing.
    auto const leave = [dialog = Ref(dialog)] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        if (dialog) dialog->Close();
    };
    for (auto& row : rows_) {
        auto const choices = row.choices(rule);
        // Indexes without a check, so each row must offer at least one option.
        row.label->text = choices.all[std::size_t(choices.chosen)].text;
        row.button->onClick.Set([state = state_, leave, ask = row.choices] {
            leave();
            // The options are made anew from the shared rule, and the callback uses copies of the
            // state and function pointer, so it needs nothing from this component after the dialog
            // closes.
            Pick(state, ask(state->rule));
        });
    }
    start_->text = ConvertTime::ToLocal(rule.BattleStartUtcTime, ConvertTime::FORMAT::TIME_DATE_LONG);
    startButton_->onClick.Set([state = state_, leave] {
        leave();
        auto* const opened = GatheringStartTimeSelectDialog::Create(
            state->rule.BattleStartUtcTime, [state](DateTime time) { state->rule.BattleStartUtcTime = time; });
        // The dialog comes back whether or not a time was chosen, because only the callback above
        // changes the rule.
        if (opened) opened->OnClose.Add([state] { Show(state); });
    });
    Follow(*ownerPlays_, &GatheringRule::IsOwnerEntryBattle);
    Follow(*deckEntry_, &GatheringRule::IsEntryDeckOnly);
    // The index depends on the order of rows_. Inserting or moving a row there means changing it
    // here.
    rows_[5].root->SetActive(!rule.IsTournament());  // the row "hours"
    deckEntryRoot_->SetActive(!rule.IsTournament());
    // Comes after the rows are hidden, so that the grid is laid out for the rows that remain.
    grid_->Reposition();
}
// Connects a toggle with a setting. The toggle also reports its first state, which must not play a sound.
void CreateDialog::Follow(engine::Toggle& toggle, bool GatheringRule::*flag) {
    toggle.Set(state_->rule.*flag, false);
    toggle.onChange.Set([state = state_, &toggle, flag] {
        bool const isOn = toggle.Value();
        // Stores the new value and compares it with the old one in one step. The first report
        // equals the stored value, so it ends here without a sound or a save.
        if (std::exchange(state->rule.*flag, isOn) == isOn) return;
        UiHost::Get().PlaySe(isOn ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
        state->rule.SaveToPlayerPrefs();
    });
}
void CreateDialog::Pick(const StatePtr& state, const Choices& choices) {
    std::vector<std::string> texts;
    for (auto const& choice : choices.all) texts.push_back(choice.text);
    auto const all = std::make_shared<std::vector<Choice>>(choices.all);
    // The wheel's callback needs the dialog, which exists only after Create returns. Until the
    // holder is filled, the callback does nothing.
    auto const dialog = std::make_shared<Ref<DialogBase>>();
    auto* const opened = DrumrollDialog::Create(
        std::move(texts), choices.chosen,
        [all, dialog](int i) {
            if (*dialog) (*dialog)->SetButtonDisable(all->at(std::size_t(i)).isClosed);
        },
        {},
        [all, state](int i) {
            // Writes into the shared rule and saves at once, so the choice is kept for the next
            // gathering even if this one is never created.
            all->at(std::size_t(i)).take(state->rule);
            state->rule.SaveToPlayerPrefs();
        },
        Text(choices.title));
    if (!opened) return;
    *dialog = *opened;
    // Reopens the settings after a choice and after a cancel alike. The new dialog reads its
    // labels from the state.
    opened->OnClose.Add([state] { Show(state); });
}
}  // namespace

void GatheringCreateDialog::Open(OnDecide onDecide) {
    auto const state = std::make_shared<State>(State{.rule = {}, .onDecide = std::move(onDecide)});
    state->rule.LoadFromPlayerPrefs();
    // Must follow the loading, so that the start time is counted from now and isn't taken from the
    // saved settings.
    state->rule.BattleStartUtcTime = DefaultStartTime(PlayerStaticData::UserTime.GetNowTime());
    CreateDialog::Show(state);
}
const engine::ComponentType& GatheringCreateDialogType() { return engine::TypeOf<CreateDialog>(); }
}  // namespace quivel
