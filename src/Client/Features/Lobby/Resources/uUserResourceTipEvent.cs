using Host;
using Qel.Helpers;
using Qel.Shared;

/// <summary>Opens the tip of a resource where it is touched.</summary>
public class uUserResourceTipEvent : QelScenelet
{
    [Set] private eResrouceType resourceType_;
    [Set] private uUserResourceTip tipObj_ = null!;

    private ItemTable itemTable_ = null!;

    internal void Set(eResrouceType type, uUserResourceTip tip) => (resourceType_, tipObj_) = (type, tip);

    protected override void OnCreated() => itemTable_ = ItemTable.GetData(ItemHelper.GetResourceIndex(resourceType_));

    public void OnClick()
    {
        tipObj_.Init(itemTable_);
        tipObj_.SceneObject.SetActive(true);
        tipObj_.CalcTooltipPosition();
    }
}
