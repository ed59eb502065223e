// The parts of 2D screens: sprites, pictures and labels on panels. Sizes are in units of the interface, which UiRoot
// maps to the screen, with y up.
#pragma once
#include <memory>
#include <string>

#include "engine/assets/asset.h"
#include "engine/core/game_object.h"

namespace engine {
class Panel;
struct TextLayout;

// PivotPoint calculates with this order, and the components that have a pivot list the names in Fields().
enum class Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };
Vec2 PivotPoint(Pivot);  // 0 to 1, from the bottom left

// A widget is only built again if its hash changes. If you add a field that changes its look, add the field to the hash
// in render/renderer.cpp, in BuildSpriteOf or its sibling for your widget.
class Widget : public Component {
public:
    int width = 100, height = 100;
    int depth = 0;  // in its panel
    Pivot pivot = Pivot::Center;
    Color color;
    float alpha = 1;  // also applies to all widgets below

    void SetSize(int newWidth, int newHeight);
    virtual Rect LocalRect() const;      // relative to the object's position, by the pivot
    Panel* GetPanel() const;             // the nearest panel above
    float FinalAlpha() const;            // includes the widgets and panels above
    void MarkAsChanged() { ++changes; }  // not necessary after changing fields of a visible widget
    unsigned changes = 0;
    void Fields(Binder&) override;
};

class Sprite : public Widget {
public:
    enum class Type { Simple, Sliced, Tiled, Filled };
    enum class Fill { Horizontal, Vertical, Radial90, Radial180, Radial360 };
    enum class Flip { None, Horizontally, Vertically, Both };
    Ref<Atlas> atlas;
    std::string spriteName;
    Type type = Type::Simple;
    Fill fillDirection = Fill::Radial360;
    float fillAmount = 1;
    bool invert = false;
    Flip flip = Flip::None;
    std::string shader;       // name of a known shader; "": none
    float overlayRatio = 0;   // how much an overlay shader brightens it, 0 to 1
    void MakePixelPerfect();  // sets the size to that of its picture
    void Fields(Binder&) override;
};

// A single texture. (Texture is the asset, Picture the object on the screen.)
class Picture : public Widget {
public:
    Ref<Texture> mainTexture;
    Rect uvRect{0, 0, 1, 1};
    std::string shader;  // name of a known shader; "": none
    // Pushes a part of the picture aside, as a blow does. All are in its own units.
    struct Dent {
        Vec2 at{0}, push{0};
        float reach = 0;  // to both sides of the way of the push. 0: no dent
        Vec2 Moved(Vec2 point) const;
    } dent;
    void MakePixelPerfect();
    void MakePlain();  // fills the area with its colour
    void Fields(Binder&) override;
};

class Label : public Widget {
public:
    enum class Overflow { ShrinkContent, ClampContent, ResizeFreely, ResizeHeight };
    enum class Alignment { Automatic, Left, Center, Right, Justified };
    enum class Effect { None, Shadow, Outline, Outline8 };
    std::string text;
    int fontSize = 24;
    std::string font;  // "": the default font
    Overflow overflow = Overflow::ShrinkContent;
    Alignment alignment = Alignment::Automatic;  // Automatic: by the pivot
    Effect effect = Effect::None;
    Color effectColor{0, 0, 0, 1};
    Vec2 effectDistance{1, 1};
    bool gradient = false;
    Color gradientTop, gradientBottom{0.7f, 0.7f, 0.7f, 1};
    int spacingX = 0, spacingY = 0;
    int maxLineCount = 0;         // 0: as many as fit
    bool supportEncoding = true;  // reads tags in the text

    // For texts from players, in which tags must not have an effect. Use Plain for a name in a sentence.
    void ShowPlain(std::string_view written) { text = Plain(written); }
    static std::string Plain(std::string_view written);

    // Small readings above text, and emphasis dots. Margins are relative to the font's size.
    bool m_bQuivelRuby = true, m_bQuivelDot = true;
    float m_QuivelRubyScale = 0.45f, m_QuivelRubyMargin = 0.92f;
    float m_QuivelDotScale = 0.5f, m_QuivelDotMargin = 0.85f;

    // These measure with the real fonts, even without a screen.
    std::string ProcessedText() const;  // includes the visible line breaks
    Vec2 PrintedSize() const;
    int PrintedFontSize() const;  // smaller than fontSize if the text was shrunk
    bool Wrap(std::string_view text, std::string& wrapped, int height = -1) const;  // returns true if everything fits
    std::string UrlAt(Vec2 localPoint) const;
    Rect LocalRect() const override;   // as large as the text, if the overflow setting resizes the label
    const TextLayout& Layout() const;  // cached until something relevant changes
    void Fields(Binder&) override;

private:
    mutable std::shared_ptr<const TextLayout> layout_;
};

// Draws the widgets below it by their depth, except those of other panels.
class Panel : public Component {
public:
    // ConstrainButDontClip: the panel has an area, for anchors, but draws beyond it
    enum class Clipping { None, SoftClip, ConstrainButDontClip };
    int depth = 0;         // among panels
    int sortingOrder = 0;  // comes before the depth
    float alpha = 1;
    Clipping clipping = Clipping::None;
    Vec2 clipCenter{0}, clipSize{300, 200}, clipSoftness{4, 4}, clipOffset{0};
    Rect ClipRect() const;  // in its own coordinates, including clipOffset
    float FinalAlpha() const;
    void Fields(Binder&) override;
};
}  // namespace engine
