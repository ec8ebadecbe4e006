using Host;
using Qel.Helpers;
using Qel.Shared;
using QelMessenger;
using static Kit;

/// <summary>One resource with its name and how much there is of it.</summary>
[Template("uis/kor/lobby/userresourcecell")]
public partial class uUserResourceCell : QelUIScenelet
{
    private const int BoughtName = 3114;

    [Set] private eResrouceType resourcesType_;
    [Ui] private protected QelText count_;
    [Set] private protected QelText? itemName_;
    [Set] private protected Image? icon_;

    private ItemTable itemTable_ = null!;

    internal eResrouceType Type { get => resourcesType_; set => resourcesType_ = value; }

    public void Init()
    {
        itemTable_ = ItemTable.GetData(ItemHelper.GetResourceIndex(resourcesType_));
        if (icon_ != null) ShowPicture(itemTable_, icon_);
        if (itemName_ != null) itemName_.SetLevelString(resourcesType_ == eResrouceType.PaidBlueDia ? BoughtName : itemTable_.ItemName);
        count_.text = ItemHelper.GetResourceCount(resourcesType_);
        bool isEmpty = count_.text == "0";
        count_.Color = isEmpty ? Theme.Muted : Theme.Cream;
        if (icon_ != null) icon_.Color = Color.White with { A = isEmpty ? 0.65f : 1 };
    }

    private protected virtual void ShowPicture(ItemTable item, Image picture) => QelIcon?.At(item.IconFolder).Get(item.Icon, picture);

    protected override void OnEnabled()
    {
        Init();
        QelNotify.UserInforefresh.Regist(UserInforefresh);
    }

    protected override void OnDisabled() => QelNotify.UserInforefresh.UnRegist(UserInforefresh);

    public void UserInforefresh(IMessenger message)
    {
        if (message is QelNotify.UserInforefresh change && change.type == resourcesType_) Init();
    }
}
