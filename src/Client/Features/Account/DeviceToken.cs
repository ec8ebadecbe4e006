/// <summary>The kind of device.</summary>
public static class DeviceToken
{
    public static string Token => "android";
}
