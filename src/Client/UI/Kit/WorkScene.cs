using Host;
using static Kit;

/// <summary>A table at which somebody mixes, cuts or sells, behind what a box holds. What stands on it stands in the lower half.</summary>
public class WorkScene : Component, ISizeChanged
{
    public enum Trade { Alchemist, GemCutter, Outfitter }

    /// <summary>The height of the table's far edge in the picture, from where on one sees whoever works there.</summary>
    private const float TableEdge = 0.44f;

    /// <summary>How high he stands above it, as a share of the room there, and where.</summary>
    private const float PersonHeight = 1.5f, PersonFromEdge = 30;

    private static readonly (string Place, string Person)[] trades =
        [("alchemy", "m_mage_wood_302"), ("gembench", "m_bard_light_61"), ("packcounter", "m_mage_fire_305")];

    [Set] private SceneObject behindTable_, person_;
    [Set] private float personFrom_;

    /// <param name="personFrom">How wide the scene must be for somebody to stand behind the table; 0 for never.</param>
    public static Box Behind(Box front, Trade trade, float personFrom = 0)
    {
        var (place, person) = trades[(int)trade];
        front.On("well").Before(out var ground, name: place);
        Looks.ShowPlace(ground, place, view: Looks.WorkView);
        ground.Color = Color.White;
        if (personFrom <= 0) return front;
        var scene = ground.SceneObject.AddComponent<WorkScene>();
        scene.behindTable_ = new SceneObject("behindTable", ground.SceneObject, ui: true);
        scene.behindTable_.AddComponent<RectMask>();
        scene.person_ = new SceneObject("person", scene.behindTable_, ui: true);
        var image = scene.person_.AddComponent<Image>();
        Looks.Show(image, IconAtlases.Standing(person));
        (image.RaycastTarget, scene.personFrom_) = (false, personFrom);
        return front;
    }

    void ISizeChanged.OnSizeChanged()
    {
        var picture = SceneObject.Rect;
        var (room, whole) = (picture.Rect, picture.GetComponent<CoverImage>()!.Sprite!.Size);
        behindTable_.SetActive(room.Width >= personFrom_);
        float height = MathF.Max(room.Width / whole.X, room.Height / whole.Y) * whole.Y;
        float edge = room.Height / 2 + (TableEdge - 0.5f) * height, above = room.Height - edge, size = above * PersonHeight;
        behindTable_.Put(SceneObject, Alignment.UpperLeft, 0, 0, room.Width, above);
        person_.Put(behindTable_, Alignment.UpperLeft, PersonFromEdge, -above * 0.08f, size * 352 / 512, size);
    }
}
