// Content of dialogs: objects, scroll views, web pages and links.
#include "dialog_actions.h"
#include "dialog_base.h"
#include "dialog_support.h"
#include "engine/ui/events.h"
#include "error_dialog.h"
#include "framework/device/web_view_manager.h"
#include "framework/util/system_text.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "open_url_on_click.h"

namespace quivel {
using engine::GameObject;
using engine::Vec3;

// Objects without a layer get the layer of their new parent, whose camera shows them.
static void Place(GameObject& obj, GameObject& parent, Vec3 localPosition) {
    obj.SetParent(&parent, false);
    obj.SetLocalPosition(localPosition);
    obj.SetLocalScale(Vec3(1));
    TakeLayer(obj, parent.layer);
}

// Puts content into the dialog and gives it the dialog's layer, a hidden start and a depth in
// front of the window.
void DialogBase::SetObj(GameObject& obj, Vec3 localPos) {
    Place(obj, gameObject(), localPos);
    obj.layer = gameObject().layer;
    insideObject_ = obj;
    // If SetLayer ran before this content was added, the layer it stored has to be applied here.
    if (_layer) obj.SetLayer(*_layer, true);
    if (auto* panel = obj.GetComponent<engine::Panel>()) {
        // The alpha must be saved before the next line overwrites it, or the content's own value
        // would be lost.
        hiddenPanels_.push_back({panel, panel->alpha});
        panel->alpha = START_ALPHA;
    }
    // Needs the object to be in place already, since it looks for panels below the dialog.
    LiftContent();
    if (auto* ui = UIManager::GetInstance();
        ui && ui->IsCurrentScene(ViewScene::QuestSelectionPage) && ui->recolorForQuest)
        ui->recolorForQuest(gameObject());
}

// Fills the dialog with a copy, so the original stays unchanged and may itself be inactive. The
// caller gets the copy to set up further.
GameObject& DialogBase::Fill(const GameObject& original) {
    auto& content = engine::Instantiate(original);
    SetObj(content);
    content.SetLayer(gameObject().layer, true);
    content.SetActive(true);
    return content;
}
// Unlike the overload below, this sets no position or scale. The callback receives the title
// label, not the attached object.
void DialogBase::AttachObjToTitleLabel(GameObject& obj, const std::function<void(engine::Label&)>& initializeCallBack) {
    obj.SetParent(TitleObjs.Get(), false);
    TakeLayer(obj, gameObject().layer);
    if (initializeCallBack) initializeCallBack(*titleLabel);
}
void DialogBase::AttachObjToTitleLabel(GameObject& obj, Vec3 localPosition) { Place(obj, *TitleObjs, localPosition); }

// ---- scroll views

void DialogBase::AddVScrollBar(engine::ScrollView& view) {
    // The dialog has one vertical bar. Its own scroll view lets go of it first, so that two views
    // don't drive the same bar.
    scrollView->verticalScrollBar = nullptr;
    view.verticalScrollBar = vScrollBar;
    view.UpdateScrollbars();
}
void DialogBase::AttachScrollView(engine::ScrollView& view, float scrollStartValue) {
    AddVScrollBar(view);
    // Set last, after the bar has been updated for the new view.
    vScrollBar->SetValue(scrollStartValue);
}
void DialogBase::AttachToScrollView(GameObject& t) { Place(t, scrollView->gameObject(), Vec3(0)); }
void DialogBase::SetScrollViewActive(bool isShown) {
    vScrollBar->gameObject().SetActive(isShown);
    scrollView->SetEnabled(isShown);
    // Position and bars are refreshed only once the view is enabled again.
    if (!isShown) return;
    scrollView->ResetPosition();
    scrollView->UpdateScrollbars();
}

// ---- links and pages

void DialogBase::SetOnClickUrl() {
    WindowSprite->gameObject().NeedComponent<OpenURLOnClick>().ClickedUrlLabel = DetailMsg;
}
void OpenURLOnClick::OnClick() {
    // A click beside a link, or with no label set, gives an empty address and opens nothing.
    std::string const url = ClickedUrlLabel ? engine::UrlUnderPointer(*ClickedUrlLabel) : std::string();
    if (!url.empty()) OpenUrl(url);
}

void DialogBase::SetAnchors() {
    WindowSprite->gameObject().NeedComponent<engine::Anchor>().SetAnchor(&gameObject(), 6, 18, -6, -17);
}
// With an address, the button loads that page; without one, it goes back in the history if it can.
// It hides itself after a press, so it must be shown again by another call.
void DialogBase::SetVisibleWebViewBackButton(std::string url, bool isVisible) {
    webviewBackButton->gameObject().SetActive(isVisible);
    if (!isVisible) return;
    webviewBackButton->onClick.Set([this, url = std::move(url)] {
        // Looked up at the time of the press, because the web view may have gone since the button
        // was set up.
        if (auto* web = WebViewManager::instance.Get()) {
            if (!url.empty())
                web->LoadWeb(url);
            else if (web->CanGoBack())
                web->GoBack();
        }
        webviewBackButton->gameObject().SetActive(false);
    });
}

// ---- support

void DialogBase::SetVisibleContactButton(bool isVisible, std::string errorCode) {
    contactButton->gameObject().SetActive(isVisible);
    contactButton->onClick.Set([errorCode = std::move(errorCode)] {
        auto* dialog = DialogSupport::Create(errorCode);
        if (!dialog) return;
        // The tier only raises the depth; the sorting order has to be set as well to bring the
        // support dialog level with error dialogs.
        dialog->SetTier(DialogTier::Failure);
        dialog->SetPanelSortingOrder(ErrorDialog::Dialog::SORTING_ORDER);
    });
    contactButton_Label->text = SystemText::Current().Get("OtherTop_0007");
    if (auto* box = contactButton->gameObject().GetComponent<engine::BoxCollider>())
        scrollRect->bottom.absolute += int(box->LocalBounds().size.y);
    scrollRect->ResetAnchors();
}
}  // namespace quivel
