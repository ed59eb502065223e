#include "screens/cards/card_figure.h"

#include <algorithm>

#include "battle/view/cards/card_template.h"
#include "framework/assets/asset_paths.h"
#include "game/cardlists/card_list_template.h"
#include "game/cardlists/card_shader_define.h"
#include "game/game_assets.h"

namespace quivel {
static constexpr float PictureHeight = 4 / 3.f;  // of all cards, relative to the width

// The part of the figure that rises above the frame. Null if nothing does.
static engine::Texture* TopOf(const CardParameter& card, bool isEvolved) {
    if (!CardBasePrm::IsFollowerCard(card.CharType)) return nullptr;
    auto const load = [&card](const char* form) {
        return GameAssets::Load<engine::Texture>(GetAssetTypePath("top_" + std::to_string(card.ResourceCardId) + form,
                                                                  AssetLoadPathType::UnitCardTextures, true));
    };
    auto* top = isEvolved ? load("1") : nullptr;
    if (!top) top = load("0");
    return top && top->width > 1 ? top : nullptr;  // the evolved form has an empty one if only the normal form rises
}
bool CardFigure::Show(const CardParameter& card, bool isEvolved) {
    art->mainTexture = GameAssets::Load<engine::Texture>(CardListTemplate::PicturePath(card, true, isEvolved));
    auto* const top = TopOf(card, isEvolved);
    auto const inPlay = battle::CardTemplate::ArtInPlay(card, isEvolved);
    float const neck = inPlay.y + inPlay.height;  // where the figure's top is cut off

    // The shown part ends at the neck, so it can't be higher than what is below that.
    float const ratio = float(art->height) / float(art->width) / PictureHeight;
    shown_ = top && widest < 1 ? std::clamp(neck / ratio, widest * 0.7f, widest) : widest;
    float const height = shown_ * ratio;
    bool const rises = top && neck > height - 0.001f;
    // If the head is too low for that, such as an animal's, the card shows the whole figure instead.
    constexpr float sky = 0.13f;
    float const upperEdge = rises ? neck : std::max(1 - sky, height);
    float const left = std::clamp(inPlay.x + (inPlay.width - shown_) / 2, 0.0f, 1 - shown_);
    art->uvRect = {left, upperEdge - height, shown_, height};
    Raise(rises ? top : nullptr, inPlay);
    SetShader(CardShaderDefine::Of(card));
    return rises;
}
void CardFigure::RaiseIn(CardListTemplate& face) {
    auto* const figure = face.gameObject().GetComponent<CardFigure>();
    if (!figure || !face.Card()) return;
    std::string const shader(face.PictureShader());  // Show replaces it
    figure->Show(*face.Card(), false);
    figure->SetShader(shader);
}
// Places the top exactly over the figure in the picture. inPlay: the part that battles show, which ends where `art` does.
void CardFigure::Raise(engine::Texture* top, engine::Rect inPlay) {
    // content/art/card_tops.mjs draws the top for a picture of this width. Its upper edge is so far above the middle of
    // the visible part, and it has this scale.
    constexpr float widthInPlay = 187, topInPlay = 160, scaleInPlay = 0.8f;
    constexpr float shadowDrop = 6;
    for (auto* const picture : {&risen, &risenShadow}) (*picture)->gameObject().SetActive(top);
    if (!top) return;
    float const width = float(art->width) / shown_, unit = width * inPlay.width / widthInPlay;
    float const scale = unit * scaleInPlay, artTop = art->gameObject().LocalPosition().y;
    engine::Vec3 const place{width * (inPlay.x + inPlay.width / 2 - art->uvRect.x - shown_ / 2),
                             artTop - width * PictureHeight * inPlay.height / 2 + topInPlay * unit, 0};
    auto const show = [&](engine::Picture& picture, engine::Vec3 at, int rows) {
        float const shown = float(rows) / float(top->height);
        picture.mainTexture = *top;
        picture.SetSize(top->width, rows);
        picture.uvRect = {0, 1 - shown, 1, shown};
        picture.gameObject().SetLocalScale(engine::Vec3(scale));
        picture.gameObject().SetLocalPosition(at);
    };
    show(*risen, place, top->height);
    engine::Vec3 const below = place + engine::Vec3(shadowDrop / 2, -shadowDrop, 0);
    show(*risenShadow, below, std::clamp(int((below.y - artTop) / scale), 0, top->height));  // only on the frame
}
void CardFigure::DarkenTop(bool isDark) {
    risen->color = isDark ? engine::Color{0.55f, 0.53f, 0.62f, 1} : engine::Color{};
}
void CardFigure::Fields(engine::Binder& b) {
    b("widest", widest);
    b("art", art), b("risen", risen), b("risenShadow", risenShadow);
}
}  // namespace quivel
