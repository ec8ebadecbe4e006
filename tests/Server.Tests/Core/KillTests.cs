using System.Diagnostics;
using System.Runtime.CompilerServices;
using Server.Storage;
using static Server.Tests.Core.TransactionTests;

namespace Server.Tests.Core;

public class KillTests : ServerWorld
{
    private const string Victim = "QEL_TEST_VICTIM";

    [Fact]
    public void After_a_kill_both_players_have_changed_or_neither_and_what_was_answered_is_there()
    {
        long other = LogIn("other").Id, total = 2 * Me.User.GameMoney;
        for (int kill = 0; kill < 6; kill++)
        {
            long before = Me.User.GameMoney, answered = 0;
            Restart(() => answered = RunAndKill($"{Me.Id}|{other}|{Folder}"));
            Assert.Null(Realm.Store.Find<StoreLoss>(0));
            Assert.Equal(total, Me.User.GameMoney + Realm.Players[other].User.GameMoney);
            Assert.InRange((before - Me.User.GameMoney) / Bank.Sum, answered, answered + 1);
        }
    }

    /// <summary>Gives the number of answers that got out.</summary>
    private static long RunAndKill(string order)
    {
        using var server = Process.Start(new ProcessStartInfo(Environment.ProcessPath!) { Environment = { [Victim] = order }, RedirectStandardOutput = true })!;
        Assert.Equal('.', server.StandardOutput.Read());
        Thread.Sleep(Random.Shared.Next(60));
        server.Kill();
        server.WaitForExit();
        return 1 + server.StandardOutput.ReadToEnd().Length;
    }

    /// <summary>Started by the test, this program runs no tests but transfers gold, with a dot for each answer, until it is killed.</summary>
    [ModuleInitializer]
    internal static void ServeAsVictim()
    {
        if (Environment.GetEnvironmentVariable(Victim)?.Split('|') is not [var from, var to, var folder]) return;
        var realm = new Realm(new() { DataFolder = folder, PatchFolder = folder }, new Bank());
        var running = Stopwatch.StartNew();
        while (running.Elapsed < TimeSpan.FromMinutes(1)
            && realm.Handlers.Answer(new(realm, long.Parse(from)), new TransferReq { To = long.Parse(to) }) is Response { Result: true })
            Console.Write('.');
        Environment.Exit(1);
    }
}
