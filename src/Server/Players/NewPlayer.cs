namespace Server;

/// <summary>What a player has on the first day.</summary>
internal static class NewPlayer
{
    private static readonly int[] party = [101, 201, 301, 401, 501];
    private const int PartySlots = 9;

    /// <summary>The client asks for a name as long as it begins with an underscore.</summary>
    private const string Nameless = "_";

    public static void Equip(Player player)
    {
        var (id, now) = (player.Id, player.Realm.Now);
        foreach (int unit in party)
            player.Heroes.Add(new Hero { HeroId = player.NextSerial(), Unit = unit, Level = 1, Evolve = 1, RegTime = now });
        player.Own<Account>().User = new User
        {
            Profile = new UserProfile { Id = id, Image = party[0], HeroId = player.Heroes[0].HeroId, Nickname = Nameless + id, Level = 1, LastLoginTime = now },
            GameMoney = 50_000,
            Dia = 300,
            GreenDia = 50,
            Energy = 60,
            DMatchTicket = 5, CPvPTicket = 5, OPvPTicket = 5, GrandArenaTicket = 5,
            MazeDungeonTicket = 3, DayOfWeekDungeonTicket = 3, RaidDungeonTicket = 3,
            // The client counts periods from these moments, so a new player's clocks start now.
            LastEnergyGen = now, LastDMatchTicketGen = now, LastCPvPTicketGen = now, LastOPvPTicketGen = now, LastGArenaTicketGen = now,
            LastLogonTime = now, LastDailyMissionReset = now,
        };
        var slots = player.Heroes.Select(h => h.HeroId).Concat(Enumerable.Repeat(0L, PartySlots - party.Length)).ToList();
        player.Parties.Add(new HeroParty { Type = PartyType.Common, Index = 0, Heroes = slots });
        player.ContentsParties.Add(new PartyContentsIndex { PType = PartyType.Adventure, PIndex = 0 });
        player.Items.Add(new Item { Id = ItemCode.Megaphone, Count = 3, RegTime = now });
    }
}
