using System.Runtime.CompilerServices;
using Host;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A page about many heroes: the order's hall lies behind it, and one of them may stand at its side.</summary>
public static class HeroPage
{
    private const float HallLight = 1.1f, Dusk = 0.3f, FigureSize = 460;

    public static Box Before(params ReadOnlySpan<Box?> content)
    {
        var page = PageBefore(out var hall, content);
        Looks.ShowPlace(hall, "hall_tales", HallLight, Looks.CourtView);
        // Until there is a picture of it.
        Box.Backdrop("ground").AddComponent<Image>().Color = Theme.Ink;
        // The place is seen, where elsewhere the town would only shimmer.
        foreach (var veil in hall.Transform.Parent!.SceneObject.GetComponentsInChildren<Veil>(includeInactive: true)) veil.Dusk = Dusk;
        return page;
    }

    /// <summary>Somebody from head to foot at his place, with his name.</summary>
    public static Box Beside(
        out Image figure,
        out Image home,
        out QelText title,
        out QelText name,
        [CallerArgumentExpression(nameof(figure))] string figureName = "",
        [CallerArgumentExpression(nameof(home))] string homeName = "",
        [CallerArgumentExpression(nameof(title))] string titleName = "",
        [CallerArgumentExpression(nameof(name))] string nameName = ""
    ) =>
        HeroDais
            .Niche(out figure, out home, FigureSize, figureName, homeName)
            .Over(
                Column(Label(out title, titleName).Sized(Letters.Small).Center(), Heading(out name, nameName).Center())
                    .Flush()
                    .On("glass")
                    .Pad(10, 6),
                Alignment.LowerCenter
            );

    public static void Show(Hero hero, Image figure, Image home, QelText title, QelText name)
    {
        if (hero.SkinTable is { } skin) figure.ShowWearer(home, skin);
        (title.text, name.text) = (hero.GetTitle(), hero.GetName());
    }
}
