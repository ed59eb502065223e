// The pictures of a scene. Skipping must lead to the same picture as reading.
#include "screens/scenario/player/scene_stage.h"

#include <set>

#include "engine/audio/audio_source.h"
#include "engine/render/figure.h"
#include "engine/render/particles.h"
#include "framework/assets/asset_paths.h"
#include "game/global/places.h"
#include "scene_reader.h"
#include "screens/scenario/player/scene_window.h"

namespace quivel {
namespace {
using engine::GameObject;

std::string Rounded(engine::Vec3 v) {
    char text[80];
    std::snprintf(text, sizeof text, " %.2f %.2f %.2f", double(v.x), double(v.y), double(v.z));
    return text;
}
std::string Tint(engine::Color c) { return Rounded({c.r, c.g, c.b}) + Rounded({c.a, 0, 0}); }
// Appends one line for each visible object that lasts.
void Describe(const GameObject& object, std::string& all) {
    if (!object.ActiveSelf()) return;
    std::string look;
    if (auto const* picture = object.GetComponent<engine::Picture>(); picture && picture->alpha > 0)
        look += " " + (picture->mainTexture ? picture->mainTexture->Name() : "plain") + " " + Tint(picture->color);
    if (auto const* figure = object.GetComponent<engine::Skeleton>())
        look += " face " + figure->skin + " " + Tint(figure->color) + (figure->isMirrored ? " mirrored" : "");
    if (auto const* group = object.GetComponent<engine::DrawGroup>()) look += " in " + group->sortingLayerName;
    if (auto const* part = object.GetComponent<engine::ParticleSystem>(); part && part->loop)
        look += " particles in " + part->sortingLayerName +
                (part->sharedMaterial ? " " + Tint(part->sharedMaterial->MainColor()) : "");
    if (auto const* camera = object.GetComponent<engine::Camera>())
        look += " sees" + Rounded({camera->fieldOfView, camera->nearClipPlane, camera->farClipPlane}) + " on " +
                Tint(camera->backgroundColor);
    if (!look.empty())
        all += object.name + look + " at" + Rounded(object.Position()) + " turned" +
               Rounded(engine::ToEuler(object.Rotation())) + " large" + Rounded(object.LossyScale() * 100.f) + "\n";
    for (auto const* child : object.Children()) Describe(*child, all);
}
std::string Stage() {
    std::string all;
    Describe(*engine::FindObject("scene"), all);
    for (auto* label : engine::FindComponents<engine::Label>())
        if (label->gameObject().name == "message" && label->gameObject().ActiveInHierarchy()) all += label->text + "\n";
    std::set<std::string> heard;
    for (auto* source : engine::FindComponents<engine::AudioSource>())
        if (source->IsPlaying()) heard.insert(source->cueName);
    for (auto const& cue : heard) all += cue + "\n";
    return all;
}

// Plays these rows in place of the first chapter.
struct SceneOf : SceneReader {
    using SceneReader::SceneReader;
    void Begin(const std::string& rows) {
        file = rows;
        BeginChapter1(false);
        ASSERT_EQ(Play("wait Scenario2\npause 3\n"), "");
    }
    std::string& file = FileOf("1");
};

const std::string Definitions =
    "type\n1,2,road,bgm_scn_road,home,bgm_scn_home\n2,1,wind,se_env_wind\n3,1,vo_scn_harp\n"
    "5,2,hill,bg_scene_hill,-,bg_scene_dusk,lake,bg_scene_lake,bg_scene_fog,-\n"
    "6,3,a,chara_500008,g,b,chara_500022,g,still,pf_st_dawn,-\n"
    "7,0,2,snow,scn_weather_snow,0.5,rain,scn_weather_rain,0\n"
    "7,1,2,aura,scn_story_fireflies,0.5,a,burst,cmn_ui_clear_1,0.5,-\n"
    "15,2,deep,scn_depth_snow,0.5,lamps,scn_depth_lamps,0\n10,1,a,0,name_losaria,a\n"
    "11,36,0,t1\n12\n";
const std::string Everything =
    Definitions +
    // shows the characters, with all arguments that exist
    "11,1,0,road\n11,5,0,wind\n11,10,0,hill,1,0.2,2,0.3,3,0.4,4,0.1,5,1\n"
    "11,11,0,a,1,0,4,-0.5,5,0.1,6,4,7,1,8,1.2,9,003_02,10,positive,11,007_01,12,shock,13,0.3,14,x,15,1\n"
    "11,11,0,b,1,0,4,0.6,9,005\n"
    "11,12,0,0,1,snow,2,0,5,10,6,-5,7,1,8,1.5,13,0.2,14,0,15,x,16,1\n"
    "11,12,0,0,1,rain,2,0\n11,12,0,1,1,aura,2,0,8,0.7\n11,12,0,1,1,burst,2,0,5,0.2,6,0.3,7,1,8,2,9,-,12,5\n"
    "11,28,0,0,1,10,2,20,3,-30,4,5,5,6,6,7,7,50,8,0.2,9,500,10,0.2,11,1\n"
    "11,29,0,deep,1,0,3,5,4,6,5,900,6,10,7,20,8,30,9,1.1,10,0.2,11,1\n11,29,0,lamps,1,0,5,800\n"
    "11,27,0,long\n11,18,0,0.5\n11,7,0,vo_scn_harp_1\n11,15,0,a,1,t2\n12\n"
    // removes or changes some of them
    "11,17,0,0.5\n11,3,0,home\n11,10,0,lake\n11,11,0,b,1,1\n11,11,0,a,5,0\n11,12,0,0,1,rain,2,1\n"
    "11,12,0,0,1,snow,14,1\n11,29,0,lamps,1,1\n11,28,2,60\n11,21,0,Ferry\n11,27,0,hard\n11,15,0,a,1,t3\n12\n"
    "11,21\n11,11,0,still,1,0,4,20,5,30,6,0,7,1,8,0.5\n11,12,0,1,1,aura,12,1\n11,36,0,t4\n12\n"
    "11,37\n11,36,0,t5\n12\n11,36,0,t6\n";
// Arguments that only the older rules know: how long a character stays, offsets, weather that follows characters, and
// its layers.
const std::string ByOlderRules =
    Definitions +
    "11,1,0,road\n11,10,0,hill\n11,11,0,a,1,0,4,0.3,5,-0.2,14,9,16,0.1,17,0.05,18,3,9,003_02,11,007_01,12,shock\n"
    "11,11,0,b,1,0,2,0\n11,11,0,still,1,0,2,1,8,CHARA_STILL_SCALE\n"
    "11,12,0,0,1,snow,2,0,5,0.1,6,0.2,8,CHARA_STILL_SCALE,9,-,10,x,11,x,12,3,15,4,17,0.1,18,0.2,19,0.3\n"
    "11,12,0,0,1,rain,2,0,3,1\n11,12,0,1,1,aura,2,0,9,a,12,2,17,0.2\n11,12,0,1,1,burst,2,0,4,1\n"
    "11,29,0,deep,1,0,2,0,5,900\n11,28,0,0\n11,7,0,vo_scn_harp_1\n11,15,0,a,1,t2\n12\n"
    "11,11,0,a,7,1,8,1.3\n11,11,0,still,1,0,8,0.7,3,2\n11,29,0,lamps,1,0\n11,28,0,1\n11,36,0,t3\n12\n"
    "11,11,0,b,1,0,2,1\n11,36,0,t4\n12\n"
    "11,37\n11,36,0,t5\n12\n11,36,0,t6\n";
}  // namespace

TEST(SceneStage, SkippingLeadsToTheSamePicture) {
    FullDevice const device;
    SceneOf game(device.path);
    struct {
        std::string rows;
        std::vector<const char*> seen;
    } const scenes[] = {
        {Everything,
         {"bg_scene_lake", "face 007", "mirrored", "scn_depth_snow", "in Scenario_Chara_Front", "pf_st_dawn",
          "bgm_scn_home", "se_env_wind"}},
        {ByOlderRules,
         {"bg_scene_hill", "bg_scene_dusk", "face 007", "mirrored", "scn_story_fireflies", "bgm_scn_road"}}};
    for (auto const& [rows, seen] : scenes) {
        game.Begin(rows);
        for (int step = 0; step < 4; ++step) {
            auto const* const window = engine::FindComponent<MessageWindow>();
            ASSERT_TRUE(game.Until([&] { return !window->IsTyping(); }));
            ASSERT_EQ(game.Play("pause 3\ntap tap\npause 0.2\n"), "");
        }
        ASSERT_EQ(game.Play("pause 9\n"), "");
        auto const read = Stage();
        game.Begin(rows);
        ASSERT_EQ(game.Play("pause 1\ntap skipButton\npause 0.7\ntap button1\npause 9\n"), "");
        EXPECT_EQ(Stage(), read);
        for (auto* part : seen) EXPECT_NE(read.find(part), std::string::npos) << part << " isn't in\n" << read;
    }
}

namespace {
struct EffectsOnStage : SceneOf {
    explicit EffectsOnStage(const fs::path& device) : SceneOf(device) { Begin(Everything); }
    using Args = std::map<int, std::string>;
    static constexpr int Weather = SceneCommand::Effect, Deep = SceneCommand::Effect3d;

