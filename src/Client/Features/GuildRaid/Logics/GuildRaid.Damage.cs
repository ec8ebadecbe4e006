using BattleSystem;
using Qel.Shared;

namespace Qel.Logics;

// What the guild has done to its boss.
public partial class GuildRaid
{
    private Halvex.Binding.Token? roomNews;

    /// <summary>During the player's own battle it is without that battle's damage, which its screen counts itself.</summary>
    public long CurrentDamageStack { get; private set; }

    /// <summary>That battle's damage as its room counts it. Who comes back into one has missed some of it.</summary>
    public long PartyDamage { get; private set; }

    public int MaxHP { get; private set; }
    public bool ReachDestDamage { get; private set; }

    /// <summary>What gauges show.</summary>
    public long ShownDamage => IsActive ? Math.Max(0, CurrentDamageStack) : 0;

    /// <summary>The lobby's total includes the running battle, so until the player has left its result only the room is believed.</summary>
    public void OnBossHp(int damage)
    {
        if (BattleGame.Instance == null || Dungeon.instance.BattleDungeonType != DungeonType.Guild_Raid) SetCurrentDamageStack(damage);
    }

    public void SetCurrentDamageStack(long damage)
    {
        ReachDestDamage |= IsActive && damage >= MaxHP;
        CurrentDamageStack = damage;
    }

    public void SetReachDestDamage() => ReachDestDamage = true;

    public void BindGuildRaidEvent()
    {
        UnBindGuildRaidEvent();
        PartyDamage = 0;
        if (NetDevice.instance != null)
            roomNews = NetDevice.instance.MultiplayClient.Bind(new GuildRaidBossDamageNoti(), OnGuildRaidBossDamageNoti);
    }

    public void UnBindGuildRaidEvent()
    {
        if (roomNews is { } bound && NetDevice.instance != null) NetDevice.instance.MultiplayClient.Unbind(bound);
        roomNews = null;
    }

    private void OnGuildRaidBossDamageNoti(GuildRaidBossDamageNoti news)
    {
        (CurrentDamageStack, PartyDamage) = (news.TotalDamage - news.PartyDamage, news.PartyDamage);
        // The last one would count again.
        var empty = QelNotify.BattleStatisticInfo.TempInstance;
        empty.actor = 0;
        empty.target = 0;
        empty.statisticType = default;
        empty.value = 0;
        empty.BroadCast();
    }

    private void CalcBossMonsterHp() => MaxHP = Boss.MaxHP;
}
