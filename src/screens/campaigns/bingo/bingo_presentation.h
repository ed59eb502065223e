// The animation of a draw: a figure turns the drum, balls fall and show their numbers, squares are stamped, lines light
// up, and the rewards appear. The player can skip it. It covers the screen and its footer, and blocks touches and the
// back key until End() is called.
//     auto& show = BingoPresentation::Make(effects, lines);
//     show.Play(info, draw, squares, [self] { … load the new sheet … show.End(); });
#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "game/widgets/moving_parts.h"
#include "game/widgets/skelva_display.h"
#include "net/requests/campaigns/bingo_tasks.h"
#include "screens/campaigns/bingo/bingo_pieces.h"

namespace quivel {
class DialogBase;
class ShowEffects;
}  // namespace quivel

namespace quivel::Bingo {
std::vector<engine::Vec2> BallPositions(std::size_t count);  // empty for more than 10 balls

class BingoPresentation : public engine::Component {
public:
    using Squares = std::vector<engine::Ref<BingoSheetBlock>>;
    static constexpr const char *Figures[] = {"spine_bingo_01", "spine_bingo_02"},
                                *Effects[] = {"cmn_bingo_ball_1", "cmn_bingo_ball_2", "cmn_bingo_cmp_1"};
    // Call this once figures and effects are loaded. lines: the shine behind the word for a completed line.
    static BingoPresentation& Make(std::shared_ptr<ShowEffects>, engine::Texture* lines);

    // info: the sheet before the draw. onShown: called when everything was shown or skipped.
    void Play(const BingoInfoData& info, BingoDrawTaskData draw, Squares squares, std::function<void()> onShown);
    void End();
    void Remove();  // removes everything at once

    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    using Self = engine::Ref<BingoPresentation>;
    static engine::Routine Show(Self);
    static engine::Routine PlayFigure(Self, std::size_t figure, const char* motion, const char* cue, float seconds);
    static engine::Routine BingoMovement(Self);
    static engine::Routine PlayDust(Self, engine::Ref<BingoBall>, float floor, float delay);
    static engine::Routine PlayStamp(Self);
    static engine::Routine ShowBingoAnimationAndEffects(Self);
    static engine::Routine ShowRewards(Self, const char* titleId, std::vector<ReceivedReward>);
    static engine::Routine OpenBox(Self);
    static engine::Routine ShowAllRewards(Self);
    void Skip();
    void Fade(float from, float to);  // the dark background
    void LockKeys(bool isLocked);
    void ClearStage();
    void Finish();

    BingoInfoData info_;
    BingoDrawTaskData draw_;
    Squares squares_;
    std::function<void()> onShown_;
    std::shared_ptr<ShowEffects> effects_;
    std::vector<engine::Ref<BingoBall>> balls_;
    engine::RunningRoutine show_;
    bool isLocked_ = false, isTapped_ = false;

    engine::Ref<engine::Panel> dark_;
    engine::Ref<engine::GameObject> cover_, ballOriginal_, ballRoot_, dustRoot_, tap_, skip_, boxPanel_;
    engine::Ref<engine::GameObject> bingoRoot_, bingoAnimation_, linesAnimation_, figureSet_;
    std::vector<engine::Ref<engine::GameObject>> animations_;
    engine::Ref<engine::Picture> film_, lines_;
    engine::Ref<engine::Camera> camera_;
    std::array<engine::Ref<SkelvaDisplay>, 2> figures_;  // one for the daily free draw, one for all others
};
}  // namespace quivel::Bingo
