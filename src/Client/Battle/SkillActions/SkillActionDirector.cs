using System.Numerics;
using Host;

/// <summary>Holds a battle's tuning of skill actions, steps the ground skills that are running, and paces their captions.</summary>
public partial class SkillActionDirector : QelSingleton<SkillActionDirector>
{
    private const float CaptionPause = 0.35f;

    public SkillActionProperty_Charge? Charge { get; set; }
    public SkillActionProperty_BoisterousDance? BoisterousDance { get; set; }
    public SkillActionProperty_Summons? Summons { get; set; }

    /// <summary>The latest first.</summary>
    public List<GroundComponent> GroundComponents { get; } = [];
    public Queue<BattleSkillDescManager.EnchantDescInfo> EnchantDescInfos { get; } = new();
    public float LastEnchantDescShowTime { get; set; }

    public void StartUp()
    {
        if (Charge == null) Charge = LoadSkillActionProperty<SkillActionProperty_Charge>(GlobalVariable.Charge_Path);
        if (BoisterousDance == null)
            BoisterousDance = LoadSkillActionProperty<SkillActionProperty_BoisterousDance>(GlobalVariable.BoisterousDance_Path);
        if (Summons == null) Summons = LoadSkillActionProperty<SkillActionProperty_Summons>(GlobalVariable.Summons_Path);
        (Transform.Position, Transform.LocalAngles) = (new(7.77f, 0, 33.3f), new(0, -78.3f, 0));
    }

    public void PreloadResources()
    {
        if (BoisterousDance == null) return;
        PreloadSkillActionEffects(BoisterousDance.StartEffects);
        PreloadSkillActionEffects(BoisterousDance.HitEffects);
        PreloadSkillActionEffects(BoisterousDance.EndEffects);
    }

    public Vector3 GetSummonPosition(int index) => Summons != null ? Summons.GetSummonPosition(index) : SkillActionProperty_Summons.Ahead;

    protected override void OnFrame()
    {
        for (int i = 0; i < GroundComponents.Count; i++)
            if (GroundComponents[i].isActive) GroundComponents[i].Update();
        GroundComponents.RemoveAll(static ground => !ground.isActive);
        if (Clock.Time - LastEnchantDescShowTime <= CaptionPause || !EnchantDescInfos.TryDequeue(out var caption)) return;
        LastEnchantDescShowTime = Clock.Time;
        BattleSkillDescManager.ShowEnchantDesc(caption);
    }

    private T? LoadSkillActionProperty<T>(string path) where T : SkillActionPropertyBase
    {
        var made = ResourcesManager.LoadPrefab(path);
        if (made == null) return null;
        made.Transform.SetParent(Transform, keepWorldPlace: false);
        return made.GetComponent<T>();
    }

    private static void PreloadSkillActionEffects(List<SkillActionEffect> effects)
    {
        foreach (var effect in effects)
        {
            if (effect.HasEffect) BattlePreloader.PreLoadEffect(effect.effectName, 1, false);
            if (effect.HasSound) BattlePreloader.PreLoadSound(SoundType.InGame, effect.soundName);
        }
    }

    private static BattleSkillDescManager.EnchantDescInfo Caption(ZORBattleObject target, SkillResultTable result)
    {
        var caption = BattleSkillDescManager.EnchantDescInfo.Pop();
        (caption.targetObject, caption.enchantDescIndex, caption.statsUpDown) = (target, result.StatsText, result.StatsUpDown);
        caption.bonePos = result.eStatusTextBone;
        caption.aniClipName = result.StatusTextAniClip;
        caption.conditionMarkType = result.eConditionMark;
        return caption;
    }
}
