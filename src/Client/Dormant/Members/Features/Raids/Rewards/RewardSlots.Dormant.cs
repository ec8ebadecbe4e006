public partial class uItemGuideSlot
{
    /// <summary>
    /// Scales the icon in X and Y only; Z stays 1.
    /// </summary>
    public void SetIconScale(float scale) => itemTrans_.LocalScale = new(scale, scale, 1);
}
