/*
 * Three windows around the classes of a guild: one gives a member another class, one confirms
 * handing the guild over, and one lists what each class may do. In the first, Init decides which
 * class cards are open, and a press leads to OnChangeClass, which sends the request or, for the
 * master's class, opens the second window with HandOver as its callback. Classes are numbered from
 * 1, while Names, icons, colours, deeds and Bearers are indexed from 0, so these arrays must keep
 * the same order and length.
 */
using System.Collections;
using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Gives a member another class, with how many places each has.</summary>
[Template("uis/kor/lobby/lobby_guildpopup_changeclass"), Window(eUIType.lobby_GuildPopup_ChangeClass)]
public partial class uGuildPopup_ChangeClass : GuildPopup, ILook
{
    /// <summary>
    /// Card i stands for class i + 1, and a smaller number is a higher class.
    /// </summary>
    public enum ClassType { Master = 1, SubMaster, Manager, Member }

    /// <summary>The names of the classes, from the highest.</summary>
    internal static readonly int[] Names = [Texts.GuildMaster, Texts.ViceMaster, Texts.GuildManager, Texts.GuildMember];

    internal static readonly string[] icons = ["crown", "medal", "shield", "helmet"];

    private const float RoleHeight = 380;

    [Ui] private Image[] bearers_;
    [Ui] private QelText member_, masterCount_, viceMasterCount_, managerCount_;
    [Ui] private Image figure_, home_;
    [Ui] private List<Button> buttons_;
    [Ui] private List<SceneObject> own_, full_;
    private GuildUserRecord? userRecord_;

    /// <summary>The colours of the classes: gold, silver, bronze, and the guild's green.</summary>
    internal static readonly Color[] colours = [Color.Hex("E89A1E"), Color.Hex("7F90BE"), Color.Hex("C0703C"), Color.Hex("4F9A55")];

    private static readonly string[] deeds = ["master", "vice", "manager", "member"];

    /// <summary>Who shows what a class is, in all windows that tell of them.</summary>
    internal static readonly int[] Bearers = [107, 408, 305, 207];

    Box ILook.Look()
    {
        // One entry for each name, since the cards below take counts[i]. Ordinary members have no
        // limit here, so a fixed text stands in place of their count.
        Box[] counts = [Value(out masterCount_), Value(out viceMasterCount_), Value(out managerCount_), new Box("any number").Height(24)];
        // The marks and the words for full classes must exist before the cards, which build them
        // in by index.
        var marks = Several(out own_, Names.Length, Own);
        var full = Several(out full_, Names.Length, static (out word, _) => Label("full").Tint(Parchment.Worse).As(out word).Hidden());
        // Made before the cards, because each of them writes its picture into its own place of the
        // array.
        bearers_ = new Image[Names.Length];
        var roles = Several(out buttons_, Names.Length, (out button, i) => 
            Role(i, out bearers_[i], Row(counts[i], full[i]).Tight().Center(), marks[i]).As(out button).OnClick(OnChangeClass, i + 1));
        return Popup(
                PopupSize.Wide,
                Title("title"),
                OnClose,
                Row(
                    HeroAtHome.Look(out figure_, out home_, 212, RoleHeight)
                        .Over(Row(Heading(out member_).Center()).Hug().On("glass").Pad(16, 6), Alignment.LowerCenter, inset: 12),
                    Row([.. roles.Select(static role => role.Grow())])
                )
            );
    }

