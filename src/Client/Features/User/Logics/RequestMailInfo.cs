namespace Qel.Logics;

/// <summary>A letter whose content the player takes, and what he has chosen from it.</summary>
public class RequestMailInfo
{
    public long mailId;
    public Action? callBack;
    public int selectRewardId = -1;
    public int randomBoxGroupTableIndex = -1;
}
