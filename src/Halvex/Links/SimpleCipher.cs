/*
 * Transforms bodies in place of a negotiated cipher: the handshake members do nothing and report
 * success, because the key comes from the settings. Transform and InverseTransform each make a
 * fresh AES transform, hand it to a CipherChain that works on the buffer, and return the length
 * that the chain gives. Both sides therefore need equal settings.
 */
using System.Security.Cryptography;

namespace Halvex;

/// <summary>Enciphers bodies with a key that both sides already have.</summary>
public sealed class SimpleCipher : IBufferTransform
{
    readonly Settings settings;
    readonly Aes algorithm = Aes.Create();

    public SimpleCipher() : this(Settings.Default) { }

    public SimpleCipher(Settings settings)
    {
        // The object is kept, not copied, and clones share it. A key replaced in it counts from
        // the next body on, while the AES object takes its sizes only here.
        this.settings = settings;
        Initialize();
    }

    void Initialize()
    {
        algorithm.BlockSize = settings.BlockSize;
        algorithm.KeySize = settings.KeySize;
        algorithm.Mode = CipherMode.ECB;
        // AES adds no padding here, so it takes whole blocks only, of 16 bytes with the default
        // 128 bits.
        algorithm.Padding = PaddingMode.None;
    }

    public int BlockSizeInBytes => settings.BlockSize / 8;

    public int KeySizeInBytes => settings.KeySize / 8;

    public int HandshakeBlockLength => 0;

    /// <summary>
    /// The clone has an AES object of its own, so disposing of one cipher leaves the other usable.
    /// </summary>
    public IBufferTransform Clone() => new SimpleCipher(settings);

    public byte[]? InitializeHandshake() => null;

    public byte[]? Handshake(byte[] challenge) => null;

    public bool FinalizeHandshake(byte[]? response) => true;

    public int Transform(Buffer buffer, int length)
    {
        Trace.Log("SimpleCipher.Transform: input length {0}", length);
        // Made anew for each body, so no cipher state passes from one body to the next.
        using var chain = new CipherChain(algorithm.CreateEncryptor(settings.Key, settings.IV));
        return chain.Encipher(buffer, length);
    }

    public int InverseTransform(Buffer buffer, int length)
    {
        Trace.Log("SimpleCipher.InverseTransform: input length {0}", length);
        using var chain = new CipherChain(algorithm.CreateDecryptor(settings.Key, settings.IV));
        return chain.Decipher(buffer, length);
    }

    public void Dispose() => algorithm.Dispose();

    /// <summary>Sizes in bits.</summary>
    public sealed class Settings
    {
        public int BlockSize { get; set; } = 128;
        public int KeySize { get; set; } = 256;
        public byte[] IV { get; set; } = [];
        public byte[] Key { get; set; } = [];

        /// <summary>What a cipher without settings uses: unless the application gives others, a key made for this process.</summary>
        public static Settings Default { get; set; } =
            new() { Key = RandomNumberGenerator.GetBytes(32), IV = RandomNumberGenerator.GetBytes(16) };
    }
}
