using System.Numerics;
using Host;
using Pool;

public partial class GlintManager
{
    public Glint? SpawnEffectToPosition(string fullPath, Vector3 playPosition, float scale, Action<ZORGlint>? callback) =>
        Place(PoolAgent.Spawn(PoolItem.Type.Effect, fullPath, false), playPosition, null, scale, callback);

    /// <param name="playTime">Below 0 the effect stays; otherwise it goes back to its pool after its own life.</param>
    public Glint? SpawnEffectToPosition(
        eEffectTag effectTag,
        Vector3 playPosition,
        float playTime,
        float scale,
        Vector3 offset,
        Action<ZORGlint>? callback
    ) =>
        Place(
            PoolAgent.Spawn(PoolItem.Type.Effect, GetEffectTag(effectTag), false),
            playPosition + offset,
            null,
            scale,
            callback,
            playTime >= 0
        );

    /// <summary>Goes back to its pool after its own life.</summary>
    public Glint? SpawnEffectToPosAndRot(eEffectTag effectTag, Vector3 pos, Quaternion rot, float scale, Action<ZORGlint>? callback) =>
        Place(PoolAgent.Spawn(PoolItem.Type.Effect, GetEffectTag(effectTag), false), pos, rot, scale, callback, returns: true);

    /// <param name="playTime">Seconds until the effect goes back to its pool; below 0 it stays.</param>
    /// <param name="reuse">The node shows the same effect only once.</param>
    public Glint? SpawnEffectToTransform(
        string path,
        Transform playTransform,
        float playTime,
        float scale,
        bool reuse,
        Action<ZORGlint>? callback
    )
    {
        if (reuse) ReturnSame(playTransform, PoolAgent.ConvertToName(path), hidden: false);
        var spawned = PoolAgent.Spawn(PoolItem.Type.UI, path, false);
        if (spawned == null) spawned = PoolAgent.Spawn(PoolItem.Type.Effect, path, false);
        if (spawned == null) return null;
        var glint = Attach(spawned, playTransform, scale);
        if (playTime >= 0) glint.lifeTime = playTime;
        return Finish(glint, playTime >= 0, callback);
    }

    /// <param name="playTime">Below 0 the effect stays; otherwise it goes back to its pool after its own life.</param>
    public Glint? SpawnEffectToTransform(
        PoolItem.Type ePoolType,
        eEffectTag effectTag,
        Transform playTransform,
        float playTime,
        float scale,
        bool reuse,
        Action<ZORGlint>? callback
    )
    {
        string path = GetEffectTag(effectTag);
        if (reuse) ReturnSame(playTransform, PoolAgent.ConvertToName(path), hidden: false);
        var spawned = PoolAgent.Spawn(ePoolType, path, false);
        return spawned == null ? null : Finish(Attach(spawned, playTransform, scale), playTime >= 0, callback);
    }

    private static Glint? Place(
        Transform? spawned,
        Vector3 position,
        Quaternion? rotation,
        float scale,
        Action<ZORGlint>? callback,
        bool returns = false
    )
    {
        if (spawned == null) return null;
        var glint = spawned.GetOrAddComponent<Glint>();
        spawned.Position = position;
        if (rotation is { } turn) spawned.Rotation = turn;
        glint.SetScaleCustom(scale);
        return Finish(glint, returns && glint.lifeTime > 0, callback);
    }

    private static Glint Attach(Transform spawned, Transform node, float? scale)
    {
        var glint = spawned.GetOrAddComponent<Glint>();
        node.AddChildObject(spawned);
        if (scale is { } size) glint.SetScaleCustom(size);
        return glint;
    }

    private static Glint Finish(Glint glint, bool returns, Action<ZORGlint>? callback)
    {
        glint.Active();
        if (returns) PoolHelper.SetWillDespawn(glint.gameObject, glint.lifeTime);
        callback?.Invoke(glint.GetOrAddComponent<ZORGlint>());
        return glint;
    }

    /// <summary>Takes back the effect of that name that hangs on the node, if there is one.</summary>
    private static void ReturnSame(Transform node, string name, bool hidden)
    {
        for (int i = 0; i < node.ChildCount; i++)
        {
            var child = node.GetChild(i);
            if (child.SceneObject.ActiveInHierarchy == hidden || !child.Name.Contains(name, StringComparison.Ordinal)) continue;
            PoolAgent.Despawn(child, false);
            return;
        }
    }
}
