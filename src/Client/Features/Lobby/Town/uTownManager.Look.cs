/*
 * Builds the controls of the town window and stores them in the fields that the show, refresh and
 * click methods use later. ILook.Look first creates the buttons, because the design steps only
 * fetch, dress and move buttons that exist already. It then prepares the window's canvas, shades
 * and effect place, and runs DesignMenus, DesignHero, DesignParty and DesignEvents. DesignHero
 * fills iconsHeroSelectWay_, from which DesignParty takes its parent object. Places such as
 * contents_ and mainContentsPos_ stay empty here until OnCreateUI fills them.
 */
using System.Numerics;
using Host;
using static Kit;
using Watched = uNotification.RegistAllCheckListType;

// Everything keeps to an edge or a corner, so that the hero and the square stay free.
public partial class uTownManager : ILook
{
    /// <summary>
    /// A disc is 60 across and the next begins 94 further down, which leaves 34 between two discs
    /// for the caption.
    /// </summary>
    private const float Disc = 60, DiscStep = 94;

    Box ILook.Look()
    {
        // These six get no field here; DesignEvents finds them again through Looks.ButtonOf by the
        // name of their operation, so a button missing from this list can't be placed there.
        foreach (var click in (Action[])[OnAttendance28, OnEventPopup, OnGuidePopup, OnOpenEventMenu, OnCostumeRoulette, OnKnightAge])
            LobbyLooks.Press(window_, click);
        openEventMenuObj_ = new SceneObject(nameof(openEventMenuObj_), window_, ui: true);
        day7AttendanceBtn_ = LobbyLooks.Press(window_, OnAttendance7, nameof(day7AttendanceBtn_));
        day7AttendanceSpecialBtn_ = LobbyLooks.Press(window_, OnAttendance7_Special, nameof(day7AttendanceSpecialBtn_));
        connectRewardBtn_ = LobbyLooks.Press(window_, OnConnectReward, nameof(connectRewardBtn_));
        dailyMissionBtn_ = LobbyLooks.Press(window_, OnDailyMission, nameof(dailyMissionBtn_));
        guideMissionBtn_ = LobbyLooks.Press(window_, OnGuideMission, nameof(guideMissionBtn_));
        sealSummonBtn_ = LobbyLooks.Press(window_, OnAccumSealHeroSummonEvent, nameof(sealSummonBtn_));
        sealEquipSummonBtn_ = LobbyLooks.Press(window_, OnAccumSealEquipSummonEvent, nameof(sealEquipSummonBtn_));
        sealAccessoriesSummonBtn_ = LobbyLooks.Press(window_, OnAccumSealAccessoriesSummonEvent, nameof(sealAccessoriesSummonBtn_));
        rouletteBtn_ = LobbyLooks.Press(window_, OnRouletteEvent, nameof(rouletteBtn_));
        summerEventBtn_ = LobbyLooks.Press(window_, OnSummerEvent, nameof(summerEventBtn_));
        offerwallBtn_ = LobbyLooks.Press(window_, OnOfferwall, nameof(offerwallBtn_));
        afterHourPackageBtn_ = LobbyLooks.Press(window_, OnAfterHourPackagePopup, nameof(afterHourPackageBtn_));
        // DesignParty looks both arrows up by their operation and moves them beside the party's
        // number.
        IconButton("back", OnPrevParty);
        IconButton("next", OnNextParty);
        layer_ = eUILayer.layer1;
        uiEventReceive_ = true;
        // A canvas with a sorting of its own lets OnSortingOrder lift the controls above the
        // window's base order.
        frameCanvas_ = window_.AddComponent<Canvas>();
        (frameCanvas_.OverrideSorting, frameCanvas_.SortingLayer) = (true, "UI");
        LobbyLooks.Shade(window_, below: true, 130, 0.55f);
        LobbyLooks.Shade(window_, below: false, 96, 0.38f);
        AddEdge();
        fxPos1_ = Node("effect", Alignment.UpperCenter, 0, 0, 10, 10).Transform;

        // DesignHero has to run before DesignParty, which indexes iconsHeroSelectWay_ and would
        // fail on the empty list.
        DesignMenus();
        DesignHero();
        DesignParty();
        DesignEvents();
        return PlaceOf(window_);
    }

