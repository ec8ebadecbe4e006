/*
 * Turns the texts and numbers of a hit's result rows into what the player hears, feels and reads.
 * A hit has up to ConditionHitEffect.MaxResult result slots; the plural methods walk them and hand
 * each row to its singular twin, which ignores a null row or an empty column. Callers that hold a
 * single row can use the twins directly. Shake texts are parsed once and kept in a static
 * dictionary.
 */
using System.Globalization;
using System.Numerics;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <remarks>Sounds, camera shakes and captions of a hit.</remarks>
public static partial class ConditionUtil
{
    /// <summary>
    /// Keyed by the column's text, so rows with the same shake share one array. Faulty texts are
    /// kept as well.
    /// </summary>
    private static readonly Dictionary<string, float[]> shakes = [];

    /// <summary>Where the battle's camera looks, in degrees around the vertical.</summary>
    public static float CameraYaw => Host.Camera.Main != null ? Host.Camera.Main.Transform.LocalAngles.Y : 0;

    public static void PlaySkillSounds(SkillHitTable hit, BattleActor owner)
    {
        for (int slot = 0; slot < ConditionHitEffect.MaxResult; slot++)
            if (ResultOf(hit, slot) is { Sound.Length: > 0 } result)
                PlaySkillSound(result, owner.Agent.ModelData[eModelBone.Bip001_Spine].Position);
    }

    public static void PlaySkillSound(SkillResultTable? result, Vector3 position)
    {
        if (result is { Sound.Length: > 0 }) CantorHelper.PlaySound(result.Sound, position, 1, null, null);
    }

    /// <summary>Where several parties fight, only the player's own heroes and the monsters shake his camera.</summary>
    public static void PlayCameraShakes(SkillHitTable hit, BattleActor? owner)
    {
        // An owner of null passes this test and still shakes the camera.
        if (Qel.Logics.Dungeon.instance.BattleDungeonType is DungeonType.Raid or DungeonType.GrandArena or DungeonType.WorldRaid
            && owner != null && !owner.IsTeam(BattleActor.Team.Hero) && !owner.IsTeam(BattleActor.Team.Monster)) return;
        for (int slot = 0; slot < ConditionHitEffect.MaxResult; slot++) PlayCameraShake(ResultOf(hit, slot));
    }

    public static void PlayCameraShake(SkillResultTable? result)
    {
        if (result is not { CameraShake.Length: > 0 }) return;
        // A part that is no number becomes 0 and keeps its place: "2;x;0.5" gives 2, 0 and 0.5.
        if (!shakes.TryGetValue(result.CameraShake, out var numbers))
            shakes[result.CameraShake] = numbers = Array.ConvertAll(result.CameraShake.Split(';'),
                static part => float.TryParse(part, CultureInfo.InvariantCulture, out float number) ? number : 0);
        // At least three numbers are needed and further ones are ignored; "2;8" logs an error at
        // each call, cached or not.
        if (numbers is not [float magnitude, float roughness, float time, ..])
        {
            QelDebug.LogError("PlayCameraShake invalid params - SkillResultTable Index : " + result.Index);
            return;
        }
        if (CameraManager.instance != null) CameraManager.instance.ShakeCamera(default, magnitude, roughness, time, false);
    }

    public static void ShowConditionDesc(ZORBattleObject? unit, SkillResultTable? result)
    {
        if (unit == null || result is not { StatsText: > 0 }) return;
        // Taken only after the checks, so a caption that is popped also reaches the unit's queue.
        var caption = BattleSkillDescManager.EnchantDescInfo.Pop();
        (caption.targetObject, caption.enchantDescIndex, caption.statsUpDown) = (unit, result.StatsText, result.StatsUpDown);
        caption.bonePos = result.eStatusTextBone;
        caption.aniClipName = result.StatusTextAniClip;
        caption.conditionMarkType = result.eConditionMark;
        unit.BattleStatus.EnchantDescInfos.Enqueue(caption);
    }
}
