using Server.Fights;

namespace Server.Features;

// The outcome is saved when the referee has it, and told when the leader reports.
internal sealed partial record MatchParty : IFightHost
{
    public void Ended(FightOutcome outcome)
    {
        if (IsGone || State.Step != MatchStep.Gathered) return;
        Contest.Settle(Realm, DungeonTable.GetData(State.Stage), State.Seats, outcome);
        Present.ForEach(seat => Realm.Store.Remove<OpenEntry>(seat.UserId));
        State.Mvp = State.Seats.OrderByDescending(static seat => seat.Line.IsWinner).ThenByDescending(seat => outcome.DamageOf(seat.UserId)).First().UserId;
        Enter(MatchStep.Decided);
    }

    public void Failed()
    {
        if (IsGone) return;
        foreach (var seat in Present.Where(static seat => seat.HasPaid)) Contest.Refund(PlayerAt(seat));
        Present.ForEach(seat => Realm.Store.Remove<OpenEntry>(seat.UserId));
        Present.ForEach(TellFailure);
        Destroy();
    }

    /// <summary>To each member once; one whose link to the lobby is down hears it when he is back.</summary>
    public void TellOutcome()
    {
        if (State.Step < MatchStep.Decided) return;
        if (State.Step == MatchStep.Decided) Enter(MatchStep.OutcomeSent);
        foreach (var seat in Present.Where(seat => PlayerAt(seat).IsOnline && !State.Informed.Contains(seat.UserId)))
        {
            var line = seat.Line;
            State.Informed.Add(seat.UserId);
            PlayerAt(seat).Push(new MultiplayGameEndNoti
            {
                PartyId = Id, UserId = seat.UserId, Result = true, IsWinner = line.IsWinner, MVPUserId = State.Mvp, Rewards = seat.Rewards,
                DeathMatchScore = line.Score, DeathMatchScoreDelta = line.ScoreDelta, DeathMatchRank = line.Ranking, DeathMatchRankDelta = line.RankingDelta,
                WinngStreak = (byte)Math.Min(line.WinningStreak, byte.MaxValue),
            });
        }
    }

    /// <summary>Who goes between the outcome and its telling has his coins all the same.</summary>
    private void MakeUpForOutcome(Seat seat)
    {
        if (seat.Rewards is null || State.Informed.Contains(seat.UserId)) return;
        var player = PlayerAt(seat);
        player.Push(new RefreshResourceNoti { Resources = [new() { Id = ItemCode.DeathMatchCoin, Count = player.Count(ItemCode.DeathMatchCoin) }] });
    }

    /// <summary>The last player has gone. A fight that was paid for is lost for all of them.</summary>
    private void Abandon(long last)
    {
        if (State.Step == MatchStep.Gathered && State.Seats.Exists(static seat => seat.HasPaid) && Fight is { } fight)
        {
            fight.Surrender(last, Realm.Now);
            if (fight.Outcome is { } outcome) Ended(outcome);
        }
        Destroy();
    }
}
