using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Rendering;
using ActionId = BattleSystem.Actions.Actor.IDs;
using Times = GlobalVariable.BossSpawnProcess;

// How a boss comes, shows its strength and falls.
public partial class BattleMonster
{
    private const float SlowMotion = 0.25f, LookTime = 999.9f, HeadSwing = 90;

    static BattleMonster() => World.OnReset(static () => BoosMonster = null);

    /// <summary>The boss that came last.</summary>
    public static BattleMonster? BoosMonster { get; private set; }

    /// <summary>Its fall ends the battle, whoever else still stands.</summary>
    public bool DecidesBattle => IsBoss && Qel.Logics.Battle.instance.GetLevelEventData() is { BossKillClear: true };

    private static uBattleMain? Hud => UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI);

    /// <summary>Shows its bar and its name.</summary>
    public void BossSpawn()
    {
        if (Hud is { } hud)
        {
            hud.OnShowBossHPBar(Times.hpBarFadeTime_, 1);
            if (hud.BossHPBar is { } bar)
            {
                bar.IsInfinityView = BattleMode.HasEndlessBoss;
                bar.SetHpValue(HP, MaxHP);
            }
        }
        var news = QelNotify.Battle.BossSpawn.TempInstance;
        (news.bossType, news.bossName) = (0, GetName().zorLevelString());
        news.BroadCast();
    }

    public void UpdateBossHPBar()
    {
        if (Hud is not { BossHPBar: { } bar }) return;
        float shielded = (float)HP + BattleStatus.GetSheildValue(), whole = MathF.Max(MathF.Max(MaxHP, shielded), 1);
        bar.SetHPProgressBar(HP / whole);
        bar.SetHpValue(HP, MaxHP);
        bar.SetSheildProgressBar(shielded / whole);
        if (ShowKeptHp(bar, whole) is { } kept && QelDebug.Tracing) QelDebug.Log($"Boss Hp Bar value: {kept}");
    }

    private void AppearAsBoss()
    {
        BoosMonster = this;
        if (AISequence != null)
        {
            // Its sequence brings it on in its own way.
            ModelData.ShowShadow(false);
            RenderManager.RemoveActorShadow(ModelData);
        }
        else if (BattleUltimateSkillController.instance is { IsProgress: true } cutIn) cutIn.UltimateCallBack = BossSpawn;
        else BossSpawn();
    }

    private bool EndsBattle(bool isImmediate) =>
        !isImmediate && BattleGame.Instance != null && BattleGame.Instance.BattleInfo.IsLastRound() && DecidesBattle;

    // At the blow itself: by the time he lies still, the round may be over.
    private void ShowLastBlow(bool isImmediate)
    {
        if (!EndsBattle(isImmediate) || CameraManager.instance is not { } camera) return;
        camera.SlowZoomInTeleportZoomOut(this, SlowMotion);
        camera.ShakeCamera(eCameraShakeType.XYZ, 1, 7, 0.5f, false);
    }

    private void FallAsBoss(bool isImmediate)
    {
        if (EndsBattle(isImmediate))
        {
            BattleMonsterManager.instance!.StopDelaySpawnMonsters();
            BattleMonsterManager.instance.ForceDeadToByBossDeath();
        }
        if (Hud is { } hud) hud.OnHideBossHPBar();
    }

    private void SetUpHeadLook()
    {
        var look = this.GetOrAddComponent<HeadLookController>();
        (look.modelData, look.HeadLookTime_, look.segment) = (ModelData, LookTime, new(HeadSwing, HeadSwing, 1));
        look.RegistNotify();
    }
}
