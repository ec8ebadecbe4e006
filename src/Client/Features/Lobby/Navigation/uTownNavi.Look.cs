using System.Numerics;
using Host;
using static Kit;
using Qel.Shared;
using Watched = uNotification.RegistAllCheckListType;

public partial class uTownNavi : ILook
{
    private const float Disc = 52, Gap = 11, BetweenColumns = 26;

    /// <summary>How far the town's own menus stay from the edges of the screen.</summary>
    private const float Edge = 22;

    /// <summary>The card for what is open today, over the others of its group.</summary>
    private const float LeaderHeight = 112;

    private const int ShortcutsInLine = 9;

    /// <summary>The place of a short cut, and what the great buttons take of their line, with room for a caption before them.</summary>
    private const float Shortcut = 96, MainWidth = 322, BeforeMain = 44;

    /// <summary>Small cards, and lower ones for two lines of short cuts.</summary>
    private const float CardHeight = 68, LowCardHeight = 64;

    /// <summary>How much larger short cuts are that need only one line.</summary>
    private const float SingleLine = 1.15f;

    /// <summary>From the side of a short cut's place to the rim of its disc.</summary>
    private const float Rim = 22;

    /// <summary>The left column's share of the room for both.</summary>
    private const float LeftShare = 0.372f;

    private static readonly LobbyType[] groups =
        [LobbyType.Default, LobbyType.GuildContents, LobbyType.DailyContents, LobbyType.WeeklyContents];

    Box ILook.Look()
    {
        foreach (
            var click in (Action[])
                [OnOption, OnMailBox, OnChat, OnFriend, OnEventPopup, OnAttendance28, OnGuidePopup, OnCostumeRoulette, OnHome]
        )
            LobbyLooks.Press(window_, click);
        day7AttendanceBtns_ = [LobbyLooks.Press(window_, OnAttendance7, "day7AttendanceBtns0")];
        day7AttendanceSpecialBtns_ = [LobbyLooks.Press(window_, OnAttendance7_Special, "day7AttendanceSpecialBtns0")];
        connectRewardBtns_ = [LobbyLooks.Press(window_, OnConnectReward, "connectRewardBtns0")];
        dailyMissionBtns_ = [LobbyLooks.Press(window_, OnDailyMission, "dailyMissionBtns0")];
        guideMissionBtns_ = [LobbyLooks.Press(window_, OnGuideMission, "guideMissionBtns0")];
        afterHourPackageBtns_ = [LobbyLooks.Press(window_, OnAfterHourPackagePopup, "afterHourPackageBtns0")];
        IconButton("close", OnClose).Danger();
        layer_ = eUILayer.layer4;
        Looks.Shade(window_, 0.34f);
        var sheet = new SceneObject("sheet", window_, ui: true);
        sheet.Rect.Fill();
        sheet.AddComponent<PopIn>().from = 0.96f;

        var body = body_ = new SceneObject("body", sheet, ui: true);
        body.Rect.Fill();

        contentsGrids = new uGrid?[(int)LobbyType.GuildContents + 1];
        Group(body, LobbyType.Default, "home", 78, 104, 5);
        Group(body, LobbyType.GuildContents, "guild", 344, 108, 1);
        Group(body, LobbyType.DailyContents, "daily", 78, CardHeight, 3);
        var daily = contentsGrids[(int)LobbyType.DailyContents]!.Rect;
        daily.AnchoredPosition -= new Vector2(0, LeaderHeight + Gap);
        Group(body, LobbyType.WeeklyContents, "weekly", 306, CardHeight, 3);
        leader_ = new SceneObject("leader", body, ui: true);

        Shortcuts(body);
        // Where they are in the town, too.
        mainContentsPos_ = new SceneObject("main contents", body, ui: true).Put(sheet, Alignment.LowerRight, -Edge, Edge, MainWidth, 152);

        var close = Looks.ButtonOf(window_, nameof(OnClose)).SceneObject;
        close.Put(body, Alignment.UpperRight, -Edge, -14, 46, 46);
        lobbyToggleBg_ = sheet.AddComponent<ToggleBG>();
        lobbyToggleBg_.toggleOffObjArray_ = [Looks.ButtonOf(body, nameof(OnHome)).SceneObject];
        return PlaceOf(window_);
    }

    /// <param name="height">Of an entry.</param>
    private void Group(SceneObject sheet, LobbyType type, string name, float y, float height, int columns)
    {
        var title = Looks.Write(new SceneObject(name, sheet, ui: true).AddComponent<QelText>(), TextRole.Heading, 19, Alignment.MiddleLeft);
        title.Put(sheet, Alignment.UpperLeft, 0, -y + 30, 400, 26);
        title.Caption = $"{nameof(uTownNavi)}.{name}";
        titles_.Add(title);
        var grid = new SceneObject(name + " contents", sheet, ui: true).AddComponent<uGrid>();
        // The grid grows downwards.
        var place = grid.Put(sheet, Alignment.UpperLeft, 0, -y - 2, 400, 300);
        (place.Pivot, place.AnchoredPosition) = (new(0, 1), new(0, -y - 2));
        grid.CellSize = new(80, height);
        grid.Spacing = new(Gap);
        grid.Limit = GridLimit.Columns;
        grid.LimitCount = columns;
        grid.ChildAlignment = Alignment.UpperLeft;
        contentsGrids[(int)type] = grid;
    }

