using System.Collections;
using Host;
using static HudLooks;

/// <summary>Name and title of a boss that enters.</summary>
[Template("uis/kor/battle/boss_start")]
public partial class uBattleBossStart : BattleBanner, ILook
{
    private const float ShowTime = 2.5f, ArrivalTime = 0.5f, Slide = 260;

    [Set] private QelText bossName_ = null!, bossTitle_ = null!;
    [Set] private Transform fx_TopLeft_ = null!, fx_BottomRight_ = null!;

    public class Param
    {
        public string bossName = "", bossTitle = "";
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is not Param boss) yield break;
        SetName(boss.bossName);
        SetTitle(boss.bossTitle);
    }

    public void SetName(string bossName) => bossName_.text = bossName;
    public void SetTitle(string bossTitle) => bossTitle_.text = bossTitle;
    public void OnClose() => UIManager.CloseUI(this);

    public override void OnShowUI()
    {
        if (UIManager.GetUI(eUIType.battle_mainUI) is { } hud) SortingOrder = hud.SortingOrder;
        DoActivate(true);
        GlintManager.GetGlintOnSortingOrder(
            true,
            GlintManager.eEffectTag.BossStartEffect1,
            SortingOrder + 1,
            fx_TopLeft_,
            out _,
            reuse: true
        );
        GlintManager.GetGlintOnSortingOrder(
            true,
            GlintManager.eEffectTag.BossStartEffect2,
            SortingOrder + 1,
            fx_BottomRight_,
            out _,
            reuse: true
        );
        QelUISoundPlayer.PlaySound(eUISound.BossAppear, false);
        StopAllTasks();
        StartTask(During(ArrivalTime, Arrive));
        StartTask(CloseLater());
    }

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, 1200, 130, Color.Hex("3A0C20") with { A = 0.9f }, Danger, top: 575);
        bossTitle_ = Words(ribbon, nameof(bossTitle_), 22, Theme.Gold).At(Alignment.UpperCenter, 0, 12, 700, 30);
        bossName_ = Words(ribbon, nameof(bossName_), 54).At(Alignment.LowerCenter, 0, 14, 700, 72);
        fx_TopLeft_ = Node(ribbon, nameof(fx_TopLeft_)).At(Alignment.UpperLeft, 200, -50, 100, 100).Transform;
        fx_BottomRight_ = Node(ribbon, nameof(fx_BottomRight_)).At(Alignment.LowerRight, 200, -50, 100, 100).Transform;
        return look;
    }

    // The two lines come from opposite sides.
    private void Arrive(float t)
    {
        float away = Ease.Evaluate(EaseType.OutQuart, Slide, 0, t);
        canvasGroup_.Alpha = t;
        bossTitle_.Rect.AnchoredPosition = bossTitle_.Rect.AnchoredPosition with { X = -away };
        bossName_.Rect.AnchoredPosition = bossName_.Rect.AnchoredPosition with { X = away };
    }

    private IEnumerator CloseLater()
    {
        yield return new WaitSeconds(ShowTime);
        OnClose();
    }
}
