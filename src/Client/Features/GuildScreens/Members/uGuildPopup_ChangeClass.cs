using System.Collections;
using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Gives a member another class, with how many places each has.</summary>
[Template("uis/kor/lobby/lobby_guildpopup_changeclass")]
public partial class uGuildPopup_ChangeClass : GuildPopup, ILook
{
    public enum ClassType { Master = 1, SubMaster, Manager, Member }

    /// <summary>The names of the classes, from the highest.</summary>
    internal static readonly int[] Names = [Texts.GuildMaster, Texts.ViceMaster, Texts.GuildManager, Texts.GuildMember];

    internal static readonly string[] icons = ["crown", "medal", "shield", "helmet"];

    [Ui] private QelText member_, masterCount_, viceMasterCount_, managerCount_;
    [Ui] private PlayerFace face_;
    [Ui] private List<Button> buttons_;
    private GuildUserRecord? userRecord_;

    Box ILook.Look()
    {
        var buttons = Several(
            out buttons_,
            Names.Length,
            (out button, i) => Button(null, Names[i]).WithIcon(icons[i]).OnClick(OnChangeClass, i + 1).As(out button).Grow()
        );
        // The guild is handed over with it.
        buttons[0].Neutral();
        Box[] counts = [Value(out masterCount_), Value(out viceMasterCount_), Value(out managerCount_), new Box("any number")];
        return Popup(PopupSize.Narrow, Title("title"), OnClose,
            [
                Row(Widget(out face_), Heading(out member_).Edged()).Center().BeforeHall(1, Looks.BlurredView).Height(104),
                .. buttons.Zip(counts, static (button, count) => Row(button, count.Center().Width(80))),
            ]);
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        Init(param as GuildUserRecord);
        return base.OnOpenUI(param);
    }

    public void Init(GuildUserRecord? member)
    {
        if ((userRecord_ = member) is null) return;
        var logic = Guild.instance;
        (member_.text, masterCount_.text) = (GuildWords.Named(member!.Level, member.Name), GuildWords.OutOf(1, 1));
        face_.Show(member.Image);
        viceMasterCount_.text = GuildWords.OutOf(logic.ViceMasterCount, GuildConst.GuildViceMasterNum);
        managerCount_.text = GuildWords.OutOf(logic.ManagerCount, GuildConst.GuildManagerNum);
        foreach (var (i, button) in buttons_.Index())
            button.Interactable = member.Class != i + 1 && logic.MyUserRecord?.Class <= Math.Max(i, GuildType.Master);
    }

    public void OnChangeClass(int classType)
    {
        if (userRecord_ is not { } member) return;
        if (classType == (int)ClassType.Manager && Guild.instance.ManagerCount >= GuildConst.GuildManagerNum)
            Dialog.Note(string.Format(Texts.GuildRankTaken.zorSystemString(), Guild.instance.GetGradeText((byte)classType)));
        else if (classType != (int)ClassType.Master) Guild.instance.RequestChangeGuildUserClass(member, (byte)classType, OnClose);
        else UIManager.OpenUI<uGuildPopup_PassMaster>(eUIType.lobby_GuildPassMaster, popup => popup!.Init(member, HandOver));

        void HandOver(bool confirmed)
        {
            if (!confirmed) return;
            Guild.instance.RequestGuildPassMasterClass(member, () =>
            {
                OnClose();
                return Guild.RefreshMyGuildInfo();
            });
        }
    }
}

/// <summary>Asks before the guild is handed over, and takes no answer for some seconds.</summary>
[Template("uis/kor/lobby/lobby_guildpassmaster")]
public partial class uGuildPopup_PassMaster : GuildPopup, ILook
{
    private const int descFormatIndex_ = 4191, countFormatIndex_ = 4289;
    private const float Pause = 5, FigureHeight = 190, FigureWidth = FigureHeight * 704 / 512;

    [Ui] private QelText desc_, count_, btnLabel_;
    [Ui] private Image master_, successor_;
    [Ui] private Button confirmBtn_;
    private Action<bool>? callBack_;

