using System.Numerics;
using Host;

/// <summary>The sheet below all windows on which bars, numbers and captions follow the units. It is seen while the UI camera sees its
/// layer.</summary>
public class BattleOverlays : QelSingleton<BattleOverlays>
{
    private const float BelowNameTag = 0.12f;

    /// <summary>The buttons and bars at the top with the strips below them, or the panel of a duel.</summary>
    private const float TopPanels = 126;

    private CanvasGroup group = null!;
    private Transform bars = null!, texts = null!;
    private UIRect point = null!;

    /// <summary>How high bars, icons and numbers may reach, from the middle of the screen: what is further up lies under the
    /// panels.</summary>
    public static float Ceiling => Size.Y / 2 - TopPanels;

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

    /// <summary>An overlay out of the pool, over the others of its kind; none outside a battle.</summary>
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
        + new Vector3(0, unit.ModelData.hover_ * unit.Transform.WorldScale.Y - BelowNameTag, 0);

    /// <summary>Where a unit's body begins, which for whoever flies is not the ground.</summary>
    public static Vector3 Below(ZORBattleObject unit) =>
        unit.Transform.Position + new Vector3(0, unit.ModelData.hover_ * unit.Transform.WorldScale.Y, 0);

    /// <summary>Where a point of the world is seen, from the middle of the screen; nowhere when it lies behind the camera.</summary>
    /// <param name="unit">With whom it goes, wherever he is drawn.</param>
    public static Vector2? PlaceOf(Vector3 point, ZORBattleObject? unit = null)
    {
        if (
            CameraManager.instance is not { MainCamera: { } camera }
            || Vector3.Dot(point - camera.Transform.Position, camera.Transform.Forward) < 0
        )
            return null;
        var seen = camera.WorldToViewport(unit != null ? FightPicture.Shown(point, unit) : point);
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
