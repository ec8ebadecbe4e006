using System.Numerics;

public partial class uCostume_Consume : ISample
{
    Vector2 ISample.Room => new(520, 160);
    void ISample.Fill() => Init(51013, 20000041);
}
