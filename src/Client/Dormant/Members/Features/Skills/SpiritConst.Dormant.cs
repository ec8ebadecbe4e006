/*
 * Holds a spirit's default icon, frame colours and rank texts.
 */
using Host;

namespace Qel.Consts;

public static partial class SpiritConst
{
    public const string SpiritDefaultIcon = "99999";
    private const int LowestRankText = 1936, RankTexts = 7; // those of higher ranks come before it

    public static IReadOnlyList<Color> SpiritEvolveFrame_ColorList { get; } =
    [Color.White, Color.White, Color.Hex("EFBD58"), Color.Hex("29CCC7"), Color.Hex("89D056")];

    /// <summary>
    /// Evolve counts from 1, so 3 takes the third colour; values outside the list take the first.
    /// </summary>
    public static Color GetFrameColorToEvolve(int evolve) =>
        SpiritEvolveFrame_ColorList[evolve >= 1 && evolve <= SpiritEvolveFrame_ColorList.Count ? evolve - 1 : 0];

    /// <summary>
    /// Text ids fall as rank rises: rank 1 reads 1936 and rank 7 reads 1930. Other ranks give an
    /// empty string.
    /// </summary>
    public static string GetRankString(int rank) => rank is >= 1 and <= RankTexts ? (LowestRankText + 1 - rank).zorSystemString() : "";
}
