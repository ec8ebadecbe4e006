/*
 * Maps each currency or ticket code to the balance that holds it, the reward fields that report it
 * and the refusal for a lack of it. Of finds the entry; Grants and Payments treat a code without
 * one as an item stack. Held and Add go through Refills first, so that a balance is never read or
 * changed before what has grown back is in it. The table is shared by all players and holds no
 * amounts; those lie in the player's User.
 */
namespace Server.Features;

/// <summary>A currency or ticket: where it is kept, the fields of a grant that name it, and how a lack of it is refused.</summary>
/// <param name="Ticket">Its <see cref="EntryTicketType"/> if the client learns of it only by pushes.</param>
internal sealed record Currency(int Code, int Lack, Action<Rewards, int>? Gained = null, Action<RemainingRewards, int>? Left = null, int Ticket = 0)
{
    /// <summary>
    /// Place picks this one by its code instead of asking ResourceCodes for a kind.
    /// </summary>
    private static readonly Balance equipMileage = new(static u => u.EquipMileage, static (u, n) => u.EquipMileage = (int)n, 0);

    /// <summary>
    /// Gained writes what was credited, Left what didn't fit and went to the mail. Both add to the
    /// field, so several prizes in one grant sum up. A code listed twice would make ToDictionary
    /// throw when the type is first used.
    /// </summary>
    private static readonly Dictionary<int, Currency> all = new Currency[]
    {
        new(ItemCode.Gold, ResultCode.InsufficientGameMoney, (r, n) => r.GameMoney += n, (r, n) => r.GameMoney += n),
        new(ItemCode.Dia, ResultCode.InsufficientDia, (r, n) => r.Dia += n, (r, n) => r.Dia += n),
        new(ItemCode.GreenDia, ResultCode.InsufficientGreenDia, (r, n) => r.GreenDia += n, (r, n) => r.GreenDia += n),
        new(ItemCode.BlueDia, ResultCode.InsufficientBlueDia, (r, n) => r.BlueDia += n, (r, n) => r.BlueDia += n),
        new(ItemCode.FreeBlueDia, ResultCode.InsufficientBlueDia, (r, n) => r.FreeBlueDia += n, (r, n) => r.FreeBlueDia += n),
        new(ItemCode.KnightMedal, ResultCode.InsufficientKnightMedal, (r, n) => r.KnightMedal += n, (r, n) => r.KnightMedal += n),
        new(ItemCode.HeroCoin, ResultCode.InsufficientHeroCoin, (r, n) => r.HeroCoin += n, (r, n) => r.HeroCoin += n),
        new(ItemCode.FriendCoin, ResultCode.InsufficientFriendCoin, (r, n) => r.FriendCoin += n, (r, n) => r.FriendCoin += n),
        new(ItemCode.DeathMatchCoin, ResultCode.InsufficientDMatchCoin, (r, n) => r.DeathMatchCoin += n, (r, n) => r.DeathMatchCoin += n),
        new(ItemCode.GuildCoin, ResultCode.InsufficientGuildCoin, (r, n) => r.GuildCoin += n, (r, n) => r.GuildCoin += n),
        new(ItemCode.GrandArenaCoin, ResultCode.InsufficientGrandArenaCoin, (r, n) => r.GrandArenaCoin += n, (r, n) => r.GrandArenaCoin += n),
        new(ItemCode.GuildWarCoin, ResultCode.InsufficientGuildWarCoin, (r, n) => r.GuildWarCoin += n, (r, n) => r.GuildWarCoin += n),
        new(ItemCode.HeroMileage, ResultCode.InsufficientHeroMileage, (r, n) => r.HeroMileage += n, (r, n) => r.HeroMileage += n),
        new(ItemCode.EquipMileage, ResultCode.InsufficientEquipMileage, (r, n) => r.EquipMileage += n, (r, n) => r.EquipMileage += n),
        new(ItemCode.Energy, ResultCode.InsufficientEnergy, (r, n) => r.Engergy += n, (r, n) => r.Engergy += n, EntryTicketType.Energy),
        new(ItemCode.RaidTicket, NoTicket, (r, n) => r.RaidTicket += n, (r, n) => r.RaidTicket += n, EntryTicketType.Raid),
        new(ItemCode.OccupyTicket, NoTicket, (r, n) => r.OccupyTicket += n, (r, n) => r.OccupyTicket += n, EntryTicketType.OccupyPvP),
        new(ItemCode.DeathMatchTicket, NoTicket, (r, n) => r.DeathMatchTicket += n, (r, n) => r.DeathMatchTicket += n, EntryTicketType.DeathMatch),
        new(ItemCode.CompetitionTicket, NoTicket, (r, n) => r.CompetitionTicket += n, (r, n) => r.CompetitionTicket += n, EntryTicketType.CompetitionPvP),
        new(ItemCode.GrandArenaTicket, NoTicket, (r, n) => r.GrandArenaTicket += n, (r, n) => r.GrandArenaTicket += n, EntryTicketType.GrandArena),
        // This ticket has no field and travels as an item, which the client adds to the balance.
        new(ItemCode.DayOfWeekTicket, NoTicket),
    }.ToDictionary(static currency => currency.Code);

    /// <summary>
    /// Shared by the tickets, so the refusal doesn't tell which one is lacking.
    /// </summary>
    private const int NoTicket = ResultCode.InsufficientEntryTicket;

    /// <summary>
    /// Looked up at each use. A new entry in the table also needs a balance for its kind, or the
    /// first use of it fails on null.
    /// </summary>
    private Balance Place => Code == ItemCode.EquipMileage ? equipMileage : Balance.Of(ResourceCodes.KindOf(Code))!;

    /// <summary>
    /// The limit that Grants fills up to before it mails the rest. Entries with a Ticket, energy
    /// among them, go by the balance's Max, the others by its Cap.
    /// </summary>
    public int Most => Balance.Bound(Ticket == 0 ? Place.Cap : Place.Max);

    /// <summary>
    /// Null means that the code is no currency, not that it is wrong; callers then look among the
    /// items.
    /// </summary>
    public static Currency? Of(int code) => all.GetValueOrDefault(code);

    /// <summary>With what has grown back by now.</summary>
    public long Held(Player player)
    {
        // Does nothing for a code that doesn't grow back.
        Refills.CatchUp(player, Code);
        return Place.Get(player.User);
    }

    /// <summary>
    /// A payment passes a negative amount. With 5 stored and 2 grown back, adding -3 sets 4. The
    /// limits aren't checked here: Grants trims to the room and Payments checks the holding
    /// beforehand.
    /// </summary>
    public void Add(Player player, long amount) => Place.Set(player.User, Held(player) + amount);
}
