/*
 * Takes a follower's figure off its card, puts it into poses for a fight and gives it back.
 * StepOff copies the standing figure and hides it, while CutOut makes one from the leap picture
 * and lays the bare land into the card. Strike and Fall put a Pose on the figure and switch its
 * own picture off; disabling the pose restores everything. Middle, Bend and Tip go by the picture
 * in sight, pose or not. KnockOver works on a free figure if the card has one, otherwise on the
 * standing one. Return ends a free figure and undoes what its making hid or added.
 */
#include "battle/view/combat/free_figure.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>
#include <vector>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/combat/leap.h"
#include "battle/view/combat/struck_figure.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/edge_of_screen.h"
#include "engine/core/world.h"
#include "framework/assets/asset_paths.h"
#include "game/cardlists/card_list_template.h"
#include "game/game_assets.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::GameObject, engine::Picture, engine::Ref, engine::Texture, engine::Vec2, engine::Vec3;

namespace {
constexpr Vec2 pixels{384, 512};  // of a card's picture
// How many pixels a pose has for each pixel of the card's picture, see `fighter` in content/art/fighters/kit.mjs.
constexpr float sharpnessOfBlow = 1, sharpnessOfFall = 0.8f;

// content/cards/build.mjs lists these pictures.
Texture* ActingPicture(const BattleCardView& view, std::string_view name) {
    auto const& card = view.Card();
    if (!card.IsUnit()) return nullptr;
    // The last digit tells the two forms apart: for the resource id 1234, "strike" becomes
    // strike_12340, or strike_12341 when the evolved form is shown.
    std::string const id = std::to_string(card.BaseParameter->ResourceCardId) + (view.IsEvolvedShown() ? "1" : "0");
    return quivel::GameAssets::Load<Texture>(
        quivel::GetAssetTypePath(std::string(name) + "_" + id, quivel::AssetLoadPathType::UnitCardTextures, true));
}
Texture* LandOf(const BattleCardView& view) {
    auto const& card = view.Card();
    return quivel::GameAssets::Load<Texture>(quivel::CardListTemplate::LandPath(*card.BaseParameter, card.IsEvolution));
}

// The new object starts as a child of the given one, so it lies in the same place with the same
// lean and size. StepOff and CutOut count on this and move it to its real parent afterwards.
Picture& AddPicture(GameObject& parent, std::string_view name, Texture& texture, int depth) {
    auto& object = GameObject::Create(name, &parent);
    object.SetLayer(parent.layer, false);
    auto& picture = object.AddComponent<Picture>();
    picture.mainTexture = texture;
    picture.depth = depth;
    picture.MakePixelPerfect();
    return picture;
}
}  // namespace

