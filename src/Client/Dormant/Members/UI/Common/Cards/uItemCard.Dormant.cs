/*
 * Adds ways to set a card's effects, icons, backgrounds and size from outside. Several parts can
 * be missing from a card, so they are checked for null before use and skipped.
 */
using Host;
using Qel.Shared;

public partial class uItemCard
{
    public void SetEffect(GlintManager.eEffectTag tag, int order, ref ZORGlint? effect)
    {
        // Without objectCheck the caller's effect stays untouched.
        if (objectCheck != null) SetEffect_(tag, order, ref effect);
    }

    /// <summary>
    /// The cast checks nothing, so a number outside BattleType is passed on.
    /// </summary>
    public void SetHeroBattleType(short type) => SetHeroBattleType((BattleType)type);
    public void SetEquipIcon(int itemIndex) => SetEquipIcon(ItemTable.GetData(itemIndex));

    public void SetRawImageEnable()
    {
        if (rawimgPortrait_ != null) rawimgPortrait_.Enabled = true;
    }

    public void DisableBackground()
    {
        SetActive(ObjectOf(imgTierBg_), false);
        // Only this image component is switched off; the other parts have their whole objects
        // deactivated.
        if (imgIconBg_ != null) imgIconBg_.Enabled = false;
        DisableFrameBg();
        SetActive(ObjectOf(imgIconType_), false);
        SetActive(ObjectOf(frameImageObject_?.frameBattleType_), false);
    }

    /// <summary>
    /// Falls back to the frame when there is no red dot, and is null when both are missing.
    /// </summary>
    public UIRect? GetRedDotTrans => reddotTrans != null ? (UIRect)reddotTrans : frameTrans;

    /// <summary>Scales the card until its frame has that width.</summary>
    public void SetIconWidth(float width)
    {
        // A frame width of 0 can't be divided by. Otherwise a frame of 80 and a wanted width of
        // 120 give scale 1.5.
        if (frameTrans == null || frameTrans.Width <= 0) return;
        float scale = width / frameTrans.Width;
        Transform.LocalScale = new(scale, scale, 1);
    }

    public void DisableFrameBg() => SetActive(ObjectOf(frameImageObject_?.frameBg_), false);
}
