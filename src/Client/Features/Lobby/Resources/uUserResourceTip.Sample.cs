public partial class uUserResourceTip : ISample
{
    void ISample.Fill() => Init(ItemTable.GetData(9997));
}
