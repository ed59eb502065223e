// The beginning of the story: the first words appear on a dark background, and a tap continues. At the start of a
// leader's story, the leader appears and speaks first.
#include "screens/shared/prologue.h"

#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "framework/assets/asset_paths.h"
#include "framework/assets/resources_manager.h"
#include "framework/data/numbers.h"
#include "game/effects/effect_set_up.h"
#include "game/formats/class_info.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/typewriter_effect.h"
#include "masterdata/class_character.h"
#include "net/engine/network_manager.h"
#include "net/requests/home/home_tasks.h"
#include "net/requests/story/selected_story.h"
#include "screens/rows.h"
#include "screens/shared/texts.h"
#include "screens/story/first_steps/ending.h"

namespace quivel {
namespace {
using engine::Ref, engine::Seconds, engine::Vec3, engine::Ease;
namespace tween = engine::tween;

class PrologueScreen : public Prologue {
public:
    void Fields(engine::Binder& b) override {
        b("background", Bg), b("goOn", BgArea), b("text", m_PrologueLabel), b("text", m_PrologueTypeWriter);
        b("tapIcon", TapIcon), b("character", ClassChar), b("classPanel", ClassInfo), b("classInfo", _classInfo);
    }
    void onFirstStart() override {
        IsShowFooterMenu = false;
        character_ = ClassChar->gameObject().LocalPosition();
        plate_ = ClassInfo->gameObject().LocalPosition();
        m_PrologueTypeWriter->onFinished.Set([self = Ref(this)] {
            if (self && self->step_ == Step::Typing) self->OnFinishPrologue();
        });
        BgArea->onClick.Set([this] { OnClickBgArea(); });
        UIBase::onFirstStart();
    }
    void onOpen() override {
        UIBase::onOpen();
        step_ = Step::Silent;
        Place(*ClassChar, character_, 1500);
        Place(*ClassInfo, plate_, -250);
        ClassInfo->alpha = 0;
        Bg->color = {0.5f, 0.5f, 0.5f, 1};
        m_PrologueTypeWriter->gameObject().SetActive(false);
        TapIcon->SetActive(false);
        auto const* leader =
            isUseClassChar && Data::SelectedStoryInfo ? Data::SelectedStoryInfo->SectionCharaData : nullptr;
        skin_ = leader ? leader->chara_id : 0;
        AssetGroup::Names files{BackgroundPath(false)};
        if (skin_) {
            files.push_back(LeaderPath(false));
            if (auto voice = Voice::GetEmotionCueSheet(Greeting, skin_); !voice.empty()) files.push_back(voice);
            Game().GetSoundMgr().LoadSe(CUESHEETNAME_PROLOGUE);
        }
        files_.Load(std::move(files), [self = Ref(this), leader] {
            if (self) self->Begin(leader);
        });
        StartRoutine(LoadEffects(Ref(this)));
    }
    void onClose() override {
        UIBase::onClose();
        moves_.Stop();
        if (skin_) Game().GetSoundMgr().UnloadSe(std::string(CUESHEETNAME_PROLOGUE));
        files_.Release();
        effectFiles_.Release();
    }

private:
    enum class Step { Silent, Typing, Typed, Leaving, Gone };
    static constexpr std::string_view CUESHEETNAME_PROLOGUE = "se_st_prologue";
    static constexpr auto Greeting = Voice::EmotionType::SELECT;
    static std::string BackgroundPath(bool isFetch) {
        return GetAssetTypePath("bg_scene_lamps", AssetLoadPathType::StoryBackground, isFetch);
    }
    std::string LeaderPath(bool isFetch) const {
        return GetAssetTypePath(TwoDigits(skin_), AssetLoadPathType::ClassCharaBase, isFetch);
    }
    static void Place(engine::Component& part, Vec3 at, float aside) {
        tween::Stop(part.gameObject());
        part.gameObject().SetLocalPosition(at + Vec3(aside, 0, 0));
    }
    static void Move(engine::Component& part, Vec3 at, float aside, float time, Ease ease) {
        tween::Stop(part.gameObject(), engine::TweenKind::Move);
        tween::MoveTo(part.gameObject(),
                      {.vector = at + Vec3(aside, 0, 0), .time = time, .ease = ease, .isLocal = true});
    }

