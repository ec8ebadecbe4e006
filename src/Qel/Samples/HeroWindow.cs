using System.Numerics;
using Host;

namespace Qel.Samples;

/// <summary>A list of portraits beside the picture of a camera of its own.</summary>
[Template("samples/heroes", Frame.Screen)]
sealed class HeroWindow : Component
{
    public const int ViewLayer = 9;

    [Ui] private ScrollView list_ = null!;
    [Ui(Width = 360, Height = 420)] private RawImage view_ = null!;
    private Camera eye = null!;
    private ModelRenderer shown = null!;

    protected override void OnStart()
    {
        var grid = list_.Content!.GetComponent<GridLayout>()!;
        (grid.CellSize, grid.LimitCount) = (new(114, 114), 6);
        view_.Rect.Pin(1, 110, 540);
        eye = new SceneObject("hero eye", SceneObject).AddComponent<Camera>();
        (eye.Target, eye.TargetSize, eye.Mask, eye.FieldOfView) = ("hero", view_.Rect.Size * 2, 1 << ViewLayer, 26);
        eye.Transform.Position = new(0, 1.25f, -5);
        eye.Transform.LookAt(new(0, .95f, 0));
        shown = Stage.Unit(Look(0), default, 198, "idle");
        shown.SceneObject.Layer = ViewLayer;
        view_.View = eye;
        for (int i = 0; i < 24; i++) Templates.Get<HeroCard>().Copy(list_.Content!.SceneObject).GetComponent<HeroCard>()!.Show(i, this);
    }

    protected override void OnFrame()
    {
        if (Controls.Pressed(Key.Escape)) OnClose();
    }

    protected override void OnDestroyed() => Destroy(shown.SceneObject);

    public static string Look(int number) => $"hero?seed={400 + number * 3}&class={number % 8}&element={number * 7 % 5}";

    public void Choose(int number) => shown.Model = "unit/" + Look(number);

    [Click] private void OnClose() => Destroy(SceneObject);
}

[Template("samples/hero", Frame.Card, Width = 114, Height = 114)]
sealed class HeroCard : Component
{
    [Ui] private Image portrait_ = null!;
    private HeroWindow window = null!;
    private int number;

    public void Show(int which, HeroWindow on)
    {
        (number, window) = (which, on);
        portrait_.Sprite = "portrait/" + HeroWindow.Look(which);
    }

    [Click(ClickAttribute.Self)] private void OnChoose() => window.Choose(number);
}
