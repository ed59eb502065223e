// A player who only wants to go home and finds the way by what is on the screen.
#pragma once
#include <chrono>
#include <cstdio>

#include "engine/input/picking.h"
#include "engine/ui/text_input.h"
#include "game/player/player_state.h"
#include "masterdata/player_static_data.h"
#include "played_game.h"

namespace quivel {
struct WayHome : Played {
    explicit WayHome(const fs::path& folder, const std::string& server = ServerAddress()) : Played(folder, server) {
        // timeouts use the game's clock, so they cost no real time
        TimeUtil::SetUptime([this] { return world.clock().unscaledTime; });
    }
    virtual void Note(const std::string& /*action*/) {}
    // Marks this period's explanations as seen. The server's clock may be far ahead.
    void KnowThisPeriod() {
        int year = 0;
        unsigned month = 0, day = 0;
        auto const time = engine::Json::Parse(Admin("clock", ""))["time"].ToText();
        std::sscanf(time.c_str(), "%d-%u-%u", &year, &month, &day);
        auto const today = std::chrono::sys_days(std::chrono::year(year) / int(month) / int(day)).time_since_epoch();
        for (auto const* const tips : {&Prefs::FIRST_TIPS_QUEST_ID, &Prefs::FIRST_TIPS_BOSSRUSH_QUEST_ID})
            Prefs::SetValue(*tips, int(today.count() / 14));
    }

    static void Tap(engine::Vec2 at) {
        for (auto type : {engine::InputEvent::Type::Move, engine::InputEvent::Type::Down, engine::InputEvent::Type::Up})
            engine::Input::Get().Push({.type = type, .position = at});
    }
    struct Place {
        std::string name;
        engine::Vec2 at;
    };
    static std::vector<Place> Touchable() {
        std::vector<Place> places;
        for (auto* box : engine::BoxCollider::All())
            if (auto const at = WhereToTouch(*box)) places.push_back({box->gameObject().name, *at});
        return places;
    }
    static std::string Screen() {
        std::string seen = "on the screen:";
        for (auto* label : engine::FindComponents<engine::Label>())
            if (label->FinalAlpha() > 0.5f && !label->text.empty()) seen += "\n  \"" + label->text + '"';
        seen += "\nto be touched:";
        for (auto& place : Touchable()) seen += " " + place.name;
        return seen;
    }
    bool TapOneOf(const std::vector<Place>& places, std::string_view name) {
        auto const found = std::ranges::find(places, name, &Place::name);
        if (found == places.end()) return false;
        Note("home: tap " + found->name);
        Tap(found->at);
        return true;
    }
    static bool IsSaid(std::string_view key) {
        auto const text = SystemText::Current().Get(key);
        return !text.empty() && std::ranges::any_of(engine::FindComponents<engine::Label>(), [&](auto* label) {
            return label->FinalAlpha() > 0.5f && label->text == text;
        });
    }
    // Texts of dialogs whose first button quits, deletes, buys, exchanges or removes something. Add the text of each
    // new dialog of this kind, or tests with random taps confirm it.
    static bool CouldCostSomething() {
        static constexpr const char* texts[] = {"Title_0017",
                                                "Title_0008",
                                                "Title_0047",
                                                "Title_0049",
                                                "MyPage_0092",
                                                "MyPage_0099",
                                                "Con_Management_002_Title",
                                                "OtherTop_0027",
                                                "System_0040",
                                                "Card_0080",
                                                "Card_0081",
                                                "Card_0161",
                                                "Card_0065",
                                                "Dia_DestructMode_002_Title",
                                                "Shop_0082",
                                                "Shop_0154",
                                                "Dia_BuyCrystal_004_Button",
                                                "Arena_0026",
                                                "MyRotation_ID_07",
                                                "BossRush_0027",
                                                "Guild_Chat_0035",
                                                "Guild_Member_0002",
                                                "Guild_Member_0011",
                                                "Guild_Member_0015",
                                                "Guild_Member_0019",
                                                "OtherFriend_0015",
                                                "Gathering_Chat_0012",
                                                "Gathering_Chat_0016",
                                                "Gathering_Information_0020",
                                                "Gathering_Member_0011",
                                                "Gathering_Member_0012"};
        return std::ranges::any_of(texts, [](std::string_view text) {
            // In Japanese, the mulligan has the same text.
            bool const isAboutHands = text == "Shop_0154" && IsScreenUp("Battle");
            return !isAboutHands && IsSaid(text);
        });
    }
    // Presses the button that leads home. If a dialog could cost the player something, it's declined.
    void DoWhatLeadsHome() {
        if (IsSaid("Title_0002"))  // a name is required
            for (auto* field : engine::FindComponents<engine::TextInput>())
                if (field->Value().empty()) field->SetValue("Mira");
        bool const isDanger = CouldCostSomething();
        bool const isExplained = IsSaid("Colosseum_0025");  // the dialog's two main buttons only explain more
        auto const places = Touchable();
        bool const isInVain = ++tries % 8 == 0;  // after several tries, presses the other button
        for (std::string_view name :
             {isExplained            ? "CloseButton"
              : isDanger || isInVain ? "button2"
                                     : "button1",
              "button1", "button2", "CloseButton", "closeButton", "BtnTouchStart", "touchArea", "tapTrigger", "goOn"})
            if (TapOneOf(places, name)) return;
        // The tutorial leads through lessons, gifts and the first cards.
        if (PlayerState::Current().IsInTutorial())
            for (std::string_view name : {"skipButton", "chapter3", "chapter2", "chapter1", "entry0", "allButton",
                                          "buyButton", "buyTicket", "packs", "cardPanel", "footer5"})
                if (TapOneOf(places, name)) return;
        for (std::string_view name :
             {"back", "BackButton", "retireButton", "backButton", "BattleMenuBtn", "begin", "SkipTutorialBtn",
              "CancelButton", "SkipBtn", "HomeBtn", "RetryBtn", "skipButton", "choice1", "section1", "restoreUIButton"})
            if (TapOneOf(places, name)) return;
        if (!isInVain) return;
        Note("home: back");  // some lessons have no other way out
        engine::Input::Get().Press(engine::Key::Escape);
    }

