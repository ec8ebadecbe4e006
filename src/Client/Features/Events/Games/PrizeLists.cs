/*
 * Shows what an event's game can give, as one abstract window and three windows that only choose
 * its prizes. Each of those names its Topic and hands two sequences to Show from Init: the special
 * prizes, greatest last, and the rest. Show spreads them over podiums, steps and a scrolling list,
 * and passes each prize to a small widget that draws it. Look builds the widgets and fills the
 * [Ui] fields through its out parameters, so it has to run before Show.
 */
using Host;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>What a game can give: the main prize on a podium beside the host, and the others in a list.</summary>
public abstract class PrizeLists : EventWindow, ILook
{
    private const float StageWidth = 566, TitleWidth = 260, StepHeight = 112;

    /// <summary>How many great prizes stand on podiums; if there are more, they are steps up to the last one.</summary>
    private const int MostOnPodiums = 2, MostSteps = 5;

    /// <summary>Where the main prize stands alone, and where two do.</summary>
    private static readonly Podium[] alone = [new(402, 144, 220, 82, 172, 56)],
        together = [new(342, 124, 200, 77, 142, 36), new(504, 96, 140, 64, 108, 32)];

    /// <param name="X">Of its middle, from the stage's left edge.</param>
    /// <param name="Top">Where the prize stands, from the stage's foot.</param>
    /// <param name="Size">Of the prize.</param>
    /// <param name="Front">The middle of the podium's front, on which there is a plate of that size.</param>
    public readonly record struct Podium(float X, float Top, float Size, float Front, float PlateWidth, float PlateHeight);

    [Ui] private InfiniteScroll<Line> rightScroll_;
    [Ui] private PodiumPrize[] grand_;
    [Ui] private StepPrize[] steps_;
    /// <summary>
    /// Both carry the "left" headline: way_ above the steps, left_ alone above the podiums. Show
    /// turns on exactly one of them.
    /// </summary>
    [Ui] private SceneObject way_, left_;
    [Ui] private Transform stage_;
    [Ui] private FestivalHost host_;

    /// <summary>
    /// As a record struct it is compared by value, Note included. Distinct in Show therefore joins
    /// two prizes only if item, count and note all agree.
    /// </summary>
    public readonly record struct Prize(int Item, int Count, string Note = "");

    /// <summary>
    /// Podium prizes are laid out here with no size, because only Put knows which podium each one
    /// gets. The headline comes after them in the same place, so that it is drawn above them.
    /// </summary>
    Box ILook.Look() => EventPopup(PopupSize.Full, Title("Events.prizes"), Row(
        Place([
            Widget(out host_).At(Alignment.LowerLeft, 0, 0, FestivalHost.Width, HeadHeight),
            .. Several(out grand_, MostOnPodiums, static (out prize, _) => Widget(out prize).At(Alignment.LowerLeft, 0, 0, 0, 0)),
            Row(Headline("left")).Center().As(out left_).At(Alignment.LowerLeft, 0, 0, TitleWidth, HeadHeight)])
            .As(out stage_).Width(StageWidth),
        Column(
            Column(Row(Headline("left"), Space()), Row(Several(out steps_, MostSteps)).Gap(6).Height(StepHeight)).As(out way_),
            Row(Headline("right"), Space()),
            ListOf(out rightScroll_).WithoutTray(0))));

    private const float HeadHeight = 44, AbovePrizes = 10;

    private static Box Headline(Words title) =>
        Row(Heading(title).Tint(Theme.Cream).Edged().Hug()).On("ribbon").Pad(44, 2).Hug().Height(HeadHeight);

    /// <summary>
    /// Reads the shop's rows in the order of the table and keeps those whose ShopNum passes the
    /// test. The query is lazy and runs when Show makes its lists. Notes stay empty.
    /// </summary>
    protected static IEnumerable<Prize> Goods(ShopType shop, Func<int, bool> numbers) =>
        ContentsShopTable
            .table_.Values.Where(row => row.eShopType == shop && numbers(row.ShopNum))
            .Select(static row => new Prize(row.ItemIndex, row.ItemQuantity));

