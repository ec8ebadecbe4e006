using System.Numerics;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>An entry of the town's menus: one content with its icon, its badge and the way to it.</summary>
[Template("uis/kor/lobby/town_contentslot")]
[Template("uis/kor/lobby/town_navi_contentslot")]
[Template("uis/kor/lobby/town_daily_contentslot")]
[Template("uis/kor/lobby/town_guild_contentslot")]
public partial class uTownContentSlot : QelUIScenelet
{
    private const float LockedAlpha = 0.75f;

    /// <summary>The icon, and where the words beside it begin.</summary>
    private const float IconSize = 52, SmallIconSize = 32, WordsAt = 68, SmallWordsAt = 12;

    /// <summary>Shares of a card's width: for its words, for its own colour alone behind them, and until that is gone.</summary>
    private const float WordsShare = 0.57f, WideWordsShare = 0.66f, NarrowWordsShare = 0.76f, GroundShare = 0.34f, DuskShare = 0.72f;

    /// <summary>Shares of a small card, whose name takes more of it.</summary>
    private const float SmallGroundShare = 0.5f, SmallDuskShare = 0.74f;

    /// <summary>The width of a card's frame, and how much wider than high the picture of a place is.</summary>
    private const float Rim = 4, PlaceShape = 4, StreetShape = 6.9f;

    /// <summary>A card that is so much wider than high shows a longer picture. Its own colour ends with the words, and is gone soon.
    /// </summary>
    private const float StreetCard = 6.5f, StreetWords = 290, StreetDusk = 190;

    /// <summary>What hours take of a card's foot.</summary>
    private const float HoursHeight = 22;

    private const float DescSize = 16;

    /// <summary>The hours on a small card, and how far its name makes room for them.</summary>
    private const float SmallHoursSize = 14, AboveHours = 12;

    /// <summary>From this height on a card leads its group.</summary>
    private const float LeaderHeight = 100;

    /// <summary>From this width on a card has room for more than its name before the faces.</summary>
    private const float WideCard = 370;

    /// <summary>On a small card the picture begins so much later, that the faces make room for the words.</summary>
    private const float PictureAside = 18;

    private const float ClosedShare = 0.45f, ClosedGrey = 0.45f;

    private static readonly Color closedGround = Color.Hex("1E1B2C");

    [Set] private QelText? contentName_;
    [Set] private QelText? contentDesc_;
    [Set] private QelText? contentTimeLimit_;
    [Set] private uContentTimeDisplay? hours_;
    [Set] private uCheckContentStatus? status_;
    [Set] private Image contentIcon_ = null!;
    [Set] private Image? card_;
    [Set] private Image? place_, ground_, dusk_;
    [Set] private UIRect? words_;
    [Set] private SceneObject? objectLockIcon_;
    [Set] private SceneObject? objRightBar_;
    [Set] private uEventChecker? eventChecker_;
    [Set] private uNotification notification_ = null!;

    private int contentIndex_;
    private string iconString_ = "";

    /// <summary>The card's size, which says how much is written on it.</summary>
    public Vector2 Size { get; set; }

    public TownContents ContentType => contentIndex_ > 0 ? Row.eTownContents : TownContents.None;

    private TownContentsTable Row => TownContentsTable.GetData(contentIndex_);

    /// <summary>The row at a place of a menu; 0 when the place is empty.</summary>
    public static int GetContentIndex(LobbyType lobbyType, int lobbyNum) =>
        TownContentsTable.table_.Values.FirstOrDefault(row => row.eLobbyType == lobbyType && row.LobbyNum == lobbyNum)?.Index ?? 0;

    public void Init(int contentIndex, int sortingOrder)
    {
        contentIndex_ = contentIndex;
        var row = Row;
        if (contentName_ != null) contentName_.SetLevelString(row.ContentsName);
        if (contentDesc_ != null) contentDesc_.SetLevelString(row.ContentsDesc);
        if (contentTimeLimit_ != null) contentTimeLimit_.text = "";
        iconString_ = row.Icon;
        if (card_ != null) card_.Color = ColourOf(row.eLobbyType);
        ShowPlace();
        var icons = QelAsync.Pop();
        icons.Set(OnIcons);
        QelIcon?.At(row.IconFolder).LoadAsync(icons);
        bool isLocked = !row.OpenFlag || !ContentHelper.CheckContentsEntrance(row.NeedDungeon, false);
        ShowLock(isLocked);
        ShowHours(!isLocked && uContentTimeDisplay.HasHours(row.eTownContents));
        if (status_ != null) status_.Show(row.eTownContents);
        notification_.AutoRegist(row.eTownContents);
        if (eventChecker_ != null) eventChecker_.Init(row.eTownContents, sortingOrder);
    }

    private static Color ColourOf(LobbyType type) => Color.Hex(type switch
    {
        LobbyType.DailyContents => "2F62A6",
        LobbyType.WeeklyContents => "86407E",
        LobbyType.GuildContents => "2B7668",
        _ => "463C8C",
    });

