using Host;
using Qel.Shared;

/// <summary>Base of the components that give a small item card its meaning in the entry screens.</summary>
public abstract class EntryCard : Component
{
    protected uItemCard itemSlot_ => GetComponent<uItemCard>()!;

    /// <summary>A new small card with that component.</summary>
    public static T Make<T>(Transform parent) where T : Component, new()
    {
        var card = uItemCard.CreateUI(parent, uItemCard.Size.Small)!.SceneObject;
        if (parent.GetComponent<LayoutGroup>() == null) card.Rect.Fill();
        return card.AddComponent<T>();
    }

    /// <summary>Without a count, or for equipment, none is written.</summary>
    public static void ShowItem(uItemCard card, ItemTable item, int? count)
    {
        bool isEquipment = item.eItemType == ItemType.Equipment;
        if (isEquipment) uItemCardFunc.InitEquipItem(card, item, item.Seal);
        else uItemCardFunc.InitItem(card, item.Index, 0);
        if (isEquipment || count is null) return;
        card.SetStars(0);
        card.SetItemCount(Utill.GetShortString(count.Value));
    }

    public abstract void OnClick();

    /// <summary>A code below 1 hides the card.</summary>
    protected bool ShowIfAny(int code)
    {
        SceneObject.SetActive(code > 0);
        itemSlot_.onClick_ = OnClick;
        return code > 0;
    }
}
