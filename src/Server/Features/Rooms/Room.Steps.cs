/*
 * Takes a room from the first ready mark through loading and battle to its result. ChangeState
 * records what a member asks for, and GoOn moves the room on once the connected members have all
 * reached the awaited state. LookAfter, called once a second, removes those who take too long,
 * while the fight reports back through Ended and Failed. Removing a seat can destroy the room, so
 * the code tests IsGone again after such steps before it goes on.
 */
using Server.Fights;
using Asked = Qel.Shared.MultiplayStateType;
using Steps = Qel.Shared.MultiplayRoomStateType;

namespace Server.Features;

// From the first ready mark to the result.
internal sealed partial record Room : IFightHost
{
    /// <summary>The result is kept for as long as somebody may still come back for it.</summary>
    private const int ResultTime = MultiPlayConst.LoadingTimeOut + MultiPlayConst.BattleWaitTimeOut;

    /// <summary>Among strangers each game gets ready by itself after half a minute. One that can't keeps the others no longer.</summary>
    private const int StrangersReadyTime = 120;

    /// <summary>
    /// Looked up by the room's id at each use. FixParties opens it on the way into Enter, so before
    /// that there is none and callers must allow for null.
    /// </summary>
    private Fight? Fight => Realm.Relay.Find(Id);

    /// <summary>Where the room goes when its members agree; nowhere from the other states.</summary>
    private byte? NextStep => Step switch
    {
        Steps.WaitReady => Steps.AllReady, Steps.AllReady => Steps.Enter, Steps.Enter => Steps.EnterComplated, Steps.EnterComplated => Steps.Battle,
        _ => null,
    };

    /// <summary>
    /// The member state that leads to NextStep; null where members can't move the room on, as in
    /// Battle and Result.
    /// </summary>
    private byte? Awaited => NextStep is { } next ? RoomSteps.AskedFor(next) : null;

    /// <summary>A member asks for the state that leads on or, while others are awaited, isn't ready after all. Asking for it again does no harm, since an answer may have been lost.</summary>
    public void ChangeState(Seat seat, byte state)
    {
        // The room is already ahead of a member who is still loading his way back, so his request
        // is measured against his own state, not against Awaited.
        if (seat.IsCatchingUp)
        {
            CatchUp(seat, state);
            return;
        }
        byte held = seat.Member.MultiplayState;
        // Readiness can be taken back only in WaitReady; once the room is in AllReady, the same
        // request is refused unless the seat already holds that state.
        bool takesBack = state == Asked.ReadyOff && Step == Steps.WaitReady;
        if (state != Awaited && state != held && !takesBack) throw RefuseStep(state, held);
        seat.Set(state, seat.Member.ConnectState);
        Announce(seat);
        GoOn();
    }

    /// <summary>
    /// Relies on the numeric order of the states: one below the held state counts as already
    /// processed, a higher one as invalid. The held state goes along, so the game learns where it
    /// stands.
    /// </summary>
    private static RefusedException RefuseStep(byte asked, byte held) =>
        Refuse(asked < held ? ResultCode.ProcessedAlready : ResultCode.InvalidParameter, new MultiplayChangeStateResp { MultiplayState = held });

    /// <summary>Once a second.</summary>
    public void LookAfter()
    {
        var now = Realm.Now;
        // FindAll makes a copy, because SendAway can take seats out of the list. IsGone is tested
        // for each seat, since the last one to go ends the room.
        foreach (var seat in Seats.FindAll(seat => seat is { IsPresent: true, Member.ConnectState: MultiplayConnectType.Breakout }))
            if (!IsGone && (now - seat.DroppedAt).TotalSeconds >= seat.TimeToReturn) SendAway(seat, Asked.Exit);
        if (!IsGone && (now - State.Since).TotalSeconds >= Patience) RemoveLaggards();
        GoOn();
        if (IsGone) return;
        EndCatchingUp();
        if (Step == Steps.Battle && Fight is { } fight)
        {
            // NameLeader prefers a member whose game is in front, so it is called only if there is
            // one; otherwise each second would just announce the same leader again.
            if (fight.IsInBackground(State.Leader) && Seats.Exists(IsInFront)) NameLeader();
            Kind.Watch(this, fight);
        }
        if ((now - State.Pinged).TotalSeconds < MultiPlayConst.UpdateMultiplayPingTime) return;
        State.Pinged = now;
        foreach (var seat in Seats.Where(static seat => seat.Hears)) Tell(seat, new MultiplayPingNoti());
    }

