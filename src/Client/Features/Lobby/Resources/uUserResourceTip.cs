using Host;
using Qel.Helpers;
using static eResrouceType;

/// <summary>What a resource is for, when there will be more of it, and the way to buy some.</summary>
[Template("uis/kor/lobby/userresourcetip")]
public partial class uUserResourceTip : ClosedByTouch
{
    private const float FingerSize = 20;
    private const int SapphireMenu = 2;

    [Ui] private Image icon_;
    [Ui] private QelText textTitle_;
    [Ui] private QelText textDesc_;
    [Ui] private QelText textBtnPurchase_;
    [Set] private uUserResourceTimer? timer_;
    [Ui] private UIRect rectWindow_;
    [Ui] private UIRect rectTimer_;
    [Ui] private UIRect rectBtnPurchase_;

    /// <summary>What the button sells.</summary>
    public eResrouceType resrouceType { get; private set; }

    protected override void OnStart() => SceneObject.SetActive(false);

    public void Init(ItemTable item)
    {
        textTitle_.SetLevelString(item.ItemName);
        textDesc_.SetLevelString(item.ItemDesc);
        UIBase.FindIcon(Transform)?.At(item.IconFolder).Get(item.Icon, icon_);
        var type = Qel.Logics.User.GetResourceType(item.Index);
        SetTimerInfo(type);
        SetPurchaseBtn(type);
    }

    private void SetTimerInfo(eResrouceType type)
    {
        bool grows = uUserResourceTimer.Grows(type);
        rectTimer_.SceneObject.SetActive(grows);
        if (grows && timer_ != null) timer_.Init(type);
    }

    private void SetPurchaseBtn(eResrouceType type)
    {
        resrouceType = type;
        int caption = type switch { Gold => 3002, Energy => 3001, BlueDia => 3003, _ => 0 };
        rectBtnPurchase_.SceneObject.SetActive(caption > 0);
        if (caption > 0) textBtnPurchase_.SetSystemString(caption);
    }

    public void CalcTooltipPosition()
    {
        BesideTouch.Place(rectWindow_, FingerSize, -FingerSize);
        rectWindow_.AnchoredPosition -= GetTotalLocalPosition(Transform);
    }

    /// <summary>How far the elements up to the window have moved it.</summary>
    private static System.Numerics.Vector2 GetTotalLocalPosition(Transform tip)
    {
        var total = System.Numerics.Vector3.Zero;
        for (var outer = tip.Parent; outer != null && outer.GetComponent<UIBase>() == null; outer = outer.Parent)
            total += outer.LocalPosition;
        return new(total.X, total.Y);
    }

    public void OnPurchase()
    {
        if (uUserBaseInfo.IsGathering)
        {
            Dialog.Note(Texts.PartyIsGathered);
            return;
        }
        OnClose();
        if (resrouceType == BlueDia) ContentHelper.OnCashShop(SapphireMenu); else ContentHelper.OnSupplies();
    }

    public void OnClose() => SceneObject.SetActive(false);

    public override void OnTapEvent()
    {
        if (SceneObject.ActiveSelf) OnClose();
    }
}
