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

    Box ILook.Look() => EventPopup(PopupSize.Full, Title("Events.prizes"),
        Row(
            Either(out isGrand_, Column(Heading("left").Edged().Height(46), Grand()), Side("left", ListOf(out leftScroll_))),
            Side("right", ListOf(out rightScroll_))).Loose());

    /// <summary>One or two special prizes fill their side.</summary>
    private Box Grand() => Layers(Row(Several(out grand_, MostGrand)).Gap(6).Center()).Grow();

    /// <summary>Where the game is played: it is seen where a list is short.</summary>
    protected abstract string Place { get; }

    protected override string Scenery => Place;

    private static Box Side(Words title, Box list) => Column(Heading(title).Edged().Height(46), list);

    protected static IEnumerable<Prize> Goods(ShopType shop, Func<int, bool> numbers) =>
        ContentsShopTable
            .table_.Values.Where(row => row.eShopType == shop && numbers(row.ShopNum))
            .Select(static row => new Prize(row.ItemIndex, row.ItemQuantity));

    protected void Show(IEnumerable<Prize> left, IEnumerable<Prize> right)
    {
        var special = left.Distinct().ToList();
        var usual = right.Distinct().ToList();
        static void Fill(Line line, Prize prize) => line.Init(prize.Item, prize.Count, prize.Note);
        isGrand_.OnToggle(special.Count is > 0 and <= MostGrand);
        foreach (var (i, prize) in grand_.Index())
            if (prize.ShowIf(i < special.Count)) prize.Init(special[i].Item, special[i].Count, special[i].Note);
        leftScroll_.Show(special, Fill);
        rightScroll_.Show(usual, Fill);
    }

    public class GrandPrize : QelUIScenelet, ILook
    {
        [Ui] private uItemCard card_;
        [Ui] private QelText name_, note_;

        Box ILook.Look() =>
            Column(
                    Layers(Place(ShopLooks.Rays(350, 0.9f)), Row(Widget(out card_).Size(190)).Center()).Height(190),
                    Row(Row(Value(out name_).Tint(Theme.Gold).Hug()).On("glass").Pad(16, 8).Hug()).Center(),
                    Note(out note_).Center().Tint(Theme.Gold)
                )
                .Gap(14)
                .Center();

        public void Init(int item, int count, string note)
        {
            card_.ShowReward(item, 0);
            card_.ShowHeap(ItemTable.GetData(item), count);
            (name_.text, note_.text) = (EventLooks.Amount(item, count), note);
            note_.SceneObject.SetActive(note.Length > 0);
        }
    }

    public class Line : QelUIScenelet, ILook, IFillsLines
    {
        [Ui] private uItemCard itemSlot_;
        [Ui] private QelText name_, note_;
        [Ui] private SceneObject ground_;
        [Ui] private Image niche_;

        Box ILook.Look() => Plate(
                Layers(Place(ShopLooks.Rays(220, 0.4f)), Row(Widget(out itemSlot_).Size(116)).Center())
                    .On("well")
                    .As(out niche_)
                    .As(out RectMask _)
                    .Grow(),
                Label(out name_).Center().Height(42),
                Note(out note_).Center().Tint(Theme.Gold)
            )
            .Pad(6)
            .Width(160)
            .Height(196)
            .As(out ground_);

        public void Init(int item, int count, string note)
        {
            Looks.Panel(ground_, "card");
            niche_.Color = ShopLooks.ColourOf(ItemTable.GetData(item));
            itemSlot_.ShowReward(item, 0);
            itemSlot_.ShowHeap(ItemTable.GetData(item), count);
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
