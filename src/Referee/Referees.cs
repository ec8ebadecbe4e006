using System.Collections.Concurrent;
using Qel.Shared;
using Server.Fights;

namespace Referee;

/// <summary>Gives each fight a referee in a world of its own, within this process.</summary>
/// <param name="contentFolder">The game's, beside which its packs lie.</param>
/// <param name="patchFolder">The design tables and texts that the server hands out.</param>
/// <param name="logError">Hears the errors in a referee's log.</param>
public sealed class Referees(string contentFolder, string patchFolder, Action<string> logError) : IReferees
{
    /// <summary>Worlds whose fight is over. They are empty, but their code is compiled, which is most of the time that a referee needs to start.</summary>
    private static readonly ConcurrentBag<SeparateWorld> spare = [];

    public IReferee Open(RefereeSetUp setUp)
    {
        byte[] order = RecordBytes.Wrap(setUp);
        return new Referee(Task.Factory.StartNew(() => Load(order), TaskCreationOptions.LongRunning));
    }

    private SeparateWorld Load(byte[] order)
    {
        if (!spare.TryTake(out var world)) world = new();
        world.Open(contentFolder, patchFolder, order, logError);
        return world;
    }

    private sealed class Referee(Task<SeparateWorld> opening) : IReferee
    {
        private bool isDisposed;

        public bool IsReady => opening.IsCompleted;

        public RefereeReport Judge(RefereeCall heard)
        {
            ObjectDisposedException.ThrowIf(isDisposed, this);
            return RecordBytes.Unwrap<RefereeReport>(opening.GetAwaiter().GetResult().Judge(RecordBytes.Wrap(heard)));
        }

        public void Dispose()
        {
            if (isDisposed) return;
            isDisposed = true;
            opening.ContinueWith(static opened =>
            {
                opened.Result.Close();
                spare.Add(opened.Result);
            }, CancellationToken.None, TaskContinuationOptions.OnlyOnRanToCompletion | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        }
    }
}
