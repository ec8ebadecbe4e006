using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("guild raids")]
public class GuildRaid : RaidLogic<GuildRaid>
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

    public override DungeonType Content => DungeonType.Guild_Raid;

    protected override RaidType Kind => RaidType.Guild_Raid;
    protected override sbyte BattleType => PartyBattleType.GuildRaid;
    protected override eUIType Window => eUIType.lobby_Raid;
    protected override bool InvitesFriends => false;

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

    public void InitGuildRaidBattle(Action<bool>? callback) => InitRaidBattle(callback);

    [Pending("guild raids")]
    public bool IsValidGuildRaidContents(bool showSimplePopup, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
        return default;
    }

    [Pending("guild raids")]
    public bool CheckValidMatching()
    {
        Pending.Note();
        return false;
    }

    [Pending("guild raids")]
    public void SetGuildRaidDungeon() => Pending.Note();

    [Pending("guild raids")]
    public void SetCurrentDamageStack(long damage) => Pending.Note();

    [Pending("guild raids")]
    public void BindGuildRaidEvent() => Pending.Note();

    [Pending("guild raids")]
    public void UnBindGuildRaidEvent() => Pending.Note();

    protected override int KeyOf(BossRaidTable row, int place) => row.TabNum;
}
