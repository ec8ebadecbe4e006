/*
 * Dresses one kind of event, missions that fill a gauge towards a prize, in three ways: as a moon,
 * a lantern and a star. The shared behaviour is inherited from uEventPopup_FillGauge, and the
 * windows here supply looks, sizes and the layout of ready-made parts. In each of them Arrange
 * creates the mission list, ShowMissions fills it with lines of the window's own type, and Fill
 * draws the gauge for a share of the whole. Each nested line class in turn arranges the parts of a
 * single mission.
 */
using Host;
using Qel.Shared;
using static Kit;
using GaugeKind = Qel.Logics.Event.FillGaugeEventType;

/// <summary>The dark leaves the moon in the sky of a large scene; the missions are listed beside it.</summary>
[Template("event/kor/event_fullmoon01/event_fullmoon02"), Window(eUIType.lobby_EventPopup_FullMoon)]
public class uEventPopup_FullMoon : uEventPopup_FillGauge
{
    /// <summary>The last of the drawings "moon0", "moon1" and so on, on which nothing is dark any more.</summary>
    private const int FullMoon = 20;

    /// <summary>
    /// The tint of the shadow on the moon. Its alpha of 0.9 lets a little of the bright disc behind
    /// it shine through.
    /// </summary>
    private static readonly Color night = new(0.1f, 0.12f, 0.36f, 0.9f);

    /// <summary>
    /// Assigned in Arrange through ListOf, so Arrange has to run before ShowMissions.
    /// </summary>
    [Ui] private InfiniteScroll<MoonGoal> missionList_;

    protected override GaugeKind Dressing => GaugeKind.FullMoon;
    protected override string Crest => "dark";

    /// <summary>The scene's place, below a clear sky.</summary>
    protected override string Scenery => "meadow_roofs/sky";
    protected override bool HasSurface => false;
    protected override bool IsInSky => true;
    protected override (float X, float Y, float Size) Shape => (78, 8, 290);
    protected override (float Aside, float Size) Host => (-196, 350);
    protected override Color Light => Color.Hex("A8B8FF");

    /// <summary>
    /// The left column is fixed at 490 and the list takes what is left. In that column the scene
    /// grows above a glass strip of 164, which is clipped so that long words don't run out of it.
    /// </summary>
    protected override Box Arrange(Parts parts) => Row(
        Column(
            parts.Scene.On("nightsky").Grow(),
            Row(parts.Prize.Width(150), Column(Row(parts.Points, Space(), parts.Period), parts.About, parts.Action).Tight().Grow())
                .On("glass")
                .Pad(12, 8)
                .Clipped()
                .Height(164)).Width(490),
        ListOf(out missionList_).WithoutTray(BeyondList)).Loose();

    /// <summary>
    /// Repeated in each window because the list is typed by the window's own line class. The bonus
    /// is the same for all the lines.
    /// </summary>
    protected override void ShowMissions(List<EventInfo> missions, int bonus) =>
        missionList_.Show(missions, (line, mission) => line.Init(mission, bonus));

    protected override void Fill(Image dark, Image lit, float share)
    {
        (dark.Sprite, lit.Sprite, lit.Color) = (Theme.Icon("moonlit"), Theme.Icon($"moon{(int)(share * FullMoon)}"), night);
    }

    /// <summary>A line whose gauge has the width of its words.</summary>
    public class MoonGoal : uEventPopup_FillGaugeSlot
    {
        private const float Height = 112;

        protected override float CountRoom => 96;

        protected override string Ground(bool isDue) => isDue ? "moonbar-due" : "moonbar";

        /// <summary>
        /// Title and count share the top row, with the worth and the gauge beneath them in the same
        /// column. As that column is the one that grows, the gauge takes up the width that the
        /// icon, the rewards and the action leave.
        /// </summary>
        protected override Box Arrange(Parts parts) => Strip(
            parts.Icon,
            Column(Row(parts.Title.Sized(Letters.Body).Grow(), parts.Count.Right()).Tight(), Worth(parts), parts.Gauge)
                .Tight().Left().Grow(),
            parts.Reward.Size(84), parts.SecondReward, parts.Action).Pad(14, 8).Height(Height);
    }
}

/// <summary>A great lantern over the place where it hangs, between the missions and the prize that stands free.</summary>
[Template("event/kor/event_halloween01/event_halloween02"), Window(eUIType.lobby_EventPopup_Halloween)]
public class uEventPopup_Halloween : uEventPopup_FillGauge
{
    [Ui] private InfiniteScroll<LanternGoal> missionList_;

    protected override GaugeKind Dressing => GaugeKind.Halloween;
    protected override string Crest => "lampion";
    protected override (float X, float Y, float Size) Shape => (-44, 44, 280);
    protected override (float Aside, float Size) Host => (84, 350);
    protected override Color Light => Color.Hex("FFA650");

    /// <summary>
    /// Builds on the inherited scene instead of naming one of its own as the other two windows do,
    /// so a change of the base scenery shows here as well.
    /// </summary>
    protected override string Scenery => base.Scenery + "/clear";

    protected override Box Prize(out GaugePrize prize)
    {
        // An out argument must have exactly the declared type, so the larger prize is made in a
        // local of its own type and then handed on as GaugePrize. The name is passed along so that
        // the widget is called "prize" and not after the local.
        var box = Widget(out LargeGaugePrize free, nameof(prize));
        prize = free;
        return box;
    }

