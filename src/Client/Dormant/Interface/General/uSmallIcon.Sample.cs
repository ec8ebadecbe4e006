public partial class uSmallIcon : ISample
{
    void ISample.Fill() => SetInfo(IconType.Hero, 2, 0);
}
