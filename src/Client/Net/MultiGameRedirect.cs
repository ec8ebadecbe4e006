using Host;

[Pending("the way back into a shared battle")]
public class MultiGameRedirect() : PendingRedirect(eRedirect.multiGame);
