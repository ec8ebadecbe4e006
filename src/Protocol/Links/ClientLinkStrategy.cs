using System.Security.Cryptography;
using System.Text;
using Halvex;

namespace Qel.Shared;

/// <summary>How the client's link to the lobby server is enciphered and kept alive.</summary>
public static class ClientLinkStrategy
{
    static (string Own, string Server)? keys;

    /// <summary>
    /// Sets the client's own key pair and the server's public key, both as XML key values. Comes before any link is made;
    /// a client without keys can only talk to a server in its own process.
    /// </summary>
    public static void UseKeys(string ownKey, string serverKey) => keys = (ownKey, serverKey);

    /// <summary>What the server of these keys is shown in the place of a secret. No other server can do anything with it.</summary>
    public static string SecretForServer(string secret) => keys is var (_, server)
        ? Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(KeyFile.PublicPart(server))))
        : secret;

    public static ChannelStrategy SessionChannelStrategy() => NewChannel();

    /// <summary>Only sends heartbeats: the lobby may be silent for as long as it likes.</summary>
    public static HeartbeatStrategy SessionHeartbeatStrategy() => new ClientKeepaliveStrategy { IncomingHeartbeatEnabled = false };

    public static ChannelStrategy AuthChannelStrategy() => NewChannel();

    public static HeartbeatStrategy? AuthHeartbeatStrategy() => null;

    static BufferTransformStrategy NewChannel() => keys is var (own, server)
        ? BufferTransformStrategy.WithKeys(own, server)
        : new() { BufferTransform = new BufferTransformStack().Add(new BlockCipher()) };
}
