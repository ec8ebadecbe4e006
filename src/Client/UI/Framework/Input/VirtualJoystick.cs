using System.Numerics;
using Host;
using static Kit;

/// <summary>A pad for the thumb. It comes up where its area is touched, and its stick follows the finger.</summary>
public class VirtualJoystick : Component, IPointerDown, IDrag, IPointerUp, ILook
{
    /// <summary>Below this share of the way the stick counts as in the middle.</summary>
    private const float DeadZone = 0.1f;

    /// <summary>Seen while the pad is used.</summary>
    [Ui] public Image baseImage_;
    [Ui] public Image stickImage_;

    /// <summary>Shows where to touch.</summary>
    [Ui] public Image hint_;

    /// <summary>How far the stick goes, in canvas units.</summary>
    [Set] public float radius_ = 60;

    /// <summary>How far the stick is pushed to the right and upwards, at most 1 long.</summary>
    public Vector2 Axes { get; private set; }

    public void OnPointerDown(PointerEvent e)
    {
        baseImage_.Rect.LocalPosition = new(((UIRect)Transform).FromScreen(e.Position), 0);
        Use(true);
    }

    public void OnDrag(PointerEvent e)
    {
        var way = (e.Position - e.PressPosition) / Canvas.PixelsPerUnit / radius_;
        if (way.Length() > 1) way = Vector2.Normalize(way);
        stickImage_.Rect.AnchoredPosition = way * radius_;
        Axes = way.Length() < DeadZone ? Vector2.Zero : way;
    }

    public void OnPointerUp(PointerEvent e) => Use(false);

    protected override void OnEnabled() => Use(false);
    protected override void OnDisabled() => Axes = Vector2.Zero;

    private void Use(bool used)
    {
        Axes = stickImage_.Rect.AnchoredPosition = Vector2.Zero;
        baseImage_.SceneObject.SetActive(used);
        hint_.SceneObject.SetActive(!used);
    }

    Box ILook.Look()
    {
        const float Size = 150, Stick = 70, Left = 46, AboveCards = 146, Rest = 120, Inside = (Size - Rest) / 2;
        var look = Place(
            Place().On("round").As(out hint_).At(Alignment.LowerLeft, Left + Inside, AboveCards + Inside, Rest, Rest),
            Place(Place().On("round").As(out stickImage_).At(Alignment.MiddleCenter, 0, 0, Stick, Stick))
                .On("round")
                .As(out baseImage_)
                .At(Alignment.LowerLeft, Left, AboveCards, Size, Size));
        foreach (var (image, strength) in ((Image, float)[])[(hint_, 0.22f), (baseImage_, 0.7f), (stickImage_, 1)])
            (image.Type, image.Color) = (ImageType.Simple, Color.White.WithAlpha(strength));
        SceneObject.AddComponent<Image>().Color = Color.Clear;
        return look;
    }
}
