// A line or a field to write into. Keys, the pointer and the clipboard work as everywhere.
#pragma once
#include "controls.h"

namespace engine {
class TextInput : public PointerTarget {
public:
    enum class InputType { Standard, Password };
    enum class Validation { None, Integer, Alphanumeric };
    Ref<Label> label;
    InputType inputType = InputType::Standard;
    Validation validation = Validation::None;
    int keyboardType = 0;    // kind of on-screen keyboard, where the device has one
    int characterLimit = 0;  // 16-bit units; 0: none
    bool multiline = false, selectAllTextOnFocus = true;
    std::string defaultText;  // shown while it is empty; none: what the label says at first
    Color activeTextColor, inactiveColor{0.6f, 0.6f, 0.6f, 1};
    Color caretColor, selectionColor{0.4f, 0.6f, 1, 0.4f};
    Event<void()> onChange, onSubmit;             // submit: by the enter key, or by code
    Callback<bool(std::string_view)> onValidate;  // of one character

    const std::string& Value() const { return value_; }
    void SetValue(std::string_view, bool notify = true);
    bool IsSelected() const { return UiEvents::Get().Selected() == &gameObject(); }
    void SetSelected(bool);
    void Submit();
    void SelectText(int from, int to);  // 16-bit units; equal: the caret stands there
    std::string_view SelectedText() const;
    static TextInput* Current() { return Speaking<TextInput>::Now(); }  // whose callbacks run

    void Start() override;
    void Update() override;
    void OnDisable() override;
    void OnPress(bool) override;
    void OnDrag(Vec2) override;
    void OnDoubleClick() override;
    void OnSelect(bool) override;
    void OnText(std::string_view) override;
    void OnKey(Key) override;
    void Fields(Binder&) override;

private:
    void Show();
    void ShowMarks();
    void Mark(std::size_t number, const Rect&, Color);
    void Insert(std::string_view);  // in place of what is selected
    void Paste(std::string);
    void Changed(std::string value, std::size_t caret);
    void MoveTo(std::size_t caret);
    std::size_t PointerOffset() const;
    std::string value_;
    std::size_t caret_ = 0, anchor_ = 0;  // bytes; between them lies the selection
    std::size_t first_ = 0;               // of a line too long for its label: where the shown part begins
    std::vector<std::pair<std::size_t, std::size_t>> places_;  // bytes of the value and of the label's text
    std::vector<Ref<Picture>> marks_;                          // the caret, then the selection of each line
    bool isBound_ = false, isLit_ = false;
};
}  // namespace engine
