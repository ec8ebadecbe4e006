using Host;

[Pending("the way back into a battle")]
public class SingleGameRedirect() : PendingRedirect(eRedirect.singleGame);
