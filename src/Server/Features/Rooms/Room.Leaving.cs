using Asked = Qel.Shared.MultiplayStateType;
using Steps = Qel.Shared.MultiplayRoomStateType;

namespace Server.Features;

// Members who go, are cut off or come back, and the room's own end.
internal sealed partial record Room
{
    private static readonly TimeSpan timeToJoin = TimeSpan.FromSeconds(1);

    private bool IsGone => !Realm.Store.Has<RoomState>(Id);

    public void Leave(Seat seat)
    {
        if (Step == Steps.Battle && Kind.IsDuel) GiveUp(seat);
        Remove(seat, Asked.Exit, MultiplayConnectType.Disconnect);
        GoOn();
    }

    /// <summary>The player won't come to the seat that has been found for him. False if he has already been there.</summary>
    public bool GiveUpEmptySeat(Player player)
    {
        if (SeatOf(player.Id) is not { Member.ConnectState: MultiplayConnectType.Matched } seat) return false;
        Leave(seat);
        return true;
    }

    /// <summary>The player's link is gone. The seat is kept for him for a while.</summary>
    public void Drop(Seat seat)
    {
        if (!seat.IsConnected) return;
        seat.Set(seat.Member.MultiplayState, MultiplayConnectType.Breakout);
        seat.DroppedAt = Realm.Now;
        Announce(seat);
        HandOver(seat);
        GoOn();
    }

    public MultiplayInfo Rejoin(Seat seat)
    {
        Require(seat.Member.ConnectState is MultiplayConnectType.Breakout or MultiplayConnectType.Connect, ResultCode.MultiPlayResultReqNotExistRoom);
        if (seat.IsLoading) return WayBack(seat);
        seat.Set(seat.Member.MultiplayState, MultiplayConnectType.Connect);
        Announce(seat);
        // What he has missed.
        var others = Members.Where(other => other != seat).ToList();
        if (Step < Steps.Enter) others.ForEach(other => Tell(seat, new MultiplayLoginBroad { LoginMultiplayMember = other.Member }));
        if (others.Count > 0) TellStates(seat, others);
        if (Step == Steps.Enter) Tell(seat, BattleIndexes());
        // The player's heroes may still be on their way into the battle.
        if (seat.IsCatchingUp && Step == Steps.Battle) seat.DroppedAt = Realm.Now;
        else
        {
            seat.IsCatchingUp = false;
            ShowFight(seat);
        }
        HandOver(seat);
        return Described();
    }

    private void ShowFight(Seat seat)
    {
        if (Step < Steps.Battle || Fight is not { } fight) return;
        Tell(seat, fight.Missed(seat.UserId));
        Tell(seat, fight.Snapshot(seat.UserId));
    }

    /// <summary>A player has logged in whose seat in a fight is still kept for him.</summary>
    public void OfferReturn(Player player)
    {
        if (SeatOf(player.Id) is { } seat && MayReturn(seat))
            player.Push(new MultiplayInvitationNoti { MultiplayInvitation = Invitation(Inviters.Return) });
    }

    /// <summary>The player would rather not go back, which is as good as giving up.</summary>
    public void DeclineReturn(Seat seat)
    {
        if (MayReturn(seat)) Leave(seat);
    }

    /// <summary>The link of a game that has died may not have been missed yet.</summary>
    private bool MayReturn(Seat seat) => Step == Steps.Battle && !Kind.IsDuel && seat.IsPresent;

    /// <summary>Until he has loaded the battle, others drive his heroes.</summary>
    private MultiplayInfo Return(Seat seat)
    {
        Drop(seat);
        seat.Set(Asked.Enter, MultiplayConnectType.Breakout);
        (seat.IsCatchingUp, seat.DroppedAt) = (true, Realm.Now);
        return WayBack(seat);
    }

    /// <summary>The room as it is for a game that still loads: no further than that game.</summary>
    private MultiplayInfo WayBack(Seat seat)
    {
        Tell(seat, BattleIndexes());
        var room = Described();
        room.RoomInfo = new()
        {
            MaxCount = Info.MaxCount, BattleType = Info.BattleType, BattleIndex = Info.BattleIndex, Difficulty = Info.Difficulty,
            BattleTypeMatching = Info.BattleTypeMatching, RoomState = seat.Member.MultiplayState == Asked.Enter ? Steps.Enter : Steps.EnterComplated,
        };
        return room;
    }

