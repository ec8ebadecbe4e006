public partial class uGuildCreate : ISample
{
    void ISample.Fill() => Show();
}
