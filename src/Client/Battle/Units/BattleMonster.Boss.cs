using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Rendering;
using ActionId = BattleSystem.Actions.Actor.IDs;
using Times = GlobalVariable.BossSpawnProcess;

// How a boss comes, shows its strength and falls.
public partial class BattleMonster
{
    private const float SlowMotion = 0.25f, LookTime = 999.9f, HeadSwing = 90, CalmTime = 2;

    /// <summary>So many seconds before it strikes its greatest skill is announced.</summary>
    internal const float Announced = 4;

    private float calmUntil;
    private (int Skill, float Seconds) windUp;

    static BattleMonster() => World.OnReset(static () => BoosMonster = null);

    /// <summary>The boss that came last.</summary>
    public static BattleMonster? BoosMonster { get; private set; }

    /// <summary>Its fall ends the battle, whoever else still stands.</summary>
    public bool DecidesBattle => IsBoss && Qel.Logics.Battle.instance.GetLevelEventData() is { BossKillClear: true };

    private static uBattleMain? Hud => UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI);

    /// <summary>Whether a hit makes it wince. Under many small ones it would never look up, and while it strikes it must look
    /// fierce.</summary>
    public bool Winces()
    {
        if (Clock.Time < calmUntil || SkillManager.ExecuteSkill.IsValid) return false;
        calmUntil = Clock.Time + CalmTime;
        return true;
    }

    /// <summary>Whoever holds it, such as with a stun, delays its greatest skill: that would be ready earlier.</summary>
    public bool IsDelayed =>
        IsThrown && UnitTable is { } row && SkillManager.GetSkillData(row.ActSkill) is { } greatest && HeldFor > greatest.LeftTime;

    /// <summary>Something holds it, but its greatest skill, which has been announced, gets ready all the same.</summary>
    public bool Resists => IsThrown && GreatestStrikesIn < Announced && !IsDelayed;

    /// <summary>In how many seconds its greatest skill strikes, as far as one can tell. Nothing without one, or when it has just
    /// struck.</summary>
    public float? GreatestStrikesIn
    {
        get
        {
            if (AISequence != null || UnitTable is not { ActSkill: > 0 and var index }) return null;
            if (SkillManager.GetSkillData(index) is not { Enabled: true, SkillTable: { } skill } greatest) return null;
            if (!Enum.TryParse(skill.AnimClip, true, out eAniPrefix clip)) return null;
            if (windUp.Skill != index) windUp = (index, FirstHitOf(clip));
            // It gets ready also while something holds its owner.
            if (!IsAtSkill || SkillManager.ExecuteSkill.SkillIndex != index)
                return MathF.Max(MathF.Max(greatest.LeftTime, HeldFor), 0) + windUp.Seconds;
            float left = windUp.Seconds - (AnimPlayer.CurrentAniInfo.AniType == clip ? AnimPlayer.Time : 0);
            return left > 0 ? left : null;
        }
    }

    // What it has used last is remembered longer than it lasts.
    private bool IsAtSkill =>
        BattleActor.Machine.Current?.Id is ActionId.SkillCasting or ActionId.ActiveSkill or ActionId.PassiveSkill or ActionId.UltimateSkill;

    private float HeldFor
    {
        get
        {
            float longest = 0;
            foreach (var effect in BattleActor.ConditionStatus.skillAffectList)
                if (effect.ConditionEntity is ReactionEntity hold) longest = MathF.Max(longest, hold.LifeTime);
            return longest;
        }
    }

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

    private float FirstHitOf(eAniPrefix clip)
    {
        float first = 1;
        foreach (var hit in AnimPlayer.GetActiveHitorShotPointEventList(clip)) first = MathF.Min(first, hit.time_);
        return first * AnimPlayer.GetAnimationLength(clip);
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