    /// <summary>A quiet ground for the entries at the foot, which ends softly above them and towards the hero.</summary>
    private void AddBand()
    {
        // The two bands overlap from the foot up to 104, where at the left edge they cover 1 - 0.7
        // × 0.6 = 0.58 of the ground; the 14 units above have only the weaker 0.3, which softens
        // the upper end.
        foreach (var (height, strength) in ((float, float)[])[(118, 0.3f), (104, 0.4f)])
        {
            var band = Node("band", Alignment.LowerLeft, 0, 0, 900, height).AddComponent<Image>();
            // The band is 900 wide and only decoration, so it must not catch touches meant for
            // what lies under it.
            band.RaycastTarget = false;
            var fade = band.SceneObject.AddComponent<GradientGraphic>();
            // Both ends of the fade use the same ink and differ only in alpha, so that no other
            // tint appears between them.
            var colour = Theme.Ink with { A = strength };
            (fade.startEdge_, fade.startColor_, fade.endColor_) = (GradientGraphic.Edge.Left, colour, colour with { A = 0 });
        }
    }

    /// <summary>The roofs behind the buttons at the side are bright.</summary>
    private void AddEdge()
    {
        // The height of 0 given to Node is no mistake: with the anchors then stretched from the
        // bottom to the top of the right side, a size delta of 0 means the full height of the
        // window.
        var edge = Node("edge", Alignment.MiddleRight, 0, 0, 210, 0).AddComponent<Image>();
        (edge.Rect.AnchorMin, edge.Rect.AnchorMax, edge.Rect.SizeDelta) = (new(1, 0), new(1, 1), new(210, 0));
        edge.RaycastTarget = false;
        var fade = edge.SceneObject.AddComponent<GradientGraphic>();
        var colour = Theme.Ink with { A = 0.55f };
        (fade.startEdge_, fade.startColor_, fade.endColor_) = (GradientGraphic.Edge.Right, colour, colour with { A = 0 });
        // The buttons were created earlier, so the edge has to go to the front of the sibling list
        // to be drawn behind them.
        edge.Transform.SetAsFirstSibling();
    }

    private void DesignMenus()
    {
        AddBand();
        // OnCreateUI creates the content slots as children of this object, and the row places them
        // from the left.
        contents_ = Node("contents", Alignment.LowerLeft, 22, 4, 650, 98);
        var row = contents_.AddComponent<RowLayout>();
        (row.Spacing, row.ChildAlignment) = (0, Alignment.LowerLeft);
        // The layout only places the slots; with control and expansion off, each keeps the width
        // and height it brings along.
        row.ControlsWidth = false;
        row.ControlsHeight = false;
        row.ExpandsWidth = false;
        row.ExpandsHeight = false;
        // This and the next are bare places, in which OnCreateUI creates the main contents and the
        // buff list.
        mainContentsPos_ = Node("main contents", Alignment.LowerRight, -22, 22, 322, 152).Transform;
        buffListPos_ = Node("buffs", Alignment.UpperLeft, 18, -274, 236, 34).Transform;
        AddBanner();
    }

    private void AddBanner()
    {
        var place = Node("banner", Alignment.UpperLeft, 18, -102, 264, 98);
        // Only a UIRect can be stretched to its parent; with another kind of transform the copy
        // keeps the size of its template.
        if (Templates.Get<uTownBanner>().Copy(place).Transform is UIRect banner) banner.Fill();
    }

