namespace Server.Fights;

/// <summary>Where the server gets its referees. They play the game's own battle, of which the server knows nothing.</summary>
public interface IReferees
{
    /// <summary>Returns at once; the referee loads its battle meanwhile.</summary>
    IReferee Open(RefereeSetUp setUp);
}

/// <summary>Works out the damage and the deaths of one fight.</summary>
public interface IReferee : IDisposable
{
    /// <summary>The referee has loaded its battle, or has failed to.</summary>
    bool IsReady { get; }

    /// <summary>Waits until it is ready. Throws when it can't go on.</summary>
    RefereeReport Judge(RefereeCall heard);
}
