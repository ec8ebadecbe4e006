using System.Net;
using System.Net.Security;

namespace Server;

/// <summary>Where a stand-in keeps its files and listens. The defaults serve one machine.</summary>
public sealed record StandInOptions
{
    /// <summary>Holds the players and the key pairs.</summary>
    public required string DataFolder { get; init; }

    /// <summary>What the patch address serves: "Data" and "String" with their versions and archives.</summary>
    public required string PatchFolder { get; init; }

    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// <summary>What clients call this machine, as its certificate does; without one they are told its address.</summary>
    public string? HostName { get; init; }

    /// <summary>0 takes any free port.</summary>
    public int GatewayPort { get; init; }

    public int LobbyPort { get; init; }

    public int RoomPort { get; init; }

    /// <summary>For lobby, rooms, gateway and patches. Needed as soon as others than this machine may connect.</summary>
    public SslServerAuthenticationOptions? Tls { get; init; }

    public Action<string> Log { get; init; } = static _ => { };

    /// <summary>Hears of a handler or a job that broke. Without it that goes to the log.</summary>
    public Action<string>? Fault { get; init; }

    /// <summary>Hears the class of each request that no feature answers.</summary>
    public Action<Type>? Unanswered { get; init; }

    public ServerClock Clock { get; init; } = new();

    /// <summary>The player of this program, with whom the servers end; 0 for nobody.</summary>
    public Func<long> Host { get; init; } = static () => 0;

    /// <summary>Without them no fight in a room can begin.</summary>
    public Fights.IReferees? Referees { get; init; }

    /// <summary>Makes all luck repeatable.</summary>
    public int? Seed { get; init; }

    /// <summary>How many made-up players a new store gets.</summary>
    public int SamplePlayers { get; init; } = 120;

    /// <summary>New players begin with the opening and the tutorials; otherwise they count as having done them all.</summary>
    public bool TeachesNewPlayers { get; init; }

    internal void Check()
    {
        if (!IPAddress.IsLoopback(Address) && Tls is null)
            throw new InvalidOperationException($"Listening on {Address} needs TLS: logins and answers would be readable on the way.");
    }
}
