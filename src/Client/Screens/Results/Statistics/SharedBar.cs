using Host;
using static Kit;

/// <summary>What two sides have done, beside the bar that they share.</summary>
public class SharedBar : Component, ILook
{
    /// <summary>The player's side is blue everywhere, and the other red.</summary>
    public static readonly Color Ours = Color.Hex("3E9BEA"), Theirs = Color.Hex("E8505F");
    public static readonly Color PaleOurs = Color.Hex("8FE0FF"), PaleTheirs = Color.Hex("FFA3AB");

    private const float SumWidth = 108;

    [Ui] private QelText own_, other_;
    [Ui] private Image otherShare_, ownShare_;

    Box ILook.Look() => Row(
        Heading(out own_).Tint(PaleOurs).Edged().Left().Width(SumWidth),
        Filling(out otherShare_, Theirs, out ownShare_, Ours).Height(26).Grow(),
        Heading(out other_).Tint(PaleTheirs).Edged().Right().Width(SumWidth)).Gap(12);

    public void Show(long own, long other)
    {
        (own_.text, other_.text) = (Utill.GetNumericString(own), Utill.GetNumericString(other));
        otherShare_.Fill = own + other > 0 ? 1 : 0;
        ownShare_.Fill = own + other > 0 ? (float)own / (own + other) : 0;
    }
}
