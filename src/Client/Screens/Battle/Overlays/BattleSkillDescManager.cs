using Host;
using Qel.Shared;
using static BattleSystem.BattleActor;

/// <summary>Paces what units say with their skills: each side speaks at most once in a random while.</summary>
public class BattleSkillDescManager : QelSingleton<BattleSkillDescManager>
{
    private const int ShortestGapKey = 1449, LongestGapKey = 1450;
    private const float HoldTime = 0.4f;

    public float LastHeroSkillDescShowTime { get; set; }
    public float HeroSkillDescIntervalTime { get; set; }
    public float LastEnemySkillDescShowTime { get; set; }
    public float EnemySkillDescIntervalTime { get; set; }
    public float SkillDescIntervalMin { get; set; }
    public float SkillDescIntervalMax { get; set; }

    public void StartUp()
    {
        (SkillDescIntervalMin, SkillDescIntervalMax) = ((float)Global.Value(ShortestGapKey), (float)Global.Value(LongestGapKey));
        (LastHeroSkillDescShowTime, HeroSkillDescIntervalTime) = (0, Gap());
        (LastEnemySkillDescShowTime, EnemySkillDescIntervalTime) = (0, Gap());
    }

    public void ShowSkillDesc(ZORBattleObject casterObject, int skillDescIndex)
    {
        // In a raid's crowd only the player's own heroes are heard, and the others take none of their turns.
        if (BattleSystem.BattleMode.IsRaid && casterObject.BattleActor is { IsGuest: true }) return;
        float now = (float)Clock.Time;
        if (casterObject.IsTeam(Team.Ally) && HeroSkillDescIntervalTime < now - LastHeroSkillDescShowTime)
            (LastHeroSkillDescShowTime, HeroSkillDescIntervalTime) = (now, Gap());
        else if (casterObject.IsTeam(Team.Enemy) && EnemySkillDescIntervalTime < now - LastEnemySkillDescShowTime)
            (LastEnemySkillDescShowTime, EnemySkillDescIntervalTime) = (now, Gap());
        else return;
        if (BattleOverlays.Take<uBattleSkillDesc>() is { } caption) caption.ShowSkillDesc(casterObject, skillDescIndex, HoldTime);
    }

    /// <summary>The request goes back to its pool.</summary>
    public static void ShowEnchantDesc(EnchantDescInfo desc)
    {
        uBattleEnchantDesc.ShowEnchantDescript(desc);
        desc.PushSelf();
    }

    private float Gap() => Dice.Range(SkillDescIntervalMin, SkillDescIntervalMax);

    public class EnchantDescInfo : QelDataPool<EnchantDescInfo>
    {
        public const int Up = 1, Down = 2;

        public ZORBattleObject? targetObject;
        public int enchantDescIndex, statsUpDown = -1;
        public EffectBone bonePos = EffectBone.NameTag;
        public string aniClipName = "";
        public SkillType conditionMarkType;

        protected override void OnReset() => targetObject = null;
    }
}
