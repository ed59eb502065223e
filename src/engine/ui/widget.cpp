/*
 * Computes the geometry and alpha of widgets and panels and binds their fields. PivotPoint turns a
 * pivot into a fraction of the size, from which LocalRect places a widget around its object's
 * origin. Both FinalAlpha methods share one walk up the tree. Sprites, pictures and labels bind
 * the common widget fields before their own, while a panel binds only its own.
 */
#include "widget.h"

#include <cmath>

namespace engine {
// The values run in rows from the top left, with y pointing up: TopRight is 2 and gives (1, 1),
// Bottom is 7 and gives (0.5, 0).
Vec2 PivotPoint(Pivot pivot) {
    const int i = int(pivot);
    return {float(i % 3) / 2, 1 - float(i / 3) / 2};
}

void Widget::SetSize(int newWidth, int newHeight) {
    width = newWidth;
    height = newHeight;
}

// The origin is at the pivot, and y is the lower edge: 100 by 40 with a centred pivot gives (-50,
// -20, 100, 40).
Rect Widget::LocalRect() const {
    const Vec2 p = PivotPoint(pivot);
    return {-p.x * float(width), -p.y * float(height), float(width), float(height)};
}

Panel* Widget::GetPanel() const { return gameObject().GetComponentInParent<Panel>(); }

namespace {
// Returns the product of the alphas of this object's widget and panel and of all above.
float AlphaFrom(const GameObject* object) {
    float all = 1;
    // Starts with the object itself. Objects without a widget or panel change nothing; a widget
    // and a panel of 0.5 each give 0.25.
    for (; object; object = object->Parent()) {
        if (auto* widget = object->GetComponent<Widget>()) all *= widget->alpha;
        if (auto* panel = object->GetComponent<Panel>()) all *= panel->alpha;
    }
    return all;
}
}  // namespace

float Widget::FinalAlpha() const { return AlphaFrom(&gameObject()); }
float Panel::FinalAlpha() const { return AlphaFrom(&gameObject()); }

Rect Panel::ClipRect() const {
    // The offset shifts the area without touching its center: size 100 by 50 around 0 with an
    // offset of (10, 0) starts at (-40, -25).
    const Vec2 low = clipCenter + clipOffset - clipSize * 0.5f;
    return {low.x, low.y, clipSize.x, clipSize.y};
}

void Widget::Fields(Binder& b) {
    b("width", width);
    b("height", height);
    b("depth", depth);
    // PivotPoint calculates with this order, so the two must change together.
    b("pivot", pivot, {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b("color", color);
    b("alpha", alpha);
}

void Sprite::MakePixelPerfect() {
    const Atlas* a = atlas.Get();
    // A rect 64 wide at scale 2 becomes 32. Without an atlas or a matching entry the size stays.
    if (const auto* entry = a ? a->Find(spriteName) : nullptr)
        SetSize(int(std::lround(entry->rect.width / a->scale)), int(std::lround(entry->rect.height / a->scale)));
}

void Sprite::Fields(Binder& b) {
    Widget::Fields(b);
    b("atlas", atlas);
    b("spriteName", spriteName);
    b("type", type, {"Simple", "Sliced", "Tiled", "Filled"});
    b("fillDirection", fillDirection, {"Horizontal", "Vertical", "Radial90", "Radial180", "Radial360"});
    b("fillAmount", fillAmount);
    b("invert", invert);
    b("flip", flip, {"None", "Horizontally", "Vertically", "Both"});
    b("shader", shader);
}

// What is hit moves farthest. What is behind it follows less, so that the picture is squashed.
Vec2 Picture::Dent::Moved(Vec2 point) const {
    const float far = glm::length(push);
    // Also prevents the divisions by zero below.
    if (reach <= 0 || far == 0) return point;
    const Vec2 way = push / far, from = point - at;
    // Both distances are in units of reach. Points ahead of the hit count as 0 behind, so only
    // their sideways distance weakens the push.
    const float behind = std::max(glm::dot(from, way), 0.0f) / reach, aside = (from.x * way.y - from.y * way.x) / reach;
    // At the hit itself the push is applied in full, one reach aside about 0.37 of it, and two
    // reaches behind a third.
    return point + push * std::exp(-aside * aside) / (1 + 0.5f * behind * behind);
}
void Picture::MakePixelPerfect() {
    if (mainTexture) SetSize(mainTexture->width, mainTexture->height);
}

void Picture::MakePlain() {
    // Created at the first call, shared by all plain pictures and never destroyed, so that none of
    // them outlives it.
    static Texture& white = *new Texture("white", 1, 1, {255, 255, 255, 255});
    mainTexture = white;
}

void Picture::Fields(Binder& b) {
    Widget::Fields(b);
    b("mainTexture", mainTexture);
    b("shader", shader);
    // The rectangle is bound as two vectors. They start with its present values, so whatever the
    // binder leaves alone is written back unchanged.
    Vec2 from{uvRect.x, uvRect.y}, size{uvRect.width, uvRect.height};
    b("uvFrom", from);
    b("uvSize", size);
    uvRect = {from.x, from.y, size.x, size.y};
}

// Inserts a control character, which is never drawn, into everything that could be a tag.
std::string Label::Plain(std::string_view written) {
    constexpr char breaksTag = 1;
    std::string plain;
    for (const char c : written) {
        plain += c;
        // "[b]" gets the mark between "[" and "b". The result is longer than the input, so offsets
        // into one don't fit the other.
        if (c == '[' || c == '>') plain += breaksTag;
    }
    return plain;
}

void Label::Fields(Binder& b) {
    Widget::Fields(b);
    b("text", text);
    b("fontSize", fontSize);
    b("font", font);
    b("overflow", overflow, {"ShrinkContent", "ClampContent", "ResizeFreely", "ResizeHeight"});
    b("alignment", alignment, {"Automatic", "Left", "Center", "Right", "Justified"});
    b("effect", effect, {"None", "Shadow", "Outline", "Outline8"});
    b("effectColor", effectColor);
    b("effectDistance", effectDistance);
    b("gradient", gradient);
    b("gradientTop", gradientTop);
    b("gradientBottom", gradientBottom);
    b("spacingX", spacingX);
    b("spacingY", spacingY);
    b("maxLineCount", maxLineCount);
    b("supportEncoding", supportEncoding);
    b("m_bQuivelRuby", m_bQuivelRuby);
    b("m_QuivelRubyScale", m_QuivelRubyScale);
    b("m_QuivelRubyMargin", m_QuivelRubyMargin);
    b("m_bQuivelDot", m_bQuivelDot);
    b("m_QuivelDotScale", m_QuivelDotScale);
    b("m_QuivelDotMargin", m_QuivelDotMargin);
}

void Panel::Fields(Binder& b) {
    b("depth", depth);
    b("sortingOrder", sortingOrder);
    b("alpha", alpha);
    b("clipping", clipping, {"None", "SoftClip", "ConstrainButDontClip"});
    b("clipCenter", clipCenter);
    b("clipSize", clipSize);
    b("clipSoftness", clipSoftness);
    b("clipOffset", clipOffset);
}
}  // namespace engine
