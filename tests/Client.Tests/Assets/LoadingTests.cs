/*
 * Checks how packs and their assets are loaded, shared and unloaded through the containers of
 * QelResources. InstallThree lays down three small packs, of which a needs the other two; the
 * tests load through Here or a named container, step frames until a request is done, and then read
 * the state of the packs. A pack stays loaded as long as a container or another loaded pack uses
 * it. Requests that fail must still end, as callers wait for isDone.
 */
using BundleSystem;
using BundleSystem.Datas;
using Host;
using Qel;
using Qel.Patch;

namespace Client.Tests.Assets;

public class LoadingTests : AssetWorld
{
    /// <summary>
    /// The tests compare packs.Values with lists in the order a, b, c, so another pack or another
    /// order here would upset them.
    /// </summary>
    private Dictionary<string, Bundle> InstallThree() => Install(
        ("a", ["b", "c"], [("lamp.object", "lamp at=1,2,3\n  flame"), ("note.txt", "hello"), ("cellar.scene", "stairs tag=Way\nbarrel")]),
        ("b", [], [("other.txt", "b")]),
        ("c", [], [("other.txt", "c")]));

    [Fact]
    public void A_pack_is_loaded_after_those_it_needs_and_goes_with_its_last_user()
    {
        var packs = InstallThree();
        var there = QelResources.At("there");
        Assert.Equal("lamp", ((SceneObject)Here.LoadAsset("a/lamp").obj!).Name);
        Here.LoadAsset("a/note");
        there.LoadAsset("b/other");
        // Pack b has two users, pack a which needs it and the container there. The second asset
        // that Here took from a did not raise the count of a.
        Assert.Equal([1, 2, 1], packs.Values.Select(static p => p.RefCount));

        var template = (SceneObject)Here.LoadAsset("a/lamp").obj!;
        var copy = template.Copy();
        // This takes away a and its need c, while b is still held by the other container.
        Here.Unload();
        Assert.Equal([false, true, false], packs.Values.Select(static p => p.IsLoaded));
        // The template is destroyed with its pack, and a destroyed object compares equal to null
        // although the reference is still held. The copy lives on.
        Assert.True(template == null && copy != null);
        there.Unload();
        Assert.False(packs["b"].IsLoaded);
        Assert.Equal("lamp", Here.LoadAsset("a/lamp").name);
    }

    [Fact]
    public void Loads_advance_one_step_a_frame_and_share_the_work()
    {
        var packs = InstallThree();
        var first = QelAsync.Pop();
        var second = QelAsync.Pop();
        Here.LoadAssetAsync("a/lamp", first);
        // The second request comes before the first has advanced, so both must end in the same
        // frame with the same object.
        Here.LoadAssetAsync("a/lamp", second);
        Assert.False(first.isDone);
        StepUntil(() => first.isDone);
        Assert.True(second.isDone);
        Assert.Same(first.obj, second.obj);

        SceneObject? made = null;
        var parent = new SceneObject("parent");
        var create = QelAsync.Pop();
        create.Set(a => made = a.obj as SceneObject);
        // The lamp is loaded by now, so the object is made within this call and no step is needed.
        // Its position comes from the at=1,2,3 of the asset and is kept relative to the parent.
        Here.CreateAsync(parent.Transform, "a/lamp", create);
        Assert.Equal((parent.Transform, new(1, 2, 3)), (made!.Transform.Parent, made.Transform.LocalPosition));

        var batch = Here.CreateBatch();
        batch.AddAsset("a/note", true);
        batch.AddBundle("c");
        // A pack that does not exist must neither keep the batch from ending nor log an error.
        batch.AddBundle("nowhere");
        var all = QelAsync.Pop();
        batch.ExcuteAsync(all);
        Step();
        // One step brings the batch at least half way, but not to its end.
        Assert.InRange(all.progress, 0.5f, 0.9f);
        StepUntil(() => all.isDone);
        Assert.Null(all.obj);
        Assert.True(packs["c"].IsLoaded);
        Assert.Empty(Errors);

        var none = QelAsync.Pop();
        // An empty batch has nothing to wait for and is done at once, without a frame.
        Here.CreateBatch().ExcuteAsync(none);
        Assert.True(none.isDone);
    }

