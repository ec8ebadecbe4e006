using System.Numerics;
using Host;
using Pool;

// Effects that movements and skills show on a model.
public partial class GlintManager
{
    // Flies where the head looks, not where the bone does.
    private const string AimedEffect = "battle/xproudskill2shoot";

    public static Glint? SpawnEffectByClipEvent(ModelData? modelData, float scale, ClipEvent evt) =>
        SpawnEffectWithOption(
            modelData,
            scale,
            evt.prefabName_,
            evt.isStuckOnCharacter_,
            evt.targetBone_,
            evt.offSet_,
            evt.RotationOffSet_,
            evt.scaleOffSet_,
            null
        );

    public static void SpawnEffectBySkillAction(
        ZORBattleObject battleObject,
        SkillActionEffect skillActionEffect,
        Action<ZORGlint>? callback
    ) =>
        SpawnEffectWithOption(
            battleObject.ModelData,
            battleObject.EffectScale,
            skillActionEffect.effectName,
            skillActionEffect.isStuckOnCharacter,
            skillActionEffect.targetBone,
            skillActionEffect.offSet,
            skillActionEffect.RotationOffSet,
            skillActionEffect.scaleOffSet,
            callback
        );

    /// <summary>Plays an effect on somebody, from his feet on.</summary>
    /// <param name="follows">The effect moves with him; otherwise it stays where he was.</param>
    public static Glint? SpawnAtFeet(ModelData? model, string effectName, float scale = 1, bool follows = false) =>
        SpawnEffectWithOption(model, scale, effectName, follows, eModelBone.Dummy_Root, default, default, 1, null);

    /// <param name="isStuckOnCharacter">The effect moves with the bone; otherwise it stays where the bone was.</param>
    public static Glint? SpawnEffectWithOption(
        ModelData? modelData,
        float scale,
        string effectName,
        bool isStuckOnCharacter,
        eModelBone targetBone,
        Vector3 offSet,
        Vector3 RotationOffSet,
        float scaleOffSet,
        Action<ZORGlint>? callback
    )
    {
        if (modelData == null) return null;
        var bone = modelData[targetBone];
        if (bone == null)
        {
            QelDebug.LogError($"ModelData - {targetBone} 해당 본이 없음(혹은 초기화가 되어 있지 않음)");
            return null;
        }
        ReturnSame(bone, PoolAgent.ConvertToName(effectName), hidden: false);
        var spawned = PoolAgent.Spawn(PoolItem.Type.Effect, effectName, false);
        if (spawned == null) return null;
        var glint = spawned.GetOrAddComponent<Glint>();
        (glint.baseScale_, glint.caster_) = (1, modelData);

        if (!isStuckOnCharacter)
        {
            bone.CopyPosAndRot(spawned.SceneObject);
            spawned.Position += spawned.Direction(offSet) * scale;
            spawned.LocalAngles += RotationOffSet;
        }
        else
        {
            bone.AddChildObject(spawned);
            if (effectName == AimedEffect) Aim(spawned, bone, modelData, offSet, RotationOffSet);
            else (spawned.LocalPosition, spawned.LocalAngles) = (offSet, RotationOffSet);
        }
        glint.SetWorldScale(scale * scaleOffSet);
        if (glint.applyParentLayer && modelData.ChildModel != null) glint.SetLayer(modelData.ChildModel.Layer);
        glint.battleObject_ = modelData.BattleObject;
        return Finish(glint, glint.lifeTime > 0, callback);
    }

    private static void Aim(Transform spawned, Transform bone, ModelData modelData, Vector3 offSet, Vector3 rotationOffSet)
    {
        float head = modelData.HeadRotationTarget == Vector3.Zero ? 0
            : Angles.Of(Angles.LookRotation(Vector3.Normalize(modelData.HeadRotationTarget), bone.Up)).Y;
        float yaw = rotationOffSet.Y - head;
        spawned.LocalAngles = new(0, yaw, 0);
        spawned.LocalPosition = Vector3.Transform(offSet, Angles.ToRotation(new(0, yaw, 0)));
        QelDebug.Log($"GlintManager.EffectOn (Name: {AimedEffect}, GlintAngle: {yaw}, BoneAngle: {bone.LocalAngles.Y})");
    }
}
