// What spectators see while a player chooses. The player's client reports each
// step.
#include "battle/flow/operation.h"
#include "battle/memory/state_hash.h"
#include "battle/online/receive/receive_data.h"
#include "battle/online/send/register_action.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/operate/battle_button_control.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/watch/others_hand.h"
#include "battle/view/watch/watch_data_handler.h"
#include "battle/view/watch/watched_gestures.h"
#include "battle/view/watch/watched_selection.h"
#include "game/effects/effect_mgr.h"
#include "masterdata/cards/card_parameter.h"
#include "touched_battle.h"

namespace quivel {
using battle::WatchedSelection, battle::OperationType;
using Step = SELECT_SKILL_OPERATION;

struct WatchedChoice : TouchedBattle {
    explicit WatchedChoice(const fs::path& device) : TouchedBattle(device), watched(Battle()) {}
    static std::string Number(const BattleCardBase& card) { return std::to_string(card.Index); }
    void Tell(Step step,
              const std::string& what = "") {  // a step of the watched player
        auto told = engine::Json::Array{engine::Json(std::to_string(int(step))), engine::Json("false")};
        if (!what.empty()) told.emplace_back(what);
        watched.SelectSkillOperation(battle::Member("value", std::move(told)));
        Rest();
    }
    void Perform(const battle::Operation& operation) {
        watched.Complete();
        auto shown = Battle().OperateMgr->Perform(operation);
        ASSERT_TRUE(shown);
        Battle().VfxMgr->RegisterSequentialVfx(std::move(*shown));
        Rest();
    }
    void WatchBothHands(bool isOn) {
        Battle().Contents.SetUp.Watched = isOn ? std::make_shared<battle::WatchDataHandler>(1) : nullptr;
        Battle().GetBattle().IsWatchBattle = Battle().GetBattle().IsAdmin = isOn;
    }
    bool IsChoosing() const { return Battle().PlayerView().IsSelecting; }
    bool IsTold() const { return Battle().PanelMgr->CurrentAlertType() == battle::BattleAlertType::SelectChoiceCard; }
    WatchedSelection watched;
};

// Each step goes on in the same battle, because starting one takes longest.
static void AChoiceOfFormsIsSeen(WatchedChoice& game, const BattleCardBase& crossroads) {
    auto& battle = game.Battle();
    // A choice of forms: cancelled first, then made.
    auto const before = battle::StateHash::Of(battle.GetBattle());
    game.Tell(Step::StartChoiceSelect, game.Number(crossroads));
    EXPECT_TRUE(game.IsChoosing() && game.IsTold());
    game.Tell(Step::CancelChoiceSelect);
    EXPECT_FALSE(game.IsChoosing() || game.IsTold());
    game.Tell(Step::StartChoiceSelect, game.Number(crossroads));
    game.Tell(Step::CompleteChoiceSelect, "900014010");
    EXPECT_FALSE(game.IsChoosing());
    EXPECT_EQ(battle::StateHash::Of(battle.GetBattle()), before) << "nothing has changed yet";
    game.Perform({.Type = OperationType::PLAY, .Card = NameOf(crossroads), .ChoiceIds = {900014010}});
    EXPECT_FALSE(crossroads.IsInHand());
}
static void AFusionIsSeen(WatchedChoice& game, const BattleCardBase& furnace, const BattleCardBase& material) {
    // Fusion: a material is ticked, and then the card takes it.
    game.Tell(Step::StartFusionSelect, game.Number(furnace));
    EXPECT_TRUE(game.IsChoosing() && game.IsTold());
    game.Tell(Step::SelectFusionIngredient, "1" + game.Number(material));
    game.Perform({.Type = OperationType::FUSION, .Card = NameOf(furnace), .Selected = {NameOf(material)}});
    EXPECT_FALSE(game.IsChoosing());
    EXPECT_FALSE(material.IsInHand());
    EXPECT_TRUE(furnace.IsInHand());
}
static void OfTheOpponentOnlyTheChoosingIsTold(WatchedChoice& game) {
    // Of the other player, spectators only learn that they are choosing.
    game.watched.OthersStep(battle::Member("value", engine::Json::Array{engine::Json("0")}));
    EXPECT_TRUE(game.IsTold() && !game.IsChoosing());
    game.watched.Complete();
    EXPECT_FALSE(game.IsTold());
}
static void SpectatorsOfBothHandsReadTheCard(WatchedChoice& game, const BattleCardBase& furnace) {
    auto& battle = game.Battle();
    // A spectator who may see both hands also reads the card's name, sees the
    // targets, and reads the card's new name.
    auto& mode = battle.GetBattle();
    auto& hidden = *CreateNextIndexCard(game.Side(false), battle::DUMMY_CARD_ID);
    game.Side(false).HandCardList.Add(hidden);
    battle.Contents.SetUp.Watched->OthersDeck[hidden.Index] = 101024010;
    auto const text = [&] {
        std::string all;
        for (auto* label : battle.Scene.ESideLogControl->gameObject().GetComponentsInChildren<engine::Label>())
            all += label->text + "\n";
        return all;
    };
    struct OthersStep {
        Step step;
        std::string what;
        bool isMarked;
        int lines;
        int read;  // id of the card whose name is shown
    };
    for (auto const& [step, what, isMarked, lines, read] :
         {OthersStep{Step::StartSelect, game.Number(hidden), false, 1, 101024010},
          OthersStep{Step::SelectCard, "0" + game.Number(furnace), true, 1, 101024010},
          OthersStep{Step::CompleteChoiceSelect, "900014010", false, 1, 900014010},
          OthersStep{Step::CancelSelect, "", false, 0, 0}}) {
        game.watched.OthersStep(battle::Member(
            "value",
            engine::Json::Array{engine::Json(std::to_string(int(step))), engine::Json("false"), engine::Json(what)}));
        game.Frames(5);
        EXPECT_EQ(ShownBattle::Effects().Stop(EffectType::CMN_CARD_SELECT_3) != nullptr, isMarked) << int(step);
        game.Frames(25);
        EXPECT_EQ(battle.Scene.ESideLogControl->Count(), lines) << int(step);
        if (!read) continue;
        EXPECT_NE(text().find(mode.Master->GetCardParameterFromId(read)->CardName()), std::string::npos) << text();
    }
}
static void AClosedMenuLocksNothing(WatchedChoice& game) {
    auto& battle = game.Battle();
    // If an event closes a dialog of the spectator's menu, nothing stays locked.
    EXPECT_EQ(game.Play("tap BattleMenuBtn\npause 1\ntap settingButton\npause 1\n"), "");
    battle.BattleUIContainer->ButtonControl->HideAllMenu(true);
    EXPECT_EQ(game.Play("pause 1\ntap BattleMenuBtn\npause 1\ntap backButton\npause 1\n"), "");
    EXPECT_TRUE(battle.PlayerView().IsTouchable() && !battle.PlayerView().IsMenuOpen);
}
static void ALiftedCardAndTheLastSecondsAreSeen(WatchedChoice& game, const BattleCardBase& furnace) {
    auto& battle = game.Battle();
    // A card is lifted until the player lets go of it. The turn's last seconds
    // are shown, too.
    battle::WatchedGestures gestures(battle);
    auto const height = [&] { return battle.CardView(furnace).CardWrapObject().LocalPosition().y; };
    gestures.SelectObject(battle::Member("value", engine::Json::Array{engine::Json("11" + game.Number(furnace))}),
                          true);
    game.Frames(30);
    EXPECT_EQ(height(), 45);
    gestures.PutBack(true);
    game.Frames(30);
    EXPECT_EQ(height(), 0);
    battle.GetBattle().IsWatchBattle = true;
    auto& button = battle.BattleUIContainer->TurnEndBtn->gameObject();
    gestures.TurnEndReady(battle::Member("time", std::int64_t()));
    gestures.Update();
    EXPECT_TRUE(ShownBattle::Effects().Stop(EffectType::CMN_UI_TURN_5));
    EXPECT_EQ(game.Play("see 20 s left"), "");
    gestures.EndTurn();
    EXPECT_FALSE(button.At("BtnMain/WhoseTurnPlate").ActiveSelf()) << "the button has the name of who plays";
}

TEST(WatchedChoices, AreSeenAndEndWithTheMove) {
    FullDevice const device;
    WatchedChoice game(device.path);
    game.Side(true).Pp = 10;
    auto &crossroads = game.Draw(101024010), &furnace = game.Draw(101811040), &material = game.Draw(100011010);
    game.Rest();
    AChoiceOfFormsIsSeen(game, crossroads);
    AFusionIsSeen(game, furnace, material);
    OfTheOpponentOnlyTheChoosingIsTold(game);
    game.WatchBothHands(true);
    SpectatorsOfBothHandsReadTheCard(game, furnace);
    AClosedMenuLocksNothing(game);
    game.WatchBothHands(false);
    ALiftedCardAndTheLastSecondsAreSeen(game, furnace);
}

// The rules don't know the opponent's hand. Spectators who may see it receive
// its cards separately.
TEST(WatchedHands, ShowTheCardsThatTheServerSends) {
    FullDevice const device;
    TouchedBattle game(device.path);
    auto& battle = game.Battle();
    auto const watched = battle.Contents.SetUp.Watched = std::make_shared<battle::WatchDataHandler>(1);
    auto& side = game.Side(false);
    auto const make = [&](int told) -> BattleCardBase& {
        auto& card = *CreateNextIndexCard(side, battle::DUMMY_CARD_ID);
        if (told) watched->OthersDeck[card.Index] = told;
        return card;
    };
    struct Case {
        int told;
        const char* frame;
        bool hasValues;
    };
    for (auto const& [told, frame, hasValues] :
         {Case{101012010, "frame_card_field", false}, Case{101024010, "frame_card_spell", false},
          Case{100011020, "frame_card_unit", true}}) {
        auto& card = make(told);
        auto& view = battle.MakeCardView(card);
        view.SetForm(battle::BattleCardView::Form::Hand);
        auto const& parts = view.CardTemplate();
        auto const* const face = battle::FaceOf(card);
        ASSERT_TRUE(face);
        EXPECT_EQ(face->CardId, told);
        EXPECT_EQ(parts.NormalNameLabelTemp->text, face->CardName());
        EXPECT_TRUE(parts.FrameNormal->spriteName.starts_with(frame)) << parts.FrameNormal->spriteName;
        EXPECT_EQ(parts.NormalAtkLabelTemp->gameObject().ActiveSelf(), hasValues);
    }
    EXPECT_FALSE(battle::FaceOf(make(0))) << "a hidden card has no face";

    // The figure in play is that of the shown card. Amulets have none.
    auto& card = make(100011020);
    auto& view = battle.MakeCardView(card);
    auto const& parts = view.CardTemplate();
    struct Face {
        int told;
        const char* picture;
        bool isFigure;
    };
    Face const follower{100011020, "1000110200", true}, amulet{101012010, "1010120100", false};
    for (auto const& [told, picture, isFigure] : {follower, amulet, follower}) {
        watched->OthersDeck[card.Index] = told;
        view.SetForm(battle::BattleCardView::Form::InPlay);
        auto const figure = (isFigure ? "leap_" : "") + std::string(picture);
        auto const shows = [](const engine::Picture& part, std::string_view name) {
            return part.mainTexture && part.mainTexture->Name() == name;
        };
        auto const isShown = [&] {
            return shows(*parts.ArtNormal, picture) && shows(parts.FigureField->Figure(), figure);
        };
        EXPECT_TRUE(game.Until(isShown, 10)) << told;
    }
}

// The row of the opponent's open cards is beside the buttons, above the followers, and each name can be read.
TEST(WatchedHands, AreOpenBesideTheButtonsInEachWindow) {
    FullDevice const device;
    WatchedChoice game(device.path);
    auto& battle = game.Battle();
    game.WatchBothHands(true);
    auto& hand = battle.SideView(false).HandView();
    hand.GetHandControl().CreateHandCardTRSCalculator(battle::HandControl::ArrangeType::Flat);
    auto& side = game.Side(false);
    while (side.HandCardList.Count() < 7) {
        auto& card = *CreateNextIndexCard(side, battle::DUMMY_CARD_ID);
        battle.Contents.SetUp.Watched->OthersDeck[card.Index] = 100011020;
        side.HandCardList.Add(card);
        hand.AddCardToView(battle.MakeCardView(card), 0);
    }
    for (auto [width, height] : {std::pair(1024, 768), {1680, 720}, {1280, 720}}) {
        SCOPED_TRACE(width);
        engine::SetScreenSize(width, height);
        game.Frames(30);
        auto const& views = hand.Cards();  // from the right
        for (std::size_t i = 0; i < views.size(); ++i) {
            auto const at = battle.Scene.BattleCamera->WorldToViewportPoint(views[i]->GameObject->Position());
            EXPECT_TRUE(at.x > 0.08f && at.x < 0.45f && at.y > 0.85f && at.y < 0.95f) << at.x << ' ' << at.y;
            if (i == 0 || !battle::FaceOf(views[i]->Card())) continue;
            auto const& name = *views[i]->CardTemplate().NormalNameLabelTemp;
            EXPECT_LT(name.gameObject().TransformPoint({name.width / 2.0f, 0, 0}).x,
                      views[i - 1]->GameObject->TransformPoint({-95, 0, 0}).x);
        }
    }
}
}  // namespace quivel
