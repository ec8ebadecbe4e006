/*
 * Tests AssetBundleManager with single files that are loaded by their full path and handed to a
 * callback. Zips made by the test serve as bundles, one with an object and one with a text.
 */
using Host;

namespace Client.Tests.Assets;

public class BundleFileTests : AssetWorld
{
    [Fact]
    public void Single_objects_are_loaded_by_the_path_of_their_file()
    {
        var manager = new SceneObject("manager").AddComponent<AssetBundleManager>();
        manager.Init();
        string lamp = Path.Combine(Folder, "lamp.ab"), note = Path.Combine(Folder, "note.ab");
        File.WriteAllBytes(lamp, Zip(("lamp.object", "lamp")));
        File.WriteAllBytes(note, Zip(("note.txt", "hello")));
        var got = new List<object?>();
        // The lamp is asked for twice to show that ReturnClone gives two different objects. The
        // missing file still gets an answer, a null, so four answers are awaited.
        foreach (string path in (string[])[lamp, lamp, note, Path.Combine(Folder, "missing.ab")]) manager.assetBundleLoad(path, got.Add, eBundleLoadType.ReturnClone);
        PlayUntil(() => got.Count == 4);
        var lamps = got.OfType<SceneObject>().ToArray();
        Assert.Equal(["lamp", "lamp"], lamps.Select(static o => o.Name));
        Assert.NotSame(lamps[0], lamps[1]);
        Assert.Equal("hello", Assert.Single(got.OfType<TextAsset>()).Text);
        Assert.Single(got, static o => o is null);

        SceneObject? template = null;
        manager.assetBundleLoad(lamp, o => template = (SceneObject)o!, eBundleLoadType.UseOrignal);
        Step();
        // The mark has to be set before SceneBundleTerminate, which would otherwise be free to
        // drop the lamp's template.
        manager.SetDontDestroyEntry(lamp);
        manager.SceneBundleTerminate();
        Assert.True(template != null);
        manager.assetBundleLoad(note, got.Add, eBundleLoadType.UseOrignal);
        // The answer does not come within the call: the count is still 4 and reaches 5 only when
        // the world has played on.
        Assert.Equal(4, got.Count);
        PlayUntil(() => got.Count == 5);
    }
}
