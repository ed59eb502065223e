// Tells players that their match in a tournament is ready, because they lose it if they don't enter within ten minutes.
// It works on all screens, except during a match against another player. In that case, the result screen tells them.
#pragma once
#include "engine/core/component.h"

namespace quivel {
struct GatheringInfo;

class NextMatchNotice : public engine::Component {
public:
    static void Await();  // call this after home has shown the notice; from then on, this object checks
    static void Await(const GatheringInfo&);  // for a player's own gathering, because home's data may be older
    // For players who continue a battle or a room when the game starts. Only home knows whether they are in a
    // gathering, so this assumes it.
    static void AwaitWithoutHome();
    static void LookNow();  // call this when a message has arrived
    void Update() override;

private:
    static NextMatchNotice& Get();
    void Tell();
    double looksAt_ = 0, tellsAt_ = 0;
};
}  // namespace quivel
