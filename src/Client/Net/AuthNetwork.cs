using Host;

[Pending("authentication")]
public class AuthNetwork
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
