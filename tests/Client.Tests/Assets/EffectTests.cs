/*
 * Checks how effects are spawned, sorted, counted, culled and packed into an atlas, by calling the
 * managers directly and stepping the world's frames. The constructor puts a clock, a GlintManager
 * and a parent node into the world and then initializes the pool agent. The test framework makes a
 * new instance for each test, so the fields are not shared between tests. The effect counters and
 * their limits are reached through static members, which is why the counting test sets and resets
 * them itself.
 */
using System.Numerics;
using DesignConfig;
using Host;
using Pool;
using static GlintManager;

namespace Client.Tests.Assets;

public class EffectTests : AssetWorld
{
    private readonly GlintManager glints;
    private readonly Transform node;

    public EffectTests()
    {
        GameStart.Define();
        new SceneObject("time").AddComponent<QelTime>();
        glints = new SceneObject("glints").AddComponent<GlintManager>();
        node = new SceneObject("node").Transform;
        PoolAgent.Initialize();
    }

    [Fact]
    public void A_node_shows_an_effect_once_and_for_its_time()
    {
        // The 2 is read back as the scale, and the 0.3 is the time after which the effect switches
        // itself off, which the wait further down relies on.
        var first = glints.SpawnEffectToTransform("effect/heal", node, 0.3f, 2, true, null)!;
        Assert.Equal((node, 2f), (first.transform.Parent, first.Scale));
        ZORGlint? wrapper = null;
        // A time of -1 sets no end: this effect is still active after the first has gone and 100
        // more steps have run. The callback keeps the wrapper, which is the handle for ending it
        // by hand.
        var second = glints.SpawnEffectToTransform(PoolItem.Type.UI, eEffectTag.TouchLoop, node, -1, 1, true, w => wrapper = w)!;
        // The same tag on the same node again must not put a second active xtouchloop under it.
        glints.SpawnEffectToTransform(PoolItem.Type.UI, eEffectTag.TouchLoop, node, -1, 1, true, null);
        Assert.Single(node.Children, c => c.Name == "xtouchloop" && c.SceneObject.ActiveSelf);
        StepUntil(() => !first.gameObject.ActiveSelf);
        Step(100);
        Assert.True(second.gameObject.ActiveSelf);
        // Passing the wrapper by ref lets the call switch the effect off and set the caller's
        // variable to null in one go.
        ClearGlint(ref wrapper);
        Assert.False(second.gameObject.ActiveSelf);
        Assert.Null(wrapper);
    }

    [Fact]
    public void Lines_are_handed_out_like_other_effects()
    {
        var lines = new SceneObject("lines").AddComponent<LineEffectManager>();
        LineEffect? line = null;
        // The callback has to run before DequeueObject returns, as line is used in the next
        // statement with no step between.
        lines.DequeueObject<LineEffect>("line_chain", taken => line = taken);
        line!.lineRenderer_!.Points.AddRange([Vector3.Zero, Vector3.UnitX]);
        // Activating the object is what makes the line visible, and giving it back takes it out
        // again; neither needs a frame.
        line.gameObject.SetActive(true);
        Assert.Equal([line.lineRenderer_], LineRenderer.Visible);
        lines.EnqueueObject(line);
        Assert.Empty(LineRenderer.Visible);
    }

    [Fact]
    public void Effects_in_windows_are_sorted_with_them()
    {
        var window = new SceneObject("window").AddComponent<UIBase>();
        window.SortingOrder = 40;
        // The sorting order is the window's 40 plus the offset 2, so 42.
        GetGlintOnTheUI(eEffectTag.BattleVictory, window, 2, node, out var glint, true);
        Assert.Equal(("UI", 42, node), (glint!.Glint.sortingLayerName, glint.Glint.sortingOrder, glint.transform.Parent));
        Assert.True(glint.GetComponent<Effect>()!.Playing);
        // Without a window there is nothing to sort with, and the out value is null.
        GetGlintOnTheUI(eEffectTag.BattleVictory, null, node, out var none, true);
        Assert.Null(none);
        // Here the order is a bare number instead of a window, and the effect is handed over
        // inactive.
        GetGlintOnSortingOrderFromResources(false, eEffectTag.Touch, 7, node, out var touch, true);
        Assert.Equal(("xtouch", false), (touch!.Name, touch.gameObject.ActiveSelf));
    }