    /// <summary>Two columns from one edge of the screen to the other, as wide as it is. The guild's and the week's
    /// cards take what a single line of short cuts leaves them.</summary>
    private void Fit(float width)
    {
        int cuts = shortcuts_.Transform.Children.Count(static cut => cut.SceneObject.ActiveSelf);
        bool isOneLine = cuts <= ShortcutsInLine;
        Spread(width - 2 * Edge - MainWidth - BeforeMain, Math.Min(cuts, ShortcutsInLine), cuts < ShortcutsInLine ? SingleLine : 1);
        var guild = contentsGrids[(int)LobbyType.GuildContents]!;
        guild.CellSize = guild.CellSize with { Y = isOneLine ? 116 : 84 };
        foreach (var type in (ReadOnlySpan<LobbyType>)[LobbyType.DailyContents, LobbyType.WeeklyContents])
            contentsGrids[(int)type]!.CellSize = new(0, isOneLine ? CardHeight : LowCardHeight);
        float room = width - 2 * Edge - BetweenColumns, left = MathF.Round(room * LeftShare);
        leader_.Put(body_, Alignment.UpperLeft, Edge + left + BetweenColumns, -80, room - left, LeaderHeight);
        foreach (var (type, title) in groups.Zip(titles_))
        {
            bool isLeft = type is LobbyType.Default or LobbyType.GuildContents;
            var grid = contentsGrids[(int)type]!;
            var (x, wide) = isLeft ? (Edge, left) : (Edge + left + BetweenColumns, room - left);
            title.Rect.AnchoredPosition = title.Rect.AnchoredPosition with { X = x + title.Rect.Pivot.X * title.Rect.SizeDelta.X };
            grid.Rect.AnchoredPosition = grid.Rect.AnchoredPosition with { X = x };
            grid.Rect.SizeDelta = grid.Rect.SizeDelta with { X = wide };
            grid.CellSize = grid.CellSize with { X = MathF.Floor((wide - (grid.LimitCount - 1) * Gap) / grid.LimitCount) };
        }
    }

    /// <summary>The short cuts from the edge of the screen to the great buttons.</summary>
    private void Spread(float width, int inLine, float scale)
    {
        float apart = MathF.Max(0, (width / scale - Disc) / Math.Max(1, inLine - 1) - Shortcut);
        shortcuts_.GetComponent<GridLayout>()!.Spacing = new(apart, 0);
        shortcuts_.Transform.LocalScale = new(scale);
        var row = shortcuts_.Rect;
        row.Width = inLine * (Shortcut + apart);
        row.AnchoredPosition = new(MathF.Max(0, Edge - Rim * scale) + row.Width * scale / 2, Edge + row.Height * scale / 2);
    }

    private void Shortcuts(SceneObject body)
    {
        var row = shortcuts_ = new SceneObject("short cuts", body, ui: true);
        // There is room for a second row, when many events are on.
        row.Put(body, Alignment.LowerLeft, 0, 22, ShortcutsInLine * Shortcut, 168);
        var cells = row.AddComponent<GridLayout>();
        (cells.CellSize, cells.Spacing, cells.ChildAlignment) = (new(Shortcut, 84), default, Alignment.LowerLeft);
        foreach (
            var (operation, icon) in ((string, string)[])
                [
                    (nameof(OnOption), "gear"),
                    (nameof(OnMailBox), "mail"),
                    (nameof(OnChat), "chat"),
                    (nameof(OnFriend), "heart"),
                    (nameof(OnEventPopup), "calendar"),
                    (nameof(OnAttendance28), "gift"),
                    (nameof(OnGuidePopup), "question"),
                    (nameof(OnCostumeRoulette), "hat"),
                ]
        )
            Add(Looks.ButtonOf(window_, operation).SceneObject, icon);
        costumeWheelBtn_ = Looks.ButtonOf(row, nameof(OnCostumeRoulette)).SceneObject;
        LobbyLooks.OnOneLine(costumeWheelBtn_);
        foreach (
            var (operation, watched) in ((string, Watched)[])
                [
                    (nameof(OnMailBox), Watched.Mail),
                    (nameof(OnChat), Watched.Chat),
                    (nameof(OnFriend), Watched.Friend),
                    (nameof(OnEventPopup), Watched.Events),
                    (nameof(OnAttendance28), Watched.Attendance),
                ]
        )
            LobbyLooks.Badge(Looks.ButtonOf(row, operation).SceneObject, -Rim, -Rim / 2, watched);
        Add(day7AttendanceBtns_[0]!, "stamp");
        Add(day7AttendanceSpecialBtns_[0]!, "lantern");
        Add(connectRewardBtns_[0]!, "hourglass");
        LobbyLooks.Badge(connectRewardBtns_[0]!, -Rim, -Rim / 2, Watched.ConnectionReward);
        Add(dailyMissionBtns_[0]!, "chest");
        LobbyLooks.Badge(dailyMissionBtns_[0]!, -Rim, -Rim / 2, Watched.DailyMission);
        Add(guideMissionBtns_[0]!, "compass");
        LobbyLooks.Badge(guideMissionBtns_[0]!, -Rim, -Rim / 2).checkList_.Add(eNotificationType.GuideMission_ExistReward);
        Add(afterHourPackageBtns_![0]!, "pouch");
        var home = Looks.ButtonOf(window_, nameof(OnHome)).SceneObject;
        LobbyLooks.Round(home, "home", 46);
        home.Put(body, Alignment.UpperRight, -Edge - 56, -14, 46, 46);

        void Add(SceneObject button, string icon)
        {
            button.Transform.SetParent(row.Transform, keepWorldPlace: false);
            LobbyLooks.Round(button, icon, Disc, this);
        }
    }
}
