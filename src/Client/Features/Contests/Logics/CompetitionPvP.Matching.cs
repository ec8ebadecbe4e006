using System.Collections;
using Halvex;
using Qel.Shared;

namespace Qel.Logics;

// The way into a game where the lobby forms the party. Rooms need only the last step.
public partial class CompetitionPvP
{
    public const sbyte PlayersOfSide = 1;

    /// <summary>An opponent is found, and the game hasn't started yet.</summary>
    private bool sendStart;

    public static IEnumerator RequestUserPartyMatch(Coroutine task, Action<bool>? callback) =>
        ProtocolLobby.RequestUserPartyMatch(task, ProtocolLobby.PartyMatchOf(PartyBattleType.CompetitionPVP, PlayersOfSide), () =>
        {
            callback?.Invoke(true);
            Lobby.Bind(new UserPartyMatchResult(), OnUserPartyMatchResult);
        }, missing: () => callback?.Invoke(false));

    public static void OnUserPartyMatchResult(UserPartyMatchResult msg)
    {
        TakeParty(msg);
        Lobby.Unbind(new UserPartyMatchResult(), OnUserPartyMatchResult);
        Lobby.Bind(new UserPartyLeave(), OnUserPartyLeave);
        Lobby.Bind(new MultiplayGameStart(), OnMultiplayGameStart);
        instance.sendStart = true;
        if (Battle.instance.IsLeader) StartCoroutine(CoWaitGameStart());
    }

    public static IEnumerator CoWaitGameStart()
    {
        yield return new Host.WaitSeconds(IntroductionTime);
        AskForStart();
    }

    public static void OnMultiplayGameStart(MultiplayGameStart msg)
    {
        instance.sendStart = false;
        Battle.instance.ChangeUserMasterySkill(msg.MskillBtArrayList);
        Battle.instance.GameToken = msg.GameToken;
        Lobby.Unbind(new MultiplayGameStart(), OnMultiplayGameStart);
        Lobby.Unbind(new UserPartyLeave(), OnUserPartyLeave);
        QelNotify.MultiPlayGameStart.TempInstance.BroadCast();
    }

    public static void OnUserPartyLeave(UserPartyLeave msg)
    {
        if (Dungeon.instance.BattleDungeonType != DungeonType.Competition || !instance.sendStart) return;
        Events.Duel.RivalLeft.TempInstance.BroadCast();
        ClientCoroutine.Start(RequestLeaveParty);
    }

    public static IEnumerator RequestLeaveParty(Coroutine task) => ProtocolLobby.RequestUserPartyLeave(task, static left =>
    {
        if (left) Battle.instance.ClearPlayerData();
    });

    public static void LoadDungeon() => ProtocolLobby.EnterBattle(eMainViewType.BattleCompetitionPVPView, ignoreSceneCheck: false);
}
