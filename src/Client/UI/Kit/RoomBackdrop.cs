using Host;

/// <summary>The room of a work across the whole screen. Its anvil or table keeps its place below what is worked on, however wide the screen
/// is, and whoever works there stands beside it where there is room.</summary>
public class RoomBackdrop : Component, ISizeChanged
{
    private const float UsualHeight = 720, FigureShape = 352f / 512, Dusk = 0.66f;

    /// <summary>The shadow on the table before somebody: how deep it is, as a share of his size, and how dark.</summary>
    private const float ShadowDepth = 0.2f, ShadowStrength = 0.5f;

    private static readonly Color shade = Color.Hex("3A2A3C");

    [Set] private Image picture_;
    [Set] private SceneObject? behindEdge_, who_, shadow_;
    [Set] private float left_, right_, work_, level_, edge_, from_, at_, head_, size_;

    public Image Picture => picture_;

    /// <param name="left">What is covered at the left of the work, and at its right.</param>
    /// <param name="work">How far from the upper edge of a usual screen it is done.</param>
    /// <param name="level">Where that is in the picture, as a share of its height.</param>
    public static RoomBackdrop Behind(string place, float left, float right, float work, float level, PictureKind? view = null)
    {
        var room = Box.Backdrop("room").AddComponent<RoomBackdrop>();
        room.left_ = left;
        room.right_ = right;
        room.work_ = work;
        room.level_ = level;
        // This colour is seen until the picture is there, and signs on it don't take the papers of windows below for their ground.
        room.SceneObject.AddComponent<Image>().Color = shade;
        room.SceneObject.AddComponent<LightTheme>();
        room.picture_ = new SceneObject("picture", room.SceneObject, ui: true).AddComponent<CoverImage>();
        Looks.ShowPlace(room.picture_, place, view: view ?? PictureKinds.Room);
        room.picture_.Color = Color.White;
        return room;
    }

    /// <summary>Around a popup that has been built, and out of focus.</summary>
    /// <param name="light">In what it lies.</param>
    public static SceneObject Around(string place, Color light)
    {
        const float Work = 500, Level = 0.62f;
        var room = Behind(place, 0, 0, Work, Level, PictureKinds.BlurredBench);
        room.picture_.Color = new(light.R * Dusk, light.G * Dusk, light.B * Dusk);
        // What lies below the veil stands still, before the picture may be there.
        var window = room.Transform.Parent!.SceneObject;
        room.Transform.SiblingIndex = window.GetComponentInChildren<BlurredBackground>(includeInactive: true)!.Transform.SiblingIndex;
        return window;
    }

    /// <param name="who">The name of a model.</param>
    /// <param name="from">How much room there must be for him.</param>
    /// <param name="at">How far from the left end of that room, and how far from the upper edge his head is.</param>
    /// <param name="edge">What hides his legs, as a share of the picture's height.</param>
    public void AddWorker(string who, float from, float at, float head, float size, float edge = 1)
    {
        from_ = from;
        at_ = at;
        head_ = head;
        size_ = size;
        edge_ = edge;
        behindEdge_ = new SceneObject("behindEdge", SceneObject, ui: true);
        behindEdge_.AddComponent<RectMask>();
        if (edge < 1)
        {
            shadow_ = new SceneObject("shadow", SceneObject, ui: true);
            var shadow = shadow_.AddComponent<Image>();
            (shadow.Sprite, shadow.Color, shadow.RaycastTarget) = ("particle/blob", Theme.Ink with { A = ShadowStrength }, false);
            shadow_.Transform.SiblingIndex = behindEdge_.Transform.SiblingIndex;
        }
        who_ = new SceneObject("who", behindEdge_, ui: true);
        Looks.Show(who_.AddComponent<Image>(), PictureKinds.Standing.Of(who));
    }

    void ISizeChanged.OnSizeChanged()
    {
        var (screen, whole) = (SceneObject.Rect.Rect, picture_.Sprite!.Size);
        float middle = (left_ + screen.Width - right_) / 2, spare = (screen.Height - UsualHeight) / 2, work = work_ + spare;
        float wide = 2 * MathF.Max(middle, screen.Width - middle) / whole.X;
        float high = MathF.Max(work / level_, (screen.Height - work) / (1 - level_)) / whole.Y, scale = MathF.Max(wide, high);
        var (width, height) = (whole.X * scale, whole.Y * scale);
        float top = work - level_ * height;
        picture_.Put(SceneObject, Alignment.UpperLeft, middle - width / 2, -top, width, height);
        if (who_ == null) return;
        who_!.SetActive(screen.Width - left_ - right_ >= from_);
        behindEdge_!.Put(SceneObject, Alignment.UpperLeft, 0, 0, screen.Width, MathF.Min(screen.Height, top + edge_ * height));
        who_.Put(behindEdge_!, Alignment.UpperLeft, left_ + at_, -head_ - spare, size_ * FigureShape, size_);
        if (shadow_ == null) return;
        float edge = top + edge_ * height, across = size_ * FigureShape, deep = size_ * ShadowDepth;
        shadow_!.SetActive(who_.ActiveSelf);
        shadow_.Put(SceneObject, Alignment.UpperLeft, left_ + at_, deep / 2 - edge, across, deep);
    }
}
