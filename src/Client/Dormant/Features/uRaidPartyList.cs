/*
 * Lists the open parties of the guild, one slot for each. Show and OnMakeSlotComplete both lead to
 * Refresh, which only tells the scroll how many entries there are; OnCallback_ScrollItemSetup then
 * fills a slot by its index. The parties are read from Guild.instance each time and no copy is
 * kept here, so a change in their number needs another Refresh.
 */
using Host;
using Qel.Logics;
using static Kit;
using OpenParty = Qel.Objects.Guild.Party;

/// <summary>The open parties of the guild. No screen holds one.</summary>
[Template("uis/kor/lobby/raidpartylist")]
public partial class uRaidPartyList : uFrameListBase<uRaidPartySlot>, ILook
{
    private const float Width = 660, Height = 640, Scenery = 236;

    /// <summary>Members who look for company by the fire.</summary>
    private const string Company =
        "hallfireside/m_guard_fire_106+m_priest_fire_407+m_knight_wood_103+m_ranger_wood_501+m_lancer_water_204";

    Box ILook.Look()
    {
        var name = Row(Row(Title("title").Edged().Hug()).On("sash").Pad(62, 0).Height(62).Hug()).Center();
        var head = Layers(Column(Space(), name)).Before(out var hall, name: "hall").Height(Scenery);
        hall.Sprite = PictureKinds.Crowd.Of(Company);
        return Column(head, ListOf(out scrollRectEx_).Grow()).On("window").Pad(22, 20).Width(Width).Height(Height);
    }

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        scroll_.Clear();
        scroll_.SetScrollSize(Guild.instance.Parties.Count, false);
        // A refresh goes back to position 0 and does not keep the place that was scrolled to.
        scroll_.SetScrollPosition(0);
    }

    protected override void OnMakeSlotComplete() => Refresh();

    protected override void OnCallback_ScrollItemSetup(int index, uRaidPartySlot item)
    {
        // An index past the end, as after the list has shrunk, leaves the slot as it was instead
        // of throwing.
        if (Guild.instance.Parties.ElementAtOrDefault(index) is { } party) item.Init(party);
    }
}

[Template("uis/kor/lobby/raidpartyslot")]
public partial class uRaidPartySlot : QelUIScenelet, ILook
{
    private const float LineHeight = 96;

    [Ui] private LineFigure partyReaderIconPos_;
    [Ui] private QelText partyReaderName_, partyReaderLevel_, partyMemberCount_;
    /// <summary>
    /// One picture for each possible member, Raid.MaxRaidPartyMember in all, whether the seat is
    /// taken or not.
    /// </summary>
    [Ui] private Image[] seats_;

    internal static OpenParty Sample => new() { MemberCount = 2, userProfile = new() { UserProfile = User.instance.Profile } };

    Box ILook.Look() =>
        Parchment
            .Line(
                Column(Label(out partyReaderLevel_), Value(out partyReaderName_)).Flush().Left().Grow(),
                Row(Several(out seats_, Raid.MaxRaidPartyMember, static (out seat, _) => Picture(out seat, "helmet", 30))).Tight().Hug(),
                Value(out partyMemberCount_),
                IconButton("search", OnDetail)
            )
            .WithFigure(out partyReaderIconPos_, LineHeight);

    public void Init(OpenParty party)
    {
        // A leader without a user profile is drawn from an empty one, but party.userProfile itself
        // must not be null.
        var leader = party.userProfile.UserProfile ?? new();
        partyReaderIconPos_.Show(leader.Image);
        PartyCard.SetLevelString(partyReaderLevel_, leader.Level);
        partyReaderName_.text = leader.Nickname.AsPlain();
        // Seats below the member count keep their colour, the rest turn grey and faint: with 2
        // members, seats 0 and 1 get (0, 1) and the others (1, 0.3).
        foreach (var (i, seat) in seats_.Index()) (seat.Grey, seat.Alpha) = i < party.MemberCount ? (0, 1) : (1, 0.3f);
        partyMemberCount_.text = string.Format(Texts.OutOf.zorSystemString(), party.MemberCount, Raid.MaxRaidPartyMember);
    }

    public void OnDetail() => UIManager.OpenUI(eUIType.lobby_GuildRaidPartyInfo);
}
