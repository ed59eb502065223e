// The steps of the opening screen. Each starts movements without waiting for them. The waits between the steps set the
// timing.
#include <cmath>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opening/battle_start_control.h"
#include "engine/core/random.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/system_text.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/motion_utils.h"
#include "game/formats/class_info.h"
#include "game/formats/my_rotation_parts.h"
#include "game/game_assets.h"
#include "game/player/side_leader.h"

namespace battle {
using engine::Ease, engine::Vec3;
using quivel::SeType;
namespace tween = engine::tween;

namespace {
std::string OpeningText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }
void FadeTo(engine::Component& part, float alpha, float time, float delay = 0, Ease ease = Ease::Linear) {
    tween::AlphaTo(part.gameObject(), {.to = alpha, .time = time, .delay = delay, .ease = ease});
}
// The target is local to the parent, like the positions in DefaultPosDict, so these can be passed
// without conversion.
void SlideTo(engine::Component& part, Vec3 to, float time, Ease ease, float delay = 0) {
    tween::MoveTo(part.gameObject(), {.vector = to, .time = time, .delay = delay, .ease = ease, .isLocal = true});
}
void Grow(engine::Component& part, Vec3 to, float time, Ease ease) {
    tween::ScaleTo(part.gameObject(), {.vector = to, .time = time, .ease = ease});
}
// At 1% of its width a card can hardly be seen, so its picture and text are exchanged at this
// scale.
constexpr Vec3 EDGE{0.01f, 1.2f, 1};  // scale of a card that is turning over
}  // namespace

// Brings all parts to the state from which the other steps start. It needs the positions recorded
// by SetUp: looking up a part that isn't in DefaultPosDict would add an entry instead of failing.
// The leaders' textures must have been loaded before, which the opening does in LoadPictures.
void BattleStartControl::Reset() {
    for (bool isPlayer : {true, false}) {
        auto& side = Of(isPlayer);
        auto const leader = battle_->Leader(isPlayer);
        side.Char->mainTexture = quivel::GameAssets::Load<engine::Texture>(
            GetAssetTypePath(std::to_string(leader.SkinId()), quivel::AssetLoadPathType::ClassCharaBase, true));
        side.ClassInfo->InitByCharaPrm(leader.Chara(), {}, battle_->SetUp().Side(isPlayer).ChaosId);
        if (leader.HasSecondClass()) side.ClassInfo->SetSubClass(battle_->SetUp().Side(isPlayer).SubClassId);
        // A second class takes precedence: the rotation info then gets null, even if the leader
        // has one.
        side.MyRotationInfo->SetMyRotationInfo(leader.HasSecondClass() ? nullptr : leader.MyRotation().get());
        for (engine::Widget* part : std::initializer_list<engine::Widget*>{
                 side.Char.Get(), side.ClassName.Get(), side.CharaName.Get(), side.UserPanel.Get()}) {
            part->gameObject().SetLocalPosition(DefaultPosDict[part]);
            part->alpha = 0;
        }
        // The cards wait 1000 units below their places. One that rests at y = -100 starts at
        // -1100, and Rise brings it up.
        side.Card->gameObject().SetLocalPosition(DefaultPosDict[side.Card.Get()] - Vec3(0, 1000, 0));
    }
    for (auto* part : {&BgBlack, &VsArcane, &VsLine, &VsTitle}) (*part)->alpha = 0;
    TurnLabel->alpha = 0;
    // This order isn't the result. At first the player's card reads "first" in each battle; Reveal
    // writes the real order after the shuffle.
    SetCards(CardFrontSpriteName, true);
    // The panel, transparent since SetUp, becomes visible last, when the parts have their starting
    // values.
    MainPanel->alpha = 1;
}
// One card says who goes first, the other who goes second.
void BattleStartControl::SetCards(std::string_view spriteName, bool isPlayerFirst) {
    bool const isBack = spriteName == CardBackSpriteName;
    for (bool isPlayer : {true, false}) {
        Of(isPlayer).Card->spriteName = spriteName;
        // The comparison covers both orders. If the opponent begins, isPlayerFirst is false: the
        // player's card gets "Battle_0431" and the opponent's "Battle_0430". The back has no text,
        // or it would give the order away during the shuffle.
        Of(isPlayer).CardLabel->text =
            isBack ? "" : OpeningText(isPlayer == isPlayerFirst ? "Battle_0430" : "Battle_0431");
    }
}

