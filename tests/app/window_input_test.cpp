// How key presses of the window become shortcuts or text.
#include "app/window_input.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/core/world.h"
#include "engine/input/input.h"

namespace quivel {
TEST(WindowInput, ShortcutsWorkInEachAlphabet) {
    using engine::Key;
    struct Case {
        SDL_Scancode place;
        int letter, held;
        const char* written;  // text that the window system sends with the key
        Key key;
        const char* text;
    };
    ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_EVENTS), 0);
    engine::World world;
    auto& input = engine::Input::Get();
    // A shortcut goes by the letter if it is a Latin one, and by the place of the key if it isn't.
    // The key at the period with the letter v pastes, and so does the key at V with the letter м
    // (0x43C).
    for (auto const& c :
         {Case{SDL_SCANCODE_V, 'v', KMOD_LCTRL, "", Key::Paste, ""},
          // on other keyboard layouts, the letter is elsewhere
          Case{SDL_SCANCODE_PERIOD, 'v', KMOD_LCTRL, "", Key::Paste, ""},
          Case{SDL_SCANCODE_V, 0x43C, KMOD_LCTRL, "м", Key::Paste, ""},
          Case{SDL_SCANCODE_E, 0x443, KMOD_NONE, "у", Key::E, "у"},
          Case{SDL_SCANCODE_LCTRL, SDLK_LCTRL, KMOD_LCTRL, "灯", Key::Other, "灯"}}) {  // text from an input method
        SDL_Event key{}, text{};
        key.type = SDL_KEYDOWN, text.type = SDL_TEXTINPUT;
        key.key.keysym = {c.place, c.letter, Uint16(c.held), 0};
        SDL_strlcpy(text.text.text, c.written, sizeof text.text.text);
        SDL_PushEvent(&key);
        // Rows without text push the key event alone, so there is nothing after the shortcut that
        // could be swallowed.
        if (*c.written) SDL_PushEvent(&text);
        // All rows and tests share the one input from Get(), so whatever the row before has left
        // must go before new events are read.
        input.Reset();
        EXPECT_TRUE(TakeWindowEvents(world));
        input.Step();
        EXPECT_EQ(input.typed, std::vector{c.key}) << c.letter;
        std::string written = input.text;
        input.Step();  // text after a shortcut arrives one frame later
        EXPECT_EQ(written + input.text, c.text) << c.letter;
    }
    input.Reset();
    SDL_QuitSubSystem(SDL_INIT_EVENTS);
}

TEST(WindowInput, ALetterIsReleasedEvenIfCtrlWasPressedMeanwhile) {
    using engine::Key;
    ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_EVENTS), 0);
    engine::World world;
    auto& input = engine::Input::Get();
    input.Reset();
    // The release arrives with Ctrl held, though the press came without it. If it were taken for a
    // mere shortcut, C would stay down.
    for (auto const& [type, held] : {std::pair(SDL_KEYDOWN, KMOD_NONE), std::pair(SDL_KEYUP, KMOD_LCTRL)}) {
        SDL_Event key{};
        key.type = type;
        key.key.keysym = {SDL_SCANCODE_C, SDLK_c, Uint16(held), 0};
        SDL_PushEvent(&key);
    }
    EXPECT_TRUE(TakeWindowEvents(world));
    // Both events arrive in one batch. Several steps pass before the check, in case press and
    // release are spread over frames.
    for (int i = 0; i < 3; ++i) input.Step();
    EXPECT_FALSE(input.GetKey(Key::C));
    input.Reset();
    SDL_QuitSubSystem(SDL_INIT_EVENTS);
}
}  // namespace quivel
