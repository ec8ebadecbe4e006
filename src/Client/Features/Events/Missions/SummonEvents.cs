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

/// <summary>Pennants of rewards beside who calls the heroes.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_accumherosummonevent")]
public class uEventPopup_HeroSummons : SummonGoals<FestivalHost, uEventPopup_SealSummon_Slot>
{
    protected override string Crest => "book";

    protected override Box Arrange(Box head, Box foot) =>
        Row(Widget(out host_).Width(FestivalHost.Width), Column(head, ListOf(out slotList_).InTheOpen(), foot));
}

/// <summary>What comes out of the smithy, on boards that hang below its hearth.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_accumequipsummonevent")]
public class uEventPopup_EquipSummons : SummonGoals<FestivalHost, uEventPopup_EquipSummons.Work>
{
    protected override string Crest => "hammer";

    protected override Box Arrange(Box head, Box foot) =>
        Row(Widget(out host_).Width(FestivalHost.Width),
            Column(head, Space(), ListOf(out slotList_).InTheOpen(Work.Rope + 8).Height(266), foot));

    public class Work : uEventPopup_SealSummon_Slot
    {
        /// <summary>Up to the bar above the boards.</summary>
        public const float Rope = 118;

        private static readonly Color hemp = Color.Hex("C79A62");

        protected override string Ground(bool isDue) => isDue ? "signboard-due" : "signboard";

        protected override Box Arrange(Parts parts) =>
            Column(
                    parts.Title.Tint(Theme.Gold).Center().Height(28),
                    Row(parts.Reward.Size(92)).Center(),
                    parts.About.Sized(Letters.Body).Tint(Theme.Cream).Center().Height(24),
                    Row(parts.Gauge, parts.Count).Tight(),
                    parts.Action.Height(48),
                    Row(parts.Icon, parts.SecondReward).Hidden()
                )
                .On("signboard").Pad(12, 10).Tight().Center().Width(186).Height(250)
                .Over(Place(Hanging(Alignment.UpperLeft, 26), Hanging(Alignment.UpperRight, -26), Beam()));

        /// <summary>That of a board reaches to those of its neighbours.</summary>
        private static Box Beam()
        {
            var beam = new Box("beam").As(out Image wood);
            (wood.Color, wood.LowerColor, wood.RaycastTarget) = (Color.Hex("B87A42"), Color.Hex("64381F"), false);
            return beam.At(Alignment.UpperCenter, 0, Rope, 200, 18);
        }

        private static Box Hanging(Alignment corner, float aside) =>
            new Box("rope").On("gauge-fill").Tint(hemp).At(corner, aside, Rope - 6, 7, Rope);
    }
}

/// <summary>Jewels in their cases, before the vault.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_accumaccessoriessummonevent")]
public class uEventPopup_JewelSummons : SummonGoals<FestivalHost, uEventPopup_JewelSummons.Treasure>
{
    protected override string Crest => "ring";

    protected override Box Arrange(Box head, Box foot) =>
        Row(Widget(out host_).Width(FestivalHost.Width), Column(head, ListOf(out slotList_).InTheOpen(), foot));

    public class Treasure : uEventPopup_SealSummon_Slot
    {
        protected override string Ground(bool isDue) => isDue ? "casket-due" : "casket";

        protected override Box Arrange(Parts parts) => Row(
                parts.Reward.Size(128),
                Column(
                    parts.Title.Tint(Theme.Gold),
                    parts.About.Sized(Letters.Body).Tint(Theme.Cream),
                    Row(parts.Gauge, parts.Count.Right()).Tight(),
                    parts.Action.Width(212).Height(50)
                ).Tight().Left().Grow(),
                Row(parts.Icon, parts.SecondReward).Hidden()
            )
            .On("casket").Pad(20, 14).Width(386).Height(180);
    }
}
