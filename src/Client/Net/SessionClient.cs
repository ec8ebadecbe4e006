using Host;

[Pending("the session link")]
public class SessionClient() : PendingRedirect(eRedirect.sessionClient)
{
    public bool Connected => false;

    [Pending("the session link")]
    public void Disconnect() => Pending.Note();
}
