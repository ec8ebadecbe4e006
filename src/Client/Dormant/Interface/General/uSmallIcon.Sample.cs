/*
 * Fills a sample icon with hero 2 and states its room.
 */
using System.Numerics;

public partial class uSmallIcon : ISample
{
    Vector2 ISample.Room => new(220, 140);
    void ISample.Fill() => SetInfo(IconType.Hero, 2, 0);
}
