#include "game/scenario/scene_script.h"

#include <algorithm>
#include <cmath>
#include <span>
#include <utility>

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
static float NumberIn(std::string_view text, float none = 0) {
    auto const number = ParseNumber<float>(text);
    return number && std::isfinite(*number) ? *number : none;
}
float SceneCommand::Number(int key, float none) const { return NumberIn(Text(key), none); }
namespace {
// For each type of command: the arguments for its delay and for cancelling it, and those that only the older rules use.
struct CommandKind {
    int delay = -1, cancel = delay + 1;
    std::span<const int> older = {};
};
CommandKind KindOf(const SceneCommand& command) {
    using T = SceneCommand;
    using C = CharacterKey;
    using E = EffectKey;
    static constexpr int ofCharacters[] = {C::ValidPeriod, C::ValidTimeSec, C::PosOffsetX, C::PosOffsetY,
                                           C::PosOffsetZ};
    static constexpr int ofEffects[] = {E::ValidPeriod, E::ValidTimeSec, 10,           11,  // 10 and 11 are reserved
                                        E::PosOffsetX,  E::PosOffsetY,   E::PosOffsetZ};
    switch (command.type) {
        case T::ForceEnd:
            return {0};
        case T::BgmVolume:
        case T::BgmStop:
        case T::EnvironmentSoundVolume:
        case T::VoicePlay:
        case T::FadeInBlack:
        case T::FadeOutBlack:
        case T::FadeInWhite:
        case T::FadeOutWhite:
        case T::BackgroundStaging:
        case T::Animation:
        case T::MovieVolume:
        case T::MoviePlay:
        case T::BackgroundShake:
        case T::MessageWindowShow:
        case T::ViewChange:
            return {1};
        case T::EnvironmentSoundStop:
        case T::SeStop:
            return {2};
        case T::BgmPlay:
        case T::EnvironmentSoundPlay:
        case T::SePlay:
            return {3};
        case T::BgmCrossFade:
        case T::Background:
            return {4};
        case T::Camera3d:
            return {Camera3dKey::ExecutionDelayTime};
        case T::Effect3d:
            return {Effect3dKey::ExecutionDelayTime};
        case T::Character:
            return {C::ExecutionDelayTime, C::IsCancelDelayExecution, ofCharacters};
        case T::Effect:
            return {E::ExecutionDelayTime, E::IsCancelDelayExecution, ofEffects};
        default:
            return {};
    }
}
}  // namespace
float SceneCommand::Delay() const { return std::max(0.f, Number(KindOf(*this).delay, 0)); }
bool SceneCommand::IsCancelledLate() const { return IsTrue(KindOf(*this).cancel); }
bool SceneCommand::IsForOlderRules() const {
    auto const has = [this](int key) { return Find(key) != nullptr; };
    // In the newer rules, weather doesn't follow a character and has no character's layer.
    if (type == Effect && Text(EffectKey::Type) == "0" &&
        (has(EffectKey::FolloweeCharacterId) || has(EffectKey::SortingLayerIndex)))
        return true;
    return std::ranges::any_of(KindOf(*this).older, has);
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
    MovieDefs = 14,
    Effect3dDefs = 15
};

