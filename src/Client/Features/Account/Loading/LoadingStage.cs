using System.Numerics;
using Host;

/// <summary>What the loading screen shows: a place, or a hero on his stage. A camera of its own looks at it.</summary>
public sealed class LoadingStage : Component
{
    /// <summary>Seen by this camera alone.</summary>
    private const int OwnLayer = 31;

    private const short HeroPicture = 1;

    private ModelRenderer place = null!, hero = null!;

    public Camera Eye { get; private set; } = null!;

    public static LoadingStage Make()
    {
        var root = new SceneObject("loading stage");
        root.Persist();
        root.SetActive(false);
        var stage = root.AddComponent<LoadingStage>();
        stage.place = Body(root, "place");
        stage.hero = Body(root, "hero");
        stage.hero.Transform.LocalAngles = new(0, 180, 0);
        stage.hero.SceneObject.AddComponent<Animator>();
        stage.Eye = new SceneObject("eye", root).AddComponent<Camera>();
        (stage.Eye.Mask, stage.Eye.Target) = (1 << OwnLayer, "loading");
        return stage;
    }

    public void Show(LoaingTipTable? tip)
    {
        bool showsHero = tip is { LoadingType: HeroPicture };
        hero.SceneObject.SetActive(showsHero);
        place.Model = "place/" + (showsHero ? "stage" : tip?.ImageName ?? "town");
        if (showsHero) hero.Model = "unit/" + IconAtlases.ModelOf(tip!.ImageName);
        // A hero leaves room for what is written about him.
        float aside = tip is { ReversalValue: true } ? -1 : 1;
        var (from, to, angle) = showsHero
            ? (new Vector3(0.8f * aside, 1.3f, -6.4f), new Vector3(0.7f * aside, 0.95f, 0), 22f)
            : ViewOf(tip?.ImageName ?? "town");
        (Eye.Transform.Position, Eye.FieldOfView) = (from, angle);
        Eye.Transform.LookAt(to);
        SceneObject.SetActive(true);
    }

    public void Clear() => SceneObject.SetActive(false);

    private static (Vector3 From, Vector3 To, float Angle) ViewOf(string place) => place.Split('_')[0] switch
    {
        "town" => (new(0.1f, 1.3f, -4.9f), new(0.1f, 1.7f, 0), 40),
        "meadow" => (new(0, 2.6f, -10.2f), new(0, 1.9f, 1), 36),
        _ => (new(0, 2.2f, -9), new(0, 1.8f, 1), 36),
    };

    private static ModelRenderer Body(SceneObject below, string name) =>
        new SceneObject(name, below) { Layer = OwnLayer }.AddComponent<ModelRenderer>();
}
