/*
 * Runs the stage around the cards: it moves the camera and the box, and controls the background,
 * the light behind rare cards and the giant figure. Build prepares the stage, then TurnUp, OpenBox
 * and GoToCards each set off tweens and return at once, so the caller has to time the steps. The
 * cards themselves aren't moved here. Callers pass their places, and InGlory converts these for
 * the light and the giant. The scale of the legend light, which Fit sets, enters both that
 * conversion and SizeOnStage.
 */
#include "screens/shop/opening/gacha_obj.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/templates.h"
#include "engine/render/animator.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "engine/ui/layout.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "masterdata/master.h"
#include "screens/shared/texts.h"
#include "screens/shop/opening/card_places.h"

namespace quivel {
using engine::Ease;
using engine::GameObject;
using engine::Keep;
using engine::Ref;
using engine::Vec3;
namespace tween = engine::tween;

// HalfHeight in card_places.h belongs to the 64 degrees: the tangent of 32 degrees is about 0.625.
// Change them together.
static constexpr float FOV_ASPECT_BORDER = 1.5f, FOV_UNDER_BORDER_SIZE = 70, FOV_OVER_BORDER_SIZE = 64;
static constexpr float UsualShape = 16 / 9.f;  // of screens
static constexpr Vec3 POSITION_CARDVIEW_CAMERA{MiddleOfCards, EyeHeight, EyeDepth};
static constexpr Vec3 BoxBelowCards{MiddleOfCards, -1290, 0};

void GachaObj::Build(int packId) {
    // Switches off other cameras on this layer, such as that of home's ring. Texts are rendered for the first camera
    // that sees them, so they would be blurred.
    for (auto* const camera : engine::Camera::All())
        if (camera != GachaCamera.Get() && camera->Sees(layer_Gacha)) {
            // Kept so that OnDestroy can switch on exactly these again.
            others_.emplace_back(*camera);
            camera->SetEnabled(false);
        }
    auto const path = GetAssetTypePath("md_gachabox_" + std::to_string(packId), AssetLoadPathType::PackBox, true);
    // A pack without a layout of its own gets the common box.
    auto& box = engine::MakeTemplate(GameAssets::Find<engine::LayoutAsset>(path) ? path : "Gacha/Box", boxPlace.Get());
    // The children need the layer too, or the camera of the stage wouldn't draw them.
    box.SetLayer(layer_Gacha, true);
    box.SetActive(true);
    // May be null if the box has no animator, which OpenBox allows for.
    GachaBoxAnim = box.GetComponentInChildren<engine::Animator>(true);
    // Packs without an entry keep the colour and the part of the picture that the stage already
    // has.
    if (auto const* const mask = Master::Current()->GachaMaskDarkDic.Find(packId)) {
        auto const& [uv, color] = *mask;
        DarkSideTex->color = {color[0], color[1], color[2], color[3]};
        DarkSideTex->uvRect = {uv[0], uv[1], uv[2], uv[3]};
    }
    boxLight->SetActive(false);
    BgBlackTex->alpha = 0;
    Fit();
}
void GachaObj::OnDestroy() {
    for (auto const& camera : others_)
        if (camera) camera->SetEnabled(true);
    if (screen) screen->Destroy();  // it isn't a child of this object
}
void GachaObj::Fit() {
    auto const size = engine::ScreenSize();
    // The lower limit of 1 avoids a division by zero while the screen has no height.
    float const shape = size.x / std::max(1.f, size.y), wide = shape / UsualShape;
    GachaCamera->fieldOfView = shape < FOV_ASPECT_BORDER ? FOV_UNDER_BORDER_SIZE : FOV_OVER_BORDER_SIZE;
    // Dividing by 360 instead of 180 halves the angle, so this is half of the visible height at
    // distance 1.
    auto const height = [](float degrees) { return std::tan(degrees / 360 * std::numbers::pi_v<float>); };
    // How much the flat pictures must grow to fill the view. A 4:3 screen is narrower than usual
    // but has 70 degrees, which gives 0.700 / 0.625, about 1.12. A 2:1 screen gives 1.125 from its
    // width alone.
    float const more = std::max(1.f, wide) * height(GachaCamera->fieldOfView) / height(FOV_OVER_BORDER_SIZE);
    for (auto* const object : {backdrop.Get(), silver.Get(), gold.Get(), legend.Get()})
        object->SetLocalScale({more, more, 1});
    // The giant isn't enlarged with the light around it on wide screens, and is smaller on narrow ones.
    giantRoom->SetLocalScale(Vec3(std::min(wide, 1 / wide)));
}
// The giant's room is scaled along with the light, so both count: on 4:3 about 1.12 * 0.75 = 0.84,
// on 2:1 1.125 / 1.125 = 1.
float GachaObj::SizeOnStage() const { return legend->LocalScale().x * giantRoom->LocalScale().x; }

// ---- the box
void GachaObj::TurnUp(float time) {
    auto& camera = GachaCamera->gameObject();
    // Sets the starting pose at once, whatever an earlier step has left. The camera then sinks and
    // tilts by the same -30 degrees as the box, so at the end it looks straight at it.
    camera.SetLocalPosition({0, 360, -840});
    camera.SetLocalEuler(Vec3(0));
    GachaBox->SetLocalPosition(Vec3(0));
    GachaBox->SetLocalEuler({-30, 0, 0});
    DarkSideTex->gameObject().SetLocalScale({2, 2, 2});
    tween::MoveTo(camera, {.vector = {0, -1200, -2000}, .time = time, .ease = Ease::InOutExpo, .isLocal = true});
    tween::RotateTo(camera, {.vector = {-30, 0, 0}, .time = time, .ease = Ease::InOutExpo, .isLocal = true});
    tween::ScaleTo(DarkSideTex->gameObject(), {.vector = Vec3(1), .time = time, .ease = Ease::InOutExpo});
}
void GachaObj::Breathe(bool isOn) {
    auto& dark = DarkSideTex->gameObject();
    // Ends the running swing, so that a second call doesn't add another one. It also ends other
    // tweens of the dark picture, so this belongs before the box opens.
    tween::Stop(dark);
    if (isOn)
        tween::ScaleTo(dark,
                       {.vector = Vec3(1.1f), .time = 1, .ease = Ease::InOutQuad, .loop = engine::LoopType::PingPong});
}
void GachaObj::Shake(float time) {
    // Shakes the holder that Build puts the box in. TurnUp and GoToCards move GachaBox instead, so
    // the tweens don't compete for one position.
    tween::ShakePosition(*boxPlace, {.vector = {5, 3, 0}, .time = time, .isLocal = true});
}
void GachaObj::OpenBox() {
    if (GachaBoxAnim) GachaBoxAnim->Play("open");
    boxLight->SetActive(true);
    // Without height the light is invisible. It grows out of the box from second 1 to 2.6, and the
    // dark picture widens from 2.5 to 3.5.
    boxLight->SetLocalScale({0.3f, 0, 1});
    tween::ScaleTo(*boxLight, {.vector = Vec3(1), .time = 1.6f, .delay = 1, .ease = Ease::OutCubic});
    tween::ScaleTo(DarkSideTex->gameObject(),
                   {.vector = Vec3(1.5f), .time = 1, .delay = 2.5f, .ease = Ease::InOutExpo});
}
void GachaObj::GoToCards(float time) {
    auto const ease = Ease::InOutExpo;
    // The camera and the box share time and easing, so they arrive together, the box below the
    // cards that will be spread out there.
    auto& camera = GachaCamera->gameObject();
    tween::MoveTo(camera, {.vector = POSITION_CARDVIEW_CAMERA, .time = time, .ease = ease, .isLocal = true});
    tween::RotateTo(camera, {.vector = Vec3(0), .time = time, .ease = ease, .isLocal = true});
    tween::MoveTo(*GachaBox, {.vector = BoxBelowCards, .time = time, .ease = ease, .isLocal = true});
    tween::RotateTo(*GachaBox, {.vector = {16, 0, 0}, .time = time, .ease = ease, .isLocal = true});
    tween::ScaleTo(*GachaBox, {.vector = Vec3(3.1f), .time = time, .ease = ease});
    Fade(DarkSideTex->gameObject(), 0, time);
    Fade(BgBlackTex->gameObject(), 0.8f, time);
}
void GachaObj::TakeBoxAway(float time) {
    constexpr float below = -4500;  // so far that its light can't be seen, either
    tween::MoveTo(*GachaBox, {.vector = {Keep, below, Keep},
                              .time = time,
                              .ease = Ease::InCubic,
                              .isLocal = true,
                              .onComplete = [box = GachaBox] { box->SetActive(false); }});
}
void GachaObj::Fade(GameObject& object, float alpha, float time) {
    // Only the alpha tween is replaced, so the latest fade wins while moves and scalings of the
    // object go on.
    tween::Stop(object, engine::TweenKind::Alpha);
    tween::AlphaTo(object, {.to = alpha, .time = time, .ease = Ease::OutQuad});
}

// ---- rare cards
static constexpr int BeforeFan = 10;
static constexpr engine::Color SilverText{0.81f, 0.9f, 1, 1}, GoldText{1, 0.83f, 0.38f, 1};

Vec3 GachaObj::InGlory(Vec3 place) const {
    // The line from the camera through the card is extended to the depth of the light. With the
    // light at distance 3800, a card 725 to the right at distance 1900 gives 1450. The result is
    // divided by the light's scale because it is a local position inside it. Depth and scale are
    // those of the legend light even for silver and gold, so all three must stand equally far
    // away.
    Vec3 const way = place - POSITION_CARDVIEW_CAMERA;  // as seen from the camera
    return Vec3(way.x, way.y, 0) * (legend->LocalPosition().z / way.z) / legend->LocalScale().x;
}
void GachaObj::ShowGlory(int rarity, Vec3 place) {
    // Common cards have no light. They also don't raise the count below, so a pending HideGlory
    // still takes effect.
    if (rarity < 2) return;
    // Makes a delayed HideGlory of an earlier card void.
    ++glories_;
    GameObject* const lights[][2] = {
        {silver.Get(), silverRays.Get()}, {gold.Get(), goldRays.Get()}, {legend.Get(), legendRays.Get()}};
    // Rarity 2 is silver, 3 gold, and 4 or more legend.
    auto const& [light, rays] = lights[std::min(rarity, 4) - 2];
    // MakeRoom may still be moving these rays.
    tween::Stop(*rays, engine::TweenKind::Move);
    rays->SetLocalPosition(InGlory(place));
    // Left over from an earlier legend, if there was one. LetFigureOut shows both again.
    giant->SetActive(false);
    surroundings->SetActive(false);
    // Above the fan, which has 0, and below the card being turned, which has StarCard.
    // LetFigureOut puts the legend light lower, so this has to be set each time.
    light->GetComponent<engine::Panel>()->sortingOrder = BeforeFan;
    light->SetActive(false);  // restarts the effect
    light->SetActive(true);
    Fade(*light, 1, 0.15f);
}
void GachaObj::ShowName(int rarity, const std::string& cardName, Vec3 place) {
    static constexpr std::pair<std::string_view, engine::Color> names[] = {
        {"Card_Rarity_0002", SilverText}, {"Card_Rarity_0003", GoldText}, {"Card_Rarity_0004", GoldText}};
    auto const& [text, color] = names[std::clamp(rarity, 2, 4) - 2];
    constexpr int most = 4, starSize = 42;
    // Cuts as many stars as the rarity from a strip of four: rarity 3 shows three quarters of it,
    // 126 wide.
    ranks->uvRect = {0, 0, float(rarity) / most, 1};
    ranks->SetSize(rarity * starSize, starSize);
    rarityLabel->text = Text(text);
    rarityLabel->color = color;
    nameLabel->text = cardName;
    // The viewport runs from 0 to 1, so this is the distance from the middle. A card at 0.9 would
    // give 0.4 and is held at 0.3, which keeps the plate from going off the side.
    float const x = GachaCamera->WorldToViewportPoint(gameObject().TransformPoint(place)).x - 0.5f;
    namePlate->GetComponent<engine::ScreenAnchor>()->relativeOffset.x = std::clamp(x, -0.3f, 0.3f);  // below the card
    Fade(*namePlate, 1, 0.15f);
}
void GachaObj::HideName() { Fade(*namePlate, 0, GloryFade); }
static engine::Routine HideLater(Ref<GachaObj> set, float delay, std::function<bool()> isStillShown) {
    co_await engine::Seconds(delay);
    if (isStillShown()) set->HideGlory();
}
void GachaObj::HideGlory(float delay) {
    if (delay > 0) {  // unless the light belongs to the next card by then
        // The count is copied now and compared after the delay. If ShowGlory has raised it from 3
        // to 4 meanwhile, nothing is hidden.
        StartRoutine(HideLater(*this, delay, [this, number = glories_] { return number == glories_; }));
        return;
    }
    // Fades all three, because lights of different rarities may overlap when cards are turned
    // quickly.
    for (auto* const each : {silver.Get(), gold.Get(), legend.Get()}) Fade(*each, 0, GloryFade);
    HideName();
}

// ---- the giant
void GachaObj::LetFigureOut(engine::Texture& figure, int cardId, Vec3 place) {
    constexpr float time = 1.1f, small = 0.25f;
    // The light goes behind the cards and the figure in front of the best one, so that the figure
    // seems to step out of its card.
    legend->GetComponent<engine::Panel>()->sortingOrder = BehindCards;
    giantFigure->mainTexture = figure;
    giantFigure->gameObject().GetComponent<engine::Panel>()->sortingOrder = StarGiant;
    giant->SetActive(true);
    tween::Stop(*giant);
    // Starts small where the card is seen, then grows to full size in the middle of its room.
    giant->SetLocalPosition(InGlory(place));
    giant->SetLocalScale(Vec3(small));
    tween::MoveTo(*giant, {.vector = Vec3(0), .time = time, .ease = Ease::OutCubic, .isLocal = true});
    tween::ScaleTo(*giant, {.vector = Vec3(1), .time = time, .ease = Ease::OutCubic});
    // The children are named after card ids. Without a match nothing surrounds the giant, and
    // HasSea is false for the same card.
    for (auto* const each : surroundings->Children()) each->SetActive(each->name == std::to_string(cardId));
    surroundings->SetActive(true);
    tween::Stop(*surroundings);
    surroundings->SetLocalPosition({0, -HalfHeight * legend->LocalPosition().z, 0});  // rises from below the screen
    surroundings->SetLocalScale(Vec3(1));
    tween::MoveTo(*surroundings, {.vector = Vec3(0), .time = time, .ease = Ease::OutCubic, .isLocal = true});
}
bool GachaObj::HasSea(int cardId) const { return surroundings->Find(std::to_string(cardId)); }
void GachaObj::MakeRoom(Vec3 place) {
    constexpr float time = 0.6f;
    tween::MoveTo(*legendRays, {.vector = InGlory(place), .time = time, .isLocal = true});
    // Scaling around the middle lowers the upper edge by 0.31 of half the view, and this raises it
    // by as much. At distance 2000 the edge is at 1250, shrinks to 862.5 and is lifted by 387.5.
    float const height = HalfHeight * legend->LocalPosition().z * (1 - GiantPart);  // its upper edge stays
    for (auto* const each : {giant.Get(), surroundings.Get()}) {
        // The growth that LetFigureOut began may still be running and would pull against the new
        // tweens.
        tween::Stop(*each);
        tween::ScaleTo(*each, {.vector = Vec3(GiantPart), .time = time});
        tween::MoveTo(*each, {.vector = {0, height, 0}, .time = time, .isLocal = true});
    }
}

// GachaBoxAnim isn't bound here, because Build finds it in the box that it creates.
void GachaObj::Fields(engine::Binder& b) {
    b("GachaCamera", GachaCamera), b("GachaBox", GachaBox), b("boxPlace", boxPlace), b("boxLight", boxLight);
    b("backdrop", backdrop), b("DarkSideTex", DarkSideTex), b("BgBlackTex", BgBlackTex);
    b("silver", silver), b("gold", gold), b("legend", legend);
    b("silverRays", silverRays), b("goldRays", goldRays), b("legendRays", legendRays);
    b("giantRoom", giantRoom), b("giant", giant), b("giantFigure", giantFigure);
    b("surroundings", surroundings);
    b("screen", screen), b("SkipBtn", SkipBtn), b("OkBtn", OkBtn), b("TouchObj", TouchObj);
    b("LabelPackUnit", LabelPackUnit);
    b("namePlate", namePlate), b("ranks", ranks), b("rarityLabel", rarityLabel), b("nameLabel", nameLabel);
}
}  // namespace quivel
