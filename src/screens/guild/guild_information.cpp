// The player's guild: its emblem and description, and for its leader the settings.
#include "engine/device/device.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/device/video_hosting.h"
#include "game/dialog/error_dialog.h"
#include "game/game_assets.h"
#include "game/pickers/filtering_image_selection.h"
#include "game/pickers/picker_dialogs.h"
#include "game/ui/small_widgets.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"
#include "net/ask_server.h"
#include "screens/guild/guild_manager.h"
#include "screens/guild/guild_setting_dialog.h"
#include "screens/people/deed.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
using engine::Ref;

// Shows the joined guild's details and lets the leader edit them. OpenCategory fetches the guild
// through the manager, draws it once the emblem's file is loaded and, for a leader, fills the
// emblem picker before it reports success. The manager's GuildInfo is the shared state: Detail
// reads it afresh, and Take writes a new emblem or new settings into it and redraws. A new
// description is instead followed by fetching the whole guild again.
class GuildInputDescriptionDialog : public engine::Component {
public:
    std::string InputValue() const { return input_->Value(); }
    void SetInputValue(std::string_view text) { input_->SetValue(text); }
    void Fields(engine::Binder& b) override { b("input", input_); }

private:
    Ref<UIInputQuivel> input_;
};

class GuildInfomation : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        // Gives each button the same sound and then runs the given method. The method pointer is
        // copied into the handler, while the button reference is used only during this call.
        auto const bind = [this](Ref<engine::Button>& button, void (GuildInfomation::*run)()) {
            button->onClick.Set([this, run] {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                (this->*run)();
            });
        };
        bind(_btnGuildIdCopy, &GuildInfomation::CopyId), bind(_btnSelectEmblem, &GuildInfomation::ChangeEmblem);
        bind(_btnSettingGuild, &GuildInfomation::ChangeSettings);
        bind(_btnEditDiscription, &GuildInfomation::ChangeDescription);
        UpdateGuildInfomation([this, opened](bool isThere) {
            // Members who can't change the emblem open without asking for the emblem list. For a
            // leader a failed list request makes the opening fail, even though the guild itself
            // was already drawn.
            if (isThere && IsLeader())
                InitEmblemSelection(opened);
            else
                opened(isThere);
        });
    }
    void Fields(engine::Binder& b) override {
        b("textureEmblem", _textureEmblem), b("labelGuildName", _labelGuildName), b("labelMemberNum", _labelMemberNum);
        b("labelActivity", _labelActivity), b("labelJoinCondition", _labelJoinCondition);
        b("labelGuildId", _labelGuildId), b("labelDescription", _labelDescription);
        b("btnGuildIdCopy", _btnGuildIdCopy), b("btnSelectEmblem", _btnSelectEmblem);
        b("btnSettingGuild", _btnSettingGuild), b("btnEditDiscription", _btnEditDiscription);
        b("emblemSelection", _emblemSelection);
    }

