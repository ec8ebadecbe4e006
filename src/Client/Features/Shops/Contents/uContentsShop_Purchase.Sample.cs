public partial class uContentsShop_Purchase : ISample
{
    void ISample.Fill() => Init(ContentsShopTable.GetData(101), 9991);
}

public partial class uContentsShop_PurchaseEvent : ISample
{
    void ISample.Fill() => Init(9968, 3, 9996, 300);
}
