// What the servers have told, one slot for each record. A record's own header declares its slot beside it:
//     namespace Data { inline Slot<quivel::MailTop> MailTop; }
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "masterdata/cards/format.h"

namespace engine {
class Json;
}

namespace quivel::Data {
class SlotBase {
protected:
    // Enters the slot in the list of those that Clear empties.
    void Fill(void (*empty)(SlotBase&));
    bool isListed_ = false;
};

// Answers replace a record as a whole: a screen that wants to keep what it shows holds it by Share().
// isKept: it outlives the way back to the title.
template <class T, bool isKept = false>
class Slot : SlotBase {
public:
    constexpr Slot() = default;
    explicit operator bool() const { return bool(value_); }  // something has been told
    T& operator*() { return value_ ? *value_ : Set({}); }    // an empty record before that
    T* operator->() { return &**this; }
    const std::shared_ptr<T>& Share() const { return value_; }
    T& Set(T value) {
        if constexpr (!isKept) Fill([](SlotBase& slot) { static_cast<Slot&>(slot).Reset(); });
        value_ = std::make_shared<T>(std::move(value));
        return *value_;
    }
    void Reset() { value_ = nullptr; }

private:
    std::shared_ptr<T> value_;
};

// Before the way back to the title: ends what is under way, then forgets it all, the masters and the player included.
void Clear();

Format CurrentFormat();  // that the player is busy with; in PlayerState
void SetCurrentFormat(Format);

inline bool IsDisplayStoryFirstTips = false, IsBattlePassPeriod = false;

// Features that are closed just now, by their result codes. None before the first answer.
const std::vector<int>* MaintenanceCodeList();
bool IsMaintenance(int code);
void ParseMaintenance(const engine::Json& list);
// Brings only those in checkList up to date.
void UpdateMaintenance(const std::vector<int>& checkList, const std::vector<int>& maintenanceList);
}  // namespace quivel::Data