// Reads a list such as "2,id,file,-,id,file,-": a count, then as many groups of the same width, which is at least
// `width`. If an id is repeated, the later group counts.
template <class Read>
void ReadGroups(CsvRow row, std::size_t width, Read read) {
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
        ReadGroups(row, 2, [&](CsvRow one) { to.insert_or_assign(std::string(one[0]), std::string(one[1])); });
    };
    auto const names = [&](std::vector<std::string>& to) {
        ReadGroups(row, 1, [&](CsvRow one) { to.emplace_back(one[0]); });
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
            return ReadGroups(row, 3, [&](CsvRow one) {
                scene.backgrounds.insert_or_assign(std::string(one[0]),
                                                   SceneScript::Background{std::string(one[1]), std::string(one[2]),
                                                                           std::string(one.size() > 3 ? one[3] : "-")});
            });
        case CharacterDefs:
            return ReadGroups(row, 3, [&](CsvRow one) {
                scene.characters.insert_or_assign(std::string(one[0]),
                                                  SceneScript::Character{std::string(one[1]), std::string(one[2])});
            });
        case EffectDefs:
        case Effect3dDefs: {
            bool const isOfSomebody = type == EffectDefs && !row.empty() && row[0] != "0";
            auto& to = type == Effect3dDefs ? scene.effects3d : isOfSomebody ? scene.characterEffects : scene.effects;
            auto const groups = type == EffectDefs ? row.subspan(std::min<std::size_t>(1, row.size())) : row;
            return ReadGroups(groups, isOfSomebody ? 4 : 3, [&](CsvRow one) {
                to.insert_or_assign(std::string(one[0]), SceneScript::Effect{std::string(one[1]), NumberIn(one[2]),
                                                                             isOfSomebody ? std::string(one[3]) : "-"});
            });
        }
        case MessageDefs:
            return ReadGroups(row, 4, [&](CsvRow one) {
                scene.speakers.insert_or_assign(std::string(one[0]),
                                                SceneScript::Speaker{std::string(one[2]), std::string(one[3])});
            });
        case CommandRow: {
            if (row.empty()) return;
            auto command = CommandIn(row);
            if (command.type == SceneCommand::TagRegister)
                scene.tags.emplace(command.Text(0), int(scene.commands.size()));
            scene.isForOlderRules |= command.IsForOlderRules();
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
    ReadTexts(names, scene.names);
    ReadTexts(texts, scene.texts);
    bool isSecondHeader = true;
    for (CsvRow const row : CsvTable::Tolerant(shakes, true, "how the ground shakes")) {
        if (std::exchange(isSecondHeader, false) || row.size() < 5) continue;
        auto const number = [&](std::size_t i) { return NumberIn(row[i]); };
        scene.shakes.emplace(row[0],
                             Shake{row[1] == "-" ? 0 : std::max(1, int(number(1))), number(2), number(3), number(4)});
    }
    return scene;
}
static std::string FindText(const std::map<std::string, std::string>& all, const std::string& id) {
    auto const found = all.find(id);
    return found == all.end() ? "" : found->second;
}
std::string SceneScript::TextOf(const std::string& id) const { return FindText(texts, id); }
std::string SceneScript::NameOf(const std::string& speaker) const {
    auto const found = speakers.find(speaker);
    return found == speakers.end() ? "" : FindText(names, found->second.NameTextId);
}

// ---- order of the commands. visit returns true to end the walk.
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
    // In the older rules, the rest of a step still runs after its end command, for example a last text.
    if (isForOlderRules && !group.commands.empty() && group.commands.back()->type == SceneCommand::ForceEnd)
        for (auto const* next = group.commands.back() + 1;
             next != commands.data() + commands.size() && next->type != SceneCommand::GroupEnd; ++next)
            group.commands.push_back(next);
    return group;
}
int SceneScript::PlaceOf(const std::string& tag) const {
    auto const found = tags.find(tag);
    if (found != tags.end()) return found->second;
    engine::LogError("a scene goes on at a place that it doesn't have: " + tag);
    return None;
}
SceneScript::SkipEndTiming SceneScript::SkipEndOf(const SceneCommand& command) {
    return command.type == SceneCommand::Choice    ? SkipEndTiming::Choice
           : command.type == SceneCommand::SkipEnd ? SkipEndTiming::EndMark
                                                   : SkipEndTiming::None;
}
SceneScript::SkipEndTiming SceneScript::FindSkipEndTiming(int begin) const {
    auto end = SkipEndTiming::None;
    Walk(begin, [&](const SceneCommand& command) { return (end = SkipEndOf(command)) != SkipEndTiming::None; });
    return end == SkipEndTiming::None ? SkipEndTiming::ScenarioEnd : end;
}
}  // namespace quivel
