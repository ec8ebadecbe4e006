using System.Collections;
using BattleSystem;
using Host;

/// <summary>
/// Lets several units present their ultimates as one combo while the battle stands still, and then sets all of them off.
/// Whatever is drawn over the field also asks it for the camera of the interface.
/// </summary>
public partial class BattleUltimateSkillController : QelSingleton<BattleUltimateSkillController>
{
    /// <summary>For so long after the first one, further ultimates join the combo.</summary>
    public const float ComboInputTime = 2;

    private const string UICameraName = "UICamera";

    private readonly List<ZORBattleObject> ultimateSkillObjects_ = new(5);
    private int currentUltimateSkillEventEndCount_;
    private StepTask? lockSkillCoroutine_;
    private Camera? uiCamera_;

    public bool IsProgress { get; set; }
    public bool IsLockSkill { get; private set; }

    /// <summary>Called whenever a combo has been set off.</summary>
    public Action? UltimateCallBack { get; set; }

    public Camera? UICamera => uiCamera_ == null ? uiCamera_ = Utill.GetCamera(UICameraName) : uiCamera_;

    public static void PlayActionSkillCast(ZORBattleObject unit)
    {
        if (unit.SkillManager.GetChangedUltimateSkill() is { Enabled: true, SkillTable: { } row })
            unit.BattleActor!.Sequence_BattleActorSkillCasting(row, false);
    }

    public static void ShowSkillDesc(ZORBattleObject unit)
    {
        if (unit.SkillManager.ExecuteSkill.SkillTable is { } row) SkillSystem.SkillManager.Say(unit, row);
    }

    public void OnStartUltimateSkillEvent(ZORBattleObject unit)
    {
        IsProgress = true;
        QelTime.instance!.StopStageTime();
        ultimateSkillObjects_.Add(unit);
        if (ultimateSkillObjects_.Count == 1)
        {
            QelTime.instance.Add(0, null);
            StopTask(lockSkillCoroutine_);
            lockSkillCoroutine_ = StartTask(ProcessLockHeroesUI(ComboInputTime));
        }
        QelTime.instance.Remove(0, unit);
        ShowOverlays(false);
    }

    public void OnEndUltimateSkillEvent()
    {
        if (++currentUltimateSkillEventEndCount_ < ultimateSkillObjects_.Count) return;
        SetLockHeroesUI(true);
        StartTask(ExcuteUltimateSkillEvent());
    }

    public void EndOfUltimateSkillEvent()
    {
        if (BattleGame.Instance != null)
        {
            foreach (var actor in BattleGame.Instance.BattleActorAgent.Actors.Values)
                if (actor != null && actor.Agent != null && !ultimateSkillObjects_.Contains(actor.Agent))
                    QelTime.instance!.Remove(0, actor.Agent);
        }
        ShowOverlays(true);
        QelTime.instance!.StartStageTime();
        PlayAnimationBattleMainUI(uBattleMain.eUIAnimationType.AllShow);
        StopTask(lockSkillCoroutine_);
        lockSkillCoroutine_ = null;
        SetLockHeroesUI(false);
        ultimateSkillObjects_.Clear();
        IsProgress = false;
    }

    public void SetLockHeroesUI(bool isLock)
    {
        IsLockSkill = isLock;
        if (isLock) QelNotify.Battle.SetLockHeroesUI.OnLockUI();
        else QelNotify.Battle.SetLockHeroesUI.OnUnlockUI();
    }

    private static void PlayAnimationBattleMainUI(uBattleMain.eUIAnimationType animation)
    {
        var hud = UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI);
        if (hud != null) hud.PlayAnimation(animation);
        else QelDebug.LogError("[QEL] : NormalBattleStatusManager : ProcessStartBattle : Not found battle main ui");
    }

    private void ShowOverlays(bool show)
    {
        const int Overlays = 1 << (int)eLayer.InGameUI;
        if (UICamera != null) UICamera.Mask = show ? UICamera.Mask | Overlays : UICamera.Mask & ~Overlays;
    }

    private IEnumerator ProcessLockHeroesUI(float leftTime)
    {
        yield return new WaitSeconds(leftTime);
        SetLockHeroesUI(true);
        lockSkillCoroutine_ = null;
    }

    private IEnumerator ExcuteUltimateSkillEvent()
    {
        currentUltimateSkillEventEndCount_ = 0;
        PlayAnimationBattleMainUI(uBattleMain.eUIAnimationType.AllHide);
        yield return null;
        foreach (var unit in ultimateSkillObjects_)
        {
            if (unit == null) continue;
            PlayActionSkillCast(unit);
            ShowSkillDesc(unit);
        }
        EndOfUltimateSkillEvent();
        UltimateCallBack?.Invoke();
    }
}
