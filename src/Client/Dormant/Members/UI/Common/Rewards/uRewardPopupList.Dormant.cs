public partial class uRewardPopupList
{
    /// <summary>
    /// Made when the first item is shown and reused for later ones.
    /// </summary>
    private ZORGlint? titleEffect_;

    public void SetItemActive(uRewardPopupSlot slot)
    {
        if (titleEffect_ == null) titleEffect_ = Spawn(GlintManager.eEffectTag.ItemRewardEffect2Title, title_.Transform);
        // Spawn may give nothing; the item is then shown without a title effect, and the next call
        // tries again.
        if (titleEffect_ != null) titleEffect_.ResetEffect();
        grid_!.Enabled = true;
        slot.SceneObject.SetActive(true);
        SettingEffect(0, slot.Trans, GlintManager.eEffectTag.ItemRewardEffect2);
    }
}
