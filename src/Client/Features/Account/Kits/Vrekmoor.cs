using Host;

/// <summary>The publisher's kit as the game calls it.</summary>
[Pending("the publisher's kit")]
public static class Vrekmoor
{
    [Pending("the publisher's kit")]
    public static string GetCountry()
    {
        Pending.Note();
        return "KR";
    }
}
