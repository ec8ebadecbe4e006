using System.Collections;
using Host;
using static Kit;

/// <summary>A few words in a boss fight that come, stay a while and go: a slim line below the boss's panel and the strip that names who
/// acts.</summary>
[Template("uis/kor/battle/bossraid_simplepopup"), Window(eUIType.battle_BossRaid_SimplePopup)]
public partial class uBossRaid_SimplePopup : UIBase, ILook
{
    private const float FadeTime = 0.3f;

    // From the middle of the screen to the popup's upper edge.
    private const float Up = 222;

    [Ui] private CanvasGroup simplePopup;
    [Ui] private QelText simpleText;

    Box ILook.Look()
    {
        var banner = Row(Label(out simpleText).Tint(Theme.Gold)).On("pill").Pad(18, 4).Center().Hug().As(out simplePopup);
        simplePopup.BlocksInput = false;
        return Column(Row(banner).Center(), Space()).Width(900).Height(2 * Up);
    }

    /// <summary>Opens the banner with a text of the levels; a number below 1 shows nothing.</summary>
    public static void Announce(int stringIndex, float duration)
    {
        if (stringIndex < 1) return;
        UIManager.OpenUI<uBossRaid_SimplePopup>(eUIType.battle_BossRaid_SimplePopup, banner =>
        {
            if (banner != null) banner.ShowSimplePopup(true, stringIndex, duration);
        });
    }

    public void ShowSimplePopup(bool show, int stringIndex, float duration) =>
        ShowSimplepopup(show, show ? stringIndex.zorLevelString() : "", duration);

    /// <summary>New words take the place of those that are still shown.</summary>
    public void ShowSimplepopup(bool show, string desc, float duration)
    {
        if (show) simpleText.text = desc;
        StopAllTasks();
        StartTask(PlaySimplePopupAni(show, duration));
    }

    private IEnumerator PlaySimplePopupAni(bool show, float duration)
    {
        if (show)
        {
            yield return Fade(0, 1);
            yield return new WaitSeconds(duration);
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