    private void DesignEvents()
    {
        // Listed from top to bottom, since the index sets the height on the screen.
        var column = new (string Operation, string Icon)[]
        {
            (nameof(OnAttendance28), "gift"),
            (nameof(OnEventPopup), "calendar"),
            (nameof(OnGuidePopup), "question"),
            (nameof(OnOpenEventMenu), "squares"),
        };
        for (int i = 0; i < column.Length; i++)
        {
            var button = Looks.ButtonOf(window_, column[i].Operation).SceneObject;
            // The discs hang at -74, -168, -262 and -74 - 3 × 94 = -356 from the top.
            button.Put(window_, Alignment.UpperRight, -32, -74 - i * DiscStep, Disc, Disc);
            LobbyLooks.Round(button, column[i].Icon, Disc, this);
            // Close to its own picture, and well away from the next.
            var caption = button.Transform.Find("caption")!;
            caption.LocalPosition -= new Vector3(0, 2, 0);
            Looks.Edge(caption.GetComponent<Text>()!, 3).FontSize = 18;
            // This badge goes by position and the two below by operation, so OnAttendance28 must
            // stay first if the column is reordered.
            if (i == 0) LobbyLooks.Badge(button, 0, 0, Watched.Attendance);
            if (column[i].Operation == nameof(OnEventPopup)) LobbyLooks.Badge(button, 0, 0, Watched.Events);
            // The connection reward and the guide missions are inside the closed menu, so its
            // button also watches both; otherwise the player wouldn't see that something waits
            // there.
            if (column[i].Operation == nameof(OnOpenEventMenu))
                LobbyLooks.Badge(button, 0, 0, Watched.ConnectionReward).checkList_.Add(eNotificationType.GuideMission_ExistReward);
        }
        DesignDailyTasks();

        // The others wait behind the last button of the column.
        var menu = openEventMenuObj_.Put(window_, Alignment.UpperRight, 0, 0, 456, 208);
        (menu.Pivot, menu.AnchoredPosition) = (new(1, 1), new(-136, -116));
        // The panel catches touches between the entries, which would otherwise reach what lies
        // behind the menu.
        Looks.Panel(openEventMenuObj_, "popup").RaycastTarget = true;
        // Its own canvas lets OnSortingOrder put the menu above the window's canvas and the
        // background effect.
        eventMenuCanvas_ = openEventMenuObj_.AddComponent<Canvas>();
        (eventMenuCanvas_.OverrideSorting, eventMenuCanvas_.SortingLayer) = (true, "UI");
        // Four cells of 104 and the side padding of 20 + 20 make 456, the width given to the menu
        // above; a change of one needs the other.
        var cells = openEventMenuObj_.AddComponent<GridLayout>();
        (cells.CellSize, cells.Spacing, cells.Padding) = (new(104, 78), new(0, 6), new(20, 20, 14, 28));
        (cells.Limit, cells.LimitCount, cells.ChildAlignment) = (GridLimit.Columns, 4, Alignment.UpperLeft);
        // The height follows the rows and replaces the 208 set above: thirteen shown entries fill
        // four rows, 4 × 78 + 3 × 6 + 14 + 28 = 372.
        openEventMenuObj_.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        // The order of these calls is the order of the entries in the grid.
        AddEvent(day7AttendanceBtn_, "gift");
        AddEvent(day7AttendanceSpecialBtn_, "lantern");
        AddEvent(connectRewardBtn_, "hourglass");
        // A cell of 104 is twice as wide as its disc of 52, so the badge is moved inwards to stay
        // near the picture.
        LobbyLooks.Badge(connectRewardBtn_, -22, -8, Watched.ConnectionReward);
        AddEvent(guideMissionBtn_, "compass");
        // No list of checks is passed here, so the one condition is added by hand; it is the same
        // one that the menu's own button watches.
        LobbyLooks.Badge(guideMissionBtn_, -22, -8).checkList_.Add(eNotificationType.GuideMission_ExistReward);
        AddEvent(rouletteBtn_, "dice");
        AddEvent(sealSummonBtn_, "card");
        AddEvent(sealEquipSummonBtn_, "sword");
        AddEvent(sealAccessoriesSummonBtn_, "ring");
        // This button and the next were created without a field, so they are looked up and stored
        // only now.
        AddEvent(costumeWheelBtn_ = Looks.ButtonOf(window_, nameof(OnCostumeRoulette)).SceneObject, "hat");
        AddEvent(knightsBtn_ = Looks.ButtonOf(window_, nameof(OnKnightAge)).SceneObject, "shield");
        AddEvent(summerEventBtn_, "shell");
        AddEvent(afterHourPackageBtn_!, "pouch");
        AddEvent(offerwallBtn_, "coin");
        // The menu starts closed, and OnShowUI closes it again at each visit.
        openEventMenuObj_.SetActive(false);
    }

