/*
 * Builds the panels that present one event in the hub, with a host, prizes and a button that leads
 * on. ILook.Look lays a panel out and binds its fields through out arguments; Init in
 * uEventPopupItem then sets Table and calls Fill with the event's row, so Fill relies on a
 * finished layout. Variants change sizes through virtual properties, add boxes through More and
 * Beside, and extend Fill after calling the base. Table stays null when the event isn't shown,
 * which is why the press handlers here test it first.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>A hero presents an event and the best of what it gives.</summary>
[Template("event/kor/guide/guide"), Template("event/kor/playtime/playtime"), Template("event/kor/attendance7/attendance7")]
[Template("event/kor/attendance28/attendance28"), Template("event/kor/lanterns/lanterns"), Template("event/kor/candle/candle")]
[Template("event/kor/mileage/mileage"), Template("event/kor/wardrobe/wardrobe")]
public class uEventPopup_Item : uEventPopupItem, ILook
{
    [Ui] private Image heroImage_;
    [Ui] private PrizeOnPoster[] prizes_;
    [Ui] private SceneObject prizePanel_, shortCutBtn_;

    // The way to the event lies below its prizes, where it covers nobody.
    Box ILook.Look() => Presented(Ground(Column(Head(), Space(), More(), Row(Beside(),
        Column(Space(), Row([.. Several(out prizes_, MostPrizes)]).Hug().As(out prizePanel_),
            Row(
                    Button(OnGoToContents, "Events.go")
                        .Main()
                        .Large()
                        .Width(WayWidth)
                        .Height(WayHeight)
                        .As(out shortCutBtn_)
                )
                .Height(WayHeight))
            .Left().Hug(),
        Space()).Aligned(Alignment.LowerLeft).Height(FootHeight))),
        out heroImage_, HostSize);

    /// <summary>
    /// Read twice: Look makes this many places and Fill takes at most this many prizes, so an
    /// override has to give the same number both times.
    /// </summary>
    protected virtual int MostPrizes => 4;

    /// <summary>
    /// Scales the host and the stage around him; only above 1 do rays appear behind him. At 1.1 the
    /// stage is 424 * 1.1 = 466 high, which still fits the panel's 476.
    /// </summary>
    protected virtual float HostSize => 1;

    protected virtual float FootHeight => 230;

    /// <summary>What stands above the prizes.</summary>
    protected virtual Box? More() => null;

    /// <summary>What stands left of the prizes, of which there is then room for fewer.</summary>
    protected virtual Box? Beside() => null;

    /// <summary>
    /// Decides only the presenter. The picture of the place is set in Init from
    /// EventScenes.Of(row), so an override doesn't change it.
    /// </summary>
    protected virtual EventScenes.Scene SceneOf(EventAdminTable row) => EventScenes.Of(row);

    protected override void Fill(EventAdminTable row)
    {
        // Repeats are dropped before the cut, so that they don't use up places. The first entry of
        // an item wins and counts aren't added up: 10 of A, 50 of A and 1 of B become 10 of A and
        // 1 of B.
        var prizes = EventKind.Of(row.eEventData).Prizes(row).DistinctBy(static prize => prize.Item).Take(MostPrizes).ToList();
        // Runs over the places, not the prizes, so that spare ones are dealt with too: with 2
        // prizes and 4 places, the places 2 and 3 get false.
        foreach (var (i, place) in prizes_.Index())
            if (place.ShowIf(i < prizes.Count)) place.Show(prizes[i].Item, prizes[i].Count);
        prizePanel_.SetActive(prizes.Count > 0);
        heroImage_.ShowPresenter(SceneOf(row));
        // For this one the hub has a button of its own.
        shortCutBtn_.SetActive(row.eEventData != EventData.MileageEvent);
    }
}

/// <summary>A prize with its name.</summary>
public class PrizeOnPoster : Component, ILook
{
    private const float Width = 106, NameHeight = 38;

    [Ui] private uItemCard card_;
    [Ui] private QelText name_;

    Box ILook.Look() => Column(
        Row(Widget(out card_).Size(96)).Center(),
        Label(out name_).Sized(Letters.Small).Center().Height(NameHeight)
    ).On("glass").Pad(4, 10).Tight().Width(Width);

    public void Show(int item, int count)
    {
        card_.ShowReward(item, count);
        name_.text = EventLooks.NameOf(item);
    }
}

/// <summary>For events that are played with an item: also how many of it the player has.</summary>
[
    Template("event/kor/wheel/wheel"),
    Template("event/kor/board/board"),
    Template("event/kor/dice/dice"),
    Template("event/kor/payback/payback")
]
[Template("event/kor/exchange/exchange"), Template("event/kor/costumewheel/costumewheel")]
public class uEventPopup_ItemCount : uEventPopup_Item
{
    [Ui] private uItemCard itemSlot_;
    [Ui] private QelText itemName_, itemCountText_;

    protected override Box More() =>
        Row(
            Row(
                    Widget(out itemSlot_).Size(52),
                    Column(Label(out itemName_).Sized(Letters.Small), Value(out itemCountText_)).Flush().Left().Hug()
                )
                .On("glass")
                .Pad(10, 6)
                .Hug(),
            Space()
        );

    protected override void Fill(EventAdminTable row)
    {
        base.Fill(row);
        // The row may name the item in EventDataValue02; zero or less stands for magic sand.
        int item = row.EventDataValue02 > 0 ? row.EventDataValue02 : EventCurrency.MagicSand;
        itemSlot_.ShowReward(item, 0);
        (itemName_.text, itemCountText_.text) = (EventLooks.NameOf(item), EventLooks.Owned(item));
    }
}

/// <summary>For events with one great reward, which can be looked into.</summary>
[Template("event/kor/fullmoon/fullmoon"), Template("event/kor/halloween/halloween"), Template("event/kor/feiren/feiren")]
public class uEventPopup_Item_ItemInfo : uEventPopup_Item
{
    /// <summary>
    /// Stays 0 until Fill has run, and also when the event has no data row; a press on the details
    /// button then does nothing.
    /// </summary>
    private int itemIndex_;

    protected override Box More() => Row(Button(OnItemInfo, "Events.details").WithIcon("search").Neutral(), Space());

    public void OnItemInfo()
    {
        if (itemIndex_ > 0) EventLooks.ShowContents(itemIndex_);
    }

    protected override void Fill(EventAdminTable row)
    {
        base.Fill(row);
        // The great reward is taken from the first data row of the event alone; later rows aren't
        // looked at.
        itemIndex_ = Event.instance.GetFirstEventDataTable(row.Index)?.RewardItem01 ?? 0;
    }
}

/// <summary>
/// Same layout and filling as its base; it exists to bind another template.
/// </summary>
[Template("event/kor/stall/stall")]
public class uEventPopup_ContentsShop : uEventPopup_ItemCount;

[Template("event/kor/summon/summon")]
public class uEventPopup_SealSummonItem : uEventPopup_Item
{
    /// <summary>
    /// Replaces the usual way to the event: the kind in the row decides where the summon helper
    /// leads.
    /// </summary>
    public override void OnGoToContents()
    {
        if (Table is { } row) ContentHelper.OnAccumSummonEvent(row.eEventData);
    }
}

/// <summary>For events about one hero, who can be looked up in the book.</summary>
[Template("event/kor/guest/guest")]
public class HeroPoster : uEventPopup_Item
{
    private const int AnyGroup = -1;

    [Ui] private QelText heroName_, heroAbout_;
    [Ui] private List<Image> stars_;
    [Ui] private SkillOnPoster[] skills_;

    /// <summary>
    /// Two instead of four, because the box from Beside takes 300 of the panel's width.
    /// </summary>
    protected override int MostPrizes => 2;
    protected override float HostSize => 1.1f;
    protected override float FootHeight => 256;

    protected override Box Beside() =>
        Column(
                Row(SummonWidgets.Stars(out stars_, 30), Space()),
                Title(out heroName_).Left(),
                Value(out heroAbout_).Left(),
                Row([.. Several(out skills_, 3), Space()]),
                Button(OnShowDetailInfo, "Events.hero").WithIcon("search").Neutral()
            )
            .On("glass")
            .Padded()
            .Width(300);

    /// <summary>
    /// Copies the usual scene with another host and pose. EventDataValue01 is the index of the
    /// hero's unit in the rows of these events.
    /// </summary>
    protected override EventScenes.Scene SceneOf(EventAdminTable row) =>
        EventScenes.Of(row) with { Host = UnitTable.GetData(row.EventDataValue01).Skin, Pose = "proud" };

    protected override void Fill(EventAdminTable row)
    {
        base.Fill(row);
        var unit = UnitTable.GetData(row.EventDataValue01);
        heroName_.text = unit.Name.zorLevelString();
        heroAbout_.text =
            $"{Qel.Helpers.HeroHelper.GetHeroTierText(unit.Tier)} · {Qel.Helpers.HeroHelper.GetHeroTypeName(unit.eBattleType)}";
        stars_.ShowCount(unit.Tier);
        // Pairs by position, so the three places from Beside show the two active skills and then
        // the ultimate one.
        foreach (var (place, skill) in skills_.Zip([unit.ActSkill, unit.ActSkill2, unit.UltimateSkill])) place.Show(unit, skill);
    }

    public override void OnShowDetailInfo()
    {
        if (Table is not { } row) return;
        // Looks the unit up afresh, so that an index without a row is logged instead of opening
        // the book.
        if (UnitTable.table_.FindData(row.EventDataValue01) is not { } unit)
            QelDebug.Log($"UnitTable is null! [ EventAdminTable EventDataValue is not Exist UnitTable ] [ Unit : {row.EventDataValue01} ]");
        else
            Qel.Scene.SceneManager.instance!.ChangeView(
                eMainViewType.HeroBookView,
                new Qel.View.Action.HeroBook.HeroInfoProperty(unit.Index, AnyGroup, true)
            );
    }
}

/// <summary>A skill of the hero whom an event is about; a press explains it.</summary>
public class SkillOnPoster : QelUIScenelet, ILook
{
    private const float Size = 60;

    [Ui] private Image icon_;

    /// <summary>
    /// Set by Show and read by OnTooltip; null if the skill has no row, in which case the place is
    /// hidden and a press explains nothing.
    /// </summary>
    private (UnitTable Unit, SkillTable Skill)? shown_;

    Box ILook.Look() => Place(Picture(out icon_).Inside(4, 4, 4, 4)).On("glass").Size(Size).OnClick(OnTooltip);

    public void Show(UnitTable unit, int skill)
    {
        shown_ = SkillTable.table_.FindData(skill) is { } row ? (unit, row) : null;
        SceneObject.SetActive(shown_ is not null);
        if (shown_ is var (_, known)) QelIcon?.GetIcon(known.SkillIconFolder, known.Picture(), icon_);
    }

    public void OnTooltip()
    {
        if (shown_ is var (unit, skill))
            uTooltipPopup.OpenUI(
                uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.SkillInfo, unit, skill, false),
                false
            );
    }
}

[Template("event/kor/rateup/rateup")]
public class uEventPopup_GachaPerUp : HeroPoster
{
    /// <summary>
    /// Prepares the selection before the shop opens. The type is reset to None first; then, if
    /// EventDataValue02 names an existing treasure, its banner and key are chosen. With 0 or an
    /// unknown index the shop still opens, just without that choice.
    /// </summary>
    public override void OnGoToContents()
    {
        if (Table is not { } row) return;
        var summons = DrawingManager.instance!;
        summons.SelectDrawingType(TreasureType.None);
        if (row.EventDataValue02 > 0 && TreasureTable.table_.FindData(row.EventDataValue02) is { } summon)
        {
            summons.SetSelectTownBannerTreasureIndex(summon.Index);
            summons.SelectTreasureKey(summon.GetTreasureKey());
        }
        ContentHelper.OnGachaShop();
    }
}

[Template("event/kor/herodungeon/herodungeon")]
public class uEventPopup_HeroDungeon : HeroPoster
{
    /// <summary>
    /// The row only serves as proof that an event is shown; the way to the dungeon doesn't depend
    /// on its values.
    /// </summary>
    public override void OnGoToContents()
    {
        if (Table is not null) ContentHelper.OnHeroDungeon();
    }
}
