// Texts that are shown beside a leader.
#include "battle/view/leaders/leader_character.h"
#include "engine/ui/layout.h"
#include "engine/ui/widget.h"
#include "framework/util/system_text.h"
#include "game/game_world.h"

namespace battle {
struct Leaders : quivel::GameTest {
    // The label is the start of the name of the object two levels above the text. A text that is
    // shown but has no words gives "(empty)", so it can't be taken for a hidden one.
    std::string Shown(std::string_view label) const {  // "" if it's hidden
        for (auto* root : engine::AllRoots())
            for (auto* text : root->GetComponentsInChildren<engine::Label>())
                if (text->gameObject().Parent()->Parent()->name.starts_with(label))
                    return text->text.empty() ? "(empty)" : text->text;
        return "";
    }
};

TEST_F(Leaders, TellWhetherTheOpponentIsThere) {
    engine::AddUiComponents();
    // A new set of texts replaces the current one, so the two entries below are what the leader
    // finds.
    quivel::SystemText::SetCurrent(std::make_unique<quivel::SystemText>());
    auto& texts = quivel::SystemText::Current().TextDictionary;
    texts.Add("Battle_0445", "away"), texts.Add("Battle_0473", "coming");
    auto facade = std::make_unique<PlayerClassCharacter>(false);
    auto& leader = facade->_class();
    constexpr auto line = "EnvironmentMessage", balloon = "EmotionMessage";
    leader.SetRecovery(true)->Play();  // called before the leader's parts exist, as after a reconnect
    // Creating the parts must catch up on the state set before, so the line appears without
    // another call.
    PlayToEnd(leader.CreateLoadResouceVfx());
    EXPECT_EQ(Shown(line), "coming");
    leader.SetRecovery(false)->Play();

    Vfx const waiting = leader.SetWaiting(true);
    EXPECT_TRUE(leader.IsWaiting());
    EXPECT_EQ(Shown(line), "") << "shown only when the effect is played";
    waiting->Play();
    EXPECT_EQ(Shown(line), "away");
    // Recovery covers the waiting state but doesn't end it: when recovery is over, "away" comes
    // back.
    leader.SetRecovery(true)->Play();
    EXPECT_EQ(Shown(line), "coming");
    leader.SetRecovery(false)->Play();
    EXPECT_EQ(Shown(line), "away");
    leader.ResetStatusInfo()->Play();
    EXPECT_EQ(Shown(line), "");

    leader.ShowVoiceMessage("Hello")->Play();
    EXPECT_EQ(Shown(balloon), "Hello");
    // The effect belongs to the message shown when it is made. Played after "Thank you" has
    // replaced "Hello", it must do nothing.
    Vfx const first = leader.HideVoiceMessage();
    leader.ShowVoiceMessage("Thank you")->Play();
    Vfx const late = leader.HideVoiceMessage();
    first->Play();
    EXPECT_EQ(Shown(balloon), "Thank you") << "each message has its own time limit";
    late->Play();
    EXPECT_EQ(Shown(balloon), "");
    facade.reset();
    late->Play();  // runs after the leader has been destroyed
}
}  // namespace battle
