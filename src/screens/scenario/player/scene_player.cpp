// A chapter's scene: people of cut paper come, speak and go before a backdrop. A tap goes on; he may let it run, read
// back, skip, and choose where the way forks.
#include <deque>

#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/scenario/scenario_summary.h"
#include "game/scenario/scene_script.h"
#include "game/scenario/temporary_voice.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/typewriter_effect.h"
#include "masterdata/class_character.h"
#include "net/requests/story/selected_story.h"
#include "screens/rows.h"
#include "screens/scenario/end/scenario_end.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref, engine::Seconds, engine::Vec3;

namespace {
constexpr float COME_TIME = 0.45f;
std::string TextAt(const std::string& path) {
    auto const* file = GameAssets::Load<engine::TextAsset>(path);
    return file ? file->text : "";
}

// ---- who stands on the stage
class SceneFigure : public engine::Component {
public:
    void Fields(engine::Binder& b) override { b("picture", picture_); }
    void Show(Ref<engine::Texture> texture) {
        if (texture) picture_->mainTexture = texture;
    }
    // From the side, as paper does.
    void Come(float x) {
        gameObject().SetActive(true);
        gameObject().SetLocalPosition({x, 0, 0});
        engine::tween::MoveFrom(gameObject(),
                                {.vector = {x < 0 ? x - 700 : x + 700, 0, 0}, .time = COME_TIME, .isLocal = true});
    }
    void Leave() {
        auto const at = gameObject().LocalPosition();
        engine::tween::MoveTo(
            gameObject(), {.vector = {at.x < 0 ? at.x - 700 : at.x + 700, 0, 0}, .time = COME_TIME, .isLocal = true});
    }
    void Light(bool isSpeaking) {
        float const light = isSpeaking ? 1 : 0.55f;
        picture_->color = {light, light, std::min(1.f, light + 0.1f), 1};
        picture_->depth = isSpeaking ? 3 : 2;
        if (isSpeaking)
            engine::tween::MoveTo(gameObject(),
                                  {.vector = {gameObject().LocalPosition().x, 8, 0}, .time = 0.12f, .isLocal = true});
    }
    bool isThere = false;

private:
    Ref<engine::Picture> picture_;
};

class Scenario : public UIBase {
public:
    void Fields(engine::Binder& b) override {
        b("background", background_), b("stage", stage_), b("window", window_), b("namePlate", namePlate_),
            b("name", name_), b("message", message_), b("typing", typing_), b("tap", tap_), b("choices", choices_);
        b("autoButton", auto_), b("skipButton", skip_), b("logButton", log_), b("autoMark", autoMark_);
        b.Template("figureOriginal", figureOriginal_), b.Template("choiceOriginal", choiceOriginal_);
    }
    void onFirstStart() override {
        IsShowFooterMenu = false;
        tap_->onClick.Set([this] { Tap(); });
        auto_->onClick.Set([this] {
            Ui().PlaySe(SeType::SYS_TOGGLE_ON);
            isAuto_ = !isAuto_;
            autoMark_->SetActive(isAuto_);
        });
        skip_->onClick.Set([this] { AskForSkip(); });
        log_->onClick.Set([this] { ShowLog(); });
        typing_->onFinished.Add([this] { isTyped_ = true; });
        UIBase::onFirstStart();
    }
    void onOpen() override {
        UIBase::onOpen();
        if (!Data::SelectedStoryInfo || !Data::SelectedStoryInfo->ChapterData)
            return Ui().ChangeViewScene(ViewScene::MyPage);
        Begin();
    }
    void onClose() override {
        UIBase::onClose();
        playing_.Stop();
        tables_.Release();
        pictures_.Release();
    }

private:
    static const SelectedStoryInfo& Story() { return *Data::SelectedStoryInfo; }
    static SoundMgr& Sound() { return GameMgr::GetIns()->GetSoundMgr(); }

    // ---- loading: first the tables, then what they name
    void Begin() {
        hasEnded_ = isSkipping_ = false;
        summary_ = std::make_shared<const ScenarioSummary>(Story().SectionId(), Story().SectionClassId());
        auto const id = ScenarioId::GetScenarioId(Story().SectionId(), Story().ChapterClassId(), Story().ChapterId(),
                                                  Story().SubChapterId, Story().Part);
        auto const text = [](const std::string& name, bool isFetch) {
            return GetAssetTypePath("scenario_text_" + name, AssetLoadPathType::StoryText, isFetch);
        };
        tables_.Load({ScenarioParamFile(id, "", false), text(id, false), text("name", false)},
                     [self = Ref(this), id, text] {
                         if (!self) return;
                         self->scene_ = SceneScript::Read(TextAt(ScenarioParamFile(id, "", true)),
                                                          TextAt(text(id, true)), TextAt(text("name", true)));
                         self->LoadPictures();
                     });
    }
    static std::string BackgroundAt(const std::string& file, bool isFetch) {
        return GetAssetTypePath(file, AssetLoadPathType::StoryBackground, isFetch);
    }
    static std::string FigureAt(const std::string& file, const std::string& face, bool isFetch) {
        return GetAssetTypePath(file + "_" + face, AssetLoadPathType::StoryCharacter, isFetch);
    }
    void LoadPictures() {
        AssetGroup::Names files;
        for (auto const& [id, file] : scene_.backgrounds) files.push_back(BackgroundAt(file, false));
        for (auto const& step : scene_.steps)
            for (auto const& command : step)
                if (auto const file = scene_.characters.find(command.Text(0));
                    command.type == SceneCommand::Character && file != scene_.characters.end() && command.Find(9))
                    files.push_back(FigureAt(file->second, command.Text(9), false));
        std::ranges::sort(files);
        files.erase(std::unique(files.begin(), files.end()), files.end());
        pictures_.Load(std::move(files), [self = Ref(this)] {
            if (!self) return;
            self->Clear();
            self->playing_ = self->StartRoutine(Play(self));
            Ui().OnReadyViewScene(true);
        });
    }
    void Clear() {
        for (auto const& [id, figure] : figures_)
            if (figure) figure->gameObject().Destroy();
        figures_.clear();
        said_.clear();
        window_->SetActive(false);
    }

