public partial class uGenericItemDetailInfo : ISample
{
    void ISample.Fill() => Init(1112);
}
