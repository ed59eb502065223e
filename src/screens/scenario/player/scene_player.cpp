// A chapter's scene, read by the player: a tap goes on, a menu lets it run by itself or ends it, and he may read back and
// skip. Where the way forks, he chooses.
#include <deque>

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/scenario/ruby_text.h"
#include "game/scenario/scenario_summary.h"
#include "game/scenario/temporary_voice.h"
#include "game/settings/setting_base.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "net/requests/story/selected_story.h"
#include "screens/rows.h"
#include "screens/scenario/end/scenario_end.h"
#include "screens/scenario/player/scene_ending.h"
#include "screens/scenario/player/scene_stage.h"
#include "screens/scenario/player/scene_window.h"
#include "screens/scenario/sound/scene_movie.h"
#include "screens/scenario/sound/scene_sounds.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref, engine::Seconds;
using SkipEndTiming = SceneScript::SkipEndTiming;

namespace {
std::string TextAt(const std::string& path) {
    auto const* file = GameAssets::Load<engine::TextAsset>(path);
    return file ? file->text : "";
}

class Scenario : public UIBase {
public:
    static constexpr float AUTO_READING_INTERVAL_TIME = 1, REVERBERATION_TIME = 1.8f;
    void Fields(engine::Binder& b) override {
        b("scene", stage_), b("text", window_), b("choices", choices_), b("tap", tap_), b("buttons", buttons_);
        b("menuButton", menu_), b("skipButton", skip_), b("logButton", log_), b("animations", animations_);
    }
    void onFirstStart() override {
        IsShowFooterMenu = false;
        tap_->onClick.Set([this] { OnClickReadingCollider(); });
        menu_->onClick.Set([this] { OnClickMenuButton(); });
        skip_->onClick.Set([this] { OnClickSkipButton(); });
        log_->onClick.Set([this] { OnClickLogButton(); });
        sounds_ = gameObject().AddComponent<scenario::SceneSounds>();
        movie_ = gameObject().AddComponent<scenario::MovieManager>();
        window_->OnFinishTypewriter.Add([this] {
            if (!sounds_->Voice.IsPlayingVoice()) stage_->OnEndVoice();
        });
        sounds_->Voice.OnEndVoice.Add([this] { stage_->OnEndVoice(); });
        backKey_ = GameMgr::GetIns()->GetInputMgr().AndroidBackKeyBeforeAction.Follow([this] { return OnBackKey(); });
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
        stage_->End();
        tables_.Release();
        pictures_.Release();
    }
    void Update() override {
        if (state_ == State::Ended) return;
        float const step = engine::World::Get().clock().deltaTime;
        if (sounds_->Voice.IsPlayingVoice()) stage_->SetTalking(sounds_->Voice.IsTalking());
        for (std::size_t i = 0; i < delayed_.size();) {  // also behind a dialog
            if ((delayed_[i].left -= step) > 0) {
                ++i;
                continue;
            }
            auto const* command = delayed_[i].command;
            delayed_.erase(delayed_.begin() + std::ptrdiff_t(i));
            Execute(*command, false);
        }
    }

private:
    enum class State { Playing, Asking, Ended };  // asking: a dialog lies above it
    static const SelectedStoryInfo& Story() { return *Data::SelectedStoryInfo; }

