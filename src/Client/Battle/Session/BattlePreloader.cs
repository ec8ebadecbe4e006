using System.Collections;
using BattleSystem;
using Host;
using Pool;
using Qel.Helpers;
using Qel.Shared;

/// <summary>Gathers, while a battle is set up, all that its units will show and sound, so that nothing is loaded in the fight.</summary>
public static partial class BattlePreloader
{
    private const string CharacterHolder = "Character";

    // Hits may change into each other in a circle.
    private static readonly HashSet<int> seenHits = [];

    public static List<string> EffectNames { get; } = [];
    public static List<string> LineEffectNames { get; } = [];
    public static List<string> ProjectileNames { get; } = [];
    public static List<int> SummonMonsterIndices { get; } = [];

    /// <summary>For each sound, the set that holds it.</summary>
    public static Dictionary<string, SoundType> SoundAssetDic { get; } = [];

    static BattlePreloader() => World.OnReset(Forget);

    public static void InitPreload()
    {
        Forget();
        PoolAgent.ClearBattlePreload();
        if (GlintAtlasManager.instance != null) GlintAtlasManager.instance.ClearEffectAtlas();
        GlintManager.ResetEffectCount();
    }

    public static void PreloadStart()
    {
        PreloadListAll();
        SkillActionDirector.instance!.PreloadResources();
    }

    /// <summary>Hands all that was gathered to the pools, which load it over the next frames.</summary>
    public static void PreloadListAll()
    {
        BattleGame.Instance!.StartTask(CoPreloadSounds(SoundAssetDic));
        PoolAgent.PreloadEffectFromClipEvent(EffectNames);
        PoolAgent.PreloadProjectile(ProjectileNames);
        PoolAgent.PreloadAllEffect();
        PoolAgent.PreloadAllForBattle();
        PoolAgent.PreLoadPortrait();
        LineEffectNames.ForEach(MakeLineEffect);
    }

    public static IEnumerator CoPreloadSounds(Dictionary<string, SoundType> sounds)
    {
        yield return null;
        foreach (var (name, type) in sounds) CantorHelper.LoadSound(name, type);
    }

    public static void PreLoadAniClip(ZORBattleObject? unit)
    {
        if (unit != null) PreLoadAniClip(unit.GetComponentInChildren<AnimationClipEventManager>(includeInactive: true));
    }

    public static void PreLoadAniClip(AnimationClipEventManager? clips)
    {
        if (clips == null) return;
        foreach (var evt in clips.AnimationClipEvent.Values.SelectMany(static clip => clip.clipEventList_).Where(static evt => evt.active_))
        {
            switch (evt.effectType_)
            {
                case eEffectType.EffectOn or eEffectType.CameraOn: PreLoadEffect(evt.prefabName_); break;
                case eEffectType.SoundOn: PreLoadSound(SoundType.InGame, evt.prefabName_); break;
                case eEffectType.ShotPoint: PreLoadProjectile(evt.prefabName_); break;
                case eEffectType.LineEffectOn: PreLoadLineEffect(evt.prefabName_); break;
            }
        }
        if (clips.GetComponent<ModelEffect>() is not { } worn) return;
        foreach (string name in worn.BattleEffectNames) PreLoadEffect(name);
    }

    public static void PreLoadSkillVoice(UnitSkinTable? skin)
    {
        if (!string.IsNullOrEmpty(skin?.ChaVoice)) QelSkillSound.PreLoadSkillVoices(skin.ChaVoice);
    }

    public static void PreLoadSkillTable(int skillIndex)
    {
        if (Qel.Logics.Skill.GetSkillTableData(skillIndex) is not { } skill) return;
        foreach (var hit in skill.SelectMany(static chain => chain)) PreLoadSkillHitTable(hit);
        if (SkillTable.table_.FindData(skillIndex) is { } row) PreLoadPicture(row);
    }

