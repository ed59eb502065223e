#include "options.h"

#include <charconv>
#include <cstdlib>
#include <filesystem>

#include "framework/util/language.h"
#include "game/ui/view_scene.h"

namespace quivel {
const char* Options::Help() {
    return R"(./play [options]
  --headless          without a window; time runs as fast as it can
  --speed N           for programs that play together on one sample server; needs --headless. They share its clock: time
                      passes as fast as all of them can, and at most N times as fast as real time
  --frames N          ends after N frames
  --until SCREEN      ends when that screen is up; an error after 60 s. The first screen is Title
  --capture FILE.png  writes what the player sees at the end
  --size 1600x720     the device's screen
  --data DIR          where the program stores everything
  --seed N            the same chance every time
  --language Eng      texts in that language, also from then on; the sample content has Jpn, the first one, and Eng
  --input FILE        plays a script, see below
  --content DIR       packed content, in place of the sample
  --server ADDRESS    in place of the sample server, such as http://127.0.0.1:8080/. It doesn't know this one's players:
                      play there with another --data
  --prologue          new players begin with the prologue, as they do in a window, and not at home
  --sounds            names each sound with its time, and tells how loud the loudest moment was; 1 is full
  --stand-ins         lists parts of screens that no layout has, and hooks that nobody has filled in
  --help              prints this list

A script has a line for each thing to do. One that has not come true after 60 s is an error; battles and lessons may last.
  wait SCREEN         that screen is up
  see TEXT            it can be read
  pause SECONDS       nothing happens
  tap NAME            what has that name in the layout and takes the touch, or "tap X Y": pixels from the top left. One that
                      finds nothing lists what it could have touched
  drag NAME to X Y    either may be a name or a place
  hold NAME to X Y    the same, but the finger stays down
  release             it lets go
  write TEXT          into the field that was tapped
  key back            or up, or down
  photo FILE          lies before the camera from then on, and is the picture that the player chooses
  capture FILE        writes what the player sees
  battle SEED TURN    plays the battle that is on until that turn, without one to its end; the seed decides what he does
  win SEED TURN       the same, but it tries to win
  lose SEED TURN      the same, but it gives up in that turn
  lesson STEP         plays the lesson that is on until that step, without one to its end, and tries wrong moves
  watch ADDRESS ID    looks on at the battle of that number on a server, such as 127.0.0.1:8080

Ends with 0 if all went well, 1 if something did not come true, 2 if an option makes no sense.
)";
}

static bool ReadNumber(std::string_view text, int& number) {
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}
static std::string DefaultFolder() {
    if (auto* folder = std::getenv("XDG_DATA_HOME"); folder && *folder) return std::string(folder) + "/quivel";
    if (auto* home = std::getenv("HOME"); home && *home) return std::string(home) + "/.local/share/quivel";
    return "quivel-data";
}

std::optional<Options> Options::Read(const std::vector<std::string>& arguments, std::string& problem) {
    Options o;
    struct Text {
        const char* name;
        std::string* to;
    };
    Text const texts[] = {{"--until", &o.until},       {"--capture", &o.capture}, {"--data", &o.data},
                          {"--language", &o.language}, {"--input", &o.input},     {"--content", &o.content},
                          {"--server", &o.server}};
    struct Number {
        const char* name;
        int* to;
    };
    Number const numbers[] = {{"--frames", &o.frames}, {"--seed", &o.seed}, {"--speed", &o.speed}};
    for (std::size_t i = 0; i < arguments.size(); ++i) {
        std::string const& name = arguments[i];
        if (name == "--headless") {
            o.headless = true;
        } else if (name == "--help") {
            o.isHelp = true;
        } else if (name == "--prologue") {
            o.hasPrologue = true;
        } else if (name == "--sounds") {
            o.areSoundsTold = true;
        } else if (name == "--stand-ins") {
            o.printStandIns = true;
        } else {
            bool isKnown = name == "--size";
            for (auto& text : texts) isKnown |= name == text.name;
            for (auto& number : numbers) isKnown |= name == number.name;
            if (!isKnown) return problem = "there is no option " + name, std::nullopt;
            if (i + 1 == arguments.size()) return problem = name + " needs a value", std::nullopt;
            std::string const& value = arguments[++i];
            bool isRight = true;
            for (auto& text : texts)
                if (name == text.name) *text.to = value;
            for (auto& number : numbers)
                if (name == number.name) isRight = ReadNumber(value, *number.to) && *number.to >= 0;
            if (name == "--size") {
                auto const x = value.find('x');
                isRight = x != value.npos && ReadNumber(value.substr(0, x), o.width) &&
                          ReadNumber(value.substr(x + 1), o.height) && o.width >= 64 && o.height >= 64 &&
                          o.width <= 8192 && o.height <= 8192;
                o.isSizeGiven = true;
            }
            if (name == "--server") {
                isRight = value.starts_with("http://") || value.starts_with("https://");
                if (!value.ends_with('/')) o.server += '/';
            }
            if (name == "--until") isRight = IsScreenName(value);
            if (name == "--language") isRight = ToLanguage(value) != LANG_TYPE::Max;
            if (!isRight) return problem = name + " cannot be " + value, std::nullopt;
        }
    }
    if (o.speed > 0 && !o.headless) return problem = "--speed needs --headless", std::nullopt;
    // Whoever gets a part of it must not take it for a file below another folder.
    o.data = std::filesystem::absolute(o.data.empty() ? DefaultFolder() : o.data).lexically_normal().string();
    return o;
}
}  // namespace quivel