// The solid part of a picture, in its pixels.
static Vec2 SizeOf(const Texture& figure) {
    // The solid part is stored in fractions of the texture. With 0.5 by 0.75 of 512 by 512 pixels,
    // the result is 256 by 384.
    return Vec2(figure.width, figure.height) * Vec2(figure.solid.width, figure.solid.height);
}
// Measured from the middle of the texture, which is the origin of the picture. A solid part from
// 0.2 to 0.6 of a width of 500 has its middle at 0.4, which gives -50.
static Vec2 MiddleOf(const Texture& figure) {
    Vec2 const middle(figure.solid.x + figure.solid.width / 2, figure.solid.y + figure.solid.height / 2);
    return (middle - 0.5f) * Vec2(figure.width, figure.height);
}
FreeFigure* FreeFigure::StepOff(const BattleCardView& view, GameObject& parent, int depth) {
    auto* const standing = view.FigureInPlay();
    // A hidden figure counts as none, because a second copy of it would have nothing to step off
    // from.
    if (!standing || standing->IsHidden() || !standing->Figure().mainTexture) return nullptr;
    auto& texture = *standing->Figure().mainTexture;
    auto& object = AddPicture(standing->Figure().gameObject(), "FreeFigure", texture, depth).gameObject();
    object.SetParent(&parent);
    object.SetLocalEuler(Vec3(0));  // it leans no longer
    auto& figure = object.AddComponent<FreeFigure>();
    figure.standing_ = *standing;
    // The scale is read after the change of parent, so the height is in the units of the new
    // parent.
    figure.height_ = object.LocalScale().y * SizeOf(texture).y;
    standing->Hide(true);
    return &figure;
}
FreeFigure* FreeFigure::CutOut(const BattleCardView& view, GameObject& parent, int depth) {
    auto const& art = view.CardTemplate().ArtNormal;
    auto *const texture = ActingPicture(view, "leap"), *const land = LandOf(view);
    auto const* const standing = view.FigureInPlay();
    if (!art || !texture || !land || !standing) return nullptr;
    // One pixel of the card's picture is as many pixels of the texture as the standing figure's
    // sharpness says. Art of 192 by 256 is half of 384 by 512, and with a sharpness of 2 the scale
    // is 0.25.
    Vec2 const size = Vec2(art->width, art->height) / pixels / standing->Sharpness();
    auto& picture = AddPicture(art->gameObject(), "FreeFigure", *texture, depth);
    picture.shader = "Vivid";  // on cards, many faces lie in pale light
    auto& object = picture.gameObject();
    object.SetLocalScale({size, 1});  // both pictures have the same middle
    object.SetParent(&parent);
    // The land gets the size and depth of the art, so that the card no longer seems to hold the
    // figure that leaves it. Return removes it.
    auto& behind = AddPicture(art->gameObject(), "Land", *land, art->depth);
    behind.SetSize(art->width, art->height);
    auto& figure = object.AddComponent<FreeFigure>();
    figure.land_ = behind.gameObject();
    figure.width_ = object.LocalScale().x * float(texture->width) * texture->solid.width;
    // Height of the head above the lower edge of the card's picture, not above the feet. With a
    // sharpness of 2, that edge is 512 pixels below the middle. If the solid part ends at 0.75 of
    // 2048 pixels, the head is 512 above it. The sum of 1024 at a scale of 0.25 gives 256.
    figure.height_ =
        object.LocalScale().y * (pixels.y * standing->Sharpness() / 2 +
                                 float(texture->height) * (texture->solid.y + texture->solid.height - 0.5f));
    return &figure;
}
// The corners of a picture's solid part between two heights. Values are in the units of `space`, or of the table if it is
// null. Returns none if nothing is there.
static std::optional<Corners> SolidBetween(const Picture& picture, const GameObject* space, Vec2 heights) {
    auto const& texture = *picture.mainTexture;
    Vec2 const size(texture.width, texture.height);
    std::optional<Corners> solid;
    for (auto const& part : texture.slices) {  // from its feet to its head
        // Starts inside out, so that the first corner added sets both ends.
        Corners slice{Vec2(std::numeric_limits<float>::max()), Vec2(std::numeric_limits<float>::lowest())};
        for (float const x : {part.x, part.x + part.width})
            for (float const y : {part.y, part.y + part.height}) {
                // All four corners are needed, since a leaning picture has its lowest or outermost
                // point at any of them.
                Vec3 const at = picture.gameObject().TransformPoint({(Vec2(x, y) - 0.5f) * size, 0});
                slice.Add(space ? space->InverseTransformPoint(at) : at);
            }
        // A slice that only touches a limit is left out. One that overlaps the range counts as a
        // whole, so the result can reach beyond the heights asked for.
        if (slice.low.y >= heights.y || slice.high.y <= heights.x) continue;
        if (solid) slice.Add(solid->low), slice.Add(solid->high);
        solid = slice;
    }
    return solid;
}
// Gives the figure's edge near a height, in the units of the given space, going by its own picture
// even during a pose. With y at 100, slices between 76 and 124 count.
float FreeFigure::EndAt(const GameObject& space, float y, bool isRight) const {
    static constexpr float around = 24;  // above and below y
    auto const solid = SolidBetween(*gameObject().GetComponent<Picture>(), &space, {y - around, y + around});
    if (!solid) return 0;
    // The end never lies on the wrong side of the origin. For a figure from 30 to 80, the right
    // end is 80 and the left end is 0.
    return isRight ? std::max(solid->high.x, 0.0f) : std::min(solid->low.x, 0.0f);
}
// Works for both kinds, since StepOff sets only standing_ and CutOut only land_. The figure must
// not be used after this.
void FreeFigure::Return() {
    if (land_) land_->Destroy();
    if (standing_) standing_->Hide(false);
    gameObject().Destroy();
}

