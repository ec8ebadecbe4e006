using Host;

namespace Telmo.OfferKit;

[Pending("the offerwall kit")]
public class OfferKitSystem() : PendingRedirect(eRedirect.offerKit)
{
    public static OfferKitSystem Instance { get; } = new();

    [Pending("the offerwall kit")]
    public static bool IsConnected
    {
        get
        {
            Pending.Note();
            return true;
        }
    }
}
