using Qel.Logics;
using Qel.Shared;

/// <summary>A line in the list of daily missions.</summary>
public class DailyMissionInfo
{
    public EventDataTable? eventDataTable { get; private set; }
    public Achievement.AchievementState? achiveState { get; private set; }

    public void SetData(EventDataTable row, Achievement.AchievementState? state) => (eventDataTable, achiveState) = (row, state);
}

public enum eInviteType { GuildMember, Friend }

/// <summary>Somebody who can be invited to a raid.</summary>
public class InviteUserInfo
{
    public eInviteType InviteType { get; private set; }
    public Qel.Shared.Friend? Friend { get; private set; }
    public GuildUserRecord? GuildUser { get; private set; }
    public long UserId { get; private set; }
    public int BattlePower { get; private set; }

    public void SetFriend(Qel.Shared.Friend friend) =>
        (InviteType, Friend, GuildUser, UserId, BattlePower) = (eInviteType.Friend, friend, null, friend.FriendId, friend.BattlePoint);

    public void SetGuildUser(GuildUserRecord guildUser) =>
        (InviteType, Friend, GuildUser, UserId, BattlePower) = (
            eInviteType.GuildMember,
            null,
            guildUser,
            guildUser.UserId,
            guildUser.BattlePoint
        );
}