    // ---- playing
    static engine::Routine Play(Ref<Scenario> self) {
        auto const& scene = self->scene_;
        co_await Seconds(0.4f);
        int jumps = 0;
        for (std::size_t at = 0; at < scene.steps.size();) {
            self->next_ = at + 1;
            self->text_ = {};
            self->options_.clear();
            self->wait_ = 0;
            for (auto const& command : scene.steps[at]) self->Do(command);
            if (self->isOver_) break;
            if (!self->options_.empty()) {
                self->ShowChoices();
                auto const isChosen = [self] { return self->options_.empty(); };
                co_await engine::Until(isChosen);
            } else if (!self->text_.text.empty()) {
                self->Say();
                co_await self->WaitForTap();
            } else if (self->wait_ > 0 && !self->isSkipping_) {
                co_await Seconds(self->wait_);
            }
            if (self->next_ <= at && ++jumps > 200) break;  // it goes in circles
            at = self->next_;
        }
        self->End();
    }
    engine::Routine WaitForTap() {
        isTapped_ = false;
        float passed = 0;
        while (!isTapped_ && !isSkipping_) {
            co_await engine::NextFrame();
            bool const runsOn = isAuto_ && isTyped_ && !isAsking_;
            passed = runsOn ? passed + engine::World::Get().clock().deltaTime : 0;
            if (passed > 1.2f + 0.04f * float(text_.text.size())) break;
        }
    }
    void Do(const SceneCommand& command) {
        switch (command.type) {
            case SceneCommand::BgmPlay:
                if (auto const bgm = scene_.bgms.find(command.Text(0)); bgm != scene_.bgms.end())
                    Sound().PlayCrossFadeBGM(bgm->second, 1, command.Number(2, 0));
                return;
            case SceneCommand::BgmStop:
                return Sound().StopAllBGM(command.Number(0, 2));
            case SceneCommand::Background:
                if (auto const file = scene_.backgrounds.find(command.Text(0)); file != scene_.backgrounds.end())
                    background_->mainTexture = GameAssets::Load<engine::Texture>(BackgroundAt(file->second, true));
                return;
            case SceneCommand::Character:
                return Change(command);
            case SceneCommand::Message:
                text_ = {scene_.TextOf(command.Text(1)), command.Text(0)};
                return;
            case SceneCommand::Narration:
                text_ = {scene_.TextOf(command.Text(0)), ""};
                return;
            case SceneCommand::Wait:
                wait_ = std::clamp(command.Number(1, 0), 0.f, 30.f);
                return;
            case SceneCommand::TagJump:
                return Jump(command.Text(0));
            case SceneCommand::Choice:
                return void(options_.push_back(command));
            case SceneCommand::ForceEnd:
                isOver_ = true;
                return;
            default:
                return;
        }
    }
    void Jump(const std::string& tag) {
        if (auto const place = scene_.tags.find(tag); place != scene_.tags.end()) next_ = place->second;
    }
    void Change(const SceneCommand& command) {
        auto const id = command.Text(0);
        auto const file = scene_.characters.find(id);
        if (file == scene_.characters.end()) return;
        auto& figure = figures_[id];
        if (!figure) {
            auto& object = engine::AddChild(stage_->gameObject(), *figureOriginal_);
            object.name = id;
            figure = *object.GetComponent<SceneFigure>();
        }
        if (command.Find(9))
            figure->Show(GameAssets::Load<engine::Texture>(FigureAt(file->second, command.Text(9), true)));
        if (!command.Find(1)) return;
        bool const comes = command.IsTrue(1);
        if (comes && !figure->isThere) figure->Come(command.Number(4, 0) * 310);
        if (!comes && figure->isThere) figure->Leave();
        figure->isThere = comes;
    }

