/*
 * Spawns interface effects by tag from a pool, attaches them to a transform, and looks up the
 * settings of a tag.
 */
using Host;
using Pool;

public partial class GlintManager
{
    public Glint? SpawnUIEffect(eEffectTag effectTag, Transform playTransform, bool reuse, Action<ZORGlint>? callback)
    {
        string path = GetEffectTag(effectTag);
        // This comes before the spawn, so it can't take back the new effect.
        if (reuse) ReturnSame(playTransform, PoolAgent.ConvertToName(path), hidden: false);
        var spawned = PoolAgent.Spawn(PoolItem.Type.UI, path, false);
        if (spawned == null) return null;
        var glint = Attach(spawned, playTransform, null);
        return Finish(glint, glint.lifeTime > 0, callback);
    }

    /// <summary>The tags that have an effect, with its template.</summary>
    public static IReadOnlyDictionary<eEffectTag, Param> EffectTags => effectTags_;

    /// <summary>
    /// A tag without an entry throws here.
    /// </summary>
    public static bool UseQelTimeEffect(eEffectTag effectTag) => effectTags_[effectTag].useQelTime;
    public static bool IsBundleEffect(eEffectTag effectTag) => effectTags_[effectTag].isBundle;
}