    /// <summary>
    /// Dresses a finished button as a small disc and hands it to the menu, where the grid decides
    /// its place; its old position on the window is therefore dropped.
    /// </summary>
    private void AddEvent(SceneObject button, string icon)
    {
        // Remembered and set again at the end, so that an entry which was switched off stays off
        // whatever the dressing and the move do to it.
        bool shown = button.ActiveSelf;
        LobbyLooks.Round(button, icon, 52, this);
        button.Transform.SetParent(openEventMenuObj_.Transform, keepWorldPlace: false);
        button.SetActive(shown);
    }

    /// <summary>
    /// Turns the plain daily mission button into a wide panel with chest, caption, progress bar and
    /// count.
    /// </summary>
    private void DesignDailyTasks()
    {
        // Clearing comes first, before the new children are added; the Button component has to
        // outlast it, as it is fetched below without a null check.
        dailyMissionBtn_.Clear();
        // The left side is stacked by hand: the banner ends at -102 - 98 = -200, this panel runs
        // from -206 to -264, and the buffs begin at -274. A change of one height means moving the
        // rest.
        dailyMissionBtn_.Put(window_, Alignment.UpperLeft, 18, -206, 264, 58);
        var button = dailyMissionBtn_.GetComponent<Button>()!;
        Theme.Paint(dailyMissionBtn_, "panel/glass").RaycastTarget = true;
        (button.Look, button.Style) = (StateLook.Tint, StateStyle.Default);
        Looks.Icon(dailyMissionBtn_, "icon", Theme.Icon("chest")).Put(dailyMissionBtn_, Alignment.MiddleLeft, 8, 0, 42, 42);
        var text = new SceneObject("text", dailyMissionBtn_, ui: true).AddComponent<QelText>();
        text.Put(dailyMissionBtn_, Alignment.UpperLeft, 58, -9, 160, 20);
        Looks.Write(text, TextRole.Label, 18, Alignment.MiddleLeft);
        // Made with nameof, this gives "uTownManager.dailyMissionBtn_", so renaming the class or
        // the field changes the caption's key.
        text.Caption = $"{nameof(uTownManager)}.{nameof(dailyMissionBtn_)}";
        var bar = new SceneObject("progress", dailyMissionBtn_, ui: true);
        bar.Put(dailyMissionBtn_, Alignment.LowerLeft, 58, 12, 152, 12);
        dailyBar_ = LobbyLooks.Bar(bar, Color.Hex("4FCBB6"));
        dailyCount_ = Looks.Write(new SceneObject("count", dailyMissionBtn_, ui: true).AddComponent<QelText>(), TextRole.Value, 16);
        // The bar ends at 58 + 152 = 210 and the count begins at 264 - 12 - 40 = 212, so neither
        // can grow without touching the other.
        dailyCount_.Put(dailyMissionBtn_, Alignment.LowerRight, -12, 9, 40, 18);
        LobbyLooks.Badge(dailyMissionBtn_, 6, 6, Watched.DailyMission);
    }

