/*
 * Passes a question to the asker that was set last and lets callers wait on a shared reply until
 * isDone is true. At most one reply is open, and a change of the current asker closes it. The
 * state is global and has no lock, so all calls must come from one thread.
 */
#include "framework/player_question.h"

#include <vector>

#include "framework/boot/software_reset.h"
#include "framework/util/system_text.h"

namespace quivel {
namespace {
std::vector<IAskPlayer*> askers;         // the last one is asked
std::shared_ptr<PlayerReply> openReply;  // shared by all callers that wait for it
std::function<void()> fileError;
}  // namespace

// The old question can't be answered any more. Callers retry, and ask again if necessary.
static void DropQuestion() {
    // The answer keeps its initial value Retry, which is what the waiting callers then see.
    if (auto const reply = std::exchange(openReply, nullptr)) reply->isDone = true;
}

IAskPlayer::~IAskPlayer() { Forget(this); }
void IAskPlayer::Set(IAskPlayer* now) {
    if (now) {
        // An asker that is set again moves to the end and isn't listed twice.
        std::erase(askers, now);
        askers.push_back(now);
    } else {
        askers.clear();
    }
    DropQuestion();
}
void IAskPlayer::Forget(IAskPlayer* one) {
    // Must be found out before the erasure. If an earlier asker leaves, the open question stays.
    bool const isLast = !askers.empty() && askers.back() == one;
    std::erase(askers, one);
    if (isLast) DropQuestion();
}

std::shared_ptr<const PlayerReply> AskPlayer(const PlayerQuestion& question) {
    // The caller gets this reply even if its own question is a different one.
    if (openReply) return openReply;
    if (SoftwareReset::IsComing()) {  // the game restarts anyway
        auto const reply = std::make_shared<PlayerReply>();
        reply->isDone = true, reply->answer = PlayerAnswer::Reset;
        return reply;
    }
    if (askers.empty()) return nullptr;
    // Set before Ask, so that a call of AskPlayer from within Ask shares this reply.
    auto const reply = openReply = std::make_shared<PlayerReply>();
    bool const isShown = askers.back()->Ask(question, [reply](PlayerAnswer answer) {
        // Ignores a second answer, and one that comes after the question was dropped.
        if (reply->isDone) return;
        reply->answer = answer;
        reply->isDone = true;
        if (openReply == reply) openReply = nullptr;
        if (answer == PlayerAnswer::Reset) SoftwareReset::exec();
    });
    // Ask may already have called the answer function; then the reply returned here is done.
    if (isShown) return reply;
    if (openReply == reply) openReply = nullptr;
    return nullptr;
}
PlayerQuestion FullStorageQuestion() {
    auto const text = [](std::string_view key) { return std::string(SystemText::Current().Get(key)); };
    // The empty third text is the retry caption, so only a restart is offered.
    return {text("System_0020"), text("System_0021"), "", text("System_0006")};
}

void SetAssetFileErrorDialog(std::function<void()> show) { fileError = std::move(show); }
void ShowAssetFileError() {
    if (fileError) fileError();
}
}  // namespace quivel
