// A player moves to another device: there he is who he was, whatever breaks on the way.
#include <gtest/gtest.h>

#include "left_behind.h"
#include "masterdata/player_static_data.h"
#include "screens/account/account_dialogs.h"
#include "screens/account/data_translate.h"

namespace quivel {
namespace {
constexpr const char* ToDataLink = "tap footer6\npause 1\ntap btnData\nsee How do you want\npause 0.5\n";
std::string Type(const std::string& field, const std::string& text) {
    return "tap " + field + "\npause 0.3\nwrite " + text + "\npause 0.3\n";
}

TEST(Accounts, APlayerMovesToAnotherDevice) {
    FullDevice const old;
    std::string id;
    {
        Played game(old.path);
        ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToDataLink +
                            "tap setPassword\nsee With a password\npause 0.5\ntap button1\npause 0.7\n" +
                            Type("_firstInput", "Lantern7") + Type("_secondInput", "Lantern7") +
                            "tap toggle\npause 0.3\ntap button1\nsee Your password is set\n"),
                  "");
        id = std::to_string(Certification::ViewerId());
        game.Admin("give", "{\"viewer_id\": " + id + R"(, "type": 2, "number": 4321})");
    }
    FullDevice const other;
    for (auto const* const password : {"Lantern8", "Lantern7"}) {
        Played game(other.path);
        bool const isRight = std::string_view(password) == "Lantern7";
        ASSERT_EQ(
            game.Play((isRight ? "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n" : std::string(FirstWayHome)) +
                      ToDataLink + "tap transferCode\npause 0.7\n" + Type("_idInput", id) +
                      Type("_passwordInput", password) + "tap button1\n"),
            "");
        if (!isRight) {
            EXPECT_EQ(game.Play("see No player was found\n"), "");
            EXPECT_NE(std::to_string(Certification::ViewerId()), id);
            continue;
        }
        EXPECT_EQ(game.Play("see Play on this device as\npause 0.5\ntap button1\nsee will be replaced\npause 0.5\n"),
                  "");
        // The answer is lost: he asks again, and is the one or the other, never a new one.
        game.Admin("faults", R"({"kind": "cut", "match": "chain_by_transition_code"})");
        EXPECT_EQ(game.Play("tap button1\nsee Retry\npause 0.7\ntap button1\nsee have moved to this device\npause "
                            "0.5\ntap button1\nwait Title\n"
                            "pause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n"),
                  "");
        EXPECT_EQ(std::to_string(Certification::ViewerId()), id);
        EXPECT_EQ(PlayerStaticData::UserCrystalCount(), 3000 + 4321);
    }
}

TEST(Accounts, PasswordsAndAddressesAreChecked) {
    for (auto const& [first, second, isRight] : {std::tuple{"Lantern7", "Lantern7", true},
                                                 {"Lantern7", "Lantern8", false},
                                                 {"Lante7a", "Lante7a", false},
                                                 {"lantern7", "lantern7", false},
                                                 {"LANTERN7", "LANTERN7", false},
                                                 {"Lanterns", "Lanterns", false},
                                                 {"Lantern 7", "Lantern 7", false},
                                                 {"Lantern7Lantern7x", "Lantern7Lantern7x", false}})
        EXPECT_EQ(CheckDataLinkPassword(first, second), isRight) << first;
    for (auto const& [address, isRight] : {std::pair{"a.b+c@Lamp.org", true},
                                           {"a@b", false},
                                           {"a b@lamp.example", false},
                                           {"a@lamp.e", false},
                                           {"", false}})
        EXPECT_EQ(VqDataTranslateManager::IsEmailAddress(address), isRight) << address;
}
}  // namespace
}  // namespace quivel
