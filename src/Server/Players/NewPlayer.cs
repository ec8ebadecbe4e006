using Server.Features;

namespace Server;

/// <summary>What a player has on the first day.</summary>
internal static class NewPlayer
{
    private static readonly int[] party = [101, 201, 301, 401, 501];

    /// <summary>The client asks for a name as long as it begins with an underscore.</summary>
    private const string Nameless = "_";

    public static bool IsNameless(Player player) => player.Profile.Nickname.StartsWith(Nameless, StringComparison.Ordinal);

    public static void Equip(Player player)
    {
        var (id, now) = (player.Id, player.Realm.Now);
        foreach (int unit in party) player.AddHero(UnitTable.GetData(unit), evolve: 1);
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
        // No party may be empty; the others are the player's own affair.
        player.AddPreset(player.Heroes);
        for (int i = 1; i < PartyRules.FreePresets; i++) player.AddPreset(player.Heroes.Take(1));
        player.Items.Add(new Item { Id = ItemCode.Megaphone, Count = 3, RegTime = now });
    }
}
