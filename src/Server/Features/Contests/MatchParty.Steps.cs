using System.Security.Cryptography;

namespace Server.Features;

// From the leader's request to the start of each round.
internal sealed partial record MatchParty
{
    // Barriers go by the numbers of the battle's events.
    private const sbyte ReadyBarrier = 101, StartBarrier = 102, RoundBarrier = 106, StartReadyBarrier = 118;

    /// <summary>Seconds until the outcome is told without the leader's report.</summary>
    private const int ReportTime = 5;

    /// <summary>In seconds, for the present step.</summary>
    private int Patience => State.Step switch
    {
        MatchStep.Formed => MultiPlayConst.CompetitonPvPReadyTimeOut,
        MatchStep.Loading => MultiPlayConst.LoadingTimeOut,
        MatchStep.LoggingOn => MultiPlayConst.LoginTimeOut,
        MatchStep.Gathered => MultiPlayConst.BattleWaitTimeOut,
        MatchStep.Decided => ReportTime,
        _ => MultiPlayConst.ReLoginTimeOut,
    };

    /// <summary>Asking again does no harm.</summary>
    public void Start()
    {
        if (State.Step != MatchStep.Formed) return;
        State.Token = RandomNumberGenerator.GetHexString(32);
        Enter(MatchStep.Loading);
        PushToAll(() => new MultiplayGameStart { PartyId = Id, GameToken = State.Token, MskillBtArrayList = SetUps() });
    }

    /// <summary>Only from now on does his game hear who is absent and who leads.</summary>
    public void Loaded(Player player)
    {
        if (State.Step != MatchStep.Loading) return;
        TellRoles(player);
        Arrive(player.Id);
    }

    public bool LogOn(long userId)
    {
        if (State.Step != MatchStep.LoggingOn || State.Arrived.Contains(userId)) return false;
        SeatOf(userId).Set(MultiplayStateType.EnterComplated, MultiplayConnectType.Connect);
        Fight?.SetAbsent(userId, false);
        Arrive(userId);
        return true;
    }

    /// <summary>
    /// The other games don't wait for the leader's barriers, and go through the same steps again when those are passed.
    /// The wish of other games to begin a round counts only after that.
    /// </summary>
    public void Reach(long userId, sbyte barrier)
    {
        if (barrier is ReadyBarrier or StartBarrier or StartReadyBarrier && userId == State.Leader && !State.Reached.Contains(barrier))
        {
            State.Reached.Add(barrier);
            GoOn();
        }
        else if (barrier == RoundBarrier && State.Step == MatchStep.Gathered && State.Passed.Contains(StartBarrier) && Fight is { IsRunning: false }) Arrive(userId);
    }

    /// <summary>Once a second.</summary>
    public void LookAfter()
    {
        if (State.Step == MatchStep.Gathered && Fight is { IsRunning: true }) State.Since = Realm.Now;
        if ((Realm.Now - State.Since).TotalSeconds < Patience) GoOn();
        else if (State.Step == MatchStep.Formed) Start();
        else if (State.Step == MatchStep.Decided) TellOutcome();
        else if (State.Step == MatchStep.OutcomeSent) Destroy();
        else SendLaggardsAway();
    }

    private void SendLaggardsAway()
    {
        // Before the first round nobody can arrive without the leader.
        var laggards = State.Step == MatchStep.Gathered && !State.Passed.Contains(StartBarrier)
            ? [SeatOf(State.Leader)]
            : Present.FindAll(seat => !State.Arrived.Contains(seat.UserId));
        State.Since = Realm.Now;
        laggards.ForEach(SendAway);
    }

    private void SendAway(Seat seat)
    {
        if (IsGone) return;
        TellFailure(seat);
        Leave(seat.UserId);
    }

    /// <summary>Either message makes a game leave the field; one that is still loading hears it when it reports.</summary>
    private void TellFailure(Seat seat)
    {
        if (seat.IsConnected) PlayerAt(seat).PushInRoom(Id, new MultiplayGameBarrierComplete { PartyId = Id, UserId = seat.UserId, Type = RoundBarrier, Result = false });
        else PlayerAt(seat).Push(new MultiplayGameReadyComplete { PartyId = Id, FoundGameServer = false });
    }

    private void Arrive(long userId)
    {
        if (!State.Arrived.Contains(userId)) State.Arrived.Add(userId);
        GoOn();
    }

    private void GoOn()
    {
        if (IsGone) return;
        bool allThere = Present.TrueForAll(seat => State.Arrived.Contains(seat.UserId));
        if (State.Step == MatchStep.Loading && allThere && Fight is { IsReady: true })
        {
            Enter(MatchStep.LoggingOn);
            PushToAll(() => new MultiplayGameReadyComplete
            {
                PartyId = Id, FoundGameServer = true, ServerIP = Realm.RoomAddress.Host, ServerPort = Realm.RoomAddress.Port,
                Dropped = [.. State.Seats.Where(static seat => seat.HasLeft).Select(static seat => seat.UserId)],
            });
        }
        else if (State.Step == MatchStep.LoggingOn && allThere) Enter(MatchStep.Gathered);
        else if (State.Step == MatchStep.Gathered && allThere) StartRound();
        if (IsGone || State.Step != MatchStep.Gathered) return;
        foreach (sbyte barrier in State.Reached.Except(State.Passed).ToList())
        {
            State.Passed.Add(barrier);
            Release(barrier);
        }
    }

    private void StartRound()
    {
        Enter(MatchStep.Gathered);
        foreach (var seat in Present.FindAll(static seat => !seat.HasPaid))
        {
            if (PlayerAt(seat).Count(Contest.Ticket) < 1) SendAway(seat);
            else
            {
                Contest.Charge(PlayerAt(seat), DungeonTable.GetData(State.Stage), seat);
                seat.HasPaid = true;
                OpenEntry.Note(PlayerAt(seat), Contest.BattleType);
            }
        }
        if (IsGone) return;
        Release(RoundBarrier);
        Fight!.Start(Realm.Now);
    }

    private void Release(sbyte barrier)
    {
        foreach (var seat in Present) PlayerAt(seat).PushInRoom(Id, new MultiplayGameBarrierComplete { PartyId = Id, Type = barrier, Result = true });
    }

    private void Enter(MatchStep step) => (State.Step, State.Since, State.Arrived) = (step, Realm.Now, []);
}
