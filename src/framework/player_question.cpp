#include "framework/player_question.h"

#include "framework/boot/software_reset.h"

namespace quivel {
namespace {
IAskPlayer* asker = nullptr;
std::shared_ptr<PlayerReply> open;  // the reply that everyone waits for
std::function<void()> fileError;
}  // namespace

IAskPlayer::~IAskPlayer() {
    if (asker == this) Set(nullptr);
}
void IAskPlayer::Set(IAskPlayer* now) {
    asker = now;
    // Nobody answers the old question any more: those who wait try again, and ask the new one if need be.
    if (auto const reply = std::exchange(open, nullptr)) reply->isDone = true;
}

std::shared_ptr<const PlayerReply> AskPlayer(const PlayerQuestion& question) {
    if (open) return open;
    if (SoftwareReset::IsComing()) {  // the answer is known
        auto const reply = std::make_shared<PlayerReply>();
        reply->isDone = true, reply->answer = PlayerAnswer::Reset;
        return reply;
    }
    if (!asker) return nullptr;
    auto const reply = open = std::make_shared<PlayerReply>();
    bool const isShown = asker->Ask(question, [reply](PlayerAnswer answer) {
        if (reply->isDone) return;
        reply->answer = answer;
        reply->isDone = true;
        if (open == reply) open = nullptr;
        if (answer == PlayerAnswer::Reset) SoftwareReset::exec();
    });
    if (isShown) return reply;
    if (open == reply) open = nullptr;
    return nullptr;
}
bool IsPlayerAsked() { return bool(open); }

void SetAssetFileErrorDialog(std::function<void()> show) { fileError = std::move(show); }
void ShowAssetFileError() {
    if (fileError) fileError();
}
}  // namespace quivel
