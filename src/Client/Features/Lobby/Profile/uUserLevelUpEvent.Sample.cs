public partial class uUserLevelUpEvent : ISample
{
    void ISample.Fill() => Init(7, null);
}
