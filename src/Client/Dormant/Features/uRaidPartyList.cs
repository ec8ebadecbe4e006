using Host;
using Qel.Logics;
using static Kit;
using OpenParty = Qel.Objects.Guild.Party;

/// <summary>The open parties of the guild. No screen holds one.</summary>
[Template("uis/kor/lobby/raidpartylist")]
public partial class uRaidPartyList : uFrameListBase<uRaidPartySlot>, ILook
{
    Box ILook.Look() => ListOf(out scrollRectEx_).Width(520).Height(400);

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        scroll_.Clear();
        scroll_.SetScrollSize(Guild.instance.Parties.Count, false);
        scroll_.SetScrollPosition(0);
    }

    protected override void OnMakeSlotComplete() => Refresh();

    protected override void OnCallback_ScrollItemSetup(int index, uRaidPartySlot item)
    {
        if (Guild.instance.Parties.ElementAtOrDefault(index) is { } party) item.Init(party);
    }
}

[Template("uis/kor/lobby/raidpartyslot")]
public partial class uRaidPartySlot : QelUIScenelet, ILook
{
    [Ui] private PlayerFace partyReaderIconPos_;
    [Ui] private QelText partyReaderName_, partyReaderLevel_, partyMemberCount_;

    internal static OpenParty Sample => new() { MemberCount = 2, userProfile = new() { UserProfile = User.instance.Profile } };

    Box ILook.Look() => Strip(
        Widget(out partyReaderIconPos_), Column(Note(out partyReaderLevel_), Label(out partyReaderName_)).Flush().Left().Grow(),
        Value(out partyMemberCount_), IconButton("search", OnDetail)).Height(84);

    public void Init(OpenParty party)
    {
        var leader = party.userProfile.UserProfile ?? new();
        partyReaderIconPos_.Show(leader.Image);
        PartyCard.SetLevelString(partyReaderLevel_, leader.Level);
        partyReaderName_.text = leader.Nickname.AsPlain();
        partyMemberCount_.text = string.Format(Texts.OutOf.zorSystemString(), party.MemberCount, Raid.MaxRaidPartyMember);
    }

    public void OnDetail() => UIManager.OpenUI(eUIType.lobby_GuildRaidPartyInfo);
}