    public void Ended(FightOutcome outcome)
    {
        // Entering Result at the end makes a second call return here, so a fight is settled and
        // its rewards paid once.
        if (IsGone || Step != Steps.Battle) return;
        // The lines come first, because the choice of MVP and UserGameResults read them. A winner
        // goes before a loser whatever the damage: 500 on the winning side beats 900 on the losing
        // one.
        foreach (var seat in Seats) seat.Line = LineOf(seat, outcome);
        var result = State.Result = new()
        {
            BattleType = Info.BattleType, BattleIndex = Info.BattleIndex, Difficulty = Info.Difficulty, BattleTypeMatching = Info.BattleTypeMatching,
            WinsTeam = outcome.WinsTeam, GiveUp = outcome.GiveUp, TimeOut = outcome.TimeOut, ElapsedTime = outcome.Seconds,
            MVPUserId = Seats.OrderByDescending(static seat => seat.Line.IsWinner).ThenByDescending(static seat => seat.Line.AccAttack).First().UserId,
            UserGameResults = Seats.ConvertAll(static seat => seat.Line), HeroBattleRecords = outcome.HeroRecords, GameRewardList = [],
        };
        // The kind may still change the result, as a raid does with its stars and rewards, so this
        // comes before members are told of the new step.
        Kind.Settle(this, outcome, result);
        // Who has left may fight elsewhere by now.
        foreach (var seat in Seats.Where(static seat => seat.IsPresent))
        {
            Realm.Store.Remove<OpenEntry>(seat.UserId);
            // A member who is still loading keeps his state, since CatchUp goes by it to tell
            // which step he may ask for next.
            if (!seat.IsLoading) seat.Set(Asked.Result, seat.Member.ConnectState);
        }
        Enter(Steps.Result);
    }

    /// <summary>
    /// HasPaid is set only when the battle begins, so a fight that fails during loading refunds
    /// nothing.
    /// </summary>
    public void Failed()
    {
        if (IsGone) return;
        foreach (var seat in Seats.Where(static seat => seat is { HasPaid: true, IsPresent: true })) Kind.Refund(PlayerAt(seat));
        Destroy();
    }

    /// <summary>In seconds, for the present state.</summary>
    private int Patience => Step switch
    {
        _ when State.IsBreakingUp => MultiPlayConst.ReserveDestroyRoomTime,
        Steps.Start => MultiPlayConst.LoginTimeOut,
        Steps.WaitReady when Kind.IsDuel => MultiPlayConst.CompetitonPvPReadyTimeOut,
        Steps.WaitReady => IsMatched ? StrangersReadyTime : MultiPlayConst.MultiPlayReadyTimeOut,
        Steps.AllReady => MultiPlayConst.EnterTimeOut,
        Steps.Enter => MultiPlayConst.LoadingTimeOut,
        Steps.EnterComplated => MultiPlayConst.EnterCutSceneTimeOut,
        Steps.Result => ResultTime,
        _ => int.MaxValue,
    };

    private void RemoveLaggards()
    {
        // Here no single member is to blame: nothing is awaited, as when the time of Result is
        // over, or the room is already breaking up, or the fight itself isn't ready. So the whole
        // room ends.
        if (Awaited is not { } awaited || State.IsBreakingUp || Fight is { IsReady: false })
        {
            Destroy();
            return;
        }
        byte failure = Step switch { Steps.Enter => Asked.FailEnterComplated, Steps.EnterComplated => Asked.FailBattle, _ => Asked.FailEnter };
        // Members who are cut off are passed over; LookAfter gives them their own TimeToReturn.
        foreach (var seat in Seats.FindAll(seat => seat.IsConnected && seat.Member.MultiplayState != awaited))
            if (!IsGone) SendAway(seat, failure);
    }

