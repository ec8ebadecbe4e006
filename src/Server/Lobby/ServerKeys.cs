using Halvex;

namespace Server.Lobby;

/// <summary>The key pairs of the server and its clients, in the data folder.</summary>
internal sealed class ServerKeys
{
    public ServerKeys(string folder)
    {
        ServerPair = KeyFile.LoadOrCreate(Path.Combine(folder, "server-key.xml"));
        ClientPair = KeyFile.LoadOrCreate(Path.Combine(folder, "client-key.xml"));
        ServerPublic = KeyFile.PublicPart(ServerPair);
        // For clients elsewhere: this and the client's pair are all they need.
        File.WriteAllText(Path.Combine(folder, "server-public-key.xml"), ServerPublic);
    }

    public string ServerPair { get; }

    public string ServerPublic { get; }

    public string ClientPair { get; }

    /// <summary>Notes the server's first key and tells whether another has taken its place, of which the player hasn't read yet. Clients
    /// derive their secrets from it, so it is worth a warning.</summary>
    public bool NoteIn(Store store)
    {
        var known = store.Get<KnownKey>();
        if (known.Public.Length == 0) known.Public = ServerPublic;
        return ServerPublic != known.Public && ServerPublic != known.Told;
    }
}

[Saved("server key")]
public sealed class KnownKey
{
    /// <summary>The first one.</summary>
    public string Public { get; set; } = "";

    /// <summary>The one that has taken its place, as soon as the player has read of it.</summary>
    public string Told { get; set; } = "";
}
