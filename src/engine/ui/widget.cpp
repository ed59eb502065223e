#include "widget.h"

#include <cmath>

#include "engine/core/world.h"

namespace engine {
Vec2 PivotPoint(Pivot pivot) { return {float(int(pivot) % 3) / 2, 1 - float(int(pivot) / 3) / 2}; }

void Widget::SetSize(int newWidth, int newHeight) {
    if (width == newWidth && height == newHeight) return;
    width = newWidth, height = newHeight;
    MarkAsChanged();
}
Rect Widget::LocalRect() const {
    Vec2 const at = PivotPoint(pivot);
    return {-at.x * float(width), -at.y * float(height), float(width), float(height)};
}
Panel* Widget::GetPanel() const { return gameObject().GetComponentInParent<Panel>(); }
static float AlphaAbove(const GameObject* object) {
    float alpha = 1;
    for (; object; object = object->Parent()) {
        if (auto* panel = object->GetComponent<Panel>()) alpha *= panel->alpha;
        if (auto* widget = object->GetComponent<Widget>()) alpha *= widget->alpha;
    }
    return alpha;
}
float Widget::FinalAlpha() const { return AlphaAbove(&gameObject()) * color.a; }
float Panel::FinalAlpha() const { return AlphaAbove(&gameObject()); }
void Widget::Fields(Binder& b) {
    b("width", width), b("height", height), b("depth", depth), b("color", color), b("alpha", alpha);
    b("pivot", pivot, {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
}

void Sprite::MakePixelPerfect() {
    if (auto* entry = atlas ? atlas->Find(spriteName) : nullptr)
        SetSize(int(std::lround(entry->rect.width / atlas->scale)), int(std::lround(entry->rect.height / atlas->scale)));
}
void Sprite::Fields(Binder& b) {
    Widget::Fields(b);
    b("atlas", atlas);
    b("sprite", spriteName), b("fillAmount", fillAmount), b("invert", invert);
    b("type", type, {"Simple", "Sliced", "Tiled", "Filled"});
    b("fillDirection", fillDirection, {"Horizontal", "Vertical", "Radial90", "Radial180", "Radial360"});
    b("flip", flip, {"None", "Horizontally", "Vertically", "Both"});
}
void Picture::MakePixelPerfect() {
    if (mainTexture) SetSize(mainTexture->width, mainTexture->height);
}
void Picture::Fields(Binder& b) {
    Widget::Fields(b);
    b("texture", mainTexture);
    b("shader", shader);
}
void Label::Fields(Binder& b) {
    Widget::Fields(b);
    b("text", text), b("fontSize", fontSize), b("font", font), b("gradient", gradient);
    b("overflow", overflow, {"ShrinkContent", "ClampContent", "ResizeFreely", "ResizeHeight"});
    b("alignment", alignment, {"Automatic", "Left", "Center", "Right", "Justified"});
    b("effect", effect, {"None", "Shadow", "Outline", "Outline8"});
    b("effectColor", effectColor), b("effectDistance", effectDistance);
    b("gradientTop", gradientTop), b("gradientBottom", gradientBottom);
    b("spacingX", spacingX), b("spacingY", spacingY), b("maxLineCount", maxLineCount), b("encoding", supportEncoding);
}

Rect Panel::ClipRect() const {
    Vec2 const middle = clipCenter + clipOffset;
    return {middle.x - clipSize.x / 2, middle.y - clipSize.y / 2, clipSize.x, clipSize.y};
}
void Panel::Fields(Binder& b) {
    b("depth", depth), b("sortingOrder", sortingOrder), b("alpha", alpha);
    b("clipping", clipping, {"None", "SoftClip", "ConstrainButDontClip"});
    b("clipCenter", clipCenter), b("clipSize", clipSize), b("clipSoftness", clipSoftness), b("clipOffset", clipOffset);
}
}  // namespace engine
