/*
 * Gathers facts about the device, the graphics driver and the installed program as text. Most
 * calls go straight to engine::Device, while the version can fall back to a build file that Start
 * reads. The IPv4 address is kept after the first successful lookup, until ClearIpAddress.
 */
#include "framework/device/device_manager.h"

#include <epoxy/gl.h>

#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/render/renderer.h"
#include "framework/custom_preference.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/utility.h"
#include "framework/util/xml_util.h"

namespace quivel {
using engine::Device;

void DeviceManager::Start() {
    // The initial version text stays if the file can't be read or parsed or has no versionName.
    // Exceptions are only logged, so that the registration in Toolbox below still happens.
    try {
        std::string const file = AppFolders::package + std::string(BUILDPARAMFILE);
        if (engine::ReadFile(file))
            if (auto const parameters = XmlUtil::Deserialize(file))
                if (auto* name = parameters->Find("versionName")) strBuildVersionName = *name;
    } catch (const std::exception& e) { engine::LogError(e.what()); }
    Toolbox::DeviceManager = this;
}

std::string DeviceManager::GetAndroidVersionName() const {
    std::string const version = Device::Get().AppVersion();
    return version.empty() ? strBuildVersionName : version;
}
// Replaces the version from the build file with the system's. If the system reports none, the
// field gets its own value back.
void DeviceManager::SetVersionName() { strBuildVersionName = GetAndroidVersionName(); }
std::string DeviceManager::GetDeviceName() const { return Device::Get().ModelName(); }
std::string DeviceManager::GetOsVersion() const { return Device::Get().SystemVersion(); }
std::string DeviceManager::GetCarrier() const { return Device::Get().Maker(); }
std::string DeviceManager::GetLocale() const { return CustomPreference::GetLocale(); }

std::string DeviceManager::GraphicsDeviceName() {
    // glGetString needs a current context, so it isn't called without a renderer. It can also
    // return null, which becomes an empty name.
    if (!engine::Renderer::Current()) return {};
    auto* const name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    return name ? name : "";
}
std::string DeviceManager::GetGraphicsDeviceName(bool textureCheck) const {
    std::string name = GraphicsDeviceName();
    if (!textureCheck) return name;
    // Without a renderer no GL query runs and both flags are 0. OpenGL ES counts as having ETC2,
    // while desktop GL must offer the extension. On ES without ASTC, a name "X" becomes
    // "X[ETC2=1][ASTC=0]".
    bool const isDrawn = engine::Renderer::Current();
    bool const etc2 = isDrawn && (!epoxy_is_desktop_gl() || epoxy_has_gl_extension("GL_ARB_ES3_compatibility"));
    bool const astc = isDrawn && epoxy_has_gl_extension("GL_KHR_texture_compression_astc_ldr");
    return name + (etc2 ? "[ETC2=1]" : "[ETC2=0]") + (astc ? "[ASTC=1]" : "[ASTC=0]");
}

// Only a hash of the ID is handed out. An empty ID stays empty, so that callers can still tell
// that there is none.
std::string DeviceManager::GetDeviceUniqueIdentifier() const {
    std::string const id = Device::Get().UniqueId();
    return id.empty() ? "" : Utility::CreateHash(id);
}

std::string DeviceManager::GetIpAddress() {
    // A known address is returned without asking again, so a change of network goes unnoticed
    // until ClearIpAddress. An empty result is looked up again by the next call.
    if (!_ipAddress.empty()) return _ipAddress;
    LocalLog::AccumulateTraceInquiryLog("GetIpAddress ");
    _ipAddress = GetIpAddressWithFamilyType(false);
    if (_ipAddress.empty()) LocalLog::AccumulateTraceInquiryLog("GetIpAddress Empty ");
    return _ipAddress;
}
std::string DeviceManager::GetIpAddressWithFamilyType(bool sixth) {
    try {
        auto const addresses = Device::Get().Addresses(sixth);
        return addresses.empty() ? "" : addresses.front();
    } catch (const std::exception& e) {
        LocalLog::AccumulateTraceLog(std::string("Get IPAddess Failed:") + e.what());
        return {};
    }
}
void DeviceManager::ClearIpAddress() {
    _ipAddress.clear();
    LocalLog::AccumulateTraceInquiryLog("ClearIpAddress ");
}
}  // namespace quivel
