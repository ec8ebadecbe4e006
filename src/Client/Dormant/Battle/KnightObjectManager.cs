using System.Numerics;

/// <summary>Lobby models out of a pool by skin, with a few places in which a screen can keep those that it shows.</summary>
public class KnightObjectManager : ZORObjectManager<KnightObjectManager>
{
    private const int Places = 6, Free = -1;

    private readonly KnightData[] knights = [.. Enumerable.Range(0, Places).Select(static _ => new KnightData())];

    public KnightData? FindKnightData(int index) => Array.Find(knights, data => data.index == index);

    /// <summary>A free place, or else the first whose model isn't shown; nothing while all are in use.</summary>
    public KnightData? AllocKnightData(int index)
    {
        if ((FindKnightData(Free) ?? Array.Find(knights, static data => !data.use)) is not { } place) return null;
        Cleanup(place);
        place.index = index;
        return place;
    }

    /// <summary>Hides a model, which keeps its place until that is needed.</summary>
    public void Push(KnightObject knight)
    {
        if (Array.Find(knights, data => data.knight == knight) is not { } place) return;
        knight.ReleaseEffects();
        knight.SceneObject.SetActive(false);
        place.use = false;
    }

    public override void Spawn(ZORObject obj, Vector3 position, Quaternion rotation)
    {
        base.Spawn(obj, position, rotation);
        obj.Transform.LocalRotation = rotation;
    }

    public void Release()
    {
        foreach (var place in knights) Cleanup(place);
        ReleaseManager();
    }

    private void Cleanup(KnightData place)
    {
        var knight = place.knight;
        if (knight != null)
        {
            RemoveObject(knight);
            knight.Release();
            Destroy(knight.SceneObject);
        }
        (place.index, place.use, place.knight) = (Free, false, null);
    }

    public sealed class KnightData
    {
        public int index = Free;
        public bool use;
        public KnightObject? knight;
    }
}
