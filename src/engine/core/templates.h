// Templates: objects made from a layout file where there is one, else from the fields that their component declares.
#pragma once
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "game_object.h"

namespace engine {
// Every component that layout files may name, and every template's root component. Libraries add theirs at boot.
struct ComponentRow {
    std::string_view name;
    const ComponentType* type;
};
struct TemplateRow {
    std::string_view path;
    const ComponentType* root;
};
void AddComponentRows(std::span<const ComponentRow>);
void AddTemplateRows(std::span<const TemplateRow>);
const ComponentType* FindComponentType(std::string_view name);
std::vector<TemplateRow> AllTemplates();

// Where layout texts (JSON) come from; none if there is none for this path.
void SetLayoutSource(std::function<const std::string*(std::string_view path)>);
// Loaded things that layouts name by path: of exactly this type, or none.
void SetAssetSource(std::function<Referable*(std::string_view path, const std::type_info&)>);
void SetLayerNames(std::function<int(std::string_view name)>);  // -1: unknown

// Makes the template's object, inactive, with every field bound: by the layout's reference, else a descendant of
// that name (a leading "_" or "m_" and the first letter's case don't matter), else a stand-in. Unknown paths give an
// empty object and one log line.
GameObject& MakeTemplate(std::string_view path, GameObject* parent = nullptr);
void BindFields(Component&);  // of one that code has added to an object
void BindMore(Component&);    // again, of one whose lists have grown

struct StandIn {
    std::string path, field;
};
const std::vector<StandIn>& StandIns();  // what was made up so far: the work list for layouts
// Makes a stand-in visible and clickable; set by the UI.
void SetStandInDresser(std::function<void(GameObject&, const ComponentType*, std::string_view name)>);
}  // namespace engine