    // ---- loading: first the tables, then what they name
    void Begin() {
        ScenarioTemporaryVoice::Download(Story().TemporaryVoiceDownloadInfo, [self = Ref(this)] {
            if (self) self->LoadTables();
        });
    }
    void LoadTables() {
        state_ = State::Playing;
        isSkipping_ = false;
        chosen_.reset();
        summary_ = std::make_shared<const ScenarioSummary>(Story().SectionId(), Story().SectionClassId());
        auto const id = ScenarioId::GetScenarioId(Story().SectionId(), Story().ChapterClassId(), Story().ChapterId(),
                                                  Story().SubChapterId, Story().Part);
        auto const text = [](const std::string& name, bool isFetch) {
            return GetAssetTypePath("scenario_text_" + name, AssetLoadPathType::StoryText, isFetch);
        };
        auto const shakes = [](bool isFetch) { return ScenarioParamFile("swing_bg", "", isFetch); };
        tables_.Load({ScenarioParamFile(id, "", false), text(id, false), text("name", false), shakes(false)},
                     [self = Ref(this), id, text, shakes] {
                         if (!self) return;
                         self->scene_ =
                             SceneScript::Read(TextAt(ScenarioParamFile(id, "", true)), TextAt(text(id, true)),
                                               TextAt(text("name", true)), TextAt(shakes(true)));
                         self->LoadPictures(id);
                     });
    }
    void LoadPictures(const std::string& id) {
        if (scene_.commands.empty()) engine::LogError("the scene " + id + " is empty");
        if (!Story().Option.IsPlayVoice) scene_.voices.clear();
        AssetGroup::Names files;
        SceneStage::AddFiles(scene_, files);
        scenario::SceneSounds::AddFiles(scene_, files);
        scenario::MovieManager::AddFiles(scene_, files);
        std::ranges::sort(files);
        files.erase(std::unique(files.begin(), files.end()), files.end());
        pictures_.Load(std::move(files), [self = Ref(this)] {
            if (!self) return;
            self->stage_->Begin(self->scene_);
            self->sounds_->Init(
                {.BgmFadeOutTime = 2, .BgmCrossFadeOutTime = 1, .BgmCrossFadeInTime = 1.5f, .EnvSoundFadeOutTime = 1},
                Story().Option.IsPlayVoice);
            self->Clear();
            self->playing_ = self->StartRoutine(Play(self));
        });
    }
    void Clear() {
        delayed_.clear();
        choices_->Close();
        SetView(0);
        window_->SetData({});
        messages_.Clear();
        if (Story().IsSecondHalf())
            messages_.AddLogData(std::numeric_limits<int>::min(),
                                 {MessageLog::Kind::Summary, "", Summary().BeforeSummary});
        ApplySettings();
    }
    const ScenarioSummary::Data& Summary() const {
        return summary_->GetData(Story().ChapterId(), Story().SubChapterId);
    }

    // ---- playing, group by group
    static engine::Routine Play(Ref<Scenario> self) {
        std::vector<const SceneCommand*> all;
        for (auto const& command : self->scene_.commands) all.push_back(&command);
        co_await SceneStage::LoadEffects(self->stage_, all);
        Ui().OnReadyViewScene(true);
        co_await Seconds(0.4f);
        int idle = 0;  // groups that nobody had to wait for: a scene that goes in circles ends
        self->next_ = 0;
        while (self->next_ != SceneScript::None && !self->scene_.commands.empty() && idle < 2000) {
            auto const group = self->scene_.GroupAt(self->next_);
            self->next_ = group.next;
            self->Run(group);
            if (self->isSkipping_) ++idle;
            if (self->ending_) {
                auto const ending = std::exchange(self->ending_, {});
                if (!self->isSkipping_) co_await ending->PlayRoutine();
                if (ending) ending->gameObject().Destroy();
            }
            if (self->isFilmOn_) {
                auto const isOver = [self] { return !self->isFilmOn_; };
                co_await engine::Until(isOver);
            }
            if (!self->options_.empty()) {
                idle = 0;
                self->isSkipping_ = false;
                auto const isChosen = [self] { return self->options_.empty(); };
                co_await engine::Until(isChosen);
            } else if (self->isTyped_ && !self->isSkipping_) {
                idle = 0;
                co_await self->WaitForTap(group.next == SceneScript::None);
            } else if (self->wait_ > 0 && !self->isSkipping_) {
                co_await Seconds(self->wait_);
            } else if (++idle % 50 == 0) {
                co_await engine::NextFrame();
            }
        }
        self->Finish(false);
    }
    void Run(const SceneScript::Group& group) {
        std::erase_if(delayed_, [](auto& one) { return one.command->IsCancelledLate(); });
        sounds_->Voice.StopVoice();
        stage_->ProcessBeforeCommandExecution();
        text_ = {};
        speaker_.clear();
        voice_.clear();
        options_.clear();
        optionCommands_.clear();
        wait_ = 0;
        for (auto const* command : group.commands) {
            if (float const delay = command->Delay(); delay > 0 && !isSkipping_)
                delayed_.push_back({delay, command});
            else
                Execute(*command, isSkipping_);
            if (command->type == SceneCommand::SkipEnd) isSkipping_ = false;
        }
        ShowTexts();
    }
    void Execute(const SceneCommand& command, bool isSkip) {
        auto const number = [&](int key, float none) { return command.Number(key, none); };
        if (command.type == SceneCommand::VoicePlay) voice_ = command.Text(0);
        if (sounds_->Do(command, scene_, isSkip)) return;
        switch (command.type) {
            case SceneCommand::MoviePlay:
                if (isSkip) return;
                isFilmOn_ = true;
                return movie_->Play(command.Text(0), [this] { isFilmOn_ = false; });
            case SceneCommand::Message: {
                speaker_ = command.Text(0);
                auto const speaker = scene_.speakers.find(speaker_);
                auto const name = speaker == scene_.speakers.end() ? "" : scene_.TextOf(speaker->second.NameTextId);
                return Say({SceneText::Kind::Message, name, scene_.TextOf(command.Text(1)), int(number(2, 0))},
                           command);
            }
            case SceneCommand::Narration:
                if (command.Find(1)) voice_ = command.Text(1);
                if (!isSkip && command.Find(1)) sounds_->Voice.PlayVoice(voice_);
                return Say({command.Find(1) ? SceneText::Kind::Narration : SceneText::Kind::VoicelessNarration, "",
                            scene_.TextOf(command.Text(0)), int(number(2, 0))},
                           command);
            case SceneCommand::Wait:
                wait_ = std::max(wait_, std::clamp(number(1, 0), 0.f, 60.f));
                return;
            case SceneCommand::Choice:
                return AddChoice(command);
            case SceneCommand::Animation:
                if (!isSkip) ending_ = SceneAnimation::Make(command.Text(0), *animations_);
                return;
            case SceneCommand::MessageWindowShow:
                return window_->SetCustomizedActive(command.IsTrue(0));
            case SceneCommand::ViewChange:
                return SetView(int(number(0, 0)));
            default:
                return stage_->Execute(command, isSkip);
        }
    }
    // 0: all of it, 1: no texts and buttons, 2: an animation, 3: a film.
    void SetView(int view) {
        view_ = view;
        buttons_->SetActive(view == 0);
        window_->SetCustomizedActive(view == 0);
        stage_->gameObject().SetActive(view == 0 || view == 1);
    }
    int IndexOf(const SceneCommand& command) const { return int(&command - scene_.commands.data()); }

