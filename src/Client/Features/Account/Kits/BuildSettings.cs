using Host;

namespace Telmo;

[Pending("the publisher's settings of an edition")]
public static class BuildSettings
{
    [Pending("the publisher's settings of an edition")]
    public static void Setup(string version) => Pending.Note();
}
