/*
 * Builds the asset paths of a player's title and puts the loaded files on a picture. LoadInstant
 * loads the list from GetDegreeResourceList and then calls InitializeDegree, which builds the
 * paths again to look the files up. Both must therefore use the same id and size. Premium titles
 * add a material and a mask to the list.
 */
#include "game/widgets/degree_helper.h"

#include "engine/render/material.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "masterdata/master.h"

namespace quivel {
using Type = AssetLoadPathType;

// Returns null while there is no current master data, so callers must check the result.
static const Degree* Find(int id) {
    auto const master = Master::Current();
    return master ? master->DegreeMgr.Get(id) : nullptr;
}
static std::string PathOf(int id, Type type, bool isFetch) {
    auto name = std::to_string(id);
    // Pads to four digits: 27 becomes "0027", and longer ids stay as they are.
    if (name.size() < 4) name.insert(0, 4 - name.size(), '0');
    return GetAssetTypePath(name, type, isFetch);
}
static std::string MaterialPath(int id, DegreeHelper::DegreeType type, bool isFetch) {
    return PathOf(id, type == DegreeHelper::SMALL ? Type::DegreeMaterial_S : Type::DegreeMaterial_M, isFetch);
}

std::string DegreeHelper::GetDegreePath(int id, DegreeType type, bool isFetch) {
    return PathOf(id, type == SMALL ? Type::Degree_S : Type::Degree_M, isFetch);
}
std::vector<std::string> DegreeHelper::GetDegreeResourceList(int id, DegreeType type, bool isFetch) {
    std::vector<std::string> files{GetDegreePath(id, type, isFetch)};
    if (auto const* const degree = Find(id); degree && degree->IsPremium) {
        files.push_back(MaterialPath(id, type, isFetch));
        files.push_back(PathOf(id, Type::DegreeMask, isFetch));
    }
    return files;
}
void DegreeHelper::InitializeDegree(engine::Picture& picture, int id, DegreeType type) {
    auto const* const degree = Find(id);
    picture.mainTexture = GameAssets::Load<engine::Texture>(GetDegreePath(id, type, true));
    // Hides the picture if its texture is missing; a later call that finds one shows it again.
    picture.alpha = picture.mainTexture ? 1 : 0;
    auto* const material =
        degree && degree->IsPremium ? GameAssets::Find<engine::Material>(MaterialPath(id, type, true)) : nullptr;
    // Also assigned for ordinary titles, so a reused picture doesn't keep the shader of an earlier
    // premium title.
    picture.shader = material && material->shader ? material->shader->path : "";
    if (auto* const name = picture.gameObject().GetComponentInChildren<engine::Label>(true))
        name->text = degree ? degree->Name : "";
}
AssetGroup DegreeHelper::LoadInstant(engine::Picture& picture, int id, DegreeType type,
                                     std::function<void()> onFinish) {
    AssetGroup files;
    files.Load(GetDegreeResourceList(id, type),
               [picture = engine::Ref(picture), id, type, onFinish = std::move(onFinish)] {
                   // The picture can be destroyed while the files load, so it is held by a Ref and
                   // checked. onFinish is called in either case.
                   if (picture) InitializeDegree(*picture, id, type);
                   if (onFinish) onFinish();
               });
    return files;
}
}  // namespace quivel
