/*
 * Shows one guild screen at a time inside contents_ and dresses the surroundings to match: the
 * hall behind, the sheet, the veil and the title. A change of screen starts in ShowContents, which
 * sends a pooled Param by GuildEvent; OnRefreshGuildUI receives it while the window is shown and
 * passes the type to Init. Init swaps the panel and remembers the current and the previous type.
 * OnClose, also used by the back button, reads these to decide where to go next. Look has to run
 * first, as it fills contents_, hall_ and veil_.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using static uUserBaseInfo.eInfoType;

/// <summary>The window of all guild screens; it shows one of them at a time, as <see cref="ShowContents"/> says.</summary>
[Template("uis/kor/lobby/guild"), Window(eUIType.lobby_Guild, UILoadInfo.ParamFlag.main)]
public partial class uGuild : UIBase, ILook
{
    /// <summary>
    /// Max is no screen. It marks that none has been shown yet.
    /// </summary>
    public enum GuildContentsType : byte { Nomember, Main, Create, Join, MemberList, EditEmblem, Management, Max }

    public enum GuildMemberMenu { MemberList, ApplyJoin, Invite, InviteList, Admin, Max }

    /// <summary>
    /// Travels with one GuildEvent. ShowContents takes it from the pool and OnRefreshGuildUI gives
    /// it back, so nobody may hold on to it after that.
    /// </summary>
    public class Param : QelDataPool<Param>
    {
        public byte guildContentsType;
        public Action? callBack;

        public void Set(byte type, Action? callBack)
        {
            guildContentsType = type;
            this.callBack = callBack;
        }

        /// <summary>
        /// Clears the callback too, so that an object waiting in the pool keeps nothing of its last
        /// user alive. Type 0 is Nomember.
        /// </summary>
        protected override void OnReset() => Set(0, null);
    }

    private const int GuildTitle = 40008, CreateTitle = 38000, JoinTitle = 38001, ManagementTitle = 38002, EmblemTitle = 38003, Help = 5005;

    private const float Evening = 0.36f;

    [Ui] private Transform contents_;
    [Ui] private PageBackdrop hall_;
    [Ui] private BlurredBackground veil_;
    private readonly GuildPanels base_ = new();
    /// <summary>
    /// While the current type is Max, SetBaseUI sets no title and OnClose does nothing.
    /// </summary>
    private GuildContentsType prevContentsType_ = GuildContentsType.Max, currentContentsType_ = GuildContentsType.Max;
    /// <summary>
    /// What the resource bar showed before this window opened; OnHideUI puts it back.
    /// </summary>
    private uUserBaseInfo.eInfoType resourcesFlag_;
    /// <summary>
    /// The sheet's own padding, read once by ShowWithoutSheet before it is first overwritten. The
    /// default value means that it has not been read yet.
    /// </summary>
    private Padding padding_;
    private bool isAccompanied_;

    Box ILook.Look()
    {
        var page = Page(Place(out contents_));
        hall_ = GuildHall.Behind();
        // The search includes inactive objects because ShowWithoutSheet switches the veil off and
        // on.
        veil_ = hall_.Transform.Parent!.SceneObject.GetComponentInChildren<BlurredBackground>(includeInactive: true)!;
        // Around a sheet the hall is still seen, in the evening.
        veil_.Dusk = Evening;
        return page;
    }

    /// <summary>What a member sees each day lies open in the guild's hall, and all else on a sheet before it.</summary>
    internal void ShowWithoutSheet(bool isOpen)
    {
        const float UsualWidth = 1280, WidestPage = 1720, LeastSpare = 280;
        // The room beyond a usual page, capped by the widest one. A width of 1600 leaves 320,
        // enough for the hall beside the sheet; 1500 leaves 220, which is not; anything from 1720
        // up leaves 440.
        float spare = MathF.Min(SceneObject.Rect.Rect.Width, WidestPage) - UsualWidth;
        // On a wide screen the sheet ends where it would on others, and the hall is seen beside it.
        isAccompanied_ = !isOpen && spare >= LeastSpare;
        var page = contents_.GetComponentInParent<PopIn>(includeInactive: true)!.GetComponent<LayoutGroup>()!;
        // Computed from PageEdge each time and not added to the present value, so repeated calls
        // do not pile up.
        page.Padding = page.Padding with { Right = PageEdge + (isAccompanied_ ? spare : 0) };
        if (isAccompanied_) hall_.Accompany(Qel.Logics.User.instance.Profile.Image);
        // The veil is needed only when a sheet lies over the hall and no strip of the hall stays
        // visible beside it.
        veil_.SceneObject.SetActive(!isOpen && !isAccompanied_);
        // Climbs to the nearest ancestor with a child called "lining", which is the sheet. The
        // layout must have one above contents_, or the climb runs out of parents.
        var sheet = contents_.Parent!;
        while (sheet.Find("lining") == null) sheet = sheet.Parent!;
        sheet.SceneObject.GetComponent<Image>()!.Enabled = !isOpen;
        // Has to stay before the assignment below. Otherwise the zero padding of an open page
        // would be remembered as the sheet's own.
        if (padding_ == default) padding_ = sheet.SceneObject.GetComponent<LayoutGroup>()!.Padding;
        sheet.Find("lining")!.SceneObject.SetActive(!isOpen);
        sheet.SceneObject.GetComponent<LayoutGroup>()!.Padding = isOpen ? default : padding_;
    }

    internal void ShowHall(GuildRecord? guild, bool isAside = false) => hall_.Gather(guild, isAside);

    internal void LeaveHall() => hall_.Leave();

    /// <summary>
    /// Touches no window itself: the change happens only where a shown uGuild is listening for the
    /// event.
    /// </summary>
    public static void ShowContents(GuildContentsType contents)
    {
        var param = Param.Pop();
        param.Set((byte)contents, null);
        GuildEvent.OnShowMainUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Must be read before Change replaces the flags in the next line. Without a living bar the
        // field keeps its last value.
        if (UIManager.GetUI<uUserBaseInfo>(eUIType.lobby_Userinfo) is { Destroyed: false } bar) resourcesFlag_ = bar.ShowFlag;
        uUserBaseInfo.Change(Energy | Gold | Dia | BlueDia | DefaultShortcut);
        Listen<GuildEvent>(OnRefreshGuildUI);
    }

    public override void OnHideUI()
    {
        base.OnHideUI();
        uUserBaseInfo.Change(resourcesFlag_);
        base_.Hide();
        ListenNoMore();
    }

    /// <summary>
    /// The title follows currentContentsType_, so Init calls this after updating it. Nomember, Main
    /// and MemberList share GuildTitle.
    /// </summary>
    public override void SetBaseUI()
    {
        if (currentContentsType_ == GuildContentsType.Max) return;
        uContentTopFrame.SetContent(currentContentsType_ switch
        {
            GuildContentsType.Create => CreateTitle,
            GuildContentsType.Join => JoinTitle,
            GuildContentsType.EditEmblem => EmblemTitle,
            GuildContentsType.Management => ManagementTitle,
            _ => GuildTitle,
        }, SortingOrder, OnClose, Help);
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void Init(GuildContentsType type)
    {
        bool changed = type switch
        {
            GuildContentsType.Nomember => Show<uGuildNotMember>(),
            GuildContentsType.Main => Show<uGuildMain>(),
            GuildContentsType.Create => Show<uGuildCreate>(),
            GuildContentsType.Join => Show<uGuildJoin>(),
            GuildContentsType.MemberList => Show<uGuildMember>(),
            GuildContentsType.EditEmblem => Show<uGuildEmblemEdit>(),
            GuildContentsType.Management => Show<uGuildManagement>(),
            _ => false,
        };
        // Moves on only when the panel really changed. Showing MemberList twice would otherwise
        // make it its own predecessor, and closing it would lead back to itself. From Main to
        // MemberList the pair becomes (Main, MemberList).
        if (changed) (prevContentsType_, currentContentsType_) = (currentContentsType_, type);
        bool isInHall = type is GuildContentsType.Nomember or GuildContentsType.EditEmblem;
        // Main is left out because uGuildMain decides about the sheet for each of its tabs.
        // Create, Join and Management lie on a sheet, the others are open.
        if (type != GuildContentsType.Main) ShowWithoutSheet(isInHall || type == GuildContentsType.MemberList);
        // The order of these cases counts: EditEmblem reaches the second only because Nomember was
        // taken by the first. Main with a guild matches none, as its tabs fill the hall. The last
        // case serves a player without a guild, unless Accompany has already put him beside the
        // sheet.
        if (type == GuildContentsType.Nomember) hall_.Receive();
        else if (isInHall) LeaveHall();
        else if (type == GuildContentsType.MemberList) ShowHall(Guild.instance.MyGuildRecord, isAside: true);
        else if (Guild.instance.MyGuildRecord is null && !isAccompanied_) ShowHall(null);
        SetBaseUI();

        bool Show<T>() where T : uFrameBase, new() => base_.Show<T>(contents_, refreshes: false);
    }

    public void OnClose()
    {
        switch (currentContentsType_)
        {
            case GuildContentsType.Create: ShowContents(GuildContentsType.Nomember); break;
            case GuildContentsType.Join:
                // Asks anew whether the player is a member, as the answer decides between the two
                // screens.
                Guild.instance.RequestMyGuildInfo(static isMember =>
                    ShowContents(isMember ? GuildContentsType.Main : GuildContentsType.Nomember)
                );
                break;
            // These two go back to whichever screen was shown before them, so they depend on
            // prevContentsType_.
            case GuildContentsType.MemberList or GuildContentsType.EditEmblem: ShowContents(prevContentsType_); break;
            case GuildContentsType.Management: ShowContents(GuildContentsType.Main); break;
            case GuildContentsType.Nomember or GuildContentsType.Main:
                // Leaves the guild altogether. A dungeon type still set to guild war is reset
                // first, so that it is not carried into the town.
                if (Dungeon.instance.BattleDungeonType == DungeonType.GuildWar) Dungeon.instance.InitDungeonType();
                Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.TownView);
                break;
        }
    }

    private void OnRefreshGuildUI(GuildEvent message)
    {
        // Other guild events arrive here as well and are ignored.
        if (message is not { eventType: GuildEvent.EventType.ShowMainUI, param: Param wanted }) return;
        Init((GuildContentsType)wanted.guildContentsType);
        wanted.callBack?.Invoke();
        // Comes last, because the callback is read from the Param and the pool may hand the object
        // out again afterwards.
        wanted.PushSelf();
    }
}