    void Frame(int pause = 300) {  // pause: microseconds to sleep while something outside the game is pending
        world.Step(1 / 60.0f);
        if (world.HasOpenWork()) std::this_thread::sleep_for(std::chrono::microseconds(pause));
    }
    bool IsHome() {
        return IsScreenUp("MyPage") && !UIManager::GetInstance()->isOpenDialog() &&
               !PlayerState::Current().IsInTutorial();
    }
    bool GoHome(double seconds) {
        double const end = world.clock().unscaledTime + seconds;
        for (int frame = 0; !IsHome() && world.clock().unscaledTime < end && !world.ShouldQuit(); ++frame) {
            if (frame % 40 == 0) DoWhatLeadsHome();
            // slow, because otherwise a key that was pressed just before home opened would ask there whether to quit
            Frame(2000);
        }
        return IsHome();
    }
    // The player's money and items must match the server's.
    void ExpectTheServersMoney() {
        auto const player = OnServer();
        if (player.IsNull()) return;
        auto const& purse = player["purse"];
        EXPECT_EQ(PlayerStaticData::UserCrystalCount(), purse["crystal"].ToInt() + purse["free_crystal"].ToInt());
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), purse["rupy"].ToInt());
        EXPECT_EQ(PlayerStaticData::UserRedEtherCount(), purse["red_ether"].ToInt());
        EXPECT_EQ(PlayerStaticData::UserSpotCardPointCount(), purse["spot_point"].ToInt());
        for (auto const& [id, number] : purse["items"].Members())
            EXPECT_EQ(PlayerStaticData::GetItemNum(std::stoi(id)), number.ToInt()) << "item " << id;
    }

private:
    int tries = 0;
};
}  // namespace quivel
