using BattleSystem;
using Host;
using static HudLooks;

/// <summary>Says that a round is won, and stands there while the party walks on to the next one, once the stage's title has gone.</summary>
[Template("uis/kor/battle/battlemoving")]
public partial class uBattleMoving : BattleBanner, ILook
{
    private const float PerSecond = 8;

    [Set] private SceneObject won_ = null!, moves_ = null!;

    // From the last blow on, until they set out.
    private static bool IsWon => BattleGame.Instance is { Machine.Current.Id: not BattleSystem.Actions.Game.IDs.RoundMove };

    public override void OnShowUI()
    {
        if (!GetActive()) canvasGroup_.Alpha = 0;
        ShowStep();
        DoActivate(true);
    }

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, "herald", 400, top: 78);
        won_ = Words(ribbon, "won", 26, Theme.Gold, caption: "uBattleMoving.won").At(Alignment.UpperCenter, 0, 26, 240, 38).SceneObject;
        moves_ = Node(ribbon, "moves").At(Alignment.UpperCenter, 0, 0, 400, 100);
        Words(moves_, "moving", 24, caption: "uBattleMoving.moving").At(Alignment.UpperCenter, -16, 26, 190, 38);
        Icon(moves_, "arrows", "fast").At(Alignment.UpperCenter, 92, 29, 32, 32).Color = Theme.Gold;
        won_.SetActive(false);
        return look;
    }

    protected override void OnFrame()
    {
        if (!IsShow || UIManager.GetUI(eUIType.battle_Start) is { IsShow: true }) return;
        ShowStep();
        canvasGroup_.Alpha = MathF.Min(1, canvasGroup_.Alpha + QelTime.DeltaTime * PerSecond);
    }

    private void ShowStep()
    {
        bool isWon = IsWon;
        won_.SetActive(isWon);
        moves_.SetActive(!isWon);
    }
}
