// Marks and effects on cards and leaders during a battle.
#include "battle/moves/card_movements.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/combat/leaving_effects.h"
#include "battle/view/marks/card_marks.h"
#include "engine/render/particles.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/ui/small_widgets.h"
#include "touched_battle.h"

namespace quivel {
// Each step goes on in the same battle, because starting one takes longest.
static void WardIsShown(TouchedBattle& game, BattleCardBase& card) {
    auto& battle = game.Battle();
    auto& effects = GameMgr::GetIns()->GetEffectMgr();
    auto& follower = battle.CardView(card);
    // Asks the effect manager anew at each call, with the pair of effect type and this card's wrap
    // object. So the same lambda can be used before, during and after the ward.
    auto const isWorn = [&] {
        return bool(effects.CheckPlayBuff(EffectType::STT_LOOP_GUARD_1, &follower.CardWrapObject()));
    };
    // The follower must start without a ward. Otherwise the check after Give would pass without
    // proving that anything has changed.
    EXPECT_FALSE(isWorn());
    battle.PlayNow(Give(card, battle::Ability::Guard));
    EXPECT_TRUE(isWorn());
    battle.PlayNow(ForceDeprive(card, battle::Ability::Guard));
    EXPECT_FALSE(isWorn());
}
static void AProtectionChangesItsColor(TouchedBattle& game, const BattleCardBase& card) {
    auto& battle = game.Battle();
    auto& effects = GameMgr::GetIns()->GetEffectMgr();
    auto& follower = battle.CardView(card);
    using enum battle::ProtectionColorType;
    // Returns the running effect, or null when this card has none of this type. Two calls can be
    // compared as pointers to tell whether an effect went on or was replaced.
    auto const loop = [&] {
        return effects.CheckPlayBuff(EffectType::STT_LOOP_PROTECTION_1, &follower.CardWrapObject());
    };
    // Follows the pointer from loop() without a check, so it may only be called while the
    // protection runs.
    auto const colour = [&] {
        return loop()->gameObject().GetComponentInChildren<engine::ParticleSystem>()->startColor;
    };
    battle.PlayNow(battle::CardMarks::StartProtection(follower, DamageCut));
    auto* const first = loop();
    // Stops this step before colour() would follow a null pointer. An ASSERT in a helper leaves
    // only the helper, so the test goes on with its next step.
    ASSERT_TRUE(first);
    auto const before = colour();
    battle.PlayNow(battle::CardMarks::StartProtection(follower, MultiInvalid));
    EXPECT_EQ(loop(), first) << "the same effect continues in another color";
    EXPECT_FALSE(colour() == before);
    battle.PlayNow(battle::CardMarks::StopProtection(follower));
    EXPECT_FALSE(loop());
}
static void TheCauseOfDeathChoosesTheEffect(TouchedBattle& game, const BattleCardBase& card) {
    auto& follower = game.Battle().CardView(card);
    using Leaving = battle::LeavingEffects;
    // Takes flags by name. Those that a call leaves out keep their defaults, so each line below
    // shows just what differs from a plain death.
    auto const effect = [&](battle::DeathTypeInformation types) {
        return Leaving::GetDestroyEffectFileNames(types, follower).ObjectFileName;
    };
    EXPECT_EQ(effect({}), "cmn_card_destroy_1");
    EXPECT_EQ(effect({.DestroyedByKiller = true}), "cmn_card_destroy_2");
    // Two flags together have an effect of their own. Being destroyed by a killer alone gives
    // number 2, but with WhenDestroy it gives 4, so the flags can't be looked up one at a time.
    EXPECT_EQ(effect({.WhenDestroy = true, .DestroyedByKiller = true}), "cmn_card_destroy_4");
    EXPECT_EQ(effect({.WhenDestroy = true, .BanishDestroy = true}), "cmn_card_destroy_6");
}
static void MarksOfAClassAreShownWhileItsPanelIsHeld(TouchedBattle& game) {
    auto& battle = game.Battle();
    // ---- marks are shown only while the player holds the class's panel. A follower that leaves meanwhile loses its
    // mark, too, because it may return.
    auto& side = game.Side(true);
    auto& officer = game.Summon(true, 101211010);
    auto& held = game.Draw(100211020);  // its name has two lines
    game.Rest();
    // The clan given here decides which mark the cards show: ROYAL belongs to the child
    // RoyalIconParent, which is looked up below.
    auto const panel = battle::ClassInfomationUIBase::Make(battle, side, {}, int(ClanType::ROYAL));
    panel->LoadResources(*battle.Scene.BtlUIContainer);
    auto& button = panel->GetInfomationUI()->NeedComponent<QuivelUIButton>();
    // Calls the handler directly, without a touch. The panel counts as held until onRelease is
    // called, so all checks of visible marks belong between the two.
    button.onPress();
    // The pointer is kept and read again after the officer has gone to the cemetery. The view and
    // its mark must therefore outlive the card's stay in play.
    auto const* const sign = battle.CardView(officer).GetChild("RoyalIconParent");
    ASSERT_TRUE(sign && sign->ActiveSelf());
    auto const& view = battle.CardView(held);
    auto const& icon = *view.GetChild("RoyalIconParent")->GetComponentInChildren<engine::Sprite>();
    auto const& name = *view.CardTemplate().NormalNameLabelTemp;
    // Turns a height inside a widget into a height in the world. The icon and the name have
    // different parents, so their local coordinates can't be compared.
    auto const heightOf = [](const engine::Widget& part, float y) {
        return part.gameObject().TransformPoint({0, y, 0}).y;
    };
    // Compares the lower edge of the icon with the upper edge of the name, both measured from
    // their middles. An icon 41 high has its edge at -20.5, and a name printed 30 high at 15. The
    // conversion to float keeps the half that an integer division would lose.
    EXPECT_GT(heightOf(icon, float(icon.height) / -2), heightOf(name, name.PrintedSize().y / 2)) << "a name is covered";
    // The officer has to leave before the release, because this is the case in question: the
    // release must also reach a card that is no longer in play.
    battle.PlayNow(CardToCemetery(officer));
    button.onRelease();
    EXPECT_FALSE(sign->ActiveSelf());
}
static void ACountOf0ExplainsItself(TouchedBattle& game) {
    auto const panel = battle::ClassInfomationUIBase::Make(game.Battle(), game.Side(true), {}, int(ClanType::ELF));
    panel->LoadResources(*game.Battle().Scene.BtlUIContainer);
    panel->UpdateInfomation();
    auto& sign = *panel->GetInfomationUI();
    // With a count of 0 the label is dimmed. The message that a press opens hangs below the same
    // sign, but must be fully opaque all the same.
    EXPECT_LT(sign.Find("Label")->NeedComponent<engine::Label>().FinalAlpha(), 1);
    sign.NeedComponent<QuivelUIButton>().onPress();
    auto const* const message = sign.Find("ClassInfomationAlert(Clone)");
    ASSERT_TRUE(message);
    EXPECT_FLOAT_EQ(message->Find("Label")->NeedComponent<engine::Label>().FinalAlpha(), 1);
}
// The panel is stored in the caller's pointer and so outlives this function, as the battle goes on
// reporting to it.
static void AReconnectWaitsForNoMark(TouchedBattle& game, std::unique_ptr<battle::ClassInfomationUIBase>& counter) {
    auto& battle = game.Battle();
    auto& side = game.Side(true);
    // ---- a leader with low defense shows a mark, but not while a reconnect replays the battle: it would wait forever
    // for a file
    auto& leader = side.Class();
    counter = battle::ClassInfomationUIBase::Make(battle, side, {}, int(ClanType::VAMPIRE));
    counter->LoadResources(*battle.Scene.BtlUIContainer);
    counter->SetUpEvent();
    // Isn't set back, so whatever follows in this battle would be unseen, too. That is why this
    // step has to be the last one.
    battle.IsUnseen = true;
    // There is no check after this line. The step passes if playing the effects comes to an end at
    // all.
    PlayToEnd(Give(leader, battle::Ability::ForceBerserk));
}
using Panels = std::unique_ptr<battle::ClassInformationUIController>;
static void OnlyTwoSignsAreSmall(TouchedBattle& game, std::array<Panels, 2>& panels) {
    // The mixes of the chaos draft. The number of a Gravebell's cemetery has a place of its own.
    for (auto const& [mix, sign, size] :
         {std::tuple(1, "ClassInfomation_1(Clone)", 1.0f), {2, "ClassInfomation_4(Clone)", 0.8f}}) {
        // Has to be set before Make, which creates the signs that fit the mix. The second value
        // stays in the battle for the steps that follow.
        game.Battle().GetBattle().ChaosId = mix;
        // Each mix gets a parent of its own, so that Find can't meet a sign of the mix before.
        auto& parent = engine::GameObject::Create("panels", game.Battle().Scene.BtlUIContainer.Get());
        // Mix 1 goes to place 0 and mix 2 to place 1. The caller's array keeps both controllers
        // alive after this function.
        panels[std::size_t(mix - 1)] =
            battle::ClassInformationUIController::Make(game.Battle(), game.Side(true), parent);
        auto const* const made = parent.Find(sign);
        ASSERT_TRUE(made) << sign;
        EXPECT_FLOAT_EQ(made->LocalScale().x, size) << sign;
    }
}

TEST(BattleMarks, FollowTheStatesOfCards) {
    FullDevice const device;
    // declared first, because the battle reports changes to them until its own end
    std::unique_ptr<battle::ClassInfomationUIBase> counter;
    std::array<Panels, 2> panels;
    TouchedBattle game(device.path);
    auto& card = game.Summon(true);
    game.Rest();
    WardIsShown(game, card);
    AProtectionChangesItsColor(game, card);
    TheCauseOfDeathChoosesTheEffect(game, card);
    MarksOfAClassAreShownWhileItsPanelIsHeld(game);
    OnlyTwoSignsAreSmall(game, panels);
    ACountOf0ExplainsItself(game);
    AReconnectWaitsForNoMark(game, counter);
}
}  // namespace quivel