    /// <summary>Somebody of the class in the guild's hall, below its name, and what he may do over how many places are taken.</summary>
    private static Box Role(int i, out Image bearer, Box count, Box mark)
    {
        const float Size = 180;
        var figure = new Box("bearer").As(out bearer).At(Alignment.LowerCenter, 0, 12, Size, Size);
        Looks.Show(bearer, PictureKinds.Whole.Of(Bearers[i]));
        var card = Column(
                Row(Picture(icons[i], 30), Label(Names[i]).Tint(Color.White).KeepSize().Hug()).Tight().Center()
                    .On("dyed").Tint(colours[i]).Pad(8, 4).Height(44),
                Place(ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 6, 130, 30), figure)
                    .Clipped()
                    .BeforeHall(1.15f, PictureKinds.TallLandmark)
                    .Grow(),
                Note(deeds[i]).Center().Height(40),
                count
            )
            .Tight()
            .On("card")
            .Pad(5, 8)
            .Height(RoleHeight)
            .As(out Image ground);
        // Lets the background catch the pointer, so that the card can be pressed anywhere and not
        // only on a part of it.
        ground.RaycastTarget = true;
        card.Element.AddComponent<UIPressEvent_ChageScale>();
        // The mark lies over the finished card, so showing or hiding it doesn't move what is
        // below.
        return card.Covered(mark);
    }

    /// <summary>A golden frame with a tick, for the class that the member has.</summary>
    private static Box Own(out SceneObject own, int i) =>
        Row(Space(), Picture("check", 38)).On("selected").Pad(14, 58).Top().As(out own).Hidden();

    public override IEnumerator OnOpenUI(object? param)
    {
        // A parameter that is no GuildUserRecord becomes null, and Init then leaves the window
        // unfilled.
        Init(param as GuildUserRecord);
        return base.OnOpenUI(param);
    }

    public void Init(GuildUserRecord? member)
    {
        // The field is set even when it is null, which makes OnChangeClass ignore presses.
        if ((userRecord_ = member) is null) return;
        var logic = Guild.instance;
        (member_.text, masterCount_.text) = (GuildWords.Named(member!.Level, member.Name), GuildWords.OutOf(1, 1));
        HeroAtHome.Show(member.Image, figure_, home_, PictureKinds.TallLandmark);
        viceMasterCount_.text = GuildWords.OutOf(logic.ViceMasterCount, GuildConst.GuildViceMasterNum);
        managerCount_.text = GuildWords.OutOf(logic.ManagerCount, GuildConst.GuildManagerNum);
        foreach (var (i, button) in buttons_.Index())
        {
            // A class can be given only by somebody above it: class i + 1 needs an own class of i
            // or less. A vice master, 2, may thus choose manager and member, and a manager, 3,
            // only member. For i = 0 the Math.Max raises the limit to the master's own class, so
            // that he alone can pass it on. Without an own record all cards are locked.
            button.Interactable = member.Class != i + 1 && logic.MyUserRecord?.Class <= Math.Max(i, GuildType.Master);
            own_[i].SetActive(member.Class == i + 1);
            // The member's present class can't be pressed, but it is drawn as open.
            bool isOpen = button.Interactable || member.Class == i + 1;
            bearers_[i].ShowClosed(!isOpen);
            // A full class only gets the word; this doesn't lock its button.
            full_[i].SetActive(member.Class != i + 1 && IsFull(i + 1));
            // The member's own class can't be chosen again, but it isn't closed.
            button.Look = member.Class == i + 1 ? StateLook.None : StateLook.Tint;
        }
    }

    /// <summary>
    /// Master and member are never marked as full: the first is passed on by a handover, and the
    /// second has no limit here.
    /// </summary>
    private static bool IsFull(int classType) => (ClassType)classType switch
    {
        ClassType.SubMaster => Guild.instance.ViceMasterCount >= GuildConst.GuildViceMasterNum,
        ClassType.Manager => Guild.instance.ManagerCount >= GuildConst.GuildManagerNum,
        _ => false,
    };

    public void OnChangeClass(int classType)
    {
        // The local copy is what the callback below holds on to, so a handover concerns the member
        // chosen now, even if the window is filled again meanwhile.
        if (userRecord_ is not { } member) return;
        // A press on the full manager class is answered with a note, and no request is sent.
        if (classType == (int)ClassType.Manager && Guild.instance.ManagerCount >= GuildConst.GuildManagerNum)
            Dialog.Note(string.Format(Texts.GuildRankTaken.zorSystemString(), Guild.instance.GetGradeText((byte)classType)));
        else if (classType != (int)ClassType.Master) Guild.instance.RequestChangeGuildUserClass(member, (byte)classType, OnClose);
        else UIManager.OpenUI<uGuildPopup_PassMaster>(eUIType.lobby_GuildPassMaster, popup => popup!.Init(member, HandOver));

        // Gets false when the other window is cancelled, and then this window stays open for
        // another choice.
        void HandOver(bool confirmed)
        {
            if (!confirmed) return;
            // This window closes and the guild's data are loaded again only after the handover has
            // succeeded.
            Guild.instance.RequestGuildPassMasterClass(member, () =>
            {
                OnClose();
                return Guild.RefreshMyGuildInfo();
            });
        }
    }
}

/// <summary>Asks before the guild is handed over, and takes no answer for some seconds.</summary>
[Template("uis/kor/lobby/lobby_guildpassmaster"), Window(eUIType.lobby_GuildPassMaster)]
public partial class uGuildPopup_PassMaster : GuildPopup, ILook
{
    private const int descFormatIndex_ = 4191, countFormatIndex_ = 4289;
    /// <summary>
    /// The width keeps the proportion of 704 to 512: 252 * 704 / 512 = 346.5. Apart is the distance
    /// of each figure from the middle, so their centres are 224 from each other.
    /// </summary>
    private const float Pause = 5, FigureHeight = 252, FigureWidth = FigureHeight * 704 / 512, Apart = 112;

