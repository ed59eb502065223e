/*
 * Checks how player settings are stored, defaulted and turned into server addresses. The fixture
 * puts a store of its own behind SavedataManager, and Prefs and CustomPreference then read and
 * write through it. Several checks look at the raw keys in that store, because renaming a key or
 * changing its stored form would lose what players have saved. The address test depends on its
 * order of calls, since some addresses are fixed at one moment and others are put together when
 * asked for.
 */
#include <gtest/gtest.h>

#include "framework/custom_preference.h"
#include "framework/util/player_prefs_cache.h"
#include "framework/util/savedata_manager.h"

using namespace quivel;
using Prefs = PlayerPrefsWrapper;

namespace {
// GoogleTest builds a new fixture for each test, so no test sees values stored by another.
struct Settings : testing::Test {
    Settings() { SavedataManager::UseStore(&store); }
    // The body of a destructor runs before the members are destroyed, so the manager lets go of
    // the store while it still exists. CustomPreference keeps its values in static state and needs
    // its own reset.
    ~Settings() override {
        SavedataManager::UseStore(nullptr);
        CustomPreference::Reset();
    }
    engine::SettingsStore store;
};
}  // namespace

TEST_F(Settings, DefaultsAndKeys) {
    EXPECT_EQ(SavedataManager().GetResourceVersion(), "00000000");
    EXPECT_FLOAT_EQ(Prefs::GetValue(Prefs::BGM_VOLUME), 1);
    EXPECT_TRUE(Prefs::GetBool(Prefs::SHOW_OTHER_PLAYER_EMOTE));
    // The key differs from the constant's name, and 2 reads as false, so the stored number is not
    // a plain zero or nonzero flag.
    store.SetInt("SHOW_OPPONENT_EMOTE", 2);
    EXPECT_FALSE(Prefs::GetBool(Prefs::SHOW_OTHER_PLAYER_EMOTE));
    Prefs::SetValue(Prefs::CARDPACK_CARD_AUTO_OPEN, true);
    EXPECT_EQ(store.GetInt("SKIPCARDPACK"), 1);
    EXPECT_TRUE(Prefs::GetValue(Prefs::CARDPACK_CARD_AUTO_OPEN));
    // The story id becomes part of the key: 12 gives STORY_BATTLE_LOSE_COUNT12.
    Prefs::SetStoryBattleLoseCount(12, 3);
    EXPECT_EQ(store.GetInt("STORY_BATTLE_LOSE_COUNT12"), 3);
    SavedataManager().DeleteAll();
    EXPECT_TRUE(Prefs::GetBool(Prefs::SHOW_OTHER_PLAYER_EMOTE));
}

TEST_F(Settings, StagesSwitchedOff) {
    std::vector<std::string> const open{"1", "2", "3"};
    // The "x" is no number and is dropped, while 18 is kept although it is not among the open
    // stages.
    Prefs::SetValue(Prefs::OFF_STAGE_ID, "3,x,18,");
    EXPECT_EQ(Prefs::CreateServerSendStageOffList(open), (std::vector{3, 18}));
    // All three open stages are off here, so stage 1 is switched on again and the shorter list is
    // written back to the store.
    Prefs::SetValue(Prefs::OFF_STAGE_ID, "3,1,2,");
    EXPECT_EQ(Prefs::CreateServerSendStageOffList(open), (std::vector{2, 3}));  // one stage must stay on
    EXPECT_EQ(store.GetString("OFF_STAGE_ID"), "2,3,");

    // The old form is a bit mask, here with bits 0 and 8 set. Converting writes the ids as text
    // and sets the mask back to 0.
    Prefs::SetValue(Prefs::OFF_STAGE, 0b100000001);
    Prefs::ConvertOldStageIdListToNewStageIdList(std::vector<std::string>{"30", "1", "18"});
    EXPECT_EQ(store.GetString("OFF_STAGE_ID"), "1,18,");
    EXPECT_EQ(Prefs::GetValue(Prefs::OFF_STAGE), 0);
}

TEST_F(Settings, WhereTheServersAre) {
    using C = CustomPreference;
    C::SetResourceServerURL("localhost:1/");
    C::SetNodeServerURL("node/");
    // An empty address doesn't replace the earlier one, so "node/" is still in use below.
    C::SetNodeServerURL("");
    C::SetSoundLanguage("Eng");
    C::SetScemeModeCDN(C::eSchemeType::Node);
    SavedataManager().SetResourceVersion("7");
    // Fixes the manifest address with version 7. Setting version 8 later changes GetSubManifestURL
    // but leaves GetManifestURL as it was.
    C::createResourcePath();
    EXPECT_EQ(C::GetNodeServerURL(), "wss://node/");
    C::SetNodeServerURL("127.0.0.1:8080");
    EXPECT_EQ(C::GetNodeServerURL(), "ws://127.0.0.1:8080");  // without TLS, because it's on this device
    EXPECT_EQ(C::GetManifestURL(), "http://localhost:1/dl/Manifest/7/Jpn/Windows/");
    EXPECT_EQ(C::GetAssetBundleURL(), "http://localhost:1/dl/Resource/Jpn/Windows/");
    EXPECT_EQ(C::GetSoundResourceURL(), "http://localhost:1/dl/Sound/Eng/");
    EXPECT_EQ(C::GetMoiveResourceURL(), "http://localhost:1/dl/Resource/Eng/Windows/");
    SavedataManager().SetResourceVersion("8");
    EXPECT_EQ(C::GetSubManifestURL(), "http://localhost:1/dl/Manifest/8/Eng/Windows/");
    EXPECT_EQ(C::GetManifestURL(), "http://localhost:1/dl/Manifest/7/Jpn/Windows/");

    Prefs::SetBool(Prefs::IS_SELECT_WSS, true);
    // The saved choice asks for wss, yet an address on this device stays at ws. Setting the mode
    // to Https explicitly does override that.
    C::SetOptionalNodeSceme();
    EXPECT_EQ(C::GetNodeServerURL(), "ws://127.0.0.1:8080") << "the server has no TLS";
    C::SetScemeMode(C::eSchemeType::Https);
    EXPECT_EQ(C::GetNodeServerURL(), "wss://127.0.0.1:8080");
    C::SetScemeMode(C::eSchemeType::Node);
    EXPECT_EQ(C::GetScheme(), "wss://");
    // Written through the cache and read back by CustomPreference, so both must use the same key.
    PlayerPrefsCache::Instance().SetValue(Prefs::SMALL_RESOURCE_STATUS, 2);
    EXPECT_TRUE(C::IsSmallResource());
}
