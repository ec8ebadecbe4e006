/*
 * Shows either the leader posts of a castle or the members who can hold them; one list class
 * serves both. A GuidlWarOrganizationModeChange message brings the castle and the current pick,
 * upon which the list stores the pick, rebuilds its rows and marks them. Clicks change nothing
 * here: the slots pass them on through GuildWarOrganizationSelect, and the marks follow with the
 * next mode message. Init has to run before the first message, since it sets the kind of rows and
 * starts the listening.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using Mode = uGuildWar_OrganizationSettingPopup.Mode;
using static Kit;

/// <summary>The leaders' posts of a castle, or the members who may hold them.</summary>
public class uGuildWar_OrganizationSettingEntryList : WarList<uGuildWar_OrganizationEntrySlot, object>
{
    private bool isLeaderList, isRegist;
    private (Mode Mode, int Position, long Member) pick;

    public void Init(bool isLeader)
    {
        isLeaderList = isLeader;
        // Init may run again on the same list, so isRegist keeps the handler from being registered
        // twice.
        if (!isRegist) Listen<GuidlWarOrganizationModeChange>(OnNotifyModeChange);
        isRegist = true;
    }

    /// <summary>What is picked glows, with all that it can be paired with; the others of its kind are dimmed.</summary>
    protected override void Fill(uGuildWar_OrganizationEntrySlot slot, object row, int index)
    {
        // With post 2 picked, post 1 is passed over and dimmed, while post 2 and all members glow,
        // since members are passed over only in MemberSelectedMode. With Mode.None nothing glows
        // and nothing is dimmed.
        bool passedOver;
        if (row is GuildWarBattleTable post)
        {
            slot.Init(post);
            passedOver = pick.Mode == Mode.LeaderSelectedMode && pick.Position != post.AutoDispose;
        }
        else
        {
            slot.Init((GuildWar.MemberInfo)row, index + 1);
            passedOver = pick.Mode == Mode.MemberSelectedMode && pick.Member != ((GuildWar.MemberInfo)row).uid;
        }
        (slot.SelectOn, slot.Dim) = (pick.Mode != Mode.None && !passedOver, passedOver);
    }

    private void OnNotifyModeChange(GuidlWarOrganizationModeChange message)
    {
        // Without selectOn the mode becomes None, which removes every mark whatever position and
        // user the message holds.
        pick = (message.selectOn ? (Mode)message.Mode : Mode.None, message.selectPosition, message.selectUserID);
        // Has to be read before RecacheList replaces the rows. An equal count on a ready scroll
        // needs only scroll_.Refresh; otherwise RefreshScroll takes over.
        int before = list_.Count;
        RecacheList(message.type_);
        if (list_.Count == before && scroll_.IsReady) scroll_.Refresh();
        else RefreshScroll();
    }

    /// <summary>
    /// The castle matters only for the posts; the members are the same for every castle, namely
    /// those whose militaryType is below Soldier.
    /// </summary>
    private void RecacheList(CastleType castle) =>
        list_ = isLeaderList
            ? [.. WarRules.LeaderPosts(castle)]
            : [.. GuildWar.MyMembersList.Where(static member => member.militaryType < MilitaryType.Soldier)];
}

[Template("uis/kor/lobby/guildwar_organizationentryslot")]
public class uGuildWar_OrganizationEntrySlot : QelUIScenelet, ILook
{
    private const float Dimmed = 0.4f;

    [Ui] private QelText name_, level_, battlePower_, state_, rank_;
    [Ui] private LineFigure icon_;
    [Ui] private List<SceneObject> classList;
    [Ui] private SceneObject descObj, emptyBg, detailBtn, minus_, selectPortraitFx;
    [Ui] private CanvasGroup deactiveCover;
    /// <summary>
    /// Null while the slot shows a vacant post; a member's slot always has one.
    /// </summary>
    private GuildWar.MemberInfo? info_;

    /// <summary>The number of a post; 0 in the list of members.</summary>
    private int position_;

    public bool SelectOn { set => selectPortraitFx.SetActive(value); }
    public bool Dim { set => deactiveCover.Alpha = value ? Dimmed : 1; }

    Box ILook.Look() => Parchment.Line(
        Heading(out rank_).Center().Width(60), WarLooks.RankMarks(out classList, (int)MilitaryType.Leader),
        Column(Row(Note(out level_), Value(out name_).Grow()).Tight(), Row(Note(WarTexts.PowerText), Label(out battlePower_)))
            .Tight()
            .Left()
            .Grow()
            .As(out descObj),
        Label("vacant").Tint(Theme.Muted).Grow().As(out emptyBg), Label(out state_).Tint(Theme.Gold).Width(120),
        IconButton("search", OnClick_ShowDetail).As(out detailBtn), IconButton("minus", OnClick_Release).Danger().As(out minus_))
        .WithFigure(out icon_, 92, 112).OnClick(OnClick_SelectMember).As(out deactiveCover).Framed(out selectPortraitFx);

    /// <summary>
    /// Position 0 is what marks the slot as a member's, both for Refresh and for the click.
    /// </summary>
    public void Init(GuildWar.MemberInfo info, int rank)
    {
        (info_, position_) = (info, 0);
        (state_.text, rank_.text) = (GuildWar.CastleName(info.castle), DuelTexts.Ordinal(rank));
        Refresh(MilitaryType.None);
    }

    /// <summary>
    /// The holder is found by the castle of the table's group and the post number in AutoDispose.
    /// No holder means a vacant post.
    /// </summary>
    public void Init(GuildWarBattleTable table)
    {
        (info_, position_) = (GuildWar.HolderOf(GuildWar.GetCastleTypeByGroupID(table.GroupID), table.AutoDispose), table.AutoDispose);
        Refresh(table.eMilitaryType);
    }

    public void OnClick_SelectMember()
    {
        // A vacant post can be picked too and then sends user 0.
        if (position_ > 0) GuildWarOrganizationSelect.OnSelectLeaders(position_, info_?.uid ?? 0);
        else GuildWarOrganizationSelect.OnSelectUser(info_!.uid);
    }

    /// <summary>
    /// Needs a holder; the minus button is shown only on a post that has one.
    /// </summary>
    public void OnClick_Release() => GuildWarOrganizationSelect.OnReleaseLeader(position_, info_!.uid);

    public void OnClick_ShowDetail() => WarWindows.ShowMember(info_!.uid, true);

    private void Refresh(MilitaryType post)
    {
        bool isLeader = position_ > 0;
        classList.ShowRank(post);
        foreach (var part in (SceneObject[])[state_.SceneObject, rank_.SceneObject, detailBtn]) part.SetActive(!isLeader);
        minus_.SetActive(isLeader && info_ is not null);
        emptyBg.SetActive(info_ is null);
        descObj.SetActive(info_ is not null);
        icon_.Show(info_?.image ?? 0);
        // A vacant post leaves the old texts as they are, because descObj, which holds them, is
        // hidden by now.
        if (info_ is null) return;
        name_.text = info_.name.AsPlain();
        level_.text = DuelTexts.Level(info_.level);
        battlePower_.text = Utill.GetNumericString(info_.battlePower);
    }
}
