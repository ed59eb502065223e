// Measures a chat with 10,000 messages: adding a hundred new ones, and frames while it's scrolled. Players would notice
// more than 4 ms.
// Run it from the project's folder.
#include "app/played_game.h"
#include "clock.h"
#include "frame_times.h"
#include "screens/chat/log/chat_log_ui.h"

using namespace quivel;

// Plays from the title into a newly created guild to reach its chat, then adds messages straight
// to the log view without a server. The log is filled completely before the scrolling starts, so
// the frames are measured with all the generated messages in it.
int main() {
    FullDevice const device;
    Played game(device.path);
    auto const problem = game.Play(
        std::string(FirstWayHome) +
        "tap entry2\nwait Guild\npause 1\ntap foundButton\nsee Create\npause 0.7\ntap inputGuildName\nwrite Lamps\n"
        "pause 0.3\ntap button1\nsee The guild has been created\npause 0.7\ntap button1\npause 1.5\n");
    if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    auto& log = *engine::FindComponents<ChatLogUI>().at(0);
    auto const user = std::make_shared<ChatUserInfo>();
    user->Name = "Somebody";
    int next = 1000;
    double longest = 0, all = 0;
    constexpr int rounds = 100, count = 100;
    for (int round = 0; round < rounds; ++round) {
        ChatMessages messages;
        for (int i = 0; i < count; ++i) {
            messages.push_back(std::make_shared<ChatMessageInfo>());
            messages.back()->MessageId = next++;
            messages.back()->UserInfo = user;
            // Messages get 2 to 13 numbers, so their lengths differ: with i = 5 and round = 10,
            // it's 2 + 15 % 12 = 5.
            for (int word = 0; word < 2 + (i + round) % 12; ++word)
                messages.back()->Message += std::to_string(next * 7919 % 100'000) + " ";
        }
        // Only the adding is timed, not the creation of the messages above.
        double const took = bench::Milliseconds([&] { log.AddChatLogView(messages, ChatDirection::NEW, true); });
        longest = std::max(longest, took), all += took;
    }
    std::printf("a hundred new messages: %.2f ms, at most %.2f ms\n", all / rounds, longest);
    auto* const view = engine::FindComponents<UIWrapVariableContentVertical>()
                           .at(0)
                           ->gameObject()
                           .GetComponentInParent<engine::ScrollView>();
    // Moves by 60 for 200 frames in one direction and for 200 back, so the 600 frames cover one
    // and a half round trips.
    MeasureFrames(game, "scrolled:", 600, [&](int i) { view->MoveRelative({0, i % 400 < 200 ? -60 : 60}); });
    return 0;
}
