using Host;
using static Kit;

/// <summary>The heading over every result: an arched ribbon, after a victory in gold and before turning rays.</summary>
internal static class ResultHeading
{
    public const float Width = 540, Height = 124;

    private const float Light = 820;

    /// <summary>How far the ribbon hangs below its place: the sheet under it covers its lower edge.</summary>
    private const float Lowered = 34;

    public static Box Won(Words word) => Place(Radiance.At(0, 10, Light), Ribbon(word, "arch"));

    /// <summary>For a battle that was lost, or neither won nor lost.</summary>
    public static Box Plain(Words word) => Place(Ribbon(word, "arch-lost"));

    /// <summary>A heading whose words are set by code.</summary>
    public static Box WithWords(out QelText words, out Image ribbon)
    {
        var banner = Ribbon("Kit.Confirm", "arch");
        (words, ribbon) = (banner.Element.GetComponentInChildren<QelText>(includeInactive: true)!, banner.Element.GetComponent<Image>()!);
        return Place(banner).Height(Height);
    }

    private static Box Ribbon(Words word, string panel)
    {
        var letters = uBattleResult.Banner(word, Theme.Cream);
        // Long words get smaller letters, not a second line.
        var text = letters.Element.GetComponent<QelText>()!;
        (text.BestFit, text.Wraps, text.MinSize) = (true, false, 24);
        var ribbon = Place(letters.Inside(100, 0, 100, 26)).On(panel);
        ribbon.Element.GetComponent<Image>()!.Type = ImageType.Simple;
        return ribbon.At(Alignment.MiddleCenter, 0, -Lowered, Width, Height + 20);
    }
}
