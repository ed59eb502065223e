/*
 * Lets the player choose the languages of texts and voices and, outside the title screen, whether
 * to use the small resources. Choices from the pickers stay in members until Decide(), which
 * either reports that nothing changed or asks for confirmation. Only the button of that
 * confirmation saves the languages, applies them and calls the caller back. The main dialog is
 * hidden while a picker is open, and both ways out of the picker show it again.
 */
#include "screens/settings/switch_language.h"

#include <algorithm>

#include "framework/custom_preference.h"
#include "framework/util/language.h"
#include "framework/util/player_prefs_cache.h"
#include "framework/util/savedata_manager.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/global/texts.h"
#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using Status = CustomPreference::SmallResourceStatus;
using Languages = std::vector<std::string_view>;

// ---- options; the first voice is the default
static Languages VoicesOf(std::string_view text) {
    // If the default voice is "Jpn", it is the only one; otherwise the default comes first and
    // "Jpn" second. The order matters, because PlaceOf() falls back to the first entry.
    auto const usual = DefaultVoiceLanguage(text);
    return usual == "Jpn" ? Languages{"Jpn"} : Languages{usual, "Jpn"};
}
static std::string_view NameOf(std::string_view text) {
    return text == "Jpn" ? "日本語" : Global::IsSupportedLanguageType(text) ? Global::GetDisplayLanguage(text) : "";
}
// Text "Jpn" with voice "Jpn" looks up the key System_Jpn_Jpn. A voice that isn't offered for the
// text language gives an empty name and no lookup.
static std::string VoiceNameOf(std::string_view text, std::string_view voice) {
    auto const all = VoicesOf(text);
    if (std::ranges::find(all, voice) == all.end()) return {};
    return Text("System_" + std::string(text) + "_" + std::string(voice));
}
static Languages TextLanguages() {  // languages in which the program has texts
    Languages all{"Jpn"};
    for (auto const& row : Global::LanguagePropList) all.push_back(row.LangType);
    std::erase_if(all, [](std::string_view language) { return !SystemText::Current().HasLanguage(language); });
    return all;
}
static int PlaceOf(const Languages& all, std::string_view one) {
    // A value that isn't in the list counts as place 0, so the picker still opens, on its first
    // entry.
    auto const at = std::ranges::find(all, one);
    return at == all.end() ? 0 : int(at - all.begin());
}
std::string_view SwitchLanguage::GetDefaultVoiceLanguage(std::string_view languageKey) {
    return DefaultVoiceLanguage(languageKey);
}

DialogBase* SwitchLanguage::Create(bool isForceConfirmDialog, bool isTitle, std::function<void(bool)> decideCallback,
                                   std::function<void()> decideCallbackWhenSameChoice) {
    auto& host = UiHost::Get();
    auto* const dialog = host.CreateDialogClose(false, false);
    if (!dialog) return nullptr;
    auto& made = engine::Instantiate(host.Template("_switchLanguageOriginal"));
    dialog->SetObj(made);
    made.SetActive(true);
    auto& content = *made.GetComponent<SwitchLanguage>();
    // Set before CreateSwitchLanguageDialog(), which chooses the layout by isTitle_. The callbacks
    // wait for Decide().
    content.isForceConfirmDialog_ = isForceConfirmDialog;
    content.isTitle_ = isTitle;
    content.decided_ = std::move(decideCallback);
    content.keptAll_ = std::move(decideCallbackWhenSameChoice);
    content.CreateSwitchLanguageDialog(*dialog);
    return dialog;
}

static Status StoredStatus() { return Status(PlayerPrefsCache::Instance().GetValue(Prefs::SMALL_RESOURCE_STATUS)); }