    [Fact]
    public void Each_side_shows_so_many_effects()
    {
        (OptimizationConfig.Config.maxBattleEffectCount_, OptimizationConfig.Config.maxBattleHitEffectCount_) = (15, 7);
        // The counts are static, so whatever was counted before has to go first.
        ResetEffectCount();
        // Half of 15, rounded down, lets this side show 7 effects: after six there is room for
        // another, after the seventh there is none.
        SetEffectCountMode(true, eEffectCountMode.Count_Half);
        for (int i = 0; i < 6; i++) SetEffectCount(true, true, false);
        Assert.True(IsEffectRender(true, false));
        SetEffectCount(true, true, false);
        // The full count stops ordinary effects alone; those asked for with true as the second
        // argument are still allowed on this side.
        Assert.Equal([false, true, false], [IsEffectRender(true, false), IsEffectRender(true, true), IsEffectRender(false, false)]);
        // Nine are taken off where seven were counted, and with one added after that the side is
        // below its limit again.
        for (int i = 0; i < 9; i++) SetEffectCount(true, false, false);
        SetEffectCount(true, true, false);
        Assert.True(IsEffectRender(true, false));
    }

    [Fact]
    public void Effects_out_of_sight_are_switched_off()
    {
        // The camera stays at the origin and looks along +Z, so the object at z 5 is in view and
        // the one at z -5 lies behind it.
        var eye = new SceneObject("eye") { Tag = "MainCamera" }.AddComponent<Camera>();
        var map = new SceneObject("map");
        var seen = new SceneObject("seen", map);
        var behind = new SceneObject("behind", map);
        seen.Transform.Position = new(0, 0, 5);
        behind.Transform.Position = new(0, 0, -5);
        map.AddComponent<MapGlintManager>();
        Step(6);
        Assert.Equal([true, false], [seen.ActiveSelf, behind.ActiveSelf]);

        var board = seen.AddComponent<EffectBillBoard>();
        eye.Transform.Position = new(5, 3, 5);
        // From the board at (0, 0, 5) the camera is at an offset of (5, 3, 0). Turning about Y
        // alone drops the height of 3, which leaves the forward direction (1, 0, 0).
        board.onlyAxisY_ = true;
        Step();
        Assert.True(Vector3.Distance(Vector3.UnitX, board.Transform.Forward) < 0.001f);
    }

    [Fact]
    public void Pictures_of_a_battle_are_packed_into_one()
    {
        GameStart.Run();
        Qel.Scene.SceneManager.instance!.ChangeScene(eScene.battle);
        StepUntil(static () => GlintAtlasManager.InBattle);
        var atlas = new SceneObject("atlas").AddComponent<GlintAtlasManager>();
        atlas.glintAtlasMat = [new Material("first"), new Material("second")];
        GlintLayer[] layers = [.. Enumerable.Range(0, 3).Select(i =>
        {
            var layer = new SceneObject("layer").AddComponent<GlintLayer>();
            layer.SceneObject.SetActive(false);
            (layer.atlasType, layer.useAtlas, layer.material) = (eAtlasType.ab_front_atlas, true, new Material("own"));
            // Each layer gets a texture of its own, 50, 51 and 52 high, so the three must end at
            // different corners of the atlas.
            Rendering.ShaderConstant.SetTexture(layer.material, Rendering.ShaderConstant.Type.DiffuseTex, new Texture("t", 100, 50 + i));
            return layer;
        })];
        // The order matters: all layers are registered, then the texture is made once, and after
        // that SetEffectAtlas can move each layer over to it.
        foreach (var layer in layers) atlas.RegistEffectAtlas(layer.Transform, true);
        atlas.MakeGlintAtlasTexture();
        Assert.All(layers, layer => Assert.True(atlas.SetEffectAtlas(layer)));
        // The layer's own material is replaced by the shared one, which for ab_front_atlas is the
        // second in the list.
        Assert.All(layers, layer => Assert.Same(atlas.glintAtlasMat[1], layer.material));
        Assert.Equal(3, layers.Select(static l => l.topLeftUV).Distinct().Count());
        atlas.ClearEffectAtlas();
        Assert.False(atlas.SetEffectAtlas(layers[0]));
    }
}
