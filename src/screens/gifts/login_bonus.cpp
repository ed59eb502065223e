// The daily login bonus: it stamps today's place on a card of rewards, shows the next reward, and then opens home. If
// anything fails, it goes straight to home.
#include "net/requests/missions/login_bonus.h"

#include <array>

#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "engine/ui/lists.h"
#include "framework/assets/asset_paths.h"
#include "game/dialog/dialog_base.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/panels/achievement_window_base.h"
#include "game/panels/reward_base.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/master.h"
#include "screens/gifts/gifts.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using engine::Ease;
using engine::Ref;
using engine::Vec3;
namespace tween = engine::tween;

class LoginBonusItem : public engine::Component {  // a place on the card
public:
    // Later calls switch just the stamp and the mark, so both captions are filled here.
    void Show(const Reward& reward, bool isObtained) {
        count_->text = GroupedNumber(reward.num);
        obtained_->text = Text("LoginBonus_0001"), next_->text = Text("LoginBonus_0004");
        ShowRewardIcon(*picture_, files_, reward.UserGoodsData.GoodsType, reward.UserGoodsData.Id);
        SetObtain(isObtained);
        SetNext(false);
    }
    // A stamped place dims its picture to 45 percent and hides the number. Passing false restores
    // both, which StampToday needs when the card starts again.
    void SetObtain(bool isObtained) {
        stamp_->SetActive(isObtained);
        picture_->alpha = isObtained ? 0.45f : 1;
        count_->alpha = isObtained ? 0 : 1;
    }
    void SetNext(bool isNext) { nextMark_->SetActive(isNext); }
    void Fields(engine::Binder& b) override {
        b("picture", picture_), b("count", count_), b("obtained", obtained_), b("stamp", stamp_);
        b("next", next_), b("nextMark", nextMark_);
    }

private:
    Ref<engine::Picture> picture_;
    Ref<engine::Label> count_, obtained_, next_;
    Ref<engine::GameObject> stamp_, nextMark_;
    AssetGroup files_;
};

// Ask stores the bonus, AddFiles lists its pictures and starts loading the effects, IsReady waits
// for those, and Show builds the first card and starts Execute. From then on the routines lead the
// screen, and taps just set flags that they wait for.
class LoginBonusUI : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("background", background_), b("title", title_), b("period", period_), b("card", card_);
        b("column", column_), b("rowOriginal", rowOriginal_), b("itemOriginal", itemOriginal_);
        b("nextInfo", nextInfo_), b("nextGround", nextGround_), b("nextText", nextText_), b("cover", cover_);
        b("skipButton", skipButton_), b("touchArea", touchArea_), b("touchPrompt", touchPrompt_);
    }
    void onFirstStart() override {
        skipButton_->onClick.Set([this] { PushTurnButton(); });
        touchArea_->onClick.Set([this] { PushTurnButton(); });
        // Notes the final heights before an animation has moved the headings. SinkHeadings
        // measures its distances from them.
        for (auto const& heading : {title_, period_})
            headings_.emplace_back(heading, heading->gameObject().LocalPosition().y);
        UIBase::onFirstStart();
    }
    void onClose() override {
        AnsweredScreen::onClose();
        // The three routines work on the parts of this screen, so they are stopped before the
        // effect files are released.
        way_.Stop(), stamping_.Stop(), loading_.Stop();
        effectFiles_.Release();
    }
    // A tap skips the stamping, and afterwards continues. The back key only closes the dialog with the reward.
    void PushTurnButton() override {
        // The two branches exclude each other, because ShowCards shows the prompt after End has
        // cleared isStamping_. At other moments, such as while a card turns, a tap does nothing.
        if (isStamping_) {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            isSkipped_ = true;
        } else if (touchPrompt_->ActiveSelf()) {
            Ui().PlaySe(SeType::SYS_FEED_TEXT);
            isTouched_ = true;
        }
    }

