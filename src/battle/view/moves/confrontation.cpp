// How the followers of a side stand: the strongest is the largest, those who can attack storm at the other side, which
// shrinks back, and those who can act are bright.
#include <algorithm>
#include <cmath>

#include "battle/model/card/battle_card_base.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/moves/in_play_view.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/edge_of_screen.h"
#include "engine/render/camera.h"
#include "framework/data/numbers.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::GameObject, engine::Rect, engine::Vec2, engine::Vec3;
using Views = InPlayViewBase::Views;

// ---- who is strong, and who can attack. The numbers and glows on the screen decide, because the rules are ahead of them
static int Strength(const BattleCardView& view) {
    if (!view.GameObject || !view.Card().IsUnit()) return 0;
    auto const& parts = view.CardTemplate();
    auto const number = [](const engine::Label& label) { return quivel::ParseInt(label.text).value_or(0); };
    return std::max(number(*parts.AtkLabelTemp) + number(*parts.LifeLabelTemp), 1);
}
static const GameObject* GlowOf(const BattleCardView& view) {
    auto const* const glow = view.GameObject ? view.InPlayFrameEffect().GetInPlayFrameEffect() : nullptr;
    return glow && glow->ActiveInHierarchy() ? glow : nullptr;
}
static bool CanAttack(const BattleCardView* view) {
    return GlowOf(*view) && view->Card().IsUnit() && view->Card().IsSelfTurn();
}
// While the player chooses among cards in play, the others stand in the shade.
static bool IsInShade(const BattleCardView& view) {
    auto const& player = view.Battle().PlayerView();
    auto const& offered = player.SelectCardList;
    if (!player.IsSelecting || offered.Empty() || offered.Has(view.Card())) return false;
    auto const* const first = view.Battle().FindCardView(offered[0]);
    return first && GlowOf(*first);
}

// The strongest of a side stands out. Among equals it is the most expensive card, then the first.
struct Star {
    const BattleCardView* view = nullptr;  // none if the row has no followers
    int strength = 0, rival = 0;           // rival: the strength of the strongest other follower
    float size = 1;
};
static Star StarOf(const Views& views) {
    Star star;
    auto const cost = [](const BattleCardView& view) { return view.Card().BaseParameter->Cost; };
    for (auto const* view : views) {
        int const strength = Strength(*view);
        if (strength > star.strength || (strength && strength == star.strength && cost(*view) > cost(*star.view)))
            star = {view, strength, star.strength};
        else
            star.rival = std::max(star.rival, strength);
    }
    return star;
}

// ---- sizes: 1 is as tall as a row usually allows
// The strongest on the stage is the larger of the two stars.
static float TallestFor(const Star& star) {
    static constexpr float equal = 1.08f, least = 0.95f, most = 1.3f, byLead = 0.8f;
    return std::clamp(equal + byLead * float(star.strength - star.rival) / float(star.strength), least, most);
}
// A follower's size, relative to the star.
static float RelativeSize(const Star& star, const BattleCardView& view) {
    static constexpr float weakest = 0.66f, byStrength = 0.16f;
    if (&view == star.view || !star.view) return 1;
    return weakest + byStrength * float(Strength(view)) / float(star.strength);
}
static float SizeOf(const Star& star, const BattleCardView& view, bool isPlayer) {
    static constexpr float least = 0.78f, most = 0.96f, leastAtBack = 0.8f, mostAtBack = 0.94f;
    if (&view == star.view) return star.size;
    float const size = star.size * RelativeSize(star, view);
    return isPlayer ? std::clamp(size, least, most) : std::clamp(size, leastAtBack, mostAtBack);
}
// Feet stay beside the neighbours' numbers.
static float RoomForFoot(std::size_t count, const BattleCardView& view) {
    static constexpr float outerEdgeOfNumber = 85;
    float const between =
        InPlayCardControl::DistanceOfNeighbours(int(std::min(count, std::size_t(InPlayCardControl::cMax))));
    return 2 * (between / view.SizeInForm() - outerEdgeOfNumber);
}
// Two neighbours share the space between them. The star gets more of it.
static float RoomFor(std::size_t index, const Views& views, const Star& star) {
    std::size_t const count = std::min(views.size(), std::size_t(InPlayCardControl::cMax));
    static constexpr float overlap = 1.06f;
    float const own = RelativeSize(star, *views[index]);
    float part = 0.6f;  // for a card that is alone in its row
    for (std::size_t const other : {index - 1, index + 1})
        if (other < count) part = std::min(part, own / (own + RelativeSize(star, *views[other])));
    return 2 * overlap * part * InPlayCardControl::DistanceOfNeighbours(int(count));
}

// ---- heads may reach between the numbers of the row behind it
static Rect OnScreen(const engine::Camera& camera, const GameObject& object, const Rect& part) {
    Vec2 const from(camera.WorldToScreenPoint(object.TransformPoint({part.x, part.y, 0}))),
        to(camera.WorldToScreenPoint(object.TransformPoint({part.x + part.width, part.y + part.height, 0})));
    return {from.x, from.y, to.x - from.x, to.y - from.y};
}
static bool Overlap(const Rect& a, const Rect& b) {
    return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}
