// What the 2D interface draws: sprites, pictures and labels on panels. Sizes are in interface units (the root maps
// them to the screen), y goes up.
#pragma once
#include <memory>
#include <string>

#include "engine/assets/asset.h"
#include "engine/core/game_object.h"

namespace engine {
class Panel;
struct TextLayout;

enum class Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };
Vec2 PivotPoint(Pivot);  // 0 to 1 from the bottom left

class Widget : public Component {
public:
    int width = 100, height = 100;
    int depth = 0;  // within its panel
    Pivot pivot = Pivot::Center;
    Color color;
    float alpha = 1;  // multiplies down to the widgets below

    void SetSize(int newWidth, int newHeight);
    virtual Rect LocalRect() const;      // around the object's position, by the pivot
    Panel* GetPanel() const;             // the nearest one above
    float FinalAlpha() const;            // with those of the widgets and panels above
    void MarkAsChanged() { ++changes; }  // code that sets fields of a shown widget need not call it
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
    std::string shader;       // a known name changes how it is drawn; "" is plain
    float overlayRatio = 0;   // how much a shader of overlays lights it up, 0 to 1
    void MakePixelPerfect();  // takes the picture's own size
    void Fields(Binder&) override;
};

// A single texture. (The asset is a Texture, the thing on the screen a Picture.)
class Picture : public Widget {
public:
    Ref<Texture> mainTexture;
    Rect uvRect{0, 0, 1, 1};
    std::string shader;  // a known name changes how it is drawn; "" is plain
    void MakePixelPerfect();
    void MakePlain();  // an area of its colour
    void Fields(Binder&) override;
};

class Label : public Widget {
public:
    enum class Overflow { ShrinkContent, ClampContent, ResizeFreely, ResizeHeight };
    enum class Alignment { Automatic, Left, Center, Right, Justified };
    enum class Effect { None, Shadow, Outline, Outline8 };
    std::string text;
    int fontSize = 24;
    std::string font;  // "" is the program's own
    Overflow overflow = Overflow::ShrinkContent;
    Alignment alignment = Alignment::Automatic;  // automatic: by the pivot
    Effect effect = Effect::None;
    Color effectColor{0, 0, 0, 1};
    Vec2 effectDistance{1, 1};
    bool gradient = false;
    Color gradientTop, gradientBottom{0.7f, 0.7f, 0.7f, 1};
    int spacingX = 0, spacingY = 0;
    int maxLineCount = 0;         // 0: as many as fit
    bool supportEncoding = true;  // markup

    // What players write is theirs: no tag in it counts. Plain is for a name within a sentence.
    void ShowPlain(std::string_view written) { text = Plain(written); }
    static std::string Plain(std::string_view written);

    // Small readings above their base text, and emphasis dots; margins in units of the font's size.
    bool m_bQuivelRuby = true, m_bQuivelDot = true;
    float m_QuivelRubyScale = 0.45f, m_QuivelRubyMargin = 0.92f;
    float m_QuivelDotScale = 0.5f, m_QuivelDotMargin = 0.85f;

    // Measured with the real fonts, with and without a screen.
    std::string ProcessedText() const;  // with the line breaks that are shown
    Vec2 PrintedSize() const;
    int PrintedFontSize() const;  // smaller than fontSize where the text was shrunk
    bool Wrap(std::string_view text, std::string& wrapped, int height = -1) const;  // whether all of it fits
    std::string UrlAt(Vec2 localPoint) const;
    Rect LocalRect() const override;   // as large as its text, where it takes that size
    const TextLayout& Layout() const;  // kept until something that matters changes
    void Fields(Binder&) override;

private:
    mutable std::shared_ptr<const TextLayout> layout_;
};

// Draws the widgets below it, up to the next panel, in the order of their depths.
class Panel : public Component {
public:
    enum class Clipping { None, SoftClip, ConstrainButDontClip };
    int depth = 0;         // among the panels
    int sortingOrder = 0;  // above all depths
    float alpha = 1;
    Clipping clipping = Clipping::None;
    Vec2 clipCenter{0}, clipSize{300, 200}, clipSoftness{4, 4}, clipOffset{0};
    Rect ClipRect() const;  // in its own space, offset included
    float FinalAlpha() const;
    void Fields(Binder&) override;
};
}  // namespace engine
