using Server.Fights;

namespace Server.Features;

/// <summary>What is special about the rooms of one <see cref="PartyBattleType"/>. Every class that derives this is found by itself and holds no state.</summary>
internal abstract class RoomKind
{
    private static readonly Dictionary<sbyte, RoomKind> kinds = typeof(RoomKind).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(RoomKind)) && !type.IsAbstract)
        .Select(static type => (RoomKind)Activator.CreateInstance(type)!).ToDictionary(static kind => kind.BattleType);

    /// <summary>A PartyBattleType.</summary>
    public abstract sbyte BattleType { get; }

    /// <summary>The type of the stages that these rooms play.</summary>
    public abstract DungeonType Type { get; }

    /// <summary>Two sides fight each other: the seats belong to team A and B in turn, nobody is invited, and whoever leaves the fight gives it up.</summary>
    public virtual bool IsDuel => false;

    public virtual bool CanBeMatched => true;

    public virtual bool CanBeCreated => !IsDuel;

    public static RoomKind Of(sbyte battleType) => kinds.GetValueOrDefault(battleType) ?? throw Refuse(ResultCode.InvalidParameter);

    /// <summary>Refuses a party that can't fight, and whatever the kind has against it.</summary>
    public void Check(Player player, DungeonTable stage, HeroParty party)
    {
        Require(player.Members(party) is [_, ..] heroes && heroes.TrueForAll(Presets.CanFight));
        Admit(player, stage, party);
    }

    /// <summary>The most members; matching always gathers as many.</summary>
    public abstract int Size(DungeonTable stage);

    /// <summary>Refuses whoever may not enter now: opening, ticket, difficulty. Asked at matching, creation, log-in and each change of party.</summary>
    public abstract void Admit(Player player, DungeonTable stage, HeroParty party);

    /// <summary>Whether two players may share a room, by matching or by invitation.</summary>
    public virtual bool MayMeet(Player one, Player other) => true;

    /// <summary>The sample players who fill up the room of one who has waited in vain, the first choice first.</summary>
    public virtual IEnumerable<Player> StandIns(Player waiting, HeroParty party)
    {
        int power = waiting.PowerOf(party);
        return waiting.Realm.Players.Samples.Where(sample => MayMeet(waiting, sample)).OrderBy(sample => Math.Abs(sample.Power - power));
    }

    /// <summary>Adds what this mode shows of a member, such as his score.</summary>
    public virtual void Describe(Player player, MultiplayMember member) { }

    /// <summary>When the parties are fixed: the place to add a shared boss's HP.</summary>
    public virtual FightSetUp Prepare(Room room, FightSetUp setUp) => setUp;

    /// <summary>Takes the ticket of a real member as the fight begins. Refuse before changing anything; he is sent away then.</summary>
    public abstract void Charge(Player player, Room room);

    /// <summary>What is taken from the bag, if the ticket is a thing.</summary>
    public virtual (int Item, int Reason)? Ticket => null;

    /// <summary>Gives back what the fight has cost, since it is void. Its room may be gone.</summary>
    public virtual void Refund(Player player)
    {
        if (Ticket is var (item, reason)) player.Grant([new Prize(item, 1)], reason);
    }

    /// <summary>Once a second while the fight runs.</summary>
    public virtual void Watch(Room room, Fight fight) { }

    /// <summary>
    /// Saves rewards, scores, clears and logs, once. Every seat has its <see cref="Seat.Line"/> already, and <paramref name="result"/> all that
    /// the outcome tells; set <see cref="Seat.Rewards"/> and add the rest. A fight that everybody has left is settled too, as given up.
    /// </summary>
    public abstract void Settle(Room room, FightOutcome outcome, MultiplayResult result);

    /// <summary>The room is gone, whether or not it has come to a fight.</summary>
    public virtual void Closed(Room room) { }
}
