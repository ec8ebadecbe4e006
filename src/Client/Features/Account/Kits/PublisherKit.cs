using Host;

/// <summary>The publisher's own component for accounts and payments.</summary>
[Pending("the publisher's kit")]
public class PublisherKit : QelScenelet
{
    /// <summary>The kit closes what it shows.</summary>
    [Pending("the publisher's kit")]
    public static void OnBackKey() => Pending.Note();
}
