// Dialogs as players use them: they open, react to taps and keys, overlap and close.
#include "engine/device/fake_device.h"
#include "engine/input/picking.h"
#include "engine/ui/layout.h"
#include "framework/custom_preference.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/dialog_manager.h"
#include "game/dialog/dialog_support.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/dialog/error_dialog.h"
#include "game/dialog/id_input.h"
#include "game/dialog/input_dialog.h"
#include "game/game_components.h"
#include "game/global/places.h"
#include "game/panels/receive_reward.h"
#include "game/ui/label_define.h"
#include "game_world.h"

namespace quivel {
namespace {
using engine::GameObject;
using engine::InputEvent;
using engine::Ref;
using Scene = DialogBase::DialogScene;
using Layout = DialogButtonLayout;

// Loads the texts of a language and makes them the current ones. They are initialized before they
// are handed over, so nobody can meet a half-filled table. A file that doesn't exist is reported
// as nullopt.
void SpeakIn(std::string_view language) {
    auto texts = std::make_unique<SystemText>(language, [](std::string_view path) {
        auto* text = engine::LoadResource<engine::TextAsset>(path);
        return text ? std::optional(text->text) : std::nullopt;
    });
    texts->Initialize();
    SystemText::SetCurrent(std::move(texts));
}

// Prepares the layers, components, texts and dialog manager that the dialogs are built from. A
// test also fails if messages are left in the log at its end, so a test that expects some has to
// clear them.
struct Dialogs : GameTest {
    Dialogs() {
        engine::SetLayerNames(Global::LayerByName);
        engine::AddUiComponents();
        AddGameComponents();
        SpeakIn("Eng");
        ui->UseDialogs(std::make_unique<DialogManager>());
        ErrorDialog::Dialog::Initialize();
    }
    ~Dialogs() override {
        SystemText::SetCurrent(nullptr);
        // The message after << is only evaluated on failure, so log[0] isn't touched when the log
        // is empty.
        EXPECT_TRUE(log.empty()) << log[0];
    }
    // Waits until the dialog has finished opening, because taps are ignored before that. It throws
    // instead of using ASSERT, which only works in functions that return nothing.
    DialogBase& Open(const DialogSpec& spec) {
        auto* dialog = ui->OpenDialog(spec);
        if (!dialog) throw std::runtime_error("no dialog");
        Wait(0.4f);
        return *dialog;
    }
    // A simulated touch, so that it hits whatever is on top.
    void Tap(engine::Vec2 at) {
        // The pointer has to arrive before it is pressed, so the move comes first.
        for (auto type : {InputEvent::Type::Move, InputEvent::Type::Down, InputEvent::Type::Up})
            engine::Input::Get().Push({.type = type, .position = at});
        Wait(0.1f);
    }
    // Taps the place where the object is drawn, found through the camera of its layer. Whatever
    // covers the object there gets the tap instead.
    void Tap(const GameObject& object) {
        auto const at = engine::Camera::ForLayer(object.layer)->WorldToScreenPoint(object.Position());
        Tap({at.x, at.y});
    }
    void PressBack() {
        Wait(0.6f);
        engine::Input::Get().Press(engine::Key::Escape);
        Wait(0.1f);
    }
};

// Each callback adds a word, so the text shows which ones ran and in what order.
struct ReportingDialogs : Dialogs {
    std::string told;  // the callbacks that have run
    DialogSpec Spec() {
        // Each new specification starts an empty record, so a test can open several dialogs one
        // after the other.
        told.clear();
        return {.title = "Title",
                .text = "Text",
                .layout = Layout::BlueBtn_CancelBtn,
                .button1 = "Go",
                .onPushButton1 = [&] { told += "pushed "; },
                .onCloseStart = [&] { told += "closing "; },
                .onClose = [&] { told += "closed"; },
                .onCloseWithoutSelect = [&] { told += "without "; }};
    }
};
TEST_F(ReportingDialogs, OpenAndCloseByTheirButton) {
    // Opened without waiting, to catch the dialog while it fades in. The Ref becomes empty when
    // the dialog is destroyed, which a plain pointer couldn't tell.
    Ref<DialogBase> const dialog = ui->OpenDialog(Spec());
    EXPECT_EQ(dialog->GetNowScene(), Scene::OPEN);
    // The second text follows at once and must replace the first one, wrapped or not.
    dialog->SetText("Wrapped", true);
    dialog->SetText("Last");
    Wait(0.05f);
    EXPECT_EQ(dialog->DetailMsg->text, "Last");
    EXPECT_LT(dialog->PanelAlpha(), 0.5f) << "the dialog must fade in";
    Tap(*dialog->Btn1GameObject());
    Tap({20, 20});
    EXPECT_EQ(told, "") << "ignored, because the dialog is still opening";
    Wait(0.4f);
    EXPECT_FLOAT_EQ(dialog->PanelAlpha(), 1);
    EXPECT_EQ(dialog->button1_Label->text, "Go");
    EXPECT_EQ(dialog->button2_Label->text, "Cancel");
    EXPECT_GT(dialog->Btn1GameObject()->LocalPosition().x, 0) << "the first button is on the right";
    // The back view outlives its dialog for a moment, so it is watched separately: it may still
    // exist when the dialog is gone, but not 0.2 seconds later.
    Ref<GameObject> const backView = dialog->backView;

    Tap(*dialog->Btn1GameObject());
    EXPECT_EQ(told, "pushed closing closed");
    EXPECT_FALSE(dialog || ui->NowOpenDialog());
    Wait(0.2f);
    EXPECT_FALSE(backView);
}
// The close button, a tap beside the window and the back key all count as closing without a choice
// and run the same callbacks in the same order. Clearing all dialogs is different: it runs none.
TEST_F(ReportingDialogs, CloseInEveryOtherWay) {
    Tap(Open(Spec()).CloseButton->gameObject());
    EXPECT_EQ(told, "closing without closed");
    // This dialog stays open after the tap on its window, and the next tap, beside it, closes it.
    Tap(Open(Spec()).WindowSprite->gameObject());
    EXPECT_EQ(told, "") << "the tap hit the dialog itself";
    Tap({20, 20});
    EXPECT_EQ(told, "closing without closed");
    Open(Spec());
    PressBack();
    EXPECT_EQ(told, "closing without closed");
    Open(Spec());
    ui->dialogAllClear();
    Wait(0.1f);
    EXPECT_EQ(told, "") << "no callback may run when all dialogs are cleared";
    EXPECT_FALSE(ui->isOpenDialog());
}
TEST_F(ReportingDialogs, MayInsistOnAButton) {
    auto firm = Spec();
    // This blocks the tap beside the dialog and the back key and hides the close button, so only
    // the dialog's own buttons are left.
    firm.canCloseBeside = false;
    Ref<DialogBase> const dialog = Open(firm);
    Tap({20, 20});
    PressBack();
    EXPECT_FALSE(dialog->CloseButton->gameObject().ActiveSelf());
    EXPECT_EQ(told, "");
    // Both callbacks ask for closing while the dialog is already on its way to close. The second
    // request must neither repeat "closed" nor add "without".
    dialog->OnCloseStart.Add([dialog] { dialog->CloseWithoutSelect(); });
    dialog->onPushButton1.Add([dialog] { dialog->Close(); });
    Tap(*dialog->Btn1GameObject());
    EXPECT_EQ(told, "pushed closing closed") << "must close once, whoever requests it";
}

TEST_F(Dialogs, TheLatestCoversTheOthers) {
    int first = 0, second = 0;
    auto& below = Open({.layout = Layout::BlueBtn_CancelBtn, .onPushButton1 = [&] { ++first; }});
    auto& above = Open({.size = DialogSize::S, .onPushButton1 = [&] { ++second; }});
    // Makes the lower dialog so wide that its button sticks out beside the small upper one, where
    // a tap can reach it.
    below.SetDimensionsFinal(1080, 504);
    Tap(*below.Btn1GameObject());  // outside the upper dialog, which closes
    EXPECT_EQ(first, 0);
    EXPECT_TRUE(below.IsOpen());
    Tap(*below.Btn1GameObject());
    EXPECT_EQ(first, 0) << "a quick second tap must not reach the lower dialog";
    // After this short pause the lower dialog takes taps again, so the third tap is the first one
    // to be counted.
    Wait(0.1f);
    Tap(*below.Btn1GameObject());
    EXPECT_EQ(first, 1);
    EXPECT_EQ(second, 0);
    (void)above;
}

TEST_F(Dialogs, UrgentOnesStayAboveLaterOnes) {
    Open({});
    auto& latest = Open({});
    // The depth follows the tier first and the time of opening second: a notice is above a
    // question, and a question above ordinary dialogs.
    auto& notice = Open({.tier = DialogTier::Notice});
    auto& question = Open({.tier = DialogTier::Question});
    Wait(0.1f);
    EXPECT_GT(question.GetPanelDepth(), latest.GetPanelDepth());
    EXPECT_LT(question.GetPanelDepth(), notice.GetPanelDepth()) << "although it is later";

    auto& system = Open({.isSystem = true});
    auto& failure = Open({.tier = DialogTier::Failure});
    // The failure opened later, but the tap reaches the system dialog and closes only that.
    Tap(*system.Btn1GameObject());
    EXPECT_TRUE(failure.IsOpen()) << "system dialogs are above all others";
    // The text has a panel of its own in front of the window. A new error must therefore lie above
    // the text of the earlier one, not just above its window, or that text would show through.
    auto const textOf = [](DialogBase& dialog) { return dialog.ScrollView().GetPanel().depth; };
    auto& error = *ErrorDialog::Dialog::Create("203");
    Wait(0.1f);
    for (auto id : {"TIMEOUT", "COMMUNICATION"}) {
        auto& next = *ErrorDialog::Dialog::Create(id);
        Wait(0.1f);
        EXPECT_GT(next.GetPanelDepth(), textOf(error)) << "although the table gives both the same depth";
    }
    error.SetDepthAndSortingOrder(7000, 3);
    EXPECT_GT(textOf(error), 7000) << "the text stays in front of its window";
    EXPECT_EQ(error.ScrollView().GetPanel().sortingOrder, 3);
    // Leaves only the latest dialog, so the next call has exactly one to close and the call after
    // that finds none and returns false.
    ui->CloseNotLatestDialogAll();
    EXPECT_TRUE(ui->CloseLatestDialog());
    Wait(0.1f);
    EXPECT_FALSE(ui->NowOpenDialog());
    EXPECT_FALSE(ui->CloseLatestDialog());
    Ref<DialogBase> const left = Open({});
    Tap(*Open({}).Btn1GameObject());
    // Tapping its button closed the upper dialog, so the one below is now the latest.
    EXPECT_TRUE(left->IsOpen() && ui->CloseLatestDialog());
    EXPECT_FALSE(left && left->IsOpen()) << "the upper dialog must be closed first";
    Wait(0.1f);
}

TEST_F(Dialogs, TheBackKeyClosesTheVisibleOne) {
    // The back key closes the visible dialog, even if another one has opened below it.
    for (bool const isSystem : {false, true}) {
        // The question opens first and the ordinary dialog second, but the tier keeps the question
        // on top. The first press must therefore close the older of the two, and the second press
        // the other.
        Ref<DialogBase> const seen = Open({.tier = DialogTier::Question, .isSystem = isSystem}), late = Open({});
        PressBack();
        EXPECT_TRUE(!seen && late && late->IsOpen()) << isSystem;
        PressBack();
        EXPECT_FALSE(late) << isSystem;
    }
}

TEST_F(Dialogs, ACardsDetailsCountAsADialog) {
    auto& detail = GameObject::Create("detail");
    // The cast holds because the fixture has installed a DialogManager. The window isn't a
    // DialogBase, so the manager is given a function that closes it, and the back key runs that.
    static_cast<DialogManager&>(ui->Dialogs()).CreateDialogBaseOpenCardDetail(detail, [&] { detail.SetActive(false); });
    EXPECT_TRUE(ui->IsNowOpenActiveDialog());
    PressBack();
    EXPECT_FALSE(ui->IsNowOpenActiveDialog());
    // Closing has only hidden the window. Clearing all dialogs must destroy it as well.
    engine::Ref<GameObject> const window = detail;
    ui->dialogAllClear();
    Wait(0.1f);
    EXPECT_FALSE(window) << "nothing may stay above the next screen";
}

TEST_F(Dialogs, ADamagedFileIsToldOfOnceAndNotInABattle) {
    engine::SettingsStore store("");
    SavedataManager::UseStore(&store);
    // Reports the damage as the game does and tells whether a dialog is open afterwards.
    auto const isTold = [&] {
        ui->CreateAssetFileErrorDialog();
        Wait(0.1f);
        return ui->isOpenDialog();
    };
    // During a battle no dialog may appear. A flag in the settings remembers the error instead,
    // which is why the test needs a store.
    ui->SetCurrentScene(ViewScene::Battle);
    EXPECT_FALSE(isTold());
    EXPECT_TRUE(PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::ASSET_FILE_ERROR_LATE)) << "the next screen reports it";
    ui->SetCurrentScene(ViewScene::MyPage);
    // Asking twice must still leave a single dialog.
    EXPECT_TRUE(isTold() && isTold());
    EXPECT_EQ(engine::FindComponents<DialogBase>().size(), 1u);
    // The ordinary dialog is the latest, so the error's dialog gets closed from outside. The next
    // report has to notice that and open a new one.
    Open({});
    ui->CloseNotLatestDialogAll();
    Wait(0.1f);
    ui->CreateAssetFileErrorDialog();
    EXPECT_EQ(ui->NowOpenDialog()->Tier(), DialogTier::Failure) << "other code may close it";
    SavedataManager::UseStore(nullptr);
}

TEST_F(Dialogs, ContentAppearsWithTheWindow) {
    auto* dialog = ui->CreateDialogClose();
    auto& content = GameObject::Create("content");
    auto& panel = content.AddComponent<engine::Panel>();
    // The content has a transparency of its own. It is hidden while the window isn't ready and
    // must then return to 0.7, not to 1.
    panel.alpha = 0.7f;
    dialog->SetObj(content, {0, 40, 0});
    int opened = 0, closed = 0;
    dialog->onFirstUpdate.Add([&] { ++opened; });
    dialog->OnClose.Add([&] { ++closed; });
    EXPECT_LT(panel.alpha, 0.1f);
    EXPECT_GT(panel.depth, dialog->GetPanelDepth());
    // A higher tier lifts the window, and the content has to be lifted with it.
    dialog->SetTier(DialogTier::Failure);
    EXPECT_GT(panel.depth, dialog->GetPanelDepth()) << "never behind its window";
    Wait(0.05f);
    EXPECT_FLOAT_EQ(panel.alpha, 0.7f);
    EXPECT_EQ(content.layer, ui->GetLayer(UiHost::Layer::Front).layer);
    // If the second call counted, the dialog would be closed after 0.1 seconds and the check half
    // a second later would fail.
    dialog->AutoClose(1);
    dialog->AutoClose(0.1f);  // only the first call counts
    Wait(0.5f);
    EXPECT_TRUE(dialog->IsOpen());
    // Opening the same dialog again counts as a new start, so onFirstUpdate runs a second time.
    dialog->SetActive(false);
    dialog->ReOpen();
    Wait(0.1f);
    EXPECT_EQ(opened, 2);

    dialog->SetButtonLayout(Layout::OkBtn);
    // The button no longer closes the dialog by itself, so only the call in its callback does, and
    // OnClose must run once.
    dialog->isNotCloseWindowButton1 = true;
    Wait(0.3f);
    dialog->onPushButton1.Set([dialog] { dialog->CloseSoon(); });  // closes during its own click
    Tap(*dialog->Btn1GameObject());
    EXPECT_EQ(closed, 1);
}

TEST_F(Dialogs, ADrumBringsOneTextToTheMiddle) {
    // The drum starts at index 2, "Three". Each change of the chosen entry is written to "seen",
    // the final choice to "decided".
    std::vector<int> seen;
    int decided = -1;
    auto* const dialog = DrumrollDialog::Create(
        {"One", "Two", "Three", "Four", "Five"}, 2, [&](int index) { seen.push_back(index); }, {},
        [&](int index) { decided = index; }, "Numbers");
    Wait(0.5f);
    auto const part = [&](std::string_view name) -> GameObject& { return dialog->InsideObject()->At(name); };
    auto const entry = [&](int i) -> GameObject& { return part("drum/drumPanel/scroll/items/" + std::to_string(i)); };
    // The height of an entry above the middle of the drum, so 0 means that it is the chosen one.
    auto const height = [&](int i) { return entry(i).Position().y - part("drum").Position().y; };
    // The distance between two neighbouring entries. A thirtieth of it is the tolerance for
    // standing in the middle.
    float const line = (entry(2).Position() - entry(3).Position()).y;
    // The entry that is chosen at the start is no change and isn't reported.
    EXPECT_TRUE(seen.empty());
    EXPECT_NEAR(height(2), 0, line / 30);
    EXPECT_EQ(entry(2).GetComponentInChildren<engine::Label>()->color, LabelDefine::TEXT_COLOR_NORMAL);
    EXPECT_EQ(entry(3).GetComponentInChildren<engine::Label>()->color, LabelDefine::TEXT_COLOR_B0B0B0);

    Tap(entry(3));
    // The drum needs time to roll until the next entry is where it will be tapped.
    Wait(1);
    Tap(entry(4));
    Wait(1);
    EXPECT_NEAR(height(4), 0, line / 30);
    Tap(part("drum/drumPanel/downButton"));  // there is no lower entry
    Wait(0.5f);
    // From the last entry, 4, up to 3. The press on the lower button before it left no trace in
    // the list.
    Tap(part("drum/drumPanel/upButton"));
    Wait(1);
    EXPECT_EQ(seen, (std::vector{3, 4, 3}));

    auto const at = engine::Camera::ForLayer(entry(3).layer)->WorldToScreenPoint(entry(3).Position());
    // The wheel acts on what is under the pointer, so the pointer is moved over the drum first.
    // One step of the wheel goes from 3 up to 2.
    engine::Input::Get().Push({.type = InputEvent::Type::Move, .position = {at.x, at.y}});
    engine::Input::Get().Push({.type = InputEvent::Type::Wheel, .wheel = 1});
    // The change is reported right away, while the drum still needs the longer wait below to come
    // to rest.
    Wait(0.1f);
    EXPECT_EQ(seen, (std::vector{3, 4, 3, 2}));
    Wait(1);
    EXPECT_NEAR(height(2), 0, line / 30);
    Tap(*dialog->Btn1GameObject());
    EXPECT_EQ(decided, 2);
}

TEST_F(Dialogs, NothingIsTypedThatWouldBeCutOff) {
    // The second number is the limit in characters: of "Anna of the Hills", the first 12 remain,
    // including the space at the end. Leaving the field removes that space from the text that is
    // handed out.
    auto* const dialog = InputDialog::Create(24, 12);
    auto& input = *InputDialog::Of(*dialog);
    std::string toggled;
    input.OnChangeToggleEvent.Add([&] { toggled += input.ToggleChecked() ? '+' : '-'; });
    Wait(0.4f);
    EXPECT_EQ(toggled, "") << "the toggle wasn't requested";
    input.EnableToggleDisplay();
    input.SetToggleChecked(true);
    // The change from outside must be reported like a tap, and only once.
    Wait(0.1f);
    EXPECT_EQ(toggled, "+");
    auto& field = *dialog->InsideObject()->GetComponentInChildren<UIInputQuivel>();
    field.SetSelected(true);
    engine::Input::Get().Write("Anna of the Hills");
    Wait(0.2f);
    EXPECT_EQ(field.Value(), "Anna of the ");
    field.SetSelected(false);
    EXPECT_EQ(InputDialog::TextOf(*dialog), "Anna of the");
}

// Each entry in the table of errors has readable texts and a button that closes the dialog.
TEST_F(Dialogs, EveryErrorCanBeReadAndLeft) {
    auto* table = engine::LoadResource<engine::TextAsset>("CSV/error_dialog");
    ASSERT_TRUE(table);
    CsvTable const rows(table->text, true);
    // Without this check, an empty or shortened table would pass, because the loops would have
    // little or nothing to test.
    ASSERT_GT(rows.size(), 20u);
    for (auto language : {"Eng", "Jpn"}) {
        SpeakIn(language);
        // Row 0 holds the headings of the columns, and the first column holds the id.
        for (std::size_t i = 1; i < rows.size(); ++i) {
            std::string const id(rows[i][0]);
            auto* dialog = ErrorDialog::Dialog::Create(id, "2030/12/31 23:59");
            ASSERT_TRUE(dialog) << id;
            Wait(0.1f);
            EXPECT_FALSE(dialog->GetTitleLabelStr().empty()) << id << language;
            EXPECT_FALSE(dialog->DetailMsg->text.empty()) << id << language;
            // A brace that is left over would be a placeholder that nobody has filled in.
            EXPECT_EQ(dialog->DetailMsg->text.find("{"), std::string::npos) << id << language;
            // The text must fit into its view without scrolling.
            EXPECT_LE(dialog->DetailMsg->PrintedSize().y, dialog->ScrollView().ViewRect().height) << id << language;
            EXPECT_TRUE(dialog->Btn1GameObject()->ActiveInHierarchy()) << id;
            // Long labels are shrunk to fit their button, but those that are shown may not go
            // below size 18.
            for (auto& label : {dialog->button1_Label, dialog->button2_Label})
                EXPECT_TRUE(!label->gameObject().ActiveInHierarchy() || label->PrintedFontSize() >= 18) << label->text;
            // Each dialog is removed before the next, so that hundreds of them don't pile up over
            // both languages.
            ui->dialogAllClear();
        }
    }
    // An id that isn't in the table still gives a dialog, which names the id and offers the way to
    // support.
    auto* unknown = ErrorDialog::Dialog::Create(4711);
    EXPECT_NE(unknown->DetailMsg->text.find("4711"), std::string::npos);
    EXPECT_TRUE(unknown->contactButton->gameObject().ActiveSelf());
    EXPECT_FALSE(ErrorDialog::Dialog::FindData("0101")) << "ids must match exactly";
    EXPECT_TRUE(ErrorDialog::Dialog::FindData(101));
}

TEST_F(Dialogs, SupportIsToldWhatThePlayerAllows) {
    auto device = std::make_unique<engine::FakeDevice>();
    // The reference stays valid after the move, because only the pointer to the device changes
    // hands. It ends when the device is replaced below.
    auto& fake = *device;
    engine::Device::Set(std::move(device));
    // The id contains & and =, which would break the address apart. They have to arrive as %26 and
    // %3D.
    auto* error = ErrorDialog::Dialog::Create("4711&x=1");
    Wait(0.4f);
    Tap(error->contactButton->gameObject());
    Wait(0.4f);
    auto* dialog = ui->NowOpenDialog();
    ASSERT_NE(dialog, error);
    auto* support = dialog->InsideObject()->GetComponent<DialogSupport>();
    EXPECT_TRUE(support->IsChecked(DialogSupport::Info::Device));
    std::string const all = support->GetUrl();
    EXPECT_TRUE(all.ends_with("&errorcode=4711%26x%3D1")) << all;
    auto const buttons = support->gameObject().GetComponentsInChildren<engine::Button>();
    ASSERT_EQ(buttons.size(), 4u);
    // Each tap switches one kind of information off. What remains is the page and the error code,
    // which is sent in any case.
    for (auto* button : buttons) Tap(button->gameObject());
    EXPECT_FALSE(support->IsChecked(DialogSupport::Info::Device));
    auto const page = CustomPreference::GetApplicationServerURL() + std::string(SystemText::Current().Get("URL_0001")) +
                      "&errorcode=4711%26x%3D1";
    EXPECT_EQ(support->GetUrl(), page);
    Tap(*dialog->Btn1GameObject());
    Wait(1);
    // Comparing the whole list shows that the page was opened exactly once.
    EXPECT_EQ(fake.opened, std::vector{page});
    engine::Device::Set(nullptr);
}
TEST_F(Dialogs, ANumberPadWaitsForAllDigitsAndTakesCopiedOnes) {
    auto owned = std::make_unique<engine::FakeDevice>();
    auto& clipboard = owned->clipboard;
    engine::Device::Set(std::move(owned));
    std::string decided;
    auto& dialog = *IDInput::StartInputDialog("Room", 5, [&](auto& id) { decided = id; });
    Wait(0.4f);
    auto& pad = *dialog.gameObject().GetComponentInChildren<IDInput>(true);
    // A button without an active collider can't be hit by a tap, so this tells whether the number
    // can be confirmed.
    auto const canAccept = [&] { return dialog.button1->gameObject().NeedComponent<engine::BoxCollider>().Enabled(); };
    pad.InputNum('8');
    // If the 8 stayed, the input would read 84071 after the next four digits and could already be
    // accepted.
    pad.InitInputID(5, dialog);  // starts again with an empty input
    for (char const digit : {'4', '0', '7', '1'}) pad.InputNum(digit);
    EXPECT_FALSE(canAccept());
    pad.InputNum('9');
    // All five places are taken, so the second 9 is dropped.
    pad.InputNum('9');
    EXPECT_EQ(pad.InputID(), "40719");
    EXPECT_TRUE(canAccept());
    // Takes back only the last digit: 40719 becomes 4071.
    pad.ClearNum();
    EXPECT_FALSE(canAccept());
    // A text that isn't exactly five digits is refused as a whole and leaves the input as it was.
    // "+1234" has the right length, but a sign is no digit.
    for (auto const* text : {"1234", "+1234", "1234a", "123456", ""}) {
        clipboard = text;
        pad.Paste();
        EXPECT_EQ(pad.InputID(), "4071") << text;
    }
    // Full-width digits count like ordinary ones, and spaces and line breaks between them are
    // skipped. The pasted number replaces the 4071.
    clipboard = "１２　３ 4\n５";
    pad.Paste();
    EXPECT_TRUE(canAccept());
    Tap(dialog.button1->gameObject());
    EXPECT_EQ(decided, "12345");
    engine::Device::Set(nullptr);
}
TEST_F(Dialogs, ReceivedGoodsLeadToWhereTheyAreUsed) {
    using enum UserGoods::Type;
    EXPECT_FALSE(ReceiveReward::ShowReadDialog({}));
    int visits = 0;
    // Replaces the function that looks up where an item can be used. The second link has no
    // action, which stands for a screen that is closed.
    ReceiveReward::LinksOf = [&](auto, auto) {
        return std::vector<ReceiveReward::Link>{{"Open", [&] { ++visits; }}, {"Closed", {}}};
    };
    Ref<DialogBase> const dialog =
        ReceiveReward::ShowReadDialog({{Crystal, 0, 5, true}, {RedEther, 0, 6, true}, {Rupy, 0, 7, false}});
    log.clear();  // messages about the layout's fixed texts, which only exist with the real screens
    Wait(0.5f);
    // Finds the widgets with this name anew on each call, because rows open and close in between.
    auto const seen = [&](std::string_view name) {
        std::vector<GameObject*> all;
        for (auto* const widget : dialog->gameObject().GetComponentsInChildren<engine::Widget>())
            if (widget->gameObject().name == name) all.push_back(&widget->gameObject());
        return all;
    };
    // An open row has slid more than 700 units to the right to make room for its links.
    auto const isAway = [&](std::size_t row) { return seen("text").at(row)->Parent()->LocalPosition().x > 700; };
    ASSERT_EQ(seen("expandButton").size(), 2u) << "the last item can't be used yet";
    Tap(*seen("expandButton")[0]);
    Wait(0.5f);
    EXPECT_TRUE(isAway(0));
    // The button of the opened row is no longer found, so index 0 now means the second row.
    Tap(*seen("expandButton").at(0));
    Wait(0.5f);
    EXPECT_TRUE(!isAway(0) && isAway(1)) << "only one may be open";
    auto const links = seen("linkText");
    ASSERT_EQ(links.size(), 2u);
    // A link without an action must leave the dialog open. The other one closes it and runs its
    // action once.
    Tap(*links[1]);
    EXPECT_TRUE(dialog && visits == 0) << "this screen is closed";
    Tap(*links[0]);
    Wait(0.5f);
    EXPECT_TRUE(!dialog && visits == 1);
    // The function refers to a local variable of this test, so it must not stay behind.
    ReceiveReward::LinksOf = {};
}

}  // namespace
}  // namespace quivel
