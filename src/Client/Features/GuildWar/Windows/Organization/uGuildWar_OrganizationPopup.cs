/*
 * Lists who fights for the player's guild, one line each, with rank, power, castle and post. The
 * popup itself holds only the list, which picks its rows by the phase of the war and hands each
 * one to a slot. Opening and reloading both end in the list's Refresh, which empties it, asks for
 * the guild record and then shows the rows. The record has to come first, because a line for a
 * ready member takes its name, level and picture from there.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>Everybody who takes part in the coming battle, and where he stands.</summary>
[Template("uis/kor/lobby/lobby_guildwarorganizationpopup"), Window(eUIType.lobby_guildWarOrganizationPopup, UILoadInfo.ParamFlag.main)]
public partial class uGuildWar_OrganizationPopup : RenewedWarPopup<GuildWarOrganizationRenewalUpdate>, ILook
{
    [Ui] private uGuildwar_OrganizationList list_;

    protected override GuildWar.Renewal Renewal => GuildWar.instance.OrganizationPopup;

    Box ILook.Look() =>
        Popup(
            WarLooks.Entrants,
            PopupSize.Wide,
            Title("title"),
            OnClose,
            Widget(out list_).Grow(),
            Row(Note("about").Grow(), RefreshButton())
        );

    public void Init() => list_.Refresh();

    /// <summary>
    /// The reload is reported as done even if the popup has gone while the request ran; only the
    /// list needs a living window.
    /// </summary>
    protected override void Reload(Action done) => GuildWar.GetAllDefenceParties(_ =>
    {
        done();
        if (this != null) list_.Refresh();
    });
}

public class uGuildwar_OrganizationList : WarList<uGuildWar_OrganizationSlot, object>
{
    public uGuildwar_OrganizationList() => scroll_.FirstIsHigher = uGuildWar_OrganizationSlot.FirstIsHigher;

    public override void Refresh()
    {
        // Old rows are taken away at once, so they don't stand there as current while the request
        // runs.
        Show([]);
        Guild.instance.RequestMyGuildInfo(_ => ShowMembers());
    }

    /// <summary>
    /// Rows are objects because the two phases give different types: join infos while members can
    /// attend, member infos while a match can be registered. In any other phase the list stays
    /// empty.
    /// </summary>
    internal void ShowMembers()
    {
        if (this != null)
            Show(
                GuildWar.AttendAble ? GuildWar.MyReadyList
                : GuildWar.MatchRegistAble ? GuildWar.MyMembersList.Cast<object>()
                : []
            );
    }

    protected override void Fill(uGuildWar_OrganizationSlot slot, object row, int index)
    {
        // A join info brings no rank, so its place in the list serves as one; a member info
        // carries its own.
        if (row is GuildWarMemberJoinInfo ready) slot.Init(ready, index);
        else slot.Init((GuildWar.MemberInfo)row);
    }
}

[Template("uis/kor/lobby/guildwar_organizationslot")]
public class uGuildWar_OrganizationSlot : QelUIScenelet, ILook
{
    /// <summary>Of the strongest: how much higher his line is, and how much larger his medal and his picture.</summary>
    public const float FirstIsHigher = 34;
    private const float FirstMedal = 1.7f, OtherMedal = 1.2f, FirstPicture = 1.26f;

    [Ui] private QelText rank_, name_, lv_, battlePower_, placement_, title_;
    [Ui] private SceneObject ownLight_;
    [Ui] private RankMedals medals_;
    [Ui] private Transform portrait_;
    private uHeroIcon? itemSlot_;
    private long uid;

    Box ILook.Look() =>
        Parchment.Line(
                Row(Heading(out rank_), Widget(out medals_)).Center().Width(96),
                Row(Card(out portrait_, 72)).Center().Width(92),
                Column(Value(out name_), Note(out lv_)).Tight().Left().Grow(),
                Column(Label(out placement_), Note(out title_)).Tight().Left().Grow(),
                Picture("sword", 28),
                Heading(out battlePower_).Width(120),
                IconButton("search", OnClickShowDetail)
            )
            .Height(86)
            .WithOwnLight(out ownLight_)
            .Gilded(medals_);

    public void Init(GuildWar.MemberInfo info) =>
        Init(info.uid, info.rank, info.name, info.level, info.image, info.battlePower, info.castle, info.position);

    /// <summary>
    /// The join info gives only the user and his power, so the rest is looked up in the guild
    /// record. Index 0 becomes rank 1, and castle and position are passed as 0.
    /// </summary>
    public void Init(GuildWarMemberJoinInfo info, int index)
    {
        if (Guild.instance.MyGuildRecord?.UserList?.Find(member => member.UserId == info.UserId) is { } known)
            Init(info.UserId, index + 1, known.Name, known.Level, known.Image, info.BattlePower, 0, 0);
        else QelDebug.LogError("[[uGuildWar_OrganizationSlot]] Not found other users");
    }

    public void OnClickShowDetail()
    {
        // Copied because the slot may be filled with another member before the answer comes; the
        // popup must still open for the one who was clicked.
        long shown = uid;
        if (!GuildWar.AttendAble)
            WarWindows.ShowMember(shown, true);
        else
            GuildWar.GetDefenceTargetUserPartyList(
                parties =>
                    WarWindows.Open<uGuildWar_MemberInfoPopup>(eUIType.lobby_guildWarMemberInfoPopup, popup => popup.Init(parties, shown)),
                shown,
                GuildWar.MyGuildId
            );
    }

    private void Init(long id, int rank, string name, int level, int image, int power, byte castle, int position)
    {
        uid = id;
        // The written ordinal appears only for a rank that has no medal.
        if (rank_.ShowIf(!medals_.Show(rank, size: rank == 1 ? FirstMedal : OtherMedal))) rank_.text = DuelTexts.Ordinal(rank);
        // The scale is set for the other ranks too, so a slot that once held rank 1 shrinks back
        // when it is filled again.
        portrait_.LocalScale = new(rank == 1 ? FirstPicture : 1);
        ownLight_.SetActive(id == Qel.Logics.User.MyId);
        name_.text = name.AsPlain();
        lv_.text = DuelTexts.Level(level);
        battlePower_.text = Utill.GetNumericString(power);
        (placement_.text, title_.text) = (GuildWar.CastleName(castle), GuildWar.MemberRankToString(castle, position, true));
        WarLooks.ShowFace(ref itemSlot_, portrait_, image);
    }
}
