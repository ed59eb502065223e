// Emotes: the player chooses them from the wheel around the leader, and can mute the opponent's.
#include "battle/view/emotes/emotion.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/notices/panel_mgr.h"
#include "framework/util/player_prefs_wrapper.h"
#include "touched_battle.h"

namespace quivel {
using battle::EmotionType, battle::BattleAlertType;

TEST(Emotes, AreChosenFromTheWheelThreeTimesATurn) {
    FullDevice const device;
    TouchedBattle game(device.path);
    game.Rest();
    auto& battle = game.Battle();
    auto& emotes = *battle.PlayerEmotion;
    auto& alerts = *battle.PanelMgr;
    auto const leader = game.Place(game.Side(true).Class());
    auto const hold = [&] {
        game.Point(Event::Type::Down, leader);
        game.Frames(40);
        EXPECT_TRUE(battle.TouchControl->IsEmoting());
    };
    auto const placeOf = [&](std::size_t icon) {
        auto* box = emotes.IconObjects()[icon]->GetComponent<engine::BoxCollider>();
        auto const at = WhereToTouch(*box);
        EXPECT_TRUE(at) << "sign " << icon << " cannot be touched";
        return at.value_or(engine::Vec2());
    };
    std::vector<EmotionType> said;
    emotes.OnPlay.Add([&](EmotionType type) { return said.push_back(type), battle::Vfx(); });

    // ---- nothing is said if the finger is lifted beside all icons; after a second, a hint appears
    hold();
    ASSERT_EQ(emotes.IconObjects().size(), 7u);
    EXPECT_TRUE(game.Until([&] { return alerts.CurrentAlertType() == BattleAlertType::NoSelectedEmotionIcon; }, 2));
    game.Point(Event::Type::Up, leader);
    game.Frames(5);
    EXPECT_FALSE(emotes.IconObjects()[0]->ActiveSelf());
    EXPECT_TRUE(said.empty());

    // ---- tapping and touching again during a frozen frame is not a hold
    for (auto const type : {Event::Type::Down, Event::Type::Up, Event::Type::Down})
        engine::Input::Get().Push({.type = type, .position = leader});
    game.Frames(4);
    EXPECT_FALSE(battle.TouchControl->IsEmoting());
    game.Point(Event::Type::Up, leader);

    // ---- three emotes are played, the fourth is refused, and the next turn allows them again
    constexpr std::size_t order[] = {0, 3, 6, 1};
    for (auto const icon : order) {
        hold();
        game.Point(Event::Type::Move, placeOf(icon));
        EXPECT_EQ(alerts.CurrentAlertType(), BattleAlertType::SelectedEmotionIcon);
        game.Point(Event::Type::Up, placeOf(icon));
        game.Frames(5);
        EXPECT_TRUE(emotes.IconObjects()[icon]->ActiveSelf()) << "the chosen icon fades later than the others";
        EXPECT_TRUE(game.Until([&] { return !emotes.IconObjects()[icon]->ActiveSelf(); }, 3));
    }
    EXPECT_EQ(said, (std::vector{EmotionType::GREET, EmotionType::PRAISE, EmotionType::PROVOCATION}));
    EXPECT_EQ(alerts.CurrentAlertType(), BattleAlertType::EmoteLimit);
    battle.PlayerView().ResetEmotionPlayCount();
    emotes.PlayEmotionFromIconObject(emotes.IconObjects()[1].Get());
    EXPECT_EQ(said.back(), EmotionType::THANK);

    // ---- the opponent hears and answers; the player can mute the opponent's emotes, but not the last words
    auto& theirs = battle.Emotion(false);
    std::vector<EmotionType> heard;
    theirs.OnReceive.Set([&](EmotionType type) { return heard.push_back(type), battle::Vfx(); });
    emotes.PlayEmotion(EmotionType::GREET, 1);
    EXPECT_EQ(heard, std::vector{EmotionType::GREET});
    EXPECT_TRUE(theirs.PlayEmotion(EmotionType::THANK));
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::SHOW_OTHER_PLAYER_EMOTE, false);
    EXPECT_FALSE(theirs.PlayEmotion(EmotionType::THANK));
    EXPECT_TRUE(theirs.PlayEmotion(EmotionType::LOSE));
    EXPECT_FALSE(theirs.PlayEmotion(EmotionType::EXTRA3)) << "this leader has no such emote";

    // ---- an emote that is still shown disappears before the result
    auto const isSaid = [] {
        return std::ranges::any_of(engine::FindComponents<engine::Label>(), [](auto* label) {
            return label->gameObject().name == "MessageLabel" && label->gameObject().ActiveInHierarchy();
        });
    };
    battle.PlayNow(theirs.PlayEmotion(EmotionType::LOSE, 60));
    EXPECT_TRUE(game.Until(isSaid, 5));
    auto const setup = battle.SetUp();
    EXPECT_EQ(game.Play("tap BattleMenuBtn\ntap retireButton\nsee Give up this\ntap button1\nsee Defeat\npause 1"), "");
    EXPECT_FALSE(isSaid());

    // ---- leaders of the story have their own lines for the first turns
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::SHOW_OTHER_PLAYER_EMOTE, true);
    for (bool const isPlayer : {true, false}) {
        auto& table = const_cast<Master::Emotes&>(ShownBattle::LeaderNow(isPlayer).Emotions());
        auto line = *table.Find(int(EmotionType::GREET));
        for (auto const type : {EmotionType::NEGOTIATION_1, EmotionType::NEGOTIATION_2, EmotionType::NEGOTIATION_3,
                                EmotionType::PLAYER_TURN_START_1})
            line.emotion_id = int(type), table.Add(int(type), line);
    }
    ASSERT_EQ(game.Play("tap HomeBtn\nwait MyPage\npause 1"), "");
    StartBattle(setup);
    ASSERT_EQ(game.Play("wait Battle\n"), "");
    std::string lines;
    game.Battle().events.player.OnEmotion.On([&](battle::BattlePlayerBase& side, int type) {
        int const line = type - int(EmotionType::NEGOTIATION_1);
        if (line >= 0) lines += std::string(side.IsPlayer ? "p" : "e") + char('1' + line);
    });
    ASSERT_EQ(game.Play("battle 9 5"), "");
    auto const first = lines.find("p4");  // said by the player with the first turn
    ASSERT_NE(first, lines.npos) << lines;
    EXPECT_EQ(lines.erase(first, 2), "e1p1e2p2e3p3");
}
}  // namespace quivel
