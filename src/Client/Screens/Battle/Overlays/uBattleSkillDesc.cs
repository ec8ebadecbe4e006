using System.Collections;
using System.Numerics;
using Host;
using static HudLooks;

/// <summary>What a unit says, in a bubble that follows it and stays on the screen.</summary>
[Template("uis/kor/battle/battleskilldesc")]
public class uBattleSkillDesc : QelScenelet, ILook
{
    private const float FadeTime = 0.4f, Around = 32;
    private static readonly Vector2 overNumbers = new(0, 70);

    [Set] private QelText skillDescText_ = null!;
    [Set] private CanvasGroup canvasGroup_ = null!;

    private ZORBattleObject? owner;

    /// <param name="time">Seconds in full sight.</param>
    public void ShowSkillDesc(ZORBattleObject casterObject, int skillDescIndex, float time) =>
        ShowWords(casterObject, skillDescIndex.zorLevelString(), time);

    public void ShowWords(ZORBattleObject casterObject, string words, float time)
    {
        owner = casterObject;
        skillDescText_.text = words;
        SceneObject.Rect.Width = skillDescText_.PreferredWidth + Around;
        StartTask(Play(time));
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(200).Height(34);
        canvasGroup_ = all.AddComponent<CanvasGroup>();
        skillDescText_ = Looks.Plain(Words(Plate(all, "background_", "pill").SceneObject, nameof(skillDescText_), 17).Unbounded());
        return look;
    }

    protected override void OnEnabled() => BattleOverlays.Reads(SceneObject.Rect, true);
    protected override void OnDisabled() => BattleOverlays.Reads(SceneObject.Rect, false);

    protected override void OnLateFrame()
    {
        // Nobody shouts into a dialogue.
        if (Rendering.RenderManager.isDialogueProcessing_)
        {
            StopAllTasks();
            Leave();
        }
        if (owner == null || BattleOverlays.PlaceOf(BattleOverlays.Above(owner), owner) is not { } place) return;
        var room = Vector2.Max(Vector2.Zero, BattleOverlays.Size - SceneObject.Rect.Size) / 2;
        SceneObject.Rect.AnchoredPosition = Vector2.Clamp(Vector2.Round(place + overNumbers), -room, room);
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
