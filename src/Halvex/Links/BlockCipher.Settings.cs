/*
 * Holds the block, key and RSA sizes and the RSA keys that a BlockCipher works with. Build copies
 * the builder's values through Create and then loads both XML keys; after Create alone, the RSA
 * objects don't hold those keys yet. Default gives the settings that the application has assigned,
 * or else a set generated once.
 */
using System.Security.Cryptography;

namespace Halvex;

public sealed partial class BlockCipher
{
    /// <summary>Sizes in bits, and RSA keys as XML key values.</summary>
    public class SettingsBuilder
    {
        public int BlockSize { get; set; }
        public int KeySize { get; set; }
        public int RsaKeySize { get; set; }
        public string MyPrivateKey { get; set; } = "";
        public string PeerPublicKey { get; set; } = "";

        public Settings Build()
        {
            var settings = Settings.Create(this);
            ImportRsaParameters(settings.MyRsa, MyPrivateKey);
            ImportRsaParameters(settings.PeerRsa, PeerPublicKey);
            return settings;
        }

        public static void ImportRsaParameters(RSA rsa, string xml) => rsa.FromXmlString(xml);
    }

    public sealed class Settings : SettingsBuilder
    {
        /// <summary>
        /// Generating RSA keys is slow, so it waits until Default is read with nothing assigned.
        /// Lazy then gives the same result to all threads.
        /// </summary>
        static readonly Lazy<Settings> ownKeys = new(WithOwnKeys);
        static Settings? chosen;

        /// <summary>What a cipher without settings uses: unless the application gives others, keys made for this process.</summary>
        public static Settings Default
        {
            get => chosen ?? ownKeys.Value;
            // Ciphers that exist already keep the settings they were made with.
            set => chosen = value;
        }

        public RSA MyRsa { get; set; } = RSA.Create();
        public RSA PeerRsa { get; set; } = RSA.Create();

        /// <summary>Settings with the builder's values but no keys loaded.</summary>
        public static Settings Create(SettingsBuilder builder) => new()
        {
            BlockSize = builder.BlockSize,
            KeySize = builder.KeySize,
            RsaKeySize = builder.RsaKeySize,
            MyPrivateKey = builder.MyPrivateKey,
            PeerPublicKey = builder.PeerPublicKey,
        };

        static Settings WithOwnKeys()
        {
            // The peer's key is the public half of the own one, so a handshake succeeds only if
            // both ends use this same key pair.
            string key = KeyFile.Create();
            return new SettingsBuilder
            {
                BlockSize = 128, KeySize = 256, RsaKeySize = KeyFile.Bits, MyPrivateKey = key, PeerPublicKey = KeyFile.PublicPart(key),
            }.Build();
        }
    }
}
