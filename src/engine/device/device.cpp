/*
 * Holds the device in use and the parts that don't depend on the system. Answers and callbacks go
 * through the world's queue, so they run later, from the world, and not inside the call that
 * asked. The battery watch is a queued call that queues itself again until it is stopped or the
 * device is gone.
 */
#include "device.h"

#include <algorithm>

#include "camera_feed.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "linux_device.h"

namespace engine {
namespace {
std::unique_ptr<Device>& Current() {
    static std::unique_ptr<Device> device;
    return device;
}
}  // namespace

Device& Device::Get() {
    // Created at first use, and again after Set was given null.
    if (!Current()) Current() = std::make_unique<LinuxDevice>();
    return *Current();
}
void Device::Set(std::unique_ptr<Device> device) { Current() = std::move(device); }

static int awake = 0;
StayAwake::StayAwake() {
    // Only the first of several overlapping objects turns sleep off, and only the last one to go
    // allows it again.
    if (awake++ == 0) Device::Get().SetSleep(false);
}
StayAwake::~StayAwake() {
    if (--awake == 0) Device::Get().SetSleep(true);
}

void Device::Answer(std::string object, std::string method, std::string text) {
    World::Get().Post([object = std::move(object), method = std::move(method), text = std::move(text)] {
        // Looked up when the call runs, because the object may have come or gone since the answer
        // was sent.
        auto* to = FindObject(object);
        if (!to || !to->SendMessage(method, text))
            LogWarning("nobody takes the device's answer " + object + "." + method);
    });
}

void Device::WatchBattery(std::string object, std::string method) {
    batteryObject_ = std::move(object);
    batteryMethod_ = std::move(method);
    // Forgets the last report and its time, so the new receiver gets one at once.
    batteryText_.clear();
    batteryAt_ = 0;
    LookAtBattery();
    // A queued Look still exists and will use the new names. A second one would run beside it.
    if (!looking_.expired()) return;
    auto const looking = std::make_shared<int>();
    looking_ = looking;
    struct Look {
        Device* device;
        std::weak_ptr<void> life;
        std::shared_ptr<void> looking;
        void operator()() const {
            // life ends with the device, so it must be tested before the pointer is used.
            if (life.expired() || device->batteryObject_.empty()) return;
            device->LookAtBattery();
            // The copy keeps `looking` alive. When none is queued any more, looking_ expires and
            // WatchBattery can start again.
            World::Get().Post(*this);
        }
    };
    World::Get().Post(Look{this, life_, looking});
}

void Device::LookAtBattery() {
    double const now = UpTime();
    if (batteryObject_.empty() || now < batteryAt_) return;
    // Look runs far more often, but the battery is read at most every five seconds.
    batteryAt_ = now + 5;
    auto const battery = GetBattery();
    // In the order of BatteryState. Charging at level 80 of 100 gives "100/80/2".
    constexpr int codes[] = {1, 3, 2, 5};
    std::string text = std::to_string(battery.scale) + "/" + std::to_string(battery.level) + "/" +
                       std::to_string(codes[int(battery.state)]);
    if (text == batteryText_) return;
    batteryText_ = text;
    Answer(batteryObject_, batteryMethod_, std::move(text));
}

bool IsWebAddress(std::string_view url) {
    auto const starts = [url](std::string_view scheme) {
        return url.size() > scheme.size() && std::equal(scheme.begin(), scheme.end(), url.begin(), [](char a, char b) {
                   return a == (b >= 'A' && b <= 'Z' ? b + 32 : b);
               });
    };
    if (!starts("http://") && !starts("https://")) return false;
    return std::none_of(url.begin(), url.end(), [](char c) {
        // Bytes above 127 pass, whether char is signed or not.
        return (c >= 0 && c <= ' ') || c == 127 || c == '"' || c == '\\' || c == '<' || c == '>';
    });
}

bool Device::OpenAddress(std::string_view url) {
    if (!IsWebAddress(url)) return LogWarning("not opened, no web address: " + std::string(url.substr(0, 100))), false;
    return Open(std::string(url));
}

std::unique_ptr<CameraFeed> Device::OpenCamera(int width, int height) {
    return photo.empty() ? OpenOwnCamera(width, height) : ShowPhoto(photo);
}
std::unique_ptr<CameraFeed> Device::OpenOwnCamera(int, int) { return nullptr; }
void Device::PickPicture(std::string title, std::function<void(std::string)> chosen) {
    if (photo.empty()) return ChoosePicture(title, std::move(chosen));
    // Queued, so the callback comes later, as after a real choice. The path is copied, so changing
    // photo meanwhile has no effect.
    World::Get().Post([chosen = std::move(chosen), file = photo] { chosen(file); });
}
void Device::ChoosePicture(const std::string&, std::function<void(std::string)> chosen) {
    World::Get().Post([chosen = std::move(chosen)] { chosen({}); });
}

void Device::Quit() { World::Get().RequestQuit(); }
}  // namespace engine
