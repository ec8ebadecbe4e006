using Host;
using static Kit;

/// <summary>Lines of lists, written in ink on slips of parchment. All are of one calm colour; an edge, a seal or metal says what is
/// special about one.</summary>
internal static class Parchment
{
    /// <summary>What matters there, what doesn't, and what is worth gold.</summary>
    public static readonly Color Ink = Theme.Brown, Faded = Color.Hex("75502F"), Golden = Color.Hex("A04A08");

    public static readonly Color Better = Color.Hex("24762F"), Worse = Color.Hex("B3202C");

    private static readonly Color won = Color.Hex("F2A32C"), lost = Color.Hex("D33A48"), drawn = Color.Hex("8891C4");

    /// <summary>A line of a list on parchment, in place of a <see cref="Strip"/>.</summary>
    public static Box Line(params ReadOnlySpan<Box?> children) => Row(children).On("slip").Pad(14, 6).InLightTheme();

    /// <summary>The words for how something went.</summary>
    public static Box Won() => Value(out _, "won").Says(ResultTexts.VictoryText).Tint(Better);
    public static Box Lost() => Value(out _, "lost").Says(ResultTexts.DefeatText).Tint(Worse);

    /// <summary>The words for how something went, with the time below them.</summary>
    public static Box Outcome(Box words, Box time, float width) => Column(words.Left(), time).Flush().Left().Width(width);

    /// <summary>Room for the colour of how something went, at the left edge; <see cref="ShowOutcome"/> says which.</summary>
    public static Box WithOutcome(this Box line, out Image edge) => line.Beneath("outcome", out edge);

    /// <summary>The line of the player himself lies in warm light, which code shows.</summary>
    public static Box WithOwnLight(this Box line, out SceneObject light)
    {
        line.Beneath("lit", out var image);
        light = image.SceneObject;
        return line;
    }

    /// <summary>Somebody stands large at the left end of the line. Said after its padding.</summary>
    public static Box WithFigure(this Box line, out LineFigure figure, float height, float width = LineFigure.Width)
    {
        LineFigure.Stand(line, Widget(out figure), figure, height, width);
        return line.Height(height);
    }

    /// <param name="isVictory">Nothing for a draw.</param>
    public static void ShowOutcome(this Image edge, bool? isVictory) => edge.Color = ColourOf(isVictory);

    public static Color ColourOf(bool? isVictory) => isVictory switch { true => won, false => lost, _ => drawn };

    private static Box Beneath(this Box line, string panel, out Image image)
    {
        var part = new Box(panel);
        line.Covered(part);
        part.Element.Transform.SetAsFirstSibling();
        image = Looks.Panel(part.Element, panel);
        return line;
    }
}

/// <summary>A wax seal: its colour says how something went, and the sign in it what that was.</summary>
public class WaxSeal : Component, ILook
{
    private const float Size = 58, Rim = 0.25f;

    [Ui] private Image wax_, sign_;

    Box ILook.Look()
    {
        var look = Place(new Box("wax").On("seal").As(out wax_).Inside(), Picture(out sign_).Inside()).Size(Size);
        (sign_.Rect.AnchorMin, sign_.Rect.AnchorMax) = (new(Rim), new(1 - Rim));
        return look;
    }

    /// <summary>One that never changes, as for a part of a match.</summary>
    public static Box Small(bool isVictory, string sign, float size)
    {
        var wax = new Box("wax").On("seal").Tint(Parchment.ColourOf(isVictory)).Inside();
        return Place(wax, Picture(sign, size / 2).At(Alignment.MiddleCenter, 0, 0, size / 2, size / 2)).Size(size);
    }

    /// <param name="isVictory">Nothing for a draw.</param>
    public void Show(bool? isVictory, string sign)
    {
        wax_.Color = Parchment.ColourOf(isVictory);
        Looks.Show(sign_, Theme.Icon(sign));
    }
}
