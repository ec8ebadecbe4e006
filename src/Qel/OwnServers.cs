using Halvex;
using Host;
using Packs;
using Qel.Patch;
using Qel.Shared;
using Qel.Tables;
using Server;
using Server.Lobby;
using Server.Storage;

namespace Qel;

/// <summary>
/// Which servers the game talks to: those in its own process, unless a gateway is named. A remote
/// server is known by its keys, which its owner hands out as two files.
/// </summary>
internal static class OwnServers
{
    /// <summary>What a first start writes by the time a player is in the town, and some more.</summary>
    private const long RoomForStart = 64 << 20;
    private const int DiskFull = 112;

    /// <summary>The system's error for a disk that can't be written to.</summary>
    private static readonly int readOnlyDisk = OperatingSystem.IsWindows() ? unchecked((int)0x80070013) : 30;

    /// <summary>How servers of others are spoken to, and where packs come from.</summary>
    public static void Choose(Options given)
    {
        ServerHosts.UseTls = !given.Has("--no-tls");
        if (given["--packs"] is { } web) (Setting.Source, ServerHosts.DevelopmentPatches) = (Setting.UseBundleType.WWWTestBundle, web.TrimEnd('/'));
        if (given["--pack-service"] is { } service) (Setting.Source, DownloadKit.Server) = (Setting.UseBundleType.ToastBundle, service);
    }

    /// <summary>Starts them, or points the game to the named gateway with the keys from a folder.</summary>
    public static IDisposable? Join(string data, string? gateway, string? keys, int port, TimeSpan ahead, bool teaches)
    {
        // A disk that fills up on the way would end the start anywhere. Nobody knows how much room is left in a shared folder of Windows.
        if (!data.StartsWith(@"\\", StringComparison.Ordinal) && new DriveInfo(data).AvailableFreeSpace < RoomForStart) throw new IOException("The disk is full.", DiskFull);
        string patches = Path.Combine(data, "patches");
        GamePacks.Update(GlobalVariable.localBundlePath_, new PatchFiles(patches));
        if (gateway is not null)
        {
            keys = Path.GetFullPath(keys ?? Path.Combine(data, "keys"));
            ClientLinkStrategy.UseKeys(
                KeyFile.Read(Path.Combine(keys, "client-key.xml"), isPair: true),
                KeyFile.Read(Path.Combine(keys, "server-public-key.xml"), isPair: false)
            );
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
        if (servers.Loss is { } loss)
            StartNotices.OnStoreDamaged(loss.Folder, loss.CopyTime, told: () => Task.Run(() => servers.Change(static realm => realm.Store.Remove<StoreLoss>(0))));
        if (servers.HasLostKey)
            StartNotices.OnServerKeyLost(Path.Combine(data, "server"), told: () => Task.Run(() => servers.Change(realm => realm.Store.Get<KnownKey>().Told = servers.ServerKey)));
        ClientLinkStrategy.UseKeys(servers.ClientKey, servers.ServerKey);
        UseGateway(servers.Gateway);
        return servers;
    }

    /// <summary>What has kept them from starting, for the screen that the game still reaches.</summary>
    public static void TellWhy(Exception obstacle, string data)
    {
        Log.Error(obstacle.Message);
        switch (obstacle)
        {
            case FolderInUseException: StartNotices.OnAlreadyRunning(); break;
            case KeyFileException key: StartNotices.OnNoKey(key.Path); break;
            case UnauthorizedAccessException: StartNotices.OnNoAccess(data); break;
            case IOException when PatchErrors.IsDiskFull(obstacle): StartNotices.OnFullDisk(); break;
            case IOException when obstacle.HResult == readOnlyDisk: StartNotices.OnReadOnlyDisk(data); break;
            default: StartNotices.OnNoServers(obstacle.Message); break;
        }
    }

    private static void UseGateway(string host) =>
        ServerHosts.DevelopmentGateway = ServerHosts.Gateway = ServerHosts.JapanGateway = host;
}