    Box ILook.Look() =>
        Popup(
            PopupSize.Narrow,
            Title("title"),
            null,
            Place(
                    Picture(out master_).At(Alignment.LowerLeft, 4, 4, FigureWidth, FigureHeight),
                    Picture(out successor_).At(Alignment.LowerRight, -4, 4, FigureWidth, FigureHeight),
                    Picture("crown").At(Alignment.UpperCenter, 0, -14, 84, 84)
                )
                .BeforeHall(Looks.Undimmed, Looks.BlurredView)
                .Height(FigureHeight + 8),
            Paragraph(out desc_).Center(),
            Note(out count_).Center(),
            Buttons(
                Button(OnClose, "cancel").Neutral(),
                Button(null, out btnLabel_, "Kit.Confirm").OnClick(PassMaster, true).Danger().As(out confirmBtn_)
            )
        );

    public void Init(GuildUserBase successor, Action<bool>? callback)
    {
        callBack_ = callback;
        desc_.SetSystemString(descFormatIndex_, successor.Name.AsPlain());
        Looks.Show(master_, IconAtlases.Presenting(Qel.Logics.User.instance.Profile.Image, "telling"));
        Looks.Show(successor_, IconAtlases.Presenting(successor.Image, "glad"));
        StartTask(CoCount());
    }

    public override void OnClose() => PassMaster(false);

    public void PassMaster(bool isPass)
    {
        callBack_?.Invoke(isPass);
        base.OnClose();
    }

    private IEnumerator CoCount()
    {
        confirmBtn_.Interactable = false;
        for (float left = Pause; left > 0; left -= QelTime.DeltaTime)
        {
            count_.SetSystemString(countFormatIndex_, (int)Math.Min(left, Pause - 1));
            yield return null;
        }
        (confirmBtn_.Interactable, count_.text) = (true, "");
    }
}

/// <summary>What each class may do.</summary>
[Template("uis/kor/lobby/lobby_guildpopup_gradetip")]
public partial class uGuildPopup_GradeTip : GuildPopup, ILook
{
    private const float ColumnWidth = 124;

    [Ui] private List<SceneObject> own_;

    private static readonly string[] bearers = ["107", "408", "305", "207"];

    private static readonly (string Right, sbyte LowestClass)[] rights =
    [
        ("everyday", GuildType.Member), ("admit", GuildType.Manager), ("notice", GuildType.Manager), ("expel", GuildType.Manager),
        ("move", GuildType.ViceMaster), ("raid", GuildType.ViceMaster), ("options", GuildType.Master), ("skills", GuildType.Master),
        ("handOver", GuildType.Master),
    ];

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose,
        Row([Space(), .. Several(out own_, uGuildPopup_ChangeClass.Names.Length, Head)]).Tight().Pad(14, 0),
        Column([.. rights.Select(Line)]).Tight(), Note("commander").Center());

    public override void OnShowUI()
    {
        base.OnShowUI();
        ShowOwn();
    }

    private void ShowOwn()
    {
        foreach (var (i, frame) in own_.Index()) frame.SetActive(Qel.Logics.Guild.instance.MyUserRecord?.Class == i + 1);
    }

    private static Box Bearer(int i)
    {
        var face = Picture(out Image image, size: 84, name: "bearer");
        Looks.Show(image, IconAtlases.Face(bearers[i]));
        return face;
    }

    /// <summary>Somebody of a class with its crest, over its name, framed for the player's own.</summary>
    private static Box Head(out SceneObject own, int i) =>
        Column(
                Row(Bearer(i).Over(Picture(uGuildPopup_ChangeClass.icons[i], 36), Alignment.LowerRight, inset: 0)).Center(),
                Label(uGuildPopup_ChangeClass.Names[i]).Tint(Theme.Gold).Center()
            )
            .Flush()
            .Pad(4)
            .Width(ColumnWidth)
            .Covered(new Box("own").On("selected").As(out own).Hidden());

    private static Box Line((string Right, sbyte LowestClass) line) => Strip(
    [
        Label(line.Right).Grow(),
        .. Enumerable
            .Range(GuildType.Master, GuildType.Member)
            .Select(seat => Row(Picture(seat <= line.LowestClass ? "check" : "none", 28)).Center().Width(ColumnWidth)),
    ]).Height(40);
}
