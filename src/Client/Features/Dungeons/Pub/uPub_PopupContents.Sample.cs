using System.Numerics;

public partial class uPub_PopupContents : ISample
{
    Vector2 ISample.Room => new(560, 160);
    void ISample.Fill() => Init(21, -1, 1992);
}
