using Client.Tests.Battle;
using Qel.Bench.Battles;
using Qel.Shared;
using Qel.Tables;

namespace Qel.Bench.Pacing;

/// <summary>
/// Whether the power that a stage of the story advises tells the truth: a party with it wins, and with little more than half of it, it loses.
/// The party is that of a new player, who sets out with some of them and raises all five alike. Where that isn't enough, legends take their places.
/// </summary>
internal sealed class AdvisedPower(BattleRig rig)
{
    private const int Fights = 10, WantedWins = 9;
    private const float TooLow = .6f;

    /// <summary>Ten fights tell no finer difference.</summary>
    private const float Stride = 1.02f;

    /// <summary>Who fights, and how far all of them have come. Skills and ranks go along with the levels.</summary>
    private sealed record State(int[] Units, int Evolve, int Upgrade, int Level, int Power);

    private readonly List<State> steps = [];

    /// <summary>The highest level of a monster before its next star.</summary>
    private static readonly int[] starLevels = [20, 25, 30, 35, 40];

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

    private void Climb()
    {
        const int Legend = 7;
        for (int heroes = 1; heroes < BattleRig.StartingParty.Length; heroes++) Add(BattleRig.StartingParty[..heroes], 1, 0, 1);
        Raise(BattleRig.StartingParty);
        Raise([.. BattleRig.StartingParty.Select(static unit => unit + Legend)]);
        Console.WriteLine($"# {steps.Count} steps of growth, from {steps[0].Power} to {steps[^1].Power}");

        void Raise(int[] units)
        {
            for (int evolve = 1, upgrade = 0; upgrade <= HeroRules.MaxLimitTranscend;)
            {
                for (int level = 1; level <= HeroRules.LevelCap(evolve, upgrade); level++) Add(units, evolve, upgrade, level);
                if (evolve < HeroRules.MaxEvolve) evolve++;
                else upgrade++;
            }
        }

        void Add(int[] units, int evolve, int upgrade, int level)
        {
            var state = new State(units, evolve, upgrade, level, 0);
            var party = Enter(state);
            int power = (int)party.Sum(static hero => hero.GetBattlePoint());
            foreach (var hero in party) Logics.Hero.instance.DeleteHero(hero.HeroId);
            if (steps.Count == 0 || power >= steps[^1].Power * Stride) steps.Add(state with { Power = power });
        }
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
        int guess = At(stage.StandardBattlePower), reach = 2;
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

    /// <summary>For "STAGE=POWER": how strong its monsters may be, as their columns in the table.</summary>
    public static int Fit(string[] wishes) => BattleBench.WithRig(rig =>
    {
        var advice = new AdvisedPower(rig);
        advice.Climb();
        foreach (var (stage, power) in wishes.Select(static wish => wish.Split('=') is [var stage, var power] ? (int.Parse(stage, null), int.Parse(power, null)) : throw new FormatException(wish)))
            Console.WriteLine(advice.Fit(DungeonTable.GetData(stage), power));
        return 0;
    });

    private string Fit(DungeonTable stage, int power)
    {
        var row = BattleLevelTable.GetData(stage.Index);
        int party = At(power);
        int[] usual = [Rung(row.BossEvolve, row.BossLv), Rung(row.NamedEvolve, row.NamedLv), Rung(row.NormalEvolve, row.NomalLv)];
        int low = 1 - usual.Min(), high = 160;
        while (high - low > 1)
        {
            int middle = (low + high) / 2;
            Shift(middle);
            if (IsEnough(stage, party)) low = middle;
            else high = middle;
        }
        Shift(low);
        return $"{stage.Index},{steps[party].Power},{row.BossEvolve},{row.BossLv},{row.NamedEvolve},{row.NamedLv},{row.NormalEvolve},{row.NomalLv}";

        void Shift(int by)
        {
            (row.BossEvolve, row.BossLv) = Stars(usual[0] + by);
            (row.NamedEvolve, row.NamedLv) = Stars(usual[1] + by);
            (row.NormalEvolve, row.NomalLv) = Stars(usual[2] + by);
        }
    }

    /// <summary>How hard the marked ground of raids hits parties with their advised power, whether they leave it or not.</summary>
    public static int Raids(string[] dungeons) => BattleBench.WithRig(rig =>
    {
        var advice = new AdvisedPower(rig);
        advice.Climb();
        RaidBlows.Measure(rig, power => Grow(advice.steps[advice.At(power)]), dungeons);
        return 0;
    });

    private static int Rung(int evolve, int level) => starLevels.Take(evolve - 1).Sum() + level;

    private static (short Evolve, short Level) Stars(int rung)
    {
        int evolve = 1;
        for (; evolve <= starLevels.Length && rung > starLevels[evolve - 1]; evolve++) rung -= starLevels[evolve - 1];
        return ((short)evolve, (short)rung);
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
        var before = Logics.Hero.instance.HeroList;
        Enter(steps[step]);
        rig.Enter(stage.Index, seed);
        foreach (var hero in before) Logics.Hero.instance.DeleteHero(hero.HeroId);
        rig.Until(() => rig.Game.IsBattleProcessAction);
        rig.CastAllSkills();
        return rig.Finish();
    }

    private List<Qel.Objects.Hero> Enter(State state)
    {
        var slots = PartyRules.EmptySlots();
        List<Qel.Objects.Hero> party = [];
        foreach (var record in Grow(state))
        {
            party.Add(rig.NewHero(record));
            PartyRules.Place(slots, party[^1].HeroId, party[^1].BattleType);
        }
        Logics.Party.instance.SetPartyList([new HeroParty { Type = PartyType.Common, Heroes = slots }]);
        return party;
    }

    private static List<Hero> Grow(State state) => [.. state.Units.Select(unit =>
    {
        var row = UnitTable.GetData(unit);
        var record = HeroRules.NewHero(0, row, state.Evolve, seal: false, default);
        (record.Level, record.Upgrade, record.Rank) = ((short)state.Level, (short)state.Upgrade, (sbyte)Math.Min(HeroRules.MaxRank, state.Evolve - 1));
        int skill = 1 + (HeroRules.SkillCap(state.Evolve, state.Upgrade) - 1) * state.Level / HeroRules.LevelCap(state.Evolve, state.Upgrade);
        foreach (var (_, id) in SkillPlaces.Of(row))
            if (id > 0 && record.Skills!.GetSkill(id) is { } known) known.Level = (short)skill;
        return record;
    })];
}
