using System.Numerics;

public partial class uCostume_Consume : ISample
{
    Vector2 ISample.Room => new(600, 290);
    void ISample.Fill() => Init(51013, 20000041);
}