    // ---- what is said
    void Say(SceneText text, const SceneCommand& command) {
        if (text_.kind != SceneText::Kind::Empty) return;  // the first one of its group
        text_ = std::move(text);
        textCommand_ = IndexOf(command);
    }
    void ShowTexts() {
        isTyped_ = false;
        if (!options_.empty()) return choices_->Open(options_, [this](int index) { OnEndChoiceWindow(index); });
        stage_->Speak(speaker_);
        if (text_.text.empty()) return window_->SetData(text_);
        isTyped_ = true;
        auto const kind = text_.name.empty() ? MessageLog::Kind::Narration : MessageLog::Kind::Message;
        messages_.AddLogData(
            textCommand_,
            {kind, text_.name, RubyText::ReplaceDotTagToRubyTag(RubyText::RemoveRubyTag(text_.text)), voice_});
        text_.text = RubyText::ReplaceDotTagToRubyTag(text_.text);
        window_->SetData(text_);
        stage_->SetTalking(!isSkipping_);
        if (isSkipping_) window_->FinishTypewriter();
    }
    // After the last text the scene rests for a moment, and then always waits for him.
    engine::Routine WaitForTap(bool isLast) {
        isTapped_ = false;
        auto const isTyped = engine::Until([this] { return !window_->IsTyping() || isSkipping_; });
        co_await isTyped;
        if (isLast && !isSkipping_) co_await Seconds(REVERBERATION_TIME);
        isTapped_ = false;
        isLast ? window_->SetScenarioEndIconActive(true) : window_->SetMessageEndIconActive(true);
        for (float waited = 0; !isTapped_ && !isSkipping_;) {
            co_await engine::NextFrame();
            bool const runsOn = isAuto_ && !isLast && state_ == State::Playing && !sounds_->Voice.IsPlayingVoice();
            waited = runsOn ? waited + engine::World::Get().clock().deltaTime : 0;
            if (waited >= AUTO_READING_INTERVAL_TIME + 0.03f * float(text_.text.size())) break;
        }
        window_->SetScenarioEndIconActive(false);
        window_->SetMessageEndIconActive(false);
        if (!isSkipping_) Ui().PlaySe(SeType::SYS_FEED_TEXT);
    }

