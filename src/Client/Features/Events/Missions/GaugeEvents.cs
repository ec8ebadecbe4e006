using Host;
using Qel.Shared;
using static Kit;
using GaugeKind = Qel.Logics.Event.FillGaugeEventType;

/// <summary>The dark leaves the moon in the sky of a large scene; the missions are listed beside it.</summary>
[Template("event/kor/event_fullmoon01/event_fullmoon02")]
public class uEventPopup_FullMoon : uEventPopup_FillGauge
{
    /// <summary>The last of the drawings "moon0", "moon1" and so on, on which nothing is dark any more.</summary>
    private const int FullMoon = 20;

    private static readonly Color night = new(0.1f, 0.12f, 0.36f, 0.9f);

    [Ui] private InfiniteScroll<MoonGoal> missionList_;
    [Ui] private UIProgressbar way_;

    protected override GaugeKind Dressing => GaugeKind.FullMoon;
    protected override string Crest => "dark";

    /// <summary>Below the clear sky of the scene.</summary>
    protected override string Scenery => "meadow_roofs/sky";
    protected override bool HasSurface => false;
    protected override (float X, float Y, float Size) Shape => (78, 8, 290);
    protected override (float Aside, float Size) Host => (-196, 350);
    protected override Color Light => Color.Hex("A8B8FF");

    protected override Box Arrange(Parts parts) => Row(
        Column(
            parts.Scene.On("nightsky").Grow(),
            Row(Column(Row(parts.Points, Space(), parts.Period), Gauge(out way_).Height(36)).Tight().Grow(), parts.Prize.Size(84))
                .On("glass")
                .Pad(14, 6),
            Row(parts.About.On("glass").Pad(14, 0).Grow(), parts.Action.Width(210))).Width(490),
        Column(Space(), ListOf(out missionList_).InTheOpen().Height(4 * MoonGoal.Height + 40), Space())).Loose();

    protected override void SetMoonInfo(float share) => way_.Value = share;

    protected override void ShowMissions(List<EventInfo> missions, int bonus) =>
        missionList_.Show(missions, (line, mission) => line.Init(mission, bonus));

    protected override void Fill(Image dark, Image lit, float share)
    {
        (dark.Sprite, lit.Sprite, lit.Color) = (Theme.Icon("moonlit"), Theme.Icon($"moon{(int)(share * FullMoon)}"), night);
    }

    /// <summary>A line whose gauge has the width of its words.</summary>
    public class MoonGoal : uEventPopup_FillGaugeSlot
    {
        public const float Height = 104;

        protected override string Ground(bool isDue) => isDue ? "moonbar-due" : "moonbar";

        protected override Box Arrange(Parts parts) => Strip(
            parts.Icon,
            Column(Row(parts.Title.Sized(Letters.Body).Grow(), parts.Count.Right()), Worth(parts), parts.Gauge).Tight().Left().Grow(),
            parts.Reward.Size(78), parts.SecondReward, parts.Action).Pad(16, 8).Height(Height);
    }
}

/// <summary>A great lantern between two rows of missions, below a string of small ones that are lit one by one.</summary>
[Template("event/kor/event_halloween01/event_halloween02")]
public class uEventPopup_Halloween : uEventPopup_FillGauge
{
    [Ui] private InfiniteScroll<LanternGoal> left_, right_;
    [Ui] private Lanterns lanterns_;

    protected override GaugeKind Dressing => GaugeKind.Halloween;
    protected override string Crest => "lampion";
    protected override (float X, float Y, float Size) Shape => (-78, 22, 330);
    protected override (float Aside, float Size) Host => (76, 370);
    protected override Color Light => Color.Hex("FFA650");

    /// <summary>From the string of small ones.</summary>
    protected override Box Holder => new Box("cord").On("gauge-fill").Tint(Color.Hex("C23A34"))
        .At(Alignment.MiddleCenter, Shape.X, Shape.Y + Shape.Size / 2 + 10, 8, 64);

    protected override Box Arrange(Parts parts) => Row(
        ListOf(out left_).InTheOpen().Width(330),
        parts.Scene.Over(Widget(out lanterns_), Alignment.UpperCenter, inset: 6).Grow(),
        Column(
            ListOf(out right_).InTheOpen(),
            Row(parts.Prize.Size(84), Column(Row(parts.Points, Space(), parts.Period), parts.About).Tight().Grow()).On("glass").Pad(12, 6),
            parts.Action).Width(330));

    protected override void SetMoonInfo(float share) => lanterns_.Show(share);