    // ---- text
    void Begin(const ClassCharacterMasterData* leader) {
        Bg->mainTexture = GameAssets::Load<engine::Texture>(BackgroundPath(true));
        if (leader) {
            ClassChar->mainTexture = GameAssets::Load<engine::Texture>(LeaderPath(true));
            _classInfo->InitByCharaPrm(leader);
        }
        ClassChar->gameObject().SetActive(leader);
        m_PrologueLabel->alpha = 1;
        m_PrologueLabel->text = Text(leader ? "Story_Prologue_Leader" : "Story_0021");
        Ui().OnReadyViewScene();
        moves_ = StartRoutine(StartPrologue(Ref(this)));
    }
    static engine::Routine StartPrologue(Ref<PrologueScreen> self) {
        co_await Seconds(2);
        self->StartTyping();
    }
    void StartTyping() {
        step_ = Step::Typing;
        m_PrologueTypeWriter->gameObject().SetActive(true);
    }
    void OnFinishPrologue() {
        step_ = Step::Typed;
        TapIcon->SetActive(true);
    }
    void OnClickBgArea() {
        if (step_ == Step::Gone) return;
        if (step_ == Step::Leaving) {
            moves_.Stop();
            return GoToNextScene();
        }
        if (step_ == Step::Typing) return m_PrologueTypeWriter->Finish();
        if (step_ == Step::Silent) {  // a tap skips the pause before the first words
            moves_.Stop();
            return StartTyping();
        }
        step_ = Step::Leaving;
        Ui().PlaySe(SeType::SYS_FEED_TEXT);
        TapIcon->SetActive(false);
        constexpr int lesson = 0, action = 2;
        if (!skin_) Ui().Run(NetworkManager::Connect(TutorialUpdateActionTask(lesson, action)));
        moves_ = StartRoutine(RunPrologue(Ref(this)));
    }

    // ---- the leader
    static engine::Routine RunPrologue(Ref<PrologueScreen> self) {
        auto& character = *self->ClassChar;
        auto& plate = *self->ClassInfo;
        tween::AlphaTo(self->m_PrologueLabel->gameObject(), {.to = 0, .time = 1, .ease = Ease::Linear});
        co_await Seconds(1);
        if (!self->skin_) {
            self->GoToNextScene();
            co_return;
        }
        tween::ColorTo(self->Bg->gameObject(), {.color = {1, 1, 1, 1}, .time = 0.5f});
        tween::AlphaTo(plate.gameObject(), {.to = 1, .time = 0.5f});
        Move(character, self->character_, 50, 0.3f, Ease::OutQuad);
        Move(plate, self->plate_, -50, 0.3f, Ease::OutQuad);
        Ui().PlaySe(SeType::SYS_PROLOGUE_CHAR_APPEAR);
        co_await Seconds(0.3f);
        Game().GetSoundMgr().PlayVoice(Greeting, self->skin_);
        if (self->nameEffect_) self->nameEffect_->SetActive(true);
        Move(character, self->character_, 0, 3, Ease::Linear);
        Move(plate, self->plate_, 0, 3, Ease::Linear);
        Ui().PlaySe(SeType::SYS_PROLOGUE_CHAR_APPEAR_EFFECT);
        co_await Seconds(3);
        Move(character, self->character_, -1000, 0.5f, Ease::InExpo);
        Move(plate, self->plate_, 600, 0.5f, Ease::InExpo);
        Ui().PlaySe(SeType::SYS_PROLOGUE_CHAR_LEAVE);
        self->GoToNextScene();
    }
    static engine::Routine LoadEffects(Ref<PrologueScreen> self) {
        auto const take = [self](const Effects2d::Objects& made, const Effects2d::Names& files) {
            if (!self) return;
            self->effectFiles_.Load(files);
            engine::GameObject* const places[] = {&self->Bg->gameObject(), &self->ClassInfo->gameObject()};
            for (std::size_t i = 0; i < std::min(made.size(), std::size(places)); ++i) {
                if (!made[i]) continue;
                made[i]->SetParent(places[i], false);
                made[i]->SetLayer(places[i]->layer, true);
                made[i]->SetActive(i == 0);
            }
            if (made.size() > 1) self->nameEffect_ = made[1];
        };
        Effects2d::Names names{"scn_prologue_1", "cmn_prologue_name_1"};
        co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(std::move(names), take);
    }

    void GoToNextScene() {
        step_ = Step::Gone;
        if (nextScene != ViewScene::AreaSelect) return Ui().ChangeViewScene(ViewScene::Scenario2);
        BeginFirstSteps();
        Ui().ChangeViewScene(ViewScene::AreaSelect);
    }

    Ref<engine::Picture> Bg, ClassChar;
    Ref<engine::Button> BgArea;
    Ref<engine::Label> m_PrologueLabel;
    Ref<TypewriterEffect> m_PrologueTypeWriter;
    Ref<engine::GameObject> TapIcon, nameEffect_;
    Ref<engine::Panel> ClassInfo;
    Ref<ClassInfoParts> _classInfo;
    Vec3 character_{0}, plate_{0};  // their final positions
    Step step_ = Step::Silent;
    int skin_ = 0;  // the leader's id; 0: no leader appears
    engine::RunningRoutine moves_;
    AssetGroup files_, effectFiles_;
};
}  // namespace

void BeginFirstSteps() {
    auto& story = Data::SelectedStoryInfo.Set(SelectedStoryInfo(StoryEntranceType::MainStory));
    story.SetSection(StorySection::TUTORIAL_SECTION_ID);
    story.SetSectionChara(ClassCharacterMasterData::LOSARIA_CHARA_ID);
}
ScreenRows FirstStepsRows() {
    return {.components = {},
            .templates = {{"UI/Prologue", &engine::TypeOf<PrologueScreen>()}, {"UI/Ending", &EndingType()}}};
}
}  // namespace quivel
