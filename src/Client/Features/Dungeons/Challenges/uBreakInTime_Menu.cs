/*
 * Shows the open episodes as a row of slots, with the name, text and scene of the chosen one.
 * OnCreateUI makes the slots, and SetScroll fills them and picks one whenever the window is shown
 * or BreakInTimeMenu_Refresh arrives. Clicks come back through OnSelectEpisode and lead to
 * OnChangedSelection, or for the chosen slot to OnEnter. If an episode has just been finished,
 * OnShowUI broadcasts the message that lets its slot fill the gauge, and the slot answers with the
 * refresh.
 */
using System.Collections;
using Host;
using Qel.Flags;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The episodes as pages side by side, and the hero of the chosen one at its place. The first click selects one, the second
/// enters it.</summary>
[Template("uis/kor/lobby/breakintime_menu"), Window(eUIType.lobby_BreakInTime_Menu, UILoadInfo.ParamFlag.main)]
public partial class uBreakInTime_Menu : UIBase, ILook, ISizeChanged
{
    private const int TitleText = 5604, HelpPage = 3020;

    [Ui] private uGrid contents_;
    [Ui] private QelText episodeName_, episodeDes_;
    [Ui] private CoverImage scene_;
    [Ui] private Image story_;

    [Ui] private SceneObject shelf_;
    [Ui] private PageBackdrop hall_;

    /// <summary>
    /// The shelf behind the list is as high as ListHeight and BelowList together, 304 + 22 = 326
    /// from the foot of the screen.
    /// </summary>
    private const float ListWidth = 1232, ListHeight = 304, BelowList = 22;

    /// <summary>How large the thing is that an episode is told of; the lower one stays on its strip.</summary>
    private const float Size = 148, LowSize = 78;

    /// <summary>
    /// One slot for each open episode, in the order of EntryRules.OpenEpisodes. SetScroll writes
    /// row n into slot n, so there must be at least as many slots as open episodes.
    /// </summary>
    private readonly List<uBreakInTime_EpisodeSlot> episodeSlots_ = [];
    /// <summary>
    /// A position in episodeSlots_, not an episode's index; -1 until the first selection.
    /// </summary>
    private int selectNum_ = -1;

    Box ILook.Look()
    {
        const float Apart = 16, Title = 34, TextWidth = 824;
        // Nobody's legs show between the pages.
        shelf_ = Box.Backdrop("shelf");
        (shelf_.Rect.AnchorMax, shelf_.Rect.OffsetMax) = (new(1, 0), new(0, ListHeight + BelowList));
        var ground = shelf_.AddComponent<Image>();
        (ground.Color, ground.LowerColor, ground.RaycastTarget) = (Color.Hex("3A2C6E"), Theme.Ink, false);
        var rim = new SceneObject("rim", shelf_, ui: true).AddComponent<Image>();
        (rim.Color, rim.RaycastTarget) = (Theme.Gold, false);
        rim.Rect.AnchorMin = new(0, 1);
        rim.Rect.AnchorMax = new(1, 1);
        rim.Rect.OffsetMin = new(0, -3);
        rim.Rect.OffsetMax = default;
        scene_ = Box.Backdrop("scene").AddComponent<CoverImage>();
        hall_ = PageBackdrop.Behind(default);
        var pages = ListOf<uBreakInTime_EpisodeSlot>(out _, out contents_).Tint(Color.Clear);
        contents_.Spacing = new(Apart);
        return OpenPage(
            Row(
                    Space(),
                    // The panel lies so low that it hides nothing of what the place is known by.
                    Column(
                            Space(),
                            Row(
                                    // What it is told of stands on the strip, and reaches over it.
                                    Place(Picture(out story_).At(Alignment.LowerCenter, 0, -6, Size, Size)).Width(Size - 30).Height(64),
                                    Column(Heading(out episodeName_).Sized(Title), Label(out episodeDes_)).Tight().Left().Grow(),
                                    Button(OnEnter).WithIcon("book").Main().Large().Width(220).Height(64)
                                )
                                .On("glass")
                                .Pad(22, 10)
                        )
                        .Width(TextWidth)
                )
                .Grow(),
            Row(Space(), pages.Width(ListWidth).Height(ListHeight)).Flush());
    }

    /// <summary>On a wide screen the pages leave room for the hero of the chosen one: he stands beside them, at the place itself.</summary>
    void ISizeChanged.OnSizeChanged() => ShowHero();