void SwitchLanguage::CreateSwitchLanguageDialog(DialogBase& dialog) {
    _switchLanguageDialog = dialog;
    dialog.SetSize(DialogSize::M);
    dialog.SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog.SetButtonText(Text("Common_0004"));
    dialog.SetTitleLabel(Text("Dia_Language_003_Title"));
    _titleLayoutRoot->SetActive(isTitle_);
    _myPageLayoutRoot->SetActive(!isTitle_);
    _useSmallResource->Set(StoredStatus() == Status::USE_SMALL);
    _useSmallResource->onChange.Add([this] {
        if (std::exchange(_isFirstCallUseSmallResourceToggleChange, false)) return;  // reports its first state
        UiHost::Get().PlaySe(_useSmallResource->Value() ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
    });
    textLanguageButton->onClick.Add([this] { CreateSwitchTextLanguageDialog(); });
    voiceLanguageButton->onClick.Add([this] { CreateSwitchVoiceLanguageDialog(); });
    SavedataManager const saved;
    // The text language is read first, because the default for a missing voice depends on it.
    _selectTextLanguage = saved.GetString(SavedataManager::LANGUAGE_KEY, "Jpn");
    _selectVoiceLanguage =
        saved.GetString(SavedataManager::LANGUAGE_SOUND_KEY, GetDefaultVoiceLanguage(_selectTextLanguage));
    UpdateSelectLanguageLabel();
    dialog.onPushButton1.Set([this] { Decide(); });
}
void SwitchLanguage::UpdateSelectLanguageLabel() {
    _labelSelectTextLanguage->text = NameOf(_selectTextLanguage);
    _labelSelectVoiceLanguage->text = VoiceNameOf(_selectTextLanguage, _selectVoiceLanguage);
}

// ---- selection dialogs
void SwitchLanguage::OpenPicker(std::vector<std::string> texts, int index, std::string_view title,
                                std::function<void(int)> decide) {
    auto* const picker = DrumrollDialog::Create(std::move(texts), index, {}, {}, [](int) {});
    // Checked before the main dialog is hidden, as there would be no picker to bring it back.
    if (!picker) return;
    _switchLanguageDialog->SetDisp(false);
    picker->SetTitleLabel(Text(title));
    picker->SetButtonText(Text("Common_0004"));
    picker->ResetBackViewAlpha();
    // Both ways of closing use this. Either dialog may be gone by then, so each is checked
    // separately.
    auto const reopen = [self = engine::Ref(this), picker = engine::Ref(picker)] {
        if (self && self->_switchLanguageDialog) self->_switchLanguageDialog->ReOpen(true);
        if (picker) picker->InactiveBackView();
    };
    auto* const drum = picker->InsideObject()->GetComponent<DrumrollDialog>();
    picker->onPushButton1.Set([self = engine::Ref(this), drum = engine::Ref(drum), decide = std::move(decide), reopen] {
        // decide uses a plain pointer to this component, so it may run only while self exists. It
        // changes the selection, so the labels are updated after it.
        if (self && drum) {
            decide(drum->CurrentIndex());
            self->UpdateSelectLanguageLabel();
        }
        reopen();
    });
    picker->onCloseWithoutSelect.Set(reopen);
}
void SwitchLanguage::CreateSwitchTextLanguageDialog() {
    // The picker returns an index, so the names must keep the order of this list. The callback
    // holds a copy, because it runs after this method has returned.
    auto const all = TextLanguages();
    std::vector<std::string> names;
    for (auto const language : all) names.emplace_back(NameOf(language));
    OpenPicker(std::move(names), PlaceOf(all, _selectTextLanguage), "Dia_Language_001_Text_Title",
               [this, all](int index) {
                   _selectTextLanguage = all[std::size_t(index)];
                   // The earlier voice may not be offered for the new text language, so it goes
                   // back to the default. This happens even if the player confirms the same text
                   // language again.
                   _selectVoiceLanguage = GetDefaultVoiceLanguage(_selectTextLanguage);
               });
}
void SwitchLanguage::CreateSwitchVoiceLanguageDialog() {
    auto const all = VoicesOf(_selectTextLanguage);
    std::vector<std::string> names;
    for (auto const voice : all) names.push_back(VoiceNameOf(_selectTextLanguage, voice));
    OpenPicker(std::move(names), PlaceOf(all, _selectVoiceLanguage), "Dia_Language_002_Voice_Title",
               [this, all](int index) { _selectVoiceLanguage = all[std::size_t(index)]; });
}

// ---- confirmation
bool SwitchLanguage::IsSameCurrentLanguage() const {
    SavedataManager const saved;
    return _selectTextLanguage == saved.GetString(SavedataManager::LANGUAGE_KEY, "Jpn") &&
           _selectVoiceLanguage == saved.GetString(SavedataManager::LANGUAGE_SOUND_KEY, "Jpn");
}
void SwitchLanguage::Decide() {
    auto const status = StoredStatus();
    bool const isStoredSmall = status == Status::USE_SMALL;
    // At the title the stored value is used instead of the toggle, so the size can't count as a
    // change there.
    bool const isSmall = isTitle_ ? isStoredSmall : _useSmallResource->Value();
    // All three conditions are needed to skip the confirmation. With isForceConfirmDialog_, an
    // unchanged choice is confirmed as well, and keptAll_ isn't called.
    if (IsSameCurrentLanguage() && isStoredSmall == isSmall && !isForceConfirmDialog_) {
        SavedataManager().SetString(SavedataManager::LANGUAGE_FIRST_SET, "1");
        if (keptAll_) keptAll_();
        return;
    }
    // This dialog closes now and destroys its content, so the confirmation needs copies.
    auto const text =
        Text(status == Status::NO_SELECT ? "System_0063" : "System_0041",
             {std::string(NameOf(_selectTextLanguage)), VoiceNameOf(_selectTextLanguage, _selectVoiceLanguage),
              Text(isSmall ? "System_0062" : "System_0061")});
    struct Choice {
        std::string textLanguage, voiceLanguage;
        bool isSmall, isTitle, isChanged;
        std::function<void(bool)> decided;
    };
    // isChanged is about the languages alone: if just the size was switched, decided gets false.
    // It must be worked out now, because after saving the choice equals the saved languages.
    Choice const choice{
        _selectTextLanguage, _selectVoiceLanguage, isSmall, isTitle_, !IsSameCurrentLanguage(), decided_};
    UiHost::Get().OpenDialog(
        {.size = DialogSize::M,
         .title = Text("System_0040"),
         .text = text,
         .layout = DialogButtonLayout::BlueBtn_CancelBtn,
         .button1 = Text("Common_0004"),
         .onPushButton1 = [choice] {
             // Nothing of the choice is stored before this button is pressed, so cancelling leaves
             // the languages and the size as they were.
             SavedataManager saved;
             saved.SetString(SavedataManager::LANGUAGE_KEY, choice.textLanguage);
             saved.SetString(SavedataManager::LANGUAGE_FONT_KEY, Global::GetFontLangType(choice.textLanguage));
             saved.SetString(SavedataManager::LANGUAGE_SOUND_KEY, choice.voiceLanguage);
             if (!choice.isTitle)
                 PlayerPrefsCache::Instance().SetValue(Prefs::SMALL_RESOURCE_STATUS,
                                                       int(choice.isSmall ? Status::USE_SMALL : Status::USE_NORMAL));
             saved.SetString(SavedataManager::LANGUAGE_FIRST_SET, "1");
             saved.SetString(SavedataManager::PELLAGRIN_COUNTRY_KEY, choice.textLanguage);
             // Overwrites the earlier setting: subtitles are on if the two languages differ, and
             // off for "Jpn" with "Jpn".
             Prefs::SetBool(Prefs::MOVIE_SUBTITLES, choice.textLanguage != choice.voiceLanguage);
             saved.Save();
             CustomPreference::SetTextLanguage(choice.textLanguage);
             CustomPreference::SetSoundLanguage(choice.voiceLanguage);
             // Comes last, so the caller finds the new languages saved and set.
             if (choice.decided) choice.decided(choice.isChanged);
         }});
}
void SwitchLanguage::Fields(engine::Binder& b) {
    // Binds just the parts of the dialog's layout; the two flags and the callbacks come from
    // Create().
    b("_labelSelectTextLanguage", _labelSelectTextLanguage), b("_labelSelectVoiceLanguage", _labelSelectVoiceLanguage);
    b("_myPageLayoutRoot", _myPageLayoutRoot), b("_titleLayoutRoot", _titleLayoutRoot);
    b("_useSmallResource", _useSmallResource);
    b("textLanguageButton", textLanguageButton), b("voiceLanguageButton", voiceLanguageButton);
}
}  // namespace quivel
