// Asks the player: try again, or start the game anew? One question at a time; whoever runs into trouble meanwhile gets
// the same answer.
#pragma once
#include <functional>
#include <memory>
#include <string>

namespace quivel {
enum class PlayerAnswer { Retry, Reset };

struct PlayerQuestion {
    std::string title, text;
    std::string retry;  // the buttons' captions; "": there is nothing to try again
    std::string reset;
};

// Who shows the question. The game's dialogs, a plain screen before they are there, or a test.
class IAskPlayer {
public:
    virtual ~IAskPlayer();
    // False: it can't be shown now, and the answer never comes.
    virtual bool Ask(const PlayerQuestion&, std::function<void(PlayerAnswer)> answer) = 0;

    static void Set(IAskPlayer*);     // the latest one is asked; none: nobody
    static void Forget(IAskPlayer*);  // then the one before it again; also when it dies
};

struct PlayerReply {
    bool isDone = false;
    PlayerAnswer answer = PlayerAnswer::Retry;
};
// Routines wait for it. The game is started anew by itself where that is the answer. None: nobody could be asked.
std::shared_ptr<const PlayerReply> AskPlayer(const PlayerQuestion&);
PlayerQuestion FullStorageQuestion();

// A stored file that a download has brought cannot be read. Shown by the game when it fits; the start anew follows.
void SetAssetFileErrorDialog(std::function<void()>);
void ShowAssetFileError();
}  // namespace quivel
