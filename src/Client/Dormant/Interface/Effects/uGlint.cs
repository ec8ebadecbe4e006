using Host;

/// <summary>One effect on a node of a window, a little above the window.</summary>
public class uGlint : QelScenelet
{
    /// <summary>How far above the window this element goes with an effect in front of it and one behind.</summary>
    private const int CanvasOffset = 2;

    [Set] public Transform? fxPos_;

    /// <summary>The element itself is sorted, so that the effect can lie behind it.</summary>
    [Set] public bool addCanvas_;
    [Set] public int sortingOrder_ = 1;
    [Set] public GlintManager.eEffectTag effectType_ = GlintManager.eEffectTag.Chapter09;

    private ZORGlint? effect_;

    public GlintManager.eEffectTag EffectType { set => effectType_ = value; }

    public void Active(bool isActive)
    {
        if (isActive) Take();
        if (effect_ == null) return;
        if (isActive)
        {
            effect_.Glint.SetScaleCustom(fxPos_!.LocalScale.X);
            effect_.Glint.Active();
            return;
        }
        effect_.Glint.DeActive(false);
        GlintManager.ClearGlint(ref effect_);
    }

    private void Take()
    {
        var window = fxPos_ == null ? null : UIBase.FindParentUI(fxPos_);
        if (window == null) return;
        if (addCanvas_)
        {
            var canvas = gameObject.GetOrAddComponent<Canvas>();
            (canvas.OverrideSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, "UI", window.SortingOrder + CanvasOffset);
        }
        else Destroy(GetComponent<Canvas>());
        GlintManager.ClearGlint(ref effect_);
        GlintManager.GetGlintOnSortingOrder(false, effectType_, window.SortingOrder + sortingOrder_, fxPos_, out effect_, reuse: true);
    }
}
