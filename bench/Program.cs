using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Diagnosers;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Loggers;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Qel.Bench.Battles;
using Qel.Bench.Host;
using Qel.Bench.Pacing;
using Qel.Bench.Servers;
using Qel.Bench.Sounds;
using Qel.Bench.Tables;
using Qel.Bench.Windows;
using Qel.Bench.Wire;

// scripts/bench battle: how fast crowds fight. scripts/bench battles [COUNT [FIRST SEED]]: whether random battles all end well.
if (args is ["battle"]) return BattleBench.Measure();
if (args is ["battles", ..]) return BattleBench.Soak(args.Length > 2 ? int.Parse(args[2], null) : 1, args.Length > 1 ? int.Parse(args[1], null) : 1000);

// scripts/bench referee [COUNT [FIRST SEED]]: the referee's share of a core in random fights of rooms, and whether they all end well.
if (args is ["referee", ..]) return RefereeBench.Measure(args.Length > 2 ? int.Parse(args[2], null) : 1, args.Length > 1 ? int.Parse(args[1], null) : 12);

// scripts/bench flood: how long a player waits for his answers while others flood the server.
if (args is ["flood"]) return FloodBench.Measure();

// scripts/bench player [COUNT [FIRST SEED]]: when each content opens for a new player, and whether the pace keeps its goals. "diary" tells each battle.
if (args is ["player" or "diary", ..])
    return AutoPlayer.Measure(args.Length > 2 ? int.Parse(args[2], null) : 1, args.Length > 1 ? int.Parse(args[1], null) : 1, args[0] == "diary");

// scripts/bench sound: how loud town, fights and pieces of music are, and what small speakers lose of a blow.
if (args is ["sound"]) return SoundBench.Measure();

// scripts/bench gaps: where the real game falls silent between title, town and fight. The game's sound comes in here.
if (args is ["listen"]) return Listener.Listen();

// scripts/bench power [find] [STAGE...]: whether the advised power of the story's stages is true, or what it should be. "102" names a chapter.
// scripts/bench power fit STAGE=POWER...: how strong the monsters may be for a power.
if (args is ["power", "fit", ..]) return AdvisedPower.Fit(args[2..]);
// scripts/bench power raids [DUNGEON...]: how hard a raid's marked ground hits the advised parties, and how it ends if they stay in it.
if (args is ["power", "raids", ..]) return AdvisedPower.Raids(args[2..]);
if (args is ["power", ..])
    return AdvisedPower.Measure(args.Contains("find"), [.. args.Skip(1).Where(static word => word != "find")]);

// scripts/bench SUITE [long]: a short run tells the proportions, a long one the times.
Type? suite = args.FirstOrDefault() switch
{
    "wire" => typeof(WireBenchmarks),
    "tables" => typeof(TableBenchmarks),
    "windows" => typeof(WindowBenchmarks),
    "frame" => typeof(FrameBenchmarks),
    _ => null,
};
if (suite == null)
{
    Console.WriteLine("Choose a suite: wire, tables, windows, frame, battle, battles, referee, flood, player, diary, sound, power");
    return 1;
}

var job = args.Contains("long") ? Job.Default : Job.ShortRun;
var config = ManualConfig.CreateEmpty()
    .AddJob(job.WithToolchain(new InProcessEmitToolchain(new())))
    .AddColumnProvider(DefaultColumnProviders.Instance)
    .AddColumn(CategoriesColumn.Default)
    .AddDiagnoser(MemoryDiagnoser.Default)
    .AddLogicalGroupRules(BenchmarkLogicalGroupRule.ByCategory)
    .AddLogger(ConsoleLogger.Default);
BenchmarkRunner.Run(suite, config);
return 0;
