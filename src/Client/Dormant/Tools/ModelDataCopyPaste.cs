/*
 * Copies a fixed set of ModelData fields from one model to another by reflection. The keys of one
 * static dictionary decide which fields take part, and its values are the clipboard, which
 * CopyData overwrites and PasteData reads. Fields that aren't listed keep their values in the
 * target. To carry another field, add its name with a starting value.
 */
using System.Numerics;
using System.Reflection;

/// <summary>Carries the settings of one model over to another.</summary>
public static class ModelDataCopyPaste
{
    // By the name of the model's field; until the first copy, what a new model should begin with.
    private static readonly Dictionary<string, object?> store = new()
    {
        [nameof(ModelData.radius_)] = 0.5f,
        [nameof(ModelData.height_)] = 2f,
        [nameof(ModelData.collisionMultiply_)] = 1f,
        [nameof(ModelData.projectileTargetA_)] = eModelBone.Bip001_Neck,
        [nameof(ModelData.projectileTargetB_)] = eModelBone.Bip001,
        [nameof(ModelData.projectileABLerp_)] = 0.3f,
        [nameof(ModelData.useRagdollDead_)] = false,
        [nameof(ModelData.nameTagOffset_)] = 0.2f,
        [nameof(ModelData.groundTagOffset_)] = 0.05f,
        [nameof(ModelData.criticalOffset_)] = 0.45f,
        [nameof(ModelData.detailSize_)] = 2f,
        [nameof(ModelData.detailHeight_)] = 0f,
        [nameof(ModelData.detailPosX_)] = 0f,
        [nameof(ModelData.detailZoomSize_)] = 1f,
        [nameof(ModelData.detailZoomHeight_)] = 7f,
        [nameof(ModelData.detailZoomPosX_)] = -2f,
        [nameof(ModelData.detailInitAngleX_)] = 3f,
        [nameof(ModelData.detailInitAngleY_)] = -17f,
        [nameof(ModelData.detailInitZoomAngleY_)] = -17f,
        [nameof(ModelData.detailShadowLight_)] = Vector3.Zero,
        [nameof(ModelData.detailHeadLook_)] = true,
        [nameof(ModelData.LobbyCameraOffset_)] = Vector3.Zero,
        [nameof(ModelData.LobbyCameraFov_)] = 20f,
        [nameof(ModelData.GachaOffset_)] = Vector3.Zero,
        [nameof(ModelData.GachaRotation_)] = Vector3.Zero,
        [nameof(ModelData.GachaSize_)] = Vector3.Zero,
        [nameof(ModelData.maxAttackCount_)] = 3,
        [nameof(ModelData.maxSkillCount_)] = 1,
        [nameof(ModelData.collisionRadius_)] = 0.5f,
        [nameof(ModelData.damageOffset_)] = 0.05f,
        [nameof(ModelData.projectTileRandomRatio_)] = 1f,
        [nameof(ModelData.townCameraPos_)] = new Vector3(1.5f, -0.7f, -13),
    };

    /// <summary>
    /// GetField finds public fields only; a key that names none would put a null here and make both
    /// loops throw. The array is complete before CopyData starts writing into store.
    /// </summary>
    private static FieldInfo[] Settings => [.. store.Keys.Select(static name => typeof(ModelData).GetField(name)!)];

    public static void CopyData(ModelData model)
    {
        // Values of value types are boxed copies, so later edits to the model don't reach the
        // clipboard.
        foreach (var setting in Settings) store[setting.Name] = setting.GetValue(model);
    }

    public static void PasteData(ModelData model)
    {
        // The type is checked at run time: a starting value must suit its field, and a double, for
        // example, is refused by a float field.
        foreach (var setting in Settings) setting.SetValue(model, store[setting.Name]);
    }
}
