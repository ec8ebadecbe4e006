using Host;

/// <summary>Base of a part of a window: knows the window that it stands in and that window's icons.</summary>
public class QelUIScenelet : QelScenelet
{
    private Qel.Icon? qelIcon_;
    private UIBase? parentUI_;

    public Qel.Icon? QelIcon => qelIcon_ ??= UIBase.FindIcon(Transform);

    public UIBase? ParentUIBase
    {
        get
        {
            if (parentUI_ == null) parentUI_ = UIBase.FindParentUI(Transform);
            return parentUI_;
        }
    }
}
