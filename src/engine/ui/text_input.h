// A text field. It handles keys, the pointer and the clipboard in the usual ways.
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
    int keyboardType = 0;    // type of on-screen keyboard, if the device has one
    int characterLimit = 0;  // in UTF-16 units; 0: unlimited
    bool multiline = false, selectAllTextOnFocus = true;
    std::string defaultText;  // shown while it is empty; "": the label's first text
    Color activeTextColor, inactiveColor{0.6f, 0.6f, 0.6f, 1};
    Color caretColor, selectionColor{0.4f, 0.6f, 1, 0.4f};
    Event<void()> onChange, onSubmit;             // onSubmit: after the enter key, or by code
    Callback<bool(std::string_view)> onValidate;  // checks a single character

    const std::string& Value() const { return value_; }
    void SetValue(std::string_view, bool notify = true);
    bool IsSelected() const { return UiEvents::Get().Selected() == &gameObject(); }
    void SetSelected(bool);
    void Submit();
    void SelectText(int from, int to);  // in UTF-16 units; if both are equal, only moves the caret
    std::string_view SelectedText() const;
    static TextInput* Current() { return Speaking<TextInput>::Now(); }  // the field whose callbacks run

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
    void Insert(std::string_view);  // replaces the selection
    void Paste(std::string);
    void Changed(std::string value, std::size_t caret);
    void MoveTo(std::size_t caret);
    std::size_t PointerOffset() const;
    std::string value_;
    std::size_t caret_ = 0, anchor_ = 0;                       // in bytes; the selection is between them
    std::size_t first_ = 0;                                    // start of the visible part, if the line is too long
    std::vector<std::pair<std::size_t, std::size_t>> places_;  // offsets in the value and in the label's text
    std::vector<Ref<Picture>> marks_;                          // the caret, then the selection in each line
    bool isBound_ = false, isLit_ = false;
};
}  // namespace engine
