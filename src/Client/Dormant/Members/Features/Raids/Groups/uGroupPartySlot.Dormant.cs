public partial class uGroupPartyHeroSlot
{
    /// <summary>
    /// The effect last switched on, kept so that ClearEffect can switch off that same one.
    /// </summary>
    private SwitchedEffect? glint_;

    public void InitSpirit(long spiritId)
    {
        if (ShowIfAny(spiritId)) ItemCard.SetSpiritReset();
    }

    public void SetOnClick(Action? action) => ItemCard.onClick_ = action;

    public void SetEffect(GlintManager.eEffectTag tag)
    {
        // The old effect must go off first, because replacing glint_ drops the reference needed to
        // stop it.
        ClearEffect();
        (glint_ = new(tag)).Set(true, slotTrans_);
    }

    public void ClearEffect() => glint_?.Set(false, slotTrans_);
}
