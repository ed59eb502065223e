#include "battle/view/combat/free_figure.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "game/cardlists/card_list_template.h"
#include "game/game_assets.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::GameObject, engine::Picture, engine::Ref, engine::Texture, engine::Vec2, engine::Vec3;

namespace {
constexpr Vec2 pixels{384, 512};  // of a card's picture

// The picture that the card shows now, and the part of the figure that rises above its frame in play.
struct ShownArt {
    Ref<Picture> picture, top;
};
ShownArt ArtOf(const BattleCardView& view) {
    auto const& parts = view.CardTemplate();
    if (view.GetForm() != BattleCardView::Form::InPlay) return {parts.ArtNormal, {}};
    if (view.Card().IsEvolution) return {parts.ArtEvolve, parts.TopEvolve};
    return {parts.ArtField, parts.TopField};
}

// Pixels of a free figure for each pixel of its card's picture (content/art/leaping_figures.mjs).
float SharpnessOf(const BattleCardView& view) { return view.Card().IsEvolution ? 1 : 0.75f; }

// content/cards/build.mjs lists these pictures.
Texture* ActingPicture(const BattleCardView& view, std::string_view name) {
    auto const& card = view.Card();
    if (!card.IsUnit()) return nullptr;
    std::string const id = std::to_string(card.BaseParameter->ResourceCardId) + (card.IsEvolution ? "1" : "0");
    return quivel::GameAssets::Load<Texture>(
        quivel::GetAssetTypePath(std::string(name) + "_" + id, quivel::AssetLoadPathType::UnitCardTextures, true));
}
Texture* LandOf(const BattleCardView& view) {
    auto const& card = view.Card();
    return quivel::GameAssets::Load<Texture>(quivel::CardListTemplate::LandPath(*card.BaseParameter, card.IsEvolution));
}

Picture& AddPicture(GameObject& parent, std::string_view name, Texture& texture, int depth) {
    auto& object = GameObject::Create(name, &parent);
    object.SetLayer(parent.layer, false);
    auto& picture = object.AddComponent<Picture>();
    picture.mainTexture = texture;
    picture.depth = depth;
    picture.MakePixelPerfect();
    return picture;
}
// Lays a picture on that of the card, of which only a part may be visible. Both have the same middle.
Picture& LayOn(const Picture& art, std::string_view name, Texture& texture, int depth) {
    auto const& part = art.uvRect;
    Vec2 const whole(float(art.width) / part.width, float(art.height) / part.height),
        middle(0.5f - part.x - part.width / 2, 0.5f - part.y - part.height / 2);
    auto& picture = AddPicture(art.gameObject(), name, texture, depth);
    picture.gameObject().SetLocalPosition({whole * middle, 0});
    picture.gameObject().SetLocalScale({whole / pixels, 1});
    return picture;
}
}  // namespace

FreeFigure* FreeFigure::CutOut(const BattleCardView& view, GameObject& parent, int depth) {
    auto const [art, top] = ArtOf(view);
    auto *const texture = ActingPicture(view, "leap"), *const land = LandOf(view);
    if (!art || !texture || !land) return nullptr;
    auto& object = LayOn(*art, "FreeFigure", *texture, depth).gameObject();
    object.SetParent(&parent);
    object.SetLocalScale(object.LocalScale() / SharpnessOf(view));
    object.SetLayer(parent.layer, false);
    auto& behind = AddPicture(art->gameObject(), "Land", *land, art->depth);
    behind.SetSize(art->width, art->height);
    behind.uvRect = art->uvRect;
    auto& figure = object.AddComponent<FreeFigure>();
    figure.land_ = behind.gameObject(), figure.top_ = top;
    figure.height_ = object.LocalScale().y * (pixels.y * SharpnessOf(view) + float(texture->height)) / 2;
    if (top) top->alpha = 0;
    return &figure;
}
void FreeFigure::Return() {
    if (land_) land_->Destroy();
    if (top_) top_->alpha = 1;
    gameObject().Destroy();
}

void LookHurt(const BattleCardView& view) {
    static constexpr float lasts = 0.8f, fades = 0.15f;
    static constexpr int aboveTop = 5;  // depth in card_layouts.mjs
    auto const art = ArtOf(view).picture;
    auto* const texture = ActingPicture(view, "hurt");
    if (!art || !texture) return;
    auto& picture = LayOn(*art, "Hurt", *texture, aboveTop);
    auto& face = picture.gameObject();
    if (auto const* const free = view.GameObject->GetComponentInChildren<FreeFigure>()) {
        auto& figure = free->gameObject();
        picture.depth = figure.GetComponent<Picture>()->depth + 1;
        face.SetParent(&figure, false);
        face.SetLayer(figure.layer, false);
        face.SetLocalPosition(Vec3(0));
        face.SetLocalScale(Vec3(SharpnessOf(view)));
    }
    engine::tween::AlphaTo(
        face, {.to = 0, .time = fades, .delay = lasts, .ease = engine::Ease::Linear, .onComplete = [face = Ref(face)] {
                   if (face) face->Destroy();
               }});
}
}  // namespace battle
