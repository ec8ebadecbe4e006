using System.Numerics;
using Host;

/// <summary>The sheet below all windows on which bars, numbers and captions follow the units. It is seen while the UI camera sees its
/// layer.</summary>
public class BattleOverlays : QelSingleton<BattleOverlays>
{
    /// <summary>Bars and numbers stand this far below a unit's name tag.</summary>
    public static readonly Vector3 BelowNameTag = new(0, -0.3f, 0);

    private CanvasGroup group = null!;
    private Transform bars = null!, texts = null!;

    public static Vector2 Size => new(UIManager.ScreenWidth, UIManager.ScreenHeight);

    public static void Make()
    {
        var sheet = new SceneObject(nameof(BattleOverlays), ui: true) { Layer = (int)eLayer.UI };
        sheet.AddComponent<Canvas>().SortingLayer = "UI";
        var made = sheet.AddComponent<BattleOverlays>();
        made.group = sheet.AddComponent<CanvasGroup>();
        made.bars = HudLooks.Layer(sheet, "bars").Transform;
        made.texts = HudLooks.Layer(sheet, "texts").Transform;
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

    /// <summary>Where a point of the world is seen, from the middle of the screen; nowhere when it lies behind the camera.</summary>
    /// <param name="unit">To whom the point belongs.</param>
    public static Vector2? PlaceOf(Vector3 point, ZORBattleObject? unit = null)
    {
        if (
            CameraManager.instance is not { MainCamera: { } camera }
            || Vector3.Dot(point - camera.Transform.Position, camera.Transform.Forward) < 0
        )
            return null;
        var seen = camera.WorldToViewport(ElbowRoom.Shown(point, unit));
        return new Vector2(seen.X - 0.5f, seen.Y - 0.5f) * Size;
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
