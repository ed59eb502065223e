// The player evolves a follower by touch. A cancelled evolution costs nothing.
#include "battle/moves/card_movements.h"
#include "battle/view/choosing/select_effects.h"
#include "battle/view/combat/summon_effects.h"
#include "battle/view/evolving/evolution_marks.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/scene/stage_tint.h"
#include "battle/view/table/field.h"
#include "engine/render/figure.h"
#include "framework/player_question.h"
#include "masterdata/cards/card_parameter.h"
#include "touched_battle.h"

namespace quivel {
using Form = battle::BattleCardView::Form;

// A battle in which the player may evolve and drags an arrow from the evolution points to a
// follower. The steps below share one such battle, so each calls AllowEvolution again and rests
// before it hands over.
struct EvolvingBattle : TouchedBattle {
    using TouchedBattle::TouchedBattle;
    // Sets the rules and the panel separately, because writing the fields does not change what the
    // panel shows. Clearing IsEpEvolveThisTurn allows another evolution in the same turn, so many
    // steps fit into one.
    void AllowEvolution() {
        auto& side = Side(true);
        side.EvolveWaitTurnCount = 0;
        side.CurrentEpCount = 2;
        side.NowTurnEvol = true;
        side.IsEpEvolveThisTurn = false;
        Battle().SideView(true).StatusPanelControl().SetEp(0, 2);
    }
    // Takes the first box with the tag that a finger can really reach; others may be hidden or
    // covered. If there is none, the test fails and the touch goes to the origin.
    engine::Vec2 Points() const {
        for (auto* box : engine::BoxCollider::All())
            if (box->gameObject().tag == "EpPanel")
                if (auto const at = WhereToTouch(*box)) return *at;
        ADD_FAILURE() << "the evolution points cannot be touched";
        return {};
    }
    // Moves in eighths of the way, as a finger would: the fourth event lies halfway and the eighth
    // exactly on the target. The finger stays down, so the caller decides what happens before it
    // is lifted.
    void DragTo(engine::Vec2 to) {
        auto const from = Points();
        Point(Event::Type::Down, from);
        for (int i = 1; i <= 8; ++i) Point(Event::Type::Move, from + (to - from) * (float(i) / 8));
    }
    // Looks at each state that an evolution can leave behind. One forgotten flag would lock the
    // player out though the battle looks normal.
    bool IsFree() const {  // the menu and the end-turn button work
        auto& player = Battle().PlayerView();
        return Battle().BattleUIContainer->IsEnableMenu() && player.IsTouchable() && !player._isEvolutionSkillSelect &&
               !player.IsEvolutionStart && !player.IsEvolutionVfx &&
               player.TurnEndButtonUI().GetTurnEndButton()->GetComponent<engine::Button>()->IsEnabled();
    }
    // The menu button stands for all signs that fade together. The limit is below 1 because the
    // alpha need not have arrived quite at its end.
    bool SeesSigns() const {  // counters and buttons
        return Battle().BattleUIContainer->BattleMenuBtn->gameObject().GetComponent<engine::Widget>()->FinalAlpha() >
               0.9f;
    }
    // The form of the card on the screen, which can lag behind the rules: IsEvolution may be true
    // while the view still shows the old state.
    Form FormOf(const BattleCardBase& card) const { return Battle().CardView(card).GetForm(); }
};

// Each step goes on in the same battle, because starting one takes longest.
static void ACancelledEvolutionCostsNothing(EvolvingBattle& game, const BattleCardBase& plain,
                                            const BattleCardBase& golem) {
    auto& battle = game.Battle();
    // Nothing lies at this place, so lifting the finger there chooses no follower.
    game.DragTo({300, 380});
    EXPECT_TRUE(game.IsAiming());
    EXPECT_FALSE(battle.BattleUIContainer->IsEnableMenu());
    game.Point(Event::Type::Up, {300, 380});
    EXPECT_FALSE(game.IsAiming());
    EXPECT_TRUE(game.IsFree()) << "no follower was chosen";
    EXPECT_FALSE(plain.IsEvolution || golem.IsEvolution);

    auto& object = *battle.CardView(plain).GameObject;
    auto const place = object.Position(), points = battle::EvolutionPointsPlace(battle, true);
    // lies over the evolution points, as in a full row on a narrow screen
    object.SetPosition({points.x, points.y, place.z});
    // Down and Up at the same place, with the follower lying there. Without a drag in between, the
    // release must not count as choosing what is below it.
    game.Point(Event::Type::Down, game.Points()), game.Point(Event::Type::Up, game.Points());
    object.SetPosition(place);
    EXPECT_FALSE(plain.IsEvolution) << "the player has only tapped the evolution points";
    EXPECT_TRUE(game.IsFree());

    game.DragTo(game.Place(plain));
    // The arrow already points at the follower, so without the pause the next event would evolve
    // it.
    battle.Pause();
    game.Point(Event::Type::Up, game.Place(plain));
    EXPECT_FALSE(plain.IsEvolution);
    EXPECT_TRUE(game.IsFree()) << "a pause cancels the arrow";
}
static void TheIconEvolvesTheFollowerBelowTheFinger(EvolvingBattle& game, BattleCardBase& plain) {
    auto& battle = game.Battle();
    auto& rules = battle.GetBattle();
    // Gives 3 attack and 4 life, then 1 damage. The current numbers now differ from the printed
    // ones, so a display that falls back to the printed ones would be noticed.
    battle.VfxMgr->RegisterSequentialVfx(GiveCombatValueModifier(plain, &rules.Make<battle::OffenseAddModifier>(3),
                                                                 &rules.Make<battle::MaxLifeAddModifier>(4), nullptr));
    battle.VfxMgr->RegisterSequentialVfx(std::move(plain.ApplyDamage({1, &rules.BattleEnemy->Class()}, {}).Vfx));
    game.Rest();
    // Read before the evolution, as the numbers the card must still show when it comes to the
    // front.
    int const attack = plain.Atk(), defense = plain.Life();
    EXPECT_EQ(attack, plain.BaseParameter->Atk + 3);
    auto& object = *battle.CardView(plain).GameObject;
    auto const place = object.Position();
    game.DragTo(game.Place(plain));
    EXPECT_EQ(battle.TouchControl->AimedToEvolve(), &plain) << "spectators see this, too";
    // Where the finger is, noted before the row moves. Asking for the card's place later would
    // follow the card instead.
    auto const rests = game.Place(plain);
    // The follower is no longer below the finger, yet the arrow must keep it, because only a
    // movement of the finger may choose anew.
    object.SetPosition(place + engine::Vec3(300, 0, 0));
    game.Frames(2);
    EXPECT_EQ(battle.TouchControl->AimedToEvolve(), &plain) << "the row has moved, but not the finger";
    object.SetPosition(place);
    game.Point(Event::Type::Up, rests);
    EXPECT_EQ(battle.TouchControl->AimedToEvolve(), nullptr);
    EXPECT_TRUE(game.Until([&] { return game.FormOf(plain) == Form::Hand; }, 5)) << "the card must come to the front";
    EXPECT_TRUE(plain.IsEvolution);
    EXPECT_FALSE(battle.PlayerView().IsTouchable() || battle.BattleUIContainer->IsEnableMenu());
    auto const& parts = battle.CardView(plain).CardTemplate();
    game.Frames(30);
    EXPECT_FALSE(game.SeesSigns() || parts.Printed->ActiveSelf()) << "nothing covers the card's picture";
    auto const& numbers = *parts.CardNormalTemp->Find("Numbers");
    // Reads the labels on the large card, not those of the follower in the row.
    auto const shown = [&](const char* name) { return numbers.Find(name)->GetComponent<engine::Label>()->text; };
    EXPECT_EQ(shown("Attack/Value"), std::to_string(attack)) << "the current one; the gain comes later";
    EXPECT_EQ(shown("Defense/Value"), std::to_string(defense)) << "less the damage";
    // The rules have already added the gain while the label still shows the old attack. Both lines
    // below wait for the labels to catch up.
    EXPECT_GT(plain.Atk(), attack);
    EXPECT_TRUE(game.Until([&] { return shown("Attack/Value") == std::to_string(plain.Atk()); }, 5));
    EXPECT_TRUE(game.Until([&] { return shown("Defense/Value") == std::to_string(plain.Life()); }, 1));
    game.Rest();
    EXPECT_TRUE(parts.NormalAtkLabelTemp->Enabled());
    game.Frames(30);
    // The signs come back by fading, which is what the 30 frames are for.
    EXPECT_TRUE(game.SeesSigns() && parts.Printed->ActiveSelf());
    // Stands for an effect that is destroyed halfway and never reports its end. The signs may
    // depend only on whether the object still exists.
    auto& interrupted = engine::GameObject::Create("effect");
    battle.BattleUIContainer->HideBehind(&interrupted);
    game.Frames(30);
    EXPECT_FALSE(game.SeesSigns());
    interrupted.Destroy();
    game.Frames(30);
    EXPECT_TRUE(game.SeesSigns()) << "they return, however the effect has ended";
    EXPECT_EQ(game.FormOf(plain), Form::InPlay);
    // One of the two points that AllowEvolution gave.
    EXPECT_EQ(game.Side(true).CurrentEpCount, 1);
    EXPECT_TRUE(game.IsFree());
}
static void AConfirmationAndATargetMayBeNeeded(EvolvingBattle& game, const BattleCardBase& golem,
                                               const BattleCardBase& foe) {
    auto& battle = game.Battle();
    // ---- with the confirmation switched on
    Prefs::SetBool(Prefs::CONFIRM_EVOLVE, true);
    game.AllowEvolution();
    auto const golemsPlace = game.Place(golem);
    game.DragTo(golemsPlace);
    // Another dialog opens while the arrow is still out. Lifting the finger over the golem must
    // then neither evolve it nor ask a question on top.
    AskPlayer({"Connection Error", "", "Retry", "Title"});
    game.Point(Event::Type::Up, golemsPlace);
    EXPECT_EQ(game.Play("tap button1\npause 1"), "");
    EXPECT_TRUE(game.IsFree()) << "no second dialog may open";
    // Cancelling comes first, because accepting uses up the chance to be asked again: button2
    // cancels and button1 accepts.
    for (const char* answer : {"tap button2", "tap button1"}) {
        game.DragTo(game.Place(golem));
        game.Point(Event::Type::Up, game.Place(golem));
        EXPECT_EQ(game.Play("see Evolve this follower?"), "");
        EXPECT_EQ(game.Play(answer), "");
        if (std::string_view(answer) != "tap button1") {
            game.Frames(60);
            EXPECT_TRUE(game.IsFree()) << "the player has cancelled the evolution";
        }
    }
    // Taken after the confirmation but before a target is chosen, so the 3 damage can be laid to
    // the choice alone.
    int const life = foe.Life();
    EXPECT_TRUE(game.Until([&] { return battle.PlayerView().IsSelecting; }, 5))
        << "the evolution must ask for a target";
    game.Frames(60);  // time to show the targets
    // Confirming is not enough. The golem evolves with the tap on the target, so until then there
    // is nothing to undo.
    EXPECT_FALSE(golem.IsEvolution);
    game.Tap(foe);
    EXPECT_TRUE(golem.IsEvolution);
    EXPECT_FALSE(battle.PlayerView().IsTouchable() || battle.BattleUIContainer->IsEnableMenu());
    EXPECT_EQ(foe.Life(), life - 3);
    game.Rest();
    EXPECT_TRUE(game.IsFree());
}
// The rules evolve it at once, but its attack is still shown, and it turns around in it.
static void AnAttackerKeepsItsFormUntilItIsBack(EvolvingBattle& game) {
    auto const& leader = game.Side(false).Class();
    auto& attacker = game.Summon(true);
    game.Rest();
    game.AllowEvolution();
    auto& battle = game.Battle();
    auto const& view = battle.CardView(attacker);
    // The attack is started by touch, and the evolution is registered at once, while the attacker
    // is still on its way.
    game.Aim(attacker, leader);
    game.Point(Event::Type::Up, game.Place(leader));
    battle.PlayNow(
        battle.TouchControl->RegisterTouchProcessor(battle.TouchControl->CreateEvolutionSimpleProcessor(attacker)));
    // Looked at in each frame until the card leaves the row for the evolution. If the evolved mesh
    // is active in even one frame before that, this stays true.
    bool isEarly = false;
    EXPECT_TRUE(game.Until(
        [&] {
            bool const isInRow = view.GetForm() == Form::InPlay;
            isEarly |= isInRow && view.CardTemplate().FieldEvolMeshTemp->ActiveSelf();
            return !isInRow;
        },
        10));
    EXPECT_FALSE(isEarly);
    game.Rest();
    // Back in the row it must wear the evolved mesh, which shows that the change was put off and
    // not lost.
    EXPECT_TRUE(view.CardTemplate().FieldEvolMeshTemp->ActiveSelf());
}
static void ThePanelsButtonEvolvesOnce(EvolvingBattle& game) {
    auto& battle = game.Battle();
    // ---- the card panel's button evolves the follower once; a second press comes too late
    auto& other = game.Summon(true);
    game.Rest();
    game.AllowEvolution();
    // After the first press a point is left, so it isn't a lack of points that stops the second
    // one. The follower is evolved already, and the game must simply become free again.
    for (int press = 0; press < 2; ++press) {
        battle.PlayNow(
            battle.TouchControl->RegisterTouchProcessor(battle.TouchControl->CreateEvolutionSimpleProcessor(other)));
        game.Frames(10);
        EXPECT_TRUE(other.IsEvolution);
        game.Rest();
        EXPECT_TRUE(game.IsFree());
    }
}
static void LeaderAndNameStayInAWindowThatChanges(EvolvingBattle& game) {
    auto& battle = game.Battle();
    auto& card = game.Summon(true);
    game.Rest();
    game.AllowEvolution();
    battle.PlayNow(
        battle.TouchControl->RegisterTouchProcessor(battle.TouchControl->CreateEvolutionSimpleProcessor(card)));
    ASSERT_TRUE(game.Until([] { return engine::FindObject("Banner"); }, 10));
    game.Frames(5);  // the banner still unrolls
    // The figure of the player's own leader, who speaks beside the banner.
    auto const* const leader =
        battle.CardView(game.Side(true).Class()).GameObject->GetComponentInChildren<engine::Skeleton>();
    // A window of 4:3 and one of 16:9. The wider one comes last, so the window is left at 1280 by
    // 720.
    for (auto [width, height] : {std::pair(1024, 768), {1280, 720}}) {
        engine::SetScreenSize(width, height);
        game.Frames(15);
        // Measured from the right edge and divided by the height, so one number fits both windows.
        // At 1024 by 768, a point at x 863 gives 161 / 768, about 0.21.
        auto const fromEdge = [&](const engine::GameObject& object, engine::Vec3 part) {  // in heights of the window
            auto const at = engine::Camera::ForLayer(object.layer)->WorldToScreenPoint(object.TransformPoint(part));
            return (float(width) - at.x) / float(height);
        };
        EXPECT_NEAR(fromEdge(leader->gameObject(), {0, 0, 0}), 0.21f, 0.07f) << width;
        // This point of the banner must meet the edge of the window to within 0.03 heights, about
        // 22 pixels at 720.
        EXPECT_NEAR(fromEdge(*engine::FindObject("Banner"), {175, 0, 0}), 0, 0.03f) << width;
    }
    game.Rest();
}
// This one's straw reaches far across the banner.
static void TheFigureLeavesItsNameInSight() {
    auto const x = [](const engine::GameObject& object, engine::Vec3 at) {
        return engine::Camera::ForLayer(object.layer)->WorldToScreenPoint(object.TransformPoint(at)).x;
    };
    // Evolved and Banner exist only while the evolution is shown, so this has to be called in the
    // middle of one.
    auto const& figure = *engine::FindObject("Evolved")->Find("FreeFigure");
    auto const& texture = *figure.GetComponent<engine::Picture>()->mainTexture;
    auto const& name = *engine::FindObject("Banner")->Find("Name");
    // solid is the part of the texture that isn't transparent, in fractions of its size, while the
    // object's origin is its centre. With x 0.1 and width 0.8, the right end lies at 0.4 of the
    // texture's width from the centre.
    float const end = texture.solid.x + texture.solid.width - 0.5f, top = texture.solid.y + texture.solid.height - 0.5f;
    // Compares the upper right corner of the figure with the left end of the name, which is half
    // the printed width to the left of the label's centre.
    EXPECT_LT(x(figure, {end * float(texture.width), top * float(texture.height), 0}),
              x(name, {-name.GetComponent<engine::Label>()->PrintedSize().x / 2, 0, 0}));
}
// Without animations, the leader speaks from the box, which is near the numbers in a narrow window.
static void TheLeadersWordsHideNoNumber(EvolvingBattle& game, BattleCardBase& golem) {
    auto& battle = game.Battle();
    battle::SkillProcessor queue(battle.GetBattle());
    // Two followers from the start and one from each of the three steps before make five. The
    // golem gives up its place, as it is not needed again.
    battle.VfxMgr->RegisterSequentialVfx(BanishManagement(golem, queue));  // the row is full
    game.Rest();
    auto& card = game.Summon(true, 101611010);
    game.Rest();
    engine::SetScreenSize(1024, 768);
    auto& leader = *battle.CardView(game.Side(true).Class()).ClassCharacter();
    leader.SetAnimationEnable(false);
    game.AllowEvolution();
    battle.PlayNow(
        battle.TouchControl->RegisterTouchProcessor(battle.TouchControl->CreateEvolutionSimpleProcessor(card)));
    // The numbers and the banner must be there before the leader speaks, or there would be nothing
    // to hide.
    ASSERT_TRUE(game.Until([] { return engine::FindObject("Banner"); }, 10));
    leader.ShowVoiceMessage("Rise a second time!")->Play();
    game.Frames(45);  // the numbers have moved beside the figure
    auto const height = [](const engine::GameObject& object, float y) {
        return engine::Camera::ForLayer(object.layer)->WorldToScreenPoint(object.TransformPoint({0, y, 0})).y;
    };
    auto const& numbers = *battle.CardView(card).CardWrapObject().Find("Numbers");
    // The lower edge of the plate must be above the upper edge of the attack. Both are points of
    // the objects themselves, carried to the screen, where y grows upwards.
    EXPECT_GT(height(*engine::FindObject("EmotionMessage(Clone)")->Find("Scale/plate"), -38),
              height(*numbers.Find("Attack"), 44));
    // Uses the evolution that is still on the screen, since this follower's figure is the wide
    // one.
    TheFigureLeavesItsNameInSight();
    game.Rest();
    // Leader and window go back to their usual state, as the next steps share this battle.
    leader.SetAnimationEnable(true);
    engine::SetScreenSize(1280, 720);
}
// A legend's arrival darkens the stage for a moment.
static void TheStageStaysDarkForWhatFollowsALegend(EvolvingBattle& game) {
    constexpr int legend = 101041010;
    auto& battle = game.Battle();
    // The search includes inactive children, since the tint may be switched off while nothing is
    // dark.
    auto const& tint = *battle._backGround->Field()->GetComponentInChildren<battle::SetShaderGlobalColorBG>(true);
    auto& view = battle.MakeCardView(game.Summon(false, legend));
    game.Rest();
    // The first round shows that the stage brightens by itself after the arrival. Only then does
    // the second prove that something else has kept it dark.
    for (bool isNeeded : {false, true}) {
        // Plays the arrival again for the same card; in the rules nothing new is summoned.
        battle.VfxMgr->RegisterSequentialVfx(SummonUnitVfx(view, {.isToken = true}));
        ASSERT_TRUE(game.Until([&] { return tint.IsFadeIn; }, 10));
        game.Frames(30);
        if (isNeeded) DarkenStage(battle, true);  // as an evolution or a choice does
        // Long enough for the legend's own darkness to end, which would also take away a tint that
        // someone else still needs.
        game.Frames(100);
        EXPECT_EQ(tint.IsFadeIn, isNeeded);
        // Takes back the request of the second round, so the battle can rest in the light.
        DarkenStage(battle, false);
        game.Rest();
    }
}
static void TheTurnIsShownBeforeAnythingEvolves(EvolvingBattle& game) {
    auto& battle = game.Battle();
    // If the player touches the evolution points just before the turn begins, they must still see the turn's beginning
    // first.
    auto const icon = game.Points();
    battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->TurnEndOperation(true));
    game.Frames(5);
    // The player's turn ends, then the opponent's, five frames later. In the rules it is the
    // player's turn at once, but its beginning is still waiting to be shown.
    battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->TurnEndOperation(false));
    // The rules would allow the evolution now, so only the display that is still to come can hold
    // back the arrow.
    game.AllowEvolution();
    game.Point(Event::Type::Down, icon);
    EXPECT_TRUE(game.Side(true).IsSelfTurn && !game.IsAiming());
    game.Point(Event::Type::Up, icon);
}

