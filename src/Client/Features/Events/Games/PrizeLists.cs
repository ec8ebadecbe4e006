using Host;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>What a game can give, in two lists side by side.</summary>
public abstract class PrizeLists : EventWindow, ILook
{
    [Ui] private InfiniteScroll<Line> leftScroll_, rightScroll_;
    private const int MostGrand = 2;

    [Ui] private ToggleBG isGrand_;
    [Ui] private List<GrandPrize> grand_;

    protected readonly record struct Prize(int Item, int Count, string Note = "");

    Box ILook.Look() => EventPopup(PopupSize.Wide, Title("Events.prizes"),
        Row(
            Either(out isGrand_, Column(Heading("left").Center(), Grand()), Side("left", ListOf(out leftScroll_))),
            Side("right", ListOf(out rightScroll_))).Loose());

    /// <summary>One or two special prizes fill their side.</summary>
    private Box Grand()
    {
        const float Light = 620;
        return Layers(Place(ShopLooks.Rays(Light, 0.5f)), Row(Several(out grand_, MostGrand)).Gap(6).Center())
            .Clipped()
            .On("well")
            .Before(Place, 1, Looks.BlurredView)
            .Grow();
    }

    /// <summary>Where the game is played: it is seen where a list is short.</summary>
    protected abstract string Place { get; }

    private Box Side(Words title, Box list)
    {
        const float SceneHeight = 276, Frame = 4, Dusk = 110;
        var framed = Column(list).Before(out var scene);
        framed.As(out RectMask _);
        Looks.ShowPlace(scene, Place, Looks.Undimmed);
        // Below the first lines, so that they don't behead what the place is known by.
        var room = scene.SceneObject.Rect;
        (room.AnchorMax, room.OffsetMin, room.OffsetMax) = (new(1, 0), new(Frame, Frame), new(-Frame, Frame + SceneHeight));
        // It comes out of the dark above it.
        new Box("dusk").As(out Image dusk).Across(0, Dusk).Element.Transform.SetParent(room, keepWorldPlace: false);
        (dusk.Color, dusk.LowerColor, dusk.RaycastTarget) = (Theme.Ink, Theme.Ink with { A = 0 }, false);
        new Box("night").As(out Image night).Across(-SceneHeight, SceneHeight + 1).Element.Transform.SetParent(room, keepWorldPlace: false);
        (night.Color, night.RaycastTarget) = (Theme.Ink, false);
        return Column(Heading(title).Center(), framed);
    }

    protected static IEnumerable<Prize> Goods(ShopType shop, Func<int, bool> numbers) =>
        ContentsShopTable
            .table_.Values.Where(row => row.eShopType == shop && numbers(row.ShopNum))
            .Select(static row => new Prize(row.ItemIndex, row.ItemQuantity));

    protected void Show(IEnumerable<Prize> left, IEnumerable<Prize> right)
    {
        var special = left.Distinct().ToList();
        var usual = right.Distinct().ToList();
        // Of the same thing more is a larger heap.
        var most = special
            .Concat(usual)
            .GroupBy(static prize => prize.Item)
            .ToDictionary(static same => same.Key, static same => same.Max(static prize => prize.Count));
        void Fill(Line line, Prize prize) => line.Init(prize.Item, prize.Count, prize.Note, most[prize.Item]);
        isGrand_.OnToggle(special.Count is > 0 and <= MostGrand);
        foreach (var (i, prize) in grand_.Index())
            if (prize.ShowIf(i < special.Count)) prize.Init(special[i].Item, special[i].Count, special[i].Note, most[special[i].Item]);
        leftScroll_.Show(special, Fill);
        rightScroll_.Show(usual, Fill);
    }

    public class GrandPrize : QelUIScenelet, ILook
    {
        [Ui] private uItemCard card_;
        [Ui] private QelText name_, note_;

        Box ILook.Look() =>
            Column(
                    Row(Widget(out card_).Size(164)).Center(),
                    Row(Row(Value(out name_).Tint(Theme.Gold).Hug()).On("glass").Pad(16, 8).Hug()).Center(),
                    Note(out note_).Center().Tint(Theme.Gold)
                )
                .Gap(14)
                .Center();

        public void Init(int item, int count, string note, int most)
        {
            card_.ShowReward(item, 0);
            this.ShowShare(card_, item, count, most);
            (name_.text, note_.text) = (EventLooks.Amount(item, count), note);
            note_.SceneObject.SetActive(note.Length > 0);
        }
    }

    public class Line : QelUIScenelet, ILook, IFillsLines
    {
        [Ui] private uItemCard itemSlot_;
        [Ui] private QelText name_, note_;
        [Ui] private SceneObject ground_;

        Box ILook.Look() => Plate(
                Layers(Place(ShopLooks.Rays(170, 0.35f)), Row(Widget(out itemSlot_).Size(98)).Center())
                    .On("well")
                    .As(out RectMask _)
                    .Grow(),
                Label(out name_).Center().Height(42),
                Note(out note_).Center().Tint(Theme.Gold)
            )
            .Pad(6)
            .Width(132)
            .Height(168)
            .As(out ground_);

        public void Init(int item, int count, string note, int most)
        {
            Looks.Panel(ground_, "card");
            itemSlot_.ShowReward(item, 0);
            this.ShowShare(itemSlot_, item, count, most);
            (name_.text, note_.text) = (EventLooks.Amount(item, count), note);
            note_.SceneObject.SetActive(note.Length > 0);
        }
    }
}

[Template("event/kor/event_silraroulette01/silraroulette_info_popup")]
public class uEventPopup_Roulette_Infos : PrizeLists
{
    protected override string Place => "meadow_stage";
    protected override string Colour => EventScenes.ColourOf(EventData.RouletteEvent);

    protected override void Init() => Show(GroupOf(EventRouletteEvent.SpecialGroup), GroupOf(EventRouletteEvent.NormalGroup));

    private static IEnumerable<Prize> GroupOf(int key) =>
        (Event.instance.RouletteEventShopTables.GetValueOrDefault(key) ?? []).Select(static row => new Prize(
            row.ItemIndex,
            row.ItemQuantity
        ));
}

[Template("event/kor/event_drawingboard_01/drawingboard_01_info_popup")]
public class uEventPopup_DrawingBoardReward : PrizeLists
{
    protected override string Place => "hall_ballroom";
    protected override string Colour => EventScenes.ColourOf(EventData.DrawingBoardEvent);

    protected override void Init() => Show(
        Goods(ShopType.DrawingBoardEvent, static number => number == EventDrawingBoard.COMPLETE_REWARD_SHOPNUM),
        Goods(ShopType.DrawingBoardEvent, static number => number != EventDrawingBoard.COMPLETE_REWARD_SHOPNUM));
}

[Template("event/kor/event_dice01/dice01_info_popup")]
public class uBlueMarbleRewardContents : PrizeLists
{
    protected override string Place => "meadow_green";
    protected override string Colour => EventScenes.ColourOf(EventData.BlueMarbleEvent);

    protected override void Init() => Show(
        EventDataTable
            .table_.Values.Where(static row => row.eEventContents == EventContents.E_BlueMarble_Clear)
            .Select(static row => new Prize(
                row.RewardItem01,
                row.RewardItemNum01,
                EventLooks.Say(uEventPopup_BlueMarble.LapText, row.CountTimes)
            )),
        Goods(ShopType.BlueMarbleEvent, static _ => true));
}
