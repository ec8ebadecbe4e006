using System.Security.Cryptography;
using System.Text;

namespace Server.Players;

/// <summary>One file for each player, always whole: a kill leaves the state before a change or after it.</summary>
internal sealed class PlayerStore : IDisposable
{
    private readonly string folder;
    private readonly Action<string> log;
    private readonly Dictionary<long, Player> players = [];
    private readonly FileStream claim;

    public PlayerStore(string folder, Action<string> log)
    {
        (this.folder, this.log) = (folder, log);
        Directory.CreateDirectory(folder);
        try
        {
            // Two servers would overwrite each other's players. The claim ends with the process, however that ends.
            claim = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e)
        {
            throw new IOException($"The players in {folder} are in use. Is the game already running?", e);
        }
        foreach (string file in Directory.EnumerateFiles(folder, "*.json")) Load(file);
    }

    public void Dispose() => claim.Dispose();

    public static string Hash(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    public static string NewToken() => Convert.ToHexString(RandomNumberGenerator.GetBytes(24));

    public IEnumerable<Player> All => players.Values;

    public Player? Find(long id) => players.GetValueOrDefault(id);

    public Player? Find(Func<Player, bool> test) => players.Values.FirstOrDefault(test);

    public bool IsNameTaken(string nickname, Player? by = null) =>
        players.Values.Any(p => p != by && string.Equals(p.Profile.Nickname, nickname, StringComparison.OrdinalIgnoreCase));

    public Player Add()
    {
        long id = players.Count == 0 ? 1001 : players.Keys.Max() + 1;
        var player = NewPlayer.Create(id);
        players.Add(id, player);
        return player;
    }

    public void Save(Player player)
    {
        string file = Path.Combine(folder, player.Id + ".json"), fresh = file + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(fresh, options))
        {
            stream.Write(PlayerJson.Write(player));
            stream.Flush(flushToDisk: true);
        }
        File.Move(fresh, file, overwrite: true);
        player.Changed = false;
    }

    private void Load(string file)
    {
        try
        {
            if (PlayerJson.Read(File.ReadAllBytes(file)) is { } player) players[player.Id] = player;
        }
        catch (System.Text.Json.JsonException e)
        {
            log($"The player in {Path.GetFileName(file)} can't be read and is kept aside: {e.Message}");
            File.Move(file, file + ".damaged", overwrite: true);
        }
    }
}
