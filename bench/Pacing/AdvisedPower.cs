using Client.Tests.Battle;
using Qel.Bench.Battles;
using Qel.Shared;
using Qel.Tables;

namespace Qel.Bench.Pacing;

/// <summary>
/// Whether the power that a stage of the story advises tells the truth: a party with it wins, and with little more than half of it, it loses.
/// The party is that of a new player, raised by levels and stars alone.
/// </summary>
internal sealed class AdvisedPower(BattleRig rig)
{
    private const int Fights = 10, WantedWins = 9;
    private const float TooLow = .6f;

    private readonly List<(int Evolve, int Upgrade, int Level, int Power)> steps = [];

    /// <summary>With "find" it looks for the power that wins; else it tells how often the advised power and too little of it do.</summary>
    /// <param name="stages">Beginnings of their numbers; none for all.</param>
    public static int Measure(bool finds, string[] stages) => BattleBench.WithRig(rig =>
    {
        var advice = new AdvisedPower(rig);
        advice.Climb();
        bool isTrue = true;
        foreach (var stage in DungeonTable.table_.Values.Where(row => row.eDungeonType == DungeonType.Normal).OrderBy(static row => row.Index))
        {
            if (stages.Length > 0 && !Array.Exists(stages, start => $"{stage.Index}".StartsWith(start, StringComparison.Ordinal))) continue;
            if (finds) Console.WriteLine($"{stage.Index},{advice.Find(stage)}");
            else isTrue &= advice.Judge(stage);
        }
        return isTrue ? 0 : 1;
    });

    /// <summary>All states that the party passes through while it is raised, with its power in each.</summary>
    private void Climb()
    {
        for (int evolve = 1, upgrade = 0; upgrade <= HeroRules.MaxUpgrade;)
        {
            for (int level = 1; level <= HeroRules.LevelCap(evolve, upgrade); level++)
            {
                int power = PowerOf(evolve, upgrade, level);
                if (steps.Count == 0 || power > steps[^1].Power) steps.Add((evolve, upgrade, level, power));
            }
            if (evolve < HeroRules.MaxEvolve) evolve++;
            else upgrade++;
        }
        Console.WriteLine($"# {steps.Count} steps of growth, from {steps[0].Power} to {steps[^1].Power}");
    }

    private bool Judge(DungeonTable stage)
    {
        int enough = Wins(stage, At(stage.StandardBattlePower)), tooFew = Wins(stage, At((int)(stage.StandardBattlePower * TooLow)));
        Console.WriteLine($"{stage.Index}  advised {stage.StandardBattlePower,6}: {enough,2} of {Fights} won; with 60 %: {tooFew,2}");
        return enough >= WantedWins && tooFew <= Fights - 7;
    }

    private int Find(DungeonTable stage)
    {
        // It is near the present advice, if that is any good.
        int guess = At(stage.StandardBattlePower), reach = 4;
        bool winsNow = IsEnough(stage, guess);
        int low = guess, high = guess;
        for (; winsNow && low > 0 && IsEnough(stage, low); reach *= 2) (high, low) = (low, Math.Max(0, low - reach));
        for (; !winsNow && high < steps.Count - 1 && !IsEnough(stage, high); reach *= 2) (low, high) = (high, Math.Min(steps.Count - 1, high + reach));
        while (high - low > 1)
        {
            int middle = (low + high) / 2;
            if (IsEnough(stage, middle)) high = middle;
            else low = middle;
        }
        return steps[high].Power;
    }

    private int At(int power) => Math.Max(0, steps.FindLastIndex(step => step.Power <= power));

    private bool IsEnough(DungeonTable stage, int step)
    {
        int lost = 0;
        for (int seed = 1; seed <= Fights && lost <= Fights - WantedWins; seed++)
            if (!Win(stage, step, seed)) lost++;
        return lost <= Fights - WantedWins;
    }

    private int Wins(DungeonTable stage, int step) => Enumerable.Range(1, Fights).Count(seed => Win(stage, step, seed));

    private bool Win(DungeonTable stage, int step, int seed)
    {
        var (evolve, upgrade, level, _) = steps[step];
        var before = Logics.Hero.instance.HeroList;
        Enter(evolve, upgrade, level);
        rig.Enter(stage.Index, seed);
        foreach (var hero in before) Logics.Hero.instance.DeleteHero(hero.HeroId);
        rig.Until(() => rig.Game.IsBattleProcessAction);
        rig.CastAllSkills();
        return rig.Finish();
    }

    private List<Qel.Objects.Hero> Enter(int evolve, int upgrade, int level)
    {
        var slots = PartyRules.EmptySlots();
        List<Qel.Objects.Hero> party = [];
        foreach (int unit in BattleRig.StartingParty)
        {
            var row = UnitTable.GetData(unit);
            var record = HeroRules.NewHero(0, row, evolve, seal: false, default);
            (record.Level, record.Upgrade) = ((short)level, (short)upgrade);
            party.Add(rig.NewHero(record));
            PartyRules.Place(slots, party[^1].HeroId, row.eBattleType);
        }
        Logics.Party.instance.SetPartyList([new HeroParty { Type = PartyType.Common, Heroes = slots }]);
        return party;
    }

    private int PowerOf(int evolve, int upgrade, int level)
    {
        var party = Enter(evolve, upgrade, level);
        float power = party.Sum(static hero => hero.GetBattlePoint());
        foreach (var hero in party) Logics.Hero.instance.DeleteHero(hero.HeroId);
        return (int)power;
    }
}
