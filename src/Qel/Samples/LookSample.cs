using System.Collections;
using System.Numerics;
using Host;
using Rendering;

namespace Qel.Samples;

/// <summary>What can be done to a model, side by side and again and again, inside the edge that warns of a defeat.</summary>
static class LookSample
{
    private const float Round = 1.6f;

    private static readonly Color violet = Color.Hex("A45CF5");

    private static readonly Action<ModelData>[] looks =
    [
        static model => new HitElement { methodType_ = HitMethodType.Type.Long }.Run(model),
        static model => new FlashElement { color_ = violet, cycleTime_ = Round, thickness_ = 5, graph_ = DesignConfig.Curve.Constant(1) }.Run(model),
        static model => model.Stealth(new() { stealthCycleTime_ = 1, stealthFadeTime_ = 0.2f, stealthMinAlpha_ = 0.3f }),
        static model => RenderManager.ApplyDisslove(model, null, Round, 0),
        static model => new GreyscaleElement { type_ = GreyscaleElement.Type.FadeOut, cycleTime_ = 0.2f }.Run(model),
        static model => model.SceneObject.GetOrAddComponent<CharacterFadeUpdater>().Run(model, fadeOut: false),
        static model =>
        {
            model.PlayKnockback(new(0, 0, 1.5f), 0.5f, EaseType.OutQuad);
            model.Transform.LocalAngles += new Vector3(0, 180, 0);
            model.AfterImgOn(new() { duration_ = 0.6f, interval_ = 0.08f, fadeTime_ = 0.5f, afRimColor_ = violet, emissiveColor_ = violet });
        },
        static model => model.ChainLine(
            new() { chainType_ = ChainEffect.ChainType.Lightning, maxChainCount_ = 2, chainWidth_ = 0.2f, chainColor_ = violet, lifeTime_ = 0.5f },
            model.Transform.Parent!.GetComponentsInChildren<ModelData>().Take(2).Select(static other => other.Transform)),
    ];

    public static void Open()
    {
        GameStart.Define();
        Stage.Open("meadow", new(0, 4.6f, -11), new(0, .7f, 0), 30);
        var row = new SceneObject("row");
        WalkGround.Add(WalkGround.Wide);
        foreach (var (i, look) in looks.Index())
        {
            string name = $"m_{(i % 2 == 0 ? "knight_fire" : "mage_water")}_{i}";
            var model = ObjectText.Template(UnitTemplate.Plain(name).ToText(), name).Copy(row).GetComponent<ModelData>()!;
            model.SetModelInfo(name, eAniPrefix.idle);
            (model.Transform.Position, model.Transform.LocalAngles) = (new((i % 4 - 1.5f) * 2.4f, 0, i < 4 ? 1.6f : -1.6f), new(0, i == 6 ? 90 : 200, 0));
            model.StartTask(Repeat(() => look(model)));
        }
        Sheets(row);
        RenderAgent.Pass<ScreenWarning>().Alpha = 0.7f;
    }

    // A flame in shimmering air, a fall of water and a waving flag.
    private static void Sheets(SceneObject row)
    {
        var flame = Sheet("particle/flames", -3, Color.Hex("FF9A3C"));
        (flame.AddComponent<AnimationSpriteSheet>().totalCells, flame.AddComponent<DistortionEffect>().radius_) = (16, 1.2f);
        Sheet("particle/fall", 3, Color.Hex("8FD8FF")).AddComponent<AnimatedUVs>().scrollSpeed = 1;
        var flag = Sheet("white", 0, violet).AddComponent<PointCacheAnimation>();
        var waves = Enumerable.Range(0, 30).Select(static sample => MathF.Sin(sample * MathF.Tau / 30) * 12);
        flag.pointCacheData = new(4, [.. waves.SelectMany(static wave => new Vector3[] { new(-50, 0, 0), new(50, wave, wave), new(50, 40 + wave, wave), new(-50, 40, 0) })]);

        SceneObject Sheet(string picture, float x, Color tint)
        {
            var sheet = new SceneObject(picture, row).AddComponent<SheetRenderer>();
            (sheet.Picture, sheet.Tint, sheet.Transform.Position, sheet.Transform.LocalScale) = (picture, tint, new(x, 1.4f, 4.5f), new(1.2f, 2, 1));
            return sheet.SceneObject;
        }
    }

    private static IEnumerator Repeat(Action show)
    {
        yield return null;
        while (true)
        {
            show();
            yield return new WaitSeconds(Round);
        }
    }
}
