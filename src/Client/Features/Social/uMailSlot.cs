using Host;

[Pending("the mailbox")]
public class uMailSlot : QelUIScenelet
{
    /// <summary>A mail that is received.</summary>
    public class RequestMailInfo
    {
        public long mailId;
        public Action? callBack;
        public int selectRewardId = -1;
        public int randomBoxGroupTableIndex = -1;
    }
}
