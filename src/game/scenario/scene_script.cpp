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

namespace {
enum RowType { BgmDefs = 1, BackgroundDefs = 5, CharacterDefs = 6, MessageDefs = 10, CommandRow = 11, StepEnd = 12 };

// "5,2,id,file,-,-,id,file,-,-": a count, then as many groups of the same width.
template <class Take>
void EachGroup(CsvRow row, std::size_t width, Take take) {
    auto const count = std::size_t(std::max(0, row.size() < 2 ? 0 : ToNumber(row[1])));
    for (std::size_t i = 0, at = 2; i < count && at + width <= row.size(); ++i, at += width)
        take(row.subspan(at, width));
}
SceneCommand CommandIn(CsvRow row) {
    SceneCommand command{ToNumber(row[1]), {}};
    for (std::size_t i = 2; i + 1 < row.size(); i += 2)
        if (!row[i].empty()) command.args.emplace(ToNumber(row[i]), row[i + 1]);
    return command;
}
void ReadRow(SceneScript& scene, CsvRow row) {
    auto const files = [&](std::map<std::string, std::string>& to, std::size_t width) {
        EachGroup(row, width, [&](CsvRow group) { to.emplace(group[0], group[1]); });
    };
    switch (ToNumber(row[0])) {
        case BgmDefs:
            return files(scene.bgms, 2);
        case BackgroundDefs:
            return files(scene.backgrounds, 4);
        case CharacterDefs:
            return files(scene.characters, 3);
        case MessageDefs:
            return EachGroup(row, 4, [&](CsvRow group) {
                scene.speakers.emplace(group[0], SceneScript::Speaker{std::string(group[2]), std::string(group[3])});
            });
        case CommandRow: {
            auto command = CommandIn(row);
            if (command.type == SceneCommand::TagRegister) scene.tags.emplace(command.Text(0), scene.steps.size() - 1);
            return scene.steps.back().push_back(std::move(command));
        }
        case StepEnd:
            return void(scene.steps.emplace_back());
        default:
            return;
    }
}
void ReadTexts(const std::string& csv, std::map<std::string, std::string>& to) {
    for (CsvRow const row : CsvTable::Tolerant(csv, true, "texts of a scene"))
        if (row.size() >= 2) to.emplace(row[0], row[1]);
}
}  // namespace

SceneScript SceneScript::Read(const std::string& params, const std::string& texts, const std::string& names) {
    SceneScript scene;
    scene.steps.emplace_back();
    std::string text = params;
    CsvReader rows(text, true);
    for (bool isMore = true; isMore;) try {
            isMore = rows.Next();
            if (isMore && rows.Row().size() >= (rows.Row()[0] == "11" ? 2u : 1u)) ReadRow(scene, rows.Row());
        } catch (const std::exception& fault) {
            engine::LogError(std::string("a row of a scene is left out: ") + fault.what());
        }
    if (scene.steps.back().empty()) scene.steps.pop_back();
    ReadTexts(names, scene.texts);
    ReadTexts(texts, scene.texts);
    return scene;
}
std::string SceneScript::TextOf(const std::string& id) const {
    auto const found = texts.find(id);
    return found == texts.end() ? "" : found->second;
}
}  // namespace quivel
