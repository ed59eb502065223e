// The small indicator that tells why the table stands still: an effect's turn has come, and its files haven't. A moment's
// wait shows nothing.
#pragma once

namespace battle {
class LoadingSign {
public:
    ~LoadingSign() { Hide(); }
    static void AnEffectWaits();                    // in each frame in which one does
    void Update(float dt, bool isAnythingPlaying);  // once a frame, behind the effects
    void Hide();

private:
    bool isWaiting_ = false, isShown_ = false;
    float waited_ = 0;
};
}  // namespace battle
