using Host;

[Pending("the colours of the interface")]
public static class QelColor
{
    /// <summary>Of a cost that the player can't pay.</summary>
    public static readonly Color NotEnough = Color.Hex("FC474F");
}