    // ---- what is said
    struct Line {
        std::string text, speaker;
    };
    void Say() {
        auto const speaker = scene_.speakers.find(text_.speaker);
        auto const name = speaker == scene_.speakers.end() ? "" : scene_.TextOf(speaker->second.NameTextId);
        for (auto const& [id, figure] : figures_)
            figure->Light(text_.speaker.empty() ||
                          (speaker != scene_.speakers.end() && speaker->second.CharacterId == id));
        window_->SetActive(true);
        namePlate_->SetActive(!name.empty());
        name_->text = name;
        message_->text = text_.text;
        isTyped_ = false;
        typing_->ResetToBeginning();
        if (isSkipping_) typing_->Finish();
        said_.push_back({text_.text, name});
    }
    void Tap() {
        if (!options_.empty()) return;
        if (!isTyped_) return typing_->Finish();
        Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
        isTapped_ = true;
    }
    void ShowChoices() {
        isSkipping_ = false;
        for (std::size_t i = 0; i < options_.size(); ++i) {
            auto& row = engine::AddChild(choices_->gameObject(), *choiceOriginal_);
            row.name = "choice" + std::to_string(i + 1);
            row.SetActive(true);
            auto const text = scene_.TextOf(options_[i].Text(0));
            row.Find("text")->GetComponent<engine::Label>()->text = text;
            auto const& taken = Story().UnlockedSelections;
            row.Find("taken")->SetActive(taken && std::ranges::count(*taken, options_[i].Text(3)) > 0);
            row.GetComponent<engine::Button>()->onClick.Set([this, option = options_[i], text] {
                Ui().PlaySe(SeType::SYS_BTN_DECIDE);
                said_.push_back({text, Text("Scenario_Choice")});
                chosen_ = option;
                Jump(option.Text(1));
                for (auto* child : choices_->gameObject().Children()) child->Destroy();
                options_.clear();
            });
        }
        choices_->Reposition();
    }

    // ---- what he may do meanwhile
    void ShowLog() {
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        std::string all;
        for (auto const& [text, speaker] : said_)
            all += (speaker.empty() ? "" : "[fcd24a]" + speaker + "[-]\n") + text + "\n\n";
        Ask({.size = DialogSize::XL,
             .title = Text("Scenario_Log"),
             .text = all,
             .isWrapText = true,
             .layout = DialogButtonLayout::CloseBtn});
    }
    void AskForSkip() {
        if (!options_.empty() || hasEnded_) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        auto const& summary = summary_->GetData(Story().ChapterId(), Story().SubChapterId);
        Ask({.size = DialogSize::M,
             .title = Text("Scenario_0003"),
             .text = Story().IsSecondHalf() ? summary.AfterSummary : summary.BeforeSummary,
             .isWrapText = true,
             .layout = DialogButtonLayout::BlueBtn_CancelBtn,
             .button1 = Text("Scenario_0003"),
             .onPushButton1 = [self = Ref(this)] {
                 if (self) self->isSkipping_ = true;
             }});
    }
    void Ask(DialogSpec question) {
        isAsking_ = true;
        question.onClose = [self = Ref(this)] {
            if (self) self->isAsking_ = false;
        };
        if (!Ui().OpenDialog(question)) isAsking_ = false;
    }

    // ---- the end
    void End() {
        if (std::exchange(hasEnded_, true)) return;
        isOver_ = false;
        window_->SetActive(false);
        ScenarioEndInfo info;
        info.IsFailed = info.IsGoBadEnd = chosen_.Find(2) && chosen_.IsTrue(2);
        if (!info.IsFailed && chosen_.Find(3)) info.ChosenUnlockChapterId = chosen_.Text(3);
        chosen_ = {};
        EndScenario(std::move(info), {.StopSounds = [] { Sound().StopAllBGM(2); },
                                      .PlayAgain =
                                          [self = Ref(this)] {
                                              if (self) self->Begin();
                                          }});
    }

    Ref<engine::Picture> background_;
    Ref<engine::Widget> stage_;
    Ref<engine::GameObject> window_, namePlate_, autoMark_, figureOriginal_, choiceOriginal_;
    Ref<engine::Label> name_, message_;
    Ref<TypewriterEffect> typing_;
    Ref<engine::Button> tap_, auto_, skip_, log_;
    Ref<engine::Grid> choices_;

    AssetGroup tables_, pictures_;
    std::shared_ptr<const ScenarioSummary> summary_;
    SceneScript scene_;
    engine::RunningRoutine playing_;
    std::map<std::string, Ref<SceneFigure>> figures_;
    Line text_;                          // of this step
    std::vector<SceneCommand> options_;  // that wait for his choice
    SceneCommand chosen_;                // the last one
    std::deque<Line> said_;
    std::size_t next_ = 0;
    float wait_ = 0;
    bool isTyped_ = false, isTapped_ = false, isAuto_ = false, isSkipping_ = false, isAsking_ = false, isOver_ = false,
         hasEnded_ = false;
};
}  // namespace
ScreenRows ScenarioRows() {
    using engine::TypeOf;
    return {.components = {{"SceneFigure", &TypeOf<SceneFigure>()}},
            .templates = {{"UI/Scenario2", &TypeOf<Scenario>()}}};
}
}  // namespace quivel
