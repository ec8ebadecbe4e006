using Qel.Shared;

namespace Qel.Helpers;

/// <summary>Contents with one battle of their own: it is made ready, and the player arranges the heroes.</summary>
public static partial class ContentHelper
{
    public static bool OnDeathMatch()
    {
        if (!IsOpen(1017)) return false;
        Ready(GlobalVariable.deathMatchDungeonIndex);
        EnterBattleEntry();
        return true;
    }

    public static bool OnGrandArena()
    {
        if (!IsOpen(1038)) return false;
        Ready(GlobalVariable.grandArenaDungeonIndex_);
        return Enter(eMainViewType.BattleEntryView_GrandArena);
    }

    public static bool OnOccupy()
    {
        if (!IsOpen(1027)) return false;
        if (!Logics.OccupyPvP.instance.IsPossiblePlay())
        {
            Logics.OccupyPvP.PopupInformSeasonTime();
            return false;
        }
        Logics.OccupyPvP.RequestPvPSeason(static open =>
        {
            if (open)
            {
                Ready(GlobalVariable.OccupyPvPDungeonIndex_);
                Enter(eMainViewType.BattleEntryView_OccupyPvP);
            }
            else Logics.OccupyPvP.PopupInformSeasonTime();
        });
        return true;
    }

    public static bool OnCompetition()
    {
        if (!IsOpen(1025)) return false;
        if (Logics.CompetitionPvP.instance.IsPvPSeasonCalcTime()) return Refuse(true, Texts.SeasonCounted);
        Logics.CompetitionPvP.instance.InitCompetitionPvP(static ready =>
        {
            if (ready)
            {
                Ready(GlobalVariable.competitionPvPDungeonIndex_);
                Enter(eMainViewType.BattleEntryView_CompetitionPvP);
            }
            else QelDebug.LogError("RequestCompetitionPvPSeasonReq result is false!");
        });
        return true;
    }

    public static bool OnWorldRaid()
    {
        if (!IsOpen(1039)) return false;
        CloseChat();
        Logics.WorldRaid.instance.RequestWorldRaidSeason(true, true, true, static open =>
        {
            if (!open) return;
            if (Logics.WorldRaid.instance.IsOnSeason()) Enter(eMainViewType.WorldRaidView);
            else Refuse(true, Texts.NoWorldRaid);
        }, false);
        return true;
    }

    public static bool OnHeroDungeon()
    {
        if (!IsOpen(1009)) return false;
        CloseChat();
        UIBlocking.On(true);
        ClientCoroutine.Start(ProtocolLobby.OnHeroDungeon, static (bool _) =>
        {
            UIBlocking.Off();
            if (Logics.Dungeon.instance.HeroDungeonIndex < 1)
            {
                Refuse(true, Texts.NoHeroTrial);
                return;
            }
            Logics.Dungeon.instance.ReadyHeroDungeon();
            Enter(eMainViewType.BattleEntryView_HeroDungeon);
        });
        return true;
    }

    /// <summary>Which hero dungeon is open now and which comes next.</summary>
    public static void RequestHeroDungeonInfo() => ClientCoroutine.Start(ProtocolLobby.OnHeroDungeon, (Action<bool>?)null);

    private static void Ready(int dungeonIndex) => Logics.Dungeon.instance.SetDungeonReady(DungeonTable.GetData(dungeonIndex), false);
}