    /// <param name="left">The special ones, the greatest last.</param>
    protected void Show(IEnumerable<Prize> left, IEnumerable<Prize> right)
    {
        var special = left.Distinct().ToList();
        // Two special prizes share the stage; with any other number only the last one stands
        // there, alone. With none, the single place stays empty, since the loop below shows no
        // more prizes than there are.
        var places = special.Count == MostOnPodiums ? together : alone;
        host_.Show(EventKind.Of(Topic).Scene! with { Beside = special.Count == MostOnPodiums ? "podium_2" : "podium" });
        foreach (var (i, prize) in grand_.Index())
        {
            // A podium prize without a place is hidden and left unfilled; going on would read past
            // the end of places or special.
            if (!prize.ShowIf(i < Math.Min(places.Length, special.Count))) continue;
            // Put has to come before Init, which takes the picture's height and size from the
            // podium that Put stores.
            prize.Put(stage_.SceneObject, places[i]);
            // Counts from the end, as the greatest is last: podium 0 gets the last prize and
            // podium 1 the one before it.
            prize.Init(special[^(i + 1)], isMain: i == 0);
        }
        // Steps appear from three special prizes on. Of seven, the last five (indexes 2 to 6) get
        // steps, so the main prize is on the podium and also on the final step; indexes 0 and 1 go
        // to the list.
        int steps = special.Count > MostOnPodiums ? Math.Min(special.Count, MostSteps) : 0;
        way_.SetActive(steps > 0);
        left_.SetActive(steps == 0);
        // The headline's foot clears the tallest prize by AbovePrizes: 144 + 220 + 10 = 374 for
        // one podium, and 124 + 200 + 10 = 334 for two, where the second reaches only 236.
        var (main, above) = (places[0], places.Max(static place => place.Top + place.Size) + AbovePrizes);
        // The left edge that centres the title between the first and the last podium: (342 + 504 -
        // 260) / 2 = 293 for two. For one, both ends are the same podium, which gives (402 + 402 -
        // 260) / 2 = 272.
        left_.Rect.Hold(Alignment.LowerLeft, (main.X + places[^1].X - TitleWidth) / 2, above, TitleWidth, HeadHeight);
        left_.Transform.SetAsLastSibling();
        foreach (var (i, step) in steps_.Index())
            if (step.ShowIf(i < steps)) step.Init(special[special.Count - steps + i]);
        // Special ones that have no step come first in the list.
        var others = special.SkipLast(Math.Max(steps, MostOnPodiums)).Concat(right.Distinct()).ToList();
        // The highest tier within the list alone, without the prizes on podiums and steps. Max
        // throws on an empty sequence, hence the 0.
        int rarest = others.Count == 0 ? 0 : others.Max(static prize => ItemTable.GetData(prize.Item).ItemTier);
        rightScroll_.Show(others, (line, prize) => line.Init(prize.Item, prize.Count, prize.Note, rarest));
    }

    /// <summary>Stands on the podium, with its name on the podium's front.</summary>
    public class PodiumPrize : QelUIScenelet, ILook
    {
        private const float AboveVelvet = 26;

        /// <summary>Shares of the prize's size. The light ends above the podium, which would look transparent in it.</summary>
        private const float Light = 1.5f, LightRise = 0.64f;

        [Ui] private Image picture_, rays_;
        [Ui] private SceneObject plate_;
        [Ui] private QelText name_, note_;

        /// <summary>
        /// Kept from Init for the tooltip, which opens on a later click.
        /// </summary>
        private int item_;
        private Podium podium_;

        Box ILook.Look() => Place(
            ShopLooks.Rays(0, 0.9f).As(out rays_),
            Picture(out picture_),
            Column(Label(out name_).Tint(Parchment.Ink).Center(), Label(out note_).Tint(Parchment.Ink).Center())
                .On("ready").Pad(8, 3).Flush().Aligned(Alignment.MiddleCenter).As(out plate_)).OnClick(OnTip);

        /// <summary>
        /// Sizes the whole widget to its podium, from the stage's foot to the prize's top, and
        /// keeps the podium for Init. Alone, it is 172 wide and 144 + 220 = 364 high, with its left
        /// edge at 402 - 86 = 316.
        /// </summary>
        public void Put(SceneObject stage, Podium podium)
        {
            podium_ = podium;
            float wide = podium.PlateWidth;
            SceneObject.Put(stage, Alignment.LowerLeft, podium.X - wide / 2, 0, wide, podium.Top + podium.Size);
            float light = podium.Size * Light;
            // Centres the square light at 0.64 of the prize's height. For a prize of 220 that
            // stands at 144, the light is 330 wide and its foot is at 144 + 140.8 - 165 = 119.8.
            rays_.Rect.Hold(Alignment.LowerCenter, 0, podium.Top + podium.Size * LightRise - light / 2, light, light);
            plate_.Rect.Hold(Alignment.LowerCenter, 0, podium.Front - podium.PlateHeight / 2, wide, podium.PlateHeight);
        }