private:
    using Type = AssetLoadPathType;
    bool IsLeader() const { return Manager().GuildInfo()->OwnRole == GuildMemberInfo::RoleType::LEADER; }
    // value() throws if the guild has no detail, so this is for a joined guild only. The reference
    // points into the manager's current guild, which is replaced on every change, so don't keep it
    // across one.
    const GuildDetailInfo& Detail() const { return Manager().GuildInfo()->DetailInfo.value(); }

    // ---- display
    void UpdateGuildInfomation(std::function<void(bool isThere)> done) {
        Manager().UpdateJoinedGuild([self = Ref(*this), done](bool isThere) {
            if (!self) return;
            if (isThere)
                self->SetGuildInfomation([done] { done(true); });
            else
                done(false);
        });
    }
    void SetGuildInfomation(std::function<void()> shown) {
        // Kept by value, so the texture fetched after loading is the one that was loaded, even if
        // the guild's emblem changes meanwhile. The labels read Detail() again and show the newest
        // data.
        auto const id = std::to_string(Detail().GuildEmblemId);
        files_.Load({GetAssetTypePath(id, Type::Emblem_M, false)}, [this, id, shown = std::move(shown)] {
            auto const& guild = Detail();
            _textureEmblem->mainTexture = GameAssets::Load<engine::Texture>(GetAssetTypePath(id, Type::Emblem_M, true));
            _labelGuildName->ShowPlain(guild.GuildName);
            _labelMemberNum->text = Text("Guild_0005", {guild.MemberNum, Manager().GuildInfo()->Common.MaxMemberNum});
            _labelActivity->text = GuildDetailInfo::GetActivityText(guild.Activity);
            _labelJoinCondition->text = GuildDetailInfo::GetJoinConditionText(guild.JoinCondition);
            _labelGuildId->text = VideoHostingUtil::GetUserIDHidden(guild.GuildId);
            if (guild.Description.empty())
                _labelDescription->text = Text("Guild_NoDescription");
            else
                _labelDescription->ShowPlain(guild.Description);
            // Set on each redraw, so the buttons follow a change of the player's role.
            for (auto const& button : {_btnSelectEmblem, _btnSettingGuild, _btnEditDiscription})
                button->gameObject().SetActive(IsLeader());
            shown();
        });
    }
    void CopyId() {
        // Copies the id from Detail and not from the label, whose text went through
        // GetUserIDHidden.
        engine::Device::Get().SetClipboard(std::to_string(Detail().GuildId));
        Notify("Guild_Profile_0002");
    }

    // ---- the emblem
    void InitEmblemSelection(Opened opened) {
        auto const task = GuildEmblemListTask();
        // Holds the task by raw pointer, so that the callback and its task don't own each other.
        // The task has to live until the callback has run.
        auto const take = [self = Ref(*this), task = task.get(), opened] {
            if (!self) return;
            self->FillPicker(task->answer);
            opened(true);
        };
        AskServer(task, take, [opened] { opened(false); });
    }
    void FillPicker(const std::vector<std::int64_t>& ids) {
        auto const master = Master::Current();
        _emblemSelection->Initialize();
        // The series are added first, since each item below names one by its CategoryId.
        for (auto& [id, category] : master->EmblemCategoryIdDic) _emblemSelection->AddSeries(id, category.Name);
        for (auto& row : master->EmblemMgr.GetList()) {
            // The server's answer decides which emblems are offered, but their order is that of
            // the master data.
            if (!std::ranges::count(ids, row.Id)) continue;
            auto const id = std::to_string(row.Id);
            _emblemSelection->AddItem(
                {._key = id,
                 ._series = row.CategoryId,
                 ._loadTexturePaths = {GetAssetTypePath(id, Type::Emblem_M, false)},
                 ._fetchTexturePath = GetAssetTypePath(id, Type::Emblem_M, true),
                 ._name = row.Name,
                 ._isNewFunc = [&row] { return row.IsNew; },
                 ._onDisplayAction = [id = row.Id] { Master::Current()->EmblemMgr.UnsetNew(id); }});
        }
        // Marks the guild's present emblem, which needs the items to be in place.
        Reselect();
    }
    // Takes the emblem from the stored guild, so the same call undoes a cancelled or failed choice
    // and confirms a successful one.
    void Reselect() { _emblemSelection->SelectItemWithKey(std::to_string(Detail().GuildEmblemId)); }
    void ChangeEmblem() {
        auto* const dialog = CreateFilteringImageSelectionDialog(*_emblemSelection, "Profile_0004");
        if (!dialog) return;
        auto const reselect = [self = Ref(*this)] {
            if (self) self->Reselect();
        };
        dialog->onCloseWithoutSelect.Set(reselect);
        dialog->onPushButton1.Set([self = Ref(*this), reselect] {
            auto const id =
                self ? ParseNumber<std::int64_t>(self->_emblemSelection->GetSelectedItemKey()) : std::nullopt;
            // Covers a view that is gone, a key that isn't a number, and the emblem the guild
            // already has; none of them sends a request.
            if (!id || *id == self->Detail().GuildEmblemId) return;
            auto const task = GuildEmblemUpdateTask(*id);
            auto const changed = [self, task = task.get()] {
                if (self) self->Take(task->answer, [self] { self->Reselect(); });
            };
            // If the server refuses, reselect puts the picker back on the emblem still in use.
            AskServer(task, changed, reselect);
        });
    }

    // ---- settings and description
    void Take(const GuildDetailInfo& detail, std::function<void()> shown) {
        // ChangeGuildInfo runs this function before it returns, so capturing detail by reference
        // holds.
        Manager().ChangeGuildInfo([&detail](GuildInfo& guild) {
            // The count of sub-leaders is carried over from the old detail, because
            // SetGuildDetailInfo would replace it with the one in the answer. A guild showing 2
            // still shows 2 afterwards; without an old detail it is 0.
            int const subLeaders = guild.DetailInfo ? guild.DetailInfo->SubLeaderNum : 0;
            guild.SetGuildDetailInfo(detail);
            guild.DetailInfo->SubLeaderNum = subLeaders;
        });
        SetGuildInfomation(std::move(shown));
    }
    void ChangeSettings() {
        auto const updated = [self = Ref(*this)](const GuildDetailInfo& detail) {
            Notify("Guild_Profile_0005");
            // The menu is rebuilt after the new detail is stored, because the join condition helps
            // decide whether received applications are offered.
            if (self) self->Take(detail, [self] { self->Manager().UpdateCategoryMenu(GuildManager::GUILD_INFO); });
        };
        // Holds the manager and not this view, so the refresh still works after the view has
        // closed.
        GuildSettingDialog::Create_GuildSetting(*this, Detail(), updated, [manager = Ref(Manager())] {
            if (manager) manager->RefreshGuildInfo();
        });
    }
    void ChangeDescription() { AskForDescription(Detail().Description); }
    // Takes the text as a parameter so that a failed request can open the form with what the
    // player wrote, not with the stored description.
    void AskForDescription(const std::string& text) {
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(DialogSize::M);
        dialog->SetTitleLabel(Text("Guild_Profile_0007"));
        dialog->SetButtonLayout(DialogButtonLayout::DecisionBtn);
        auto& input = FillDialog<GuildInputDescriptionDialog>(*dialog, "UI/Guild/Description");
        input.SetInputValue(text);
        // input belongs to the dialog's content, so the reference is used only while the button
        // press is handled.
        dialog->onPushButton1.Set([self = Ref(*this), &input] {
            auto const written = [self] {
                Notify("Guild_Profile_0010");
                if (self) self->UpdateGuildInfomation([](bool) {});
            };
            // Copied before the request, since the failure callback needs the text at a time when
            // the dialog may be gone.
            auto const text = input.InputValue();
            AskServer(GuildUpdateDescriptionTask(text), written, [self, text] {
                if (self) self->AskForDescription(text);  // the form opens again with the same text
            });
        });
    }

    Ref<engine::Picture> _textureEmblem;
    Ref<engine::Label> _labelGuildName, _labelMemberNum, _labelActivity, _labelJoinCondition, _labelGuildId,
        _labelDescription;
    Ref<engine::Button> _btnGuildIdCopy, _btnSelectEmblem, _btnSettingGuild, _btnEditDiscription;
    Ref<FilteringImageSelection> _emblemSelection;
    AssetGroup files_;
};
}  // namespace
const engine::ComponentType& GuildInfomationType() { return engine::TypeOf<GuildInfomation>(); }
const engine::ComponentType& GuildInputDescriptionDialogType() { return engine::TypeOf<GuildInputDescriptionDialog>(); }
}  // namespace quivel
