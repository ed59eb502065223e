#include "game/scenario/scene_script.h"

#include <cmath>

#include "engine/core/log.h"
#include "framework/data/csv.h"
#include "framework/data/numbers.h"

namespace quivel {
const std::string* SceneCommand::Find(int key) const {
    auto const found = args.find(key);
    return found == args.end() ? nullptr : &found->second;
}
std::string SceneCommand::Text(int key) const {
    auto const* text = Find(key);
    return text ? *text : "";
}
float SceneCommand::Number(int key, float none) const {
    auto const number = ParseNumber<float>(Text(key));
    return number && std::isfinite(*number) ? *number : none;
}
// Each kind of command has its delay elsewhere, and right behind it whether it may be outrun.
static int DelayKey(int type) {
    using T = SceneCommand;
    switch (type) {
        case T::ForceEnd:
            return 0;
        case T::BgmVolume:
        case T::BgmStop:
        case T::EnvironmentSoundVolume:
        case T::FadeInBlack:
        case T::FadeOutBlack:
        case T::FadeInWhite:
        case T::FadeOutWhite:
        case T::BackgroundStaging:
        case T::Animation:
        case T::BackgroundShake:
        case T::MessageWindowShow:
        case T::ViewChange:
            return 1;
        case T::EnvironmentSoundStop:
        case T::SeStop:
            return 2;
        case T::BgmPlay:
        case T::EnvironmentSoundPlay:
        case T::SePlay:
            return 3;
        case T::BgmCrossFade:
        case T::Background:
            return 4;
        case T::Camera3d:
            return 10;
        case T::Character:
        case T::Effect:
            return 13;
        default:
            return -1;
    }
}
float SceneCommand::Delay() const { return std::max(0.f, Number(DelayKey(type), 0)); }
bool SceneCommand::IsCancelledLate() const {
    int const key = DelayKey(type);
    return IsTrue(key + (type == Character ? 2 : type == Effect ? 3 : 1));
}

namespace {
enum RowType {
    BgmDefs = 1,
    EnvironmentSoundDefs = 2,
    VoiceDefs = 3,
    BackgroundDefs = 5,
    CharacterDefs = 6,
    EffectDefs = 7,
    MessageDefs = 10,
    CommandRow = 11,
    StepEnd = 12,
    MovieDefs = 14
};

// "2,id,file,-,id,file,-": a count, then as many groups, each as wide as the others and at least `width`. A later row of
// its kind replaces an earlier one.
template <class To, class Read>
void ReadGroups(CsvRow row, std::size_t width, To& to, Read read) {
    to.clear();
    auto const count = std::size_t(std::max(0, row.empty() ? 0 : ToNumber(row[0])));
    if (count == 0 || (row.size() - 1) / count < width) return;
    auto const step = (row.size() - 1) / count;
    for (std::size_t i = 0; i < count; ++i) read(row.subspan(1 + i * step, step));
}
SceneCommand CommandIn(CsvRow row) {
    SceneCommand command{ToNumber(row[0]), {}};
    for (std::size_t i = 1; i + 1 < row.size(); i += 2)
        if (!row[i].empty()) command.args.emplace(ToNumber(row[i]), row[i + 1]);
    return command;
}
void ReadRow(SceneScript& scene, int type, CsvRow row) {
    auto const files = [&](std::map<std::string, std::string>& to) {
        ReadGroups(row, 2, to, [&](CsvRow one) { to.emplace(one[0], one[1]); });
    };
    auto const names = [&](std::vector<std::string>& to) {
        ReadGroups(row, 1, to, [&](CsvRow one) { to.emplace_back(one[0]); });
    };
    switch (type) {
        case BgmDefs:
            return files(scene.bgms);
        case EnvironmentSoundDefs:
            return files(scene.environmentSounds);
        case VoiceDefs:
            return names(scene.voices);
        case MovieDefs:
            return names(scene.movies);
        case BackgroundDefs:
            return ReadGroups(row, 3, scene.backgrounds, [&](CsvRow one) {
                scene.backgrounds.emplace(one[0], SceneScript::Background{std::string(one[1]), std::string(one[2])});
            });
        case CharacterDefs:
            return ReadGroups(row, 3, scene.characters, [&](CsvRow one) {
                scene.characters.emplace(one[0], SceneScript::Character{std::string(one[1]), std::string(one[2])});
            });
        case EffectDefs: {
            bool const isOfAll = !row.empty() && row[0] == "0";
            auto& to = isOfAll ? scene.effects : scene.characterEffects;
            return ReadGroups(row.subspan(std::min<std::size_t>(1, row.size())), isOfAll ? 3 : 4, to, [&](CsvRow one) {
                to.emplace(one[0], SceneScript::Effect{std::string(one[1]), ParseNumber<float>(one[2]).value_or(0),
                                                       isOfAll ? "-" : std::string(one[3])});
            });
        }
        case MessageDefs:
            return ReadGroups(row, 4, scene.speakers, [&](CsvRow one) {
                scene.speakers.emplace(one[0], SceneScript::Speaker{std::string(one[2]), std::string(one[3])});
            });
        case CommandRow: {
            if (row.empty()) return;
            auto command = CommandIn(row);
            if (command.type == SceneCommand::TagRegister)
                scene.tags.emplace(command.Text(0), int(scene.commands.size()));
            return scene.commands.push_back(std::move(command));
        }
        case StepEnd:
            return void(scene.commands.emplace_back());
        default:
            return;
    }
}
void ReadTexts(const std::string& csv, std::map<std::string, std::string>& to) {
    for (CsvRow const row : CsvTable::Tolerant(csv, true, "texts of a scene"))
        if (row.size() >= 2) to.emplace(row[0], row[1]);
}
}  // namespace

SceneScript SceneScript::Read(const std::string& params, const std::string& texts, const std::string& names,
                              const std::string& shakes) {
    SceneScript scene;
    std::string text = params;
    CsvReader rows(text, true);
    for (bool isMore = true; isMore;) try {
            isMore = rows.Next();
            if (isMore && !rows.Row().empty()) ReadRow(scene, ToNumber(rows.Row()[0]), CsvRow(rows.Row()).subspan(1));
        } catch (const std::exception& fault) {
            engine::LogError(std::string("a row of a scene is left out: ") + fault.what());
        }
    ReadTexts(names, scene.texts);
    ReadTexts(texts, scene.texts);
    bool isSecondHeader = true;
    for (CsvRow const row : CsvTable::Tolerant(shakes, true, "how the ground shakes")) {
        if (std::exchange(isSecondHeader, false) || row.size() < 5) continue;
        auto const number = [&](std::size_t i) { return ParseNumber<float>(row[i]).value_or(0); };
        scene.shakes.emplace(row[0],
                             Shake{row[1] == "-" ? 0 : std::max(1, int(number(1))), number(2), number(3), number(4)});
    }
    return scene;
}
std::string SceneScript::TextOf(const std::string& id) const {
    auto const found = texts.find(id);
    return found == texts.end() ? "" : found->second;
}

// ---- in which order they happen. visit says whether the walk ends with this command.
template <class Visit>
int SceneScript::Walk(int begin, Visit visit) const {
    std::vector<bool> seen(commands.size());
    for (int i = begin; i >= 0 && i < int(commands.size()) && !seen[std::size_t(i)]; ++i) {
        auto const& command = commands[std::size_t(i)];
        seen[std::size_t(i)] = true;
        bool const isOver = visit(command);
        if (command.type == SceneCommand::ForceEnd || i + 1 == int(commands.size())) return None;
        if (isOver) return i + 1;
        if (command.type == SceneCommand::TagJump)
            if (int const place = PlaceOf(command.Text(0)); place != None) i = place;
    }
    return None;
}
SceneScript::Group SceneScript::GroupAt(int begin) const {
    Group group;
    group.next = Walk(begin, [&](const SceneCommand& command) {
        group.commands.push_back(&command);
        return command.type == SceneCommand::GroupEnd;
    });
    return group;
}
int SceneScript::PlaceOf(const std::string& tag) const {
    auto const found = tags.find(tag);
    if (found != tags.end()) return found->second;
    engine::LogError("a scene goes on at a place that it doesn't have: " + tag);
    return None;
}
SceneScript::SkipEndTiming SceneScript::FindSkipEndTiming(int begin) const {
    auto end = SkipEndTiming::ScenarioEnd;
    Walk(begin, [&](const SceneCommand& command) {
        if (command.type == SceneCommand::Choice) end = SkipEndTiming::Choice;
        if (command.type == SceneCommand::SkipEnd) end = SkipEndTiming::EndMark;
        return end != SkipEndTiming::ScenarioEnd;
    });
    return end;
}
}  // namespace quivel
