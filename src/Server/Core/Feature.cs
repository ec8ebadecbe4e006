using Halvex;

namespace Server;

/// <summary>
/// A part of the server. Every class that derives this is found and opened at the start. Each handler and each run of a job is one
/// transaction, so state belongs in the <see cref="Store"/> and never in a field.
/// </summary>
internal abstract class Feature
{
    protected Realm Realm { get; private set; } = null!;

    protected DateTime Now => Realm.Now;

    protected Chance Chance => Realm.Chance;

    protected Store Store => Realm.Store;

    protected PlayerList Players => Realm.Players;

    internal void OpenIn(Realm realm)
    {
        Realm = realm;
        Open();
    }

    /// <summary>Says what the feature answers, hears and does by the clock. The tables may not be loaded yet.</summary>
    protected abstract void Open();

    /// <summary>The answer counts as a success unless it says otherwise. Null is for requests that nobody waits for.</summary>
    protected void On<T>(Func<Player, T, Event?> answer) where T : Event => Realm.Handlers.Add(typeof(T), (player, request) => answer(player, (T)request));

    /// <summary>For requests whose answer only confirms.</summary>
    protected void On<T, TAnswer>(Action<Player, T> act) where T : Event where TAnswer : Event, new() =>
        On<T>((player, request) =>
        {
            act(player, request);
            return new TAnswer();
        });

    /// <summary>Hears the deeds of a class and of those below it.</summary>
    protected void When<T>(Action<Player, T> hear) where T : Deed => Realm.Listeners += (player, deed) =>
    {
        if (deed is T heard) hear(player, heard);
    };

    /// <summary>
    /// Runs at the moment that <paramref name="after"/> names for its last run. However many passed while the server was off, it runs once for
    /// them. The name keeps the job's place in the store.
    /// </summary>
    protected void At(string name, Func<DateTime, DateTime> after, Action run) => Realm.Jobs.Add(new(name, after, run, IsKept: true));

    /// <summary>At every daily reset.</summary>
    protected void Daily(string name, Action run) => At(name, static last => last.GetNextDailyResetTime(-1), run);

    /// <summary>For looking after things, at most once a second. It runs at the start, and only once after a pause.</summary>
    protected void Every(TimeSpan period, Action run) =>
        Realm.Jobs.Add(new(GetType().Name, last => last + period, run, IsKept: false));
}
