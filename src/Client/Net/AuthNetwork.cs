using Host;

[Pending("authentication")]
public class AuthNetwork() : PendingRedirect(eRedirect.authNetwork)
{
    [Pending("authentication")]
    public static bool Authenticated
    {
        get
        {
            Pending.Note();
            return default;
        }
    }
}
