using System.Numerics;
using Host;
using Qel;

public partial class UIBase
{
    private readonly List<Image> images_ = [];

    /// <summary>The images that take the touches of the window's buttons and toggles, from the first time that they are asked for while the
    /// window is seen.</summary>
    public List<Image> Images
    {
        get
        {
            if (!IsShow || images_.Count > 0) return images_;
            foreach (var button in GetComponentsInChildren<Button>(includeInactive: true)) AddImage(button);
            foreach (var toggle in GetComponentsInChildren<Toggle>(includeInactive: true)) AddImage(toggle);
            return images_;
        }
    }

    private void AddImage(Selectable control)
    {
        for (var at = control.Transform; at != null; at = at.Parent)
        {
            if (at.GetComponent<Image>() is { RaycastTarget: true } image)
            {
                images_.Add(image);
                return;
            }
            if (ReferenceEquals(at, Transform)) return;
        }
    }

    /// <summary>Starts an effect over the window, from its beginning. The first time it comes out of the pool.</summary>
    /// <param name="sortingOrderOffset">How far over the window itself it lies.</param>
    public void ShowUIEffect(GlintManager.eEffectTag effectTag, Transform effectPos, ref ZORGlint? effect, int sortingOrderOffset)
    {
        if (effect == null) GlintManager.GetGlintOnTheUI(effectTag, this, effectPos, out effect, false);
        if (effect == null) return;
        if (effect.Transform.Parent != effectPos) effect.Transform.SetParent(effectPos, keepWorldPlace: false);
        effect.Glint.ChanageSortingOrder("UI", SortingOrder + sortingOrderOffset);
        GlintManager.LayBehind(effect, effectTag, effectPos);
        effect.Glint.DeActive(false);
        effect.Glint.Active();
    }

    public void HideUIEffect(ZORGlint? effect)
    {
        if (effect != null) effect.Glint.DeActive(false);
    }

    /// <summary>Draws a part of the window over its other parts and over the effects that play on it.</summary>
    public void BringForward(SceneObject part, int by = 2)
    {
        var front = part.GetOrAddComponent<Canvas>();
        (front.OverrideSorting, front.SortingLayer, front.SortingOrder) = (true, "UI", SortingOrder + by);
    }

    /// <summary>The window that a transform stands in.</summary>
    public static UIBase? FindParentUI(Transform tr) => tr.GetComponentInParent<UIBase>(includeInactive: true);

    /// <summary>The icons of the nearest holder above a transform.</summary>
    public static Icon? FindIcon(Transform tr) => tr.GetComponentInParent<IIcon>(includeInactive: true)?.Icon;

    /// <summary>The element fills its parent.</summary>
    public static void ResetTransform(UIRect rt)
    {
        rt.LocalPosition = Vector3.Zero;
        rt.LocalScale = Vector3.One;
        rt.LocalRotation = Quaternion.Identity;
        (rt.AnchoredPosition, rt.SizeDelta) = (Vector2.Zero, Vector2.Zero);
        (rt.AnchorMin, rt.AnchorMax, rt.Pivot) = (Vector2.Zero, Vector2.One, new(0.5f));
    }
}