    // In each size that the fight shows.
    private static void PreLoadPicture(SkillTable skill)
    {
        float[] sizes = skill.Kind() switch
        {
            "ultimate" => [uBattleHero.UltimateSize - 2 * SkillButton.Ring],
            "active" => [uBattleActiveSkillIllustration.SignShown],
            _ => [],
        };
        foreach (float size in sizes) Sprites.Awaited.Add(($"icons/{skill.SkillIconFolder}/{skill.Picture()}", size));
    }

    public static void PreLoadSkillHitTable(SkillHitTable? hit)
    {
        if (hit == null || !seenHits.Add(hit.Index)) return;
        switch (hit.eSkillType)
        {
            case SkillType.Summons when (int)hit.AddResultValue01 is > 0 and int unit && !SummonMonsterIndices.Contains(unit):
                SummonMonsterIndices.Add(unit);
                BattleSummonManager.instance!.PreLoadSummons(unit, hit.TargetCount);
                break;
            case SkillType.ChangeSkill when hit.AddResultValue02 > 0:
                PreLoadSkillHitTable(SkillHelper.GetSkillHitTable((int)hit.AddResultValue02));
                break;
            case SkillType.Metamorphoses when hit.AddSkillResult1 > 0 && SkillHelper.GetSkillResultTable(hit.AddSkillResult1) is { } result:
                PreLoadShape(ResourcesManager.GetCharacterResourcePath(result.Model));
                break;
        }
        foreach (int result in (int[])[hit.AddSkillResult1, hit.AddSkillResult2, hit.AddSkillResult3, hit.AddSkillResult4])
            PreLoadSkillResultTable(result);
    }

    public static void PreLoadSkillResultTable(int index)
    {
        if (index < 1 || SkillHelper.GetSkillResultTable(index) is not { } result || result.Index != index) return;
        PreLoadEffect(result.Effect);
        PreLoadEffect(result.DeathEffect);
        PreLoadSound(SoundType.InGame, result.Sound);
    }

    /// <summary>Forced, so many are made at once.</summary>
    public static void PreLoadEffect(string? name, int spawnCount = 1, bool isForce = false)
    {
        if (!Note(EffectNames, name) || !isForce) return;
        var made = ObjectExecutor.RegisterPool(PoolItem.Type.Effect, name!, spawnCount);
        if (made.Count == 0 && PoolAgent.RegisterPool(PoolItem.Type.Effect, name!) is { } single) made = [single];
        foreach (var effect in made) effect.SceneObject.GetOrAddComponent<Glint>();
    }

    public static void PreLoadLineEffect(string? name, bool isForce = false)
    {
        if (Note(LineEffectNames, name) && isForce) MakeLineEffect(name!);
    }

    public static void PreLoadProjectile(string? name)
    {
        if (name != null && !name.Contains("default", StringComparison.Ordinal)) Note(ProjectileNames, name);
    }

    public static void PreLoadSound(SoundType type, string? name)
    {
        if (!string.IsNullOrEmpty(name)) SoundAssetDic.TryAdd(name, type);
    }

    public static void PreLoadPortrait(BattleHero hero) => PoolAgent.AddPreloadPortraitList(hero);

    private static void PreLoadShape(string path) => QelResources.At(CharacterHolder).LoadAssetAsync(path, loaded =>
    {
        if (loaded is SceneObject template)
            PreLoadAniClip(template.GetComponentInChildren<AnimationClipEventManager>(includeInactive: true));
        else
            QelDebug.LogError("The model of a transformation can't be loaded: " + path);
    });

    private static void MakeLineEffect(string name)
    {
        var lines = LineEffectManager.instance;
        if (lines != null) lines.DequeueObject<LineEffect>(name, lines.EnqueueObject);
    }

    private static bool Note(List<string> names, string? name)
    {
        if (string.IsNullOrEmpty(name) || names.Contains(name)) return false;
        names.Add(name);
        return true;
    }

    private static void Forget()
    {
        EffectNames.Clear();
        LineEffectNames.Clear();
        ProjectileNames.Clear();
        SummonMonsterIndices.Clear();
        SoundAssetDic.Clear();
        seenHits.Clear();
        Sprites.Awaited.Clear();
    }
}
