/*
 * Times battles frame by frame at growing sizes, and plays seeded random ones to count what goes
 * wrong. Both runs go through WithRig, which prepares a temporary folder, resets the World, hands
 * a new rig to the given function and tidies up afterwards; the other benches borrow it too. The
 * integer that the function returns is 0 for success and 1 for failure. Folders, World and the log
 * are static, so runs have to follow one another rather than overlap.
 */
using System.Diagnostics;
using BattleSystem;
using BattleSystem.Events;
using BattleSystem.Servers;
using Client.Tests.Battle;
using global::Host;
using Packs;
using Qel.Shared;
using Qel.Tables;

namespace Qel.Bench.Battles;

/// <summary>Whole battles without a window.</summary>
internal static class BattleBench
{
    private const int WarmUpSeconds = 30, Seconds = 60, HealthFactor = 1000;

    private static readonly int[] monsters = [2002, 2003, 2004, 2023, 2024];

    /// <summary>Two sides that can't die, in growing numbers.</summary>
    public static int Measure() => WithRig(static rig =>
    {
        // Stands before the loop because it multiplies in place: repeated for each size, the
        // factor would grow a thousandfold every time.
        foreach (var unit in UnitTable.table_.Values) unit.HP *= HealthFactor;
        Console.WriteLine("a side  x real time  median ms  worst 1% ms  bytes a second  checksum");
        // The first run only warms the code up.
        foreach (var (turn, side) in ((int[])[10, 5, 10, 20, 40]).Index())
        {
            LineUp(rig, side);
            rig.Play(WarmUpSeconds);
            // One slot for each frame of the measured minute. Rounding keeps a quotient just below
            // a whole number from losing a frame.
            double[] steps = new double[(int)MathF.Round(Seconds / BattleRig.Frame)];
            // This counter covers the calling thread alone, so memory that other threads allocate
            // doesn't show in the result.
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < steps.Length; i++)
            {
                long began = Stopwatch.GetTimestamp();
                rig.Step();
                steps[i] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
            }
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            // Sorted times can be read by position: of 3600 steps, index 1800 is the median, and
            // index 3564 is where the slowest 36 begin. The sum doesn't mind the order; steps of
            // 500 ms in all make 60 * 1000 / 500 = 120 times real time.
            Array.Sort(steps);
            if (turn > 0)
                Console.WriteLine($"{side,6}  {Seconds * 1000 / steps.Sum(),11:F0}  {steps[steps.Length / 2],9:F3}  {steps[steps.Length * 99 / 100],11:F3}  {bytes / Seconds,14}  {rig.Checksum():x8}");
        }
        return 0;
    });

    /// <summary>Random battles from a seed on; fails when any of them goes wrong.</summary>
    public static int Soak(int first, int count) => WithRig(rig =>
    {
        var (battles, ends, faults) = (new RandomBattles(rig), new List<LoseReason>(), 0);
        // Declared outside the loop so that the log handler below sees the current seed and can
        // name it.
        int seed = first;
        Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) Fault($"Seed {seed}: {text}");
        };
        for (; seed < first + count; seed++)
        {
            // A battle that throws counts as a fault and adds no end, and the next seed still gets
            // its turn. Exceptions of other types stop the whole run.
            try { ends.Add(battles.Fight(seed)); }
            catch (InvalidOperationException e) { Fault(e.Message); }
        }
        foreach (var (end, times) in ends.CountBy(static end => end)) Console.WriteLine($"{(end == LoseReason.None ? "Won" : end)}: {times}");
        Console.WriteLine($"Faults: {faults}");
        return Math.Min(faults, 1);

        void Fault(string text)
        {
            faults++;
            Console.WriteLine(text);
        }
    });

    private static void LineUp(BattleRig rig, int side)
    {
        rig.SetParty(BattleRig.StartingParty);
        rig.Spar([.. Enumerable.Range(0, side).Select(static i => monsters[i % monsters.Length])]);
        rig.CastAllSkills();
        // A party has five; the others join it behind its back.
        for (int i = rig.Heroes.Length; i < side; i++) Reinforce(rig, i);
        foreach (var actor in rig.Actors)
        {
            if (actor.Agent is BattleHero) actor.Sequence_BattleActorBattleEnter();
        }
    }

    private static void Reinforce(BattleRig rig, int number)
    {
        int slot = number % BattleRig.StartingParty.Length;
        var hero = rig.NewHero(new() { Unit = BattleRig.StartingParty[slot], Level = 1, Evolve = 1 });
        BattleHeroManager.instance!.DequeueAndSpawn(hero, slot, isRestart: false, BattleArrayLine.Middle);
        rig.Until(() => Logics.Battle.instance.GetBattleObject(hero.HeroId) != null);
        // Number 5 has slot 0 and so stands at x = 66 - 1 * 1.2 = 64.8 and z = (0 - 2) * 1.5 = -3.
        // The whole-number division puts five heroes in a row, and each further row 1.2 lower in
        // x.
        var spawn = BattleGameSpawnBattleHero.Pop();
        (spawn.heroID, spawn.userId, spawn.pos) = (hero.HeroId, Logics.User.MyId, new(66 - number / 5 * 1.2f, 0, (slot - 2) * 1.5f));
        GameServer.Instance!.Request(spawn);
        GameServer.Instance.Update();
    }

    public static int WithRig(Func<BattleRig, int> run)
    {
        string folder = Directory.CreateTempSubdirectory("battle-bench-").FullName;
        try
        {
            GamePacks.Update(Path.Combine(folder, "PatcherRelease"), new PatchFiles(Path.Combine(folder, "patch")));
            (Folders.Persistent, Folders.Cache) = (Directory.CreateDirectory(Path.Combine(folder, "files")).FullName, Path.Combine(folder, "cache"));
            World.Reset();
            Folders.Content = Path.Combine(folder, "Assets");
            // Disposed on leaving the try block, thus before the finally block resets the World
            // and deletes the folder.
            using var rig = new BattleRig();
            return run(rig);
        }
        finally
        {
            World.Reset();
            Directory.Delete(folder, recursive: true);
        }
    }
}
