public partial class uRewardPopupSlot
{
    public static eResourceLocalizeType LocalizeType => uItemCard.LocalizeType;

    public void InitHero_SmallIcon(long heroId, Action? callback)
    {
        SetSlot();
        // Clears both names, so a reused slot doesn't keep old text.
        itemName_.text = heroName_.text = "";
        if (Qel.Logics.Hero.instance.GetHero(heroId) is { } hero) ShowHero(icon_!, hero);
        else ShowNothing();
        // Runs even when the hero wasn't found.
        callback?.Invoke();
    }
}
