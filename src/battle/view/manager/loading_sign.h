// The small loading icon that is shown while an effect waits for its files. Short waits show nothing.
#pragma once

namespace battle {
class LoadingSign {
public:
    ~LoadingSign() { Hide(); }
    static void AnEffectWaits();                    // called in each frame in which an effect waits
    void Update(float dt, bool isAnythingPlaying);  // called once a frame, after the effects were updated
    void Hide();

private:
    bool isWaiting_ = false, isShown_ = false;
    float waited_ = 0;
};
}  // namespace battle
