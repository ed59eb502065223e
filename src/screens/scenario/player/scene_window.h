// What is read in a scene: the window with its texts, the choices, and the log of both.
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
    int charsPerSecond = 0;  // 0: the usual
};
class MessageWindow : public engine::Component {
public:
    engine::Event<void()> OnFinishTypewriter;
    int DefaultTypewriterSpeed = 34;
    void SetData(const SceneText&);  // and types it
    bool IsTyping() const { return isTyping_; }
    void FinishTypewriter();
    void SetCustomizedActive(bool isActive) { _widget->alpha = isActive ? 1 : 0; }
    void SetMessageEndIconActive(bool isShown) { ShowIcon(*_messageEndIcon, isShown); }
    void SetScenarioEndIconActive(bool isShown) { ShowIcon(*_scenarioEndIcon, isShown); }
    void SetAutoReadingLabelActive(bool isShown) { _autoReadingLabel->SetActive(isShown); }
    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    // Also where nothing is said: whoever has to tap sees it.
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
    std::string Text;  // as written, with readings and dots
    std::string JumpDestinationTag, UnlockChapterId;
    bool IsFailure = false, IsChosenPast = false;
};
class ChoiceWindow : public engine::Component {
public:
    // onEnd: which one, after the plates have gone. Nothing reacts while they come and go.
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

// What has been read. Each command is in it once, however often the scene comes back to it.
class MessageLog {
public:
    enum class Kind { Summary, Message, Narration, Choice };
    struct Entry {
        Kind kind = Kind::Message;
        std::string name, text;  // of choices: one a line, the chosen one in its colour
        std::string voice;       // "": none
    };
    void Clear() { entries_.clear(); }
    void AddLogData(int commandIndex, Entry);
    void AddChoice(int commandIndex, const std::vector<ChoiceData>&, int chosen);
    // At its end. playVoice: none where no voices are heard. Answers none while a blocking error is up.
    DialogBase* Open(std::function<void(const std::string& voice)> playVoice) const;

private:
    std::vector<std::pair<int, Entry>> entries_;
};
}  // namespace quivel
