using Server.Features;

namespace Server;

/// <summary>Marks a player whom the server has made up.</summary>
[Saved("sample")]
internal sealed class Sample
{
    /// <summary>From 1 for the weakest upwards.</summary>
    public int Number { get; set; }
}

/// <summary>
/// Makes the players with whom one person on one machine can be friends, found a guild, fight and trade. They are saved like anybody
/// else, and the same on every machine.
/// </summary>
internal sealed class SamplePlayers(Realm realm)
{
    private const int Seed = 120, HighestLevel = 80, OfEachClass = 3;

    /// <summary>The weakest come with a party that isn't full.</summary>
    private const int SmallestParty = 2;

    private static readonly string[] heads = ["Amber", "Ash", "Briar", "Cloud", "Dusk", "Ember", "Fern", "Frost", "Honey", "Moss", "Rain", "Star", "Thorn"];
    private static readonly string[] tails = ["bell", "brook", "fang", "finch", "fox", "heart", "leaf", "moth", "quill", "song", "wick", "wing"];
    private static readonly string[] greetings = ["", "Well met!", "Gifts every day.", "Looking for a guild.", "See you in the arena.", "One more stage…"];
    private static readonly BattleType[] classes = [BattleType.Defence, BattleType.Physical, BattleType.Magic, BattleType.Support, BattleType.Shooter];

    private readonly Chance chance = new(Seed);

    /// <summary>Does nothing where they exist already, or while there are no tables to make them from.</summary>
    public void Make(int count)
    {
        if (realm.Players.Samples.Count > 0 || UnitTable.table_.Count == 0) return;
        var taken = realm.Players.All.Select(static player => player.Profile.Nickname).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var names = chance.Shuffled(heads.SelectMany(static _ => tails, static (head, tail) => head + tail)).Where(name => !taken.Contains(name));
        foreach (var (place, name) in names.Take(count).Index())
        {
            var player = realm.Players.Add();
            player.Own<Sample>().Number = place + 1;
            Raise(player, name, place / Math.Max(1.0, count - 1), Math.Min(classes.Length, SmallestParty + place));
        }
    }

    /// <param name="strength">From 0 to 1.</param>
    private void Raise(Player player, string name, double strength, int partySize)
    {
        var profile = player.Profile;
        (profile.Nickname, profile.Greetings, profile.Level) = (name, chance.Pick(greetings), 1 + (int)(strength * (HighestLevel - 1)));
        profile.LastLoginTime = profile.LastLogoutTime = realm.Now.AddMinutes(-chance.Between(5, 3000));
        player.User.Exp = UserLevelTable.table_.FindData((short)(profile.Level - 1))?.AccumExp ?? 0;

        player.Heroes.Clear();
        player.Catalog.Heroes.Clear();
        var byClass = classes.Select(type => Units(type, strength).ConvertAll(unit => Train(player, unit, strength))).ToList();
        var party = byClass.Select(static heroes => heroes[0]).Take(partySize).ToList();
        var slots = PartyRules.EmptySlots();
        foreach (var hero in party)
        {
            Dress(player, hero, strength);
            PartyRules.Place(slots, hero.HeroId, UnitTable.GetData(hero.Unit).eBattleType);
        }
        foreach (var preset in player.Parties) preset.Heroes = [.. slots];

        var leader = chance.Pick(party);
        (profile.HeroId, profile.Image) = (leader.HeroId, UnitTable.GetData(leader.Unit).Skin);
        profile.BattlePoint = player.PowerOf(player.PartyFor(PartyType.Common));
    }

    /// <summary>The stronger the player, the rarer the heroes that come first.</summary>
    private List<UnitTable> Units(BattleType type, double strength) =>
    [
        .. UnitTable.table_.Values.Where(unit => unit is { eType: UnitType.Hero, eSubType: not SubType.Awake } && unit.eBattleType == type)
            .OrderBy(unit => Math.Abs(unit.Tier - (2 + 3 * strength)) + chance.Fraction()).Take(OfEachClass),
    ];

    private static Hero Train(Player player, UnitTable unit, double strength)
    {
        double steps = Math.Min(strength, 0.999) * HeroRules.MaxEvolve, withinStep = steps % 1;
        player.Grant([Prize.Unit(unit.Index, evolve: 1 + (int)steps)], Reason.None);
        var hero = player.Heroes[^1];
        hero.Level = 1 + (int)Math.Round(withinStep * (HeroRules.LevelCap(hero.Evolve, 0) - 1));
        hero.Exp = HeroRules.LevelRow(hero.Evolve, hero.Level - 1)?.AccumExp ?? 0;
        hero.Rank = (int)(strength * HeroRules.RankCap(hero.Evolve));
        HeroRules.AddUnlockedSkills(hero.Skills!, unit, hero.Evolve, hero.Rank);
        foreach (var skill in new[] { hero.Skills!.Active, hero.Skills.Active2 }.OfType<Skill>())
            skill.Level = Math.Max(1, (int)(strength * HeroRules.SkillCap(hero.Evolve, 0)));
        return hero;
    }

    private void Dress(Player player, Hero hero, double strength)
    {
        const int Ordinary = ItemSubType.Private - ItemSubType.Weapon;
        for (int slot = 0; slot < Math.Min(Ordinary, (int)(strength * 4 * Ordinary)); slot++)
        {
            var fitting = BoxRules.Equipment(ItemSubType.Weapon + slot, UnitTable.GetData(hero.Unit).eBattleType, hero.Evolve, hero.Evolve).ToList();
            if (fitting.Count == 0) continue;
            hero.Gears![slot] = player.Grant(chance.Pick(fitting).Index, 1, Reason.None).EquipItems![0];
            player.Equipment.RemoveAt(player.Equipment.Count - 1);
        }
    }
}
