/*
 * Shows goals that are reached by summoning, in three windows for heroes, equipment and
 * accessories. SummonGoals holds what they share: it shows the presenter, puts all goals but the
 * last into a list and gives the last one a place of its own. The windows create those three
 * widgets in Arrange, between a head and a foot that they are handed, so Arrange has to come
 * before Show. The nested line classes change only the looks of a goal, and claims go through the
 * callback passed to Init.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>Goals in lines of their own form that lead to the last one, and who presents them.</summary>
public abstract class SummonGoals<THost, TLine> : uEventPopup_SealSummon
    where THost : Component, IPresenter
    where TLine : uEventPopup_SealSummon_Slot
{
    /// <summary>
    /// This and the two fields below are assigned by the Arrange of the derived window, through
    /// ListOf, Last and Widget. A new window has to create all three, since Show uses them without
    /// a check for null.
    /// </summary>
    [Ui] protected InfiniteScroll<TLine> slotList_;
    [Ui] protected uEventPopup_SealSummon_Last last_;
    [Ui] protected THost host_;

    protected override void Show(EventInfo info, List<(EventDataTable Row, int Step)> goals, Action<int> claim)
    {
        host_.Show(info);
        // The goals have to come in order, with the main one at the end. Of four goals, three go
        // into the list and the fourth to last_; a single goal leaves the list empty.
        slotList_.Show([.. goals.SkipLast(1)], (slot, goal) => slot.Init(goal.Row, goal.Step, claim));
        // The check keeps goals[^1] from being read when there are no goals, which would throw. In
        // that case last_ is hidden and the list is empty.
        if (last_.ShowIf(goals.Count > 0)) last_.Init(goals[^1].Row, goals[^1].Step, claim);
    }

    /// <summary>
    /// Gives the last goal the same width in the three windows, and fills last_ on the way.
    /// </summary>
    protected Box Last() => Widget(out last_).Width(MainPrize.PlaceWidth);
}

/// <summary>Pennants of rewards beside who calls the heroes.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_accumherosummonevent"), Window(eUIType.lobby_EventPopup_AccumHeroSummonEvent)]
public class uEventPopup_HeroSummons : SummonGoals<FestivalHost, uEventPopup_SealSummon_Slot>
{
    protected override string Crest => "book";

    protected override Box Arrange(Box head, Box foot) =>
        Row(Widget(out host_).Width(FestivalHost.Width), Column(head, Row(ListOf(out slotList_).WithoutTray(), Last()), foot));
}

/// <summary>What comes out of the smithy, on boards that hang on chains below its hearth.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_accumequipsummonevent"), Window(eUIType.lobby_EventPopup_AccumEquipSummonEvent)]
public class uEventPopup_EquipSummons : SummonGoals<FestivalHost, uEventPopup_EquipSummons.Work>
{
    protected override string Crest => "hammer";

    /// <summary>
    /// The chains and the beam stand out above the boards, so the list gets a margin of 42 + 8 = 50
    /// there and a height of 312 + 16 = 328. The empty space above it pushes the boards to the
    /// bottom, next to the last goal.
    /// </summary>
    protected override Box Arrange(Box head, Box foot) =>
        Row(Widget(out host_).Width(FestivalHost.Width),
            Column(
                head,
                Row(Column(Space(), ListOf(out slotList_).WithoutTray(Work.Rope + 8).Height(Work.Height + 16)), Last()),
                foot));

    public class Work : uEventPopup_SealSummon_Slot
    {
        /// <summary>The length of a chain, up to the bar above the boards.</summary>
        public const float Rope = 42;

        public const float Height = 312;

        /// <summary>
        /// Beam adds 12 to this width, so the beam stands out by 6 on either side of the board and
        /// meets those of the neighbours.
        /// </summary>
        private const float Width = 176, CardSize = 96;

        protected override string Ground(bool isDue) => isDue ? "signboard-due" : "signboard";

        /// <summary>
        /// The icon and the second reward aren't shown on a board but stay in the tree in a hidden
        /// row. Chains and beam are laid over the finished column, so they take no room from its
        /// contents.
        /// </summary>
        protected override Box Arrange(Parts parts) =>
            Column(
                    parts.Title.Tint(Theme.Cream).Edged().Center().Height(28),
                    Place(ShopLooks.Rays(196, 0.4f), parts.Reward.At(Alignment.MiddleCenter, 0, 0, CardSize, CardSize))
                        .Height(CardSize + 4),
                    SmallLetters(parts.About).Tint(Theme.Cream).Center().Height(42),
                    parts.Count.Sized(Letters.Large).Center(),
                    parts.Gauge.Height(16),
                    parts.Action.Height(48),
                    Row(parts.Icon, parts.SecondReward).Hidden()
                )
                .On("signboard").Pad(14, 12).Tight().Center().Width(Width).Height(Height)
                .Over(Place(Chain(Alignment.UpperLeft, 24), Chain(Alignment.UpperRight, -24), Beam()));

        /// <summary>The beam of a board, which reaches to those of its neighbours.</summary>
        private static Box Beam()
        {
            // The beam lies over the list, so it is no target for raycasts; otherwise it could
            // catch presses and drags that are meant for what is under it.
            var beam = new Box("beam").As(out Image wood);
            (wood.Color, wood.LowerColor, wood.RaycastTarget) = (Color.Hex("C98A4C"), Color.Hex("6E3E22"), false);
            return beam.At(Alignment.UpperCenter, 0, Rope, Width + 12, 16);
        }

        /// <summary>
        /// Starts 4 below the top of the beam and is 46 long, so it covers the 38 down to the board
        /// and ends 8 within it. The negative offset of the right chain moves it inwards, as the
        /// positive one does on the left.
        /// </summary>
        private static Box Chain(Alignment corner, float aside) => new Box("chain").On("chain").At(corner, aside, Rope - 4, 20, 46);
    }
}

/// <summary>Jewels in their cases, before the vault.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_accumaccessoriessummonevent"), Window(eUIType.lobby_EventPopup_AccumAccessoriesSummonEvent)]
public class uEventPopup_JewelSummons : SummonGoals<FestivalHost, uEventPopup_JewelSummons.Treasure>
{
    protected override string Crest => "ring";

    protected override Box Arrange(Box head, Box foot) =>
        Row(Widget(out host_).Width(FestivalHost.Width), Column(head, Row(ListOf(out slotList_).WithoutTray(), Last()), foot));

    public class Treasure : uEventPopup_SealSummon_Slot
    {
        /// <summary>
        /// Has to go with the ground named in Arrange: that one is there from the start, and this
        /// one follows the state of the goal.
        /// </summary>
        protected override string Ground(bool isDue) => isDue ? "jewelcase-due" : "jewelcase";

        /// <summary>
        /// The card of 104 is taller than the row it belongs to, since the case of 117 leaves at
        /// most 71 for that row after padding, title and gap. It is therefore laid over the case,
        /// while an empty box of 100 keeps its place free in the row.
        /// </summary>
        private const float CardSize = 104, CardFrom = 22;

        protected override float CountRoom => 58;

        /// <summary>What it is for stands in the lid, and the gift rises out of the case.</summary>
        protected override Box Arrange(Parts parts) => Column(
                parts.Title.Tint(Parchment.Ink).Center().Height(24),
                Row(
                    new Box("gift").Width(CardSize - 4),
                    Column(
                        Row(SmallLetters(parts.About).Tint(Theme.Cream).Grow(), parts.Count.Right()).Tight().Height(26),
                        parts.Gauge.Height(16)
                    ).Tight().Center().Grow(),
                    parts.Action.Height(48)
                ).Gap(14),
                Row(parts.Icon, parts.SecondReward).Hidden()
            )
            .On("jewelcase").Pad(24, 8).Gap(6).Width(540).Height(117)
            .Over(Place(parts.Reward.At(Alignment.MiddleLeft, CardFrom, 0, CardSize, CardSize)));
    }
}
