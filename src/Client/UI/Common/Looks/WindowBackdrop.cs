using System.Collections;
using System.Numerics;
using Host;
using Qel;

/// <summary>A place in the world behind a window, with those who stand in the part of the screen that its boxes leave free.</summary>
public abstract class WindowBackdrop : QelUIScenelet
{
    protected const float UsualDistance = 10.6f, UsualHeight = 2;

    private const float UsualWidth = 1280, MostSpare = 430, Inwards = 0.32f, Lower = 0.03f, Nearer = 0.00027f;

    /// <summary>All backdrops that have a place now; only the last is seen.</summary>
    private static readonly List<WindowBackdrop> open = [];

    /// <summary>Where the ground below them is seen, counted to the right and upwards from the middle of the screen.</summary>
    [Set] protected Vector2 ground;

    /// <summary>How wide the group and how tall one of them may be; who is larger is shown smaller.</summary>
    [Set] protected Vector2 room;

    [Set] protected float distance = UsualDistance, height = UsualHeight;

    /// <summary>Degrees of the camera's view that are as high as a window.</summary>
    [Set] protected float lens = 31;

    /// <summary>On a wide screen the panels leave the middle free: they come nearer, and towards it.</summary>
    [Set] protected bool takesWidth;

    /// <summary>Where the place is built: beside those of the lobby's own views and of the backdrops below.</summary>
    private Vector3 aside;

    private readonly List<Vector3> feet = [];
    private int[] skins = [];
    private SceneObject? crowd, place;

    /// <summary>The place before this one, which is seen until this one is built.</summary>
    private SceneObject? former;

    /// <summary>The side from where they are seen: 1 or -1.</summary>
    protected int Side { get; set; } = 1;

    /// <summary>The eye moves aside instead of turning, and sees the place from its front.</summary>
    protected virtual bool Moves => false;

    /// <summary>Height of the camera. The lower it is, the more is seen of a landmark, and the greater people look.</summary>
    protected virtual float Rise => height;

    /// <summary>How many degrees the eye goes around them.</summary>
    protected virtual float Swing => 0;

    /// <summary>What is seen; it goes when the place changes.</summary>
    protected SceneObject? Stage { get; private set; }

    private Camera? Eye { get; set; }

    /// <summary>How much of the view one unit of the interface covers.</summary>
    private float Unit => MathF.Tan(lens / 2 * Angles.Degree) / 360;

    private string Holder => GetType().Name;

    static WindowBackdrop() => World.OnReset(static () => open.Clear());

    /// <summary>The part of the screen that the panels leave free. Whoever is there already is seen from anew.</summary>
    /// <param name="distance">From the eye to them.</param>
    /// <param name="height">Of the eye.</param>
    public void Leave(Vector2 ground, Vector2 room, float distance = UsualDistance, float height = UsualHeight)
    {
        // People stand as close as they have room.
        if (this.room != room) skins = [];
        this.ground = ground;
        this.room = room;
        this.distance = distance;
        this.height = height;
        if (Eye is { } eye && eye != null) Aim(eye);
    }

    /// <param name="wanted">What they look like.</param>
    protected void Show(string place, params int[] wanted)
    {
        bool isSamePlace = Stage != null && Stage.Name == place;
        if (!isSamePlace) Open(place);
        if (isSamePlace && skins.SequenceEqual(wanted)) return;
        skins = wanted;
        StopAllTasks();
        if (crowd != null) Destroy(crowd);
        crowd = new SceneObject("crowd", Stage);
        feet.Clear();
        feet.AddRange(Places(skins.Length));
        for (int i = 0; i < skins.Length; i++) StartTask(Stand(i, crowd));
    }

    /// <summary>Where one of them looks: 180 to the front, less to the right.</summary>
    protected virtual float Facing(int index, Vector3 at) => (Side > 0 ? 180 : Swing) - at.X * Side * 6;

    /// <summary>Where the feet of one of them are seen, as a share of the screen from below.</summary>
    protected virtual void Meet(int index, Vector2 feet) { }

    protected virtual float SizeOf(KnightObject body, ModelData data) =>
        MathF.Min(body.GetTableScale(), room.Y / (data.height_ + data.hover_));

    protected override void OnDisabled()
    {
        Clear();
        QelResources.At(Holder).Unload();
    }