void BattleStartControl::Enter() {
    constexpr float fade = 0.3f, way = 0.5f;
    FadeTo(*BgBlack, 0.5f, fade);
    PlayCardSe(SeType::BATTLE_START_VS);
    ShownBattle::Effects().Start(quivel::EffectType::CMN_START_VS_1, Vec3(0));
    FadeTo(*VsLine, 1, fade);
    VsLine->gameObject().SetLocalScale({0.1f, 1, 1});
    Grow(*VsLine, Vec3(1), fade, Ease::OutQuad);
    FadeTo(*VsArcane, 1, fade);
    VsArcane->gameObject().SetLocalEuler(Vec3(0));
    VsArcane->gameObject().SetLocalScale(Vec3(0.1f));
    Grow(*VsArcane, Vec3(1), fade, Ease::InOutQuad);
    // A full turn relative to the angle set to 0 above, so the picture ends upright. It takes 2
    // seconds and goes on long after the fade.
    tween::RotateBy(VsArcane->gameObject(), {.vector = {0, 0, 360}, .time = 2, .ease = Ease::OutExpo});
    for (bool isPlayer : {true, false}) {  // the two sides enter from opposite directions
        auto& side = Of(isPlayer);
        float const from = isPlayer ? 1 : -1;
        auto const comeIn = [&](engine::Component& part, float distance, float delay) {
            Vec3 const rest = DefaultPosDict[&part];
            FadeTo(part, 1, fade, delay);
            // The part is moved aside at once, even if its slide is delayed. This isn't seen,
            // because Reset made it transparent and its fade has the same delay.
            part.gameObject().SetLocalPosition(rest + Vec3(distance, 0, 0));
            SlideTo(part, rest, way, Ease::OutExpo, delay);
        };
        // The player's leader comes from 500 units to the right and the opponent's from 500 to the
        // left. The user plates come from the other side, and the names follow 0.1 seconds later
        // over a shorter way.
        comeIn(*side.Char, 500 * from, 0);
        for (auto* label : {&side.ClassName, &side.CharaName}) comeIn(**label, 200 * from, 0.1f);
        comeIn(*side.UserPanel, -500 * from, 0);
    }
    // The value 0 gives the opponent's picture the full texture rectangle. With other values the
    // rectangle it already has is kept.
    if (battle_->Leader(false).BattleSkinReverse() == 0) E.Char->uvRect = {0, 0, 1, 1};
}
// Clears the middle for the cards. The leaders' pictures and the line stay: Reveal removes the
// line, FadeOut the pictures.
void BattleStartControl::Leave() {
    constexpr float fade = 0.3f;
    constexpr auto ease = Ease::InExpo;
    FadeTo(*BgBlack, 0.9f, fade, 0, ease);
    FadeTo(*VsTitle, 0, fade, 0, ease);
    Grow(*VsTitle, Vec3(2), fade, ease);
    FadeTo(*VsArcane, 0, fade, 0, ease);
    Grow(*VsArcane, Vec3(5), fade, ease);
    for (bool isPlayer : {true, false}) {
        auto& side = Of(isPlayer);
        float const way = isPlayer ? -200 : 200;
        auto const goOut = [&](engine::Component& part, float distance, float time) {
            FadeTo(part, 0, fade, 0, ease);
            // Only x changes; y and z keep their current values. A player's label resting at x =
            // 300 goes to 100, while a plate resting there goes to 500.
            SlideTo(part, {DefaultPosDict[&part].x + distance, engine::Keep, engine::Keep}, time, ease);
        };
        for (auto* label : {&side.ClassName, &side.CharaName}) goOut(**label, way, 0.5f);
        goOut(*side.UserPanel, -way, fade);
    }
}
void BattleStartControl::Rise() {
    PlayCardSe(SeType::DRAW);
    SlideTo(*P.Card, DefaultPosDict[P.Card.Get()], 0.4f, Ease::OutExpo);
    // With its delay the opponent's card arrives after 0.45 seconds, within the 0.5 seconds that
    // CreateStartVfx waits next.
    SlideTo(*E.Card, DefaultPosDict[E.Card.Get()], 0.4f, Ease::OutExpo, 0.05f);
}
// Moves both cards in opposite directions and back to the middle. Doesn't use the battle's random generator.
void BattleStartControl::Shuffle(float middleAngle, float firstLength, float secondLength, float time) {
    PlayCardSe(SeType::SYS_CARD_MOVE_SINGLE_2);
    // The direction varies by up to 15 degrees either way, so the shuffle looks a little different
    // each time.
    float const angle = glm::radians(engine::RandomRange(middleAngle - 15, middleAngle + 15));
    // With an angle of 0 and lengths of 400 and 100, the player's card gets the inner path points
    // (400, 0) and (-100, 0), and the opponent's (-400, 0) and (100, 0). Both paths start and end
    // at 0, so the next round can begin there.
    Vec3 const way{std::cos(angle), std::sin(angle), 0}, first = way * firstLength, second = -way * secondLength;
    for (bool isPlayer : {true, false}) {
        float const side = isPlayer ? 1 : -1;
        tween::MoveTo(Of(isPlayer).Card->gameObject(),
                      {.time = time,
                       .ease = Ease::Linear,
                       .isLocal = true,
                       .path = quivel::MotionUtils::GetBezierCubic(Vec3(0), first * side, second * side, Vec3(0), 20)});
    }
}
void BattleStartControl::BringToFront(bool isPlayer) {
    for (bool side : {true, false}) {
        // The gap of 2 leaves room for the labels. The front card has 22 and its label 23; the
        // other card has 20 and its label 21, which is still behind the front card.
        Of(side).Card->depth = side == isPlayer ? 22 : 20;
        Of(side).CardLabel->depth = Of(side).Card->depth + 1;
    }
}
// Expects both cards to be at the scale EDGE. The pictures and labels are exchanged first, and
// then the cards grow back to full width, which looks like turning over.
void BattleStartControl::Reveal() {
    ShownBattle::Effects().Start(quivel::EffectType::CMN_START_CARD_1, P.Card->gameObject().Position());
    PlayCardSe(SeType::DRAW_CARD_OPEN);
    bool const isFirst = battle_->GetBattle().IsFirst;
    SetCards(CardFrontSpriteName, isFirst);
    auto const& battle = battle_->GetBattle();
    TurnLabel->text = battle.IsWatchBattle && !battle.IsReplayBattle
                          ? ""  // spectators must not read "you"
                          : OpeningText(isFirst ? "Battle_0432" : "Battle_0433");
    FadeTo(*TurnLabel, 1, 0.3f);
    FadeTo(*VsLine, 0, 0.2f);  // it would cross the text
    Vec3 const rest = DefaultPosDict[TurnLabel.Get()];
    TurnLabel->gameObject().SetLocalPosition(rest + Vec3(50, 0, 0));
    SlideTo(*TurnLabel, rest, 0.5f, Ease::OutExpo);
    tween::ColorTo(E.Card->gameObject(), {.color = {0.5f, 0.5f, 0.5f}, .time = 0.1f});
    for (auto* side : {&P, &E}) Grow(*side->Card, Vec3(1), 0.1f, Ease::OutQuad);
}
// Fades what Leave left visible, plus the cards and the text. The fade takes as long as the wait
// that follows it in CreateStartVfx, after which the object is switched off.
void BattleStartControl::FadeOut() {
    for (engine::Component* part : std::initializer_list<engine::Component*>{
             BgBlack.Get(), P.Card.Get(), E.Card.Get(), P.Char.Get(), E.Char.Get(), VsLine.Get(), TurnLabel.Get()})
        FadeTo(*part, 0, 0.1f);
}