    /// <summary>
    /// Creates what belongs to the shown hero: his tag, the button that changes how he is chosen,
    /// the bubble for his words and the row of the party's heroes.
    /// </summary>
    private void DesignHero()
    {
        var tag = Templates.Get<uTownHeroTag>().Copy(window_);
        tag.Put(window_, Alignment.LowerRight, -74, 181, uTownHeroTag.Width, uTownHeroTag.Height);

        var way = new SceneObject("OnHeroSelectWay", window_, ui: true);
        way.Put(window_, Alignment.LowerRight, -29, 198, 42, 42);
        // The disc gets no icon of its own, because the signs created below lie over it and change
        // with the way of choosing.
        LobbyLooks.Round(way, "", 42);
        heroSelect_ = way.GetComponent<Button>()!;
        // Bound by name, so OnHeroSelectWay has to keep a matching method on this class.
        heroSelect_.OnClick.Bind(this, nameof(OnHeroSelectWay));
        heroSelectGroup_ = way.AddComponent<CanvasGroup>();
        // The order must match the values of eHeroSelectWay, because the list is indexed with them
        // here, in DesignParty and in RefreshIconsHeroSelectWay.
        foreach (string icon in (ReadOnlySpan<string>)["crown", "dice", "flag"])
        {
            var sign = new SceneObject("way " + icon, window_, ui: true);
            // Each sign spans the whole window, so whatever is put into it can still be placed
            // from the window's corners.
            sign.Rect.Fill();
            var image = Looks.Icon(sign, "icon", Theme.Icon(icon));
            // The picture of 28 sits in the disc of 42 with 7 on either side, hence 29 + 7 = 36
            // from the right.
            image.Put(sign, Alignment.LowerRight, -36, 206, 28, 28);
            // Only the first sign starts visible, as the list is still empty then;
            // RefreshIconsHeroSelectWay shows the right one when the window opens.
            sign.SetActive(iconsHeroSelectWay_.Count == 0);
            iconsHeroSelectWay_.Add(sign);
        }

        // Beside the hero's head.
        var words = Templates.Get<uTownWords>().Copy(window_);
        words.Put(window_, new Vector2(0.5f, 0.5f), 264, 84);
        words.Rect.AnchoredPosition = new(330, 88);
        words_ = words.GetComponent<uTownWords>()!;

        // The row of heroes is a child of the CurrentParty sign, so it disappears with that sign
        // when the hero is chosen in another way.
        heroes_ = Templates
            .Get<uTownHeroes>()
            .Copy(iconsHeroSelectWay_[(int)uTownHeroes.eHeroSelectWay.CurrentParty])
            .GetComponent<uTownHeroes>()!;
        heroes_.Put(iconsHeroSelectWay_[(int)uTownHeroes.eHeroSelectWay.CurrentParty], Alignment.LowerRight, -74, 264, 274, 44);
        // A tap comes back through OnSelectHero, which passes the index on to heroes_.SetSelect.
        heroes_.Bind(this, nameof(OnSelectHero));
        heroes_.Tag = tag.GetComponent<uTownHeroTag>()!;
    }

    /// <summary>
    /// Puts the party's number between its two arrows, under the CurrentParty sign, so that they
    /// show only while the hero comes from the party.
    /// </summary>
    private void DesignParty()
    {
        var party = iconsHeroSelectWay_[(int)uTownHeroes.eHeroSelectWay.CurrentParty];
        // Measured from the right, the next arrow covers 120 to 152, the title 161 to 261 and the
        // previous arrow 270 to 302, which leaves 9 on both sides of the title.
        Step(nameof(OnPrevParty), -270);
        Step(nameof(OnNextParty), -120);
        var title = Looks.Plate(party, "party", "pill");
        title.Put(party, Alignment.LowerRight, -161, 314, 100, 26);
        partyNumber_ = new SceneObject("partyNumber_", title, ui: true).AddComponent<QelText>();
        partyNumber_.Fill(title, 8, 1, 8, 3);
        Looks.Write(partyNumber_, TextRole.Label, 16);

        void Step(string operation, float x)
        {
            var button = Looks.ButtonOf(window_, operation);
            button.Put(party, Alignment.LowerRight, x, 311, 32, 32);
            // SetPartyInfo hides the collected arrows when there is only one party.
            partySteps_.Add(button.SceneObject);
        }
    }

    /// <summary>
    /// Creates an empty child of the window, to which the caller adds components. Offsets count
    /// from the held corner or edge, so at the right side a negative x leads inwards.
    /// </summary>
    private SceneObject Node(string name, Alignment hold, float x, float y, float width, float height)
    {
        var place = new SceneObject(name, window_, ui: true);
        place.Put(window_, hold, x, y, width, height);
        return place;
    }
}
