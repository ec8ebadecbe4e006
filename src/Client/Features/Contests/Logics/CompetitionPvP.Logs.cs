using System.Collections;
using Halvex;
using Qel.Shared;

namespace Qel.Logics;

// The player's last games: a line for each player, and one for each of their heroes.
public partial class CompetitionPvP
{
    /// <summary>Requests for heroes' lines that have ended, also those that have failed.</summary>
    public int CountHeroLogResp { get; private set; }

    public void ClearLog()
    {
        RefreashLog = true;
        Repository.PvPLog.Clear();
        Repository.PvPLog_hero.Clear();
    }

    public void AddBattleLog(PvPGameUserLog log) => Append(Repository.PvPLog, log.BattleIdx, log);

    public void AddHeroLog(int battleIdx, PvPGameHeroLog log) => Append(Repository.PvPLog_hero, battleIdx, log);

    public static IEnumerator RequestLogs(Coroutine task, Action? callback) =>
        ProtocolLobby.RequestPvPGameUserLog(
            task,
            PartyBattleType.CompetitionPVP,
            lines =>
            {
                instance.RefreashLog = false;
                lines.ForEach(instance.AddBattleLog);
                StartCoroutine(instance.RequestHeroLogs(callback));
            }
        );

    public IEnumerator RequestHeroLogs(Action? callback)
    {
        CountHeroLogResp = 0;
        int[] games = [.. Repository.PvPLog.Keys];
        foreach (int game in games) ClientCoroutine.Start(task => RequestHeroLogs(task, game, () => CountHeroLogResp++));
        while (CountHeroLogResp < games.Length) yield return null;
        callback?.Invoke();
    }

    /// <param name="callback">Is called however the request ends.</param>
    public static IEnumerator RequestHeroLogs(Coroutine task, int battleIdx, Action? callback) =>
        ProtocolLobby.RequestPvPGameHeroLog(task, PartyBattleType.CompetitionPVP, battleIdx, lines =>
        {
            lines.ForEach(line => instance.AddHeroLog(battleIdx, line));
            callback?.Invoke();
        }, failed: callback);
}