namespace {
// Lies on a figure, and is shown instead of it.
struct Pose : engine::Component {
    Ref<Picture> figure;
    std::vector<Ref<GameObject>> hidden;  // meanwhile
    // Without a time of its own, a pose stays until EndPose or until it is disabled in another
    // way.
    float secondsLeft = std::numeric_limits<float>::max();
    Ref<const BattleCardView> fallen;  // if it has died, it lies until its card leaves
    void Update() override {
        secondsLeft -= engine::World::Get().clock().deltaTime;
        // The time may run out while the card is dead. The pose then waits for the card to leave,
        // so a beaten figure doesn't get up again.
        if (secondsLeft < 0 && !(fallen && fallen->Card().IsDead())) gameObject().Destroy();
    }
    // The one place that undoes a pose, whether its time is over, EndPose ends it or the card goes
    // away. The list is emptied before its objects are switched on, so none of them is restored
    // twice.
    void OnDisable() override {
        if (figure) figure->SetEnabled(true);
        for (auto& object : std::exchange(hidden, {}))
            if (object) object->SetActive(true);
        gameObject().Destroy();  // otherwise a card that left the stage would still have it when it is played again
    }
    // Pass only objects that are active, because OnDisable switches every one of them on.
    void Hide(GameObject& object) { object.SetActive(false), hidden.emplace_back(object); }
};
void EndPose(Picture& figure) {
    if (auto* const pose = figure.gameObject().GetComponentInChildren<Pose>()) pose->gameObject().SetActive(false);
}
// Returns null if the card has no such picture.
Pose* TakePose(const BattleCardView& view, Picture& figure, std::string_view name, float sharpness) {
    auto const* const standing = view.FigureInPlay();
    auto* const texture = ActingPicture(view, name);
    if (!standing || !texture) return nullptr;
    // Must come before the figure is switched off below, since the end of the old pose switches it
    // on. It comes after the check, so a card without the picture keeps the pose it has.
    EndPose(figure);
    auto& shown = AddPicture(figure.gameObject(), "Pose", *texture, figure.depth);
    shown.shader = figure.shader;
    // The pose inherits the figure's scale, so only the ratio of the two sharpnesses is left to
    // correct. A standing picture with 2 and a fall with 0.8 give 2.5.
    shown.gameObject().SetLocalScale(Vec3(standing->Sharpness() / sharpness));  // both pictures have the same middle
    auto& pose = shown.gameObject().AddComponent<Pose>();
    pose.figure = figure;
    figure.SetEnabled(false);
    return &pose;
}
Pose* ShowFall(const BattleCardView& view, Picture& figure) { return TakePose(view, figure, "hurt", sharpnessOfFall); }
Picture& PictureOf(const engine::Component& shown) { return *shown.gameObject().GetComponent<Picture>(); }
}  // namespace

