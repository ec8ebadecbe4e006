using System.Collections;
using Host;

public partial class UIBase
{
    /// <summary>Lays the content of every element that fits itself to it out again, across.</summary>
    public void UpdateCanvases()
    {
        foreach (var fitter in GetComponentsInChildren<SizeFitter>()) fitter.Arrange(0);
    }

    public static IEnumerator CoUpdateCanvases(UIRect rectTrans)
    {
        yield return null;
        if (rectTrans != null) Layouts.Rebuild(rectTrans);
    }

    public IEnumerator CoDestroyImmediateEvents(Component component)
    {
        yield return null;
        DestroyNow(component);
    }

    /// <summary>The window becomes the topmost of its layer.</summary>
    public void ReCalcSortingOrder()
    {
        UILayerSystem.UnRegist(this);
        UILayerSystem.Regist(this);
    }

    private bool attachEvents_;
    public bool AttachEvents_ { get => attachEvents_; set => attachEvents_ = value; }
    public void ShowCallBack() { }
}
