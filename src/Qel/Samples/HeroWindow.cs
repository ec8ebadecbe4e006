using System.Numerics;
using Host;
using static Kit;

namespace Qel.Samples;

/// <summary>A list of portraits beside the picture of a camera of its own.</summary>
[Template("samples/heroes")]
sealed class HeroWindow : Component, ILook
{
    public const int ViewLayer = 9;

    [Ui] private ScrollRectEx list_ = null!;
    [Ui] private RawImage view_ = null!;
    private Camera eye = null!;
    private ModelRenderer shown = null!;

    Box ILook.Look() => Popup(PopupSize.Full, Title("title"), OnClose,
        Row(ListOf<HeroCard>(out list_, out _), Panel(Place(out view_)).On("well").Width(360)));

    protected override void OnStart()
    {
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

    private void OnClose() => Destroy(SceneObject);
}

[Template("samples/hero")]
sealed class HeroCard : Component, ILook
{
    [Ui] private Image portrait_ = null!;
    private HeroWindow window = null!;
    private int number;

    Box ILook.Look() => Plate(Picture(out portrait_, size: 94)).Size(114).OnClick(OnChoose);

    public void Show(int which, HeroWindow on)
    {
        (number, window) = (which, on);
        portrait_.Sprite = "portrait/" + HeroWindow.Look(which);
    }

    private void OnChoose() => window.Choose(number);
}