// Wraps an action as a step of the effect. The reference is tested when the step runs, not when it
// is created, so a step does nothing if the reference has become empty. Actions get the screen as
// a parameter for this reason and shouldn't capture `this`.
template <class Action>
static Vfx StartStep(BattleStartControl& control, Action action) {
    return InstantVfx::Create([self = engine::Ref(control), action] {
        if (self) action(*self);
    });
}
Vfx BattleStartControl::ShuffleThreeTimes() {
    struct Round {
        float angle, first, second, time, half;
    };
    // In each round `half` is half of `time`, so the front card changes in the middle of the
    // movement, when the cards are apart. The rounds get faster: 0.2, 0.16 and 0.12 seconds, 0.48
    // in all.
    Sequence all;
    bool isPlayerOnTop = true;
    for (auto const& round :
         {Round{0, 400, 100, 0.2f, 0.1f}, {180, 320, 80, 0.16f, 0.08f}, {0, 320, 80, 0.12f, 0.06f}}) {
        all.Add(StartStep(
            *this, [round](BattleStartControl& s) { s.Shuffle(round.angle, round.first, round.second, round.time); }));
        all.Add(WaitVfx::Create(round.half));
        // The flag is captured by value, because the loop flips it while the effect is still being
        // built. The player's card is in front after the first and third rounds, the opponent's
        // after the second.
        all.Add(StartStep(*this, [isPlayerOnTop](BattleStartControl& s) { s.BringToFront(isPlayerOnTop); }));
        isPlayerOnTop = !isPlayerOnTop;
        all.Add(WaitVfx::Create(round.half));
    }
    return all;
}
Vfx BattleStartControl::CreateStartVfx(float waitTime) {
    if (BattleManagerBase::IsRecovering()) {
        gameObject().SetActive(false);
        return {};
    }
    gameObject().SetActive(true);  // all its parts are still transparent
    Sequence all;
    auto const step = [&](auto action) { all.Add(StartStep(*this, action)); };
    auto const wait = [&](float seconds) { all.Add(WaitVfx::Create(seconds)); };
    using Self = BattleStartControl;
    // The sound is played once for both cards, not once per card.
    auto const bothCards = [&](SeType sound, auto move) {
        step([sound, move](Self& s) {
            PlayCardSe(sound);
            for (bool isPlayer : {true, false}) move(*s.Of(isPlayer).Card, isPlayer);
        });
    };

    step([](Self& s) { s.Reset(); });
    step([](Self& s) {
        FadeTo(*s.VsTitle, 1, 0.3f);
        s.VsTitle->gameObject().SetLocalScale(Vec3(10));
        Grow(*s.VsTitle, Vec3(1), 0.3f, Ease::InCubic);
    });
    wait(0.3f);
    step([](Self& s) { s.Enter(); });
    wait(waitTime);
    step([](Self& s) { s.Leave(); });
    // There is no wait after Leave, so the cards rise while the names and plates are still going
    // out.
    step([](Self& s) { s.Rise(); });
    wait(0.5f);
    bothCards(SeType::SYS_CARD_MOVE_SINGLE_1, [](engine::Component& card, bool isPlayer) {
        SlideTo(card, Vec3(0), 0.3f, Ease::InOutCubic, isPlayer ? 0 : 0.05f);
        Grow(card, EDGE, 0.1f, Ease::InQuad);
    });
    // As long as the shrinking to EDGE, so that the pictures change when the cards are thinnest.
    wait(0.1f);
    step([](Self& s) {
        s.SetCards(CardBackSpriteName, true);
        for (auto* side : {&s.P, &s.E}) Grow(*side->Card, Vec3(1), 0.1f, Ease::OutQuad);
    });
    // Puts the opponent's card in front, so that the first round of the shuffle visibly changes
    // the order.
    step([](Self& s) { s.BringToFront(false); });
    wait(0.2f);
    all.Add(ShuffleThreeTimes());
    bothCards(SeType::SYS_CARD_MOVE_SINGLE_1, [](engine::Component& card, bool isPlayer) {
        SlideTo(card, isPlayer ? Vec3(240, -160, 0) : Vec3(-240, 160, 0), 0.3f, Ease::OutExpo);
    });
    wait(0.3f);
    bothCards(SeType::SYS_CARD_MOVE_SINGLE_3,
              [](engine::Component& card, bool) { Grow(card, EDGE, 0.1f, Ease::InQuad); });
    wait(0.1f);
    step([](Self& s) { s.Reveal(); });
    wait(1.5f);
    step([](Self& s) { s.FadeOut(); });
    wait(0.1f);
    step([](Self& s) { s.gameObject().SetActive(false); });
    return all;
}
}  // namespace battle
