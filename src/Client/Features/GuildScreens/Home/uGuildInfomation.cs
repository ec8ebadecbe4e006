/*
 * Shows the player's own guild on its home page and lets its notice be edited. Init reads the
 * guild record and rank, and SetInfo spreads them over the labels, with the emblem and the notice
 * set by methods that can also be called alone. The greeting balloon is placed by FollowMaster,
 * which runs on Init and whenever the size changes. The notice editor is a separate scenelet
 * opened in a common popup, and its text is sent only when confirmed and changed.
 */
using System.Numerics;
using Host;
using Qel.Logics;
using Qel.Shared;
using static GuildLooks;
using static Kit;

/// <summary>The own guild's emblem, figures, stocks and notice.</summary>
public class uGuildInfomation : QelUIScenelet, ILook, ISizeChanged
{
    private const int NoticeTitle = 4108;

    /// <summary>How far right the master stands in the hall.</summary>
    private const float BesideGreeting = 130;

    private static readonly Color paper = Color.Hex("FFF4DA");

    [Ui] private QelText guildName_, guildWarAuthName_, guildLevel_, guildExp_, guildMaster_, guildPoint_, guildRanking_, memberCount_;
    [Ui] private QelText guildJoinCondition_;
    [Ui] private QelText guildGoldValue_, guildItemValue_, guildNotice_;
    [Ui] private Image guildGoldIcon_, guildItemIcon_;
    [Ui] private UIProgressbar expBar_;
    [Ui] private Transform emblemTransform_;
    [Ui] private SceneObject guildSettingBtn_, guildNoticeEditBtn_, greeting_;
    private uGuildEmblem? emblem_;
    private GuildRecord? record_;

    Box ILook.Look() => Column(
        Row(new Box("aside").Width(BesideGreeting), Greeting().Grow()).Pad(0, 8).As(out greeting_),
        Space(),
        Column(
                Row(
                    Emblem(out emblemTransform_, 66),
                    Column(
                        Heading(out guildName_),
                        Row(Label("level"), Value(out guildLevel_).Grow(), Label(out guildExp_).Right()).Tight(),
                        Gauge(out expBar_)
                    ).Flush().Left().Grow(),
                    IconButton("gear", OnGuildSetting).As(out guildSettingBtn_)
                ),
                Grid(
                    3,
                    Figure("uGuild.master", Label(out guildMaster_)),
                    Figure("uGuild.members", Label(out memberCount_)),
                    Figure("uGuild.rank", Label(out guildRanking_)),
                    Figure("commander", Label(out guildWarAuthName_)),
                    Figure("uGuild.admission", Label(out guildJoinCondition_)),
                    Figure("uGuild.points", Label(out guildPoint_))
                ),
                Row(
                    Stock("uGuild.gold", Picture(out guildGoldIcon_), Label(out guildGoldValue_)),
                    Stock("uGuild.oil", Picture(out guildItemIcon_), Label(out guildItemValue_))
                )
            )
            .Gap(8)
            .On("window")
            .Pad(18, 14));

