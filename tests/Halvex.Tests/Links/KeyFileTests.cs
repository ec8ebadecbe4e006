/*
 * Checks that KeyFile.Read refuses missing, damaged or incomplete keys with a KeyFileException,
 * which in the first test must also carry the path of the file.
 */
namespace Halvex.Tests.Links;

public class KeyFileTests
{
    [Theory]
    [InlineData(null), InlineData(""), InlineData("\0\0\0\0"), InlineData("<RSAKeyValue><Modulus>AQ"), InlineData("<RSAKeyValue></RSAKeyValue>")]
    public void A_key_from_elsewhere_that_is_missing_or_damaged_is_named(string? content)
    {
        string path = Path.Combine(Directory.CreateTempSubdirectory("key-").FullName, "key.xml");
        // Null stands for a file that doesn't exist, unlike the empty string, which writes an
        // empty one.
        if (content is not null) File.WriteAllText(path, content);
        Assert.Equal(path, Assert.Throws<KeyFileException>(() => KeyFile.Read(path, isPair: false)).Path);
        Directory.Delete(Path.GetDirectoryName(path)!, recursive: true);
    }

    [Fact]
    public void A_public_key_is_no_pair()
    {
        string path = Path.GetTempFileName(), key = KeyFile.PublicPart(KeyFile.Create());
        File.WriteAllText(path, key);
        Assert.Equal(key, KeyFile.Read(path, isPair: false));
        // The very text that was just read as a public key lacks the private part that a pair
        // needs.
        Assert.Throws<KeyFileException>(() => KeyFile.Read(path, isPair: true));
        File.Delete(path);
    }
}