    SceneStage& Stage() { return *engine::FindObject("scene")->GetComponent<SceneStage>(); }
    GameObject& Find(const std::string& name) {
        for (auto* root : {"weather", "effects", "depth"})
            if (auto* found = Stage().gameObject().Find(std::string(root) + "/" + name)) return *found;
        throw std::runtime_error("there is no " + name);
    }
    // Returns "-" if it's hidden, otherwise its visibility from 0 to 10.
    std::string Seen(const std::string& name) {
        auto& object = Find(name);
        if (!object.ActiveSelf()) return "-";
        for (auto* part : object.GetComponentsInChildren<engine::ParticleSystem>(true))
            if (part->sharedMaterial) return std::to_string(int(part->sharedMaterial->MainColor().a * 10 + 0.5f));
        return "bare";
    }
    void AppearAndFade() {
        struct {
            int type;
            Args args;
            bool isSkip;
            int frames;
            const char *name, *isSeen;
        } const steps[] = {
            // setting only the position doesn't show it
            {Weather, {{0, "0"}, {1, "snow"}, {5, "10"}}, false, 1, "snow", "-"},
            {Weather, {{0, "0"}, {1, "snow"}, {2, "0"}}, false, 1, "snow", "10"},
            {Weather, {{0, "0"}, {1, "snow"}, {2, "1"}}, false, 15, "snow", "5"},   // fades out for half a second
            {Weather, {{0, "0"}, {1, "snow"}, {2, "0"}}, false, 40, "snow", "10"},  // reappears before it has faded out
            {Weather, {{0, "0"}, {1, "snow"}, {2, "1"}}, false, 32, "snow", "-"},
            {Weather, {{0, "0"}, {1, "snow"}, {2, "0"}, {14, "1"}}, false, 1, "snow", "0"},
            // it was still invisible, so there is nothing to fade
            {Weather, {{0, "0"}, {1, "snow"}, {2, "1"}}, false, 1, "snow", "-"},
            {Weather, {{0, "0"}, {1, "snow"}, {2, "0"}, {14, "0"}}, true, 1, "snow", "10"},
            {Weather, {{0, "0"}, {1, "snow"}, {2, "1"}}, true, 1, "snow", "-"},
            {Weather, {{0, "0"}, {1, "rain"}, {2, "0"}}, false, 1, "rain", "10"},
            {Weather, {{0, "0"}, {1, "rain"}, {2, "1"}}, false, 1, "rain", "-"},   // its definition has no fading time
            {Weather, {{0, "1"}, {1, "burst"}, {2, "0"}}, true, 1, "burst", "-"},  // ends before a skip is over
            {Deep, {{0, "deep"}, {1, "0"}}, true, 1, "deep", "10"},
            {Deep, {{0, "deep"}, {1, "1"}}, false, 15, "deep", "5"},
            {Weather, {{0, "0"}, {1, "nothing"}, {2, "0"}}, false, 1, "deep", "5"}};
        for (auto const& step : steps) {
            Stage().Execute({step.type, step.args}, step.isSkip);
            Frames(step.frames);
            EXPECT_EQ(Seen(step.name), step.isSeen) << &step - steps;
        }
    }
    // After a skip, it must look as if it had been snowing for a while.
    void SnowWithDepth() {
        Stage().Execute({Weather, {{0, "0"}, {1, "snow"}, {2, "0"}}}, true);
        std::size_t flakes = 0;
        for (auto* part : Find("snow").GetComponentsInChildren<engine::ParticleSystem>()) {
            flakes += part->particles.size();
            // the part in front of the characters is drawn by their camera
            EXPECT_EQ(part->gameObject().layer,
                      Global::LayerByName(part->sortingLayerName == "Scenario_Foreground" ? "SceneStage" : "Scenery"));
        }
        EXPECT_GT(flakes, 200u);
    }
    // An effect follows a character until it gets a position of its own or is detached.
    void FollowACharacter() {
        auto const move = [&](Args args) {
            Stage().Execute({SceneCommand::Character, std::move(args)}, true);
            Frames(2);
        };
        auto const expectAt = [&](float x) { EXPECT_FLOAT_EQ(Find("aura").Position().x, x * 310 / 320); };
        move({{0, "a"}, {1, "0"}, {4, "0.5"}});
        expectAt(0.5f);
        Stage().Execute({Weather, {{0, "1"}, {1, "aura"}, {5, "-1"}}}, false);
        move({{0, "a"}, {4, "0"}});
        expectAt(-1);
        Stage().Execute({Weather, {{0, "1"}, {1, "aura"}, {5, "-1"}, {9, "a"}}}, false);
        move({{0, "a"}, {4, "0.2"}});
        expectAt(0.2f);
        Stage().Execute({Weather, {{0, "1"}, {1, "aura"}, {9, "-"}}}, false);
        move({{0, "a"}, {4, "1"}});
        expectAt(0.2f);
    }
};
}  // namespace

TEST(SceneStage, EffectsComeFadeAndFollow) {
    FullDevice const device;
    EffectsOnStage effects(device.path);
    effects.AppearAndFade();
    effects.SnowWithDepth();
    effects.FollowACharacter();
}

TEST(SceneStage, ABackdropMovesAsItIsToldOrAsItsPictureDoes) {
    FullDevice const device;
    SceneOf game(device.path);
    game.Begin(Everything);
    auto& stage = *engine::FindObject("scene")->GetComponent<SceneStage>();
    constexpr int Picture = SceneCommand::Background, Staging = SceneCommand::BackgroundStaging;
    struct {
        int type;
        const char *id, *moving;
    } const steps[] = {{Picture, "hill", ""},       {Picture, "lake", "Ferry"}, {Staging, "Siege", "Siege"},
                       {Picture, "hill", "Siege"},  {Picture, "lake", "Siege"}, {Staging, "missing", ""},
                       {Picture, "lake", "Ferry"},  {Picture, "hill", ""},      {Staging, "../Siege", ""},
                       {Staging, "Ferry", "Ferry"}, {Staging, "", ""}};
    for (auto const& [type, id, moving] : steps) {
        stage.Execute({type, {{0, id}}}, false);
        game.Frames(1);
        auto const* const now = engine::FindComponent<BackgroundStaging>();
        EXPECT_EQ(now ? now->gameObject().name : "", moving) << id;
        EXPECT_EQ(bool(now), engine::FindObject("backdrop")->GetComponentInParent<BackgroundStaging>() != nullptr);
    }
}
}  // namespace quivel