TEST(Evolving, ByTheIconAndByThePanelsButton) {
    FullDevice const device;
    EvolvingBattle game(device.path);
    auto &plain = game.Summon(true), &foe = game.Summon(false);
    // This follower asks for a target when it evolves and deals 3 damage to it, which is why foe
    // stands on the other side.
    auto& golem = game.Summon(true, 101311020);
    game.Rest();
    game.AllowEvolution();
    // The order matters: plain and golem must be unevolved at first, and golem is banished in a
    // later step once the row is full.
    ACancelledEvolutionCostsNothing(game, plain, golem);
    TheIconEvolvesTheFollowerBelowTheFinger(game, plain);
    AConfirmationAndATargetMayBeNeeded(game, golem, foe);
    ThePanelsButtonEvolvesOnce(game);
    AnAttackerKeepsItsFormUntilItIsBack(game);
    LeaderAndNameStayInAWindowThatChanges(game);
    TheLeadersWordsHideNoNumber(game, golem);
    TheStageStaysDarkForWhatFollowsALegend(game);
    TheTurnIsShownBeforeAnythingEvolves(game);
}

TEST(Evolving, LeadersReactInTurn) {
    struct Case {
        int count;
        bool isEvolveSkin;
        int number;
        const char* suffix;
    };
    // Without a skin of its own for the evolution, a leader goes through three reactions and
    // begins again, so the fourth is number 1. With one, number 1 comes once, and after it 2 and 3
    // take turns with the suffix "2", so the fourth is number 2.
    for (auto [count, isEvolveSkin, number, suffix] : {Case{1, false, 1, ""},
                                                       {3, false, 3, ""},
                                                       {4, false, 1, ""},
                                                       {1, true, 1, ""},
                                                       {2, true, 2, "2"},
                                                       {3, true, 3, "2"},
                                                       {4, true, 2, "2"}}) {
        auto const reaction = battle::GetEvolutionReaction(count, isEvolveSkin);
        EXPECT_EQ(reaction.Number, number) << count;
        EXPECT_EQ(reaction.SoundSuffix, suffix) << count;
    }
}
}  // namespace quivel
