public partial class uCostume_Consume : ISample
{
    void ISample.Fill() => Init(51013, 20000041);
}
