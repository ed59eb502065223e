// What a message shows inside its plate: a text, a stamp, a deck and so on. Each kind is a layout of its own, made when
// a plate first needs it. chat_log_content.cpp has the table of all kinds.
#pragma once
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "screens/chat/chat_settings.h"

namespace quivel {
class ChatLogContentBase : public engine::Component {
public:
    using Names = AssetGroup::Names;
    virtual void Init(const PartsForPlate& parts) { parts_ = &parts; }     // of the log, which outlives it
    virtual void SetData(const ChatMessagePtr&) = 0;                       // again when its files are loaded
    virtual engine::Vec2 GetSize(const ChatMessageInfo&) { return size; }  // without showing it
    virtual void AddFiles(const ChatMessageInfo&, Names&) const {}
    void Fields(engine::Binder& b) override { b("size", size); }

    static std::string_view LayoutOf(const ChatMessageInfo&);  // "": nothing shows it

protected:
    engine::Vec2 size{0};
    const PartsForPlate* parts_ = nullptr;
};
}  // namespace quivel
