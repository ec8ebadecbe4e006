/*
 * Shows one guild in a popup, its figures on the left and its members on the right. Open wraps the
 * guild in a Param, OnOpenUI keeps it in shown, and OnShowUI passes it to Init, which fills the
 * fields. The guild therefore has to be kept before OnShowUI runs. The member list and its slots
 * only display what Init gives them and request nothing.
 */
using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using static GuildLooks;
using static Kit;

/// <summary>Any guild: its figures, its notice and its members.</summary>
[Template("uis/kor/lobby/lobby_guildinfopopup"), Window(eUIType.lobby_GuildInfoPopup)]
public partial class uGuildPopup_info : GuildPopup, ILook
{
    public class Param
    {
        public Qel.Objects.Guild? guild;
    }

    /// <summary>
    /// guildCurrentPoint_ carries the rank in the guild war, not points; guildPoint_ has the
    /// points.
    /// </summary>
    [Ui] private QelText guildMaster_, guildRanking_, guildName_, guildPoint_, guildCurrentPoint_, guildUserCount_, guildIntroduction_;
    [Ui] private Transform emblemTransform_;
    [Ui] private SceneObject warRank_;
    [Ui] private uGuildPopup_info_UserList userList_;
    [Ui] private Image hall_;
    /// <summary>
    /// Passed by ref, so uGuildEmblem.Show can put its emblem here and find it again at the next
    /// call.
    /// </summary>
    private uGuildEmblem? emblem_;
    private Qel.Objects.Guild? shown;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(out guildName_), OnClose, Row(
        Panel(
                Column(Space(), Row(Emblem(out emblemTransform_, 84)).Left()).Pad(10, 8).InHall(out hall_, dusk: 60).Grow(),
                Fact("uGuild.master", out guildMaster_),
                Fact("uGuild.members", out guildUserCount_),
                Fact("uGuild.points", out guildPoint_),
                Fact("uGuild.rank", out guildRanking_),
                Fact("uGuild.warRank", out guildCurrentPoint_).As(out warRank_),
                Row(Paragraph(out guildIntroduction_)).On("slip").Pad(14, 8).InLightTheme()
            )
            .Width(400),
        Widget(out userList_).Grow()));

    public static void Open(Qel.Objects.Guild guild) => UIManager.OpenUI(eUIType.lobby_GuildInfoPopup, new Param { guild = guild });

    /// <summary>
    /// A null parameter, or one of another type, sets shown to null, so no guild from an earlier
    /// opening is left over and Init closes the popup.
    /// </summary>
    public override IEnumerator OnOpenUI(object? param)
    {
        shown = (param as Param)?.guild;
        // There is no yield in this method, so shown is set at the call itself and not when the
        // returned enumerator is first advanced.
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init(shown);
    }

    public void Init(Qel.Objects.Guild? guild)
    {
        // Without its Info a guild has nothing to show. The popup closes before a field is
        // touched, so no half-filled window remains.
        if (guild?.Info is not { } info)
        {
            OnClose();
            return;
        }
        uGuildEmblem.Show(ref emblem_, emblemTransform_, info.Image);
        hall_.Gather(info, guild.UserList);
        // UserList may be null when the members weren't fetched; List then shows no lines.
        userList_.Init(guild.UserList);
        guildName_.text = GuildWords.Named(info.Level, info.Name);
        guildMaster_.text = info.MasterName.AsPlain();
        guildIntroduction_.text = info.Notice.AsPlain();
        (guildUserCount_.text, guildPoint_.text) = (GuildWords.Members(info), Utill.GetNumericString(info.Point));
        (guildRanking_.text, guildCurrentPoint_.text) = (GuildWords.Rank(guild.Rank), GuildWords.Rank(guild.GuildWarRank));
        // The war rank is written above in either case; this decides whether its row is seen.
        warRank_.SetActive(GuildWar.IsGuildWarContentOpen);
    }
}

public class uGuildPopup_info_UserList : uGuildListBase<uGuildPopup_info_UserListSlot, GuildUserBase>, ILook
{
    Box ILook.Look() => Column(Row(Note("uGuild.members").Grow(), Note(Texts.OrderPower).Right()).Pad(22, 0), Lines()).Tight();

    /// <summary>
    /// Replaces the lines and goes back to the top, since keepsPlace is left false.
    /// </summary>
    public void Init(List<GuildUserBase>? userList) => List(userList);

    protected override void Fill(uGuildPopup_info_UserListSlot slot, GuildUserBase member, int index) => slot.Init(member);
}

[Template("uis/kor/lobby/guildpopup_info_userlistslot")]
public class uGuildPopup_info_UserListSlot : QelScenelet, ILook
{
    private const float LineHeight = 90, FigureWidth = 112;

    [Ui] private LineFigure icon_;
    [Ui] private QelText levelName_, grade_, battlePoint_;
    /// <summary>
    /// One crest for each icon of uGuildPopup_ChangeClass, in the same order; Init relies on that
    /// order to match them with the member's class.
    /// </summary>
    [Ui] private List<SceneObject> crests_;
    [Ui] private Image edge_;

    Box ILook.Look() => Parchment.Line(
        [
            Column(Value(out levelName_), Label(out grade_)).Flush().Left().Grow(),
            .. Several(out crests_, uGuildPopup_ChangeClass.icons.Length, static (out crest, i) =>
                Picture(uGuildPopup_ChangeClass.icons[i], 40).As(out crest)),
            Value(out battlePoint_).Right().Width(96),
        ]).Pad(18, 4).WithOutcome(out edge_).WithFigure(out icon_, LineHeight, FigureWidth);

    /// <summary>
    /// Sets each field anew, so a slot that is filled a second time keeps nothing of the member
    /// before.
    /// </summary>
    public void Init(GuildUserBase member)
    {
        icon_.Show(member.Image);
        (levelName_.text, grade_.text) = (GuildWords.Named(member.Level, member.Name), Guild.instance.GetGradeText(member.Class));
        battlePoint_.text = Utill.GetNumericString(member.BattlePoint);
        edge_.ShowRole(member.Class);
        // Classes count from 1 and crests from 0: class 3 lights crests_[2] and puts out the
        // others. A class beyond the number of crests lights none.
        foreach (var (i, crest) in crests_.Index()) crest.SetActive(member.Class == i + 1);
    }
}
