public partial class uItemSellContents : ISample
{
    void ISample.Fill() => Init(1111, 12);
}
