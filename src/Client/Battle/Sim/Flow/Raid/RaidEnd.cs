using Qel.Logics;
using Qel.Shared;

namespace BattleSystem;

/// <summary>What ends a raid or a guild raid, whoever has told its outcome.</summary>
public static class RaidEnd
{
    private const int FullStars = 3;

    public static void ShowResult(bool win, Rewards? rewards)
    {
        var team = Battle.instance.GetMyTeamInfo();
        if (BattleMode.Type == DungeonType.Guild_Raid)
            UIManager.OpenUI<uBattleResult_GuildRaid>(
                eUIType.battle_GuildRaidResult,
                window =>
                {
                    if (window != null)
                        window.Init(team, win, rewards);
                }
            );
        else if (BattleMode.Type == DungeonType.Raid)
            UIManager.OpenUI<uBattleResult_Raid>(
                eUIType.battle_Result_Raid,
                window =>
                {
                    if (window != null)
                        window.Init(team, win, rewards);
                }
            );
    }

    /// <summary>
    /// The member was cut off when the others won, and all that he has got is in his mailbox. A full purse alone sends only the gold there.
    /// </summary>
    public static bool IsMailed(Rewards? rewards) =>
        rewards is { GameMoney: 0, Items: null or [], EquipItems: null or [], RemainingRewards: not null };

    public static void NoteClear()
    {
        var dungeons = Dungeon.instance;
        dungeons.AddDungeonRecord(new() { DungeonId = dungeons.BattleDungeonIndex });
        dungeons.GetDungeonRecord(dungeons.BattleDungeonIndex)!.AddWin(FullStars);
    }

    public static void LeaveParty()
    {
        if (BattleMode.Type == DungeonType.Guild_Raid) GuildRaid.instance.OnRequestLeaveParty(null);
        else if (BattleMode.Type == DungeonType.Raid) Raid.instance.OnRequestLeaveParty(null);
    }
}
