/// <remarks>A culling mask has one bit for each layer that a camera sees.</remarks>
public static partial class Utill
{
    public static int CullingMaskAdd(int mask, eLayer layer) => mask | 1 << (int)layer;
    public static int CullingMaskDel(int mask, eLayer layer) => mask & ~(1 << (int)layer);
    public static int CullingMaskSet(eLayer layer) => layer == eLayer.Everything ? -1 : 1 << (int)layer;
}
