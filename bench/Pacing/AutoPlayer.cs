using Client.Tests.Battle;
using Qel.Bench.Battles;
using Qel.Shared;
using Server;
using Server.Features;

namespace Qel.Bench.Pacing;

/// <summary>
/// Plays the story from a first start until every content is open. After a defeat he gathers and raises until his party is stronger, and when his
/// energy is spent he comes back half a day later. He pays no money and leaves events, errands, spirits, guilds and other players alone.
/// </summary>
internal sealed class AutoPlayer(Seat seat, Fighter fighter, Diary diary)
{
    private const int OpeningSeconds = 240, LogInSeconds = 30, TownSeconds = 20;
    private const int TutorialStages = 2, BattlesBetweenVisits = 5, MostDays = 30, FirstBoss = 10110;

    /// <summary>He tries a lost stage again when he has this much more power, or has fought so many other battles.</summary>
    private const float GrowthForRetry = 1.03f;
    private const int Patience = 8;

    private readonly Collector collector = new(seat, diary);
    private readonly Trainer trainer = new(seat, diary);
    private int next = DungeonRules.FirstStage(1), nextVisit = TutorialStages;
    private (int Power, int Battle) lastDefeat;

    private Player Me => seat.Me;

    /// <summary>Fails when a goal is missed with any of the seeds.</summary>
    public static int Measure(int first, int count, bool tellsAll) => BattleBench.WithRig(rig =>
        Enumerable.Range(first, count).Select(seed => Play(rig, seed, tellsAll)).ToList().Contains(false) ? 1 : 0);

    private static bool Play(BattleRig rig, int seed, bool tellsAll)
    {
        Console.WriteLine($"Seed {seed}");
        using var seat = new Seat(seed);
        var diary = new Diary(seat, tellsAll);
        new AutoPlayer(seat, new(seat, rig, seed), diary).Play();
        return diary.Judge();
    }

    private void Play()
    {
        seat.Spend(OpeningSeconds);
        for (; !diary.IsAllOpen && seat.Day <= MostDays; diary.NoteOpenings())
        {
            if (fighter.Battles >= nextVisit) VisitTown();
            bool daresStory = trainer.Power >= lastDefeat.Power * GrowthForRetry || fighter.Battles >= lastDefeat.Battle + Patience;
            if (daresStory ? PlayStory() : Errands().Any(Gather)) continue;

            // Without energy: what costs none, then what the town has to give, then a pause.
            if (Weekly().Any(Gather)) continue;
            long energy = Me.Count(ItemCode.Energy);
            VisitTown();
            if (Me.Count(ItemCode.Energy) > energy) continue;
            diary.Tell("out of energy");
            seat.ComeBackAfter(TimeSpan.FromHours(12));
            seat.Spend(LogInSeconds);
            VisitTown();
        }
    }

    private void VisitTown()
    {
        seat.Spend(TownSeconds);
        collector.TakeRewards();
        collector.Summon();
        trainer.Train();
        nextVisit = fighter.Battles + BattlesBetweenVisits;
    }

    private bool PlayStory()
    {
        int power = trainer.Power;
        if (next == FirstBoss) diary.NeedsUltimates = !fighter.WinsWithoutUltimates(next);
        if (fighter.Play(DungeonTable.GetData(next)) is not { } won) return false;
        diary.Fought(next, won, power, trainer.ToString());
        if (won) (next, lastDefeat) = (After(next), default);
        else (nextVisit, lastDefeat) = (0, (power, fighter.Battles));
        return true;
    }

    /// <summary>The first grade of each world; the harder ones open nothing.</summary>
    private static int After(int stage) =>
        Common.IsLastWorldDungeon(stage) ? DungeonRules.FirstStage(Common.GetDungeonWorld(stage) + 1) : Common.GetNextDungeonIndex(stage);

    private bool Gather(DungeonTable stage)
    {
        if (fighter.Play(stage) is not { } won) return false;
        diary.Tell($"{stage.Index} {(won ? "won" : "lost")} for {string.Join(' ', trainer.Lacking.Distinct())}");
        return true;
    }

    /// <summary>The day's dungeon, then where that drops which the next star lacks, then the latest stage that he has mastered.</summary>
    private IEnumerable<DungeonTable> Errands()
    {
        var mastered = Me.Dungeons.Where(static record => record.Stars == DungeonRules.MostStars).Select(static record => DungeonTable.GetData(record.DungeonId))
            .Where(static stage => stage.eDungeonType == DungeonType.Normal).OrderByDescending(static stage => stage.Index).ToList();
        var places = Hardest(TownContents.HeroDungeon, Schedules.HeroDungeon(Me.Realm.Now)?.DungeonIndex ?? []).Concat(mastered).ToList();
        var sources = trainer.Lacking.SelectMany(OrSmaller).SelectMany(code => places.Where(stage => Yields(stage, code)).Take(1));
        return [.. Weekly(), .. sources, .. mastered.Take(1)];
    }

    /// <summary>An essence can be composed of the next smaller ones.</summary>
    private static int[] OrSmaller(int code) => ItemTable.GetData(code) is { eSubType: ItemSubType.HeroEvolve } item
        && CraftRules.Essence(item.TypeValue, item.ItemStar - 1) is { } smaller ? [code, smaller.Index] : [code];

    private IEnumerable<DungeonTable> Weekly() => Schedules.Weekly(Me.Realm.Now).SelectMany(row => Hardest(TownContents.DailyDungeon, row.Stages()));

    private IEnumerable<DungeonTable> Hardest(TownContents content, IEnumerable<int> stages) => stages.Select(DungeonTable.GetData)
        .Where(stage => diary.IsOpen(content) && stage.NeedLevel <= Me.Profile.Level && stage.StandardBattlePower <= trainer.Power).TakeLast(1);

    private static bool Yields(DungeonTable stage, int code) => DungeonDropTable.GetData(stage.Droplink) is var drops
        && ((int[])[drops.WinItemIndex01, drops.WinItemIndex02, drops.WinItemIndex03, drops.WinItemIndex04, drops.WinItemIndex05]).Contains(code);
}
