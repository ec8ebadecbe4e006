using Host;

namespace Qel.Helpers;

[Pending("the way to each content")]
public static class ContentHelper
{
    [Pending("the way to each content")]
    public static void OpenContentUI(eContentType contentType, object? param) => Pending.Note();

    [Pending("the way to each content")]
    public static void RequestHeroDungeonInfo() => Pending.Note();
}
