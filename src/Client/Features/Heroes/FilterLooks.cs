using Host;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>The sheet of a filter: a lane for each of its groups, whose toggles stand side by side.</summary>
internal static class FilterLooks
{
    private const float PageWidth = 1280;

    /// <param name="mark">Puts a mark on a toggle.</param>
    public static Box Lane(
        string name,
        out List<Toggle> toggles,
        int count,
        Action<bool> onToggle,
        Func<int, Words> words,
        Func<Box, int, Box>? mark = null
    ) => Row([
        Label(name).Tint(Theme.Gold).Width(70),
        .. Several(
            out toggles,
            count,
            (out toggle, i) =>
            {
                var tab = Box.Tab(out toggle, name).Says(words(i)).OnChange(onToggle).Height(54).Grow();
                return mark?.Invoke(tab, i) ?? tab;
            },
            name
        )]).Gap(8).On("inset").Pad(14, 10);

    /// <summary>The word begins at the same distance from its sign, however long it is.</summary>
    public static Box Signed(Box tab, Box sign)
    {
        const float SignSize = 34, Inset = 10, Apart = 8;
        foreach (var text in tab.Element.GetComponentsInChildren<Text>(includeInactive: true))
        {
            text.Alignment = Alignment.MiddleLeft;
            text.Rect.OffsetMin = text.Rect.OffsetMin with { X = Inset + SignSize + Apart };
        }
        return tab.Over(sign.Size(SignSize), Alignment.MiddleLeft, inset: Inset);
    }

    public static Box Starred(Box tab, int count)
    {
        const float StarSize = 20;
        foreach (var text in tab.Element.GetComponentsInChildren<Text>(includeInactive: true)) text.Enabled = false;
        return tab.Over(
            Row(Several(out Image[] _, count, static (out star, _) => Picture(out star, "star", StarSize), "star"))
                .Flush()
                .On("amount")
                .Pad(7, 3)
                .Hug()
        );
    }

    public static Box Tinted(Box tab, int tier) => Tinted(tab, HeroHelper.GetHeroTierColor(tier + 1));

    /// <summary>A tab in the colour of its tier while it isn't chosen.</summary>
    public static Box Tinted(Box tab, Color tone)
    {
        const float Pale = 0.9f;
        float most = MathF.Max(tone.R, MathF.Max(tone.G, tone.B));
        var colour = Color.Lerp(new(tone.R / most, tone.G / most, tone.B / most), Color.White, Pale);
        foreach (var image in tab.Element.GetComponentsInChildren<Image>(includeInactive: true))
            if (image.Sprite?.Name == "panel/tab") image.Color = colour with { A = 1 };
        return tab.Over(TierMark(tone), Alignment.LowerCenter, inset: 4);
    }

    /// <summary>Lays the filter where its opener wants it, above the foot of the page.</summary>
    public static void Lay(UIRect sheet, eTransformAnchor anchor, float aboveFoot)
    {
        const float Edge = 20;
        var screen = sheet.Parent!.GetComponent<LayoutGroup>()!;
        // Where the pages are, which don't grow with a wide screen.
        float aside = (Math.Max(UIManager.ScreenWidth, PageWidth) - (float)PopupSize.Full) / 2;
        bool isCentred = anchor is not (eTransformAnchor.BottomLeft or eTransformAnchor.BottomRight);
        screen.Padding = new(aside, aside, Edge, isCentred ? Edge : aboveFoot);
        screen.ChildAlignment = anchor switch
        {
            eTransformAnchor.BottomLeft => Alignment.LowerLeft,
            eTransformAnchor.BottomRight => Alignment.LowerRight,
            _ => Alignment.MiddleCenter,
        };
    }

    private static Box TierMark(Color tone) =>
        new Box("tier").On("gauge-fill").Tint(Color.Lerp(tone, Color.White, 0.3f) with { A = 1 }).Width(64).Height(5);
}
