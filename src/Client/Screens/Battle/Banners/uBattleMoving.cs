using BattleSystem;
using Host;
using static HudLooks;

/// <summary>Says that a round is won, and stands there while the party walks on to the next one, once the stage's title has gone.</summary>
[Template("uis/kor/battle/battlemoving"), Window(eUIType.battle_BattleMoving)]
public partial class uBattleMoving : BattleBanner, ILook
{
    private const float FadeSpeed = 8, SpeechTime = 0.6f;

    // The banner lies between the panels at the upper edge, over nobody's head.
    private const float Top = -8;

    // How fast the arrows come and go: 2 is once a second.
    private const float ArrowSpeed = 2;

    // What somebody says on the way, in turns.
    private const int FirstRemark = 60198500, Remarks = 8;

    private static int said;
    private bool hasSpoken;

    [Set] private SceneObject won_ = null!, moves_ = null!, last_ = null!;
    [Set] private Image arrows_ = null!;
    private float beat;

    private static bool IsLast => BattleGame.Instance is { BattleInfo: { roundIdx: > 0 } info } && info.IsLastRound();

    // From the last blow on, until they set out.
    private static bool IsWon =>
        BattleGame.Instance is { Machine.Current.Id: not BattleSystem.Actions.Game.IDs.RoundMove };

    public override void OnShowUI()
    {
        if (!GetActive()) (canvasGroup_.Alpha, hasSpoken) = (0, false);
        ShowStep();
        DoActivate(true);
    }

    private static void Remark()
    {
        if (BattleHeroManager.instance is not { AliveObjects: { Count: > 0 } party }) return;
        if (BattleOverlays.Take<uBattleSkillDesc>() is not { } bubble) return;
        int turn = said++;
        // The nearest to the eye, whose words are below the ribbon.
        party.Sort(static (a, b) => HeadOf(a).CompareTo(HeadOf(b)));
        bubble.ShowWords(party[turn % Math.Min(2, party.Count)], (FirstRemark + turn % Remarks).zorSystemString(), SpeechTime);
    }

    private static float HeadOf(ZORBattleObject hero) => BattleOverlays.PlaceOf(BattleOverlays.Above(hero), hero)?.Y ?? 0;

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, "herald", 400, top: Top);
        won_ = Words(ribbon, "won", 26, Theme.Gold, caption: "uBattleMoving.won").At(Alignment.UpperCenter, 0, 26, 240, 38).SceneObject;
        moves_ = Node(ribbon, "moves").At(Alignment.UpperCenter, 0, 0, 400, 100);
        Words(moves_, "moving", 24, caption: "uBattleMoving.moving").At(Alignment.UpperCenter, -16, 26, 190, 38);
        arrows_ = Icon(moves_, nameof(arrows_), "fast").At(Alignment.UpperCenter, 92, 29, 32, 32);
        arrows_.Color = Theme.Gold;
        last_ = Words(ribbon, "last", 26, Theme.Gold, caption: "uBattleMoving.last").At(Alignment.UpperCenter, 0, 26, 240, 38).SceneObject;
        won_.SetActive(false);
        last_.SetActive(false);
        return look;
    }

    protected override void OnFrame()
    {
        if (!IsShow || UIManager.GetUI(eUIType.battle_Start) is { IsShow: true }) return;
        ShowStep();
        canvasGroup_.Alpha = MathF.Min(1, canvasGroup_.Alpha + QelTime.DeltaTime * FadeSpeed);
    }

    private void ShowStep()
    {
        bool isWon = IsWon;
        won_.SetActive(isWon);
        moves_.SetActive(!isWon && !IsLast);
        last_.SetActive(!isWon && IsLast);
        beat = isWon ? 0 : (beat + QelTime.DeltaTime * ArrowSpeed) % 2;
        arrows_.Color = Theme.Gold.WithAlpha(MathF.Abs(1 - beat));
        if (isWon || hasSpoken) return;
        hasSpoken = true;
        Remark();
    }
}
