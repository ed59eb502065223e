// Emotes: the player chooses them from the wheel around the leader, and can
// mute the opponent's.
#include "battle/view/emotes/emotion.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/notices/panel_mgr.h"
#include "framework/util/player_prefs_wrapper.h"
#include "touched_battle.h"

namespace quivel {
using battle::EmotionType, battle::BattleAlertType;

struct EmotingBattle : TouchedBattle {
    explicit EmotingBattle(const fs::path& device) : TouchedBattle(device) {
        Rest();
        leader = Place(Side(true).Class());
        Emotes().OnPlay.Add([&](EmotionType type) { return said.push_back(type), battle::Vfx(); });
    }
    battle::IPlayerEmotion& Emotes() const { return *Battle().PlayerEmotion; }
    void Hold() {
        Point(Event::Type::Down, leader);
        Frames(40);
        EXPECT_TRUE(Battle().TouchControl->IsEmoting());
    }
    engine::Vec2 PlaceOf(std::size_t icon) const {
        auto* box = Emotes().IconObjects()[icon]->GetComponent<engine::BoxCollider>();
        auto const at = WhereToTouch(*box);
        EXPECT_TRUE(at) << "sign " << icon << " cannot be touched";
        return at.value_or(engine::Vec2());
    }
    engine::Vec2 leader;                   // where the player's leader is touched
    std::vector<EmotionType> said, heard;  // by the player, by the opponent
};

// Each step goes on in the same battle, because starting one takes longest.
static void WithoutAnIconNothingIsSaid(EmotingBattle& game) {
    auto& emotes = game.Emotes();
    auto& alerts = *game.Battle().PanelMgr;
    // ---- nothing is said if the finger is lifted beside all icons; after a
    // second, a hint appears
    game.Hold();
    ASSERT_EQ(emotes.IconObjects().size(), 7u);
    EXPECT_TRUE(game.Until([&] { return alerts.CurrentAlertType() == BattleAlertType::NoSelectedEmotionIcon; }, 2));
    game.Point(Event::Type::Up, game.leader);
    game.Frames(5);
    EXPECT_FALSE(emotes.IconObjects()[0]->ActiveSelf());
    EXPECT_TRUE(game.said.empty());
}
static void ATapIsNoHold(EmotingBattle& game) {
    // ---- tapping and touching again during a frozen frame is not a hold
    for (auto const type : {Event::Type::Down, Event::Type::Up, Event::Type::Down})
        engine::Input::Get().Push({.type = type, .position = game.leader});
    game.Frames(4);
    EXPECT_FALSE(game.Battle().TouchControl->IsEmoting());
    game.Point(Event::Type::Up, game.leader);
}
static void ThreeAreAllowedInEachTurn(EmotingBattle& game) {
    auto& emotes = game.Emotes();
    auto& alerts = *game.Battle().PanelMgr;
    // ---- three emotes are played, the fourth is refused, and the next turn
    // allows them again
    constexpr std::size_t order[] = {0, 3, 6, 1};
    for (auto const icon : order) {
        game.Hold();
        game.Point(Event::Type::Move, game.PlaceOf(icon));
        EXPECT_EQ(alerts.CurrentAlertType(), BattleAlertType::SelectedEmotionIcon);
        game.Point(Event::Type::Up, game.PlaceOf(icon));
        game.Frames(5);
        EXPECT_TRUE(emotes.IconObjects()[icon]->ActiveSelf()) << "the chosen icon fades later than the others";
        EXPECT_TRUE(game.Until([&] { return !emotes.IconObjects()[icon]->ActiveSelf(); }, 3));
    }
    EXPECT_EQ(game.said, (std::vector{EmotionType::GREET, EmotionType::PRAISE, EmotionType::PROVOCATION}));
    EXPECT_EQ(alerts.CurrentAlertType(), BattleAlertType::EmoteLimit);
    game.Battle().PlayerView().ResetEmotionPlayCount();
    emotes.PlayEmotionFromIconObject(emotes.IconObjects()[1].Get());
    EXPECT_EQ(game.said.back(), EmotionType::THANK);
}
static void TheOpponentAnswersUnlessMuted(EmotingBattle& game) {
    auto& emotes = game.Emotes();
    // ---- the opponent hears and answers; the player can mute the opponent's
    // emotes, but not the last words
    auto& theirs = game.Battle().Emotion(false);
    theirs.OnReceive.Set([&game](EmotionType type) { return game.heard.push_back(type), battle::Vfx(); });
    emotes.PlayEmotion(EmotionType::GREET, 1);
    EXPECT_EQ(game.heard, std::vector{EmotionType::GREET});
    EXPECT_TRUE(theirs.PlayEmotion(EmotionType::THANK));
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::SHOW_OTHER_PLAYER_EMOTE, false);
    EXPECT_FALSE(theirs.PlayEmotion(EmotionType::THANK));
    EXPECT_TRUE(theirs.PlayEmotion(EmotionType::LOSE));
    EXPECT_FALSE(theirs.PlayEmotion(EmotionType::EXTRA3)) << "this leader has no such emote";
}
static bool AreWordsSeen() {
    return std::ranges::any_of(engine::FindComponents<engine::Label>(), [](auto* label) {
        return label->gameObject().name == "MessageLabel" && label->gameObject().ActiveInHierarchy();
    });
}
static void WordsCanBeReadAfterABlow(EmotingBattle& game) {
    EXPECT_TRUE(game.Until([] { return !AreWordsSeen(); }, 5));
    auto& table = *game.Battle().Scene.BtlContainer;
    auto& shadeOfFight = table.Find("ShadeBehindFighters")->GetComponent<engine::Panel>()->alpha;
    game.Battle().PlayNow(game.Battle().Emotion(false).PlayEmotion(EmotionType::LOSE));
    EXPECT_TRUE(game.Until(AreWordsSeen, 5));
    shadeOfFight = 1;
    game.Frames(120);
    EXPECT_FALSE(AreWordsSeen());
    shadeOfFight = 0;
    game.Frames(30);
    EXPECT_TRUE(AreWordsSeen());
    EXPECT_TRUE(game.Until([] { return !AreWordsSeen(); }, 5));
}
static void TheResultReplacesAnEmote(EmotingBattle& game) {
    auto& theirs = game.Battle().Emotion(false);
    // ---- an emote that is still shown disappears before the result
    game.Battle().PlayNow(theirs.PlayEmotion(EmotionType::LOSE, 60));
    EXPECT_TRUE(game.Until(AreWordsSeen, 5));
    EXPECT_EQ(game.Play("tap BattleMenuBtn\ntap retireButton\nsee Give up "
                        "this\ntap button1\nsee Defeat\npause 1"),
              "");
    EXPECT_FALSE(AreWordsSeen());
}
static void LeadersOfTheStoryOpenWithTheirOwnLines(EmotingBattle& game) {
    // ---- leaders of the story have their own lines for the first turns
    auto const setup = game.Battle().SetUp();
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

TEST(Emotes, AreChosenFromTheWheelThreeTimesATurn) {
    FullDevice const device;
    EmotingBattle game(device.path);
    WithoutAnIconNothingIsSaid(game);
    ATapIsNoHold(game);
    ThreeAreAllowedInEachTurn(game);
    TheOpponentAnswersUnlessMuted(game);
    WordsCanBeReadAfterABlow(game);
    TheResultReplacesAnEmote(game);
    LeadersOfTheStoryOpenWithTheirOwnLines(game);
}
}  // namespace quivel
