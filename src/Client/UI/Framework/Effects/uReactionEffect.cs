using System.Numerics;
using Host;

/// <summary>Answers a press on a button or toggle with an effect. What the click does happens through this component.</summary>
public class uReactionEffect : Component, IPointerDown, IPointerClick
{
    /// <summary>An effect of the template, or where one comes from.</summary>
    [Set] public SceneObject? effectObj_;
    [Set] public string path_ = "";
    [Set] public Transform? effectPos_;
    [Set] public int addSortingOrder_;

    private ZORGlint? effect_;
    private HeldClick? held;

    /// <summary>While it is set a press shows nothing.</summary>
    public bool IsLock { get; set; }

    public void OnPointerDown(PointerEvent e)
    {
        if (IsLock) return;
        SetEffect();
        CreateEffect();
    }

    public void OnPointerClick(PointerEvent e)
    {
        HeldClick.Pass(this, e);
        held?.Happen();
    }

    public void SetEffect()
    {
        if (effect_ != null) return;
        if (effectObj_ != null) effect_ = effectObj_.GetComponent<ZORGlint>();
        else if (path_.Length > 0) GlintManager.GetGlintOnTheUI(path_, UIBase.FindParentUI(Transform), effectPos_, out effect_, false);
    }

    public void CreateEffect()
    {
        if (effectPos_ == null || effect_ == null)
        {
            QelDebug.Log($"effectPos or effect is null! (ObjectName: {Name})");
            return;
        }
        effect_.transform.SetParent(effectPos_, keepWorldPlace: false);
        effect_.transform.LocalPosition = Vector3.Zero;
        var window = UIBase.FindParentUI(Transform);
        effect_.Glint.ChanageSortingOrder("UI", (window == null ? 0 : window.SortingOrder) + addSortingOrder_);
        effect_.Glint.Active();
    }

    public void Release()
    {
        if (effect_ != null) effect_.Glint.DeActive(false);
    }

    protected override void OnEnabled() => held = new(this);

    protected override void OnDisabled()
    {
        held?.Free();
        Release();
    }
}
