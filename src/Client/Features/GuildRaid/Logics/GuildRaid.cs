using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("guild raids")]
public class GuildRaid : BaseLogic<GuildRaid>
{
    public enum GuildRaidStatus { GuildRaid_DeActive, GuildRaid_Prepare, GuildRaid_Progress, GuildRaid_Calculate }

    public GuildRaidStatus eGuildRaidStatus_;
    public DateTime guildRaidStartTime_;
    public DateTime guildRaidEndTime_;

    public long CurrentDamageStack { get; private set; }
    public long MaxHP { get; private set; }
    public bool ReachDestDamage { get; private set; }

    public void SetReachDestDamage() => ReachDestDamage = true;
    public GuildRaidStatus eGuildRaidStatus => eGuildRaidStatus_;
    public DateTime GuildRaidStartTime => guildRaidStartTime_;
    public DateTime GuildRaidEndTime => guildRaidEndTime_;

    [Pending("guild raids")]
    public int RemainEnterCount
    {
        get
        {
            Pending.Note();
            return Consts.ItemConst.GuildRaidTicketMax;
        }
    }

    [Pending("guild raids")]
    public static void OnRequestGuildRaidStatus(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("guild raids")]
    public static void OnRequestGuildRaidPartyList(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("guild raids")]
    public void InitGuildRaidBattle(Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("guild raids")]
    public bool IsValidGuildRaidContents(bool showSimplePopup, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
        return default;
    }

    [Pending("guild raids")]
    public void ReqMemberChangeInfo(byte partyIndex) => Pending.Note();

    /// <summary>How the room came about.</summary>
    public int MatchingType { get; set; }

    [Pending("the members of a room")]
    public void ClearUserParty() => Pending.Note();

    [Pending("guild raids")]
    public void OnUserPartyJoin(UserPartyJoin noti) => Pending.Note();

    [Pending("guild raids")]
    public void OnMultiplayGameHeroPartyChangeNoti(MultiplayGameHeroPartyChangeNoti noti) => Pending.Note();

    [Pending("guild raids")]
    public void SetCurrentDamageStack(long damage) => Pending.Note();

    [Pending("guild raids")]
    public void OnRequestLeaveParty(Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }
}