    protected override void ShowMissions(List<EventInfo> missions, int bonus)
    {
        int half = (missions.Count + 1) / 2;
        left_.Show(missions[..half], (line, mission) => line.Init(mission, bonus));
        right_.Show(missions[half..], (line, mission) => line.Init(mission, bonus));
    }

    protected override void Fill(Image dark, Image lit, float share) => LightUp(dark, lit, "lampion", share);

    public class Lanterns : Lights
    {
        protected override (string Drawing, int Count, float Size) Kind => ("lampion", 10, 40);
    }

    /// <summary>A small card.</summary>
    public class LanternGoal : uEventPopup_FillGaugeSlot
    {
        protected override string Ground(bool isDue) => isDue ? "lampcard-due" : "lampcard";

        protected override Box Arrange(Parts parts) => Plate(
            Row(
                parts.Reward.Size(72),
                Column(Row(parts.Icon.Size(26), parts.Title.Sized(Letters.Body).Grow()).Tight(), Worth(parts)).Flush().Left().Grow()
            ),
            Row(Numbered(parts).Grow(), parts.Action.Width(130)),
            Row(parts.SecondReward).Hidden()).Pad(12, 8).Height(148);
    }
}

/// <summary>Missions as a chart of four fields, and a sky with a great star over them who makes the wishes.</summary>
[Template("event/kor/event_feiren01/event_feiren02")]
public class uEventPopup_Feiren : uEventPopup_FillGauge
{
    [Ui] private InfiniteScroll<StarGoal> missionList_;
    [Ui] private Stars stars_;
    [Ui] private UIProgressbar way_;

    protected override GaugeKind Dressing => GaugeKind.Feiren;
    protected override string Scenery => "meadow_lamps/sky";
    protected override string Crest => "star";
    protected override (float X, float Y, float Size) Shape => (-110, 6, 280);
    protected override (float Aside, float Size) Host => (60, 326);
    protected override Color Light => Color.Hex("C098FF");

    protected override Box Arrange(Parts parts) => Row(
        ListOf(out missionList_).InTheOpen(),
        Column(
            parts.Scene.On("nightsky").Grow(),
            Row(
                    Column(Row(parts.Points, Widget(out stars_), Space(), parts.Period), Gauge(out way_).Height(24)).Tight().Grow(),
                    parts.Prize.Size(84)
                )
                .On("glass")
                .Pad(14, 6),
            Row(parts.About.On("glass").Pad(14, 0).Grow(), parts.Action.Width(230))).Width(570)).Loose();

    protected override void SetMoonInfo(float share)
    {
        stars_.Show(share);
        way_.Value = share;
    }

    protected override void ShowMissions(List<EventInfo> missions, int bonus) =>
        missionList_.Show(missions, (line, mission) => line.Init(mission, bonus));

    protected override void Fill(Image dark, Image lit, float share) => LightUp(dark, lit, "star", share);

    public class Stars : Lights
    {
        protected override (string Drawing, int Count, float Size) Kind => ("star", 5, 34);
    }

    /// <summary>A field of the chart.</summary>
    public class StarGoal : uEventPopup_FillGaugeSlot, IFillsLines
    {
        protected override string Ground(bool isDue) => isDue ? "wishcard-due" : "wishcard";

        protected override Box Arrange(Parts parts) => Plate(
            Row(parts.Icon.Size(34), parts.Title.Grow()),
            Row(parts.Reward.Size(72), Worth(parts).Grow()),
            Numbered(parts),
            parts.Action,
            Row(parts.SecondReward).Hidden()).Pad(16, 10).Gap(4).Width(246).Height(218);
    }
}

/// <summary>A gauge of several lights, each of which stands for the same share.</summary>
public abstract class Lights : Component, ILook
{
    [Ui] private Image[] dark_, lit_;

    protected abstract (string Drawing, int Count, float Size) Kind { get; }

    Box ILook.Look()
    {
        var (drawing, count, size) = Kind;
        var dark = Several(out dark_, count, (out light, _) => Picture(out light, drawing, size));
        var lit = Several(out lit_, count, (out light, _) => Picture(out light, drawing, size));
        return Row([.. dark.Zip(lit, (below, above) => Layers(below, above).Size(size))]).Gap(2).Center().On("glass").Pad(10, 4).Hug();
    }

    public void Show(float share)
    {
        foreach (var (i, light) in lit_.Index()) uEventPopup_FillGauge.LightUp(dark_[i], light, Kind.Drawing, share * lit_.Length - i);
    }
}
