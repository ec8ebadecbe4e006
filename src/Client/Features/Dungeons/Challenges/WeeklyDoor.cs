/*
 * Shows a weekly dungeon as a door, small or large, and leads into it when clicked. WeeklyDoor
 * holds the shared fields, fills them in Init from the weekly, dungeon and item tables and handles
 * the click, while its two subclasses build their own Look and choose through ShowPicture how the
 * picture is found. Look has to run before Init, because it sets the fields that Init writes.
 * tableIndex_ carries the dungeon from Init to IsOpenToday and OnClick.
 */
using Host;
using Qel;
using Qel.Logics;
using Qel.Scene;
using static Kit;

/// <summary>A dungeon of the week: what waits there, when it opens, and what it gives.</summary>
public abstract class WeeklyDoor : QelUIScenelet, ILook
{
    private const int GreyFormat = 976, ClosedText = 3204;

    [Ui] protected Image backgroundImage_, battleTypeIcon_;
    [Ui] protected QelText desc_, weeklyTitle_, weeklyType_, itemName_, enterCount_;
    [Ui] protected Transform iconTrans_;

    private readonly SwitchedEffect itemEffect_ = new(GlintManager.eEffectTag.WeeklyDungeon_ItemIconEffect);
    private uItemCard? iconSlot_;
    private int tableIndex_ = -1;

    /// <summary>
    /// Asked anew at each use, so a click follows the list as it is at that moment, while texts and
    /// picture keep what the last Init saw. Until Init has run it looks for -1.
    /// </summary>
    protected bool IsOpenToday => Dungeon.instance.OpenWeeklyDungeonList.Contains(tableIndex_);

    public abstract Box Look();

    public virtual void Init(int tableIndex)
    {
        // The index is stored within the lookup, because IsOpenToday reads it further down.
        var row = WeeklyDungeonTable.GetData(tableIndex_ = tableIndex);
        var item = ItemTable.GetData(row.RewardItem);
        SceneObject.Name = $"weekly{tableIndex}";
        ShowPicture(DungeonTable.GetData(row.DungeonIndex01), backgroundImage_);
        backgroundImage_.ShowClosed(!IsOpenToday);
        battleTypeIcon_.Sprite = CommonSprites.GetCardBattleType2(row.eBattleType);
        // A battle type of 0 has no icon to show.
        battleTypeIcon_.SceneObject.SetActive(row.BattleType > 0);
        desc_.text = row.DungeonDes.zorLevelString();
        weeklyTitle_.text = row.DungeonTitle.zorLevelString();
        weeklyType_.text = row.DefaultSchedule.zorLevelString();
        // Made at the first Init and kept, so that a door filled again does not pile up cards.
        if (iconSlot_ == null) iconSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small)!;
        EntryCard.ShowItem(iconSlot_, item, null);
        // A click on the card counts as a click on the door.
        iconSlot_.onClick_ = OnClick;
        // An open door shows the bare name. A closed one puts it into the text GreyFormat, which
        // must keep a {0} or the name is lost.
        itemName_.text = string.Format(IsOpenToday ? "{0}" : GreyFormat.zorSystemString(), item.ItemName.zorLevelString());
        // Set on open days as well, but hidden then by the next line. uWeeklyDungeonSlot may put
        // another text in its place.
        enterCount_.text = ClosedText.zorSystemString();
        enterCount_.SceneObject.SetActive(!IsOpenToday);
        itemEffect_.Set(IsOpenToday, iconTrans_);
    }

    public void OnClick()
    {
        // The day is checked before the entries, so a closed door says that it is closed even when
        // no entries are left.
        if (!IsOpenToday) Dialog.Note(Texts.ClosedToday);
        else if (User.instance.GetRemainCountOfWeeklyDungeon() < 1) Dialog.Note(Texts.NoEntriesToday);
        else
        {
            // Readies the dungeon with the difficulty saved for it before the view changes, so
            // that the entry view comes up with this choice made.
            Dungeon.instance.ReadyWeeklyDungeon(
                tableIndex_,
                Dungeon.instance.GetSaveWeeklyDungeonDiff(WeeklyDungeonTable.GetData(tableIndex_))
            );
            SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);
        }
    }

    /// <summary>
    /// Init calls this before it marks the picture as closed, so the closed look is laid on the
    /// picture chosen here.
    /// </summary>
    protected abstract void ShowPicture(DungeonTable first, Image image);

    protected Box Type() => Row(Picture(out battleTypeIcon_, "none", 24), Note(out weeklyType_)).Tight().Left();

    /// <param name="letters">Of the name, which stays on one line.</param>
    protected Box Prize(float size, float letters = 17) =>
        Row(Card(out iconTrans_, size), Column(Label(out itemName_).Sized(letters), Note(out enterCount_)).Flush().Left());
}

