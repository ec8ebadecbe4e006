/*
 * Lets friends and guild members stand in one list of raid invitations: each setter copies the id
 * and battle power into common properties and keeps the source record beside them.
 */
using Qel.Logics;
using Qel.Shared;

public enum eInviteType { GuildMember, Friend }

/// <summary>Somebody who can be invited to a raid.</summary>
public class InviteUserInfo
{
    public eInviteType InviteType { get; private set; }
    public Qel.Shared.Friend? Friend { get; private set; }
    public GuildUserRecord? GuildUser { get; private set; }
    public long UserId { get; private set; }
    public int BattlePower { get; private set; }

    /// <summary>
    /// Sets all five values at once and clears the other source, so an object that is used again
    /// never holds both a friend and a guild member.
    /// </summary>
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
