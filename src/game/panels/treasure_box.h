// A chest with rewards, one of six: the more wins, the finer. It stays closed until it is opened. Then it comes forward
// and bursts into light, nobody can touch anything, and whoever has opened it goes on.
//     box->Show(wins);
//     box->Open([self] { … what was in it … });
// Where no screen has one, it comes by itself, says what it is for, opens, and goes:
//     TreasureBox::Present(Text("MyPage_0111"), 5, [] { … });
#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/ui/widget.h"
#include "game/sound/se_type.h"

namespace quivel {
class TreasureBox : public engine::Component {  // "UI/layoutParts/TreasureBox"
public:
    static constexpr int Grades = 6;
    static std::string SpriteName(int grade, bool isOpen = false);  // from 0 on; others count as the nearest one
    void Show(int grade, bool isOpen = false);
    void Open(std::function<void()> opened);
    void Close();  // again, where it stood: what is in it is still to be chosen
    bool IsOpening() const { return keys_ != nullptr; }
    // It answers what goes with it, for whoever wants it to end earlier: then `opened` never comes. cue: a sound of a
    // campaign, in place of the usual one.
    static engine::GameObject& Present(std::string_view caption, int grade, std::function<void()> opened,
                                       std::string_view cue = "");
    // One that becomes finer instead, and stays closed. before: -1 for none.
    struct Growth {
        int before, now;
        SeType sound;
        float seconds;  // how long the new one is seen
    };
    static void PresentGrowth(std::string_view caption, Growth, std::function<void()> done);

    SeType openSe = SeType::SYS_2PICK_BOX_OPEN;

    void Awake() override { home_ = sprite_->gameObject().LocalPosition(); }
    void OnDisable() override { Free(); }
    void Fields(engine::Binder&) override;

private:
    static engine::Routine Opening(engine::Ref<TreasureBox>, std::function<void()> opened);
    static engine::Routine Growing(engine::Ref<TreasureBox>, Growth, std::function<void()> done);
    void Begin();  // nobody can touch anything until Free
    void Free();
    engine::Ref<engine::Sprite> sprite_;
    engine::Ref<engine::GameObject> light_;    // shown when it is open
    engine::Ref<engine::GameObject> cover_;    // keeps touches away
    engine::Ref<engine::GameObject> forward_;  // where it opens
    std::shared_ptr<void> keys_;               // the back key rests as long as this lives
    engine::RunningRoutine opening_;
    engine::Vec3 home_{0};
    int grade_ = 0;
};
}  // namespace quivel