    /// <summary>
    /// Runs after a change of size and after a change of selection, since both decide whether a
    /// hero is shown and which one.
    /// </summary>
    private void ShowHero()
    {
        const float LeastRoom = 280, Feet = -250, Tall = 2.1f, Distance = 6.4f, Eye = 1.2f;
        // What the list and its edge leave free. Supposing a PageEdge of 20, the page counts as
        // wide from 1232 + 20 + 280 + 20 = 1552 on.
        float room = SceneObject.Rect.Rect.Width - ListWidth - PageEdge;
        bool isWide = room >= LeastRoom + PageEdge;
        // There the landmark stands right behind it.
        float told = isWide ? LowSize : Size;
        story_.Rect.Hold(Alignment.LowerCenter, 0, -6, told, told);
        // Shelf and scene would cover the hall in which the hero stands, so they make way on a
        // wide page and take its place on a narrow one.
        shelf_.SetActive(!isWide);
        scene_.SceneObject.SetActive(!isWide);
        // The size can change before anything is selected; with selectNum_ at -1 there is no slot
        // to ask.
        if (!isWide || selectNum_ < 0) return;
        var row = BreakInTimeTable.GetData(episodeSlots_[selectNum_].EpisodeIndex);
        // The list stands at the right, so the middle of the free room lies half of list and edge
        // to the left of the page's middle, however wide the page is. With a PageEdge of 20 that
        // is -626.
        hall_.Leave(new(-(ListWidth + PageEdge) / 2, Feet), new(2, Tall), Distance, Eye);
        hall_.ShowPeople(DungeonTable.GetData(row.Dungeon05).DungeonResources, UnitTable.GetData(row.RepresentHero01).Skin);
    }

    public override IEnumerator OnCreateUI(object? param)
    {
        // Just the number of open episodes counts here; the slots stay empty until SetScroll calls
        // Init on them.
        episodeSlots_.AddRange(
            EntryRules.OpenEpisodes.Select(_ => UIManager.CreateUIObject<uBreakInTime_EpisodeSlot>(contents_.Transform)!)
        );
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Comes before the broadcast below, whose filling ends in the refresh that this listens
        // for.
        Listen<BreakInTimeMenu_Refresh>(OnRefresh);
        SetScroll(isRefresh: false);
        // Has to follow SetScroll, because a slot compares the message with the EpisodeIndex that
        // Init has given it.
        if (BreakInTimeEpisodeComplete.Instance.IsOn())
        {
            // The message is one shared instance, so its index is set right before it is sent.
            BreakInTime_EpisodeProgressDirection.TempInstance.episodeIndex = BreakInTimeEpisodeComplete.Instance.episodeIndex;
            BreakInTime_EpisodeProgressDirection.TempInstance.BroadCast();
        }
        Promotion.PlacementShow("EnterStorymode");
        PlayLog.Event("EnterStorymode");
        PlayLog.Event("DimensionalRiftStart");
    }

    public override void OnHideUI()
    {
        // Undoes the Listen of OnShowUI, which runs again at the next showing.
        ListenNoMore();
        base.OnHideUI();
    }

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(TitleText, SortingOrder, OnClose, HelpPage);
    }

    /// <summary>
    /// Brings all that depends on the choice up to date: the rings, texts, landmark, scene and
    /// hero. The page must be a valid position in episodeSlots_, and selectNum_ is set first
    /// because ShowHero reads it.
    /// </summary>
    public void OnChangedSelection(int page)
    {
        selectNum_ = page;
        episodeSlots_.ForEach(slot => slot.SetSelected(slot.SlotIndex == page));
        var row = BreakInTimeTable.GetData(episodeSlots_[page].EpisodeIndex);
        (episodeName_.text, episodeDes_.text) = (row.EpisodeName.zorLevelString(), row.EpisodeDes.zorLevelString());
        Looks.Show(story_, Theme.Icon(row.EpisodeResources));
        string place = DungeonTable.GetData(row.Dungeon05).DungeonResources;
        scene_.Sprite = PictureKinds.PosterOverCards.At(place, UnitTable.GetData(row.RepresentHero01).Skin);
        ShowHero();
    }

    public void OnSelectEpisode(int page)
    {
        // SetScroll has already selected a page when the menu appears, so a first click on that
        // page enters it at once.
        if (page == selectNum_) OnEnter();
        else OnChangedSelection(page);
    }

    /// <summary>
    /// Needs a selection, which SetScroll makes as soon as there is a slot.
    /// </summary>
    public void OnEnter() => episodeSlots_[selectNum_].GoToEpisode();

    public void OnClose() => SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);

    private void OnRefresh(BreakInTimeMenu_Refresh _) => SetScroll(isRefresh: true);

    private void SetScroll(bool isRefresh)
    {
        foreach (var (page, row) in EntryRules.OpenEpisodes.Index()) episodeSlots_[page].Init(row.Index, page, OnSelectEpisode);
        // At the first showing and after a refresh the furthest episode that may be entered is
        // wanted, so the choice moves on when a new one opens. At later showings it is the one
        // that Dungeon holds as selected.
        int wanted =
            isRefresh || selectNum_ < 0 ? Dungeon.instance.BreakInTimeEnterEpisodeIndex : Dungeon.instance.SelectBreakInTimeEpisodeIndex;
        // If the wanted episode has no slot, FindIndex gives -1 and the earlier selection stays;
        // without one, Math.Max(0, -1) gives the first page. With no slots at all nothing is
        // selected.
        if (episodeSlots_.Count > 0)
            OnChangedSelection(
                episodeSlots_.FindIndex(slot => slot.EpisodeIndex == wanted) is >= 0 and var found ? found : Math.Max(0, selectNum_)
            );
    }
}
