using System.Collections;
using System.Numerics;
using Host;
using static Kit;

/// <summary>A few words in a boss fight that come, stay a while and go: a slim line below the boss's panel and the strip that names who
/// acts. The field is free of them, and nothing is told beside a hero's great moment.</summary>
[Template("uis/kor/battle/bossraid_simplepopup")]
public partial class uBossRaid_SimplePopup : UIBase, ILook
{
    private const float FadeTime = 0.2f, ReadingTime = 1;

    // From the middle of the screen to its upper edge.
    private const float Up = 222;

    [Ui] private CanvasGroup simplePopup;
    [Ui] private QelText simpleText;

    private (string Text, float Duration)? next;
    private bool isBeingRead, isOfShield;
    private ZORBattleObject? subject;

    Box ILook.Look()
    {
        var banner = Row(Label(out simpleText).Tint(Theme.Gold)).On("pill").Pad(18, 4).Center().Hug().As(out simplePopup);
        simplePopup.BlocksInput = false;
        return Column(Row(banner).Center(), Space()).Width(900).Height(2 * Up);
    }

    /// <summary>Opens the banner with a text of the levels; a number below 1 shows nothing.</summary>
    /// <param name="subject">When he falls, what is said of him is no longer true.</param>
    /// <param name="isOfShield">Nor is it when his shield has gone.</param>
    public static void Announce(int stringIndex, float duration, ZORBattleObject subject, bool isOfShield = false)
    {
        if (stringIndex < 1 || subject.HP <= 0) return;
        UIManager.OpenUI<uBossRaid_SimplePopup>(eUIType.battle_BossRaid_SimplePopup, banner =>
        {
            if (banner == null) return;
            // Nobody needs to read on what has come to an end.
            if (banner.isOfShield) banner.isBeingRead = false;
            (banner.subject, banner.isOfShield) = (subject, isOfShield);
            banner.ShowSimplePopup(true, stringIndex, MathF.Min(duration, ReadingTime));
        });
    }

    public void ShowSimplePopup(bool show, int stringIndex, float duration) =>
        ShowSimplepopup(show, show ? stringIndex.zorLevelString() : "", duration);

    public void ShowSimplepopup(bool show, string desc, float duration)
    {
        // Words that have only just come are read first.
        if (show && isBeingRead)
        {
            next = (desc, duration);
            return;
        }
        if (show) simpleText.text = desc;
        StopAllTasks();
        simplePopup.Transform.LocalScale = Vector3.One;
        (next, isBeingRead) = (null, false);
        StartTask(PlaySimplePopupAni(show, duration));
    }

    public override void OnHideUI()
    {
        (isBeingRead, subject) = (false, null);
        base.OnHideUI();
    }

    protected override void OnFrame()
    {
        bool isPast = subject != null && (subject.HP <= 0 || isOfShield && subject.BattleStatus.GetSheildValue() <= 0);
        if (isPast || LeadingAct.IsUltimate) UIManager.CloseUI(this);
    }

    private IEnumerator PlaySimplePopupAni(bool show, float duration)
    {
        if (show)
        {
            isBeingRead = true;
            yield return Fade(0, 1);
            float reading = MathF.Min(ReadingTime, duration);
            yield return new WaitSeconds(reading);
            isBeingRead = false;
            if (next is { } following)
            {
                ShowSimplepopup(true, following.Text, following.Duration);
                yield break;
            }
            yield return new WaitSeconds(duration - reading);
        }
        yield return Fade(1, 0);
        UIManager.CloseUI(this);
    }

    private IEnumerator Fade(float from, float to)
    {
        for (float elapsed = 0; elapsed < FadeTime; elapsed += Clock.Delta)
        {
            simplePopup.Alpha = float.Lerp(from, to, elapsed / FadeTime);
            yield return null;
        }
        simplePopup.Alpha = to;
    }
}
