/*
 * Shows the current text of a scene letter by letter, offers choices as animated plates, and keeps
 * the shown texts for a log dialog. MessageWindow::SetData finishes the text being typed, fills in
 * the new one and restarts the typewriter. ChoiceWindow::Open builds one plate for each choice,
 * and a tap runs Choose, which animates the plates, closes the window and reports the index.
 * MessageLog collects entries under their command index, and its Open gives a copy of them to a
 * scrolling list.
 */
#include "screens/scenario/player/scene_window.h"

#include "engine/tween/tween.h"
#include "game/dialog/dialog_base.h"
#include "game/scenario/ruby_text.h"
#include "game/ui/ui_manager.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref, engine::Seconds;

static constexpr engine::Color SPEECH_COLOR{1, 253.f / 255, 235.f / 255, 1};
static constexpr engine::Color NARRATION_COLOR{1, 236.f / 255, 192.f / 255, 1};

// ---- the window
void MessageWindow::Fields(engine::Binder& b) {
    b("window", _widget), b("namePlate", _nameBox), b("name", _nameLabel), b("nameBack", _nameUnderlineSprite);
    // The label and the typewriter are both bound by the name "message", so the layout has to
    // provide both under it.
    b("message", _messageLabel), b("message", _messageTypewriter), b("messageEnd", _messageEndIcon);
    b("sceneEnd", _scenarioEndIcon), b("autoReading", _autoReadingLabel);
}
void MessageWindow::Awake() {
    _messageTypewriter->onFinished.Set([this] {
        // isTyping_ is cleared before the event goes out, so a handler that asks IsTyping already
        // gets false. A finish with no text in progress raises no event.
        if (std::exchange(isTyping_, false)) OnFinishTypewriter();
    });
    for (auto const& part : {_messageEndIcon, _scenarioEndIcon, _autoReadingLabel}) part->SetActive(false);
}
void MessageWindow::SetData(const SceneText& data) {
    constexpr int MIN_NAME_UNDERLINE_WIDTH = 200, DIFF_NAME_UNDERLINE_AND_LABEL_WIDTH = 48,
                  BORDER_NAME_LABEL_WIDTH = 168;
    // Comes before any field changes, so the previous text is finished while its name and colour
    // are still in place.
    FinishTypewriter();
    _widget->gameObject().SetActive(data.kind != SceneText::Kind::Empty);
    _messageTypewriter->Finish();  // finishes now, because an active typewriter would restore the old text
    _nameBox->SetActive(!data.name.empty());
    _nameLabel->text = data.name;
    int const width = int(_nameLabel->PrintedSize().x);
    // A printed width up to 168 gets the fixed underline of 200. Above that the underline is 48
    // wider than the name, so 169 gives 217.
    _nameUnderlineSprite->width =
        width > BORDER_NAME_LABEL_WIDTH ? width + DIFF_NAME_UNDERLINE_AND_LABEL_WIDTH : MIN_NAME_UNDERLINE_WIDTH;
    _messageLabel->text = data.text;
    // Kind::Narration keeps the speech colour here, while the log draws its narration entries in
    // the narration colour.
    _messageLabel->color = data.kind == SceneText::Kind::VoicelessNarration ? NARRATION_COLOR : SPEECH_COLOR;
    // Without a text nothing is typed, so a caller mustn't wait for OnFinishTypewriter after such
    // data.
    if (data.text.empty()) return;
    _messageTypewriter->charsPerSecond = data.charsPerSecond > 0 ? data.charsPerSecond : DefaultTypewriterSpeed;
    isTyping_ = true;
    _messageTypewriter->ResetToBeginning();
}
void MessageWindow::FinishTypewriter() {
    if (isTyping_) _messageTypewriter->Finish();
}

