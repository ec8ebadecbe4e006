public partial class uSpiritInfos : ISample
{
    void ISample.Fill() => Init(0);
}