    /// <summary>What the guild says to its members, in a balloon below them.</summary>
    private Box Greeting()
    {
        // The paper hides the upper half of the edge below it.
        var tip = Place(Corner(Theme.Ink).At(Alignment.MiddleCenter, 0, 0, 24, 24), Corner(paper).At(Alignment.MiddleCenter, 0, 7, 29, 29))
            .Size(20);
        var balloon = Row(
                Paragraph(out guildNotice_).Tint(Theme.Ink).Center().Grow(),
                IconButton("feather", OnNotice).As(out guildNoticeEditBtn_)
            )
            .On("paper")
            .Pad(16, 8)
            .Over(tip, Alignment.LowerCenter, inset: -11);
        tip.Element.Transform.Parent!.SetAsFirstSibling(); // under the words
        return balloon;

        static Box Corner(Color colour)
        {
            // A square turned by 45 degrees (pi / 4) stands on its corner, which gives the balloon
            // its point. It takes no raycasts, so it cannot catch clicks.
            var corner = new Box("corner").As(out Image square);
            (square.Color, square.RaycastTarget) = (colour, false);
            square.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, MathF.PI / 4);
            return corner;
        }
    }

    public void Init()
    {
        SetInfo(Guild.instance.MyGuildRecord, Guild.instance.MyGuildRank);
        FollowMaster();
    }

    void ISizeChanged.OnSizeChanged() => FollowMaster();

    /// <summary>The master stands in the middle of the hall, so on a wide screen his words are farther from its edge.</summary>
    private void FollowMaster()
    {
        const float UsualWidth = 1280, Farthest = 213, Above = 8;
        // Without a window there is no width to measure, and the padding stays as it was.
        if (ParentUIBase is not { } window) return;
        // The middle of the hall moves away from the edge by half of the added width, hence the
        // division by 2. A width of 1280 or less gives 0, 1600 gives 160, and 1920 would give 320
        // but is held at 213.
        float aside = Math.Clamp((window.SceneObject.Rect.Rect.Width - UsualWidth) / 2, 0, Farthest);
        // The same amount is added on one side and taken from the other, so the greeting moves
        // without becoming narrower.
        greeting_.GetComponent<LayoutGroup>()!.Padding = new(aside, -aside, Above, Above);
    }

    public void SetInfo(GuildRecord? record, int ranking)
    {
        // The field is set even when the record is null, which turns off the settings button's
        // action; the texts on screen then stay as they were.
        if ((record_ = record) is null) return;
        SetChangeEmblem(record!.Image);
        guildName_.text = record.Name.AsPlain();
        guildMaster_.text = record.MasterName.AsPlain();
        guildWarAuthName_.text = GuildWar.GetAuthorityUserName().AsPlain();
        // Both numbers come from the level and the total experience; the label and the bar below
        // share them.
        Guild.GetGuildExpInfo(record.Level, record.Exp, out long current, out long needed);
        guildLevel_.text = $"{record.Level}";
        guildExp_.text = GuildWords.OutOf(current, needed);
        // Where nothing more is needed the bar is full, which also avoids a division by zero. With
        // 150 of 600 it stands at 0.25.
        expBar_.Value = needed > 0 ? (float)current / needed : 1;
        guildPoint_.text = Utill.GetNumericString(record.Point);
        guildRanking_.text = GuildWords.Rank(ranking);
        memberCount_.text = GuildWords.Members(record);
        guildJoinCondition_.text = GuildWords.Admission(record.IsPublic);
        (guildGoldValue_.text, guildItemValue_.text) = (Utill.GetNumericString(record.GuildGold), Utill.GetNumericString(record.GuildItem));
        QelIcon.ShowItem(ItemCode.GuildGold, guildGoldIcon_);
        QelIcon.ShowItem(ItemCode.GuildDonateItem, guildItemIcon_);
        // This must come before SetChangeNotice, which reads the button's state to choose the
        // words for an empty notice.
        guildNoticeEditBtn_.SetActive(Guild.instance.IsGuildMaster || Guild.instance.IsManager);
        SetChangeNotice(record.Notice);
    }

    public void SetChangeNotice(string notice)
    {
        // An empty notice is replaced by a caption: those who may edit are invited to write one,
        // others read that there is no greeting.
        if (notice.Length > 0) guildNotice_.text = notice.AsPlain();
        else guildNotice_.Caption = $"{nameof(uGuildInfomation)}.{(guildNoticeEditBtn_.ActiveSelf ? "writeOne" : "noGreeting")}";
    }

    /// <summary>
    /// The emblem is kept in the field passed by reference, so a later image can reuse it.
    /// </summary>
    public void SetChangeEmblem(int image) => uGuildEmblem.Show(ref emblem_, emblemTransform_, image);

    public void OnNotice()
    {
        // The notice is remembered as it was on opening, so confirming it unchanged sends no
        // request.
        string? before = Guild.instance.MyGuildRecord?.Notice;
        // The first callback fills this variable and the second reads it, so the contents must
        // have been set up before the popup is confirmed.
        uGuildNoticeEditContents? editor = null;
        uPopupCommon.OpenUI<uGuildNoticeEditContents>(
            PopupType.ContentsTitleConfirm,
            NoticeTitle,
            contents => (editor = contents).Init(),
            confirmed =>
            {
                if (confirmed && editor!.Notice != before)
                    Guild.instance.RequestEditGuildNotice(editor.Notice);
            }
        );
    }

    public void OnGuildSetting()
    {
        // Without a record there is no guild to manage, and the click does nothing.
        if (record_ is not null) uGuild.ShowContents(uGuild.GuildContentsType.Management);
    }
}

/// <summary>Where the guild's notice is written, inside a question.</summary>
[Template("uis/kor/lobby/guild_notice_edit")]
public class uGuildNoticeEditContents : QelScenelet, ILook
{
    private const int LengthText = 1105004;

    [Ui] private Transform emblemTransform_;
    [Ui] private InputField notice_;
    [Ui] private QelText textLimited_;
    private uGuildEmblem? emblem_;

    public string Notice => notice_.Value;

    Box ILook.Look()
    {
        // The input is given the same limit that the counter below it shows.
        var input = Input(out notice_, "hint", GuildRules.LongestNotice).Height(120);
        (notice_.SeveralLines, notice_.TextComponent!.Alignment) = (true, Alignment.UpperLeft);
        // Despite its name the handler is bound to changes of the value, so the counter follows
        // the typing. It is bound by name, so it has to remain a method of this class.
        notice_.OnValueChanged.Bind(this, nameof(OnEndEdit));
        return Row(Emblem(out emblemTransform_, 120), Column(input, Note(out textLimited_).Right()).Tight()).Width(560).Height(160);
    }

    public void Init()
    {
        // Without a guild the editor keeps its empty state and no emblem is made.
        if (Guild.instance.MyGuildRecord is not { } guild) return;
        uGuildEmblem.Show(ref emblem_, emblemTransform_, guild.Image);
        notice_.SetSilently(guild.Notice);
        // The text was set silently, so the counter has to be brought up to date by hand.
        OnEndEdit(guild.Notice);
    }

    public void OnEndEdit(string text) => textLimited_.SetSystemString(LengthText, text.Length, GuildRules.LongestNotice);
}
