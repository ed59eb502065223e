/*
 * Runs the show of a draw as a chain of coroutines on one component. Make builds it with an empty
 * stage, Play stores the data and starts Show, and Show awaits one step after the other: figure,
 * balls, stamps, lines, rewards. Skip stops this chain, clears the stage and starts ShowAllRewards
 * instead. Both ways end in Finish, which calls the callback, but the screen stays covered until
 * End. The steps read draw_ and squares_ through the component, so Play must not be called again
 * while they run.
 */
#include "screens/campaigns/bingo/bingo_presentation.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/global/places.h"
#include "game/input_mgr.h"
#include "game/panels/reward_base.h"
#include "game/panels/treasure_box.h"
#include "game/ui/ui_manager.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/shared/texts.h"
#include "screens/shop/opening/show_effects.h"

namespace quivel::Bingo {
using engine::GameObject, engine::Ref, engine::Routine, engine::Seconds, engine::Vec2, engine::Vec3;
namespace tween = engine::tween;

// FADE_TIME is both the length of a fade and the time Show waits for it, since Fade returns at
// once.
static constexpr float FADE_TIME = 0.6f, PURCHASE_ANIMATION_WAIT_TIME = 2.2f, LOGIN_ANIMATION_WAIT_TIME = 1.25f,
                       BALL_FALL_TIME = 0.7f, BLOCK_LIGHT_DELAY = 0.06f;

// Lays the balls out in up to three centred rows, each from left to right. Six balls give x =
// -160, 0, 160 at y = 80 and again at y = -80; a row of four starts at (0 - 1.5) * 160 = -240. For
// zero or more than ten balls the result is empty, and BingoMovement then drops none.
std::vector<Vec2> BallPositions(std::size_t count) {
    struct Row {
        int balls;
        float y;
    };
    // Entry n - 1 is for n balls. Rows left out are zero and add no ball.
    static constexpr Row rows[][3] = {{{1, 0}},
                                      {{2, 0}},
                                      {{3, 0}},
                                      {{4, 0}},
                                      {{5, 0}},
                                      {{3, 80}, {3, -80}},
                                      {{2, 160}, {3, 0}, {2, -160}},
                                      {{3, 160}, {2, 0}, {3, -160}},
                                      {{3, 160}, {3, 0}, {3, -160}},
                                      {{3, 160}, {4, 0}, {3, -160}}};
    constexpr float space = 160;
    std::vector<Vec2> all;
    if (count < 1 || count > std::size(rows)) return all;
    for (auto const& [balls, y] : rows[count - 1])
        for (int i = 0; i < balls; ++i) all.emplace_back((float(i) - float(balls - 1) / 2) * space, y);
    return all;
}

// Leaves the presentation ready for Play, with the cover off. ClearStage comes near the end
// because it uses the figures and the final skip_, which have to be set up before it.
BingoPresentation& BingoPresentation::Make(std::shared_ptr<ShowEffects> effects, engine::Texture* lines) {
    auto& place = *UIManager::GetInstance()->MyPageUICameraObj;  // on the footer's layer
    auto& object = engine::MakeTemplate("UI/layoutParts/BingoPresentation", &place);
    object.SetLocalPosition(Vec3(0));
    object.SetLocalScale(Vec3(1));
    object.SetLayer(place.layer, true);
    auto& show = object.NeedComponent<BingoPresentation>();
    show.effects_ = std::move(effects);
    show.lines_->mainTexture = lines;
    object.SetActive(true);
    show.figureSet_->SetLayer(Global::LayerByName("MyPageSet"), true);  // only the presentation's own camera draws it
    show.figureSet_->SetActive(true);
    float const unit = show.figureSet_->LossyScale().y;
    // An orthographic size is half the height of the view in world units: a film 1000 high at a
    // scale of 0.002 gives 1. The clip planes are converted with the same scale.
    show.camera_->orthographicSize = float(show.film_->height) / 2 * unit;
    show.camera_->nearClipPlane = unit, show.camera_->farClipPlane = 2000 * unit;
    for (std::size_t i = 0; i < std::size(Figures); ++i) {
        show.figures_[i]->Initialize(Figures[i], *show.film_, *show.camera_);
        show.figures_[i]->gameObject().SetActive(false);
    }
    auto& host = UiHost::Get();
    // The button in the template only serves as a model: it is hidden, and skip_ then points to
    // the one on the System layer. That one is not part of the presentation, so OnDestroy has to
    // destroy it separately and its handler checks the Ref first.
    auto& skip = host.Add(UiHost::Layer::System, *show.skip_);
    skip.SetLocalPosition(show.skip_->LocalPosition());
    show.skip_->SetActive(false);
    show.skip_ = skip;
    skip.SetActive(false);
    skip.GetComponentInChildren<engine::Button>(true)->onClick.Set([self = Ref(show)] {
        if (!self) return;
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        self->Skip();
    });
    show.tap_->NeedComponent<engine::Button>().onClick.Set([self = Ref(show)] {
        if (self) self->isTapped_ = true;
    });
    show.ClearStage();
    show.cover_->SetActive(false);
    return show;
}
void BingoPresentation::Remove() { gameObject().Destroy(); }
void BingoPresentation::OnDestroy() {
    LockKeys(false);
    if (skip_) skip_->Destroy();
    if (boxPanel_) boxPanel_->Destroy();
}

// Locks again even if the keys are locked, because dialogs may have unlocked them. Only unlocks its own lock.
void BingoPresentation::LockKeys(bool isLocked) {
    // A second unlock returns here, so End followed by OnDestroy doesn't lift a lock that others
    // have set in between.
    if (std::exchange(isLocked_, isLocked) == isLocked && !isLocked) return;
    if (auto* const game = GameMgr::GetIns()) game->GetInputMgr().isBackKeyEnable = !isLocked;
}
void BingoPresentation::Play(const BingoInfoData& info, BingoDrawTaskData draw, Squares squares,
                             std::function<void()> onShown) {
    info_ = info, draw_ = std::move(draw), squares_ = std::move(squares), onShown_ = std::move(onShown);
    cover_->SetActive(true);
    LockKeys(true);
    show_ = StartRoutine(Show(Ref(*this)));
}
void BingoPresentation::End() {
    cover_->SetActive(false);
    LockKeys(false);
}
void BingoPresentation::Finish() {
    skip_->SetActive(false);
    // The callback is taken out before the call, so a second Finish would call nothing.
    if (auto const shown = std::exchange(onShown_, {})) shown();
}

// ---- the sequence
Routine BingoPresentation::Show(Self self) {
    auto const& draw = self->draw_;
    self->Fade(0, 1);
    co_await Seconds(FADE_TIME);
    self->skip_->SetActive(true);
    if (draw.IsBingoLoginBonus) {
        co_await PlayFigure(self, 0, "anime", "se_bng_usagi_appear", LOGIN_ANIMATION_WAIT_TIME);
        co_await Seconds(0.3f);
    } else {
        co_await PlayFigure(self, 1, "extra", "se_bng_usagi_lottery", PURCHASE_ANIMATION_WAIT_TIME);
        co_await BingoMovement(self);
    }
    // The balls go while the background is still dark, before the fade uncovers the sheet for the
    // stamps.
    for (auto const& ball : self->balls_)
        if (ball) ball->gameObject().Destroy();
    self->balls_.clear();
    self->Fade(1, 0);
    co_await Seconds(FADE_TIME);
    co_await PlayStamp(self);
    if (!draw.CompletedLineConditionList.empty()) co_await ShowBingoAnimationAndEffects(self);
    std::vector<ReceivedReward> const ofLines(draw.LineRewardData.begin(), draw.LineRewardData.end());
    if (!ofLines.empty()) co_await ShowRewards(self, "Bingo_0022", ofLines);
    if (!draw.TreasureBoxReawrdList.empty()) {
        co_await OpenBox(self);
        co_await ShowRewards(self, "Bingo_0021", draw.TreasureBoxReawrdList);
    }
    self->Finish();
}

void BingoPresentation::Fade(float from, float to) {
    dark_->gameObject().SetActive(true);
    // An earlier fade would keep writing to the alpha, so it is stopped before the start value is
    // set.
    tween::Stop(dark_->gameObject());
    dark_->alpha = from;
    tween::AlphaTo(dark_->gameObject(), {.to = to, .time = FADE_TIME, .ease = engine::Ease::Linear});
}
Routine BingoPresentation::PlayFigure(Self self, std::size_t index, const char* motion, const char* cue,
                                      float seconds) {
    Ref<SkelvaDisplay> const figure = self->figures_[index];
    self->figureSet_->SetActive(true);
    figure->gameObject().SetActive(true);
    figure->StartMotion(motion);
    co_await engine::NextFrame();
    self->film_->gameObject().SetActive(true);
    PlayBingoSe(cue);
    co_await Seconds(seconds);
    self->film_->gameObject().SetActive(false);
    figure->gameObject().SetActive(false);
    self->figureSet_->SetActive(false);
}

// The balls fall one by one, lie on the ground, and then all turn at once.
Routine BingoPresentation::BingoMovement(Self self) {
    constexpr float untilReveal = 1.3f, reveal = 0.4f, seen = 3;
    auto const& hits = self->draw_.HitSquareIdList;
    auto const places = BallPositions(hits.size());
    for (std::size_t i = 0; i < places.size(); ++i) {
        auto& object = engine::AddChild(*self->ballRoot_, *self->ballOriginal_);
        object.SetActive(true);
        auto& ball = object.NeedComponent<BingoBall>();
        self->balls_.emplace_back(ball);
        // The starts spread over less than a second whatever the number: five balls start at 0,
        // 0.2, 0.4, 0.6 and 0.8 s. Even with ten, the last starts at 0.9 s, before the reveal at
        // 1.3 s.
        float const delay = float(i) / float(places.size());
        ball.Fall(places[i], delay);
        float const floor = self->ballRoot_->TransformPoint(Vec3(places[i], 0)).y;
        self->StartRoutine(PlayDust(self, Ref(ball), floor, delay));
    }
    co_await Seconds(untilReveal);
    for (auto const& ball : self->balls_) self->effects_->Add("cmn_bingo_ball_2", ball->gameObject());
    PlayBingoSe("se_sys_bng_number_open_pre_01");
    co_await Seconds(reveal);
    PlayBingoSe("se_sys_bng_number_open_01");
    for (std::size_t i = 0; i < self->balls_.size(); ++i)
        self->balls_[i]->Turn(self->info_.GetDisplayIdBySquareId(hits[i]));
    co_await Seconds(seen);
}
// Runs beside BingoMovement, once per ball, and on the presentation rather than on the ball, so
// the ball may be gone after a wait and is checked before use. The waits add up: the clouds come
// about 0.115 s and 0.341 s after the delay.
Routine BingoPresentation::PlayDust(Self self, Ref<BingoBall> ball, float floor, float delay) {
    struct Touch {
        float after, depth;
    };
    static constexpr Touch touches[] = {{0.164f, 0.95f}, {0.323f, 0.98f}};  // when the ball touches the ground
    std::vector<Ref<GameObject>> dust;
    co_await Seconds(delay);
    for (auto const& [after, depth] : touches) {
        co_await Seconds(BALL_FALL_TIME * after);
        if (!ball) break;
        auto const place = ball->gameObject().Position();
        auto* const cloud = self->effects_->Add("cmn_bingo_ball_1", *self->dustRoot_);
        if (!cloud) break;
        // Measured from where the ball will rest, not from where it is in its bounce. With a
        // resting centre at 100 and the bottom 50 below it, the first cloud appears at 100 - 50 *
        // 0.95 = 52.5.
        cloud->SetPosition({place.x, floor - (place.y - ball->Bottom().y) * depth, place.z});
        dust.emplace_back(*cloud);
    }
    co_await Seconds(0.4f);
    for (auto const& cloud : dust)
        if (cloud) cloud->Destroy();
}

// Completed lines light up one by one, each of them square by square.
Routine BingoPresentation::PlayStamp(Self self) {
    auto const squareOf = [&squares = self->squares_](int id) -> BingoSheetBlock* {
        // Square ids count from 1. An id outside the sheet, or a square that is gone, gives null.
        return id > 0 && std::size_t(id) <= squares.size() ? squares[std::size_t(id) - 1].Get() : nullptr;
    };
    PlayBingoSe("se_sys_bng_stamp_01");
    // From here on time is only added up: stamps, lights and sounds get their delays at once, and
    // the single wait is at the end.
    float time = 0.05f;
    for (int const id : self->draw_.HitSquareIdList) {
        if (auto* const square = squareOf(id))
            square->StampDown(time);
        else
            engine::LogError("A bingo has opened a square that isn't there: " + std::to_string(id));
        time += 0.03f;
    }
    int const gap = self->info_.SquaresPerLine() == 3 ? 10 : 8;
    int line = 0;
    for (auto ids : self->draw_.CompletedLineConditionList) {
        std::ranges::sort(ids);
        int const count = int(ids.size());
        // Adds the pause and the line together; the delays below count back from the end. Three
        // squares take (3 + 10) * 0.06 = 0.78 s, and their lights start 0.18, 0.12 and 0.06 s
        // before that end. Five squares with a gap of 8 also take 0.78 s.
        time += float(count + gap) * BLOCK_LIGHT_DELAY;
        for (int i = 0; i < count; ++i) {
            auto* const square = squareOf(ids[std::size_t(i)]);
            if (!square) continue;
            float const delay = time - float(count - i) * BLOCK_LIGHT_DELAY;
            if (i == 0) square->PlaySe(line, delay);
            square->LightOn(delay);
        }
        ++line;
    }
    // Without lines, the last stamp ends at time + 0.12. With lines, the last light runs until
    // time + 0.44, so it is still fading when the next step begins.
    co_await Seconds(time + 0.15f);
}

Routine BingoPresentation::ShowBingoAnimationAndEffects(Self self) {
    auto const play = [&show = *self](GameObject& original) -> GameObject& {
        auto& object = engine::AddChild(*show.bingoRoot_, original);
        object.SetLocalPosition(original.LocalPosition());
        object.SetActive(true);
        // Remembered so that ClearStage can destroy it if the player skips before the tap.
        show.animations_.emplace_back(object);
        object.NeedComponent<TweenAnimationGroup>().Play();
        return object;
    };
    self->bingoRoot_->SetActive(true);
    PlayBingoSe("se_sys_bng_bingo_01");
    self->effects_->Add("cmn_bingo_cmp_1", play(*self->bingoAnimation_));
    co_await Seconds(0.32f);
    if (auto const lines = self->draw_.CompletedLineConditionList.size(); lines > 1) {
        auto& group = play(*self->linesAnimation_);
        for (auto* const label : group.GetComponentsInChildren<engine::Label>(true))
            label->text = Text("Bingo_Lines", {int(lines)});
        co_await Seconds(2);
    }
    // Reset first, because a tap left over from an earlier draw would end the wait at once.
    self->isTapped_ = false;
    self->tap_->SetActive(true);
    auto const isTapped = [self] { return self->isTapped_; };
    co_await engine::Until(isTapped);
    for (auto const& object : self->animations_)
        if (object) object->Destroy();
    self->animations_.clear();
    self->tap_->SetActive(false);
    self->bingoRoot_->SetActive(false);
}

// ---- the rewards
Routine BingoPresentation::ShowRewards(Self self, const char* titleId, std::vector<ReceivedReward> rewards) {
    // The rewards themselves can't be skipped, so the button stays hidden from the first dialog
    // on.
    self->skip_->SetActive(false);
    auto* const dialog = RewardBase::CreateDialog(Text(titleId), RewardsToShow(rewards));
    if (!dialog) co_return;
    self->LockKeys(false);  // the dialog closes with the usual keys
    Ref<DialogBase> const shown = *dialog;
    // The Ref turns null once the dialog is destroyed, which is how its closing is noticed.
    auto const isClosed = [shown] { return !shown; };
    co_await engine::Until(isClosed);
    self->LockKeys(true);
}
Routine BingoPresentation::OpenBox(Self self) {
    constexpr int SoundGrades = 5;
    int grade = 1;
    // The box takes the best grade among its rewards, and a reward without a grade counts as 1.
    // Grade 7 would give look 6 but the cue ending in 05, as the cues stop at 5.
    for (auto const& reward : self->draw_.TreasureBoxReawrdList) grade = std::max(grade, reward.gradeId.value_or(1));
    // Shared with the callback, which may outlive this routine when Skip stops it.
    auto const isOpen = std::make_shared<bool>(false);
    auto const cue = "se_bng_box_open_0" + std::to_string(std::min(grade, SoundGrades));
    auto const opened = [isOpen] { *isOpen = true; };
    self->boxPanel_ = TreasureBox::Present(Text("Bingo_0020"), grade - 1, opened, cue);
    // Also ends if the panel is gone without having reported that it was opened, so the show
    // doesn't wait forever.
    auto const isOver = [isOpen, panel = self->boxPanel_] { return *isOpen || !panel; };
    co_await engine::Until(isOver);
    self->LockKeys(true);  // the reward box has unlocked the keys
}
// The short way after a skip: one dialog with the line rewards first and those of the box after
// them. With no rewards it goes straight to Finish, so the callback still comes.
Routine BingoPresentation::ShowAllRewards(Self self) {
    auto const& lines = self->draw_.LineRewardData;
    std::vector<ReceivedReward> all(lines.begin(), lines.end());
    all.insert(all.end(), self->draw_.TreasureBoxReawrdList.begin(), self->draw_.TreasureBoxReawrdList.end());
    if (!all.empty()) co_await ShowRewards(self, "Bingo_0024", all);
    self->Finish();
}

// ---- skipping
void BingoPresentation::Skip() {
    show_.Stop();
    StopAllRoutines();
    if (boxPanel_) boxPanel_->SetActive(false), boxPanel_->Destroy();
    ClearStage();
    for (auto const& square : squares_)
        if (square) square->CancelAnimations();
    LockKeys(true);
    show_ = StartRoutine(ShowAllRewards(Ref(*this)));
}
// Empties the stage, both for Make and for Skip. The cover, the key lock and the squares are not
// touched. Tweens are stopped before dark_ is made clear, or a running fade would darken it again.
void BingoPresentation::ClearStage() {
    skip_->SetActive(false);
    for (auto const& figure : figures_) {
        figure->StartMotion("NONE");
        figure->gameObject().SetActive(false);
    }
    figureSet_->SetActive(false);
    film_->gameObject().SetActive(false);
    tween::Stop(gameObject(), true);
    for (auto* const root : {ballRoot_.Get(), dustRoot_.Get()})
        for (auto* const object : root->Children()) object->Destroy();
    balls_.clear();
    for (auto const& object : animations_)
        if (object) object->Destroy();
    animations_.clear();
    dark_->alpha = 0;
    tap_->SetActive(false);
    bingoRoot_->SetActive(false);
}

void BingoPresentation::Fields(engine::Binder& b) {
    b("dark", dark_), b("cover", cover_), b.Template("ball", ballOriginal_), b("balls", ballRoot_);
    b("dust", dustRoot_), b("tapTrigger", tap_), b("skip", skip_), b("bingo", bingoRoot_);
    b.Template("bingoAnimation", bingoAnimation_), b.Template("linesAnimation", linesAnimation_);
    b("film", film_), b("lines", lines_), b("figureSet", figureSet_), b("figureCamera", camera_);
    // The positions matter: Show asks for 0 after a login bonus and for 1 otherwise, and Make
    // pairs them with Figures by index.
    b("loginFigure", figures_[0]), b("purchaseFigure", figures_[1]);
}
}  // namespace quivel::Bingo
