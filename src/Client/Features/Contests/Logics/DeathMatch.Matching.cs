using System.Collections;
using Halvex;
using Qel.Shared;

namespace Qel.Logics;

// From the start button to the battle's scene. The lobby forms the party, and its leader asks for the start.
public partial class DeathMatch
{
    private static bool IsEntered => Dungeon.instance.BattleDungeonType == DungeonType.DeathMatch;

    /// <param name="battleTypeMatching">How many players each team has.</param>
    public static IEnumerator RequestUserPartyMatch(Coroutine task, sbyte battleTypeMatching, Action<bool>? callback) =>
        ProtocolLobby.RequestUserPartyMatch(task, ProtocolLobby.PartyMatchOf(PartyBattleType.DeathMatch, battleTypeMatching), () =>
        {
            callback?.Invoke(true);
            Lobby.Unbind(new UserPartyMatchResult(), OnUserPartyMatchResult); // of a search before
            Lobby.Bind(new UserPartyMatchResult(), OnUserPartyMatchResult);
        }, _ => callback?.Invoke(false), () => callback?.Invoke(false));

    /// <param name="callback">Hears whether the search has ended; once both teams are found it is too late.</param>
    public static IEnumerator RequestStopMatchParty(Coroutine task, Action<bool>? callback) =>
        ProtocolLobby.RequestUserPartyMatchCancel(task, answer =>
            callback?.Invoke(answer is not { Result: false, ResultCode: ResultCode.AlreadyMultiPlayMatched }));

    public static void OnUserPartyMatchResult(UserPartyMatchResult msg)
    {
        if (!IsEntered) return;
        TakeParty(msg);
        Lobby.Unbind(new UserPartyMatchResult(), OnUserPartyMatchResult);
        Lobby.Bind(new MultiplayGameStart(), OnMultiplayGameStart);
        StartCoroutine(CoWaitGameStart());
    }

    public static IEnumerator CoWaitGameStart()
    {
        yield return new Host.WaitSeconds(IntroductionTime);
        if (Battle.instance.IsLeader) AskForStart();
    }

    public static void OnMultiplayGameStart(MultiplayGameStart msg)
    {
        if (!IsEntered) return;
        Battle.instance.GameToken = msg.GameToken;
        Lobby.Unbind(new MultiplayGameStart(), OnMultiplayGameStart);
        QelNotify.MultiPlayGameStart.TempInstance.BroadCast();
    }

    public static void LoadDeathMatchMap()
    {
        // Another content may have switched to rooms; a death match never has one of theirs.
        Multiplay.NewNetworkServer = false;
        ProtocolLobby.EnterBattle(eMainViewType.BattleDeathMatchView, ignoreSceneCheck: false);
    }
}