    [Fact]
    public void A_scene_of_a_pack_opens_and_closes_with_its_record()
    {
        InstallThree();
        var load = QelAsync.Pop();
        Here.LoadSceneAsync("cellar", true, load);
        StepUntil(() => load.isDone);
        // Each line of the scene's text becomes a root object, in the order of the lines.
        Assert.Equal(["stairs", "barrel"], Scenes.Find("cellar")!.Roots.Select(static o => o.Name));
        // The scene belongs to the container that opened it, so unloading the container closes it.
        Here.Unload();
        Assert.Null(Scenes.Find("cellar"));

        var missing = QelAsync.Pop();
        Here.LoadSceneAsync("nowhere", true, missing);
        StepUntil(() => missing.isDone);
        // The text has to match the logged one to the letter, its spelling included.
        Assert.Contains("Error: Resources sene name : nowhere", Errors);
    }

    [Fact]
    public void An_unload_in_the_middle_of_a_load_leaves_nothing_behind()
    {
        var packs = InstallThree();
        var load = QelAsync.Pop();
        Here.CreateAsync(null, "a/lamp", load);
        // A single step leaves the load begun but not finished when the unload comes.
        Step();
        Here.Unload();
        StepUntil(() => load.isDone);
        // The request still ends, marked as an error, so that nobody waits for it forever.
        Assert.True(load.error);
        Assert.DoesNotContain(packs.Values, static p => p.IsLoaded || p.obj is not null);
    }

    [Fact]
    public void A_damaged_pack_is_put_aside_and_everybody_gets_an_answer()
    {
        var packs = InstallThree();
        string file = packs["a"].fullPath;
        // Nine bytes are missing at the end, so the pack is there but can not be read whole.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^9]);
        var load = QelAsync.Pop();
        Here.LoadAssetAsync("a/lamp", load);
        StepUntil(() => load.isDone);
        // The caller gets an Asset with nothing in it rather than no Asset at all.
        Assert.Null(((Asset)load.obj!).obj);
        Assert.False(Here.LoadAsset("a/note").IsLoaded);
        Assert.False(File.Exists(file));
    }

    [Fact]
    public void Containers_end_with_the_scene_unless_they_are_to_stay()
    {
        var packs = InstallThree();
        Here.LoadAsset("b/other");
        var lasting = QelResources.At("lasting");
        lasting.DontDestroyContainer = true;
        lasting.LoadAsset("c/other");
        QelResources.UnloadAll(false);
        Assert.Equal([false, false, true], packs.Values.Select(static p => p.IsLoaded));
        // With true, even containers marked with DontDestroyContainer are unloaded.
        QelResources.UnloadAll(true);
        Assert.False(packs["c"].IsLoaded);

        Here.LoadAsset("b/other");
        Here.IncObjectReference();
        // When the references fall back to zero the container is unloaded, with no call of Unload.
        Here.DecObjectReference();
        Assert.False(packs["b"].IsLoaded);
    }

    [Fact]
    public void Images_wait_for_their_atlas_together()
    {
        // Entries ending in .few become an atlas that knows two sprites, coin and nothing, and
        // answers null for other names.
        ContentKinds.Set(".few", static (name, content) => new SpriteAtlas(name, sprite => sprite is "coin" or "nothing" ? new Sprite("icons/" + sprite) : null));
        // The icon path a/b leads to the entry icon_a_b of this pack.
        Install(("spriteatlas_icons_kor", [], [("icon_a_b.few", "")]));
        Image[] images = [.. Enumerable.Range(0, 3).Select(static i => new SceneObject($"image {i}", ui: true).AddComponent<Image>())];
        var icons = new Icon();
        // All three are asked for before the atlas is loaded, so the images stay disabled until it
        // arrives and serves them together.
        icons.GetIcon("a/b", "coin", images[0]);
        icons.At("a/b").Get("strange", "nothing", images[1]);
        icons.At("a/b").Get(7, images[2]);
        Assert.DoesNotContain(images, static i => i.Enabled);
        StepUntil(() => images[0].Enabled);
        // The atlas has no strange, so the second image shows the other name it was given. For 7
        // there is no sprite, and that image stays disabled.
        Assert.Equal(["icons/coin", "icons/nothing", null], images.Select(static i => i.Sprite?.Name));
        Assert.False(images[2].Enabled);
        // The atlas is loaded now, so the sprite is set within the call.
        icons.GetIcon("a/b", "nothing", images[2]);
        Assert.Equal("icons/nothing", images[2].Sprite!.Name);

        var preload = QelAsync.Pop();
        // Loading an atlas that does not exist must still finish.
        icons.At("missing").LoadAsync(preload);
        StepUntil(() => preload.isDone);
        Assert.Null(Icon.GetSprite("coin", new SceneObject("missing").AddComponent<IconList>()));
    }
}