        public void Init(Prize prize, bool isMain)
        {
            var row = ItemTable.GetData(item_ = prize.Item);
            if (isMain) MainPrize.ShowThing(this, prize.Item, prize.Count, picture_);
            else this.ShowLarge(prize.Item, prize.Count, picture_);
            // What has no model hovers.
            float foot = row.eItemType == ItemType.Wealth ? podium_.Top : podium_.Top + AboveVelvet;
            // Wealth rests at the podium's Top and other items AboveVelvet higher, so at 144 or
            // 170 on the single podium.
            picture_.Rect.Hold(Alignment.LowerCenter, 0, foot, podium_.Size, podium_.Size);
            (name_.text, note_.text) = (EventLooks.Amount(prize.Item, prize.Count), prize.Note);
            // Without a note its label is switched off, so that the name has the plate to itself.
            note_.SceneObject.SetActive(prize.Note.Length > 0);
        }

        public void OnTip() => Qel.Helpers.ItemHelper.OnItemTooltip(item_, false);
    }

    /// <summary>One of those that lead up to the main prize.</summary>
    public class StepPrize : QelUIScenelet, ILook
    {
        [Ui] private uItemCard card_;
        [Ui] private QelText note_;

        Box ILook.Look() => Column(Label(out note_).Tint(Theme.Gold).Center(), Row(Widget(out card_).Size(78)).Center().Grow())
            .On("card").Pad(4, 4).Tight().Grow();

        public void Init(Prize prize)
        {
            card_.ShowReward(prize.Item, prize.Count);
            note_.text = prize.Note;
        }
    }

    /// <summary>
    /// A cell of the list. Init sets the frame, the note and the colours anew for each prize, so
    /// nothing of an earlier prize stays if the line is filled again.
    /// </summary>
    public class Line : QelUIScenelet, ILook, IFillsLines
    {
        [Ui] private uItemCard itemSlot_;
        [Ui] private QelText name_, note_;
        [Ui] private SceneObject ground_, golden_;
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
            .As(out ground_)
            .Over(new Box("golden") { FillsWidth = true, FillsHeight = true }.On("selected").As(out golden_).Hidden());

        /// <param name="rarest">The tier whose prizes have a golden frame.</param>
        public void Init(int item, int count, string note, int rarest)
        {
            // If the best tier in the list is 1 or lower, no line gets the frame. With tiers 1, 3
            // and 3, both lines of tier 3 get it.
            golden_.SetActive(rarest > 1 && ItemTable.GetData(item).ItemTier == rarest);
            Looks.Panel(ground_, "card");
            niche_.Color = ShopLooks.ColourOf(ItemTable.GetData(item));
            itemSlot_.ShowReward(item, 0);
            itemSlot_.ShowHeap(ItemTable.GetData(item), count);
            (name_.text, note_.text) = (EventLooks.Amount(item, count), note);
            note_.SceneObject.SetActive(note.Length > 0);
        }
    }
}

[Template("event/kor/event_silraroulette01/silraroulette_info_popup"), Window(eUIType.lobby_EventPopup_RouletteInfos)]
public class uEventPopup_Roulette_Infos : PrizeLists
{
    protected override EventData Topic => EventData.RouletteEvent;

    /// <summary>
    /// The order within the special group matters: Show takes its last distinct row as the main
    /// prize.
    /// </summary>
    protected override void Init() => Show(GroupOf(EventRouletteEvent.SpecialGroup), GroupOf(EventRouletteEvent.NormalGroup));

    /// <summary>
    /// A group that the event does not have counts as empty, so the window still opens, with that
    /// side bare.
    /// </summary>
    private static IEnumerable<Prize> GroupOf(int key) =>
        (Event.instance.RouletteEventShopTables.GetValueOrDefault(key) ?? []).Select(static row => new Prize(
            row.ItemIndex,
            row.ItemQuantity
        ));
}

[Template("event/kor/event_drawingboard_01/drawingboard_01_info_popup"), Window(eUIType.lobby_EventPopup_DrawingRewardInfo)]
public class uEventPopup_DrawingBoardReward : PrizeLists
{
    protected override EventData Topic => EventData.DrawingBoardEvent;

    /// <summary>
    /// The two tests are opposites, so each row of this shop lands on exactly one side.
    /// </summary>
    protected override void Init() => Show(
        Goods(ShopType.DrawingBoardEvent, static number => number == EventDrawingBoard.COMPLETE_REWARD_SHOPNUM),
        Goods(ShopType.DrawingBoardEvent, static number => number != EventDrawingBoard.COMPLETE_REWARD_SHOPNUM));
}

[Template("event/kor/event_dice01/dice01_info_popup"), Window(eUIType.lobby_EventPopup_BlueMarbleRewardInfo)]
public class uBlueMarbleRewardContents : PrizeLists
{
    protected override EventData Topic => EventData.BlueMarbleEvent;

    /// <summary>
    /// The lap goes into the note, so the same gift for two different laps stays two prizes in
    /// Show. The last matching row of the table becomes the main prize.
    /// </summary>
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
