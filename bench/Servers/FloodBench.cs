/*
 * Starts a server in this process and times an honest player's requests twice, first alone and
 * then beside flooders in tasks of their own. Each player, honest or not, talks through a Line, a
 * TCP client with its own hub. The flooders add what they receive to a shared counter and run
 * until the token is cancelled; only then may the server be disposed and its folder deleted.
 */
using System.Diagnostics;
using Halvex;
using Qel.Shared;
using Qel.Tables;
using Server;

namespace Qel.Bench.Servers;

/// <summary>How long an honest player waits for his answers while three others ask for rankings without pause.</summary>
internal static class FloodBench
{
    private const int Flooders = 3, AtOnce = 900, Large = 10, Requests = 200;
    private static readonly TimeSpan pause = TimeSpan.FromMilliseconds(50);

    private static int links;
    /// <summary>
    /// Several flooders add to it at once, hence Interlocked.
    /// </summary>
    private static long answered;

    public static int Measure()
    {
        // The protocols and tables must be loaded before the server starts and the first request
        // is read.
        ProtocolRegistry.RegisterAll(EventFactory.Global);
        foreach (string file in Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "World"), "*.csv"))
        {
            using var rows = File.OpenRead(file);
            TableManager.LoadTable(Path.GetFileName(file), rows);
        }
        string folder = Directory.CreateTempSubdirectory("flood-bench-").FullName;
        using (var server = StandIn.Start(new() { DataFolder = folder, PatchFolder = folder }))
        {
            Console.WriteLine("Alone: " + Ask(server));
            using var ended = new CancellationTokenSource();
            // ToArray starts the tasks at once; the bare query would start none until it was
            // enumerated.
            var floods = Enumerable.Range(0, Flooders).Select(number => Task.Run(() => Flood(server, $"flooder {number}", ended.Token))).ToArray();
            // Gives the flooders a second to connect and log in, so that the second measurement
            // begins under load.
            System.Threading.Thread.Sleep(1000);
            Console.WriteLine($"With {Flooders} who flood: {Ask(server)}");
            Console.WriteLine($"They have had {answered} answers.");
            // Must come before the wait, or the tasks would never end. A flooder looks at the
            // token between rounds, so this can take a second or more.
            ended.Cancel();
            Task.WaitAll(floods);
        }
        // Shifting by 20 bits turns bytes into units of 1024 × 1024.
        Console.WriteLine($"The process, with all players in it, has needed {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB at most.");
        Directory.Delete(folder, recursive: true);
        return 0;
    }

    private static string Ask(StandIn server)
    {
        var flow = new ThreadlessFlow("honest");
        using var line = new Line(server, flow);
        flow.Wait(new LinkSessionConnected { LinkName = line.Name }, out _, 10);
        List<double> times = [];
        line.Send(new AuthReq { Type = AuthType.VrekmoorPlatform, Secret = "honest" }, 0);
        if (!flow.Wait(new AuthResp(), out _, 60)) return "no log-in within a minute";
        // The number goes out with the request and is waited for in the answer, so a late answer
        // to another request is not taken for this one. It starts at 1 because the log-in used 0.
        for (int asked = 1; asked <= Requests; asked++)
        {
            long began = Stopwatch.GetTimestamp();
            line.Send(new HeroListReq(), asked);
            if (!flow.Wait(new HeroListResp { _WaitHandle = asked }, out var answer, 60) || !answer.Result) return "no answer within a minute";
            // Taken before the pause, which therefore does not count as waiting.
            times.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            System.Threading.Thread.Sleep(pause);
        }
        times.Sort();
        // Of 200 sorted times this shows the one at index 100 as the typical wait.
        return $"{times[times.Count / 2]:0} ms for an answer, the slowest {times[^1]:0} ms";
    }

    /// <summary>Whoever is cut off comes back.</summary>
    private static void Flood(StandIn server, string secret, CancellationToken ended)
    {
        while (!ended.IsCancellationRequested)
        {
            using var line = new Line(server, new SingleThreadFlow(secret));
            // Waits at most 50 × 20 ms, a second, for the connection, then goes on either way; if
            // there is none, the inner loop is skipped and a new line is tried.
            for (int i = 0; i < 50 && !line.Connected; i++) System.Threading.Thread.Sleep(20);
            line.Send(new AuthReq { Type = AuthType.VrekmoorPlatform, Secret = secret }, 1);
            System.Threading.Thread.Sleep(100);
            while (line.Connected && !ended.IsCancellationRequested)
            {
                // The counter is cleared after each reading, so that a round adds only what came
                // since the last.
                Interlocked.Add(ref answered, line.Diag.EventsReceived);
                line.Diag.ResetEventsReceived();
                for (int i = 0; i < AtOnce; i++) line.Send(new WorldRaidRankingReq { RowCount = 100 }, i + 2);
                // Which is too much, and cuts him off.
                for (int i = 0; i < Large; i++) line.Send(new PlayerInfoListReq { UserIdList = [.. new long[400_000]] }, i);
                System.Threading.Thread.Sleep(1000);
            }
        }
    }

    private sealed class Line : TcpClient
    {
        private readonly Hub hub = new();

        public Line(StandIn server, Flow flow) : base($"line {Interlocked.Increment(ref links)}")
        {
            // Keys, hub and flow are set up before Connect, so that nothing arrives before there
            // is someone to take it.
            ChannelStrategy = BufferTransformStrategy.WithKeys(server.ClientKey, server.ServerKey);
            hub.Attach(flow.Add(this));
            hub.Start();
            flow.Start();
            Connect(server.LobbyAddress);
        }

        public void Send(Event request, int number)
        {
            request._WaitHandle = number;
            hub.Feed(request);
        }

        protected override void Setup()
        {
            Bind(new Request(), Send);
            Bind(new AuthRequest(), Send);
        }

        protected override void Dispose(bool disposing)
        {
            // Stops the hub before the connection goes, and only on the first explicit Dispose.
            if (disposing && !Disposed) hub.Stop();
            base.Dispose(disposing);
        }
    }
}
