#include "screens/cards/two_sided_card.h"

#include "engine/render/scene_renderer.h"
#include "engine/ui/widget.h"

namespace quivel {
using engine::GameObject;

TwoSidedCard::TwoSidedCard(CardObjData face, std::string_view name, GameObject& parent) : data(std::move(face)) {
    root = GameObject::Create(name, &parent);
    root->layer = parent.layer;
    root->AddComponent<engine::DrawGroup>();
    auto& behind = GameObject::Create("Back", root.Get());
    behind.layer = root->layer;
    behind.SetLocalEuler({0, 180, 0});
    back = behind.AddComponent<engine::Picture>();
    back->SetSize(146, 196);
    auto& front = data.face->gameObject();
    front.SetParent(root.Get(), false);
    front.SetLayer(root->layer, true);
    front.SetLocalPosition(engine::Vec3(0)), front.SetLocalScale(engine::Vec3(1));
    data.face->HideNum();
    front.SetActive(true);
}
void TwoSidedCard::Destroy() {
    data.Destroy();
    if (root) root->Destroy();
}
}  // namespace quivel
