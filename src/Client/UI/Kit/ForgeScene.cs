using Host;
using static Kit;

/// <summary>An anvil before the open hearth, whose fire keeps its place in the picture however much of it is seen.</summary>
public class ForgeScene : Component, ISizeChanged
{
    private const string PlaceName = "forge";

    /// <summary>Where the hearth lies in the picture, how wide it is there, and where the anvil is, as shares of the height.</summary>
    private const float Hearth = 0.097f, HearthWidth = 0.355f, Anvil = 0.582f;

    private const string Smith = "m_guard_fire_106";

    private const float Coloured = 0.6f;

    private const float SmithHeight = 0.92f, SmithFromEdge = 10, SmithAboveAnvil = 214, SmithSize = 440;

    [Set] private UIRect picture_;
    [Set] private Effect fire_;
    [Set] private SceneObject? smith_;
    [Set] private float smithFrom_;

    /// <summary>Behind what the box holds.</summary>
    /// <param name="smithFrom">How wide the scene must be for the smith to stand beside his anvil; 0 for never.</param>
    /// <param name="light">What lights it beside the fire; nothing for the usual lamps.</param>
    public static Box Behind(Box front, float smithFrom = 0, Color? light = null)
    {
        front.On("well").Before(out var place, name: "forge");
        Looks.ShowPlace(place, PlaceName, view: PictureKinds.Bench);
        place.Color = light is { } colour ? Color.Lerp(Color.White, colour, Coloured) : Color.White;
        place.SceneObject.AddComponent<EffectMask>();
        var scene = Light(place);
        if (smithFrom > 0) (scene.smith_, scene.smithFrom_) = (Figure(place.SceneObject), smithFrom);
        return front;
    }

    /// <summary>The forge is the whole screen, with its anvil below the work.</summary>
    /// <param name="left">What is covered at the left of the work, and at its right.</param>
    /// <param name="anvil">How far from the upper edge of a usual screen the piece lies.</param>
    /// <param name="smithFrom">How much room there must be for the smith; 0 for never.</param>
    public static void Around(float left, float right, float anvil, float smithFrom = 0)
    {
        var room = RoomBackdrop.Behind(PlaceName, left, right, anvil, Anvil);
        room.SceneObject.AddComponent<EffectMask>();
        Light(room.Picture);
        if (smithFrom > 0) room.AddWorker(Smith, smithFrom, SmithFromEdge, anvil - SmithAboveAnvil, SmithSize);
    }

    private static ForgeScene Light(Image place)
    {
        var fire = new SceneObject("fire", place.SceneObject, ui: true).AddComponent<Effect>();
        fire.Path = "xforgefire";
        fire.Length = 4;
        fire.Loop = true;
        fire.PlayOnEnable = true;
        var scene = place.SceneObject.AddComponent<ForgeScene>();
        (scene.picture_, scene.fire_) = (place.Rect, fire);
        return scene;
    }

    private static SceneObject Figure(SceneObject place)
    {
        var smith = new SceneObject("smith", place, ui: true);
        var image = smith.AddComponent<Image>();
        Looks.Show(image, PictureKinds.Standing.Of(Smith));
        image.RaycastTarget = false;
        return smith;
    }

    protected override void OnEnabled() => fire_.Ground = picture_;

    void ISizeChanged.OnSizeChanged()
    {
        var (room, whole) = (picture_.Rect, picture_.GetComponent<CoverImage>()!.Sprite!.Size);
        float scale = MathF.Max(room.Width / whole.X, room.Height / whole.Y);
        float width = HearthWidth * whole.Y * scale;
        fire_.SceneObject.Put(picture_.SceneObject, Alignment.MiddleCenter, 0, Hearth * whole.Y * scale, width, width);
        if (smith_ == null) return;
        smith_!.SetActive(room.Width >= smithFrom_);
        float high = room.Height * SmithHeight;
        smith_.Put(picture_.SceneObject, Alignment.LowerLeft, SmithFromEdge, 0, high * 352 / 512, high);
    }
}
