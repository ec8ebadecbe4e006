/*
 * Builds the bar in code: the player's plate at the upper left, the round shortcuts and the
 * currency strip at the upper right. Look first makes one pressable button for each handler, then
 * the design methods fetch these by handler name, place them and dress them. Shortcuts and strip
 * share the canvas of the "bar" object, while the player's plate hangs directly on the window. The
 * fields filled here are what the rest of the class shows, hides and writes to.
 */
using Host;
using static Kit;
using Watched = uNotification.RegistAllCheckListType;

public partial class uUserBaseInfo : ILook
{
    private const float Disc = 44;

    Box ILook.Look()
    {
        // Must come before DesignPlayer and DesignShortcuts, which ask for these buttons by the
        // names of their handlers. A new shortcut needs its handler in this list as well.
        foreach (
            var click in (Action[])
                [OnUserDetail, ReceiveReward, OnLine, OnLobbyNaviToggle, OnHome, OnOption, OnMailBox, OnChat, OpenResourceInfo]
        )
            LobbyLooks.Press(window_, click);
        // Below the screens; only what they want to keep seeing lies over them.
        layer_ = eUILayer.layer2;
        DesignPlayer();
        var bar = new SceneObject("bar", window_, ui: true);
        bar.Rect.Fill();
        // This canvas sorts apart from the window. It is handed to the strip, which sets its
        // order, so raising ResourcesSortingOrder lifts the shortcuts too, but not the player's
        // plate.
        var canvas = bar.AddComponent<Canvas>();
        (canvas.OverrideSorting, canvas.SortingLayer) = (true, "UI");
        DesignShortcuts(bar);

        var resources = new SceneObject("resources", bar, ui: true);
        resources_popup_ = resources.AddComponent<uUserBaseInfo_Resources>();
        PlaceResources(besideShortcuts: true);
        resources_popup_.Design(canvas);
        return PlaceOf(window_);
    }

    /// <summary>Without the round buttons beside them they end at the screen's edge.</summary>
    private void PlaceResources(bool besideShortcuts) =>
        resources_popup_.SceneObject.Rect.Hold(Alignment.UpperRight, besideShortcuts ? -PageEdge - 254 : -PageEdge, -18, 640, 38);

    private void DesignPlayer()
    {
        accountInfo = new SceneObject("accountInfo", window_, ui: true);
        accountInfo.Put(window_, Alignment.UpperLeft, 18, -10, 276, 82);

        Looks.Plate(accountInfo, "plate", "glass").Put(accountInfo, Alignment.UpperLeft, 34, -6, 236, 62);
        var profile = Looks.ButtonOf(window_, nameof(OnUserDetail));
        // An invisible button over portrait, name and experience: its own look is cleared, and a
        // fully transparent image gives it an area to press.
        profile.Put(accountInfo, Alignment.UpperLeft, 0, -4, 220, 66);
        (profile.SceneObject.Clear().AddComponent<Image>().Color, profile.Look) = (Color.Clear, StateLook.None);

        var frame = Looks.Plate(accountInfo, "frame", "grade4");
        frame.Put(accountInfo, Alignment.UpperLeft, 0, -1, 70, 70);
        heroRawImage_ = new SceneObject("portrait", frame, ui: true).AddComponent<RawImage>();
        heroRawImage_.Fill(frame, 5, 5, 5, 5);
        // The portrait lies over the profile button and must not catch the press meant for it.
        heroRawImage_.RaycastTarget = false;
        var rank = Looks.Plate(accountInfo, "level", "amber");
        rank.Put(accountInfo, Alignment.UpperLeft, 10, -59, 50, 22);
        level_ = Write("text", rank, TextRole.Button, 15);
        level_.Fill(rank, 4, 0, 4, 4);
        level_.Color = Theme.Brown;

        nickName_ = Write("nickname", accountInfo, TextRole.Label, 18, Alignment.MiddleLeft);
        nickName_.Put(accountInfo, Alignment.UpperLeft, 80, -11, 142, 22);
        var bar = new SceneObject("experience", accountInfo, ui: true);
        bar.Put(accountInfo, Alignment.UpperLeft, 80, -35, 138, 12);
        expProgressBar_ = LobbyLooks.Bar(bar, Color.Hex("7BD1F0"));
        expPercent_ = Write("experience text", accountInfo, TextRole.Note, 13, Alignment.MiddleLeft);
        expPercent_.Put(accountInfo, Alignment.UpperLeft, 80, -48, 138, 16);

        var reward = Looks.ButtonOf(window_, nameof(ReceiveReward)).SceneObject;
        reward.Put(accountInfo, Alignment.UpperLeft, 224, -11, 40, 40);
        LobbyLooks.Round(reward, "gift", 40);
        levelUpDot_ = Looks.Plate(reward, "dot", "badge");
        levelUpDot_.Put(reward, Alignment.UpperRight, 2, 2, 22, 22);
        levelUpAchievementText = Write("next level", accountInfo, TextRole.Label, 13);
        levelUpAchievementText.Put(accountInfo, Alignment.UpperLeft, 219, -47, 50, 16);
        Looks.Edge(levelUpAchievementText);

        guestOnLine = Looks.ButtonOf(window_, nameof(OnLine)).SceneObject;
        guestOnLine.Put(accountInfo, Alignment.UpperLeft, 280, -15, Disc, Disc);
        LobbyLooks.Round(guestOnLine, "key", Disc);
        // Hidden until ShowPlayer finds that the account is a guest's.
        guestOnLine.SetActive(false);
    }

