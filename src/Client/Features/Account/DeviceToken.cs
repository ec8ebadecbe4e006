using Host;

/// <summary>The kind of device, as the servers call it.</summary>
public static class DeviceToken
{
    public static string Token => Hardware.Kind switch { DeviceKind.Android => "android", DeviceKind.IPhone => "ios", _ => "editor" };
}
