/*
 * Measures GamePacks.Update and asserts nothing: three runs over the same folder print their
 * times, then the total size and up to 80 files are listed.
 */
using Host;
using Packs;
using Qel.Tables;

namespace Client.Tests.Assets;

public class GamePackTests : ClientWorld
{
    [Fact]
    public void Time()
    {
        var files = new PatchFiles(Path.Combine(Folder, "patch"));
        for (int i = 0; i < 3; i++)
        {
            var start = DateTime.Now;
            GamePacks.Update(Path.Combine(Folder, "packs"), files);
            Console.WriteLine($"{(DateTime.Now - start).TotalMilliseconds} ms");
            // The second run finds what the first one left, and the third has to do without
            // made-from.txt, so the three times can be compared.
            if (i == 1) File.Delete(Path.Combine(Folder, "packs", "made-from.txt"));
        }
        Console.WriteLine(Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Sum(f => new FileInfo(f).Length));
        foreach (var f in Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Take(80)) Console.WriteLine(f[Folder.Length..] + " " + new FileInfo(f).Length);
    }
}
