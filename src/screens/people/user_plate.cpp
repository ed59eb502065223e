/*
 * Puts a player's data into whichever widgets a layout has bound. `Pictures` pairs each picture
 * with its file, and both `FilesOf` and `InitializeBase` go through it, so the files requested are
 * the ones shown later. A caller loads what `FilesOf` names and can call `InitializeBase` before
 * and after, since it sets the shared parts anew each time. The derived plates bind the shared
 * parts first, then add their own.
 */
#include "screens/people/user_plate.h"

#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"

namespace quivel {
using engine::Ref;
using Type = AssetLoadPathType;

struct UserPlateBase::Shown {
    Ref<engine::Picture> picture;
    Type type;
    std::string name;  // "" if the player has none
};
// Lists unbound pictures too, so callers have to skip those with a null `picture`. Only the
// country's name can come out empty when the player has none; the emblem's is always a number.
std::vector<UserPlateBase::Shown> UserPlateBase::Pictures(const UserInfoBase& user) const {
    return {
        {_textureEmblem, emblemSize_ == EmblemSize::S ? Type::Emblem_S : Type::Emblem_M, std::to_string(user.EmblemId)},
        {_textureRank, Type::RankIcon_S, TwoDigits(user.Rank)},
        {_textureCountry, Type::Country_S, user.CountryCode}};
}
std::vector<std::string> UserPlateBase::FilesOf(const UserInfoBase& user) const {
    std::vector<std::string> files;
    for (auto const& [picture, type, name] : Pictures(user))
        if (picture && !name.empty()) files.push_back(GetAssetTypePath(name, type, false));
    // The degree isn't in `Pictures`, because it can consist of several files and `DegreeHelper`
    // draws it.
    if (_textureDegree)
        for (auto& file : DegreeHelper::GetDegreeResourceList(user.DegreeId, DegreeHelper::SMALL))
            files.push_back(std::move(file));
    return files;
}
void UserPlateBase::InitializeBase(const UserInfoBase& user) {
    for (auto const& [picture, type, name] : Pictures(user)) {
        if (!picture) continue;
        picture->mainTexture =
            name.empty() ? nullptr : GameAssets::Load<engine::Texture>(GetAssetTypePath(name, type, true));
        // A picture without a texture becomes transparent, and a later call after loading makes it
        // visible again.
        picture->alpha = picture->mainTexture ? 1 : 0;
    }
    if (_textureDegree) DegreeHelper::InitializeDegree(*_textureDegree, user.DegreeId, DegreeHelper::SMALL);
    if (_labelMemberName) _labelMemberName->ShowPlain(user.Name);
    // An unknown state counts as no friend. If a player is a friend and a request is also marked
    // as sent, only the friend mark appears.
    bool const isFriend = user.IsFriend.value_or(false);
    if (_friendMark) _friendMark->SetActive(isFriend);
    if (_applyMark) _applyMark->SetActive(!isFriend && user.IsFriendRequestSending.value_or(false));
    if (_youMark) _youMark->SetActive(user.IsSelf());
}
void UserPlateBase::Fields(engine::Binder& b) {
    b.Optional("textureEmblem", _textureEmblem), b.Optional("textureRank", _textureRank);
    b.Optional("textureCountry", _textureCountry), b.Optional("textureDegree", _textureDegree);
    b.Optional("labelMemberName", _labelMemberName), b.Optional("friendMark", _friendMark);
    b.Optional("applyMark", _applyMark), b.Optional("youMark", _youMark);
    // The names follow the order of `EmblemSize`, so a new size belongs at the same place in both.
    b("emblemSize", emblemSize_, {"S", "M"});
}

void UserListViewPlate::Initialize(const UserInfoBase& user, std::string_view actionButtonLabel) {
    InitializeBase(user);
    _actionButtonLabel->text = actionButtonLabel;
    // `OnAction` is read at the click, so it may be set after `Initialize`. The handler calls a
    // copy, which stays valid even if the action replaces `OnAction`.
    _actionButton->onClick.Set([this, user] {
        if (auto const act = OnAction) act(user);
    });
}
void UserListViewPlate::SetUnderLine(bool isVisible) {
    if (_underLine) _underLine->SetActive(isVisible);
}
void UserListViewPlate::Fields(engine::Binder& b) {
    UserPlateBase::Fields(b);
    // The button and its label are required, since `Initialize` uses them without a check;
    // `SetUnderLine` copes with a missing line.
    b("actionButton", _actionButton), b("actionButtonLabel", _actionButtonLabel), b.Optional("underLine", _underLine);
}
void GuildUserDataDialog::Fields(engine::Binder& b) {
    UserPlateBase::Fields(b);
    b("labelDiscription", _labelDiscription);
}

// Takes a texture that the caller has already loaded, unlike `InitializeBase`. A null emblem is
// made transparent, whereas a missing degree ID leaves the degree picture as it was.
void UserSimplePlate::SetData(std::string_view userName, Ref<engine::Texture> emblem, std::optional<int> degreeId,
                              DegreeHelper::DegreeType type) {
    if (_labelMemberName) _labelMemberName->ShowPlain(userName);
    if (_textureEmblem) _textureEmblem->mainTexture = emblem, _textureEmblem->alpha = emblem ? 1 : 0;
    if (_textureDegree && degreeId) DegreeHelper::InitializeDegree(*_textureDegree, *degreeId, type);
}
void UserSimplePlate::Fields(engine::Binder& b) {
    UserPlateBase::Fields(b);
    b.Optional("bgSprite", _bgSprite);
}
}  // namespace quivel
