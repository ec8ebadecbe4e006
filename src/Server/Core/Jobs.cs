namespace Server;

/// <param name="IsKept">What it has missed while the server was off is made up for, once.</param>
internal sealed record Job(string Name, Func<DateTime, DateTime> After, Action Run, bool IsKept)
{
    /// <summary>Unknown before the first look.</summary>
    public DateTime? Due { get; set; }

    public DateTime PausedUntil { get; set; }
}

/// <summary>Runs what is due, the earliest first. A run and the note that it has run are one transaction, so it happens once.</summary>
internal sealed class Jobs(Realm realm)
{
    private static readonly TimeSpan pauseAfterFailure = TimeSpan.FromMinutes(1);

    private readonly List<Job> jobs = [];

    /// <summary>When any job ran last, also before this start; nothing on new servers.</summary>
    public DateTime LastRun => LastRuns.Values.DefaultIfEmpty().Max();

    private Dictionary<string, DateTime> LastRuns => realm.Store.Get<Progress>().LastRuns;

    public void Add(Job job)
    {
        if (job.IsKept && jobs.Exists(other => other.Name == job.Name)) throw new InvalidOperationException($"Two jobs are called {job.Name}.");
        jobs.Add(job);
    }

    public void RunDue()
    {
        var now = realm.Now;
        while (jobs.Where(job => job.PausedUntil <= now && !(job.Due > now)).MinBy(static job => job.Due ?? DateTime.MinValue) is { } next)
        {
            try
            {
                next.Due = realm.Change(() => next.Due is null ? First(next, now) : Run(next, now));
            }
            catch (Exception e)
            {
                realm.Fault($"The job {next.Name} failed: {e}");
                next.PausedUntil = now + pauseAfterFailure;
            }
        }
    }

    private DateTime First(Job job, DateTime now)
    {
        if (!job.IsKept) return now;
        var last = LastRuns.GetValueOrDefault(job.Name, now);
        return After(job, LastRuns[job.Name] = last > now ? now : last);
    }

    private DateTime Run(Job job, DateTime now)
    {
        job.Run();
        if (job.IsKept) LastRuns[job.Name] = now;
        return After(job, now);
    }

    private static DateTime After(Job job, DateTime last) =>
        job.After(last) is var next && next > last ? next : throw new InvalidOperationException("Its next moment doesn't lie ahead.");

    [Saved("jobs")]
    private sealed class Progress
    {
        public Dictionary<string, DateTime> LastRuns { get; set; } = [];
    }
}