/// <summary>One of the other days, or a second door that is open today.</summary>
[Template("uis/kor/lobby/weeklydungeonslot")]
public partial class uWeeklyDungeonSlot : WeeklyDoor, IFillsLines
{
    private static readonly Color closedPlace = Color.Hex("F4F0FA");

    private const float PictureHeight = 138;

    [Ui] private SceneObject openMark_;

    // The name stands in the dusk at the foot of the picture, and the day lies on its edge.
    public override Box Look()
    {
        var name = Heading(out weeklyTitle_).Edged();
        var picture = Column(Space(), Row(name)).Pad(10, 6).Height(PictureHeight).Before(out backgroundImage_);
        // Needs the image that Before has just handed out. With 0.55 of 138 the dusk is about 76
        // high, enough to stand behind the name at the foot.
        Looks.Dusk(backgroundImage_.SceneObject, PictureHeight * 0.55f, 0.85f);
        return Column(picture, Paragraph(out desc_).Top().Grow(), Prize(52, 14.5f))
            .Gap(5)
            .On("slip")
            .Pad(8, 8)
            .InLightTheme()
            .Left()
            .Width(254)
            .Height(254)
            .OnClick(OnClick)
            .Over(Type().On("tooltip").Pad(10, 4).Hug(), Alignment.UpperLeft, inset: -4)
            .Over(Tag(Note("today")).As(out openMark_), Alignment.UpperRight, inset: -4);
    }

    protected override void ShowPicture(DungeonTable first, Image image) => Looks.ShowPlace(image, first.DungeonResources);

    public override void Init(int tableIndex)
    {
        // Has to come first: it stores the index that IsOpenToday reads, and sets the texts that
        // are changed below.
        base.Init(tableIndex);
        openMark_.SetActive(IsOpenToday);
        // Most doors are closed, and the week shall not look like dusk.
        (backgroundImage_.Grey, backgroundImage_.Color) = IsOpenToday ? (0, Color.White) : (0, closedPlace);
        // A door that is open today does not count as next, even if it is in both lists.
        bool isNext = !IsOpenToday && Dungeon.instance.NextWeeklyDungeons.Contains(tableIndex);
        // Replaces the closed text from the base. The other closed doors keep that text, in the
        // faded colour.
        if (isNext) enterCount_.Caption = $"{nameof(uWeeklyDungeonSlot)}.next";
        enterCount_.Color = isNext ? Parchment.Golden : Parchment.Faded;
        // Takes the name as the base has formatted it, on closed days with GreyFormat around it,
        // and so must follow base.Init.
        itemName_.text = PaperLooks.Inked(itemName_.text);
    }
}

/// <summary>The door that is open today.</summary>
public class uWeeklyDungeonToday : WeeklyDoor
{
    /// <summary>
    /// The scene inside is 8 smaller both ways, 380 by 234, which leaves the frame a border.
    /// </summary>
    private const float PictureWidth = 388, PictureHeight = 242;

    [Ui] private ToggleBG way_;

    public override Box Look() =>
        Column(
                new Box("picture")
                    .Width(PictureWidth)
                    .Height(PictureHeight)
                    .Over(new Box("scene").Width(PictureWidth - 8).Height(PictureHeight - 8).As(out backgroundImage_))
                    .Over(new Box("frame").Width(PictureWidth).Height(PictureHeight).On("frame")),
                Row(Title(out weeklyTitle_).Left().Grow(), Type().Hug()),
                Paragraph(out desc_),
                Space(),
                Prize(96),
                Button(OnClick).WithIcon("gate").Main().Height(62).Dimmable(out way_)
            )
            .On("window")
            .Padded(16)
            .OnClick(OnClick);

    /// <summary>
    /// Init does not set the button, so the owner passes in the entries left, and does so after
    /// Init, since IsOpenToday needs the index. With 0 left or on a closed day the button is
    /// switched off; OnClick makes both checks itself.
    /// </summary>
    public void SetEntries(int left) => way_.OnToggle(IsOpenToday && left > 0);

    protected override void ShowPicture(DungeonTable first, Image image) => Looks.Show(image, PictureKinds.Scene.Of(first));
}