    // ---- choices
    void AddChoice(const SceneCommand& command) {
        auto const& past = Story().UnlockedSelections;
        auto const chapter = command.Text(3);
        options_.push_back({.Text = RubyText::ReplaceDotTagToRubyTag(scene_.TextOf(command.Text(0))),
                            .JumpDestinationTag = command.Text(1),
                            .UnlockChapterId = chapter,
                            .IsFailure = command.Find(2) && command.IsTrue(2),
                            .IsChosenPast = past && !chapter.empty() && std::ranges::count(*past, chapter) > 0});
        optionCommands_.push_back(IndexOf(command));
    }
    void OnEndChoiceWindow(int index) {
        auto const choice = options_[std::size_t(index)];
        messages_.AddChoice(optionCommands_[std::size_t(index)], options_, index);
        if (int const place = scene_.PlaceOf(choice.JumpDestinationTag); place != SceneScript::None) next_ = place;
        chosen_ = choice;
        options_.clear();
    }

    // ---- what the player does
    void OnClickReadingCollider() {
        if (state_ != State::Playing) return;
        if (window_->IsTyping()) return window_->FinishTypewriter();
        isTapped_ = true;
    }
    bool CanClickButton() const { return state_ == State::Playing && view_ == 0 && !choices_->IsOpen(); }
    bool OnBackKey() {
        if (!IsOpen() || !CanClickButton() || Ui().isOpenDialog()) return false;
        OnClickMenuButton();
        return true;
    }
    void ApplySettings() {
        isAuto_ = PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::AUTO_MESSAGE);
        window_->SetAutoReadingLabelActive(isAuto_);
    }
    // The scene rests until it has closed, whichever way. Without memory for a dialog it just goes on.
    void Rest(DialogBase* dialog) {
        if (!dialog) return;
        state_ = State::Asking;
        dialog->OnClose.Add([self = Ref(this)] {
            if (!self) return;
            if (self->state_ == State::Asking) self->state_ = State::Playing;
            self->ApplySettings();
        });
    }
    void OnClickMenuButton() {
        if (!CanClickButton()) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        using Dialog::Setting::SettingBase;
        auto* const dialog = SettingBase::CreateDialog(SettingBase::Type::SCENARIO);
        if (!dialog) return;
        dialog->SetTitleLabel(Text("Scenario_0001"));
        dialog->SetButtonLayout(Story().IsTutorial() ? DialogButtonLayout::CloseBtn
                                                     : DialogButtonLayout::BlueBtn_RedBtn);
        if (!Story().IsTutorial()) {
            dialog->SetButtonText(Text("Scenario_0008"), Text("Scenario_0007"));
            dialog->onPushButton2.Add([self = Ref(this)] {
                if (self) self->Finish(true);
            });
        }
        Rest(dialog);
    }
    void OnClickLogButton() {
        if (!CanClickButton()) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        std::function<void(const std::string&)> playVoice;
        if (sounds_->Voice.CanPlayVoice())
            playVoice = [sounds = sounds_](const std::string& voice) {
                if (!sounds) return;
                sounds->Voice.StopAll(0);
                sounds->Voice.PlayLogVoice(voice);
            };
        auto* const dialog = messages_.Open(std::move(playVoice));
        if (dialog)
            dialog->OnClose.Add([sounds = sounds_] {
                if (sounds) sounds->Voice.StopLogVoice();
            });
        Rest(dialog);
    }
    void OnClickSkipButton() {
        if (!CanClickButton()) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        auto const end = scene_.FindSkipEndTiming(next_);
        DialogSpec question{.size = DialogSize::S, .layout = DialogButtonLayout::BlueBtn_CancelBtn};
        if (end == SkipEndTiming::Choice) {
            question.title = Text("Scenario_0011");
            question.text = Text("Scenario_0012");
            question.button1 = Text("Scenario_0013");
        } else {
            auto const& way = Story().ChapterData->RouteName;
            question.title = (way.empty() ? "" : way + " ") + Summary().Title;
            question.text = Story().IsSecondHalf() ? Summary().AfterSummary : Summary().BeforeSummary;
            question.isWrapText = true;
            question.button1 = Text("Scenario_0004");
        }
        question.onPushButton1 = [self = Ref(this), end] {
            if (!self) return;
            if (end == SkipEndTiming::ScenarioEnd) return self->Finish(false);
            self->stage_->ProcessBeforeSkip();
            self->isSkipping_ = true;
        };
        Rest(Ui().OpenDialog(question));
    }

