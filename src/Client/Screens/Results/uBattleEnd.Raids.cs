/*
 * Settles raids and guild raids when OnBattleEnd meets one. EndRaid sorts by role: the leader
 * reports through RaidBattleEnd unless the new network server is in use, while another member gets
 * a window here only after being forced out, and then without rewards. RaidBattleEnd opens no
 * result itself; it acts on the answer only where that is missing or a refusal.
 */
using System.Collections;
using Qel;
using Qel.Logics;
using Qel.Shared;
using Battle = Qel.Logics.Battle;

// In a raid the leader reports for all, and the server's push brings the result.
public partial class uBattleEnd
{
    public static IEnumerator RaidBattleEnd(Halvex.Coroutine task)
    {
        var battle = Battle.instance;
        var team = battle.GetMyTeamInfo();
        // Read before the wait, so the answer can be checked against the party the player is in by
        // then.
        int party = battle.PartyID;
        var request = new MultiplayGameEndReq
        {
            UserId = Qel.Logics.User.MyId,
            PartyId = party,
            Complete = IsWin,
            GameToken = battle.GameToken,
            MVPUserId = team.FindLast(static player => IsFirst(player.UserID))?.UserID ?? 0,
            Stars = DungeonRules.MostStars,
            HeroLogs = [.. team.SelectMany(static player => BattleSceneCloser.HeroLogs(player, BattleSceneCloser.TeamA))],
        };
        yield return task.QelWaitForResponse(request, new MultiplayGameEndResp());
        var answer = task.Result as MultiplayGameEndResp;
        // Nothing is left to do after an accepted report, nor when the player has changed party or
        // gone on to other content during the wait.
        if (answer is { Result: true } || battle.PartyID != party || Content is not (DungeonType.Raid or DungeonType.Guild_Raid))
            yield break;
        if (UIManager.GetUI(Content == DungeonType.Raid ? eUIType.battle_Result_Raid : eUIType.battle_GuildRaidResult) != null)
            yield break;
        // A refused report brings no result, unless another has brought it already.
        if (answer is null) ProtocolLobby.ToLobbyWhenTimeOut();
        else if (!RefusalTexts.IsNoFailure(answer)) ProtocolLobby.ToLobbyAfter(answer);
    }

    /// <summary>
    /// Serves the choice of MVP: if several share rank 1, FindLast takes the last of them in the
    /// team, and if nobody has it, 0 is sent.
    /// </summary>
    private static bool IsFirst(long userId)
    {
        BattleObjectEventManager.instance!.GetStatisticRanks(userId, out int rank);
        return rank == 1;
    }

    private static void OnRaidEnd()
    {
        QelDebug.Log("[[uBattleEnd]] Called uBattleEnd OnBattleEnd!!");
        EndRaid(eUIType.battle_Result_Raid);
    }

    private static void OnGuildRaidEnd() => EndRaid(eUIType.battle_GuildRaidResult);

    private static void EndRaid(eUIType result)
    {
        if (!Battle.instance.IsLeader)
        {
            if (Qel.Flags.MultiplayGame.Instance.forceExit) ShowRaidWithoutRewards(result);
        }
        else if (!Multiplay.NewNetworkServer)
        {
            ClientCoroutine.Start(RaidBattleEnd);
        }
    }

    /// <summary>Whoever was forced out hasn't won.</summary>
    private static void ShowRaidWithoutRewards(eUIType result) => UIManager.OpenUI<RaidResultWindow>(result, static window =>
    {
        Battle.instance.ClearRewards();
        if (window != null) window.Init(Battle.instance.GetMyTeamInfo(), false, null);
    });
}
