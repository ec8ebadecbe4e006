using System.Collections;
using Host;

/// <summary>A reconnectable part that nobody has built yet: never connected.</summary>
public abstract class PendingRedirect(eRedirect type) : IRedirect
{
    public eRedirect RedirectType => type;
    public bool Redirected => false;
    public bool RedirectPlay { get; set; }

    public void OnRedirectPlay() { }

    [Pending("the network layer")]
    public IEnumerator OnRedirectConnect()
    {
        Pending.Note();
        yield break;
    }

    public void OnRedirectDisconnect() { }
}