    private void GoOn()
    {
        if (IsGone || State.IsBreakingUp || NextStep is not { } next) return;
        var connected = Seats.FindAll(static seat => seat.IsConnected);
        // Only connected members are waited for: with two of three connected and both in the
        // awaited state, the room goes on. With nobody connected it stays where it is.
        if (connected.Count == 0 || connected.Exists(seat => seat.Member.MultiplayState != Awaited)) return;
        // The fight has to exist before the games are told to load it, and the next test needs it
        // to be ready before loading can count as done.
        if (next == Steps.Enter) FixParties();
        if (next == Steps.EnterComplated && Fight is not { IsReady: true }) return;
        if (next >= Steps.EnterComplated)
        {
            // Whoever is cut off and behind can't catch up with a battle that has begun.
            foreach (var seat in Seats.FindAll(seat => seat.IsPresent && seat.Member.MultiplayState != Awaited))
                Remove(seat, Asked.Exit, MultiplayConnectType.Disconnected);
        }
        // A refused ticket can send away the last member and destroy the room, hence the test that
        // follows.
        if (next == Steps.Battle) TakeTickets();
        if (IsGone) return;
        Enter(next);
        // Starts only after the step is Battle, since Ended ignores an outcome that comes in any
        // other step.
        if (next == Steps.Battle) Fight!.Start(Realm.Now);
    }

    /// <summary>
    /// Setting Since anew gives the step its full Patience.
    /// </summary>
    private void Enter(byte step)
    {
        (Info.RoomState, State.Since) = (step, Realm.Now);
        Broadcast(() => new MultiplayChangeRoomStateBroad { RoomState = step });
    }

    /// <summary>
    /// Runs once the members of AllReady agree, so the fight is prepared from the seats as they are
    /// then. The leader's game becomes the simulator.
    /// </summary>
    private void FixParties()
    {
        Realm.Relay.Open(Kind.Prepare(this, new(Id, Info.BattleIndex, Seats.ConvertAll(static seat => seat.Member))), this).Simulator = State.Leader;
        Broadcast(BattleIndexes);
    }

    /// <summary>
    /// Slots without a hero, whose id is 0, are left out. Rejoin and WayBack send the same list to
    /// a member who comes back.
    /// </summary>
    private MultiplayBattleIndexBroad BattleIndexes() => new()
    {
        BattleIndexList =
        [
            .. from seat in Seats
               from hero in seat.Member.PlayerProfile!.HeroProfiles!
               where hero.HeroId > 0
               select new MultiplayBattleIndex { UserId = seat.UserId, HeroSerial = hero.HeroId, BattleIndex = hero.BattleHeroIdx },
        ],
    };

    /// <summary>
    /// Payment is taken as the battle begins, so leaving earlier costs nothing. A member who can no
    /// longer pay is sent away alone, and the rest go on. HasPaid follows Charge, so that a refused
    /// payment is never refunded.
    /// </summary>
    private void TakeTickets()
    {
        foreach (var seat in Seats.FindAll(static seat => seat.IsPresent))
        {
            try
            {
                Kind.Charge(PlayerAt(seat), this);
                seat.HasPaid = true;
                OpenEntry.Note(PlayerAt(seat), Info.BattleType);
            }
            catch (RefusedException)
            {
                SendAway(seat, Asked.FailBattle);
            }
        }
    }

    /// <summary>
    /// A seat wins if its side agrees with the outcome: when TeamA wins, a seat of the other side
    /// compares false with true and loses. Taken and Healed are widened to long before they are
    /// summed, so many large values can't overflow.
    /// </summary>
    private MultiplayUserResult LineOf(Seat seat, FightOutcome outcome)
    {
        var heroes = outcome.Units.Where(unit => unit.UserId == seat.UserId).ToList();
        var line = new MultiplayUserResult
        {
            UserId = seat.UserId, IamATeam = seat.IsATeam, IsWinner = seat.IsATeam == (outcome.WinsTeam == FightOutcome.TeamA), IsEndedGame = !seat.HasLeft,
            AccAttack = outcome.DamageOf(seat.UserId), AccDamage = heroes.Sum(static hero => (long)hero.Taken), AccHeal = heroes.Sum(static hero => (long)hero.Healed),
            BattlePoint = seat.Member.PlayerProfile!.BattlePower,
        };
        // Takes the first seat on the other side; in a room without one, the opponent's fields
        // stay unset.
        if (Seats.Find(other => other.IsATeam != seat.IsATeam)?.Member.PlayerProfile!.UserProfile is { } opponent)
            (line.OppUserId, line.OppUserName, line.OppLv) = (opponent.Id, opponent.Nickname, (byte)opponent.Level);
        return line;
    }
}
