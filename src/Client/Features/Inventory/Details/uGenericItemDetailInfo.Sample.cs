using System.Numerics;

public partial class uGenericItemDetailInfo : ISample
{
    Vector2 ISample.Room => new(440, 540);
    void ISample.Fill() => Init(1112);
}
