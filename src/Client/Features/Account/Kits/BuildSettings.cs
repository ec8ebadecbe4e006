using Host;

namespace Telmo;

[Pending("the publisher's settings of an edition")]
public static class BuildSettings
{
    /// <summary>What the publisher calls this service.</summary>
    public static int pim_ServiceID;

    [Pending("the publisher's settings of an edition")]
    public static void Setup(string version) => Pending.Note();
}
