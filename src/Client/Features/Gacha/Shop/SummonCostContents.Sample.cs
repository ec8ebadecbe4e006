using System.Numerics;
using Host;
using Qel.Shared;

public partial class uGacha_Goods_Purchase : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uGacha_Goods_Purchase>(PopupType.ContentsTitleConfirm, SummonPayment.LackTitle, shown);

    void ISample.Fill() => Init(ItemCode.BlueDia);
}

public partial class uGacha_BlueDia_Consume : ISample
{
    Vector2 ISample.Room => new(600, 230);
    void ISample.Fill() => Init(Qel.Logics.User.instance.BlueDia + 1, 10, TreasureType.SealHero);
}
