using System.Collections;
using Halvex;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What competition and death match have in common: grades by score, logs of past games, and the start of a party that the lobby
/// has formed.</summary>
public abstract partial class ContestLogic<T>(PvPContentsType contest) : BaseLogic<T> where T : ContestLogic<T>
{
    /// <summary>Seconds in which the players see whom they have met.</summary>
    protected const float IntroductionTime = 3;

    private readonly PvPContentsType contest = contest;

    /// <summary>The heroes with whom the player fought last.</summary>
    public List<HeroBrief> LastHeroList { get; set; } = [];

    /// <summary>The logs that are kept must be fetched anew before they are shown.</summary>
    public bool RefreashLog { get; protected set; } = true;

    protected static SessionClient Lobby => NetDevice.instance!.SessionClient;

    public static PvPPrizeTable? GetPvPPrizeTableOfGrade(long score) => ContestRules.GradeOf(instance.contest, score);

    public static IEnumerator RequestMultiplayGameStart(Coroutine task, Action<bool>? callback) =>
        ProtocolLobby.RequestMultiplayGameStart(task, callback);

    protected static void Append<TLine>(Dictionary<int, List<TLine>> logs, int battleIdx, TLine line)
    {
        if (!logs.TryGetValue(battleIdx, out var lines)) logs[battleIdx] = lines = [];
        lines.Add(line);
    }

    protected static void TakeParty(UserPartyMatchResult msg)
    {
        CleanUp();
        Battle.instance.SetUserParty(msg.Party ?? new(), msg.MSkillBArrays, null, byTeams: true);
        QelNotify.UserPartyMatchResult.TempInstance.BroadCast();
    }

    protected static void AskForStart() => ClientCoroutine.Start(RequestMultiplayGameStart, (Action<bool>?)null);
}