    [Ui] private QelText desc_, btnLabel_;
    [Ui] private Image master_, successor_;
    [Ui] private Button confirmBtn_;
    private Action<bool>? callBack_;

    Box ILook.Look()
    {
        var look = Popup(
            PopupSize.Medium,
            Title("title"),
            null,
            Place(
                    new Box("light").As(out Image light).At(Alignment.LowerCenter, -Apart, -10, 280, 280),
                    Picture(out master_).At(Alignment.LowerCenter, -Apart, 4, FigureWidth, FigureHeight),
                    Picture(out successor_).At(Alignment.LowerCenter, Apart, 4, FigureWidth, FigureHeight)
                )
                .Clipped()
                .BeforeHall(Looks.Undimmed)
                .Height(FigureHeight + 8),
            Row(Paragraph(out desc_).Sized(Letters.Large).Inked().Center().Grow()).On("paper").Pad(24, 12),
            Buttons(
                Button(OnClose, "cancel").Neutral(),
                Button(null, out btnLabel_, "Kit.Confirm").OnClick(PassMaster, true).Danger().As(out confirmBtn_)
            )
        );
        light.Sprite = "particle/glow";
        light.Color = Theme.Gold with { A = 0.9f };
        light.Additive = 1;
        // The glow is only decoration and must not catch the pointer.
        light.RaycastTarget = false;
        // Master and successor look at each other.
        successor_.Transform.LocalScale = new(-1, 1, 1);
        return look;
    }

    /// <summary>
    /// Expects the player to be the master, as the left figure is taken from his own profile. The
    /// callback may be null; the window then just closes.
    /// </summary>
    public void Init(GuildUserBase successor, Action<bool>? callback)
    {
        callBack_ = callback;
        desc_.SetSystemString(descFormatIndex_, successor.Name.AsPlain());
        Looks.Show(
            master_,
            PictureKinds.Presenter.Of("bringing", IconAtlases.ModelOf($"{Qel.Logics.User.instance.Profile.Image}") + "?carries=crown")
        );
        Looks.Show(successor_, PictureKinds.Presenter.Of("rejoicing", IconAtlases.ModelOf($"{successor.Image}") + "?carries=none"));
        StartTask(CoCount());
    }

    /// <summary>
    /// Closing the window in any way that comes through here counts as a no.
    /// </summary>
    public override void OnClose() => PassMaster(false);

    public void PassMaster(bool isPass)
    {
        callBack_?.Invoke(isPass);
        // Must be the base method: the OnClose of this class calls PassMaster, which would answer
        // a second time with false and never end.
        base.OnClose();
    }

    /// <summary>
    /// Keeps the confirm button locked until the pause is over, one step per frame, while its label
    /// counts down. Cancelling stays possible all the while.
    /// </summary>
    private IEnumerator CoCount()
    {
        confirmBtn_.Interactable = false;
        for (float left = Pause; left > 0; left -= QelTime.DeltaTime)
        {
            // The cast cuts off the fraction and the cap holds the first second at 4, so the label
            // runs 4, 3, 2, 1, 0. Without the cap a 5 would flash up for the first frame only.
            btnLabel_.SetSystemString(countFormatIndex_, (int)Math.Min(left, Pause - 1));
            yield return null;
        }
        (confirmBtn_.Interactable, btnLabel_.Caption) = (true, "Kit.Confirm");
    }
}

/// <summary>What each class may do.</summary>
[Template("uis/kor/lobby/lobby_guildpopup_gradetip"), Window(eUIType.lobby_GuildPopup_GradeTip)]
public partial class uGuildPopup_GradeTip : GuildPopup, ILook
{
    /// <summary>
    /// Both the rows and the frames of Seat are laid out with these sizes, so the frames stay on
    /// their columns when a value changes.
    /// </summary>
    private const float ColumnWidth = 124, ColumnGap = 4, Rim = 14, HeadHeight = 140;

    [Ui] private List<SceneObject> own_;