    private void CatchUp(Seat seat, byte state)
    {
        byte held = seat.Member.MultiplayState;
        if (state == held) return;
        bool fights = held == Asked.EnterComplated;
        if (!seat.IsLoading || state != (fights ? Asked.Battle : Asked.EnterComplated)) throw RefuseStep(state, held);
        seat.Set(state, fights ? MultiplayConnectType.Connect : seat.Member.ConnectState);
        // Others may have gone or come back while he loaded.
        TellStates(seat, fights ? Members : [seat]);
        TellStep(seat, fights ? Steps.Battle : Steps.EnterComplated);
        seat.DroppedAt = Realm.Now;
        if (!fights) return;
        Announce(seat);
        HandOver(seat);
    }

    /// <summary>What a fight is like can be told only to a game whose heroes have all entered it.</summary>
    private void EndCatchingUp()
    {
        foreach (var seat in Seats.Where(seat => seat is { IsCatchingUp: true, IsConnected: true } && Realm.Now - seat.DroppedAt >= timeToJoin))
        {
            seat.IsCatchingUp = false;
            ShowFight(seat);
            // Otherwise he has heard it with the others.
            if (Step == Steps.Result && State.Since <= seat.DroppedAt) TellStep(seat, Steps.Result);
        }
    }

    /// <summary>In a battle only the room's end takes a member off the field.</summary>
    private void SendAway(Seat seat, byte failure)
    {
        bool loads = Step >= Steps.Enter;
        Remove(seat, failure, MultiplayConnectType.Disconnected);
        if (loads) TellStep(seat, Steps.Destroy);
    }

    private void Remove(Seat seat, byte state, byte connection)
    {
        bool isLast = !Seats.Exists(other => other != seat && other.IsPresent), hears = seat.IsConnected;
        seat.Set(state, connection);
        PlayerAt(seat).Own<RoomPlace>().Room = 0;
        Realm.Store.Remove<OpenEntry>(seat.UserId);
        Realm.Relay.Exclude(Id, seat.UserId);
        if (hears) TellStates(seat, [seat]);
        Announce(seat);
        if (isLast)
        {
            if (hears && Step == Steps.Result) TellStep(seat, Steps.Destroy);
            if (Step == Steps.Battle) GiveUp(seat);
            Destroy();
        }
        else if (Step >= Steps.Enter) HandOver(seat);
        else Vacate(seat);
    }

    /// <summary>Before the loading. Games leave a matched room, or one without its leader, by themselves; those of a duel wait to be told.</summary>
    private void Vacate(Seat seat)
    {
        Seats.Remove(seat);
        if (Kind.IsDuel || Step == Steps.Start)
        {
            Destroy();
            return;
        }
        if (IsMatched || seat.UserId == State.Leader || State.IsBreakingUp)
        {
            (State.IsBreakingUp, State.Since) = (true, Realm.Now);
            return;
        }
        foreach (var other in Seats) other.Set(Asked.ReadyOff, other.Member.ConnectState);
        Announce(Seats);
        if (Step != Steps.WaitReady) Enter(Steps.WaitReady);
    }

    private void HandOver(Seat changed)
    {
        Fight?.SetAbsent(changed.UserId, !changed.IsConnected);
        NameLeader();
    }

    /// <summary>A leader who stays is named too: only that makes his game take up the heroes of an absent member.</summary>
    private void NameLeader()
    {
        List<Seat> heirs = [.. Seats.OrderByDescending(seat => seat.UserId == State.Leader)];
        if ((heirs.Find(IsInFront) ?? heirs.Find(static seat => seat.IsConnected)) is { } next) State.Leader = next.UserId;
        if (Step == Steps.Result) return;
        Fight?.Simulator = State.Leader;
        Broadcast(() => new MultiplayChangeLeaderBroad { LeaderID = State.Leader, SimulatorID = State.Leader });
    }

    /// <summary>A game whose window is minimised stands still.</summary>
    private bool IsInFront(Seat seat) => seat.IsConnected && Fight?.IsInBackground(seat.UserId) != true;

    private void GiveUp(Seat seat)
    {
        if (Fight is not { } fight) return;
        fight.Surrender(seat.UserId, Realm.Now);
        if (fight.Outcome is { } outcome) Ended(outcome);
    }

    private void Destroy()
    {
        foreach (var seat in Seats.Where(static seat => seat.IsPresent))
        {
            PlayerAt(seat).Own<RoomPlace>().Room = 0;
            Realm.Store.Remove<OpenEntry>(seat.UserId);
            if (!seat.Hears) continue;
            // Before the loading, the screens of a duel heed only the own member's state.
            if (Kind.IsDuel && Step < Steps.Enter)
            {
                seat.Set(Asked.FailEnter, MultiplayConnectType.Disconnected);
                TellStates(seat, [seat]);
            }
            else TellStep(seat, Steps.Destroy);
        }
        Kind.Closed(this);
        Realm.Relay.Close(Id);
        Realm.Store.Remove<RoomState>(Id);
    }
}
