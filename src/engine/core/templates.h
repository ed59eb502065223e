// Creates objects from layout files, or from the fields of their component if there is no layout.
#pragma once
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "game_object.h"

namespace engine {
// All components that layouts can name, and the root component of each template. Libraries add theirs at start.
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

// Sets the source of layout texts (JSON). It returns null if a path has none.
void SetLayoutSource(std::function<const std::string*(std::string_view path)>);
// Sets the source of assets that layouts name by path. It returns null unless the type matches exactly.
void SetAssetSource(std::function<Referable*(std::string_view path, const std::type_info&)>);
void SetLayerNames(std::function<int(std::string_view name)>);  // the function returns -1 for an unknown name

// Creates the template's object, inactive and with all fields bound: by a reference in the layout, otherwise to a
// descendant with the field's name, otherwise to a stand-in. Names match without a leading "_" or "m_", whatever the
// case of the first letter. An unknown path gives an empty object and a line in the log.
GameObject& MakeTemplate(std::string_view path, GameObject* parent = nullptr);
void BindFields(Component&);  // for a component that code has added
void BindMore(Component&);    // again, after its lists have grown

struct StandIn {
    std::string path, field;
};
const std::vector<StandIn>& StandIns();  // all stand-ins so far, which show what layouts lack
// Makes stand-ins visible and clickable. The UI sets this.
void SetStandInDresser(std::function<void(GameObject&, const ComponentType*, std::string_view name)>);
}  // namespace engine
