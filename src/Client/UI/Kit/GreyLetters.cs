using Host;

/// <summary>Greys the letters of a button while the shade that it stands on is seen.</summary>
public class GreyLetters : Component
{
    [Set] private Text? letters_;

    private Color own_;

    public void Hold(Text? letters) => letters_ = letters;

    protected override void OnEnabled()
    {
        if (letters_ != null) (own_, letters_.Color) = (letters_.Color, Theme.OffLetters);
    }

    protected override void OnDisabled()
    {
        if (letters_ != null) letters_.Color = own_;
    }
}
