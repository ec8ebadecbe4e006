using Host;
using static Kit;

public abstract partial class uLobbyHub
{
    /// <param name="place">Seen beside the cards on a wide screen, with somebody who lives there.</param>
    /// <param name="contents">Rows of the table of town contents.</param>
    private protected Box Hall(string place, string who, params int[] contents)
    {
        LobbyLooks.Shade(Box.Backdrop("dusk"), below: true, 260, 0.6f);
        var cards = Several(out townContents_, contents.Length);
        bool few = contents.Length <= 4;
        foreach (var (card, content) in townContents_.Zip(contents)) card.ShowPlace(card.contentTableID_ = content, isLarge: few);
        if (few)
            foreach (var (card, box) in townContents_.Zip(cards))
            {
                card.Enlarge();
                box.Width(600).Height(266);
            }
        // Its row takes no room while nothing is to be found.
        var treasures = Row(Picture("gift", 26), Label("uLobbyHub.objNotifyEvent_").Tint(Theme.Gold)).On("pill").Pad(18, 6).Hug();
        return OpenPage(Row(treasures).Center().Height(40).As(out objNotifyEvent_),
            Column([.. cards.Chunk(few ? 2 : 4).Select(static row => Row(row).Loose().Center())])
                .Loose()
                .Center()
                .InOpenCompany(place, who)
                .Grow()).OnStage(place).Shaded(HallDusk);
    }
}