    private void ShowPlace()
    {
        if (place_ == null) return;
        bool isStreet = Size.X > StreetCard * Size.Y;
        if (place_.ShowIf(TownScenes.Has(contentIndex_)))
            (place_.Sprite, place_.Type) = (TownScenes.StripOf(contentIndex_, isStreet), ImageType.Simple);
        var ground = Color.Lerp(ColourOf(Row.eLobbyType), Theme.Ink, Size.Y >= LeaderHeight ? 0.15f : 0.5f);
        dusk_!.GetComponent<GradientGraphic>()!.SetColor(ground, ground with { A = 0 });
        ground_!.Color = ground;
        // A picture that is less wide than its card lies at the right, and is seen whole.
        float room = Size.X - 2 * Rim, free = MathF.Max(0, room - (isStreet ? StreetShape : PlaceShape) * (Size.Y - 2 * Rim));
        // Under the words it is dark for longer.
        bool isWide = Size.X >= WideCard;
        const float More = 0.08f;
        var (groundShare, duskShare) = isWide ? (GroundShare + More, DuskShare + More) : (SmallGroundShare, SmallDuskShare);
        bool isClosed = !ContentHelper.CheckContentsEntrance(Row.NeedDungeon, false);
        // What can't be entered yet lies in the dark.
        if (isClosed)
        {
            ground = Color.Lerp(ground, closedGround, ClosedShare);
            dusk_!.GetComponent<GradientGraphic>()!.SetColor(ground, ground with { A = 0 });
            ground_!.Color = ground;
        }
        bool isLeader = Size.Y >= LeaderHeight;
        float solid = MathF.Round(Rim + (isStreet ? MathF.Max(free, StreetWords) : MathF.Max(free, groundShare * room)));
        float clear = isStreet ? solid + StreetDusk : duskShare * Size.X;
        place_.Rect.OffsetMin = new(Rim + (isWide ? free : MathF.Max(free, PictureAside)), Rim);
        ground_.Rect.OffsetMax = new(solid - Size.X, -Rim);
        (dusk_.Rect.OffsetMin, dusk_.Rect.OffsetMax) = (new(solid, Rim), new(clear - Size.X, -Rim));
        words_!.OffsetMin = words_.OffsetMin with { X = isLeader ? WordsAt + 22 : isWide ? WordsAt : SmallWordsAt };
        float end = !isWide ? NarrowWordsShare : free > 0 ? WideWordsShare : WordsShare;
        words_.OffsetMax = words_.OffsetMax with { X = (end - 1) * Size.X };
        (contentName_!.FontSize, contentName_.Grows) = (isLeader ? 30 : isWide ? 20 : 18, isWide);
        // A small card leaves its room to the faces.
        contentDesc_!.SceneObject.SetActive(isWide);
        contentDesc_.FontSize = isLeader ? 19 : DescSize;
        words_.SceneObject.GetComponent<ColumnLayout>()!.Enabled = isWide;
        if (isWide) contentIcon_.Put(SceneObject, Alignment.MiddleLeft, 8, 0, isLeader ? 68 : IconSize, isLeader ? 68 : IconSize);
        else ArrangeLines(Size.X * end - SmallWordsAt);
    }

    /// <summary>On a small card: sign and name, and below them its hours while it has any.</summary>
    private void ArrangeLines(float width)
    {
        const float Aside = SmallIconSize + 5, NameHeight = 28;
        contentIcon_.Put(SceneObject, Alignment.MiddleLeft, SmallWordsAt - 2, 0, SmallIconSize, SmallIconSize);
        contentName_!.Put(SceneObject, Alignment.MiddleLeft, SmallWordsAt + Aside, 0, width - Aside, NameHeight);
        (contentTimeLimit_!.FontSize, contentTimeLimit_.Grows) = (SmallHoursSize, false);
        // In small type below the name, with nothing behind it.
        hours_!.ground_!.Color = Color.Clear;
        hours_.SceneObject.Rect.AnchoredPosition = new(SmallWordsAt - 8, 7);
    }

    private void ShowHours(bool hasHours)
    {
        if (hours_ == null) return;
        hours_.SceneObject.SetActive(false);
        hours_.SceneObject.SetActive(hasHours);
        if (Size.X < WideCard)
        {
            float up = hours_.IsShown ? AboveHours : 0;
            foreach (var part in (UIRect[])[contentIcon_.Rect, contentName_!.Rect])
                part.AnchoredPosition = part.AnchoredPosition with { Y = up };
            return;
        }
        float foot = hours_.IsShown ? HoursHeight : 0;
        words_!.OffsetMin = words_.OffsetMin with { Y = 4 + foot };
        contentIcon_.Rect.AnchoredPosition = contentIcon_.Rect.AnchoredPosition with { Y = foot / 2 };
        if (foot > 0) contentIcon_.Rect.SizeDelta = new(MathF.Min(contentIcon_.Rect.SizeDelta.X, 36));
    }

    /// <summary>What is closed lies in the dark as a whole.</summary>
    private void ShowLock(bool isLocked)
    {
        if (objectLockIcon_ != null) objectLockIcon_.SetActive(isLocked);
        (contentIcon_.Grey, contentIcon_.Alpha) = isLocked ? (place_ == null ? 1 : ClosedGrey, LockedAlpha) : (0, 1);
        if (place_ == null) return;
        (place_.Grey, place_.Color) = isLocked ? (ClosedGrey, new Color(0.5f, 0.48f, 0.6f)) : (0f, Color.White);
        contentName_!.Color = isLocked ? Color.Lerp(Theme.Muted, Theme.Cream, 0.5f) : Theme.Cream;
    }

    // The slot may stand for another content by the time the icons come.
    private void OnIcons(QelAsync icons)
    {
        if (contentIcon_ != null) (icons.obj as Qel.Icon.Sprites)?.Get(iconString_, contentIcon_);
        icons.PushSelf();
    }

    public void ActiveRightBar(bool isActive)
    {
        if (objRightBar_ != null) objRightBar_.SetActive(isActive);
    }

    public void OnClick()
    {
        var row = Row;
        if (!TownWays.IsOffered(row) || !TownWays.HasFullParties() || !TownWays.IsSwitchedOn(row)) return;
        if (ContentHelper.CheckContentsEntrance(row.NeedDungeon, false)) TownWays.Open(row);
        else TownWays.TellNeededStage(row);
    }

    public void OnLock() => Dialog.Note(TownWays.NotYet);
}
