using System.Numerics;
using Host;

public enum eModelEffectType { LobbyEffect, BattleEffect }

/// <summary>In a template: "type:effect", and ":bone" unless it lies at the feet.</summary>
public sealed record ModelEffectInfo(eModelEffectType modelEffectType_, string prefabName_, eModelBone targetBone_ = eModelBone.Dummy_Root)
{
    public bool isStuckOnCharacter_ { get; init; } = true;
    public Vector3 offSet_ { get; init; }
    public Vector3 RotationOffSet_ { get; init; }
    public float scaleOffSet_ { get; init; } = 1;

    public static ModelEffectInfo Parse(string text) => text.Split(':') is [var type, var effect, .. var bone]
        ? new(Enum.Parse<eModelEffectType>(type), effect, bone is [var name] ? Enum.Parse<eModelBone>(name) : eModelBone.Dummy_Root)
        : throw new FormatException($"'{text}' is no effect of a model.");
}

/// <summary>The effects that a model always has about it, one set for the lobby and one for battle.</summary>
public class ModelEffect : QelScenelet
{
    private const float ReplacedLingers = 2;

    [Set] public List<ModelEffectInfo> ModelEffectInfos = [];

    public List<ZORGlint> ModelEffects { get; } = [];

    public IEnumerable<string> BattleEffectNames =>
        ModelEffectInfos
            .Where(static info => info.modelEffectType_ == eModelEffectType.BattleEffect)
            .Select(static info => info.prefabName_);

    public void ShowLobbyEffects() => Show(eModelEffectType.LobbyEffect);
    public void ShowBattleEffects() => Show(eModelEffectType.BattleEffect);

    public void CreateEffects(eModelEffectType type, ModelData? model)
    {
        if (model == null) model = GetComponentInChildren<ModelData>(includeInactive: true);
        if (model == null) return;
        foreach (var info in ModelEffectInfos.Where(info => info.modelEffectType_ == type))
        {
            GlintManager.SpawnEffectWithOption(model, model.GetEffectScale(), info.prefabName_, info.isStuckOnCharacter_, info.targetBone_,
                info.offSet_, info.RotationOffSet_, info.scaleOffSet_, ModelEffects.Add);
        }
        if (type != eModelEffectType.LobbyEffect) return;
        foreach (var effect in ModelEffects) effect.Glint.SetLayer(model.SceneObject.Layer);
    }

    /// <param name="releaseTime">Seconds in which what they have sent out may still fade.</param>
    public void ReleaseEffects(float releaseTime)
    {
        foreach (var effect in ModelEffects)
        {
            if (effect == null) continue;
            if (releaseTime > 0) effect.Glint.StopSmoothly(releaseTime);
            else effect.Glint.DeActive(isDespawn: true);
        }
        ModelEffects.Clear();
    }

    private void Show(eModelEffectType type)
    {
        ReleaseEffects(ReplacedLingers);
        CreateEffects(type, null);
    }
}
