// Asks the player whether to retry or to restart the game. Only one question is open at a time; other callers share its
// answer.
#pragma once
#include <functional>
#include <memory>
#include <string>

namespace quivel {
enum class PlayerAnswer { Retry, Reset };

struct PlayerQuestion {
    std::string title, text;
    std::string retry;  // captions of the buttons; retry is "" if that isn't possible
    std::string reset;
};

// Shows the question: the game's dialogs, a simple screen before these exist, or a test.
class IAskPlayer {
public:
    virtual ~IAskPlayer();
    // Returns false if it can't show the question now; then there is no answer.
    virtual bool Ask(const PlayerQuestion&, std::function<void(PlayerAnswer)> answer) = 0;

    static void Set(IAskPlayer*);     // the latest one is asked; null: nobody
    static void Forget(IAskPlayer*);  // returns to the previous one; the destructor calls it, too
};

struct PlayerReply {
    bool isDone = false;
    PlayerAnswer answer = PlayerAnswer::Retry;
};
// Routines can wait for the reply. If the player chooses a restart, it happens by itself. Returns null if nobody can
// ask.
std::shared_ptr<const PlayerReply> AskPlayer(const PlayerQuestion&);
PlayerQuestion FullStorageQuestion();

// Sets the dialog for a downloaded file that can't be read. The game shows it at a good moment, then restarts.
void SetAssetFileErrorDialog(std::function<void()>);
void ShowAssetFileError();
}  // namespace quivel
