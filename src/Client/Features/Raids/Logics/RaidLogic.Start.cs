/*
 * Takes a complete party into its battle. Readiness comes from the player or from the CoAutoReady
 * countdown, and both go through RequestReadyRaid. A start then arrives as a push or through
 * MultiplayGameStart; either way BeginGame marks the battle as started, waits a few seconds and
 * loads the map. JoinBattle skips that wait. BattleStart stays true until OnRaidGameResult or a
 * new match result, and Battle's PartyID decides whether the load still happens.
 */
using System.Collections;
using Host;
using Qel.Shared;

namespace Qel.Logics;

// From a party to its battle.
public abstract partial class RaidLogic<T>
{
    private const int FirstReminder = 1300151, SecondReminder = 1300152, LastReminder = 1300153;
    private const float FirstReminderTime = 3;

    /// <summary>
    /// The running countdown, or null. At most one runs per logic, because StartAutoReady stops the
    /// old one first.
    /// </summary>
    private CoroutineSystem.Runner? readyCoroutine;

    /// <summary>From the start of the game to its result; meanwhile a member who leaves keeps his place.</summary>
    public bool BattleStart { get; private set; }

    /// <summary>Asks whether parties are formed in rooms.</summary>
    public void InitRaidBattle(Action<bool>? callback) => ClientCoroutine.Start(Multiplay.RequestMultiplayConfig, Content, callback);

    /// <summary>Nobody keeps a party of strangers waiting: after that time the player is ready by himself.</summary>
    public void StartAutoReady(float time)
    {
        // A player alone keeps nobody waiting. A countdown that is already running isn't touched
        // in this case.
        if (Battle.instance.GetPlayerCount() < 2) return;
        StopAutoReady();
        readyCoroutine = CoroutineSystem.Play(CoAutoReady(time));
    }

    public void StopAutoReady()
    {
        readyCoroutine?.Stop();
        readyCoroutine = null;
    }

    public void RequestReadyRaid(Action? failed = null)
    {
        // Whoever gets ready by hand ends the countdown, which would otherwise ask a second time.
        StopAutoReady();
        if (!IsAvailable)
        {
            Helpers.ContentHelper.ShowClosedByServer();
            failed?.Invoke();
            return;
        }
        if (!Multiplay.NewNetworkServer)
            ClientCoroutine.Start(ProtocolLobby.RequestUserPartyReady);
        else
            ClientCoroutine.Start(task =>
                ProtocolLobby.ReqMyPartyChange(task, MemberInfo(Party.instance.GetPartyIndex(Content)), () => DeclareReady(failed), failed)
            );
    }

    public void TakeBackReady() =>
        ClientCoroutine.Start(static task => Multiplay.RequestMultiplayChangeState(task, MultiplayStateType.ReadyOff, null));

    /// <summary>A room starts by itself; a party of the lobby server is started by its leader once all are ready.</summary>
    public void OnStartRaid()
    {
        // Members who aren't the leader, and a leader who still waits for someone, send nothing.
        if (!Multiplay.NewNetworkServer && Battle.instance.IsLeader && Battle.instance.Players.TrueForAll(static player => player.IsReady))
            ClientCoroutine.Start(static task => ProtocolLobby.RequestMultiplayGameStart(task, null));
    }

    public void MultiplayGameStart()
    {
        QelDebug.Log($"{LogName} new Called MultiplayGameStart!!");
        if (IsChosen) BeginGame("");
    }

    /// <summary>
    /// The battle is running already, so there is no token and no wait for the others.
    /// </summary>
    public void JoinBattle()
    {
        BattleStart = true;
        LoadRaidMap("");
    }

    public void LoadRaidMap(string gameToken)
    {
        Battle.instance.GameToken = gameToken;
        ProtocolLobby.EnterBattle(eMainViewType.BattleRaidView, false);
    }

    public void OnRaidGameResult() => BattleStart = false;

    private void DeclareReady(Action? failed)
    {
        UIBlocking.On(true);
        ClientCoroutine.Start(task => Multiplay.RequestMultiplayChangeState(task, MultiplayStateType.ReadyOn, result =>
        {
            // Input is released first, on success as well as on refusal, or the screen would stay
            // blocked.
            UIBlocking.Off();
            if (result) return;
            Events.Raid.ReadinessRefused.Tell(Content);
            // A refused player leaves the room for good: party and link are gone before the caller
            // hears of the failure.
            ForgetParty();
            Multiplay.CloseRoomLink();
            failed?.Invoke();
        }));
    }

    private void BeginGame(string gameToken)
    {
        StopAutoReady();
        // Set before the wait, so that someone who leaves during it is marked as disconnected and
        // not removed.
        BattleStart = true;
        StartCoroutine(CoMultiplayGameStart(gameToken));
    }

    private IEnumerator CoMultiplayGameStart(string gameToken)
    {
        QelNotify.Lobby.BattleEntry.OnWaitForMultiplayGameStart();
        yield return new WaitSeconds(IRaidLogic.StartWait);
        // The party may have been dissolved during the wait; PartyID is then 0 and no map is
        // loaded.
        if (Battle.instance.PartyID != 0) LoadRaidMap(gameToken);
    }

    private IEnumerator CoAutoReady(float time)
    {
        // With a time of 30 the waits are 3, 15 and 15 seconds, so the reminders come after 3, 18
        // and 33 seconds.
        foreach (var (wait, reminder) in new[] { (FirstReminderTime, FirstReminder), (time / 2, SecondReminder), (time / 2, LastReminder) })
        {
            yield return new WaitSeconds(wait);
            Dialog.Note(reminder);
        }
        // From these two views the player is brought back to the entry view, as the last check
        // below asks for it.
        if (Helpers.ContentHelper.CurrentView is eMainViewType.FormationView or eMainViewType.MasteryView)
        {
            yield return Helpers.ContentHelper.CoViewChange(eMainViewType.BattleEntryView, null);
            yield return Steps.WaitFor("The entry view", time, static () =>
                Helpers.ContentHelper.CurrentView == eMainViewType.BattleEntryView && !Helpers.ContentHelper.IsChangingView);
        }
        yield return new WaitSeconds(1);
        // RequestReadyRaid stops the countdown kept here. Clearing the field first keeps this
        // coroutine from stopping itself in the middle of the call.
        readyCoroutine = null;
        // A player who is in some other view by now isn't made ready.
        if (Helpers.ContentHelper.CurrentView == eMainViewType.BattleEntryView) RequestReadyRaid();
    }
}
