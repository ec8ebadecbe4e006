using Host;

/// <summary>Catches every touch while at least one block is on.</summary>
[Pending("the input blocker")]
public class UIBlocking : QelScenelet
{
    [Pending("the input blocker")]
    public static void On(bool showImage) => Pending.Note();

    [Pending("the input blocker")]
    public static void Off() => Pending.Note();

    [Pending("the input blocker")]
    public static void Clear() => Pending.Note();
}
