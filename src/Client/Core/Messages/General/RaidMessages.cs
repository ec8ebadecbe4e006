/*
 * Tells listeners which raid boss is chosen and how a raid party changes. OnSelectRaidBoss sets
 * the index and broadcasts; the party messages have no static sender, so the caller fills in the
 * user ids first. RaidUserPartyMatchResult is a bare signal.
 */
using QelMessenger;

namespace QelNotify;

public class RaidLobbyEvent : Messenger<RaidLobbyEvent>
{
    public int bossIndex_;

    public int BossIndex => bossIndex_;

    public static void OnSelectRaidBoss(int bossIndex)
    {
        TempInstance.bossIndex_ = bossIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => bossIndex_ = 0;
}

public class RaidHeroPartyChange : Messenger<RaidHeroPartyChange>
{
    public long ChangeUserID;
}

public class RaidUserPartyLeaderChange : Messenger<RaidUserPartyLeaderChange>
{
    public long prevPartyLeaderID;
    public long PartyLeaderID;
}

public class RaidUserPartyLeave : Messenger<RaidUserPartyLeave>
{
    public long leaveUserID;
}

public class RaidUserPartyMatchResult : Messenger<RaidUserPartyMatchResult>;
