public partial class uHeroSkinSlot_Stats
{
    /// <summary>
    /// An empty slot takes the same Init path as a filled one.
    /// </summary>
    public void SetEmpty() => Init(0, 0, 1);
}
