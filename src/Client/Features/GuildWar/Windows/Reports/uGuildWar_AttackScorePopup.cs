/*
 * Shows the score of the current round on two tabs: both guilds with a tug of war between them,
 * and the members of the player's guild. Init, the tabs and Reload all go through OnChangeTab, and
 * onTab remembers which page a reload has to draw again. The score page is filled at once from
 * what GuildWar holds, while the member page first requests the battle log of the round. TugOfWar
 * turns the two scores into one share of the rope, which places both bars and the knot.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The score of this round: of both guilds, and of each member of the player's.</summary>
[Template("uis/kor/lobby/lobby_guildwarattackscorepopup"), Window(eUIType.lobby_guildWarAttackScorePopup)]
public partial class uGuildWar_AttackScorePopup : RenewedWarPopup<GuildWarScorePopupRenewalUpdate>, ILook
{
    /// <summary>
    /// The values are the indices of tabs and pages, so their order has to match the tab names; MAX
    /// is the number of pages.
    /// </summary>
    public enum TabType { Score, Member, MAX }

    [Ui] private List<Toggle> tabs_;
    [Ui] private List<SceneObject> content;
    [Ui] private List<uGuildWar_InfoPanel> guildInfos;
    [Ui] private uGuildWar_AttackScoreList scoreList_;
    [Ui] private TugOfWar tug_;
    private TabType onTab;

    protected override GuildWar.Renewal Renewal => GuildWar.instance.ScorePopup;

    Box ILook.Look() =>
        Popup(
            "",
            PopupSize.Full,
            Title("title"),
            OnClose,
            Row(Tabs(out tabs_, OnChangeTab, ["score", "members"]), RefreshButton()),
            Layers(
                    Several(
                        out content,
                        (int)TabType.MAX,
                        (out page, tab) =>
                            (tab == (int)TabType.Score ? Score() : Column(Widget(out scoreList_).Grow())).As(
                                out page
                            )
                    )
                )
                .Height(428)
        );

    private Box Score()
    {
        var guilds = Several(out guildInfos, 2);
        return Row(guilds[0].Grow(), Widget(out tug_).Width(340), guilds[1].Grow())
            .Pad(14, 8)
            .Before("meadow_hill", Looks.Undimmed, PictureKinds.Ground);
    }

    public void Init()
    {
        OnChangeTab((int)TabType.Score);
        tabs_.ShowFirst();
    }

    public void OnChangeTab(int index)
    {
        onTab = (TabType)index;
        foreach (var (i, page) in content.Index()) page.SetActive(i == index);
        if (onTab == TabType.Member)
        {
            // The page is already visible while the log is on its way; the list is filled only
            // when the answer arrives.
            GuildWar.GetCurrentRoundBattleLog(_ => ShowMembers());
            return;
        }
        guildInfos[0].Init(uGuildWar_InfoPanel.Mode.Score, uGuildWar_InfoPanel.ShowType.Ally);
        // Without an opponent the second panel stays hidden and is not filled.
        if (guildInfos[1].ShowIf(GuildWar.IsMatched))
            guildInfos[1].Init(uGuildWar_InfoPanel.Mode.Score, uGuildWar_InfoPanel.ShowType.ShowOpponentInfo);
        // A missing round or opponent counts as 0, so the rope can be drawn before any match.
        tug_.Show(GuildWar.MyRoundInfo?.Score ?? 0, GuildWar.IsMatched ? GuildWar.OppRoundInfo?.Score ?? 0 : 0);
    }

    protected override void Reload(Action done) => GuildWar.GetAllDefenceParties(_ =>
    {
        done();
        // Sent outside the check below, because other listeners can use the new data even if this
        // popup has gone.
        GuildWarStateUpdate.TempInstance.BroadCast();
        if (this != null) OnChangeTab((int)onTab);
    });

    private void ShowMembers()
    {
        // The answer may come after the popup has gone. If only the tab has changed meanwhile, the
        // hidden list is filled all the same.
        if (this != null) scoreList_.Init();
    }
}

/// <summary>Both scores, and how far each side has pulled the rope. Who leads wears the crown.</summary>
public class TugOfWar : QelUIScenelet, ILook
{
    /// <summary>
    /// Neither bar grows beyond 0.88 of the rope, which leaves the other side at least 0.12.
    /// </summary>
    private const float Most = 0.88f, Knot = 54;

    [Ui] private QelText ours_, theirs_, ourLead_, theirLead_;
    [Ui] private FaceOffFighter ourCommander_, theirCommander_;
    [Ui] private Image ourPull_, theirPull_;
    [Ui] private SceneObject knot_, ourCrown_, theirCrown_;

    Box ILook.Look() =>
        Column(
            Row(Crown(out ourCrown_, out ourLead_), Crown(out theirCrown_, out theirLead_)),
            Row(
                    Title(out ours_).Sized(62f).Edged().Tint(WarLooks.Ours).Center().Grow(),
                    Title(out theirs_).Sized(62f).Edged().Tint(WarLooks.Theirs).Center().Grow()
                )
                .Height(76),
            Layers(Place(new Box("ours").As(out ourPull_), new Box("theirs").As(out theirPull_), Picture("sword", Knot).As(out knot_)))
                .On("well")
                .Pad(5)
                .Height(42),
            Place(Widget(out ourCommander_), Widget(out theirCommander_)).Grow()
        );

    /// <summary>A side's crown, with as many points as it is ahead.</summary>
    private static Box Crown(out SceneObject crown, out QelText lead) =>
        Column(Row(Picture("crown", 48), Heading(out lead).Edged()).Tight().Center().As(out crown)).Center().Height(56).Grow();

    public void Show(int ours, int theirs)
    {
        (ours_.text, theirs_.text) = (Utill.GetNumericString(ours), Utill.GetNumericString(theirs));
        // Both sides get the same text, since only the leader's crown is shown; in a tie both are
        // hidden.
        ourLead_.text = theirLead_.text = $"+{Utill.GetNumericString(Math.Abs(ours - theirs))}";
        ourCrown_.SetActive(ours > theirs);
        theirCrown_.SetActive(theirs > ours);
        // Scores of 300 and 100 give 0.75; 500 and 0 would give 1 and are held at 0.88. With no
        // points at all the rope is even, which also avoids dividing by zero. The cast is needed,
        // as whole numbers would divide to 0 or 1.
        float share = ours + theirs == 0 ? 0.5f : Math.Clamp((float)ours / (ours + theirs), 1 - Most, Most);
        // Both bars meet at share, ours from the left end and theirs up to the right.
        Pull(ourPull_, WarLooks.Ours, 0, share);
        Pull(theirPull_, WarLooks.Theirs, share, 1);
        Send(ourCommander_, -1, GuildWar.MyMembersList);
        Send(theirCommander_, 1, GuildWar.IsMatched ? GuildWar.OppMemberList : []);
        // Anchored at share with no offset, the knot sits on the seam of the bars however wide the
        // rope is.
        var knot = knot_.Rect;
        (knot.AnchorMin, knot.AnchorMax, knot.Pivot) = (new(share, 0.5f), new(share, 0.5f), new(0.5f));
        (knot.SizeDelta, knot.AnchoredPosition) = (new(Knot), default);
    }

    private static void Send(FaceOffFighter fighter, int side, List<GuildWar.MemberInfo> members)
    {
        fighter.Stand(side, 74, 0, 0.36f);
        // The member of type King lends his picture, or else the first in the list; an empty list
        // gives null.
        fighter.Show((members.Find(static member => member.militaryType == MilitaryType.King) ?? members.FirstOrDefault())?.image);
    }

    private static void Pull(Image side, Color colour, float from, float to)
    {
        (side.Color, side.LowerColor) = (colour, Color.Lerp(colour, Theme.Ink, 0.35f));
        var rect = side.SceneObject.Rect;
        // Fill has to come before the anchors, which then decide the width: from 0.75 to 1 covers
        // the right quarter.
        rect.Fill();
        (rect.AnchorMin, rect.AnchorMax) = (new(from, 0), new(to, 1));
    }
}

public class uGuildWar_AttackScoreList : WarList<uGuildWar_AttackScoreSlot, GuildWar.MemberInfo>
{
    /// <summary>
    /// Rows keep the order of MyMembersList; the rank on a line comes from the member and not from
    /// his place here.
    /// </summary>
    public void Init() => Show(GuildWar.MyMembersList);

    protected override void Fill(uGuildWar_AttackScoreSlot slot, GuildWar.MemberInfo row, int index) => slot.Init(row);
}

[Template("uis/kor/lobby/guildwar_attackscoreslot")]
public class uGuildWar_AttackScoreSlot : QelUIScenelet, ILook
{
    [Ui] private Transform portrait_;
    [Ui] private QelText rank_, lv_, name_, battlePower_, score_, attackCount_;
    [Ui] private List<uGuildWar_InsigniaIcon> icons_;
    private uHeroIcon? heroIcon_;
    private long uid;

    Box ILook.Look() => Parchment.Line(Heading(out rank_).Center().Width(70), Card(out portrait_, 68),
        Column(Row(Note(out lv_), Value(out name_)).Tight(), Row(Picture("sword", 20), Label(out battlePower_)).Tight())
            .Tight()
            .Left()
            .Grow(),
        Row(Several(out icons_, uGuildWar_InsigniaIcon.Kinds)).Loose().Width(290), WarLooks.Ticket(26), Label(out attackCount_).Width(60),
        Picture("cup", 26), Value(out score_).Tint(Parchment.Golden).Width(80), IconButton("search", OnClick_Detail)).Height(86);

    public void Init(GuildWar.MemberInfo info)
    {
        // Kept for the detail button, which opens the window of the member shown last in this
        // slot.
        uid = info.uid;
        (rank_.text, lv_.text, name_.text) = (DuelTexts.Ordinal(info.rank), DuelTexts.Level(info.level), info.name.AsPlain());
        (battlePower_.text, score_.text) = (Utill.GetNumericString(info.battlePower), Utill.GetNumericString(info.score));
        attackCount_.text = $"{info.attackCount}/{info.totAttackCount}";
        WarLooks.ShowFace(ref heroIcon_, portrait_, info.image);
        // Icon i stands for type i + 1, so icon 0 looks for insignia type 1. A type the member has
        // no entry for shows 0.
        foreach (var (i, icon) in icons_.Index())
            icon.Init((MilitaryType)(i + 1), info.getInsigniaInfo.Find(won => (int)won.InsigniaType == i + 1)?.InsigniaCount ?? 0);
    }

    public void OnClick_Detail() => WarWindows.ShowMember(uid, true);
}
