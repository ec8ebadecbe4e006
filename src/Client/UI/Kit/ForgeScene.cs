using Host;
using static Kit;

/// <summary>An anvil before the open hearth, whose fire keeps its place in the picture however much of it is seen.</summary>
public class ForgeScene : Component, ISizeChanged
{
    public const string PlaceName = "forge";

    /// <summary>Where the hearth lies in the picture, and how wide it is there.</summary>
    private const float Hearth = 0.06f, HearthWidth = 0.25f;

    [Set] private UIRect picture_;
    [Set] private Effect fire_;

    /// <summary>Behind what the box holds.</summary>
    public static Box Behind(Box front)
    {
        front.On("well").Before(out var place, name: "forge");
        Looks.ShowPlace(place, PlaceName, view: Looks.WorkView);
        place.Color = Color.White;
        place.SceneObject.AddComponent<EffectMask>();
        var fire = new SceneObject("fire", place.SceneObject, ui: true).AddComponent<Effect>();
        fire.Path = "xforgefire";
        fire.Length = 4;
        fire.Loop = true;
        fire.PlayOnEnable = true;
        var scene = place.SceneObject.AddComponent<ForgeScene>();
        (scene.picture_, scene.fire_) = (place.Rect, fire);
        return front;
    }

    protected override void OnEnabled() => fire_.Ground = picture_;

    void ISizeChanged.OnSizeChanged()
    {
        var (room, whole) = (picture_.Rect, picture_.GetComponent<CoverImage>()!.Sprite!.Size);
        float scale = MathF.Max(room.Width / whole.X, room.Height / whole.Y);
        float width = HearthWidth * whole.X * scale;
        fire_.SceneObject.Put(picture_.SceneObject, Alignment.MiddleCenter, 0, Hearth * whole.Y * scale, width, width);
    }
}
