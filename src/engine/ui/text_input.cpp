/*
 * Edits a UTF-8 string and shows it through a label, with the caret and the selection drawn as
 * pictures. Typing, pasting and deleting go through Insert, which filters the text, and Changed,
 * which stores the result and raises onChange; SetValue skips the character filters. Show then
 * rebuilds the label's text and places_, the table between offsets in the value and in the label,
 * which ShowMarks and PointerOffset read. Offsets are bytes at character starts, while limits
 * count UTF-16 units. Nothing is shown until Start has run.
 */
#include "text_input.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <limits>
#include <map>
#include <utility>

#include "engine/core/world.h"
#include "engine/device/device.h"
#include "engine/render/text_layout.h"
#include "engine/text/unicode.h"

namespace engine {
// True for the bytes 10xxxxxx, which follow the first byte of a UTF-8 character: "é" is C3 A9, and
// only A9 matches.
static bool Continues(char c) { return (static_cast<unsigned char>(c) & 0xC0) == 0x80; }
// Steps over one whole character: in "aé", 1 leads to 3. The end of the text stays where it is.
static std::size_t After(std::string_view text, std::size_t at) {
    if (at < text.size()) ++at;
    while (at < text.size() && Continues(text[at])) ++at;
    return at;
}
// The counterpart of After: in "aé", 3 leads back to 1, and 0 stays 0.
static std::size_t Before(std::string_view text, std::size_t at) {
    if (at > 0) --at;
    while (at > 0 && Continues(text[at])) --at;
    return at;
}

void TextInput::Start() {
    if (!label) label = gameObject().GetComponentInChildren<Label>(true);
    // Must be read before the first Show, which overwrites the label's text.
    if (label && defaultText.empty()) defaultText = label->text;
    if (label) label->supportEncoding = false;
    marks_.clear();  // a copy still refers to the marks of the original
    if (label)
        for (auto* child : label->gameObject().Children())
            if (child->name == "text mark") child->Destroy();
    // Until now Show has returned at once, so a value set before Start first appears with the next
    // call.
    isBound_ = true;
    Show();
}

// ---- value

void TextInput::SetValue(std::string_view value, bool notify) {
    // The limit cuts the value, but validation and onValidate aren't applied here.
    std::string text(characterLimit > 0 ? Utf16Substring(value, 0, std::size_t(characterLimit)) : value);
    if (text == value_) return;
    value_ = std::move(text);
    // The old offsets could lie past the end of the new value or inside a character, so both go to
    // its end.
    anchor_ = caret_ = value_.size();
    Show();
    if (!notify) return;
    const Speaking<TextInput> speaking(*this);
    onChange();
}

// The caret moves even if the value stays equal, as when a selection is replaced by the same text;
// only onChange is left out then. It is raised last, so that a handler finds the value and the
// label up to date.
void TextInput::Changed(std::string value, std::size_t caret) {
    anchor_ = caret_ = caret;
    const bool isNew = value != value_;
    value_ = std::move(value);
    Show();
    if (!isNew) return;
    const Speaking<TextInput> speaking(*this);
    onChange();
}

// Converts full-width letters and digits from input methods to normal ones. Returns '\0' if there is no such character.
static char NarrowTwin(std::string_view one) {
    if (one.size() != 3 || one[0] != '\xEF' || (one[1] != '\xBC' && one[1] != '\xBD')) return 0;
    // U+FF01 to U+FF5E mirror 0x21 to 0x7E. Full-width A is EF BC A1: 0x20 + 0x21 = 0x41. After
    // BD, 0x40 is added: EF BD 81 gives 0x61, "a".
    const int c = 0x20 + (one[1] == '\xBD' ? 0x40 : 0) + (one[2] & 0x3F);
    // The same lead bytes also occur in other characters, such as half-width katakana, whose
    // results lie above this range.
    return c > 0x20 && c < 0x7F ? char(c) : '\0';
}

// Builds the new value in a copy, so that value_ stays intact if nothing is accepted. An empty
// text deletes the selection, which is how cutting and the delete keys work.
void TextInput::Insert(std::string_view text) {
    const auto [from, to] = std::minmax({anchor_, caret_});
    std::string next = value_.substr(0, from) + value_.substr(to);
    std::size_t at = from;
    // The player can't see the width of characters in a password.
    const bool isNarrow = validation != Validation::None || inputType == InputType::Password;
    for (std::size_t i = 0, end; i < text.size(); i = end) {
        end = After(text, i);
        std::string_view one = text.substr(i, end - i);
        const char narrow = isNarrow ? NarrowTwin(one) : '\0';
        if (narrow) one = {&narrow, 1};
        // The first byte is enough for the checks: in a longer character it is above 127, so it
        // never looks like a control character. It is unsigned because isdigit and isalnum don't
        // accept negative values.
        const auto c = static_cast<unsigned char>(one[0]);
        if (c == 127 || (c < 32 && !(multiline && c == '\n'))) continue;
        // A minus must land at byte 0. As "at" grows with each accepted character, "--5" pasted
        // into an empty field becomes "-5".
        if (validation == Validation::Integer && !std::isdigit(c) && !(c == '-' && at == 0)) continue;
        if (validation == Validation::Alphanumeric && !std::isalnum(c)) continue;
        if (onValidate && !onValidate(one)) continue;
        // The selection has already left "next", so its room is free again: with a limit of 5 and
        // "bcd" selected in "abcde", pasting "123456" gives "a123e". It stops at the first
        // character that doesn't fit, rather than picking shorter ones after it.
        if (characterLimit > 0 && int(Utf16Length(next) + Utf16Length(one)) > characterLimit) break;
        next.insert(at, one);
        at += one.size();
    }
    if (at == from && !text.empty()) return;  // nothing of it is allowed here, so the selection stays
    Changed(std::move(next), at);
}

// Removes copied white space at the ends, which would use up the limit of a name or code.
void TextInput::Paste(std::string text) {
    if (!multiline) {
        std::ranges::replace_if(
            text, [](char c) { return c == '\n' || c == '\t'; }, ' ');
        auto const [from, to] = std::minmax({anchor_, caret_});
        // Only an end that touches the end of the value is trimmed, so a space pasted between two
        // words survives.
        if (from == 0) text.erase(0, text.find_first_not_of(' '));
        // The carriage return counts too: "abc \r\n" is now "abc \r ", and the space after "abc"
        // would stay if trimming stopped at it.
        if (to == value_.size()) text.erase(text.find_last_not_of(" \r") + 1);
    }
    if (!text.empty()) Insert(text);  // a copied picture has no text, and must not delete the selection
}

void TextInput::Submit() {
    const Speaking<TextInput> speaking(*this);
    onSubmit();
}

// ---- selection

void TextInput::SelectText(int from, int to) {
    // Converts units to bytes: in "éa", unit 1 is byte 2. "from" may be larger than "to"; the
    // caret goes to "to".
    anchor_ = Utf16Offset(value_, std::size_t(std::max(from, 0)));
    caret_ = Utf16Offset(value_, std::size_t(std::max(to, 0)));
    Show();
}
// The view points into value_, so it is valid only until the value changes.
std::string_view TextInput::SelectedText() const {
    const auto [from, to] = std::minmax({anchor_, caret_});
    return std::string_view(value_).substr(from, to - from);
}
void TextInput::MoveTo(std::size_t caret) {
    caret_ = caret;
    // With shift the anchor stays, which extends the selection; without it the selection
    // collapses.
    if (!Input::Get().GetKey(Key::Shift)) anchor_ = caret;
    Show();
}

// ---- events

void TextInput::SetSelected(bool isSelected) {
    // Deselecting a field that isn't selected does nothing, as it would otherwise take the
    // selection from another one.
    if (isSelected != IsSelected()) UiEvents::Get().Select(isSelected ? &gameObject() : nullptr);
}
void TextInput::OnDisable() {
    if (!IsSelected()) return;
    SetSelected(false);
    TextInput::OnSelect(false);  // updates the look, because hidden objects get no events
}
void TextInput::OnSelect(bool isSelected) {
    caret_ = value_.size();
    anchor_ = isSelected && selectAllTextOnFocus ? 0 : caret_;
    Show();
}
void TextInput::OnPress(bool isPressed) {
    if (!isPressed || !IsSelected()) return;
    anchor_ = caret_ = PointerOffset();
    Show();
}
void TextInput::OnDrag(Vec2) {
    if (!IsSelected()) return;
    // Only the caret moves, so the selection runs from the place of the press to the pointer.
    caret_ = PointerOffset();
    Show();
}
void TextInput::OnDoubleClick() {  // selects the word, or the whole password
    const std::string_view breaks = inputType == InputType::Password ? "" : " \n";
    // In "one two" with the caret at 5, the break at 3 puts the anchor at 4 and the caret at 7. At
    // 0 there is nothing to search, and caret_ - 1 would wrap around and search the whole value.
    const std::size_t before = caret_ == 0 ? value_.npos : value_.find_last_of(breaks, caret_ - 1);
    anchor_ = before == value_.npos ? 0 : before + 1;
    caret_ = std::min(value_.find_first_of(breaks, caret_), value_.size());
    Show();
}
void TextInput::OnText(std::string_view text) { Insert(text); }

void TextInput::OnKey(Key key) {
    const auto [from, to] = std::minmax({anchor_, caret_});
    const bool isShift = Input::Get().GetKey(Key::Shift), hasSelection = from != to;
    switch (key) {
        case Key::Left:
            return MoveTo(hasSelection && !isShift ? from : Before(value_, caret_));
        case Key::Right:
            return MoveTo(hasSelection && !isShift ? to : After(value_, caret_));
        case Key::Home:
            return MoveTo(0);
        case Key::End:
            return MoveTo(value_.size());
        case Key::SelectAll:
            return SelectText(0, int(Utf16Length(value_)));
        case Key::Copy:
        case Key::Cut:
            if (!hasSelection || inputType == InputType::Password) return;
            // The selection must be copied before Insert removes it.
            Device::Get().SetClipboard(SelectedText());
            if (key == Key::Cut) Insert("");
            return;
        case Key::Paste:
            return Paste(Device::Get().Clipboard());
        case Key::Enter:
            return multiline ? Insert("\n") : Submit();
        case Key::Backspace:
        case Key::Delete:
            // Without a selection, the neighbouring character is selected and then deleted. At the
            // ends of the value this selects nothing, so no change is reported.
            if (!hasSelection) anchor_ = key == Key::Backspace ? Before(value_, caret_) : After(value_, caret_);
            return Insert("");
        default:
            return;
    }
}

// ---- display

void TextInput::Show() {
    if (!isBound_ || !label) return;
    const bool isSelected = IsSelected(), isHint = value_.empty() && !isSelected;
    label->color = isHint ? inactiveColor : activeTextColor;
    // With a hint the table stays empty, so PointerOffset returns 0 instead of a place in the
    // hint.
    places_.clear();
    if (isHint) {
        label->text = defaultText;
        return ShowMarks();
    }
    // If the label cuts off its line, the visible part follows the caret.
    const bool isCut = !multiline && label->overflow == Label::Overflow::ClampContent;
    if (!isSelected || !isCut) first_ = 0;
    // A caret to the left of the visible part pulls its start along.
    first_ = std::min(first_, caret_);
    const auto fits = [&](std::size_t from, std::size_t to) {
        // The width is measured for font size 1 and scaled afterwards. Plain keeps brackets in the
        // value from being measured as tags.
        const float width = MeasureText(Label::Plain(value_.substr(from, to - from)), label->font);
        return width * float(label->fontSize) <= float(label->width) - 4;
    };
    // With room for 5 letters and the caret at the end of "abcdefgh", first_ becomes 3. If the
    // last letter is then deleted, the loop after this block moves it back to 2, so that the room
    // at the right is filled again.
    if (isCut && !fits(first_, caret_)) {  // search backwards from the caret, because the text before it may be long
        const std::size_t least = std::exchange(first_, caret_);
        while (first_ > least && fits(Before(value_, first_), caret_)) first_ = Before(value_, first_);
    }
    while (first_ > 0 && fits(Before(value_, first_), value_.size())) first_ = Before(value_, first_);
    std::string shown;
    for (std::size_t at = first_; at < value_.size(); at = After(value_, at)) {
        // The offsets drift apart, because a no-break space has two bytes and an asterisk replaces
        // a whole character: "a b" gives (0,0), (1,1), (2,3) and the end (3,4).
        places_.emplace_back(at, shown.size());
        const std::string_view one = std::string_view(value_).substr(at, After(value_, at) - at);
        if (inputType == InputType::Password)
            shown += '*';
        else if (one == " " && !multiline)
            shown += "\u00A0";  // prevents a line break
        else
            shown += one;
    }
    // The end needs a place as well, for a caret behind the last character.
    places_.emplace_back(value_.size(), shown.size());
    label->text = shown;
    ShowMarks();
}

void TextInput::Mark(std::size_t number, const Rect& rect, Color color) {
    // Marks are created when first needed and then reused. As children of the label they share the
    // coordinates of its boxes.
    while (marks_.size() <= number) {
        auto& object = GameObject::Create("text mark", &label->gameObject());
        object.layer = label->gameObject().layer;
        auto& made = object.AddComponent<Picture>();
        made.MakePlain();
        made.pivot = Pivot::BottomLeft;
        marks_.emplace_back(made);
    }
    if (!marks_[number]) return;
    auto& mark = *marks_[number];
    mark.SetEnabled(true);
    mark.depth = label->depth + 1;
    mark.color = color;
    // At least 2 wide, so that a very narrow mark can still be seen.
    mark.SetSize(std::max(int(std::lround(rect.width)), 2), int(std::lround(rect.height)));
    mark.gameObject().SetLocalPosition({rect.x, rect.y, 0});
}

void TextInput::ShowMarks() {
    for (auto& mark : marks_)
        if (mark) mark->SetEnabled(false);
    if (!IsSelected()) return;
    // An anchor to the left of the visible part gets its first place, so the selection starts at
    // the visible edge.
    const auto shownAt = [&](std::size_t offset) {
        for (auto& [own, shown] : places_)
            if (own >= offset) return shown;
        return std::size_t(0);
    };
    const auto& boxes = label->Layout().boxes;
    const std::size_t caret = shownAt(caret_);
    // The braces make minmax return copies; with two plain arguments it would return a reference
    // to a temporary.
    const auto [from, to] = std::minmax({shownAt(anchor_), caret});
    const float size = float(label->PrintedFontSize());
    // Used if no box gives a place, as in an empty field: with a height of 40 and a size of 20,
    // the caret starts 10 above the lower edge.
    Rect at{label->LocalRect().x, label->LocalRect().y + (label->LocalRect().height - size) / 2, 2, size};
    if (label->alignment == Label::Alignment::Center || label->alignment == Label::Alignment::Automatic)
        at.x += label->LocalRect().width * PivotPoint(label->pivot).x;
    std::map<int, Rect> lines;
    for (auto& box : boxes) {
        // Needs the boxes in text order. The last box before the caret gives its right edge, but a
        // box at the caret replaces that by its left edge, so after a wrap the caret is at the
        // start of the new line.
        if (box.offset < caret) at = {box.rect.x + box.rect.width, box.rect.y, 2, box.rect.height};
        if (box.offset == caret) at = {box.rect.x, box.rect.y, 2, box.rect.height};
        if (box.offset < from || box.offset >= to) continue;
        // The first selected box of a line sets the left edge and later ones extend it: boxes at
        // 10 and 18 with widths 8 and 6 give a width of 14.
        auto& line = lines.try_emplace(box.line, box.rect).first->second;
        line.width = box.rect.x + box.rect.width - line.x;
    }
    if (isLit_) Mark(0, at, caretColor);
    // Place 0 belongs to the caret even while it is dark, so blinking doesn't renumber the
    // selection.
    std::size_t number = 1;
    for (auto& [line, rect] : lines) Mark(number++, rect, selectionColor);
}

std::size_t TextInput::PointerOffset() const {
    if (!label || places_.empty()) return 0;
    const Vec2 at = ScreenToLocal(label->gameObject(), Input::Get().position);
    std::size_t shown = 0;
    float least = std::numeric_limits<float>::max();
    const auto consider = [&](float x, const Rect& r, std::size_t offset) {
        // Height counts a thousandfold, so the line is chosen first: an edge 300 away in the
        // pointer's line beats one that is 1 too high.
        const float y = std::max({r.y - at.y, at.y - (r.y + r.height), 0.0f});
        if (const float far = std::abs(at.x - x) + y * 1000; far < least) least = far, shown = offset;
    };
    const std::string_view text = label->text;
    for (auto& box : label->Layout().boxes) {
        consider(box.rect.x, box.rect, box.offset);
        consider(box.rect.x + box.rect.width, box.rect, After(text, box.offset));
    }
    for (auto& [own, there] : places_)
        if (there >= shown) return own;
    return value_.size();
}

void TextInput::Update() {
    // Lit in the first half of each clock unit, as at 7.3 but not at 7.6. The marks are rebuilt
    // only when this changes.
    const bool isLit = IsSelected() && std::fmod(World::Get().clock().unscaledTime, 1.0) < 0.5;
    if (isLit != std::exchange(isLit_, isLit)) ShowMarks();
}

void TextInput::Fields(Binder& b) {
    // Optional, because Start looks for a label among the children if none is set.
    b.Optional("label", label);
    b("inputType", inputType, {"Standard", "Password"});
    b("validation", validation, {"None", "Integer", "Alphanumeric"});
    b("keyboardType", keyboardType);
    b("characterLimit", characterLimit);
    b("multiline", multiline);
    b("selectAllTextOnFocus", selectAllTextOnFocus);
    b("defaultText", defaultText);
    b("activeTextColor", activeTextColor);
    b("inactiveColor", inactiveColor);
    b("caretColor", caretColor);
    b("selectionColor", selectionColor);
}
}  // namespace engine
