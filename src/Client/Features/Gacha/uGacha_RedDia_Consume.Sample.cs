using System.Numerics;

public partial class uGacha_RedDia_Consume : ISample
{
    Vector2 ISample.Room => new(600, 220);
    void ISample.Fill() => Init(9996, 3000, 1050033, 10);
}
