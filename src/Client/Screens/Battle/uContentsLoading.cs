using Host;

[Pending("the players that are loading")]
public class uContentsLoading : UIBase;