    /// <summary>
    /// LowestClass is the largest class number that still has the right. With the manager, 3, the
    /// classes 1 to 3 get a tick and the member gets none. The table feeds only this window;
    /// changing it changes no check elsewhere.
    /// </summary>
    private static readonly (string Right, sbyte LowestClass)[] rights =
    [
        ("everyday", GuildType.Member), ("admit", GuildType.Manager), ("notice", GuildType.Manager), ("expel", GuildType.Manager),
        ("move", GuildType.ViceMaster), ("raid", GuildType.ViceMaster), ("options", GuildType.Master), ("skills", GuildType.Master),
        ("handOver", GuildType.Master),
    ];

    Box ILook.Look()
    {
        Box[] heads = [.. Enumerable.Range(0, uGuildPopup_ChangeClass.Names.Length).Select(Head)];
        return Popup(
            PopupSize.Wide,
            Title("title"),
            OnClose,
            Column(
                    Row([InScene(GuildHall.Bannermen, HeadHeight).Grow(), .. heads]).Tight().Pad(Rim, 0),
                    Column([.. rights.Select(Line)]).Tight())
                .Gap(6)
                .Covered(Place(Several(out own_, heads.Length, Seat))),
            // Wars have a leader of their own.
            Row(Picture("flag", 26), Note("commander")).Tight().Center()
        );
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Done at each showing and not in Look, because the player's class may have changed since
        // the window was built.
        ShowOwn();
    }

    /// <summary>
    /// Without an own record the comparison is false for each class, and no frame is shown.
    /// </summary>
    private void ShowOwn()
    {
        foreach (var (i, frame) in own_.Index()) frame.SetActive(Qel.Logics.Guild.instance.MyUserRecord?.Class == i + 1);
    }

    private static Box Bearer(int i)
    {
        var face = Picture(out Image image, size: 112, name: "bearer");
        Looks.Show(image, PictureKinds.Whole.Of(uGuildPopup_ChangeClass.Bearers[i]));
        return face;
    }

    /// <summary>Frames the column of the player's own class, from its head to its last right.</summary>
    private static Box Seat(out SceneObject own, int i)
    {
        var frame = new Box("own").On("selected").As(out own).Hidden();
        // Anchored to the right edge over the full height, so the frame is placed by its distance
        // from the right and grows with the number of lines.
        var rect = frame.Element.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(1, 0), new(1, 1), new(1, 0.5f));
        // Rim plus the columns that stand to the right: 14 for the last class and 14 + 3 * (124 +
        // 4) = 398 for the first. The last frame is widened by 19, which puts its right edge 5
        // beyond the lines.
        float right = Rim + (uGuildPopup_ChangeClass.Names.Length - 1 - i) * (ColumnWidth + ColumnGap);
        // The last one goes around the ends of the lines.
        float over = i == uGuildPopup_ChangeClass.Names.Length - 1 ? Rim + 5 : 0;
        (rect.SizeDelta, rect.AnchoredPosition) = (new(ColumnWidth + over, 8), new(over - right, 0));
        return frame;
    }

    /// <summary>Somebody of a class with its crest, over its name.</summary>
    private static Box Head(int i) =>
        Column(
                Row(Bearer(i).Over(Picture(uGuildPopup_ChangeClass.icons[i], 36), Alignment.LowerRight, inset: 0)).Center(),
                Label(uGuildPopup_ChangeClass.Names[i]).Tint(Theme.Gold).Center()
            )
            .Flush()
            .Pad(4)
            .Width(ColumnWidth);

    private static Box Allowed(bool isAllowed) =>
        isAllowed ? Picture("check", 28) : new Box("dot").On("paint").Tint(Theme.Brown with { A = 0.25f }).Width(16).Height(4);

    /// <summary>
    /// The second argument of Range is a count. The number of the last class serves as one only
    /// because the classes start at 1: Range(1, 4) gives 1, 2, 3, 4.
    /// </summary>
    private static Box Line((string Right, sbyte LowestClass) line) => Strip(
    [
        Label(line.Right).Grow(),
        .. Enumerable
            .Range(GuildType.Master, GuildType.Member)
            .Select(seat => Cell(seat, seat <= line.LowestClass)),
    ]).Tight().Pad(Rim, 2).Height(36);

    /// <summary>What a class may do lies in its colour, so that one sees from afar how far it reaches.</summary>
    private static Box Cell(int seat, bool isAllowed)
    {
        // The width is the same with or without the right, which keeps the cells of all lines
        // under their heads.
        var cell = Row(Allowed(isAllowed)).Center().Width(ColumnWidth).Height(30);
        return isAllowed ? cell.On("paint").Tint(uGuildPopup_ChangeClass.colours[seat - 1] with { A = 0.3f }) : cell;
    }
}
