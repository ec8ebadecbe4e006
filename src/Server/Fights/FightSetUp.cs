namespace Server.Fights;

/// <param name="Members">
/// All who fight, also sample players and a stored opponent: each with <c>IamATeam</c> in his profile and the
/// battle indexes in his heroes' <c>BattleHeroIdx</c>, and in the order in which the clients hold them.
/// </param>
public sealed record FightSetUp(int PartyId, int Dungeon, IReadOnlyList<MultiplayMember> Members)
{
    /// <summary>What is left of a boss whom a whole guild wears down; 0 for any other fight.</summary>
    public long BossHp { get; init; }

    /// <summary>Who meets whom in the first of two rounds; empty for a fight of one round.</summary>
    public IReadOnlyList<(long A, long B)> Pairs { get; init; } = [];
}

/// <param name="WinsTeam">1 for team A, 2 for team B or the boss.</param>
/// <param name="Units">Every hero as the fight has left him, with what he has dealt, taken and healed.</param>
public sealed record FightOutcome(byte WinsTeam, bool TimeOut, bool GiveUp, int Seconds, IReadOnlyList<RefereeUnit> Units)
{
    public const byte TeamA = 1, TeamB = 2;

    /// <summary>What the boss has lost in this fight.</summary>
    public long BossDamage { get; init; }

    public List<MultiplayStatisticData> HeroRecords => [.. Units.Select(static hero => new MultiplayStatisticData
    {
        UserId = hero.UserId, HeroId = hero.HeroId, Attack = hero.Dealt, Damage = hero.Taken, Healing = hero.Healed,
    })];

    public long DamageOf(long userId) => Units.Where(hero => hero.UserId == userId).Sum(static hero => (long)hero.Dealt);
}
