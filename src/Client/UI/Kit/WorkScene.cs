using Host;
using static Kit;

/// <summary>A table at which somebody mixes, cuts or sells, behind what a box holds. What stands on it stands in the lower half. Where the
/// table is clear for that, the room behind it is dim and out of focus.</summary>
public class WorkScene : Component, ISizeChanged
{
    public enum Trade { Alchemist, GemCutter, Outfitter, EssenceMaker, Seamstress }

    /// <summary>The height of the table's far edge in the picture, from where on one sees whoever works there.</summary>
    private const float TableEdge = 0.434f;

    /// <summary>Where things stand on the table, and how far below the screen's upper edge somebody's head is, when the room is the whole
    /// screen.</summary>
    private const float OnTable = 0.645f, Head = 148;

    /// <summary>How high a person stands above the table, as a share of the room there, and how far from the left edge.</summary>
    private const float PersonHeight = 1.5f, PersonFromEdge = 30;

    private const float Dim = 0.12f;

    private static readonly Color dusk = new(0.84f, 0.78f, 0.84f);

    private static readonly (string Place, string Person, bool IsClear)[] trades =
    [
        ("alchemy", "m_mage_wood_302", false), ("gembench", "m_bard_light_61", true), ("packcounter", "m_mage_fire_305", false),
        ("essences", "m_mage_wood_302", true), ("sewing", "m_mage_wood_307", true),
    ];

    [Set] private SceneObject behindTable_, person_;
    [Set] private Image? room_;
    [Set] private float personFrom_, personAt_;

    /// <param name="personFrom">How wide the scene must be for somebody to stand behind the table; 0 for never.</param>
    /// <param name="personAt">How far from the left edge.</param>
    /// <param name="light">What falls on it; nothing for the light of day.</param>
    public static Box Behind(Box front, Trade trade, float personFrom = 0, float personAt = PersonFromEdge, Color? light = null)
    {
        var (place, person, isClear) = trades[(int)trade];
        front.On("well").Before(out var ground, name: place);
        Looks.ShowPlace(ground, place, view: PictureKinds.Bench);
        ground.Color = light ?? Color.White;
        if (personFrom <= 0 && !isClear) return front;
        var scene = ground.SceneObject.AddComponent<WorkScene>();
        scene.behindTable_ = new SceneObject("behindTable", ground.SceneObject, ui: true);
        scene.behindTable_.AddComponent<RectMask>();
        if (isClear)
        {
            front.As(out RectMask _);
            scene.room_ = new SceneObject("room", scene.behindTable_, ui: true).AddComponent<Image>();
            Looks.ShowPlace(scene.room_, place, view: PictureKinds.BlurredBench);
            (scene.room_.Color, scene.room_.Grey, scene.room_.RaycastTarget) = (dusk, Dim, false);
        }
        scene.person_ = new SceneObject("person", scene.behindTable_, ui: true);
        var image = scene.person_.AddComponent<Image>();
        Looks.Show(image, PictureKinds.Standing.Of(person));
        (image.RaycastTarget, scene.personFrom_, scene.personAt_) = (false, personFrom, personAt);
        return front;
    }

    public static string PlaceOf(Trade trade) => trades[(int)trade].Place;

    /// <summary>The room is the whole screen, with what stands on the table below the work.</summary>
    /// <param name="left">What is covered at the left of the work, and at its right.</param>
    /// <param name="stands">How far from the upper edge of a usual screen the things stand.</param>
    /// <param name="personFrom">How much room there must be for somebody to stand behind the table; 0 for never.</param>
    /// <param name="head">How far from the upper edge his head is.</param>
    /// <param name="level">How near to the screen's foot that is in the picture; the usual is the middle of the cloth.</param>
    public static void Around(
        Trade trade,
        float left,
        float right,
        float stands,
        float personFrom = 0,
        float personAt = 0,
        float size = 380,
        float level = OnTable,
        float head = Head
    )
    {
        var (place, person, _) = trades[(int)trade];
        var room = RoomBackdrop.Behind(place, left, right, stands, level);
        if (personFrom > 0) room.AddWorker(person, personFrom, personAt, head, size, 1 - TableEdge);
    }

    void ISizeChanged.OnSizeChanged()
    {
        var picture = SceneObject.Rect;
        var (room, whole) = (picture.Rect, picture.GetComponent<CoverImage>()!.Sprite!.Size);
        person_.SetActive(personFrom_ > 0 && room.Width >= personFrom_);
        float scale = MathF.Max(room.Width / whole.X, room.Height / whole.Y), height = scale * whole.Y;
        float edge = room.Height / 2 + (TableEdge - 0.5f) * height, above = room.Height - edge, size = above * PersonHeight;
        behindTable_.Put(SceneObject, Alignment.UpperLeft, 0, 0, room.Width, above);
        if (room_ != null) room_.Put(behindTable_, Alignment.UpperCenter, 0, (height - room.Height) / 2, scale * whole.X, height);
        person_.Put(behindTable_, Alignment.UpperLeft, personAt_, -above * 0.08f, size * 352 / 512, size);
    }
}
