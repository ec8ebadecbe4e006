/// <summary>Only the portrait of a hero, which can be touched.</summary>
public class uHeroIcon : QelScenelet
{
    [Host.Set] private uItemCard? icon_;

    public static uHeroIcon? CreateUI(Host.Transform? parent, uItemCard.Size size)
    {
        var card = uItemCard.CreateUI(parent, size);
        if (card == null) return null;
        // The card comes with all its parts, so whatever is not the portrait is reset or switched
        // off one by one.
        card.SetHeroReset();
        card.SetLeader(false);
        card.SetParty(false);
        card.SetLock(false);
        card.SetBottomObject(false);
        card.SetLevelTextObject(false);
        card.SetBattleTypeObject(false);
        // The icon sits on the card's own scene object, so activating or moving one does the same
        // to the other.
        var icon = card.SceneObject.AddComponent<uHeroIcon>();
        icon.icon_ = card;
        return icon;
    }

    public void SetHeroPortrait(int icon)
    {
        if (icon_ != null) icon_.SetHeroPortrait(icon);
    }

    public void SetOnClick(Action? action)
    {
        // Replaces the card's earlier action; null leaves none.
        if (icon_ != null) icon_.onClick_ = action;
    }
}
