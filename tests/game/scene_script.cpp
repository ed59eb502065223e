// Scenes as tables: how steps are grouped, where jumps lead, and that damaged scenes end.
#include "game/scenario/scene_script.h"

#include <gtest/gtest.h>

#include <random>

#include "game/scenario/common_param.h"

namespace quivel {
namespace {
using End = SceneScript::SkipEndTiming;

// A row of type 11 appears here with its second column and a row 12 as -1. Each number is followed
// by a space, the last one too.
std::string Types(const SceneScript::Group& group) {
    std::string all;
    for (auto const* command : group.commands) all += std::to_string(command->type) + " ";
    return all;
}

TEST(SceneScript, GroupsFollowJumpsAndEndSomewhere) {
    auto const scene = SceneScript::Read(
        "type\n5,2,hill,bg_hill,-,sea,-,bg_sea\n6,1,a,chara_1,g\n7,0,1,rain,ef_rain,0.5\n7,1,1,aura,ef_aura,1,a\n10,1,"
        "a,x,t1,a\n"
        "11,15,0,a,1,t1\n12\n"          // steps 0 and 1
        "11,34,0,B\n11,10,0,sea\n12\n"  // steps 2 to 4: jumps over the background
        "11,33,0,B\n11,36,0,t2\n12\n"   // steps 5 to 7
        "11,35,0,t3,1,B,2,0\n12\n"      // steps 8 and 9
        "11,32\n12\n11,36,0,t4\n",      // step 10: the end of the scene
        "id,text\nt1,One\n", "id,text\nt1,Anna\n", "id,n,s,x,y\n,,,,\nsoft,-,0.1,5,0\n");
    EXPECT_EQ(scene.backgrounds.at("sea").front, "bg_sea");
    EXPECT_EQ(scene.characterEffects.at("aura").followee, "a");
    EXPECT_EQ(scene.effects.at("rain").fadeOutTime, 0.5f);
    EXPECT_EQ(scene.shakes.at("soft").times, 0);
    EXPECT_EQ(scene.TextOf("t1") + scene.NameOf("a"), "OneAnna");

    auto group = scene.GroupAt(0);
    EXPECT_EQ(Types(group), "15 -1 ");
    // The group from step 2 follows its jump to label B in step 5, so it holds 34, 36 and -1, but
    // neither the background row nor the label. The next group begins at step 8 with a choice,
    // which is where skipping from step 0 ends.
    group = scene.GroupAt(group.next);
    EXPECT_EQ(Types(group), "34 36 -1 ");
    EXPECT_EQ(scene.FindSkipEndTiming(0), End::Choice);
    group = scene.GroupAt(group.next);
    EXPECT_EQ(Types(group), "35 -1 ");
    EXPECT_EQ(scene.FindSkipEndTiming(group.next), End::ScenarioEnd);
    EXPECT_EQ(scene.GroupAt(group.next).next, SceneScript::None);
    EXPECT_EQ(scene.PlaceOf("nowhere"), SceneScript::None);
}

TEST(SceneScript, ArgumentsTellWhoseRulesItWasWrittenFor) {
    // After the name come pairs of key and value, and which keys mark an older scene depends on
    // the kind of row: 9 does so for weather, but not for an effect beside a character. One such
    // row decides for the whole scene.
    constexpr std::pair<const char*, bool> rows[] = {
        {"11,11,0,a,1,0,4,0.5,13,1,14,0,15,0", false},  // a character
        {"11,11,0,a,2,0", true},
        {"11,11,0,a,17,3", true},
        {"11,12,0,0,1,rain,2,0,14,0,15,x,16,0", false},  // weather
        {"11,12,0,0,1,rain,9,a", true},
        {"11,12,0,1,1,aura,9,a,12,4", false},  // an effect beside a character
        {"11,12,0,1,1,aura,4,2", true},
        {"11,15,0,a,1,t1,2,3", false},
    };
    for (auto const& [row, isOlder] : rows)
        EXPECT_EQ(SceneScript::Read("type\n" + std::string(row), "", "").Rules().IsOlder, isOlder) << row;
}

TEST(SceneScript, OlderScenesNamePeopleInSeveralRowsAndEndWithTheirWholeStep) {
    std::string const rows = "type\n6,1,a,chara_1,g\n6,1,b,chara_2,g\n",
                      end = "11,32,0,2\n11,15,0,a,1,t1\n12\n11,36,0,t2\n";
    // The added row, with key 2 for a character, makes the scene an older one. Its 32 then doesn't
    // close the group at once: the rest of the step, 15, still belongs to it, but the text after
    // row 12 is not reached.
    auto const newer = SceneScript::Read(rows + end, "", ""),
               older = SceneScript::Read(rows + "11,11,0,b,2,0\n" + end, "", "");
    EXPECT_EQ(Types(newer.GroupAt(0)), "32 ");
    EXPECT_EQ(Types(older.GroupAt(0)), "11 32 15 ");
    EXPECT_EQ(older.GroupAt(0).next, SceneScript::None);
    EXPECT_EQ(older.characters.size(), 2u);
}

TEST(SceneScript, WhatAllShareKeepsThemSeenAndTyped) {
    // The text, the x and the numbers 99 and -1 must not disturb what is read from the other rows.
    auto const all = CommonParam::Read("number,value\n0,NAME\n1,0\n2,0.5\n7,2\n14,0\n17,9\n19,0\n99,1\n-1,1\n8,x\n");
    EXPECT_EQ(all.DefaultBgmVolume, 0.5f);
    EXPECT_EQ(all.DefaultEnvSoundVolume, 0) << "missing values are 0";
    EXPECT_EQ(all.DefaultBgmFadeOutTime, 2);
    EXPECT_GT(all.DefaultTypewriterSpeed, 0);
    EXPECT_GT(all.BackgroundScale, 0);
    EXPECT_GT(all.Default3dCameraFieldOfView, 0);
    EXPECT_EQ(CommonParam::Read("").DefaultEnvSoundVolume, 1) << "without the table, all sounds are at full volume";
}

TEST(SceneScript, CirclesAndDamagedTablesEnd) {
    // The jump leads back to the label before it, so following it without a limit would not end.
    auto const circle = SceneScript::Read("type\n11,33,0,A\n11,34,0,A\n11,36,0,t\n", "", "");
    EXPECT_EQ(circle.GroupAt(0).next, SceneScript::None);
    EXPECT_EQ(circle.FindSkipEndTiming(0), End::ScenarioEnd);

    std::string const whole =
        "type\n1,1,road,bgm\n5,1,hill,bg,-,-\n6,1,a,chara,-\n7,0,1,rain,ef,1\n10,1,a,0,n,a\n11,10,0,hill\n11,11,0,a,1,"
        "0\n"
        "11,15,0,a,1,t1\n12\n11,35,0,t2,1,end\n12\n11,33,0,end\n11,32\n12\n";
    // A fixed seed gives the same damage in each run, so a failure can be repeated.
    std::mt19937 random(7);
    for (int i = 0; i < 300; ++i) {
        auto damaged = whole;
        for (int n = 0; n < 6; ++n) {
            // The first 5 characters, the header line, stay whole.
            auto const at = 5 + random() % (damaged.size() - 5);
            // Cuts out up to four characters or overwrites one with a sign that upsets cells,
            // rows, quotes or numbers; % 8 leaves out the string's closing zero.
            if (random() % 2)
                damaged.erase(at, 1 + random() % 4);
            else
                damaged[at] = "0,1\n-9\"a"[random() % 8];
        }
        auto const scene = SceneScript::Read(damaged, "", "");
        int groups = 0;
        // The 14 rows can gain at most six line breaks, so 100 groups would mean a circle.
        for (int next = 0; next != SceneScript::None && !scene.commands.empty(); next = scene.GroupAt(next).next)
            ASSERT_LT(++groups, 100) << damaged;
    }
}
}  // namespace
}  // namespace quivel
