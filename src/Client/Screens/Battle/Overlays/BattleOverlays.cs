using System.Numerics;
using BattleSystem.Tags.Actor;
using Host;
using FootEffects = BattleSystem.Conditions.Actor.FootEffects;
using ActorTag = BattleSystem.Tags.Actor.IDs;

/// <summary>The sheet below all windows on which bars, numbers and captions follow the units. It is seen while the UI camera sees its
/// layer.</summary>
public class BattleOverlays : QelSingleton<BattleOverlays>
{
    // Whoever lies is flat, so his bar comes further down than his head. It rises with a leap, but not with each step.
    private const float BelowNameTag = 0.12f, Flat = 1.6f, Steps = 0.1f;

    private const float TopPanels = 82, VersusPanel = 126;

    private readonly List<UIRect> read = [], strips = [];
    private CanvasGroup group = null!;
    private Transform bars = null!, texts = null!;
    private UIRect point = null!;

    /// <summary>How high bars, icons and numbers may reach, from the middle of the screen: what is further up lies under the
    /// panels.</summary>
    public static float Ceiling =>
        Size.Y / 2
        - (BattleSystem.BattleMode.IsDuel || BattleSystem.BattleMode.Type == Qel.Shared.DungeonType.Maze ? VersusPanel : TopPanels);

    public static Vector2 Size => new(UIManager.ScreenWidth, UIManager.ScreenHeight);

    public static void Make()
    {
        var sheet = new SceneObject(nameof(BattleOverlays), ui: true) { Layer = (int)eLayer.UI };
        sheet.AddComponent<Canvas>().SortingLayer = "UI";
        var made = sheet.AddComponent<BattleOverlays>();
        made.group = sheet.AddComponent<CanvasGroup>();
        made.bars = HudLooks.Layer(sheet, "bars").Transform;
        made.texts = HudLooks.Layer(sheet, "texts").Transform;
        made.point = HudLooks.Node(sheet, nameof(point)).At(Alignment.MiddleCenter, 0, 0, 0, 0).Rect;
        BattleSprites.LoadAsync(null);
    }

    /// <summary>One out of the pool, over the others of its kind; none outside a battle.</summary>
    public static T? Take<T>() where T : Component
    {
        if (instance is not { } sheet) return null;
        var taken = Qel.PoolSystem.At().Pop<T>(UIPrefabPath.GetPrefabPath<T>(), typeof(T) == typeof(uHPBar) ? sheet.bars : sheet.texts);
        if (taken != null) taken.Transform.SetAsLastSibling();
        return taken;
    }

    /// <summary>Where a unit's bar and numbers stand, free of its head.</summary>
    public static Vector3 Above(ZORBattleObject unit) =>
        unit.ModelData.GetNameTagPoint()
        + new Vector3(0, unit.ModelData.hover_ * unit.Transform.WorldScale.Y - BelowNameTag, 0)
        + MovedBy(unit);

    /// <summary>Where a unit's body begins, which for whoever flies is not the ground.</summary>
    public static Vector3 Below(ZORBattleObject unit) =>
        unit.Transform.Position + new Vector3(0, unit.ModelData.hover_ * unit.Transform.WorldScale.Y, 0);

    // Who has been thrown down lies far below his name, and who leaps is above it. Who flies flutters with all that he is. Whoever leads or
    // reels from that leans so far that his bar would be over somebody else.
    private static Vector3 MovedBy(ZORBattleObject unit)
    {
        if (unit.BattleActor is not { } actor || FootEffects.Suit(unit)) return default;
        bool isThrown = actor.Machine.Tag.IsOn(ActorTag.InReaction);
        bool isOfBlow = DamagePlotter.instance is { } numbers && (numbers.Told == unit || numbers.IsMet(unit));
        bool leans = isThrown || unit.ModelData.hover_ > 0 || isOfBlow;
        foreach (var body in unit.ModelData.usedMeshRenderer_)
        {
            var way = ElbowRoom.Turned(body.Carried.Head, unit);
            float aside = (way with { Y = 0 }).Length(), rise = way.Y;
            way *= leans && aside > Steps ? (aside - Steps) / aside : 0;
            way.Y =
                rise > 0 ? MathF.Max(0, rise - Steps)
                : isThrown ? rise * Flat
                : leans ? rise
                : 0;
            return way;
        }
        return default;
    }