    /// <summary>A prize on its own, with much room.</summary>
    public class LargeGaugePrize : GaugePrize
    {
        protected override float Size => 184;
        protected override float PlateSize => 104;
    }

    /// <summary>
    /// The cord is placed from Shape, so it follows when the lantern is moved or resized. With the
    /// present values its height is 44 + 280 / 2 + 34 = 218, which is 34 above the upper edge of
    /// the lantern.
    /// </summary>
    protected override Box Holder => new Box("cord").On("gauge-fill").Tint(Color.Hex("C23A34"))
        .At(Alignment.MiddleCenter, Shape.X, Shape.Y + Shape.Size / 2 + 34, 8, 90);

    /// <summary>
    /// The list and the right column have fixed widths of 476 and 280, and the scene with the
    /// lantern gets the rest. The empty space at the top of the right column pushes the prize and
    /// the words down.
    /// </summary>
    protected override Box Arrange(Parts parts) => Row(
        ListOf(out missionList_).WithoutTray(BeyondList).Width(476),
        parts.Scene.Grow(),
        Column(
            Space(),
            parts.Prize.Height(232),
            Column(Row(parts.Points, Space(), parts.Period), parts.About).Tight().On("glass").Pad(12, 6),
            parts.Action).Width(280));

    protected override void ShowMissions(List<EventInfo> missions, int bonus) =>
        missionList_.Show(missions, (line, mission) => line.Init(mission, bonus));

    /// <summary>
    /// Unlike the moon, which swaps drawings in steps, this leaves the work to the inherited
    /// LightUp and names only the drawing. The star does the same.
    /// </summary>
    protected override void Fill(Image dark, Image lit, float share) => LightUp(dark, lit, "lampion", share);

    /// <summary>A low card, so that all of them are seen.</summary>
    public class LanternGoal : uEventPopup_FillGaugeSlot
    {
        protected override string Ground(bool isDue) => isDue ? "lampcard-due" : "lampcard";

        protected override float CountRoom => 64;

        /// <summary>
        /// The gauge shares its row with the count and is only 14 high, which keeps the card at 88
        /// against the 112 of a line below the moon.
        /// </summary>
        protected override Box Arrange(Parts parts) => Strip(
            parts.Reward.Size(74),
            Column(
                Row(parts.Icon.Size(24), parts.Title.Sized(Letters.Body).Grow()).Tight(),
                Worth(parts),
                Row(parts.Gauge.Height(14), parts.Count.Right()).Tight()
            ).Flush().Left().Grow(),
            parts.Action, parts.SecondReward).Pad(12, 6).Height(88);
    }
}

/// <summary>Missions as a chart of four fields, and a sky with a great star over them who makes the wishes.</summary>
[Template("event/kor/event_feiren01/event_feiren02"), Window(eUIType.lobby_EventPopup_Feiren)]
public class uEventPopup_Feiren : uEventPopup_FillGauge
{
    [Ui] private InfiniteScroll<StarGoal> missionList_;

    protected override GaugeKind Dressing => GaugeKind.Feiren;
    protected override string Scenery => "meadow_lamps/sky";
    protected override bool IsInSky => true;
    protected override string Crest => "star";
    protected override (float X, float Y, float Size) Shape => (-110, 6, 280);
    protected override (float Aside, float Size) Host => (60, 326);
    protected override Color Light => Color.Hex("C098FF");

    /// <summary>
    /// Mirrors the window of the moon: the list comes first and the scene stands to its right, with
    /// a fixed width of 570. In the strip below, the prize is on the right of the words.
    /// </summary>
    protected override Box Arrange(Parts parts) => Row(
        ListOf(out missionList_).WithoutTray(),
        Column(
            parts.Scene.On("nightsky").Grow(),
            Row(Column(Row(parts.Points, Space(), parts.Period), parts.About, parts.Action).Tight().Grow(), parts.Prize.Width(170))
                .On("glass")
                .Pad(14, 8)
                .Clipped()
                .Height(164)).Width(570)).Loose();

    protected override void ShowMissions(List<EventInfo> missions, int bonus) =>
        missionList_.Show(missions, (line, mission) => line.Init(mission, bonus));

    protected override void Fill(Image dark, Image lit, float share) => LightUp(dark, lit, "star", share);

    /// <summary>A field of the chart.</summary>
    public class StarGoal : uEventPopup_FillGaugeSlot, IFillsLines
    {
        /// <summary>
        /// The ground changes with whether the reward can be taken, so both drawings need the same
        /// form, or the card would jump when it falls due.
        /// </summary>
        protected override string Ground(bool isDue) => isDue ? "wishcard-due" : "wishcard";

        /// <summary>
        /// The size is fixed at 246 by 218, so that the cards line up as fields of a chart. The
        /// second reward has no room here, but its part stays in the tree within a hidden row
        /// instead of being left out.
        /// </summary>
        protected override Box Arrange(Parts parts) => Plate(
            Row(parts.Icon.Size(34), parts.Title.Grow()),
            Row(parts.Reward.Size(72), Worth(parts).Grow()),
            Numbered(parts),
            parts.Action,
            Row(parts.SecondReward).Hidden()).Pad(16, 10).Gap(4).Width(246).Height(218);
    }
}
