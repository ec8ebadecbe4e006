using System.Collections;
using System.Numerics;
using Host;
using static HudLooks;

/// <summary>What a unit says, in a bubble above its bar that leaves everybody else free and points to the speaker.</summary>
[Template("uis/kor/battle/battleskilldesc")]
public class uBattleSkillDesc : QelScenelet, ILook
{
    private const float FadeTime = 0.4f, Around = 32, TailWide = 22, TailTall = 16, TailRoom = 26;

    // How far the words go up or aside at each try, until there is room for them.
    private const float StepUp = 22, StepAside = 45;
    private const int StepsUp = 9;

    [Set] private QelText skillDescText_ = null!;
    [Set] private CanvasGroup canvasGroup_ = null!;
    [Set] private UIRect tail_ = null!;

    private ZORBattleObject? owner;
    private Vector2? shift;

    /// <param name="time">Seconds in full sight.</param>
    public void ShowSkillDesc(ZORBattleObject casterObject, int skillDescIndex, float time) =>
        ShowWords(casterObject, skillDescIndex.zorLevelString(), time);

    public void ShowWords(ZORBattleObject casterObject, string words, float time)
    {
        owner = casterObject;
        shift = null;
        skillDescText_.text = words;
        SceneObject.Rect.Width = skillDescText_.PreferredWidth + Around;
        StartTask(Play(time));
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(200).Height(34);
        canvasGroup_ = all.AddComponent<CanvasGroup>();
        var tail = Plate(all, nameof(tail_), "pill-tail").At(Alignment.LowerCenter, 0, 2 - TailTall, TailWide, TailTall);
        (tail.Type, tail_) = (ImageType.Simple, tail.Rect);
        skillDescText_ = Looks.Plain(Words(Plate(all, "background_", "pill").SceneObject, nameof(skillDescText_), 17).Unbounded());
        return look;
    }

    protected override void OnLateFrame()
    {
        // Nobody shouts into a dialogue.
        if (Rendering.RenderManager.isDialogueProcessing_)
        {
            StopAllTasks();
            Leave();
        }
        if (owner == null || BattleOverlays.PlaceOf(BattleOverlays.Above(owner), owner) is not { } place) return;
        var size = SceneObject.Rect.Size;
        // Above the bar there is room for the name of a condition.
        if (owner.HPBar is { IsActiveAndEnabled: true } bar) place = bar.Top + new Vector2(0, uBattleEnchantDesc.Height);
        var above = place + new Vector2(0, size.Y / 2 + TailTall);
        var room = Vector2.Max(Vector2.Zero, BattleOverlays.Size - size) / 2;
        shift ??= FreeShift(above, size);
        SceneObject.Rect.AnchoredPosition = Vector2.Clamp(Vector2.Round(above + shift.Value), -room, room);
        float most = MathF.Max(size.X / 2 - TailRoom, 0);
        tail_.AnchoredPosition = tail_.AnchoredPosition with
        {
            X = Math.Clamp(place.X - SceneObject.Rect.AnchoredPosition.X, -most, most),
        };
    }

    private static Vector2 FreeShift(Vector2 above, Vector2 size)
    {
        for (int up = 0; up < StepsUp; up++)
        {
            foreach (int aside in (ReadOnlySpan<int>)[0, -1, 1, -2, 2, -3, 3])
            {
                var shift = new Vector2(aside * StepAside, up * StepUp);
                if (!uHPBar.IsAt(above + shift, size)) return shift;
            }
        }
        return default;
    }

    private IEnumerator Play(float time)
    {
        yield return During(FadeTime, t => canvasGroup_.Alpha = t);
        yield return new WaitSeconds(time);
        yield return During(FadeTime, t => canvasGroup_.Alpha = 1 - t);
        Leave();
    }

    private void Leave()
    {
        owner = null;
        Qel.PoolSystem.At().Push(this);
    }
}
