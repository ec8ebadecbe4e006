/*
 * Asks the server to leave a party, to log on to a death match or to send its logs, and files the
 * logs that arrive. The requests are coroutines to be run with the given task, and their outcome
 * comes through the optional callback, not as a return value. Leaving and the log requests go
 * through ProtocolLobby; the log lines end up in Append by way of AddBattleLog and AddHeroLog.
 */
using System.Collections;
using Halvex;
using Qel.Shared;

namespace Qel.Logics;

public partial class DeathMatch
{
    public static IEnumerator RequestLeaveParty(Coroutine task, Action<bool>? callback) => ProtocolLobby.RequestUserPartyLeave(task, left =>
    {
        // Cleaning up comes before the callback, so the caller already finds the state after
        // leaving; without success nothing is cleaned up.
        if (left) CleanUp();
        callback?.Invoke(left);
    });

    public static IEnumerator RequestDeathMatchServerLogon(Coroutine task, int partyID, Action<bool>? callback)
    {
        yield return task.QelWaitForResponse(
            new MultiplayGameLogonReq { UserId = User.MyId, PartyId = partyID },
            new MultiplayGameLogonAck()
        );
        // A missing result or one of another type is treated as a timeout and reported as false.
        if (task.Result is not MultiplayGameLogonAck answer)
        {
            QelDebug.LogError("Server response timeout. Expected DeathMatchLogonAck");
            callback?.Invoke(false);
        }
        else if (answer.Result)
        {
            callback?.Invoke(true);
            // Success leaves here, so the log line at the end is not written for it.
            yield break;
        }
        QelDebug.Log(ProtocolLobby.NobodyWaits);
    }

    public void AddBattleLog(PvPGameUserLog log) => Append(Repository.DeathMatchLog, log.BattleIdx, log);
    public void AddHeroLog(int battleIdx, PvPGameHeroLog log) => Append(Repository.DeathMatchLog_hero, battleIdx, log);

    public static IEnumerator RequestDeathMatchLogs(Coroutine task, Action? respCallback) =>
        ProtocolLobby.RequestPvPGameUserLog(task, PartyBattleType.DeathMatch, lines =>
        {
            // The flag is lowered when the lines arrive, not when they are asked for.
            instance.RefreashLog = false;
            lines.ForEach(instance.AddBattleLog);
            respCallback?.Invoke();
        }, timeOutLog: "Server response timeout. Expected DeathMatchUserLogResp");

    public static IEnumerator RequestDeathMatchHeroLogs(Coroutine task, int battleIdx, Action? respCallback) =>
        ProtocolLobby.RequestPvPGameHeroLog(task, PartyBattleType.DeathMatch, battleIdx, lines =>
        {
            // Hero lines are filed under the battle index of the request, whereas battle lines
            // bring their own BattleIdx.
            lines.ForEach(line => instance.AddHeroLog(battleIdx, line));
            respCallback?.Invoke();
        }, timeOutLog: "Server response timeout. Expected DeathMatchHeroLogResp");
}
