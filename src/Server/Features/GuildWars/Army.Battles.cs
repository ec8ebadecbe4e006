using Qel.Shared;

namespace Server.Features;

// Attacks, and what they score.
internal sealed partial record Army
{
    public const int MostInsignia = 2;

    /// <summary>The sovereign can't be reached while anybody else in his castle holds an insignia.</summary>
    public bool IsGuarded(WarEntrant entrant) => entrant.Post()?.eMilitaryType == MilitaryType.King
        && Entrants.Exists(guard => guard != entrant && guard.Castle == entrant.Castle && guard.Insignia > 0);

    /// <summary>Books an attack on the opponent, whose ticket has been taken.</summary>
    /// <param name="earned">0 for a defeat.</param>
    /// <returns>The insignia that the attacker has taken.</returns>
    public int Book(WarEntrant attacker, WarEntrant defender, int earned, DateTime time)
    {
        var (other, phase, kind) = (Opponent!, WarPhase.At(time), defender.Post()!.eInsigniaType);
        var (one, two) = (Realm.Players[attacker.Id].Profile, Realm.Players[defender.Id].Profile);
        int taken = Math.Min(earned, defender.Insignia), rank = attacker.Post()!.MilitaryType;
        bool won = earned > 0;
        defender.Insignia -= (byte)taken;
        Count(attacker, won, won ? WarRules.AttackScore(kind, taken) : 0, time);
        other.Count(defender, !won, won ? 0 : WarRules.DefenceScore(rank), time);
        Collect(kind, (short)taken);
        State.Attacks.Add(new()
        {
            BattleId = Realm.NextId("war battle"), Season = phase.Season, SeasonRound = phase.RoundOfSeason, EndTime = time, GuildId1 = Guild.Id, GuildId2 = other.Guild.Id,
            WinTeam = (sbyte)(won ? WarRules.AttackerWins : WarRules.DefenderWins), User1 = Face(one), User2 = Face(two), CastleType = (sbyte)defender.Castle,
            InsigniaType = (sbyte)kind, Insignia = (short)taken, AttackInsigniaType = (sbyte)rank,
        });
        Guild.Count(GMContents.GuildWar);
        Say(won ? GuildWarSituationType.AllieBattleWin : GuildWarSituationType.AllieBattleLose, defender.Castle, one.Nickname, two.Nickname);
        if (taken == 0 || other.Entrants.Exists(held => held.Castle == defender.Castle && held.Insignia > 0)) return taken;
        State.Record.Score += WarRules.DestroyScore(defender.Castle);
        Say(GuildWarSituationType.EnemyCastleDestroy, defender.Castle);
        other.Say(GuildWarSituationType.AllieCastleDestroy, defender.Castle);
        return taken;

        static UserProfile Face(UserProfile player) => new() { Id = player.Id, Nickname = player.Nickname, Level = player.Level, Image = player.Image };
    }

    /// <summary>One attack of a sample member, decided by the parties' power and by luck.</summary>
    /// <returns>How many attacks the sample members had left before it.</returns>
    public int LetSampleAttack(DateTime time)
    {
        var attackers = Entrants.FindAll(entrant => entrant.AttacksLeft > 0 && Realm.Players[entrant.Id].IsSample);
        if (attackers.Count == 0 || Opponent is not { } other) return 0;
        int left = attackers.Sum(static entrant => entrant.AttacksLeft);
        var targets = other.Entrants.FindAll(entrant => !other.IsGuarded(entrant) && !WarRooms.IsAttacked(Realm, entrant.Id));
        if (targets.Count == 0) return left;
        var (attacker, defender) = (Realm.Chance.Pick(attackers), Realm.Chance.Pick(targets, static target => target.Insignia + 0.01));
        attacker.AttacksLeft--;
        bool won = Realm.Chance.Happens((attacker.Power + 1.0) / (attacker.Power + defender.Power + 2.0));
        Book(attacker, defender, won ? Realm.Chance.Between(1, MostInsignia) : 0, time);
        return left;
    }

    /// <summary>The members who have fought in this week.</summary>
    public List<GuildWarUserRecord> Contributions() => [.. State.Merits.Select(merit =>
    {
        var (member, line) = (Realm.Players[merit.Key], merit.Value);
        return new GuildWarUserRecord
        {
            UserId = member.Id, Name = member.Profile.Nickname, Level = member.Profile.Level, Image = member.Profile.Image, BattlePoint = member.Power,
            MemberClass = (byte)Guild.ClassOf(member), IsOnline = member.IsOnline, LastLogoutTime = member.LastSeen,
            Score = line.Score, Wins = line.Wins, Losses = line.Losses, LastGameTime = line.LastGameTime,
        };
    })];

    private GuildWarUserRecord MeritOf(long member) => State.Merits.TryGetValue(member, out var merit) ? merit : State.Merits[member] = new();

    private void Count(WarEntrant entrant, bool won, int score, DateTime time)
    {
        var (round, merit) = (State.Record, MeritOf(entrant.Id));
        (entrant.Score, merit.Score, merit.LastGameTime) = (entrant.Score + score, merit.Score + score, time);
        (round.Score, round.Contribution) = (round.Score + score, round.Contribution + score);
        if (won) (round.WinCount, merit.Wins) = ((short)(round.WinCount + 1), (short)(merit.Wins + 1));
        else (round.LoseCount, merit.Losses) = ((short)(round.LoseCount + 1), (short)(merit.Losses + 1));
    }

    private void Collect(InsigniaType kind, short taken)
    {
        var round = State.Record;
        switch (kind)
        {
            case InsigniaType.KingInsignia: round.KingInsignia += taken; break;
            case InsigniaType.KnightInsignia: round.KnightInsignia += taken; break;
            case InsigniaType.LeaderInsignia: round.LeaderInsignia += taken; break;
            default: round.SoldierInsignia += taken; break;
        }
    }
}
