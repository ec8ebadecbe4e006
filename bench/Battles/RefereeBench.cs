/*
 * Plays seeded fights of rooms and prints for each how much computing time the judging took as a
 * share of the fight's length. Faults come from three sources, the error log, the referee's
 * callback and exceptions of a fight, and any of them makes the result 1.
 */
using System.Diagnostics;
using Client.Tests.Battle;
using global::Host;

namespace Qel.Bench.Battles;

/// <summary>Whole fights of rooms. The time that relay and referee need is set against the time that the fight lasts.</summary>
internal static class RefereeBench
{
    public static int Measure(int first, int count) => BattleBench.WithRig(rig =>
    {
        var (faults, seed) = (new HashSet<string>(), first);
        Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) Fault(text);
        };
        // WithRig puts the content into "Assets" and the patches beside it, hence the step up.
        string patches = Path.Combine(Folders.Content, "..", "patch");
        var rooms = new RandomRooms(rig, new Referee.Referees(Folders.Content, patches, text => Fault("The referee: " + text)));
        Console.WriteLine("seed  kind         winner  seconds  % of a core");
        for (; seed < first + count; seed++)
        {
            try
            {
                var (kind, outcome, seconds, judged) = rooms.Fight(seed);
                // 3 seconds of work for a fight of 120 are 100 * 3 / 120 = 2.50 %.
                Console.WriteLine($"{seed,4}  {kind,-11}  {outcome.WinsTeam,6}  {seconds,7:F0}  {100 * judged / seconds,11:F2}");
            }
            catch (InvalidOperationException e) { Fault(e.Message); }
        }
        Console.WriteLine($"Faults: {faults.Count}. The process has needed {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB at most.");
        return Math.Min(faults.Count, 1);

        void Fault(string text)
        {
            // The lock lets reports come from several threads. A text that is already in the set
            // is neither printed nor counted again.
            lock (faults)
            {
                if (faults.Add(text)) Console.WriteLine($"{seed,4}  {text}");
            }
        }
    });
}