    protected override void OnLateFrame()
    {
        if (Eye is not { } eye || eye == null) return;
        // The boxes are as large on every screen, and so are those behind them.
        eye.FieldOfView = 2 * MathF.Atan(SceneObject.Rect.Rect.Height / 2 * Unit) / Angles.Degree;
        for (int i = 0; i < feet.Count; i++)
        {
            var seen = eye.WorldToViewport(aside + feet[i]);
            Meet(i, new(seen.X, seen.Y));
        }
    }

    // The first in the middle and a step behind the others, who stand to his left and right by turns.
    protected virtual IEnumerable<Vector3> Places(int count)
    {
        float step = MathF.Min(1.7f, room.X / MathF.Max(1, count));
        for (int i = 0; i < count; i++)
        {
            int place = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1);
            float back = i == 0 ? .7f : i < 3 ? -.35f : .45f;
            yield return new((place + (count % 2 == 0 ? .5f : 0)) * step * Side, 0, back * Side);
        }
    }

    private void Open(string place)
    {
        const float First = 700, Apart = 300;
        var before = this.place;
        if (before != null) before!.Transform.SetParent(null, keepWorldPlace: true);
        Clear();
        if (open.LastOrDefault() is { } below) below.LetSee(false);
        aside = new(First + Apart * open.Count, 0, 0);
        open.Add(this);
        Stage = new SceneObject(place);
        Stage.Transform.Position = aside;
        if (before != null) before!.Transform.SetParent(Stage.Transform, keepWorldPlace: true);
        former = before;
        this.place = new SceneObject("place", Stage) { Layer = (int)eLayer.Enemy };
        this.place.AddComponent<ModelRenderer>().Model = "place/" + place;
        var eye = Eye = new SceneObject("eye", Stage) { Tag = "MainCamera" }.AddComponent<Camera>();
        eye.Rests = true;
        eye.Depth = 1;
        eye.Mask = 1 << (int)eLayer.Enemy;
        eye.Background = Theme.Ink;
        Aim(eye);
    }

    private void Aim(Camera eye)
    {
        float spare = takesWidth ? Math.Clamp(SceneObject.Rect.Rect.Width - UsualWidth, 0, MostSpare) : 0;
        var ground = this.ground + new Vector2(Inwards, -Lower) * spare;
        float distance = this.distance * (1 - Nearer * spare);
        float across = Moves ? -ground.X * Unit * distance * Side : 0, turn = Moves ? 0 : -MathF.Atan(ground.X * Unit);
        if (Side < 0) turn = MathF.PI + Swing * Angles.Degree;
        eye.Transform.LocalPosition = Vector3.Transform(new(across, Rise, -distance * Side), Angles.ToRotation(0, Swing, 0));
        eye.Transform.LocalAngles = new Vector3(MathF.Atan(Rise / distance) + MathF.Atan(ground.Y * Unit), turn, 0) / Angles.Degree;
    }

    private IEnumerator Stand(int index, SceneObject crowd)
    {
        var (skin, at) = (skins[index], feet[index]);
        var made = QelAsync.Pop();
        yield return KnightObject.CoCreateKnight(skin, crowd.Transform, QelResources.At(Holder), made, isLobby: false);
        if (crowd != null && made.obj is KnightObject body)
        {
            body.SetModel(skin, eLayer.Enemy);
            body.Spawn(aside + at, Angles.ToRotation(0, Facing(index, at), 0));
            float scale = SizeOf(body, body.modelData!);
            body.transform.LocalScale = new(scale);
            // The tag of one who flies hangs on him, not on the ground among the others.
            feet[index] += new Vector3(0, body.modelData!.usedMeshRenderer_.Max(static part => part.Clearance) * scale, 0);
            // Neighbours move differently.
            body.PlayAnim(skin % 2 == 0 ? eAniPrefix.idle : eAniPrefix.idle2);
        }
        made.PushSelf();
    }

    /// <summary>While another one lies over it, nobody looks.</summary>
    private void LetSee(bool isSeen)
    {
        if (former != null) Destroy(former);
        if (place != null) place.SetActive(isSeen);
        if (Eye is { } eye && eye != null) eye.SceneObject.SetActive(isSeen);
    }

    private void Clear()
    {
        StopAllTasks();
        if (open.Remove(this) && open.LastOrDefault() is { } below) below.LetSee(true);
        if (Stage != null) Destroy(Stage);
        Stage = null;
        crowd = null;
        place = null;
        former = null;
        Eye = null;
        skins = [];
        feet.Clear();
    }
}