    /// <summary>What a player reads for a moment, so that numbers keep off it.</summary>
    /// <param name="hangs">From the panels at the top, so that bars keep below it too.</param>
    public static void Reads(UIRect words, bool isShown, bool hangs = false)
    {
        if (instance is not { } sheet) return;
        sheet.read.Remove(words);
        if (isShown) sheet.read.Add(words);
        if (!hangs) return;
        sheet.strips.Remove(words);
        if (isShown) sheet.strips.Add(words);
    }

    /// <summary>How high something of that width may reach there.</summary>
    public static float CeilingAt(float x, float width)
    {
        float lowest = Ceiling;
        if (instance is not { } sheet) return lowest;
        foreach (var strip in sheet.strips)
        {
            if (strip == null || !strip.SceneObject.ActiveInHierarchy) continue;
            var area = strip.AreaIn(sheet.SceneObject.Rect);
            if (MathF.Abs(area.Center.X - x) < (area.Width + width) / 2) lowest = MathF.Min(lowest, area.Y);
        }
        return lowest;
    }

    /// <summary>Whether something of that size, seen from the middle of the screen, would cover a bar or words.</summary>
    public static bool IsTaken(Vector2 middle, Vector2 size) => uHPBar.IsAt(middle, size) || IsRead(middle, size);

    /// <summary>Whether there are words that are being read.</summary>
    /// <param name="own">Doesn't count.</param>
    public static bool IsRead(Vector2 middle, Vector2 size, UIRect? own = null)
    {
        if (instance is not { } sheet) return false;
        foreach (var words in sheet.read)
        {
            if (words == null || words == own || !words.SceneObject.ActiveInHierarchy) continue;
            var area = words.AreaIn(sheet.SceneObject.Rect);
            var apart = Vector2.Abs(area.Center - middle);
            if (apart.X < (size.X + area.Width) / 2 && apart.Y < (size.Y + area.Height) / 2) return true;
        }
        return false;
    }

    /// <summary>Where a point of the world is seen, from the middle of the screen; nowhere when it lies behind the camera.</summary>
    /// <param name="unit">To whom the point belongs.</param>
    public static Vector2? PlaceOf(Vector3 point, ZORBattleObject? unit = null)
    {
        if (
            CameraManager.instance is not { MainCamera: { } camera }
            || Vector3.Dot(point - camera.Transform.Position, camera.Transform.Forward) < 0
        )
            return null;
        var seen = camera.WorldToViewport(ElbowRoom.Shown(point, unit) - ElbowRoom.EyeMoves);
        return new Vector2(seen.X - 0.5f, seen.Y - 0.5f) * Size;
    }

    /// <summary>Where effects of the screen end that fly to a unit's middle.</summary>
    public static Transform? PointAt(ZORBattleObject unit)
    {
        if (instance is not { } sheet || PlaceOf(Vector3.Lerp(Below(unit), Above(unit), 0.5f), unit) is not { } place) return null;
        sheet.point.AnchoredPosition = place;
        return sheet.point;
    }

    /// <summary>Puts an element over a point of the world; false, and it stays where it is, when that can't be seen.</summary>
    public static bool Follow(Component element, Vector3 point)
    {
        if (PlaceOf(point) is not { } place) return false;
        element.SceneObject.Rect.AnchoredPosition = Vector2.Round(place);
        return true;
    }

    protected override void OnLateFrame()
    {
        group.Alpha = UISystem.Instance is { } ui && (ui.UICamera.Mask & 1 << (int)eLayer.InGameUI) != 0 ? 1 : 0;
        uHPBar.Stack(bars);
    }
}
