/// <summary>Who is on the cards, and which of the 36 cards take part in a round.</summary>
internal static class MiniGameRules
{
    public const int Columns = 9, Cards = 36;

    /// <summary>Units; a card knows its hero by the place in this list.</summary>
    public static readonly int[] Heroes = [101, 103, 106, 107, 203, 204, 206, 208, 301, 303, 307, 308, 403, 405, 407, 504, 505, 508];

    public static UnitTable UnitOf(int hero) => UnitTable.GetData(Heroes[hero]);

    public static Host.Sprite PictureOf(int hero) => Host.PictureKinds.Head.Of(UnitOf(hero).Skin);

    public static int PairsOf(int round) => round switch { 1 => 3, 2 => 5, 3 => 10, _ => Heroes.Length };

    public static bool IsUsed(int card, int round)
    {
        int row = card / Columns, column = card % Columns;
        return round switch
        {
            1 => row is 1 or 2 && column is >= 3 and <= 5,
            2 => row is 1 or 2 && column is >= 2 and <= 6,
            3 => column is >= 2 and <= 6,
            _ => true,
        };
    }

    /// <summary>As the Login text of that number writes a time: minutes, seconds and hundredths.</summary>
    public static string TimeText(int text, float seconds) =>
        string.Format(text.zorLoginString(), $"{(int)(seconds / 60):D2}", $"{(int)(seconds % 60):D2}", $"{(int)(seconds * 100 % 100):D2}");
}
