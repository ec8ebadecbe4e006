using Halvex;
using Host;
using Packs;
using Qel.Shared;
using Qel.Tables;
using Server;

namespace Qel;

/// <summary>
/// Which servers the game talks to: those in its own process, unless a gateway is named. A remote
/// server is known by its keys, which its owner hands out as two files.
/// </summary>
internal static class OwnServers
{
    /// <summary>Starts them, or points the game to the named gateway with the keys from a folder.</summary>
    public static IDisposable? Join(string data, string? gateway, string? keys, int port, TimeSpan ahead, bool teaches)
    {
        string patches = Path.Combine(data, "patches");
        GamePacks.Update(GlobalVariable.localBundlePath_, new PatchFiles(patches));
        if (gateway is not null)
        {
            keys = Path.GetFullPath(keys ?? Path.Combine(data, "keys"));
            ClientLinkStrategy.UseKeys(ReadKey(keys, "client-key.xml", isPair: true), ReadKey(keys, "server-public-key.xml", isPair: false));
            UseGateway(gateway);
            return null;
        }
        var clock = new ServerClock();
        clock.Advance(ahead);
        var servers = StandIn.Start(new()
        {
            DataFolder = Path.Combine(data, "server"),
            PatchFolder = patches,
            GatewayPort = port,
            Clock = clock,
            Host = static () => Logics.User.MyId,
            Referees = new Referee.Referees(Folders.Content, patches, static text => Log.Warning("[referee] " + text)),
            TeachesNewPlayers = teaches,
            Log = static text => Log.Information("[server] " + text),
        });
        if (servers.Loss is { } loss) StartNotices.OnStoreDamaged(loss.Folder, loss.CopyTime);
        if (servers.HasLostKey) StartNotices.OnServerKeyLost(Path.Combine(data, "server"));
        ClientLinkStrategy.UseKeys(servers.ClientKey, servers.ServerKey);
        UseGateway(servers.Gateway);
        return servers;
    }

    private static string ReadKey(string folder, string name, bool isPair)
    {
        try
        {
            string key = File.ReadAllText(Path.Combine(folder, name));
            return KeyFile.IsSound(key, isPair) ? key : throw new InvalidDataException($"{name} holds no key.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            throw new KeysException(folder, e);
        }
    }

    private static void UseGateway(string host) =>
        ServerHosts.DevelopmentGateway = ServerHosts.Gateway = ServerHosts.JapanGateway = host;
}

/// <summary>The keys of a remote server are missing or damaged.</summary>
internal sealed class KeysException(string folder, Exception cause) : IOException($"No keys in {folder}: {cause.Message}", cause)
{
    public string Folder { get; } = folder;
}
