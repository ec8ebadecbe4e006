public partial class uGacha_RedDia_Consume : ISample
{
    void ISample.Fill() => Init(9996, 3000, 1050033, 10);
}
