/*
 * Answers questions about the offerwall with fixed values: connected and redirected are always
 * true, and the redirect hooks do nothing. Instance is null until OnCreated has run.
 */
using System.Collections;
using Host;

namespace Telmo.OfferKit;

[Pending("the offerwall kit")]
public class OfferKitSystem : QelScenelet, IRedirect
{
    public static OfferKitSystem Instance { get; private set; } = null!;

    [Pending("the offerwall kit")]
    public static bool IsConnected
    {
        get
        {
            Pending.Note();
            return true;
        }
    }

    public eRedirect RedirectType => eRedirect.offerKit;
    public bool Redirected => true;
    public bool RedirectPlay { get; set; }

    protected override void OnCreated() => Instance = this;

    public void OnRedirectPlay() { }
    /// <summary>
    /// Ends at once, so a caller that waits on it goes straight on.
    /// </summary>
    public IEnumerator OnRedirectConnect() { yield break; }
    public void OnRedirectDisconnect() { }
}
