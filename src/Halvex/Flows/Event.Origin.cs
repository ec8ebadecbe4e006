namespace Halvex;

public partial class Event
{
    List<Link>? asked;

    /// <summary>The link that the event came in on; null for one made in this process. Such an event is never sent out again.</summary>
    public Link? ReceivedOn { get; internal set; }

    /// <summary>Remembers that the event went out on the link, whose peer may therefore answer it.</summary>
    internal void SentOn(Link link)
    {
        if (asked == null) asked = [link];
        else if (!asked.Contains(link)) asked.Add(link);
    }

    /// <summary>Whether the answer was made in this process or came from a peer that was asked.</summary>
    internal bool MayBeAnsweredBy(Event answer) =>
        answer.ReceivedOn == null || asked != null && asked.Contains(answer.ReceivedOn);
}
