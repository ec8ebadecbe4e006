/*
 * Enciphers one direction under a random AES key of its own and deciphers the other under the
 * peer's. InitializeHandshake makes the own secret and enciphers it for the peer, Handshake takes
 * the peer's secret and returns it, and FinalizeHandshake compares what came back with the own
 * one. Transform needs the first of these calls and InverseTransform the second; until then Ready
 * throws. The chains run on from body to body, so bodies have to be deciphered in the order of
 * their enciphering, and each session needs an instance of its own, which Clone gives.
 */
using System.Security.Cryptography;

namespace Halvex;

/// <summary>
/// Enciphers bodies with AES under a fresh key for each direction. Each side sends its key under the other's public RSA
/// key and gets it back under its own, which proves who the other is.
/// </summary>
public sealed partial class BlockCipher : IBufferTransform
{
    readonly Settings settings;
    readonly Aes algorithm = Aes.Create();
    /// <summary>
    /// The own AES key followed by its initialization vector, kept for comparison with the peer's
    /// response; empty before InitializeHandshake.
    /// </summary>
    byte[] secret = [];
    CipherChain? encryption;
    CipherChain? decryption;

    public BlockCipher() : this(Settings.Default) { }

    public BlockCipher(Settings settings)
    {
        this.settings = settings;
        algorithm.BlockSize = settings.BlockSize;
        algorithm.KeySize = settings.KeySize;
        algorithm.Mode = CipherMode.CBC;
        // CipherChain pads each body itself, which lets one transform run on over many bodies.
        algorithm.Padding = PaddingMode.None;
    }

    public int BlockSizeInBytes => settings.BlockSize / 8;

    public int KeySizeInBytes => settings.KeySize / 8;

    /// <summary>
    /// An RSA ciphertext is as long as the key: 2048 bits give 256 bytes. BufferTransformStack cuts
    /// the joined blocks by this length.
    /// </summary>
    public int HandshakeBlockLength => settings.RsaKeySize / 8;

    public IBufferTransform Clone() => new BlockCipher(settings);

    public byte[] InitializeHandshake()
    {
        // With a 256-bit key and 128-bit blocks this makes 32 + 16 = 48 bytes, the key first and
        // the vector behind it.
        secret = RandomNumberGenerator.GetBytes(KeySizeInBytes + BlockSizeInBytes);
        encryption = new(algorithm.CreateEncryptor(secret[..KeySizeInBytes], secret[KeySizeInBytes..]));
        return settings.PeerRsa.Encrypt(secret, RSAEncryptionPadding.Pkcs1);
    }

    public byte[] Handshake(byte[] challenge)
    {
        byte[] peerSecret = settings.MyRsa.Decrypt(challenge, RSAEncryptionPadding.Pkcs1);
        if (peerSecret.Length != KeySizeInBytes + BlockSizeInBytes) throw new CryptographicException("the peer's key has the wrong length");
        decryption = new(algorithm.CreateDecryptor(peerSecret[..KeySizeInBytes], peerSecret[KeySizeInBytes..]));
        return settings.PeerRsa.Encrypt(peerSecret, RSAEncryptionPadding.Pkcs1);
    }

    /// <summary>
    /// The test of the length refuses a response that comes before InitializeHandshake, when there
    /// is no secret to compare.
    /// </summary>
    public bool FinalizeHandshake(byte[]? response) =>
        response != null && secret.Length > 0 &&
        CryptographicOperations.FixedTimeEquals(settings.MyRsa.Decrypt(response, RSAEncryptionPadding.Pkcs1), secret);

    public int Transform(Buffer buffer, int length)
    {
        if (Trace.IsOn(TraceLevel.Trace)) Trace.Log("BlockCipher.Transform: input length {0}", length);
        return Ready(encryption).Encipher(buffer, length);
    }

    public int InverseTransform(Buffer buffer, int length)
    {
        if (Trace.IsOn(TraceLevel.Trace)) Trace.Log("BlockCipher.InverseTransform: input length {0}", length);
        return Ready(decryption).Decipher(buffer, length);
    }

    public void Dispose()
    {
        CryptographicOperations.ZeroMemory(secret);
        encryption?.Dispose();
        decryption?.Dispose();
        algorithm.Dispose();
    }

    static CipherChain Ready(CipherChain? chain) => chain ?? throw new CryptographicException("the keys aren't exchanged yet");
}
