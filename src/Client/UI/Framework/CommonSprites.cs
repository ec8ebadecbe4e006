using Host;

[Pending("card and icon sprites")]
public static class CommonSprites
{
    [Pending("card and icon sprites")]
    public static void Clear() => Pending.Note();
}