Picture& FreeFigure::Shown() const {
    auto const* const pose = gameObject().GetComponentInChildren<Pose>();
    return pose ? PictureOf(*pose) : PictureOf(*this);
}
Vec3 FreeFigure::InParent(Vec2 placeInShown) const {
    Vec3 const place(placeInShown, 0);
    auto const& shown = Shown().gameObject();
    // A pose is a child of the figure and adds its own scale. For a figure at 100 with a scale of
    // 0.5 and a pose with 2, the place 40 ends at 140. Turns are not taken into account, so the
    // figure has to be upright.
    bool const isPose = &shown != &gameObject();
    return gameObject().LocalPosition() + gameObject().LocalScale() * (isPose ? shown.LocalScale() * place : place);
}
Vec3 FreeFigure::Middle() const { return InParent(MiddleOf(*Shown().mainTexture)); }
// Figures look to the right in their pictures.
static Picture::Dent BentForward(const Texture& figure, float part) {
    // For a solid part of 200 by 400 and a bend of 0.1, the dent lies 100 to the right of the
    // middle and 100 above it, pushes by 40 and reaches 240. A negative bend takes hold of the
    // left edge and pushes to the left.
    static constexpr float reach = 0.6f, chest = 0.25f;  // of its height; above its middle
    Vec2 const size = SizeOf(figure), edge = size * Vec2(part > 0 ? 0.5f : -0.5f, chest);
    return {.at = MiddleOf(figure) + edge, .push = {part * size.y, 0}, .reach = reach * size.y};
}
void FreeFigure::Bend(float forward) { Shown().dent = BentForward(*Shown().mainTexture, forward); }
// Tells where the front would be with this bend, so it can be asked before Bend is called.
Vec3 FreeFigure::Tip(float bent) const {
    static constexpr float blunt = 0.04f;  // a front of several parts, such as two paws, touches with its middle
    auto const& figure = *Shown().mainTexture;
    float front = 0, low = 1, high = 0;
    for (auto const& part : figure.slices) front = std::max(front, part.x + part.width);
    // Takes all slices that end close to the foremost one. With ends at 0.9, 0.88 and 0.7, the
    // first two count; if they span the heights 0.3 to 0.7 together, the tip is at 0.5.
    for (auto const& part : figure.slices)
        if (part.x + part.width > front - blunt)
            low = std::min(low, part.y), high = std::max(high, part.y + part.height);
    Vec2 const tip = (Vec2(front, (low + high) / 2) - 0.5f) * Vec2(figure.width, figure.height);
    return InParent(BentForward(figure, bent).Moved(tip));
}
// The size of a figure in a pose, in the card's units.
static Vec2 ExtentOf(const BattleCardView& view, std::string_view pose, float sharpness) {
    auto const* const standing = view.FigureInPlay();
    auto const* const texture = ActingPicture(view, pose);
    if (!standing || !standing->Figure().mainTexture) return Vec2(0);
    // Units of the card for one pixel of the standing picture. If 600 pixels are 300 units high,
    // this is 0.5. A pose of 500 pixels with half the standing sharpness then is 500 units high.
    // Without a picture for the pose, the standing figure's size has to do.
    float const scale = standing->Extent().y / SizeOf(*standing->Figure().mainTexture).y;
    return texture ? SizeOf(*texture) * standing->Sharpness() / sharpness * scale : standing->Extent();
}
Vec2 ExtentOfBlow(const BattleCardView& view) { return ExtentOf(view, "strike", sharpnessOfBlow); }
// No time is set here, so the blow is held until Stand or the next pose.
void FreeFigure::Strike(const BattleCardView& view) { TakePose(view, PictureOf(*this), "strike", sharpnessOfBlow); }
void FreeFigure::Fall(const BattleCardView& view) { ShowFall(view, PictureOf(*this)); }
void FreeFigure::Stand() { EndPose(PictureOf(*this)); }
// A falling figure is larger than it was before. It becomes smaller if its head would leave the screen. Its feet stay.
static void KeepHeadOnScreen(const BattleCardView& view, Picture& figure, StandingFigure* swollen) {
    static constexpr float margin = 100, smallest = 0.6f;  // margin: in units of the interface
    auto const& battle = view.Battle();
    auto const& texture = *figure.mainTexture;
    auto& object = figure.gameObject();
    float const feet = (texture.solid.y - 0.5f) * float(texture.height),
                head = feet + texture.solid.height * float(texture.height);
    CameraAtRest const rest(battle._battleCamera.get());
    auto const heightOf = [&](float y) {
        return battle.Scene.BattleCamera->WorldToScreenPoint(object.TransformPoint({0, y, 0})).y;
    };
    // Room is what lies between the feet and the margin below the upper edge of the screen, in its
    // pixels. A standing figure still swells, so its wanted height is that of the swollen figure.
    float const room = engine::ScreenSize().y - margin * PixelsOfUnit() - heightOf(feet),
                wanted = (swollen ? swollen->Swelling().y : 1) * (heightOf(head) - heightOf(feet));
    if (room >= wanted) return;
    // With room for 450 of 600 pixels, the figure shrinks to 0.75. It never goes below 0.6, even
    // if the head then still leaves the screen.
    float const scale = object.LocalScale().y, part = std::max(room / wanted, smallest);
    if (swollen) return swollen->SwellLess(part);  // afterwards, it has its usual size
    // Shrinking happens around the middle and would lift the feet. With feet at -400, a scale of 1
    // and a part of 0.75, the picture moves down by 100: -100 and -300 put the feet at -400 again.
    object.SetLocalPosition(object.LocalPosition() + Vec3(0, feet * scale * (1 - part), 0));
    object.SetLocalScale(Vec3(scale * part));
}
// A falling figure may reach further down than a standing one, where it would cover its numbers.
static void LiftAboveNumbers(const Picture& figure, engine::GameObject& pose, const Texture& fall) {
    static constexpr float clear = 40;  // of the texture's pixels
    auto const feetOf = [](const Texture& texture) { return (texture.solid.y - 0.5f) * float(texture.height); };
    // Both feet are measured in the standing picture's pixels, hence the pose's scale. Feet at
    // -500 and a fall with -250 at a scale of 2.5 differ by 125, so the pose rises by 165. A fall
    // that ends higher rises by 40 only.
    float const lower = feetOf(*figure.mainTexture) - feetOf(fall) * pose.LocalScale().y;
    pose.SetLocalPosition({0, std::max(lower, 0.0f) + clear, 0});
}
// Returns null if the card has no figure.
static Picture* ShownFigure(const BattleCardView& view) {
    auto const* const standing = view.FigureInPlay();
    if (!standing) return nullptr;
    auto const* const free = view.GameObject->GetComponentInChildren<FreeFigure>();
    return free ? &PictureOf(*free) : &standing->Figure();
}
Vec2 SwellingOfHit(const BattleCardView& view, bool isInFight) {
    if (!isInFight) return {1.3f, 1.2f};
    static constexpr float large = 680, least = 1.4f, most = 3, wider = 1.04f;  // large: in the card's units
    Vec2 const size = ExtentOf(view, "hurt", sharpnessOfFall);
    // Large figures swell less than small ones. A size of 340 by 200 gives 2, and one of 600 would
    // give 1.13 and is raised to 1.4. The 1.0 avoids a division by zero for cards without a
    // figure.
    float const swelling = std::clamp(large / std::max({size.x, size.y, 1.0f}), least, most);
    return {wider * swelling, swelling};
}
static std::vector<Ref<GameObject>> NumbersInSight(const BattleCardView& view) {
    auto const& parts = view.CardTemplate();
    std::vector<Ref<GameObject>> numbers;
    // Stands that are off already must not get into the list, because a pose that hides them would
    // switch them on at its end.
    for (auto const& stand : {parts.StandField, parts.StandEvolve, parts.OnStands})
        if (stand && stand->ActiveSelf()) numbers.emplace_back(stand);
    return numbers;
}
void KnockOver(const BattleCardView& view, bool isBeaten) {
    auto* const figure = ShownFigure(view);
    auto* const pose = figure ? ShowFall(view, *figure) : nullptr;
    if (!pose) return;
    pose->secondsLeft = 0.9f;
    pose->fallen = view;
    // False for a figure that is off its card. Such a figure has no numbers below it to keep clear
    // of, and shrinks itself instead of swelling less.
    bool const isOnStand = figure == &view.FigureInPlay()->Figure();
    if (isOnStand && isBeaten)
        for (auto const& numbers : NumbersInSight(view)) pose->Hide(*numbers);
    // Done before the head is checked, because lifting the pose brings its head closer to the edge
    // of the screen.
    if (isOnStand) LiftAboveNumbers(*figure, pose->gameObject(), *PictureOf(*pose).mainTexture);
    KeepHeadOnScreen(view, PictureOf(*pose), isOnStand ? view.FigureInPlay() : nullptr);
    if (!isOnStand) return;
    // Comes last, when the pose has its final place. If the figure is beaten, its numbers have
    // been switched off above, so the list passed on is empty.
    if (auto const weapon = WeaponAt(view))
        BendAround(PictureOf(*pose), weapon->place, SideOfRival(view) < 0, NumbersInSight(view));
}
std::optional<Corners> FigureBetween(const BattleCardView& view, Vec2 heights) {
    auto* const figure = ShownFigure(view);
    if (!figure || !figure->mainTexture) return {};
    // The pose is what the player sees, so it is measured instead of the figure, whose picture is
    // off meanwhile. The result is in the units of the table.
    auto const* const pose = figure->gameObject().GetComponentInChildren<Pose>();
    return SolidBetween(pose ? PictureOf(*pose) : *figure, nullptr, heights);
}
}  // namespace battle