    // ---- the end, once
    void Finish(bool isRetired) {
        if (std::exchange(state_, State::Ended) == State::Ended) return;
        playing_.Stop();
        delayed_.clear();
        choices_->Close();
        window_->SetData({});
        ScenarioEndInfo info;
        info.IsRetired = isRetired;
        info.IsGoBadEnd = chosen_ && chosen_->IsFailure;
        info.IsFailed = isRetired || info.IsGoBadEnd;
        if (!info.IsFailed && chosen_ && !chosen_->UnlockChapterId.empty())
            info.ChosenUnlockChapterId = chosen_->UnlockChapterId;
        if (isRetired) info.SceneChangeSeType = SeType::SYS_BTN_CANCEL_TRANS;
        EndScenario(std::move(info), {.StopSounds =
                                          [sounds = sounds_] {
                                              if (sounds) sounds->StopAll(2);
                                          },
                                      .PlayAgain =
                                          [self = Ref(this)] {
                                              if (self) self->Begin();
                                          }});
    }

    Ref<SceneStage> stage_;
    Ref<MessageWindow> window_;
    Ref<ChoiceWindow> choices_;
    Ref<engine::GameObject> buttons_, animations_;
    Ref<engine::Button> tap_, menu_, skip_, log_;
    Ref<scenario::SceneSounds> sounds_;
    Ref<scenario::MovieManager> movie_;
    engine::Event<bool()>::Token backKey_;

    AssetGroup tables_, pictures_;
    std::shared_ptr<const ScenarioSummary> summary_;
    SceneScript scene_;
    engine::RunningRoutine playing_;
    MessageLog messages_;
    struct Delayed {
        float left;
        const SceneCommand* command;
    };
    std::vector<Delayed> delayed_;

    // ---- of the present group
    SceneText text_;
    std::string speaker_, voice_;
    int textCommand_ = 0;
    std::vector<ChoiceData> options_;  // that wait for his choice
    std::vector<int> optionCommands_;
    Ref<SceneAnimation> ending_;
    float wait_ = 0;
    bool isTyped_ = false, isTapped_ = false, isFilmOn_ = false;

    std::optional<ChoiceData> chosen_;  // the last one
    int next_ = 0, view_ = 0;
    State state_ = State::Playing;
    bool isAuto_ = false, isSkipping_ = false;
};
}  // namespace
ScreenRows ScenarioRows() {
    using engine::TypeOf;
    return {.components = {{"BadEnding", &TypeOf<BadEnding>()},
                           {"CameraManager", &TypeOf<CameraManager>()},
                           {"ChoiceWindow", &TypeOf<ChoiceWindow>()},
                           {"MessageWindow", &TypeOf<MessageWindow>()},
                           {"BackgroundStaging", &TypeOf<BackgroundStaging>()},
                           {"BackgroundStagingManager", &TypeOf<BackgroundStagingManager>()},
                           {"SceneFigure", &TypeOf<SceneFigure>()},
                           {"SceneStage", &TypeOf<SceneStage>()},
                           {"Section14Ending", &TypeOf<Section14Ending>()},
                           {"Section14EndingToBeContinued", &TypeOf<Section14EndingToBeContinued>()},
                           {"StagingPart", &TypeOf<StagingPart>()},
                           {"StillAnimation", &TypeOf<StillAnimation>()},
                           {"TitleLogoEnding", &TypeOf<TitleLogoEnding>()}},
            .templates = {{"UI/Scenario2", &TypeOf<Scenario>()},
                          {"UI/layoutParts/Scenario2/Animation/BadEnding", &TypeOf<BadEnding>()},
                          {"UI/layoutParts/Scenario2/Animation/Section14Ending", &TypeOf<Section14Ending>()},
                          {"UI/layoutParts/Scenario2/Animation/Section14EndingToBeContinued",
                           &TypeOf<Section14EndingToBeContinued>()},
                          {"UI/layoutParts/Scenario2/Animation/TitleLogoEnding", &TypeOf<TitleLogoEnding>()}}};
}
}  // namespace quivel
