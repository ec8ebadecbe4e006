using Host;
using Qel.Shared;
using static Kit;

/// <summary>Goals in lines of their own form, and who presents them.</summary>
public abstract class SummonGoals<THost, TLine> : uEventPopup_SealSummon
    where THost : Component, IPresenter
    where TLine : uEventPopup_SealSummon_Slot
{
    [Ui] protected InfiniteScroll<TLine> slotList_;
    [Ui] protected THost host_;

    protected override void Show(EventInfo info, List<(EventDataTable Row, int Step)> goals, Action<int> claim)
    {
        host_.Show(info);
        slotList_.Show(goals, (slot, goal) => slot.Init(goal.Row, goal.Step, claim));
    }
}

/// <summary>Pillars of rewards beside who calls the heroes.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_accumherosummonevent")]
public class uEventPopup_HeroSummons : SummonGoals<EventHost, uEventPopup_SealSummon_Slot>
{
    protected override string Crest => "book";

    protected override Box Arrange(Box head, Box foot) =>
        Column(head, Row(Widget(out host_).Width(EventHost.Width), ListOf(out slotList_)).Grow(), foot);
}

/// <summary>The smithy over the whole width, and what comes out of it in a line below.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_accumequipsummonevent")]
public class uEventPopup_EquipSummons : SummonGoals<uEventPopup_EquipSummons.Smithy, uEventPopup_EquipSummons.Work>
{
    protected override string Crest => "hammer";

    protected override Box Arrange(Box head, Box foot) =>
        Column(Widget(out host_).Height(168), head, ListOf(out slotList_), foot);

    public class Smithy : Component, IPresenter, ILook
    {
        private const float Size = 236, Wide = 704f / 512, Aside = -270;

        [Ui] private Image smith_;

        Box ILook.Look() => ForgeScene.Behind(
            Layers(Place(Picture(out smith_, "none", Size).At(Alignment.LowerCenter, Aside, 0, Size * Wide, Size)).Clipped()));

        public void Show(EventInfo info) => smith_.ShowPresenter(EventScenes.Of(EventAdminTable.GetData(info.EventIndex)));
    }

    public class Work : uEventPopup_SealSummon_Slot
    {
        /// <summary>Its sparks would be cut off at the edge of the list.</summary>
        protected override bool GlowsWhenDue => false;

        protected override Box Arrange(Parts parts) =>
            Column(
                    Row(parts.Reward.Size(72), Column(parts.Title.Sized(Letters.Body).Tint(Theme.Gold), parts.About).Flush().Left().Grow()),
                    Row(parts.Gauge, parts.Count),
                    parts.Action.Height(48),
                    Row(parts.Icon, parts.SecondReward).Hidden()
                )
                .On("card").Pad(10, 8).Tight().Width(219).Height(172);
    }
}

/// <summary>Treasures on shelves, before the vault at the right.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_accumaccessoriessummonevent")]
public class uEventPopup_JewelSummons : SummonGoals<EventHost, uEventPopup_JewelSummons.Treasure>
{
    protected override string Crest => "ring";

    protected override Box Arrange(Box head, Box foot) =>
        Row(Column(head, ListOf(out slotList_), foot), Widget(out host_).Width(EventHost.Width)).Loose();

    public class Treasure : uEventPopup_SealSummon_Slot
    {
        /// <summary>Its sparks would be cut off at the edge of the list.</summary>
        protected override bool GlowsWhenDue => false;

        protected override Box Arrange(Parts parts) => Strip(
            parts.Reward.Size(72),
            Column(Row(parts.Title.Tint(Theme.Gold).Grow(), parts.Count.Right()), parts.About, parts.Gauge).Flush().Left().Grow(),
            parts.Action,
            Row(parts.Icon, parts.SecondReward).Hidden()).Pad(12, 5).Height(84);
    }
}