    private void DesignShortcuts(SceneObject bar)
    {
        // Five places of 50 each, counted from the right; PlaceResources keeps 254 free for them,
        // which leaves a gap of 4.
        shortCutBtn_ = new SceneObject("shortCutBtn_", bar, ui: true);
        shortCutBtn_.Put(bar, Alignment.UpperRight, -PageEdge, -15, 5 * 50, Disc);
        var menu = Shortcut(nameof(OnLobbyNaviToggle), "scroll", 0);
        naviNoti_ = LobbyLooks.Badge(menu, 2, 2, Watched.TownNaviMenuAll);

        // In the town, where the player is at home, the place belongs to the options.
        homeBtn_ = new SceneObject("homeBtn_", shortCutBtn_, ui: true);
        // The same spot as place 1, where settingBtn_ lies as well. This holder contains home and
        // a copy of the options button, and the toggle picks between them by whether the player is
        // in town. The separate settingBtn_ serves screens that don't ask for Home at all.
        homeBtn_.Put(shortCutBtn_, Alignment.MiddleRight, -50, 0, Disc, Disc);
        var home = Shortcut(nameof(OnHome), "home", 1);
        home.Fill(homeBtn_);
        settingBtn_ = Shortcut(nameof(OnOption), "gear", 1);
        var options = settingBtn_.Copy(homeBtn_);
        options.Fill(homeBtn_);
        options.Name = "options";
        lobbyToggleBg_ = bar.AddComponent<ToggleBG>();
        (lobbyToggleBg_.toggleObjArray_, lobbyToggleBg_.toggleOffObjArray_) = ([options], [home]);

        mailBtn_ = Shortcut(nameof(OnMailBox), "mail", 2);
        LobbyLooks.Badge(mailBtn_, 2, 2, Watched.Mail);
        LobbyLooks.Badge(Shortcut(nameof(OnChat), "chat", 3), 2, 2, Watched.Chat);
        resourceInfoBtn_ = Shortcut(nameof(OpenResourceInfo), "pouch", 4);
    }

    /// <summary>
    /// Needs shortCutBtn_ to exist. Place 0 is the rightmost; place 3 lies 150 to the left of it.
    /// </summary>
    private SceneObject Shortcut(string operation, string icon, int place)
    {
        var button = Looks.ButtonOf(window_, operation).SceneObject;
        button.Put(shortCutBtn_!, Alignment.MiddleRight, -50 * place, 0, Disc, Disc);
        LobbyLooks.Round(button, icon, Disc);
        // The last image is the one to be recoloured by the screens. It is picked before the
        // caller adds a badge, whose images would otherwise come last.
        button.AddComponent<uUserBaseInfo_Image>().image_ = button.GetComponentsInChildren<Image>(includeInactive: true)[^1];
        return button;
    }

    private static QelText Write(string name, SceneObject into, TextRole role, float size, Alignment alignment = Alignment.MiddleCenter) =>
        Looks.Write(new SceneObject(name, into, ui: true).AddComponent<QelText>(), role, size, alignment);
}
