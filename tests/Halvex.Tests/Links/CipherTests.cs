/*
 * Checks the cipher between two transforms and the handling of key files, without any connection.
 * Both transforms shake hands once and then carry every length and offset in one run, so a chain
 * that lost its place would spoil the frames after it.
 */
using System.Security.Cryptography;

namespace Halvex.Tests;

public class CipherTests
{
    [Fact]
    public void BothDirectionsKeepTheirChainsWhateverTheLengthAndPlace()
    {
        string a = KeyFile.Create(), b = KeyFile.Create();
        // Keys may come with line breaks around and within them.
        var one = BufferTransformStrategy.WithKeys($"\r\n{a.Insert(40, "\r\n")}\r\n", KeyFile.PublicPart(b)).BufferTransform!;
        var other = BufferTransformStrategy.WithKeys(b, KeyFile.PublicPart(a)).BufferTransform!;
        // Each side opens once, the other answers, and the opener checks the answer; both
        // directions need this before data can flow.
        Assert.True(one.FinalizeHandshake(other.Handshake(one.InitializeHandshake()!)));
        Assert.True(other.FinalizeHandshake(one.Handshake(other.InitializeHandshake()!)));

        foreach (int length in (int[])[0, 15, 16, 4095, 4096, 8191, 10_000])
            foreach (int offset in (int[])[0, 1, 15, 4090])
            {
                byte[] plain = RandomNumberGenerator.GetBytes(length);
                // Odd offsets travel the other way, so the two chains advance in turns.
                var (from, to) = offset % 2 == 0 ? (one, other) : (other, one);
                using var sent = new Buffer();
                sent.Write(plain);
                int enciphered = from.Transform(sent, length);
                // Padding fills up to the next full block and adds a whole one if there is nothing
                // to fill: 15 gives 16, 16 gives 32 and 0 gives 16.
                Assert.Equal(length / 16 * 16 + 16, enciphered);
                Assert.Equal(enciphered, sent.Length);

                // A frame rarely begins at the start of a block.
                using var received = new Buffer();
                received.Write(new byte[offset]);
                received.Write(sent.ToArray());
                received.Shrink(offset);
                Assert.Equal(length, to.InverseTransform(received, enciphered));
                Assert.Equal(plain, received.ToArray()[..length]);
            }
    }

    [Fact]
    public void AKeyIsMadeOnceAndKeptFromOthers()
    {
        string path = Path.Combine(Directory.CreateTempSubdirectory().FullName, "keys", "own.xml");
        // The folder "keys" doesn't exist yet, so it has to be made along with the file.
        string key = KeyFile.LoadOrCreate(path);
        Assert.Equal(key, KeyFile.LoadOrCreate(path));
        // D is the element that holds the private exponent in RSA key XML.
        Assert.DoesNotContain("<D>", KeyFile.PublicPart(key));
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(path));
    }
}
