using Host;
using static Kit;

public abstract partial class uLobbyHub
{
    private const float Whole = 1232, Gap = 12, High = 610;

    private protected Box Doors()
    {
        LobbyLooks.Shade(Box.Backdrop("dusk"), below: true, 260, 0.6f);
        var cards = Several(out townContents_, Hall.Contents.Length);
        townContents_[0].Enlarge();
        // Above the cards at the right, where notices still have room beside it.
        var treasures = Row(Picture("gift", 22), Label("uLobbyHub.objNotifyEvent_").Tint(Theme.Gold))
            .On("pill").Pad(18, 0).Height(FreePlace.Height).Hug();
        return OpenPage(
            Column(Hall.IsSmall ? Beside(cards) : Around(cards))
                .Center()
                .Over(Row(treasures.As(out objNotifyEvent_)).Pad(FreePlace.Height, 0), Alignment.UpperRight, inset: -FreePlace.Height)
                .WithFigureBeside(Hall.Place, Hall.Who)
                .Grow())
            .OnStage(Hall.Place, light: Looks.BehindCards).Shaded(HallDusk);
    }

    /// <summary>The others in a column beside the first.</summary>
    private static Box Beside(ReadOnlySpan<Box> cards)
    {
        const float Side = 404;
        float each = (High - (cards.Length - 2) * Gap) / (cards.Length - 1);
        foreach (var card in cards[1..]) card.Width(Side).Height(each);
        return Row(cards[0].Width(Whole - Side - Gap).Height(High), Column(cards[1..]).Gap(Gap).Width(Side)).Gap(Gap).Center();
    }

    /// <summary>Two lines high and two columns wide, the others in lines beside and below it.</summary>
    private static Box Around(ReadOnlySpan<Box> cards)
    {
        const float Quarter = (Whole - 3 * Gap) / 4, Third = (Whole - 2 * Gap) / 3, Line = (High - 2 * Gap) / 3;
        foreach (var card in cards[1..5]) card.Width(Quarter).Height(Line);
        foreach (var card in cards[5..]) card.Width(Third).Height(Line);
        cards[0].Width(2 * Quarter + Gap).Height(2 * Line + Gap);
        return Column(
                Row(cards[0], Column(Row(cards[1..3]).Gap(Gap), Row(cards[3..5]).Gap(Gap)).Gap(Gap)).Gap(Gap).Center(),
                Row(cards[5..]).Gap(Gap).Center()
            )
            .Gap(Gap);
    }
}
