using Host;

[Pending("the room link")]
public class MultiplayClient() : PendingRedirect(eRedirect.multiplayClient)
{
    public bool Connected => false;
}