private:
    using Self = Ref<LoginBonusUI>;
    // These values index effects_ and the sounds in ShowEffect, and they follow the order of the
    // names in LoadEffects, so the three must be changed together. Count is the size of the array.
    enum Stamp { Usual, Large, Next, Count };
    static constexpr int LARGE_REWARD_EFFECT_ID = 2;

    // Returns no tasks, since ReadLoginBonus supplies the data right here. AddFiles and Show
    // depend on bonus_ being filled.
    std::vector<TaskPtr> Ask() override {
        bonus_ = ReadLoginBonus();
        return {};
    }
    void AddFiles(Names& files) override {
        auto const add = [&](const std::string& name, AssetLoadPathType type) {
            // A name without a path is left out instead of being requested.
            if (auto const path = GetAssetTypePath(name, type, false); !path.empty()) files.push_back(path);
        };
        for (auto const& card : bonus_.cards) {
            add(card.BgImageName, AssetLoadPathType::Background);
            for (auto const& reward : card.RewardList) add(reward.UserGoodsData.Thumbnail(), AssetLoadPathType::Item);
        }
        // Reset before the routine starts, so that IsReady cannot see the value of an earlier run.
        areEffectsThere_ = false;
        loading_ = StartRoutine(LoadEffects(this));
    }
    static engine::Routine LoadEffects(Self self) {
        auto const take = [self](const Effects2d::Objects& made, const Effects2d::Names& files) {
            if (!self) return;
            self->effectFiles_.Load(files);
            // Stops at the shorter of the two lengths. An effect that was not made leaves its slot
            // as it was, and ShowEffect copes with an empty one.
            for (std::size_t i = 0; i < std::min<std::size_t>(made.size(), Count); ++i) {
                if (!made[i]) continue;
                // As a child of the card, the effect follows when the card is scaled or shaken.
                made[i]->SetParent(&self->card_->gameObject(), false);
                made[i]->SetLayer(self->gameObject().layer, true);
                self->effects_[i] = made[i];
            }
        };
        Effects2d::Names names{"cmn_login_icon_1", "cmn_login_icon_2", "cmn_login_icon_3"};
        co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(std::move(names), take);
        // Set when the loading has ended, even if single effects are missing, so these do not hold
        // up the screen.
        self->areEffectsThere_ = true;
    }
    bool IsReady() const override { return areEffectsThere_; }
    void Show() override {
        // Must come before front(), which is undefined for an empty vector.
        if (bonus_.cards.empty()) throw std::runtime_error("there is nothing to stamp");
        Build(bonus_.cards.front());
        cover_->alpha = 0;
        way_ = StartRoutine(Execute(this));
    }

    // ---- a card
    void Build(const LoginBonus::Card& card) {
        // Walks over a copy of the child list, because destroying rows may change the list itself.
        for (auto* const row : std::vector(column_->gameObject().Children())) row->SetActive(false), row->Destroy();
        items_.clear();
        std::size_t const all = card.RewardList.size(),
                          most = std::size_t(rowOriginal_->GetComponent<engine::Grid>()->maxPerLine);
        // Rounds up: 7 rewards with at most 5 in a line give 6 / 5 + 1 = 2 rows. A limit of 0
        // counts as 1 to avoid a division by zero.
        std::size_t const rows = (all - 1) / std::max<std::size_t>(most, 1) + 1;
        for (std::size_t i = 0, next = 0; i < rows; ++i) {  // the first rows get the remaining places
            auto& row = engine::AddChild(column_->gameObject(), *rowOriginal_);
            row.SetActive(true);
            // 7 rewards in 2 rows give 3 + 1 = 4 places and then 3 + 0 = 3. next runs on across
            // the rows.
            for (std::size_t k = 0; k < all / rows + (i < all % rows); ++k, ++next) {
                auto& item = engine::AddChild(row, *itemOriginal_);
                item.SetActive(true);
                // Places before today's are stamped from the start: with index 3 these are places
                // 0 to 2. Today's stays open until StampToday reaches it.
                items_.emplace_back(item.NeedComponent<LoginBonusItem>())
                    ->Show(card.RewardList[next], next < card.ThisTimeRewardIndex);
            }
            row.GetComponent<engine::Grid>()->Reposition();
        }
        // The rows have arranged their own places by now, and this arranges the rows.
        column_->Reposition();
        title_->text = card.Title;
        using Format = ConvertTime::FORMAT;
        // A card without a period gets an empty text, which also removes the dates of the card
        // before.
        period_->text = card.period
                            ? Text("LoginBonus_0003",
                                   {ConvertTime::ToLocal(card.period->begin, card.period->end, Format::TIME_DATE_LONG)})
                            : "";
        background_->mainTexture =
            GameAssets::Load<engine::Texture>(GetAssetTypePath(card.BgImageName, AssetLoadPathType::Background, true));
        // Card and headings begin invisible; ComeIn fades them in, and End makes them visible if
        // that was cut short.
        card_->alpha = title_->alpha = period_->alpha = 0;
        nextInfo_->gameObject().SetActive(false);
        touchPrompt_->SetActive(false);
        // End hid the button after the previous card, so it has to come back here.
        skipButton_->gameObject().SetActive(true);
        // Done while building, not while stamping, so that skipping the animation does not lose
        // the mark.
        MarkAsNew(card.Today().UserGoodsData);
    }
    static void MarkAsNew(const UserGoods& goods) {
        auto const master = Master::Current();
        if (goods.GoodsType == UserGoods::Type::Sleeve) master->SleeveMgr.SetNew(goods.Id);
        if (goods.GoodsType == UserGoods::Type::Emblem) master->EmblemMgr.SetNew(goods.Id);
        if (goods.GoodsType == UserGoods::Type::Degree) master->DegreeMgr.SetNew(goods.Id);
    }
    // The sound plays even without an effect. The effect is switched off, moved and switched on
    // again, so that one still showing from an earlier stamp appears anew at this place.
    void ShowEffect(Stamp stamp, LoginBonusItem& item) {
        constexpr SeType sounds[] = {SeType::LOGIN_BONUS_STAMP_1, SeType::LOGIN_BONUS_STAMP_2,
                                     SeType::LOGIN_BONUS_STAMP_NEXT};
        Ui().PlaySe(sounds[stamp]);
        if (!effects_[stamp]) return;
        effects_[stamp]->SetActive(false);
        effects_[stamp]->SetPosition(item.gameObject().Position());
        effects_[stamp]->SetActive(true);
    }
    void HideEffects() {
        for (auto const& effect : effects_)
            if (effect) effect->SetActive(false);
    }

    // ---- the sequence
    static engine::Routine Execute(Self self) {
        // An exception from the sequence is logged, and the change of scene stands after the try
        // block, so it happens after success and failure alike.
        try {
            co_await ShowCards(self);
        } catch (const std::exception& e) { engine::LogError(std::string("the login bonus breaks off: ") + e.what()); }
        Ui().ChangeViewScene(ViewScene::MyPage);
    }
    static engine::Routine ShowCards(Self self) {
        while (Ui().isFading()) co_await engine::NextFrame();
        auto& sound = Game().GetSoundMgr();
        // Replaces the two special title tunes by the normal one and leaves other music alone.
        if (sound.IsPlayBGM(BgmType::TITLE_SPECIAL_1) || sound.IsPlayBGM(BgmType::TITLE_SPECIAL_2))
            sound.Stop_Play_BGM(BgmType::TITLE);
        for (std::size_t i = 0; i < self->bonus_.cards.size(); ++i) {
            // The first card was already built by Show.
            if (i) co_await Turn(self, i);
            self->isSkipped_ = self->isTouched_ = false;
            self->isStamping_ = true;
            // Stamping runs as a routine of its own, so that End can stop it halfway while this
            // loop goes on.
            self->stamping_ = self->StartRoutine(StampToday(self, i));
            // Ends on a skip or when StampToday clears the flag. IsDone also covers a routine that
            // ended before its last line, which would otherwise leave this waiting forever.
            auto const isOver = [self] { return self->isSkipped_ || !self->isStamping_ || self->stamping_.IsDone(); };
            co_await engine::Until(isOver);
            bool const wasSkipped = self->isSkipped_;
            self->End();
            // A skip also counts as the tap to continue, so the prompt appears just after a
            // sequence that was watched to its end.
            if (!wasSkipped) {
                self->touchPrompt_->SetActive(true);
                auto const isTouched = [self] { return self->isTouched_; };
                co_await engine::Until(isTouched);
                self->touchPrompt_->SetActive(false);
            }
            // The extra rewards belong to the whole bonus and not to a card, so they are shown
            // once, before a second card turns up.
            if (i == 0) co_await TellOfContinuous(self);
        }
    }
    // Changes to the next card while the screen is covered.
    static engine::Routine Turn(Self self, std::size_t card) {
        constexpr float time = 0.3f, WAIT_TIME_BEFORE_FADEIN = 0.2f;
        self->HideEffects();
        tween::AlphaTo(self->cover_->gameObject(), {.to = 1, .time = time});
        // Waits as long as the cover needs to become opaque, so that Build exchanges the card
        // unseen. The whole change takes 0.3 + 0.2 + 0.3 = 0.8 seconds.
        co_await engine::Seconds(time);
        self->Build(self->bonus_.cards[card]);
        co_await engine::Seconds(WAIT_TIME_BEFORE_FADEIN);
        tween::AlphaTo(self->cover_->gameObject(), {.to = 0, .time = time});
        co_await engine::Seconds(time);
    }
    // Brings card, background and headings to their final state, whether StampToday finished or
    // was cut off. The routine is stopped first, so that it cannot start new tweens after the
    // others are stopped.
    void End() {
        isStamping_ = false;
        stamping_.Stop();
        skipButton_->gameObject().SetActive(false);
        nextInfo_->gameObject().SetActive(false);
        // A stopped tween leaves its object wherever it was, such as at scale 1.1 or off centre
        // from the shaking, so scale and position are reset too.
        for (engine::Component* const part : std::initializer_list<engine::Component*>{card_.Get(), background_.Get()})
            tween::Stop(part->gameObject()), part->gameObject().SetLocalScale(Vec3(1)),
                part->gameObject().SetLocalPosition(Vec3(0));
        for (auto const& [heading, y] : headings_) tween::Stop(heading->gameObject());
        // A time of 0 puts the headings at their final heights.
        SinkHeadings(0, 0);
        card_->alpha = title_->alpha = period_->alpha = 1;
        // After a skip the reward's dialog may still be open. If the player has closed it, the Ref
        // is empty.
        if (rewardDialog_) rewardDialog_->Close();
    }
    // The Ref turns empty once the dialog is gone. An empty one passes at once, so a dialog that
    // could not be created does not block the sequence.
    static engine::Routine IsClosed(Ref<DialogBase> dialog) {
        auto const isClosed = [dialog] { return !dialog; };
        co_await engine::Until(isClosed);
    }
    static engine::Routine TellOfContinuous(Self self) {
        constexpr float TIME_1 = 0.6f, TIME_2 = 0.2f;
        float pause = TIME_1;
        for (auto const& reward : self->bonus_.continuous) {
            // The first reward waits 0.6 seconds and the later ones 0.2, because exchange returns
            // the old pause and stores the short one.
            co_await engine::Seconds(std::exchange(pause, TIME_2));
            auto* const dialog = RewardBase::CreateDialog(
                reward.name, {{reward.UserGoodsData.GoodsType, reward.UserGoodsData.Id, reward.num}});
            if (dialog) co_await IsClosed(dialog);
        }
    }

    // Moves title and dates down. above: distance from their final positions.
    void SinkHeadings(float above, float time) {
        // Adds the distance to the stored height, not to the current one, so repeated calls do not
        // add up. x and z are kept.
        for (auto const& [heading, y] : headings_)
            tween::MoveTo(heading->gameObject(), {.vector = {engine::Keep, y + above, engine::Keep},
                                                  .time = time,
                                                  .ease = Ease::OutQuad,
                                                  .isLocal = true});
    }
    // Card and background zoom in, fast at first and then slowly.
    static engine::Routine ComeIn(Self self) {
        constexpr float TIME_0 = 0.3f, TIME_1 = 0.7f;
        auto& board = self->card_->gameObject();
        auto& ground = self->background_->gameObject();
        auto const shrink = [&](float card, float background, float time) {
            tween::ScaleTo(board, {.vector = Vec3(card), .time = time, .ease = Ease::OutQuad});
            tween::ScaleTo(ground, {.vector = Vec3(background), .time = time, .ease = Ease::OutQuad});
        };
        Ui().PlaySe(SeType::SYS_WINDOW_MOVE);
        // The card shrinks from 5 to 1.1 in 0.3 seconds and to 1 in another 0.7, the background
        // from 1.2 over 1.02 to 1. The headings follow in the same steps with distances of 100, 10
        // and 0.
        board.SetLocalScale(Vec3(5)), ground.SetLocalScale(Vec3(1.2f));
        self->SinkHeadings(100, 0);
        for (engine::Component* const part :
             std::initializer_list<engine::Component*>{self->card_.Get(), self->title_.Get(), self->period_.Get()})
            tween::AlphaTo(part->gameObject(), {.to = 1, .time = TIME_0});
        shrink(1.1f, 1.02f, TIME_0);
        self->SinkHeadings(10, TIME_0);
        co_await engine::Seconds(TIME_0);
        shrink(1, 1, TIME_1);
        self->SinkHeadings(0, TIME_1);
        co_await engine::Seconds(TIME_1);
    }
    // Zooms the card in, stamps today's place, waits until the reward's dialog is closed, and then
    // points out the next reward. End can stop it at a wait, so it must not hold steps that have
    // to happen.
    static engine::Routine StampToday(Self self, std::size_t index) {
        auto const& card = self->bonus_.cards[index];
        auto& board = self->card_->gameObject();
        co_await ComeIn(self);

        auto const today = self->items_[card.ThisTimeRewardIndex];
        self->ShowEffect(card.Today().effectId == LARGE_REWARD_EFFECT_ID ? Large : Usual, *today);
        tween::ScaleFrom(today->gameObject(), {.vector = Vec3(0.1f), .time = 0.4f, .ease = Ease::OutBack});
        tween::ShakePosition(board, {.vector = Vec3(4, 4, 0), .time = 0.3f, .isLocal = true});
        co_await engine::Seconds(0.8f);
        auto const& reward = card.Today();
        // Kept in a member so that End can close the dialog when the player skips.
        self->rewardDialog_ = RewardBase::CreateDialog(
            card.Title, {{reward.UserGoodsData.GoodsType, reward.UserGoodsData.Id, reward.num}});
        co_await IsClosed(self->rewardDialog_);
        self->HideEffects();
        today->SetObtain(true);

        // Null means that no reward follows; the mark and the banner are then left out.
        if (auto const* const next = card.Next()) {
            co_await engine::Seconds(0.4f);
            // Next() has to point into RewardList, for the distance from its first element is the
            // index: the fourth reward gives 3.
            auto const place = std::size_t(next - card.RewardList.data());
            if (place == 0) {  // the card starts again
                Ui().PlaySe(SeType::SYS_WINDOW_MOVE);
                tween::AlphaTo(board, {.to = 0, .time = 0.3f});
                co_await engine::Seconds(0.4f);
                // The wait of 0.4 seconds outlasts the fade of 0.3, so the stamps, today's
                // included, vanish while the card is invisible.
                for (auto const& item : self->items_) item->SetObtain(false);
                tween::AlphaTo(board, {.to = 1, .time = 0.3f});
                tween::ScaleFrom(board, {.vector = Vec3(0.5f), .time = 0.5f, .ease = Ease::OutExpo});
                co_await engine::Seconds(0.5f);
            }
            self->items_[place]->SetNext(true);
            self->ShowEffect(Next, *self->items_[place]);
            co_await engine::Seconds(0.5f);
            co_await DisplayNextInfo(self, *next);
        }
        // Tells ShowCards that the sequence is over; the prompt to continue follows.
        self->isStamping_ = false;
    }
    // A banner slides in, stops long enough to be read, and slides out.
    static engine::Routine DisplayNextInfo(Self self, Reward next) {
        constexpr float aside = 1500, NEXTLABEL_MOVEIN_SEC = 0.5f, NEXTLABEL_MOVEOUT_SEC = 0.3f;
        auto& strip = self->nextInfo_->gameObject();
        auto& ground = self->nextGround_->gameObject();
        // Serves both ways: shown is the opacity and also the height of the ground, which stops at
        // 0.01 so that its scale does not become zero.
        auto const fly = [&](float x, float shown, float time) {
            constexpr auto ease = Ease::InOutExpo;
            Ui().PlaySe(SeType::SYS_MAP_CUTIN_TEXT);
            tween::AlphaTo(strip, {.to = shown, .time = time});
            tween::MoveTo(strip,
                          {.vector = {x, engine::Keep, engine::Keep}, .time = time, .ease = ease, .isLocal = true});
            tween::ScaleTo(ground, {.vector = {1, std::max(shown, 0.01f), 1}, .time = time, .ease = ease});
        };
        self->nextText_->text = Text("LoginBonus_0002", {next.UserGoodsData.Name(), GroupedNumber(next.num)});
        self->nextInfo_->alpha = 0;
        strip.SetLocalPosition({aside, strip.LocalPosition().y, 0});
        ground.SetLocalScale({1, 0.01f, 1});
        strip.SetActive(true);
        fly(0, 1, NEXTLABEL_MOVEIN_SEC);
        // Includes the 0.5 seconds of moving in, so the banner rests for 1.6 seconds.
        co_await engine::Seconds(2.1f);
        // Leaves on the side opposite to where it came from, at -1500 instead of 1500.
        fly(-aside, 0, NEXTLABEL_MOVEOUT_SEC);
        co_await engine::Seconds(NEXTLABEL_MOVEOUT_SEC);
        strip.SetActive(false);
    }

    LoginBonus bonus_;
    Ref<engine::Picture> background_;
    Ref<engine::Label> title_, period_, nextText_;
    Ref<engine::Panel> card_, nextInfo_;
    Ref<engine::Grid> column_;
    Ref<engine::GameObject> rowOriginal_, itemOriginal_, touchPrompt_;
    Ref<engine::Sprite> cover_, nextGround_;
    std::vector<std::pair<Ref<engine::Label>, float>> headings_;  // labels and their final positions
    Ref<engine::Button> skipButton_, touchArea_;
    std::vector<Ref<LoginBonusItem>> items_;
    std::array<Ref<engine::GameObject>, Count> effects_;
    Ref<DialogBase> rewardDialog_;
    // Separate handles for Execute, StampToday and LoadEffects: End stops the stamping while
    // Execute, which called it, keeps running.
    engine::RunningRoutine way_, stamping_, loading_;
    AssetGroup effectFiles_;
    bool areEffectsThere_ = false, isStamping_ = false, isSkipped_ = false, isTouched_ = false;
};
}  // namespace
// The classes are in an unnamed namespace, so other files get their component types through these
// two functions.
const engine::ComponentType& LoginBonusType() { return engine::TypeOf<LoginBonusUI>(); }
const engine::ComponentType& LoginBonusItemType() { return engine::TypeOf<LoginBonusItem>(); }
}  // namespace quivel
