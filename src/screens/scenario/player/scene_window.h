// The texts of a scene: the message window, the choices and the log.
#pragma once
#include <deque>
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "game/widgets/simple_scroll_view.h"
#include "game/widgets/typewriter_effect.h"

namespace quivel {
class DialogBase;

struct SceneText {
    enum class Kind { Empty, Message, Narration, VoicelessNarration } kind = Kind::Empty;
    std::string name, text;
    int charsPerSecond = 0;  // 0: the default speed
};
class MessageWindow : public engine::Component {
public:
    engine::Event<void()> OnFinishTypewriter;
    int DefaultTypewriterSpeed = 34;
    void SetData(const SceneText&);  // starts typing the text
    bool IsTyping() const { return isTyping_; }
    void FinishTypewriter();
    void SetCustomizedActive(bool isActive) { _widget->alpha = isActive ? 1 : 0; }
    void SetMessageEndIconActive(bool isShown) { ShowIcon(*_messageEndIcon, isShown); }
    void SetScenarioEndIconActive(bool isShown) { ShowIcon(*_scenarioEndIcon, isShown); }
    void SetAutoReadingLabelActive(bool isShown) { _autoReadingLabel->SetActive(isShown); }
    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    // Also shows the window if there is no text, so that players see that they have to tap.
    void ShowIcon(engine::GameObject& icon, bool isShown) {
        if (isShown) _widget->gameObject().SetActive(true);
        icon.SetActive(isShown);
    }
    engine::Ref<engine::Widget> _widget, _nameUnderlineSprite;
    engine::Ref<engine::GameObject> _nameBox, _messageEndIcon, _scenarioEndIcon, _autoReadingLabel;
    engine::Ref<engine::Label> _nameLabel, _messageLabel;
    engine::Ref<TypewriterEffect> _messageTypewriter;
    bool isTyping_ = false;
};

struct ChoiceData {
    std::string Text;  // with its markup for readings and emphasis
    std::string JumpDestinationTag, UnlockChapterId;
    bool IsFailure = false, IsChosenPast = false;
};
class ChoiceWindow : public engine::Component {
public:
    // onEnd: receives the index of the choice when the animation has ended. Taps during animations are ignored.
    void Open(const std::vector<ChoiceData>&, std::function<void(int)> onEnd);
    void Close();
    bool IsOpen() const { return !_plates.empty(); }
    void Fields(engine::Binder& b) override { b("choiceGrid", _plateGrid), b.Template("choiceOriginal", original_); }

private:
    engine::Routine Choose(std::size_t index, std::function<void(int)> onEnd);
    engine::Ref<engine::Grid> _plateGrid;
    engine::Ref<engine::GameObject> original_;
    std::vector<engine::Ref<engine::GameObject>> _plates;
};

// The texts that were shown. Each command appears only once, even if the scene returns to it.
class MessageLog {
public:
    enum class Kind { Summary, Message, Narration, Choice };
    struct Entry {
        Kind kind = Kind::Message;
        std::string name, text;  // for choices: one per line, with the chosen one in colour
        std::string voice;       // "" if there is none
    };
    void Clear() { entries_.clear(); }
    void AddLogData(int commandIndex, Entry);
    void AddChoice(int commandIndex, const std::vector<ChoiceData>&, int chosen);
    // Opens the log at its end. playVoice: empty if voices are off. Returns null while an error dialog blocks others.
    DialogBase* Open(std::function<void(const std::string& voice)> playVoice) const;

private:
    std::vector<std::pair<int, Entry>> entries_;
};
}  // namespace quivel
