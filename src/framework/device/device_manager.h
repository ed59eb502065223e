// Information for servers about the device and the installed program.
#pragma once
#include <string>

#include "engine/core/component.h"

namespace quivel {
class DeviceManager : public engine::Component {
public:
    static constexpr std::string_view BUILDPARAMFILE = "/OndriBuildParam.xml";
    enum class DeviceType { NONE, IPHONE, ANDROID, WINDOWS, OSX };

    void Start() override;

    std::string strBuildVersionName = "9.9.9";
    const std::string& GetAppVersionName() const { return strBuildVersionName; }
    void SetVersionName();  // the installed version, if the system knows it
    std::string GetAndroidVersionName() const;
    DeviceType GetDeviceType() const { return DeviceType::ANDROID; }
    std::string GetDeviceName() const;
    std::string GetModelName() const { return GetDeviceName(); }
    std::string GetOsVersion() const;
    std::string GetGraphicsDeviceName(bool textureCheck) const;
    static std::string GraphicsDeviceName();  // "" if nothing is drawn
    std::string GetCarrier() const;
    std::string GetAndroidCarrier() const { return GetCarrier(); }
    std::string GetLocale() const;
    std::string GetDeviceUniqueIdentifier() const;  // "" if the device has none
    std::string GetIpAddress();                     // IPv4; "" if there is none now
    std::string GetIpAddressWithFamilyType(bool sixth);
    void ClearIpAddress();

private:
    std::string _ipAddress;
};
}  // namespace quivel