static std::vector<Rect> NumbersOf(const Views& views, const engine::Camera& camera) {
    static constexpr Rect disc{-28, -28, 56, 56};
    std::vector<Rect> found;
    for (auto const* view : views) {
        if (!view->GameObject) continue;
        auto const& parts = view->CardTemplate();
        for (engine::Component* part : std::initializer_list<engine::Component*>{
                 parts.AtkLabelTemp.Get(), parts.LifeLabelTemp.Get(), parts.SkillIconTemp.Get()})
            if (part && part->gameObject().ActiveInHierarchy())
                found.push_back(OnScreen(camera, part->gameObject(), disc));
    }
    return found;
}
// The opponent's life and evolution points, at the right edge of the screen.
static Rect NumbersOfLeader() {
    static constexpr float width = 240, height = 67, below = 282;  // in units of the interface; below: the upper edge
    float const unit = PixelsOfUnit();
    return {engine::ScreenSize().x - width * unit, engine::ScreenSize().y - below * unit, width * unit, height * unit};
}
// Finds the largest size at which a figure covers none of these numbers. Its head may lean past one of them if the figure
// stands further to the left.
struct Fit {
    float size, aside = 0;  // aside: from the middle of its stand, in the card's units
};
static Fit FitBefore(const std::vector<Rect>& numbers, const BattleCardView& view, float tallest, float lean) {
    static constexpr float step = 0.03f, least = 0.7f, rocks = 4, hops = 6;
    auto const* const camera = view.Battle().Scene.BattleCamera.Get();
    auto const* const figure = view.GameObject ? view.FigureInPlay() : nullptr;
    auto const* const ground = figure ? figure->gameObject().Parent() : nullptr;
    if (!camera || !ground || numbers.empty()) return {tallest};
    for (float size = tallest; size > least; size -= step)
        for (float const aside : {0.0f, -15.0f, -30.0f}) {
            auto const coversNumber = [&](const Rect& head) {
                Rect const moving{head.x + aside - rocks, head.y, head.width + 2 * rocks, head.height + hops};
                Rect const onScreen = OnScreen(*camera, *ground, moving);
                return std::ranges::any_of(numbers, [&](const Rect& number) { return Overlap(onScreen, number); });
            };
            if (std::ranges::none_of(figure->HeadAt(size, lean), coversNumber)) return {size, aside};
        }
    return {least};
}

static void ShadeArch(const BattleCardView& view) {
    static constexpr engine::Color white{1, 1, 1, 1}, shade{0.42f, 0.38f, 0.55f, 1};  // as figures have it
    if (!view.GameObject || !view.CardTemplate().Arch) return;
    view.CardTemplate().Arch->color = IsInShade(view) ? shade : white;
}
void InPlayViewBase::Confront(const InPlayViewBase& enemies) {
    using enum StandingFigure::Mood;
    static constexpr float atBack = 0.97f, tallestAtBack = 1.02f;  // some air below the upper edge of the screen
    static constexpr float secondLine = 7;                         // every other follower stands further back
    auto const others = std::ranges::any_of(enemies.battleCardViewList, CanAttack) ? Afraid : Calm;
    auto const moodOf = [others](const BattleCardView& view) { return CanAttack(&view) ? Eager : others; };
    auto star = StarOf(battleCardViewList);
    star.rival = std::max(star.rival, StarOf(enemies.battleCardViewList).strength);
    auto const* const camera = star.view ? star.view->Battle().Scene.BattleCamera.Get() : nullptr;
    // Nothing that must be read is behind the opponent's followers.
    auto numbers = isPlayer_ && camera ? NumbersOf(enemies.battleCardViewList, *camera) : std::vector<Rect>();
    if (isPlayer_) numbers.push_back(NumbersOfLeader());
    auto const fit = [&](const BattleCardView& view, float tallest) {
        return FitBefore(numbers, view, tallest, StandingFigure::LeanIn(moodOf(view)));
    };
    if (star.view)
        star.size =
            isPlayer_ ? fit(*star.view, TallestFor(star)).size : std::min(atBack * TallestFor(star), tallestAtBack);
    for (std::size_t i = 0; i < battleCardViewList.size(); ++i) {
        auto const& view = *battleCardViewList[i];
        ShadeArch(view);
        auto* const figure = view.GameObject ? view.FigureInPlay() : nullptr;
        if (!figure) continue;
        bool const isStar = &view == star.view;
        auto const [size, aside] = fit(view, SizeOf(star, view, isPlayer_));
        StandingFigure::Role role{.mood = moodOf(view),
                                  .looksRight = isPlayer_,
                                  .isStar = isStar,
                                  .isInShade = IsInShade(view),
                                  .place = {aside, i % 2 && !isStar ? secondLine : 0},
                                  .size = size,
                                  .room = RoomFor(i, battleCardViewList, star) / view.SizeInForm(),
                                  .footRoom = RoomForFoot(battleCardViewList.size(), view)};
        if (auto const* const glow = GlowOf(view))
            if (auto const* const light = glow->GetComponentInChildren<engine::Sprite>()) role.glow = light->color;
        figure->Play(role);
    }
}
}  // namespace battle
