// What servers are told about the device and the installed program.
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
    void SetVersionName();  // that of the installed program, where the system knows one
    std::string GetAndroidVersionName() const;
    DeviceType GetDeviceType() const { return DeviceType::ANDROID; }
    std::string GetDeviceName() const;
    std::string GetModelName() const { return GetDeviceName(); }
    std::string GetOsVersion() const;
    std::string GetGraphicsDeviceName(bool textureCheck) const;
    static std::string GraphicsDeviceName();  // "" where nothing is drawn
    std::string GetCarrier() const;
    std::string GetAndroidCarrier() const { return GetCarrier(); }
    std::string GetLocale() const;
    std::string GetDeviceUniqueIdentifier() const;  // "": the device has none
    std::string GetIpAddress();                     // version 4; "": none just now
    std::string GetIpAddressWithFamilyType(bool sixth);
    void ClearIpAddress();

private:
    std::string _ipAddress;
};
}  // namespace quivel
