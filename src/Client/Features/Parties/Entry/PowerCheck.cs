using Host;
using Qel.Shared;
using static Kit;

/// <summary>The power of the chosen party beside what the battle asks for, and whether that is enough.</summary>
public class PowerCheck : PartyWidget, ILook
{
    /// <summary>The share of the power asked for from which on a battle may still go well.</summary>
    private const float NearlyEnough = 0.8f;

    private const float LeastSeen = 0.05f;

    [Ui] private QelText own_, asked_, against_, verdict_, also_, alsoAsked_;
    [Ui] private SceneObject more_;
    [Ui] private UIProgressbar share_;

    private float power;
    private bool isLimit;
    private string? obstacle;

    Box ILook.Look() => Column(
        Row(
            Column(Note("PowerCheck.own"), Row(Picture("sword", 28), Title(out own_).Left()).Tight()).Flush().Grow(),
            Column(Note(out against_).Right(), Heading(out asked_).Tint(Theme.Cream).Right()).Flush().Grow()),
        Gauge(out share_).Height(18),
        Row(
            Label(out verdict_).Center().Grow(),
            Row(Note(out also_), Label(out alsoAsked_)).Gap(6).Hug().As(out more_).Hidden())).Tight().On("inset").Pad(14, 8);

    /// <param name="against">Whose power that is; the advised one if nothing is said.</param>
    /// <param name="isLimit">The party must stay below it.</param>
    public void Show(DungeonType content, float power, string against = "advised", bool isLimit = false)
    {
        (dungeonType_, presetIndex_, this.power, this.isLimit) = (content, FirstPreset(content), power, isLimit);
        (against_.Caption, asked_.text) = ($"{nameof(PowerCheck)}.{against}", Utill.GetNumericString((int)power));
        Redraw();
    }

    /// <summary>A second power that somebody may need, beside the verdict, unless it is the first again.</summary>
    /// <param name="words">What it is for; none without such a power.</param>
    public void ShowSecondPower(string? words, string power)
    {
        bool isShown = words is not null && power != asked_.text;
        more_.SetActive(isShown);
        (also_.Caption, alsoAsked_.text) = (words, power);
        verdict_.Alignment = isShown ? Alignment.MiddleLeft : Alignment.MiddleCenter;
    }

    /// <summary>What else keeps the party out, which the verdict then names.</summary>
    public void SetObstacle(string? name)
    {
        obstacle = name;
        Redraw();
    }

    /// <summary>The colour of a power that the player's party has to match.</summary>
    public static Color ColorOf(DungeonType content, float power) => Judge(ShareOf(content, power)).Color;

    /// <summary>Whether the player's party has a chance against that power.</summary>
    public static bool IsReachable(DungeonType content, float power) => ShareOf(content, power) >= NearlyEnough;

    private static float ShareOf(DungeonType content, float power) =>
        (Qel.Logics.Party.instance.GetParty(content)?.BattlePoint ?? 0) / MathF.Max(power, 1);

    private static (Color Color, string Word) Judge(float share) => share switch
    {
        >= 1 => (QelColor.UpDeltaColor, "enough"),
        >= NearlyEnough => (Theme.Gold, "close"),
        _ => (QelColor.notEnoughTextColor, "weak"),
    };

    protected override void Redraw()
    {
        float own = Party?.BattlePoint ?? 0, share = power > 0 ? own / power : 1;
        var (color, word) = (isLimit, share) switch
        {
            (true, < 1) => (QelColor.UpDeltaColor, "allowed"),
            (true, _) => (QelColor.notEnoughTextColor, "allowed"),
            _ => Judge(share),
        };
        own_.text = Utill.GetNumericString((int)own);
        own_.Color = color;
        verdict_.Color = color;
        share_.foreGround_!.Color = color;
        share_.Value = share;
        // Far below a limit there is no length to see.
        share_.SceneObject.SetActive(!isLimit || share > LeastSeen);
        verdict_.Caption = $"{nameof(PowerCheck)}.{word}";
        if (obstacle is null) return;
        verdict_.text = string.Format(Captions.Of($"{nameof(PowerCheck)}.obstacle"), obstacle);
        verdict_.Color = QelColor.notEnoughTextColor;
    }
}
