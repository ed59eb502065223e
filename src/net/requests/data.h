// Data that the servers have sent, with one slot for each record. A record's header declares its slot:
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
    // Adds the slot to the list that Clear empties.
    void Fill(void (*empty)(SlotBase&));
    bool isListed_ = false;
};

// An answer replaces the whole record. Screens that want to keep the old one use Share(). isKept: the record isn't
// deleted when the player returns to the title.
template <class T, bool isKept = false>
class Slot : SlotBase {
public:
    constexpr Slot() = default;
    explicit operator bool() const { return bool(value_); }  // whether data was received
    T& operator*() { return value_ ? *value_ : Set({}); }    // returns an empty record if there is no data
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

// Call it before returning to the title: cancels requests, and deletes all data, including card tables and the player.
void Clear();

Format CurrentFormat();  // the format that the player is using; stored in PlayerState
void SetCurrentFormat(Format);

inline bool IsDisplayStoryFirstTips = false, IsBattlePassPeriod = false;

// Result codes of features that are closed now. None before the first answer.
const std::vector<int>* MaintenanceCodeList();
bool IsMaintenance(int code);
void ParseMaintenance(const engine::Json& list);
// Only updates the codes in checkList.
void UpdateMaintenance(const std::vector<int>& checkList, const std::vector<int>& maintenanceList);
}  // namespace quivel::Data