// ---- choices
static constexpr float APPEAR_TIME = 0.2f;
void ChoiceWindow::Open(const std::vector<ChoiceData>& choices, std::function<void(int)> onEnd) {
    // The index of a new plate is the size of _plates, so the list must be empty for it to match
    // the position in choices.
    Close();
    for (auto const& choice : choices) {
        auto& plate = engine::AddChild(_plateGrid->gameObject(), *original_);
        auto const index = _plates.size();
        plate.name = "choice" + std::to_string(index + 1);
        plate.SetActive(true);
        auto& text = *plate.Find("text")->GetComponent<engine::Label>();
        text.text = RubyText::ReplaceDotTagToRubyTag(choice.Text);
        if (choice.IsChosenPast) text.color = {0.5f, 0.5f, 0.5f, 1};
        plate.Find("taken")->SetActive(choice.IsChosenPast);
        auto& button = *plate.GetComponent<engine::Button>();
        button.SetEnabled(false);
        // index and onEnd are copied into the handler, because the tap comes long after this loop
        // has ended.
        button.onClick.Set([this, index, onEnd] { StartRoutine(Choose(index, onEnd)); });
        plate.GetComponent<engine::Widget>()->alpha = 0;
        engine::tween::AlphaTo(plate, {.to = 1, .time = APPEAR_TIME});
        engine::tween::ScaleFrom(plate, {.vector = engine::Vec3(0.01f), .time = APPEAR_TIME, .onComplete = [&button] {
                                             button.SetEnabled(true);
                                         }});
        _plates.emplace_back(plate);
    }
    _plateGrid->Reposition();
}
void ChoiceWindow::Close() {
    for (auto const& plate : _plates)
        if (plate) plate->Destroy();
    _plates.clear();
}
// Switches off all buttons first, so that a second tap can't start another Choose. onEnd is taken
// by value, since Close destroys the plate whose handler holds the other copy. Close also comes
// before onEnd, so the callback finds IsOpen false and can open the next choices.
engine::Routine ChoiceWindow::Choose(std::size_t index, std::function<void(int)> onEnd) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    for (std::size_t i = 0; i < _plates.size(); ++i) {
        auto& plate = *_plates[i];
        plate.GetComponent<engine::Button>()->SetEnabled(false);
        engine::tween::ScaleTo(plate, {.vector = engine::Vec3(i == index ? 1.2f : 0.01f), .time = APPEAR_TIME});
        engine::tween::AlphaTo(plate, {.to = 0, .time = APPEAR_TIME});
    }
    co_await Seconds(APPEAR_TIME);
    Close();
    onEnd(int(index));
}

// ---- the log
void MessageLog::AddLogData(int commandIndex, Entry entry) {
    // The first entry of a command wins. If the scene returns to a choice and the player picks
    // another, the log keeps the earlier pick.
    for (auto const& [index, old] : entries_)
        if (index == commandIndex) return;
    entries_.emplace_back(commandIndex, std::move(entry));
}
void MessageLog::AddChoice(int commandIndex, const std::vector<ChoiceData>& choices, int chosen) {
    std::string all;
    // Readings are removed before the dots of emphasis become ruby tags, because the other order
    // would remove the dots too.
    for (int i = 0; i < int(choices.size()); ++i)
        all += (i ? "\n" : "") + std::string(i == chosen ? "[fffdeb]" : "[66655e]") +
               RubyText::ReplaceDotTagToRubyTag(RubyText::RemoveRubyTag(choices[std::size_t(i)].Text)) + "[-]";
    AddLogData(commandIndex, {Kind::Choice, "", std::move(all)});
}
DialogBase* MessageLog::Open(std::function<void(const std::string& voice)> playVoice) const {
    auto* const dialog = UiHost::Get().OpenDialog(
        {.size = DialogSize::L, .title = Text("Scenario_0002"), .layout = DialogButtonLayout::CloseBtn});
    if (!dialog) return nullptr;
    auto& content = dialog->Fill(UiHost::Get().Template("sceneLog"));
    auto& list = *content.GetComponentInChildren<SimpleScrollViewUI>(true);
    int const count = int(entries_.size());
    // An empty log still gets its dialog, and the return keeps count - 1 below from becoming -1.
    if (count == 0) return dialog;
    // The list works on its own copy, so clearing or extending the log later doesn't affect rows
    // that it fills afterwards.
    list.CreateScrollView(count, [all = entries_, count, playVoice](int row, engine::GameObject& plate) {
        auto const& entry = all[std::size_t(row)].second;
        plate.Find("logName")->GetComponent<engine::Label>()->text = entry.name;
        auto& text = *plate.Find("logText")->GetComponent<engine::Label>();
        text.text = entry.text;
        bool const isNarration = entry.kind == Kind::Narration || entry.kind == Kind::Summary;
        text.color = isNarration ? NARRATION_COLOR : SPEECH_COLOR;
        plate.Find("logLine")->SetActive(row + 1 < count);
        auto& again = *plate.Find("logVoice");
        // Hiding the button also keeps its handler from calling an empty playVoice.
        again.SetActive(playVoice && !entry.voice.empty());
        again.GetComponent<engine::Button>()->onClick.Set([playVoice, voice = entry.voice] { playVoice(voice); });
    });
    if (!list.IsAllPlateWithinPanel())
        list.MovePlateByIndex(count - 1, SimpleScrollViewUI::VerticalMovement::Bottom, false);
    return dialog;
}
}  // namespace quivel
